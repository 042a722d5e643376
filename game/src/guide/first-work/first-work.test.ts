/*
 * Runs the first work against a real game session and against altered copies of its facts. The
 * session tests check that steps advance with marks and deeds; the altered facts reach counter and
 * stock situations without playing up to them.
 */
import { beforeEach, expect, it } from 'vitest';
import { startGame } from '../../core/session/start-game.ts';
import { addSword } from '../../core/world/errands/test-errand-shop.ts';
import { setLocale } from '../../i18n/locale.ts';
import { FIRST_WORK_MARKS, setTutorialEnabled } from '../tutorial-marks.ts';
import { currentFirstWorkStep, firstWorkReadMark } from './current-step.ts';
import { collectFirstWorkFacts, type FirstWorkFacts } from './facts.ts';
import { firstSwordStatus, markFirstSwordDisplayed } from './first-sword.ts';
import { counterCoachTargets, FIRST_WORK_STEPS, smithThoughtText } from './steps.ts';

beforeEach(() => setLocale('ja'));

function startTutorial() {
  const game = startGame({ worldSeed: 3 });
  game.setGuideMark(FIRST_WORK_MARKS.started);
  return game;
}

it('leads from the forge to the open shop by what is really done', () => {
  const game = startTutorial();
  // Evaluated anew on each call, so it shows the effect of the line before it.
  const currentId = () => currentFirstWorkStep(game)?.step.id;
  expect(currentId()).toBe('welcome');
  game.setGuideMark(firstWorkReadMark('welcome'));
  expect(currentId()).toBe('forge');
  // One sword in the forge is enough for the forge step; it need not be finished.
  game.craft.startForging(1);
  expect(currentId()).toBe('open');
  game.beginDay();
  expect(currentId()).toBe('talk');
  setTutorialEnabled(game, false);
  expect(currentId()).toBeUndefined();
  setTutorialEnabled(game, true);
  expect(currentId()).toBe('talk');
});

it('takes one sale for proof of all the work before it', () => {
  const game = startTutorial();
  // Only the sales figure is altered, so the steps can pass through nothing but the sale.
  const facts = { ...collectFirstWorkFacts(game), sales: 1 };
  // The welcome step is passed by its read mark alone, and a sale does not skip it.
  expect(currentFirstWorkStep(game, facts)?.index).toBe(0);
  game.setGuideMark(firstWorkReadMark('welcome'));
  expect(currentFirstWorkStep(game, facts)?.step.id).toBe('finish');
  game.setGuideMark(firstWorkReadMark('finish'));
  expect(currentFirstWorkStep(game, facts)).toBeNull();
});

it('points to what the counter can do now', () => {
  const facts = collectFirstWorkFacts(startTutorial());
  const at = (change: Partial<FirstWorkFacts>) => counterCoachTargets({ ...facts, ...change });
  expect(at({ dayOpen: false })).toEqual(['openShop']);
  // A customer at the counter outweighs the count of visitors to come, even when that is 0.
  expect(at({ dayOpen: true, customer: true, remaining: 0 })[0]).toBe('counter');
  expect(at({ dayOpen: true, customer: false, remaining: 2 })[0]).toBe('nextCustomer');
  expect(at({ dayOpen: true, customer: false, remaining: 0 })).toEqual(['closeShop']);

  const sell = FIRST_WORK_STEPS.find(({ id }) => id === 'sell')!;
  // With nothing saleable, a sword kept on display leads to the showcase; without one the way
  // leads back to the forge.
  expect(sell.go?.({ ...facts, saleable: 0, kept: 1 })).toBe('showcase');
  expect(sell.go?.({ ...facts, saleable: 0, kept: 0 })).toBe('forge');
  expect(sell.go?.({ ...facts, saleable: 1, dayOpen: false })).toBeNull();
  expect(smithThoughtText('wait', { ...facts, forgeSoonest: '1ヶ月' })).toContain('あと1ヶ月。');
});

it('remembers that the first sword was on display, even when another hangs there now', () => {
  const game = startTutorial();
  expect(firstSwordStatus(game)).toEqual({ first: null, displayed: false });
  const [first, second] = [addSword(game), addSword(game)] as const;
  // The later sword hangs first: the mark must not be set, since the status looks at the lowest
  // SwordID.
  game.craft.displaySword(1, second);
  markFirstSwordDisplayed(game);
  expect(firstSwordStatus(game)).toMatchObject({ first: { SwordID: first }, displayed: false });
  game.craft.removeFromDisplay(1);
  game.craft.displaySword(1, first);
  markFirstSwordDisplayed(game);
  game.craft.removeFromDisplay(1);
  // The slot is empty again, so only the mark can make this true.
  expect(firstSwordStatus(game).displayed).toBe(true);
});
