/*
 * Gives the book of cases a narrow view of the game session and carries its effects back into it:
 * payments, materials, invitations, sword wishes and trust. The operations run with the session as
 * their this, and the helpers below receive it as an argument. Day, season and gold are fixed when
 * a context is made, whereas people, swords, stock and wishes are looked up on each access.
 * Identity strings keep a person apart from a successor who has the same customer number.
 */
import type { CustomerWish } from '../../counter/visit/visit-records.ts';
import type { CustomerId, SwordId, Turn } from '../../rules/ids.ts';
import { clamp } from '../../rules/numbers.ts';
import { isOpenWish } from '../../rules/open-wish.ts';
import { adventurerGeneration } from '../../rules/people/generations.ts';
import type { GameSession } from '../../session/game-session.ts';
import type { GroundFamiliarity } from '../../world/errands/ground-rules.ts';
import type { OwnerRecord } from '../owners/owner-record.ts';
import { isInField } from '../owners/owner-rules.ts';
import type {
  CaseBladeView,
  CaseContext,
  CaseMaterialOffer,
  CasePersonView,
  CaseWishView,
} from './book/case-records.ts';

const TURNS_PER_SEASON = 6;
/**
 * These points go straight into the percent chance of a sample: home lifts a quick trip from 50 to
 * 70, beyond lowers it to 30. A level without an entry counts as 0.
 */
const FAMILIARITY_POINTS: Readonly<Partial<Record<GroundFamiliarity, number>>> = {
  home: 20,
  easy: 10,
  beyond: -20,
};

export const caseContextOperations = {
  /** What the book of cases sees of the game, and may do there. Everything is read at the moment it is asked for. */
  caseContext(this: GameSession): CaseContext {
    // Inside the getters below, this is the context object and not the session, so they need a
    // name for the session. The arrow functions keep the outer this.
    const session = this;
    const day = this.getDay();
    return {
      day,
      season: Math.floor((day - 1) / TURNS_PER_SEASON),
      gold: this.getGold(),
      get wishes() {
        return session.customerWishes.map(wishView);
      },
      get stock() {
        return freeStock(session);
      },
      person: (id) => viewPerson(this, id),
      identityAt: (id, turn) => this.caseIdentityAt(id, turn),
      busyWithCase: (id) => this.isCustomerBusyWithCase(id),
      blade: (id) => bladeView(this, id),
      owns: (id, swordId, recordId) => carriesSword(this, id, swordId, recordId),
      materials: (id) => materialsWithinReach(this, id),
      familiarity: (id, materialId) => {
        const familiarity = this.getCustomerGroundFamiliarity(id, materialId)?.familiarity;
        return (familiarity && FAMILIARITY_POINTS[familiarity]) ?? 0;
      },
      pay: (id, amount) => {
        // Gold is read from the session again and not from the copy above, so several payments
        // through one context cannot spend the same gold twice. An amount of 0 is accepted.
        if (!Number.isInteger(amount) || amount < 0 || amount > this.getGold()) return false;
        payPerson(this, id, amount);
        return true;
      },
      purchase: (id, materialId, quantity, quality, price) => {
        if (![quantity, quality, price].every(Number.isInteger)) return false;
        if (quantity <= 0 || quality < 0 || price <= 0 || price > this.getGold()) return false;
        // The goods are stored before any gold moves, so a purchase that the store refuses costs
        // nothing.
        const isStored = this.craft.withMaterialSource('talk', () =>
          this.craft.materialManager.addMaterial(materialId, quantity, quality),
        );
        if (isStored) payPerson(this, id, price);
        return isStored;
      },
      invite: (id) => this.scheduleGuest(id, 1),
      request: (id, deadline) => requestSword(this, id, deadline),
      trust: (id, change) => {
        const nature = this.getCustomerNature(id);
        const before = nature.trust;
        nature.trust = clamp(before + change, 0, 100);
        this.recordCustomerProgress(id, 'payment');
        // Returns the change that took effect after the limits: 98 raised by 5 gives 2.
        return nature.trust - before;
      },
    };
  },

  /** Tells a person from a successor under the same number. */
  casePersonIdentity(this: GameSession, customerId: CustomerId): string {
    const adventurerId = this.resolveAdventurerId(customerId);
    const adventurer = adventurerId > 0 ? this.craft.questSystem.getAdventurer(adventurerId) : null;
    // Without an adventurer behind the number, the number itself is the identity, such as c:7.
    // Otherwise generation and respawn count go in, as in a:3:2:0, so an heir or a returned
    // adventurer reads as somebody else.
    if (!adventurer) return `c:${customerId}`;
    return `a:${adventurerId}:${adventurer.Generation ?? 1}:${adventurer.RespawnCount ?? 0}`;
  },

  /** Who stood behind the number on that turn, as far as anybody wrote it down. */
  caseIdentityAt(this: GameSession, customerId: CustomerId, turn: Turn): string | undefined {
    if (this.resolveAdventurerId(customerId) <= 0) return `c:${customerId}`;
    // Takes the last point noted up to that turn, which relies on the points being in order of
    // day. With none that early the answer is undefined, and investigationAttempts falls back on
    // the identity remembered in the case.
    return this.getPersonProgress({ customerId }).findLast((point) => point.day <= turn)?.identity;
  },
};

/**
 * Moves gold from the shop to the person's purse without checking the amount; both callers compare
 * it with the shop's gold first.
 */
