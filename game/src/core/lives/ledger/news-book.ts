/*
 * Stores each news record once and finds it through three maps that share the same object. add
 * copies what it is given, and all, ofCustomer and ofDay hand out copies, so callers cannot change
 * the book through them; inOrder is the exception.
 */
import type { CustomerId, Turn } from '../../rules/ids.ts';
import { cloneJson } from '../../rules/numbers.ts';
import type { ShopNewsRecord } from './ledger-records.ts';

function addTo<K>(lists: Map<K, ShopNewsRecord[]>, key: K, news: ShopNewsRecord): void {
  const list = lists.get(key);
  if (list) list.push(news);
  else lists.set(key, [news]);
}

function sortedCopy(records: readonly ShopNewsRecord[]): ShopNewsRecord[] {
  // The sort is stable, so records of one day keep the order they were recorded in.
  return cloneJson([...records].sort((a, b) => a.day - b.day));
}

/** All news of the shop's life, found by id, customer and turn. Some are dated back, so the order recorded is another. */
export class NewsBook {
  private readonly byId = new Map<string, ShopNewsRecord>();
  private readonly byCustomer = new Map<CustomerId, ShopNewsRecord[]>();
  private readonly byDay = new Map<Turn, ShopNewsRecord[]>();

  has(id: string): boolean {
    return this.byId.has(id);
  }

  add(news: ShopNewsRecord): void {
    // The first record under an id wins; a later one is ignored.
    if (this.byId.has(news.id)) return;
    const stored = cloneJson(news);
    this.byId.set(stored.id, stored);
    addTo(this.byDay, stored.day, stored);
    if (stored.customerId !== undefined) addTo(this.byCustomer, stored.customerId, stored);
  }

  all(): ShopNewsRecord[] {
    return sortedCopy(this.inOrder());
  }

  ofCustomer(customerId: CustomerId): ShopNewsRecord[] {
    return sortedCopy(this.byCustomer.get(customerId) ?? []);
  }

  ofDay(day: Turn): ShopNewsRecord[] {
    return cloneJson(this.byDay.get(day) ?? []);
  }

  /** The live records, as they were recorded. */
  inOrder(): readonly ShopNewsRecord[] {
    // The array is new but the records are shared: changing day or customerId on one would leave
    // it filed under the old key.
    return [...this.byId.values()];
  }
}
