/*
 * Checks how rarity, quality and skill turn into flags, and how those flags turn into a timed list
 * of steps. The timeline tests take their flags from getRevealFlags itself, so a change to a tier
 * shows up in the expected steps too.
 */
import { expect, it } from 'vitest';
import { getRevealFlags, type RevealContext } from './reveal-flags.ts';
import { type RevealEvent, revealSteps } from './reveal-timeline.ts';

const COMBINATION: RevealContext = { recipeSword: false, certainSkill: false, newRecipe: false };
const flagsOf = (Rarity: string, Quality: number, UniqueSkill = '', context = COMBINATION) =>
  getRevealFlags({ Rarity, Quality, UniqueSkill }, context);

// The rows sit on both sides of two limits: 82 for an epic sword near a legend, 81 for a missed
// skill on a plainer one. Epic 82 without a skill reports the near legend alone, because that flag
// rules the other out.
it.each([
  ['Epic', 82, '', { nearMissLegend: true, nearMissSkill: false }],
  ['Epic', 81, '', { nearMissLegend: false, nearMissSkill: true }],
  ['Epic', 82, '炎帝の加護', { nearMissLegend: true, nearMissSkill: false }],
  ['Common', 81, '', { nearMissLegend: false, nearMissSkill: true }],
  ['Common', 80, '', { nearMissLegend: false, nearMissSkill: false }],
  ['Legendary', 95, '', { tier: 'legend', nearMissLegend: false, nearMissSkill: true }],
  ['Uncommon', 40, '炎帝の加護', { tier: 'common', hasSkill: true, nearMissSkill: false }],
])('judges a sword of rarity %s and quality %d with the skill "%s"', (rarity, quality, skill, expected) => {
  expect(flagsOf(rarity, quality, skill)).toMatchObject(expected);
});

it('never speaks of a missed skill where the recipe settles it', () => {
  const context = { ...COMBINATION, recipeSword: true, certainSkill: true };
  expect(flagsOf('Common', 95, '', context)).toMatchObject({ nearMissSkill: false, certainSkill: false });
});

/** One line for each event, as a listener would note it down. */
const notes = (events: readonly RevealEvent[]): string[] =>
  events.map((event) => {
    // Events have no field for their kind, so the key that is present tells them apart.
    if ('stage' in event) return `${event.at} ${event.stage}`;
    if ('sound' in event) return `${event.at} ${event.sound}`;
    if ('swell' in event) return `${event.at} ${event.swell}`;
    // Whatever is left counts as the music's return, which fits the lists made by revealSteps but
    // not a toast, a call or a duck.
    return 'stinger' in event ? `${event.at} ${event.stinger}` : `${event.at} music back`;
  });

it('leads a near legend with a skill from darkness to its full shape', () => {
  expect(notes(revealSteps(flagsOf('Epic', 90, '炎帝の加護'), false))).toEqual([
    '0 dark',
    '0 bgm_appraisal_swell_rare',
    '160 silhouette',
    '160 se_appraise_reveal',
    '520 rarity',
    '520 stinger_appraisal_reveal_rare',
    '520 se_appraise_rarity_up',
    '520 se_rune_hum',
    '940 crest',
    '940 stinger_skill_awaken',
    '1320 full',
    '1320 se_appraise_rarity_up',
    '1320 music back',
  ]);
});

// No line for the music's return is expected, as the stinger's own options restore it.
it.each([
  ['Rare', 'stinger_appraisal_reveal_rare'],
  ['Common', 'stinger_appraisal_reveal_common'],
  ['Legendary', 'stinger_appraisal_reveal_legend'],
])('shows a sword of rarity %s at once where motion is reduced', (rarity, stinger) => {
  expect(notes(revealSteps(flagsOf(rarity, 50), true))).toEqual([
    '0 se_appraise_reveal',
    `0 ${stinger}`,
    '0 full',
  ]);
});
