import type { WindowGuide } from '../window/window-guide.ts';
import { ScreenHelpBox } from './help/ScreenHelpBox.tsx';
import { ScreenTour } from './tour/use-screen-tour.tsx';

/** What the guide lends to every window. */
export const WINDOW_GUIDE_PARTS: WindowGuide = { Help: ScreenHelpBox, Tour: ScreenTour };
