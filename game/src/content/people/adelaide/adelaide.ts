import type { PersonFacts } from '../person.ts';

export const ADELAIDE: PersonFacts = {
  id: 1006,
  speakerKey: 'アデライド',
  portrait: 'adelaide',
  back: 'characters/customer_1006_back',
  build: 'merchant',
  motif: 'motif_adelaide',
  voice: 'noble',
  isWoman: true,
  isYoung: true,
  self: /わたくし/,
  passion: 'power',
  visitor: {
    name: '王女アデライド',
    nickname: '黎明の王女',
    affiliation: '王国軍',
    desiredCategory: '片手剣',
    spawnWeight: 1,
    ambition: 50,
    ethics: 80,
    trust: 60,
    compatibility: 70,
    lifespan: 200,
  },
  arrival: {
    byChance: { minReputation: 125, minSales: 22, faction: { name: '王国軍', minStanding: 5 } },
    sentFor: null,
  },
};
