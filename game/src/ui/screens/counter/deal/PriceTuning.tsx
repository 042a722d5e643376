/*
 * Shows the price of the sword on the deal and lets the smith change it by four step buttons, a
 * slider or one press that matches the customer's estimate. Every change goes through
 * `setCustomPrice` and then `refresh`, so the price shown is read anew from the game and no copy
 * is held here. A displayed sword without a trade proposal gets only its tag, with no controls.
 */
import type { ReactElement } from 'react';
import { useGame } from '../../../../app/use-game.ts';
import { audio } from '../../../../audio/bus.ts';
import { formatGold } from '../../../kit/numbers.ts';
import { PixelButton } from '../../../kit/PixelButton.tsx';
import type { DealView } from './deal-view.ts';
import { priceStep, sliderRange } from './pricing.ts';

/**
 * The order matters: the first two stand left of the price and the rest right of it, split by
 * `slice(0, 2)` and `slice(2)`.
 */
const STEPS = [
  { label: '−10%', fraction: 0.1, sign: -1 },
  { label: '－', fraction: 0.01, sign: -1 },
  { label: '＋', fraction: 0.01, sign: 1 },
  { label: '＋10%', fraction: 0.1, sign: 1 },
] as const;

/** The price in large letters, and what moves it. Swords on display are sold at their tag. */
export function PriceTuning({ deal }: { deal: DealView }): ReactElement {
  const { game, refresh } = useGame();
  const { sword, terms, isDisplayed, proposal, isPriceLocked } = deal;
  const { price } = terms;
  // The range follows the sword's value, not its price, so a price may lie beyond `max`; the
  // slider then rests at its end while the large figure stays exact.
  const { max, step } = sliderRange(deal.value);
  const setPrice = (next: number) => {
    // Whole gold, never below zero: a price of 50 lowered by the least step of 100 gives −50 and
    // is stored as 0.
    game.craft.setCustomPrice(sword.SwordID, Math.max(0, Math.round(next)));
    refresh();
  };
  if (isDisplayed && !proposal) {
    return (
      <div className="deal-head">
        <span className="soft">値札</span>
        <b className="big num">{formatGold(price)}</b>
      </div>
    );
  }

  const stepButton = ({ label, fraction, sign }: (typeof STEPS)[number]) => (
    <PixelButton
      key={label}
      variant="wood"
      size="sm"
      quiet
      disabled={isPriceLocked}
      onClick={() => {
        audio.se('se_price_tune');
        // At 5000 the outer buttons move the price by 500 and the inner ones by 100, since
        // `priceStep` never goes under 100.
        setPrice(price + sign * priceStep(price, fraction));
      }}
    >
      {label}
    </PixelButton>
  );
  return (
    <>
      <div className="deal-head" data-quick>
        {STEPS.slice(0, 2).map(stepButton)}
        <output className="big num">{formatGold(price)}</output>
        {STEPS.slice(2).map(stepButton)}
      </div>
      <div className="deal-fine">
        {!isPriceLocked && (
          <input
            type="range"
            className="px-range"
            aria-label="売値"
            min={0}
            max={max}
            step={step}
            value={Math.min(price, max)}
            onChange={(event) => setPrice(Number(event.target.value))}
          />
        )}
        {/* Whoever has read which sword it is comes here first. */}
        <span data-answers>
          <MatchEstimateButton deal={deal} />
        </span>
      </div>
    </>
  );
}

/** Takes the low end of what the customer would pay. */
function MatchEstimateButton({ deal }: { deal: DealView }): ReactElement | null {
  const { game, refresh } = useGame();
  const { sword, readout, isDisplayed, proposal, isPriceLocked } = deal;
  // Without a readout there is no estimate to match, so the button is left out altogether instead
  // of being disabled.
  if (!readout || (isDisplayed && !proposal)) return null;
  return (
    <PixelButton
      variant="ghost"
      size="sm"
      quiet
      disabled={isPriceLocked}
      onClick={() => {
        audio.se('se_price_tune');
        game.craft.setCustomPrice(sword.SwordID, readout.wtpLow);
        refresh();
      }}
    >
      見立てに合わせる
    </PixelButton>
  );
}
