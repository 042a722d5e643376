/*
 * Turns what the shop does to customers into gossip and lets that gossip act on the game. A deed
 * passes the gate in recordDeed and is kept by session.reputation; tickReputation then moves due
 * deeds one step on and applies the effect of the step reached: a possible reprisal at 1, faction
 * standing at 2, infamy at 3. Gifts and the search for a companion draw on the same trust,
 * affiliation and companion data. The operations take GameSession as their this, so they must be
 * called on a session.
 */
import type { CustomerId } from '../../rules/ids.ts';
import { clamp } from '../../rules/numbers.ts';
import { isBadDeed, type ReputationDeedKind } from '../../rules/people/deed-kinds.ts';
import { DEED_PHRASE, SPREAD_WHERE } from '../../rules/story-tables.ts';
import type { GameSession } from '../../session/game-session.ts';
import type { ReputationDeed } from './reputation-system.ts';

/** A story about the shop has gone one step further. */
export interface HearsayNotice {
  kind: ReputationDeedKind;
  aboutCustomerName: string;
  faction?: string;
  reach: number;
  tone: 'good' | 'bad';
  message: string;
}

export interface DeliveredGift {
  materialName: string;
  quantity: number;
  quality: number;
}

/**
 * Added to the faction's standing when a deed gets to its inner circle. The 0 for wronged just
 * fills the record, as that kind stops at reach 1.
 */
const STANDING_AT_REACH_2: Readonly<Record<ReputationDeedKind, number>> = {
  deceived: -3,
  broke: -2,
  wronged: 0,
  taught: 2,
  honored: 2,
};
const INFAMY_AT_REACH_3 = 2;
const REPRISAL_TURNS = 2;
const STRANGERS_TRUST = 40;

export const hearsayOperations = {
  /** People talk only about those who buy here or trust the shop. */
  recordDeed(
    this: GameSession,
    kind: ReputationDeedKind,
    customerId: CustomerId,
    subject?: string,
  ): ReputationDeed | null {
    if (customerId <= 0) return null;
    const nature = this.customerNatures.get(customerId);
    const hasBought = this.customer.getCustomerTotalItems(customerId) > 0;
    // Having bought once is enough, whatever the trust. Without a purchase, an unknown customer
    // counts as trust 0.
    if (!hasBought && (nature?.trust ?? 0) < this.conversationBalance.deedMinTrust) return null;
    return this.reputation.record({
      kind,
      aboutCustomerId: customerId,
      aboutCustomerName: this.customer.getCustomerName(customerId),
      faction: nature?.affiliation,
      subject,
      day: this.getDay(),
    });
  },

  tickReputation(this: GameSession): HearsayNotice[] {
    // spread has already raised reach, so the tests below see the step just arrived at, and each
    // effect comes at most once per deed.
    return this.reputation.spread(this.getDay()).map((deed) => {
      if (deed.reach === 1 && isBadDeed(deed.kind)) angerCompanion(this, deed);
      if (deed.reach === 2 && deed.faction) {
        this.craft.addFactionStanding(deed.faction, STANDING_AT_REACH_2[deed.kind]);
      }
      if (deed.reach === 3) this.craft.addInfamy(INFAMY_AT_REACH_3);
      return this.describeSpread(deed);
    });
  },

  isDeedAboutDead(this: GameSession, { aboutCustomerId, aboutCustomerName }: ReputationDeed): boolean {
    return this.hasPassedAway(aboutCustomerId, aboutCustomerName);
  },

  describeSpread(this: GameSession, deed: ReputationDeed): HearsayNotice {
    const { kind, aboutCustomerName, faction, reach } = deed;
    // At reach 2 without a faction there is no circle to name, so the general table is used.
    const where = reach === 2 && faction ? `${faction}の内輪` : SPREAD_WHERE[reach] || '街';
    return {
      kind,
      aboutCustomerName,
      ...(faction && { faction }),
      reach,
      tone: isBadDeed(kind) ? 'bad' : 'good',
      message: `${aboutCustomerName}${DEED_PHRASE[kind]}が、${where}まで回った`,
    };
  },

  /** A customer sends a material, the finer the more the shop is trusted. Null when there is no room for it. */
  deliverGift(this: GameSession, customerId: CustomerId): DeliveredGift | null {
    const trust = this.customerNatures.get(customerId)?.trust ?? STRANGERS_TRUST;
    const candidates = giftCandidates(this, trust);
    const material = candidates[this.conversationRng.nextInt(candidates.length)];
    // An empty list gives undefined here, whatever was drawn. Leaving now also skips the two draws
    // below.
    if (!material) return null;
    const quantity = 1 + this.conversationRng.nextInt(2);
    // Trust 80 gives 50 + 26 = 76 before the random part; a stranger's 40 gives 50 + 13 = 63.
    const quality = clamp(50 + Math.floor(trust / 3) + this.conversationRng.nextInt(15), 40, 100);
    if (!this.craft.receiveMaterialFrom('gift', material.MaterialID, quantity, quality)) return null;
    return { materialName: material.MaterialName, quantity, quality };
  },

  /** Who comes on the customer's behalf: a companion, else somebody of the same faction. 0 for nobody. */
  findCompanionFor(this: GameSession, customerId: CustomerId): CustomerId {
    const canCome = (id: CustomerId) =>
      id !== customerId && !this.hasAppointment(id) && !this.isCustomerDeceased(id);
    // Sorting a copy by id makes the choice independent of the order in which the ties were made.
    const lowest = (ids: readonly CustomerId[]) => [...ids].sort((a, b) => a - b).find(canCome);
    const companion = lowest(this.reputation.getCompanions(customerId));
    if (companion !== undefined) return companion;

    const faction = this.customerNatures.get(customerId)?.affiliation;
    if (!faction) return 0;
    const circle = this.customer
      .getAllCustomerIds()
      .filter(
        (id) =>
          this.customerNatures.get(id)?.affiliation === faction &&
          this.customer.getCustomerVisitCount(id) > 0,
      );
    return lowest(circle) ?? 0;
  },
};

/** Somebody close may come to have it out, as long as the wronged one lives. */
function angerCompanion(session: GameSession, deed: ReputationDeed): void {
  if (session.isDeedAboutDead(deed)) return;
  const { aboutCustomerId, subject } = deed;
  const { maxPendingReprisals, reprisalChancePercent } = session.conversationBalance;
  const pending = session.aftermath.getPending().filter(({ kind }) => kind === 'reprisal').length;
  // The limit counts pending reprisals of all customers together, and reaching it returns before
  // the random draw.
  if (pending >= maxPendingReprisals) return;
  const roll = session.conversationRng.nextInt(100);
  if (roll < reprisalChancePercent) {
    session.plantAftermath(aboutCustomerId, 'reprisal', { days: REPRISAL_TURNS, subject });
  }
}

function giftCandidates({ craft }: GameSession, trust: number) {
  // Trust 75 gives Epic, 74 and 50 give Rare, 49 gives Common.
  const rarity = trust >= 75 ? 'Epic' : trust >= 50 ? 'Rare' : 'Common';
  const ofRarity = (wanted: string) =>
    craft.materialManager.getAllMaterials().filter((material) => material.Rarity === wanted);
  const candidates = ofRarity(rarity);
  // May still be empty when there are no Common materials; deliverGift then returns null.
  return candidates.length > 0 ? candidates : ofRarity('Common');
}
