import {
  ACT_ATTRIBUTE,
  ANSWERS_SELECTOR,
  ASLEEP_ATTRIBUTE,
  CARD_SELECTOR,
  CHOSEN_SELECTOR,
  DETAILED_ATTRIBUTE,
  FIRST_ATTRIBUTE,
  GAMEPLAY_INPUT_ATTRIBUTE,
  LAYER_SELECTOR,
  ONCE_ATTRIBUTE,
  PARTS,
  QUICK_ATTRIBUTE,
  START_BAR_SELECTOR,
} from '../markers.ts';
import { type Direction, isSideways } from './direction.ts';
import { pickNearest } from './focus-geometry.ts';
import { stepAmong } from './focus-step.ts';
import {
  FOCUSABLE_SELECTOR,
  findFocusable,
  focusablesOfTopLayer,
  isCardToRead,
  isNavigable,
  isNumberField,
  isRange,
  isTextToScroll,
  isTypingTarget,
  tabsOfTopLayer,
  topLayer,
} from './layers.ts';
import { noteFocusArrival } from './press-guard.ts';
import { foremost, isAside, type Rank, rankOf } from './rank.ts';
import { readOn, scrollStep, turnAside } from './read-on.ts';

/*
 * Where the focus goes, for the keyboard and the gamepad alike:
 * - What takes the place of what had the focus takes the focus too: the text or the harmless answer that its screen
 *   marks as first, else the nearest control that neither leaves nor acts, else the place itself.
 * - On a text Enter and A do nothing. The first direction leads to the first answer.
 * - Where nothing has the focus yet, the first key only shows where it starts.
 * - Up and down go through a list to its end before they leave it. What is scrolled out of sight lies in nobody's way.
 */

const isAnswer = (control: Element): boolean => control.closest(ANSWERS_SELECTOR) !== null;

/** What the screen itself has marked. */
export const findFirst = (part: Element): HTMLElement | undefined =>
  [...part.querySelectorAll<HTMLElement>(`[${FIRST_ATTRIBUTE}]:not(:disabled)`)].find(isNavigable);

/** Where a layer shows the player to be: at what it marks, else at what is chosen in it, or whatever changes least. */
export function findStart(layer: Element): HTMLElement | undefined {
  const find = (rank: Rank) =>
    findFocusable(
      (target) =>
        rankOf(target) === rank && !isAnswer(target) && layer.contains(target) && !isTypingTarget(target),
    );
  return findFirst(layer) ?? find('chosen') ?? find('harmless') ?? find('leave');
}

/**
 * What stands in for a control that is gone or asleep: the directions go on from where that was. Where something new
 * has come in its place, they first lead into that.
 */
let standIn: { element: Element; at: DOMRectReadOnly; isNew: boolean } | null = null;

/** Texts can take it too. */
export function takeFocus(element: HTMLElement): void {
  if (!element.matches(FOCUSABLE_SELECTOR)) element.tabIndex = -1;
  element.focus({ preventScroll: true });
}

export function focusAndReveal(element: HTMLElement): void {
  takeFocus(element);
  element.scrollIntoView({ block: 'nearest', inline: 'nearest' });
}

/** Moves the focus to what the player did not steer to, though he may have asked for it. */
export function handFocus(element: HTMLElement, isAskedFor = false): void {
  focusAndReveal(element);
  noteFocusArrival(element, isAskedFor);
}

/** A text or a part of the screen that holds the focus, though there is nothing to press. */
export function findReading(): HTMLElement | null {
  const focused = document.activeElement;
  const layer = topLayer();
  const isInside = focused !== document.body && focused !== layer && layer.contains(focused);
  return isInside && focused instanceof HTMLElement && !focused.matches(FOCUSABLE_SELECTOR) ? focused : null;
}

export function moveFocus(direction: Direction): void {
  const targets = focusablesOfTopLayer();
  const reading = findReading();
  const focused = targets.find((target) => target === document.activeElement) ?? reading;
  if (!focused) {
    showStart();
    return;
  }
  if (changeValue(focused, direction) || scrollText(focused, direction)) return;
  if (direction === 'right' && chooseRow(focused)) {
    // The details of the row are there by then.
    queueMicrotask(() => stepFrom(focused, direction));
    return;
  }
  stepFrom(focused, direction);
}

/** Whoever goes over to the details means those of the row on which he stood. */
function chooseRow(row: HTMLElement): boolean {
  if (!row.matches(`[${DETAILED_ATTRIBUTE}] [aria-pressed="false"]`)) return false;
  row.click();
  return true;
}

