import { beside, say } from '../../story/pages.ts';
import { bindingMilestone } from '../chronicle-rows.ts';
import type { Life } from '../customer-life.ts';
import { characterChapters, meeting, milestone } from '../life-scenes.ts';
import { GUFA } from './gufa.ts';

const chapter = characterChapters(GUFA, {
  subtitleKey: '血盟の戦鬼グファ',
  chapter: 2,
});

export const GUFA_LIFE: Life = {
  arc: {
    stage1: {
      title: '戦鬼の渇き',
      text: '両腕を刻み傷で埋めた男が、剣を次々と握っては戻した。「血盟のグファ。もっと、重いの」',
    },
    stage2: {
      title: '止まらぬ滾り',
      text: '{name}がまた来た。「前の、よく斬れた。……まだ、足りねえ」。腕の傷は肩を越え、首にかかっている。',
    },
    stage3Ambition: {
      title: '殺戮の悦楽',
      text: '{name}は、数を言うときに笑うようになった。傷を刻む手が、斬った数より先へ進んでいる。',
    },
    stage3Ethics: {
      title: '一度きりの理性',
      text: '{name}が珍しく静かに言った。「血盟の兄弟だけは……守りてえ」。戦鬼の奥に、微かな人が残っている。',
    },
    hero: {
      title: '戦鬼の矜持',
      text: '{name}は兄弟の名を叫んで退路を守り、最後の追っ手を斬らずに帰した。腕には、一本分の隙間がある。',
    },
    berserk: {
      title: '解き放たれた鬼',
      text: '{name}は敵を斬り、味方を斬り、自分の名を呼ぶ声へ振り向いた。それが誰の声か、もう分からなかった。',
    },
    dead: {
      title: '戦場に伏す',
      text: '{name}は、兄弟たちを背にして倒れていた。剣を離させるのに、四人がかりで指を一本ずつ開いたという。',
    },
  },
  meeting: meeting(GUFA, {
    id: 'char_gufa',
    chapter: 2,
    titleKey: '人物章　血盟の戦鬼',
    subtitleKey: '血盟の戦鬼グファ',
    background: 'story/letter_turn',
    bgm: 'tension',
    pages: [
      beside(GUFA, '男の両腕は、肩から手首まで刻み傷で埋まっていた。一番新しい一本が、まだ赤い。'),
      say(GUFA, '「重いの、くれ。前のは、軽い」'),
      beside(GUFA, '男は一番重い両手剣を、片手で持ち上げた。息は乱れない。目はもう、店の外を探している。'),
      say(GUFA, '「弱いの、もういい。強いの、斬りてえ」'),
      beside(GUFA, '傷の列は、肘の内側で途切れていた。そこだけ墨で、人の名が彫ってある。'),
      say(GUFA, '「兄弟だ。俺が前で斬る。こいつら、死なねえ」'),
    ],
  }),
  milestones: [
    milestone(GUFA, 'blood', {
      id: 'char_gufa_blood',
      chapter: 2,
      titleKey: '人物章　血盟の名',
      subtitleKey: '血盟の戦鬼グファ',
      bgm: 'fall',
      pages: [
        beside(GUFA, '血を宿した両手剣が、鞘の中で脈打っている。グファはそれを膝に置き、額を寄せた。'),
        say(GUFA, '「まず覚えろ。斬っちゃならねえ、名だ」'),
        beside(GUFA, '血盟の兄弟の名が、ひとつずつ刃に吹き込まれた。呼ぶたびに、脈がわずかに遅くなる。'),
        say(GUFA, '「……これで全部。おまえも、血盟だ」'),
        beside(GUFA, '男は新しい傷をひとつ、腕ではなく柄に刻んだ。命を数えない傷は、これが初めてらしい。'),
      ],
    }),
  ],
  chapters: [
    chapter.fate('Hero', {
      id: 'char_gufa_hero',
      titleKey: '人物章　鬼を呼ぶ名',
      place: 'place/warcamp',
      pages: [
        '血盟の若い傭兵が、折れた腕を吊って訪ねてきた。グファの両手剣がまた人を救った、と言う。妙な顔をしていた。',
        '「ドガ。ミルカ。……まだ、いるな。三人目、返事しろ」',
        '陣の外で、剣は血を吸って重くなっていた。グファは一振りごとに、仲間の名を一つ呼ぶ。',
        '返事がなければ、そこで刃を止める。斬れば勝てる間合いでも、彼は止めた。',
        '「まだ、飲みてえか。……だめだ。あれは、ラズだ」',
        '土煙の中に立っていたのは、逃げ遅れたラズだった。刃は、彼の額の指二本手前にあった。',
        '敵は、鬼が剣を下ろすのを見て退いた。何が恐ろしかったのか、誰にも説明できなかったそうだ。',
        '「腕の傷、増えてねえ。……今日は、いい日だ」',
        '若い傭兵は、仲間の名を書いた紙を一枚置いていった。声が嗄れたら、代わりに読む者が要るという。',
      ],
    }),
    chapter.fate('Berserk', {
      id: 'char_gufa_berserk',
      titleKey: '人物章　返事のない点呼',
      place: 'place/warcamp',
      pages: [
        '傭兵団の使いが、血の乾いた両手剣を三人がかりで運んできた。誰も、柄には触れようとしない。',
        '「名前……あったな。何か、呼んでた。……うるせえ。鳴るな」',
        '戦は昼に終わっていた。グファだけが、まだ終わっていなかった。',
        '仲間は離れたところから、自分の名を叫んだ。ドガ、ミルカ、ラズ。いつもなら、それで刃は止まる。',
        '「知らねえ。……もっとだ。もっと、重くなれ」',
        '最初に斬られたのは、一番大きな声で呼んだドガだった。それで皆、呼ぶのをやめた。',
        '残った兄弟は、黙って輪を狭めた。血盟には、鬼になった者を止める役が決めてある。くじで負けた順だ。',
        '倒れたグファの肘の内側には、兄弟の名が墨で彫ってある。乾いた血の下で、一つも読めなかった。',
        'あなたは剣を奥の壁に掛けた。使いの三人は、帰りぎわに一人ずつ、自分の名を言っていった。',
      ],
    }),
    chapter.fate('Dead', {
      id: 'char_gufa_dead',
      titleKey: '人物章　最後に呼ぶ名',
      place: 'place/warcamp',
      pages: [
        '泥だらけの傭兵が五人、炉の前に並んで座った。六人目の場所が、ひとつ空けてある。',
        '撤退の夜、グファは橋に残った。剣を杭のように立て、その横に腰を下ろしたという。',
        '敵が来るまで、彼は腕の傷を指でたどっていた。いつもと違い、声に出して数えていた。',
        '「先、行け。……名前、置いてけ。呼んでりゃ、寒くねえ」',
        '五人は川の向こうで、自分の名が呼ばれるのを聞いた。夜半まで、順番は一度も狂わなかった。',
        '声がやんだのは、雪の降りはじめたころだった。橋は朝まで落ちず、村人は皆渡り終えていた。',
        '今夜は五人が名を言う番だった。死んだ者から始めて、一人に一口ずつ酒を回していく。',
        '最後の名は、誰もすぐには言わなかった。それから五人で、声を揃えてグファを呼んだ。',
        '空いた場所にも、杯がひとつ置いてあった。朝、あなたが片づけるとき、炉の側だけが温かかった。',
      ],
    }),
  ],
  chronicle: {
    required: [
      bindingMilestone(
        'main',
        { kind: 'customer', customerId: GUFA.id },
        { category: '両手剣', element: '血' },
        {
          milestoneId: 'blood',
          sceneId: 'char_gufa_blood',
          objectiveTitle: '血盟の名',
          completedTitle: '斬ってはならない名',
          objectiveHint: '血属性の両手剣をグファに託す（期限なし）',
        },
      ),
    ],
    endings: { Hero: 'char_gufa_hero', Berserk: 'char_gufa_berserk', Dead: 'char_gufa_dead' },
  },
};
