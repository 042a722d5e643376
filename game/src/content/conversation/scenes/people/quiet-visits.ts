import type { ConversationScene, SceneChoice, SceneCondition } from '../../scene.ts';
import { choice, tell, turn } from '../rows.ts';

/*
 * Visits without a word. They suit every voice, and bear to be seen again: a regular comes fifty times, and has news
 * for some of them.
 */

const AT_THE_SHELF = [
  '{name}は棚の前に立ち、端から順に見ていった。',
  '{name}は一本の重さを量り、元の場所へ戻した。掛け直す釘を、間違えなかった。',
  '{name}の目が、一振りの前で止まった。ほかの剣を見るあいだも、二度、そこへ戻った。',
  '{name}は棚から一歩下がり、全体を眺めた。選ぶ前に、いつもそうする。',
  '手に取る前に、{name}はこちらを見た。あなたが頷くと、ようやく柄に指をかけた。',
  '{name}は先に刃を見て、それから値札を裏返した。はじめのころとは、順番が逆だ。',
];

export const VISIT_TITLE = '工房への再訪';

/** What the smith may ask or do. `atTheShelf` answers the sight of the swords. */
export function visitAnswers(atTheShelf: string): SceneChoice[] {
  return [
    choice(
      'listen',
      'honest',
      '近況と剣のことを聞く',
      '',
      { impression: 5, disclosure: 1, acquaint: true, end: true },
      { asksForTidings: true },
    ),
    choice(
      'show',
      'business',
      '棚の剣を見せる',
      atTheShelf,
      { impression: 3, acquaint: true, end: true },
      { require: { wares: true } },
    ),
  ];
}

/** Told, not spoken, and not the same on the next visit. */
export function quietAnswers(visit: number): SceneChoice[] {
  return visitAnswers(AT_THE_SHELF[visit % AT_THE_SHELF.length]!);
}

const SPRING = { season: [0] };
const SUMMER = { season: [1] };
const AUTUMN = { season: [2] };
const WINTER = { season: [3] };
const ARMED = { hasYourSword: true };
const WAR = { atWar: true };

// biome-ignore format: what is seen stands line by line
const SIGHTS: readonly (readonly [id: string, when: SceneCondition, narration: string])[] = [
  ['place', { minTalks: 8, minKnownTurns: 96 }, '{name}は、いつもの場所に立った。床板が、そこだけ少し減っている。'],
  ['fire', {}, '{name}は火の色を見て、何も言わずに頷いた。今日の火は、合格らしい。'],
  ['notch', { minTalks: 4 }, '{name}は台の端に指を置いた。そこに残る古い傷を、来るたびに確かめている。'],
  ['street', {}, '{name}は戸を閉める前に、一度だけ通りを振り返った。誰もいない。それから、いつもの顔になった。'],
  ['hammer', {}, 'あなたが金槌を置くまで、{name}は黙って待っていた。待ち方にも、慣れというものがある。'],
  ['ledger', {}, '帳面が開いたままだった。{name}はそれに気づき、そっと目をそらした。'],
  ['earth', {}, '{name}の靴に、見たことのない色の土がついていた。どこから来たのかは、聞かずにおいた。'],
  ['petal', SPRING, '{name}の肩に、花びらが一枚ついていた。本人は気づかないまま、棚の前に立っている。'],
  ['thaw', SPRING, '雪解けの泥を、{name}は戸口で念入りに落とした。それでも床に、足跡がふたつ残った。'],
  ['heat', { ...SUMMER, hasWares: true }, '夏の炉端は、立っているだけでこたえる。{name}は額をぬぐい、それでも棚の前を離れなかった。'],
  ['shower', { ...SUMMER, hasWares: true }, '夕立が屋根を叩きはじめた。{name}は雨がやむまで、剣を眺めることにしたらしい。'],
  ['lamp', AUTUMN, '日が短くなった。{name}が来たときには、もう灯りをともしていた。刃は、このくらいの光のほうがよく見える。'],
  ['leaf', AUTUMN, '{name}が戸を開けると、落ち葉が一枚、先に入ってきた。'],
  ['hands', WINTER, '{name}は黙って炉に手をかざした。指が動くようになるまで、剣の話は始まらない。'],
  ['snow', WINTER, '{name}は外で雪を払い、なるべく細く戸を開けて入ってきた。火への気づかいだ。'],
  ['blade', ARMED, '{name}は剣を外し、黙って台に置いた。刃こぼれはない。手入れを見せに来たのだろう。'],
  ['grip', ARMED, '{name}の剣の柄に、新しい革が巻いてあった。巻き方はあまりうまくない。人に任せなかったのだ。'],
  ['guard', ARMED, '{name}が棚に近づくと、提げた剣の鍔が小さく鳴った。この炉の前で聞いたのと、同じ音だ。'],
  ['bolt', WAR, '戦の噂で、通りは静かだった。{name}は棚より先に、窓の閂のほうを見た。'],
  ['pace', WAR, '戦が始まってから、客はみな早足になった。{name}だけは、前と同じ速さで棚の前を歩いていく。'],
  ['step', { ...ARMED, maxLifespanDays: 48, minTalks: 6 }, '{name}は戸口の段を、前よりゆっくり上った。手を貸そうとして、あなたはやめた。'],
  ['mirror', { ...ARMED, maxLifespanDays: 72, minTalks: 8 }, '磨いたばかりの刃に、{name}の顔とあなたの顔が並んで映った。年をとったのは、片方だけだ。'],
  ['chair', { minTrust: 70 }, 'あなたは黙って、一番いい椅子の埃を払った。{name}は、気づかないふりをして腰を下ろした。'],
  ['look', { minTrust: 60, minTalks: 5 }, '研いでいる途中だったので、あなたは目だけで迎えた。{name}も目だけで返し、棚の前へ行った。'],
];

