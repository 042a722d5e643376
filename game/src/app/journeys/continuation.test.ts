/*
 * Tests how a play of the trial edition is found, judged and taken over. The helpers play real
 * turns to reach the end of the first year, and the saves are put into the page's storage under
 * the trial's own keys. From there the tests follow the path of a play: listing, refusal of faulty
 * envelopes, and the import, which has to write everything or nothing.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { openTestShop } from '../../core/counter/test-counter.ts';
import type { GameSession } from '../../core/session/game-session.ts';
import type { SaveData } from '../../core/session/saving/save-data.ts';
import { loadAutosave } from '../saves/autosave.ts';
import { listSaveSlots, loadSlot, restoreSlotBackup, saveToSlot } from '../saves/slots.ts';
import { withPageStorage } from '../test-storage.ts';
import {
  type ContinuationEnvelope,
  importContinuation,
  isValidContinuation,
  listEarlierEditionSaves,
  parseContinuation,
} from './continuation.ts';

const stored = withPageStorage();
beforeEach(() => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
});

/** The trial's play at the close of a turn. */
function playTrial(turns: number): GameSession {
  const game = openTestShop();
  // Stops only when the day is reached and the shop has been open at least once, since an envelope
  // without everOpened is refused. Each round ends the day it began, so the game is returned
  // between days.
  while (game.getDay() < turns || !game.everOpened) {
    game.beginDay();
    game.endDay();
  }
  return game;
}

/**
 * Leaves two seen scenes and one choice behind, all of which the envelope has to be rid of.
 */
function seeClosingScenes(game: GameSession): void {
  game.markStorySceneSeen('demo_epilogue');
  game.recordStoryChoice('demo_epilogue', 'wait');
  game.markStorySceneSeen('demo_epilogue_completed');
}

/**
 * Without extras this describes the close of the first year, with no resume point.
 */
const envelopeOf = (state: SaveData, extra: Partial<ContinuationEnvelope> = {}) => ({
  format: 'ulvenmark-demo-continuation',
  version: 1,
  state,
  ...extra,
});

function storeTrialSave(key: string, save: object, savedAt?: string): void {
  stored.set(key, JSON.stringify(save));
  if (savedAt) stored.set(`${key}.meta`, JSON.stringify({ savedAt }));
}

it('lists the trial’s saves that can go on, the newest first', () => {
  const yearEnd = playTrial(24);
  const state = yearEnd.save();
  storeTrialSave('thv.demo.save.v1', state, '2026-01-02T00:00:00.000Z');
  // The newest of the three slots, but turn 20 is too early to go on from, so it must not be
  // listed.
  storeTrialSave('thv.demo.save.v1.slot2', playTrial(20).save(), '2026-01-05T00:00:00.000Z');
  // A text that breaks off: it has to be skipped without hiding the other saves.
  stored.set('thv.demo.save.v1.slot3', '{"version":3');

  // This play goes on past the closing scenes. Its own state would be too late, but it carries the
  // envelope made before them, and that state is the one to be listed.
  yearEnd.markStorySceneSeen('demo_epilogue');
  yearEnd.beginDay();
  yearEnd.endDay();
  yearEnd.markStorySceneSeen('demo_epilogue_completed');
  const carrying = { ...yearEnd.save(), demoContinuation: envelopeOf(state) };
  storeTrialSave('thv.demo.save.auto.v1', carrying, '2026-01-03T00:00:00.000Z');

  const entries = listEarlierEditionSaves();
  expect(entries.map(({ source, savedAt }) => [source, savedAt])).toEqual([
    ['auto', '2026-01-03T00:00:00.000Z'],
    [1, '2026-01-02T00:00:00.000Z'],
  ]);
  for (const { continuation } of entries) {
    expect(continuation.resumePoint).toBeUndefined();
    expect(continuation.state).toEqual(state);
  }
});

it('goes on after the closing scenes where an older save has nothing better', () => {
  // Turn 25 with both scenes seen and no envelope: the state after them is used, with the scenes
  // and the choice taken out.
  const game = playTrial(25);
  seeClosingScenes(game);
  storeTrialSave('thv.demo.save.v1', game.save());
  const [entry] = listEarlierEditionSaves();
  expect(entry?.continuation.resumePoint).toBe('after-witness');
  expect(entry?.continuation.state.story).toMatchObject({ seenScenes: [], choices: [] });
});

it('refuses envelopes that another play or a broken save could have left', () => {
  const state = playTrial(24).save();
  expect(isValidContinuation(envelopeOf(state))).toBe(true);
  // Each entry spoils one thing in an envelope that is valid otherwise. The resume point fails
  // because it asks for a day after 24, and this state stands at 24.
  const faults: unknown[] = [
    null,
    envelopeOf(state, { resumePoint: 'after-witness' }),
    envelopeOf({ ...state, dayOpen: true }),
    envelopeOf({ ...state, gameOver: true }),
    envelopeOf({ ...state, time: { ...state.time, currentDay: 23 } }),
    envelopeOf({ ...state, story: { ...state.story, seenScenes: ['demo_epilogue'] } }),
    envelopeOf({ ...state, demoContinuation: {} } as SaveData),
  ];
  expect(faults.filter(isValidContinuation)).toEqual([]);
  expect(parseContinuation(`${' '.repeat(10 * 1024 * 1024)}{}`)).toBeNull();

  // The save itself stands at turn 24 and could go on, but its envelope has another world seed.
  // The entry is refused as a whole instead of falling back on the save.
  storeTrialSave('thv.demo.save.v1', { ...state, demoContinuation: envelopeOf({ ...state, worldSeed: 1 }) });
  expect(listEarlierEditionSaves()).toEqual([]);
});

it('imports into a slot and the autosave at once, or not at all', () => {
  const envelope = envelopeOf(playTrial(24).save()) as ContinuationEnvelope;
  // Gives the slot an earlier game, so that the import has something to keep as a backup.
  saveToSlot(openTestShop({ initialGold: 77 }), 2);
  const before = new Map(stored);
  const store = localStorage.setItem;
  const full = vi.spyOn(localStorage, 'setItem').mockImplementation((key, text) => {
    // Only the autosave's key fails, so a slot that was written on its own would show up in the
    // comparison below.
    if (key === 'thv.save.auto.v1') throw new Error('QuotaExceededError');
    store(key, text);
  });
  expect(importContinuation(envelope, 2)).toBeNull();
  full.mockRestore();
  expect(new Map(stored)).toEqual(before);

  expect(importContinuation(envelope, 2)?.getDay()).toBe(24);
  expect(loadSlot()?.save()).toEqual(envelope.state);
  expect(loadAutosave()?.save()).toEqual(envelope.state);
  // The list starts with slot 1, so index 1 is slot 2.
  expect(listSaveSlots()[1]?.hasBackup).toBe(true);
});

it('keeps a play that was imported over a damaged save, once the next save takes its place', () => {
  stored.set('thv.save.v1', '{"version":3');
  // The damaged text is met by a load before the import replaces it.
  expect(loadSlot(1)).toBeNull();
  importContinuation(envelopeOf(playTrial(24).save()) as ContinuationEnvelope, 1);
  // This save has to move the imported play into the backup, from which it is then restored at
  // turn 24.
  saveToSlot(openTestShop(), 1);
  expect(restoreSlotBackup(1)).toBe(true);
  expect(loadSlot(1)?.getDay()).toBe(24);
});
