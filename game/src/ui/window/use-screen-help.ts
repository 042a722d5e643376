/*
 * Keeps whether the help of a screen is open, and records it as seen once it has been.
 */
import { useEffect, useState } from 'react';
import { logAction } from '../../app/play-log.ts';
import {
  getGuideLevel,
  isScreenHelpSeen,
  markScreenHelpSeen,
} from '../../app/preferences/interface-preferences.ts';
import type { HelpId } from '../../guide/screen-catalogue.ts';

export interface ScreenHelp {
  open: boolean;
  toggle: () => void;
}

/** With detailed guidance a screen explains itself the first time it is shown. */
export function useScreenHelp(help: HelpId | undefined): ScreenHelp {
  // Decided once, on mounting. Marking the help as seen afterwards therefore does not close it
  // again.
  const [open, setOpen] = useState(
    () => help !== undefined && getGuideLevel() === 'detailed' && !isScreenHelpSeen(help),
  );
  useEffect(() => {
    if (help && open) markScreenHelpSeen(help);
  }, [help, open]);
  const toggle = () => {
    // `open` still holds the state before the click, so opening is logged and closing is not.
    if (help && !open) logAction(`guide:help:${help}`);
    setOpen(!open);
  };
  return { open, toggle };
}
