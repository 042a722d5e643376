import { formatInt } from '../../../game/src/core/rules/numbers.ts';
import type { KeeperName } from '../keeper/habits.ts';
import { checkShops } from './check-shops.ts';
import { type CountedFault, PEOPLE_FAULTS } from './people/tally.ts';
import type { CheckResult } from './play-checked.ts';

const SHOPS = 20;
const TURNS = 720;
/** Between them they leave people waiting, tire nobody, and miss half of what happens. */
const CHECKED_KEEPERS: readonly KeeperName[] = ['early', 'everybody', 'skipping'];

interface Checkup {
  turns?: number;
  /** For each keeper. */
  shops?: number;
  firstSeed?: number;
  /** Absent: all who show different faults. */
  keeper?: KeeperName;
}

/** Plays many shops for decades and prints what is wrong. False when anything is. */
export async function checkAll({
  turns = TURNS,
  shops = SHOPS,
  firstSeed = 1,
  keeper,
}: Checkup): Promise<boolean> {
  const keepers = keeper ? [keeper] : CHECKED_KEEPERS;
  const seeds = Array.from({ length: shops }, (_, index) => firstSeed + index);
  const games = seeds.flatMap((seed) => keepers.map((name) => ({ seed, turns, keeper: name })));
  const people = new Map<CountedFault['kind'], CountedFault>();
  let faulty = 0;
  await checkShops(games, (result) => {
    console.log(describeShop(result));
    for (const fault of result.faults) console.log(`  ${fault}`);
    for (const found of result.people) addFault(people, found, result);
    if (result.faults.length + result.people.length > 0) faulty += 1;
  });
  for (const { kind, count, example } of [...people.values()].sort((a, b) => b.count - a.count)) {
    console.log(`${formatInt(count).padStart(7)}  ${PEOPLE_FAULTS[kind]}\n         ${example}`);
  }
  console.log(faulty > 0 ? `${faulty} of ${games.length} shops have faults.` : 'All shops are sound.');
  return faulty === 0;
}

function describeShop({ keeper, seed, turns, gold, sales, saveCharacters, gameOver }: CheckResult): string {
  const [riches, sold, size] = [gold, sales, saveCharacters].map(formatInt);
  const end = gameOver ? ', then the shop was seized' : '';
  return `${keeper} ${seed}: ${turns} turns${end}, ${riches} gold, ${sold} sales, ${size} characters saved`;
}

function addFault(
  people: Map<CountedFault['kind'], CountedFault>,
  { kind, count, example }: CountedFault,
  { keeper, seed }: CheckResult,
): void {
  const known = people.get(kind);
  if (known) known.count += count;
  else people.set(kind, { kind, count, example: `${keeper} ${seed}, ${example}` });
}
