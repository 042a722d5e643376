/*
 * Tracks how fit adventurers are, who is away and for how long, and how old each one is, in five
 * maps by adventurer id. An absence starts as a rest or a dispatch, is counted down by `tickDay`,
 * and is handed back once when it ends. Quests are not resolved here: the caller gets the finished
 * dispatches and acts on them. An adventurer has at most one absence at a time, which both start
 * methods enforce through `isBusy`.
 */
import { copyBalance, mergeBalance } from '../../rules/balance/balance-table.ts';
import { DEFAULT_TRAINING_BALANCE, type TrainingBalance } from '../../rules/balance/errands.ts';
import type { AdventurerId, QuestId, SwordId, Turn } from '../../rules/ids.ts';
import { clamp } from '../../rules/numbers.ts';

export interface QuestDispatch {
  adventurerId: AdventurerId;
  questId: QuestId;
  questName: string;
  swordId: SwordId;
  totalDays: number;
  /**
   * Starts equal to `totalDays` and drops by one each tick; the total stays for reference.
   */
  remainingDays: number;
  startedDay: Turn;
}

export interface AdventurerRest {
  adventurerId: AdventurerId;
  totalDays: number;
  remainingDays: number;
  startedDay: Turn;
}

export interface NewDispatch {
  adventurerId: AdventurerId;
  questId: QuestId;
  questName: string;
  swordId: SwordId;
  days: number;
  startedDay: Turn;
}

/**
 * The absences that ended in this turn. They have already left the system, so a caller that
 * ignores them cannot ask for them again.
 */
export interface TrainingTurn {
  completedDispatches: QuestDispatch[];
  completedRests: AdventurerRest[];
}

/**
 * Every list may be absent and then loads as empty.
 */
export interface TrainingState {
  condition?: [AdventurerId, number][];
  dispatches?: QuestDispatch[];
  rests?: AdventurerRest[];
  age?: [AdventurerId, number][];
  lifespan?: [AdventurerId, number][];
}

/** Condition, absence and age of every adventurer. Who has no condition yet is fully rested. */
export class TrainingSystem {
  private condition = new Map<AdventurerId, number>();
  private dispatches = new Map<AdventurerId, QuestDispatch>();
  private rests = new Map<AdventurerId, AdventurerRest>();
  private age = new Map<AdventurerId, number>();
  private lifespan = new Map<AdventurerId, number>();
  /**
   * A copy, so that changes to this system's balance stay out of the shared defaults.
   */
  private balance: TrainingBalance = copyBalance(DEFAULT_TRAINING_BALANCE);

  /**
   * Fields that are not given keep their present value. Stored conditions are not clamped again
   * when the maximum changes; that happens at their next `setCondition`.
   */
  setBalance(changes: Partial<TrainingBalance>): void {
    this.balance = mergeBalance(this.balance, changes);
  }

  getBalance(): Readonly<TrainingBalance> {
    return this.balance;
  }

  getCondition(id: AdventurerId): number {
    // The maximum is looked up rather than stored, so someone without an entry follows a changed
    // balance.
    return this.condition.get(id) ?? this.balance.maxCondition;
  }

  setCondition(id: AdventurerId, value: number): void {
    this.condition.set(id, clamp(value, 0, this.balance.maxCondition));
  }

  /**
   * Goes through `setCondition` for the clamp: with a maximum of 100, 90 plus 22 ends at 100. It
   * also creates an entry for someone who had none.
   */
  adjustCondition(id: AdventurerId, change: number): void {
    this.setCondition(id, this.getCondition(id) + change);
  }

  /**
   * The limits are fixed numbers and do not scale with `maxCondition`.
   */
  getConditionLabel(id: AdventurerId): string {
    const condition = this.getCondition(id);
    if (condition >= 85) return '絶好調';
    if (condition >= 60) return 'good';
    return condition >= 35 ? '疲労' : '消耗';
  }

  /** Dispatched or resting. */
  isBusy(id: AdventurerId): boolean {
    return this.dispatches.has(id) || this.rests.has(id);
  }

  getDispatch(id: AdventurerId): QuestDispatch | null {
    return this.dispatches.get(id) ?? null;
  }

  getRest(id: AdventurerId): AdventurerRest | null {
    return this.rests.get(id) ?? null;
  }

