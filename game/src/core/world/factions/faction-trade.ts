/*
 * Works out what a sale or a gift does to the shop's standing with a faction, to that faction's
 * rivals and to its power in war. `previewFactionTrade` computes it beforehand without changing
 * anything; `resolvedFactionTrade` compares the live state with a snapshot that must be taken
 * before the trade. Both end in `describeFactionTrade`, so the two results have the same shape and
 * can be compared. The preview must therefore follow the same gains, in the same order, as the
 * real trade.
 */
import { WAR_FACTIONS } from '../../rules/balance/factions.ts';
import type { CustomerId, SwordId } from '../../rules/ids.ts';
import { clamp } from '../../rules/numbers.ts';
import type { GameSession } from '../../session/game-session.ts';
import type { Sword } from '../../workshop/swords/sword.ts';
import type { StandingChange } from './wars.ts';

/** What a sale or a donation does to the shop's relations. */
export interface FactionTradeImpact extends StandingChange {
  powerBefore: number;
  powerAfter: number;
  /** Other factions whose standing changes. */
  rivals: StandingChange[];
  fromTier: string;
  toTier: string;
  priceFactor: number;
  /** What the standing brings, and what the next tier would. */
  now: string;
  next: string;
  /**
   * Standing at which the next tier begins; null, like `nextTier`, when the best one is reached.
   */
  nextAt: number | null;
  nextTier: string | null;
}

/** Taken before a trade, to tell afterwards what it changed. */
export interface FactionTradeSnapshot {
  /**
   * Power of the traded faction alone, while `standings` holds those of all recorded factions,
   * because rivals may cool too.
   */
  power: number;
  standings: Map<string, number>;
}

export type FactionTradeMode = 'sale' | 'donate';

/**
 * Added on top of the sale's own gain when the sword answers the customer's request.
 */
const FULFILLED_REQUEST_STANDING = 2;

export const factionTradeOperations = {
  /** What handing the sword to this member of a faction would do. Null when there is nothing to hand over. */
  previewFactionTrade(
    this: GameSession,
    swordId: SwordId,
    customerId: CustomerId,
    mode: FactionTradeMode = 'sale',
  ): FactionTradeImpact | null {
    const faction = this.customerNatures.get(customerId)?.affiliation;
    const sword = this.craft.craftingSystem.getSword(swordId);
    // An unappraised sword gets no preview, nor does one that can't be offered to this customer.
    if (!faction || !sword?.Appraised || !this.getSaleableItemsFor(customerId).includes(swordId)) return null;
    const isPossible =
      mode === 'sale' ? canSell(this, swordId, customerId) : this.canDonateToFaction(customerId).ok;
    if (!isPossible) return null;

    // The gains stay separate amounts and are not summed, because each step starts from the
    // standings the one before it left.
    const standings = this.craft.previewFactionStandingChanges(
      faction,
      standingGains(this, sword, customerId, mode),
    );
    const before = this.craft.getFactionStanding(faction);
    // Factions whose standing ends where it began are left out of the list, so a missing entry
    // means no change.
    const after = standings.find((change) => change.faction === faction)?.after ?? before;
    const power = this.war.getPower(faction);
    const gained =
      mode === 'sale'
        ? powerOfSale(this, sword, customerId, faction)
        : powerOfDonation(this, swordId, faction);
    // Whatever else moved is a side effect on others, and is shown as a rival.
    const rivals = standings.filter((change) => change.faction !== faction);
    return this.describeFactionTrade(faction, before, after, power, power + gained, rivals);
  },

  /** A coveted sword that no war faction has carried yet: the first that does gains power at once. */
  isSurgeSword(this: GameSession, swordId: SwordId, faction: string): boolean {
    // The cheap membership tests come first; the sword itself is judged only if they pass.
    return (
      WAR_FACTIONS.some((one) => one === faction) &&
      !this.registeredCovetedSwords.has(swordId) &&
      this.isCovetedSword(swordId)
    );
  },

  /** What a finished trade has changed since the snapshot. */
  resolvedFactionTrade(
    this: GameSession,
    faction: string,
    snapshot: FactionTradeSnapshot,
  ): FactionTradeImpact {
    // A faction without an entry at the time of the snapshot counts as 0, just as
    // `getFactionStanding` reads it.
    const changeOf = (name: string): StandingChange => ({
      faction: name,
      before: snapshot.standings.get(name) ?? 0,
      after: this.craft.getFactionStanding(name),
    });
    const { before, after } = changeOf(faction);
    // Goes through the live standings, so a faction first recorded during the trade is found as
    // well.
    const rivals = this.craft
      .getAllFactionStandings()
      .map(([name]) => changeOf(name))
      .filter((change) => change.faction !== faction && change.before !== change.after);
    const power = this.war.getPower(faction);
    return this.describeFactionTrade(faction, before, after, snapshot.power, power, rivals);
  },

  /** Standing that a sale to a member brings with the faction. */
  saleStandingGain(this: GameSession, sword: Sword): number {
    const { base, valuePerStanding, qualityPerStanding, max } = this.saleStandingBalance;
    const value = sword.AppraisalResult?.AppraisedValue ?? 0;
    // Quality counts only above 50: a sword of 150 brings 100 points, one of 40 brings none and
    // costs nothing.
    const quality = Math.max(0, sword.Quality - 50);
    // Value and quality are added before rounding down, so shares of 0.6 and 0.6 make 1 where
    // rounding each would make 0. The result stays between `base` and `max`.
    return clamp(base + Math.floor(value / valuePerStanding + quality / qualityPerStanding), base, max);
  },

  factionTradeSnapshot(this: GameSession, faction: string): FactionTradeSnapshot {
    // Copied into a new map, so that the trade can't alter the earlier standings.
    return {
      power: this.war.getPower(faction),
      standings: new Map(this.craft.getAllFactionStandings()),
    };
  },

  describeFactionTrade(
    this: GameSession,
    faction: string,
    before: number,
    after: number,
    powerBefore: number,
    powerAfter: number,
    rivals: StandingChange[],
  ): FactionTradeImpact {
    // Price factor, promise and next tier all follow the standing after the trade; only `fromTier`
    // looks at the one before.
    const tier = this.craft.getFactionTierByScore(after);
    const nextTier = this.craft.getNextFactionTier(after);
    const { now, next } = this.getFactionPromise(faction, after);
    return {
      faction,
      before,
      after,
      powerBefore,
      powerAfter,
      rivals,
      fromTier: this.craft.getFactionTierByScore(before).name,
      toTier: tier.name,
      priceFactor: tier.priceFactor,
      now,
      next,
      nextAt: nextTier?.min ?? null,
      nextTier: nextTier?.name ?? null,
    };
  },
};

