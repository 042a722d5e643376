import type { ReactElement } from 'react';
import { useGame, useMenuLocks, useShopStatus } from '../../../app/use-game.ts';
import type { GameSession } from '../../../core/session/game-session.ts';
import { SCREEN_CATALOGUE, TIME_ACTIONS, type TimeActionId } from '../../../guide/screen-catalogue.ts';
import type { MenuBadge } from '../../../guide/screens/screen.ts';
import { translate } from '../../../i18n/translate.ts';
import { classNames } from '../../kit/class-names.ts';
import { formatGold } from '../../kit/numbers.ts';
import { menuBadge } from './menu-badges.ts';
import type { DescriptionTarget } from './use-description.ts';

interface Description {
  name: string;
  detail: string;
  state?: string | null;
  badge?: MenuBadge | null;
}

/** What a button of time costs right now. */
function timeCost(game: GameSession, action: TimeActionId): string | null {
  const cost = formatGold(game.getDailyUpkeep());
  switch (action) {
    case 'closeShop':
      return translate('今回払う維持費 {cost}・手元 {gold}', { cost, gold: formatGold(game.getGold()) });
    case 'openShop':
      return translate('半月の維持費 {cost}（店を閉める時に払う）', { cost });
    case 'skip':
      return translate('送った半月ごとに維持費 {cost}', { cost });
    case 'nextCustomer':
      return translate('この半月の残りの客 {n} 人', { n: game.getRemainingCustomers() });
    case 'resumeCustomer':
      return null;
  }
}

function useDescription(target: DescriptionTarget): Description {
  const { game } = useGame();
  const locks = useMenuLocks();
  const summary = useShopStatus();
  if ('time' in target) return { ...TIME_ACTIONS[target.time], state: timeCost(game, target.time) };
  const { name, role } = SCREEN_CATALOGUE[target.place];
  const lock = locks[target.place];
  return { name, detail: role, state: lock?.reason, badge: lock ? null : menuBadge(target.place, summary) };
}

export function DescriptionBox({ target }: { target: DescriptionTarget }): ReactElement {
  const { name, detail, state, badge } = useDescription(target);
  const isOfDay = 'time' in target || target.isInBar;
  return (
    <div className={classNames('describe on-parch', isOfDay && 'is-of-day')} role="status">
      <b>{name}</b>
      <p>{detail}</p>
      {state && <p className="soft">{state}</p>}
      {badge && (
        <p className="describe__badge">
          <i className={`badge-pip is-${badge.kind}`}>{badge.n}</i> <span>{badge.title}</span>
        </p>
      )}
    </div>
  );
}
