/*
 * Keeps the records of all materials and the stock of units, held as a quantity for each quality
 * of each material. Incoming units are checked against the master, clamped to quality 1 to 100 and
 * added to a stack, after which a listener is told. Crafts first pick units without touching the
 * stock and remove them only when the whole request is covered; previews and multi-line plans use
 * the same picking, so they agree with the real craft. Failing operations return false or an empty
 * result and leave their reason in a shared last error, so read it before the next call that
 * resets it.
 */
import type { MaterialRecord } from '../../rules/database/records.ts';
import type { MaterialId } from '../../rules/ids.ts';
import { clamp, intDiv } from '../../rules/numbers.ts';

const INITIAL_CAPACITY = 60;
const DEFAULT_STACK_SIZE = 99;

/** Units of one material at one quality. They never merge with units of another quality. */
export interface MaterialStack {
  MaterialID: MaterialId;
  Quantity: number;
  /** 1 to 100. */
  Quality: number;
}

/** One line of a craft: so many units of a material, none below the quality floor. */
export interface MaterialDemand {
  /**
   * Several demands may name the same material; `planCraft` keeps their units apart.
   */
  MaterialID: MaterialId;
  Quantity: number;
  MinQuality?: number;
}

export interface ConsumedUnits {
  ok: boolean;
  /** Mean quality of the units taken, truncated. */
  avgQuality: number;
  /**
   * Carries the quality of each part, so the units can be handed back through `returnMaterial`
   * unchanged.
   */
  taken: MaterialStack[];
}

export interface MaterialManagerState {
  materials: MaterialRecord[];
  inventory: MaterialStack[];
  initialized: boolean;
  /**
   * When absent, `loadState` leaves the current capacity as it is.
   */
  capacity?: number;
}

export type MaterialReceivedListener = (materialId: MaterialId, quantity: number, quality: number) => void;

/**
 * Quality to quantity. `planCraft` uses the same shape for units already promised.
 */
type Stacks = Map<number, number>;

/**
 * The material master and the store. Capacity counts stacks, not units, so a full store still takes units of a
 * quality that it already holds.
 */
export class MaterialManager {
  private readonly materialMaster = new Map<MaterialId, MaterialRecord>();
  /**
   * `take` drops a material along with its last stack, and some checks read a missing key as
   * nothing in stock.
   */
  private readonly inventory = new Map<MaterialId, Stacks>();
  private capacity = INITIAL_CAPACITY;
  private initialized = false;
  private lastError = '';
  private receivedListener: MaterialReceivedListener | undefined;

  loadMaterialsFromJson(source: string | { readonly Materials: readonly MaterialRecord[] }): boolean {
    this.lastError = '';
    let data: { Materials?: (MaterialRecord | null)[] } | null;
    try {
      // An object is also sent through JSON, so the records kept are copies and filling in
      // `StackSize` below does not change the caller's data.
      data = JSON.parse(typeof source === 'string' ? source : JSON.stringify(source));
    } catch (error) {
      return this.fail(`JSON読み込みエラー: ${(error as Error).message}`);
    }
    // The master is cleared only after this check, so a bad source leaves the old one in place.
    // The inventory is not touched by a reload.
    if (!data?.Materials) return this.fail('JSONのパースに失敗しました');
    this.materialMaster.clear();
    for (const material of data.Materials) {
      if (!material) continue;
      material.StackSize ??= DEFAULT_STACK_SIZE;
      // When an ID occurs twice, the later record wins.
      this.materialMaster.set(material.MaterialID, material);
    }
    this.initialized = true;
    return true;
  }

  getMaterialData(id: MaterialId): MaterialRecord | null {
    return this.materialMaster.get(id) ?? null;
  }

  getMaterialName(id: MaterialId): string {
    return this.materialMaster.get(id)?.MaterialName ?? `不明な材料(ID:${id})`;
  }

  getAllMaterials(): MaterialRecord[] {
    return [...this.materialMaster.values()];
  }

  getMaterialsByCategory(category: string): MaterialRecord[] {
    // An empty category matches nothing, rather than the records whose category is empty.
    return this.getAllMaterials().filter((material) => category && material.Category === category);
  }

  getMaterialsByRarity(rarity: string): MaterialRecord[] {
    return this.getAllMaterials().filter((material) => rarity && material.Rarity === rarity);
  }

  getMaterialsBySource(source: string): MaterialRecord[] {
    // Records marked "Both" match whichever source is asked for, except an empty one.
    return this.getAllMaterials().filter(
      (material) => source && (material.Source === source || material.Source === 'Both'),
    );
  }

