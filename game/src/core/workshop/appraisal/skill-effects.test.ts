/*
 * Checks how skill effects combine over a list of names and how far an edit of one table reaches.
 * The expected numbers come from the default rows, so a balance change there needs a matching
 * change here.
 */
import { expect, test } from 'vitest';
import { NEUTRAL_SKILL_EFFECT, SkillEffectTable } from './skill-effects.ts';

test('skills add up, but their factors on the value multiply', () => {
  const table = new SkillEffectTable();
  // The empty and the unknown name resolve to the neutral effect, which adds 0 and multiplies by
  // 1.
  expect(table.aggregate(['吸命', '聖別', '', '未知の技'])).toEqual({
    erosionPerDayDelta: 0,
    berserkBias: 6,
    heroBias: 10,
    valueMultiplier: 1.12 * 1.08,
    questSuccessDelta: 14,
    appealToAmbition: 10,
    appealToEthics: 4,
    deathChanceDelta: -19,
  });
  expect(table.aggregate(undefined)).toMatchObject({ heroBias: 0, valueMultiplier: 1 });
});

test('tuning one table changes the given fields of that table alone', () => {
  const table = new SkillEffectTable();
  table.setEffect('業火', { valueMultiplier: 2 });
  table.setEffect('新しい技', { berserkBias: 3 });
  expect(table.get('業火')).toMatchObject({ valueMultiplier: 2, berserkBias: 5 });
  expect(table.get('新しい技')).toEqual({ ...NEUTRAL_SKILL_EFFECT, berserkBias: 3 });
  expect(table.knownSkills().at(-1)).toBe('新しい技');
  expect(new SkillEffectTable().get('業火').valueMultiplier).toBe(1.07);

  // `setAll` replaces the whole map, so 吸命 turns neutral although it is a default skill.
  table.setAll(new Map([['業火', { ...NEUTRAL_SKILL_EFFECT, heroBias: 1 }]]));
  expect([table.get('業火').heroBias, table.get('吸命')]).toEqual([1, NEUTRAL_SKILL_EFFECT]);
});
