import { readdirSync, readFileSync } from 'node:fs';
import { basename, dirname, join, relative } from 'node:path';
import { expect, it } from 'vitest';

const SOURCES = import.meta.dirname;

/** A folder may import from itself and from those of later rows. Types may be imported from anywhere. */
const LAYERS = [['root'], ['ui'], ['app'], ['guide', 'i18n', 'audio'], ['core'], ['content']];

/** The owners construct the classes of all topics, and the lists beside them join all operations. */
const JOINS_TOPICS = new Set([
  'core/session/game-session.ts',
  'core/session/session-operations.ts',
  'core/workshop/crafting-facade.ts',
  'core/workshop/workshop-operations.ts',
]);

const IMPORT =
  /^(?:import|export)\s+(type\s)?[^;'"]*?from\s*['"]([^'"]+)['"]|^import\s*['"]([^'"]+)['"]|\bimport\(\s*['"]([^'"]+)['"]/gm;

interface Import {
  file: string;
  /** Path from the sources' folder, or the name of a package. */
  target: string;
  isType: boolean;
}

function readImports(): Import[] {
  const files = readdirSync(SOURCES, { recursive: true, encoding: 'utf8' }).map((file) =>
    file.replaceAll('\\', '/'),
  );
  return files
    .filter((file) => /\.tsx?$/.test(file))
    .flatMap((file) => {
      const text = readFileSync(join(SOURCES, file), 'utf8');
      return [...text.matchAll(IMPORT)].map((match) => {
        const path = match[2] ?? match[3] ?? match[4] ?? '';
        const target = path.startsWith('.') ? relative(SOURCES, join(SOURCES, dirname(file), path)) : path;
        return { file, target: target.replaceAll('\\', '/'), isType: match[1] !== undefined };
      });
    });
}

function findFault({ file, target }: Import): string | null {
  const [folder = '', topic] = file.split('/');
  const [targetFolder = '', targetTopic] = target.split('/');
  const layer = LAYERS.findIndex((folders) => folders.includes(folder));
  const targetLayer = LAYERS.findIndex((folders) => folders.includes(targetFolder));
  if (layer === -1) return 'stands in no known folder';
  if (targetLayer === -1)
    return folder === 'core' || folder === 'content' ? 'needs something outside the game' : null;
  if (targetLayer < layer) return 'points upwards';
  if (targetLayer === layer && folder !== targetFolder) return 'points to a neighbour';
  if (file.startsWith('ui/screens/') && target.startsWith('ui/workshop/'))
    return 'knows the room that it opens over';
  if (folder !== 'core' || targetFolder !== 'core' || topic === targetTopic) return null;
  const isShared = !target.includes('/', 'core/'.length) || targetTopic === 'rules';
  return isShared || JOINS_TOPICS.has(file) ? null : 'reaches another topic without the session';
}

it('lets imports point one way', () => {
  const isTest = (file: string) => /\.test\.tsx?$|\/test-[^/]*\.ts$/.test(file);
  const imports = readImports();
  const byTests = new Set(imports.filter(({ file }) => isTest(file)).map(({ target }) => target));
  const byTheGame = new Set(imports.filter(({ file }) => !isTest(file)).map(({ target }) => target));
  // What only tests import belongs to them and may build whole games, as they do.
  const checked = imports.filter(
    ({ file, isType }) => !isType && !isTest(file) && (byTheGame.has(file) || !byTests.has(file)),
  );
  expect(checked.length).toBeGreaterThan(100);
  const faults = checked.flatMap((found) => {
    const fault = findFault(found);
    return fault ? [`${found.file} imports ${found.target}: ${fault}`] : [];
  });
  expect(faults).toEqual([]);
});

it('keeps the clock and loose dice out of the rules', () => {
  const files = readdirSync(join(SOURCES, 'core'), { recursive: true, encoding: 'utf8' });
  const rules = files.filter((file) => /(?<!\.test)\.ts$/.test(file) && !/rules[\\/]random\.ts$/.test(file));
  const faults = rules.filter((file) =>
    /\bDate\b|\bset(Timeout|Interval)\b|Math\.random|\bperformance\./.test(
      readFileSync(join(SOURCES, 'core', file), 'utf8'),
    ),
  );
  // A loaded game has to go on like one that was never saved: dice come from the named streams.
  expect(faults).toEqual([]);
});

it('lets one file say who is expected at the door', () => {
  const changesList =
    /\b(scheduledCustomers|scriptedArrivals|todayCustomerQueue)(\.(push|shift|unshift|pop|splice)\(| = )/;
  const files = readdirSync(SOURCES, { recursive: true, encoding: 'utf8' });
  const writers = files.filter(
    (file) => /(?<!\.test)\.tsx?$/.test(file) && changesList.test(readFileSync(join(SOURCES, file), 'utf8')),
  );
  expect(writers.map((file) => basename(file)).sort()).toEqual(['appointments.ts', 'load-state.ts']);
});
