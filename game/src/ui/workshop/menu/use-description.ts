import { type FocusEvent, useEffect, useRef, useState } from 'react';
import type { ScreenId, TimeActionId } from '../../../guide/screen-catalogue.ts';

/** What the description box explains. */
export type DescriptionTarget = { place: ScreenId; isInBar?: true } | { time: TimeActionId };

export const HOVER_DESCRIPTION_DELAY_MS = 600;

const nameOf = (target: DescriptionTarget): string =>
  'place' in target ? target.place : `time.${target.time}`;

export interface DescriptionBindings {
  onPointerEnter: () => void;
  onPointerLeave: () => void;
  onFocus: (event: FocusEvent) => void;
  onBlur: () => void;
}

export interface Descriptions {
  target: DescriptionTarget | null;
  bind: (target: DescriptionTarget) => DescriptionBindings;
}

/** A resting pointer explains a control after a moment, the keyboard's focus at once. */
export function useDescriptions(situation: string): Descriptions {
  const [target, setTarget] = useState<DescriptionTarget | null>(null);
  const pending = useRef<ReturnType<typeof setTimeout>>(undefined);
  const clear = (left: DescriptionTarget) =>
    setTarget((shown) => (shown && nameOf(shown) === nameOf(left) ? null : shown));

  // biome-ignore lint/correctness/useExhaustiveDependencies: in another situation the controls mean something else
  useEffect(() => {
    setTarget(null);
    return () => clearTimeout(pending.current);
  }, [situation]);

  return {
    target,
    bind: (described) => ({
      onPointerEnter() {
        clearTimeout(pending.current);
        pending.current = setTimeout(() => setTarget(described), HOVER_DESCRIPTION_DELAY_MS);
      },
      onPointerLeave() {
        clearTimeout(pending.current);
        clear(described);
      },
      onFocus({ target: element }) {
        if (element.matches(':focus-visible, [data-input-mode="gamepad"] :focus')) setTarget(described);
      },
      onBlur: () => clear(described),
    }),
  };
}
