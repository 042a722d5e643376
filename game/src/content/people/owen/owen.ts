/*
 * Plain data about one customer, kept apart from the scenes that import it.
 */
import type { PersonFacts } from '../person.ts';

/**
 * Empty byChance sets no bounds and sentFor is null, so he comes by chance alone.
 */
export const OWEN: PersonFacts = {
  id: 1012,
  speakerKey: 'オーウェン',
  portrait: 'owen',
  back: 'characters/customer_1012_back',
  build: 'paladin',
  motif: 'motif_owen',
  voice: 'noble',
  isWoman: false,
  self: /私/,
  passion: 'power',
  visitor: {
    name: '聖騎士団長オーウェン',
    nickname: '不動の山',
    affiliation: '騎士団',
    desiredCategory: '大剣',
    spawnWeight: 1,
    ambition: 45,
    ethics: 85,
    trust: 60,
    compatibility: 80,
    lifespan: 150,
  },
  arrival: { byChance: {}, sentFor: null },
};
