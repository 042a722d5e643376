import { LAYER_SELECTOR, ONCE_ATTRIBUTE, QUICK_ATTRIBUTE } from '../markers.ts';
import { FOCUSABLE_SELECTOR, isRange, isTypingTarget } from './layers.ts';

/** Nobody reads a button, decides and presses it in less time. */
export const TOO_SOON_MS = 400;
/** Whoever turns pages briskly clicks three times a second. What is quicker is a double click. */
export const BRISK_MS = 300;
/** What is slower may be one too, for a slow hand. */
export const DOUBLE_CLICK_MS = 500;
/** A busy page shows late what a click did: the next one is meant for it only if the hand could have seen it. */
const SEEN_MS = 100;
/** Two presses in less time never spend twice. A key needs no aim, and is soon pressed once too often. */
export const DOUBLE_DEAL_MS = { pointer: 450, key: 1000 };
/** A hand that rests on the mouse still trembles. */
const REST_PX = 6;
/** The browser tells soon after scrolling what now lies under the pointer. */
const SCROLLED_MS = 500;
const POINTER_EVENTS = ['pointerover', 'pointermove'] as const;
const PRESS_KEYS = ['Enter', ' ', 'z', 'Z'];

const PRESSED_SELECTOR = `${FOCUSABLE_SELECTOR}, ${LAYER_SELECTOR}`;
/** What spends at each press, and a fold that the second press would close. */
const ONCE_SELECTOR = `[${ONCE_ATTRIBUTE}], [aria-expanded], summary`;
const UNREPEATED_SELECTOR = `${ONCE_SELECTOR}, [aria-pressed]`;
const pressedBy = (target: EventTarget | null): Element | null =>
  target instanceof Element ? target.closest(PRESSED_SELECTOR) : null;

/** What has come to the player, instead of the player to it. */
interface Arrival {
  control: Element | null;
  time: number;
}
let focused: Arrival = { control: null, time: Number.NEGATIVE_INFINITY };

/** Nothing else changes what lies under a pointer at rest, except for styles, which change on every frame. */
const CHANGES: MutationObserverInit = {
  childList: true,
  subtree: true,
  attributeFilter: ['disabled', 'class', 'open', 'hidden'],
};

/** The hand still means the button that was there before, and what now has its place may end or spend something. */
const HABIT_MS = 600;

/** To be called when the focus moves to a control without being steered there. */
export function noteFocusArrival(control: Element, isAskedFor = false): void {
  const isGrave = !isAskedFor && control.hasAttribute(ONCE_ATTRIBUTE);
  const arrival = { control, time: Number.POSITIVE_INFINITY };
  focused = arrival;
  // Nobody has seen it before the frame that shows it.
  requestAnimationFrame(() =>
    setTimeout(() => {
      arrival.time = performance.now() + (isGrave ? HABIT_MS : 0);
    }),
  );
}

/** By then the player has seen where the focus is. */
const HANDED_MS = 600;
export const wasHandedFocus = (control: Element): boolean =>
  focused.control === control && performance.now() - focused.time < HANDED_MS;

const ignore = (event: Event) => {
  event.preventDefault();
  event.stopImmediatePropagation();
};

/** "Next" in place of "Next" is nothing new. */
const isAlike = (one: Element | null, other: Element | null): boolean =>
  one === other || (one !== null && one.textContent === other?.textContent);

/** Held down, it goes on counting. */
export const countsOn = (target: Element | null): boolean => target?.closest(`[${QUICK_ATTRIBUTE}]`) != null;

const wantsQuickPresses = (target: Element): boolean =>
  isRange(target) || isTypingTarget(target) || countsOn(target);

/**
 * Many people double-click everything, and mean one press. The first click answers at once; the next ones of a quick
 * series at the same place do nothing, except on what is made for quick presses, such as the steps of an amount.
 * Nor does anything answer that has just come to the player: under the resting pointer, or by being handed the focus.
 * A key that is held down presses once.
 */
