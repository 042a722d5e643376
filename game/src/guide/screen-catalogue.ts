/** How the game names a screen and says what it is for: menu, workshop, notices and guide book all read it here. */
export interface ScreenEntry {
  name: string;
  /** For the menu, where the name is too long. */
  short?: string;
  /** What the smith does there, under the name in the workshop. */
  tag?: string;
  /** The button that opens the screen. */
  open: string;
  role: string;
  detail: string;
}

const CATALOGUE = {
  forge: {
    name: '炉',
    tag: '魔剣を打つ',
    open: '炉を開く',
    role: '素材を組み合わせて魔剣を打つ',
    detail:
      '覚えた製法を再現するか、素材を組んで新しい一振りを探す。打ち上がった剣と、製作中の剣もここで確かめられる。',
  },
  counter: {
    name: 'カウンター',
    tag: '客と話す・剣を売る',
    open: 'カウンターへ',
    role: '来店した客と話し、剣を売る',
    detail:
      '店を開けているあいだ、訪れた客と向き合う。話す・剣を見せる・素材を頼む。途中で工房へ戻っても、客は待っている。',
  },
  inventory: {
    name: '素材棚',
    short: '素材',
    tag: '在庫・仕入れを見る',
    open: '素材棚を開く',
    role: '在庫を見る・市場で発注する・入荷を確認する',
    detail:
      '手元の素材と、頼んだ荷がいつ届くかが分かる。卸してくれる相手ができれば、ここから市場に発注できる。',
  },
  board: {
    name: '剣の受注',
    short: '受注',
    tag: '注文を受ける',
    open: '剣の受注を開く',
    role: '工房に届いた注文を受ける',
    detail: '名が知られ世が動くと、魔剣の注文が掲示板に貼り出される。受けたら、期限までに打って納める。',
  },
  requests: {
    name: '客の要望',
    short: '要望',
    open: '客の要望を開く',
    role: '客が欲しがっている剣と、応えられる注文を見る',
    detail: '客の要望書・冒険者の要望・古の依頼が並ぶ。用意できたら連絡し、来店を約束できる。',
  },
  quests: {
    name: '素材依頼・遠征',
    short: '素材依頼',
    open: '素材依頼・遠征を開く',
    role: '素材の調達や探索を人に頼む',
    detail:
      '会ったことのある冒険者に素材を名指しで頼み、危ない地へは遠征に出てもらう。頼んだものの進み具合もここで見る。',
  },
  forecast: {
    name: '来店予告',
    open: '来店予告を開く',
    role: 'これから訪れる客を読む',
    detail: 'この半月の先頭の客と、約束した来店が分かる。いま何を打っておくかを決める手がかりになる。',
  },
  roster: {
    name: '名鑑',
    open: '名鑑を開く',
    role: '人物の事情・関係・物語の続きを見る',
    detail: '縁のできた人・冒険者・勢力の一覧。会った人の事情、託した剣、人物章をここで読み返せる。',
  },
  campaign: {
    name: '物語',
    open: '物語を開く',
    role: '工房の物語の章と、次の節目を見る',
    detail: 'いまの章と次の節目。読んだ場面はここから読み返せる。',
  },
  ledger: {
    name: '観察の水晶',
    short: '観察',
    tag: '託した剣のその後',
    open: '観察の水晶を開く',
    role: '託した剣と持ち主の、その後を見る',
    detail: '売った剣を誰が帯び、どう生きているかを映す。罅割れているうちは何も映らない（普請で修復する）。',
  },
  archive: {
    name: '図鑑・所蔵品',
    short: '図鑑',
    open: '図鑑・所蔵品を開く',
    role: '素材の知識、覚えた製法、所有する剣を調べる',
    detail: '魔剣図鑑・素材図鑑・掘り当てた配合・所有する魔剣・伝説を収めた蔵の書棚。',
  },
  records: {
    name: '工房の帳簿',
    short: '帳簿',
    tag: '売上と仕事を振り返る',
    open: '工房の帳簿を開く',
    role: '売上と、これまでの仕事を振り返る',
    detail: '売上・制作・依頼の履歴と、名声・称号。工房がどう歩んできたかを数字で見る。',
  },
  skilltree: {
    name: '研鑽〈技術習得〉',
    short: '研鑽',
    open: '研鑽を開く',
    role: '熟練点を使って技術を身につける',
    detail: '取引と歳月で積んだ熟練点で、鍛冶師としての技を身につける。点は貯めておいてもよい。',
  },
  workshop: {
    name: '普請〈設備改修〉',
    short: '普請',
    open: '普請を開く',
    role: '工房の設備を修復・拡張する',
    detail: '資金を投じて炉・倉庫・水晶・鑑定台などを直し、広げる。できることがそのぶん増える。',
  },
  settings: {
    name: '設定',
    open: '設定を開く',
    role: 'セーブ・ロード、音と表示、案内の量',
    detail: 'セーブとロード、音量、物語の表示、設備名の表示、遊んだ記録の書き出し。',
  },
  appraise: {
    name: '鑑定台',
    tag: '戻った剣を鑑定する',
    open: '鑑定台を開く',
    role: '世界から戻った剣の素性を読み解く',
    detail:
      '人の手を渡って戻ってきた剣は、変わっていることがある。打ち上げた剣は、打った時に素性が定まるので鑑定は要らない。',
  },
  showcase: {
    name: '魔剣の展示',
    tag: '店頭に剣を並べる',
    open: '魔剣の展示を開く',
    role: '売るための剣を店頭に並べる',
    detail: '並べた剣は、来店した客の目に留まる。',
  },
  gallery: {
    name: 'コレクション部屋',
    tag: '売らずに遺す剣を飾る',
    open: 'コレクション部屋へ',
    role: '売らずに遺す剣を飾り、歩いて眺める',
    detail: '奥の扉の先の部屋。売らずに遺したい一振りを飾っておける。',
  },
  world: {
    name: '世界図',
    tag: '勢力との関係を見る',
    open: '世界図を開く',
    role: 'この地の勢力と、工房との関係を見る',
    detail: '勢力ごとの縁の深さと、いま世で起きていること。剣を世に出すほど見えてくる。',
  },
  goals: {
    name: 'やること',
    open: 'やることを開く',
    role: '次の一手と、目標の一覧',
    detail: '次に何をすると話が進むかを一行で示す。師への約束と長期の目標もここにある。',
  },
  guide: {
    name: '工房の手引き',
    open: '工房の手引きを開く',
    role: '知りたいことから、見る場所を引く',
    detail: '「頼んだ素材はいつ届く？」のような問いから、答えと、実際の画面を開くボタンを引ける。',
  },
  delivery: {
    name: '素材の持ち込み',
    open: '素材の持ち込みを開く',
    role: '依頼した素材を、冒険者が届けに来た',
    detail: '頼んだ素材を受け取り、謝礼を決める。持ってきた相手に剣を売り込むこともできる。',
  },
} satisfies Record<string, ScreenEntry>;

