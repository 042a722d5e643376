import type { ArrivalKind } from '../../../content/conversation/scene.ts';
import type { CustomerId } from '../../rules/ids.ts';
import type { GameSession } from '../../session/game-session.ts';

/** What people come to settle, in the order in which they speak of it, and whose matter it is. */
const PURPOSES = {
  Trophy: ({ trophyVisit }, customerId) => trophyVisit?.customerId === customerId,
  Retirement: ({ lineage }, customerId) => lineage.getRetirement(customerId) !== null,
  Successor: ({ lineage }, customerId) => lineage.hasUntoldTale(customerId),
  Reprisal: (session, customerId) => session.comesForWrongedFriend(customerId),
} satisfies Partial<Record<ArrivalKind, (session: GameSession, customerId: CustomerId) => boolean>>;

export type Purpose = keyof typeof PURPOSES;

export const PURPOSE_KINDS = Object.keys(PURPOSES) as readonly Purpose[];

/** These visitors talk of it until it is settled. */
export const isPurpose = (arrival: ArrivalKind): boolean => arrival in PURPOSES;

export function firstPurposeOf(session: GameSession, customerId: CustomerId): Purpose | undefined {
  return PURPOSE_KINDS.find((kind) => PURPOSES[kind](session, customerId));
}

export const purposeOperations = {
  /** A complaint can wait. */
  hasUrgentPurpose(this: GameSession, customerId: CustomerId): boolean {
    return PURPOSE_KINDS.some((kind) => kind !== 'Reprisal' && PURPOSES[kind](this, customerId));
  },
};
