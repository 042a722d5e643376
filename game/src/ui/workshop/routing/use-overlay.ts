import { useEffect, useRef, useState } from 'react';
import { audio } from '../../../audio/bus.ts';
import type { NavigationFocus } from '../../window/navigation-context.ts';
import type { OverlayId } from './overlay-ids.ts';

export interface OverlayState {
  id: OverlayId | null;
  focus: NavigationFocus;
  open: (id: OverlayId, focus?: NavigationFocus) => void;
  close: () => void;
}

const CLOSED = { id: null, focus: {} } as const;

/** The one screen that lies over the workshop. */
export function useOverlay(): OverlayState {
  const [shown, show] = useState<Pick<OverlayState, 'id' | 'focus'>>(CLOSED);
  const before = useRef<OverlayId | null>(null);
  const { id } = shown;
  useEffect(() => {
    const last = before.current;
    before.current = id;
    // Going from one screen to another is no opening.
    if (id && !last) audio.se(id === 'ledger' ? 'se_ledger_open' : 'se_ui_overlay_open');
    if (!id && last) audio.se('se_ui_overlay_close');
  }, [id]);
  return { ...shown, open: (next, focus = {}) => show({ id: next, focus }), close: () => show(CLOSED) };
}
