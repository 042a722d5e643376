import type { SwordPlace } from '../../../content/conversation/scene.ts';
import type { CustomerId } from '../../rules/ids.ts';
import type { GameSession } from '../../session/game-session.ts';

/** What has become of the sword that this person gave up last; undefined for none, or when they have it again. */
export function placeOfGivenUpSword(session: GameSession, customerId: CustomerId): SwordPlace | undefined {
  const records = session.craft.observationSystem.getOwnersOfCustomer(customerId);
  const last = records
    .filter(({ Status }) => Status === 'Retired')
    .reduce<(typeof records)[number] | undefined>(
      (latest, one) => (latest && latest.OutcomeDay > one.OutcomeDay ? latest : one),
      undefined,
    );
  const isBack = records.some(
    ({ SwordID, Status }) => SwordID === last?.SwordID && (Status === 'Active' || Status === 'Hero'),
  );
  if (!last || isBack) return undefined;
  const status = session.craft.craftingSystem.getSword(last.SwordID)?.Status ?? 'Consumed';
  if (status === 'Consumed') return 'gone';
  return status === 'InStock' ? 'here' : 'elsewhere';
}
