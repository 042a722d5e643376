/*
 * Collects what Jin says at the counter: one playable talk, then sets of lines keyed by occasion.
 * The talk is assembled with the row helpers and tied to him by his customer id, while the rest
 * are templates whose braces mark the names, amounts and subjects to be filled in. Entries in a
 * list are told apart by position alone.
 */
import { choice, say, tell, turn } from '../../conversation/scenes/rows.ts';
import type { PersonWords } from '../customer-words.ts';
import { JIN } from './jin.ts';

/**
 * The talk has a single turn, and its three choices all carry `end: true`, so one answer closes
 * it. Only `warn` gives trust and `acquaint`, with impression 7 against 5 and 4. Here `say` takes
 * text, expression and speaker, unlike the story helper, which takes the person first. In
 * `refund`, `buyback` and `trophy` the first line makes the request and the later ones react, so
 * their order carries meaning. Doubled brackets around `{buybackSword}` are speech outside and the
 * sword's name inside. The `exhibition` lines stand without outer speech brackets. Placeholders
 * must keep their exact spelling.
 */
export const JIN_WORDS: PersonWords = {
  // biome-ignore format: what is said stands line by line
  talks: [
    {
      id: 'char_jin_meet',
      titleKey: '霧隠れの長',
      when: { customerId: JIN.id },
      priority: 2,
      weight: 100,
      turns: [
        turn('open', [
          tell('客がいつ来たのか、分からなかった。振り向くと、男はもう金床の向こうに立っている。'),
          say('「扉に鈴。……気づきたいのか」', 'serious', 'ジン'),
        ], [
          choice('answer', 'honest',
            '「客が来たと分かるようにだ。それだけだ」',
            '「要るのは、鳴らないほうだ」',
            { impression: 5, disclosure: 2, end: true }),
          choice('warn', 'insight',
            '「鳴らずに入ってくる客も、いるようだが」',
            '「気づいてたか。……合格」',
            { impression: 7, trust: 3, disclosure: 3, acquaint: true, end: true }),
          choice('refuse', 'honest',
            '「静かな刃は打つ。だが、用途は聞く」',
            '「聞け。答えない」',
            { impression: 4, fame: 1, disclosure: 1, end: true }),
        ]),
      ],
    },
  ],
  sheet: {
    visit: ['「仕事の合間だ。刃、見ていく」', '「話すことは無い。……鞘の音を聞かせろ」'],
    reserved: ['「取り置きの「{reservedSword}」。まだ、ここにある」', '「動かしてないな。埃で分かる」'],
    commission: ['「{commissionMaterial}、まだだ。今夜も探す」', '「請けた。忘れて待て」'],
    material: ['「{material}、{qty}つ。足はつかない」', '「見ろ。匂いは落としてある」'],
    refund: [
      '「握ると痺れる。手元が鳴る。引き取れ」',
      '「静かになった。礼は、いずれ」',
      '「浸食。……俺の中で、鳴ってたのか」',
      '「なら、左で持つ」',
    ],
    recall: '「{subject}のことだけ、消してない」',
    attitude: '「間合い、覚えた。使う気はない」',
    retire: ['「指が遅くなった。この刃、置いていく先が要る」', '「それでいい。誰にも言うな」'],
  },
  revisits: [
    '「また来た。鈴は、鳴らなかったろう」',
    '「前に見た、短いの。あれでいい」',
    '「雨の夜は、足音が消える。刃を選ぶには、いい日だ」',
    '「ひと月、誰も斬ってない。刃の見え方が変わった」',
    '「仕事を一つ、断った。刃を見る暇ができた」',
    '「弟子が、俺の気配に気づいた。刃も、替えどきだ」',
  ],
  secondRecall: '「忘れるのは得意だ。{subject}は、残った」',
  buyback: [
    '「「{buybackSword}」、買い戻せ。手に馴染みすぎた」',
    '「渡した。持ってた奴のことは、忘れろ」',
    '「ここの刃か。道理で、余計な音がない」',
    '「じゃあ、消える。刃も一緒だ」',
  ],
  trophy: [
    '「{foe}、仕留めた。{trophy}が残った。こいつだけ、消せない」',
    '「派手な獲物だった。刃は、地味にしろ」',
    '「金。数えなくていい」',
    '「なら、川に沈める」',
  ],
  reprisal: {
    deceived: '「{about}の{deedSubject}。値を知ってて、黙って買った。そうだな」',
    broke: '「{about}は{deedSubject}を待ってた。来なかった訳が、要る」',
    redress: '「届ける。窓からになる」',
    apology: '「本人に言え。俺は、ここにいない」',
    refusal: '「伝わる。今夜のうちに」',
  },
  naming: {
    ask: '「刃に名が要る。声に出さず、呼べるやつだ」',
    named: '「……呼んだ。聞こえなかったろう」',
    defer: '「名なら、捨てたのがある」',
    spread: '「この刃の名、知らん奴が口にした。仕事が、やりにくい」',
    proud: '「なら、名だけ残す。俺は要らない」',
    danger: '「来る頃には、いない。いつもどおりだ」',
  },
  confrontation: {
    challenge: '「前の品、化けたな。知ってて、黙ってた」',
    apology: '「聞いた。次は、値を先に置け」',
    deny: '「嘘は、息で分かる」',
    own: '「そうか。長く覚えておく」',
  },
  thanks: {
    thanks: '「あの値、合ってた。黙ってれば、済んだ話だ」',
    craft: '「分かった。次も、ここに落とす」',
    invest: '「気が長いな。この稼業に向いてる」',
  },
  heirIntroduction: '「仕事を継いだ。刃は……この手で選ぶ」',
  exhibition: {
    ask: '展示の「{sword}」、外してくれ。払う。',
    counteroffer: '「{sword}」に{price}G。朝には、俺も金も無い。',
  },
  deeds: {
    quotes: {
      steady: '「{foe}、斬った。音は無い」',
      valiant: '「{foe}、斬った。誰も死なせてない。珍しくな」',
      reckless: '「{foe}は斬った。手が、まだ止まらない」',
    },
    trophy: [
      '「{foe}、斬った。残ったのが、この『{trophy}』だ」',
      '「打て。俺が使う」',
      '「金で足りる」',
      '「なら、懐に戻す」',
    ],
    wish: '「{foe}の『{trophy}』。{type}にしろ。急がない」',
    delivered: '「悪くない。黙ってる」',
  },
};