  getAllDispatches(): QuestDispatch[] {
    return [...this.dispatches.values()];
  }

  getAllRests(): AdventurerRest[] {
    return [...this.rests.values()];
  }

  /**
   * `days` is split off so that it does not end up in the stored dispatch, which carries the total
   * and the remaining turns instead.
   */
  startDispatch({ days, ...dispatch }: NewDispatch): boolean {
    if (this.isBusy(dispatch.adventurerId)) return false;
    const totalDays = wholeTurns(days);
    this.dispatches.set(dispatch.adventurerId, { ...dispatch, totalDays, remainingDays: totalDays });
    return true;
  }

  startRest(id: AdventurerId, days: number, startedDay: Turn): boolean {
    if (this.isBusy(id)) return false;
    const totalDays = wholeTurns(days);
    this.rests.set(id, { adventurerId: id, totalDays, remainingDays: totalDays, startedDay });
    return true;
  }

  /**
   * False when there was no rest. Condition regained so far is kept.
   */
  cancelRest(id: AdventurerId): boolean {
    return this.rests.delete(id);
  }

  tickDay(): TrainingTurn {
    // Recovery has to come before the countdown, which removes finished rests from the map; in the
    // other order the last turn would bring nothing, and a rest of one turn would have no effect.
    for (const id of this.rests.keys()) this.adjustCondition(id, this.balance.restRecoverPerDay);
    return { completedRests: countDown(this.rests), completedDispatches: countDown(this.dispatches) };
  }

  /** Turns lived in the current life. */
  getAge(id: AdventurerId): number {
    return this.age.get(id) ?? 0;
  }

  incAge(id: AdventurerId, turns = 1): void {
    this.age.set(id, this.getAge(id) + turns);
  }

  /**
   * Tells whether a lifespan was ever set, whereas `getLifespan` answers 0 for someone without
   * one. Ask this before comparing age with lifespan.
   */
  hasLifespan(id: AdventurerId): boolean {
    return this.lifespan.has(id);
  }

  getLifespan(id: AdventurerId): number {
    return this.lifespan.get(id) ?? 0;
  }

  setLifespan(id: AdventurerId, turns: number): void {
    this.lifespan.set(id, wholeTurns(turns));
  }

  /** A new life under the same number. */
  reincarnateReset(id: AdventurerId, lifespan: number): void {
    // Absences of the former life are dropped without being reported as completed, so no quest
    // result follows from them.
    this.dispatches.delete(id);
    this.rests.delete(id);
    this.condition.set(id, this.balance.maxCondition);
    this.age.set(id, 0);
    this.setLifespan(id, lifespan);
  }

  /**
   * Loading an empty state resets all five maps; the balance stays as it was set.
   */
  clearAll(): void {
    this.loadState({});
  }

  /**
   * Absences are copied because `tickDay` counts them down in place. The balance is not part of
   * the save.
   */
  toState(): Required<TrainingState> {
    return {
      condition: [...this.condition],
      dispatches: this.getAllDispatches().map((dispatch) => ({ ...dispatch })),
      rests: this.getAllRests().map((rest) => ({ ...rest })),
      age: [...this.age],
      lifespan: [...this.lifespan],
    };
  }

  loadState(state: TrainingState): void {
    this.condition = new Map(state.condition);
    // Keyed by the id inside each entry, and copied so that ticking does not alter the state
    // passed in.
    this.dispatches = new Map(state.dispatches?.map((one) => [one.adventurerId, { ...one }]));
    this.rests = new Map(state.rests?.map((one) => [one.adventurerId, { ...one }]));
    this.age = new Map(state.age);
    this.lifespan = new Map(state.lifespan);
  }
}

/**
 * Whole turns, and at least one: 2.9 becomes 2, and 0 becomes 1.
 */
function wholeTurns(turns: number): number {
  return Math.max(1, Math.floor(turns));
}

/** One turn passes; whoever is done leaves the map. */
function countDown<T extends { adventurerId: AdventurerId; remainingDays: number }>(
  running: Map<AdventurerId, T>,
): T[] {
  const completed: T[] = [];
  for (const one of running.values()) {
    one.remainingDays--;
    // A dispatch of two turns stands at 1 after the first tick and is completed by the second.
    if (one.remainingDays <= 0) completed.push(one);
  }
  for (const one of completed) running.delete(one.adventurerId);
  return completed;
}
