import type { ReactElement, ReactNode } from 'react';
import { PixelButton } from './PixelButton.tsx';
import './SettingRow.css';

export interface SwitchRowProps {
  label: ReactNode;
  note?: ReactNode;
  isOn: boolean;
  disabled?: boolean;
  onToggle?: (on: boolean) => void;
}

export function SwitchRow({ label, note, isOn, disabled, onToggle }: SwitchRowProps): ReactElement {
  return (
    <div className="setting">
      <div className="setting__text">
        <span>{label}</span>
        {note && <p className="muted">{note}</p>}
      </div>
      <PixelButton
        size="sm"
        variant={isOn ? 'gold' : 'wood'}
        disabled={disabled}
        aria-pressed={isOn}
        className="setting__switch"
        onClick={() => onToggle?.(!isOn)}
      >
        {isOn ? 'オン' : 'オフ'}
      </PixelButton>
    </div>
  );
}

export interface SliderRowProps {
  label: string;
  /** For screen readers, when the shown label is not clear by itself. */
  spokenLabel?: string;
  value: number;
  shown: ReactNode;
  max: number;
  step: number;
  onChange: (value: number) => void;
  onRelease?: () => void;
}

export function SliderRow(props: SliderRowProps): ReactElement {
  const { label, spokenLabel = label, value, shown, max, step, onChange, onRelease } = props;
  return (
    <div className="setting setting--slider">
      <span className="setting__text">{label}</span>
      <output className="num">{shown}</output>
      <input
        type="range"
        className="px-range"
        aria-label={spokenLabel}
        min={0}
        max={max}
        step={step}
        value={value}
        onChange={(event) => onChange(Number(event.target.value))}
        onPointerUp={onRelease}
      />
    </div>
  );
}

export function ActionRow({
  label,
  note,
  children,
}: {
  label: ReactNode;
  note?: ReactNode;
  children: ReactNode;
}): ReactElement {
  return (
    <div className="setting">
      <div className="setting__text">
        <span>{label}</span>
        {note}
      </div>
      {children}
    </div>
  );
}
