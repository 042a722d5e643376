/*
 * Tests the story record by itself, without a session: which entries keep their first value and
 * which take the last, what input is ignored, and how the state comes through saving, loading and
 * migration.
 */
import { expect, it } from 'vitest';
import { StorySystem } from './story-system.ts';

it('keeps what came first: a scene’s turn of reading and a character’s fate', () => {
  const story = new StorySystem();
  story.markSceneSeen('prologue');
  story.markSceneSeenAt('ch1_start', 3.7);
  story.markSceneSeenAt('ch1_start', 9);
  story.recordCharacterFate(1005, 'Hero', 12);
  story.recordCharacterFate(1005, 'Dead', 13);
  // Marking without a turn makes the scene seen but stores no turn. The 3.7 is rounded down to 3,
  // and the later 9 is dropped.
  expect(story.getSceneReadTurn('prologue')).toBeUndefined();
  expect(story.getSceneReadTurn('ch1_start')).toBe(3);
  expect(story.getCharacterFate(1005)).toEqual({ fate: 'Hero', swordId: 12 });
});

it('lets later choices and sword bindings replace earlier ones', () => {
  const story = new StorySystem();
  for (const choice of ['guard', 'power']) story.recordChoice('vow', choice);
  // 5 replaces 4, but 0 is not a valid sword and leaves the 5 in place.
  for (const swordId of [4, 5, 0]) story.bindCharacterSword('1005:main', swordId);
  expect([story.getChoice('vow'), story.getCharacterSwordBinding('1005:main')]).toEqual(['power', 5]);
});

it('ignores blank names', () => {
  const story = new StorySystem();
  // Taken before the calls, so any entry that slips in shows up as a difference.
  const empty = story.toState();
  story.markSceneSeenAt(' ', 1);
  story.setFlag('');
  story.recordChoice('vow', ' ');
  story.completeCharacterMilestone('');
  story.bindCharacterSword(' ', 3);
  expect(story.toState()).toEqual(empty);
});

it('remembers the last five hundred deliveries', () => {
  const story = new StorySystem();
  // The 501st entry pushes out the oldest, so turn 2 comes first. The delivery of turn 502 has
  // contributor 0 and is ignored, which keeps 501 last.
  for (let turn = 1; turn <= 501; turn++) story.recordMaterialDelivery(turn, 1000007);
  story.recordMaterialDelivery(502, 0);
  const deliveries = story.getMaterialDeliveries();
  expect([deliveries.length, deliveries[0], deliveries.at(-1)]).toEqual([500, [2, 1000007], [501, 1000007]]);
});

it('survives saving, and reads saves from before the chronicles', () => {
  const story = new StorySystem();
  story.markSceneSeenAt('prologue', 1);
  story.markIntroSeen();
  story.setFlag('guide:counter');
  story.recordCharacterFate(1005, 'Berserk', 12);
  const text = JSON.stringify(story.toState());
  const again = new StorySystem();
  again.loadState(JSON.parse(text));
  // Comparing the text also checks the order of keys and entries, which matters for the playback
  // of lists.
  expect(JSON.stringify(again.toState())).toBe(text);

  // Loading replaces everything: the flag and the fate from the load before are gone, and lists
  // missing from the save become empty.
  again.loadState({ seenScenes: ['prologue'] });
  expect(again.toState()).toEqual({ ...new StorySystem().toState(), seenScenes: ['prologue'] });
});

it('takes over the endings and flags of the old campaign list', () => {
  const story = new StorySystem();
  // An entry with the prefix loses it and goes to the endings, while `vow_power` stays a flag.
  story.migrateLegacyFlags(['ending:Guardian', 'vow_power', '']);
  expect([story.getSeenEndings(), story.getFlags()]).toEqual([['Guardian'], ['vow_power']]);
});
