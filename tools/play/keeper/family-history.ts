import { formatTurnDateJa } from '../../../game/src/core/rules/date-text.ts';
import type { CustomerId, Turn } from '../../../game/src/core/rules/ids.ts';
import { formatInt } from '../../../game/src/core/rules/numbers.ts';
import type { GameSession } from '../../../game/src/core/session/game-session.ts';

interface Event {
  day: Turn;
  text: string;
}

/** What the shop knows of the family in which most swords were handed down: dated lines, the founder first. */
export function tellFamilyHistory(session: GameSession): string {
  const family = findFamily(session);
  const events = family.flatMap((member) => [
    ...tellSuccession(session, member),
    ...tellPurchases(session, member),
    ...tellDeeds(session, member),
  ]);
  return events
    .sort((a, b) => a.day - b.day)
    .map(({ day, text }) => `${formatTurnDateJa(day)}  ${text}`)
    .join('\n');
}

function findFamily(session: GameSession): CustomerId[] {
  const founders = session.lineage
    .getAllLineages()
    .map(({ predecessorCustomerId }) => predecessorCustomerId)
    .filter((founder) => !session.getLineage(founder));
  const families = founders.map((founder) => membersFrom(session, founder));
  const worth = (family: CustomerId[]) =>
    family.length + 10 * family.filter((heir) => session.getLineage(heir)?.bequeathedSwordId).length;
  return families.sort((a, b) => worth(b) - worth(a))[0] ?? [];
}

function membersFrom(session: GameSession, founder: CustomerId): CustomerId[] {
  const heir = session.lineage.getHeirOf(founder);
  return heir ? [founder, ...membersFrom(session, heir.customerId)] : [founder];
}

/** Who died, who follows, and when the heir first came to the shop. */
function tellSuccession(session: GameSession, member: CustomerId): Event[] {
  const lineage = session.getLineage(member);
  if (!lineage) return [];
  const { predecessorName, relation, end, endDay, bequeathedSwordName: sword } = lineage;
  const heir = session.customer.getCustomerName(member);
  const heirloom = sword ? ` with 「${sword}」` : '';
  const how = end === 'fallen' ? 'falls to the sword' : 'dies';
  const events = [
    { day: endDay, text: `${predecessorName} ${how}. ${heir} (${relation}) follows${heirloom}` },
  ];
  const [firstVisit] = session.conversation.getEvents(member);
  if (firstVisit) events.push({ day: firstVisit.day, text: `${heir} comes to the shop${heirloom}` });
  return events;
}

function tellPurchases(session: GameSession, member: CustomerId): Event[] {
  return session.getShopContracts(member).map(({ day, customerName, swordName, price }) => ({
    day,
    text: `${customerName} receives 「${swordName}」 for ${formatInt(price)} G`,
  }));
}

/** The first deed with each sword, and what became of its bearer. */
function tellDeeds(session: GameSession, member: CustomerId): Event[] {
  const news = session.getShopNews(member);
  const deeds = news.flatMap(({ deed }) => deed ?? []);
  const first = deeds.filter(({ recordId }, i) => deeds.findIndex((one) => one.recordId === recordId) === i);
  return [
    ...first.map(({ day, message }) => ({ day, text: message })),
    ...news.flatMap(({ day, outcome }) =>
      outcome?.type === 'Hero' ? { day, text: `${outcome.ownerName} becomes a hero` } : [],
    ),
  ];
}
