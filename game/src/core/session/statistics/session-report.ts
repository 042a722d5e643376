/*
 * Writes a text summary of a running session: date, funds, fame, crafting skill, customers,
 * running sales totals and recent world events. The function reads everything through its `this`,
 * so it has to be called on a GameSession.
 */
import { formatInt } from '../../rules/numbers.ts';
import type { GameSession } from '../game-session.ts';

/** The state of the whole workshop as plain text. */
function generateReport(this: GameSession): string {
  const { craft, customer, statistics, time } = this;
  const fame = this.getReputation();
  const lines = [
    '=== Ulvenmark 総合レポート ===',
    `日付: ${time.getFullDateTimeString()}`,
    `季節: ${time.getSeasonName()}`,
    `資金: ${formatInt(this.getGold())}G`,
    `名声: ${craft.getReputationTitle()}（${fame}）`,
    `制作スキル: Lv.${craft.getCraftingSkill()}`,
    `この半月の客: ${this.todayCustomersServed} / ${this.todayCustomerCount}人`,
    '【累計統計】',
    `総売上: ${formatInt(statistics.getTotalRevenue())}G`,
    `総利益: ${formatInt(statistics.getTotalProfit())}G`,
    `取引数: ${statistics.getTotalTransactions()}件`,
    `登録顧客: ${customer.getCustomerCount()}人 / VIP: ${customer.getVIPCustomerCount()}人`,
    `観察中の所有者: ${craft.observationSystem.getActiveOwners().length}人`,
  ];
  // The heading appears only when the log returns something, so a quiet world leaves no empty
  // section at the end.
  const events = this.getObservationLog(5);
  if (events.length > 0) lines.push('【最近の世界の出来事】');
  for (const event of events) lines.push(`  Day${event.Day}: ${event.Message}`);
  return lines.join('\n');
}

export const sessionReportOperations = { generateReport };
