import type { ConversationScene } from '../../scene.ts';
import { choice, say, tell, turn } from '../rows.ts';
import { quietAnswers, VISIT_TITLE } from './quiet-visits.ts';

/** Yuri may come for forty years, longer than anybody else. By turn. */
const YURIS_YEARS: readonly (readonly [minDay: number, words: string])[] = [
  [192, '「祖父の帳面の白い頁も、残り少なくなりました。近ごろは、字を小さくしています」'],
  [336, '「祖父は一本で足りたのに、僕はもう、剣を数えていません。帰ってこられた日なら、数えています」'],
  [480, '「若い子に、ここへの道を訊かれました。床板が鳴るから驚くなと、教えてあります」'],
  [672, '「膝が鳴るようになりました。床板と、同じ音です。今日は、座って見てもいいですか」'],
  [864, '「帳面の字が、祖父の字に似てきました。真似たつもりは、ないんですけど」'],
];

// biome-ignore format: what is said stands line by line
export const LONG_YEARS_SCENES: readonly ConversationScene[] = [
  {
    id: 'long_great_grandchild',
    titleKey: '祖母を覚えていますか',
    when: { isHeir: true, minDay: 40, heirRelation: ['grandchild', 'child'] },
    priority: 1,
    weight: 13,
    turns: [
      turn('open', [
        say('「おかしなことを訊きます。私の祖母を、覚えていますか？」', 'normal'),
        tell('あなたにとっては、つい先頃のことだ。{name}にとっては、生まれる前の話になる。'),
      ], [
        choice('remember', 'honest',
          '覚えている。声も、注文の癖も',
          '「肖像画も残っていないんです。祖母の声を知っているのは、もう、あなただけです」',
          { impression: 8, trust: 9, fame: 2, hearTale: true, end: true }),
        choice('forgot', 'honest',
          '正直に、覚えていないと言う',
          '「そうですよね。ここには、何百人も来るのでしょうし」',
          { impression: 4, trust: 2, hearTale: true, end: true }),
        choice('pretend', 'flatter',
          '覚えているふりをする',
          '「よかった！　……あれ。右手で、ですか。祖母は左利きでした」',
          { impression: 3, trust: -3, hearTale: true, end: true }),
      ]),
    ],
  },
  {
    id: 'long_last_visit',
    titleKey: '坂の上の店',
    when: { maxLifespanDays: 90, minTrust: 55, hasYourSword: true, minHeldTurns: 24, isExpectedAgain: false },
    isToldOnce: true,
    priority: 1,
    weight: 14,
    turns: [
      turn('open', [
        tell('扉を開けるのに、前より時間がかかっていた。{name}は椅子に座らず、卓に手をついたまま話し始めた。'),
        say('「今日は買いに来たんじゃねえ。店の前の坂が、こたえるようになってな。来るのは、これが最後かもしれん」', 'pained'),
      ], [
        choice('see_off', 'honest',
          '何も言わず、最後まで聞く',
          '「あんたは変わらねえな。……そいつが、少し寂しい」',
          { impression: 8, trust: 8, end: true }),
        choice('deny', 'flatter',
          '「まだ来られる。次も待っている」',
          '「そうか。じゃあ、そういうことにしとくか」',
          { impression: 5, trust: 4, end: true }),
      ]),
    ],
  },
  {
    id: 'long_chronicler',
    titleKey: '記録係',
    walkOfLife: 'scholar',
    when: { affiliation: ['魔導院', '教会'], minFame: 130, minDay: 45 },
    priority: 1,
    weight: 11,
    turns: [
      turn('open', [
        say('「あなたの記憶を、書き取らせてください。うちの書庫のどの本より、あなたのほうが古いんです」', 'normal'),
      ], [
        choice('tell', 'honest',
          '語る',
          '「三日では足りませんね。紙を買い足して、また通います」',
          { impression: 6, fame: 5, trust: 5, aftermath: 'rumor', end: true }),
        choice('refuse', 'honest',
          '「記録されるほどのことは、していない」',
          '「そう言う方の話ほど、あとで誰かが探すんです」',
          { impression: 4, fame: 1, trust: 2, end: true }),
        choice('trade', 'business',
          '「代わりに、そちらの書庫を見せろ」',
          '「……取引ですか。いいでしょう。{heard}の記述なら、書庫の奥にありました」',
          { impression: 5, hearOfMaterial: true, disclosure: 1, end: true }),
      ]),
    ],
  },
  {
    id: 'long_apprentice',
    titleKey: '教えてください',
    walkOfLife: 'apprentice',
    when: { looksYoung: true, visit: 'first', maxAmbition: 55, minEthics: 55, minFame: 100 },
    priority: 1,
    weight: 12,
    turns: [
      turn('open', [
        say('「弟子にしてください。何年かかっても構いません」', 'serious'),
        tell('何年かかっても、と{name}は言う。その何年が、あなたには瞬きほどで、{name}には一生の何割かになる。'),
      ], [
        choice('take', 'honest',
          '取る',
          '「ありがとうございます！　一生、ついていきます」',
          { impression: 7, trust: 8, fame: 3, setFlag: 'apprentice', acquaint: true, end: true }),
        choice('warn', 'insight',
          '「私はあなたを看取ることになる。それでもいいか」',
          '「……考えたこともありませんでした。はい。それでも、お願いします」',
          { impression: 8, trust: 9, disclosure: 2, setFlag: 'apprentice', end: true }, { require: { appraisalEye: 3 } }),
        choice('refuse', 'honest',
          '断る',
          '「分かりました。では、来月また伺います」',
          { impression: 4, trust: 2, end: true }),
      ]),
    ],
  },
  {
    id: 'long_same_face',
    titleKey: '同じ顔',
    when: { isHeir: true, predecessorFell: false, heirRelation: ['child', 'grandchild', 'sibling'] },
    priority: 4,
    weight: 100,
    turns: [
      turn('open', [
        tell('扉を開けた顔に、見覚えがあった。目元も、笑いかけた口の端も、かつてここへ通った客のものだ。'),
        say('「あの……どうして、そんなに見るんですか？」', 'normal'),
      ], [
        choice('say', 'honest',
          '「かつてここに来た、あなたの身内と、同じ顔だ」',
          '「誰にも言われたことがありません。……嬉しいです。少し、怖いですけど」',
          { impression: 6, trust: 6, hearTale: true, disclosure: 1, end: true }),
        choice('silent', 'business',
          '何も言わない',
          '「……変わった人ですね」',
          { impression: 3, hearTale: true, end: true }),
      ]),
    ],
  },
  {
    id: 'long_old_promise',
    titleKey: '百年前の約束',
    when: { isHeir: true, predecessorFell: false, heirRelation: ['child', 'grandchild'], minFame: 200, minDay: 1200 },
    priority: 4,
    weight: 100,
    turns: [
      turn('open', [
        say('「百年前、あなたが約束をしてくださったと、うちでは代々伝えています」', 'serious'),
        tell('覚えがなかった。あなたにも百年は長くない。かといって、短くもない。'),
      ], [
        choice('admit', 'honest',
          '「……覚えていない。だが、果たそう」',
          '「証文もないのに、ですか？　祖父の墓へ、報告に行きます」',
          { impression: 7, trust: 8, fame: 3, createWish: true, hearTale: true, end: true }),
        choice('check', 'insight',
          '年代記を遡って、調べると答える',
          '「そんなに古い記録が、まだ残っているんですか」',
          { impression: 6, disclosure: 2, trust: 5, hearTale: true, end: true }, { require: { appraisalEye: 2 } }),
        choice('deny', 'business',
          '「そんな約束はしていない」',
          '「……祖父の、作り話だったのかもしれませんね。話の上手な人でしたから」',
          { impression: 3, trust: -4, hearTale: true, end: true }),
      ]),
    ],
  },
  ...YURIS_YEARS.map(
    ([minDay, words], index): ConversationScene => ({
      id: `long_yuri_${index + 1}`,
      titleKey: VISIT_TITLE,
      isToldOnce: true,
      when: { customerId: 1024, visit: 'return', minTalks: 10, minDay, hasWares: true },
      priority: 1,
      weight: 12,
      turns: [turn('open', [say(words)], quietAnswers(index))],
    }),
  ),
];
