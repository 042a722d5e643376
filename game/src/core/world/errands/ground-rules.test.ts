/*
 * Checks the ground rules against the real table of grounds: what shuts a ground, where a material
 * comes from, how a runner stands to a place, and how worked ground recovers. Expected lists and
 * numbers follow from the tiers, categories, travel days and access rules in that table, so
 * editing an entry can change them. Picks by hash are tried over many keys instead of being pinned
 * to one result.
 */
import { describe, expect, test } from 'vitest';
import {
  type GroundContext,
  groundFamiliarity,
  groundOptionsFor,
  groundTierForLevel,
  groundYield,
  homeGroundFor,
  huntingGroundState,
  materialGroundFor,
  recoveredWork,
} from './ground-rules.ts';
import { GROUNDS_BY_ID } from './hunting-grounds.ts';

const [SPRING, SUMMER, AUTUMN, WINTER] = [0, 1, 2, 3];
const ground = (id: string) => GROUNDS_BY_ID.get(id)!;

/**
 * Expected for whichever rule fails, since a ground's own note replaces the rule's text.
 */
const CRYPT_SHUT = '衛兵が固めている。戦が始まり、軍に顔が利くのでなければ入れない';
const FIELD_SHUT = 'この場所の名を、まだ誰も口にしていない';

// Rows come in pairs around a limit: standing 9 and 10, fame 259 and 260. The ironsand row without
// a season shows that an unknown season shuts nothing.
test.each<[string, GroundContext, string]>([
  ['ironsand', { season: SUMMER }, '雨季で川が濁っている'],
  ['ironsand', { season: WINTER }, ''],
  ['ironsand', {}, ''],
  ['royal_crypt', { atWar: false, factionStanding: { 王国軍: 50 } }, CRYPT_SHUT],
  ['royal_crypt', { atWar: true, factionStanding: { 王国軍: 9 } }, CRYPT_SHUT],
  ['royal_crypt', { atWar: true, factionStanding: { 王国軍: 10 } }, ''],
  ['stilled_field', { fame: 300, factionStanding: { 冒険者ギルド: 24 } }, FIELD_SHUT],
  ['stilled_field', { fame: 259, factionStanding: { 冒険者ギルド: 25 } }, FIELD_SHUT],
  ['stilled_field', { fame: 260, factionStanding: { 冒険者ギルド: 25 } }, ''],
])('%s under %o', (id, context, reason) => {
  expect(huntingGroundState(ground(id), context)).toMatchObject({ open: reason === '', reason });
});

test('a ground without a note of its own names the rule that shuts it', () => {
  // The roadside has no access rules, so the ones added here have no note to hide their text.
  const place = { ...ground('roadside'), access: { seasons: [SPRING, WINTER], minFame: 10 } };
  expect(huntingGroundState(place, { season: AUTUMN }).reason).toBe('春か冬にしか入れない');
  // Spring passes the season rule, which is tested first, and so the fame rule gets to speak.
  expect(huntingGroundState(place, { season: SPRING, fame: 9 }).reason).toBe('名声 10 が要る');
});

describe('where a material comes from', () => {
  const options = (season: number) => groundOptionsFor(9, 'Rare', '魔石', { season });

  // All five grounds are of tier 2 and three days away, so within the open and the shut group the
  // id alone sets the order.
  test.each([
    [SPRING, ['crystal_cave', 'drowned_pit', 'mistfen'], ['saltflat', 'thunder_hill']],
    [SUMMER, ['crystal_cave', 'drowned_pit', 'mistfen', 'saltflat', 'thunder_hill'], []],
    [WINTER, ['crystal_cave', 'drowned_pit', 'mistfen', 'thunder_hill'], ['saltflat']],
  ])('in season %i the shut grounds stand last', (season, open, shut) => {
    expect(options(season!).map((option) => option.ground.id)).toEqual([...open, ...shut]);
    expect(options(season!).filter((option) => !option.state.open)).toHaveLength(shut.length);
  });

  test('the pick comes from the open grounds, and from all when every one is shut', () => {
    for (let id = 1; id <= 60; id++) {
      const picked = materialGroundFor(id, 'Rare', '魔石', { season: SPRING });
      expect(huntingGroundState(picked, { season: SPRING }).open).toBe(true);
    }
    // Only the world's root and two others yield wood at the top; without fame just the rift is open.
    expect(materialGroundFor(3, 'Legendary', '木材', {}).id).toBe('abyss');
  });

  test('an epic material belongs to one of two tiers, by its number alone', () => {
    // Sixty numbers are enough for the hash to fall on both sides of 0.35, which separates tier 4
    // from tier 3.
    const tiers = new Set<number>();
    for (let id = 1; id <= 60; id++) tiers.add(materialGroundFor(id, 'Epic', '金属', {}).tier);
    expect([...tiers].sort()).toEqual([3, 4]);
  });
});

// Level 4 reaches tier 1, so the ruins of tier 3 are two above it; level 5 reaches tier 2 and they
// are one above.
test.each([
  [4, 'ruins', 'beyond'],
  [5, 'ruins', 'stretch'],
  [5, 'roadside', 'easy'],
  [30, 'world_root', 'sideways'],
  [30, 'roadside', 'easy'],
  [1, 'abyss', 'home'],
])('a runner of level %i takes %s as %s', (level, id, familiarity) => {
  // Home is always the abyss here. The row of level 1 shows that home is recognised before tiers
  // are compared.
  expect(groundFamiliarity(ground('abyss'), ground(id), level)).toBe(familiarity);
});

test('a home ground is of the runner’s tier or the one below, and stays the same', () => {
  for (let key = 1; key <= 80; key++) {
    const home = homeGroundFor(key, 12);
    expect([2, 3]).toContain(home.tier);
    // Levels 12 and 17 both reach tier 3, so the same key must lead to the same ground.
    expect(homeGroundFor(key, 17)).toBe(home);
  }
  // Takes the levels on both sides of each threshold.
  expect([4, 5, 9, 10, 17, 18, 27, 28].map(groundTierForLevel)).toEqual([1, 2, 2, 3, 3, 4, 4, 5]);
});

test('a worked ground recovers one run at a time', () => {
  // These bones recover one run in 20 turns, so after 19 turns all 3 still count and after 20 only
  // 2. Each run costs 0.8 times 0.25, or 0.2 of the yield, down to the floor of 0.25.
  const bones = ground('giant_bones');
  const after = (turns: number) => recoveredWork(bones, { worked: 3, lastDay: 10 }, 10 + turns);
  expect([0, 19, 20, 40, 500].map(after)).toEqual([3, 3, 2, 1, 0]);
  expect([0, 1, 3, 9].map((work) => groundYield(bones, work))).toEqual([1, 0.8, expect.closeTo(0.4), 0.25]);
  // A ground without depletion gives its full yield however often it is worked.
  expect(groundYield(ground('oldmine'), 50)).toBe(1);
});
