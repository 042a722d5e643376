/*
 * Keeps the record of each forged sword and tracks where it is: in stock, sold, equipped or
 * consumed. Records live in one map by id, and an index of sets by status points to the same
 * objects, so a change of place goes through one method that updates both. Public moves look the
 * sword up, check its status, then either move it or return false with a message in `lastError`. A
 * separate, limited history keeps the values from the day of making. For saving, swords that may
 * still change are written plainly and the others are packed; loading rebuilds map and index from
 * both.
 */
import type { AdventurerId, RecipeId, SwordId, Turn } from '../../rules/ids.ts';
import { intDiv } from '../../rules/numbers.ts';
import { HistoryPacker } from '../../rules/packed-history.ts';
import { type PackedHistory, type PackedRows, packRows, unpackRows } from '../../rules/packed-rows.ts';
import type { ChronicleEntry, Sword, SwordStatus } from './sword.ts';

/**
 * What the forge knows about a new sword. Without a category or rarity the record gets empty text,
 * and without `appraised` it counts as not appraised. The last two fields are left off the record
 * when they are not given.
 */
export interface SwordRegistration {
  recipeId: RecipeId;
  swordName: string;
  quality: number;
  qualityRank: string;
  basePrice: number;
  finalPrice: number;
  currentDay: Turn;
  crafterSkill: number;
  category?: string;
  rarity?: string;
  materialGrade: number;
  appraised?: boolean;
  fixedUniqueSkill?: string;
  appearanceKey?: string;
}

/** What a sword was on the day it was made. Never updated. */
export interface CraftingHistoryEntry {
  SwordID: SwordId;
  RecipeID: RecipeId;
  SwordName: string;
  Quality: number;
  CraftedDay: Turn;
  FinalPrice: number;
}

export interface CraftingStatistics {
  TotalCrafted: number;
  TotalSold: number;
  InStock: number;
  Equipped: number;
  AverageQuality: number;
  HighestQuality: number;
  TotalRevenue: number;
}

export interface CraftingSystemState {
  /** Saves from before packing list every sword here. */
  craftedSwords: Sword[];
  /** Swords that are gone for good: most of what a long game has made. */
  closedSwords?: PackedHistory;
  craftingHistory: PackedRows | CraftingHistoryEntry[];
  nextSwordID: SwordId;
  maxHistoryCount: number;
}

const INITIAL_HISTORY_COUNT = 1000;
/**
 * A lower limit asked of `setMaxHistoryCount` is raised to this.
 */
const SMALLEST_HISTORY_COUNT = 100;

/**
 * Ids are handed out in rising order, so sorting by id restores the order of registration.
 */
const byId = (a: Sword, b: Sword) => a.SwordID - b.SwordID;

function emptyStatusIndex(): Record<SwordStatus, Set<Sword>> {
  return { InStock: new Set(), Sold: new Set(), Equipped: new Set(), Consumed: new Set() };
}

/**
 * Every sword the smith has ever made. It hands out its own records, and others change most of their fields in
 * place; but `Status` and `EquippedAdventurerID` are changed here alone, because the index follows them.
 */
export class CraftingSystem {
  private readonly swords = new Map<SwordId, Sword>();
  private readonly closedSwords = new HistoryPacker<Sword>();
  /**
   * Each stored sword stands in exactly one set, the one that its `Status` names. Counts and stock
   * lists are read from here without a walk through the whole map.
   */
  private byStatus = emptyStatusIndex();
  private craftingHistory: CraftingHistoryEntry[] = [];
  private nextSwordID: SwordId = 1;
  private maxHistoryCount = INITIAL_HISTORY_COUNT;
  private lastError = '';
  private leftStockListener: ((swordId: SwordId) => void) | undefined;

  /** Told of every sword that leaves the stock, whatever the reason. */
  setLeftStockListener(listener: ((swordId: SwordId) => void) | undefined): void {
    this.leftStockListener = listener;
  }

