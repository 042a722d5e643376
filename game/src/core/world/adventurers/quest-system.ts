/*
 * Keeps adventurers and quests in two maps by id and settles a quest run in a single call. Both
 * maps are filled from the game database documents or from a save, and records are then changed in
 * place. A run goes from the level check through a rolled success to materials, experience, level
 * and rank, and ends in a capped history. Gold and materials are only reported in the result, so
 * handing them out is left to the caller. Loads, changes by id and runs that fail on bad input
 * leave a message in `lastError`.
 */
import type {
  AdventurerRecord,
  AdventurerRow,
  AdventurerStatus,
  Quest,
} from '../../rules/database/records.ts';
import type { AdventurerId, MaterialId, QuestId, SwordId } from '../../rules/ids.ts';
import { cloneJson, intDiv, truncInt } from '../../rules/numbers.ts';
import { type PackedRows, packRows, unpackRows } from '../../rules/packed-rows.ts';
import { rankForQuests } from '../../rules/people/ranks.ts';
import { type Rng, SystemRng } from '../../rules/random.ts';
import {
  levelThreshold,
  MAX_LEVEL,
  normalizeExperience,
  questSuccessRate,
  rewardDropRate,
} from './quest-rules.ts';

export interface QuestMaterialDrop {
  MaterialID: MaterialId;
  MaterialName: string;
  Quantity: number;
  Quality: number;
  WasRare: boolean;
}

/**
 * `Success` is false both for a quest that was tried and lost and for one that never started. A
 * run refused for a low level has its `QuestName` filled but a rate and roll of 0, so
 * `ResultMessage` is what tells the cases apart.
 */
export interface QuestResult {
  Success: boolean;
  AdventurerID: AdventurerId;
  QuestID: QuestId;
  /** Empty when the adventurer or the quest was unknown. */
  QuestName: string;
  FinalSuccessRate: number;
  RollResult: number;
  /**
   * The full reward after a success, half of it after a failure, and 0 when the run was refused.
   */
  ExperienceGained: number;
  /** The quest's own reward; what the shop is paid is the caller's matter. */
  GoldGained: number;
  ObtainedMaterials: QuestMaterialDrop[];
  LeveledUp: boolean;
  /** 0 unless the quest succeeded. */
  NewLevel: number;
  ResultMessage: string;
}

/** Of a quest that has brought nothing yet, or never will. */
export const unearnedResult = (adventurerId: AdventurerId, questId: QuestId, message = ''): QuestResult => ({
  Success: false,
  AdventurerID: adventurerId,
  QuestID: questId,
  QuestName: '',
  FinalSuccessRate: 0,
  RollResult: 0,
  ExperienceGained: 0,
  GoldGained: 0,
  ObtainedMaterials: [],
  LeveledUp: false,
  NewLevel: 0,
  ResultMessage: message,
});

export interface QuestSystemState {
  adventurers: AdventurerRecord[];
  quests: Quest[];
  /**
   * Written packed by `toState`; a plain list of results is accepted on loading as well.
   */
  questHistory: PackedRows | QuestResult[];
  nextAdventurerID: number;
  initialized: boolean;
  /** Absent in older saves, whose experience may still stand on the scale of the game database. */
  experienceScale?: 'table';
}

export interface AdventurerDocument {
  Adventurers: readonly (AdventurerRow | AdventurerRecord)[];
}

export interface QuestDocument {
  Quests: readonly Quest[];
}

/**
 * Beyond this many results the oldest is dropped, which keeps memory and saves bounded.
 */
const MAX_HISTORY = 500;

/**
 * The adventurers of the world and the quests they can go on. Records are handed out live, and other topics change
 * them in place; they are never removed, a death rewrites the record for the successor.
 */
export class QuestSystem {
  private readonly rng: Rng;
  private readonly adventurers = new Map<AdventurerId, AdventurerRecord>();
  private readonly quests = new Map<QuestId, Quest>();
  private questHistory: QuestResult[] = [];
  /**
   * The next id to give out. Rows from the game database bring their own ids and do not move this
   * counter; a save restores it.
   */
  private nextAdventurerID = 1000;
  private initialized = false;
  /**
   * Stays until the next failure or `clearLastError`; a later success does not empty it, so read
   * it only after a call has reported failure.
   */
  private lastError = '';

