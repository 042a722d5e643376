import type { PersonFacts } from '../person.ts';

export const GUFA: PersonFacts = {
  id: 1016,
  speakerKey: 'グファ',
  portrait: 'gufa',
  back: 'characters/customer_1016_back',
  build: 'mercenary',
  motif: 'motif_gufa',
  voice: 'rough',
  isWoman: false,
  self: /俺/,
  passion: 'power',
  visitor: {
    name: '血盟の戦鬼グファ',
    nickname: '血盟の戦鬼',
    affiliation: '傭兵団',
    desiredCategory: '両手剣',
    spawnWeight: 1,
    ambition: 90,
    ethics: 15,
    trust: 30,
    compatibility: 85,
    lifespan: 80,
  },
  arrival: {
    byChance: { minSales: 25, minInfamy: 15, faction: { name: '傭兵団', minStanding: 8 } },
    sentFor: null,
  },
};
