/*
 * Keeps the case of a returned sword, from the choice of who gets it to the letter that tells how
 * things went. The state lives in `shopStory` as one consultation per sword, and each step
 * replaces it through `setRelic` with a fresh object. A choice stores the decision and calls a
 * guest. `finishRelicCase` marks the case resolved, moves trust and writes the news. The
 * turn-by-turn advance settles cases by what has happened to the sword, then writes the letter
 * once its time has come. Objects read before such a step are stale afterwards, so the code reads
 * the consultation again.
 */
import type { CustomerId, SwordId } from '../../rules/ids.ts';
import { COLLECTOR_CUSTOMER_ID } from '../../rules/people/person-ids.ts';
import { titleOrName } from '../../rules/sword-title.ts';
import type { GameSession } from '../../session/game-session.ts';
import type { RelicConsultation, RelicDecision, ShopNewsRecord } from '../contracts/ledger-records.ts';
import { relicRecipientId } from '../contracts/shop-ledger.ts';
import type { Custody } from '../owners/owner-record.ts';
import { isHolding } from '../owners/owner-rules.ts';
import { leftBereaved, type RelicWhereabouts, relicLetter } from './relic-letter.ts';

/**
 * The answers that hand the sword to a person. `claimant` turns each of them into a customer id,
 * so a new one needs a branch there.
 */
export type RelicClaim = 'heir' | 'family' | 'collector';

/**
 * A case resolved on day 10 gets its letter on the first advance from day 12 on.
 */
const TURNS_TO_LETTER = 2;
/**
 * How much the heir's trust moves with each decision. The type demands an entry for every
 * `RelicDecision`, so a new decision must name its price here.
 */
const HEIR_TRUST: Readonly<Record<RelicDecision, number>> = {
  heir: 5,
  museum: 3,
  reforge: 2,
  family: -3,
  collector: -2,
  keep: 0,
  other: 0,
};
/**
 * Replaces the -2 of `collector` when the sword goes there without its name.
 */
const HEIR_TRUST_WITHOUT_NAME = -8;

