import { expect, it } from 'vitest';
import { closingSounds } from './closing-sounds.ts';

const hear = (revenue: number, salesLevy: number, upkeep: number, unpaidUpkeep = 0, isShort = false) =>
  closingSounds({ revenue, salesLevy, upkeep, unpaidUpkeep }, isShort)
    .map((event) => ('sound' in event ? event.sound : 'stinger' in event ? event.stinger : event.tone))
    .join(' ');

it.each([
  ['nothing earned, nothing owed', [0, 0, 0], 'se_day_close stinger_day_close_profit'],
  [
    'earnings that the levy eats up',
    [700, 100, 650],
    'se_day_close se_coin_gain se_coin_upkeep stinger_day_close_loss',
  ],
  [
    'upkeep that cannot be paid',
    [0, 0, 700, 200, true],
    'se_day_close se_coin_upkeep stinger_day_close_loss stinger_bankrupt_warn',
  ],
  [
    'gold that will not last',
    [0, 0, 700, 0, true],
    'se_day_close se_coin_upkeep stinger_day_close_loss stinger_bankrupt_warn bad',
  ],
] as const)('closes on %s', (_, [revenue, levy, upkeep, unpaid, isShort], heard) => {
  expect(hear(revenue, levy, upkeep, unpaid, isShort)).toBe(heard);
});
