/*
 * Plain data about one customer, importing only a type, so her scenes can read it freely.
 */
import type { PersonFacts } from '../person.ts';

/**
 * The number inside back repeats id by hand, so the two must change together.
 */
export const MORGANA: PersonFacts = {
  id: 1014,
  speakerKey: 'モルガナ',
  portrait: 'morgana',
  back: 'characters/customer_1014_back',
  build: 'witch',
  motif: 'motif_morgana',
  voice: 'noble',
  isWoman: true,
  self: /私/,
  passion: 'power',
  visitor: {
    name: '辺境伯モルガナ',
    nickname: '深淵を覗く者',
    affiliation: '辺境自警団',
    desiredCategory: '片手剣',
    spawnWeight: 1,
    ambition: 82,
    ethics: 30,
    trust: 40,
    compatibility: 70,
    lifespan: 120,
  },
  arrival: { byChance: { minReputation: 140, minInfamy: 8, minWorldFigures: 2 }, sentFor: null },
};