export const relicOperations = {
  getRelicConsultation(this: GameSession, swordId?: SwordId): RelicConsultation | undefined {
    return this.shopStory.relic(swordId);
  },

  getRelicConsultations(this: GameSession): RelicConsultation[] {
    return this.shopStory.relics();
  },

  relicForCustomer(this: GameSession, customerId: CustomerId): RelicConsultation | undefined {
    return this.shopStory.relicForCustomer(customerId);
  },

  /** 0 for nobody. */
  relicRecipient(this: GameSession, swordId: SwordId): CustomerId {
    return this.shopStory.relicRecipient(swordId);
  },

  /** How the customer would keep the relic: in custody nobody carries it, so the hand-over is not quite a sale. */
  getRelicCustody(this: GameSession, swordId: SwordId, customerId: CustomerId): Custody | undefined {
    const relic = this.shopStory.relic(swordId);
    // The heir also gets undefined here, since `custodyOf` knows custody for the family and the
    // collector alone. Undefined therefore does not mean that the customer is the wrong one.
    return relic && relicRecipientId(relic) === customerId ? custodyOf(relic.decision) : undefined;
  },

  /** Sets the relic aside for one of those who ask for it, who then comes to the counter; or keeps it. */
  chooseRelicRecipient(
    this: GameSession,
    decision: RelicClaim | 'keep',
    terms: 'sale' | 'gift' = 'sale',
    preserveName = true,
    swordId?: SwordId,
  ): boolean {
    const relic = this.shopStory.relic(swordId);
    if (!relic || relic.resolved || !isOnTheShelf(this, relic.swordId)) return false;
    // An unappraised sword may be kept but not handed on.
    if (decision !== 'keep' && !this.craft.craftingSystem.getSword(relic.swordId)?.Appraised) return false;
    const known = decision === 'keep' ? 0 : claimant(relic, decision);
    // A member of the family who is not known yet is a newcomer: nothing can speak against them.
    if (known > 0 && !canReceive(this, known, relic.swordId)) return false;
    // `known` is 0 for `keep` and for a newcomer. Then a reservation for anybody blocks the
    // choice, so even keeping the sword fails while somebody has been called for it.
    if (isPromisedElsewhere(this, relic.swordId, known)) return false;
    // The steps that bring people into the shop come after the refusals above, so a refused choice
    // introduces nobody.
    if (decision === 'collector' && this.customer.generateUniqueCustomer(known) <= 0) return false;
    const recipient = decision === 'family' && known === 0 ? introduceFamily(this, relic) : known;
    if (decision !== 'keep' && recipient <= 0) return false;

    // `relic` is still the old consultation here, so this withdraws the previous recipient as well
    // as the heir. After `setRelic` a fresh read would name the new one.
    this.shopStory.cancel(relic.heirId);
    this.shopStory.cancel(relicRecipientId(relic));
    // The reforge count is noted at the first choice and kept through later ones, because
    // `settleByDeed` measures against it. A stored `familyId` lets a second choice of the family
    // find the same person instead of introducing another.
    this.shopStory.setRelic({
      ...relic,
      ...(decision === 'family' && { familyId: recipient }),
      initialReforgeCount: relic.initialReforgeCount ?? reforgeCount(this, relic.swordId),
      decision,
      terms,
      preserveName,
    });
    this.craft.setForSale(relic.swordId, decision !== 'keep');
    // Must follow `setRelic`: `finishRelicCase` reads the stored consultation again and builds the
    // resolved one from it.
    if (decision === 'keep') this.finishRelicCase('keep', undefined, undefined, relic.swordId);
    else this.scheduleGuest(recipient, 1);
    return true;
  },

  advanceRelicCase(this: GameSession): void {
    for (const { swordId, aftermathDay } of this.shopStory.openRelics()) {
      if (aftermathDay === undefined) this.advanceOneRelicCase(swordId);
    }
  },

  /** What the smith does with the sword also answers the question; the letter follows a month later. */
  advanceOneRelicCase(this: GameSession, swordId: SwordId): void {
    // Strictly false, because a sword without a consultation gives undefined and has nothing to
    // settle.
    if (this.shopStory.relic(swordId)?.resolved === false) settleByDeed(this, swordId);
    // Read anew, since `settleByDeed` may just have resolved the case and stored another object.
    const relic = this.shopStory.relic(swordId);
    if (!relic?.resolved || relic.resolvedDay === undefined || relic.aftermathDay !== undefined) return;
    if (this.getDay() < relic.resolvedDay + TURNS_TO_LETTER) return;
    const { recipientId } = relic;
    // Without a recipient, as after `keep` or `museum`, the letter is filed under the heir and the
    // name stays blank.
    this.shopStory.record({
      ...relicNews(this, relic, 'aftermath'),
      customerId: recipientId ?? relic.heirId,
      title: '還った一本、その後',
      text: relicLetter(relic, whereabouts(this, relic)),
      vars: {
        sword: swordName(this, swordId),
        name: recipientId ? this.customer.getCustomerName(recipientId) : '',
      },
    });
    // Marks the letter as written. Without this day the next advance would record it again.
    this.shopStory.setRelic({ ...relic, aftermathDay: this.getDay() });
  },

  /** Ends the consultation: the heir and the collector feel what was decided, and the journal keeps it. */
  finishRelicCase(
    this: GameSession,
    decision: RelicDecision,
    recipientId: CustomerId | undefined,
    recordId: number | undefined,
    swordId: SwordId,
  ): void {
    const relic = this.shopStory.relic(swordId);
    // A second call for the same case ends here, so trust and news change once per consultation.
    if (!relic || relic.resolved) return;
    dropProposals(this, relic);
    const custody = custodyOf(decision);
    // Custody is noted on an owner record, so it needs both a record id and a decision that
    // implies custody.
    if (recordId && custody) this.craft.observationSystem.placeInCustody(recordId, custody);

    // Compared with false, so a consultation that says nothing about the name counts as keeping
    // it.
    const isNameless = decision === 'collector' && relic.preserveName === false;
    const heirTrust = isNameless ? HEIR_TRUST_WITHOUT_NAME : HEIR_TRUST[decision];
    const heirChange = this.changeTrust(relic.heirId, heirTrust);
    if (decision === 'collector') {
      // The collector's gain is the heir's loss: without the name the collector gets 5 and the
      // heir -8, with it -3 and -2.
      const change = this.changeTrust(COLLECTOR_CUSTOMER_ID, isNameless ? 5 : -3);
      this.shopStory.record({
        ...relicNews(this, relic, 'collector'),
        customerId: COLLECTOR_CUSTOMER_ID,
        title: '収蔵の条件',
        text: '蒐集卿の信頼 {change}。名を残す制約と、自由な私蔵の条件が次の商談にも残る。',
        vars: { change },
      });
      this.recordCustomerProgress(COLLECTOR_CUSTOMER_ID, 'handover');
    }
    this.recordCustomerProgress(relic.heirId, 'start');
    // Recipient and record are spread in only when given. An explicit undefined would overwrite
    // what the consultation already holds.
    this.shopStory.setRelic({
      ...relic,
      decision,
      resolved: true,
      resolvedDay: this.getDay(),
      ...(recipientId !== undefined && { recipientId }),
      ...(recordId !== undefined && { recordId }),
    });
    // `tone` stands after the spread and so replaces the `info` from `relicNews`. It follows the
    // intended trust, not the change that `changeTrust` returned.
    this.shopStory.record({
      ...relicNews(this, relic, 'decision'),
      customerId: relic.heirId,
      title: '傷の値段',
      text: '「{sword}」の処遇を決めた。跡継ぎの信頼 {change}。一か月後に、この選択の続きが届く。',
      vars: { sword: swordName(this, swordId), change: heirChange },
      tone: heirTrust < 0 ? 'bad' : 'info',
    });
  },
};

