/*
 * Finds the key of the face with which a person is drawn. An affiliation leads to a class; the
 * class, the name and the by-name then narrow the table of faces to those that fit, and a number
 * picks one of them by remainder. Nothing is random or remembered, so somebody keeps a face only
 * while these inputs and the table stay the same. adventurerLook gathers the inputs from an
 * adventurer's record and hands them to strangersLook, which gives back unchanged a look that has
 * no faces in the table.
 */
import type { AdventurerRecord, AppearanceClass, Faction } from '../database/records.ts';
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

/**
 * Takes any text, since the cast to Faction only satisfies the type checker and tests nothing when
 * the game runs. An affiliation that is absent or not in the table finds no entry and counts as
 * 'adventurer'; '教会' gives 'paladin'.
 */
export function appearanceClassForAffiliation(affiliation: string | undefined): AppearanceClass {
  return APPEARANCE_BY_AFFILIATION[affiliation as Faction] ?? 'adventurer';
}

/** The faces that strangers can have, by their class. */
const FACES = [
  { key: 'knight', look: 'knight', isWomans: false },
  { key: 'knight_2', look: 'knight', isWomans: true },
  { key: 'knight_3', look: 'knight', isWomans: false },
  { key: 'mercenary', look: 'mercenary', isWomans: false },
  { key: 'mercenary_2', look: 'mercenary', isWomans: true },
  { key: 'mercenary_3', look: 'mercenary', isWomans: false },
  { key: 'witch', look: 'witch', isWomans: true },
  { key: 'witch_2', look: 'witch', isWomans: false },
  { key: 'witch_3', look: 'witch', isWomans: true },
  { key: 'witch_4', look: 'witch', isWomans: false },
  { key: 'adventurer', look: 'adventurer', isWomans: false },
  { key: 'adventurer_2', look: 'adventurer', isWomans: true },
  { key: 'adventurer_3', look: 'adventurer', isWomans: false },
  { key: 'adventurer_4', look: 'adventurer', isWomans: true },
  { key: 'adventurer_5', look: 'adventurer', isWomans: false },
  { key: 'paladin', look: 'paladin', isWomans: true },
  { key: 'paladin_2', look: 'paladin', isWomans: false },
  { key: 'paladin_3', look: 'paladin', isWomans: true },
  { key: 'paladin_4', look: 'paladin', isWomans: false },
  { key: 'merchant', look: 'merchant', isWomans: false },
  { key: 'merchant_2', look: 'merchant', isWomans: true },
  { key: 'merchant_3', look: 'merchant', isWomans: true },
  { key: 'merchant_4', look: 'merchant', isWomans: false },
  { key: 'merchant_5', look: 'merchant', isWomans: false },
  { key: 'knight_4', look: 'knight', isWomans: true },
  { key: 'knight_5', look: 'knight', isWomans: true },
  { key: 'knight_6', look: 'knight', isWomans: true },
  { key: 'knight_7', look: 'knight', isWomans: false },
  { key: 'knight_8', look: 'knight', isWomans: false },
  { key: 'mercenary_4', look: 'mercenary', isWomans: true },
  { key: 'mercenary_5', look: 'mercenary', isWomans: true },
  { key: 'mercenary_6', look: 'mercenary', isWomans: false },
  { key: 'mercenary_7', look: 'mercenary', isWomans: false },
  { key: 'witch_5', look: 'witch', isWomans: true },
  { key: 'witch_6', look: 'witch', isWomans: true },
  { key: 'witch_7', look: 'witch', isWomans: true },
  { key: 'witch_8', look: 'witch', isWomans: false },
  { key: 'adventurer_6', look: 'adventurer', isWomans: true },
  { key: 'adventurer_7', look: 'adventurer', isWomans: true },
  { key: 'adventurer_8', look: 'adventurer', isWomans: true },
  { key: 'adventurer_9', look: 'adventurer', isWomans: true },
  { key: 'adventurer_10', look: 'adventurer', isWomans: false },
  { key: 'adventurer_11', look: 'adventurer', isWomans: false },
  { key: 'paladin_5', look: 'paladin', isWomans: true },
  { key: 'paladin_6', look: 'paladin', isWomans: true },
  { key: 'paladin_7', look: 'paladin', isWomans: true },
  { key: 'paladin_8', look: 'paladin', isWomans: false },
  { key: 'merchant_6', look: 'merchant', isWomans: true },
  { key: 'merchant_7', look: 'merchant', isWomans: true },
  { key: 'merchant_8', look: 'merchant', isWomans: true },
  { key: 'merchant_9', look: 'merchant', isWomans: true },
  { key: 'merchant_10', look: 'merchant', isWomans: true },
  { key: 'merchant_11', look: 'merchant', isWomans: false },
  { key: 'merchant_12', look: 'merchant', isWomans: false },
  { key: 'knight_9', look: 'knight', isWomans: false },
  { key: 'mercenary_8', look: 'mercenary', isWomans: true },
  { key: 'mercenary_9', look: 'mercenary', isWomans: false },
  { key: 'mercenary_10', look: 'mercenary', isWomans: false },
  { key: 'witch_9', look: 'witch', isWomans: true },
  { key: 'witch_10', look: 'witch', isWomans: false },
  { key: 'adventurer_12', look: 'adventurer', isWomans: true },
  { key: 'adventurer_13', look: 'adventurer', isWomans: true },
  { key: 'adventurer_14', look: 'adventurer', isWomans: false },
  { key: 'merchant_13', look: 'merchant', isWomans: true },
  { key: 'merchant_14', look: 'merchant', isWomans: false },
  { key: 'adventurer_15', look: 'adventurer', isWomans: true },
  { key: 'knight_10', look: 'knight', isWomans: true },
  { key: 'merchant_15', look: 'merchant', isWomans: true },
  { key: 'paladin_9', look: 'paladin', isWomans: true },
  { key: 'mercenary_11', look: 'mercenary', isWomans: true },
  { key: 'merchant_16', look: 'merchant', isWomans: false },
  { key: 'witch_11', look: 'witch', isWomans: false },
  { key: 'adventurer_16', look: 'adventurer', isWomans: false },
  { key: 'mercenary_12', look: 'mercenary', isWomans: false },
  { key: 'adventurer_17', look: 'adventurer', isWomans: false },
  { key: 'paladin_10', look: 'paladin', isWomans: false },
  { key: 'knight_11', look: 'knight', isWomans: false },
  { key: 'knight_plain_1', look: 'knight', isWomans: true, isPlain: true },
  { key: 'knight_plain_2', look: 'knight', isWomans: false, isPlain: true },
  { key: 'mercenary_plain_1', look: 'mercenary', isWomans: true, isPlain: true },
  { key: 'mercenary_plain_2', look: 'mercenary', isWomans: false, isPlain: true },
  { key: 'witch_plain_1', look: 'witch', isWomans: true, isPlain: true },
  { key: 'witch_plain_2', look: 'witch', isWomans: false, isPlain: true },
  { key: 'adventurer_plain_1', look: 'adventurer', isWomans: true, isPlain: true },
  { key: 'adventurer_plain_2', look: 'adventurer', isWomans: false, isPlain: true },
  { key: 'paladin_plain_1', look: 'paladin', isWomans: true, isPlain: true },
  { key: 'paladin_plain_2', look: 'paladin', isWomans: false, isPlain: true },
  { key: 'merchant_plain_1', look: 'merchant', isWomans: true, isPlain: true },
  { key: 'merchant_plain_2', look: 'merchant', isWomans: false, isPlain: true },
] as const satisfies readonly StrangerFace[];