  getAllCategories(): string[] {
    const categories = new Set<string>(this.getAllMaterials().map((material) => material.Category));
    categories.delete('');
    return [...categories].sort();
  }

  clearMaterialMaster(): void {
    this.materialMaster.clear();
    this.initialized = false;
  }

  setCapacity(capacity: number): void {
    // Lowering the capacity below the slots in use discards nothing. New stacks are refused until
    // enough slots are free.
    this.capacity = Math.max(1, capacity);
  }

  getCapacity(): number {
    return this.capacity;
  }

  getUsedStackSlots(): number {
    let used = 0;
    for (const stacks of this.inventory.values()) used += stacks.size;
    return used;
  }

  hasStackSpace(): boolean {
    return this.getUsedStackSlots() < this.capacity;
  }

  /**
   * Applies the same conditions as `addMaterial`, but leaves the last error alone, so it can be
   * asked without wiping a message.
   */
  canAddMaterial(id: MaterialId, quantity: number, quality: number): boolean {
    return this.materialMaster.has(id) && quantity > 0 && this.hasRoomFor(id, clamp(quality, 1, 100));
  }

  addMaterial(id: MaterialId, quantity: number, quality: number): boolean {
    if (!this.checkIncoming(id, quantity)) return false;
    // Clamp before looking for room: quality 130 is held as 100 and must find the existing stack
    // at 100.
    const heldQuality = clamp(quality, 1, 100);
    if (!this.hasRoomFor(id, heldQuality)) {
      return this.fail(`在庫が一杯です（容量 ${this.capacity} 枠）。整理してから追加してください`);
    }
    this.receive(id, quantity, heldQuality);
    return true;
  }

  /** Puts units back that the store had given out. They are the smith's own, so a full store takes them too. */
  returnMaterial(id: MaterialId, quantity: number, quality: number): boolean {
    if (!this.checkIncoming(id, quantity)) return false;
    // Skips `hasRoomFor`, so the slots in use may rise above the capacity. The listener hears of
    // returned units as well.
    this.receive(id, quantity, clamp(quality, 1, 100));
    return true;
  }

  /** Takes the poorest units that meet the floor, all of them or none: the best are kept for last. */
  consumeForCraft(id: MaterialId, quantity: number, minQuality = 0): ConsumedUnits {
    this.lastError = '';
    const taken = this.pickUnits(id, quantity, minQuality);
    if (!taken) {
      // Counts only units that meet the floor, so the message can report a shortage while poorer
      // units are still in stock.
      const within = this.countUnits(id, minQuality);
      this.lastError = this.inventory.has(id)
        ? `在庫不足: ${this.getMaterialName(id)} (必要:${quantity} / 条件内在庫:${within})`
        : `MaterialID ${id} は在庫にありません`;
      return { ok: false, avgQuality: 0, taken: [] };
    }
    // Stock is removed only now that the whole request is known to be covered; this is what makes
    // it all or nothing.
    for (const stack of taken) this.take(stack);
    return { ok: true, avgQuality: averageQuality(taken), taken };
  }

  consumeMaterial(id: MaterialId, quantity: number): boolean {
    return this.consumeForCraft(id, quantity).ok;
  }

  consumeExactStack(id: MaterialId, quality: number, quantity: number): boolean {
    this.lastError = '';
    // The quality must be a whole number within range because it is used as the exact key of a
    // stack; it is neither clamped nor rounded here.
    const wellFormed =
      Number.isSafeInteger(quantity) &&
      quantity > 0 &&
      Number.isInteger(quality) &&
      quality >= 1 &&
      quality <= 100;
    if (!wellFormed) return this.fail('品質は1〜100、個数は1以上の整数で指定する。');
    if ((this.inventory.get(id)?.get(quality) ?? 0) < quantity) {
      return this.fail('指定した品質の在庫が足りない。素材棚で選び直そう。');
    }
    this.take({ MaterialID: id, Quality: quality, Quantity: quantity });
    return true;
  }

  /** The average that `consumeForCraft` would give, or null when it would fail. */
  peekCraftQuality(id: MaterialId, quantity: number, minQuality = 0): number | null {
    const taken = this.pickUnits(id, quantity, minQuality);
    // An empty pick is still truthy, so a request for zero units gives 0 and only a shortage gives
    // null.
    return taken && averageQuality(taken);
  }

