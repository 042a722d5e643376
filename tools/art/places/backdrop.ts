import { type Picture, strip } from '../kit/image.ts';
import { illuminate, type Mood, Scene } from '../kit/light.ts';

/** Paints one scene and says how it is lit. Scenes that move get a frame from 0 to 7. */
export type Backdrop = (c: Scene, frame: number) => Mood;

/** `rise` lifts the scene by so many rows: the sky gives way, and the subject stands above the text of a story. */
export function still(backdrop: Backdrop, frame = 0, rise = 0): Picture {
  const c = new Scene(320, 180 + rise);
  const whole = illuminate(c, backdrop(c, frame));
  return rise ? whole.crop(0, rise, 320, 180) : whole;
}
export const moving = (backdrop: Backdrop, frames: number): Picture =>
  strip(Array.from({ length: frames }, (_, f) => still(backdrop, f)));
