import type { CustomerId, SwordId, Turn } from '../../rules/ids.ts';
import { cloneJson } from '../../rules/numbers.ts';
import { HistoryPacker } from '../../rules/packed-history.ts';
import { type PackedHistory, type PackedRows, packRows, unpackRows } from '../../rules/packed-rows.ts';
import { COLLECTOR_CUSTOMER_ID } from '../../rules/people/person-ids.ts';
import { isDeferredTradeAction } from '../../rules/trade-actions.ts';
import type {
  ContractChanges,
  MaterialSaleRecord,
  RelicConsultation,
  RelicReservation,
  ShopContract,
  ShopNewsRecord,
  TradeProposal,
} from './ledger-records.ts';
import { NewsBook, type SavedNews } from './news-book.ts';

interface LedgerState {
  /** At most one waits for each customer. */
  proposals: Map<CustomerId, TradeProposal>;
  contracts: Map<number, ShopContract>;
  contractsByCustomer: Map<CustomerId, ShopContract[]>;
  /** Of the contracts, those that still wait. Absent until somebody asks after a change. */
  awaiting?: readonly ShopContract[] | undefined;
  news: NewsBook;
  purchasedIssues: Set<Turn>;
  nextId: number;
  relics: Map<SwordId, RelicConsultation>;
  /** Of the relics, those whose story goes on. Absent until somebody asks after a change. */
  openRelics?: readonly RelicConsultation[] | undefined;
  /** Resolved consultations that were replaced when the sword came back again. */
  relicArchive: RelicConsultation[];
  /** The one written last; older versions knew no other. */
  lastRelic?: RelicConsultation;
  materialSales: MaterialSaleRecord[];
  nextMaterialSaleId: number;
}

export interface SavedLedger extends SavedNews {
  proposals: TradeProposal[];
  contracts: PackedHistory | ShopContract[];
  purchasedIssues: Turn[];
  nextId: number;
  relics?: PackedHistory | RelicConsultation[];
  relic?: RelicConsultation;
  relicArchive?: PackedRows | RelicConsultation[];
  materialSales?: PackedRows | MaterialSaleRecord[];
  nextMaterialSaleId?: number;
}

function emptyState(): LedgerState {
  return {
    proposals: new Map(),
    contracts: new Map(),
    contractsByCustomer: new Map(),
    news: new NewsBook(),
    purchasedIssues: new Set(),
    nextId: 1,
    relics: new Map(),
    relicArchive: [],
    materialSales: [],
    nextMaterialSaleId: 1,
  };
}

/** For whom a relic is set aside; 0 for nobody. */
export function relicRecipientId(relic: RelicConsultation | undefined): CustomerId {
  if (!relic || relic.resolved) return 0;
  if (relic.decision === 'heir') return relic.heirId;
  if (relic.decision === 'family') return relic.familyId ?? 0;
  return relic.decision === 'collector' ? COLLECTOR_CUSTOMER_ID : 0;
}

/**
 * The shop's book of dealings. It decides nothing. Whatever goes in or out is copied, so nobody can change an entry
 * behind its back.
 */
export class ShopStorySystem {
  private state = emptyState();
  private readonly packedContracts = new HistoryPacker<ShopContract>();
  private readonly packedRelics = new HistoryPacker<RelicConsultation>('stay');

  clear(): void {
    this.state = emptyState();
  }

  // Proposals and contracts.

  propose(proposal: TradeProposal): void {
    if (isDeferredTradeAction(proposal.action)) return;
    this.cancel(proposal.customerId);
    this.state.proposals.set(proposal.customerId, cloneJson(proposal));
  }

  proposal(customerId: CustomerId): TradeProposal | undefined {
    const found = this.state.proposals.get(customerId);
    return found && cloneJson(found);
  }

  /** Who has a proposal waiting. */
  proposers(): CustomerId[] {
    return [...this.state.proposals.keys()];
  }

  cancel(customerId: CustomerId): void {
    this.state.proposals.delete(customerId);
  }

  contracts(customerId?: CustomerId): ShopContract[] {
    const { contracts, contractsByCustomer } = this.state;
    const found = customerId === undefined ? contracts.values() : (contractsByCustomer.get(customerId) ?? []);
    return Array.from(found, (contract) => ({ ...contract }));
  }

  /** Those of all customers that still wait for money or for a lent sword. */
  awaitingContracts(): ShopContract[] {
    this.state.awaiting ??= [...this.state.contracts.values()].filter(({ status }) => status === 'awaiting');
    return this.state.awaiting.map((contract) => ({ ...contract }));
  }

  commit(contract: Omit<ShopContract, 'id'>): ShopContract {
    const stored = { id: this.state.nextId++, ...contract };
    this.addContract(stored);
    this.cancel(contract.customerId);
    return { ...stored };
  }

  private addContract(contract: ShopContract): void {
    const { contracts, contractsByCustomer } = this.state;
    if (contract.status === 'awaiting') this.state.awaiting = undefined;
    contracts.set(contract.id, contract);
    const ofCustomer = contractsByCustomer.get(contract.customerId);
    if (ofCustomer) ofCustomer.push(contract);
    else contractsByCustomer.set(contract.customerId, [contract]);
  }

  update(id: number, changes: ContractChanges): void {
    const contract = this.state.contracts.get(id);
    if (contract) Object.assign(contract, changes);
    this.state.awaiting = undefined;
  }

  // News and the gazette.