  constructor(rng: Rng = new SystemRng()) {
    this.rng = rng;
  }

  /**
   * Replaces all adventurers. The old ones are cleared only after the document has been read, so a
   * bad source returns false and leaves the current records alone.
   */
  loadAdventurersFromJson(source: string | AdventurerDocument): boolean {
    const rows = this.readRows<AdventurerRecord>(source, 'Adventurers');
    if (!rows) return false;
    this.adventurers.clear();
    for (const row of rows) {
      const record = { ...row };
      // Only null or absent fields are filled in. A `HireCost` of 0 in the document stays as
      // written.
      record.Status ??= 'Available';
      record.HireCost ??= 0;
      record.Rank ??= 'Novice';
      // Brings the row's experience onto the scale that `levelThreshold` uses; `checkLevelUp`
      // compares the two directly, so this has to happen before the record goes into play.
      normalizeExperience(record);
      this.adventurers.set(record.AdventurerID, record);
    }
    this.initialized = true;
    return true;
  }

  /**
   * Replaces all quests, again only once the source has proved readable. It does not touch
   * `initialized`, which follows the adventurers.
   */
  loadQuestsFromJson(source: string | QuestDocument): boolean {
    const rows = this.readRows<Quest>(source, 'Quests');
    if (!rows) return false;
    this.quests.clear();
    for (const row of rows) {
      // The defaults spare later code its null checks: `calculateMaterialRewards` loops over
      // `PossibleRewards` without looking whether it is there.
      this.quests.set(row.QuestID, {
        ...row,
        PossibleRewards: row.PossibleRewards ?? [],
        Duration: row.Duration ?? 1,
      });
    }
    return true;
  }

  /** Copies of the document's rows, so that the game database stays as it is; null leaves the reason in `lastError`. */
  private readRows<T>(source: string | object, list: string): T[] | null {
    let parsed: Record<string, unknown> | null;
    try {
      // Text is parsed, while an object is taken as already parsed. Only the parsing of text can
      // end in the catch below with a syntax error.
      parsed = typeof source === 'string' ? JSON.parse(source) : (source as Record<string, unknown>);
    } catch (error) {
      this.lastError = `JSON読み込みエラー: ${(error as Error).message}`;
      return null;
    }
    // The text "null" parses without an error, hence the optional access; it then fails the array
    // check like any document that lacks the list.
    const rows = parsed?.[list];
    if (!Array.isArray(rows)) {
      this.lastError = 'JSONのパースに失敗しました';
      return null;
    }
    // Null entries are dropped first, since the loaders read the id of every row they get.
    return cloneJson(rows.filter(Boolean) as T[]);
  }

  addAdventurer(
    name: string,
    level = 1,
    strength = 10,
    luck = 10,
    endurance = 10,
    hireCost = 0,
    status: AdventurerStatus = 'Available',
  ): AdventurerId {
    // The id is used up here, so two calls in a row give 1000 and 1001 in a fresh system.
    const id = this.nextAdventurerID++;
    this.adventurers.set(id, {
      AdventurerID: id,
      Name: name,
      Level: level,
      Experience: level <= MAX_LEVEL ? levelThreshold(level) : 0,
      Strength: strength,
      Luck: luck,
      Endurance: endurance,
      EquippedSwordID: 0,
      TotalQuestsCompleted: 0,
      TotalQuestsFailed: 0,
      Rank: rankForQuests(0),
      Status: status,
      HireCost: hireCost,
    });
    return id;
  }

  /**
   * Gives the live record, not a copy: whatever the caller writes to it is at once seen by quests,
   * status lists and saves.
   */
  getAdventurer(id: AdventurerId): AdventurerRecord | null {
    return this.adventurers.get(id) ?? null;
  }

  getQuest(id: QuestId): Quest | null {
    return this.quests.get(id) ?? null;
  }

