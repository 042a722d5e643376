import type {
  CustomerAppearanceDatabase,
  MobArchetype,
  UniqueCustomerDefinition,
} from '../../rules/database/records.ts';
import type { CustomerId, SwordId, Turn } from '../../rules/ids.ts';
import { clamp, intDiv } from '../../rules/numbers.ts';
import { HistoryPacker } from '../../rules/packed-history.ts';
import { type PackedHistory, unpackRows } from '../../rules/packed-rows.ts';
import { countNames, pickName } from '../../rules/people/names.ts';
import { isWomansName } from '../../rules/people/womens-names.ts';
import { type Rng, SystemRng } from '../../rules/random.ts';
import {
  type AppearanceHint,
  DEFAULT_CUSTOMER_APPEARANCE_DATABASE,
  normalizeAppearanceDatabase,
  pickMobAppearance,
} from './customer-appearance.ts';
import {
  drawNewUniqueCustomer,
  drawReturningCustomer,
  findReturning,
  type ReturnPools,
  type ReturnRedirect,
  type UniqueArrivalFilter,
} from './customer-arrivals.ts';
import { describeAllCustomers, describeCustomer } from './customer-reports.ts';

export type AppearanceKind = 'Mob' | 'Unique';

export interface CustomerRecord {
  CustomerId: CustomerId;
  CustomerName: string;
  CustomerType: string;
  VisitCount: number;
  TotalSpent: number;
  TotalItemsBought: number;
  /** In order of first purchase. */
  CategoryPurchases: Map<string, number>;
  ItemPurchases: Map<SwordId, number>;
  /** A generic customer gets a look when first presented. */
  AppearanceKey?: string;
  AppearanceKind?: AppearanceKind;
}

export interface CustomerAppearance {
  appearanceKey: string;
  kind: AppearanceKind;
}

type SavedCustomer = Omit<CustomerRecord, 'CategoryPurchases' | 'ItemPurchases'> & {
  CategoryPurchases: [string, number][];
  ItemPurchases: [SwordId, number][];
};

export interface CustomerSystemState {
  customers: SavedCustomer[];
  /** Of a long game: they stand before the others. */
  earlierCustomers?: PackedHistory;
  nextCustomerId: CustomerId;
  silverThreshold: number;
  goldThreshold: number;
  platinumThreshold: number;
  vipSpendThreshold: number;
  regularVisitThreshold: number;
  returningCustomerRate: number;
  namePool: string[];
  appearanceDatabase: CustomerAppearanceDatabase;
}

export const RANDOM_NAMES: readonly string[] = [
  'アリク', 'ミレーユ', 'ガレス', 'ロザリー', 'ヴァイス', 'セレン', 'ドルク', 'イヴリン',
  'ザイード', 'ノエル', 'グレン', 'リーゼ', 'カイル', 'ファラ', 'ボルク', 'ティナ',
  'オズワルド', 'マグダ', 'レヴィン', 'シャル', 'バルト', 'ニーナ', 'ヘクター', 'ユフィ',
]; // biome-ignore format: a pool of names, not a list to read line by line

const LEVEL_NAMES = ['Bronze', 'Silver', 'Gold', 'Platinum'] as const;
export type CustomerLevelName = (typeof LEVEL_NAMES)[number];

const isNamed = (name: string): boolean => name.trim() !== '';
const addOneTo = <K>(counts: Map<K, number>, key: K): void => {
  counts.set(key, (counts.get(key) ?? 0) + 1);
};

