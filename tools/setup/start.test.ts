import { spawnSync } from 'node:child_process';
import { cpSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, it, onTestFinished } from 'vitest';
import { ROOT } from './run.mjs';

it.each([
  ['in a folder whose name the build cannot read', 'a#b', 'take the # or ? out'],
  ['without its packages and tools', 'a b', 'Making pictures failed'],
])('ends in one sentence %s', (_, name, sentence) => {
  const folder = join(mkdtempSync(join(tmpdir(), 'setup-')), name);
  onTestFinished(() => rmSync(join(folder, '..'), { recursive: true }));
  for (const part of ['tools/setup', 'app/desktop/host'])
    cpSync(join(ROOT, part), join(folder, part), { recursive: true });
  const { stderr, status } = spawnSync(process.execPath, [join(folder, 'tools/setup/web.mjs')], {
    encoding: 'utf8',
  });
  expect(stderr.trim().split('\n')).toEqual([expect.stringContaining(sentence)]);
  expect(status).toBe(1);
});