export function guardPresses(): () => void {
  let pointer: { x: number; y: number } | null = null;
  let underPointer: Arrival = { control: null, time: Number.NEGATIVE_INFINITY };
  let spent = { control: null as Element | null, time: Number.NEGATIVE_INFINITY };
  /** Until then every click at the same place belongs to the last one that counted. */
  let seriesEnd = 0;
  let pressedAt = 0;
  let countedAt = Number.NEGATIVE_INFINITY;
  let isIgnored = false;
  let scrolledAt = Number.NEGATIVE_INFINITY;
  const noteArrival = (target: EventTarget | null) => {
    const control = pressedBy(target);
    if (!isAlike(control, underPointer.control)) underPointer = { control, time: performance.now() };
    else underPointer.control = control;
  };

  const followPointer = ({ type, clientX: x, clientY: y, target }: PointerEvent) => {
    const isResting = pointer !== null && Math.hypot(x - pointer.x, y - pointer.y) < REST_PX;
    if (!isResting) {
      pointer = { x, y };
      seriesEnd = 0;
      countedAt = Number.NEGATIVE_INFINITY;
    }
    // Whoever scrolls brings a control there on purpose.
    if (!isResting || performance.now() - scrolledAt < SCROLLED_MS) {
      underPointer = { control: pressedBy(target), time: Number.NEGATIVE_INFINITY };
    } else if (type === 'pointerover') {
      noteArrival(target);
    }
  };
  const noteScroll = () => {
    scrolledAt = performance.now();
  };
  const changes = new MutationObserver(() => {
    if (pointer) noteArrival(document.elementFromPoint(pointer.x, pointer.y));
  });

  const isMeant = (control: Element | null, time: number, arrival: Arrival, doubleDealMs: number) =>
    control === null ||
    ((arrival.control !== control || time - arrival.time >= TOO_SOON_MS) &&
      (spent.control !== control || time - spent.time >= doubleDealMs));

  /** Decides for the whole press, so that an ignored one does not even take the focus. */
  const judgePointer = (event: PointerEvent) => {
    followPointer(event);
    // A busy page hears of a press late: what counts is when the hand made it.
    pressedAt = event.timeStamp;
    const isSecond = pressedAt < seriesEnd && !wantsQuickPresses(event.target as Element);
    isIgnored =
      event.button === 0 &&
      (isSecond || !isMeant(pressedBy(event.target), pressedAt, underPointer, DOUBLE_DEAL_MS.pointer));
    if (isIgnored) event.stopImmediatePropagation();
  };
  const judgeMouse = (event: MouseEvent) => {
    // The second click of a slow double click is meant neither for what has appeared in between, nor for another deal,
    // nor to undo the first. On a busy page it may come at any time, but the browser has counted it.
    const isSecond = event.detail === 2 || event.timeStamp - countedAt < DOUBLE_CLICK_MS;
    if (event.button === 0 && isSecond && !wantsQuickPresses(event.target as Element)) {
      const control = pressedBy(event.target);
      isIgnored ||= underPointer.time > countedAt || control?.matches(UNREPEATED_SELECTOR) === true;
    }
    if (isIgnored) ignore(event);
  };
  const press = (event: MouseEvent) => {
    const control = pressedBy(event.target);
    const isByKey = event.detail === 0;
    if (isByKey ? !isMeant(control, event.timeStamp, focused, DOUBLE_DEAL_MS.key) : isIgnored) {
      ignore(event);
      return;
    }
    if (control?.matches(ONCE_SELECTOR)) spent = { control, time: event.timeStamp };
    if (!isByKey && (event as PointerEvent).pointerType !== 'touch') beginSeries();
  };
  const beginSeries = () => {
    countedAt = pressedAt;
    const shortest = pressedAt + BRISK_MS;
    seriesEnd = Number.POSITIVE_INFINITY;
    // Behind the frame that shows what the click did.
    requestAnimationFrame(() =>
      setTimeout(() => {
        if (seriesEnd > 0) seriesEnd = Math.max(shortest, performance.now() + SEEN_MS);
      }),
    );
  };
  const hold = (event: KeyboardEvent) => {
    const focus = document.activeElement;
    if (!event.repeat || !PRESS_KEYS.includes(event.key) || isTypingTarget(focus) || countsOn(focus)) return;
    ignore(event);
  };

  changes.observe(document.body, CHANGES);
  for (const kind of POINTER_EVENTS) window.addEventListener(kind, followPointer, true);
  window.addEventListener('wheel', noteScroll, { capture: true, passive: true });
  window.addEventListener('pointerdown', judgePointer, true);
  window.addEventListener('mousedown', judgeMouse, true);
  window.addEventListener('click', press, true);
  window.addEventListener('keydown', hold, true);
  return () => {
    changes.disconnect();
    for (const kind of POINTER_EVENTS) window.removeEventListener(kind, followPointer, true);
    window.removeEventListener('wheel', noteScroll, true);
    window.removeEventListener('pointerdown', judgePointer, true);
    window.removeEventListener('mousedown', judgeMouse, true);
    window.removeEventListener('click', press, true);
    window.removeEventListener('keydown', hold, true);
  };
}
