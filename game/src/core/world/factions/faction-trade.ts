import { WAR_FACTIONS } from '../../rules/balance/factions.ts';
import type { CustomerId, SwordId } from '../../rules/ids.ts';
import type { GameSession } from '../../session/game-session.ts';
import type { Sword } from '../../workshop/swords/sword.ts';
import type { FactionTradeImpact, FactionTradeSnapshot, StandingChange } from './wars.ts';

export type FactionTradeMode = 'sale' | 'donate';

const FULFILLED_REQUEST_STANDING = 2;

/** What handing the sword to this member of a faction would do. Null when there is nothing to hand over. */
function previewFactionTrade(
  this: GameSession,
  swordId: SwordId,
  customerId: CustomerId,
  mode: FactionTradeMode = 'sale',
): FactionTradeImpact | null {
  const faction = this.customerNatures.get(customerId)?.affiliation;
  const sword = this.craft.craftingSystem.getSword(swordId);
  if (!faction || !sword?.Appraised || !this.getSaleableItemsFor(customerId).includes(swordId)) return null;
  const isPossible =
    mode === 'sale' ? canSell(this, swordId, customerId) : this.canDonateToFaction(customerId).ok;
  if (!isPossible) return null;

  const standings = this.craft.previewFactionStandingChanges(
    faction,
    standingGains(this, sword, customerId, mode),
  );
  const before = this.craft.getFactionStanding(faction);
  const after = standings.find((change) => change.faction === faction)?.after ?? before;
  const power = this.war.getPower(faction);
  const gained =
    mode === 'sale' ? powerOfSale(this, sword, customerId, faction) : powerOfDonation(this, swordId, faction);
  const rivals = standings.filter((change) => change.faction !== faction);
  return this.describeFactionTrade(faction, before, after, power, power + gained, rivals);
}

function canSell(session: GameSession, swordId: SwordId, customerId: CustomerId): boolean {
  const proposal = session.getTradeProposal(customerId);
  const isPromisedAnother = proposal?.swordId !== undefined && proposal.swordId !== swordId;
  const isOtherBusiness = proposal?.action === 'donate' || proposal?.action === 'material';
  return !session.isCustomerDeceased(customerId) && !isPromisedAnother && !isOtherBusiness;
}

/** A lent sword, and a relic that nobody will carry, leave the faction as it was. */
function armsNobody(session: GameSession, swordId: SwordId, customerId: CustomerId): boolean {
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
  const promised = proposal?.effects.factionStanding ?? 0;
  if (mode === 'donate') {
    return [session.donationStandingOf(sword), proposal?.action === 'donate' ? promised : 0];
  }
  const rapport = session.craft.getMasteryBundle().saleFactionRapportBonus;
  const gain = session.saleStandingGain(sword) + rapport;
  return [
    armsNobody(session, sword.SwordID, customerId) ? 0 : gain,
    answersRequest(session, sword, customerId) ? FULFILLED_REQUEST_STANDING : 0,
    promised,
  ];
}

function answersRequest(session: GameSession, sword: Sword, customerId: CustomerId): boolean {
  if (session.getTradeTerms(customerId, sword.SwordID).action === 'loan') return false;
  const request = session.getInvitedRequestForCustomer(customerId);
  return request !== null && session.swordSatisfiesRequest(request, sword);
}

function powerOfSale(session: GameSession, sword: Sword, customerId: CustomerId, faction: string): number {
  if (armsNobody(session, sword.SwordID, customerId)) return 0;
  const value =
    sword.AppraisalResult?.AppraisedValue ?? session.getTradeTerms(customerId, sword.SwordID).price;
  return session.war.previewAmplifyPower(faction, value, sword.Quality);
}

function powerOfDonation(session: GameSession, swordId: SwordId, faction: string): number {
  if (!session.isSurgeSword(swordId, faction)) return 0;
  const { maxPower, covetedPowerSurge } = session.war.getBalance();
  const power = session.war.getPower(faction);
  return Math.min(maxPower, power + covetedPowerSurge) - power;
}

/** A coveted sword that no war faction has carried yet: the first that does gains power at once. */
function isSurgeSword(this: GameSession, swordId: SwordId, faction: string): boolean {
  return (
    WAR_FACTIONS.some((one) => one === faction) &&
    !this.registeredCovetedSwords.has(swordId) &&
    this.isCovetedSword(swordId)
  );
}

/** What a finished trade has changed since the snapshot. */
function resolvedFactionTrade(
  this: GameSession,
  faction: string,
  snapshot: FactionTradeSnapshot,
): FactionTradeImpact {
  const changeOf = (name: string): StandingChange => ({
    faction: name,
    before: snapshot.standings.get(name) ?? 0,
    after: this.craft.getFactionStanding(name),
  });
  const { before, after } = changeOf(faction);
  const rivals = this.craft
    .getAllFactionStandings()
    .map(([name]) => changeOf(name))
    .filter((change) => change.faction !== faction && change.before !== change.after);
  const power = this.war.getPower(faction);
  return this.describeFactionTrade(faction, before, after, snapshot.power, power, rivals);
}

export const factionTradeOperations = { previewFactionTrade, isSurgeSword, resolvedFactionTrade };
