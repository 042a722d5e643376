import { TURNS_PER_YEAR } from '../../../game/src/core/rules/calendar.ts';
import { checkBudgets, describeBudgets } from './budgets.ts';
import { tellFamilyHistory } from './family-history.ts';
import { KEEPERS, type KeeperName } from './habits.ts';
import { keepShop, startFixedGame } from './keep-shop.ts';
import {
  measureAutosave,
  measureBrowserRoom,
  measureSaving,
  measureSkipping,
  summarizeTimes,
} from './measures.ts';
import { accountRow, accountTitle, describeBestBlades } from './shop-account.ts';

interface Play {
  turns: number;
  seed: number;
  keeper: KeeperName;
  /** Prints the figures alone. */
  json: boolean;
}

/** Plays one shop, and prints its yearly account and what it cost to compute. */
export function benchmark({ turns, seed, keeper, json }: Play): void {
  const say = (text: string) => {
    if (!json) console.log(text);
  };
  const session = startFixedGame(seed);
  say(accountTitle());
  let accountedYear = 0;
  const times = keepShop(session, turns, seed, {
    habits: KEEPERS[keeper],
    afterTurn: (shop) => {
      const fullYears = Math.floor(shop.getDay() / TURNS_PER_YEAR);
      if (fullYears > accountedYear) say(accountRow(shop, fullYears));
      accountedYear = fullYears;
    },
  });

  const saving = measureSaving(session);
  const msPerTurn = summarizeTimes(times);
  const autosaveMs = measureAutosave(saving.text);
  const skip365Ms = measureSkipping(saving.text, seed);
  const browserCharacters = measureBrowserRoom(saving.text);
  const budgets = checkBudgets(
    {
      turnMedian: msPerTurn.median,
      turnWorst: msPerTurn.worst,
      skip365: skip365Ms,
      autosave: autosaveMs.action,
      saveCharacters: saving.text.length,
      browserCharacters,
    },
    session.getDay() / TURNS_PER_YEAR,
  );
  const figures = {
    seed,
    turns: session.getDay(),
    gameOver: session.isGameOver(),
    gold: session.getGold(),
    sales: session.statistics.getTotalTransactions(),
    customers: session.customer.getCustomerCount(),
    msPerTurn,
    saveCharacters: saving.text.length,
    browserCharacters,
    saveMs: saving.saveMs,
    loadMs: saving.loadMs,
    autosaveMs,
    skip365Ms,
    budgets,
  };
  if (json) {
    console.log(JSON.stringify(figures, null, 2));
    return;
  }
  say(`\nThe best blades\n${describeBestBlades(session)}`);
  say(`\nOne family\n${tellFamilyHistory(session)}`);
  if (figures.gameOver) say(`\n${session.getGameOverReason()}`);
  say(
    `\n${figures.turns} turns with seed ${seed}. The save is written in ${figures.saveMs} ms and loaded in ` +
      `${figures.loadMs} ms. An autosave after a half-month takes ${autosaveMs.turn} ms.\n\n` +
      describeBudgets(budgets),
  );
}
