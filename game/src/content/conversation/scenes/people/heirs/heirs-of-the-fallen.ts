import type { ConversationScene } from '../../../scene.ts';
import { choice, say, tell, turn } from '../../rows.ts';
import { FAMILY, heirs } from './heirs.ts';

/** They follow somebody whom a sword of this shop devoured. */
// biome-ignore format: what is said stands line by line
export const HEIRS_OF_THE_FALLEN: readonly ConversationScene[] = [
  {
    id: 'heir_fallen_still_selling',
    titleKey: 'まだ売っている',
    when: heirs({ heirRelation: FAMILY, predecessorFell: true }),
    priority: 4,
    weight: 100,
    turns: [
      turn('open', [
        tell('{name}は扉の前で一度引き返し、それから入ってきた。'),
        say('「{predecessor}の身内だ。……あの日のことは、もう届いてるな」', 'serious'),
      ], [
        choice('yes', 'honest',
          '「届いている。打ったのは私だ」',
          '「言い訳をすると思って、返事を三つ考えてきた。……全部、いらなかった」',
          { impression: 8, trust: 4, disclosure: 2, hearTale: true }),
        choice('there', 'insight',
          '「あなたは、その場にいたのか」',
          '「いた。名前を呼んだら、一度だけ振り向いた。……いつもの顔で」',
          { impression: 8, trust: 4, disclosure: 3, hearTale: true }),
      ]),
      turn('still', [
        say('「それでも、まだ剣を売ってるのか」'),
      ], [
        choice('doubt', 'honest',
          '「売っている。渡す相手には、いまも迷う」',
          '「まだ迷うのか。……こっちの何倍も、生きてるのに」',
          { impression: 9, trust: 5, acquaint: true, end: true }),
        choice('trade', 'business',
          '「売るのが仕事だ」',
          '「……だろうな。うちでも、次の朝にはパンを焼いた」',
          { impression: 5, trust: 2, acquaint: true, end: true }),
      ]),
    ],
  },
  {
    id: 'heir_fallen_weakest',
    titleKey: 'いちばん弱い剣',
    when: heirs({ predecessorFell: true }),
    priority: 4,
    weight: 100,
    turns: [
      turn('open', [
        tell('入ってきても、{name}は顔を上げない。自分の手ばかり見ている。'),
        say('「{predecessor}の跡を継ぎました。この店でいちばん弱い剣は、どれですか？」'),
      ], [
        choice('fitting', 'honest',
          '「弱い剣は打たない。あなたを呑まない剣なら、選べる」',
          '「うちでは、それを弱い剣と呼ぶことにしました」',
          { impression: 8, trust: 4, disclosure: 2, hearTale: true }),
        choice('afraid', 'insight',
          '「怖いのか」',
          '「怖いです。……うちでは、誰も言ったことのない言葉でした」',
          { impression: 9, trust: 5, disclosure: 3, hearTale: true }),
      ]),
      turn('home', [
        say('「強い剣なら早く片づいて、早く帰れる。……そう言って、出ていったんです」'),
      ], [
        choice('home', 'honest',
          '「早くなくていい。帰ればいい」',
          '「それを、出がけに言えばよかったんです。……私が」',
          { impression: 10, trust: 6, acquaint: true, end: true }),
        choice('cheap', 'business',
          '「身の丈に合う剣は、安く済む」',
          '「弱くて安いなら、胸を張って買えます」',
          { impression: 6, trust: 3, createWish: true, acquaint: true, end: true }),
      ]),
    ],
  },
  {
    id: 'heir_fallen_list',
    titleKey: '後始末',
    when: heirs({ predecessorFell: true }),
    priority: 4,
    weight: 100,
    turns: [
      turn('open', [
        tell('{name}の手には、半分まで線で消した書きつけがあった。'),
        say('「{predecessor}の後始末をしています。止めてくれた方への礼が済んで、次が、こちらです」'),
      ], [
        choice('strike', 'honest',
          '「ここでは、何をすれば線が引ける」',
          '「それが、『鍛冶屋』としか書いていないんです。自分の字なのに」',
          { impression: 8, trust: 4, disclosure: 2, hearTale: true }),
        choice('alone', 'insight',
          '「ひとりで回っているのか」',
          '「ほかの者は、泣くので忙しくて。……向き不向きです」',
          { impression: 8, trust: 4, disclosure: 3, hearTale: true }),
      ]),
      turn('room', [
        say('「残りは、部屋の片づけだけです。まだ、扉を開けていません」'),
      ], [
        choice('wait', 'honest',
          '「急がなくていい。部屋は逃げない」',
          '「部屋は、そうですね。……匂いは、どうでしょう」',
          { impression: 9, trust: 5, acquaint: true, end: true }),
        choice('pen', 'business',
          'ペンを貸し、『鍛冶屋』の行を指す',
          '「……はい。これで、あと一行です」',
          { impression: 8, trust: 4, acquaint: true, end: true }),
      ]),
    ],
  },
  {
    id: 'heir_fallen_plates',
    titleKey: '皿と剣',
    when: heirs({ heirRelation: FAMILY, predecessorFell: true }),
    priority: 4,
    weight: 100,
    turns: [
      turn('open', [
        tell('{name}は勧められる前に座り、膝の上で手を組んだ。'),
        say('「剣のせいで{predecessor}はおかしくなったと、みんな言います。……家では、昔からああでした」'),
      ], [
        choice('thrown', 'insight',
          '「昔は、何を投げた」',
          '「皿です。いつも、わざと少し外すんです。……剣では、外せなかったんですね」',
          { impression: 9, trust: 5, disclosure: 3, hearTale: true }),
        choice('half', 'honest',
          '「半分は、剣のせいだ」',
          '「半分、引き取ってもらえるんですか。……うちだけで持つには、重かったんです」',
          { impression: 9, trust: 6, disclosure: 2, hearTale: true }),
      ]),
      turn('funeral', [
        say('「葬式では、いい人だったことになっていました。……いい日も、あったんです」'),
      ], [
        choice('both', 'honest',
          '「両方、帳面に書いておく」',
          '「じゃあ、いい日のほうを話していきます。……ひとつなら、すぐ思い出せます」',
          { impression: 9, trust: 5, acquaint: true, end: true }),
        choice('customer', 'flatter',
          '「ここでは、いい客だった」',
          '「でしょうね。外では、いつもそうでした」',
          { impression: 3, trust: 1, acquaint: true, end: true }),
      ]),
    ],
  },
  {
    id: 'heir_fallen_thrown_out',
    titleKey: '追い出された弟子',
    when: heirs({ heirRelation: ['apprentice'], predecessorFell: true }),
    priority: 4,
    weight: 100,
    turns: [
      turn('open', [
        tell('{name}の荷物は、ひと抱えの布包みだけだった。'),
        say('「{predecessor}の弟子です。あの日の前の晩に、追い出されました。……それで、生きています」'),
      ], [
        choice('why', 'insight',
          '「何をして、追い出された」',
          '「師匠が柄を握ったまま眠っていたので、起こしたんです。……知らない目でした」',
          { impression: 8, trust: 4, disclosure: 3, hearTale: true }),
        choice('spared', 'honest',
          '「あなたを逃がしたのかもしれない」',
          '「なら、そう言ってほしかったです。最後の言葉が、『飯がまずい』なんですよ」',
          { impression: 9, trust: 5, disclosure: 2, hearTale: true }),
      ]),
      turn('dismissed', [
        say('「まだ、破門されたままなんです。解いてくれる人が、いなくなったので」'),
      ], [
        choice('logic', 'honest',
          '「破門された者は、跡を継ぎに来ない」',
          '「……師匠が、いちばん嫌いな理屈です。もらっておきます」',
          { impression: 9, trust: 5, acquaint: true, end: true }),
        choice('hungry', 'honest',
          '「腹は減っていないか」',
          '「飯なら、作れます。……まずいそうですが」',
          { impression: 10, trust: 6, acquaint: true, end: true }),
      ]),
    ],
  },
  {
    id: 'heir_fallen_by_my_hand',
    titleKey: '止めた者',
    when: heirs({ heirRelation: ['apprentice', 'successor'], predecessorFell: true }),
    priority: 4,
    weight: 100,
    turns: [
      turn('open', [
        tell('{name}は右手を外套に入れたまま、会釈をした。'),
        say('「{predecessor}を討ったのは、私です。……跡を継いだのも、私です」', 'serious'),
      ], [
        choice('sit', 'honest',
          '「座るといい」',
          '「いいんですか。どこへ行っても、褒められるか、席を立たれるかなんです」',
          { impression: 9, trust: 5, disclosure: 2, hearTale: true }),
        choice('asked', 'insight',
          '「頼まれていたのか」',
          '「剣を買った晩に、笑いながら。『おかしくなったら頼む』と。……私も、笑って頷きました」',
          { impression: 9, trust: 5, disclosure: 3, hearTale: true }),
      ]),
      turn('next', [
        say('「次は、私が誰かに頼む番です。……まだ、言い出せなくて」'),
      ], [
        choice('before', 'honest',
          '「剣を持つ前に頼め」',
          '「今夜、言います。……笑わずに」',
          { impression: 9, trust: 5, acquaint: true, end: true }),
        choice('safe', 'flatter',
          '「あなたなら、大丈夫だ」',
          '「……この前も、みんなそう言いました」',
          { impression: 2, trust: -1, acquaint: true, end: true }),
      ]),
    ],
  },
  {
    id: 'heir_fallen_new_leather',
    titleKey: 'まだ固い革',
    when: heirs({ heirRelation: FAMILY, predecessorFell: true, maxPredecessorTurns: 20 }),
    priority: 4,
    weight: 100,
    turns: [
      turn('open', [
        tell('あなたの帳面では、{predecessor}の名のインクがまだ新しい。その跡を継いだと、{name}は言う。'),
        say('「剣を見せびらかした晩から、一年も経っていません。……柄の革が、まだ固いままでした」'),
      ], [
        choice('morning', 'honest',
          '「私には、今朝のことだ」',
          '「うちでは、もう何年も前みたいです。……あなたと、足して二で割れたらいいのに」',
          { impression: 8, trust: 4, disclosure: 2, hearTale: true }),
        choice('supper', 'insight',
          '「その晩は、何を食べた」',
          '「豆です。豆しかないのに、祝いだからと、いい皿を出してきて」',
          { impression: 9, trust: 5, disclosure: 3, hearTale: true }),
      ]),
      turn('blame', [
        say('「あの剣は、悪い剣だったんですか？」'),
      ], [
        choice('mine', 'honest',
          '「いい剣だった。渡す相手を、私が選び損ねた」',
          '「……悪い剣だと言ってくれたら、楽だったのに」',
          { impression: 10, trust: 6, acquaint: true, end: true }),
        choice('neither', 'business',
          '「剣に、善し悪しはない」',
          '「じゃあ、誰を叱ればいいんでしょう」',
          { impression: 4, trust: 1, acquaint: true, end: true }),
      ]),
    ],
  },
];