const LOADS = [
  '{name}は包みを台に置き、結び目をほどいた。中身は{material}、{qty}つ。',
  '{name}は戸口で荷を下ろした。{material}、{qty}つ。ここへ持ってくるのは、もう習慣らしい。',
  '{material}、{qty}つ。布の上に並べても、{name}は値を言わない。先に見てほしいのだ。',
];

/** From the second time on that the person is still looking: what is seen, and how the smith’s thanks are taken. */
const SEARCHES: readonly (readonly [narration: string, leave: string])[] = [
  [
    '{name}は火にあたりながら、{commissionMaterial}はまだだと言った。探した場所の名が、三つ増えている。',
    '{name}は頷き、靴の紐を結び直した。',
  ],
  [
    '{name}は、{commissionMaterial}を探して歩いた道を、指で台に描いた。線は、まだ途中で切れている。',
    '{name}は、水袋だけ満たして出ていった。',
  ],
  [
    '{name}は戸口で、空の両手を見せた。{commissionMaterial}は、次の道の先だという。',
    '{name}は片手を上げた。足は、もう街道のほうを向いている。',
  ],
];

/** For those who have collected swords before. */
const PICK_UPS: readonly (readonly [when: SceneCondition, narration: string])[] = [
  [{}, '{name}は、「{reservedSword}」の包みの前で手を拭いた。素手で受け取りたいのだろう。'],
  [
    {},
    'あなたは朝のうちに、「{reservedSword}」に油を引いておいた。{name}は包みを解く前に、その匂いに気づいた。',
  ],
  [{ minTalks: 6 }, '{name}が来る刻限は、だいたい分かる。「{reservedSword}」は、もう台の上に出してあった。'],
  [
    {},
    '取り置きの「{reservedSword}」の札に、{name}の名がある。本人はそれを見つけて、少しだけ背筋を伸ばした。',
  ],
  [
    {},
    '{name}は「{reservedSword}」の置き場所を、もう決めてきたという。あなたは包みの紐を、ほどきやすく結び直した。',
  ],
  [WINTER, '雪の中を、{name}は「{reservedSword}」のためだけに来た。まず火のそばへ、とあなたは椅子を寄せた。'],
];
const FIRST_LOOKS = [
  '{name}は刃を光にかざし、ゆっくりと頷いた。',
  '{name}は鞘を少しだけ引き、また納めた。残りは、帰ってから見るという。',
  '包みを解く音だけがした。{name}の口もとが、わずかにゆるんだ。',
  '{name}は重さを確かめ、握りを確かめ、最後に銘を見た。それから、短く息をついた。',
];
export const HAS_COLLECTED = 'has_collected';
export const HAS_REPORTED = 'has_reported_search';

export function firstLook(pickUp: number): string {
  return FIRST_LOOKS[pickUp % FIRST_LOOKS.length]!;
}

/** What the person has to say of the matter comes first. */
const AFTER_WORDS = { priority: -1, weight: 12 };

function sights(whose: string, guest: SceneCondition): ConversationScene[] {
  return SIGHTS.map(([id, when, narration], index) => ({
    ...AFTER_WORDS,
    id: `${whose}_${id}`,
    titleKey: VISIT_TITLE,
    when: { visit: 'return', ...guest, ...when },
    turns: [turn('open', [tell(narration)], quietAnswers(index))],
  }));
}

export const QUIET_VISITS: readonly ConversationScene[] = [
  ...sights('quiet', { isCast: true }),
  // Ordinary people first tell what there is to tell.
  ...sights('regular', { minTalks: 2 }),
  ...LOADS.map((narration, index) => ({
    ...AFTER_WORDS,
    id: `quiet_load_${index + 1}`,
    titleKey: '持ち込まれた素材',
    when: { isCast: true as const, visit: 'return' as const, needsMaterialOffer: true as const },
    turns: [
      turn(
        'open',
        [tell(narration)],
        [
          choice(
            'examine',
            'honest',
            '持ち込まれた素材を確かめる',
            '{name}は一歩下がり、あなたの手もとを見ている。',
            {
              impression: 3,
              offerMaterial: true,
              end: true,
            },
          ),
        ],
      ),
    ],
  })),
  ...SEARCHES.map(([narration, leave], index) => ({
    id: `quiet_search_${index + 1}`,
    titleKey: '引き受けた素材の件',
    when: { isCast: true as const, hasActiveCommission: true as const, flags: [HAS_REPORTED] },
    priority: 5,
    weight: 12,
    turns: [
      turn(
        'open',
        [tell(narration)],
        [choice('wait', 'honest', '「ありがとう。無理はしないでくれ」', leave, { impression: 4, end: true })],
      ),
    ],
  })),
  ...PICK_UPS.map(([when, narration], index) => ({
    id: `quiet_pick_up_${index + 1}`,
    titleKey: '取り置きの剣',
    when: { isCast: true as const, hasReservation: true as const, flags: [HAS_COLLECTED], ...when },
    priority: 5,
    weight: 12,
    turns: [
      turn(
        'open',
        [tell(narration)],
        [choice('show', 'honest', '約束の剣を見せる', firstLook(index), { impression: 5, end: true })],
      ),
    ],
  })),
];
