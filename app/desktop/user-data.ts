import { homedir } from 'node:os';
import { isAbsolute, join, resolve } from 'node:path';

/** Another folder for this edition's data, as reviews and tests use it. */
const USER_DATA_SETTING = 'THV_REVIEW_USER_DATA';

let appName = 'Ulvenmark';

/** The application's name is also that of its data folder. */
export function nameApp(name: string): void {
  appName = name;
}

/** The folder that holds the data folders of all applications of this user. */
export function appDataRoot(): string {
  if (process.platform === 'win32') return process.env.APPDATA ?? join(homedir(), 'AppData', 'Roaming');
  if (process.platform === 'darwin') return join(homedir(), 'Library', 'Application Support');
  const configured = process.env.XDG_CONFIG_HOME;
  return configured && isAbsolute(configured) ? configured : join(homedir(), '.config');
}

/** This edition's own data folder. */
export function userDataFolder(): string {
  const chosen = process.env[USER_DATA_SETTING];
  return chosen ? resolve(chosen) : join(appDataRoot(), appName);
}
