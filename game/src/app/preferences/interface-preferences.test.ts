import { beforeEach, expect, it, vi } from 'vitest';
import {
  getGuideLevel,
  isCounterSectionOpen,
  isGuideNoteSeen,
  isHotspotLabelsOn,
  isScreenHelpSeen,
  markGuideNoteSeen,
  markScreenHelpSeen,
  readVolumePref,
  resetSeenNotes,
  setCounterSectionOpen,
} from './interface-preferences.ts';

const stored = new Map<string, string>();
beforeEach(() => {
  stored.clear();
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => stored.get(key) ?? null,
    setItem: (key: string, text: string) => stored.set(key, text),
    removeItem: (key: string) => stored.delete(key),
  });
});

it.each([
  ['135', 100],
  ['-4', 0],
  [' 42.5 ', 43],
  ['loud', 70],
  ['', 0],
])('reads the stored volume %j as %i', (text, volume) => {
  stored.set('volume', text);
  expect(readVolumePref('volume', 70)).toBe(volume);
  expect(readVolumePref('absent', 70)).toBe(70);
});

it('reads what it does not know as the default', () => {
  stored.set('thv.ui.guideLevel.v1', 'loud').set('thv.ui.hotspotLabels.v1', 'false');
  expect(getGuideLevel()).toBe('normal');
  expect(isHotspotLabelsOn()).toBe(true);
});

it('remembers what was seen until it is reset', () => {
  stored.set('thv.ui.guideSeen.v1', '{"a":1}');
  markGuideNoteSeen('first-sale');
  markScreenHelpSeen('forge');
  expect(stored.get('thv.ui.guideSeen.v1')).toBe('["first-sale"]');
  expect([isGuideNoteSeen('first-sale'), isGuideNoteSeen('other')]).toEqual([true, false]);
  stored.set('thv.ui.guideSeen.v1', '["*"]');
  expect(isGuideNoteSeen('other')).toBe(true);
  resetSeenNotes();
  expect([isGuideNoteSeen('other'), isScreenHelpSeen('forge')]).toEqual([false, false]);
});

it('keeps each section of the counter as the player left it', () => {
  stored.set('thv.ui.counterSections.v1', '[true]');
  expect([isCounterSectionOpen('sword'), isCounterSectionOpen('match')]).toEqual([true, false]);
  setCounterSectionOpen('match', true);
  setCounterSectionOpen('sword', false);
  expect([isCounterSectionOpen('sword'), isCounterSectionOpen('match')]).toEqual([false, true]);
});