/** Everybody who was ever a customer: their visits, their spending, and who walks in next. */
export class CustomerSystem {
  private readonly rng: Rng;
  /** Insertion order breaks ties and orders the reports. */
  private readonly customers = new Map<CustomerId, CustomerRecord>();
  private readonly byName = new Map<string, Set<CustomerId>>();
  private readonly earlierCustomers = new HistoryPacker<SavedCustomer>();
  private nextCustomerId: CustomerId = 1;
  private namePool: readonly string[] = RANDOM_NAMES;
  /** For a shop so well known that somebody alive bears every name of the pool. */
  private laterNames: readonly string[] = [];
  private appearanceDatabase = DEFAULT_CUSTOMER_APPEARANCE_DATABASE;
  private silverThreshold = 3000;
  private goldThreshold = 10000;
  private platinumThreshold = 30000;
  private vipSpendThreshold = 10000;
  private regularVisitThreshold = 10;
  private returningCustomerRate = 70;
  private isAlive: (id: CustomerId) => boolean = () => true;
  private getLastVisit: (id: CustomerId) => Turn = () => 0;
  private getLatelyDead: () => ReadonlySet<CustomerId> = () => new Set();
  private getOtherNames: () => readonly string[] = () => [];
  private getNamesAtTheDoor: () => readonly string[] = () => [];

  constructor(rng: Rng = new SystemRng()) {
    this.rng = rng;
  }

  initializeCRM(options: {
    names?: readonly string[];
    appearanceDatabase?: CustomerAppearanceDatabase;
  }): void {
    this.customers.clear();
    this.byName.clear();
    this.nextCustomerId = 1;
    this.namePool = (options.names ?? RANDOM_NAMES).filter(isNamed);
    this.appearanceDatabase = normalizeAppearanceDatabase(options.appearanceDatabase ?? {});
  }

  setLevelThresholds(silver: number, gold: number, platinum: number): void {
    this.silverThreshold = silver;
    this.goldThreshold = gold;
    this.platinumThreshold = platinum;
  }

  setCustomerThresholds(vipSpend: number, regularVisits: number): void {
    this.vipSpendThreshold = vipSpend;
    this.regularVisitThreshold = regularVisits;
  }

  setReturningCustomerRate(percent: number): void {
    this.returningCustomerRate = clamp(percent, 0, 100);
  }

  // Records.

  addCustomer(id: CustomerId, name: string, type: string): boolean {
    if (this.customers.has(id)) return false;
    this.enter({
      CustomerId: id,
      CustomerName: name,
      CustomerType: type,
      VisitCount: 0,
      TotalSpent: 0,
      TotalItemsBought: 0,
      CategoryPurchases: new Map(),
      ItemPurchases: new Map(),
    });
    return true;
  }

  private enter(customer: CustomerRecord): void {
    this.customers.set(customer.CustomerId, customer);
    this.listUnderName(customer);
  }

  private listUnderName({ CustomerId: id, CustomerName: name }: CustomerRecord): void {
    const bearers = this.byName.get(name);
    if (bearers) bearers.add(id);
    else this.byName.set(name, new Set([id]));
  }

  addNewCustomer(name: string, appearanceKey?: string): CustomerId {
    const id = this.nextAvailableMobId();
    if (!this.addCustomer(id, name, 'Normal')) return -1;
    if (appearanceKey) this.setAppearance(id, { appearanceKey, kind: 'Mob' });
    return id;
  }

  addHeirCustomer(name: string, appearanceKey?: string): CustomerId {
    return this.addNewCustomer(name, appearanceKey);
  }

  registerUniqueCustomer(definition: UniqueCustomerDefinition): CustomerId {
    const { CustomerID: id, Name, CustomerType, AppearanceKey } = definition;
    this.addCustomer(id, Name, CustomerType || 'Unique');
    this.setAppearance(id, { appearanceKey: AppearanceKey, kind: 'Unique' });
    return id;
  }

  generateUniqueCustomer(id: CustomerId): CustomerId {
    const definition = this.getUniqueCustomerDefinition(id);
    return definition ? this.registerUniqueCustomer(definition) : -1;
  }

  getUniqueCustomerDefinition(id: CustomerId): UniqueCustomerDefinition | undefined {
    return this.appearanceDatabase.UniqueCustomers.find(({ CustomerID }) => CustomerID === id);
  }

  removeCustomer(id: CustomerId): void {
    this.byName.get(this.getCustomerName(id))?.delete(id);
    this.customers.delete(id);
  }

