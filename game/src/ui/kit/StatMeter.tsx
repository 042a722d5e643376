import type { ReactElement, ReactNode } from 'react';
import './StatMeter.css';

export type MeterKind = 'hp' | 'quality' | 'erosion' | 'trust' | 'fame' | 'infamy' | 'mana' | 'heat';

export interface StatMeterProps {
  kind?: MeterKind;
  value?: number;
  max?: number;
  segments?: number;
  label?: ReactNode;
  showValue?: boolean;
  /** Takes the place of the maximum behind the value. */
  unit?: string;
}

function litSegments(value: number, max: number, segments: number): number {
  const ratio = max > 0 ? Math.min(1, Math.max(0, value / max)) : 0;
  return Math.round(ratio * segments);
}

export function StatMeter({
  kind = 'hp',
  value = 0,
  max = 100,
  segments = 10,
  label,
  showValue = true,
  unit,
}: StatMeterProps): ReactElement {
  const lit = litSegments(value, max, segments);
  return (
    <div className={`stat-meter meter-${kind}`}>
      {(label || showValue) && (
        <div className="stat-meter__head">
          {label && <span className="stat-meter__label">{label}</span>}
          {showValue && (
            <span className="stat-meter__value">{`${Math.round(value) || 0}${unit ?? `/${max}`}`}</span>
          )}
        </div>
      )}
      <div className="stat-meter__track">
        {Array.from({ length: segments }, (_, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the cells never change places
          <i key={index} className={index < lit ? 'seg is-on' : 'seg'} />
        ))}
      </div>
    </div>
  );
}
