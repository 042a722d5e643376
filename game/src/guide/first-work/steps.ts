/*
 * Defines the steps of the first work in order, with their texts, their conditions and the places
 * they lead to. Everything here is computed from a FirstWorkFacts value, without touching the
 * game. Steps with `read` true wait for the player's confirmation, while the others carry a `done`
 * test on the facts. The counter helpers are shared by the talk and sell steps, so that both react
 * alike to a closed shop, a waiting customer or an empty half-month.
 */
import type { CoachTarget } from '../../ui/markers.ts';
import type { ScreenId } from '../screen-catalogue.ts';
import type { FirstWorkFacts } from './facts.ts';

/**
 * Steps refer to these by index, so inserting or reordering a chapter means changing the `chapter`
 * numbers too.
 */
export const FIRST_WORK_CHAPTERS = [
  '工房を知る',
  '一振りを打つ',
  '店を開ける',
  '打ち上がりを待つ',
  '剣を託す',
] as const;

interface StepTexts {
  /** Index of the chapter. */
  chapter: number;
  title: string;
  /** What is to be done now. */
  how: (facts: FirstWorkFacts) => string;
}

/** Passed when the player says so. */
export interface ReadStep extends StepTexts {
  /**
   * These ids also go into the read marks, so renaming one makes its earlier mark unfindable.
   */
  id: 'welcome' | 'finish';
  read: true;
  go?: (facts: FirstWorkFacts) => ScreenId;
}

/** Passed when the thing is really done. */
export interface WorkStep extends StepTexts {
  id: 'forge' | 'open' | 'talk' | 'wait' | 'sell';
  /**
   * Tells the two kinds of step apart: after testing `read`, TypeScript knows whether `done`
   * exists.
   */
  read: false;
  check: string;
  done: (facts: FirstWorkFacts) => boolean;
  /** The controls that lead on. */
  targets: (facts: FirstWorkFacts) => CoachTarget[];
  /**
   * Null means that there is no screen to send the player to at the moment.
   */
  go?: (facts: FirstWorkFacts) => ScreenId | null;
}

export type FirstWorkStep = ReadStep | WorkStep;
export type FirstWorkStepId = FirstWorkStep['id'];

/** The last one lies furthest along the way: the coach tries it first. */
export function counterCoachTargets({ dayOpen, customer, remaining }: FirstWorkFacts): CoachTarget[] {
  // The order of the tests matters: a closed shop overrides customer and visitors, and a customer
  // at the counter overrides the number still to come.
  if (!dayOpen) return ['openShop'];
  if (customer) return ['counter', 'nextCustomer', 'counter-proceed', 'counter-sell'];
  return remaining > 0 ? ['nextCustomer', 'counter', 'counter-proceed', 'counter-sell'] : ['closeShop'];
}

/**
 * Lets the given text through only while somebody can be served. A closed shop, or an open one
 * with no customer and 0 remaining, gets its own hint instead.
 */
export function counterStateHint({ dayOpen, customer, remaining }: FirstWorkFacts, text: string): string {
  if (!dayOpen) return '店が閉まっている。まず下の「店を開ける（次の半月へ）」で半月を始める。';
  if (customer || remaining > 0) return text;
  return 'この半月の客は、もう帰った。下の「店を閉める」で半月を終え、次の半月にまた店を開ける。';
}

const whereToServe = ({ dayOpen, customer, remaining }: FirstWorkFacts): ScreenId | null =>
  dayOpen && (customer || remaining > 0) ? 'counter' : null;

function howToForge({ canForgeNow, forging }: FirstWorkFacts): string {
  // Lacking materials matter only while the forge is empty: with one sword in the making, the
  // usual text stays.
  if (!canForgeNow && forging === 0) {
    return '手元の素材では組めない。素材棚と「やること」で、手に入れる道を確かめる。';
  }
  return '「炉」でレシピを選び、必要素材と所持数を確かめる。「炉に火を入れる」を押すと、その素材を使って一振りの製作が始まる。';
}

function howToTalk(facts: FirstWorkFacts): string {
  const text = facts.customer
    ? '目の前の客の話を最後まで聞く。売る剣がまだ無ければ、話のあと「客を見送る」で見送ってよい。'
    : '「次の客を迎える」を押し、カウンターで話を最後まで聞く。売る剣がまだ無ければ、話を聞いたあと「客を見送る」でよい。';
  return counterStateHint(facts, text);
}

const howToWait = ({ dayOpen }: FirstWorkFacts): string =>
  dayOpen
    ? '下の「店を閉める」で営業を終え、また「店を開ける」で半月を進める。画面を眺めているだけでは、鍛冶は進まない。'
    : '下の「店を開ける（次の半月へ）」で半月を進める。「炉を見つめる（時を送る）」なら、何かが起きる日までまとめて進む。';

function howToSell(facts: FirstWorkFacts): string {
  const { saleable, customer, kept } = facts;
  // A customer already at the counter needs no call for the next one, so this case comes before
  // the general one.
  if (saleable > 0 && customer)
    return counterStateHint(facts, '話を終えたら、剣と値を確かめて売るか決める。');
  if (saleable > 0) {
    return counterStateHint(
      facts,
      '「次の客を迎える」でカウンターへ。話を最後まで聞いてから剣を売る。今の装備より強い剣を勧めよう。',
    );
  }
  // Nothing is for sale here. With `kept` at 1 the display holds a sword that a price tag could
  // release; at 0 the player is sent to check the finished swords.
  return counterStateHint(
    facts,
    kept > 0
      ? '展示の剣は非売品にしてある。託すなら、展示の値札で「売り物」に戻す。看板として残すなら、次の一振りを打とう。'
      : '手元に店頭へ出せる剣がない。「炉」の「手元の魔剣」で、打ち上がった剣を確かめる。',
  );
}