/** Whoever presses the row that is chosen already wants to go on with it. */
export function goOnFromRow(row: HTMLElement): void {
  if (row !== document.activeElement) return;
  if (!row.closest(`[${DETAILED_ATTRIBUTE}]`)) {
    goOnToMainAct(row);
    return;
  }
  stepFrom(row, 'right');
  const reached = document.activeElement;
  if (!(reached instanceof HTMLElement)) return;
  // Past the steps that change an amount.
  if (reached.closest(`[${QUICK_ATTRIBUTE}]`)) goOnToMainAct(reached);
  else noteFocusArrival(reached, true);
}

/** Where what is chosen or typed only waits for an act beside it. */
export function goOnToMainAct(chosen: HTMLElement): void {
  const isAct = (target: Element) =>
    target !== chosen &&
    (rankOf(target) === 'main' || target.matches(`[${ONCE_ATTRIBUTE}]:not([${ACT_ATTRIBUTE}])`));
  const [act] = besideText(chosen, focusablesOfTopLayer().filter(isAct));
  if (act) handFocus(act, true);
}

function stepFrom(focused: HTMLElement, direction: Direction): void {
  const targets = focusablesOfTopLayer();
  const reading = isCardToRead(focused) ? null : findReading();
  const place = standIn?.element === focused ? standIn : null;
  const from = place?.at ?? boxOf(focused);
  const others = targets.filter((target) => target !== focused);
  const goesOn = !reading || place?.isNew === false;
  const next =
    (goesOn ? stepAmong(focused, from, others, direction) : undefined) ??
    (reading ? leaveText(reading, from, others, direction) : undefined);
  if (!(reading && next) && readOn(focused, next, direction)) return;
  if (next) focusAndReveal(findFirstOfDetails(focused, next) ?? next);
}

/** Whoever goes over from a row to its details begins with what is to be read there. */
function findFirstOfDetails(row: Element, next: Element): HTMLElement | undefined {
  const details = row.closest(`[${DETAILED_ATTRIBUTE}]`) && next.closest(PARTS.panel);
  return details && !details.contains(row) ? findFirst(details) : undefined;
}

/** To the first answer, else to what goes on from the text; to a way out only where there is nothing else. */
function leaveText(
  text: HTMLElement,
  from: DOMRectReadOnly,
  targets: readonly HTMLElement[],
  direction: Direction,
): HTMLElement | undefined {
  // Its mark stands at its beginning.
  const start = isSideways(direction) ? from : new DOMRect(from.x, from.y, 0, from.height);
  // What speaks beside the layer does not follow its texts.
  const isInside = (element: Element) => topLayer().contains(element);
  const staying = targets.filter((target) => isInside(target) === isInside(text) && !isAside(target));
  const near = besideText(text, staying);
  // Nor does it stand above them.
  const behind = near.filter((target) => direction !== 'up' && boxOf(target).bottom > from.top);
  return (
    (direction === 'left' ? findRowBeside(from) : undefined) ??
    besideText(text, targets.filter(isAnswer))[0] ??
    stepAmong(text, start, near, direction) ??
    behind[pickNearest(start, behind.map(boxOf))] ??
    stepAmong(text, start, staying, direction) ??
    stepAmong(text, start, targets, direction)
  );
}

/** Back from the details to the row that they are about. */
function findRowBeside({ left }: DOMRectReadOnly): HTMLElement | undefined {
  const rows = topLayer().querySelectorAll<HTMLElement>(`[${DETAILED_ATTRIBUTE}] [aria-pressed="true"]`);
  return [...rows].find((row) => boxOf(row).right <= left);
}

/** Those in the smallest part of the screen that the text shares with any. */
function besideText(text: Element, targets: readonly HTMLElement[]): readonly HTMLElement[] {
  for (let part: Element | null = text; part; part = part.parentElement) {
    const near = targets.filter((target) => part.contains(target));
    if (near.length > 0) return near;
  }
  return targets;
}

const boxOf = (element: Element): DOMRect => element.getBoundingClientRect();

