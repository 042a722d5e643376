import type { ConversationScene } from '../../../scene.ts';
import { choice, say, tell, turn } from '../../rows.ts';
import { FAMILY, heirs } from './heirs.ts';

/** They follow somebody who died of age or on the road. */
// biome-ignore format: what is said stands line by line
export const HEIRS_OF_THE_DEAD: readonly ConversationScene[] = [
  {
    id: 'heir_whetstone',
    titleKey: '返しに来たもの',
    when: heirs({ predecessorFell: false }),
    priority: 4,
    weight: 100,
    turns: [
      turn('open', [
        tell('{name}が布を開くと、すり減った砥石がひとつ出てきた。'),
        say('「{predecessor}の棚にありました。『鍛冶屋に返す』と、札がついています」'),
      ], [
        choice('never', 'honest',
          '「貸した覚えはない」',
          '「では、黙って持っていったんですね。札まで書いておいて」',
          { impression: 8, trust: 4, disclosure: 2, hearTale: true }),
        choice('worn', 'insight',
          '「急いで研いだ減り方だ」',
          '「食べるのも歩くのも、早い人でした。追いつけたことが、ありません」',
          { impression: 9, trust: 5, disclosure: 3, hearTale: true }),
      ]),
      turn('keep', [
        say('「返すまでが約束だと思うので、置いていきます」'),
      ], [
        choice('yours', 'honest',
          '「受け取った。では、あなたに貸そう」',
          '「札は、このままでいいですね」',
          { impression: 10, trust: 6, acquaint: true, end: true }),
        choice('buy', 'business',
          '「まだ半分ある。半値で買おう」',
          '「ご自分の砥石を、ですか？」',
          { impression: 5, trust: 2, acquaint: true, end: true }),
      ]),
    ],
  },
  {
    id: 'heir_bad_jokes',
    titleKey: 'オチのない話',
    when: heirs({ heirRelation: FAMILY, predecessorFell: false, minPredecessorTurns: 120 }),
    priority: 4,
    weight: 100,
    turns: [
      turn('open', [
        tell('{name}は椅子の前に立ち、咳払いをした。座る気配はない。'),
        say('「{predecessor}の冗談を、覚えていますか？　家の誰も、オチを思い出せないんです」'),
      ], [
        choice('none', 'honest',
          '「オチは、最初からなかった」',
          '「ああ、それです。そこで、本人だけが笑うんです」',
          { impression: 9, trust: 5, disclosure: 2, hearTale: true }),
        choice('silent', 'honest',
          '「覚えている。私は笑わなかった」',
          '「うちでも、誰も。それでも毎晩、新しいのを仕込んでくるんです」',
          { impression: 8, trust: 4, disclosure: 2, hearTale: true }),
      ]),
      turn('young', [
        say('「昔は、面白かったんでしょうか」'),
      ], [
        choice('always', 'honest',
          '「初めて来た日から、つまらなかった」',
          '「……よかった。私の知らない頃も、ちゃんとつまらなかったんですね」',
          { impression: 11, trust: 7, acquaint: true, end: true }),
        choice('funny', 'flatter',
          '「昔は、面白かった」',
          '「……誰の話をしています？」',
          { impression: 4, trust: 1, acquaint: true, end: true }),
      ]),
    ],
  },
  {
    id: 'heir_receipt',
    titleKey: '最初の教科書',
    when: heirs({ heirRelation: ['child'], predecessorFell: false, minPredecessorTurns: 240 }),
    priority: 4,
    weight: 100,
    turns: [
      turn('open', [
        tell('{name}が広げた紙は、折り目で四つに割れかけていた。この工房の受け取りだ。'),
        say('「家に、字の書いてあるものが、これしかなかったんです。これで読み方を覚えました」'),
      ], [
        choice('hand', 'honest',
          '「書いたのは私だ」',
          '「知っています。私の字、あなたの字にそっくりなんです」',
          { impression: 10, trust: 6, disclosure: 2, hearTale: true }),
        choice('first', 'insight',
          '「最初に読めたのは、どの字だ」',
          '「『一振り』です。しばらく、{predecessor}のことだと思っていました」',
          { impression: 9, trust: 5, disclosure: 3, hearTale: true }),
      ]),
      turn('price', [
        say('「家の者は、最後まで読めませんでした。いくら払ったのか、私だけが知っています」'),
      ], [
        choice('dear', 'honest',
          '「高かったか」',
          '「畑ひとつ分です。字もついてきたので、安いほうです」',
          { impression: 8, trust: 4, acquaint: true, end: true }),
        choice('write', 'honest',
          '「次の受け取りは、あなたが書け」',
          '「いいんですか。では、日付から」',
          { impression: 11, trust: 7, acquaint: true, end: true }),
      ]),
    ],
  },
  {
    id: 'heir_hill',
    titleKey: '坂の上り方',
    when: heirs({ heirRelation: ['child', 'grandchild'], predecessorFell: false, minPredecessorTurns: 168 }),
    priority: 4,
    weight: 100,
    turns: [
      turn('open', [
        tell('{name}は、店の前の坂をひと息に上ってきた。息も切れていない。'),
        say('「{predecessor}は、この坂で三度休む人でした。初めて来た日も、そうでしたか？」'),
      ], [
        choice('ran', 'honest',
          '「走って上ってきた」',
          '「走って。誰も、見たことがないと思います」',
          { impression: 10, trust: 6, disclosure: 2, hearTale: true }),
        choice('where', 'insight',
          '「どこで休んでいた」',
          '「井戸と、石垣と、もう少し先の石垣です」',
          { impression: 8, trust: 4, disclosure: 3, hearTale: true }),
      ]),
      turn('steps', [
        tell('あなたには、つい先頃の足音だ。{name}は、それを一度も聞いたことがない。'),
      ], [
        choice('water', 'honest',
          '「剣より先に、水を一杯頼まれた」',
          '「うちでも、帰るとまず水でした。そこは、変わらなかったんですね」',
          { impression: 9, trust: 5, acquaint: true, end: true }),
        choice('down', 'honest',
          '「下りも走っていった。剣を抱えて」',
          '「転びませんでしたか。……いえ。もう、心配しなくていいんでした」',
          { impression: 11, trust: 7, acquaint: true, end: true }),
      ]),
    ],
  },
  {
    id: 'heir_disciple',
    titleKey: '身内の席',
    when: heirs({ heirRelation: ['apprentice'], predecessorFell: false }),
    priority: 4,
    weight: 100,
    turns: [
      turn('open', [
        tell('{name}は敷居の手前で靴の泥を落とした。誰かに、うるさく言われてきた落とし方だ。'),
        say('「{predecessor}の弟子です。葬式で、身内の席に座らされました。ほかに、いなかったので」'),
      ], [
        choice('family', 'honest',
          '「なら、あなたが身内だ」',
          '「靴を脱ぐ場所で、毎日叱られていただけですよ」',
          { impression: 9, trust: 5, disclosure: 2, hearTale: true }),
        choice('taught', 'insight',
          '「何を教わった」',
          '「『値札より先に、鍛冶屋の手を見ろ』と。いま、見ています」',
          { impression: 8, trust: 4, disclosure: 3, hearTale: true }),
      ]),
      turn('praise', [
        say('「弟子を褒めない人でした。ここでは、私のことを何か言っていましたか？」'),
      ], [
        choice('nothing', 'honest',
          '「何も言わなかった」',
          '「でしょうね。言っていたら、人違いです」',
          { impression: 8, trust: 5, acquaint: true, end: true }),
        choice('proud', 'flatter',
          '「自慢の弟子だと言っていた」',
          '「嘘ですね。……もう一度、言ってもらえますか」',
          { impression: 7, trust: 1, acquaint: true, end: true }),
      ]),
    ],
  },
  {
    id: 'heir_hated_sword',
    titleKey: '食卓の剣',
    when: heirs({ heirRelation: ['child'], predecessorFell: false, hasYourSword: false }),
    priority: 4,
    weight: 100,
    turns: [
      turn('open', [
        tell('{name}は、炉にいちばん近い椅子を選んだ。棚からは、いちばん遠い。'),
        say('「あの剣、嫌いだった。食卓でも、{predecessor}の隣は、いつもあれで」'),
      ], [
        choice('still', 'honest',
          '「いまも嫌いか」',
          '「うん。席が空いたのに、まだ誰も座らない」',
          { impression: 9, trust: 5, disclosure: 2, hearTale: true }),
        choice('seat', 'insight',
          '「あなたの席は、どこだった」',
          '「向かい。おかげで、鍔の模様なら、目をつぶっても描ける」',
          { impression: 9, trust: 5, disclosure: 3, hearTale: true }),
      ]),
      turn('name', [
        say('「剣の名前だけは、覚えさせられた。もう、呼ぶ人もいないのに」'),
      ], [
        choice('two', 'honest',
          '「私も覚えている。二人いる」',
          '「二人か。でも、あなたは長生きだったね」',
          { impression: 11, trust: 7, acquaint: true, end: true }),
        choice('fine', 'honest',
          '「嫌いなままでいい」',
          '「剣を売る人に、そう言われるとは思わなかった」',
          { impression: 8, trust: 5, acquaint: true, end: true }),
      ]),
    ],
  },
  {
    id: 'heir_pawned_blade',
    titleKey: '質屋の忠告',
    when: heirs({ heirRelation: ['child'], predecessorFell: false, hasYourSword: true }),
    priority: 4,
    weight: 100,
    turns: [
      turn('open', [
        tell('{name}は剣を台に置いた。鞘には、質屋の札が結んだままだ。'),
        say('「{predecessor}の剣です。質屋に、打った人に会ってから出直せと言われました」'),
      ], [
        choice('price', 'business',
          '「いくらになると言われた」',
          '「三年は暮らせる額です。四年目のことを訊かれて、答えられませんでした」',
          { impression: 7, trust: 3, disclosure: 2, hearTale: true }),
        choice('shops', 'insight',
          '「何軒、回った」',
          '「三軒です。二軒は、すぐに買うと言いました。それで、怖くなって」',
          { impression: 9, trust: 5, disclosure: 3, hearTale: true }),
      ]),
      turn('keep', [
        say('「売るなとは、言われていません。手入れの仕方を教わっただけです」'),
      ], [
        choice('night', 'honest',
          '「今夜、一度だけ手入れしてみろ」',
          '「一度だけ、ですね。……{predecessor}も、そう言って始めたんでしょうか」',
          { impression: 10, trust: 6, acquaint: true, end: true }),
        choice('here', 'honest',
          '「売るなら、ここへ来い。次の手は、私が選ぶ」',
          '「私の手は、候補に入っていますか？」',
          { impression: 9, trust: 5, acquaint: true, end: true }),
      ]),
    ],
  },
  {
    id: 'heir_one_coin_short',
    titleKey: '足りない一枚',
    when: heirs({ heirRelation: FAMILY, predecessorFell: false, minPredecessorTurns: 96 }),
    priority: 4,
    weight: 100,
    turns: [
      turn('open', [
        tell('{name}は背筋を伸ばした。覚えてきたことを、間違えずに言おうとする立ち方だ。'),
        say('「{predecessor}から伝言です。『あのとき、釣りが銅貨一枚足りなかった』」'),
      ], [
        choice('pay', 'honest',
          '銅貨を一枚、台に置く',
          '「本当に出てきた。家の者は、みんな出ないほうに賭けていました」',
          { impression: 10, trust: 6, disclosure: 2, hearTale: true }),
        choice('right', 'business',
          '「釣りは合っていた」',
          '「そう言われたら、黙って頷いて帰れと。頷いておきます」',
          { impression: 7, trust: 3, disclosure: 2, hearTale: true }),
      ]),
      turn('years', [
        say('「何年も前のことです。その場で言えば、済んだのに」'),
      ], [
        choice('excuse', 'insight',
          '「言えば、来る用がひとつ減る」',
          '「じゃあ、私は何が足りないことにしましょうか」',
          { impression: 10, trust: 6, acquaint: true, end: true }),
        choice('short', 'honest',
          '「次は、あなたの釣りを一枚減らそう」',
          '「数えますよ。うちは、数えるほうなので」',
          { impression: 8, trust: 4, acquaint: true, end: true }),
      ]),
    ],
  },
  {
    id: 'heir_eleven_pots',
    titleKey: '十一の鍋',
    when: heirs({ heirRelation: FAMILY, predecessorFell: false }),
    priority: 4,
    weight: 100,
    turns: [
      turn('open', [
        tell('{name}は、蓋のない鍋を抱えてきた。'),
        say('「{predecessor}の葬式のあと、近所がスープを持ってきてくれて。鍋が十一個、残りました」'),
      ], [
        choice('mine', 'honest',
          '「これは、うちのではない」',
          '「やっぱり。鍛冶屋さんの鍋にしては、へこんでいると思いました」',
          { impression: 8, trust: 4, disclosure: 2, hearTale: true }),
        choice('returned', 'insight',
          '「いくつ、返した」',
          '「まだ、ひとつも。返しに行くと、また入れてくれるんです」',
          { impression: 9, trust: 5, disclosure: 3, hearTale: true }),
      ]),
      turn('last', [
        say('「全部返したら、もう誰も来ない気がします」'),
      ], [
        choice('one', 'honest',
          '「ひとつ、ここに置いていけ」',
          '「じゃあ、取りに来ないといけませんね」',
          { impression: 10, trust: 6, acquaint: true, end: true }),
        choice('mend', 'business',
          '「底が薄い。直してから返すといい」',
          '「鍋も打つんですか。あと十個、ありますけど」',
          { impression: 8, trust: 4, acquaint: true, end: true }),
      ]),
    ],
  },
];
