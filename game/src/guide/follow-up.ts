/*
 * Finds the sold sword whose owner the guide asks the player to look up. Deeds and recent
 * observation events are merged into one earliest entry. Guide marks under REPORT_PREFIX pin that
 * choice, so later news cannot move it; a pinned owner can still be reported from the owner record
 * when no entry is left.
 */
import type { CustomerId, SwordId, Turn } from '../core/rules/ids.ts';
import type { GameSession } from '../core/session/game-session.ts';
import { LEARNING_MARK_PREFIX } from './marks.ts';

/** What the workshop heard of a sword that it sold: the guide sends the player to look up its owner. */
export interface FollowUpReport {
  recordId: number;
  swordId: SwordId;
  swordName: string;
  ownerName: string;
  customerId: CustomerId;
}

type Entry = FollowUpReport & { day: Turn };

/**
 * The rest of the mark is the record id and the sword id, joined by a dot.
 */
export const REPORT_PREFIX = `${LEARNING_MARK_PREFIX}report.`;
const RECENT_EVENTS = 1000;

/** The earliest report there is. Once marked, the same owner and sword stay the ones to follow. */
export function findFollowUpReport(game: GameSession): FollowUpReport | null {
  // A mark ending in "12.5" gives record 12 and sword 5. Marks are sorted by number, so 9 comes
  // before 12, and one is skipped when its record is gone or names another sword.
  const { craft } = game;
  const marked = game
    .findGuideMarks(REPORT_PREFIX)
    .map((numbers) => numbers.split('.').map(Number))
    .sort(([a = 0], [b = 0]) => a - b)
    .map(([recordId = 0, swordId = 0]) => ({
      swordId,
      owner: craft.observationSystem.getOwnerRecord(recordId),
    }))
    .find(({ swordId, owner }) => owner?.SwordID === swordId)?.owner;

  // Without a valid mark the filter is undefined, and every entry competes.
  const earliest = findEarliest(game, marked && { recordId: marked.RecordID, swordId: marked.SwordID });
  if (earliest) {
    const { day, ...report } = earliest;
    return report;
  }
  if (!marked) return null;
  return {
    recordId: marked.RecordID,
    swordId: marked.SwordID,
    swordName: craft.craftingSystem.getSword(marked.SwordID)?.SwordName ?? '',
    ownerName: marked.OwnerName,
    customerId: marked.CustomerID,
  };
}

function findEarliest(
  game: GameSession,
  only: { recordId: number; swordId: SwordId } | null | undefined,
): Entry | null {
  let earliest: Entry | null = null;
  const consider = (entry: Entry) => {
    // Entries without a positive customer id have nobody to look up.
    if (entry.customerId <= 0) return;
    if (only && (entry.recordId !== only.recordId || entry.swordId !== only.swordId)) return;
    const isEarlier =
      !earliest ||
      entry.day < earliest.day ||
      (entry.day === earliest.day && entry.recordId < earliest.recordId);
    // On the same day the lower record id wins; on a full tie the entry seen first stays, so deeds
    // go before the log.
    if (isEarlier) earliest = entry;
  };

  for (const deed of game.swordDeeds) consider(deed);

  const { craftingSystem, observationSystem } = game.craft;
  for (const event of observationSystem.getEventLog(RECENT_EVENTS)) {
    // The sale and the return themselves say nothing of what the owner did with the sword.
    if (event.Type === 'Sold' || event.Type === 'SwordReturned') continue;
    const owner = observationSystem.getOwnerRecord(event.RecordID);
    const sword = craftingSystem.getSword(event.SwordID);
    if (!owner || !sword) continue;
    consider({
      day: event.Day,
      recordId: event.RecordID,
      swordId: event.SwordID,
      swordName: sword.SwordName,
      ownerName: event.OwnerName,
      customerId: owner.CustomerID,
    });
  }
  if (!earliest) return null;
  // TypeScript does not follow the assignment inside `consider`, so the type is stated here.
  // Copying the fields also keeps a deed's other properties out of the result.
  const { day, recordId, swordId, swordName, ownerName, customerId }: Entry = earliest;
  return { day, recordId, swordId, swordName, ownerName, customerId };
}
