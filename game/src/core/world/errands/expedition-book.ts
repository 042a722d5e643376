/*
 * Keeps the expeditions that are under way, keyed by a running number. A run enters through start,
 * stays while the adventurer is away, and leaves through collectDue or remove; the book moves no
 * gold and rolls no dice, which is left to its callers. toState and loadState carry the runs and
 * the next number through a save, so numbering goes on where it stopped.
 */
import type { AdventurerId, MaterialId, Turn } from '../../rules/ids.ts';
import { nonNegativeInt } from '../../rules/numbers.ts';

/** An adventurer who is away for a material that no ordinary errand can fetch. */
export interface MaterialExpedition {
  ExpeditionID: number;
  AdventurerID: AdventurerId;
  AdventurerName: string;
  MaterialID: MaterialId;
  MaterialName: string;
  Rarity: string;
  Quantity: number;
  /** Paid only on success. */
  Reward: number;
  /** Paid at departure, and gone whatever happens. */
  OutfitCost: number;
  StartDay: Turn;
  ReturnDay: Turn;
  /** Absent without extra preparation. */
  PreparationRank?: number;
}

export interface NewExpedition {
  adventurerId: AdventurerId;
  adventurerName: string;
  materialId: MaterialId;
  materialName: string;
  rarity: string;
  quantity: number;
  reward: number;
  outfitCost: number;
  startDay: Turn;
  returnDay: Turn;
  preparationRank?: number;
}

export interface ExpeditionBookState {
  expeditions: MaterialExpedition[];
  nextExpeditionId: number;
}

/** The book of running expeditions. Finished ones leave no record here. */
export class MaterialExpeditionSystem {
  private expeditions = new Map<number, MaterialExpedition>();
  private nextExpeditionId = 1;

  /**
   * Cleans the amounts but checks no rules: whether the adventurer is free or the outfit
   * affordable must be settled before the call. A quantity of 0 becomes 1, so a booked run has at
   * least one unit to fetch.
   */
  start(wanted: NewExpedition): MaterialExpedition {
    const expedition: MaterialExpedition = {
      ExpeditionID: this.nextExpeditionId++,
      AdventurerID: wanted.adventurerId,
      AdventurerName: wanted.adventurerName,
      MaterialID: wanted.materialId,
      MaterialName: wanted.materialName,
      Rarity: wanted.rarity,
      Quantity: Math.max(1, nonNegativeInt(wanted.quantity)),
      Reward: nonNegativeInt(wanted.reward),
      OutfitCost: nonNegativeInt(wanted.outfitCost),
      StartDay: wanted.startDay,
      ReturnDay: wanted.returnDay,
    };
    const rank = nonNegativeInt(wanted.preparationRank);
    // The key is set only for a rank above zero; an expedition read without it counts as rank 0 at
    // the return.
    if (rank > 0) expedition.PreparationRank = rank;
    this.expeditions.set(expedition.ExpeditionID, expedition);
    return expedition;
  }

  getExpedition(id: number): MaterialExpedition | null {
    return this.expeditions.get(id) ?? null;
  }

  /**
   * The array is new, in the order the runs were entered, but the records in it are the book's
   * own, so changing one changes the book.
   */
  getActive(): MaterialExpedition[] {
    return [...this.expeditions.values()];
  }

  hasActiveFor(adventurerId: AdventurerId): boolean {
    return this.getActive().some((expedition) => expedition.AdventurerID === adventurerId);
  }

  /** Hands over everybody whose turn to return has come, and forgets them. */
  collectDue(day: Turn): MaterialExpedition[] {
    // Uses "on or before", so a run due on turn 12 is still collected if the first call comes on
    // turn 15. Each run is handed over once; the caller must settle it, because the book no longer
    // knows it.
    const due = this.getActive().filter((expedition) => expedition.ReturnDay <= day);
    for (const expedition of due) this.remove(expedition.ExpeditionID);
    return due;
  }

  remove(id: number): boolean {
    return this.expeditions.delete(id);
  }

  toState(): ExpeditionBookState {
    // The records are flat, so a shallow copy is enough to keep the saved state apart from later
    // changes in the book.
    return {
      expeditions: this.getActive().map((expedition) => ({ ...expedition })),
      nextExpeditionId: this.nextExpeditionId,
    };
  }

  loadState(state: Partial<ExpeditionBookState>): void {
    // Clearing first makes a load replace the book instead of merging into it; an empty state
    // leaves an empty book that counts from 1.
    this.clearAll();
    for (const saved of state.expeditions ?? []) this.expeditions.set(saved.ExpeditionID, { ...saved });
    this.nextExpeditionId = state.nextExpeditionId ?? 1;
  }

  clearAll(): void {
    this.expeditions.clear();
    this.nextExpeditionId = 1;
  }
}