  /** The line goes on under the same id, as somebody whom the shop does not know yet. */
  startNextGeneration(id: CustomerId, name: string): void {
    const customer = this.customers.get(id);
    if (!customer) return;
    this.byName.get(customer.CustomerName)?.delete(id);
    customer.CustomerName = name;
    this.listUnderName(customer);
    customer.VisitCount = 0;
    customer.TotalSpent = 0;
    customer.TotalItemsBought = 0;
    customer.CategoryPurchases.clear();
    customer.ItemPurchases.clear();
  }

  recordVisit(id: CustomerId): void {
    const customer = this.customers.get(id);
    if (customer) customer.VisitCount++;
  }

  recordPurchase(id: CustomerId, itemId: SwordId, amount: number, category: string): void {
    const customer = this.customers.get(id);
    if (!customer) return;
    customer.TotalSpent += amount;
    customer.TotalItemsBought++;
    addOneTo(customer.CategoryPurchases, category);
    addOneTo(customer.ItemPurchases, itemId);
  }

  // Questions.

  getCustomer(id: CustomerId): Readonly<CustomerRecord> | undefined {
    return this.customers.get(id);
  }

  getAllCustomerIds(): CustomerId[] {
    return [...this.customers.keys()];
  }

  getCustomerCount(): number {
    return this.customers.size;
  }

  getCustomerName(id: CustomerId): string {
    return this.customers.get(id)?.CustomerName ?? '不明';
  }

  getCustomerVisitCount(id: CustomerId): number {
    return this.customers.get(id)?.VisitCount ?? 0;
  }

  getCustomerTotalSpent(id: CustomerId): number {
    return this.customers.get(id)?.TotalSpent ?? 0;
  }

  getCustomerTotalItems(id: CustomerId): number {
    return this.customers.get(id)?.TotalItemsBought ?? 0;
  }

  getCustomerLevel(id: CustomerId): 0 | 1 | 2 | 3 {
    const customer = this.customers.get(id);
    if (!customer) return 0;
    if (customer.TotalSpent >= this.platinumThreshold) return 3;
    if (customer.TotalSpent >= this.goldThreshold) return 2;
    return customer.TotalSpent >= this.silverThreshold ? 1 : 0;
  }

  getCustomerLevelName(id: CustomerId): CustomerLevelName {
    return LEVEL_NAMES[this.getCustomerLevel(id)];
  }

  isVIPCustomer(id: CustomerId): boolean {
    const customer = this.customers.get(id);
    return customer !== undefined && customer.TotalSpent >= this.vipSpendThreshold;
  }

  isRegularCustomer(id: CustomerId): boolean {
    const customer = this.customers.get(id);
    return customer !== undefined && customer.VisitCount >= this.regularVisitThreshold;
  }

  isNewCustomer(id: CustomerId): boolean {
    return this.customers.get(id)?.VisitCount === 1;
  }

  getCustomerFavoriteCategory(id: CustomerId): string {
    let favorite = 'Unknown';
    let most = 0;
    for (const [category, count] of this.customers.get(id)?.CategoryPurchases ?? []) {
      if (count <= most) continue;
      favorite = category;
      most = count;
    }
    return favorite;
  }

  likesCategory(id: CustomerId, category: string): boolean {
    const purchases = this.customers.get(id)?.CategoryPurchases;
    const count = purchases?.get(category);
    if (!purchases || !count) return false;
    let total = 0;
    for (const bought of purchases.values()) total += bought;
    return intDiv(count * 100, total) >= 30;
  }

  calculatePurchaseIntention(id: CustomerId): number {
    if (!this.customers.has(id)) return 50;
    const intention =
      50 +
      10 * this.getCustomerLevel(id) +
      (this.isRegularCustomer(id) ? 15 : 0) +
      (this.isVIPCustomer(id) ? 10 : 0) -
      (this.isNewCustomer(id) ? 10 : 0);
    return clamp(intention, 20, 95);
  }

  getVIPCustomerCount(): number {
    return this.vipCustomerIds().length;
  }

  getRandomVIPCustomer(): CustomerId {
    const vips = this.vipCustomerIds();
    return vips[this.rng.nextInt(vips.length)] ?? -1;
  }

  private vipCustomerIds(): CustomerId[] {
    return this.getAllCustomerIds().filter((id) => this.isVIPCustomer(id));
  }

