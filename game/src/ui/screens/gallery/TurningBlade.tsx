import type { ReactElement } from 'react';
import type { Sword } from '../../../core/workshop/swords/sword.ts';
import { PixelLoop } from '../../sprites/PixelLoop.tsx';
import { SwordPicture } from '../../swords/SwordPicture.tsx';
import { swordArt } from '../../swords/sword-art.ts';
import { swordTurnAnimation } from '../../swords/sword-placement.ts';

/** A sword that shows itself from all sides, as far as there are pictures of them. */
export function TurningBlade({ sword, className }: { sword: Sword; className: string }): ReactElement {
  const turning = swordTurnAnimation(sword);
  return (
    <span className={className}>
      {turning ? (
        <PixelLoop animation={turning} alt={sword.SwordName} />
      ) : (
        <SwordPicture art={swordArt(sword)} />
      )}
    </span>
  );
}
