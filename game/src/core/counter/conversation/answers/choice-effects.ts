/*
 * Turns the effects attached to a chosen answer into changes of the session and into the lines the
 * player then reads. Each kind of effect has a small step of its own that picks its fields out of
 * the effects, works on the session and returns its messages, or an empty list when it has nothing
 * to tell. The steps are held in one ordered list, and applyConversationEffects runs them one
 * after another for the same visitor. They hand no results to each other directly: what one step
 * leaves in the session, such as less gold, is what the next one finds.
 */
import type { ChoiceEffects } from '../../../../content/conversation/scene.ts';
import type { CustomerId } from '../../../rules/ids.ts';
import { formatInt } from '../../../rules/numbers.ts';
import { DISCLOSURE_LABELS } from '../../../rules/people/arrivals.ts';
import type { GameSession } from '../../../session/game-session.ts';

/** The visitor who was answered. */
interface Listener {
  customerId: CustomerId;
  name: string;
}

/** Carries out what an answer says about one matter, and returns what the player is told of it. */
type EffectStep = (session: GameSession, listener: Listener, effects: ChoiceEffects) => string[];

/**
 * Gold that comes back in a "repay" aftermath: a fixed base, a share for each point of trust, and
 * a random part below the spread.
 */
const GOLD_REPAID = { base: 200, perTrust: 18, spread: 400 };

const changeTrust: EffectStep = (session, { customerId }, { trust }) => {
  if (trust) session.changeTrust(customerId, trust);
  return [];
};

/**
 * The level is read before it is advanced, because the line is shown only when the level really
 * rose. An advance that changes nothing stays silent.
 */
const disclose: EffectStep = (session, { customerId, name }, { disclosure }) => {
  if (!disclosure) return [];
  const before = session.conversation.getDisclosure(customerId);
  const level = session.conversation.advanceDisclosure(customerId, disclosure);
  return level > before ? [`${name}のことが少し分かった（${DISCLOSURE_LABELS[level]}）`] : [];
};

const changeRepute: EffectStep = (session, _listener, { fame = 0, infamy = 0 }) => {
  session.craft.addReputation(fame);
  session.craft.addInfamy(infamy);
  return [];
};

/**
 * A visitor without an affiliation has nobody to pass the word on to, so the effect is dropped
 * without a message. The sign of the change picks the wording, and 0 counts as no effect.
 */
const changeStanding: EffectStep = (session, { customerId }, { factionStanding }) => {
  const { affiliation } = session.getCustomerNature(customerId);
  if (!factionStanding || !affiliation) return [];
  session.craft.addFactionStanding(affiliation, factionStanding);
  return factionStanding > 0
    ? [`いまの所作は、${affiliation}の内輪へ伝わった`]
    : [`いまの所作は、${affiliation}の内輪へ伝わってしまった`];
};

const setFlag: EffectStep = (session, { customerId }, { setFlag: flag = '' }) => {
  session.conversation.setFlag(customerId, flag);
  return [];
};

/**
 * Runs after disclose, so an answer that has already raised the disclosure to 1 or more no longer
 * finds a new face here. A known face can still be new as an adventurer, and either one is enough
 * for the message.
 */
const acquaint: EffectStep = (session, { customerId, name }, effects) => {
  if (!effects.acquaint) return [];
  const isNewFace = session.conversation.getDisclosure(customerId) < 1;
  if (isNewFace) session.conversation.advanceDisclosure(customerId);
  const adventurerId = session.resolveAdventurerId(customerId);
  // Asked before the affinity is adjusted. An id of 0 or less stands for no adventurer, and
  // somebody who already has a record gets no second starting point.
  const isNewAdventurer = adventurerId > 0 && !session.requests.hasAffinityRecord(adventurerId);
  if (isNewAdventurer) session.requests.adjustAffinity(adventurerId, 1);
  if (!isNewFace && !isNewAdventurer) return [];
  // Asked last, so that it already reflects the disclosure and the affinity given above.
  return session.canAskAtCounter(customerId).ok
    ? [`${name}と顔なじみになった — 素材の調達を頼めるようになった`]
    : [`${name}と顔なじみになった`];
};

