import { renderToStaticMarkup } from 'react-dom/server';
import { beforeAll, expect, it } from 'vitest';
import { GameProvider } from '../../game/src/app/GameProvider.tsx';
import type { GameSession } from '../../game/src/core/session/game-session.ts';
import { FORECAST_QUEUE, FORECAST_TURNS } from '../../game/src/ui/screens/forecast/forecast-range.ts';
import type { OverlayId } from '../../game/src/ui/screens/overlay-ids.ts';
import { OVERLAYS, type OverlayHost } from '../../game/src/ui/screens/overlays.tsx';
import { keepShop, startFixedGame } from './keeper/keep-shop.ts';

const TURNS = 40;

let shop: GameSession;
beforeAll(() => {
  shop = startFixedGame(5);
  keepShop(shop, TURNS, 5);
  shop.beginDay();
  shop.beginConversation(shop.serveCustomer());
  shop.getTodayCustomerForecast(FORECAST_QUEUE);
  shop.getUpcomingCustomerForecast(FORECAST_TURNS);
});

const nothing = () => {};
const HOST = new Proxy({} as OverlayHost, {
  get(_, name) {
    if (name === 'focus') return {};
    if (name === 'customerId') return shop.getCounterCustomerId();
    return name === 'goalRoute' ? () => ({ label: '', go: nothing }) : nothing;
  },
});
const Screen = ({ id }: { id: OverlayId }) => OVERLAYS[id](HOST) || null;
const draw = (id: OverlayId) =>
  renderToStaticMarkup(
    <GameProvider game={shop}>
      <Screen id={id} />
    </GameProvider>,
  );

it.each(Object.keys(OVERLAYS) as OverlayId[])('draws "%s" without changing the game', (id) => {
  const first = draw(id);
  const before = JSON.stringify(shop.save());
  expect(draw(id)).toBe(first);
  expect(JSON.stringify(shop.save())).toBe(before);
});