  /** `rank` counts from 1. */
  getTopCustomer(rank: number): CustomerId {
    const ranked = [...this.customers.values()].sort((a, b) => b.TotalSpent - a.TotalSpent);
    return ranked[rank - 1]?.CustomerId ?? -1;
  }

  getCustomerDetails(id: CustomerId): string {
    return describeCustomer(this, id);
  }

  generateCRMReport(): string {
    return describeAllCustomers(this);
  }

  // Looks.

  getCustomerPresentation(id: CustomerId): CustomerAppearance {
    const customer = this.customers.get(id);
    return {
      appearanceKey: customer?.AppearanceKey || 'adventurer',
      kind: customer?.AppearanceKind ?? 'Mob',
    };
  }

  ensureMobAppearance(id: CustomerId, hint: AppearanceHint): CustomerAppearance {
    const customer = this.customers.get(id);
    if (customer && !customer.AppearanceKey) {
      const { CustomerName: name } = customer;
      const appearanceKey = pickMobAppearance(id, hint, this.getMobArchetypes(), name, this.facesAround());
      this.setAppearance(id, { appearanceKey, kind: 'Mob' });
    }
    return this.getCustomerPresentation(id);
  }

  /** Of those alive; who was here last stands last. */
  private facesAround(): string[] {
    return [...this.customers.values()]
      .filter(({ CustomerId, AppearanceKind }) => AppearanceKind === 'Mob' && this.isAlive(CustomerId))
      .toSorted((a, b) => this.getLastVisit(a.CustomerId) - this.getLastVisit(b.CustomerId))
      .flatMap(({ AppearanceKey }) => AppearanceKey ?? []);
  }

  getMobArchetypes(): readonly MobArchetype[] {
    return this.appearanceDatabase.MobArchetypes;
  }

  private setAppearance(id: CustomerId, { appearanceKey, kind }: CustomerAppearance): void {
    const customer = this.customers.get(id);
    if (!customer) return;
    customer.AppearanceKey = appearanceKey;
    customer.AppearanceKind = kind;
  }

  // Who walks in.

  /** The next random visitor: an old customer, a unique newcomer, or somebody nobody knows. */
  generateCustomer(
    mayCome: UniqueArrivalFilter = () => true,
    excluded: ReadonlySet<CustomerId> = new Set(),
    redirect?: ReturnRedirect,
    pools = this.findReturning(excluded),
  ): CustomerId {
    const returning = drawReturningCustomer(pools, this.returningCustomerRate, redirect, this.rng);
    if (returning !== undefined) return returning;

    const unique = this.pickNewUniqueCustomer(mayCome);
    if (unique) return this.registerUniqueCustomer(unique);

    const id = this.nextAvailableMobId();
    const seed = this.rng.nextInt(this.getNames().length);
    const near = [...excluded].filter(this.isAlive).map((other) => this.getCustomerName(other));
    this.addCustomer(id, this.pickUnusedName(seed, [...near, ...this.getNamesAtTheDoor()]), 'Normal');
    return id;
  }

  /** To be asked once for several visitors: an old shop knows thousands. */
  findReturning(excluded: ReadonlySet<CustomerId>): ReturnPools {
    return findReturning(this.customers.values(), excluded);
  }

  pickNewUniqueCustomer(mayCome: UniqueArrivalFilter = () => true): UniqueCustomerDefinition | undefined {
    return drawNewUniqueCustomer(
      this.appearanceDatabase,
      (definition) => !this.customers.has(definition.CustomerID) && mayCome(definition),
      this.rng,
    );
  }

  /** Leaves the numbers of unique customers free, whether they have come yet or not. */
  nextAvailableMobId(): CustomerId {
    let id = this.nextCustomerId;
    while (this.customers.has(id) || this.getUniqueCustomerDefinition(id)) id++;
    this.nextCustomerId = id + 1;
    return id;
  }

  /** Decides which names and faces newcomers get. The others are people who have perhaps never been here. */
  setNewcomerRules(rules: {
    isAlive?: (id: CustomerId) => boolean;
    getLastVisit?: (id: CustomerId) => Turn;
    getLatelyDead?: () => ReadonlySet<CustomerId>;
    getOtherNames?: () => readonly string[];
    getNamesAtTheDoor?: () => readonly string[];
    laterNames?: readonly string[];
  }): void {
    Object.assign(this, rules);
  }

