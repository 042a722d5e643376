/*
 * Two years of errands and factions in the terminal, turn by turn, and then all that a shop can be refused.
 * Run: npx tsx tools/play/errands.ts [seed]
 */
import { offerSword, receiveCustomer } from '../../game/src/core/counter/test-counter.ts';
import { ADVENTURERS_GUILD, MILITARY_FACTIONS } from '../../game/src/core/rules/balance/factions.ts';
import { formatTurnDateJa } from '../../game/src/core/rules/date-text.ts';
import type { GameSession } from '../../game/src/core/session/game-session.ts';
import { startFixedGame } from './keeper/keep-shop.ts';

/**
 * Two years, at 24 turns each.
 */
const TURNS = 48;
const GOLD = 3000000;
const [IRON, MITHRIL, METEORITE] = [1, 30, 9];
/**
 * Each has a part in askWrongly: the first is asked to go on expeditions, the second already has a
 * search, the third loses affinity.
 */
const [VETERAN, SEEKER, DOUBTER] = [4, 5, 8];
const FRIENDS = [VETERAN, SEEKER, DOUBTER, 10, 12, 14, 18, 20];
const STRANGER = 30;
const CHURCH = '教会';

/**
 * Each pass closes the open day and lets hearNews open the next, so one day has to be begun before
 * the loop, and one is still open after it.
 */
export function playErrands(seed: number, say: (line: string) => void): void {
  const session = startFixedGame(seed);
  session.beginDay();
  becomeKnown(session);
  for (let turn = 0; turn < TURNS; turn++) {
    session.endDay();
    // The forge has used up whatever came.
    session.craft.materialManager.clearInventory();
    // The order counts: hearNews begins the day on which the others then act. A date is printed
    // only when at least one of them has something to tell.
    const lines = [...hearNews(session), ...settle(session), ...sendFriends(session), ...giveSword(session)];
    if (lines.length > 0) say(`\n${formatTurnDateJa(session.getDay())}`);
    for (const line of lines) say(`  ${line}`);
  }
}

/**
 * Gives the shop money, reputation, standing and friends at one stroke, so that errands need not
 * wait for them. The refusals call it between their two rounds.
 */
function becomeKnown(session: GameSession): void {
  const { craft } = session;
  craft.adjustPlayerGold(GOLD);
  craft.addReputation(60);
  for (const faction of [ADVENTURERS_GUILD, ...MILITARY_FACTIONS]) craft.addFactionStanding(faction, 30);
  for (const adventurerId of FRIENDS) session.requests.adjustAffinity(adventurerId, 30);
}

function hearNews(session: GameSession): string[] {
  const news = session.beginDay();
  const claims = session.drainGuildBoardClaims();
  return [
    ...claims.map((claim) => `${claim.adventurerName} takes the guild's paper for ${claim.materialName}`),
    ...news.commissionDeliveries.map((find) => `${find.AdventurerName} brings ${find.MaterialName}`),
    ...news.abandonedCommissions.map(
      (errand) => `${errand.adventurerName} gives up on ${errand.materialName}`,
    ),
    ...news.commissionCasualties.map((lost) => `${lost.adventurerName} died for ${lost.materialName}`),
    ...news.expeditionOutcomes.map((outcome) => outcome.message),
    ...news.spontaneousGifts.map((gift) => gift.message),
    ...news.factionOrders,
    ...(news.trophyVisit ? [`${news.trophyVisit.customerName} is coming with a trophy`] : []),
  ];
}

/** Pays everybody what they ask. */
function settle(session: GameSession): string[] {
  const lines = session
    .getPendingCommissionDeliveries()
    .map((delivery) => session.resolveCommissionDelivery(delivery.DeliveryID, delivery.AgreedReward).message);
  const trophy = session.getTrophyVisit();
  // Serves whoever comes until the visit is settled. The trophy is remembered from before the
  // loop, to recognise its bearer among the other customers.
  while (trophy && session.getTrophyVisit()) {
    const visitor = session.serveCustomer();
    if (visitor === trophy.customerId) lines.push(session.resolveTrophy('buy').message);
    // A number of 0 or less is no visitor; without this exit the loop could go on for ever while
    // the visit stays open.
    if (visitor <= 0) break;
  }
  return lines;
}

