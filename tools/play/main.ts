/*
 * Plays the shop without a screen. The project's benchmark and its longest test.
 * Run: npm run play -- --turns 480 --seed 7 [--keeper careless] [--json]
 *      npm run play -- --check    20 shops of 30 years, looked through after each turn
 */
import { parseArgs } from 'node:util';
import { formatInt } from '../../game/src/core/rules/numbers.ts';
import { checkShops } from './check/check-shops.ts';
import { benchmark } from './keeper/benchmark.ts';
import { KEEPERS, type KeeperName } from './keeper/habits.ts';

const CHECKED_SEEDS = 20;
const CHECKED_TURNS = 720;

const { values } = parseArgs({
  options: {
    turns: { type: 'string' },
    seed: { type: 'string', default: '7' },
    keeper: { type: 'string', default: 'careful' },
    json: { type: 'boolean', default: false },
    check: { type: 'boolean', default: false },
  },
});
const keeper = values.keeper as KeeperName;
if (!(keeper in KEEPERS)) throw new Error(`There are these keepers: ${Object.keys(KEEPERS).join(', ')}.`);

if (values.check) await check(Number(values.turns ?? CHECKED_TURNS));
else benchmark({ turns: Number(values.turns ?? 480), seed: Number(values.seed), keeper, json: values.json });

async function check(turns: number): Promise<void> {
  const seeds = Array.from({ length: CHECKED_SEEDS }, (_, index) => index + 1);
  let faulty = 0;
  await checkShops(
    seeds.map((seed) => ({ seed, turns, keeper })),
    ({ seed, turns: played, gold, sales, saveCharacters, gameOver, faults }) => {
      const end = gameOver ? ', then the shop was seized' : '';
      const figures = [gold, sales, saveCharacters].map(formatInt);
      console.log(
        `seed ${seed}: ${played} turns${end}, ${figures[0]} gold, ${figures[1]} sales, ${figures[2]} characters saved`,
      );
      for (const fault of faults) console.log(`  ${fault}`);
      if (faults.length > 0) faulty += 1;
    },
  );
  console.log(faulty > 0 ? `${faulty} shops have faults.` : 'All shops are sound.');
  process.exitCode = faulty > 0 ? 1 : 0;
}
