import { FIRST_SALE, hasMetSomebody, hasOrders, isWanted, MEETING } from './conditions.ts';
import type { Screen } from './screen.ts';

const board = {
  name: '剣の受注',
  short: '受注',
  tag: '注文を受ける',
  open: '剣の受注を開く',
  role: '工房に届いた注文を受ける',
  detail: '名が知られ世が動くと、魔剣の注文が掲示板に貼り出される。受けたら、期限までに打って納める。',
  menu: {
    position: 3,
    badge: ({ orders }) => ({ n: orders, kind: 'info', title: '受けられる注文' }),
  },
  opensWhen: {
    position: 9,
    learning: { isMet: hasOrders, reason: '工房に剣の注文が届くと解禁' },
    intro: { isMet: hasOrders, reason: FIRST_SALE.reason },
  },
  emptyHint: { isMet: hasOrders, reason: '受注はまだない — 名が知られ、世が動けば届く' },
  place: { state: ({ orders }) => (orders > 0 ? `受注 ${orders}` : null) },
  music: 'bgm_quest',
  help: [
    '名が知られ世が動くと、魔剣の注文が貼り出される。',
    '受けたら、条件に合う剣を期限までに打って納める。',
  ],
  tour: [
    {
      target: '.note-card, .board-grid',
      title: '剣の注文',
      text: '工房に届いた注文。条件に合う剣を期限までに打って納めると報酬が入る。',
    },
    { target: '.roster-controls', title: '絞り込み', text: '勢力や種類で注文を絞り込める。' },
  ],
} as const satisfies Screen;

const requests = {
  name: '客の要望',
  short: '要望',
  open: '客の要望を開く',
  role: '客が欲しがっている剣と、応えられる注文を見る',
  detail: '客の要望書・冒険者の要望・古の依頼が並ぶ。用意できたら連絡し、来店を約束できる。',
  menu: {
    position: 4,
    badge: ({ wanted, wantedReady }) =>
      wantedReady > 0
        ? { n: wanted, kind: 'ready', title: `いま応えられる ${wantedReady} 件` }
        : { n: wanted, kind: 'info', title: '応えを待っている望み' },
  },
  opensWhen: {
    position: 10,
    learning: { isMet: isWanted, reason: '客から要望が届くと解禁' },
    intro: { isMet: isWanted, reason: '要望か初売で解禁' },
  },
  emptyHint: {
    isMet: isWanted,
    reason: '求められている剣はまだない — 話し、売れば、望みが集まる',
  },
  help: [
    '要望書は、本人に条件を満たす剣を売れば成就する。連絡すれば取り置きと再来店を約束できる。',
    '冒険者の要望：冒険者が求める剣。応えて呼べば評価が上がり、手ぶらで帰すと下がる。',
    '古の依頼：失われた伝説の剣の再現。期限までに納める。',
  ],
  tour: [
    {
      target: '.demand, .demands__title',
      title: '客の要望',
      text: '客が欲しがる剣の条件と期限。用意できたら連絡すると、取り置いて来店を約束できる。',
    },
  ],
} as const satisfies Screen;

const inventory = {
  name: '素材棚',
  short: '素材',
  tag: '在庫・仕入れを見る',
  open: '素材棚を開く',
  role: '在庫を見る・市場で発注する・入荷を確認する',
  detail:
    '手元の素材と、頼んだ荷がいつ届くかが分かる。卸してくれる相手ができれば、ここから市場に発注できる。',
  menu: {
    position: 7,
    badge: ({ incoming }) => ({ n: incoming, kind: 'wait', title: '入荷を待っている荷' }),
  },
  place: {
    state: ({ deliveries }) => (deliveries > 0 ? `持ち込み ${deliveries}` : null),
    idle: { isMet: (game) => game.hasMerchant(), reason: 'まだ卸してくれる相手がいない — 人と縁を結ぶ' },
  },
  music: 'bgm_records',
  help: [
    '在庫：手元の素材。同じ素材でも、品質ごとに倉庫の枠を一つ使う。',
    '市場で発注：代金は発注した時に払う。届くまでには幾月かかる。',
    '入荷待ち：頼んだ荷と、届くまでの残り。取り消すと手付が戻らないことがある。',
    '市場に並ばない素材は、人から来る。「素材依頼・遠征」で冒険者に頼む。',
  ],
  tour: [
    {
      target: '.overlay__tabs .tabs',
      title: '在庫・発注・入荷待ち',
      text: '手元の素材、市場での発注、届くのを待つ荷をタブで切り替える。',
    },
    {
      target: '.stock-row',
      title: '手元の素材',
      text: '素材ごとの所持数と品質。同じ素材でも品質ごとに倉庫の枠を一つ使う。「売る」で品質ごとに手放せる。',
    },
  ],
} as const satisfies Screen;

