/*
 * Decides who follows a customer and records what passes from one generation to the next.
 * succeedCustomer handles a customer's death from start to end: it settles the old life, creates
 * the heir as a new customer, rolls a nature, hands over a promised sword and returns the news.
 * buildLineage does the recording, and reincarnation uses it as well, with the same customer
 * number for predecessor and heir. It therefore reads all it needs about the predecessor before it
 * writes anything for the heir.
 */
import { CAST } from '../../../content/people/cast.ts';
import { CHARACTER_CHRONICLES } from '../../../content/story/chronicle.ts';
import type { MemoryEvent } from '../../counter/conversation/customer-memory.ts';
import type { CustomerNature } from '../../counter/visit/visit-records.ts';
import type { AdventurerId, CustomerId, SwordId } from '../../rules/ids.ts';
import { clamp } from '../../rules/numbers.ts';
import type { HeirKin, HeirRelation } from '../../rules/people/heir-kin.ts';
import { MEMORY_KIND_WEIGHTS } from '../../rules/people/memory-weights.ts';
import { YURI_CUSTOMER_ID } from '../../rules/people/person-ids.ts';
import { customerVoice } from '../../rules/people/speech-registers.ts';
import { isWomansName } from '../../rules/people/womens-names.ts';
import { titleOrName } from '../../rules/sword-title.ts';
import type { GameSession } from '../../session/game-session.ts';
import { hasHeir, heirRelation, inheritedTrust, lifeHash, NAME_COUNT } from './life-rules.ts';
import type { LineageEnd, LineageRecord } from './lineage-system.ts';

export interface Succession {
  /**
   * The same as heirCustomerId when an adventurer's heir goes on under the old number; a
   * customer's heir gets a new one.
   */
  predecessorCustomerId: CustomerId;
  heirCustomerId: CustomerId;
  /** 0 or absent for a customer's heir. */
  heirAdventurerId?: AdventurerId;
  predecessorName: string;
  predecessorNickname: string;
  end: LineageEnd;
  /** 0: none. */
  bequeathedSwordId: SwordId;
}

/** The day's news of an heir. */
export interface SuccessionNotice {
  predecessorCustomerId: CustomerId;
  predecessorName: string;
  heirCustomerId: CustomerId;
  heirName: string;
  inheritedSwordName: string;
  message: string;
}

