/*
 * Takes a play from the trial edition over into this game. An envelope holds the state to go on
 * from; it is adopted from a save, captured at the last turn or, failing both, made after the
 * closing scenes, and it is kept as text for each running game. Listing reads the trial's saves
 * through that same chain, and importContinuation writes a chosen envelope into a slot and the
 * autosave. Whatever route an envelope takes, isValidContinuation decides whether it counts.
 */
import { cloneJson } from '../../core/rules/numbers.ts';
import { SAVE_VERSION } from '../../core/session/constants.ts';
import type { GameSession } from '../../core/session/game-session.ts';
import type { SaveData, StoredGame } from '../../core/session/saving/save-data.ts';
import { resetPlayLog } from '../play-log.ts';
import { desktopBridge } from '../saves/desktop-bridge.ts';
import { ACTIVE_SLOT_KEY, AUTOSAVE_KEY, metaKey, type SaveSlot, slotKey } from '../saves/keys.ts';
import { pageStorage } from '../saves/page-storage.ts';
import { parseSave, restoreGame } from '../saves/restore-game.ts';
import { describeGame } from '../saves/save-record.ts';
import { writeSaveBatch } from '../saves/save-storage.ts';
import { backupOf, forgetSave, secureReplaced } from '../saves/stored-games.ts';

/*
 * The trial edition covers the first year and ends with scenes of its own. Its play goes on here from the state before
 * them, which it keeps in an envelope beside its save; for older saves the state after them has to do.
 */

export interface ContinuationEnvelope {
  format: typeof FORMAT;
  version: 1;
  /** Absent: at the close of the first year. */
  resumePoint?: 'after-witness';
  state: SaveData;
}

export interface EarlierSaveEntry {
  source: 'auto' | SaveSlot;
  savedAt?: string;
  continuation: ContinuationEnvelope;
}

/**
 * What a save carries stays unknown until isValidContinuation has looked at it.
 */
type TrialSave = StoredGame & { demoContinuation?: unknown };

const FORMAT = 'ulvenmark-demo-continuation';
const LAST_TURN = 24;
const CLOSING_SCENE = 'demo_epilogue';
const CLOSING_SCENES: readonly string[] = [CLOSING_SCENE, 'demo_epilogue_completed'];

const EARLIER_EDITION_SAVE_KEYS: readonly { source: EarlierSaveEntry['source']; key: string }[] = [
  { source: 'auto', key: 'thv.demo.save.auto.v1' },
  { source: 1, key: 'thv.demo.save.v1' },
  { source: 2, key: 'thv.demo.save.v1.slot2' },
  { source: 3, key: 'thv.demo.save.v1.slot3' },
];
/**
 * Both limits count characters and apply before parsing: this one to a single save or envelope,
 * the next to the trial's whole save file.
 */
const MAX_SAVE_TEXT_LENGTH = 10 * 1024 * 1024;
const MAX_CONTAINER_LENGTH = 32 * 1024 * 1024;

/** The envelope's text for each game that has one. */
const continuationByGame = new WeakMap<GameSession, string>();
/**
 * Games whose save brought an envelope along, even a refused one. Without this mark
 * getContinuation could make a new envelope in place of the refused one. Like the map above, it
 * does not keep a game alive.
 */
const loadedWithContinuation = new WeakSet<GameSession>();

export function isValidContinuation(value: unknown): value is ContinuationEnvelope {
  const { format, version, resumePoint, state } = (value ?? {}) as Partial<ContinuationEnvelope>;
  if (format !== FORMAT || version !== 1 || !state) return false;
  if (resumePoint !== undefined && resumePoint !== 'after-witness') return false;
  const { craft, customer, story, time, statistics } = state as Partial<SaveData>;
  const day = time?.currentDay;
  // Without a resume point the day has to be exactly 24; with one, 25 or later. A missing day
  // becomes NaN and fails both.
  const isAtResumePoint = resumePoint ? Number(day) > LAST_TURN : day === LAST_TURN;
  // The order matters: seenScenes is known to be an array before it is searched. The day has to
  // agree between the clock and the workshop, no closing scene may be left as seen, and an
  // envelope may not hold another one.
  return (
    state.version === SAVE_VERSION &&
    state.initialized === true &&
    state.everOpened === true &&
    state.dayOpen === false &&
    !state.gameOver &&
    Number.isInteger(day) &&
    day === craft?.currentDay &&
    isAtResumePoint &&
    Number.isFinite(craft?.playerGold) &&
    Number.isInteger(state.worldSeed) &&
    [customer?.customers, state.customerNatures, story?.seenScenes, story?.choices].every(Array.isArray) &&
    Boolean(statistics) &&
    !story?.seenScenes.some((scene) => CLOSING_SCENES.includes(scene)) &&
    !('demoContinuation' in state)
  );
}

