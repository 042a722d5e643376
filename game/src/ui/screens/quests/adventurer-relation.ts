/**
 * Sorts an adventurer into one of four relations from three facts, and holds the labels for
 * relations and ranks.
 */
export type AdventurerRelation = 'known' | 'sworn' | 'stranger' | 'far';

export interface AdventurerStanding {
  /** Carries a sword of the workshop. */
  hasYourSword: boolean;
  acquainted: boolean;
  reachable: boolean;
}

export function adventurerRelation({
  hasYourSword,
  acquainted,
  reachable,
}: AdventurerStanding): AdventurerRelation {
  // The sword outranks acquaintance: someone with both is sworn, not known.
  if (hasYourSword) return 'sworn';
  if (acquainted) return 'known';
  return reachable ? 'stranger' : 'far';
}

/**
 * The order of the keys matters, because groupByRelation takes its group order from it.
 */
export const ADVENTURER_RELATION_LABELS: Readonly<Record<AdventurerRelation, string>> = {
  known: '顔なじみ',
  sworn: '魔剣を帯びる者',
  stranger: '名が届く',
  far: '名が届かない',
};

export const ADVENTURER_RANK_LABELS: Readonly<Record<string, string>> = {
  Novice: '新人',
  Intermediate: '中堅',
  Expert: '熟練',
  Master: '達人',
};