function payPerson(session: GameSession, id: CustomerId, amount: number): void {
  session.craft.adjustPlayerGold(-amount);
  session.creditCustomerPurse(id, amount);
}

function wishView(wish: CustomerWish): CaseWishView {
  return {
    id: wish.wishId,
    person: wish.customerId,
    category: wish.desiredCategory,
    quality: wish.minQuality,
    deadline: wish.expireDay,
    fulfilled: wish.status === 'Fulfilled',
    active: isOpenWish(wish),
  };
}

/** Swords that nobody has been promised. */
function freeStock(session: GameSession): CaseBladeView[] {
  const reserved = session.getReservedSwordIds();
  return session.craft.craftingSystem.getSwordsInStock().flatMap(({ SwordID: id }) => {
    const view = reserved.has(id) ? undefined : bladeView(session, id);
    // The view decides once more, so a sword that stands in the gallery is left out even though it
    // is in stock.
    return view?.stock ? view : [];
  });
}

function bladeView({ craft }: GameSession, id: SwordId): CaseBladeView | undefined {
  const sword = craft.craftingSystem.getSword(id);
  if (!sword) return undefined;
  return {
    id,
    power: craft.getSwordEffectivePower(id),
    category: sword.Category,
    quality: sword.Quality,
    stock: sword.Status === 'InStock' && !craft.isSwordInGallery(id),
  };
}

/** Nobody can be part of a case whom the shop has not got to know, but for the heirs who take over a case. */
function viewPerson(session: GameSession, id: CustomerId): CasePersonView | undefined {
  if (!session.customer.getCustomer(id)) return undefined;
  const isMet = session.hasMet(id);
  // An heir may be seen before the shop has met them, but available below still asks for a
  // meeting, so they cannot be sent out yet.
  if (!isMet && !session.lineage.get(id) && !session.continuingCases.hasInheritedWork(id)) return undefined;
  const profile = session.commissionProfileFor(id);
  if (!profile) return undefined;
  const { adventurerId } = profile;
  const alive = !session.isCustomerDeceased(id);
  // Only the first carried sword shows in the view, though the person may hold several;
  // carriesSword looks through all of them.
  const owner = carriedSwords(session, id)[0];
  return {
    id,
    name: profile.name,
    identity: session.casePersonIdentity(id),
    power: profile.power,
    estimated: adventurerId <= 0,
    alive,
    available: alive && profile.available && isMet,
    busy: session.isOnErrand(adventurerId, profile.customerId),
    ...(owner && { swordId: owner.SwordID, ownerRecordId: owner.RecordID }),
    trust: session.getCustomerNature(id).trust,
  };
}

function carriedSwords({ craft }: GameSession, id: CustomerId): OwnerRecord[] {
  return craft.observationSystem
    .getOwnersOfCustomer(id)
    .filter((record) => isInField(record) && !record.Stored);
}

function carriesSword(session: GameSession, id: CustomerId, swordId: SwordId, recordId: number): boolean {
  const adventurer = session.craft.questSystem.getAdventurer(session.resolveAdventurerId(id));
  return carriedSwords(session, id).some((record) => {
    if (record.SwordID !== swordId || (recordId !== 0 && record.RecordID !== recordId)) return false;
    if (!adventurer) return true;
    // Name and generation must match the adventurer of today, so a record left by a predecessor
    // does not count as the successor's sword.
    return record.OwnerName === adventurer.Name && record.Generation === adventurerGeneration(adventurer);
  });
}

/** What the person could fetch, the materials that the shop knows first. */
function materialsWithinReach(session: GameSession, id: CustomerId): CaseMaterialOffer[] {
  const profile = session.commissionProfileFor(id);
  if (!profile) return [];
  const within = [
    ...session.discoveryCandidates(profile, false),
    ...session.discoveryCandidates(profile, true),
  ];
  // The price is the fair reward for a single piece, and the quality is what this person would
  // deliver, so the same material may differ between people.
  return within.map(({ MaterialID, MaterialName }) => ({
    id: MaterialID,
    name: MaterialName,
    ground: session.getMaterialGround(MaterialID)?.name ?? '',
    price: session.getCommissionFairReward(MaterialID, 1),
    quality: session.commissionDeliveryQualityOf(profile, MaterialID),
  }));
}

/** The person's wish for a sword. Whoever wants no kind in particular makes none. */
function requestSword(session: GameSession, customerId: CustomerId, deadline: Turn): number | undefined {
  const open = session.customerWishes.find(
    (wish) => wish.customerId === customerId && session.isActiveCustomerWish(wish),
  );
  // An open wish is handed back as it stands, with its own category and deadline, so asking twice
  // does not create a second one.
  if (open) return open.wishId;
  const { desiredCategory, affiliation } = session.getCustomerNature(customerId);
  if (!desiredCategory) return undefined;
  const wish: CustomerWish = {
    wishId: session.nextWishId++,
    customerId,
    customerName: session.customer.getCustomerName(customerId),
    desiredCategory,
    minQuality: session.leastQualityWished(customerId),
    createdDay: session.getDay(),
    expireDay: deadline,
    status: 'Open',
    reservedSwordId: 0,
    ...(affiliation && { affiliation }),
    note: '街の変化を受けた装備の相談',
  };
  session.customerWishes.push(wish);
  return wish.wishId;
}