export const FIRST_WORK_STEPS: readonly FirstWorkStep[] = [
  {
    id: 'welcome',
    chapter: 0,
    read: true,
    title: '工房を再開する',
    how: () =>
      'この手引きは、最初の一振りを託すまでを五つの章で案内する。各段は、実際に操作が済んだのを確かめてから先へ進む。読む・画面を開くだけでは、日付もお金も動かない。',
  },
  {
    id: 'forge',
    chapter: 1,
    read: false,
    title: '師の手順で一振り打つ',
    check: '炉に火が入った',
    how: howToForge,
    // A finished sword counts too, because `forging` can fall back to 0 once the work is complete.
    done: ({ forging, swords }) => forging > 0 || swords > 0,
    targets: () => ['forge', 'forge-recipe', 'forge-light'],
    go: () => 'forge',
  },
  {
    id: 'open',
    chapter: 2,
    read: false,
    title: '店を開けて半月を始める',
    check: '店を開けた',
    how: () => '下の光っている「店を開ける（次の半月へ）」を押す。朝の報せが出たら、読んで閉じる。',
    // Any sword also passes this step and the talk step, so a player who already has one goes
    // straight on to selling.
    done: ({ opened, swords }) => opened || swords > 0,
    targets: () => ['openShop'],
  },
  {
    id: 'talk',
    chapter: 2,
    read: false,
    title: '訪れた者と話す',
    check: '来店客と言葉を交わした',
    how: howToTalk,
    done: ({ talked, swords }) => talked || swords > 0,
    targets: counterCoachTargets,
    go: whereToServe,
  },
  {
    id: 'wait',
    chapter: 3,
    read: false,
    title: '打ち上がるのを待つ',
    check: '剣が打ち上がった',
    how: howToWait,
    done: ({ swords }) => swords > 0,
    // An open day has to be closed before time can move on; a closed shop offers both opening and
    // skipping.
    targets: ({ dayOpen }) => (dayOpen ? ['closeShop'] : ['openShop', 'skip']),
  },
  {
    id: 'sell',
    chapter: 4,
    read: false,
    title: '剣を託す',
    check: '剣を一振り託した',
    how: howToSell,
    done: ({ sales }) => sales > 0,
    targets: counterCoachTargets,
    go: (facts) => {
      // Stock comes before the counter: without a saleable sword, going to the counter would not
      // help the sale.
      if (facts.saleable <= 0) return facts.kept > 0 ? 'showcase' : 'forge';
      return whereToServe(facts);
    },
  },
  {
    id: 'finish',
    chapter: 4,
    read: true,
    title: 'その後を追う',
    how: () =>
      '初仕事はここまで。剣を売ったので「魔剣の展示」が開いた。次の一振りを店に飾れば、客の目に留まる。次の一手は、下の「やること」にいつも一行で出る。',
    // The world screen is offered only when there is a faction change to see and the menu is
    // unlocked; otherwise the roster is.
    go: ({ factionSale, worldAvailable }) => (factionSale && worldAvailable ? 'world' : 'roster'),
  },
];
export const FIRST_WORK_STEP_COUNT = FIRST_WORK_STEPS.length;

/** What came of the first sale, told at the end. */
export const firstSaleResult = ({ factionSale }: FirstWorkFacts): string =>
  factionSale
    ? `売った相手の所属は${factionSale.faction}。この取引で縁が ${factionSale.before} → ${factionSale.after} になった。`
    : 'この一本が、誰かの人生に入った。';

/**
 * The wait step is left out because its text depends on the facts.
 */
const THOUGHTS: Readonly<Record<Exclude<FirstWorkStepId, 'wait'>, string>> = {
  welcome: '……師の工房だ。ここでまた剣を打ち、誰かに託していこう。まずは炉で、遺された製法を確かめよう。',
  forge: '棚の鉄鉱石と木材で、師の剣が打てる。必要な数もここで分かるな。まずは一振り、火を入れよう。',
  open: 'よし、火が入った。……眺めているだけでは仕事は進まないな。店を開けて、待つあいだに人に会おう。',
  talk: 'まだ剣がなくても、人とは話せる。どんな一振りを望んでいるのか、まず聞いてみよう。',
  sell: '準備はできた。話を聞いて、この剣を託す相手を選ぼう。合わなければ、見送ってもいい。',
  finish: 'この工房から、一振りが旅立った。……あの人と剣のその後も、見届けていこう。',
};

/** What the smith thinks of the step. */
export function smithThoughtText(id: FirstWorkStepId, { forgeSoonest }: FirstWorkFacts): string {
  // Besides picking the fixed text, this test narrows the id so that the lookup type-checks.
  if (id !== 'wait') return THOUGHTS[id];
  return forgeSoonest === null
    ? '火の具合はいい。店を開けて半月を進めれば、剣も打ち上がる。'
    : `完成まで、あと${forgeSoonest}。営業を終えたら、次の半月へ進もう。`;
}
