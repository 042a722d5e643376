import { ESCAPE_STACK } from '../kit/escape-stack.ts';
import { canScroll } from '../kit/more-below.ts';
import { PARTS, START_BAR_SELECTOR } from '../markers.ts';
import { ARROW_KEYS, type Direction } from './direction.ts';
import { activateFocused, findFocusedControl, focusPrimary, moveFocus, switchTab } from './focus.ts';
import {
  followDirections,
  type HeldDirections,
  LONGEST_FRAME_MS,
  type PadButton,
  type PadState,
  pressedButtons,
  pressedDirections,
  scrollDistance,
} from './gamepad-reading.ts';
import { sendSyntheticKey, setInputMode, typeKey } from './input-mode.ts';
import { isControlFocused, isWorldInputMode, topLayer } from './layers.ts';

/** In a scene the pad steers the smith, until the player has gone over to the controls around it. */
const isWalking = (): boolean => isWorldInputMode() && !isControlFocused();

function pressButton(button: PadButton): void {
  switch (button) {
    case 'a':
      if (findFocusedControl()) activateFocused();
      else typeKey('Enter');
      break;
    case 'x':
      typeKey(' ');
      break;
    case 'lb':
    case 'rb':
      switchTab(button === 'rb');
      break;
    case 'b':
      goBack();
      break;
    case 'start':
      if (isWorldInputMode()) leaveScene();
      else goBack();
      break;
  }
}

/** From the controls around a scene to the smith, once no card speaks there any more. */
function goBack(): void {
  const isBeside = isWorldInputMode() && isControlFocused() && ESCAPE_STACK.length === 0;
  if (isBeside) (document.activeElement as HTMLElement).blur();
  else typeKey('Escape');
}

/** To the main act below the scene, and from there back to the smith; a scene without any is left for good. */
function leaveScene(): void {
  const bar = document.querySelector<HTMLElement>(START_BAR_SELECTOR);
  const before = document.activeElement;
  if (!bar) typeKey('Escape');
  else if (focusPrimary(bar) === before) goBack();
}

function scroll(distance: number): void {
  if (distance !== 0) findScrolled().scrollBy({ top: distance, behavior: 'instant' });
}

/** The list or text that has the focus, else the main part of the layer. */
function findScrolled(): Element {
  const layer = topLayer();
  if (layer === document.body) return document.scrollingElement ?? layer;
  const inside = [...layer.querySelectorAll(`${PARTS.main}, ${PARTS.scroller}`)].filter(canScroll);
  return (
    inside.findLast((element) => element.contains(document.activeElement)) ??
    inside.find((element) => element.matches(PARTS.main)) ??
    inside[0] ??
    layer
  );
}

/**
 * While nobody listens for gamepads, the browser stops reading them each time that any listener leaves the window, and
 * the page waits for it to stop and to begin again: at every screen that opens.
 */
const KEEP_READING = ['gamepadconnected', () => {}] as const;

/** Reads the first gamepad on every frame until it is stopped. */
export function followGamepad(): () => void {
  if (!navigator.getGamepads) return () => {};
  let heldDirections: HeldDirections = new Map();
  let heldButtons: readonly PadButton[] = [];
  /** Counts only what has been drawn: a page that stalls holds no button down. */
  let clock = 0;
  let lastFrame = performance.now();
  let frame = requestAnimationFrame(poll);
  window.addEventListener(...KEEP_READING);

  function poll(now: number): void {
    const pad = navigator.getGamepads().find((found) => found?.connected);
    if (pad) {
      const frameMs = Math.min(LONGEST_FRAME_MS, now - lastFrame);
      clock += frameMs;
      readPad(pad, clock, frameMs);
      lastFrame = now;
    } else {
      releaseAll();
    }
    frame = requestAnimationFrame(poll);
  }

  function readPad(pad: PadState, now: number, frameMs: number): void {
    const isWalkingNow = isWalking();
    const change = followDirections(heldDirections, now, pressedDirections(pad));
    heldDirections = change.held;
    const act = (direction: Direction) =>
      isWalkingNow ? sendSyntheticKey('keydown', ARROW_KEYS[direction]) : moveFocus(direction);
    if (!isWalkingNow) change.repeated.forEach(act);
    if (change.pressed.length > 0) setInputMode('gamepad');
    change.pressed.forEach(act);
    for (const direction of change.released) sendSyntheticKey('keyup', ARROW_KEYS[direction]);

    const buttons = pressedButtons(pad);
    const fresh = buttons.filter((button) => !heldButtons.includes(button));
    heldButtons = buttons;
    if (fresh.length > 0) setInputMode('gamepad');
    fresh.forEach(pressButton);
    scroll(scrollDistance(pad, frameMs));
  }

  function releaseAll(): void {
    for (const direction of heldDirections.keys()) sendSyntheticKey('keyup', ARROW_KEYS[direction]);
    heldDirections = new Map();
    heldButtons = [];
  }

  return () => {
    cancelAnimationFrame(frame);
    window.removeEventListener(...KEEP_READING);
    releaseAll();
  };
}
