/*
 * Holds a record for each customer, keyed by id, and answers questions about level, status, taste
 * and look from those records. Visitors come from `generateCustomer`, which tries returning
 * customers, then unique newcomers, then makes up an ordinary one; the caller records visits and
 * purchases afterwards. The order of the customer map is part of the state, since it settles ties
 * and must survive a save. Rules about the living and about names come in through
 * `setNewcomerRules` and are not saved, so they have to be set for each new instance.
 */
import type {
  CustomerAppearanceDatabase,
  MobArchetype,
  UniqueCustomerDefinition,
} from '../../rules/database/records.ts';
import type { CustomerId, SwordId } from '../../rules/ids.ts';
import { clamp, intDiv } from '../../rules/numbers.ts';
import { HistoryPacker } from '../../rules/packed-history.ts';
import { type PackedHistory, unpackRows } from '../../rules/packed-rows.ts';
import { firstFree } from '../../rules/people/names.ts';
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
  /**
   * Goes up by one with each recorded purchase, whatever the price.
   */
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

/**
 * Maps become lists of pairs, because JSON would write a Map as an empty object. Pairs also keep
 * the order of first purchase, which decides the favourite.
 */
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
  /**
   * May be absent; loading then starts with no name at rest.
   */
  restingNames?: string[];
  appearanceDatabase: CustomerAppearanceDatabase;
}

export const RANDOM_NAMES: readonly string[] = [
  'アリク', 'ミレーユ', 'ガレス', 'ロザリー', 'ヴァイス', 'セレン', 'ドルク', 'イヴリン',
  'ザイード', 'ノエル', 'グレン', 'リーゼ', 'カイル', 'ファラ', 'ボルク', 'ティナ',
  'オズワルド', 'マグダ', 'レヴィン', 'シャル', 'バルト', 'ニーナ', 'ヘクター', 'ユフィ',
]; // biome-ignore format: a pool of names, not a list to read line by line

/** So many people die before a name is given again. */
const DEATHS_TO_REST = 12;

