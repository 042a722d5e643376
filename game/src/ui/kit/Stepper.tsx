import type { ReactElement, ReactNode } from 'react';
import { PixelButton } from './PixelButton.tsx';

export interface StepperProps {
  /** What is counted. */
  label: string;
  value: number;
  min?: number;
  max?: number;
  step?: number;
  onChange: (value: number) => void;
  /** Shown in place of the bare number. */
  children?: ReactNode;
}

export function Stepper({
  label,
  value,
  min = 0,
  max = Number.POSITIVE_INFINITY,
  step = 1,
  onChange,
  children = value,
}: StepperProps): ReactElement {
  return (
    // biome-ignore lint/a11y/useSemanticElements: a field set would bring a frame and a legend of its own
    <div role="group" aria-label={label} className="stepper" data-quick>
      <PixelButton
        variant="wood"
        size="sm"
        disabled={value <= min}
        onClick={() => onChange(Math.max(min, value - step))}
      >
        −
      </PixelButton>
      <output>{children}</output>
      <PixelButton
        variant="wood"
        size="sm"
        disabled={value >= max}
        onClick={() => onChange(Math.min(max, value + step))}
      >
        ＋
      </PixelButton>
    </div>
  );
}
