import type { CustomerId, Turn } from '../../rules/ids.ts';
import { cloneJson } from '../../rules/numbers.ts';
import { HistoryPacker } from '../../rules/packed-history.ts';
import { type PackedHistory, type PackedRows, unpackRows } from '../../rules/packed-rows.ts';
import type { ShopNewsRecord } from './ledger-records.ts';

function addTo<K>(lists: Map<K, ShopNewsRecord[]>, key: K, news: ShopNewsRecord): void {
  const list = lists.get(key);
  if (list) list.push(news);
  else lists.set(key, [news]);
}

function byTurn(records: Iterable<ShopNewsRecord>): ShopNewsRecord[] {
  return [...records].sort((a, b) => a.day - b.day);
}

export interface SavedNews {
  news: PackedHistory | readonly ShopNewsRecord[];
  /** In older saves: they stand before the others. */
  newsVolumes?: PackedRows[];
}

/** Their sentences are long and few, so more rows than elsewhere share them. */
const VOLUME = 4096;

/** All news of the shop's life, found by id, customer and turn. Some are dated back, so the order recorded is another. */
export class NewsBook {
  private readonly byId = new Map<string, ShopNewsRecord>();
  private readonly byCustomer = new Map<CustomerId, ShopNewsRecord[]>();
  private readonly byDay = new Map<Turn, ShopNewsRecord[]>();
  private readonly packed = new HistoryPacker<ShopNewsRecord>('stay', VOLUME);

  has(id: string): boolean {
    return this.byId.has(id);
  }

  add(news: ShopNewsRecord): void {
    if (!this.byId.has(news.id)) this.keep(cloneJson(news));
  }

  private keep(news: ShopNewsRecord): void {
    this.byId.set(news.id, news);
    addTo(this.byDay, news.day, news);
    if (news.customerId !== undefined) addTo(this.byCustomer, news.customerId, news);
  }

  all(): ShopNewsRecord[] {
    return cloneJson(byTurn(this.byId.values()));
  }

  /** All news by turn, not copied, as there are thousands after some years. */
  view(): readonly Readonly<ShopNewsRecord>[] {
    return byTurn(this.byId.values());
  }

  ofCustomer(customerId: CustomerId): ShopNewsRecord[] {
    return cloneJson(byTurn(this.byCustomer.get(customerId) ?? []));
  }

  ofDay(day: Turn): ShopNewsRecord[] {
    return cloneJson(this.byDay.get(day) ?? []);
  }

  /** Looks through the book without copying it. */
  latest(matches: (news: Readonly<ShopNewsRecord>) => boolean): ShopNewsRecord | undefined {
    for (const day of [...this.byDay.keys()].sort((a, b) => b - a)) {
      const found = this.byDay.get(day)!.findLast(matches);
      if (found) return cloneJson(found);
    }
    return undefined;
  }

  earliest(matches: (news: Readonly<ShopNewsRecord>) => boolean): ShopNewsRecord | undefined {
    for (const day of [...this.byDay.keys()].sort((a, b) => a - b)) {
      const found = this.byDay.get(day)!.find(matches);
      if (found) return cloneJson(found);
    }
    return undefined;
  }

  toState(): SavedNews {
    return { news: this.packed.pack([...this.byId.values()], undefined, 'title') };
  }

  loadState({ news, newsVolumes = [] }: SavedNews): void {
    for (const saved of [...newsVolumes, news]) {
      for (const record of unpackRows<ShopNewsRecord>(saved)) this.keep(record);
    }
  }
}
