import { type ComponentType, createContext } from 'react';
import type { HelpId } from '../../guide/screen-catalogue.ts';
import type { TourId } from '../../guide/tours/tours.ts';

/** How the guide explains the screen in a window. The guide itself is made of windows, so it hands its parts in here. */
export interface WindowGuide {
  Help: ComponentType<{ id: HelpId; onClose: () => void }>;
  Tour: ComponentType<{ id: TourId }>;
}

export const WindowGuideContext = createContext<WindowGuide | null>(null);
