/*
 * Describes Lindwurm, a customer who does not turn up by chance, for her life scenes and the scene
 * builder's test.
 */
import type { PersonFacts } from '../person.ts';

/**
 * `spawnWeight` 0 agrees with `never`; the thresholds 3 and 150 sit under `sentFor` instead.
 */
export const LINDWURM: PersonFacts = {
  id: 1019,
  speakerKey: 'リンドヴルム',
  portrait: 'lindwurm',
  back: 'characters/customer_1019_back',
  build: 'witch',
  motif: 'motif_lindwurm',
  voice: 'noble',
  isWoman: true,
  self: /私/,
  passion: 'power',
  visitor: {
    name: '竜の巫女リンドヴルム',
    nickname: '竜睨みの巫女',
    affiliation: '竜騎士団',
    desiredCategory: '大剣',
    spawnWeight: 0,
    ambition: 60,
    ethics: 65,
    trust: 45,
    compatibility: 85,
    lifespan: 120,
  },
  arrival: { byChance: 'never', sentFor: { minWorldFigures: 3, minFame: 150 } },
};
