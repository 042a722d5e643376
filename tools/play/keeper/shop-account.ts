import { TURNS_PER_YEAR } from '../../../game/src/core/rules/calendar.ts';
import { formatTurnDateJa } from '../../../game/src/core/rules/date-text.ts';
import { formatInt } from '../../../game/src/core/rules/numbers.ts';
import type { GameSession } from '../../../game/src/core/session/game-session.ts';

const BEST_BLADES = 8;

interface Column {
  title: string;
  width: number;
  read(session: GameSession, year: number): number;
}

const COLUMNS: readonly Column[] = [
  { title: 'year', width: 5, read: (_session, year) => year },
  {
    title: 'sales',
    width: 7,
    read: ({ statistics }, year) => statistics.getTransactionsBetween(...turnsOf(year)),
  },
  {
    title: 'revenue',
    width: 13,
    read: ({ statistics }, year) => statistics.getRevenueBetween(...turnsOf(year)),
  },
  { title: 'gold', width: 13, read: (session) => session.getGold() },
  { title: 'owed', width: 8, read: (session) => session.getDebt() + session.getLoanOutstanding() },
  { title: 'fame', width: 7, read: (session) => session.getReputation() },
  { title: 'infamy', width: 7, read: ({ craft }) => craft.getInfamy() },
  { title: 'skill', width: 6, read: ({ craft }) => craft.getCraftingSkill() },
  { title: 'recipes', width: 8, read: ({ craft }) => craft.recipeManager.getUnlockedCount() },
  { title: 'people', width: 7, read: ({ customer }) => customer.getCustomerCount() },
  { title: 'owners', width: 7, read: ({ craft }) => craft.observationSystem.getActiveOwners().length },
  { title: 'chapter', width: 8, read: (session) => session.chapterReached },
];

function turnsOf(year: number): [from: number, to: number] {
  return [(year - 1) * TURNS_PER_YEAR + 1, year * TURNS_PER_YEAR];
}

export function accountTitle(): string {
  return COLUMNS.map(({ title, width }) => title.padStart(width)).join('');
}

/** The keeper may look into the book some turns after the year's end: sales are those of the year, the rest is now. */
export function accountRow(session: GameSession, year: number): string {
  return COLUMNS.map(({ width, read }) => formatInt(read(session, year)).padStart(width)).join('');
}

/** The best blades ever forged, and who bore them. */
export function describeBestBlades({ craft }: GameSession): string {
  const lines: string[] = [];
  for (const sword of craft.craftingSystem.getTopQualitySwords(BEST_BLADES)) {
    const name = sword.Title ? `${sword.Title}「${sword.SwordName}」` : `「${sword.SwordName}」`;
    lines.push(`${name}  ${sword.Rarity}, quality ${sword.Quality}, ${formatInt(sword.FinalPrice)} G`);
    const owners = craft.observationSystem.getOwnersOfSword(sword.SwordID);
    for (const owner of owners) {
      const until = owner.OutcomeDay > 0 ? formatTurnDateJa(owner.OutcomeDay) : 'today';
      const who = owner.Nickname ? `${owner.Nickname} ${owner.OwnerName}` : owner.OwnerName;
      lines.push(`    ${who}: ${owner.Status}, ${formatTurnDateJa(owner.SoldDay)} to ${until}`);
    }
    if (owners.length === 0) lines.push('    never left the workshop');
  }
  return lines.join('\n');
}
