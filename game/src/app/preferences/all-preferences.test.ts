import { expect, it } from 'vitest';
import { withPageStorage } from '../test-storage.ts';
import * as audio from './audio-preferences.ts';
import * as screen from './interface-preferences.ts';
import * as story from './story-preferences.ts';

withPageStorage();

it('keeps each setting as the player has left it, whatever else is changed', () => {
  const settings = () => ({
    music: audio.getBgmVolume(),
    sounds: audio.getSeVolume(),
    isMuted: audio.isAudioMuted(),
    labels: screen.isHotspotLabelsOn(),
    tags: screen.isExhibitionTagsOn(),
    guide: screen.getGuideLevel(),
    asksForGoals: screen.isGoalsUntaught(),
    turnsPages: story.getStoryAutoAdvance(),
  });
  expect(settings()).toEqual({
    music: 70,
    sounds: 90,
    isMuted: false,
    labels: true,
    tags: true,
    guide: 'normal',
    asksForGoals: true,
    turnsPages: false,
  });
  audio.setBgmVolume(20);
  audio.setSeVolume(130);
  audio.setAudioMuted(true);
  screen.setHotspotLabels(false);
  screen.setExhibitionTags(false);
  screen.setGuideLevel('detailed');
  screen.markGoalsTaught();
  story.setStoryAutoAdvance(true);
  const changed = {
    music: 20,
    sounds: 100,
    isMuted: true,
    labels: false,
    tags: false,
    guide: 'detailed',
    asksForGoals: false,
    turnsPages: true,
  };
  expect(settings()).toEqual(changed);
  screen.setHotspotLabels(true);
  audio.setAudioMuted(false);
  expect(settings()).toEqual({ ...changed, labels: true, isMuted: false });
});
