import { beforeEach, expect, it, vi } from 'vitest';
import { withPageStorage } from './test-storage.ts';

const stored = withPageStorage();
beforeEach(() => {
  vi.useFakeTimers();
  vi.resetModules();
});

/** Each page start reads the log anew. */
const startPage = () => import('./play-log.ts');

it('reads a log of the first version and goes on with it', async () => {
  const turns = [{ t: 1, sec: 7200 }];
  stored.set(
    'thv.playlog.v1',
    JSON.stringify({ version: 1, startedAt: 'once', turns, actions: { forge: 2 } }),
  );
  const log = await startPage();
  log.logScreen('forge');
  log.logScreen('');
  log.logAction('forge', 3, { t: 2, sec: 7300, outcome: 'ok', value: 5 });
  log.logTurn({ t: 2, sec: 10, gold: 1 });
  log.logTurn({ t: 2, sec: 10800, gold: 2 });
  expect(log.summarizePlayLog()).toEqual({ turns: 2, screens: 1, actions: 5, events: 1, hours: 3 });
  vi.runAllTimers();

  vi.resetModules();
  const { getPlayLog } = await startPage();
  expect(getPlayLog()).toEqual({
    version: 2,
    startedAt: 'once',
    turns: [...turns, { t: 2, sec: 10800, gold: 2 }],
    screens: { forge: 1 },
    actions: { forge: 5 },
    events: [{ kind: 'forge', t: 2, sec: 7300, outcome: 'ok', value: 5 }],
  });
});

it.each(['', 'x', '{"version":3,"turns":[]}', '{"version":2,"turns":{}}'])(
  'starts afresh from "%s"',
  async (text) => {
    stored.set('thv.playlog.v1', text);
    const { getPlayLog } = await startPage();
    expect(getPlayLog()).toMatchObject({ version: 2, turns: [], events: [] });
  },
);

it('drops the oldest events', async () => {
  const { logEvent, getPlayLog, MAX_PLAYLOG_EVENTS } = await startPage();
  for (let t = 0; t <= MAX_PLAYLOG_EVENTS; t++) logEvent('step', { t });
  expect(getPlayLog().events).toHaveLength(MAX_PLAYLOG_EVENTS);
  expect(getPlayLog().events[0]?.t).toBe(1);
});
