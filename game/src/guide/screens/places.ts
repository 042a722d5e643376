import { formatSpan } from '../../core/rules/date-text.ts';
import type { ShopStatusSummary } from '../../core/session/day/shop-status.ts';
import { hasLearningMark } from '../marks.ts';
import { FIRST_SWORD, isReturned, MEETING, sales } from './conditions.ts';
import type { Screen } from './screen.ts';

function forgeNote({ forging, forgeFree, forgeSoonest, canForgeNow }: ShopStatusSummary): string {
  if (forging === 0) return canForgeNow ? '炉が空いている' : '炉が冷えている — 素材が要る';
  const free = forgeFree > 0 && canForgeNow ? `・空き ${forgeFree}` : '';
  const soonest = forgeSoonest === null ? '' : `・早くて ${formatSpan(forgeSoonest)}`;
  return `打っている ${forging}${free}${soonest}`;
}

const forge = {
  name: '炉',
  tag: '魔剣を打つ',
  open: '炉を開く',
  role: '素材を組み合わせて魔剣を打つ',
  detail:
    '覚えた製法を再現するか、素材を組んで新しい一振りを探す。打ち上がった剣と、製作中の剣もここで確かめられる。',
  place: { state: forgeNote },
  help: [
    '同時に打てる本数は製作枠の数だけ。初期は2枠、普請で6・8・10・12枠へ増える。素材と空き枠の範囲で仕込もう。',
    'レシピから打つ：覚えた製法を再現する。必要な素材が分かっている。',
    '配合して掘り当てる：素材を組み合わせ、新しい製法や変異を探す。試すこと自体に意味がある。',
    '炉に火を入れても日付は進まない。店を開けて半月を進めると鍛冶も進む。待つあいだも接客や仕入れはできる。',
    '打ち上がった剣は「手元の魔剣」に、製作中の剣は「炉の中」にある。',
  ],
} as const satisfies Screen;

const counter = {
  name: 'カウンター',
  tag: '客と話す・剣を売る',
  open: 'カウンターへ',
  role: '来店した客と話し、剣を売る',
  detail:
    '店を開けているあいだ、訪れた客と向き合う。話す・剣を見せる・素材を頼む。途中で工房へ戻っても、客は待っている。',
  music: 'bgm_counter_calm',
  help: [
    '魔剣を持つ客は、今の装備より実効力が高い剣を買い替え候補にする。遺品の受け渡しや贈り物は別の用件になる。',
    '話す：客の事情や望みを聞く。客と向き合うほど、人を見る目（鑑定眼）が育つ。',
    '剣を見せる：売る剣を選び、値を決めて持ちかける。客が応じたときに売れる。断られても、辛抱が残っていれば言い直せる。',
    '客の欄の値は、鑑定眼で読める深さが変わる。「？」はまだ読めていない。',
    '以前こちらが渡した剣との比較なので、鑑定眼Lvにかかわらず確認できる。',
    '行く末が読めないときは、鑑定台を整えるか、客との向き合いを重ねる。',
    '英雄：名声・客足・売値↑／暴走：悪名・賠償・客足半減',
    '「中断（客は待つ）」で窓を閉じても客は帰らない。炉や在庫を見て「接客に戻る」で続きから。「客を見送る」でこの来店の応対を終える。',
  ],
} as const satisfies Screen;

const appraise = {
  name: '鑑定台',
  tag: '戻った剣を鑑定する',
  open: '鑑定台を開く',
  role: '世界から戻った剣の素性を読み解く',
  detail:
    '人の手を渡って戻ってきた剣は、変わっていることがある。打ち上げた剣は、打った時に素性が定まるので鑑定は要らない。',
  opensWhen: { learning: { isMet: isReturned, reason: '託した剣が工房へ戻ると解禁' } },
  place: {
    state: ({ unappraised }) => (unappraised > 0 ? `鑑定待ち ${unappraised}` : null),
    idle: {
      isMet: ({ craft }) => craft.craftingSystem.getSwordsInStock().some(({ Appraised }) => !Appraised),
      reason: '鑑定を待つ剣はない — 世界から戻った剣がここへ並ぶ',
    },
  },
  help: ['人の手を渡って戻った剣を読み解く。打ち上げた剣は、打った時に素性が定まるので鑑定は要らない。'],
  tour: [
    {
      target: '.appraise-list, .overlay__content',
      title: '鑑定台',
      text: '人の手を渡って戻った剣を読み解く。打ち上げた剣は誕生時に素性が定まるので鑑定は要らない。',
    },
  ],
} as const satisfies Screen;

