/*
 * Shows the prospects of an errand and the button that asks for it, in one form for an unknown
 * find and another for a named material. Neither form keeps state: the terms and `hasAsked` come
 * from the parent, and changes go back through callbacks. For a named material each change of
 * terms makes `readErrand` work out the reward and chances again, so the figures shown are those
 * that will be asked for.
 */
import type { ReactElement } from 'react';
import { useGameView } from '../../../../app/use-game.ts';
import { formatFutureSpan } from '../../../../core/rules/date-text.ts';
import type { CustomerId } from '../../../../core/rules/ids.ts';
import type { CounterCommissionOffer } from '../../../../core/world/errands/commissions/counter-errands.ts';
import type { DiscoveryPreview } from '../../../../core/world/errands/discovery/discovery.ts';
import { RawText } from '../../../../i18n/raw-text.ts';
import { formatGold } from '../../../kit/numbers.ts';
import { PixelButton } from '../../../kit/PixelButton.tsx';
import { Stepper } from '../../../kit/Stepper.tsx';
import { chanceClass } from '../../parts/tones.ts';
import { readErrand } from './ask-view.ts';

/**
 * Limits only the stepper here; `readErrand` takes whatever quantity it is given.
 */
const MOST_UNITS = 5;
/**
 * Spread straight into the stepper, so the keys must match its props. Steps of 25 from −50 pass
 * through 0, which keeps the fair reward within reach.
 */
const REWARD_PERCENT = { min: -50, max: 200, step: 25 } as const;
/** From so many percent on, the way is called dangerous. */
const DEADLY_FROM = 15;

interface DiscoveryDetailProps {
  preview: DiscoveryPreview;
  /**
   * Disables the button and changes its label; it does not say whether the customer agreed.
   */
  hasAsked: boolean;
  onAsk: () => void;
}

/**
 * Has no steppers, because neither the amount nor the price is fixed beforehand.
 */
export function DiscoveryDetail({ preview, hasAsked, onAsk }: DiscoveryDetailProps): ReactElement {
  // All but the request chance are bounds and are worded so: the find chances as "at least", the
  // death chance as "at most", the days as the earliest. What will be found is not settled, so
  // exact figures would promise too much.
  const { requestChance, minUnknownFindChance, minFindChance, earliestDays, maxDeathChance } = preview;
  return (
    <>
      <div className="errand__read scroll">
        <p className="commission-pick">
          <b>面白い未知素材を探してもらう</b>
        </p>
        <p className="soft">
          品名は指定しない。未知素材が見つからなければ、知っている素材を持ち帰ることも、手ぶらで戻ることもある。代金は持ち込み時に交渉する。
        </p>
        <dl className="facts commission-summary">
          <dt>{'引き受ける見込み '}</dt>
          <dd className={`num ${chanceClass(requestChance)}`}>{requestChance}%</dd>
          <dt>未知素材を持って戻る見込み</dt>
          <dd className={chanceClass(minUnknownFindChance)}>
            <span className="num">{minUnknownFindChance}</span>%以上
          </dd>
          <dt>早くて</dt>
          <dd>
            <RawText text={formatFutureSpan(earliestDays)} />
          </dd>
          <dt>{'命を落とす確率 '}</dt>
          <dd>
            <span className="num">{maxDeathChance}</span>%以下
          </dd>
          <dt>素材を持って戻る見込み</dt>
          <dd className={chanceClass(minFindChance)}>
            <span className="num">{minFindChance}</span>%以上
          </dd>
        </dl>
      </div>
      <PixelButton variant="gold" disabled={hasAsked} onClick={onAsk}>
        {hasAsked ? '頼んだ' : 'この場で頼む'}
      </PixelButton>
    </>
  );
}

/** How much is asked for, and how far the reward is above or below what is fair. */
export interface ErrandTerms {
  quantity: number;
  /**
   * Zero is the fair reward: with 400 gold as fair, 25 means 500 and −50 means 200.
   */
  rewardPercent: number;
}
/**
 * One shared object serves as the starting value, so terms must be replaced by a copy and not
 * changed in place.
 */
export const FAIR_TERMS: ErrandTerms = { quantity: 1, rewardPercent: 0 };

