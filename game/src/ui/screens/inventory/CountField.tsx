import type { ReactElement } from 'react';
import { PixelButton } from '../../kit/PixelButton.tsx';

export interface CountFieldProps {
  /** What is counted, for those who do not see the field. */
  label: string;
  lessLabel?: string;
  moreLabel?: string;
  /** As it was typed. */
  text: string;
  max: number;
  onChange: (text: string) => void;
  autoFocus?: boolean;
}

/** A number to type or to change by one. Nothing can be stepped from what is no number. */
export function CountField({
  label,
  lessLabel,
  moreLabel,
  text,
  max,
  onChange,
  autoFocus,
}: CountFieldProps): ReactElement {
  const count = Number(text);
  const isCount = text !== '' && Number.isSafeInteger(count);
  return (
    // biome-ignore lint/a11y/useSemanticElements: a field set would bring a frame and a legend of its own
    <div role="group" aria-label={label} className="stepper count-field" data-quick>
      <PixelButton
        variant="wood"
        size="sm"
        aria-label={lessLabel}
        disabled={!isCount || count <= 1}
        onClick={() => onChange(`${count - 1}`)}
      >
        −
      </PixelButton>
      <input
        type="number"
        inputMode="numeric"
        min={1}
        max={max}
        step={1}
        aria-label={label}
        className="px-input num"
        value={text}
        // biome-ignore lint/a11y/noAutofocus: the field appears where the player has just pressed
        autoFocus={autoFocus}
        onChange={(event) => onChange(event.target.value)}
      />
      <PixelButton
        variant="wood"
        size="sm"
        aria-label={moreLabel}
        disabled={!isCount || count >= max}
        onClick={() => onChange(`${count + 1}`)}
      >
        ＋
      </PixelButton>
    </div>
  );
}
