import { expect, it } from 'vitest';
import { AUDIO_MANIFEST } from './manifest.ts';

const { cues, sampleRate } = AUDIO_MANIFEST;
const entries = Object.entries(cues);

it('names 150 cues with their files by group', () => {
  const groups: Record<string, number> = {};
  for (const [name, { group, files }] of entries) {
    groups[group] = (groups[group] ?? 0) + 1;
    expect(name.startsWith(`${group}_`)).toBe(true);
    expect(files).toEqual({
      ogg: `assets/audio/${group}/${name}.ogg`,
      mp3: `assets/audio/${group}/${name}.mp3`,
    });
  }
  expect(groups).toEqual({ bgm: 40, motif: 24, se: 54, stinger: 32 });
});

it('loops whole bars from the first sample to the last', () => {
  const loops = entries.filter(([, cue]) => cue.loop);
  expect(loops).toHaveLength(62);
  for (const [name, { bpm, loop, durationSec }] of loops) {
    const bars = (loop!.end * bpm) / (240 * sampleRate);
    expect(loop!.start, name).toBe(0);
    expect(Math.abs(bars - Math.round(bars)), name).toBeLessThan(1e-5);
    expect(durationSec, name).toBeCloseTo(loop!.end / sampleRate, 3);
  }
  expect(cues.bgm_story_iron_cry.loop!.end).toBe(1706667);
});
