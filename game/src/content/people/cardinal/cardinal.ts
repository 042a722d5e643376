import type { PersonFacts } from '../person.ts';

export const CARDINAL: PersonFacts = {
  id: 1020,
  speakerKey: '影の枢機卿',
  portrait: 'cardinal',
  back: 'characters/customer_1020_back',
  build: 'paladin',
  motif: 'motif_cardinal',
  voice: 'noble',
  isWoman: false,
  self: /私/,
  passion: 'power',
  visitor: {
    name: '影の枢機卿',
    nickname: '黒鉄の枢機卿',
    affiliation: '教会',
    desiredCategory: '片手剣',
    spawnWeight: 0,
    ambition: 75,
    ethics: 40,
    trust: 35,
    compatibility: 70,
    lifespan: 110,
  },
  arrival: { byChance: 'never', sentFor: { minCasualties: 1, minFame: 50 } },
};
