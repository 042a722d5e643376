import { canScroll } from '../kit/more-below.ts';
import { START_BAR_SELECTOR } from '../markers.ts';
import { ARROW_KEYS, type Direction } from './direction.ts';
import { activateFocused, findFocusedControl, focusPrimary, moveFocus, switchTab } from './focus.ts';
import {
  followDirections,
  type HeldDirections,
  type PadButton,
  type PadState,
  pressedButtons,
  pressedDirections,
  scrollDistance,
} from './gamepad-reading.ts';
import { sendSyntheticKey, setInputMode, typeKey } from './input-mode.ts';
import { FOCUSABLE_SELECTOR, isNavigable, isWorldInputMode, SCROLLER_SELECTOR, topLayer } from './layers.ts';

const MAIN_PARTS = '.overlay__content, .dialog__body, .story-log__body';

/** In a scene the pad steers the smith, until the player has gone over to the controls around it. */
function isControlFocused(): boolean {
  const focused = document.activeElement;
  return (
    focused !== null &&
    focused !== document.body &&
    focused.matches(FOCUSABLE_SELECTOR) &&
    isNavigable(focused)
  );
}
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
      if (isWalking()) leaveScene();
      else goBack();
      break;
  }
}

function goBack(): void {
  if (isWorldInputMode() && isControlFocused()) (document.activeElement as HTMLElement).blur();
  else typeKey('Escape');
}

/** From the smith to the controls around the scene; a scene without any is left for good. */
function leaveScene(): void {
  const bar = document.querySelector<HTMLElement>(START_BAR_SELECTOR);
  if (bar) focusPrimary(bar);
  else typeKey('Escape');
}

function scroll(distance: number): void {
  if (distance !== 0) findScrolled().scrollBy({ top: distance, behavior: 'instant' });
}

/** The list or text that has the focus, else the main part of the layer. */
function findScrolled(): Element {
  const layer = topLayer();
  if (layer === document.body) return document.scrollingElement ?? layer;
  const inside = [...layer.querySelectorAll(`${MAIN_PARTS}, ${SCROLLER_SELECTOR}`)].filter(canScroll);
  return (
    inside.findLast((element) => element.contains(document.activeElement)) ??
    inside.find((element) => element.matches(MAIN_PARTS)) ??
    inside[0] ??
    layer
  );
}

/** Reads the first gamepad on every frame until it is stopped. */
export function followGamepad(): () => void {
  if (!navigator.getGamepads) return () => {};
  let heldDirections: HeldDirections = new Map();
  let heldButtons: readonly PadButton[] = [];
  let lastFrame = performance.now();
  let frame = requestAnimationFrame(poll);

  function poll(now: number): void {
    const pad = navigator.getGamepads().find((found) => found?.connected);
    if (pad) {
      readPad(pad, now);
      lastFrame = now;
    } else {
      releaseAll();
    }
    frame = requestAnimationFrame(poll);
  }

  function readPad(pad: PadState, now: number): void {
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
    scroll(scrollDistance(pad, now - lastFrame));
  }

  function releaseAll(): void {
    for (const direction of heldDirections.keys()) sendSyntheticKey('keyup', ARROW_KEYS[direction]);
    heldDirections = new Map();
    heldButtons = [];
  }

  return () => {
    cancelAnimationFrame(frame);
    releaseAll();
  };
}
