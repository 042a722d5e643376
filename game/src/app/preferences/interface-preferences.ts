import { pageStorage } from '../saves/page-storage.ts';
import { readSetting as read, writeSetting as write } from './stored-text.ts';

/** Settings of the interface. They hold for every game of this player, so they stand beside the saves, not in them. */
const KEYS = {
  hotspotLabels: 'thv.ui.hotspotLabels.v1',
  goalsTaught: 'thv.ui.goalsTaught.v1',
  guideLevel: 'thv.ui.guideLevel.v1',
  guideSeen: 'thv.ui.guideSeen.v1',
  screenHelpSeen: 'thv.ui.screenHelpSeen.v1',
  exhibitionTags: 'thv.ui.exhibitionTags.v1',
  counterSections: 'thv.ui.counterSections.v1',
} as const;

/** Quiet: no notes by themselves. Detailed: each screen explains itself when it is first shown. */
export type GuideLevel = 'normal' | 'detailed' | 'quiet';

/** Stands in the list of seen notes for all of them. */
const EVERY_NOTE = '*';

export type CounterSection = 'faction' | 'donation' | 'sword' | 'match' | 'skills';
export const COUNTER_SECTION_DEFAULTS: Readonly<Record<CounterSection, boolean>> = {
  faction: false,
  donation: false,
  sword: true,
  match: false,
  skills: false,
};

export const UI_PREFS_EVENT = 'thv:ui-prefs-change';

export const isHotspotLabelsOn = (): boolean => read(KEYS.hotspotLabels) !== '0';
export function setHotspotLabels(on: boolean): void {
  write(KEYS.hotspotLabels, on ? '1' : '0');
  announceChange();
}

/** Without storage the goals could never count as taught, so nothing asks for it. */
export const isGoalsUntaught = (): boolean => pageStorage() !== null && read(KEYS.goalsTaught) !== '1';
export const markGoalsTaught = (): void => write(KEYS.goalsTaught, '1');

export function getGuideLevel(): GuideLevel {
  const level = read(KEYS.guideLevel);
  return level === 'detailed' || level === 'quiet' ? level : 'normal';
}
export function setGuideLevel(level: GuideLevel): void {
  write(KEYS.guideLevel, level);
  announceChange();
}

export function isGuideNoteSeen(noteId: string): boolean {
  const seen = readStringListPref(KEYS.guideSeen);
  return seen.includes(noteId) || seen.includes(EVERY_NOTE);
}
export const markGuideNoteSeen = (noteId: string): void => addToStringListPref(KEYS.guideSeen, noteId);

export const isScreenHelpSeen = (helpId: string): boolean =>
  readStringListPref(KEYS.screenHelpSeen).includes(helpId);
export const markScreenHelpSeen = (helpId: string): void => addToStringListPref(KEYS.screenHelpSeen, helpId);

/** Every note and every screen's help counts as unseen again. */
export function resetSeenNotes(): void {
  pageStorage()?.removeItem(KEYS.guideSeen);
  pageStorage()?.removeItem(KEYS.screenHelpSeen);
  announceChange();
}

export const isExhibitionTagsOn = (): boolean => read(KEYS.exhibitionTags) !== '0';
export function setExhibitionTags(on: boolean): void {
  write(KEYS.exhibitionTags, on ? '1' : '0');
  announceChange();
}

export function readCounterSections(): Record<string, unknown> {
  const stored = readJson(KEYS.counterSections);
  return typeof stored === 'object' && stored !== null && !Array.isArray(stored) ? { ...stored } : {};
}
export function isCounterSectionOpen(section: CounterSection): boolean {
  const stored = readCounterSections()[section];
  return typeof stored === 'boolean' ? stored : COUNTER_SECTION_DEFAULTS[section];
}
export const setCounterSectionOpen = (section: CounterSection, isOpen: boolean): void =>
  write(KEYS.counterSections, JSON.stringify({ ...readCounterSections(), [section]: isOpen }));

/** Calls the listener whenever a setting changes that open screens show. Returns what ends it. */
export function subscribeUiPrefs(listener: () => void): () => void {
  if (typeof window === 'undefined') return () => {};
  window.addEventListener(UI_PREFS_EVENT, listener);
  return () => window.removeEventListener(UI_PREFS_EVENT, listener);
}

export function readStringListPref(key: string): string[] {
  const stored = readJson(key);
  return Array.isArray(stored) ? stored.filter((entry): entry is string => typeof entry === 'string') : [];
}

export function addToStringListPref(key: string, text: string): void {
  const list = readStringListPref(key);
  if (!list.includes(text)) write(key, JSON.stringify([...list, text]));
}

/** A whole number from 0 to 100. */
export function readVolumePref(key: string, fallback: number): number {
  const stored = read(key);
  const volume = stored === null ? Number.NaN : Number(stored);
  return Number.isFinite(volume) ? Math.min(100, Math.max(0, Math.round(volume))) : fallback;
}

function announceChange(): void {
  if (typeof window !== 'undefined') window.dispatchEvent(new Event(UI_PREFS_EVENT));
}

function readJson(key: string): unknown {
  try {
    return JSON.parse(read(key) ?? 'null');
  } catch {
    return null;
  }
}