/**
 * An empty name is passed on as undefined. The flag and the memory are written even when nothing
 * was queued; the count only decides whether the message speaks of deliveries, and a hint adds a
 * second line.
 */
const becomeMerchant: EffectStep = (session, { customerId, name }, { becomeMerchant: rarity }) => {
  if (!rarity) return [];
  const { queued, hint } = session.establishMerchant(rarity, name || undefined);
  session.conversation.setFlag(customerId, 'merchant');
  session.conversation.remember(customerId, { kind: 'supplied', day: session.getDay() });
  const deal =
    queued > 0
      ? `${name}が卸してくれるようになった — 荷は${queued}種。半月にひとつずつ、順に届く`
      : `${name}が卸してくれるようになった`;
  return hint ? [deal, `ただし、${hint}`] : [deal];
};

const openSupplyLine: EffectStep = (session, { customerId, name }, { openSupplyLine: category }) => {
  if (!category) return [];
  const count = session.craft.openSupplyLine(category, name || undefined);
  session.conversation.setFlag(customerId, `supply_${category}`);
  session.conversation.remember(customerId, { kind: 'supplied', day: session.getDay() });
  return count > 0
    ? [`${name}が${category}の筋を通してくれた — 荷は${count}種。半月にひとつずつ、山から降りてくる`]
    : [`${name}が${category}の筋を通してくれた`];
};

/**
 * With nothing new to hear of, the talk still needs a material to name, so conversationHeard falls
 * back to one from knownMaterialNameForTalk. Only a newly heard name is remembered as advice and
 * told to the player.
 */
const hearOfMaterial: EffectStep = (session, { customerId }, effects) => {
  if (!effects.hearOfMaterial) return [];
  const material = session.hearOfNewMaterial();
  if (material) {
    session.conversation.remember(customerId, { kind: 'advised', day: session.getDay(), subject: material });
  }
  session.conversationHeard = {
    customerId,
    materialName: material ?? session.knownMaterialNameForTalk(),
  };
  return material ? [`「${material}」— 名前だけを知った。手に入れる当てはまだない`] : [];
};

/**
 * An offer that opens needs no line here; the message covers the case in which there was nothing
 * to open.
 */
const offerMaterial: EffectStep = (session, { name }, effects) => {
  if (!effects.offerMaterial) return [];
  return session.conversation.openOffer() ? [] : [`${name}は結局、何も出さずに引っ込めた`];
};

const settleRetirement: EffectStep = (session, { customerId }, { retirement }) =>
  retirement ? [session.resolveRetirement(customerId, retirement).message] : [];

/**
 * The tale is marked as told before the record is read, and also when no bequeathed sword is on
 * record and so no line appears.
 */
const hearTale: EffectStep = (session, { customerId, name }, effects) => {
  if (!effects.hearTale) return [];
  session.lineage.markTaleTold(customerId);
  const { predecessorName, bequeathedSwordName } = session.lineage.get(customerId) ?? {};
  return bequeathedSwordName
    ? [`${name}が帯びているのは、先代${predecessorName}へ託した「${bequeathedSwordName}」だ`]
    : [];
};

/**
 * Pays as much as the till allows: a cost of 500G with 300G at hand pays 300G, and the message
 * names the 300G. With no cost or no gold nothing happens.
 */
const payGold: EffectStep = (session, { customerId }, { costGold = 0 }) => {
  const amount = Math.min(costGold, session.getGold());
  if (amount <= 0) return [];
  pay(session, customerId, amount);
  return [`${formatInt(amount)}G を払った`];
};

/**
 * Unlike payGold this is all or nothing. It runs after payGold, so the price is compared with what
 * that step has left: of 500G, a cost of 200G leaves too little for a refund of 400G.
 */
const refundSword: EffectStep = (session, { customerId }, effects) => {
  const offer = effects.refundSword ? session.getRefundOffer(customerId) : null;
  if (!offer || offer.price > session.getGold()) return [];
  // The sword must come back before gold moves; if it can't be reclaimed, nothing is paid.
  if (!session.craft.reclaimSwordFromOwner(offer.swordId, 'refund')) return [];
  pay(session, customerId, offer.price);
  return [`「${offer.swordName}」を引き取り、${formatInt(offer.price)}G を返した`];
};

/**
 * Moves one amount from the shop to the visitor's purse. Callers check beforehand that the gold is
 * there.
 */
