import type { DetailsHTMLAttributes } from 'react';
import {
  type CounterSection,
  isCounterSectionOpen,
  setCounterSectionOpen,
} from '../../../../app/preferences/interface-preferences.ts';

/** For the `details` element of a folding section: it opens as the player left it. */
export const counterSectionProps = (section: CounterSection): DetailsHTMLAttributes<HTMLDetailsElement> => ({
  open: isCounterSectionOpen(section),
  onToggle: ({ currentTarget: { open } }) => {
    if (open !== isCounterSectionOpen(section)) setCounterSectionOpen(section, open);
  },
});
