import { type ShopStatusSummary, summarizeShopStatus } from '../core/session/day/shop-status.ts';
import type { GameSession } from '../core/session/game-session.ts';
import { getMenuLocks, type MenuLocks } from '../guide/menu-locks.ts';
import { getLocale } from '../i18n/locale.ts';

/**
 * Several questions of the core roll dice when they are first asked, or move the story on. A screen that asks one of them
 * changes the game by looking at it, so the event that opens the screen has to ask first. Checked wherever the game is
 * developed.
 */
export function readOnly<View>(game: GameSession, read: () => View): View {
  if (!import.meta.env?.DEV) return read();
  const before = stateOf(game);
  const view = read();
  if (stateOf(game) !== before) throw new Error('A screen changed the game while it was reading.');
  return view;
}

const stateOf = (game: GameSession): string =>
  JSON.stringify([game.diceStates(), game.chapterReached, game.story.toState()]);

export type FactReader<Fact> = (game: GameSession, facts: GameFacts) => Fact;

/**
 * What several screens ask about the game after an action. Taking stock moves the story on, so that happens at once;
 * every other fact is worked out when it is first asked for.
 */
export class GameFacts {
  /** The scenes of the story that are due, in their order. */
  readonly dueScenes: ReadonlySet<string>;
  readonly shopStatus: ShopStatusSummary;
  private readonly game: GameSession;
  private readonly known = new Map<FactReader<unknown>, unknown>();
  private locale = getLocale();

  constructor(game: GameSession) {
    this.game = game;
    this.dueScenes = new Set(game.getPendingStoryScenes().map(({ id }) => id));
    this.shopStatus = readOnly(game, () => summarizeShopStatus(game));
  }

  read<Fact>(reader: FactReader<Fact>): Fact {
    // The game writes dates into its texts in the player's language.
    if (this.locale !== getLocale()) {
      this.known.clear();
      this.locale = getLocale();
    }
    if (!this.known.has(reader))
      this.known.set(
        reader,
        readOnly(this.game, () => reader(this.game, this)),
      );
    return this.known.get(reader) as Fact;
  }
}

export const readMenuLocks: FactReader<MenuLocks> = (game, facts) => getMenuLocks(game, facts.shopStatus);
