/*
 * Checks the status bar of a new game as static markup, and the way play time is written.
 */
import { renderToStaticMarkup } from 'react-dom/server';
import { beforeEach, expect, it, vi } from 'vitest';
import { startGame } from '../../core/session/start-game.ts';
import { setLocale } from '../../i18n/locale.ts';
import { playTimeText } from './PlayTimeClock.tsx';
import { ResourceHud } from './ResourceHud.tsx';

beforeEach(() => setLocale('ja'));

it("shows the player's standing", () => {
  const game = startGame({ worldSeed: 1 });
  const draw = () => renderToStaticMarkup(<ResourceHud game={game} />);
  expect(draw()).toContain('title="資金 28,000 G"');
  expect(draw()).toContain('>Lv.1<');
  const tree = game.getSkillTree();
  // The spy still calls the real method until a return value is set, so the spread copies the real
  // bundle and changes the bonus alone.
  vi.spyOn(tree, 'getBundle').mockReturnValue({ ...tree.getBundle(), appraisalEyeBonus: 2 });
  expect(draw()).toContain('>Lv.1(+2)<');
});

// The cases cover zero, a fraction just below the hour, and hours with three digits.
it.each([
  [0, '0:00:00'],
  [3599.9, '0:59:59'],
  [360_061, '100:01:01'],
])('writes %d seconds of play as %s', (seconds, text) => {
  expect(playTimeText(seconds)).toBe(text);
});
