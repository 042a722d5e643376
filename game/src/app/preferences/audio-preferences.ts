import { audio } from '../../audio/bus.ts';
import { clamp } from '../../core/rules/numbers.ts';
import { readVolumePref } from './interface-preferences.ts';
import { readSwitch, writeSetting, writeSwitch } from './stored-text.ts';

const BGM_KEY = 'thv.audio.bgm.v1';
const SE_KEY = 'thv.audio.se.v1';
const MUTE_KEY = 'thv.audio.mute.v1';

/** Volumes are whole percent. */
export const getBgmVolume = (): number => readVolumePref(BGM_KEY, 70);
export const getSeVolume = (): number => readVolumePref(SE_KEY, 90);
export const isAudioMuted = (): boolean => readSwitch(MUTE_KEY);

export function setBgmVolume(volume: number): void {
  writeVolume(BGM_KEY, volume);
  applyAudioPrefs();
}

export function setSeVolume(volume: number): void {
  writeVolume(SE_KEY, volume);
  applyAudioPrefs();
}

export function setAudioMuted(muted: boolean): void {
  writeSwitch(MUTE_KEY, muted);
  applyAudioPrefs();
}

export function applyAudioPrefs(): void {
  audio.configure({ bgm: getBgmVolume() / 100, se: getSeVolume() / 100 });
  audio.setEnabled(!isAudioMuted());
}

function writeVolume(key: string, volume: number): void {
  writeSetting(key, String(clamp(Math.round(volume), 0, 100)));
}