  /**
   * The array is new with each call, but its elements are the live records. Sorting the list is
   * harmless to the map; changing an element is not.
   */
  getAllAdventurers(): AdventurerRecord[] {
    return [...this.adventurers.values()];
  }

  getAllQuests(): Quest[] {
    return [...this.quests.values()];
  }

  getAvailableAdventurers(): AdventurerRecord[] {
    return this.getAdventurersByStatus('Available');
  }

  /** Also those whom a quest, a dispatch or an expedition keeps away. */
  getHiredAdventurers(): AdventurerRecord[] {
    return this.getAllAdventurers().filter((one) => one.Status === 'Hired' || one.Status === 'OnQuest');
  }

  getAdventurersByStatus(status: AdventurerStatus): AdventurerRecord[] {
    return this.getAllAdventurers().filter((one) => one.Status === status);
  }

  /**
   * Both ends are included: 2 to 4 also finds quests of difficulty 2 and 4.
   */
  getQuestsByDifficulty(min: number, max: number): Quest[] {
    return this.getAllQuests().filter((quest) => quest.Difficulty >= min && quest.Difficulty <= max);
  }

  setAdventurerStatus(id: AdventurerId, status: AdventurerStatus): boolean {
    return this.change(id, { Status: status });
  }

  setAdventurerHireCost(id: AdventurerId, cost: number): boolean {
    return this.change(id, { HireCost: cost });
  }

  equipSword(id: AdventurerId, swordId: SwordId): boolean {
    return this.change(id, { EquippedSwordID: swordId });
  }

  unequipSword(id: AdventurerId): boolean {
    return this.change(id, { EquippedSwordID: 0 });
  }

  /**
   * Shared by the setters above. It writes into the existing record rather than replacing it,
   * because others may hold a reference to that object and would otherwise go on with stale
   * values.
   */
  private change(id: AdventurerId, values: Partial<AdventurerRecord>): boolean {
    const record = this.adventurers.get(id);
    if (!record) {
      this.lastError = unknownAdventurer(id);
      return false;
    }
    Object.assign(record, values);
    return true;
  }

  /**
   * The forecast for a run, from the same formula that `executeQuest` rolls against, so the two
   * agree when given the same power and bonus. A missing adventurer or quest counts as no chance.
   */
  calculateSuccessRate(
    adventurer: AdventurerRecord | null,
    quest: Quest | null,
    effectivePower: number,
    extraBonus = 0,
  ): number {
    return adventurer && quest ? questSuccessRate(adventurer, quest, effectivePower, extraBonus) : 0;
  }

