/*
 * Carries out the sale or donation of one sword at the counter and turns the game's answer into
 * toasts, sounds, log entries and a TradeResult for the caller. Both routes end the open talk
 * before they touch the trade. A sale also takes down the shop's figures before the attempt and
 * logs them once the outcome is known.
 */
import { logMoment, momentOf } from '../../../../app/moment.ts';
import { logAction, logEvent } from '../../../../app/play-log.ts';
import type { SaleResult } from '../../../../core/counter/sale/sale.ts';
import { DISPLAY_ATTRACTION_BALANCE } from '../../../../core/rules/balance/lives.ts';
import type { SwordId } from '../../../../core/rules/ids.ts';
import type { FactionTradeImpact } from '../../../../core/world/factions/faction-trade.ts';
import { translate } from '../../../../i18n/translate.ts';
import type { TimedEvent } from '../../parts/timeline.ts';
import { closeTalk, type VisitHands } from './visit-hands.ts';

/** A sword has changed hands. The customer is still there. */
export interface Settlement {
  kind: 'sale' | 'donation';
  message: string;
  impact: FactionTradeImpact | null;
}
/**
 * Only 'customer left' tells the caller that the visit is over; after 'refused' the counter stays
 * open.
 */
export type TradeResult = Settlement | 'refused' | 'customer left';

const FANFARE_FROM_POWER = 8;
const FANFARE_MS = 260;
const WISH_MS = 500;

export function sellAtCounter(hands: VisitHands, swordId: SwordId): TradeResult {
  const { game, customerId, pushToast, play } = hands;
  closeTalk(hands);
  // Without a proposal this counts as a plain sale. A 'donate' proposal is handed over before the
  // attempt log is prepared, so it leaves no sale entries.
  const action = game.getTradeProposal(customerId)?.action ?? 'sale';
  if (action === 'donate') return donateAtCounter(hands, swordId);

  const writeAttempt = prepareAttemptLog(hands, swordId, action);
  const result = game.sellSwordToCustomerEx(swordId, customerId);
  // Runs ahead of the branches below, so refusals are logged as well as sales.
  writeAttempt(result);
  const { sold, recordId, message, customerLeft = false, trustLost = 0 } = result;
  if (sold) {
    pushToast(message, 'good');
    play(saleEvents(result));
    return { kind: 'sale', message, impact: result.factionImpact ?? null };
  }
  // An unsold result with a recordId other than 0 is reported as a failed sale, with a fallback
  // text for an empty message. It returns before the decline sound and the trust notice.
  if (recordId !== 0) {
    pushToast(message || '販売に失敗した', 'bad');
    return 'refused';
  }
  play([{ at: 0, sound: 'se_deal_decline' }]);
  pushToast(message, customerLeft ? 'bad' : 'info');
  if (trustLost > 0) {
    const name = game.customer.getCustomerName(customerId);
    pushToast(translate('{name}の心証が下がった（信頼 −{trust}）', { name, trust: trustLost }), 'bad');
  }
  return customerLeft ? 'customer left' : 'refused';
}

/**
 * A power gain of 8 adds the fanfare at 260 ms, a gain of 7 does not. The wish reaction comes at
 * 500 ms either way.
 */
function saleEvents({ wishReaction, factionPowerGained = 0 }: SaleResult): TimedEvent[] {
  const events: TimedEvent[] = [{ at: 0, sound: 'se_deal_seal' }];
  if (factionPowerGained >= FANFARE_FROM_POWER) {
    events.push({ at: FANFARE_MS, sound: 'se_faction_power_up' });
  }
  if (wishReaction) events.push({ at: WISH_MS, toast: wishReaction, tone: 'magic', isAnswer: true });
  return events;
}

/** What the shop looked like to the customer has to be read before the sword is gone. */
function prepareAttemptLog(
  { game, customerId }: VisitHands,
  swordId: SwordId,
  action: string,
): (result: SaleResult) => void {
  const { totalPercent, authorityPercent, affinityPercent, uneasePercent } = game.getShopExhibition(
    customerId,
    swordId,
  );
  const { score } = game.getShopExhibition();
  const sword = game.craft.craftingSystem.getSword(swordId);
  const isRequested = game.getExhibitionRequest(customerId) === swordId;
  const { price } = game.getTradeTerms(customerId, swordId);
  const buyerCounteroffer = game.getAcceptedExhibitionCounteroffer(customerId, swordId);
  // An appraised value of 0 is kept, because ?? passes over only null and undefined.
  const value = sword?.AppraisalResult?.AppraisedValue ?? sword?.FinalPrice ?? 0;

  return (result) => {
    const { sold } = result;
    // The moment is taken after the attempt, unlike the figures captured above.
    const moment = momentOf(game);
    logEvent('exhibition:sale-evaluation', {
      ...moment,
      value: totalPercent + (isRequested ? DISPLAY_ATTRACTION_BALANCE.requestBonusPercent : 0),
      outcome: JSON.stringify({
        swordId,
        requested: isRequested,
        price,
        value,
        sold,
        score,
        buyerCounteroffer,
        authority: authorityPercent,
        affinity: affinityPercent,
        unease: uneasePercent,
      }),
    });
    // A requested sword thus leaves three entries for each attempt, another sword two.
    if (isRequested) {
      logAction(sold ? 'exhibition:request-sold' : 'exhibition:request-refused', 1, {
        ...moment,
        value: result.price,
        outcome: `${swordId}`,
      });
    }
    logAction(sold ? 'sell' : 'sell:refused', 1, { ...moment, value: result.price, outcome: action });
  };
}

/**
 * When sellAtCounter hands over to this, closeTalk runs a second time; it reports only if
 * endConversation returns something.
 */
export function donateAtCounter(hands: VisitHands, swordId: SwordId): TradeResult {
  const { game, customerId, pushToast, play } = hands;
  closeTalk(hands);
  const { ok, message, factionImpact } = game.donateSwordToFaction(customerId, swordId);
  logMoment(game, ok ? 'donate' : 'donate:refused');
  pushToast(message, ok ? 'magic' : 'bad');
  if (!ok) return 'refused';
  play([{ at: 0, sound: 'se_deal_seal' }]);
  return { kind: 'donation', message, impact: factionImpact ?? null };
}