interface ErrandDetailProps {
  customerId: CustomerId;
  offer: CounterCommissionOffer;
  terms: ErrandTerms;
  /**
   * Takes the complete new terms. Each stepper copies the old ones and replaces a single field, so
   * that the other setting is kept.
   */
  onTerms: (terms: ErrandTerms) => void;
  hasAsked: boolean;
  /**
   * The reward is in gold, not in percent.
   */
  onAsk: (materialId: number, quantity: number, reward: number) => void;
}

/**
 * The button is disabled once asked, when the chance is 0 or less, and while the ground is closed.
 * Choosing a closed ground still shows its figures, with the reason above them.
 */
export function ErrandDetail(props: ErrandDetailProps): ReactElement {
  const { customerId, offer, terms, onTerms, hasAsked, onAsk } = props;
  const { quantity, rewardPercent } = terms;
  // More than one companion brings a warning that the ground cannot be entered alone.
  // `groundYield` is a fraction of the full yield: 0.6 is shown as 60%, and from 1 on the notice
  // is left out.
  const { materialId, groundOpen, companions, groundYield } = offer;
  // Each argument of the reading is also in the dependency list; one left out could leave old
  // figures beside new terms. `deathChance` is in percent: 15 is shown as an 85% chance to return
  // and is the first value marked as bad.
  const { fairReward, reward, chance, deathChance, leadDays } = useGameView(
    (game) => readErrand(game, customerId, materialId, quantity, rewardPercent),
    [customerId, materialId, quantity, rewardPercent],
  );
  return (
    <>
      <div className="errand__read scroll">
        <p className="commission-pick">
          <b>{offer.materialName}</b>{' '}
          <span className={`ground is-${offer.familiarity}`}>{offer.groundName}</span>{' '}
          <span className="soft">{offer.familiarityLabel}</span>
        </p>
        <p className="soft">{offer.groundNote}</p>
        {!groundOpen && <p className="bad">{`いまは入れない — ${offer.groundShutReason}`}</p>}
        {companions > 1 && <p className="warn">{`一人では入れない地（支度は${companions}人ぶん）`}</p>}
        {groundYield < 1 && (
          <p className="warn">
            {`掘りすぎて出が落ちている（いまの出 ${Math.round(groundYield * 100)}%）— 寝かせれば戻る`}
          </p>
        )}
        <dl className="facts commission-summary">
          <dt>{'受けてくれる見込み '}</dt>
          <dd className={`num ${chanceClass(chance)}`}>{chance}%</dd>
          <dt>早くて</dt>
          <dd>
            <RawText text={formatFutureSpan(leadDays)} />
          </dd>
          <dt>{'生きて帰る見込み '}</dt>
          <dd className={deathChance >= DEADLY_FROM ? 'bad' : undefined}>
            {100 - deathChance}%{' '}
            <span>
              {'（命を落とす '}
              {deathChance}%{'）'}
            </span>
          </dd>
        </dl>
        <p className="soft">生還したら指定の素材を持参する。受諾の確率は帰還の確率とは別。</p>
      </div>
      <div className="errand__terms">
        <div className="errand__term">
          <span className="soft">数量</span>
          <Stepper
            label="数量"
            value={quantity}
            min={1}
            max={MOST_UNITS}
            onChange={(units) => onTerms({ ...terms, quantity: units })}
          />
        </div>
        <div className="errand__term">
          <span className="soft">報酬</span>
          <Stepper
            label="報酬"
            value={rewardPercent}
            {...REWARD_PERCENT}
            onChange={(percent) => onTerms({ ...terms, rewardPercent: percent })}
          >
            {formatGold(reward)}
          </Stepper>
        </div>
      </div>
      <div className="errand__ask">
        <span className="soft">
          {'（妥当額 '}
          {formatGold(fairReward)}
          {'）'}
        </span>
        <PixelButton
          variant="gold"
          disabled={hasAsked || chance <= 0 || !groundOpen}
          onClick={() => onAsk(materialId, quantity, reward)}
        >
          {hasAsked ? '頼んだ' : 'この場で頼む'}
        </PixelButton>
      </div>
    </>
  );
}