function canSell(session: GameSession, swordId: SwordId, customerId: CustomerId): boolean {
  const proposal = session.getTradeProposal(customerId);
  // A proposal that names no sword leaves the choice open and blocks none.
  const isPromisedAnother = proposal?.swordId !== undefined && proposal.swordId !== swordId;
  const isOtherBusiness = proposal?.action === 'donate' || proposal?.action === 'material';
  return !session.isCustomerDeceased(customerId) && !isPromisedAnother && !isOtherBusiness;
}

/** A lent sword, and a relic that nobody will carry, leave the faction as it was. */
function armsNobody(session: GameSession, swordId: SwordId, customerId: CustomerId): boolean {
  // Shared by the standing and the power of a sale, so that both drop to nothing together.
  return (
    Boolean(session.getRelicCustody(swordId, customerId)) ||
    session.getTradeTerms(customerId, swordId).action === 'loan'
  );
}

/** In the order in which the trade applies them: each can cool the rival on its own. */
function standingGains(
  session: GameSession,
  sword: Sword,
  customerId: CustomerId,
  mode: FactionTradeMode,
): number[] {
  const proposal = session.getTradeProposal(customerId);
  // Standing that the customer's own proposal offers, 0 without a proposal.
  const promised = proposal?.effects.factionStanding ?? 0;
  if (mode === 'donate') {
    // The promised standing counts here only if the proposal was about a gift; a gift made during
    // other business earns just its own worth.
    return [session.donationStandingOf(sword), proposal?.action === 'donate' ? promised : 0];
  }
  const rapport = session.craft.getMasteryBundle().saleFactionRapportBonus;
  const gain = session.saleStandingGain(sword) + rapport;
  // A sword that arms nobody loses the sale gain and the rapport bonus, but whatever was promised
  // is still paid.
  return [
    armsNobody(session, sword.SwordID, customerId) ? 0 : gain,
    answersRequest(session, sword, customerId) ? FULFILLED_REQUEST_STANDING : 0,
    promised,
  ];
}

function answersRequest(session: GameSession, sword: Sword, customerId: CustomerId): boolean {
  // A loan fulfils no request, even if the sword fits it.
  if (session.getTradeTerms(customerId, sword.SwordID).action === 'loan') return false;
  const request = session.getInvitedRequestForCustomer(customerId);
  return request !== null && session.swordSatisfiesRequest(request, sword);
}

function powerOfSale(session: GameSession, sword: Sword, customerId: CustomerId, faction: string): number {
  if (armsNobody(session, sword.SwordID, customerId)) return 0;
  // Without an appraised value the agreed price stands in for it.
  const value =
    sword.AppraisalResult?.AppraisedValue ?? session.getTradeTerms(customerId, sword.SwordID).price;
  return session.war.previewAmplifyPower(faction, value, sword.Quality);
}

function powerOfDonation(session: GameSession, swordId: SwordId, faction: string): number {
  // Only the surge of a coveted sword gives power through a gift; any other gift changes standing
  // alone.
  if (!session.isSurgeSword(swordId, faction)) return 0;
  const { maxPower, covetedPowerSurge } = session.war.getBalance();
  const power = session.war.getPower(faction);
  // Returns the gain and not the new total, cut at the cap: a faction 100 below `maxPower` gets
  // 100 from a surge of 260.
  return Math.min(maxPower, power + covetedPowerSurge) - power;
}