export const successionOperations = {
  getLineageHistory(this: GameSession, customerId: CustomerId): LineageRecord[] {
    return this.lineage.history(customerId);
  },

  /** The unique customer whose part in the shop's story this heir carries on. */
  getInheritedRole(this: GameSession, customerId: CustomerId): CustomerId | undefined {
    const role = this.lineage.roleOf(customerId);
    return role !== undefined && isUniqueCustomer(role) ? role : undefined;
  },

  hasHeirFor(this: GameSession, id: CustomerId | AdventurerId, hasBequest: boolean): boolean {
    return hasHeir(id, hasBequest, this.lineageBalance);
  },

  pickHeirRelation(
    this: GameSession,
    predecessorId: CustomerId,
    predecessorName: string,
    hasBequest: boolean,
  ): { relation: HeirRelation; kin: HeirKin } {
    // An heir in a role is somebody else, even under the same number.
    const named = this.lineage.get(predecessorId) ? undefined : CAST.find(({ id }) => id === predecessorId);
    // For a member of the cast the entry there decides; for others the name has to tell.
    const isWoman = named?.isWoman ?? isWomansName(predecessorName);
    return heirRelation(predecessorId, hasBequest, { isWoman, isYoung: named?.isYoung });
  },

  /** Writes down who follows whom, and makes the heir known to the shop as the predecessor's heir. */
  buildLineage(this: GameSession, succession: Succession): void {
    const { predecessorCustomerId: previousId, heirCustomerId: heirId, bequeathedSwordId } = succession;
    // When the heir keeps the number, this is the record that lineage.set replaces below, so it
    // must be read first.
    const previous = this.lineage.get(previousId);
    const memory = this.conversation.hasMemory(previousId) ? this.conversation.memory(previousId) : undefined;
    const predecessorTrust = this.customerNatures.get(previousId)?.trust ?? 0;
    // A role stays with the first who held it: if a unique customer is followed by an heir and
    // then by the heir's heir, both carry the role of that customer. A line begun by an ordinary
    // customer has none.
    const role = this.getInheritedRole(previousId) ?? (isUniqueCustomer(previousId) ? previousId : undefined);
    const sword = this.craft.craftingSystem.getSword(bequeathedSwordId);
    const tale = weightiestEvent(memory?.events ?? []);
    const attitude = this.conversation.dominantAttitude(previousId);
    // A copy, because with a shared number the flags set below go into the very memory they were
    // read from.
    const flags = [...(memory?.flags ?? [])];
    // Someone with no lineage record counts as generation 1, so the first heir is 2 and the next
    // is 3.
    const generation = (previous?.generation ?? 1) + 1;

    // The chapters read are kept only for the first heir in a role, as later ones did not follow
    // the original person directly. Optional fields are left out altogether when there is nothing
    // to put in them.
    this.lineage.set({
      customerId: heirId,
      adventurerId: succession.heirAdventurerId ?? 0,
      generation,
      predecessorName: succession.predecessorName,
      predecessorNickname: succession.predecessorNickname,
      predecessorCustomerId: previousId,
      ...(role !== undefined && { roleCustomerId: role }),
      ...(memory && { predecessorMemory: memory }),
      completedChapters: previous || role === undefined ? [] : completedChapters(this, role),
      ...this.pickHeirRelation(previousId, succession.predecessorName, bequeathedSwordId > 0),
      end: succession.end,
      endDay: this.getDay(),
      bequeathedSwordId,
      ...(sword && { bequeathedSwordName: titleOrName(sword) }),
      predecessorTrust,
      inheritedFlags: flags,
      ...(tale && { inheritedTale: tale }),
      ...(attitude && { predecessorAttitude: attitude }),
      taleUntold: true,
    });

    const trust = inheritedTrust(predecessorTrust, this.lineageBalance);
    // Flags beginning with shop_credit are not handed to the heir, though the lineage record still
    // lists them.
    for (const flag of flags) if (!flag.startsWith('shop_credit')) this.conversation.setFlag(heirId, flag);
    this.conversation.inheritFrom(heirId, trust);
    const heirNature = this.customerNatures.get(heirId);
    // Reaches only a nature that exists already, which is why succeedCustomer sets the heir's
    // before it calls buildLineage.
    if (heirNature) heirNature.trust = trust;

    if (role === undefined) return;
    // The generation is part of the id because several heirs may share one number: heir 7 gives
    // lineage-life:7:2, and the next under the same number lineage-life:7:3.
    this.shopStory.record({
      id: `lineage-life:${heirId}:${generation}`,
      day: this.getDay(),
      customerId: heirId,
      title: '受け継ぐ仕事、遺された頁',
      text: '{previous}の歩みを帳面に残した。{heir}は仕事を継ぐが、ここからはその人自身の歩みになる。',
      vars: { previous: succession.predecessorName, heir: this.customer.getCustomerName(heirId) },
      tone: 'info',
    });
  },

  /** A customer died or fell. Somebody may take up the line, once, and will come to the shop. */
  succeedCustomer(this: GameSession, customerId: CustomerId, end: LineageEnd): SuccessionNotice | null {
    // Someone who is also an adventurer is not marked here; reincarnate sees to that. The mark
    // comes before the early return, so it is set even if an heir already exists.
    if (this.resolveAdventurerId(customerId) <= 0) this.deceasedCustomers.add(customerId);
    // This makes a second call for the same death harmless to the line: no second heir is created.
    if (this.lineage.getHeirOf(customerId)) return null;
    const predecessorName = this.customer.getCustomerName(customerId);
    this.customer.layNameToRest(predecessorName);
    // Later the record of the sword tells of the heir.
    if (CHARACTER_CHRONICLES.has(customerId)) this.getChronicleFate(customerId);
    // Stands before the question of an heir, so that his fate is written down even when the line
    // ends here.
    if (customerId === YURI_CUSTOMER_ID) this.settleYuriFate();
    const bequest = takeBequest(this, customerId);
    // From here on null means that nobody follows. The name has been laid to rest and the death
    // noted all the same.
    if (!this.hasHeirFor(customerId, bequest > 0)) return null;

    const { appearanceKey } = this.customer.getCustomerPresentation(customerId);
    // Who inherits the face of a named customer gets a name to match.
    const isWoman = CAST.find(({ portrait }) => portrait === appearanceKey)?.isWoman;
    // The draw depends on the customer number alone: customer 2 gives lifeHash(805). If the face
    // belongs to nobody in the cast, isWoman is undefined and makes no demand on the name.
    const heirName = this.customer.pickUnusedName(lifeHash(customerId * 397 + 11) * NAME_COUNT, isWoman);
    const heirCustomerId = this.customer.addHeirCustomer(heirName, appearanceKey);
    if (heirCustomerId <= 0) return null;

    const predecessor = this.getCustomerNature(customerId);
    const heir = rollHeirNature(this, predecessor);
    // The nature must be in place before buildLineage, which replaces its trust of 0 with the
    // inherited share.
    this.setCustomerNature(heirCustomerId, heir);
    this.buildLineage({
      predecessorCustomerId: customerId,
      heirCustomerId,
      predecessorName,
      predecessorNickname: predecessor.nickname ?? '',
      end,
      bequeathedSwordId: bequest,
    });
    let inheritedSwordName = '';
    if (bequest > 0) {
      // The sword gets the heir's own lifespan, not what was left of the predecessor's.
      this.craft.transferSwordToHeirCustomer(bequest, heirCustomerId, heirName, heir.lifespanDays);
      this.lineage.reopenForHeir(bequest);
      const sword = this.craft.craftingSystem.getSword(bequest);
      inheritedSwordName = titleOrName(sword);
    }
    this.bookVisit(heirCustomerId, 2, { reason: 'Destiny' });
    // Without a bequest the sword's name is still empty, and the message speaks of the tales told
    // about the workshop instead.
    const message = inheritedSwordName
      ? `${predecessorName}の跡を継ぐ者が現れた — ${heirName}。「${inheritedSwordName}」は、その手にある`
      : `${predecessorName}の跡を継ぐ者が現れた — ${heirName}。先代からこの工房の話を聞いているという`;
    return {
      predecessorCustomerId: customerId,
      predecessorName,
      heirCustomerId,
      heirName,
      inheritedSwordName,
      message,
    };
  },

  getLineage(this: GameSession, customerId: CustomerId): LineageRecord | null {
    return this.lineage.get(customerId);
  },
};

