import type { AdventurerRecord } from '../../../core/rules/database/records.ts';
import type { Turn } from '../../../core/rules/ids.ts';
import type { GameSession } from '../../../core/session/game-session.ts';
import { byShownName, normalizeSearchText, searchTextOf } from '../parts/names.ts';
import { ADVENTURER_RANK_ORDER } from './roster-labels.ts';

export interface AdventurerEntry {
  adventurer: AdventurerRecord;
  grade: string;
  /** Higher is better. */
  gradeRank: number;
  power: number;
  swordPower: number;
  /** Null when nobody knows. */
  lifeLeft: Turn | null;
  lifeStage: string;
  affinity: number;
  affinityLabel: string;
  wantsSword: boolean;
}

export const ADVENTURER_SORTS = [
  { id: 'grade', label: 'グレード順' },
  { id: 'fame', label: '名声順' },
  { id: 'power', label: '総合力順' },
  { id: 'life', label: '残り寿命順（短い順）' },
  { id: 'level', label: 'レベル順' },
  { id: 'rank', label: 'ランク順' },
  { id: 'name', label: '名前順' },
] as const;
export type AdventurerSort = (typeof ADVENTURER_SORTS)[number]['id'];

export interface AdventurerView {
  novicesOnly: boolean;
  search: string;
  sort: AdventurerSort;
}
export const FIRST_ADVENTURER_VIEW: AdventurerView = { novicesOnly: false, search: '', sort: 'fame' };

export interface AdventurerFilter extends AdventurerView {
  /** Empty: all. */
  faction: string;
}

export function readAdventurers(game: GameSession): AdventurerEntry[] {
  const askers = new Set(game.getActiveRequests().map(({ AdventurerID }) => AdventurerID));
  return game.craft.questSystem.getAllAdventurers().map((adventurer) => {
    const id = adventurer.AdventurerID;
    const swordPower = game.getAdventurerSwordPower(id);
    return {
      adventurer,
      grade: game.getAdventurerGrade(id),
      gradeRank: game.getAdventurerGradeRank(id),
      power: game.getAdventurerTotalPower(id) + swordPower,
      swordPower,
      lifeLeft: game.getAdventurerRemainingLifespan(id),
      lifeStage: game.getAdventurerLifeStageLabel(id),
      affinity: game.getAdventurerAffinity(id),
      affinityLabel: game.getAdventurerAffinityLabel(id),
      wantsSword: askers.has(id),
    };
  });
}

type Comparison = (a: AdventurerEntry, b: AdventurerEntry) => number;

const COMPARISONS: Readonly<Record<Exclude<AdventurerSort, 'name'>, Comparison>> = {
  grade: (a, b) => b.gradeRank - a.gradeRank || b.power - a.power,
  fame: (a, b) => (b.adventurer.Fame ?? 0) - (a.adventurer.Fame ?? 0),
  power: (a, b) => b.power - a.power,
  // Two unknown spans are equal, and their difference would be no number.
  life: (a, b) =>
    a.lifeLeft === b.lifeLeft
      ? 0
      : (a.lifeLeft ?? Number.POSITIVE_INFINITY) - (b.lifeLeft ?? Number.POSITIVE_INFINITY),
  level: (a, b) => b.adventurer.Level - a.adventurer.Level,
  rank: (a, b) =>
    ADVENTURER_RANK_ORDER[b.adventurer.Rank] - ADVENTURER_RANK_ORDER[a.adventurer.Rank] ||
    b.adventurer.Level - a.adventurer.Level,
};

function comparisonFor(sort: AdventurerSort): Comparison {
  if (sort !== 'name') return COMPARISONS[sort];
  const compare = byShownName();
  return (a, b) => compare(a.adventurer.Name, b.adventurer.Name);
}

export function selectAdventurers(
  entries: readonly AdventurerEntry[],
  { novicesOnly, faction, search, sort }: AdventurerFilter,
): AdventurerEntry[] {
  const sought = normalizeSearchText(search);
  return entries
    .filter(({ adventurer: { Rank, Affiliation, Name, Nickname } }) => {
      if (novicesOnly && Rank !== 'Novice') return false;
      if (faction && Affiliation !== faction) return false;
      return !sought || searchTextOf([Name, Nickname, Affiliation]).includes(sought);
    })
    .sort(comparisonFor(sort));
}
