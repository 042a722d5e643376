import { normalizeRarity, type RarityKey } from '../swords/rarity.ts';

export const RARITY_KANJI: Readonly<Record<RarityKey, string>> = {
  common: '並',
  rare: '希少',
  epic: '極',
  legendary: '伝説',
  cursed: '呪',
};

/** Lit pips of five. They do not follow the order of the keys: cursed lights four, legendary all. */
export const RARITY_PIPS: Readonly<Record<RarityKey, number>> = {
  common: 1,
  rare: 2,
  epic: 3,
  legendary: 5,
  cursed: 4,
};

export const rarityKanji = (rarity: string | undefined): string => RARITY_KANJI[normalizeRarity(rarity)];