  /** The first record of an id stays. */
  record(news: ShopNewsRecord): void {
    this.state.news.add(news);
  }

  /** By turn; within a turn in the order recorded. */
  news(customerId?: CustomerId): ShopNewsRecord[] {
    return customerId === undefined ? this.state.news.all() : this.state.news.ofCustomer(customerId);
  }

  /** All news, for reading only. */
  viewNews(): readonly Readonly<ShopNewsRecord>[] {
    return this.state.news.view();
  }

  newsOfDay(day: Turn): ShopNewsRecord[] {
    return this.state.news.ofDay(day);
  }

  latestNews(matches: (news: Readonly<ShopNewsRecord>) => boolean): ShopNewsRecord | undefined {
    return this.state.news.latest(matches);
  }

  earliestNews(matches: (news: Readonly<ShopNewsRecord>) => boolean): ShopNewsRecord | undefined {
    return this.state.news.earliest(matches);
  }

  hasNews(id: string): boolean {
    return this.state.news.has(id);
  }

  ownsIssue(turn: Turn): boolean {
    return this.state.purchasedIssues.has(turn);
  }

  buyIssue(turn: Turn): void {
    this.state.purchasedIssues.add(turn);
  }

  // Surplus materials.

  nextMaterialSaleId(): number {
    return this.state.nextMaterialSaleId;
  }

  recordMaterialSale(sale: MaterialSaleRecord): void {
    this.state.materialSales.push({ ...sale });
    this.state.nextMaterialSaleId = sale.id + 1;
  }

  materialSales(): MaterialSaleRecord[] {
    return this.state.materialSales.map((sale) => ({ ...sale }));
  }

  // Relics.

  relics(): RelicConsultation[] {
    return Array.from(this.state.relics.values(), (relic) => ({ ...relic }));
  }

  /** Those still to be decided or to be heard of, for reading only: every turn asks for them, and most are long over. */
  openRelics(): readonly Readonly<RelicConsultation>[] {
    this.state.openRelics ??= [...this.state.relics.values()].filter(
      ({ resolved, aftermathDay }) => !resolved || aftermathDay === undefined,
    );
    return this.state.openRelics;
  }

  /** Without a sword: the first that is still open, else the last. */
  relic(swordId?: SwordId): RelicConsultation | undefined {
    const found = this.findRelic(swordId);
    return found && { ...found };
  }

  private findRelic(swordId: SwordId | undefined): RelicConsultation | undefined {
    if (swordId !== undefined) return this.state.relics.get(swordId);
    const relics = [...this.state.relics.values()];
    return relics.find(({ resolved }) => !resolved) ?? relics.at(-1);
  }

  relicRecipient(swordId?: SwordId): CustomerId {
    return relicRecipientId(this.findRelic(swordId));
  }

  relicForCustomer(customerId: CustomerId): RelicConsultation | undefined {
    const found = this.openRelics().find((relic) => relicRecipientId(relic) === customerId);
    return found && { ...found };
  }

  relicReservations(): RelicReservation[] {
    return this.openRelics().flatMap((relic) => {
      const customerId = relicRecipientId(relic);
      return customerId > 0 ? { swordId: relic.swordId, customerId } : [];
    });
  }

  setRelic(relic: RelicConsultation): void {
    const { relics, relicArchive } = this.state;
    const former = relics.get(relic.swordId);
    if (former?.resolved && former.heirId !== relic.heirId) relicArchive.push(former);
    relics.set(relic.swordId, { ...relic });
    this.state.openRelics = undefined;
    this.state.lastRelic = { ...relic };
  }

  // Saving.

  save(): SavedLedger {
    const { state } = this;
    return {
      proposals: cloneJson([...state.proposals.values()]),
      contracts: this.packedContracts.pack([...state.contracts.values()]),
      ...state.news.toState(),
      purchasedIssues: [...state.purchasedIssues],
      nextId: state.nextId,
      relics: this.packedRelics.pack([...state.relics.values()]),
      ...(state.lastRelic && { relic: { ...state.lastRelic } }),
      ...(state.relicArchive.length > 0 && {
        relicArchive: packRows(state.relicArchive),
      }),
      ...(state.materialSales.length > 0 && {
        materialSales: packRows(state.materialSales),
        nextMaterialSaleId: state.nextMaterialSaleId,
      }),
    };
  }

  load(saved: SavedLedger | null | undefined): void {
    this.clear();
    if (!saved) return;
    const { state } = this;
    for (const proposal of saved.proposals) this.propose(proposal);
    for (const contract of unpackRows<ShopContract>(saved.contracts)) this.addContract({ ...contract });
    state.news.loadState(saved);
    state.purchasedIssues = new Set(saved.purchasedIssues);
    state.nextId = saved.nextId;
    for (const relic of unpackRows<RelicConsultation>(saved.relics))
      state.relics.set(relic.swordId, { ...relic });
    if (saved.relic) {
      state.lastRelic = { ...saved.relic };
      if (!state.relics.has(saved.relic.swordId)) state.relics.set(saved.relic.swordId, { ...saved.relic });
    }
    state.relicArchive = unpackRows<RelicConsultation>(saved.relicArchive).map((relic) => ({ ...relic }));
    state.materialSales = unpackRows<MaterialSaleRecord>(saved.materialSales).map((sale) => ({ ...sale }));
    state.nextMaterialSaleId = saved.nextMaterialSaleId ?? 1;
  }
}
