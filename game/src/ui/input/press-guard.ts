import { LAYER_SELECTOR, ONCE_ATTRIBUTE } from '../markers.ts';
import { FOCUSABLE_SELECTOR, isTypingTarget } from './layers.ts';

/** Nobody reads a button, decides and presses it in less time. */
const TOO_SOON_MS = 400;
/** Two presses in less time are one decision. */
const DOUBLE_PRESS_MS = 450;
/** A hand that rests on the mouse still trembles. */
const REST_PX = 4;
/** The browser tells soon after scrolling what now lies under the pointer. */
const SCROLLED_MS = 500;
const POINTER_EVENTS = ['pointerover', 'pointermove', 'pointerdown'] as const;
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

/** Nothing else changes what lies under a pointer at rest, except for styles, which change on every frame. */
const CHANGES: MutationObserverInit = {
  childList: true,
  subtree: true,
  attributeFilter: ['disabled', 'class', 'open', 'hidden'],
};

/** To be called when the focus moves to a control without being steered there. */
export function noteFocusArrival(control: Element): void {
  focused = { control, time: performance.now() };
}

/**
 * The second press of a double click is meant for what was there before, and must not land on what took its place:
 * a control that has just come under the resting pointer, or that was just handed the focus, does not answer yet.
 * What was there already answers at once, unless each press spends something. A key that is held down presses once.
 */
export function guardPresses(): () => void {
  let pointer: { x: number; y: number } | null = null;
  let underPointer: Arrival = { control: null, time: 0 };
  let spent = { control: null as Element | null, time: 0 };
  const isAgain = (control: Element, time: number) =>
    spent.control === control && time - spent.time < DOUBLE_PRESS_MS;
  const isTooSoon = (arrival: Arrival, control: Element, time: number) =>
    arrival.control === control && time - arrival.time < TOO_SOON_MS;

  let scrolledAt = Number.NEGATIVE_INFINITY;
  const notePointed = (target: EventTarget | null, time: number) => {
    const control = pressedBy(target);
    if (control !== underPointer.control) underPointer = { control, time };
  };

  const followPointer = ({ type, clientX: x, clientY: y, target }: PointerEvent) => {
    const isResting = pointer !== null && Math.hypot(x - pointer.x, y - pointer.y) < REST_PX;
    if (!isResting) pointer = { x, y };
    const now = performance.now();
    // Whoever scrolls brings a control there on purpose.
    if (!isResting || now - scrolledAt < SCROLLED_MS) notePointed(target, 0);
    else if (type === 'pointerover') notePointed(target, now);
  };
  const noteScroll = () => {
    scrolledAt = performance.now();
  };
  const changes = new MutationObserver(() => {
    if (pointer) notePointed(document.elementFromPoint(pointer.x, pointer.y), performance.now());
  });
  const press = (event: MouseEvent) => {
    const control = pressedBy(event.target);
    const arrival = event.detail === 0 ? focused : underPointer;
    // A page that is busy hears of a press late: what counts is when the hand made it.
    const time = event.timeStamp;
    if (!control) return;
    if (isTooSoon(arrival, control, time) || isAgain(control, time)) {
      event.preventDefault();
      event.stopImmediatePropagation();
    } else if (control.hasAttribute(ONCE_ATTRIBUTE)) {
      spent = { control, time };
    }
  };
  const hold = (event: KeyboardEvent) => {
    if (!event.repeat || !PRESS_KEYS.includes(event.key) || isTypingTarget(document.activeElement)) return;
    event.preventDefault();
    event.stopImmediatePropagation();
  };

  changes.observe(document.body, CHANGES);
  for (const kind of POINTER_EVENTS) window.addEventListener(kind, followPointer, true);
  window.addEventListener('wheel', noteScroll, { capture: true, passive: true });
  window.addEventListener('click', press, true);
  window.addEventListener('keydown', hold, true);
  return () => {
    changes.disconnect();
    for (const kind of POINTER_EVENTS) window.removeEventListener(kind, followPointer, true);
    window.removeEventListener('wheel', noteScroll, true);
    window.removeEventListener('click', press, true);
    window.removeEventListener('keydown', hold, true);
  };
}
