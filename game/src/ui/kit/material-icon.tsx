import type { ReactElement } from 'react';
import { materialImage } from '../assets/icons.ts';
import { PixelImage } from './PixelImage.tsx';

export interface MaterialGlyph {
  glyph: string;
  tone: 'unknown';
}

export const materialGlyph = (_materialId: number, name?: string): MaterialGlyph => ({
  glyph: [...(name?.trim() ?? '')][0] ?? '?',
  tone: 'unknown',
});

export function materialIcon(materialId: number, name?: string): ReactElement {
  const picture = materialImage(materialId);
  if (picture) return <PixelImage src={picture} alt={name} className="slot-art" />;
  const { glyph, tone } = materialGlyph(materialId, name);
  const label = name ?? `素材${materialId}`;
  return (
    <span
      role="img"
      aria-label={`${label}（仮画像）`}
      title={`${label} — 正式ドット絵は未納品`}
      className={`material-placeholder tone-${tone}`}
    >
      {glyph}
    </span>
  );
}
