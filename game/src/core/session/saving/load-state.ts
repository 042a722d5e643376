import type { CustomerNature } from '../../counter/visit/visit-records.ts';
import type { CustomerId } from '../../rules/ids.ts';
import { cloneJson } from '../../rules/numbers.ts';
import { unpackRows } from '../../rules/packed-rows.ts';
import { restoreRngState } from '../../rules/random.ts';
import { FACTION_ORDER_SEED_MASK, STREAM_TAGS } from '../constants.ts';
import type { GameSession } from '../game-session.ts';
import { fillGaps, repairLoadedGame } from './migrations.ts';
import type { NatureRow, StoredGame } from './save-data.ts';

type LoadedGame = ReturnType<typeof fillGaps>;

export const loadOperations = {
  /** Call it once, on a new session. The caller loads the game database into the workshop afterwards. */
  load(this: GameSession, stored: StoredGame): void {
    const data = fillGaps(stored);
    loadBooks(this, data);
    restorePlainFields(this, data);
    restoreDice(this, data);
    restoreTurn(this, data);
    restorePeople(this, data);
    restoreDeeds(this, data);
    restoreCounter(this, data);
    this.applyMasteryBundle();
    repairLoadedGame(this, stored);
  },
};

function loadBooks(session: GameSession, data: LoadedGame): void {
  session.craft.loadState(data.craft);
  session.customer.loadState(data.customer);
  session.statistics.loadState(data.statistics);
  session.time.loadState(data.time);
  if (data.skillTree) session.skillTree.loadState(data.skillTree);
  if (data.requests) session.requests.loadState(data.requests);
  if (data.training) session.training.loadState(data.training);
  if (data.materialCommissions) session.materialCommissions.loadState(data.materialCommissions);
  session.materialExpeditions.loadState(data.materialExpeditions ?? {});
  session.story.loadState(data.story ?? {});
  session.conversation.loadState(data.conversation ?? {});
  session.lineage.loadState(data.lineage);
  session.aftermath.loadState(data.aftermath);
  session.reputation.loadState(data.reputation);
  session.reputation.setSpreadInterval(session.conversationBalance.deedSpreadIntervalDays);
  session.shopStory.load(data.shopStory);
  session.continuingCases.load(data.continuingCases);
  session.personProgress.load(data.personProgress);
}

/** Every stream goes on where it stood. One that has no state in the save starts anew from its seed. */
function restoreDice(session: GameSession, data: LoadedGame): void {
  session.worldSeed = (data.worldSeed ?? session.worldSeed) >>> 0;
  session.craft.magicStones.setSeed(session.worldSeed);
  session.warSeed = data.warSeed >>> 0;
  session.war.reseed(session.warSeed);
  session.war.loadState(data.war);

  const [customer, nature, request, conversation, factionOrder] = data.worldRngStates;
  const ofWorld = (tag: number) => (session.worldSeed ^ tag) >>> 0;
  restoreRngState(session.customerRng, customer, ofWorld(STREAM_TAGS.customer));
  restoreRngState(session.natureRng, nature, ofWorld(STREAM_TAGS.nature));
  restoreRngState(session.requestRng, request, ofWorld(STREAM_TAGS.request));
  restoreRngState(session.conversationRng, conversation, ofWorld(STREAM_TAGS.conversation));
  restoreRngState(session.factionOrderRng, factionOrder, (session.warSeed ^ FACTION_ORDER_SEED_MASK) >>> 0);
}

/** Numbers, flags and texts are saved as they stand. What an older save lacks stays as a new game has it. */
function restorePlainFields(session: GameSession, data: LoadedGame): void {
  for (const [name, fresh] of Object.entries(session)) {
    const value: unknown = data[name as keyof LoadedGame];
    if (typeof fresh === 'object' || value === undefined || value === null) continue;
    if (typeof value !== typeof fresh) throw new TypeError(`The save holds no ${typeof fresh} for ${name}.`);
    Object.assign(session, { [name]: value });
  }
}

function restoreTurn(session: GameSession, data: LoadedGame): void {
  session.timeSkipOptions = { ...data.timeSkipOptions };
  session.todayCustomerQueue = [...data.todayCustomerQueue];
  session.scheduledCustomers = cloneJson(data.scheduledCustomers);
  session.scriptedArrivals = cloneJson(data.scriptedArrivals);
}

function restorePeople(session: GameSession, data: LoadedGame): void {
  session.customerNatures = new Map([
    ...unpackRows<NatureRow>(data.customer.earlierNatures).map(
      ({ customerId, ...nature }): [CustomerId, CustomerNature] => [customerId, nature],
    ),
    ...cloneJson(data.customerNatures),
  ]);
  session.lastCustomerVisitDays = new Map(data.lastCustomerVisitDays);
  session.deceasedCustomers = new Set(data.deceasedCustomers);
  session.customerWishes = cloneJson(data.customerWishes);
  session.factionOrderLastDay = new Map(data.factionOrderLastDay);
  session.donationLastDay = new Map(data.donationLastDay);
  session.heraldedTiers = new Set(data.heraldedTiers);
  session.campaignFlags = new Set(data.campaignFlags);
  session.groundWork = new Map(data.groundWork.map(([id, worked, lastDay]) => [id, { worked, lastDay }]));
  session.lastErrandGround = new Map(
    data.lastErrandGround.map(([key, groundId, day]) => [key, { groundId, day }]),
  );
  session.ancientCommissions = cloneJson(data.ancientCommissions);
}

function restoreDeeds(session: GameSession, data: LoadedGame): void {
  session.registeredCovetedSwords = new Set(data.registeredCovetedSwords);
  session.trophyVisit = data.trophyVisit && { ...data.trophyVisit };
  session.swordDeeds = cloneJson(data.swordDeeds);
  session.deedSchedule = new Map(
    data.deedSchedule.map(([id, next, lastLevel, count]) => [id, { next, lastLevel, count }]),
  );
  session.legacyReturns = cloneJson(data.legacyReturns);
  const { today = null, ...renown } = data.shopRenown ?? {};
  session.todayRenown = today && { ...today };
  session.shopRenown = 'turns' in renown && renown.turns > 0 ? renown : null;
}

/** The visitor and the talk. A talk with anybody else is over, and a damaged opening is left out. */
function restoreCounter(session: GameSession, data: LoadedGame): void {
  session.counterVisit = data.counterVisit ? cloneJson(data.counterVisit) : null;

  const visitor = session.getCounterCustomerId();
  const talk = session.conversation.getSession();
  if (talk && (talk.customerId !== visitor || !session.conversation.getScene(talk.sceneId))) {
    session.conversation.end();
    // The scene is gone from the game, so this visitor has nothing more to say.
    if (talk.customerId === visitor && session.counterVisit) session.counterVisit.talkFinished = true;
  }
  session.conversationFinishedFor = session.counterVisit?.talkFinished ? visitor : null;
  const { counterOpening, counterHeard } = data;
  const isHere = (record: { customerId: number } | undefined) => record && record.customerId === visitor;
  session.conversationOpening =
    counterOpening && isHere(counterOpening) && typeof counterOpening.recall === 'string'
      ? cloneJson(counterOpening)
      : null;
  session.conversationHeard = counterHeard && isHere(counterHeard) ? { ...counterHeard } : null;
}