function pay(session: GameSession, customerId: CustomerId, amount: number): void {
  session.craft.adjustPlayerGold(-amount);
  session.creditCustomerPurse(customerId, amount);
}

/** The deed that this talk is about was marked as told when it began, so the opening still knows it. */
const answerForDeed: EffectStep = (session, { customerId }, { settleDeed, hastenDeed }) => {
  if (!settleDeed && !hastenDeed) return [];
  // The opening is used only if it belongs to this visitor; otherwise the deed is looked up among
  // what the customer has heard and not yet brought up.
  const opening = session.conversationOpening;
  const deed =
    opening?.customerId === customerId ? opening.deed : (session.heardDeed(customerId)?.deed ?? null);
  if (!deed) return [];
  // Settling wins if an answer asks for both, since this branch returns before the deed could be
  // hastened. The flag goes to the speaker and to the person the deed was done to.
  if (settleDeed) {
    session.reputation.settle(deed.id);
    session.conversation.setFlag(customerId, 'atoned');
    session.conversation.setFlag(deed.aboutCustomerId, 'atoned');
    return [`${deed.aboutCustomerName}の件は、これで収まった — もう誰の口にも乗らない`];
  }
  if (!session.reputation.hasten(deed.id, session.getDay())) return [];
  session.conversation.setFlag(customerId, 'grudge');
  return [`${deed.aboutCustomerName}の件は、これで一段早く広まる`];
};

const settleTrophy: EffectStep = (session, _listener, { trophy }) => {
  const message = trophy ? session.resolveTrophy(trophy).message : '';
  return message ? [message] : [];
};

const plantAftermath: EffectStep = (session, { customerId }, { aftermath, aftermathDays }) => {
  if (!aftermath) return [];
  // Only "repay" carries an amount, and only then is a random number drawn. Other kinds leave the
  // dice untouched.
  const amount = aftermath === 'repay' ? repayment(session, customerId) : undefined;
  session.plantAftermath(customerId, aftermath, { days: aftermathDays, amount });
  return [];
};

function repayment(session: GameSession, customerId: CustomerId): number {
  const { base, perTrust, spread } = GOLD_REPAID;
  const { trust } = session.getCustomerNature(customerId);
  // With a trust of 50 this is 200 + 900 + 0 to 399, so 1100G to 1499G. The trust already includes
  // what this same answer changed.
  return base + Math.round(trust * perTrust) + session.conversationRng.nextInt(spread);
}

/** Whoever is here for a sword that is held has asked for it already. */
const leaveWish: EffectStep = (session, { customerId }, { createWish }) => {
  // A reserved sword keeps a second wish from being recorded. The promise is remembered under the
  // desired category, so that it can later be settled by that subject.
  const isServed = session.getReservedSwordForCustomer(customerId) > 0;
  const wish = createWish && !isServed ? session.recordCustomerWish(customerId) : null;
  if (!wish) return [];
  const { customerName, desiredCategory } = wish;
  session.conversation.remember(customerId, {
    kind: 'promised',
    day: session.getDay(),
    subject: desiredCategory,
  });
  return [`${customerName}は「${desiredCategory}」を求めて要望書を残した`];
};

/** The order is a rule: later steps read the trust, the gold and the dice that earlier ones leave. */
const STEPS: readonly EffectStep[] = [
  changeTrust,
  disclose,
  changeRepute,
  changeStanding,
  setFlag,
  acquaint,
  becomeMerchant,
  openSupplyLine,
  hearOfMaterial,
  offerMaterial,
  settleRetirement,
  hearTale,
  payGold,
  refundSword,
  answerForDeed,
  settleTrophy,
  plantAftermath,
  leaveWish,
];

export const choiceEffectOperations = {
  /** What an answer does at once. Its impression counts when the talk ends. */
  applyConversationEffects(
    this: GameSession,
    customerId: CustomerId,
    effects: ChoiceEffects | undefined,
  ): string[] {
    if (!effects) return [];
    // The name is looked up once, before the first step, so all messages of one answer use the
    // same one.
    const listener = { customerId, name: this.customer.getCustomerName(customerId) };
    return STEPS.flatMap((step) => step(this, listener, effects));
  },
};
