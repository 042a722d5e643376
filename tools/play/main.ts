/*
 * Plays the shop without a screen. The project's benchmark and its longest test.
 * Run: npm run play -- --turns 480 --seed 7 [--keeper careless] [--json]
 *      npm run play -- --check [--shops 3] [--seed 101] [--keeper early]    60 shops of 30 years, looked through after each turn
 *      npm run play -- --lives 1001,1024 --turns 2400 [--out FILE]    what is heard of these people and their heirs
 */
import { parseArgs } from 'node:util';
import { checkAll } from './check/check-all.ts';
import { benchmark } from './keeper/benchmark.ts';
import { KEEPERS, type KeeperName } from './keeper/habits.ts';
import { writeLifeStories } from './watch/life-stories.ts';

const DEFAULT_SEED = 7;

const { values } = parseArgs({
  options: {
    turns: { type: 'string' },
    shops: { type: 'string' },
    seed: { type: 'string' },
    keeper: { type: 'string' },
    json: { type: 'boolean', default: false },
    lives: { type: 'string' },
    out: { type: 'string', default: '.cache/lives.txt' },
    check: { type: 'boolean', default: false },
  },
});
const keeper = values.keeper as KeeperName | undefined;
if (keeper && !(keeper in KEEPERS)) {
  throw new Error(`There are these keepers: ${Object.keys(KEEPERS).join(', ')}.`);
}
const numberOf = (text: string | undefined): number | undefined => {
  if (text === undefined) return undefined;
  if (Number(text) >= 0) return Number(text);
  throw new Error(`${text} is no number to play with.`);
};
const turns = numberOf(values.turns);
const seed = numberOf(values.seed);

if (values.check)
  process.exitCode = (await checkAll({ turns, shops: numberOf(values.shops), firstSeed: seed, keeper }))
    ? 0
    : 1;
else if (values.lives)
  writeLifeStories({
    people: values.lives.split(',').map(Number),
    turns: turns ?? 2400,
    seed: seed ?? DEFAULT_SEED,
    habits: KEEPERS[keeper ?? 'careful'],
    file: values.out,
  });
else
  benchmark({
    turns: turns ?? 480,
    seed: seed ?? DEFAULT_SEED,
    keeper: keeper ?? 'careful',
    json: values.json,
  });
