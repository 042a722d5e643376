/*
 * Gathers what the adventurer picker needs to know about each person, and turns it into text and
 * groups. readPickEntries builds one entry for each adventurer in the game, with the relation
 * worked out here once; groupByRelation then sorts the entries by that field without asking the
 * game again.
 */
import type { AdventurerRecord } from '../../../core/rules/database/records.ts';
import { formatSpan } from '../../../core/rules/date-text.ts';
import type { AdventurerId } from '../../../core/rules/ids.ts';
import type { GameSession } from '../../../core/session/game-session.ts';
import type { AdventurerActivity } from '../../../core/world/adventurers/dispatches.ts';
import {
  ADVENTURER_RELATION_LABELS,
  type AdventurerRelation,
  adventurerRelation,
} from './adventurer-relation.ts';

export interface AdventurerPickEntry {
  adventurer: AdventurerRecord;
  relation: AdventurerRelation;
  /** Something can be asked of them. */
  reachable: boolean;
  condition: number;
  activity: AdventurerActivity;
}

export const readPickEntries = (game: GameSession): AdventurerPickEntry[] =>
  game.craft.questSystem.getAllAdventurers().map((adventurer) => {
    const { AdventurerID: id, EquippedSwordID } = adventurer;
    // Used twice: as the entry's own flag, and to tell a stranger from someone too far away.
    const { ok: reachable } = game.canAskAdventurer(id);
    const acquainted = game.isAdventurerAcquainted(id);
    return {
      adventurer,
      relation: adventurerRelation({ hasYourSword: EquippedSwordID > 0, acquainted, reachable }),
      reachable,
      condition: game.getAdventurerCondition(id),
      activity: readActivity(game, id),
    };
  });

/** The core does not count an expedition among what an adventurer does by themselves. */
export function readActivity(game: GameSession, adventurerId: AdventurerId): AdventurerActivity {
  const expedition = game.getActiveExpeditions().find(({ AdventurerID }) => AdventurerID === adventurerId);
  // A running expedition takes precedence; the game's own activity is asked for only when there is
  // none.
  if (!expedition) return game.getAdventurerActivity(adventurerId);
  const { StartDay, ReturnDay } = expedition;
  // From day 10 to day 18, seen on day 15, this gives 3 days remaining of 8 in total. Past the
  // return day it stays at 0.
  const remainingDays = Math.max(0, ReturnDay - game.getDay());
  return { kind: 'OnQuest', remainingDays, totalDays: ReturnDay - StartDay };
}

/**
 * The days are ignored for Idle, and any kind other than Idle and OnQuest reads as resting.
 */
export function activityText({ kind, remainingDays }: AdventurerActivity): string {
  if (kind === 'Idle') return '待機';
  const time = formatSpan(remainingDays);
  return kind === 'OnQuest' ? `外へ出ている（あと${time}）` : `休養中（あと${time}）`;
}

/**
 * The key order of the label table is the order of the groups, so moving a label there moves its
 * group in the list.
 */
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
