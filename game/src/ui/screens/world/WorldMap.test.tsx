/*
 * Plays a test shop until a war breaks out, sets both powers by hand and checks that the rendered
 * world map names the sides with those powers.
 */
import { renderToStaticMarkup } from 'react-dom/server';
import { expect, it } from 'vitest';
import { GameProvider } from '../../../app/GameProvider.tsx';
import { openTestShop } from '../../../core/counter/test-counter.ts';
import { WorldMap } from './WorldMap.tsx';

it('tells of a war how strong each side is', () => {
  const game = openTestShop();
  // The day must move on before each tick, as the loop ends only when a tick brings a war.
  while (!game.isAtWar()) {
    game.craft.currentDay += 1;
    game.tickWar();
  }
  const { factionA, factionB } = game.getWarInfo()!;
  game.war.setPower(factionA, 210);
  game.war.setPower(factionB, 90);
  const shown = renderToStaticMarkup(
    <GameProvider game={game}>
      <WorldMap onClose={() => {}} />
    </GameProvider>,
  );
  // Removing the tags joins the texts of neighbouring elements, so 力 follows the second name
  // without a space.
  expect(shown.replace(/<[^>]+>/g, '')).toContain(`${factionA} vs ${factionB}力 210\u00a0対 90`);
});
