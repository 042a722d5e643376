import type { PersonFacts } from '../person.ts';

export const FELIS: PersonFacts = {
  id: 1009,
  speakerKey: 'フェリス',
  portrait: 'feris',
  back: 'characters/customer_1009_back',
  build: 'witch',
  motif: 'motif_felis',
  voice: 'noble',
  isWoman: false,
  self: /私/,
  passion: 'power',
  visitor: {
    name: '魔導院長フェリス',
    nickname: '灰被りの賢者',
    affiliation: '魔導院',
    desiredCategory: '片手剣',
    spawnWeight: 1,
    ambition: 65,
    ethics: 60,
    trust: 50,
    compatibility: 70,
    lifespan: 130,
  },
  arrival: { byChance: { minReputation: 60, minSales: 10, minMasteredMaterials: 1 }, sentFor: null },
};