/**
 * The shape each row of FACES is checked against. The rows themselves keep their exact literal
 * types through "as const", so the keys in STRANGER_FACES are typed as the known names and not
 * just as string.
 */
interface StrangerFace {
  /**
   * The order of the rows matters, because a face is picked by its place among those that fit. A
   * sixth armed woman among the knights would move others too: number 7 gives 7 % 5 = 2, knight_5,
   * but 7 % 6 = 1, knight_4.
   */
  key: string;
  /**
   * Compared with the look that is asked for, so a face serves one class only.
   */
  look: AppearanceClass;
  /**
   * Must equal what isWomansName says of the person's name; there is no other source for it here.
   */
  isWomans: boolean;
  /** Wears neither arms nor the habit of the class: for those of a peaceful trade. */
  isPlain?: true;
}

/** The first face of a class bears its name. */
export const STRANGER_FACES = FACES.map(({ key }) => key);

/** By-names of people who would look odd in armour. */
const PEACEFUL_BY_NAMES: ReadonlySet<string> = new Set([
  '古地図の蒐集家',
  '葡萄園の地主',
  '薬草摘みの名人',
  '塔の書記',
  '氷湖の漁師',
  '異国の剣収集家',
  '城下の質屋',
  '酒場の名物亭主',
  '製紙工房の主',
  '天幕市の目利き',
]);

/**
 * What strangersLook needs to know of a person besides the look. The same three values give the
 * same face each time.
 */
interface Stranger {
  name: string;
  /**
   * Only a by-name listed in PEACEFUL_BY_NAMES has an effect, and it must match exactly. Without
   * one, or with any other, the person gets a face that is not plain.
   */
  nickname?: string;
  /** Chooses among the faces that fit. */
  number: number;
}

/** The face under which somebody of a class is drawn. Nobody called Cordelia wears a moustache. Other looks stay. */
export function strangersLook(look: string, { name, nickname = '', number }: Stranger): string {
  // All three conditions must hold. Many rows have no isPlain, so the callback takes the wider
  // StrangerFace, where it may be absent, and Boolean turns the absence into false to compare it
  // with the answer of the set. The table has one plain face for a man and one for a woman in each
  // class, so for a peaceful by-name the number makes no difference.
  const faces = FACES.filter(
    (face: StrangerFace) =>
      face.look === look &&
      face.isWomans === isWomansName(name) &&
      Boolean(face.isPlain) === PEACEFUL_BY_NAMES.has(nickname),
  );
  // With the six armed men among the knights, number 8 gives 8 % 6 = 2, knight_7. A look such as
  // 'lumiel' matches no row: the remainder of a division by 0 is NaN, no face stands at that
  // place, and the look itself is returned. A negative number can also miss the list, since %
  // keeps its sign.
  return faces[number % faces.length]?.key ?? look;
}

/**
 * The fields of a record that decide the face. AppearanceKey is used as the look, with
 * 'adventurer' in its place when it is empty, and a missing RespawnCount counts as 0. The count is
 * added to the id, so a knight with a man's name and id 12 has place 12 % 6 = 0, knight, and after
 * one respawn 13 % 6 = 1, knight_3.
 */
type Adventurer = Pick<
  AdventurerRecord,
  'AdventurerID' | 'AppearanceKey' | 'Name' | 'Nickname' | 'RespawnCount'
>;

/** Whoever takes the place of a dead adventurer under the same number does not have the same face. */
export const adventurerLook = (adventurer: Readonly<Adventurer>): string =>
  strangersLook(adventurer.AppearanceKey || 'adventurer', {
    name: adventurer.Name,
    nickname: adventurer.Nickname,
    number: adventurer.AdventurerID + (adventurer.RespawnCount ?? 0),
  });
