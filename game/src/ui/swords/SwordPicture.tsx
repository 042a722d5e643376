/*
 * Turns the kind of art chosen for a sword into an element, and prefers a moving loop where the
 * sword has an idle animation. Without one, the still picture is drawn through the same path as in
 * lists.
 */
import type { ReactElement } from 'react';
import { PixelImage } from '../kit/PixelImage.tsx';
import { PixelLoop } from '../sprites/PixelLoop.tsx';
import { LOOK_GLYPH_TITLE, type SwordArt, swordArt } from './sword-art.ts';
import { type SwordLook, swordIdleAnimation } from './sword-placement.ts';

/** Draws what stands for a sword in slots and lists. */
export function SwordPicture({ art }: { art: SwordArt }): ReactElement {
  if (art.kind === 'picture') return <PixelImage src={art.src} alt={art.label} className="sword-art" />;
  if (art.kind === 'type') return <span className="sword-glyph">{art.glyph}</span>;
  // Only the look sign is left here; its title explains the sign, while alt names the sword.
  return <PixelImage src={art.src} alt={art.label} title={LOOK_GLYPH_TITLE} size={32} />;
}

/** An appraised sword stirs; others lie still. */
export function SwordIdleArt({ sword }: { sword: SwordLook & { SwordName: string } }): ReactElement {
  const idle = swordIdleAnimation(sword);
  if (!idle) return <SwordPicture art={swordArt(sword)} />;
  return <PixelLoop animation={idle} alt={sword.SwordName} className="sword-art" />;
}