  /**
   * The id is taken from the counter before the counter moves on, so the first sword is 1 and the
   * second 2. A new sword starts in stock, carried by nobody.
   */
  registerCraftedSword(input: SwordRegistration): SwordId {
    this.lastError = '';
    const sword: Sword = {
      SwordID: this.nextSwordID,
      RecipeID: input.recipeId,
      SwordName: input.swordName,
      Quality: input.quality,
      QualityRank: input.qualityRank,
      BasePrice: input.basePrice,
      FinalPrice: input.finalPrice,
      CraftedDay: input.currentDay,
      CrafterSkillLevel: input.crafterSkill,
      Status: 'InStock',
      EquippedAdventurerID: 0,
      Category: input.category ?? '',
      Rarity: input.rarity ?? '',
      MaterialGrade: input.materialGrade,
      Appraised: input.appraised ?? false,
      InheritanceCount: 0,
      InheritedSkills: [],
      Title: '',
      Chronicle: [],
      BonusErosion: 0,
      MaterialCost: 0,
    };
    if (input.fixedUniqueSkill !== undefined) sword.FixedUniqueSkill = input.fixedUniqueSkill;
    if (input.appearanceKey !== undefined) sword.AppearanceKey = input.appearanceKey;
    this.nextSwordID += 1;
    this.store(sword);
    const { SwordID, RecipeID, SwordName, Quality, CraftedDay, FinalPrice } = sword;
    // Copies the values instead of keeping the record, so later growth or a new name does not
    // alter the history.
    this.craftingHistory.push({ SwordID, RecipeID, SwordName, Quality, CraftedDay, FinalPrice });
    this.trimHistory();
    return sword.SwordID;
  }

  getSword(id: SwordId): Sword | null {
    return this.swords.get(id) ?? null;
  }

  /** In order of registration, like every list of swords here. */
  getAllSwords(): Sword[] {
    return [...this.swords.values()];
  }

  getSwordsInStock(): Sword[] {
    // A set keeps the order of entry, and a sword that returns goes to its end: sell 1 out of 1,
    // 2, 3 and take it back, and the set reads 2, 3, 1 until it is sorted.
    return [...this.byStatus.InStock].sort(byId);
  }

  getSwordsByCategory(category: string): Sword[] {
    return this.getSwordsInStock().filter((sword) => sword.Category === category);
  }

  getSwordsByRarity(rarity: string): Sword[] {
    return this.getSwordsInStock().filter((sword) => sword.Rarity === rarity);
  }

  getSwordsByQualityRange(lowest: number, highest: number): Sword[] {
    // Both ends belong to the range; 50 to 50 finds swords of exactly 50.
    return this.getSwordsInStock().filter((sword) => lowest <= sword.Quality && sword.Quality <= highest);
  }

  markAsSold(id: SwordId): boolean {
    return this.takeFromStock(id, 'Sold');
  }

  /** For swords melted down at the forge. */
  markAsConsumed(id: SwordId): boolean {
    return this.takeFromStock(id, 'Consumed');
  }

  /**
   * Nothing limits an adventurer to one sword, which is why `getEquippedSword` has to choose.
   */
  equipToAdventurer(id: SwordId, adventurerId: AdventurerId): boolean {
    return this.takeFromStock(id, 'Equipped', adventurerId);
  }

  unequipSword(id: SwordId): boolean {
    const sword = this.find(id);
    if (!sword) return false;
    if (sword.Status !== 'Equipped') {
      return this.fail(`魔剣は装備中ではありません（現在: ${sword.Status}）`);
    }
    // Leaving out the adventurer sets the carrier back to 0. Unlike a return from the world, this
    // adds no generation.
    this.setStatus(sword, 'InStock');
    return true;
  }

  /**
   * A blade comes back from the world one generation older. One that grew must be appraised again. Growth ends at
   * quality 100, but never takes away what the master forge gave.
   */
  returnSwordToStock(id: SwordId, growth = 0): boolean {
    const sword = this.find(id);
    if (!sword) return false;
    if (sword.Status === 'InStock') return this.fail('魔剣は既に在庫中です');
    this.setStatus(sword, 'InStock');
    sword.InheritanceCount += 1;
    if (growth > 0) {
      // The inner limit stops growth at 100 and the outer one prevents a loss: 95 + 10 becomes
      // 100, while 120 + 5 is first cut to 100 and then stays 120.
      sword.Quality = Math.max(sword.Quality, Math.min(100, sword.Quality + growth));
      sword.Appraised = false;
      delete sword.AppraisalResult;
    }
    return true;
  }

