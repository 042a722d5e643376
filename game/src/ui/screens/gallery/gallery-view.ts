import type { GameSession } from '../../../core/session/game-session.ts';
import type { GallerySlot } from '../../../core/workshop/records.ts';
import type { Sword } from '../../../core/workshop/swords/sword.ts';

/** Beyond this quality lies what no ordinary forge reaches. */
const BEST_ORDINARY_QUALITY = 100;

export interface GalleryCase {
  slot: GallerySlot;
  sword: Sword | null;
}

export const readGallery = ({ craft }: GameSession): GalleryCase[] =>
  craft.getPrivateGallery().map((slot) => ({
    slot,
    sword: craft.craftingSystem.getSword(slot.SwordID) ?? null,
  }));

export const qualityOf = (sword: Sword): number => sword.AppraisalResult?.Quality ?? sword.Quality;
export const worthOf = (sword: Sword): number => sword.AppraisalResult?.AppraisedValue ?? sword.FinalPrice;
export const isKiwami = (sword: Sword): boolean => qualityOf(sword) > BEST_ORDINARY_QUALITY;

/** The swords that may go into a case, in the order of the stock. */
export const readEnshrinable = ({ craft }: GameSession): Sword[] =>
  craft.craftingSystem
    .getSwordsInStock()
    .filter(
      ({ Appraised, SwordID }) =>
        Appraised && !craft.isSwordInGallery(SwordID) && !craft.isSwordDisplayed(SwordID),
    );
