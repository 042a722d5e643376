import type { PersonFacts } from '../person.ts';

export const TIM: PersonFacts = {
  id: 1018,
  speakerKey: 'ティム',
  portrait: 'tim',
  back: 'characters/customer_1018_back',
  build: 'adventurer',
  motif: 'motif_tim',
  voice: 'polite',
  isWoman: false,
  isYoung: true,
  self: /ぼく/,
  passion: 'power',
  visitor: {
    name: '若き勇者ティム',
    nickname: '黎明の盾',
    affiliation: '冒険者ギルド',
    desiredCategory: '片手剣',
    spawnWeight: 3,
    ambition: 55,
    ethics: 70,
    trust: 50,
    compatibility: 60,
    lifespan: 100,
  },
  arrival: { byChance: { minReputation: 15, minSales: 2 }, sentFor: null },
};