/** One friend for each kind of errand, and a paper on the guild's board. */
function sendFriends(session: GameSession): string[] {
  const free = session.getCommissionCandidates().filter((one) => one.available && !one.hasActiveCommission);
  // With fewer than three free, the last names are undefined and their errands are skipped: two
  // free friends mean no trip for mithril this turn.
  const [runner, finder, veteran] = free;
  const reward = session.getCommissionFairReward(IRON, 5);
  const lines: string[] = [];
  // A posting that is refused gives no positive number and is passed over in silence; the next
  // turn tries again.
  if (runner && session.postMaterialCommission(runner.adventurerId, IRON, 5, reward) > 0) {
    lines.push(`${runner.name} goes for iron`);
  }
  if (finder && session.postDiscoveryCommission(finder.adventurerId) > 0) {
    lines.push(`${finder.name} goes to find something new`);
  }
  if (veteran && session.postMaterialExpedition(veteran.adventurerId, MITHRIL) > 0) {
    lines.push(`${veteran.name} sets out for mithril`);
  }
  // The guild's paper offers twice what the runner is paid for the same five pieces.
  if (session.postGuildCommission(IRON, 5, reward * 2) > 0) lines.push('The guild puts up a paper for iron');
  return lines;
}

/** Whenever the church takes one. */
function giveSword(session: GameSession): string[] {
  // Without an earlier gift the difference is Infinity, which passes any finite cooldown. With a
  // last gift on day 4, day 10 gives 6.
  const since = session.getDay() - (session.donationLastDay.get(CHURCH) ?? -Infinity);
  if (since < session.donationBalance.cooldownDays) return [];
  const giver = receiveCustomer(session, { affiliation: CHURCH });
  return [session.donateSwordToFaction(giver, offerSword(session)).message];
}

export interface Refusal {
  reason: string;
  /** Whether the game would now be saved differently. */
  leavesTrace: boolean;
}

/**
 * Takes the question as a function, because the game has to be saved before it is asked.
 */
type Refuse = (ask: () => string) => void;

/** All that a shop is refused whom nobody knows, and then one that asks too much, too little or twice. */
export function collectRefusals(seed: number): Refusal[] {
  // One session serves both rounds. The strangers must come first, since becomeKnown gives the
  // shop the very means whose lack is asked about there.
  const session = startFixedGame(seed);
  const refusals: Refusal[] = [];
  const refuse: Refuse = (ask) => {
    // Compares the whole save as text before and after. Anything that prepares a case has to
    // happen outside the question, or it would count as a trace.
    const before = JSON.stringify(session.save());
    const reason = ask();
    refusals.push({ reason, leavesTrace: JSON.stringify(session.save()) !== before });
  };
  session.beginDay();
  askStrangers(session, refuse);
  becomeKnown(session);
  askWrongly(session, refuse);
  return refusals;
}

/** Postings answer with a number alone; only their previews know the reason. */
function unposted(id: number, reason = ''): string {
  // Anything but -1 stops the run, so a posting that goes through is not listed as a refusal.
  if (id !== -1) throw new Error(`Posted as number ${id}.`);
  return reason;
}

function postPaper(session: GameSession, materialId: number, reward: number): string {
  const { reason } = session.previewGuildCommission(materialId, 1, reward);
  return unposted(session.postGuildCommission(materialId, 1, reward), reason);
}

function postSearch(session: GameSession, adventurerId: number): string {
  const { reason } = session.previewAdventurerDiscovery(adventurerId);
  return unposted(session.postDiscoveryCommission(adventurerId), reason);
}

function postExpedition(session: GameSession, materialId: number, reward?: number, prepared = false): string {
  // One tuple for both calls, so the preview judges exactly the order that is then posted. An
  // omitted reward is passed on as undefined.
  const order = [VETERAN, materialId, 1, reward, prepared] as const;
  // No preview, or one without a message, becomes the empty reason through the default of
  // unposted.
  const message = session.previewExpedition(...order)?.message;
  return unposted(session.postMaterialExpedition(...order), message);
}

/**
 * Nothing here is prepared beyond a visitor without a stated affiliation. Where a number is needed
 * for a sword, delivery or request, it is simply 1.
 */
