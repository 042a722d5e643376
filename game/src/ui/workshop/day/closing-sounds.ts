import type { DayEndSummary } from '../../../core/session/day/close-shop.ts';
import type { TimedEvent } from '../../screens/parts/timeline.ts';

type Balance = Pick<DayEndSummary, 'revenue' | 'salesLevy' | 'upkeep' | 'unpaidUpkeep'>;

/** The evening by ear: coins in, coins out, and whether it was worth it. */
export function closingSounds(
  { revenue, salesLevy, upkeep, unpaidUpkeep }: Balance,
  isShortOfGold: boolean,
): TimedEvent[] {
  const events: TimedEvent[] = [{ at: 0, sound: 'se_day_close' }];
  if (revenue > 0) events.push({ at: 200, sound: 'se_coin_gain' });
  if (upkeep > 0) events.push({ at: 350, sound: 'se_coin_upkeep' });
  const paid = revenue - salesLevy >= upkeep;
  events.push({ at: 700, stinger: paid ? 'stinger_day_close_profit' : 'stinger_day_close_loss' });
  if (unpaidUpkeep > 0 || isShortOfGold) events.push({ at: 1500, sound: 'stinger_bankrupt_warn' });
  if (unpaidUpkeep <= 0 && isShortOfGold) {
    events.push({ at: 0, toast: '資金が心許ない。剣を売って維持費を稼ごう。', tone: 'bad' });
  }
  return events;
}
