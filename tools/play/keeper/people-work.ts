import type { VisibleCase } from '../../../game/src/core/lives/cases/book/continuing-cases.ts';
import type { GameSession } from '../../../game/src/core/session/game-session.ts';

/** Of the gold at hand, what a sword may be worth that is given away. */
const GIFT_SHARE = 0.02;
const IRON = 1;
const UNITS = 5;
const ERRANDS = 3;
/** The level from which somebody is sent far away. */
const ABLE = 8;

/** Gives the swords of the dead to their heirs, and does what people come to ask for. */
export function careForPeople(session: GameSession): void {
  for (const { swordId, resolved } of session.getRelicConsultations()) {
    const isModest = session.craft.getCurrentPrice(swordId) <= session.getGold() * GIFT_SHARE;
    if (!resolved && isModest) session.chooseRelicRecipient('heir', 'gift', true, swordId);
  }
  for (const request of session.getContinuingCases()) workOn(session, request);
}

/** One errand nearby, one journey after something rare, and a paper on the guild's board for whoever reads it. */
export function sendPeopleOut(session: GameSession): void {
  const reward = session.getCommissionFairReward(IRON, UNITS);
  if (session.getMaterialCommissions().length < ERRANDS) {
    const runner = session.getCommissionCandidates().find((one) => one.available && !one.hasActiveCommission);
    if (runner) session.postMaterialCommission(runner.adventurerId, IRON, UNITS, reward);
    session.postGuildCommission(IRON, UNITS, reward * 2);
  }
  const [find] = session.getExpeditionMaterials();
  const traveller = session
    .getCommissionCandidates()
    .find(({ available, level }) => available && level >= ABLE);
  if (find && traveller && session.getActiveExpeditions().length === 0) {
    if (find.outfitCost <= session.getGold() * GIFT_SHARE) {
      session.postMaterialExpedition(traveller.adventurerId, find.materialId);
    }
  }
}

function workOn(session: GameSession, request: VisibleCase): void {
  const { id, kind, stage } = request;
  if (stage === 'offered') session.acceptContinuingCase(id);
  else if (stage === 'result') {
    if (!session.settleContinuingCase(id, true)) session.settleContinuingCase(id, false);
  } else if (stage === 'preparing' || stage === 'decision') {
    if (kind === 'investigation') lookFurther(session, request);
    else if (kind === 'convoy' || kind === 'cooperation') sendCargo(session, request);
    else answerWishes(session, request);
  }
}

/** The guard of a convoy has to buy a sword first. */
function sendCargo(session: GameSession, { id, route, people }: VisibleCase): void {
  if (!route) session.configureContinuingCase(id, 'detour', 'small');
  if (!session.departContinuingCase(id)) session.inviteCasePerson(id, people[0]!);
}

function lookFurther(session: GameSession, { id, people, locations = [], evidence }: VisibleCase): void {
  const heardOf = locations.find((place) => evidence.includes(`testimony:${place}`));
  const purpose = evidence.includes(`trace:${heardOf}`) ? 'sample' : heardOf ? 'trace' : 'testimony';
  session.investigateContinuingCase(id, people[0]!, heardOf ?? locations[0]!, purpose, true);
}

function answerWishes(session: GameSession, { id, wishIds = [] }: VisibleCase): void {
  for (const wishId of wishIds) {
    const [swordId] = session.getMatchingSwordsForWish(wishId);
    if (swordId) session.fulfillCaseWish(id, wishId, swordId);
  }
}
