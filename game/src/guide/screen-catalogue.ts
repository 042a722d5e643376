import { peopleGroup } from './screens/people.ts';
import { places } from './screens/places.ts';
import type { Screen } from './screens/screen.ts';
import { tradeGroup } from './screens/trade.ts';
import { workshopGroup } from './screens/workshop.ts';

const { forge, counter, ...otherPlaces } = places;
const { inventory, ...otherTrade } = tradeGroup;
const { records, ...otherWork } = workshopGroup;
/** Every screen of the game, in the order in which the player is told of them: first what every day begins with. */
const SCREENS = {
  forge,
  counter,
  inventory,
  ...otherTrade,
  ...peopleGroup,
  records,
  ...otherWork,
  ...otherPlaces,
} satisfies Record<string, Screen>;

export type ScreenId = keyof typeof SCREENS;
/** The screens whose rows have this part. */
type ScreenWith<Part extends keyof Screen> = {
  [Id in ScreenId]: (typeof SCREENS)[Id] extends Record<Part, unknown> ? Id : never;
}[ScreenId];
/** The screens that explain themselves. */
export type HelpId = ScreenWith<'help'>;
export type MenuId = ScreenWith<'menu'>;

export const SCREEN_CATALOGUE: Readonly<Record<ScreenId, Screen>> = SCREENS;
export const SCREEN_IDS = Object.keys(SCREENS) as readonly ScreenId[];

/** As the workshop's menu calls the screen. */
export function screenLabel(id: ScreenId): string {
  const { short, name } = SCREEN_CATALOGUE[id];
  return short ?? name;
}

/** The screens that have a position, in their order. */
function inOrder<Id extends ScreenId>(positionOf: (screen: Screen) => number | undefined): Id[] {
  const placed = SCREEN_IDS.flatMap((id) => {
    const position = positionOf(SCREEN_CATALOGUE[id]);
    return position === undefined ? [] : [{ id: id as Id, position }];
  });
  return placed.sort((a, b) => a.position - b.position).map(({ id }) => id);
}

export const MENU_ORDER: readonly MenuId[] = inOrder(({ menu }) => menu?.position);

/** The menus that open one by one in a new game. */
export const INTRO_MENUS: readonly ScreenId[] = inOrder(({ opensWhen }) => opensWhen?.position);

export interface MenuGroup {
  id: 'trade' | 'people' | 'workshop';
  name: string;
  screens: readonly ScreenId[];
}

const namesOf = (rows: object): readonly ScreenId[] => Object.keys(rows) as ScreenId[];

export const MENU_GROUPS: readonly MenuGroup[] = [
  { id: 'trade', name: '商い', screens: namesOf(tradeGroup) },
  { id: 'people', name: '人と剣', screens: namesOf(peopleGroup) },
  { id: 'workshop', name: '工房', screens: namesOf(workshopGroup) },
];

/** What each window says about itself under "？ 見方". */
export const SCREEN_HELP_TIPS = partOf('help') as Readonly<Record<HelpId, readonly string[]>>;
/** What each window shows of itself the first time. The forge and the counter have a tour for each thing done there. */
export const SCREEN_TOURS = partOf('tour');

function partOf<Part extends keyof Screen>(
  part: Part,
): Readonly<Partial<Record<ScreenId, NonNullable<Screen[Part]>>>> {
  const rows = SCREEN_IDS.flatMap((id) => {
    const value = SCREEN_CATALOGUE[id][part];
    return value === undefined ? [] : [[id, value]];
  });
  return Object.fromEntries(rows);
}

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