  /**
   * What `consumeForCraft` would give for each line, one after the other. Two lines may name one material, so
   * checking them one by one would count the same units twice.
   */
  planCraft(demands: readonly MaterialDemand[]): ConsumedUnits[] {
    const reserved = new Map<MaterialId, Stacks>();
    return demands.map(({ MaterialID: id, Quantity: quantity, MinQuality: minQuality = 0 }) => {
      // What earlier lines have claimed of this material, by quality. The inventory itself stays
      // unchanged.
      const stacks = reserved.get(id) ?? new Map<number, number>();
      const taken = this.pickUnits(id, quantity, minQuality, stacks);
      // A line that fails reserves nothing, so later lines can still claim those units.
      if (!taken) return { ok: false, avgQuality: 0, taken: [] };
      // With 3 units at 40, a first line for 2 records 40 → 2, and the next line finds only one of
      // them free.
      for (const stack of taken) stacks.set(stack.Quality, (stacks.get(stack.Quality) ?? 0) + stack.Quantity);
      reserved.set(id, stacks);
      return { ok: true, avgQuality: averageQuality(taken), taken };
    });
  }

  /** The first line that the store cannot serve after the lines before it; null when it can serve them all. */
  findShortfall<Demand extends MaterialDemand>(demands: readonly Demand[]): Demand | null {
    const plan = this.planCraft(demands);
    // The plan has one entry for each demand in the same order, so the index fits both.
    return demands.find((_, line) => !plan[line]!.ok) ?? null;
  }

  setReceivedListener(listener: MaterialReceivedListener | undefined): void {
    this.receivedListener = listener;
  }

  getMaterialQuantity(id: MaterialId): number {
    return this.countUnits(id, 0);
  }

  /** Mean quality of all units held, truncated; 0 when there are none. */
  getMaterialQuality(id: MaterialId): number {
    return averageQuality(this.stacksOf(id));
  }

  getBestQuality(id: MaterialId): number {
    // The leading 0 is the answer when nothing is held; without it, `Math.max` of no values would
    // be -Infinity.
    return Math.max(0, ...(this.inventory.get(id)?.keys() ?? []));
  }

  hasEnoughMaterial(id: MaterialId, quantity: number, minQuality = 0): boolean {
    // A material with no stacks is never enough, even for a quantity of 0, whereas
    // `consumeForCraft` accepts that request.
    return this.inventory.has(id) && this.countUnits(id, minQuality) >= quantity;
  }

  /** Best quality first. */
  getMaterialStacks(id: MaterialId): { Quality: number; Quantity: number }[] {
    return this.stacksOf(id)
      .map(({ Quality, Quantity }) => ({ Quality, Quantity }))
      .sort((a, b) => b.Quality - a.Quality);
  }

  /** One total for each material held, in the order they were first stocked. */
  getInventoryItems(): MaterialStack[] {
    return [...this.inventory.keys()].map((id) => ({
      MaterialID: id,
      Quantity: this.getMaterialQuantity(id),
      Quality: this.getMaterialQuality(id),
    }));
  }

  getInventoryStacks(): MaterialStack[] {
    return [...this.inventory.keys()].flatMap((id) => this.stacksOf(id));
  }

  getInventoryInfo(): string {
    if (this.inventory.size === 0) return '在庫は空です';
    // Added up inside the `map` below, so the lines must be built before the footer reads it.
    let totalValue = 0;
    const lines = [...this.inventory.keys()]
      .sort((a, b) => a - b)
      .map((id) => {
        const material = this.materialMaster.get(id);
        const quantity = this.getMaterialQuantity(id);
        const stacks = this.getMaterialStacks(id).map((stack) => `品質${stack.Quality}×${stack.Quantity}`);
        const line = `- ${material?.MaterialName ?? `ID:${id}`}: ${quantity}個 [${stacks.join(', ')}]`;
        // Stock whose material has left the master is still listed, under its ID, but adds nothing
        // to the total value.
        if (!material) return line;
        totalValue += material.BasePrice * quantity;
        return `${line} [${material.BasePrice * quantity}G相当]`;
      });
    return [
      '=== 材料在庫 ===',
      ...lines,
      '',
      `使用スタック枠: ${this.getUsedStackSlots()}/${this.capacity}`,
      `総在庫価値: ${totalValue}G`,
    ].join('\n');
  }

  clearInventory(): void {
    this.inventory.clear();
  }

  clearAll(): void {
    this.clearInventory();
    this.clearMaterialMaster();
  }

  isInitialized(): boolean {
    return this.initialized;
  }

  getLastError(): string {
    return this.lastError;
  }

  clearLastError(): void {
    this.lastError = '';
  }

  toState(): MaterialManagerState {
    // The material records are the live ones, not copies, while the stacks are newly built
    // objects.
    return {
      materials: this.getAllMaterials(),
      inventory: this.getInventoryStacks(),
      initialized: this.initialized,
      capacity: this.capacity,
    };
  }

