/*
 * Turns the raw state of a gamepad into directions, buttons and a scroll distance, and keeps
 * nothing between calls. The caller reads the pad each frame and hands followDirections the map of
 * held directions that the previous call returned. Without that map every held direction would
 * count as newly pressed again.
 */
import { DIRECTIONS, type Direction } from './direction.ts';

/** The standard layout. */
export const PAD_BUTTONS = { a: 0, b: 1, x: 2, lb: 4, rb: 5, start: 9 } as const;
export type PadButton = keyof typeof PAD_BUTTONS;
const PAD_CROSS: Readonly<Record<Direction, number>> = { up: 12, down: 13, left: 14, right: 15 };

const STICK_DEAD_ZONE = 0.55;
const SCROLL_DEAD_ZONE = 0.4;
export const FIRST_REPEAT_MS = 330;
export const NEXT_REPEAT_MS = 115;
const SCROLL_PX_PER_MS = 0.75;
export const LONGEST_FRAME_MS = 50;

export type PadState = Pick<Gamepad, 'axes'> & { buttons: readonly Pick<GamepadButton, 'pressed'>[] };

const isPressed = (pad: PadState, button: number): boolean => pad.buttons[button]?.pressed ?? false;

export function pressedDirections(pad: PadState): Direction[] {
  // A pad that reports no axes counts as a stick at rest, so the cross still works.
  const [x = 0, y = 0] = pad.axes;
  const stick: Readonly<Record<Direction, boolean>> = {
    up: y <= -STICK_DEAD_ZONE,
    down: y >= STICK_DEAD_ZONE,
    left: x <= -STICK_DEAD_ZONE,
    right: x >= STICK_DEAD_ZONE,
  };
  return DIRECTIONS.filter((direction) => stick[direction] || isPressed(pad, PAD_CROSS[direction]));
}

export const pressedButtons = (pad: PadState): PadButton[] =>
  (Object.keys(PAD_BUTTONS) as PadButton[]).filter((button) => isPressed(pad, PAD_BUTTONS[button]));

/** How far the right stick scrolls in one frame, in px downwards. */
export function scrollDistance(pad: PadState, frameMs: number): number {
  const tilt = pad.axes[3] ?? 0;
  // Full tilt over a 16 ms frame gives 1 * 16 * 0.75 = 12 px; a stalled frame counts as 50 ms at
  // most, so 37.5 px.
  return Math.abs(tilt) < SCROLL_DEAD_ZONE
    ? 0
    : tilt * Math.min(LONGEST_FRAME_MS, frameMs) * SCROLL_PX_PER_MS;
}

/** The held directions, each with the time at which it acts again. */
export type HeldDirections = ReadonlyMap<Direction, number>;

export interface DirectionChange {
  pressed: Direction[];
  repeated: Direction[];
  released: Direction[];
  held: HeldDirections;
}

export function followDirections(
  held: HeldDirections,
  now: number,
  down: readonly Direction[],
): DirectionChange {
  const pressed = down.filter((direction) => !held.has(direction));
  // A direction not held before falls back to infinity, so it is never pressed and repeated in one
  // call.
  const repeated = down.filter((direction) => (held.get(direction) ?? Number.POSITIVE_INFINITY) <= now);
  const released = [...held.keys()].filter((direction) => !down.includes(direction));
  const next = new Map([...held].filter(([direction]) => down.includes(direction)));
  for (const direction of pressed) next.set(direction, now + FIRST_REPEAT_MS);
  // Counted from now, not from the time that was due: pressed at 1000, due at 1330, seen at 1340,
  // next due at 1455. A late frame gives one repeat, not several.
  for (const direction of repeated) next.set(direction, now + NEXT_REPEAT_MS);
  return { pressed, repeated, released, held: next };
}
