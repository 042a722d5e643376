/** What people tell of the shop. "wronged" is any other dealing that somebody's companions resent. */
export type ReputationDeedKind = 'deceived' | 'broke' | 'wronged' | 'taught' | 'honored';

export function isBadDeed(kind: ReputationDeedKind): boolean {
  return kind === 'deceived' || kind === 'broke' || kind === 'wronged';
}
