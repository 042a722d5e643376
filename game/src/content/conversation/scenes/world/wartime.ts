import type { ConversationScene } from '../../scene.ts';
import { choice, say, tell, turn } from '../rows.ts';

// biome-ignore format: what is said stands line by line
export const WARTIME_SCENES: readonly ConversationScene[] = [
  {
    id: 'state_requisition',
    titleKey: '徴発',
    when: { affiliation: ['王国軍', '騎士団'], atWar: true, minFame: 80, hasWares: true },
    priority: 1,
    weight: 13,
    turns: [
      turn('open', [
        say('「軍の徴発だ。在庫を改める。代金は後日、こちらの決めた額で払うぞ」', 'serious'),
        tell('断れるとは思っていない顔だった。断った店がどうなったかは、誰も話さない。'),
      ], [
        choice('comply', 'honest',
          '素直に差し出す',
          '「賢いな。あんたの名は、上に伝えておく」',
          { impression: 5, fame: 3, trust: 4, tradeAction: 'cost', end: true }),
        choice('hide', 'business',
          '奥の分を隠す',
          '「これで全部か？　まあいい。荷車も、もう一杯だ」',
          { impression: 3, infamy: 2, aftermath: 'reprisal', aftermathDays: 24, end: true }),
        choice('bargain', 'insight',
          '「額を、いま決めろ」と食い下がる',
          '「商人みたいな口をきく。……くそ、いいだろう。紙を寄こせ」',
          { impression: 5, disclosure: 2, fame: 1, tradeAction: 'sale', end: true }, { require: { appraisalEye: 3 } }),
      ]),
    ],
  },
  {
    id: 'state_enemy_envoy',
    titleKey: '向こう側からの使い',
    when: { atWar: true, affiliation: ['闇商会', '傭兵団'], minFame: 100, hasWares: true, visit: 'first' },
    priority: 1,
    weight: 12,
    turns: [
      turn('open', [
        tell('どこの者とも名乗らなかった。ただ、訛りは前線の向こう側のものだった。'),
        say('「同じ剣を、こっちにも回してくれ。金なら、この場で出すぜ」', 'normal'),
      ], [
        choice('both', 'business',
          '両方に売る',
          '「うまい手だな。戦が長引くほど、あんたの蔵は肥える」',
          { impression: 4, infamy: 3, aftermath: 'slander', aftermathDays: 16, tradeAction: 'sale', end: true }),
        choice('refuse', 'honest',
          '「片方だけだ」',
          '「惜しいな。だが、そういう鍛冶屋のほうが長生きする」',
          { impression: 5, fame: 3, trust: 3, refuseSale: true, end: true }),
        choice('report', 'insight',
          '密使のことを、こちら側へ知らせる',
          '「……表に兵がいるな。あんた、そういう人間だったか」',
          { impression: 4, fame: 4, infamy: 1, trust: -6, refuseSale: true, end: true }, { require: { appraisalEye: 2 } }),
      ]),
    ],
  },
  {
    id: 'state_truce_gift',
    titleKey: '斬れなくていい一振り',
    when: { affiliation: ['王国軍', '騎士団', '魔導院'], atWar: true, minFame: 150 },
    priority: 1,
    weight: 11,
    turns: [
      turn('open', [
        say('「停戦の卓に置く剣が要る。斬れなくていい。美しく、重く、誰もが目を留める一振りを」', 'serious'),
      ], [
        choice('accept', 'honest',
          '引き受ける',
          '「頼む。これ一本で、何千という者が春まで生きるかもしれない」',
          { impression: 6, fame: 4, trust: 5, createWish: true, end: true }),
        choice('decline', 'honest',
          '「私は飾りを打たない」',
          '「残念だ。卓には、花でも置くとしよう」',
          { impression: 3, fame: -1, trust: -3, refuseSale: true, end: true }),
      ]),
    ],
  },
  {
    id: 'state_nameless_arms',
    titleKey: '名も無い者たちの遺品',
    when: { atWar: true, needsMaterialOffer: true },
    weight: 12,
    turns: [
      turn('open', [
        tell('荷車に、折れた剣と、まだ折れていない剣が積んである。どれが誰のものかは、もう分からない。'),
        say('「戦場で拾い集めた。鍛冶屋なら、鉄として使えるだろうと思ってな」', 'serious'),
      ], [
        choice('take', 'business',
          '引き取る',
          '「助かる。納屋に置くと、うちの犬が夜じゅう吠えるんだ」',
          { impression: 4, offerMaterial: true, infamy: 1, end: true }),
        choice('refuse', 'honest',
          '「これは鉄ではない。人の持ち物だ」',
          '「……それを言われると、返す言葉がない」',
          { impression: 5, fame: 2, trust: 4, end: true }),
      ]),
    ],
  },
  {
    id: 'state_refugees',
    titleKey: '守るためだけの刃',
    when: { atWar: true, maxAmbition: 45, maxCompatibility: 50, hasWares: true },
    weight: 12,
    turns: [
      turn('open', [
        say('「安い剣を、何本も譲ってください。攻めるためではありません。逃げる道を守りたいだけです」', 'pained'),
        tell('{name}の後ろ、扉の外に、荷を背負った人影がいくつも並んでいるのが見えた。'),
      ], [
        choice('give', 'honest',
          '良い剣を、原価で譲る',
          '「このご恩は、返しきれません。せめて、子どもたちに店の名を覚えさせます」',
          { impression: 7, trust: 7, fame: 4, aftermath: 'referral', aftermathDays: 35, tradeAction: 'cost', end: true }),
        choice('fair', 'business',
          '相応の値で売る',
          '「分かりました。これで、みんなの財布が空です」',
          { impression: 3, tradeAction: 'sale', end: true }),
        choice('refuse', 'business',
          '「在庫がない」と断る',
          '「そうですか。無理を言いました。日のあるうちに、発ちます」',
          { impression: 3, infamy: 1, refuseSale: true, end: true }),
      ]),
    ],
  },
  {
    id: 'state_victor',
    titleKey: '勝った側の将',
    when: { affiliation: ['騎士団', '王国軍', '竜騎士団'], hasYourSword: true, minFame: 200 },
    priority: 1,
    weight: 11,
    turns: [
      turn('open', [
        say('「勝ったぞ。あんたの剣で勝った。礼を言いに来た。次の注文も持ってな」', 'normal'),
      ], [
        choice('accept', 'business',
          '受ける',
          '「早いな。次は、もっと大きな戦だ」',
          { impression: 5, fame: 4, trust: 5, createWish: true, end: true }),
        choice('refuse', 'honest',
          '「もう、そちらには打たない」',
          '「勝った側に、か。……わけを聞いてもいいか？」',
          { impression: 4, fame: 2, trust: -5, refuseSale: true, end: true }),
        choice('ask_cost', 'insight',
          '「その勝ちで、何人死んだ」',
          '「四百と、少しだ。……数えてる奴が、俺のほかにいるとはな」',
          { impression: 6, disclosure: 2, fame: 1, trust: 3, end: true }, { require: { appraisalEye: 3 } }),
      ]),
    ],
  },
];