/**
 * Indexed by the result of `getCustomerLevel`, so the order has to run from 0 to 3.
 */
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
  private readonly earlierCustomers = new HistoryPacker<SavedCustomer>();
  /**
   * Where the search for a free number begins, not a promise that this number is free.
   */
  private nextCustomerId: CustomerId = 1;
  private namePool: readonly string[] = RANDOM_NAMES;
  /** For a shop so well known that somebody alive bears every name of the pool. */
  private laterNames: readonly string[] = [];
  private restingNames: readonly string[] = [];
  private appearanceDatabase = DEFAULT_CUSTOMER_APPEARANCE_DATABASE;
  private silverThreshold = 3000;
  private goldThreshold = 10000;
  private platinumThreshold = 30000;
  private vipSpendThreshold = 10000;
  private regularVisitThreshold = 10;
  private returningCustomerRate = 70;
  /**
   * Until rules are set, everybody counts as alive and no names are known from elsewhere.
   */
  private isAlive: (id: CustomerId) => boolean = () => true;
  private getOtherNames: () => readonly string[] = () => [];

  constructor(rng: Rng = new SystemRng()) {
    this.rng = rng;
  }

  /**
   * Starts an empty registry. Thresholds, the return rate and the newcomer rules stay as they
   * were. Blank names are dropped, and if none remains, `getNames` falls back to the built-in
   * pool.
   */
  initializeCRM(options: {
    names?: readonly string[];
    appearanceDatabase?: CustomerAppearanceDatabase;
  }): void {
    this.customers.clear();
    this.restingNames = [];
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
    // Leaves a known customer untouched, so registering somebody twice cannot wipe their history.
    if (this.customers.has(id)) return false;
    this.customers.set(id, {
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

  addNewCustomer(name: string, appearanceKey?: string): CustomerId {
    const id = this.nextAvailableMobId();
    if (!this.addCustomer(id, name, 'Normal')) return -1;
    if (appearanceKey) this.setAppearance(id, { appearanceKey, kind: 'Mob' });
    return id;
  }

  /**
   * An heir is a customer of their own, with a new id and empty totals. `startNextGeneration` is
   * the other way, which keeps the id.
   */
  addHeirCustomer(name: string, appearanceKey?: string): CustomerId {
    return this.addNewCustomer(name, appearanceKey);
  }

  registerUniqueCustomer(definition: UniqueCustomerDefinition): CustomerId {
    const { CustomerID: id, Name, CustomerType, AppearanceKey } = definition;
    // Does nothing for somebody already known, whose totals and name stay. The look is set again
    // either way. An empty type becomes 'Unique'.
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
    // The number counter does not go back, so the id is not handed to an ordinary newcomer. A
    // unique customer who is removed counts as not having come yet and can be drawn again.
    this.customers.delete(id);
  }

  /** The line goes on under the same id, as somebody whom the shop does not know yet. */
  startNextGeneration(id: CustomerId, name: string): void {
    const customer = this.customers.get(id);
    if (!customer) return;
    // Changed in place: type, look and position in the map stay, while all that counts towards
    // level, VIP status and taste begins at zero.
    customer.CustomerName = name;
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
    // A purchase does not count as a visit; that takes a separate `recordVisit`. Unknown ids are
    // ignored.
    customer.TotalSpent += amount;
    customer.TotalItemsBought++;
    addOneTo(customer.CategoryPurchases, category);
    addOneTo(customer.ItemPurchases, itemId);
  }

  // Questions.

  getCustomer(id: CustomerId): Readonly<CustomerRecord> | undefined {
    // The live record, not a copy: later visits and purchases show in it. Readonly is checked by
    // the compiler only and does not cover the maps inside.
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
    // Tested from the top down, with each threshold included, so the three have to rise. With the
    // default thresholds 12000 gives 2 and exactly 3000 gives 1.
    if (customer.TotalSpent >= this.platinumThreshold) return 3;
    if (customer.TotalSpent >= this.goldThreshold) return 2;
    return customer.TotalSpent >= this.silverThreshold ? 1 : 0;
  }

  getCustomerLevelName(id: CustomerId): CustomerLevelName {
    return LEVEL_NAMES[this.getCustomerLevel(id)];
  }

  /**
   * Measured against a threshold of its own, not against the level, so changing the level
   * thresholds leaves VIPs as they are.
   */
  isVIPCustomer(id: CustomerId): boolean {
    const customer = this.customers.get(id);
    return customer !== undefined && customer.TotalSpent >= this.vipSpendThreshold;
  }

  isRegularCustomer(id: CustomerId): boolean {
    const customer = this.customers.get(id);
    return customer !== undefined && customer.VisitCount >= this.regularVisitThreshold;
  }

  isNewCustomer(id: CustomerId): boolean {
    // True during the first visit only, and only once that visit has been recorded. At 0 visits
    // the answer is still false.
    return this.customers.get(id)?.VisitCount === 1;
  }

  getCustomerFavoriteCategory(id: CustomerId): string {
    let favorite = 'Unknown';
    let most = 0;
    for (const [category, count] of this.customers.get(id)?.CategoryPurchases ?? []) {
      // A tie does not replace the favourite, so among equals the category bought first wins.
      // Changing this to `<` would favour the last one.
      if (count <= most) continue;
      favorite = category;
      most = count;
    }
    return favorite;
  }

  likesCategory(id: CustomerId, category: string): boolean {
    const purchases = this.customers.get(id)?.CategoryPurchases;
    const count = purchases?.get(category);
    // Leaves early for a category never bought, so below this the total is at least 1 and can be
    // divided by.
    if (!purchases || !count) return false;
    let total = 0;
    for (const bought of purchases.values()) total += bought;
    // In whole percent: 3 of 10 is 30 and counts as liking, 2 of 7 is 28 and does not.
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
    // The upper bound does cut: a regular Platinum VIP reaches 50 + 30 + 15 + 10 = 105 and gets
    // 95.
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
    // Sorts a copy, so the map keeps its order. The sort is stable, and equal spenders stay in the
    // order they were added. A rank of 0 or beyond the last gives -1.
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
    // `||` also replaces an empty key, where `??` would let it through. Unknown ids get the same
    // default look.
    return {
      appearanceKey: customer?.AppearanceKey || 'adventurer',
      kind: customer?.AppearanceKind ?? 'Mob',
    };
  }

  ensureMobAppearance(id: CustomerId, hint: AppearanceHint): CustomerAppearance {
    const customer = this.customers.get(id);
    // Chosen once and then kept, so later hints change nothing. An unknown id is not added; it
    // only gets the default presentation.
    if (customer && !customer.AppearanceKey) {
      const appearanceKey = pickMobAppearance(id, hint, this.getMobArchetypes());
      this.setAppearance(id, { appearanceKey, kind: 'Mob' });
    }
    return this.getCustomerPresentation(id);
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
    // The order of these steps is also the order of the draws: moving one would give other
    // visitors for the same seed.
    const returning = drawReturningCustomer(pools, this.returningCustomerRate, redirect, this.rng);
    if (returning !== undefined) return returning;

    // Reached when nobody returns, whether by the roll or because there was nobody to return.
    const unique = this.pickNewUniqueCustomer(mayCome);
    if (unique) return this.registerUniqueCustomer(unique);

    const id = this.nextAvailableMobId();
    // The seed is drawn over the whole pool, taken names included, so the range of this roll does
    // not depend on who is already known.
    const seed = this.rng.nextInt(this.getNames().length);
    this.addCustomer(id, this.pickUnusedName(seed), 'Normal');
    // The visit is not counted here; that is left to `recordVisit`.
    return id;
  }

  /** To be asked once for several visitors: an old shop knows thousands. */
  findReturning(excluded: ReadonlySet<CustomerId>): ReturnPools {
    return findReturning(this.customers.values(), excluded);
  }

  /**
   * Draws without registering, so the same person can be drawn again until
   * `registerUniqueCustomer` is called. `mayCome` is asked only about those not in the registry.
   */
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
    // With unique customers 1 and 1001 and a counter at 1, this gives 2 and sets the counter to 3.
    // A number is used up by asking, even if no customer is added under it.
    while (this.customers.has(id) || this.getUniqueCustomerDefinition(id)) id++;
    this.nextCustomerId = id + 1;
    return id;
  }

  /** Decides which names newcomers get. The others are people who have perhaps never been here. */
  setNewcomerRules(rules: {
    isAlive?: (id: CustomerId) => boolean;
    getOtherNames?: () => readonly string[];
    laterNames?: readonly string[];
  }): void {
    // Writes straight into the private fields, so the names in `rules` have to match theirs;
    // renaming a field means renaming it here as well. Rules left out keep their earlier value.
    Object.assign(this, rules);
  }

  /** Nobody who comes soon after the dead is called the same. */
  layNameToRest(name: string): void {
    // Keeps the latest names only: the thirteenth pushes out the first. A new array is made each
    // time, so a list taken over from a loaded state is not altered.
    this.restingNames = [...this.restingNames, name].slice(-DEATHS_TO_REST);
  }

  /**
   * A name that nobody ever bore, or at least nobody alive. When there is none, two of the living share one rather
   * than wake a name that rests. Whose sex is known gets one to match.
   */
  pickUnusedName(seed: number, isWoman?: boolean): string {
    // Without a known sex every name fits, and neither list is narrowed.
    const fits = (name: string) => isWoman === undefined || isWomansName(name) === isWoman;
    const names = this.getNames().filter(fits);
    const laterNames = this.laterNames.filter(fits);
    // Names from elsewhere and resting names are barred for the first two attempts alike. Of the
    // registry's customers, the dead bar their name only in `everybody`.
    const living = new Set([...this.getOtherNames(), ...this.restingNames]);
    const everybody = new Set(living);
    for (const { CustomerId, CustomerName } of this.customers.values()) {
      everybody.add(CustomerName);
      if (this.isAlive(CustomerId)) living.add(CustomerName);
    }
    // Tries the whole pool before the later names, at each level of strictness.
    const pick = (taken: ReadonlySet<string>) =>
      firstFree(names, seed, taken) ?? firstFree(laterNames, seed, taken);
    // From strict to lenient: borne by nobody, then by nobody alive, then merely not resting. The
    // last resort ignores both sex and rest; it exists because `getNames` does not return an empty
    // list.
    return pick(everybody) ?? pick(living) ?? pick(new Set(this.restingNames)) ?? this.getNames()[0]!;
  }

  private getNames(): readonly string[] {
    return this.namePool.length > 0 ? this.namePool : RANDOM_NAMES;
  }

  // Saving.

  toState(): CustomerSystemState {
    // Records are copied and handed over in map order. What is packed as earlier has to stand
    // before the rest when read back.
    const { earlier, newest } = this.earlierCustomers.packEarlier(
      Array.from(this.customers.values(), (customer) => ({
        ...customer,
        CategoryPurchases: [...customer.CategoryPurchases],
        ItemPurchases: [...customer.ItemPurchases],
      })),
    );
    // Lists are copied and the appearance database is cloned, so the state does not change with
    // the running game. `earlierCustomers` is left out entirely when nothing was packed.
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
      restingNames: [...this.restingNames],
      appearanceDatabase: structuredClone(this.appearanceDatabase),
    };
  }

  /**
   * Replaces records, counter, thresholds, rate and names, but keeps the dice and the newcomer
   * rules of this instance.
   */
  loadState(state: CustomerSystemState): void {
    this.customers.clear();
    // Earlier customers go in first, which restores the insertion order that ties and reports rely
    // on.
    for (const saved of [...unpackRows<SavedCustomer>(state.earlierCustomers), ...state.customers]) {
      this.customers.set(saved.CustomerId, {
        ...saved,
        CategoryPurchases: new Map(saved.CategoryPurchases),
        ItemPurchases: new Map(saved.ItemPurchases),
      });
    }
    this.nextCustomerId = state.nextCustomerId;
    this.setLevelThresholds(state.silverThreshold, state.goldThreshold, state.platinumThreshold);
    this.setCustomerThresholds(state.vipSpendThreshold, state.regularVisitThreshold);
    this.returningCustomerRate = state.returningCustomerRate;
    // A state without a pool gets the built-in names, and blank ones are dropped just as at the
    // start.
    this.namePool = (state.namePool ?? RANDOM_NAMES).filter(isNamed);
    this.restingNames = state.restingNames ?? [];
    this.appearanceDatabase = normalizeAppearanceDatabase(state.appearanceDatabase);
  }
}
