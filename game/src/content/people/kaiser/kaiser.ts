/*
 * Supplies Kaiser's identity and visitor figures to his own life, to Lindwurm's scene with him and
 * to the scene builder's test.
 */
import type { PersonFacts } from '../person.ts';

/**
 * A chance visit has two floors: reputation 100 and 18 sales.
 */
export const KAISER: PersonFacts = {
  id: 1005,
  speakerKey: 'カイゼル',
  portrait: 'kaiser',
  back: 'characters/customer_1005_back',
  build: 'knight',
  motif: 'motif_kaiser',
  voice: 'rough',
  isWoman: false,
  self: /俺/,
  passion: 'power',
  visitor: {
    name: '竜騎士カイゼル',
    nickname: '竜睨みの槍兵',
    affiliation: '竜騎士団',
    desiredCategory: '大剣',
    spawnWeight: 2,
    ambition: 60,
    ethics: 60,
    trust: 45,
    compatibility: 80,
    lifespan: 110,
  },
  arrival: { byChance: { minReputation: 100, minSales: 18 }, sentFor: null },
};
