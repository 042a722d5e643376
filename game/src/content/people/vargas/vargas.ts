import type { PersonFacts } from '../person.ts';

export const VARGAS: PersonFacts = {
  id: 1010,
  speakerKey: 'バルガス',
  portrait: 'bargas',
  back: 'characters/customer_1010_back',
  build: 'mercenary',
  motif: 'motif_vargas',
  voice: 'rough',
  isWoman: false,
  self: /俺/,
  passion: 'power',
  visitor: {
    name: '傭兵王バルガス',
    nickname: '無銘の傭兵王',
    affiliation: '傭兵団',
    desiredCategory: '両手剣',
    spawnWeight: 2,
    ambition: 70,
    ethics: 45,
    trust: 45,
    compatibility: 80,
    lifespan: 100,
  },
  arrival: {
    byChance: { minReputation: 75, minSales: 14, faction: { name: '傭兵団', minStanding: 5 } },
    sentFor: null,
  },
};
