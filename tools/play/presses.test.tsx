import { renderToStaticMarkup } from 'react-dom/server';
import { beforeAll, expect, it, vi } from 'vitest';
import { GameFacts } from '../../game/src/app/game-facts.ts';
import { GameContext, type GameContextValue, useGame } from '../../game/src/app/use-game.ts';
import type { GameSession } from '../../game/src/core/session/game-session.ts';
import { befriend } from '../../game/src/core/world/errands/test-errand-shop.ts';
import type { OverlayId } from '../../game/src/ui/screens/overlay-ids.ts';
import { OVERLAYS, type OverlayHost } from '../../game/src/ui/screens/overlays.tsx';
import { requestHandlers } from '../../game/src/ui/screens/requests/request-handlers.ts';
import { keepShop, startFixedGame } from './keeper/keep-shop.ts';

interface Button {
  children: unknown;
  disabled?: boolean;
  onClick?: (event: object) => void;
}

/** A page without a browser: the buttons on it, and what the player has chosen so far, by the line that asks for it. */
const page = vi.hoisted(() => ({
  buttons: [] as Button[],
  choices: new Map<string, unknown>(),
  asked: new Map<string, number>(),
}));

vi.mock('../../game/src/i18n/jsx-dev-runtime.ts', async (load) => {
  const runtime = await load<typeof import('../../game/src/i18n/jsx-dev-runtime.ts')>();
  const jsxDEV: typeof runtime.jsxDEV = (type, ...rest) => {
    const element = runtime.jsxDEV(type, ...rest);
    if (type === 'button') page.buttons.push(element.props as Button);
    return element;
  };
  return { ...runtime, jsxDEV };
});

vi.mock('react', async (load) => {
  const react = await load<typeof import('react')>();
  const useState = (initial: unknown) => {
    const [first] = react.useState(initial);
    const line = new Error().stack!.split('\n')[2]!;
    const count = (page.asked.get(line) ?? 0) + 1;
    page.asked.set(line, count);
    const key = `${line} ${count}`;
    if (!page.choices.has(key)) page.choices.set(key, first);
    const choose = (next: unknown) =>
      page.choices.set(key, typeof next === 'function' ? next(page.choices.get(key)) : next);
    return [page.choices.get(key), choose];
  };
  return { ...react, useState };
});

const MOST_PRESSES = 40;

let shop: GameSession;
beforeAll(() => {
  // Only the focus asks for these.
  vi.stubGlobal('document', { activeElement: null });
  vi.stubGlobal('requestAnimationFrame', () => 0);
  // The server's renderer dislikes pictures with a title.
  vi.spyOn(console, 'error').mockReturnValue();
  shop = startFixedGame(5);
  keepShop(shop, 30, 5);
  shop.craft.adjustPlayerGold(100_000);
  shop.awardMasteryPoints(20);
  for (const id of [3, 4, 5]) {
    befriend(shop, id);
    shop.postMaterialCommission(id, 1, 2, 5000);
  }
  for (let turn = 0; turn < 12 && shop.getPendingCommissionDeliveries().length === 0; turn++) {
    shop.beginDay();
    shop.endDay();
  }
  shop.beginDay();
  shop.beginConversation(shop.serveCustomer());
});

const nothing = () => {};
function Screen({ id }: { id: OverlayId }) {
  const customerId = shop.getCounterCustomerId();
  const requests = requestHandlers(useGame(), customerId, nothing);
  const host = new Proxy({ focus: {}, customerId, requests } as OverlayHost, {
    get: (known, name) => (name in known ? Reflect.get(known, name) : nothing),
  });
  return OVERLAYS[id](host) || null;
}

const wordsOf = (part: unknown): string => {
  if (Array.isArray(part)) return part.map(wordsOf).join('');
  if (part && typeof part === 'object' && 'props' in part) return wordsOf((part.props as Button).children);
  return typeof part === 'string' || typeof part === 'number' ? `${part}` : '';
};

it.each([
  'delivery',
  'forge',
  'inventory',
  'quests',
  'requests',
  'workshop',
  'skilltree',
  'ledger',
  'counter',
] satisfies OverlayId[])(
  'takes the price that a button on "%s" names, and shows at once what it did',
  (id) => {
    const refresh = vi.fn();
    const draw = () => {
      page.buttons = [];
      page.asked.clear();
      const context = { game: shop, tick: 0, refresh, pushToast: nothing, facts: new GameFacts(shop) };
      renderToStaticMarkup(
        <GameContext value={context as unknown as GameContextValue}>
          <Screen id={id} />
        </GameContext>,
      );
      return page.buttons.map((button) => ({ ...button, words: wordsOf(button.children) }));
    };

    // From the end, where what a screen is for stands; its other ways lead out.
    const pressed = new Set<string>();
    const kindOf = (words: string) => words.replace(/[\d,]+/g, '');
    while (pressed.size < MOST_PRESSES) {
      const next = draw().findLast(
        ({ onClick, disabled, words }) => onClick && !disabled && !pressed.has(kindOf(words)),
      );
      if (!next) break;
      pressed.add(kindOf(next.words));
      const [before, gold] = [JSON.stringify(shop.save()), shop.getGold()];
      refresh.mockClear();
      next.onClick!({ stopPropagation: nothing, preventDefault: nothing });
      if (JSON.stringify(shop.save()) === before) continue;
      expect(refresh, next.words).toHaveBeenCalled();
      const price = /([\d,]+) G/.exec(next.words)?.[1];
      if (price) expect(`${gold - shop.getGold()}`, next.words).toBe(price.replaceAll(',', ''));
    }
  },
);
