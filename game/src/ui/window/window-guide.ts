import { type ComponentType, createContext } from 'react';
import type { HelpId } from '../../guide/screen-help.ts';

/** A tour of a whole screen, or of one of the things that are done there. */
export type TourId =
  HelpId | `counter.${'talk' | 'sell' | 'ask'}` | `showcase.${'room' | 'placement' | 'pricing'}`;

/** How the guide explains the screen in a window. The guide itself is made of windows, so it hands its parts in here. */
export interface WindowGuide {
  Help: ComponentType<{ id: HelpId; onClose: () => void }>;
  Tour: ComponentType<{ id: TourId }>;
}

export const WindowGuideContext = createContext<WindowGuide | null>(null);
