import type { PersonFacts } from '../person.ts';

export const VALDO: PersonFacts = {
  id: 1003,
  speakerKey: 'ヴァルド',
  portrait: 'vald',
  back: 'characters/customer_1003_back',
  build: 'merchant',
  motif: 'motif_valdo',
  voice: 'noble',
  isWoman: false,
  self: /私/,
  passion: 'collection',
  visitor: {
    name: '蒐集卿ヴァルド',
    nickname: '黄金の蒐集家',
    affiliation: '商人ギルド',
    desiredCategory: '大剣',
    spawnWeight: 2,
    ambition: 55,
    ethics: 55,
    trust: 50,
    compatibility: 60,
    lifespan: 150,
  },
  arrival: {
    byChance: { minReputation: 25, minSales: 4, faction: { name: '商人ギルド', minStanding: 2 } },
    sentFor: null,
  },
};
