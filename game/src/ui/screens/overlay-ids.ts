import type { ScreenId } from '../../guide/screen-catalogue.ts';

/** What opens over the workshop. The display room for kept swords is a scene of its own. */
export type OverlayId = Exclude<ScreenId, 'gallery'> | 'materialRequest';

/** The screen whose lock and name count for an overlay. */
export const screenOf = (id: OverlayId): ScreenId => (id === 'materialRequest' ? 'quests' : id);