  /**
   * Runs a quest to its end at once. Checks come first and return without a roll, a history entry
   * or any change to the adventurer. After the roll, both outcomes grant experience and are
   * recorded. Whether the adventurer is free to go is not checked here; the caller has to see to
   * that.
   */
  executeQuest(
    adventurerId: AdventurerId,
    questId: QuestId,
    swordQuality: number,
    effectivePower = 0,
    extraBonus = 0,
  ): QuestResult {
    const result = unearnedResult(adventurerId, questId);
    const adventurer = this.adventurers.get(adventurerId);
    const quest = this.quests.get(questId);
    if (!adventurer || !quest) {
      this.lastError = adventurer ? `QuestID ${questId} が見つかりません` : unknownAdventurer(adventurerId);
      result.ResultMessage = this.lastError;
      return result;
    }
    // Filled in before the level check, so a named result tells the caller that both the
    // adventurer and the quest exist.
    result.QuestName = quest.QuestName;
    if (adventurer.Level < quest.RequiredLevel) {
      result.ResultMessage = `レベル不足（必要Lv.${quest.RequiredLevel}）`;
      return result;
    }

    result.FinalSuccessRate = questSuccessRate(adventurer, quest, effectivePower, extraBonus);
    result.RollResult = this.rng.nextInt(100);
    // Strictly below: a roll of 59 beats a rate of 60, a roll of 60 does not.
    result.Success = result.RollResult < result.FinalSuccessRate;
    if (result.Success) {
      // Taken before experience is added, as `checkLevelUp` raises the level on this same record
      // and reports nothing back.
      const levelBefore = adventurer.Level;
      result.ExperienceGained = quest.ExperienceReward;
      result.GoldGained = quest.GoldReward;
      // Draws from the same generator as the success roll and before any level-up draws. Moving
      // this line would change what a scripted or seeded sequence produces.
      result.ObtainedMaterials = this.calculateMaterialRewards(quest, swordQuality);
      adventurer.Experience += result.ExperienceGained;
      this.checkLevelUp(adventurer);
      result.LeveledUp = adventurer.Level > levelBefore;
      result.NewLevel = adventurer.Level;
      this.recordDeed(adventurerId);
      result.ResultMessage = 'クエスト成功！';
    } else {
      // The level waits for the next success or grant, even when this passes its threshold.
      result.ExperienceGained = intDiv(quest.ExperienceReward, 2);
      adventurer.Experience += result.ExperienceGained;
      adventurer.TotalQuestsFailed++;
      result.ResultMessage = 'クエスト失敗...';
    }
    // Brings back someone who was away on a quest. Other statuses stay, so an adventurer who left
    // as 'Available' does not become hired by going.
    if (adventurer.Status === 'OnQuest') adventurer.Status = 'Hired';

    // The history keeps the very object that is returned; a caller that edits its result also
    // edits the history.
    this.questHistory.push(result);
    // One result is added per run, so removing one is enough to stay at the limit.
    if (this.questHistory.length > MAX_HISTORY) this.questHistory.shift();
    return result;
  }

  /**
   * Rolls each possible reward on its own, so a run can bring none, some or all of them. Quantity
   * and quality are drawn only for a reward that drops, which makes the number of draws depend on
   * the earlier rolls.
   */
  calculateMaterialRewards(quest: Quest, swordQuality: number): QuestMaterialDrop[] {
    const drops: QuestMaterialDrop[] = [];
    // One point of quality for each full 10 of the sword: 87 gives 8, 9 gives 0. A negative
    // quality counts as 0 rather than lowering the drop.
    const qualityBonus = truncInt(Math.max(0, swordQuality) / 10);
    for (const reward of quest.PossibleRewards) {
      const roll = this.rng.nextInt(100);
      if (roll >= rewardDropRate(reward, swordQuality)) continue;
      const quantity = this.rng.nextIntBetween(reward.MinQuantity, reward.MaxQuantity + 1);
      const quality = this.rng.nextIntBetween(reward.MinQuality, reward.MaxQuality + 1);
      // The sword's bonus cannot lift a material above 100: a drawn quality of 95 with a bonus of
      // 8 is stored as 100.
      drops.push({
        MaterialID: reward.MaterialID,
        MaterialName: reward.MaterialName,
        Quantity: quantity,
        Quality: Math.min(100, quality + qualityBonus),
        WasRare: reward.IsRare,
      });
    }
    return drops;
  }

  /** The levels gained, or null when there were none. */
  grantExperience(id: AdventurerId, amount: number): { from: number; to: number } | null {
    const record = this.adventurers.get(id);
    // Written as a negated comparison so that NaN is turned away together with zero and negative
    // amounts.
    if (!record || !(amount > 0)) return null;
    const from = record.Level;
    // Fractions are cut off, 12.9 adds 12. A null result therefore does not mean that nothing was
    // added, only that no level was gained.
    record.Experience += Math.floor(amount);
    this.checkLevelUp(record);
    return record.Level > from ? { from, to: record.Level } : null;
  }

  /** Counts one completed quest; errands credit their deeds here as well. */
  recordDeed(id: AdventurerId): boolean {
    const record = this.adventurers.get(id);
    if (!record) return false;
    record.TotalQuestsCompleted++;
    this.updateAdventurerRank(record);
    return true;
  }

