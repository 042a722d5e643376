/*
 * Holds Jin's fixed facts as plain data, which his life scenes and spoken words refer to.
 */
import type { PersonFacts } from '../person.ts';

/**
 * The number 1007 also stands inside the `back` path, so changing the id leaves that path behind.
 */
export const JIN: PersonFacts = {
  id: 1007,
  speakerKey: 'ジン',
  portrait: 'jin',
  back: 'characters/customer_1007_back',
  build: 'mercenary',
  motif: 'motif_jin',
  voice: 'rough',
  isWoman: false,
  self: /俺/,
  passion: 'power',
  visitor: {
    name: '暗殺者ギルド長ジン',
    nickname: '霧隠れの長',
    affiliation: '暗殺者ギルド',
    desiredCategory: '短剣',
    spawnWeight: 2,
    ambition: 78,
    ethics: 35,
    trust: 35,
    compatibility: 85,
    lifespan: 100,
  },
  arrival: { byChance: {}, sentFor: null },
};
