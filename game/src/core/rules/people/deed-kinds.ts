/** What people tell of the shop. */
export type ReputationDeedKind = 'deceived' | 'broke' | 'taught' | 'honored';

export function isBadDeed(kind: ReputationDeedKind): boolean {
  return kind === 'deceived' || kind === 'broke';
}