  applyInheritance(id: SwordId, count: number, skills: readonly string[]): boolean {
    const sword = this.find(id);
    if (!sword) return false;
    // Takes the higher of the two and does not add them: 3 and 2 give 3.
    sword.InheritanceCount = Math.max(sword.InheritanceCount, count);
    const named = skills.filter((skill) => skill !== '');
    // The set drops repeats and keeps first appearances in order, so known skills stay in front of
    // new ones.
    sword.InheritedSkills = [...new Set([...sword.InheritedSkills, ...named])];
    return true;
  }

  addChronicle(id: SwordId, entry: ChronicleEntry): boolean {
    const sword = this.find(id);
    // Stores the very entry it was given. For an unknown id nothing is added, and `find` has left
    // the message.
    sword?.Chronicle.push(entry);
    return sword !== null;
  }

  setTitle(id: SwordId, title: string): boolean {
    const sword = this.find(id);
    if (sword) sword.Title = title;
    return sword !== null;
  }

  /** The oldest of the swords that this adventurer carries. */
  getEquippedSword(adventurerId: AdventurerId): Sword | null {
    let carried: Sword | null = null;
    for (const sword of this.byStatus.Equipped) {
      if (sword.EquippedAdventurerID !== adventurerId) continue;
      // The set follows the order of equipping, so the lowest id has to be searched for.
      if (!carried || sword.SwordID < carried.SwordID) carried = sword;
    }
    return carried;
  }

  getStockCount(): number {
    return this.countByStatus('InStock');
  }

  getTotalCraftedCount(): number {
    return this.swords.size;
  }

  countByStatus(status: SwordStatus): number {
    return this.byStatus[status].size;
  }

  getCraftedCountByRecipe(recipeId: RecipeId): number {
    // Counts swords in any state, also those sold or melted down.
    return this.getAllSwords().filter((sword) => sword.RecipeID === recipeId).length;
  }

  /**
   * Average and highest quality cover all swords on record, whatever their state. Revenue adds up
   * the swords that are sold at this moment, so one that returns to stock drops out of the sum. An
   * empty registry gives 0 for the average instead of dividing by 0.
   */
  getStatistics(): CraftingStatistics {
    let qualitySum = 0;
    let highest = 0;
    for (const sword of this.swords.values()) {
      qualitySum += sword.Quality;
      highest = Math.max(highest, sword.Quality);
    }
    let revenue = 0;
    for (const sword of this.byStatus.Sold) revenue += sword.FinalPrice;
    return {
      TotalCrafted: this.swords.size,
      TotalSold: this.countByStatus('Sold'),
      InStock: this.countByStatus('InStock'),
      Equipped: this.countByStatus('Equipped'),
      AverageQuality: this.swords.size === 0 ? 0 : intDiv(qualitySum, this.swords.size),
      HighestQuality: highest,
      TotalRevenue: revenue,
    };
  }

  /** The latest entries, oldest first. */
  getCraftingHistory(count = 50): CraftingHistoryEntry[] {
    // Zero needs its own case, because `slice(-0)` would return the whole history.
    return count <= 0 ? [] : this.craftingHistory.slice(-count);
  }

  getTopQualitySwords(count = 10): Sword[] {
    // Sorts a fresh array, so the map keeps its order. Swords of equal quality stay oldest first,
    // and a negative count gives an empty list.
    return this.getAllSwords()
      .sort((a, b) => b.Quality - a.Quality)
      .slice(0, Math.max(0, count));
  }

  setMaxHistoryCount(count: number): void {
    this.maxHistoryCount = Math.max(SMALLEST_HISTORY_COUNT, count);
    this.trimHistory();
  }

  /**
   * Numbering starts at 1 again. The history limit and the listener stay as they were.
   */
  clearAll(): void {
    this.swords.clear();
    this.byStatus = emptyStatusIndex();
    this.craftingHistory = [];
    this.nextSwordID = 1;
  }

  /**
   * Read it right after a refusal. A move that succeeds does not clear an older message;
   * registering a sword does.
   */
  getLastError(): string {
    return this.lastError;
  }

  clearLastError(): void {
    this.lastError = '';
  }

  getStatisticsInfo(): string {
    const statistics = this.getStatistics();
    return [
      '=== クラフト統計 ===',
      `総制作数: ${statistics.TotalCrafted}`,
      `在庫: ${statistics.InStock}本`,
      `販売済: ${statistics.TotalSold}本`,
      `装備中: ${statistics.Equipped}本`,
      `平均品質: ${statistics.AverageQuality}`,
      `最高品質: ${statistics.HighestQuality}`,
      `総売上: ${statistics.TotalRevenue}G`,
    ].join('\n');
  }

