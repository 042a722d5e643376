/*
 * Lets the smith ask the customer for an unknown find or for a named material, with the choices on
 * one side and the details of the chosen one on the other. `readAsk` says what may be asked; the
 * choice, the terms and whether the question was put are local state. An ask goes to the game, is
 * logged, locks the ask buttons and is then reported through `onDone`. The lock holds for both
 * kinds of errand, whether the customer accepted or refused.
 */
import { type ReactElement, useState } from 'react';
import { momentOf } from '../../../../app/moment.ts';
import { logAction } from '../../../../app/play-log.ts';
import { useGameView } from '../../../../app/use-game.ts';
import type { CustomerId } from '../../../../core/rules/ids.ts';
import type { GameSession } from '../../../../core/session/game-session.ts';
import type { CounterCommissionOffer } from '../../../../core/world/errands/commissions/counter-errands.ts';
import { classNames } from '../../../kit/class-names.ts';
import { EmptyHint } from '../../../kit/EmptyHint.tsx';
import { Panel } from '../../../kit/Panel.tsx';
import { pressProps } from '../../../kit/press.ts';
import { chanceClass } from '../../parts/tones.ts';
import { readAsk } from './ask-view.ts';
import { DiscoveryDetail, ErrandDetail, FAIR_TERMS } from './ErrandDetail.tsx';
import './errand.css';

export interface CounterMaterialAskProps {
  game: GameSession;
  customerId: CustomerId;
  /**
   * Falls back to a general title when the caller gives none.
   */
  header?: string;
  /** The customer has answered. */
  onDone: (message: string, ok: boolean) => void;
}

/** Stands for "whatever you find" among the materials. */
const DISCOVERY = 0;

/** Asks the customer, face to face and once a visit, to fetch something from the wild. */
export function CounterMaterialAsk(props: CounterMaterialAskProps): ReactElement {
  const { game, customerId, header = '素材を頼む', onDone } = props;
  // Depends on the customer, so the list belongs to whoever is at the counter.
  const { refusal, discovery, offers } = useGameView((game) => readAsk(game, customerId), [customerId]);
  // The initialiser runs on the first render only: discovery comes first, then the first offer,
  // else null. Later changes to the offers do not move this choice, which is why it is checked
  // against them again below.
  const [chosen, choose] = useState(() => (discovery ? DISCOVERY : (offers[0]?.materialId ?? null)));
  // Kept here and not in the detail, so quantity and reward percentage stay as set when another
  // material is chosen.
  const [terms, setTerms] = useState(FAIR_TERMS);
  const [hasAsked, setAsked] = useState(false);

  // Must stay below the hooks, which React needs in the same order on each render. A refusal's own
  // reason takes precedence over the hint that nothing is known to ask for.
  if (refusal !== null || (!discovery && offers.length === 0)) {
    return (
      <Panel title={header} className="counter-commission">
        <EmptyHint first>{refusal ?? '頼めるものがない。まずは素材の名を知ること。'}</EmptyHint>
      </Panel>
    );
  }

  // No quantity or reward is sent, as the price is settled when the find is brought in. `ok` is
  // the customer's answer and goes to both the log and the caller.
  const askForDiscovery = () => {
    const { ok, message, chance } = game.askForDiscoveryAtCounter(customerId);
    logErrand(game, 'material-discovery', ok, chance);
    setAsked(true);
    onDone(message, ok);
  };
  // `reward` is an amount of gold, already worked out from the percentage by `readErrand`, so the
  // customer is asked for just what the detail showed.
  const askFor = (materialId: number, quantity: number, reward: number) => {
    const { ok, message, chance } = game.askAtCounter(customerId, materialId, quantity, reward);
    logErrand(game, 'material-request', ok, chance);
    setAsked(true);
    onDone(message, ok);
  };

  // Falls back to the first offer if the chosen material is no longer listed, so the detail does
  // not go blank while offers remain.
  const offer = offers.find(({ materialId }) => materialId === chosen) ?? offers[0];
  // Discovery is shown when it was chosen or when there is no offer to show instead. If it was
  // chosen but is no longer available, the first offer takes its place.
  const isDiscovery = discovery !== null && (chosen === DISCOVERY || !offer);
  return (
    <Panel title={header} className="counter-commission">
      {/* It may open by itself after a sale, when the next press would lead to another payment. */}
      <p data-first className="soft">
        対面のほうが通る。行き慣れた場所ならなお通る。
      </p>
      <div className="errands">
        <div data-detailed className="rows scroll">
          {discovery && (
            <div
              className={classNames('row is-clickable', isDiscovery && 'is-selected')}
              {...pressProps(() => choose(DISCOVERY), isDiscovery)}
            >
              <div className="row__main">
                <span className="row__name">未知の素材を探す</span>
                <span className="soft">行ける土地</span>
              </div>
              <div className="row__right">
                <b className={`num ${chanceClass(discovery.requestChance)}`}>{discovery.requestChance}%</b>
                <span className="soft">値段は持ち込み時</span>
              </div>
            </div>
          )}
          {offers.map((one) => (
            <OfferRow
              key={one.materialId}
              offer={one}
              isChosen={!isDiscovery && one === offer}
              onChoose={() => choose(one.materialId)}
            />
          ))}
        </div>
        <div className="errand on-parch">
          {isDiscovery ? (
            <DiscoveryDetail preview={discovery} hasAsked={hasAsked} onAsk={askForDiscovery} />
          ) : (
            offer && (
              <ErrandDetail
                customerId={customerId}
                offer={offer}
                terms={terms}
                onTerms={setTerms}
                hasAsked={hasAsked}
                onAsk={askFor}
              />
            )
          )}
        </div>
      </div>
    </Panel>
  );
}

interface OfferRowProps {
  offer: CounterCommissionOffer;
  /**
   * Compared by identity, which works because the shown offer is taken from the same array. It is
   * false while discovery is shown, so the fallback offer is not highlighted along with it.
   */
  isChosen: boolean;
  onChoose: () => void;
}

/**
 * A material whose ground is closed is dimmed and has a dash in place of its chance, but it can
 * still be chosen, so that the detail can tell why the ground is shut.
 */
function OfferRow({ offer, isChosen, onChoose }: OfferRowProps): ReactElement {
  const { materialName, groundName, familiarity, familiarityLabel, groundOpen, acceptanceChance } = offer;
  return (
    <div
      className={classNames('row is-clickable', isChosen && 'is-selected', !groundOpen && 'is-dim')}
      {...pressProps(onChoose, isChosen)}
    >
      <div className="row__main">
        <span className="row__name">{materialName}</span>
        <span className={`ground is-${familiarity}`}>{groundName}</span>
      </div>
      <div className="row__right">
        {groundOpen ? (
          <b className={`num ${chanceClass(acceptanceChance)}`}>{acceptanceChance}%</b>
        ) : (
          <b className="bad">—</b>
        )}
        <span className="soft">{groundOpen ? familiarityLabel : '入れない'}</span>
      </div>
    </div>
  );
}

/**
 * Builds names such as `material-request:counter:refused`. The chance is logged for both answers,
 * so it can be compared with how the customer decided.
 */
function logErrand(game: GameSession, what: string, isAccepted: boolean, chance: number): void {
  const action = `${what}:counter:${isAccepted ? 'accepted' : 'refused'}`;
  // `value` comes after the spread, so the chance wins over a field of that name in the moment.
  logAction(action, 1, { ...momentOf(game), value: chance });
}
