import type { ArrivalKind } from '../../../../game/src/content/conversation/scene.ts';
import { CAST } from '../../../../game/src/content/people/cast.ts';
import { isPurpose, PURPOSE_KINDS } from '../../../../game/src/core/counter/conversation/purposes.ts';
import type { ConversationView } from '../../../../game/src/core/counter/conversation/talk-view.ts';
import type { CustomerId } from '../../../../game/src/core/rules/ids.ts';
import { isBadDeed } from '../../../../game/src/core/rules/people/deed-kinds.ts';
import type { GameSession } from '../../../../game/src/core/session/game-session.ts';
import type { Witness } from '../../watch/witness.ts';
import type { FaultTally } from './tally.ts';

/** A complaint waits until these have had their turn. */
const BEFORE_COMPLAINTS: ReadonlySet<ArrivalKind> = new Set([...PURPOSE_KINDS, 'Invited', 'Delivery']);
/** Of all that buyers say, only this is still true when the sword is gone. */
const WAS_DEAR = '「{subject}な。……{amount}Gは、正直ちょっと高かった」';
/** Two of the first meetings have to come again, or the game could not go on. */
const FIRST_MEETINGS = new Set(
  CAST.map(({ words }) => words.talks[0].id).filter((id) => id !== 'filo_first' && id !== 'yuri_promise'),
);
const FEMALE_KIN = ['mother', 'grandmother', 'sister'];
const MALE_KIN = ['father', 'grandfather', 'brother'];

export function watchTalks(shop: GameSession, tally: FaultTally): Witness {
  const introductions = new Map<string, string>();
  const news = new Set<string>();
  /** Those who have said whose heirs they are, be it after the hand-over of a relic. */
  const heirs = new Set<string>();
  const walks = new Map<string, string>();
  /** Companions, with the customer whose wrong they have heard of. */
  const announced = new Map<CustomerId, CustomerId>();
  return {
    morning({ aftermaths }) {
      for (const { kind, customerId, referredCustomerId } of aftermaths) {
        if (kind === 'reprisal' && referredCustomerId) announced.set(referredCustomerId, customerId);
      }
    },
    talk(view) {
      const { customerId, customerName, sceneId, memory } = view;
      const note = `turn ${shop.getDay()}: ${customerName} (${customerId}) in ${sceneId}`;
      const { when = {}, walkOfLife } = shop.conversation.getScene(sceneId) ?? {};

      const person = `${customerId}:${customerName}`;
      const isNamed = shop.customer.getUniqueCustomerDefinition(customerId) !== undefined;
      if (isNamed && introductions.get(person) === sceneId) tally.note('introducedAgain', note);
      if (memory.talks === 1 && !sceneId.startsWith('personal_')) introductions.set(person, sceneId);

      if (FIRST_MEETINGS.has(sceneId) && news.has(`${person}:${sceneId}`)) tally.note('oldNews', note);
      news.add(`${person}:${sceneId}`);

      const known = walks.get(person);
      if (walkOfLife && known && known !== walkOfLife) tally.note('somebodyElse', `${note}, once ${known}`);
      if (walkOfLife) walks.set(person, walkOfLife);
      const wronged = announced.get(customerId) ?? 0;
      const isOwed = shop.reputation
        .getDeedsAbout(wronged)
        .some(
          (deed) =>
            isBadDeed(deed.kind) &&
            deed.reach > 0 &&
            !deed.toldTo.includes(customerId) &&
            !shop.isDeedAboutDead(deed),
        );
      if (isOwed && !BEFORE_COMPLAINTS.has(view.arrival) && !when.isHeir) {
        tally.note('silentCompanion', note);
      }
      announced.delete(customerId);
      if (when.isHeir && heirs.has(person)) tally.note('strangerAgain', note);
      if (when.isHeir) heirs.add(person);
      if (!when.isHeir && isPurposeForgotten(shop, view)) tally.note('purposeForgotten', note);
      if (speaksOfAbsentSword(shop, view)) tally.note('absentSword', `${note}: ${view.recall}`);
      if (when.isHeir && hasWrongKin(shop, customerId)) tally.note('wrongKin', note);
    },
  };
}

function isPurposeForgotten(shop: GameSession, { customerId, arrival, sceneId }: ConversationView): boolean {
  // A relic is handed over before anything else.
  if (sceneId.startsWith('relic_claim_')) return false;
  const when = shop.conversation.getScene(sceneId)?.when ?? {};
  if (isPurpose(arrival)) return !when.arrival?.includes(arrival);
  if (arrival === 'Delivery') return false;
  return shop.getReservedSwordForCustomer(customerId) > 0 && !when.hasReservation;
}

/** Whoever recalls buying a sword speaks of it as of one that is at hand. */
function speaksOfAbsentSword(shop: GameSession, { customerId, recall, vars }: ConversationView): boolean {
  if (!recall.includes('{subject}') || recall === WAS_DEAR) return false;
  const { craft, conversation } = shop;
  const wasSold = conversation
    .getEvents(customerId)
    .some(({ kind, subject }) => kind === 'sold' && subject === vars.subject);
  // The named customers, and their heirs, have words that are true of a lost sword as well.
  const isNamed = shop.customer.getUniqueCustomerDefinition(customerId) || shop.getInheritedRole(customerId);
  if (!wasSold || isNamed) return false;
  return !craft.observationSystem.getOwnersOfCustomer(customerId).some(({ Status, SwordID }) => {
    const sword = craft.craftingSystem.getSword(SwordID);
    const isIt = sword?.Title === vars.subject || sword?.SwordName === vars.subject;
    return isIt && (Status === 'Active' || Status === 'Hero');
  });
}

function hasWrongKin(shop: GameSession, customerId: CustomerId): boolean {
  const lineage = shop.getLineage(customerId);
  const isOfNamed =
    lineage && shop.customer.getUniqueCustomerDefinition(lineage.predecessorCustomerId) !== undefined;
  if (!isOfNamed || lineage.generation !== 2) return false;
  const isWoman = CAST.find(({ id }) => id === lineage.predecessorCustomerId)?.isWoman;
  return (isWoman ? MALE_KIN : FEMALE_KIN).includes(lineage.kin);
}
