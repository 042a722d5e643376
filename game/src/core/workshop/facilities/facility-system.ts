/*
 * Keeps one level per facility id and answers questions by combining it with the definitions.
 * `initialize`, `setLevel` and `loadState` write the levels, but `getLevel` consults them only
 * once the `initialized` flag is set. The broken state, next step and status text are derived from
 * the level on request. Gold and fame are not checked here: the caller must do so before
 * `setLevel`.
 */
import {
  FACILITY_DEFINITIONS,
  type FacilityDefinition,
  type FacilityUpgrade,
} from '../../rules/balance/workshop.ts';
import { clamp } from '../../rules/numbers.ts';

export interface FacilityStatus {
  facilityId: string;
  name: string;
  level: number;
  maxLevel: number;
  broken: boolean;
  next: FacilityUpgrade | null;
  statusText: string;
}

export interface FacilitySystemState {
  levels?: [string, number][];
  initialized: boolean;
}

/** A facility that nobody defined, in a workshop without facility rules. */
const UNLIMITED_LEVEL = 99;

/**
 * The levels of the workshop's facilities. Until `initialize` every one reads at its highest level, so that games
 * from before facilities are limited by none.
 */
export class FacilitySystem {
  private definitions: readonly FacilityDefinition[] = FACILITY_DEFINITIONS;
  /**
   * May lack an id after loading; `getLevel` then falls back to the start level.
   */
  private levels = new Map<string, number>();
  private initialized = false;

  /**
   * Stored levels stay as they are and are not clamped to the new maximums.
   */
  setDefs(definitions: readonly FacilityDefinition[]): void {
    this.definitions = definitions;
  }

  getDefs(): readonly FacilityDefinition[] {
    return this.definitions;
  }

  getDef(id: string): FacilityDefinition | null {
    return this.definitions.find((definition) => definition.id === id) ?? null;
  }

  /**
   * Discards the levels held so far, so it suits a fresh start, not a loaded game.
   */
  initialize(): void {
    this.levels = new Map(this.definitions.map(({ id, startLevel }) => [id, startLevel]));
    this.initialized = true;
  }

  isInitialized(): boolean {
    return this.initialized;
  }

  getLevel(id: string): number {
    const definition = this.getDef(id);
    if (!this.initialized) return definition?.maxLevel ?? UNLIMITED_LEVEL;
    // `??` keeps a stored 0, which means broken, from being replaced by the start level.
    return this.levels.get(id) ?? definition?.startLevel ?? 0;
  }

  isBroken(id: string): boolean {
    return this.initialized && this.getLevel(id) <= 0;
  }

  getNextUpgrade(id: string): FacilityUpgrade | null {
    // Steps are found by their level number, not by position: from level 1 it looks for the step
    // marked 2.
    const nextLevel = this.getLevel(id) + 1;
    return this.getDef(id)?.upgrades.find((upgrade) => upgrade.level === nextLevel) ?? null;
  }

  setLevel(id: string, level: number): void {
    // An id without a definition has no upper limit, but still cannot go below 0.
    this.levels.set(id, clamp(level, 0, this.getDef(id)?.maxLevel ?? Number.POSITIVE_INFINITY));
  }

  list(): FacilityStatus[] {
    return this.definitions.map((definition) => {
      const { id, name, maxLevel } = definition;
      const level = this.getLevel(id);
      const broken = this.isBroken(id);
      // Takes the last step not above the current level, so `upgrades` must be in ascending order.
      // At storage level 1 none matches, and the basic text is shown.
      const built = definition.upgrades.findLast((upgrade) => upgrade.level <= level);
      const statusText = broken ? (definition.brokenText ?? '破損している') : (built?.effect ?? '基本設備');
      return { facilityId: id, name, level, maxLevel, broken, next: this.getNextUpgrade(id), statusText };
    });
  }

  clear(): void {
    this.loadState();
  }

  toState(): Required<FacilitySystemState> {
    return { levels: [...this.levels], initialized: this.initialized };
  }

  loadState(state?: FacilitySystemState | null): void {
    // Without a state or levels this makes an empty map, which is how `clear` resets everything.
    this.levels = new Map(state?.levels);
    this.initialized = state?.initialized ?? false;
  }
}
