import type { PersonFacts } from '../person.ts';

export const YURI: PersonFacts = {
  id: 1024,
  speakerKey: 'ユーリ',
  portrait: 'heir',
  back: 'characters/customer_1024_back',
  build: 'adventurer',
  motif: 'motif_yuri',
  voice: 'polite',
  isWoman: false,
  isYoung: true,
  self: /僕/,
  passion: 'power',
  visitor: {
    name: '依頼人ユーリ',
    nickname: '継承の依頼人',
    affiliation: '冒険者ギルド',
    desiredCategory: '片手剣',
    spawnWeight: 3,
    ambition: 40,
    ethics: 80,
    trust: 70,
    compatibility: 65,
    lifespan: 200,
  },
  arrival: { byChance: {}, sentFor: { day: 2 } },
};
