/*
 * Describes the screens about people, story and swords as plain data: texts, menu place, badge,
 * opening conditions, help and tour. The lock rules ask the learning condition while the guide
 * leads and the intro condition in the other one-by-one games. Literal types are kept so that the
 * catalogue can tell from a row which parts it has. The order of the keys in the exported group is
 * the order in which the guide book lists them.
 */
import { hasLearningMark } from '../marks.ts';
import {
  FIRST_SALE,
  FIRST_SWORD,
  hasMetSomebody,
  hasNewsOfSword,
  isReturned,
  MEETING,
  sales,
} from './conditions.ts';
import type { Screen } from './screen.ts';

/**
 * The two positions are separate orders: the entry stands sixth by menu position, yet comes first
 * among the menus that open one by one.
 */
const roster = {
  name: '名鑑',
  open: '名鑑を開く',
  role: '人物の事情・関係・物語の続きを見る',
  detail: '縁のできた人・冒険者・勢力の一覧。会った人の事情、託した剣、人物章をここで読み返せる。',
  menu: {
    position: 6,
    badge: ({ destined }) => ({ n: destined, kind: 'info', title: '次の一振りで行く末が決まる人' }),
  },
  opensWhen: {
    position: 1,
    learning: { isMet: hasMetSomebody, reason: '客と出会うと解禁' },
    intro: MEETING,
  },
  help: [
    '縁のある人：言葉を交わした人の事情・託した剣・次に起きそうなこと。人物章もここから読み返せる。',
    '冒険者：この地の冒険者。勢力：各勢力との縁。',
  ],
  tour: [
    {
      target: '.overlay__tabs .tabs',
      title: '縁のある人・冒険者・勢力',
      text: '言葉を交わした人、この地の冒険者、勢力をタブで切り替える。',
    },
    { target: '.roster-filters', title: '並べ替え', text: '勢力や状態で絞り込み、探している人を見つける。' },
  ],
} as const satisfies Screen;

/**
 * The guide asks for two sales here, while without it the first sale opens the story. After one
 * sale the entry is thus still closed in a guided game.
 */
const campaign = {
  name: '物語',
  open: '物語を開く',
  role: '工房の物語の章と、次の節目を見る',
  detail: 'いまの章と次の節目。読んだ場面はここから読み返せる。',
  menu: {
    position: 1,
    badge: ({ story }) => ({ n: story, kind: 'unread', title: 'まだ読んでいない節' }),
  },
  opensWhen: {
    position: 13,
    learning: { isMet: (game) => sales(game) >= 2, reason: '二度目の取引で解禁' },
    intro: FIRST_SALE,
  },
  help: ['本筋の章と、次の節目。読んだ場面はここから読み返せる。'],
  tour: [
    {
      target: '.campaign__status',
      title: '本筋の現在地',
      text: 'いまの章と次の節目。読んだ場面はこの下から読み返せる。',
    },
  ],
} as const satisfies Screen;

/**
 * Has no position in opensWhen and no intro condition, so only the learning guide holds it back as
 * an intro menu. After that, the need below still has to be met.
 */
const ledger = {
  name: '観察の水晶',
  short: '観察',
  tag: '託した剣のその後',
  open: '観察の水晶を開く',
  role: '託した剣と持ち主の、その後を見る',
  detail: '売った剣を誰が帯び、どう生きているかを映す。罅割れているうちは何も映らない（普請で修復する）。',
  menu: { position: 12 },
  opensWhen: { learning: { isMet: hasNewsOfSword, reason: '託した剣の働きが届くと解禁' } },
  needs: {
    // Asked in every game, with or without the guide, and only after the intro lock is gone. News
    // of a sword therefore does not open the screen while observation is locked.
    isMet: ({ craft }) => craft.isObservationUnlocked(),
    reason: '観察の水晶が罅割れている — 「普請」で修復すると開く',
  },
  place: {
    idle: {
      isMet: ({ craft }) => craft.getFacilityLevel('crystal') > 0,
      reason: '罅割れている — 普請で修復する',
    },
  },
  music: 'bgm_observation',
  help: [
    '託した剣と持ち主のその後。英雄になる人も、剣に呑まれる人もいる。',
    '人の手を渡って戻ってきた剣は、鑑定台で読み解ける。',
  ],
  tour: [
    {
      target: '.overlay__tabs .tabs',
      title: '観察の水晶',
      text: '託した剣と持ち主のその後。英雄になる人も、剣に呑まれる人もいる。',
    },
  ],
} as const satisfies Screen;

const archive = {
  name: '図鑑・所蔵品',
  short: '図鑑',
  open: '図鑑・所蔵品を開く',
  role: '素材の知識、覚えた製法、所有する剣を調べる',
  detail: '魔剣図鑑・素材図鑑・掘り当てた配合・所有する魔剣・伝説を収めた蔵の書棚。',
  menu: { position: 11 },
  opensWhen: {
    position: 5,
    learning: {
      // Any of the three marks will do, so a player who runs short of material before a price is
      // set is not kept out. The reason names only the usual way.
      isMet: (game) =>
        hasLearningMark(game, 'priced') || hasLearningMark(game, 'shortage') || isReturned(game),
      reason: '展示の値札を準備すると解禁',
    },
    intro: FIRST_SWORD,
  },
  music: 'bgm_records',
  help: [
    '魔剣図鑑：打ったことのある魔剣。素材図鑑：名を知る素材と、その理解の深さ。',
    '発見：掘り当てた配合。所有魔剣・コレクション・伝説：手元に遺した剣。',
  ],
  tour: [
    {
      target: '.overlay__tabs .tabs',
      title: '図鑑と所蔵品',
      text: '魔剣図鑑・素材図鑑・発見した配合・手元に残した剣をタブで切り替える。',
    },
    {
      target: '.codex-card',
      title: '一枚ずつの記録',
      text: '打ったことのある剣、名を知る素材と理解の深さ。まだの物は伏せてある。',
    },
  ],
} as const satisfies Screen;

/** As the guide book lists them. */
export const peopleGroup = { roster, campaign, ledger, archive };
