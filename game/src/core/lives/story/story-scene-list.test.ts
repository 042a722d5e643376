/*
 * Checks the scene list as data: its ids against a stored snapshot, its texts for form, and its
 * triggers against the character chronicles. The text and chronicle checks gather results over the
 * whole list before a single assertion, so one failing run can show several offenders.
 */
import { expect, it } from 'vitest';
import { CHARACTER_CHRONICLES } from '../../../content/story/chronicle.ts';
import type { StoryTrigger } from '../../../content/story/scene.ts';
import { misprintsOf } from '../../../content/test-misprints.ts';
import { startGame } from '../../session/start-game.ts';
import { STORY_SCENES } from './story-scene-list.ts';

// Saves name the scenes that were read, and scenes that are due together play in the order of the list.
it('keeps the names and the order of the scenes', async () => {
  const ids = STORY_SCENES.map(({ id }) => id);
  // A repeated id makes the set smaller than the list. Lookup by id would find only the first of
  // the two.
  expect(new Set(ids).size).toBe(ids.length);
  await expect(`${ids.join('\n')}\n`).toMatchFileSnapshot('story-scene-list.txt');
});

it('is written in whole and clean sentences', () => {
  // The allowed slots come from a new game's variables, so a variable added there needs no change
  // here.
  const vars = new Set(Object.keys(startGame().getStoryVars()));
  const faults = STORY_SCENES.flatMap(({ id, titleKey, subtitleKey, pages, choices = [] }) => {
    const texts = [titleKey, subtitleKey, ...pages.map(({ textKey }) => textKey)];
    texts.push(...choices.map(({ labelKey }) => labelKey));
    // `{day}` passes because `day` is a key of the variables. A page with a speaker must lie
    // wholly inside one pair of brackets, and on one line, since `.` matches no line break. A page
    // of 84 characters passes, one of 85 is reported.
    return [
      ...texts.flatMap((text) => misprintsOf(text).map((fault) => `${id}: ${fault}: ${text}`)),
      ...texts.flatMap((text) =>
        Array.from(text.matchAll(/\{(\w*)\}/g), ([, slot = '']) => slot)
          .filter((slot) => !vars.has(slot))
          .map((slot) => `${id}: unknown slot {${slot}}`),
      ),
      ...pages
        .filter(({ speakerKey, textKey }) => speakerKey && !/^(「.*」|『.*』)$/.test(textKey))
        .map(({ textKey }) => `${id}: no brackets: ${textKey}`),
      ...pages
        .filter(({ textKey }) => textKey.length > 84)
        .map(({ textKey }) => `${id}: too long: ${textKey}`),
    ];
  });
  expect(faults).toEqual([]);
});

it('has a scene for every step and every end of a chronicle', () => {
  const triggers = new Map(STORY_SCENES.map(({ id, trigger }) => [id, trigger]));
  // A fate is turned into a milestone id in lower case: `Hero` becomes `ending_hero`.
  const expected = [...CHARACTER_CHRONICLES.values()].flatMap(
    ({ customerId, introSceneId, required, optional = [], endings }) => [
      [introSceneId, { kind: 'met', customerId }],
      ...[
        ...[...required, ...optional].map(({ sceneId, milestoneId }) => [sceneId, milestoneId]),
        ...Object.entries(endings).map(([fate, sceneId]) => [sceneId, `ending_${fate.toLowerCase()}`]),
      ].map(([sceneId, milestoneId]) => [sceneId, { kind: 'character', customerId, milestoneId }]),
    ],
  ) as [string, StoryTrigger][];
  // A chronicle's scene that is missing from the list gives undefined here and so fails the
  // comparison.
  expect(expected.map(([id]) => [id, triggers.get(id)])).toEqual(expected);
});
