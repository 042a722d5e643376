import { expect, it } from 'vitest';
import { AUDIO_MANIFEST, type CueName } from './manifest.ts';
import { Playhead } from './playhead.ts';
import { makeBus } from './test-player.ts';

const { sampleRate, cues } = AUDIO_MANIFEST;
const secondsOf = (cue: CueName) => cues[cue].loop!.end / sampleRate;

it('brings each piece to its end after its own length, however often windows interrupt it', () => {
  const { bus, heard, press, load, wait } = makeBus();
  press();
  const workshop: CueName[] = [
    'bgm_workshop_eve',
    'bgm_workshop_day',
    'bgm_counter_calm',
    'bgm_counter_risk',
  ];
  const visits = { workshop: 0, records: 0 };
  for (let visit = 0; visits.workshop < secondsOf('bgm_workshop_day'); visit++) {
    const seconds = 1.5 + (visit % 7);
    bus.bgm(workshop[visit % 4]!);
    load();
    expect(heard.at(-1)!.entry!.from).toBeCloseTo(visits.workshop, 6);
    wait(seconds);
    visits.workshop += seconds;
    if (visit % 3) continue;
    bus.bgm('bgm_records');
    load();
    expect(heard.at(-1)!.entry!.from).toBeCloseTo(visits.records, 6);
    wait(seconds);
    visits.records += seconds;
  }
  expect(heard.length).toBeGreaterThan(15);
});

it('lets the old piece play until the new one is there', () => {
  const { bus, heard, press, load } = makeBus();
  const playing = () => heard.filter(({ entry, ended }) => entry && !ended).map(({ cue }) => cue);
  press();
  bus.bgm('bgm_title');
  load();
  bus.bgm('bgm_quest');
  bus.bgm('bgm_skilltree');
  expect(playing()).toEqual(['bgm_title']);
  load();
  expect(playing()).toEqual(['bgm_skilltree']);
  // Back before the other one was loaded: as if nothing had been.
  bus.bgm('bgm_records');
  bus.bgm('bgm_skilltree');
  load();
  expect(playing()).toEqual(['bgm_skilltree']);
});

it("begins a person's figure on a strong beat of the track below", () => {
  const { bus, heard, press, load, wait } = makeBus();
  const halfBar = 120 / cues.motif_yuri.bpm;
  press();
  bus.bgm('bgm_workshop_day');
  load();
  wait(10);
  bus.layer('motif', 'motif_yuri');
  load();
  const figure = heard.at(-1)!.entry!;
  expect(figure.from).toBe(0);
  expect(figure.at).toBeGreaterThanOrEqual(10);
  expect(figure.at - 10).toBeLessThan(halfBar);
  expect((figure.at / halfBar) % 1).toBeCloseTo(0, 6);

  // A track that comes back below the figure falls in with it.
  bus.bgm('bgm_records');
  load();
  wait(3.21);
  bus.bgm('bgm_workshop_day');
  load();
  const track = heard.at(-1)!.entry!;
  expect(track.from).toBe(10);
  expect(((track.at - track.from) / halfBar) % 1).toBeCloseTo(0, 6);
});

it('goes over to another piece of the same tempo on a strong beat', () => {
  const { bus, heard, press, load, wait } = makeBus();
  const halfBar = 120 / cues.bgm_war.bpm;
  press();
  for (const cue of ['bgm_war', 'bgm_counter_risk', 'bgm_war'] as const) {
    bus.bgm(cue);
    load();
    wait(7.77);
  }
  const war = heard[0]!.entry;
  for (const entry of heard.slice(1).map((sound) => sound.entry!)) {
    const steps = (entry.at - entry.from - war!.at) / halfBar;
    expect(steps).toBeCloseTo(Math.round(steps), 6);
  }
});

it('begins with the first bar after it was left while it still waited for its beat', () => {
  const head = new Playhead();
  head.start(2);
  head.stop(1);
  expect(head.at(9)).toBe(0);
});