  /**
   * For a newcomer: a name that few of the living bear, and if possible none of those `near`. Names of the dead go round,
   * so that nobody is called like somebody who was buried lately. Whose sex is known gets a name to match.
   */
  pickUnusedName(seed: number, near: readonly string[] = [], isWoman?: boolean): string {
    const bearers = this.weighNames(near);
    return pickName(this.namesToGive(bearers, isWoman), seed, bearers) ?? '';
  }

  namesToGive(bearers: ReadonlyMap<string, number>, isWoman?: boolean): readonly string[] {
    const fits = (name: string) => isWoman === undefined || isWomansName(name) === isWoman;
    const names = this.getNames().filter(fits);
    const isCrowded = names.every((name) => (bearers.get(name) ?? 0) >= this.customers.size);
    const all = isCrowded ? [...names, ...this.laterNames.filter(fits)] : names;
    return all.length > 0 ? all : this.getNames();
  }

  /** The higher, the less fit for somebody new. */
  weighNames(near: readonly string[]): Map<string, number> {
    const weights = new Map<string, number>();
    const count = this.customers.size;
    const latelyDead = this.getLatelyDead();
    const avoid = (name: string, weight: number) => weights.set(name, (weights.get(name) ?? 0) + weight);
    for (const {
      CustomerId: id,
      CustomerName: name,
      VisitCount,
      TotalItemsBought,
    } of this.customers.values()) {
      // The news are about people whom the player knows, and who must not be mistaken for one another.
      const isKnown = TotalItemsBought > 0 || VisitCount > 1;
      const ofTheLiving = isKnown ? count * count : count;
      avoid(name, this.isAlive(id) || latelyDead.has(id) ? 1 + ofTheLiving : 1);
    }
    for (const name of this.getOtherNames()) avoid(name, count * count);
    for (const [name, bearers] of countNames(near)) avoid(name, bearers * Math.max(1, count ** 3));
    return weights;
  }

  private getNames(): readonly string[] {
    return this.namePool.length > 0 ? this.namePool : RANDOM_NAMES;
  }

  // Saving.

  toState(): CustomerSystemState {
    const { earlier, newest } = this.earlierCustomers.packEarlier(
      Array.from(this.customers.values(), (customer) => ({
        ...customer,
        CategoryPurchases: [...customer.CategoryPurchases],
        ItemPurchases: [...customer.ItemPurchases],
      })),
    );
    return {
      customers: [...newest],
      ...(earlier && { earlierCustomers: earlier }),
      nextCustomerId: this.nextCustomerId,
      silverThreshold: this.silverThreshold,
      goldThreshold: this.goldThreshold,
      platinumThreshold: this.platinumThreshold,
      vipSpendThreshold: this.vipSpendThreshold,
      regularVisitThreshold: this.regularVisitThreshold,
      returningCustomerRate: this.returningCustomerRate,
      namePool: [...this.namePool],
      appearanceDatabase: structuredClone(this.appearanceDatabase),
    };
  }

  loadState(state: CustomerSystemState): void {
    this.customers.clear();
    this.byName.clear();
    for (const saved of [...unpackRows<SavedCustomer>(state.earlierCustomers), ...state.customers]) {
      this.enter({
        ...saved,
        CategoryPurchases: new Map(saved.CategoryPurchases),
        ItemPurchases: new Map(saved.ItemPurchases),
      });
    }
    this.nextCustomerId = state.nextCustomerId;
    this.setLevelThresholds(state.silverThreshold, state.goldThreshold, state.platinumThreshold);
    this.setCustomerThresholds(state.vipSpendThreshold, state.regularVisitThreshold);
    this.returningCustomerRate = state.returningCustomerRate;
    this.namePool = (state.namePool ?? RANDOM_NAMES).filter(isNamed);
    this.appearanceDatabase = normalizeAppearanceDatabase(state.appearanceDatabase);
  }
}