function askStrangers(session: GameSession, refuse: Refuse): void {
  const visitor = receiveCustomer(session);
  refuse(() => session.askAtCounter(visitor, IRON, 1, 500).message);
  refuse(() => session.donateSwordToFaction(visitor, 1).message);
  refuse(() => postSearch(session, STRANGER));
  refuse(() => postPaper(session, IRON, 500));
  refuse(() => session.resolveCommissionDelivery(1, 500).message);
  refuse(() => session.contactRequestedAdventurer(1, 1).message);
  refuse(() => session.fulfillAncientCommission(1, 1).message);
  refuse(() => session.resolveTrophy('buy').message);
}

/**
 * The cases build on each other: papers, searches, gifts and the find from earlier steps are what
 * later ones run into. Moving a step can change the reason that another gets.
 */
function askWrongly(session: GameSession, refuse: Refuse): void {
  const { craft, materialCommissions: book } = session;
  const visitor = receiveCustomer(session, { affiliation: CHURCH });
  session.conversation.advanceDisclosure(visitor);
  refuse(() => session.askAtCounter(visitor, METEORITE, 1, 9999).message);
  refuse(() => session.askAtCounter(visitor, IRON, 1, Number.NaN).message);

  refuse(() => postPaper(session, METEORITE, 9999));
  refuse(() => postPaper(session, IRON, 1));
  // Posts papers until one is refused, so that the question below meets the same refusal. It ends
  // only because the game stops accepting them at some point.
  while (session.postGuildCommission(IRON, 1, 999) > 0);
  refuse(() => postPaper(session, IRON, 999));

  session.postDiscoveryCommission(SEEKER);
  refuse(() => postSearch(session, SEEKER));
  // Takes away more than the 30 that becomeKnown gave.
  session.requests.adjustAffinity(DOUBTER, -90);
  refuse(() => postSearch(session, DOUBTER));

  // Three orders that differ in one respect each: another material, no pay, and high pay with the
  // last argument set.
  refuse(() => postExpedition(session, IRON));
  refuse(() => postExpedition(session, MITHRIL, 0));
  refuse(() => postExpedition(session, MITHRIL, 9999, true));

  // One sword to give away, one for a second gift by the same visitor, and one that is marked as
  // not appraised.
  const [given, kept, raw] = [offerSword(session), offerSword(session), offerSword(session)];
  craft.craftingSystem.getSword(raw)!.Appraised = false;
  session.donateSwordToFaction(visitor, given);
  refuse(() => session.donateSwordToFaction(visitor, kept).message);
  // Somebody of another faction, so that these two are asked about the swords and not about a
  // second gift to the church.
  const knight = receiveCustomer(session, { affiliation: '騎士団' });
  refuse(() => session.donateSwordToFaction(knight, given).message);
  refuse(() => session.donateSwordToFaction(knight, raw).message);

  // Relies on a paper that is still unclaimed, such as the loop above puts up; without one this
  // line throws.
  const commissionId = book.getUnclaimed()[0]!.CommissionID;
  // Enters the find straight into the book instead of waiting for an adventurer to bring it. The
  // three questions that follow use the same find, so each refusal has to leave it pending.
  const { DeliveryID: find } = book.recordDelivery({ commissionId, quality: 70, day: session.getDay() })!;
  refuse(() => session.resolveCommissionDelivery(find, 99.5).message);
  // 27,000,000, nine times what becomeKnown paid in.
  refuse(() => session.resolveCommissionDelivery(find, GOLD * 9).message);
  craft.materialManager.setCapacity(1);
  refuse(() => session.resolveCommissionDelivery(find, 999).message);
  // Takes exactly what is there, which leaves 0. It comes last because an empty purse could change
  // the reasons of the questions before it.
  craft.adjustPlayerGold(-session.getGold());
  refuse(() => postExpedition(session, MITHRIL));
}

// Runs only when started as a script; the test imports the functions without playing anything
// here.
if (process.argv[1]?.endsWith('errands.ts')) {
  // Without an argument the seed is 1, the same as in the tests.
  const seed = Number(process.argv[2] ?? 1);
  playErrands(seed, (line) => console.log(line));
  console.log('\nRefused:');
  for (const { reason } of collectRefusals(seed)) console.log(`  ${reason}`);
}
