import type { PersonFacts } from '../person.ts';

export const HADIS: PersonFacts = {
  id: 1017,
  speakerKey: 'ハディス',
  portrait: 'hadis',
  back: 'characters/customer_1017_back',
  build: 'merchant',
  motif: 'motif_hadis',
  voice: 'rough',
  isWoman: false,
  self: /俺/,
  passion: 'power',
  visitor: {
    name: '商隊長ハディス',
    nickname: '砂塵の隊商',
    affiliation: '商人ギルド',
    desiredCategory: '片手剣',
    spawnWeight: 2,
    ambition: 58,
    ethics: 55,
    trust: 50,
    compatibility: 50,
    lifespan: 130,
  },
  arrival: {
    byChance: { minReputation: 50, minSales: 8, faction: { name: '商人ギルド', minStanding: 6 } },
    sentFor: null,
  },
};
