/*
 * Picks the one stinger that opens the day: a grave event decides first, then the best sword from
 * the forge, then the plain new-day cue.
 */
import type { CueName } from '../../../audio/manifest.ts';
import type { ObservationEvent, ObservationEventType } from '../../../core/lives/owners/owner-record.ts';
import type { ForgeResult } from '../../../core/workshop/records.ts';

/** The gravest news sets the tone of the morning. */
const BY_EVENT: readonly [ObservationEventType, CueName][] = [
  ['Berserk', 'stinger_berserk'],
  ['Hero', 'stinger_hero'],
  ['Dead', 'stinger_memorial'],
  ['SwordReturned', 'stinger_sword_returned'],
];
const MASTERWORK_QUALITY = 90;
const FINE_QUALITY = 60;

export function chooseDayStinger(
  events: readonly Pick<ObservationEvent, 'Type'>[],
  completions: readonly Pick<ForgeResult, 'quality'>[],
): CueName {
  // The search walks the table, not the events, so its row order is the ranking: with both `Hero`
  // and `Berserk` reported, `Berserk` wins whichever came first.
  const gravest = BY_EVENT.find(([type]) => events.some(({ Type }) => Type === type));
  if (gravest) return gravest[1];
  if (completions.length === 0) return 'stinger_day_new';
  // Only the best sword counts: 95 and 20 give 95, which reaches the masterwork limit.
  const best = Math.max(0, ...completions.map(({ quality }) => quality));
  if (best >= MASTERWORK_QUALITY) return 'stinger_forge_masterwork';
  return best >= FINE_QUALITY ? 'stinger_forge_fine' : 'stinger_forge_done';
}
