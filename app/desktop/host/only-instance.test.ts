import { spawnSync } from 'node:child_process';
import { existsSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { becomeOnlyInstance } from './only-instance.ts';

let folder: string;
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'instance-'));
});
afterEach(() => rmSync(folder, { recursive: true, force: true }));

it('lets the first start alone write, and has it raise its window at the second', async () => {
  const raise = vi.fn();
  const first = await becomeOnlyInstance(folder, raise);
  expect(await becomeOnlyInstance(folder, () => {})).toBeNull();
  expect(raise).toHaveBeenCalledOnce();
  first?.close();
  const next = await becomeOnlyInstance(folder, () => {});
  expect(next).not.toBeNull();
  next?.close();
});

// Windows removes the pipe together with its process.
it.skipIf(process.platform === 'win32')('starts again after a crash', async () => {
  const address = join(folder, 'instance');
  const crash = `require('net').createServer().listen(${JSON.stringify(address)}, () => process.kill(process.pid, 'SIGKILL'))`;
  spawnSync(process.execPath, ['-e', crash]);
  expect(existsSync(address)).toBe(true);
  const game = await becomeOnlyInstance(folder, () => {});
  expect(game).not.toBeNull();
  game?.close();
});
