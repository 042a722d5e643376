/*
 * Plays the shop without a screen, as a sensible keeper would. The project's benchmark and its longest test.
 * Run: npm run play -- --turns 480 --seed 7 [--json]
 */
import { parseArgs } from 'node:util';
import { TURNS_PER_YEAR } from '../../game/src/core/rules/calendar.ts';
import { formatInt } from '../../game/src/core/rules/numbers.ts';
import { keepShop, startFixedGame } from './keeper/keep-shop.ts';
import { measureSaving, measureSkipping, summarizeTimes } from './keeper/measures.ts';
import { accountRow, accountTitle, describeBestBlades } from './keeper/shop-account.ts';

const { values } = parseArgs({
  options: {
    turns: { type: 'string', default: '480' },
    seed: { type: 'string', default: '7' },
    json: { type: 'boolean', default: false },
  },
});
const turns = Number(values.turns);
const seed = Number(values.seed);
const say = (text: string) => {
  if (!values.json) console.log(text);
};

const session = startFixedGame(seed);
say(accountTitle());
let accountedYear = 0;
const times = keepShop(session, turns, seed, (shop) => {
  const fullYears = Math.floor(shop.getDay() / TURNS_PER_YEAR);
  if (fullYears > accountedYear) say(accountRow(shop, fullYears));
  accountedYear = fullYears;
});

const saving = measureSaving(session);
const figures = {
  seed,
  turns: session.getDay(),
  gameOver: session.isGameOver(),
  gold: session.getGold(),
  sales: session.statistics.getTotalTransactions(),
  customers: session.customer.getCustomerCount(),
  msPerTurn: summarizeTimes(times),
  saveCharacters: saving.text.length,
  saveMs: saving.saveMs,
  loadMs: saving.loadMs,
  skip365Ms: measureSkipping(saving.text, seed),
};

if (values.json) console.log(JSON.stringify(figures, null, 2));
else {
  say(`\nThe best blades\n${describeBestBlades(session)}`);
  if (figures.gameOver) say(`\n${session.getGameOverReason()}`);
  const { median, worst } = figures.msPerTurn;
  say(
    `\n${figures.turns} turns with seed ${seed}: ${median} ms a turn, ${worst} ms the slowest. ` +
      `The save has ${formatInt(figures.saveCharacters)} characters, written in ${figures.saveMs} ms and loaded in ` +
      `${figures.loadMs} ms. Skipping another 365 turns takes ${figures.skip365Ms} ms.`,
  );
}
