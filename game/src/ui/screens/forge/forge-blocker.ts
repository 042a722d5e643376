import type { MaterialId } from '../../../core/rules/ids.ts';

/** What keeps the forge from being lit, where something can be done about it. */
export type ForgeBlocker =
  | { kind: 'forgesFull' }
  | {
      kind: 'material';
      materialId: MaterialId;
      need: number;
      have: number;
      /** Says it better than the bare numbers. */
      text?: string;
    };
