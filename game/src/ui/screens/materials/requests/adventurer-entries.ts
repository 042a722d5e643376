import type { AdventurerRecord } from '../../../../core/rules/database/records.ts';
import type { GameSession } from '../../../../core/session/game-session.ts';
import type { AdventurerActivity } from '../../../../core/world/adventurers/dispatches.ts';
import {
  ADVENTURER_RELATION_LABELS,
  type AdventurerRelation,
  adventurerRelation,
} from '../adventurer-relation.ts';

export interface AdventurerPickEntry {
  adventurer: AdventurerRecord;
  relation: AdventurerRelation;
  /** Why nothing can be asked of them now; empty when it can. */
  refusal: string;
  condition: number;
  activity: AdventurerActivity;
}

export const readPickEntries = (game: GameSession): AdventurerPickEntry[] =>
  game.craft.questSystem.getAllAdventurers().map((adventurer) => {
    const { AdventurerID: id, EquippedSwordID } = adventurer;
    const { ok, reason } = game.canAskAdventurer(id);
    const acquainted = game.isAdventurerAcquainted(id);
    return {
      adventurer,
      relation: adventurerRelation({ hasYourSword: EquippedSwordID > 0, acquainted, reachable: ok }),
      refusal: reason,
      condition: game.getAdventurerCondition(id),
      activity: game.getAdventurerActivity(id),
    };
  });

const RELATIONS = Object.keys(ADVENTURER_RELATION_LABELS) as AdventurerRelation[];

/** The closest first; relations without anybody are left out. */
export const groupByRelation = (
  entries: readonly AdventurerPickEntry[],
): ReadonlyMap<AdventurerRelation, AdventurerPickEntry[]> =>
  new Map(
    RELATIONS.map(
      (relation) => [relation, entries.filter((entry) => entry.relation === relation)] as const,
    ).filter(([, members]) => members.length > 0),
  );
