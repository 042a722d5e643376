import type { PersonFacts } from '../person.ts';

export const GALEON: PersonFacts = {
  id: 1001,
  speakerKey: 'ガレオン',
  portrait: 'galeon',
  back: 'characters/customer_1001_back',
  build: 'knight',
  motif: 'motif_galeon',
  voice: 'rough',
  isWoman: false,
  self: /俺/,
  passion: 'power',
  visitor: {
    name: '黒鎧のガレオン',
    nickname: '復讐の騎士',
    affiliation: '辺境自警団',
    desiredCategory: '両手剣',
    spawnWeight: 3,
    ambition: 85,
    ethics: 25,
    trust: 40,
    compatibility: 70,
    lifespan: 90,
  },
  arrival: { byChance: {}, sentFor: null },
};
