/*
 * Plain data about one customer; life.ts also uses the id to leave him out of a count.
 */
import type { PersonFacts } from '../person.ts';

/**
 * A first chance visit asks for 18 sales among its bounds, so 17 are not enough.
 */
export const NOCT: PersonFacts = {
  id: 1013,
  speakerKey: 'ノクト',
  portrait: 'noct',
  back: 'characters/customer_1013_back',
  build: 'adventurer',
  motif: 'motif_noct',
  voice: 'polite',
  isWoman: false,
  self: /私/,
  passion: 'power',
  visitor: {
    name: '吟遊詩人ノクト',
    nickname: '誓いの薔薇',
    affiliation: '冒険者ギルド',
    desiredCategory: '片手剣',
    spawnWeight: 2,
    ambition: 50,
    ethics: 60,
    trust: 50,
    compatibility: 55,
    lifespan: 110,
  },
  arrival: { byChance: { minReputation: 100, minSales: 18, minWorldFigures: 1 }, sentFor: null },
};