  /** The registry cannot see who lives: `hasLivingOwner` tells which sold swords may still change. */
  toState(hasLivingOwner: (swordId: SwordId) => boolean = () => false): CraftingSystemState {
    const open: Sword[] = [];
    const closed: Sword[] = [];
    // Swords in stock or equipped stay plain. A sold or consumed one stays plain only if its owner
    // lives. Plain rows are the live records themselves, so the state should be written out before
    // play goes on.
    for (const sword of this.swords.values()) {
      const isOpen =
        sword.Status === 'InStock' || sword.Status === 'Equipped' || hasLivingOwner(sword.SwordID);
      (isOpen ? open : closed).push(sword);
    }
    return {
      craftedSwords: open,
      closedSwords: this.closedSwords.pack(closed, ({ SwordID }) => SwordID),
      craftingHistory: packRows(this.craftingHistory),
      nextSwordID: this.nextSwordID,
      maxHistoryCount: this.maxHistoryCount,
    };
  }

  /** Takes copies: a state that was loaded twice must not tie two games together. */
  loadState(state: CraftingSystemState): void {
    this.swords.clear();
    this.byStatus = emptyStatusIndex();
    // Storing each copy fills the map in order of id and puts the sword into the set of its saved
    // status. The listener hears nothing of this.
    for (const sword of savedSwords(state)) this.store(copySword(sword));
    this.craftingHistory = unpackRows<CraftingHistoryEntry>(state.craftingHistory);
    this.nextSwordID = state.nextSwordID;
    this.maxHistoryCount = state.maxHistoryCount;
  }

  private find(id: SwordId): Sword | null {
    const sword = this.swords.get(id) ?? null;
    if (!sword) this.lastError = `SwordID ${id} が見つかりません`;
    return sword;
  }

  private fail(message: string): false {
    this.lastError = message;
    return false;
  }

  private store(sword: Sword): void {
    this.swords.set(sword.SwordID, sword);
    this.byStatus[sword.Status].add(sword);
  }

  private setStatus(sword: Sword, status: SwordStatus, adventurerId: AdventurerId = 0): void {
    // Must come before the new status is written, because the old one tells which set to leave. In
    // the other order the sword would stay in two sets.
    this.byStatus[sword.Status].delete(sword);
    sword.Status = status;
    sword.EquippedAdventurerID = adventurerId;
    this.byStatus[status].add(sword);
  }

  /**
   * The one way out of stock for sales, melting and equipping. An unknown id or any other status
   * is refused before anything changes.
   */
  private takeFromStock(id: SwordId, status: SwordStatus, adventurerId?: AdventurerId): boolean {
    const sword = this.find(id);
    if (!sword) return false;
    if (sword.Status !== 'InStock') {
      return this.fail(`魔剣は在庫中ではありません（現在: ${sword.Status}）`);
    }
    this.setStatus(sword, status, adventurerId);
    // Called after the move, so a listener that looks the sword up finds its new status.
    this.leftStockListener?.(id);
    return true;
  }

  private trimHistory(): void {
    const excess = this.craftingHistory.length - this.maxHistoryCount;
    // The oldest entries stand in front: 101 entries under a limit of 100 lose the first one.
    if (excess > 0) this.craftingHistory.splice(0, excess);
  }
}

/** Every sword of a saved registry as a plain row, in order of registration. */
export function savedSwords(state: Pick<CraftingSystemState, 'craftedSwords' | 'closedSwords'>): Sword[] {
  // The two parts interleave: plain 1, 4 and packed 2, 3 become 1, 2, 3, 4.
  return [...state.craftedSwords, ...unpackRows<Sword>(state.closedSwords)].sort(byId);
}

function copySword(sword: Sword): Sword {
  // The spread copies just the top level, so the lists are copied on their own; otherwise a new
  // chronicle entry would also show up in the loaded state.
  const copy = {
    ...sword,
    // Older saves lack some of these.
    InheritedSkills: [...(sword.InheritedSkills ?? [])],
    Chronicle: [...(sword.Chronicle ?? [])],
    BonusErosion: sword.BonusErosion ?? 0,
  };
  if (sword.AppraisalResult) copy.AppraisalResult = { ...sword.AppraisalResult };
  return copy;
}
