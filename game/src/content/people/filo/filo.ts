import type { PersonFacts } from '../person.ts';

export const FILO: PersonFacts = {
  id: 1023,
  speakerKey: 'フィロ',
  portrait: 'filo',
  back: 'characters/customer_1023_back',
  build: 'merchant',
  motif: 'motif_filo',
  voice: 'polite',
  isWoman: true,
  isYoung: true,
  self: /うち/,
  passion: 'power',
  visitor: {
    name: '行商の少女フィロ',
    nickname: '砂猫の行商',
    affiliation: '商人ギルド',
    desiredCategory: '短剣',
    spawnWeight: 2,
    ambition: 55,
    ethics: 60,
    trust: 55,
    compatibility: 45,
    lifespan: 140,
  },
  arrival: { byChance: {}, sentFor: { day: 1 } },
};
