import { isFeatureOpen } from '../features.ts';
import { FIRST_SALE, FIRST_SWORD, hasNewsOfSword, sales } from './conditions.ts';
import type { Screen } from './screen.ts';

const skilltree = {
  name: '研鑽〈技術習得〉',
  short: '研鑽',
  open: '研鑽を開く',
  role: '熟練点を使って技術を身につける',
  detail: '取引と歳月で積んだ熟練点で、鍛冶師としての技を身につける。点は貯めておいてもよい。',
  menu: {
    position: 9,
    badge: ({ mastery }) => ({ n: mastery, kind: 'info', title: '使っていない熟練点' }),
  },
  opensWhen: {
    position: 12,
    learning: {
      isMet: (game) => sales(game) >= 2 && game.getMasteryPoints() > 0,
      reason: '二度の取引と熟練点で解禁',
    },
    intro: FIRST_SALE,
  },
  music: 'bgm_skilltree',
  help: ['熟練点は取引と歳月で積まれる。何に使うかは自分で決めてよく、貯めておいてもよい。'],
  tour: [
    {
      target: '.skill-points',
      title: '熟練点',
      text: '取引と歳月で積まれる点。何に使うかは自分で決めてよく、貯めておいてもよい。',
    },
    {
      target: '.skill-branch',
      title: '五つの系統',
      text: '鑑定眼・鍛冶・商才・交渉・経営。前提を満たした技能から段を上げる。',
    },
  ],
} as const satisfies Screen;

const workshop = {
  name: '普請〈設備改修〉',
  short: '普請',
  open: '普請を開く',
  role: '工房の設備を修復・拡張する',
  detail: '資金を投じて炉・倉庫・水晶・鑑定台などを直し、広げる。できることがそのぶん増える。',
  menu: {
    position: 10,
  },
  opensWhen: {
    position: 6,
    learning: {
      isMet: (game) => isFeatureOpen(game, 'expansion') || hasNewsOfSword(game),
      reason: '製作枠が埋まるか、剣の働きが届くと解禁',
    },
    intro: FIRST_SWORD,
  },
  help: [
    '資金を投じて設備を直し、広げる。設備が増えると、できることが増える。',
    '炉を増やすと同時に打てる本数が増えるが、半月ごとの維持費も上がる。',
  ],
  tour: [
    {
      target: '.works-strip',
      title: '工房の状態',
      text: '炉の摩耗と修復、維持費。炉が傷むと打った剣の品質が下がる。',
    },
    {
      target: '.works-card',
      title: '普請',
      text: '資金を投じて設備を広げる。札ごとに効果・費用・投じた後の資金が出る。炉を増やすと製作枠が増えるが、維持費も上がる。',
    },
  ],
} as const satisfies Screen;

const records = {
  name: '工房の帳簿',
  short: '帳簿',
  tag: '売上と仕事を振り返る',
  open: '工房の帳簿を開く',
  role: '売上と、これまでの仕事を振り返る',
  detail: '売上・制作・依頼の履歴と、名声・称号。工房がどう歩んできたかを数字で見る。',
  menu: {
    position: 8,
  },
  opensWhen: {
    position: 11,
    learning: {
      isMet: (game) =>
        sales(game) > 0 || game.getMaterialCommissions().length > 0 || game.getContinuingCases().length > 0,
      reason: '販売か、依頼の仕事が始まると解禁',
    },
    intro: {
      isMet: (game, { errands }) => errands > 0 || game.getContinuingCases().length > 0,
      reason: FIRST_SALE.reason,
    },
  },
  music: 'bgm_records',
  help: ['売上・制作・依頼の履歴と、名声・称号。工房の歩みを数字で見る。'],
  tour: [
    { target: '.cash-outlook', title: '資金の見通し', text: '手元の資金と、次の半月に出ていく維持費。' },
    {
      target: '.stat-cards, .overlay__tabs .tabs',
      title: '帳簿',
      text: '売上・制作・依頼の記録と名声。タブで切り替える。',
    },
  ],
} as const satisfies Screen;

const settings = {
  name: '設定',
  open: '設定を開く',
  role: 'セーブ・ロード、音と表示、案内の量',
  detail: 'セーブとロード、音量、物語の表示、設備名の表示、遊んだ記録の書き出し。',
  menu: { position: 13 },
} as const satisfies Screen;

/** As the guide book lists them. */
export const workshopGroup = { skilltree, workshop, records, settings };
