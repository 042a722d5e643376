export interface PickerFilter {
  query: string;
  category: string;
  rarity: string;
  location: string;
  order: string;
  page: number;
}
export const PICKER_DEFAULT_FILTER: PickerFilter = {
  query: '',
  category: '',
  rarity: '',
  location: '',
  order: 'newest',
  page: 0,
};

export const PICKER_RARITY_NAMES = {
  Common: 'コモン',
  Uncommon: 'アンコモン',
  Rare: 'レア',
  Epic: 'エピック',
  Legendary: '伝説',
  Cursed: '呪',
} as const;
export const PICKER_RARITY_ORDER = Object.keys(PICKER_RARITY_NAMES) as (keyof typeof PICKER_RARITY_NAMES)[];

/** Full-width and half-width, large and small letters are the same to someone who searches. */
export const normalizeSearchText = (text: string): string => text.normalize('NFKC').toLowerCase().trim();
