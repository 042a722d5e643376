import { type Picture, strip } from '../kit/image.ts';
import { illuminate, type Mood, Scene } from '../kit/light.ts';

/** Paints one scene and says how it is lit. Scenes that move get a frame from 0 to 7. */
export type Backdrop = (c: Scene, frame: number) => Mood;

export function still(backdrop: Backdrop, frame = 0): Picture {
  const c = new Scene();
  return illuminate(c, backdrop(c, frame));
}
export const moving = (backdrop: Backdrop, frames: number): Picture =>
  strip(Array.from({ length: frames }, (_, f) => still(backdrop, f)));
