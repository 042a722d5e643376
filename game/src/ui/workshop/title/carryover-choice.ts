import {
  type CarryoverCandidates,
  type CarryoverSelection,
  getCarryoverCandidates,
  MASTER_FORGE_LEVEL,
} from '../../../app/journeys/carryover-candidates.ts';
import type { SaveData } from '../../../core/session/saving/save-data.ts';

/** A whole amount up to what the source has left. */
export function isValidGold({ gold }: CarryoverSelection, source: SaveData): boolean {
  return (
    gold === null || (Number.isSafeInteger(gold) && gold >= 0 && gold <= getCarryoverCandidates(source).gold)
  );
}

/** The mythic forge stands on a forge at its highest level: each takes the other along. */
export function chooseFacilities(
  selection: CarryoverSelection,
  facilities: CarryoverSelection['facilities'],
): CarryoverSelection {
  const keepsForge = facilities.some(([id, level]) => id === 'forge' && level === MASTER_FORGE_LEVEL);
  return { ...selection, facilities, masterForge: selection.masterForge && keepsForge };
}

export function chooseMasterForge(selection: CarryoverSelection, masterForge: boolean): CarryoverSelection {
  if (!masterForge) return { ...selection, masterForge };
  const others = selection.facilities.filter(([id]) => id !== 'forge');
  return { ...selection, masterForge, facilities: [...others, ['forge', MASTER_FORGE_LEVEL]] };
}

/** A skill takes along what it builds on, and loses what builds on it. */
export function toggleSkill(
  chosen: readonly string[],
  skills: CarryoverCandidates['skills'],
  id: string,
): string[] {
  const requirementOf = (skill: string) => skills.find((one) => one.id === skill)?.requires ?? null;
  if (!chosen.includes(id)) {
    const added = new Set(chosen);
    for (let next: string | null = id; next !== null; next = requirementOf(next)) added.add(next);
    return [...added];
  }
  let left = chosen.filter((skill) => skill !== id);
  for (;;) {
    const standing = left.filter((skill) => {
      const requirement = requirementOf(skill);
      return requirement === null || left.includes(requirement);
    });
    if (standing.length === left.length) return left;
    left = standing;
  }
}