  /**
   * Experience is a running total and is not spent on a level, so each round compares the same
   * number with the next threshold. One large gain can pass several levels, and each draws its own
   * increases in strength, luck and endurance. The limit is tested first, so no threshold above
   * `MAX_LEVEL` is asked for.
   */
  checkLevelUp(record: AdventurerRecord): void {
    while (record.Level < MAX_LEVEL && record.Experience >= levelThreshold(record.Level + 1)) {
      record.Level++;
      record.Strength += this.rng.nextIntBetween(2, 5);
      record.Luck += this.rng.nextIntBetween(1, 4);
      record.Endurance += this.rng.nextIntBetween(2, 5);
    }
  }

  /**
   * The rank is derived from the completed count alone, so it must be set again whenever that
   * count changes.
   */
  updateAdventurerRank(record: AdventurerRecord): void {
    record.Rank = rankForQuests(record.TotalQuestsCompleted);
  }

  /** For newcomers whose experience is written on the scale of the game database. */
  normalizeExperienceForLevel(record: AdventurerRecord): void {
    normalizeExperience(record);
  }

  /** The last results, oldest first. */
  getQuestHistory(count = 50): QuestResult[] {
    // The lower bound matters when fewer are kept than asked for: with 40 results and a count of
    // 50 the start would be -10, and `slice` would give only the last 10.
    return this.questHistory.slice(Math.max(0, this.questHistory.length - count));
  }

  /**
   * Success figures cover the kept history only, at most the last 500 runs. Two successes out of
   * three read as 66.7%.
   */
  getStatistics(): string {
    const results = this.questHistory.length;
    const lines = [
      '=== クエストシステム統計 ===',
      `登録冒険者数: ${this.adventurers.size}`,
      `登録クエスト数: ${this.quests.size}`,
      `総クエスト実行回数: ${results}`,
    ];
    // With no results the percentage would divide by zero, so both lines are left out.
    if (results > 0) {
      const successes = this.questHistory.filter((result) => result.Success).length;
      lines.push(
        `成功回数: ${successes} (${((successes / results) * 100).toFixed(1)}%)`,
        `失敗回数: ${results - successes}`,
      );
    }
    // Guards the average against a division by zero and `Math.max` against an empty list, for
    // which it gives -Infinity.
    if (this.adventurers.size > 0) {
      const levels = this.getAllAdventurers().map((one) => one.Level);
      const sum = levels.reduce((total, level) => total + level, 0);
      lines.push('', `冒険者平均レベル: ${intDiv(sum, levels.length)}`, `最高レベル: ${Math.max(...levels)}`);
    }
    return lines.map((line) => `${line}\n`).join('');
  }

  /**
   * Adventurers are copied because they go on changing after the save; the quest objects are
   * passed on as they are. The scale mark tells `loadState` that this experience has already been
   * converted.
   */
  toState(): QuestSystemState {
    return {
      adventurers: this.getAllAdventurers().map((record) => ({ ...record })),
      quests: this.getAllQuests(),
      questHistory: packRows(this.questHistory),
      nextAdventurerID: this.nextAdventurerID,
      initialized: this.initialized,
      experienceScale: 'table',
    };
  }

  /** The saved quests replace those of the game database. */
  loadState(state: QuestSystemState): void {
    // Emptied first, so nothing from the running game mixes with the save. The id counter is not
    // part of `clearAll` and is set from the save below.
    this.clearAll();
    for (const saved of state.adventurers) {
      const record = { ...saved };
      // Only once: a failed quest may leave experience above the level's band, and that is earned.
      if (!state.experienceScale) normalizeExperience(record);
      this.adventurers.set(record.AdventurerID, record);
    }
    for (const quest of state.quests) this.quests.set(quest.QuestID, quest);
    this.questHistory = unpackRows<QuestResult>(state.questHistory);
    // Restored so that new adventurers do not take the ids of saved ones.
    this.nextAdventurerID = state.nextAdventurerID;
    this.initialized = state.initialized;
  }

  clearAll(): void {
    this.adventurers.clear();
    this.quests.clear();
    this.questHistory = [];
    this.initialized = false;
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
}

function unknownAdventurer(id: AdventurerId): string {
  return `AdventurerID ${id} が見つかりません`;
}