function custodyOf(decision: RelicDecision | undefined): Custody | undefined {
  if (decision === 'family') return 'family';
  return decision === 'collector' ? 'collection' : undefined;
}

/**
 * Gives a copy without the decision and its terms. Everything else stays, including `familyId` and
 * the first reforge count.
 */
export function undecided({
  decision: _decision,
  terms: _terms,
  ...relic
}: RelicConsultation): RelicConsultation {
  return relic;
}

/** 0 for a member of the family who has not turned up yet. */
function claimant(relic: RelicConsultation, claim: RelicClaim): CustomerId {
  if (claim === 'heir') return relic.heirId;
  return claim === 'family' ? (relic.familyId ?? 0) : COLLECTOR_CUSTOMER_ID;
}

/**
 * A sword on display can still have the status `InStock`, so the gallery is asked separately.
 */
function isOnTheShelf({ craft }: GameSession, swordId: SwordId): boolean {
  return craft.craftingSystem.getSword(swordId)?.Status === 'InStock' && !craft.isSwordInGallery(swordId);
}

/** Nobody is called for two relics at a time. */
function canReceive(session: GameSession, customerId: CustomerId, swordId: SwordId): boolean {
  if (session.isCustomerDeceased(customerId) || session.isCustomerBusyWithCase(customerId)) return false;
  if (!session.commissionProfileFor(customerId)?.available) return false;
  // A reservation for this same sword does not count, so the person already chosen can be chosen
  // again on other terms.
  return !session.shopStory
    .relicReservations()
    .some((held) => held.customerId === customerId && held.swordId !== swordId);
}

/** Whether the sword waits for somebody else's wish or visit. */
function isPromisedElsewhere(session: GameSession, swordId: SwordId, customerId: CustomerId): boolean {
  // Wishes name customers but requests name adventurers, so the id is translated first. The 0 for
  // nobody is passed on untranslated.
  const adventurerId = customerId > 0 ? session.resolveAdventurerId(customerId) : 0;
  return (
    session.customerWishes.some(
      (wish) =>
        wish.status === 'CalledBack' && wish.reservedSwordId === swordId && wish.customerId !== customerId,
    ) ||
    session.requests
      .getActiveRequests()
      .some(
        (request) =>
          request.Status === 'Invited' &&
          request.ReservedSwordID === swordId &&
          request.AdventurerID !== adventurerId,
      )
  );
}

