/*
 * Plain data about one customer, with no scenes or story conditions of its own.
 */
import type { PersonFacts } from '../person.ts';

/**
 * The self pattern is 俺, the word he uses for himself throughout his lines in life.ts.
 */
export const RICO: PersonFacts = {
  id: 1011,
  speakerKey: 'リコ',
  portrait: 'rico',
  back: 'characters/customer_1011_back',
  build: 'adventurer',
  motif: 'motif_rico',
  voice: 'rough',
  isWoman: false,
  self: /俺/,
  passion: 'power',
  visitor: {
    name: '盗賊頭リコ',
    nickname: '砂塵の頭目',
    affiliation: '盗賊団',
    desiredCategory: '短剣',
    spawnWeight: 2,
    ambition: 72,
    ethics: 38,
    trust: 35,
    compatibility: 75,
    lifespan: 90,
  },
  arrival: { byChance: { minSales: 10, minInfamy: 5 }, sentFor: null },
};
