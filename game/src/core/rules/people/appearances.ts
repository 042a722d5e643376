import type { AppearanceClass, Faction } from '../database/records.ts';

/** How people of an affiliation look. */
export const APPEARANCE_BY_AFFILIATION: Readonly<Record<Faction, AppearanceClass>> = {
  騎士団: 'knight',
  王国軍: 'knight',
  竜騎士団: 'knight',
  傭兵団: 'mercenary',
  暗殺者ギルド: 'mercenary',
  魔導院: 'witch',
  闇商会: 'witch',
  冒険者ギルド: 'adventurer',
  辺境自警団: 'adventurer',
  盗賊団: 'adventurer',
  教会: 'paladin',
  商人ギルド: 'merchant',
};

export function appearanceClassForAffiliation(affiliation: string | undefined): AppearanceClass {
  return APPEARANCE_BY_AFFILIATION[affiliation as Faction] ?? 'adventurer';
}
