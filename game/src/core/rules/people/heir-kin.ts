/** How the heir names the predecessor, the male word first. */
export const HEIR_KIN = {
  child: ['father', 'mother'],
  grandchild: ['grandfather', 'grandmother'],
  sibling: ['brother', 'sister'],
  apprentice: ['master'],
  successor: ['predecessor'],
} as const;

export type HeirRelation = keyof typeof HEIR_KIN;
export type HeirKin = (typeof HEIR_KIN)[HeirRelation][number];
