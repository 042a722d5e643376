import { expect, it } from 'vitest';
import { chooseFace, isWomansFace, lookUnderName, STRANGER_FACES } from './appearances.ts';

it.each([
  ['コーデリア', true],
  ['ガレス', false],
])(
  'gives %s a face that suits the name and that nobody around has, as long as there is one',
  (name, isWomans) => {
    const suited = STRANGER_FACES.filter((face) => isWomansFace(face) === isWomans);
    const around: string[] = [];
    for (let draw = 0; draw < suited.length; draw++)
      around.push(chooseFace({ look: 'merchant', name, draw }, around));
    expect(around.toSorted()).toEqual(suited.toSorted());
    expect(chooseFace({ look: 'merchant', name, draw: 3 }, around)).toBe(around[0]);
  },
);

it('shows an old hand as an old man, and a woman among the mercenaries as a woman', () => {
  const forester = { look: 'knight', name: 'ガレス', nickname: '森番の古株' } as const;
  for (const draw of [1, 2, 3])
    expect(['knight_3', 'knight_8']).toContain(chooseFace({ ...forester, draw }, []));
  const mercenary = lookUnderName('mercenary', 'コーデリア', { draw: 5 });
  expect(mercenary).toMatch(/^mercenary/);
  expect(isWomansFace(mercenary)).toBe(true);
});
