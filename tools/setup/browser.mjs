import { readFileSync } from 'node:fs';
import { BROWSER_SETTING, findBrowser } from '../../app/desktop/host/find-browser.mjs';
import { showWhile } from './progress.mjs';
import { run, SetupError } from './run.mjs';

export const BROWSER_ADVICE =
  'The game window needs Chrome, Chromium, Edge, Brave or Vivaldi: please install one of them' +
  ` (or name its program in the setting ${BROWSER_SETTING}).`;

/** On Linux a window needs a session with a screen. */
export function needScreen() {
  const { DISPLAY, WAYLAND_DISPLAY, ULVENMARK_BROWSER_SWITCHES: switches = '' } = process.env;
  if (process.platform !== 'linux' || DISPLAY || WAYLAND_DISPLAY || switches.includes('--headless')) return;
  throw new SetupError(
    'There is no screen here to open the game on: start it from a desktop session, or use "npm run web" and a browser.',
  );
}

/**
 * Finds the browser that draws the game; a Debian machine used as root (a build server, a container) gets one.
 * @returns {Promise<string | null>} its program
 */
export async function provideBrowser() {
  const found = findBrowser();
  const chosen = process.env[BROWSER_SETTING];
  if (chosen && !found)
    throw new SetupError(`The setting ${BROWSER_SETTING} names ${chosen}, but no program is there.`);
  if (found || !isDebianRoot()) return found;
  const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
  const what = 'Installing Chromium';
  await showWhile(what, run('apt-get', ['update', '-qq'], { env }));
  const install = ['install', '-y', '-qq', '--no-install-recommends', 'chromium'];
  await showWhile(what, run('apt-get', install, { env }));
  return findBrowser();
}

function isDebianRoot() {
  if (process.platform !== 'linux' || process.getuid?.() !== 0) return false;
  try {
    return /^ID=debian$/m.test(readFileSync('/etc/os-release', 'utf8'));
  } catch {
    return false;
  }
}
