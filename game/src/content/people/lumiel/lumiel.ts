/*
 * Records who Lumiel is; her life scenes take the customer id, portrait and speaker name from
 * here.
 */
import type { PersonFacts } from '../person.ts';

/**
 * The empty `byChance` sets no threshold, whereas Kaiser's asks for reputation and sales.
 */
export const LUMIEL: PersonFacts = {
  id: 1002,
  speakerKey: 'ルミエル',
  portrait: 'lumiel',
  back: 'characters/customer_1002_back',
  build: 'paladin',
  motif: 'motif_lumiel',
  voice: 'polite',
  isWoman: true,
  self: /私/,
  passion: 'power',
  visitor: {
    name: '聖女ルミエル',
    nickname: '白百合の聖女',
    affiliation: '教会',
    desiredCategory: '片手剣',
    spawnWeight: 3,
    ambition: 30,
    ethics: 92,
    trust: 55,
    compatibility: 75,
    lifespan: 120,
  },
  arrival: { byChance: {}, sentFor: null },
};
