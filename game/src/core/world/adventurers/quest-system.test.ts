/*
 * Exercises the quest system with scripted dice: success, drops, level gains, refusals, history,
 * loading and saving. The rolls are taken in a fixed order, first for success, then for drop,
 * quantity and quality, then for the three stats at each new level, so another order in the code
 * breaks these tests. Experience follows the table in which level 2 starts at 100, level 3 at 250
 * and level 5 at 700.
 */
import { describe, expect, it } from 'vitest';
import { freezeTable } from '../../rules/balance/balance-table.ts';
import type { AdventurerRecord, Quest } from '../../rules/database/records.ts';
import { ScriptedRng } from '../../rules/test-scripted-rng.ts';
import { normalizeExperience, rewardDropRate } from './quest-rules.ts';
import { QuestSystem } from './quest-system.ts';

/**
 * The reward of 151 lifts a fresh level 2 from 100 to 251, just past the start of level 3.
 */
const WOLVES: Quest = freezeTable({
  QuestID: 1,
  QuestName: '森の狼退治',
  Description: '',
  Difficulty: 2,
  BaseSuccessRate: 60,
  RequiredLevel: 2,
  ExperienceReward: 151,
  GoldReward: 80,
  Duration: 1,
  Category: 'Combat',
  PossibleRewards: [
    {
      MaterialID: 7,
      MaterialName: '狼の牙',
      MinQuantity: 1,
      MaxQuantity: 3,
      DropRate: 50,
      MinQuality: 40,
      MaxQuality: 95,
      IsRare: false,
    },
  ],
});

/**
 * Tests that pass no rolls expect that none is needed.
 */
function questSystem(...rolls: number[]): QuestSystem {
  const system = new QuestSystem(new ScriptedRng(...rolls));
  system.loadQuestsFromJson({ Quests: [WOLVES] });
  return system;
}

describe('experience on the scale of the game database', () => {
  // For level 25, 41000 is 3500 beyond 60 × 625, and 36200 + 3500 gives 39700. For level 3, 5000
  // would land far above the band and stops at 449.
  it.each([
    { level: 5, experience: 1500, becomes: 700, why: 'the database writes 60 × level²' },
    { level: 3, experience: 5000, becomes: 449, why: 'the top of the band is the limit' },
    { level: 3, experience: 300, becomes: 300, why: 'what fits stays' },
    { level: 25, experience: 41000, becomes: 39700, why: 'the last band has an end too' },
    { level: 0, experience: Number.NaN, becomes: 0, why: 'a row without values starts at level 1' },
  ])('$level / $experience becomes $becomes: $why', ({ level, experience, becomes }) => {
    const record = { Level: level, Experience: experience } as AdventurerRecord;
    normalizeExperience(record);
    expect(record.Experience).toBe(becomes);
  });
});

describe('a quest', () => {
  it('pays, drops and raises the level on success', () => {
    // 59 is below the rate of 64 and 49 below the drop rate of 50. Then come quantity 3, quality
    // 90, and the gains 4, 3 and 4.
    const system = questSystem(59, 49, 3, 90, 4, 3, 4);
    const id = system.addAdventurer('リナ', 2, 10, 10, 10, 0, 'Hired');
    const result = system.executeQuest(id, 1, 80, 8);
    // The quality of 98 lies above the reward's MaxQuality of 95: the rolled 90 is raised by 8
    // afterwards.
    expect(result).toMatchObject({
      Success: true,
      FinalSuccessRate: 64,
      GoldGained: 80,
      LeveledUp: true,
      NewLevel: 3,
      ObtainedMaterials: [{ MaterialID: 7, Quantity: 3, Quality: 98, WasRare: false }],
      ResultMessage: 'クエスト成功！',
    });
    // The status from before the quest comes back, here "Hired".
    expect(system.getAdventurer(id)).toMatchObject({
      Experience: 251,
      Strength: 14,
      Luck: 13,
      Endurance: 14,
      TotalQuestsCompleted: 1,
      Status: 'Hired',
    });
  });

  it('that fails leaves the level for later, and no load takes the experience back', () => {
    // A roll equal to the success rate already fails.
    const system = questSystem(64, 2, 1, 2);
    const id = system.addAdventurer('リナ', 2);
    system.grantExperience(id, 140);
    expect(system.executeQuest(id, 1, 0, 8).ResultMessage).toBe('クエスト失敗...');
    // 100 + 140 + 75, half the reward rounded down, makes 315. That is past 250, yet a failure
    // does not raise the level.
    expect(system.getAdventurer(id)).toMatchObject({ Level: 2, Experience: 315, TotalQuestsFailed: 1 });

    const loaded = new QuestSystem(new ScriptedRng(2, 1, 2));
    const state = JSON.stringify(system.toState());
    loaded.loadState(JSON.parse(state));
    // Normalising again would cut 315 to 100 + (315 - 240) = 175; the saved scale mark prevents
    // that.
    expect(loaded.getAdventurer(id)?.Experience).toBe(315);
    expect(JSON.stringify(loaded.toState())).toBe(state);
    // Any grant catches up on the level that was due, even a single point.
    expect(loaded.grantExperience(id, 1)).toEqual({ from: 2, to: 3 });
  });

  it('above the level of the adventurer is refused without a roll or a trace', () => {
    const system = questSystem();
    const id = system.addAdventurer('新米');
    expect(system.executeQuest(id, 1, 0).ResultMessage).toBe('レベル不足（必要Lv.2）');
    expect(system.executeQuest(id, 9, 0).ResultMessage).toBe('QuestID 9 が見つかりません');
    // Both ids are unknown, and the adventurer is checked first.
    expect(system.executeQuest(5, 9, 0).ResultMessage).toBe('AdventurerID 5 が見つかりません');
    expect(system.getQuestHistory()).toEqual([]);
    expect(system.getAdventurer(id)?.Status).toBe('Available');
  });

  it('is remembered among the last 500', () => {
    // One roll for each quest, as a failure needs no others.
    const system = questSystem(...Array.from({ length: 501 }, () => 99));
    const id = system.addAdventurer('リナ', 25);
    // Runs 501 quests, one more than the history holds; the large minus keeps the rate at its
    // lower limit.
    for (let extra = 0; extra <= 500; extra++) system.executeQuest(id, 1, 0, 0, -extra - 100);
    expect(system.getQuestHistory(900)).toHaveLength(500);
    // At level 25 there is no further level, so this grant needs no stat rolls.
    system.grantExperience(id, 1);
    // Without an argument the history gives the last 50.
    expect(system.getQuestHistory()).toHaveLength(50);
  });
});

