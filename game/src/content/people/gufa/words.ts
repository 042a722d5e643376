import { choice, say, tell, turn } from '../../conversation/scenes/rows.ts';
import type { PersonWords } from '../customer-words.ts';
import { GUFA } from './gufa.ts';

export const GUFA_WORDS: PersonWords = {
  // biome-ignore format: what is said stands line by line
  talks: [
    {
      id: 'char_gufa',
      titleKey: '血盟の戦鬼',
      when: { customerId: GUFA.id },
      priority: 2,
      weight: 100,
      turns: [
        turn('open', [
          tell('男の両腕に、数えきれない傷が並んでいた。どれも、自分の手で刻んだものだ。'),
          say('「一人、一本。この手で殺した分だ」', 'serious', 'グファ'),
        ], [
          choice('refuse', 'honest',
            '「あなたには売らない」',
            '「面と向かって言ったやつ、三人目だ。前の二人は、もういねえ」',
            { impression: 3, fame: 2, trust: 2, disclosure: 2, end: true }),
          choice('ask', 'insight',
            '「数えて、何になる」',
            '「忘れねえためだ。忘れたら、ただの獣だ」',
            { impression: 7, disclosure: 3, acquaint: true, end: true }),
          choice('sell', 'business',
            '「その腕に見合う刃を出そう」',
            '「おまえ、商人の鑑だな」',
            { impression: 5, infamy: 2, acquaint: true, end: true }),
        ]),
      ],
    },
  ],
  sheet: {
    visit: ['「また来た。もっと重いの、打ったか」', '「でかい順に出せ。喋るのは、そのあとだ」'],
    reserved: [
      '「取り置きの「{reservedSword}」、あるか。走ってきた。腹も減った」',
      '「あった。おまえ、ほんとに取っとくんだな」',
    ],
    commission: [
      '「{commissionMaterial}、出ねえ。岩、割った。明日、隣の割る」',
      '「持ってくる。言ったら、やる」',
    ],
    material: ['「{material}、{qty}つ。拳で取れた。使えるか」', '「見ろ。ついてる血は、俺のだ」'],
    refund: [
      '「この剣、手が痺れる。何人斬ったか、分かんねえ。数、狂う。引き取れ」',
      '「指、十本ある。数えられる。……助かった」',
      '「浸食。剣も、腹が減るのか」',
      '「じゃあ、手に縄で縛る。落とさねえ」',
    ],
    recall: '「{subject}。覚えてる。腕には、刻んでねえけど」',
    attitude: '「おまえ、俺が来ても、声が変わらねえ。犬でも、変わるのに」',
    retire: [
      '「こいつ、もう持ち上がんねえ。兄弟にも、重すぎる。どこ、やればいい」',
      '「そうする。こいつの分は、もう刻まねえ」',
    ],
  },
  revisits: [
    '「弟分、二人とも帰った。飯、うまかった。剣、見せろ」',
    '「夜、眠れねえ。重いの抱くと、眠れる。もっと重いの、ねえか」',
    '「雨だ。傷が疼く。下から三本目。あいつ、強かった」',
    '「兄弟の名、ひとつ出てこなかった。壁、殴った。出てきた。……剣だ、剣」',
    '「おまえの炉、うるせえ。戦場より、いい音だ。端から握らせろ」',
    '「今日、一本も刻んでねえ。変な日だ。手が余る。何か持たせろ」',
  ],
  secondRecall: '「{subject}、夢に出た。斬らずに、見てた」',
  buyback: [
    '「「{buybackSword}」、買え。兄弟が怖がる。剣じゃねえ。持ってる俺を、だ」',
    '「持ってけ。次のやつに、腕は刻ませんな」',
    '「おまえが打ったのか。……先っぽ、欠けさせた。悪い」',
    '「ちっ。抱いて寝るか」',
  ],
  trophy: [
    '「{foe}、俺よりでかかった。もう、でかくねえ。{trophy}、持ってきた」',
    '「剣にしろ。後ろに、三人隠れるくらい幅のあるやつ」',
    '「金か。兄弟に、肉だ」',
    '「いらねえのか。なら、俺の枕だ」',
  ],
  reprisal: {
    deceived: '「{about}は、血を分けた。{deedSubject}の値、おまえ黙ってたな。ほんとか」',
    broke: '「{about}、{deedSubject}待ってた。毎日、戸を見てた。なんで、来ねえ」',
    redress: '「届ける。まっすぐ行く。走る」',
    apology: '「俺に謝んな。あいつ、寝てる。起こして、言え」',
    refusal: '「言っとく。あいつ、泣くぞ。俺は、泣かねえ」',
  },
  naming: {
    ask: '「こいつ、名がねえ。斬り合いで、呼べねえ。おまえ、つけろ」',
    named: '「いい。兄弟の名の、次に呼ぶ」',
    defer: '「俺がか。兄弟、集める。殴り合って、決める」',
    spread: '「敵が、こいつの名を叫んだ。逃げた。初めてだ。斬らずに終わった」',
    proud: '「剣は、いい。俺が、まだ足りねえ」',
    danger: '「盗りに来たら、腕に一本。……いや。殴って、帰す」',
  },
  confrontation: {
    challenge: '「前の品。高いやつだったってな。おまえ、知ってたか」',
    apology: '「謝られた。久しぶりだ。次、隠すな」',
    deny: '「動くのは、敵だ。物は、動かねえ」',
    own: '「正面から言うか。殴りにくい。けど、忘れねえ」',
  },
  thanks: {
    thanks: '「あれ、おまえの言った値だった。黙ってりゃ、丸儲けだ。馬鹿なのか」',
    craft: '「難しい話だ。けど、また持ってくる」',
    invest: '「次、か。俺に次があるって言うやつ、いねえ」',
  },
  heirIntroduction: '「戦場、継いだ。兄弟も、継いだ。剣は、俺が握って決める」',
  exhibition: {
    ask: '展示の「{sword}」、くれ。値札の分、ある。兄弟が数えた。',
    counteroffer: '「{sword}」に{price}G。俺の分、これで全部だ。兄弟の飯は、抜いてねえ。',
  },
  deeds: {
    quotes: {
      steady: '「{foe}、潰した。剣、曲がってねえ」',
      valiant: '「{foe}、斬った。群れの子どもは、逃がした。ちっせえから」',
      reckless: '「{foe}の血、薄い。もっと濃いの、どこだ」',
    },
    trophy: [
      '「{foe}、ばらした。『{trophy}』だけ、俺の刃が通らねえ。おまえ、打てるか」',
      '「打て。今の俺じゃ、振れねえくらいの」',
      '「金でいい。次の戦まで、食える」',
      '「重てえのに。……また背負うのか」',
    ],
    wish: '「{foe}の『{trophy}』で、{type}、打て。出来るまで、表で寝る」',
    delivered: '「腕が、笑ってる。これで、もっと斬れる」',
  },
};
