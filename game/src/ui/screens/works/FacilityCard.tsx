/*
 * Gives the works screen its shared card and the small parts that fill it: the line for the next
 * step, pips for levels and a bar for percentages. None of them reads the game; callers pass in
 * finished values, and the card only decides which paragraphs to draw.
 */
import type { ReactElement, ReactNode } from 'react';
import { Panel } from '../../kit/Panel.tsx';
import { PixelImage } from '../../kit/PixelImage.tsx';

export interface FacilityCardProps {
  icon: string;
  title: ReactNode;
  badge: ReactNode;
  broken?: boolean;
  /**
   * A falsy value leaves out the whole paragraph, and statusTitle with it.
   */
  status?: ReactNode;
  statusTitle?: string;
  next?: ReactNode;
  /** The foot: what the next step costs. */
  children: ReactNode;
}

export function FacilityCard({
  icon,
  title,
  badge,
  broken,
  status,
  statusTitle,
  next,
  children,
}: FacilityCardProps): ReactElement {
  return (
    <Panel variant={broken ? 'wood' : 'parch'} corners={false} className="works-card">
      <header className="works-card__head">
        <PixelImage src={icon} size={32} />
        <b>{title}</b>
        {badge}
      </header>
      {status && (
        <p className="soft" title={statusTitle}>
          {status}
        </p>
      )}
      {next && <p>{next}</p>}
      <footer className="works-card__foot">{children}</footer>
    </Panel>
  );
}

/** What the next step is called and what it brings. */
export function NextStep({ actionLabel, effect }: { actionLabel: string; effect: string }): ReactElement {
  // The mark and the wide colon frame the effect, and the panel's test finds announcements by
  // exactly these two signs.
  return (
    <>
      {'▸ '}
      {actionLabel}
      {'：'}
      {effect}
    </>
  );
}

export function FacilityPips({ level, max }: { level: number; max: number }): ReactElement {
  // Level 2 of 5 lights the pips at index 0 and 1. The label gives screen readers the same
  // numbers.
  return (
    <span role="img" aria-label={`Lv.${level} / ${max}`} className="works-pips">
      {Array.from({ length: max }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the pips never change places
        <i key={index} className={index < level ? 'pip is-on' : 'pip'} />
      ))}
    </span>
  );
}

/**
 * The percentage goes into the width as it is, so callers must keep it between 0 and 100.
 */
export function FacilityGauge({ pct, color }: { pct: number; color: string }): ReactElement {
  return (
    <span className="works-gauge" aria-hidden="true">
      <i style={{ width: `${pct}%`, background: color }} />
    </span>
  );
}
