/*
 * Sums up the state of the forge below the window: free slots, smithing level and experience, and
 * condition with its quality penalty. Once the expansion feature is open, a button for enlarging
 * the forge joins it. That button pays through one of two upgrade calls, depending on whether the
 * forge is found among the facilities, and refreshes the game after a success so that the figures
 * follow.
 */
import type { ReactElement } from 'react';
import { useGame, useGameView } from '../../../app/use-game.ts';
import { audio } from '../../../audio/bus.ts';
import { isFeatureOpen } from '../../../guide/features.ts';
import { translate } from '../../../i18n/translate.ts';
import { formatGold } from '../../kit/numbers.ts';
import { PixelButton } from '../../kit/PixelButton.tsx';

/** How many blades the forge still takes, and how it is. */
export function ForgeFooter(): ReactElement {
  const { game } = useGame();
  // Experience is rounded down, so 9.8 of 10 reads as 9 and never looks like a level already
  // reached. The free slots are worked out below: 3 slots with 2 jobs show 1 / 3.
  const forge = useGameView(({ craft }) => ({
    slots: craft.getMaxConcurrentForges(),
    jobs: craft.getActiveForgeCount(),
    skill: craft.getCraftingSkill(),
    xp: Math.floor(craft.getCraftXp()),
    next: craft.getCraftXpForNextLevel(),
    condition: craft.getForgeCondition(),
    max: craft.getMaxForgeCondition(),
    penalty: craft.getForgeConditionQualityPenalty(),
  }));
  return (
    <>
      <span>
        <span>製作枠の空き</span> <b className="num">{`${forge.slots - forge.jobs} / ${forge.slots}`}</b>
        ・鍛冶 Lv.<b className="num">{forge.skill}</b>
        <span className="muted">{translate('（経験 {xp}/{next}）', { xp: forge.xp, next: forge.next })}</span>
      </span>
      <span className={forge.penalty < 0 ? 'bad' : undefined}>
        {translate('炉の状態 {condition}/{max}', { condition: forge.condition, max: forge.max })}
        {forge.penalty < 0 && translate('（品質{penalty}・要修復）', { penalty: forge.penalty })}
      </span>
      {isFeatureOpen(game, 'expansion') && <ForgeExpansion />}
    </>
  );
}

function ForgeExpansion(): ReactElement {
  const { game, refresh, pushToast } = useGame();
  const { craft } = game;
  // Three results matter further down: no such facility, a facility with a next step, and one
  // without a next step, which is fully built.
  const facility = useGameView(() => craft.getFacilities().find(({ facilityId }) => facilityId === 'forge'));
  const next = facility?.next;

  const succeed = (message: string) => {
    audio.se('se_forge_upgrade');
    pushToast(message, 'good');
    refresh();
  };
  const expand = () => {
    // With a next step the facility upgrade does the work and its own message is shown for success
    // and failure alike. The return keeps the plain upgrade below from running as well.
    if (next) {
      const { ok, message } = craft.upgradeFacility('forge');
      if (ok) succeed(message);
      else pushToast(message, 'bad');
      return;
    }
    // The cost is read before the attempt, so the failure message names the price that was
    // refused. The number of forges in the success message is read afterwards and already includes
    // the upgrade.
    const cost = craft.getForgeUpgradeCost();
    if (craft.upgradeForge()) succeed(`工房を拡張した（同時鍛冶数 ${craft.getMaxConcurrentForges()}）`);
    else pushToast(`資金不足（拡張費 ${formatGold(cost)}）`, 'bad');
  };

  // This return has to stay below the hooks, which React needs to be called in the same order on
  // each render.
  if (facility && !next) return <span className="tag tag--good forge-expansion">炉は極致</span>;
  const cost = next?.costGold ?? craft.getForgeUpgradeCost();
  const label = next
    ? `${translate(next.actionLabel)}（${formatGold(cost)}）`
    : translate('工房拡張（{cost}）', { cost: formatGold(cost) });
  return (
    <PixelButton once variant="gold" size="sm" className="forge-expansion" onClick={expand}>
      {label}
    </PixelButton>
  );
}
