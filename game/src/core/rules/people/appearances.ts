import type { AppearanceClass, Faction } from '../database/records.ts';
import { isWomansName } from './womens-names.ts';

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

/** Of each class there is one face. An adventurer's would do for either. */
const IS_WOMANS_FACE: Readonly<Record<AppearanceClass, boolean | undefined>> = {
  knight: false,
  mercenary: false,
  merchant: false,
  paladin: true,
  witch: true,
  adventurer: undefined,
};
const OTHER_FACE: Partial<Record<AppearanceClass, AppearanceClass>> = {
  knight: 'paladin',
  paladin: 'knight',
};

export const isWomansFace = (look: string): boolean | undefined => IS_WOMANS_FACE[look as AppearanceClass];

/** Nobody called Cordelia wears a moustache. */
export function lookUnderName<Look extends string>(look: Look, name: string): Look | AppearanceClass {
  const isWomans = isWomansFace(look);
  if (isWomans === undefined || isWomans === isWomansName(name)) return look;
  return OTHER_FACE[look as AppearanceClass] ?? 'adventurer';
}
