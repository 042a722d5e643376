import type { ReactElement } from 'react';
import { audio } from '../../audio/bus.ts';
import type { Choice } from './ChoiceList.tsx';
import { classNames } from './class-names.ts';

export interface ChipFilterProps<Id extends string | number> {
  label: string;
  options: readonly Choice<Id>[];
  value: Id;
  onChange: (id: Id) => void;
}

/** One of a few, all in sight. */
export function ChipFilter<Id extends string | number>({
  label,
  options,
  value,
  onChange,
}: ChipFilterProps<Id>): ReactElement {
  return (
    // biome-ignore lint/a11y/useSemanticElements: a field set would bring a frame and a legend of its own
    <div role="group" aria-label={label} className="segments">
      {options.map((option) => (
        <button
          key={option.id}
          type="button"
          title={option.title}
          disabled={option.disabled}
          aria-pressed={option.id === value}
          className={classNames('chip', option.id === value && 'is-active')}
          onClick={() => {
            audio.se('se_ui_click');
            onChange(option.id);
          }}
        >
          {option.label}
        </button>
      ))}
    </div>
  );
}
