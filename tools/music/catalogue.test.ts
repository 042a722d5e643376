/*
 * Holds the catalogue against the composers, the game's manifest and the loudness table, so that a
 * cue added in one place and forgotten in another is noticed. Further checks look at the written
 * notes and at the finished sound.
 */
import { expect, it } from 'vitest';
import { AUDIO_MANIFEST, type CueName } from '../../game/src/audio/manifest.ts';
import { CATALOGUE } from './catalogue.ts';
import { GROUPS } from './cues/index.ts';
import { ogg } from './kit/encode.ts';
import { WANTED_LOUDNESS } from './loudness.ts';
import { scoreOf, soundOf } from './make-cue.ts';

const names = [...CATALOGUE.keys()];

it('has a composer for every cue, and the game knows them all', () => {
  // Composers may come in any order, so both lists are sorted first. The manifest is compared
  // unsorted: there the order counts too.
  const composed = Object.values(GROUPS).flatMap((cues) => Object.keys(cues));
  expect(composed.sort()).toEqual([...names].sort());
  expect(Object.keys(AUDIO_MANIFEST.cues)).toEqual(names);
});

it('delivers each cue as it was planned', () => {
  for (const [name, { bpm, key, norm }] of CATALOGUE) {
    expect(AUDIO_MANIFEST.cues[name as CueName], name).toMatchObject({ bpm, key, norm });
  }
});

it('knows of every effect and stinger how loud it should be', () => {
  // Loops drop out because they have bars, se_rune_hum among them. The appraisal swells do end,
  // but their names begin with bgm_.
  const heardOnce = [...CATALOGUE].filter(([name, { bars }]) => !bars && !name.startsWith('bgm_'));
  expect([...WANTED_LOUDNESS.keys()].sort()).toEqual(heardOnce.map(([name]) => name).sort());
});

it('keeps layers to the five notes that fit over every track', () => {
  // Notes are compared without their octave: 62 leaves 2 and fits, 64 leaves 4 and is reported if
  // it lasts 0.25 or longer.
  const dFGAC = new Set([2, 5, 7, 9, 0]);
  // Ornaments are over before they can rub.
  const unpitched = /drum|hammer|shaker|tambourine/i;
  for (const name of names.filter((n) => /^motif_|season_stem/.test(n))) {
    const pitched = scoreOf(name)!.tracks.filter((track) => !unpitched.test(track.on.name));
    const strange = pitched.flatMap((track) =>
      track.notes.filter((note) => note.d >= 0.25 && !dFGAC.has(note.m % 12)),
    );
    expect(strange, name).toEqual([]);
  }
});

it('gives each named person an instrument of their own', () => {
  const people = names.filter((name) => name.startsWith('motif_'));
  // The first track of a motif counts as the person's voice, so its place in the score matters.
  const voices = new Set(people.map((name) => scoreOf(name)!.tracks[0].on.name));
  expect(voices.size).toBe(people.length);
});

it('makes the same bytes each time', async () => {
  // Sound and file are both made twice, so chance in either step would show.
  for (const name of ['se_forge_hammer', 'stinger_recipe_discovered']) {
    const [first, second] = [await ogg(soundOf(name)), await ogg(soundOf(name))];
    expect(first.equals(second), name).toBe(true);
  }
});
