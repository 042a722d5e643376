/*
 * Checks that the button for reloading works only when the active slot holds the very game that
 * has ended, using real slots on a test storage.
 */
import { renderToStaticMarkup } from 'react-dom/server';
import { expect, it } from 'vitest';
import { createNewGame } from '../../app/journeys/new-game.ts';
import { isInActiveSlot, saveToSlot, setActiveSlot } from '../../app/saves/slots.ts';
import { withPageStorage } from '../../app/test-storage.ts';
import { setLocale } from '../../i18n/locale.ts';
import { GameOverScreen } from './GameOverScreen.tsx';

withPageStorage();

it('offers the last save only where this very play has one', () => {
  setLocale('ja');
  const game = createNewGame({ worldSeed: 1 });
  const canReload = () => {
    const shown = renderToStaticMarkup(
      <GameOverScreen
        reason=""
        loanDueDay={0}
        canReload={isInActiveSlot(game)}
        onReload={() => {}}
        onTitle={() => {}}
      />,
    );
    // The lookahead may not pass another `<button`, so the match is the opening tag of the button
    // with this label and not that of the title button before it.
    const button = /<button[^>]*>(?=(?:(?!<button).)*最後のセーブからやり直す)/.exec(shown)?.[0];
    expect(button).toBeDefined();
    return !button?.includes('disabled=""');
  };
  expect(canReload()).toBe(false);
  // Another game in the active slot is not enough; the button opens up once this game is saved
  // there.
  saveToSlot(createNewGame({ worldSeed: 2 }), 2);
  setActiveSlot(2);
  expect(canReload()).toBe(false);
  saveToSlot(game, 2);
  expect(canReload()).toBe(true);
});
