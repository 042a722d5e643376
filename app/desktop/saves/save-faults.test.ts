import * as fs from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createSaveStore } from './save-store.ts';

/** What goes wrong at the n-th step on the disk: the process dies there, or the disk refuses this and later steps. */
const fault = vi.hoisted(() => ({ atStep: 0, step: 0, kind: 'dies' as 'dies' | 'full' | 'locked' }));

vi.mock('node:fs', async (importOriginal) => {
  const real = await importOriginal<typeof fs>();
  const steps = [
    'copyFileSync',
    'fsyncSync',
    'linkSync',
    'mkdirSync',
    'openSync',
    'renameSync',
    'rmSync',
    'writeFileSync',
  ] as const;
  const takes = {
    dies: steps,
    full: ['copyFileSync', 'linkSync', 'writeFileSync'],
    locked: ['copyFileSync', 'linkSync', 'renameSync'],
  };

  const wrapped = steps.map((name) => {
    const work = real[name] as (...args: unknown[]) => unknown;
    return [
      name,
      (...args: unknown[]) => {
        if (fault.atStep === 0 || ++fault.step < fault.atStep) return work(...args);
        if (fault.kind !== 'dies' && !takes[fault.kind].includes(name)) return work(...args);
        // Both kinds of writing may stop half-way.
        if (name === 'writeFileSync') work(args[0], String(args[1]).slice(0, String(args[1]).length / 2));
        if (name === 'copyFileSync' && fault.kind !== 'locked') {
          real.writeFileSync(String(args[1]), real.readFileSync(String(args[0]), 'utf8').slice(0, 20));
        }
        throw Object.assign(new Error(fault.kind), { code: fault.kind === 'full' ? 'ENOSPC' : 'EPERM' });
      },
    ];
  });
  return { ...real, ...Object.fromEntries(wrapped) };
});

let folder: string;

beforeEach(() => {
  folder = fs.mkdtempSync(join(tmpdir(), 'faults-'));
  vi.stubEnv('THV_REVIEW_USER_DATA', folder);
  vi.spyOn(console, 'error').mockImplementation(() => {});
});

afterEach(() => {
  fault.atStep = 0;
  vi.unstubAllEnvs();
  vi.restoreAllMocks();
  fs.rmSync(folder, { recursive: true, force: true });
});

/** A store as a new start of the game makes it: nothing is left of the process before. */
const restart = () => createSaveStore('a.json');
const rows = (turn: number) => ({ turn: String(turn), text: String(turn).repeat(200) });
const save = (turn: number) => restart().writeKeys(rows(turn));

/** The turn of the save that loads now. It must be whole. */
function turn(): number {
  const loaded = restart().list();
  const found = Number(loaded?.turn);
  expect(loaded).toMatchObject(rows(found));
  return found;
}

function withFault(
  kind: typeof fault.kind,
  atStep: number,
  action: () => boolean,
): { done: boolean; reached: boolean } {
  Object.assign(fault, { kind, atStep, step: 0 });
  const done = action();
  const reached = fault.step >= atStep;
  fault.atStep = 0;
  return { done, reached };
}

it.each(['dies', 'full', 'locked'] as const)(
  'keeps the newest or the save before when the disk fails: %s',
  (kind) => {
    let last = 0;
    let faults = 0;
    for (let round = 0; round < 20; round++) {
      for (let step = 1; ; step++) {
        last++;
        expect(save(last)).toBe(true);
        const { done, reached } = withFault(kind, step, () => save(last + 1));
        expect(turn()).toBeGreaterThanOrEqual(last);
        if (done) expect(turn()).toBe(last + 1);
        last++;
        if (!reached) break;
        faults++;
      }
    }
    expect(faults).toBeGreaterThan(100);
  },
);

it('loads a whole save after any damage to the file, and goes on from there', () => {
  const file = join(folder, 'saves', 'a.json');
  const damages: ((text: string, at: number) => string)[] = [
    (text, at) => text.slice(0, at),
    (text, at) => text.slice(0, at) + '\0'.repeat(text.length - at),
    (text, at) => `${text.slice(0, at)}~${text.slice(at + 1)}`,
    (text, at) => text.slice(0, at) + text.slice(at + 1),
  ];
  save(1);
  for (let round = 2; round < 250; round++) {
    save(round);
    const text = fs.readFileSync(file, 'utf8').trimEnd();
    fs.writeFileSync(file, damages[round % damages.length]!(text, (round * 7919) % text.length));
    expect(turn()).toBeGreaterThanOrEqual(round - 1);
    expect(save(round)).toBe(true);
    expect(turn()).toBe(round);
  }
});
