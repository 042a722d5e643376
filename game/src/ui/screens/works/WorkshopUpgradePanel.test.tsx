/*
 * Plays the works through to their end with ample gold and fame, and checks at each round that an
 * effect announced before the upgrade stands in the panel's text after it.
 */
import { renderToStaticMarkup } from 'react-dom/server';
import { expect, it } from 'vitest';
import { GameProvider } from '../../../app/GameProvider.tsx';
import type { FacilityId } from '../../../core/rules/balance/workshop.ts';
import { startGame } from '../../../core/session/start-game.ts';
import { WorkshopUpgradePanel } from './WorkshopUpgradePanel.tsx';

it('says of each work, once it is done, what it had announced', () => {
  const game = startGame({ worldSeed: 1, initialGold: 1e10 });
  const { craft } = game;
  craft.setReputation(1e6);
  // The trade network tells of its grade in other words.
  while (craft.investInMarket().ok);
  const read = () => {
    const markup = renderToStaticMarkup(
      <GameProvider game={game}>
        <WorkshopUpgradePanel onClose={() => {}} />
      </GameProvider>,
    );
    // Takes what follows the wide colon up to the next tag. Static markup puts no comments between
    // neighbouring texts, so mark, label and effect read as one run.
    const announced = [...markup.matchAll(/▸ [^<：]*：([^<]+)/g)].map(([, effect]) => effect!);
    // Announcements are cut out, or the promise of the next step could pass for the effect of this
    // one.
    return { announced, now: markup.replace(/▸ [^<]+/g, '') };
  };

  let { announced } = read();
  // Without this, a pattern that matched nothing would skip the loop and pass.
  expect(announced.length).toBeGreaterThan(3);
  while (announced.length > 0) {
    for (const { facilityId } of craft.getFacilities()) craft.upgradeFacility(facilityId as FacilityId);
    craft.investMasterForge();
    const after = read();
    expect(announced.filter((effect) => !after.now.includes(effect))).toEqual([]);
    announced = after.announced;
  }
});