const showcase = {
  name: '魔剣の展示',
  tag: '店頭に剣を並べる',
  open: '魔剣の展示を開く',
  role: '売るための剣を店頭に並べる',
  detail: '並べた剣は、来店した客の目に留まる。',
  opensWhen: {
    position: 7,
    learning: { isMet: (game) => sales(game) > 0, reason: '最初の販売で解禁' },
    intro: FIRST_SWORD,
  },
  place: {
    idle: {
      isMet: ({ craft }) => craft.craftingSystem.getSwordsInStock().length > 0,
      reason: '並べる魔剣がない — 炉で打ち上げてから',
    },
  },
  music: 'bgm_records',
} as const satisfies Screen;

const gallery = {
  name: 'コレクション部屋',
  tag: '売らずに遺す剣を飾る',
  open: 'コレクション部屋へ',
  role: '売らずに遺す剣を飾り、歩いて眺める',
  detail: '奥の扉の先の部屋。売らずに遺したい一振りを飾っておける。',
  opensWhen: {
    position: 8,
    learning: {
      isMet: (game) => sales(game) >= 3 && game.craft.craftingSystem.getSwordsInStock().length >= 2,
      reason: '三度の取引を経て、手元に二振り残ると解禁',
    },
    intro: FIRST_SWORD,
  },
  place: {
    idle: {
      isMet: ({ craft }) => craft.getGalleryDisplayedSwords().length > 0,
      reason: 'まだ何も飾っていない — 売らずに遺す剣を選べる',
    },
  },
} as const satisfies Screen;

const world = {
  name: '世界図',
  tag: '勢力との関係を見る',
  open: '世界図を開く',
  role: 'この地の勢力と、工房との関係を見る',
  detail: '勢力ごとの縁の深さと、いま世で起きていること。剣を世に出すほど見えてくる。',
  opensWhen: {
    position: 2,
    learning: {
      isMet: (game) => hasLearningMark(game, 'followed') || hasLearningMark(game, 'supplied'),
      reason: '剣の働きか、素材の届け物を確かめると解禁',
    },
    intro: MEETING,
  },
  place: {
    idle: {
      isMet: ({ craft }) => craft.observationSystem.getAllOwners().length > 0,
      reason: 'まだどの勢力とも縁がない — 剣を世に出せば見えてくる',
    },
  },
  music: 'bgm_world_map',
  help: ['勢力との縁と、世の動き。剣を世に出すほど見えてくる。'],
  tour: [
    { target: '.world-row', title: '勢力', text: '勢力ごとの縁・関係段階・恩恵。誰に剣を売るかで縁が動く。' },
    {
      target: '.world-links',
      title: '人と注文を探す',
      text: 'その勢力に属する人物と、届いている注文へ移れる。',
    },
  ],
} as const satisfies Screen;

const goals = {
  name: 'やること',
  open: 'やることを開く',
  role: '次の一手と、目標の一覧',
  detail: '次に何をすると話が進むかを一行で示す。師への約束と長期の目標もここにある。',
  help: ['次の一手は、店内の「やること」の札にもいつも出ている。読むだけでは日付は進まない。'],
  tour: [
    {
      target: '.goal-card, .overlay__content',
      title: 'やること',
      text: 'いま取りかかれる仕事と、次の一手。読むだけでは日付は進まない。',
    },
  ],
} as const satisfies Screen;

const guide = {
  name: '工房の手引き',
  open: '工房の手引きを開く',
  role: '知りたいことから、見る場所を引く',
  detail: '「頼んだ素材はいつ届く？」のような問いから、答えと、実際の画面を開くボタンを引ける。',
} as const satisfies Screen;

const delivery = {
  name: '素材の持ち込み',
  open: '素材の持ち込みを開く',
  role: '依頼した素材を、冒険者が届けに来た',
  detail: '頼んだ素材を受け取り、謝礼を決める。持ってきた相手に剣を売り込むこともできる。',
  help: ['頼んだ素材を冒険者が持ってきた。受け取って謝礼を決める。その相手に剣を売り込むこともできる。'],
  tour: [
    {
      target: '.delivery',
      title: '届いた素材',
      text: '頼んだ相手が持ってきた品と品質。受け取るまで在庫には入らない。',
    },
    {
      target: '.delivery__prices',
      title: '謝礼',
      text: '払う謝礼を決める。値切りすぎると相手の心証が下がる。',
    },
  ],
} as const satisfies Screen;

/** Places of the room, and windows that another screen opens. */
export const places = { forge, counter, appraise, showcase, gallery, world, goals, guide, delivery };
