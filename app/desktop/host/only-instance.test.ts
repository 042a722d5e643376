import { spawnSync } from 'node:child_process';
import { existsSync, mkdtempSync, rmSync } from 'node:fs';
import { Server } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { becomeOnlyInstance, type FirstStart } from './only-instance.ts';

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
it.skipIf(process.platform === 'win32')('lets one of several starts after a crash have it', async () => {
  const address = join(folder, 'instance');
  const crash = `require('net').createServer().listen(${JSON.stringify(address)}, () => process.kill(process.pid, 'SIGKILL'))`;
  spawnSync(process.execPath, ['-e', crash]);
  expect(existsSync(address)).toBe(true);
  const starts = await Promise.all([1, 2, 3, 4].map(() => becomeOnlyInstance(folder, () => {})));
  const games = starts.filter((start) => start !== 'raised');
  expect(games).toHaveLength(1);
  close(games[0]);
});
