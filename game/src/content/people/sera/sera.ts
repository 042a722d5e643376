import type { PersonFacts } from '../person.ts';

export const SERA: PersonFacts = {
  id: 1015,
  speakerKey: 'セラ',
  portrait: 'sera',
  back: 'characters/customer_1015_back',
  build: 'witch',
  motif: 'motif_sera',
  voice: 'polite',
  isWoman: true,
  isYoung: true,
  self: /わたし/,
  passion: 'power',
  visitor: {
    name: '星詠みの巫女セラ',
    nickname: '星詠みの巡礼',
    affiliation: '魔導院',
    desiredCategory: '片手剣',
    spawnWeight: 1,
    ambition: 40,
    ethics: 75,
    trust: 55,
    compatibility: 80,
    lifespan: 140,
  },
  arrival: { byChance: {}, sentFor: null },
};
