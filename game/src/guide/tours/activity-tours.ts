import type { TourStep } from './tour-step.ts';

/** For each tab of the forge. */
export const FORGE_TAB_TOURS = {
  recipe: [
    {
      target: '.forge-recipes',
      title: 'レシピ',
      text: '覚えた製法の一覧。選ぶと右に必要素材と所持数、完成までの期間が出る。',
    },
    {
      target: '.forge-effort-pick',
      title: '打ち方',
      text: '常の手は狙いどおりの一振り。渾身は品質が上がりやすいが、手が滑ると疵が残り、炉も傷む。',
    },
    {
      target: '[data-coach="forge-light"]',
      title: '炉に火を入れる',
      text: '素材を使って製作が始まり、製作枠が一つ埋まる。日付は店を開けて進める。',
    },
    {
      target: '.overlay__footer',
      title: '製作枠と炉の状態',
      text: '同時に打てる本数の空きと、炉の摩耗。炉の増築もここから。',
    },
  ],
  free: [
    {
      target: '.combo-materials',
      title: '素材を選んで投入',
      text: 'メイン素材は剣の見た目と属性を、サブ素材は性能と価値を方向づける。数量も選べる。',
    },
    {
      target: '.combo-verdict-panel',
      title: '配合の見立て',
      text: '組んだ素材で何が打てそうか。新しい製法の発見や変異もここに出る。',
    },
    {
      target: '.is-combining .forge-actions',
      title: '火を入れる',
      text: '見立てを確かめてから打つ。試した組み合わせは記録に残る。',
    },
  ],
  reforge: [
    {
      target: '.reforge-targets',
      title: '打ち直す魔剣',
      text: '手元の鑑定済みの剣から選ぶ。品質を伸ばし、技能を移せる。',
    },
    {
      target: '.reforge-summary',
      title: '費用と見込み',
      text: 'いまの品質、成功時の品質、失敗の目安と費用。失敗すると品質が下がることがある。',
    },
    {
      target: '.reforge-graft, .reforge-nocatalyst',
      title: '魂を移す（任意）',
      text: '技能を宿した別の剣を捧げると、その技能がこの一振りへ移る。捧げた剣は失われる。',
    },
    {
      target: '.paid-purification',
      title: '剣の有料浄化',
      text: '品質と技能はそのまま、剣の浸食だけを清める。研鑽の「清めの技法」が要る。',
    },
    {
      target: '.forge-actions .px-btn--primary',
      title: '打ち直す',
      text: '費用を払って打ち直す。結果はその場で決まる。',
    },
  ],
  stock: [
    {
      target: '.forge-stock-list',
      title: '手元の魔剣',
      text: '打ち上がって手元にある剣。選ぶと右に性能と来歴が出る。',
    },
    {
      target: '.forge-stock-detail',
      title: '性能と来歴',
      text: '強さ・品質・技能と、誰の手を経てきたか。売るのはカウンター、飾るのは展示で。',
    },
  ],
  running: [
    {
      target: '.forge-job, .overlay__content',
      title: '炉の中',
      text: '製作中の剣と完成までの残り。中止すると素材の一部が戻る。',
    },
    {
      target: '.magic-stone-pouch',
      title: '魔石',
      text: '魔石を使うと、製作中の一振りをその場で打ち上げられる。',
    },
  ],
} satisfies Record<string, readonly TourStep[]>;

/** For each thing that is done at the counter. */
export const COUNTER_MODE_TOURS = {
  talk: [
    {
      target: '.counter-customer',
      title: '来店客',
      text: '客の気質・信頼・懐。鑑定眼が育つほど読める項目が増え、「？」が減る。',
    },
    {
      target: '.talk-panel, .counter-sell',
      title: '話を聞く',
      text: '客の事情や望みを最後まで聞く。話し終えると剣を見せられる。',
    },
  ],
  sell: [
    {
      target: '.counter-stock',
      title: '売る魔剣を選ぶ',
      text: '手元の剣と展示品から選ぶ。「展示品」のタブで飾っている剣だけを見られる。',
    },
    {
      target: '.price-read, .deal-head',
      title: '値と見込み',
      text: 'この客がこの一振りに出しそうな額と、売れそうかの手応え。展示品は値札の額で売る。',
    },
    {
      target: '.counter-match',
      title: '強さ・型・器',
      text: '今の剣からの強さの変化、望む型、客の器との釣り合い。器を大きく超える剣は持ち主を呑みやすい。',
    },
    {
      target: '.trade-inspect--faction',
      title: '勢力との縁',
      text: '売ると客の所属勢力との縁が動く。開くと恩恵や次の段が読める。',
    },
    {
      target: '.deal-outcome',
      title: '信頼の動き',
      text: '見立てより高い値で売ると、売れても断られても信頼が下がる。',
    },
    {
      target: '.deal-actions',
      title: '売る・献上・見送る',
      text: '「この値で売る」で客に持ちかける。断られても辛抱が残っていれば言い直せる。',
    },
  ],
  ask: [
    {
      target: '.counter-commission .commission-pick, .counter-commission',
      title: '頼む素材',
      text: 'その人の行き慣れた狩場の素材が上に並ぶ。選ぶと条件が出る。',
    },
    {
      target: '.commission-summary',
      title: '見込みと危険',
      text: '引き受ける見込み、早くて届く時期、命を落とす確率。数量と謝礼で変わる。',
    },
    {
      target: '.counter-commission .px-btn--gold',
      title: 'この場で頼む',
      text: '頼むと依頼が進む。素材が届いたら「素材の持ち込み」で品と謝礼を確かめて受け取る。',
    },
  ],
} satisfies Record<string, readonly TourStep[]>;

/** For the display room and each sheet that opens in it. */
export const EXHIBITION_TOURS = {
  room: [
    {
      target: '.exhibition-anchor:not(.is-locked)',
      title: '飾る場所',
      text: '剣か空き場所を選ぶと配置の欄が開く。並べても半月やお金は使わない。',
    },
    {
      target: '.exhibition-view-switch',
      title: '視点',
      text: '壁面と店内正面を切り替える。左右の壁は普請で開く。',
    },
    {
      target: '.exhibition-reading',
      title: '店の見栄え',
      text: '展示の出来。高いほど客が工房の技量に期待し、少し高い値でも買いやすくなる。',
    },
  ],
  placement: [
    {
      target: '.exhibition-candidates',
      title: '飾る剣を選ぶ',
      text: '手元の剣から選ぶ。選ぶだけでは配置は変わらない。',
    },
    {
      target: '.exhibition-placement-controls',
      title: '飾り方と見栄え',
      text: '壁掛けか立てかけか。変更前後の見栄えを比べられる。',
    },
    {
      target: '.exhibition-actions',
      title: 'この配置にする',
      text: '押すと実際に飾る。いま飾っている剣は入れ替えになる。',
    },
    {
      target: '.exhibition-current__tag',
      title: '値札',
      text: '飾っている剣の値札と、売り物か非売品かを決める。売るのはカウンター。',
    },
  ],
  pricing: [
    {
      target: '.exhibition-shop__listing',
      title: '売り物／非売品',
      text: '押した時点で保存される。非売品は客が買えず、店の看板として残る。',
    },
    {
      target: '.exhibition-shop__price',
      title: '値札',
      text: '額を入れて「値札を決める」で確定。客はカウンターでこの額で買いたいと相談してくる。',
    },
    {
      target: '.exhibition-shop__worth',
      title: '判断の材料',
      text: '市場価値、使った素材の合計、その差額。高すぎる値札では払える客が減る。',
    },
  ],
} satisfies Record<string, readonly TourStep[]>;