/**
 * A customer counts as unique if the speech registers hold a voice for that number.
 */
function isUniqueCustomer(customerId: CustomerId): boolean {
  return customerVoice(customerId) !== undefined;
}

/** Titles of the predecessor's own story, as far as the player has read it. */
function completedChapters(session: GameSession, role: CustomerId): string[] {
  // A role without a chronicle gives an empty list.
  const milestones = CHARACTER_CHRONICLES.get(role)?.required ?? [];
  return milestones
    .filter(({ sceneId }) => session.story.isSceneSeen(sceneId))
    .map(({ completedTitle }) => completedTitle);
}

/**
 * Among equal weights the earliest event wins: with 3, 5 and 5 it is the second. Kinds without a
 * weight count as 0, and an empty list gives undefined.
 */
function weightiestEvent(events: readonly MemoryEvent[]): MemoryEvent | undefined {
  const weight = ({ kind }: MemoryEvent) => MEMORY_KIND_WEIGHTS[kind] ?? 0;
  const [first, ...rest] = events;
  return first && rest.reduce((best, event) => (weight(event) > weight(best) ? event : best), first);
}

/** The dead can only hand down what they still held at the end. */
function takeBequest(session: GameSession, customerId: CustomerId): SwordId {
  const swordId = session.lineage.takeBequestOfCustomer(customerId);
  const owner = session.craft.observationSystem.getOwnersOfSword(swordId).at(-1);
  // Only the customer number is compared here, where the takeBequest for adventurers also accepts
  // a match by adventurer number. A sword without owner records fails the test and gives 0.
  const isTheirs = owner?.CustomerID === customerId;
  return isTheirs && owner.Status !== 'Lost' && owner.Status !== 'Retired' ? swordId : 0;
}

/** Of the same mould, but not the same. The order of the draws is part of the rule. */
function rollHeirNature(session: GameSession, predecessor: CustomerNature): CustomerNature {
  const { customerLifespanMin, customerLifespanMax } = session.lifeBalance;
  // Lifespan, ambition and ethics are drawn in this order from one generator; moving or adding a
  // draw would change the heirs that follow from the same seed.
  const lifespanDays = session.natureRng.nextIntBetween(customerLifespanMin, customerLifespanMax + 1);
  // Stays close to the predecessor but within 0 to 100: an ambition of 95 with a draw of 10 would
  // make 105 and is cut to 100.
  const ambition = clamp(predecessor.ambition + session.natureRng.nextIntBetween(-12, 13), 0, 100);
  const ethics = clamp(predecessor.ethics + session.natureRng.nextIntBetween(-12, 13), 0, 100);
  // Means and purse are taken out, so the heir does not come with the predecessor's money. All
  // else that is not set anew below, such as the nickname, carries over.
  const { means: _means, purse: _purse, ...mould } = predecessor;
  return { ...mould, trust: 0, lifespanDays, ambition, ethics };
}
