import { clamp } from '../../core/rules/numbers.ts';
import { readSetting, readSwitch, writeSetting, writeSwitch } from './stored-text.ts';

export const STORY_SPEED_KEY = 'thv.story.speed.v1';
export const STORY_AUTO_KEY = 'thv.story.auto.v1';
export const REDUCE_MOTION_KEY = 'thv.story.reduceMotion.v1';

/** Milliseconds for each step of the typing; 0 shows the text at once. */
export const DEFAULT_STORY_SPEED = 22;
export const MAX_STORY_SPEED = 80;

export function getStoryTextSpeed(): number {
  const speed = Number(readSetting(STORY_SPEED_KEY) ?? DEFAULT_STORY_SPEED);
  return Number.isFinite(speed) ? clamp(speed, 0, MAX_STORY_SPEED) : DEFAULT_STORY_SPEED;
}
export const setStoryTextSpeed = (speed: number): void =>
  writeSetting(STORY_SPEED_KEY, String(clamp(Math.round(speed), 0, MAX_STORY_SPEED)));

export const getStoryAutoAdvance = (): boolean => readSwitch(STORY_AUTO_KEY);
export const setStoryAutoAdvance = (on: boolean): void => writeSwitch(STORY_AUTO_KEY, on);

export const getReduceMotion = (): boolean => readSwitch(REDUCE_MOTION_KEY);
export function setReduceMotion(on: boolean): void {
  writeSwitch(REDUCE_MOTION_KEY, on);
  applyMotionPref();
}
/** The style sheets read the player's wish from the root element. */
export function applyMotionPref(): void {
  if (typeof document !== 'undefined') {
    document.documentElement.toggleAttribute('data-reduced-motion', getReduceMotion());
  }
}

/** The player's own wish, or that of the operating system. */
export function prefersReducedMotion(): boolean {
  if (getReduceMotion()) return true;
  return typeof matchMedia === 'function' && matchMedia('(prefers-reduced-motion: reduce)').matches;
}
