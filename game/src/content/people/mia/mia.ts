/*
 * Gives Mia's identity and visitor figures as plain data for her life scenes.
 */
import type { PersonFacts } from '../person.ts';

/**
 * `self` matches the kana わたし, as her meeting text spells it; the kanji 私 would not match.
 */
export const MIA: PersonFacts = {
  id: 1022,
  speakerKey: 'ミア',
  portrait: 'mia',
  back: 'characters/customer_1022_back',
  build: 'witch',
  motif: 'motif_mia',
  voice: 'polite',
  isWoman: true,
  isYoung: true,
  self: /わたし/,
  passion: 'power',
  visitor: {
    name: '見習い魔導士ミア',
    nickname: '灯火の見習い',
    affiliation: '魔導院',
    desiredCategory: '短剣',
    spawnWeight: 2,
    ambition: 35,
    ethics: 78,
    trust: 50,
    compatibility: 60,
    lifespan: 130,
  },
  arrival: { byChance: {}, sentFor: null },
};
