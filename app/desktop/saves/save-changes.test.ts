import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { runInNewContext } from 'node:vm';
import { expect, it } from 'vitest';
import type { DesktopBridge } from '../../../game/src/app/saves/desktop-bridge.ts';
import { ChangeReader, type SaveChanges } from './save-changes.ts';

const SCRIPT = readFileSync(join(import.meta.dirname, '../bridge.js'), 'utf8');

/** The bridge of a page whose requests come to `answer`. */
function openBridge(answer: (body: string) => boolean): DesktopBridge {
  class Request {
    status = 200;
    responseText = '';
    open() {}
    getResponseHeader = () => 'application/json';
    send({ text }: { text: string }) {
      try {
        this.responseText = String(answer(text));
      } catch {
        this.status = 500;
      }
    }
  }
  class Blob {
    text: string;
    constructor(parts: string[]) {
      this.text = parts.join('');
    }
  }
  const window = { ulvenmark: undefined as unknown as DesktopBridge };
  runInNewContext(SCRIPT, { window, XMLHttpRequest: Request, Blob, addEventListener() {} });
  return window.ulvenmark;
}

it('sends of a save only what changed, and the whole one when the last did not arrive', () => {
  const received: { changes: SaveChanges; length: number }[] = [];
  let reader = new ChangeReader();
  let isDiskFull = false;
  const { saves } = openBridge((body) => {
    received.push({ changes: reader.read(body), length: body.length });
    return !isDiskFull;
  });
  const history = '"剣"'.repeat(1000);
  const save = (turn: number) => ({
    auto: [`{"turn":${turn},`, history, ',', history, '}'],
    meta: '{"a":"\n"}',
    old: null,
  });
  const write = (turn: number) => {
    received.length = 0;
    const done = saves.writeKeys(save(turn));
    expect(received.at(-1)?.changes).toEqual(save(turn));
    return [done, received.map(({ length }) => length > 1000)];
  };
  expect(write(1)).toEqual([true, [true]]);
  expect(write(2)).toEqual([true, [false]]);
  isDiskFull = true;
  expect(write(3)).toEqual([false, [false, true]]);
  isDiskFull = false;
  expect(write(4)).toEqual([true, [true]]);
  expect(write(5)).toEqual([true, [false]]);
  reader = new ChangeReader();
  expect(write(6)).toEqual([true, [true]]);
  // Another page knows nothing of the saves before.
  expect(openBridge((body) => Boolean(reader.read(body))).saves.writeKeys(save(7))).toBe(true);
});
