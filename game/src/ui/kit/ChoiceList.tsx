import { type ReactElement, type ReactNode, useEffect, useRef, useState } from 'react';
import { audio } from '../../audio/bus.ts';
import { classNames } from './class-names.ts';
import { useEscapeClose } from './escape-stack.ts';
import { openNear, watchOutside } from './place-near.ts';
import './ChoiceList.css';

export interface Choice<Id extends string | number> {
  id: Id;
  label: ReactNode;
  /** Explains it under the pointer. */
  title?: string;
  disabled?: boolean;
}

export interface ChoiceListProps<Id extends string | number> {
  /** What is chosen here. */
  label: string;
  options: readonly Choice<Id>[];
  value: Id;
  onChange: (id: Id) => void;
  disabled?: boolean;
  className?: string;
}

/** Stands in for the browser's own list, which keeps the directions to itself and so traps a gamepad. */
export function ChoiceList<Id extends string | number>({
  label,
  options,
  value,
  onChange,
  disabled,
  className,
}: ChoiceListProps<Id>): ReactElement {
  const [isOpen, setOpen] = useState(false);
  const button = useRef<HTMLButtonElement>(null);
  const list = useRef<HTMLDivElement>(null);
  const close = () => setOpen(false);
  useEscapeClose(close, isOpen);

  useEffect(() => {
    const opener = button.current;
    const popup = list.current;
    if (!isOpen || !opener || !popup) return;
    popup.style.minWidth = `${opener.offsetWidth}px`;
    openNear(opener, popup);
    const chosen =
      popup.querySelector<HTMLElement>('.is-selected:enabled') ?? popup.querySelector('button:enabled');
    chosen?.focus();
    const stopWatching = watchOutside([opener, popup], () => setOpen(false));
    return () => {
      stopWatching();
      opener.focus({ preventScroll: true });
    };
  }, [isOpen]);

  const choose = (id: Id) => {
    audio.se('se_ui_click');
    close();
    if (id !== value) onChange(id);
  };
  return (
    <>
      <button
        ref={button}
        type="button"
        title={label}
        disabled={disabled}
        aria-haspopup="listbox"
        aria-expanded={isOpen}
        className={classNames('px-select', className)}
        onClick={() => {
          audio.se('se_ui_click');
          setOpen(!isOpen);
        }}
      >
        {options.find(({ id }) => id === value)?.label}
      </button>
      {isOpen && (
        <div ref={list} role="listbox" aria-label={label} popover="manual" className="choice-list on-wood">
          {options.map((option) => (
            <button
              key={option.id}
              type="button"
              role="option"
              aria-selected={option.id === value}
              disabled={option.disabled}
              className={classNames('choice-list__option', option.id === value && 'is-selected')}
              onClick={() => choose(option.id)}
            >
              {option.label}
            </button>
          ))}
        </div>
      )}
    </>
  );
}
