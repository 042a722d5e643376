import type { LoopKey, SpriteKey } from './sprite-key.ts';

/** Addresses are relative to the page; `npm run art` makes the files. */
const FOLDER = 'assets/sprites/';
export const picture = (key: SpriteKey): string => `${FOLDER}${key}.png`;
export const animatedPicture = (key: LoopKey): string => `${FOLDER}${key}.gif`;
export const swordPicture = (name: string): string => `${FOLDER}swords/${name}.png`;

/** A looping sheet whose frames lie side by side in one row. */
export interface SpriteAnimation {
  name: string;
  sheet: string;
  frameWidth: number;
  frameHeight: number;
  frames: number;
  fps: number;
}
export const spriteAnimation = (
  name: string,
  sheet: string,
  frameWidth: number,
  frameHeight: number,
  frames: number,
  fps: number,
): SpriteAnimation => ({ name, sheet, frameWidth, frameHeight, frames, fps });
