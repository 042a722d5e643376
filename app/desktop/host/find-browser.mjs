import { accessSync, constants, statSync } from 'node:fs';
import { homedir } from 'node:os';
import { delimiter, join } from 'node:path';

/** The setting that names a browser when the search does not find the wanted one. */
export const BROWSER_SETTING = 'ULVENMARK_BROWSER';

const COMMANDS = [
  'google-chrome-stable',
  'google-chrome',
  'chromium',
  'chromium-browser',
  'microsoft-edge-stable',
  'microsoft-edge',
  'brave-browser',
  'brave',
  'vivaldi-stable',
  'vivaldi',
];
const MAC_APPS = ['Google Chrome', 'Chromium', 'Microsoft Edge', 'Brave Browser', 'Vivaldi'];
const WINDOWS_PROGRAMS = [
  'Google\\Chrome\\Application\\chrome.exe',
  'Microsoft\\Edge\\Application\\msedge.exe',
  'Chromium\\Application\\chrome.exe',
  'BraveSoftware\\Brave-Browser\\Application\\brave.exe',
  'Vivaldi\\Application\\vivaldi.exe',
];

/**
 * Finds an installed browser of the Chromium family, which draws the game's window. Plain JavaScript, because the
 * set-up programs ask before any package is there.
 * @returns {string | null} full path of the program
 */
export function findBrowser() {
  const chosen = process.env[BROWSER_SETTING];
  if (chosen) return isProgram(chosen) ? chosen : onPath([chosen]);
  if (process.platform === 'win32') return firstProgram(windowsCandidates());
  const found = onPath(COMMANDS);
  return found ?? (process.platform === 'darwin' ? firstProgram(macCandidates()) : null);
}

/** @param {string[]} commands */
function onPath(commands) {
  const folders = (process.env.PATH ?? '').split(delimiter).filter(Boolean);
  return firstProgram(commands.flatMap((command) => folders.map((folder) => join(folder, command))));
}

function macCandidates() {
  return MAC_APPS.flatMap((app) =>
    ['/Applications', join(homedir(), 'Applications')].map((folder) =>
      join(folder, `${app}.app`, 'Contents', 'MacOS', app),
    ),
  );
}

function windowsCandidates() {
  const { ProgramFiles, 'ProgramFiles(x86)': programFiles32, LOCALAPPDATA } = process.env;
  return WINDOWS_PROGRAMS.flatMap((program) =>
    [ProgramFiles, programFiles32, LOCALAPPDATA].flatMap((folder) => (folder ? [join(folder, program)] : [])),
  );
}

/** @param {string[]} candidates */
function firstProgram(candidates) {
  return candidates.find(isProgram) ?? null;
}

/** @param {string} path */
function isProgram(path) {
  try {
    accessSync(path, constants.X_OK);
    return statSync(path).isFile();
  } catch {
    return false;
  }
}