/** Keeps the envelope that a save of the trial edition carries, if it belongs to that very play. */
export function adoptContinuation(game: GameSession, save: TrialSave): void {
  const carried = save.demoContinuation;
  if (!carried) return;
  // Marked before the check, so that a broken envelope leaves its trace as well.
  loadedWithContinuation.add(game);
  if (!isValidContinuation(carried)) return;
  const { state } = carried;
  // An envelope is made earlier in the same play, so its seed has to match and neither its play
  // time nor its day may exceed those of the save. A missing play time counts as 0.
  const isSamePlay =
    state.worldSeed === save.worldSeed &&
    (state.playTimeSeconds ?? 0) <= (save.playTimeSeconds ?? 0) &&
    state.time.currentDay <= save.time.currentDay;
  if (isSamePlay) continuationByGame.set(game, JSON.stringify(carried));
}

/** At the close of the trial's last turn: the state with which the play will go on. */
export function captureContinuation(game: GameSession): void {
  // An envelope that exists already stays. The first closing scene may have been seen by now,
  // because keepState takes it out, but after the second one it is too late.
  const isDue =
    !continuationByGame.has(game) &&
    game.getDay() === LAST_TURN &&
    !game.isDayOpen() &&
    !game.isStorySceneSeen('demo_epilogue_completed') &&
    !game.isGameOver();
  if (isDue) keepState(game);
}

export function getContinuation(game: GameSession): ContinuationEnvelope | null {
  // Asking may make the envelope: a game past turn 24 with both scenes seen and none brought along
  // gets one here, and later calls return that one.
  const isAfterClosing =
    !continuationByGame.has(game) &&
    !loadedWithContinuation.has(game) &&
    game.getDay() > LAST_TURN &&
    !game.isDayOpen() &&
    CLOSING_SCENES.every((scene) => game.isStorySceneSeen(scene));
  if (isAfterClosing) keepState(game, 'after-witness');
  const text = continuationByGame.get(game);
  // Parsed anew at each call, so a caller who changes the result does not change what is kept.
  return text === undefined ? null : (JSON.parse(text) as ContinuationEnvelope);
}

function keepState(game: GameSession, resumePoint?: 'after-witness'): void {
  // Works on a copy, so that removing the closing scenes cannot reach into the running game.
  const state = cloneJson(game.save());
  state.story.seenScenes = state.story.seenScenes.filter((scene) => !CLOSING_SCENES.includes(scene));
  state.story.choices = state.story.choices.filter(([scene]) => scene !== CLOSING_SCENE);
  const envelope = { format: FORMAT, version: 1, ...(resumePoint && { resumePoint }), state };
  // A state that does not pass is dropped without an error, and the game simply has no envelope.
  if (isValidContinuation(envelope)) continuationByGame.set(game, JSON.stringify(envelope));
}

/** Null for a text that is no envelope, or whose state does not load as it says. */
export function parseContinuation(text: string): ContinuationEnvelope | null {
  if (text.length > MAX_SAVE_TEXT_LENGTH) return null;
  try {
    const envelope: unknown = JSON.parse(text);
    if (!isValidContinuation(envelope)) return null;
    // The check above sees only the outer shape. Loading the state shows whether a game comes out
    // of it, on the same day and with a finite sum of gold.
    const game = restoreGame(envelope.state);
    const isSound = game.getDay() === envelope.state.time.currentDay && Number.isFinite(game.getGold());
    return isSound ? envelope : null;
  } catch {
    return null;
  }
}