it('levels up several times from one grant, with the gains of each level', () => {
  const system = new QuestSystem(new ScriptedRng(2, 1, 2, 4, 3, 4));
  const id = system.addAdventurer('リナ');
  // The fraction is dropped, and 250 is exactly where level 3 starts. Strength gains 2 and then 4,
  // luck 1 and 3, endurance 2 and 4.
  expect(system.grantExperience(id, 250.9)).toEqual({ from: 1, to: 3 });
  expect(system.getAdventurer(id)).toMatchObject({ Experience: 250, Strength: 16, Luck: 14, Endurance: 16 });
});

it('gives a good sword the rare finds, not the common ones', () => {
  const rare = { ...WOLVES.PossibleRewards[0]!, DropRate: 30, IsRare: true };
  // Quality 100 adds 99 × 30 / 99 = 30 points. In the last case 90 + 60 is capped at 100.
  expect(rewardDropRate(rare, 100)).toBe(60);
  expect(rewardDropRate({ ...rare, IsRare: false }, 100)).toBe(30);
  expect(rewardDropRate({ ...rare, DropRate: 90 }, 200)).toBe(100);
});

it('never writes into the tables that it loads', () => {
  const row = freezeTable({
    AdventurerID: 3,
    Name: 'ガルド',
    Level: 5,
    Experience: 1500,
  } as AdventurerRecord);
  const system = questSystem();
  expect(system.loadAdventurersFromJson({ Adventurers: [row] })).toBe(true);
  // Writes to the loaded record; the row keeps its name because the system works on a copy.
  system.getAdventurer(3)!.Name = '後継';
  expect(system.getAdventurer(3)).toMatchObject({ Status: 'Available', HireCost: 0, Experience: 700 });
  expect(row.Name).toBe('ガルド');

  // Takes out the two fields that loading must fill in, with one day and no rewards.
  const { Duration: _, PossibleRewards: __, ...bare } = WOLVES;
  const errand = freezeTable(bare as Quest);
  expect(system.loadQuestsFromJson({ Quests: [errand] })).toBe(true);
  expect(system.getQuest(1)).toEqual({ ...errand, Duration: 1, PossibleRewards: [] });
});

it('says why a document cannot be read', () => {
  const system = new QuestSystem();
  // This is valid JSON, but its key is not "Quests", so it gets another message than broken text
  // does.
  expect(system.loadQuestsFromJson('{"Quest": []}')).toBe(false);
  expect(system.getLastError()).toBe('JSONのパースに失敗しました');
  expect(system.loadQuestsFromJson('{')).toBe(false);
  // The rest of the message comes from the JSON parser, so just the beginning is compared.
  expect(system.getLastError()).toMatch(/^JSON読み込みエラー: /);
});

it('corrects the experience of saves from before the table', () => {
  const system = questSystem();
  const id = system.addAdventurer('リナ', 5);
  // Taking the scale mark out makes the state look like an old save, whose experience is converted
  // on loading: 1500 at level 5 becomes 700.
  const { experienceScale, ...old } = system.toState();
  old.adventurers[0]!.Experience = 1500;
  system.loadState(old);
  expect(experienceScale).toBe('table');
  expect(system.getAdventurer(id)?.Experience).toBe(700);
});

it('deeds raise an adventurer’s rank', () => {
  const system = questSystem();
  const id = system.addAdventurer('リナ', 2, 10, 10, 10, 0, 'Hired');
  const ranks = new Set([system.getAdventurer(id)!.Rank]);
  for (let deed = 0; deed < 100; deed++) {
    system.recordDeed(id);
    ranks.add(system.getAdventurer(id)!.Rank);
  }
  // A Set keeps the order of first insertion, so this also checks the order in which the ranks are
  // reached.
  expect([...ranks]).toEqual(['Novice', 'Intermediate', 'Expert', 'Master']);
});
