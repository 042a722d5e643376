/*
 * Lets the shop give a sword to a customer's faction in return for standing and fame instead of
 * gold. The check settles which faction it is and whether its cooldown is over, the preview shows
 * the standing to expect, and the donation repeats the check before acting. Once the sword has
 * left the stock, the gift is written into its chronicle, the customer's memory and the shop's
 * story, and it may cause a surge in the war. The cooldown is kept per faction in a map on the
 * session.
 */
import { formatSpan } from '../../rules/date-text.ts';
import type { CustomerId, SwordId } from '../../rules/ids.ts';
import { clamp } from '../../rules/numbers.ts';
import { titleOrName } from '../../rules/sword-title.ts';
import type { GameSession } from '../../session/game-session.ts';
import type { Sword } from '../../workshop/swords/sword.ts';
import type { FactionTradeImpact } from './faction-trade.ts';

export interface DonationCheck {
  ok: boolean;
  /** Empty for none. */
  faction: string;
  /**
   * Filled in when the donation is refused.
   */
  reason?: string;
}

export interface DonationPreview {
  faction: string;
  standing: number;
}

export interface DonationResult extends DonationPreview {
  ok: boolean;
  factionImpact?: FactionTradeImpact;
  message: string;
}

export const donationOperations = {
  /** A faction accepts one gift at a time, whichever of its members brings it. */
  canDonateToFaction(this: GameSession, customerId: CustomerId): DonationCheck {
    const faction = this.getCustomerNature(customerId).affiliation ?? '';
    if (!faction) return { ok: false, faction, reason: 'この人はどこにも属していない' };
    // A faction that never had a gift gets a day far in the past, so the first one is not held up.
    const last = this.donationLastDay.get(faction) ?? -9999;
    // With a cooldown of 10 days and a gift on day 20, day 24 leaves 6 days to wait and day 30
    // leaves none.
    const left = this.donationBalance.cooldownDays - (this.getDay() - last);
    if (left <= 0) return { ok: true, faction };
    return { ok: false, faction, reason: `${faction}へは先日献上したばかりだ（あと${formatSpan(left)}）` };
  },

  donationStandingOf(this: GameSession, sword: Sword): number {
    const { valuePerStanding, qualityPerStanding, minStanding, maxStanding } = this.donationBalance;
    // Without an appraisal the price counts for nothing, and only quality can raise the result
    // above the minimum.
    const value = sword.AppraisalResult?.AppraisedValue ?? 0;
    // Quality up to 50 adds nothing; a sword of 80 brings 30 points to be divided below.
    const quality = Math.max(0, sword.Quality - 50);
    const cap = maxStanding + this.craft.getMasteryBundle().donationStandingCapBonus;
    // Both parts are added before rounding. At 1000 gold and 10 quality points per standing, a
    // sword worth 2400 with quality 62 gives 2.4 + 1.2 = 3.6, so 4 before the limits apply.
    return clamp(Math.round(value / valuePerStanding + quality / qualityPerStanding), minStanding, cap);
  },

  previewDonation(this: GameSession, customerId: CustomerId, swordId: SwordId): DonationPreview | null {
    // Only the faction is taken from the check, so the preview still works during the cooldown. It
    // is null when the customer belongs to no faction or the sword does not exist.
    const { faction } = this.canDonateToFaction(customerId);
    const sword = this.craft.craftingSystem.getSword(swordId);
    return faction && sword ? { faction, standing: this.donationStandingOf(sword) } : null;
  },

  /** Gives a sword to the customer's faction. Nobody pays, and nobody becomes its owner. */
  donateSwordToFaction(this: GameSession, customerId: CustomerId, swordId: SwordId): DonationResult {
    const { craft } = this;
    const { ok, faction, reason = '献上できない' } = this.canDonateToFaction(customerId);
    const refuse = (message: string): DonationResult => ({ ok: false, faction, standing: 0, message });
    if (!ok) return refuse(reason);
    const sword = craft.craftingSystem.getSword(swordId);
    // A sword id that finds nothing is refused here as well.
    if (!sword?.Appraised) return refuse('鑑定していない剣は献上できない');
    if (!this.getSaleableItemsFor(customerId).includes(swordId)) return refuse('その剣は今、手元にない');

    const standing = this.donationStandingOf(sword);
    // Must be taken before the standing changes, since the impact in the result is worked out
    // against this earlier state.
    const snapshot = this.factionTradeSnapshot(faction);
    const label = titleOrName(sword);
    // The last refusal. Everything below changes the session and assumes the sword is gone from
    // stock.
    if (!craft.craftingSystem.markAsSold(swordId)) return refuse(craft.craftingSystem.getLastError());
    const visit = this.getVisitOf(customerId);
    if (visit) visit.tookSword = true;
    craft.dropSalesData(swordId);
    craft.addFactionStanding(faction, standing);
    const fame = this.donationBalance.fameGain;
    craft.addReputation(fame);
    // Starts the cooldown for the whole faction, so another of its members cannot bring a gift the
    // next day.
    this.donationLastDay.set(faction, this.getDay());
    recordDonation(this, customerId, swordId, label, { faction, standing, fame });
    const surge = surgeMessage(this, sword, faction);
    const thanks = `「${label}」を${faction}へ献上した — 縁 +${standing}・名声 +${fame}（代金は取らなかった）`;
    return {
      ok: true,
      faction,
      standing,
      factionImpact: this.resolvedFactionTrade(faction, snapshot),
      message: surge ? `${thanks} ${surge}` : thanks,
    };
  },
};

function recordDonation(
  session: GameSession,
  customerId: CustomerId,
  swordId: SwordId,
  label: string,
  gift: { faction: string; standing: number; fame: number },
): void {
  const today = session.getDay();
  // An empty name drops the words about the go-between from the chronicle.
  const giver = session.customer.getCustomerName(customerId);
  session.craft.craftingSystem.addChronicle(swordId, {
    Day: today,
    Type: 'Sold',
    Text: `${giver && `${giver}を通じて`}${gift.faction}へ献上された`,
  });
  session.conversation.remember(customerId, { kind: 'kept', day: today, subject: label });
  const proposal = session.getTradeProposal(customerId);
  // If the customer had proposed this donation, the proposal is cancelled and its promised effects
  // are applied. A proposal of another kind is left alone.
  if (proposal?.action === 'donate') {
    session.shopStory.cancel(customerId);
    session.applyTradePromise(customerId, proposal.effects);
  }
  // The text keeps its placeholders, and the values travel beside it in vars; spreading the gift
  // supplies faction, standing and fame under the names the text uses.
  session.shopStory.record({
    id: `donation:${swordId}`,
    day: today,
    customerId,
    swordId,
    title: '勢力へ献上',
    text: '「{sword}」を{faction}へ献上した。縁 +{standing}・名声 +{fame}。',
    vars: { sword: label, ...gift },
    tone: 'magic',
  });
}

function surgeMessage(session: GameSession, sword: Sword, faction: string): string {
  if (!session.isSurgeSword(sword.SwordID, faction)) return '';
  const surge = session.war.getBalance().covetedPowerSurge;
  const event = session.war.registerCovetedArtifact(faction, surge, sword.SwordName, session.getDay());
  if (!event) return '';
  // Marks the sword so that the regular tick over carried swords does not report it again. Without
  // an event it stays unmarked.
  session.registeredCovetedSwords.add(sword.SwordID);
  return event.message;
}