/** Sliders and native choice lists take the directions that change them. */
function changeValue(control: HTMLElement, direction: Direction): boolean {
  if (isRange(control) && isSideways(direction)) {
    if (direction === 'left') control.stepDown();
    else control.stepUp();
    announceValue(control);
    return true;
  }
  if (control instanceof HTMLSelectElement && (direction === 'up' || direction === 'down')) {
    const step = direction === 'up' ? -1 : 1;
    let index = control.selectedIndex + step;
    while (control.options[index]?.matches(':disabled')) index += step;
    if (control.options[index]) {
      control.selectedIndex = index;
      announceValue(control);
    }
    return true;
  }
  return false;
}

function announceValue(control: HTMLElement): void {
  control.dispatchEvent(new Event('input', { bubbles: true }));
  control.dispatchEvent(new Event('change', { bubbles: true }));
}

/** A text that has the focus scrolls to its end before the focus moves on, and what is too wide does so to the side. */
function scrollText(text: HTMLElement, direction: Direction): boolean {
  if (isSideways(direction)) return turnAside(text, direction);
  if (!isTextToScroll(text)) return false;
  return scrollStep(text, direction);
}

/** What the player most likely wants here, as near to him as it can be. */
function findPrimary(targets: readonly HTMLElement[]): HTMLElement | undefined {
  const answers = targets.filter(isAnswer);
  return besideText(document.activeElement!, answers.length > 0 ? answers : foremost(targets))[0];
}

/** Within a part of the screen when one is given, and there at what it marks itself. */
export function focusPrimary(part?: HTMLElement): HTMLElement | null {
  const targets = focusablesOfTopLayer().filter((target) => (part ?? topLayer()).contains(target));
  const primary = (part && findFirst(part)) ?? findPrimary(targets);
  if (primary) focusAndReveal(primary);
  return primary ?? null;
}

export function switchTab(forward: boolean): void {
  const tabs = tabsOfTopLayer();
  if (tabs.length < 2) return;
  const current = tabs.findIndex((tab) => tab.matches(CHOSEN_SELECTOR));
  const next = current === -1 ? 0 : (current + (forward ? 1 : -1) + tabs.length) % tabs.length;
  focusAndReveal(tabs[next]!);
  tabs[next]!.click();
}

/** On a page the player starts at its main act, in a layer at nothing that a second press could regret. */
function showStart(): void {
  const layer = topLayer();
  const start = layer === document.body ? findFirst(layer) : findStart(layer);
  if (start) focusAndReveal(start);
  else focusPrimary();
}

export const findFocusedControl = (): HTMLElement | undefined =>
  focusablesOfTopLayer().find(
    (target) => target === document.activeElement && target.matches(FOCUSABLE_SELECTOR),
  );

/** Where nothing has the focus, a key only shows the start, but the gamepad presses it, unless that is a deal. */
export function activateFocused(isByPad = false): void {
  const control = findFocusedControl();
  if (control) {
    const isField =
      control instanceof HTMLInputElement && !/^(button|submit|checkbox|radio)$/.test(control.type);
    if (isNumberField(control)) goOnToMainAct(control);
    else if (!isField) control.click();
  } else if (!findReading() && isByPad) {
    const main = focusPrimary();
    if (!main?.hasAttribute(ONCE_ATTRIBUTE)) main?.click();
  } else if (!findReading()) {
    showStart();
  }
}

/** Tab goes round in the layer on top instead of leaving it. */
export function stepThrough(isBackwards: boolean): void {
  const targets = focusablesOfTopLayer().filter((target) => target.tabIndex >= 0 || isTextToScroll(target));
  const focused = document.activeElement!;
  const at = targets.indexOf(focused as HTMLElement);
  // A text has no place of its own in the order: it stands before the first control behind it.
  const behind = targets.findIndex(
    (target) => (focused.compareDocumentPosition(target) & Node.DOCUMENT_POSITION_FOLLOWING) !== 0,
  );
  const next = at === -1 ? Math.max(0, behind) - (isBackwards ? 1 : 0) : at + (isBackwards ? -1 : 1);
  const target = targets.at(next % targets.length);
  if (target) focusAndReveal(target);
}

/** A layer that only holds the focus passes it on as soon as there is something to read or to press first. */
export function focusFirstOfLayer(): void {
  const layer = document.activeElement;
  const first = layer?.matches(LAYER_SELECTOR) && layer === topLayer() ? findFirst(layer) : undefined;
  if (first) handFocus(first);
}

export interface LostFocus {
  element: Element;
  at: DOMRectReadOnly;
  /** What lay around it, from the inside out. */
  lineage: readonly Element[];
  /** The player steers by the focus and misses it. */
  isSeen: boolean;
}

