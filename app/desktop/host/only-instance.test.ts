import { spawnSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, rmSync } from 'node:fs';
import { Server } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { becomeOnlyInstance, type FirstStart } from './only-instance.mjs';

let folder: string;
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'instance-'));
});
afterEach(() => rmSync(folder, { recursive: true, force: true }));

function close(instance: Server | FirstStart | undefined): void {
  if (!(instance instanceof Server)) throw new Error('Another start has the folder.');
  instance.close();
}

it('lets the first start alone write, and has it raise its window at the second', async () => {
  const raise = vi.fn();
  const first = await becomeOnlyInstance(folder, raise);
  expect(await becomeOnlyInstance(folder, () => {})).toBe('raised');
  expect(raise).toHaveBeenCalledOnce();
  close(first);
  close(await becomeOnlyInstance(folder, () => {}));
});

// Windows removes the pipe together with its process.
it.skipIf(process.platform === 'win32').each([
  { kind: 'an ordinary folder', name: 'saves' },
  { kind: 'a folder whose path no socket can have', name: 'fifteen-letters/'.repeat(8) },
])('lets one of several starts after a crash have $kind', async ({ name }) => {
  const used = join(folder, name);
  mkdirSync(used, { recursive: true });
  const crash = `import { becomeOnlyInstance } from '${new URL('only-instance.mjs', import.meta.url)}';
    await becomeOnlyInstance(${JSON.stringify(used)}, () => {});
    process.kill(process.pid, 'SIGKILL');`;
  expect(spawnSync(process.execPath, ['--input-type=module', '-e', crash]).signal).toBe('SIGKILL');
  const starts = await Promise.all([1, 2, 3, 4].map(() => becomeOnlyInstance(used, () => {})));
  const games = starts.filter((start) => start !== 'raised');
  expect(games).toHaveLength(1);
  close(games[0]);
});
