import type { CustomerId, SwordId } from '../../rules/ids.ts';
import type { GameSession } from '../../session/game-session.ts';
import type { ShopNewsRecord } from '../contracts/ledger-records.ts';
import type { CaseContext, CaseDetails, CaseKind, CaseWishView } from './book/case-records.ts';

/** What the town could ask of the shop this turn. */
interface CaseProposal extends CaseDetails {
  people: readonly CustomerId[];
}

/** Who could come along now. Looked up only when a case might be offered: the shop knows hundreds of people. */
type FreePeople = () => readonly CustomerId[];
type Proposer = (
  session: GameSession,
  context: CaseContext,
  freePeople: FreePeople,
) => CaseProposal | undefined;

const CONVOY_PEOPLE = [1021, 1023];
const SALES_BEFORE_INVESTIGATION = 3;
const MAX_GROUNDS = 3;

/** In the order in which they are offered. */
const PROPOSERS: readonly (readonly [CaseKind, Proposer])[] = [
  ['convoy', proposeConvoy],
  ['investigation', proposeInvestigation],
  ['competition', proposeCompetition],
  ['cooperation', proposeCooperation],
  ['city', proposeCity],
];

export function offerCases(session: GameSession, context: CaseContext): void {
  const { continuingCases, worldSeed } = session;
  let free: readonly CustomerId[] | undefined;
  const freePeople = () => {
    free ??= session.customer.getAllCustomerIds().filter((id) => isFree(session, id));
    return free;
  };
  for (const [kind, propose] of PROPOSERS) {
    if (!continuingCases.canOffer(kind, context.day)) continue;
    const proposal = propose(session, context, freePeople);
    if (!proposal) continue;
    const { people, ...details } = proposal;
    continuingCases.offer(kind, people, context.day, worldSeed, {
      ...details,
      personIdentities: Object.fromEntries(people.map((id) => [id, session.casePersonIdentity(id)])),
      personNames: Object.fromEntries(people.map((id) => [id, session.customer.getCustomerName(id)])),
    });
  }
}

/** Somebody the shop has got to know, who is at home and on no errand. */
function isFree(session: GameSession, id: CustomerId): boolean {
  if (!session.hasMet(id) || session.isCustomerDeceased(id)) return false;
  const adventurerId = session.resolveAdventurerId(id);
  if (adventurerId <= 0) return !session.isOnErrand(0, id);
  const runner = session.commissionProfile({ adventurerId });
  return runner?.available === true && !session.isOnErrand(adventurerId, runner.customerId);
}

function proposeConvoy(session: GameSession, context: CaseContext): CaseProposal | undefined {
  if (session.statistics.getTotalTransactions() < 1 || context.stock.length === 0) return undefined;
  return CONVOY_PEOPLE.every((id) => isFree(session, id)) ? { people: CONVOY_PEOPLE } : undefined;
}

/** Somebody heard of a material, and of several places where it might be. */
function proposeInvestigation(
  session: GameSession,
  context: CaseContext,
  freePeople: FreePeople,
): CaseProposal | undefined {
  if (session.statistics.getTotalTransactions() < SALES_BEFORE_INVESTIGATION) return undefined;
  const person = freePeople()[session.worldSeed % freePeople().length];
  if (!person) return undefined;
  const materials = context.materials(person);
  const locations = [...new Set(materials.map(({ ground }) => ground))].slice(0, MAX_GROUNDS);
  const material =
    materials.find(({ id, ground }) => locations.includes(ground) && !session.craft.isMaterialKnown(id)) ??
    materials[0];
  if (!material || locations.length < 2) return undefined;
  return { people: [person], materialId: material.id, truth: material.ground, locations };
}

/** Two people wish for a sword, and only one sword in stock would do for both. */
function proposeCompetition(session: GameSession, context: CaseContext): CaseProposal | undefined {
  const open = context.wishes.filter((wish) => wish.active && wish.deadline > context.day + 1);
  if (open.length < 2) return undefined;
  const { stock } = context;
  const candidates = open.filter(({ person }) => isFree(session, person));
  for (const [i, wish] of candidates.entries()) {
    const rival = candidates
      .slice(i + 1)
      .find(({ person, category }) => person !== wish.person && category === wish.category);
    const sword = rival && contestedSword(wish, rival, stock);
    if (!sword) continue;
    return {
      people: [wish.person, rival.person],
      wishIds: [wish.id, rival.id],
      sourceSword: sword.id,
    };
  }
  return undefined;
}

function contestedSword(
  wish: CaseWishView,
  rival: CaseWishView,
  stock: CaseContext['stock'],
): CaseContext['stock'][number] | undefined {
  const [lower, higher] = [wish.quality, rival.quality].sort((a, b) => a - b) as [number, number];
  const [sword, ...others] = stock.filter(
    ({ category, quality }) => category === wish.category && quality >= lower,
  );
  return sword && others.length === 0 && sword.quality >= higher ? sword : undefined;
}

function proposeCooperation(
  session: GameSession,
  context: CaseContext,
  freePeople: FreePeople,
): CaseProposal | undefined {
  const swords: SwordId[] = [];
  const people: CustomerId[] = [];
  for (const id of freePeople()) {
    // Spares a closer look at hundreds.
    if (session.craft.observationSystem.getOwnersOfCustomer(id).length === 0) continue;
    const swordId = context.person(id)?.swordId;
    if (!swordId || context.busyWithCase(id)) continue;
    people.push(id);
    swords.push(swordId);
    if (people.length === 2) return swords[0] === swords[1] ? undefined : { people };
  }
  return undefined;
}

/** What a sold sword did in the city brings two more people to the shop: one of its bearer's faction, one of another. */
function proposeCity(
  session: GameSession,
  _context: CaseContext,
  freePeople: FreePeople,
): CaseProposal | undefined {
  const cause = findCause(session);
  if (!cause?.customerId) return undefined;
  const affiliationOf = (id: CustomerId) => session.customerNatures.get(id)?.affiliation;
  const faction = affiliationOf(cause.customerId);
  if (!faction) return undefined;
  const first = freePeople().find((id) => id !== cause.customerId && affiliationOf(id) === faction);
  const second = freePeople().find((id) => {
    const other = affiliationOf(id);
    return other && other !== faction;
  });
  if (!first || !second) return undefined;
  return {
    people: [first, second],
    sourceNews: cause.id,
    sourcePerson: cause.customerId,
    sourceSword: cause.swordId,
  };
}

/** An owner's fate; before the first such case a mere deed will do. No news brings a second case. */
function findCause({ shopStory, continuingCases }: GameSession): ShopNewsRecord | undefined {
  const earlier = continuingCases.getRecords().filter(({ kind }) => kind === 'city');
  const cause =
    shopStory.latestNews((news) => isAbout(news) && news.outcome !== undefined) ??
    (earlier.length === 0
      ? shopStory.earliestNews((news) => isAbout(news) && news.deed !== undefined)
      : undefined);
  return earlier.some(({ sourceNews }) => sourceNews === cause?.id) ? undefined : cause;
}

function isAbout({ customerId, swordId }: Readonly<ShopNewsRecord>): boolean {
  return Boolean(customerId && swordId);
}
