import { describe, expect, it } from 'vitest';
import { unpackRows } from '../../rules/packed-rows.ts';
import type { RelicConsultation, ShopContract, ShopNewsRecord, TradeProposal } from './ledger-records.ts';
import { ShopStorySystem } from './shop-ledger.ts';

const proposal = (customerId: number, action: TradeProposal['action']): TradeProposal => ({
  customerId,
  day: 1,
  sceneId: 'folk_boar',
  title: '',
  choice: '',
  action,
  effects: { impression: 3 },
  reply: '',
});

const contract = (customerId: number, rest: Partial<ShopContract> = {}): Omit<ShopContract, 'id'> => ({
  customerId,
  customerName: 'A',
  swordId: 5,
  swordName: '剣',
  recordId: 1,
  title: '剣の取引',
  choice: '',
  action: 'sale',
  day: 2,
  dueDay: 3,
  price: 100,
  paid: 100,
  levy: 12,
  paidLevy: 12,
  status: 'complete',
  ...rest,
});

const news = (id: string, day: number, customerId?: number): ShopNewsRecord => ({
  id,
  day,
  ...(customerId !== undefined && { customerId }),
  title: '世の動き',
  text: '{name}の剣',
  vars: { name: 'A' },
  tone: 'info',
});

const relic = (swordId: number, rest: Partial<RelicConsultation> = {}): RelicConsultation => ({
  swordId,
  heirId: 20,
  predecessorName: 'A',
  resolved: false,
  ...rest,
});

describe('dealings', () => {
  it('keeps one proposal for each customer, and none for deferred trades', () => {
    const ledger = new ShopStorySystem();
    ledger.propose(proposal(1, 'sale'));
    ledger.propose(proposal(1, 'loan'));
    expect(ledger.proposal(1)?.action).toBe('sale');
    ledger.propose(proposal(1, 'cost'));
    expect(ledger.proposal(1)?.action).toBe('cost');
  });

  it('replaces the proposal by the contract, whose number is never used again', () => {
    const ledger = new ShopStorySystem();
    ledger.propose(proposal(1, 'sale'));
    const first = ledger.commit(contract(1, { status: 'awaiting', paid: 40 }));
    const second = ledger.commit(contract(2));
    expect([first.id, second.id, ledger.proposal(1)]).toEqual([1, 2, undefined]);
    expect(ledger.awaitingContracts()).toEqual([first]);

    ledger.update(first.id, { status: 'paid', paid: 100 });
    ledger.update(99, { paid: 1 });
    expect(ledger.awaitingContracts()).toEqual([]);
    expect(ledger.contracts(1)).toEqual([{ ...first, status: 'paid', paid: 100 }]);
    expect(ledger.contracts().map(({ id }) => id)).toEqual([1, 2]);
  });
});

describe('news', () => {
  it('keeps the first record of an id and sorts by turn', () => {
    const ledger = new ShopStorySystem();
    for (const record of [news('b', 3, 1), news('a', 2), news('c', 3), news('b', 1)]) ledger.record(record);
    expect(ledger.news().map(({ id }) => id)).toEqual(['a', 'b', 'c']);
    expect(ledger.news(1).map(({ id }) => id)).toEqual(['b']);
    expect(ledger.news(9)).toEqual([]);
    expect(ledger.newsOfDay(3).map(({ id }) => id)).toEqual(['b', 'c']);
  });

  it('cannot be changed from outside', () => {
    const ledger = new ShopStorySystem();
    const record = news('a', 1, 1);
    ledger.record(record);
    record.vars.name = 'changed';
    ledger.news(1)[0]!.vars.name = 'changed';
    expect(ledger.newsOfDay(1)[0]?.vars).toEqual({ name: 'A' });
  });
});

describe('relics', () => {
  it.each<[Partial<RelicConsultation>, number]>([
    [{}, 0],
    [{ decision: 'heir' }, 20],
    [{ decision: 'family' }, 0],
    [{ decision: 'family', familyId: 31 }, 31],
    [{ decision: 'collector' }, 1003],
    [{ decision: 'keep' }, 0],
    [{ decision: 'heir', resolved: true }, 0],
  ])('decided as %j are set aside for %i', (rest, recipient) => {
    const ledger = new ShopStorySystem();
    ledger.setRelic(relic(5, rest));
    expect(ledger.relicRecipient(5)).toBe(recipient);
    expect(ledger.relicReservations()).toEqual(recipient ? [{ swordId: 5, customerId: recipient }] : []);
  });

  it('shows the first open one, else the last', () => {
    const ledger = new ShopStorySystem();
    expect(ledger.relic()).toBeUndefined();
    for (const swordId of [5, 6, 7]) ledger.setRelic(relic(swordId, { resolved: swordId !== 6 }));
    expect(ledger.relic()?.swordId).toBe(6);
    ledger.setRelic(relic(6, { resolved: true }));
    expect(ledger.relic()?.swordId).toBe(7);
  });

  it('archives a settled one only when the sword comes back for another heir', () => {
    const ledger = new ShopStorySystem();
    ledger.setRelic(relic(5, { resolved: true }));
    ledger.setRelic(relic(5, { resolved: true, aftermathDay: 9 }));
    expect(ledger.save().relicArchive).toBeUndefined();
    ledger.setRelic(relic(5, { heirId: 21 }));
    expect(unpackRows(ledger.save().relicArchive)).toEqual([relic(5, { resolved: true, aftermathDay: 9 })]);
    expect(ledger.relics()).toEqual([relic(5, { heirId: 21 })]);
  });
});

describe('saving', () => {
  it('loses nothing', () => {
    const ledger = new ShopStorySystem();
    ledger.commit(contract(1, { status: 'awaiting', paid: 0 }));
    ledger.propose(proposal(1, 'sale'));
    ledger.record(news('b', 3, 1));
    ledger.record(news('a', 2));
    ledger.buyIssue(3);
    ledger.buyIssue(3);
    ledger.setRelic(relic(5, { decision: 'heir' }));
    ledger.recordMaterialSale({
      id: 1,
      day: 2,
      materialId: 3,
      materialName: '鉄',
      quality: 40,
      quantity: 2,
      price: 9,
    });
    const text = JSON.stringify(ledger.save());

    const again = new ShopStorySystem();
    again.load(JSON.parse(text));
    expect(JSON.stringify(again.save())).toBe(text);
    expect(again.news()).toEqual(ledger.news());
    expect(again.nextMaterialSaleId()).toBe(2);
    expect(again.commit(contract(2)).id).toBe(2);
  });

  it('reads plain rows, deferred proposals and single relics of older saves', () => {
    const ledger = new ShopStorySystem();
    ledger.load({
      proposals: [proposal(1, 'credit'), proposal(2, 'sale')],
      contracts: [{ id: 4, ...contract(1) }],
      news: [news('a', 2, 1)],
      purchasedIssues: [2],
      nextId: 5,
      relic: relic(5),
    });
    expect([ledger.proposal(1), ledger.proposal(2)?.action]).toEqual([undefined, 'sale']);
    expect([ledger.contracts(1).length, ledger.news(1).length, ledger.ownsIssue(2)]).toEqual([1, 1, true]);
    expect(ledger.relics()).toEqual([relic(5)]);
  });
});
