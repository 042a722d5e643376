/*
 * Plain data about one customer, which her life.ts reads to build the meeting.
 */
import type { PersonFacts } from '../person.ts';

/**
 * The self pattern matches only the hiragana わたし, so lines written with 私 would not fit it.
 */
export const NINA: PersonFacts = {
  id: 1021,
  speakerKey: 'ニナ',
  portrait: 'nina',
  back: 'characters/customer_1021_back',
  build: 'adventurer',
  motif: 'motif_nina',
  voice: 'polite',
  isWoman: true,
  isYoung: true,
  self: /わたし/,
  passion: 'power',
  visitor: {
    name: '新人冒険者ニナ',
    nickname: '黎明の駆け出し',
    affiliation: '冒険者ギルド',
    desiredCategory: '片手剣',
    spawnWeight: 3,
    ambition: 45,
    ethics: 72,
    trust: 55,
    compatibility: 55,
    lifespan: 110,
  },
  arrival: { byChance: {}, sentFor: { day: 1 } },
};
