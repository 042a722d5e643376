import type { PersonFacts } from '../person.ts';

export const SELENA: PersonFacts = {
  id: 1004,
  speakerKey: 'セレナ',
  portrait: 'serena',
  back: 'characters/customer_1004_back',
  build: 'witch',
  motif: 'motif_selena',
  voice: 'polite',
  isWoman: true,
  self: /私/,
  passion: 'power',
  visitor: {
    name: '闇商会のセレナ',
    nickname: '夜陰の女商人',
    affiliation: '闇商会',
    desiredCategory: '短剣',
    spawnWeight: 0,
    ambition: 80,
    ethics: 20,
    trust: 30,
    compatibility: 65,
    lifespan: 90,
  },
  arrival: { byChance: 'never', sentFor: { minInfamy: 15 } },
};
