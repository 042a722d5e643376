/*
 * Checks the rules for lifespans, successors and heirs, mostly over a run of 400 ids. The rules
 * draw from a hash of the id, so results repeat exactly and the shares measured here do not vary
 * between runs. The two name functions ignore their draw: one always finds a name, the other
 * forces the fallback.
 */
import { describe, expect, it } from 'vitest';
import { DEFAULT_LIFE_BALANCE, DEFAULT_LINEAGE_BALANCE } from '../../rules/balance/lives.ts';
import type { AdventurerRecord } from '../../rules/database/records.ts';
import { adventurerLifespan, hasHeir, heirRelation, inheritedTrust, newcomer, reborn } from './life-rules.ts';

/**
 * Has no Generation or RespawnCount, so the rules start from 1 and 0, which gives the 2 and 1
 * expected below.
 */
const GALD = { AdventurerID: 3, Name: 'ガルド', Nickname: '疾風', Affiliation: '教会' } as AdventurerRecord;
const IDS = Array.from({ length: 400 }, (_, i) => i + 1);
const NOBODY = new Set<string>();
const callNike = () => 'ニケ';
const nameless = () => '';

it('gives every adventurer 30 to 60 years', () => {
  const lifespans = IDS.map((id) => adventurerLifespan(id, 1, DEFAULT_LIFE_BALANCE));
  // 720 and 1440 turns are 30 and 60 years of 24 turns.
  expect(Math.min(...lifespans)).toBeGreaterThanOrEqual(720);
  expect(Math.max(...lifespans)).toBeLessThanOrEqual(1440);
  expect(new Set(lifespans).size).toBeGreaterThan(200);
});

describe('a successor', () => {
  it('carries a unique name on, with a free name and modest gifts', () => {
    const heir = reborn(GALD, callNike, DEFAULT_LIFE_BALANCE);
    expect(heir).toMatchObject({
      Name: 'ニケ',
      Generation: 2,
      Level: 1,
      Fame: 5,
      Rank: 'Novice',
      Bio: '先代「ガルド」の名跡を継ぐ 2代目。',
    });
    for (const stat of [heir.Strength, heir.Luck, heir.Endurance]) {
      expect(stat).toBeGreaterThanOrEqual(8);
      expect(stat).toBeLessThanOrEqual(16);
    }
    expect(reborn(GALD, nameless, DEFAULT_LIFE_BALANCE).Name).toBe('疾風の後継');
    expect(reborn(GALD, callNike, DEFAULT_LIFE_BALANCE)).toEqual(heir);
  });

  it('of a common adventurer is somebody new of a low level', () => {
    // One affiliation leaves a single outcome, and the empty nickname list forces the numbered
    // fallback.
    const pools = { Affiliation: ['魔導院'], Nicknames: [] };
    const people = IDS.map((AdventurerID) => newcomer({ ...GALD, AdventurerID }, pools, callNike, NOBODY));
    expect(people[0]).toMatchObject({
      Name: 'ニケ',
      Nickname: '第1次の新顔',
      AppearanceKey: 'witch',
      IsUnique: false,
      RespawnCount: 1,
    });
    const levels = people.map((one) => one.Level!);
    expect([Math.min(...levels), Math.max(...levels)]).toEqual([1, 9]);
    // The exponent 1.6 favours low levels: a draw of 0.5 gives 1 + floor(0.33 * 9) = 3, and draws
    // up to about 0.6 stay at 4 or below.
    expect(levels.filter((level) => level <= 4).length).toBeGreaterThan(200);
    const stranger = newcomer(GALD, { Affiliation: [], Nicknames: [] }, nameless, NOBODY);
    expect(stranger).toMatchObject({ Name: '流れの冒険者3', Affiliation: '教会' });
  });
});

describe('an heir', () => {
  it('appears for a third of people, and for every promised sword', () => {
    const count = (bequest: boolean) =>
      IDS.filter((id) => hasHeir(id, bequest, DEFAULT_LINEAGE_BALANCE)).length / IDS.length;
    // One digit of precision allows a difference below 0.05, so shares between 0.29 and 0.39 pass.
    expect(count(false)).toBeCloseTo(0.34, 1);
    expect(count(true)).toBe(1);
  });

  it('is a child more often than not, and names the predecessor fittingly', () => {
    const heirs = IDS.map((id) => heirRelation(id, true, { isWoman: true, isYoung: false }));
    const children = heirs.filter((heir) => heir.relation === 'child');
    expect(children.length / IDS.length).toBeCloseTo(0.6, 1);
    expect(children.every((heir) => heir.kin === 'mother')).toBe(true);
    const ofTheYoung = IDS.map((id) => heirRelation(id, true, { isWoman: false, isYoung: true }).kin);
    // For the young, child turns into sibling and grandchild into apprentice, so no parent can
    // come up.
    expect(new Set(ofTheYoung)).toEqual(new Set(['brother', 'master', 'predecessor']));
    expect(
      heirs.filter((heir) => heir.relation === 'apprentice').every((heir) => heir.kin === 'master'),
    ).toBe(true);
  });

  it.each([
    [0, 20],
    [81, 41],
    [100, 50],
    [200, 75],
  ])('starts from a trust of %i at %i', (before, after) => {
    // 81 halves to 40.5 and rounds to 41; 0 is lifted to the minimum of 20, and 200 would give 100
    // but is cut to 75.
    expect(inheritedTrust(before, DEFAULT_LINEAGE_BALANCE)).toBe(after);
  });
});
