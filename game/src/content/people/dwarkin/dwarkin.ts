import type { PersonFacts } from '../person.ts';

export const DWARKIN: PersonFacts = {
  id: 1008,
  speakerKey: 'ドワルキン',
  portrait: 'dwalkin',
  back: 'characters/customer_1008_back',
  build: 'merchant',
  motif: 'motif_dwarkin',
  voice: 'rough',
  isWoman: false,
  self: /わし/,
  passion: 'craft',
  visitor: {
    name: '老鍛冶ドワルキン',
    nickname: '炉端の古老',
    affiliation: '商人ギルド',
    desiredCategory: '片手剣',
    spawnWeight: 2,
    ambition: 30,
    ethics: 80,
    trust: 70,
    compatibility: 90,
    lifespan: 180,
  },
  arrival: { byChance: 'never', sentFor: { day: 3 } },
};