/**
 * Gives 0 when no customer could be added, which the caller takes as a refusal before it has
 * cancelled or stored anything.
 */
function introduceFamily(session: GameSession, relic: RelicConsultation): CustomerId {
  const { customer } = session;
  const familyId = customer.addHeirCustomer(customer.pickUnusedName(relic.swordId));
  if (familyId <= 0) return 0;
  const nature = session.getCustomerNature(familyId);
  nature.nickname = leftBereaved(relic) ? '形見を預かる遺族' : '帰還剣を預かる関係者';
  delete nature.affiliation;
  return familyId;
}

function reforgeCount({ craft }: GameSession, swordId: SwordId): number {
  return craft.craftingSystem.getSword(swordId)?.ReforgeCount ?? 0;
}

/**
 * The first match wins: a sword that was reforged and then put on display counts as `museum`. With
 * a noted count of 1, a present count of 2 means `reforge`. A sword in stock, off display and not
 * reforged leaves the case open.
 */
function settleByDeed(session: GameSession, swordId: SwordId): void {
  const { craft, shopStory } = session;
  const opened = shopStory.relic(swordId)?.initialReforgeCount ?? 0;
  if (craft.isSwordInGallery(swordId)) session.finishRelicCase('museum', undefined, undefined, swordId);
  else if (reforgeCount(session, swordId) > opened) {
    session.finishRelicCase('reforge', undefined, undefined, swordId);
  } else if (craft.craftingSystem.getSword(swordId)?.Status !== 'InStock') {
    session.finishRelicCase('other', undefined, undefined, swordId);
  }
}

/**
 * The recipient still has the sword only if the owner record is about this sword, that owner holds
 * it and the sword counts as sold. Custody is reported even when the owner no longer holds it.
 */
function whereabouts({ craft }: GameSession, { swordId, recordId }: RelicConsultation): RelicWhereabouts {
  const status = craft.craftingSystem.getSword(swordId)?.Status;
  const owner = recordId ? craft.observationSystem.getOwnerRecord(recordId) : null;
  return {
    isWithRecipient: owner?.SwordID === swordId && isHolding(owner) && status === 'Sold',
    ...(owner?.Custody && { custody: owner.Custody }),
    isInStock: status === 'InStock',
    isForSale: craft.isForSale(swordId),
    isInGallery: craft.isSwordInGallery(swordId),
  };
}

function dropProposals({ shopStory }: GameSession, relic: RelicConsultation): void {
  shopStory.cancel(relic.heirId);
  if (relic.familyId !== undefined) shopStory.cancel(relic.familyId);
  // The collector may also be here about something else.
  if (shopStory.proposal(COLLECTOR_CUSTOMER_ID)?.sceneId === 'relic') shopStory.cancel(COLLECTOR_CUSTOMER_ID);
}

/** A sword can come back more than once, each time from another owner. */
function relicNews(
  session: GameSession,
  { swordId, predecessorRecordId }: RelicConsultation,
  topic: string,
): Pick<ShopNewsRecord, 'id' | 'day' | 'swordId' | 'tone'> {
  // For sword 12 this gives `relic:decision:12`, or `relic:decision:12:7` when the previous
  // owner's record is 7. Without that last part, the news of two returns would share one id.
  const id = `relic:${topic}:${swordId}${predecessorRecordId ? `:${predecessorRecordId}` : ''}`;
  return { id, day: session.getDay(), swordId, tone: 'info' };
}

function swordName({ craft }: GameSession, swordId: SwordId): string {
  const sword = craft.craftingSystem.getSword(swordId);
  return titleOrName(sword);
}
