import type { Score } from '../kit/piece.ts';

const NAMES = ['C', 'C#', 'D', 'Eb', 'E', 'F', 'F#', 'G', 'Ab', 'A', 'Bb', 'B'];
const nameOf = (midi: number): string => `${NAMES[midi % 12]}${Math.floor(midi / 12) - 1}`;
/** Their pitches are only a sign for which part is struck, or too mixed to rub. */
const UNPITCHED = /drum|anvil|hammer|bell|gong|shaker|tambourine|wave/i;

/** Semitones, and semitones an octave apart, that two parts hold against each other for a beat or longer. */
export function clashes(score: Score): string[] {
  const notes = score.tracks
    .filter((track) => !UNPITCHED.test(track.on.name))
    .flatMap((track, part) => track.notes.map((note) => ({ ...note, part, by: track.on.name })))
    .sort((a, b) => a.t - b.t);
  const found = new Set<string>();
  notes.forEach((a, i) => {
    for (let k = i + 1; k < notes.length && notes[k].t < a.t + a.d - 0.99; k++) {
      const b = notes[k];
      const held = Math.min(a.t + a.d, b.t + b.d) - b.t;
      const gap = Math.abs(a.m - b.m);
      if (a.part === b.part || held < 0.99 || gap > 25 || gap % 12 !== 1) continue;
      // A major seventh below the upper note is a colour, a minor ninth is a fault.
      const [low, high] = a.m < b.m ? [a, b] : [b, a];
      const at = `${Math.floor(b.t / 4) + 1}.${Math.round((b.t % 4) * 10) / 10 + 1}`;
      found.add(`${at} ${low.by} ${nameOf(low.m)} under ${high.by} ${nameOf(high.m)}`);
    }
  });
  return [...found];
}
