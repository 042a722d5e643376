import type { Picture } from './kit/image.ts';

/** Paints one picture or one whole sheet. */
export type Painter = () => Picture;
/** Painters by picture key, and the source file whose imports decide when they must paint again. */
export interface PainterGroup {
  source: string;
  painters: Record<string, Painter>;
}
