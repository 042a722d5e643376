import { beforeAll, expect, it } from 'vitest';
import { wholeText, writeInPieces } from '../../../game/src/app/saves/text-pieces.ts';
import { SeededRng } from '../../../game/src/core/rules/random.ts';
import type { DayStartReport } from '../../../game/src/core/session/day/day-start-report.ts';
import type { GameSession } from '../../../game/src/core/session/game-session.ts';
import { readProgress, tellDayStart } from '../../../game/src/ui/workshop/news/day-news.ts';
import { keepShop, startFixedGame } from './keep-shop.ts';
import { loadFixedGame } from './measures.ts';

const SEED = 3;
const TURNS = 200;
let session: GameSession;
/** The turns on which a loaded game was saved as another text. */
const changed: number[] = [];
/** Of whom or what the morning's news say nothing, though something has happened. */
const untold: string[] = [];

/** Orders hang on the board, and a stranger in the place of the dead is no news. */
const NO_NEWS: readonly string[] = ['factionOrders', 'reincarnations'] satisfies (keyof DayStartReport)[];

function readMornings(shop: GameSession): void {
  const beginDay = shop.beginDay.bind(shop);
  const beginAndRead = () => {
    const before = readProgress(shop);
    const report = beginDay();
    const told = tellDayStart(shop, report, before, []).items.map(({ text }) => text);
    for (const [kind, news] of Object.entries(report)) {
      if (typeof news !== 'object' || NO_NEWS.includes(kind)) continue;
      for (const row of [news].flat().filter(Boolean)) {
        const names = Object.entries(row).flatMap(([field, name]) =>
          /(?<!nick)name$/i.test(field) ? name : [],
        );
        const missing = [row.message ?? names].flat().filter((words) => !told.join().includes(words));
        untold.push(...missing.map((words) => `${kind}: ${words}`));
      }
    }
    return report;
  };
  Object.assign(shop, { beginDay: beginAndRead });
}

beforeAll(() => {
  const dice = new SeededRng(SEED);
  session = startFixedGame(SEED);
  readMornings(session);
  keepShop(session, TURNS, SEED, {
    afterTurn: (shop) => {
      if (dice.nextInt(TURNS / 10) > 0) return;
      const text = JSON.stringify(shop.save());
      if (JSON.stringify(loadFixedGame(text, SEED).save()) !== text) changed.push(shop.getDay());
    },
  });
});

it('can be saved on any turn without a loss', () => {
  expect(changed).toEqual([]);
});

it('names in the morning whoever and whatever the night has changed', () => {
  expect(untold).toEqual([]);
});

it('brings all kinds of consultations to an end', () => {
  const settled = session.getContinuingCases().filter(({ stage }) => stage === 'closed');
  expect(new Set(settled.map(({ kind }) => kind)).size).toBeGreaterThanOrEqual(4);
});

/** As after each action of a player, in the middle of talks too. */
function saveOften(shop: GameSession, turns: number): void {
  const save = () => wholeText(writeInPieces(shop.save()));
  const beginConversation = shop.beginConversation.bind(shop);
  const beginAndSave: typeof beginConversation = (...visit) => {
    const view = beginConversation(...visit);
    save();
    return view;
  };
  Object.assign(shop, { beginConversation: beginAndSave });
  keepShop(shop, turns, SEED, { afterTurn: save });
}

it('is saved after many saves as if for the first time', () => {
  const [often, once] = [startFixedGame(SEED), startFixedGame(SEED)];
  saveOften(often, 60);
  keepShop(once, 60, SEED);
  // Each save takes over from the one before what has not changed.
  const [last, first] = [often, once].map((shop) =>
    Object.entries(JSON.parse(wholeText(writeInPieces(shop.save())))),
  );
  expect(last).toEqual(first);
});
