/*
 * Shows a single sword inside a frame whose class follows its displayed rarity, either as a
 * turning animation or as a still picture.
 */
import type { ReactElement } from 'react';
import { prefersReducedMotion } from '../../../app/preferences/story-preferences.ts';
import { PixelLoop } from '../../sprites/PixelLoop.tsx';
import { displayedRarity } from '../../swords/rarity.ts';
import { SwordPicture } from '../../swords/SwordPicture.tsx';
import { swordArt } from '../../swords/sword-art.ts';
import { type SwordLook, swordTurnAnimation } from '../../swords/sword-placement.ts';

/** One blade, large enough to be looked at from all sides. */
export function BladeShowcase({ sword }: { sword: SwordLook & { SwordName: string } }): ReactElement {
  // Undefined stands for both cases that end in the still picture: the player prefers reduced
  // motion, or the sword has no turning animation.
  const turning = prefersReducedMotion() ? undefined : swordTurnAnimation(sword);
  return (
    <div className={`forge-showcase rarity-${displayedRarity(sword)}`}>
      {turning ? (
        <PixelLoop animation={turning} alt={sword.SwordName} />
      ) : (
        <SwordPicture art={swordArt(sword)} />
      )}
    </div>
  );
}