  loadState(state: MaterialManagerState): void {
    this.materialMaster.clear();
    // The master has to be filled before the inventory, since stacks are checked against it.
    for (const material of state.materials) this.materialMaster.set(material.MaterialID, material);
    this.inventory.clear();
    for (const stack of state.inventory) {
      if (!this.materialMaster.has(stack.MaterialID)) continue;
      // Goes straight to `stock`: saved units may exceed the capacity and must not be announced as
      // received. Saved stacks that clamp to one quality are added together.
      this.stock(stack.MaterialID, stack.Quantity, clamp(stack.Quality, 1, 100));
    }
    this.initialized = state.initialized;
    if (state.capacity !== undefined) this.setCapacity(state.capacity);
  }

  /**
   * Typed as `false` so that a check can record its reason and return in one statement.
   */
  private fail(message: string): false {
    this.lastError = message;
    return false;
  }

  private checkIncoming(id: MaterialId, quantity: number): boolean {
    // Clears the previous reason, so after a successful intake the last error is empty.
    this.lastError = '';
    if (!this.materialMaster.has(id)) return this.fail(`MaterialID ${id} はマスタに存在しません`);
    if (quantity <= 0) return this.fail('数量は1以上である必要があります');
    return true;
  }

  private hasRoomFor(id: MaterialId, quality: number): boolean {
    // Room is needed only for a new quality; an existing stack takes further units without another
    // slot.
    return this.inventory.get(id)?.has(quality) || this.hasStackSpace();
  }

  private receive(id: MaterialId, quantity: number, quality: number): void {
    this.stock(id, quantity, quality);
    // Called after the stock has changed, so a listener that queries the store sees the new units.
    this.receivedListener?.(id, quantity, quality);
  }

  private stock(id: MaterialId, quantity: number, quality: number): void {
    const stacks = this.inventory.get(id) ?? new Map<number, number>();
    stacks.set(quality, (stacks.get(quality) ?? 0) + quantity);
    this.inventory.set(id, stacks);
  }

  private take({ MaterialID: id, Quality: quality, Quantity: quantity }: MaterialStack): void {
    // The caller must have made sure that the stack exists and holds enough; the assertions here
    // rely on it.
    const stacks = this.inventory.get(id)!;
    const left = stacks.get(quality)! - quantity;
    if (left > 0) stacks.set(quality, left);
    else stacks.delete(quality);
    // Removes the emptied material, so that `inventory.has` keeps meaning that something is held.
    if (stacks.size === 0) this.inventory.delete(id);
  }

  private stacksOf(id: MaterialId): MaterialStack[] {
    const stacks = this.inventory.get(id) ?? [];
    // Builds a new array of new objects, so callers may sort or change it without disturbing the
    // stock.
    return Array.from(stacks, ([Quality, Quantity]) => ({ MaterialID: id, Quantity, Quality }));
  }

  private countUnits(id: MaterialId, minQuality: number): number {
    let units = 0;
    for (const [quality, quantity] of this.inventory.get(id) ?? []) {
      if (quality >= minQuality) units += quantity;
    }
    return units;
  }

  /** What a craft would take, poorest first; null when the units fall short. */
  private pickUnits(
    id: MaterialId,
    quantity: number,
    minQuality: number,
    reserved?: Stacks,
  ): MaterialStack[] | null {
    // Zero or a negative quantity needs nothing and yields an empty pick, not null.
    let needed = Math.max(0, quantity);
    const taken: MaterialStack[] = [];
    // Sorting upwards takes the poorest first: for 4 units out of 3 at 40 and 3 at 80, it picks
    // three at 40 and one at 80.
    for (const stack of this.stacksOf(id).sort((a, b) => a.Quality - b.Quality)) {
      const free = stack.Quantity - (reserved?.get(stack.Quality) ?? 0);
      if (needed === 0 || stack.Quality < minQuality || free <= 0) continue;
      const units = Math.min(free, needed);
      taken.push({ ...stack, Quantity: units });
      needed -= units;
    }
    return needed === 0 ? taken : null;
  }
}

function averageQuality(stacks: readonly MaterialStack[]): number {
  let units = 0;
  let sum = 0;
  for (const stack of stacks) {
    units += stack.Quantity;
    sum += stack.Quality * stack.Quantity;
  }
  // Weighted by quantity: one unit each at 41 and 42 gives 83 over 2, truncated to 41. Without
  // units the answer is 0, which avoids dividing by zero.
  return units === 0 ? 0 : intDiv(sum, units);
}
