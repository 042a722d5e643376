import { LAYER_SELECTOR } from '../markers.ts';
import { FOCUSABLE_SELECTOR, isTypingTarget } from './layers.ts';

/** Nobody reads a button, decides and presses it in less time. */
const TOO_SOON_MS = 400;
/** A hand that rests on the mouse still trembles. */
const REST_PX = 4;
const PRESS_KEYS = ['Enter', ' ', 'z', 'Z'];

const PRESSED_SELECTOR = `${FOCUSABLE_SELECTOR}, ${LAYER_SELECTOR}`;
const pressedBy = (target: EventTarget | null): Element | null =>
  target instanceof Element ? target.closest(PRESSED_SELECTOR) : null;

/** What has come to the player, instead of the player to it. */
interface Arrival {
  control: Element | null;
  time: number;
}
let focused: Arrival = { control: null, time: 0 };

/** To be called when the focus moves to a control without being steered there. */
export function noteFocusArrival(control: Element): void {
  focused = { control, time: performance.now() };
}

/**
 * The second press of a double click is meant for what was there before, and must not land on what took its place:
 * a control that has just come under the resting pointer, or that was just handed the focus, does not answer yet.
 * What was there already answers at once. A key that is held down presses once.
 */
export function guardPresses(): () => void {
  let pointer: { x: number; y: number } | null = null;
  let underPointer: Arrival = { control: null, time: 0 };
  const isTooSoon = (arrival: Arrival, control: Element, time: number) =>
    arrival.control === control && time - arrival.time < TOO_SOON_MS;

  const followPointer = ({ clientX: x, clientY: y, target }: PointerEvent) => {
    if (pointer && Math.hypot(x - pointer.x, y - pointer.y) < REST_PX) return;
    pointer = { x, y };
    const control = pressedBy(target);
    if (control !== underPointer.control) underPointer = { control, time: 0 };
  };
  const changes = new MutationObserver(() => {
    if (!pointer) return;
    const control = pressedBy(document.elementFromPoint(pointer.x, pointer.y));
    if (control !== underPointer.control) underPointer = { control, time: performance.now() };
  });
  const press = (event: MouseEvent) => {
    const control = pressedBy(event.target);
    const arrival = event.detail === 0 ? focused : underPointer;
    // A page that is busy hears of a press late: what counts is when the hand made it.
    if (!control || !isTooSoon(arrival, control, event.timeStamp)) return;
    event.preventDefault();
    event.stopImmediatePropagation();
  };
  const hold = (event: KeyboardEvent) => {
    if (!event.repeat || !PRESS_KEYS.includes(event.key) || isTypingTarget(document.activeElement)) return;
    event.preventDefault();
    event.stopImmediatePropagation();
  };

  changes.observe(document.body, { childList: true, subtree: true });
  window.addEventListener('pointermove', followPointer, true);
  window.addEventListener('pointerdown', followPointer, true);
  window.addEventListener('click', press, true);
  window.addEventListener('keydown', hold, true);
  return () => {
    changes.disconnect();
    window.removeEventListener('pointermove', followPointer, true);
    window.removeEventListener('pointerdown', followPointer, true);
    window.removeEventListener('click', press, true);
    window.removeEventListener('keydown', hold, true);
  };
}