/** The trial's saves that can go on here, the newest first. */
export function listEarlierEditionSaves(): EarlierSaveEntry[] {
  const read = openEarlierEdition();
  const entries = EARLIER_EDITION_SAVE_KEYS.flatMap(({ source, key }) => {
    // One try for each save, so that a damaged one drops out alone and the others stay in the
    // list.
    try {
      const continuation = readEarlierSave(read(key));
      return continuation ? [{ source, ...readSavedAt(read(metaKey(key))), continuation }] : [];
    } catch {
      return [];
    }
  });
  const timeOf = ({ savedAt }: EarlierSaveEntry) =>
    savedAt ? Date.parse(savedAt) : Number.NEGATIVE_INFINITY;
  // Saves without a date go last. Two of them are compared as equal first, since subtracting one
  // infinity from the other would give NaN and upset the sort.
  return entries.sort((a, b) => (timeOf(a) === timeOf(b) ? 0 : timeOf(b) - timeOf(a)));
}

/** Under the shell the trial's own save file, else the page's storage. */
function openEarlierEdition(): (key: string) => unknown {
  if (!desktopBridge) return (key) => pageStorage()?.getItem(key);
  try {
    const text = desktopBridge.demoSaves?.read();
    // No text or one that is too long becomes null, and then an empty map, so each key reads as
    // undefined and the list stays empty.
    const container: unknown = text && text.length <= MAX_CONTAINER_LENGTH ? JSON.parse(text) : null;
    const saves = new Map(Object.entries(Array.isArray(container) ? {} : (container ?? {})));
    return (key) => saves.get(key);
  } catch {
    return () => undefined;
  }
}

function readEarlierSave(text: unknown): ContinuationEnvelope | null {
  if (typeof text !== 'string' || text.length > MAX_SAVE_TEXT_LENGTH) return null;
  const save: TrialSave | null = parseSave(text);
  if (save?.version !== SAVE_VERSION) return null;
  const game = restoreGame(save);
  // The order decides which envelope wins: the carried one first, then the state at turn 24, and
  // last the state after the closing scenes. The two later steps do nothing once an envelope is
  // there.
  adoptContinuation(game, save);
  // A save whose envelope was refused is given up, even if its own state could go on.
  if ('demoContinuation' in save && !continuationByGame.has(game)) return null;
  captureContinuation(game);
  const envelope = getContinuation(game);
  // The envelope passes once more through text and a trial load, so that only entries that really
  // load are listed.
  return envelope && parseContinuation(JSON.stringify(envelope));
}

function readSavedAt(meta: unknown): { savedAt?: string } {
  if (typeof meta !== 'string') return {};
  try {
    const { savedAt } = JSON.parse(meta) as { savedAt?: unknown };
    // Only dates that can be parsed get through, so that the sort of the list never meets NaN.
    return typeof savedAt === 'string' && !Number.isNaN(Date.parse(savedAt)) ? { savedAt } : {};
  } catch {
    return {};
  }
}

/** Writes the play into a slot and the autosave, in one unit. Null, and nothing written, when that fails. */
export function importContinuation(envelope: ContinuationEnvelope, slot: SaveSlot): GameSession | null {
  const key = slotKey(slot);
  try {
    // Checked again here, since an envelope may come from elsewhere than the list.
    const sound = parseContinuation(JSON.stringify(envelope));
    if (!sound) return null;
    const game = restoreGame(sound.state);
    // Written from the restored game rather than from the envelope, so that the slot and the
    // autosave hold the same text in the form this game saves.
    const save = JSON.stringify(game.save());
    const meta = JSON.stringify(describeGame(game, save));
    // Has to come before the batch, which overwrites the autosave.
    secureReplaced(AUTOSAVE_KEY);
    // The slot's backup, both saves, their meta entries and the active slot go in together.
    // Written one by one, a full storage could leave a new slot beside an old autosave.
    writeSaveBatch({
      ...backupOf(key),
      [key]: save,
      [metaKey(key)]: meta,
      [AUTOSAVE_KEY]: save,
      [metaKey(AUTOSAVE_KEY)]: meta,
      [ACTIVE_SLOT_KEY]: String(slot),
    });
    // Reached only when the batch went through; after a failure neither this nor the play log's
    // reset happens.
    forgetSave(key);
    resetPlayLog();
    return game;
  } catch (error) {
    console.error('[save]', error);
    return null;
  }
}
