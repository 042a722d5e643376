/*
 * Draws one entry of the status bar: a picture, a label and a value, with the kind choosing the
 * style class.
 */
import type { ReactElement, ReactNode } from 'react';
import { translate } from '../../i18n/translate.ts';
import { PixelImage } from '../kit/PixelImage.tsx';

/** Each kind has a colour of its own. */
export type HudKind = 'gold' | 'date' | 'fame' | 'infamy' | 'eye' | 'time';

export interface HudStatProps {
  kind: HudKind;
  /** The address of a picture, or the picture itself. */
  icon: ReactNode;
  label: string;
  /**
   * A string is repeated in the tooltip after the label. Anything else, such as a running clock,
   * cannot be written there, so the tooltip then holds the label alone.
   */
  value: ReactNode;
}

export function HudStat({ kind, icon, label, value }: HudStatProps): ReactElement {
  return (
    <div
      className={`hud-stat hud-stat--${kind}`}
      title={typeof value === 'string' ? `${translate(label)} ${translate(value)}` : label}
    >
      {typeof icon === 'string' ? <PixelImage src={icon} size={32} /> : icon}
      <span className="hud-stat__text">
        <span className="hud-stat__label">{label}</span> <span className="hud-stat__value">{value}</span>
      </span>
    </div>
  );
}
