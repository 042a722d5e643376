import { expect, it } from 'vitest';
import { chooseFace, isWomansFace, lookUnderName } from './appearances.ts';

it('gives strangers a face that suits them and that nobody around has, as long as there is one', () => {
  const around: string[] = [];
  for (let draw = 0; draw < 24; draw++) {
    const name = draw % 2 ? 'コーデリア' : 'ガレス';
    const face = chooseFace({ look: 'merchant', name, draw }, around);
    expect(isWomansFace(face)).toBe(name === 'コーデリア');
    if (draw < 20) expect(around).not.toContain(face);
    else expect(around.slice(-16)).not.toContain(face);
    around.push(face);
  }
});

it('shows an old hand as an old man, and a woman among the mercenaries as a woman', () => {
  const forester = { look: 'knight', name: 'ガレス', nickname: '森番の古株', draw: 1 } as const;
  expect(chooseFace(forester, [])).toBe('knight_3');
  expect(lookUnderName('mercenary', 'コーデリア', { draw: 5 })).toBe('mercenary_2');
});