const quests = {
  name: '素材依頼・遠征',
  short: '素材依頼',
  open: '素材依頼・遠征を開く',
  role: '素材の調達や探索を人に頼む',
  detail:
    '会ったことのある冒険者に素材を名指しで頼み、危ない地へは遠征に出てもらう。頼んだものの進み具合もここで見る。',
  menu: {
    position: 5,
    badge: ({ errands }) => ({ n: errands, kind: 'wait', title: '出ている頼みごと' }),
  },
  opensWhen: { position: 3, intro: MEETING },
  emptyHint: {
    isMet: (game, { errands }) =>
      errands > 0 || game.isCommissionBoardUnlocked() || game.getCommissionCandidates().length > 0,
    reason: 'まだ誰とも面識がなく、冒険者ギルドとも縁がない — いまは、店に来た相手に直に頼むこと',
  },
  music: 'bgm_quest',
  help: [
    '素材依頼：会ったことのある冒険者に、素材を名指しで頼む。謝礼は素材を受け取る時に払う。',
    '遠征：危ない地へ探しに出てもらう。生きて帰るとは限らない。',
    '頼んだものの進み具合と、帰りの見込みもここで見る。',
  ],
  tour: [
    {
      target: '.matreq-who',
      title: '誰に頼む？',
      text: '面識のある冒険者を選ぶ。行き慣れた狩場の素材ほど引き受けてもらいやすい。',
    },
    {
      target: '.matreq-mats',
      title: '何を集めてもらう？',
      text: '頼む素材を選ぶ。「遠征」の印は危ない地にしかない素材で、命を落とすことがある。',
    },
    {
      target: '.matreq-deal',
      title: '依頼の条件',
      text: '数量と謝礼を決め、受けてくれる見込みと危険を確かめて頼む。謝礼は素材を受け取るときに払う。',
    },
    { target: '.overlay__tabs .tabs', title: '進行中', text: '頼んだ依頼と遠征の進み具合はここで見る。' },
  ],
} as const satisfies Screen;

const forecast = {
  name: '来店予告',
  open: '来店予告を開く',
  role: 'これから訪れる客を読む',
  detail: 'この半月の先頭の客と、約束した来店が分かる。いま何を打っておくかを決める手がかりになる。',
  menu: {
    position: 2,
    badge: ({ forecast }) => ({ n: forecast, kind: 'info', title: '訪れる約束' }),
  },
  opensWhen: {
    position: 4,
    learning: { isMet: (game) => game.hasOpenedShop(), reason: '店を開けると解禁' },
    intro: {
      isMet: (game) => hasMetSomebody(game) || game.hasOpenedShop(),
      reason: '店を開けると解禁',
    },
  },
  emptyHint: {
    isMet: (_, { forecast }) => forecast > 0,
    reason: 'まだ確かな噂はない — 店を開ければ、この半月の先頭客が分かる',
  },
  help: ['この半月の先頭の客と、約束した来店。誰が来るかで、いま打っておく剣を考えられる。'],
  tour: [
    {
      target: '.forecast > li',
      title: '来店予告',
      text: 'この半月の先頭の客と、約束した来店。誰が来るかで、いま打っておく剣を考えられる。',
    },
  ],
} as const satisfies Screen;

/** As the guide book lists them. */
export const tradeGroup = { board, requests, inventory, quests, forecast };
