/*
 * Turns the displayed swords into percentages that change what a visitor is willing to pay. Swords
 * that cannot be shown are filtered out first, the rest are counted by category, and each is then
 * valued by its beauty, mount, place and crowding. The sums over all items pass through a
 * saturating curve, so each further sword adds less. Without a visitor only the authority part can
 * differ from zero.
 */
import { DISPLAY_ATTRACTION_BALANCE } from '../../rules/balance/lives.ts';
import { displayPlaceForSlot } from '../../rules/exhibition.ts';
import type { SwordId } from '../../rules/ids.ts';
import { clamp } from '../../rules/numbers.ts';
import type { DisplayMount } from '../../workshop/records.ts';
import type { Sword } from '../../workshop/swords/sword.ts';

export interface ExhibitionItem {
  slotId: number;
  sword: Sword;
  mount: DisplayMount;
}

export interface ExhibitionVisitor {
  ambition: number;
  ethics: number;
  preferredCategory?: string;
}

export interface SwordAppeal {
  slotId: number;
  swordId: SwordId;
  appeal: number;
  affinity: number;
  unease: number;
  /**
   * Never below 0, and left out of the sums: it is handed on for each sword separately.
   */
  interest: number;
}

export interface ExhibitionEvaluation {
  /** 0 to 100. */
  score: number;
  /** What the display adds to the visitor's willingness to pay; the unease takes away. */
  authorityPercent: number;
  affinityPercent: number;
  /**
   * Zero or negative, so the total is a plain addition before it is clamped.
   */
  uneasePercent: number;
  totalPercent: number;
  items: SwordAppeal[];
}

const BIG_BLADES = ['大剣', '両手剣'];
/** Big blades look best on a wall, the others on a stand. */
const MOUNT_FACTORS = { wall: { big: 1.2, small: 0.85 }, stand: { big: 0.8, small: 1.15 } } as const;
/** Summed affinity and unease at which 63 percent of their effect is reached. */
const AFFINITY_SCALE = 65;
const UNEASE_SCALE = 45;

/** Rises from 0 towards 1, ever more slowly. */
function saturate(value: number, scale: number): number {
  return 1 - Math.exp(-value / scale);
}

/**
 * Quality contributes less than 48 however high it goes, and inheritances 3 points each up to 12,
 * reached at four. The appraised rarity goes before the sword's own, and a rarity without points
 * adds nothing.
 */
function beautyOf(sword: Sword): number {
  const rarity = sword.AppraisalResult?.Rarity || sword.Rarity;
  return (
    48 * saturate(Math.max(0, sword.Quality), 65) +
    (DISPLAY_ATTRACTION_BALANCE.rarityPoints[rarity] ?? 0) +
    Math.min(12, 3 * Math.max(0, sword.InheritanceCount))
  );
}

function appealOf(
  { slotId, sword, mount }: ExhibitionItem,
  sameCategory: number,
  visitor: ExhibitionVisitor | undefined,
): SwordAppeal {
  const place = displayPlaceForSlot(slotId);
  const beauty = beautyOf(sword);
  const mounted = beauty * MOUNT_FACTORS[mount][BIG_BLADES.includes(sword.Category) ? 'big' : 'small'];
  const isPreferred = visitor?.preferredCategory === sword.Category;
  // Four swords of a kind count half each, so together they weigh as much as two: more of the same
  // still helps, but less and less.
  const crowding = Math.sqrt(sameCategory);
  const affinity = isPreferred ? (mounted * place.affinity) / crowding : 0;
  const erosion = clamp(sword.AppraisalResult?.ErosionLevel ?? 0, 0, 100) / 100;
  // Runs from -1 to 1 for traits between 0 and 100. Only one sign can apply, so an eroded sword
  // either unsettles a visitor or lures them, never both.
  const scruples = visitor ? (visitor.ethics - visitor.ambition) / 100 : 0;
  const unease = erosion * Math.max(0, scruples) * beauty * place.attention;
  const lure = erosion * Math.max(0, -scruples) * beauty * 0.3;
  return {
    slotId,
    swordId: sword.SwordID,
    appeal: (mounted * place.authority) / crowding,
    affinity,
    unease,
    interest: Math.max(0, mounted * place.attention + 0.6 * affinity + lure - 1.5 * unease),
  };
}

/** What a display does to a visitor, or to people in general. The excluded sword is the one on the counter. */
export function evaluateExhibition(
  displayed: readonly ExhibitionItem[],
  visitor?: ExhibitionVisitor,
  excludedSwordId?: SwordId,
): ExhibitionEvaluation {
  const shown = displayed.filter(
    ({ sword }) => sword.SwordID !== excludedSwordId && sword.Status === 'InStock' && sword.Appraised,
  );
  // Counted after the filter, so the sword on the counter does not crowd its own kind. Every shown
  // category gets an entry, which the lookup below relies on.
  const perCategory = new Map<string, number>();
  for (const { sword } of shown) {
    perCategory.set(sword.Category, (perCategory.get(sword.Category) ?? 0) + 1);
  }
  const items = shown.map((item) => appealOf(item, perCategory.get(item.sword.Category)!, visitor));
  const sum = (key: 'appeal' | 'affinity' | 'unease') => items.reduce((total, item) => total + item[key], 0);

  const balance = DISPLAY_ATTRACTION_BALANCE;
  const score = Math.round(100 * saturate(sum('appeal'), balance.scoreScale));
  const authorityPercent = Math.round((score / 100) * balance.authorityMaxPercent);
  const affinityPercent = Math.round(balance.affinityMaxPercent * saturate(sum('affinity'), AFFINITY_SCALE));
  // Subtracting from 0 instead of negating avoids -0, which toEqual tells apart from 0.
  const uneasePercent = 0 - Math.round(balance.uneaseMaxPercent * saturate(sum('unease'), UNEASE_SCALE));
  return {
    score,
    authorityPercent,
    affinityPercent,
    uneasePercent,
    totalPercent: clamp(
      authorityPercent + affinityPercent + uneasePercent,
      -balance.uneaseMaxPercent,
      balance.totalMaxPercent,
    ),
    items,
  };
}
