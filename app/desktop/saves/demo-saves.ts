import { readFileSync, statSync } from 'node:fs';
import { isAbsolute, join } from 'node:path';
import { answerPage } from '../page-requests.ts';
import { appDataRoot } from '../user-data.ts';
import { parseContainer } from './save-container.ts';
import { MAX_SAVE_BYTES, SAVE_DIR_NAME } from './save-store.ts';

/** The saves that the earlier edition left, as it wrote them, or null. */
export function readDemoSaveContainer(): string | null {
  const folder = demoFolder();
  if (!folder) return null;
  const target = join(folder, SAVE_DIR_NAME, 'demo-save-data.json');
  for (const candidate of [target, `${target}.bak`]) {
    try {
      if (statSync(candidate).size > MAX_SAVE_BYTES) continue;
      const text = readFileSync(candidate, 'utf8');
      if (parseContainer(text)) return text;
    } catch {
      // Absent or locked: the next candidate may do.
    }
  }
  return null;
}

export function registerDemoSaveReadIpc(): void {
  answerPage('demo-saves/read', readDemoSaveContainer);
}

/** A review with a data folder of its own must not find the player's real saves, unless it names their folder too. */
function demoFolder(): string | null {
  const { THV_REVIEW_DEMO_USER_DATA: chosen, THV_REVIEW_USER_DATA: reviewed } = process.env;
  if (chosen) return isAbsolute(chosen) ? chosen : null;
  return reviewed ? null : join(appDataRoot(), 'Ulvenmark Demo');
}
