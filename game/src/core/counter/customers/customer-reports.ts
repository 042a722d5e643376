/*
 * Turns the customer registry into Japanese text, one report for a single customer and one for the
 * whole shop. Both only read through the registry's public questions and join their lines with
 * line breaks.
 */
import type { CustomerId } from '../../rules/ids.ts';
import { intDiv } from '../../rules/numbers.ts';
import type { CustomerSystem } from './customer-system.ts';

export function describeCustomer(registry: CustomerSystem, id: CustomerId): string {
  const customer = registry.getCustomer(id);
  if (!customer) return '顧客が見つかりません';
  const favorite = registry.getCustomerFavoriteCategory(id);
  // Optional lines are spread from empty arrays, so a missing badge or favourite leaves no blank
  // line.
  return [
    '=== 顧客情報 ===',
    `ID: ${id}`,
    `名前: ${customer.CustomerName}`,
    `レベル: ${registry.getCustomerLevelName(id)}`,
    `来店回数: ${customer.VisitCount}回`,
    `総購入額: ${customer.TotalSpent}G`,
    `総購入数: ${customer.TotalItemsBought}個`,
    ...(registry.isVIPCustomer(id) ? ['★VIP客'] : []),
    ...(registry.isRegularCustomer(id) ? ['★常連客'] : []),
    ...(favorite === 'Unknown' ? [] : [`好み: ${favorite}`]),
  ].join('\n');
}

export function describeAllCustomers(registry: CustomerSystem): string {
  const ids = registry.getAllCustomerIds();
  // Averages are whole numbers: one visit among two customers reads as 0. It is called only when
  // there are customers, which keeps the divisor above zero.
  const average = (read: (id: CustomerId) => number): number =>
    intDiv(
      ids.reduce((sum, id) => sum + read(id), 0),
      ids.length,
    );
  return [
    '=== 顧客統計レポート ===',
    `登録顧客数: ${ids.length}人`,
    `VIP客: ${registry.getVIPCustomerCount()}人`,
    ...(ids.length === 0
      ? []
      : [
          `平均購入額: ${average((id) => registry.getCustomerTotalSpent(id))}G`,
          `平均来店回数: ${average((id) => registry.getCustomerVisitCount(id))}回`,
        ]),
  ].join('\n');
}
