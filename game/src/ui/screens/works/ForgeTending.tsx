/*
 * Shows the state of the forge and offers up to three repairs: enough to lift the quality penalty,
 * a small fixed amount, or all of it. Condition, penalty and prices are read from the craft on
 * each render, and the choice of buttons follows from those prices. A click repairs first, then
 * hands the result to the function from useWorks along with a sound.
 */
import type { ReactElement } from 'react';
import { useGame } from '../../../app/use-game.ts';
import { clamp } from '../../../core/rules/numbers.ts';
import { FACILITY_ICONS } from '../../assets/index.ts';
import { formatGold } from '../../kit/numbers.ts';
import { PixelButton } from '../../kit/PixelButton.tsx';
import { PixelImage } from '../../kit/PixelImage.tsx';
import { FacilityGauge } from './FacilityCard.tsx';
import { useWorks } from './use-works.ts';

/**
 * Kept from high to low, because the first entry whose limit is reached wins: 45 percent passes
 * over 60 and takes the amber of 30. The last entry must start at 0 so that a colour is found for
 * the lowest gauge.
 */
const GAUGE_COLOURS = [
  { from: 60, color: '#6ac06a' },
  { from: 30, color: '#d6a94a' },
  { from: 0, color: '#d05a4a' },
];
/**
 * In percent, and the same limit at which the gauge turns red, so picture and bar change together.
 */
const BROKEN_BELOW = 30;
/**
 * In points of condition, not percent. The button's label spells out the ten, so the two must
 * change together.
 */
const SMALL_REPAIR = 10;

export function ForgeTending(): ReactElement {
  const { craft } = useGame().game;
  const finish = useWorks();
  const condition = craft.getForgeCondition();
  const max = craft.getMaxForgeCondition();
  const penalty = craft.getForgeConditionQualityPenalty();
  // Rounded before it is compared: 149 of 500 is 29.8 percent, becomes 30, and still shows the
  // whole forge with an amber bar.
  const pct = clamp(Math.round((condition / max) * 100), 0, 100);
  const fullCost = craft.getForgeRepairCost();
  const smallCost = craft.getForgeRepairCost(SMALL_REPAIR);
  const recovery = craft.getForgeRecoveryPoints();
  const recoveryCost = craft.getForgeRepairCost(recovery);

  // Without points the repair is a full one. Gold equal to the cost is enough to enable the
  // button.
  const repairButton = (variant: 'gold' | 'wood', label: string, cost: number, points?: number) => (
    <PixelButton
      once
      variant={variant}
      size="sm"
      quiet
      disabled={craft.getPlayerGold() < cost}
      onClick={() => finish(craft.repairForge(points), 'se_coin_upkeep')}
    >
      {label}
    </PixelButton>
  );
  // A full cost of zero or less means nothing to repair, and one disabled button stands in for the
  // rest. The ten-point repair appears only while it is cheaper than the full one, so the two
  // never offer the same price.
  return (
    <div className="works-upkeep">
      <PixelImage src={FACILITY_ICONS.forge[pct < BROKEN_BELOW ? 'broken' : 'icon']} size={32} />
      <b>炉の手入れ</b>
      <span className="works-upkeep__state">
        <FacilityGauge pct={pct} color={GAUGE_COLOURS.find(({ from }) => pct >= from)!.color} />
        <span className={penalty < 0 ? 'bad' : 'good'}>
          {penalty < 0 ? `${condition} / ${max}（品質 ${penalty}）` : `${condition} / ${max}（良好）`}
        </span>
      </span>
      <span className="works-upkeep__acts">
        {fullCost <= 0 ? (
          <PixelButton variant="gold" size="sm" disabled>
            炉は良好
          </PixelButton>
        ) : (
          <>
            {recovery > 0 &&
              repairButton('gold', `品質低下を解消（${formatGold(recoveryCost)}）`, recoveryCost, recovery)}
            {smallCost < fullCost &&
              repairButton('wood', `10点修復（${formatGold(smallCost)}）`, smallCost, SMALL_REPAIR)}
            {repairButton('wood', `全快（${formatGold(fullCost)}）`, fullCost)}
          </>
        )}
      </span>
    </div>
  );
}