export type ScreenId = keyof typeof CATALOGUE;

export const SCREEN_CATALOGUE: Readonly<Record<ScreenId, ScreenEntry>> = CATALOGUE;
export const SCREEN_IDS = Object.keys(CATALOGUE) as readonly ScreenId[];

/** As the workshop's menu calls the screen. */
export function screenLabel(id: ScreenId): string {
  const { short, name } = SCREEN_CATALOGUE[id];
  return short ?? name;
}

export const MENU_ORDER: readonly ScreenId[] = [
  'campaign',
  'forecast',
  'board',
  'requests',
  'quests',
  'roster',
  'inventory',
  'records',
  'skilltree',
  'workshop',
  'archive',
  'ledger',
  'settings',
];

export interface MenuGroup {
  id: 'trade' | 'people' | 'workshop';
  name: string;
  screens: readonly ScreenId[];
}

export const MENU_GROUPS: readonly MenuGroup[] = [
  { id: 'trade', name: '商い', screens: ['board', 'requests', 'inventory', 'quests', 'forecast'] },
  { id: 'people', name: '人と剣', screens: ['roster', 'campaign', 'ledger', 'archive'] },
  { id: 'workshop', name: '工房', screens: ['skilltree', 'workshop', 'records', 'settings'] },
];

/** With detailed guidance their names always stand in the workshop. */
export const KEY_PLACES: readonly ScreenId[] = ['forge', 'counter', 'inventory'];

/** The buttons that move time, or bring the next visitor. */
export const TIME_ACTIONS = {
  openShop: {
    name: '店を開ける（次の半月へ）',
    detail: '次の半月が始まる。客が訪れ、炉の鍛冶や頼んだ荷もこの一押しで半月ぶん進む。',
  },
  closeShop: {
    name: '店を閉める',
    detail: 'この半月の営業を終え、維持費を払う。読む・選ぶ・画面を開くだけでは、日付もお金も動かない。',
  },
  skip: {
    name: '炉を見つめる（時を送る）',
    detail: '何かが起きるまで、半月ずつ送る（止める条件は送る前に選べる）。送った日にも維持費はかかる。',
  },
  nextCustomer: {
    name: '次の客を迎える',
    detail: '待っている客をカウンターへ呼ぶ。客に会っても日付は進まない。',
  },
  resumeCustomer: {
    name: '接客に戻る',
    detail: '中断していた客との話を、続きから始める。',
  },
} as const satisfies Record<string, { name: string; detail: string }>;

export type TimeActionId = keyof typeof TIME_ACTIONS;