export const placeOf = (element: Element, isSeen: boolean): LostFocus => ({
  element,
  isSeen,
  at: element.getBoundingClientRect(),
  lineage: ancestorsOf(element),
});

function ancestorsOf(element: Element): Element[] {
  const parent = element.parentElement;
  return parent ? [parent, ...ancestorsOf(parent)] : [];
}

/** What is left of the surroundings, in the layer on top. */
function partsInUse(lineage: readonly Element[]): HTMLElement[] {
  const layer = topLayer();
  // In a scene the directions walk the smith: only a bar that was in use keeps the focus.
  const walksIn = document.querySelector(`[${GAMEPLAY_INPUT_ATTRIBUTE}="world"]`);
  const isInUse = (part: Element) => !walksIn || (part !== walksIn && walksIn.contains(part));
  // Whoever was on a card beside the scene had come from the bar below it.
  const bar =
    lineage.some((part) => part.matches(CARD_SELECTOR)) && document.querySelector(START_BAR_SELECTOR);
  return [...lineage, ...(bar ? [bar] : [])].filter(
    (part): part is HTMLElement => part.isConnected && layer.contains(part) && isInUse(part),
  );
}

/** Where the player was beneath all layers; null once the smith walks again. */
let beneath: LostFocus | null = null;
export function noteBeneath(place: LostFocus): void {
  beneath = place;
}
export function forgetBeneath(element: Element): void {
  if (beneath?.element === element) beneath = null;
}

/**
 * To what has opened a layer, or beside it where the visit to the layer has put an end to that. One layer may have led
 * to the next: then back to where all that began.
 */
export function returnFocus(opener: LostFocus): void {
  const { element, lineage } = opener;
  const remaining = partsInUse(lineage);
  if (element.isConnected && element.matches(':disabled') && !remaining.some(findFirst)) {
    stayInPlace(opener, remaining);
    return;
  }
  const next = findAgain(opener) ?? (beneath && findAgain(beneath));
  if (!next) return;
  takeFocus(next);
  // The second of two quick presses would open the layer again, and call the next customer on the way.
  noteFocusArrival(next);
}

function findAgain({ element, at, lineage }: LostFocus): HTMLElement | undefined {
  const isThere = element instanceof HTMLElement && element.isConnected && !element.matches(':disabled');
  return isThere ? element : findReplacement(partsInUse(lineage), at);
}

/** Moves on to what now stands where the focus was; first within the part of the screen that has remained. */
export function focusReplacement({ element, at, lineage, isSeen }: LostFocus): void {
  const layer = topLayer();
  const remaining = partsInUse(lineage);
  if (!isSeen) {
    // Nothing moves under a mouse; whoever goes on by keys starts where there is something to read.
    const first = layer === document.body ? undefined : remaining.map(findFirst).find(Boolean);
    if (first) {
      takeFocus(first);
      noteFocusArrival(first);
    }
    return;
  }
  // A control that merely cannot be pressed any more keeps the player where it is.
  const next = element.isConnected ? undefined : findReplacement(remaining, at);
  if (next) handFocus(next);
  else stayInPlace({ element, at }, remaining);
}

function stayInPlace({ element, at }: Pick<LostFocus, 'element' | 'at'>, remaining: HTMLElement[]): void {
  // What has no box of its own cannot take the focus.
  // A layer without any control passes the focus on to the first one that comes.
  const place = focusablesOfTopLayer().length > 0 ? remaining.find(isNavigable) : undefined;
  const rest = place ?? topLayer();
  if (rest === document.body) return;
  standIn = { element: rest, at, isNew: !element.isConnected };
  focusAndReveal(rest);
  if (element.isConnected) showAsleep(element, rest);
}

/** As long as the part around it holds the focus in its place. */
function showAsleep(control: Element, part: Element): void {
  control.setAttribute(ASLEEP_ATTRIBUTE, '');
  part.addEventListener('focusout', () => control.removeAttribute(ASLEEP_ATTRIBUTE), { once: true });
}

function findReplacement(remaining: readonly Element[], at: DOMRectReadOnly): HTMLElement | undefined {
  const harmless = focusablesOfTopLayer().filter(
    (target) => /chosen|harmless/.test(rankOf(target)) && !isAnswer(target),
  );
  for (const part of remaining) {
    const first = findFirst(part);
    if (first) return first;
    const near = harmless.filter((target) => part.contains(target));
    if (near.length > 0) return near[pickNearest(at, near.map(boxOf))];
  }
}
