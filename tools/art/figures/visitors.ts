import type { Visitor } from './visitor-parts.ts';

/** The named customers, by their id. They wear what their portraits show. */
// biome-ignore format: one person a line
export const CUSTOMERS: Record<number, Visitor> = {
  1001: { tall: 82, broad: 12.6, hair: 'short', hairRamp: 'black', coat: 'plate', cloth: 'darksteel', trim: 'crimson', legs: 'darksteel', carried: 'greatsword' },
  1002: { tall: 74, broad: 9, hair: 'long', hairRamp: 'blond', hat: 'veil', hatRamp: 'white', coat: 'gown', cloth: 'white', trim: 'brass' },
  1003: { tall: 74, broad: 14.6, hair: 'short', hairRamp: 'brown', coat: 'coat', cloth: 'plum', trim: 'brass', carried: 'goldsword' },
  1004: { tall: 76, broad: 9.2, hair: 'bun', hairRamp: 'black', coat: 'gown', cloth: 'night', trim: 'violet' },
  1005: { tall: 84, broad: 14, hair: 'tail', hairRamp: 'crimson', coat: 'plate', cloth: 'crimson', trim: 'parchment', legs: 'darksteel', carried: 'spear' },
  1006: { tall: 74, broad: 9, hair: 'bun', hairRamp: 'blond', coat: 'cape', cloth: 'green', trim: 'brass', legs: 'linen' },
  1007: { tall: 76, broad: 10, hair: 'none', hairRamp: 'black', hat: 'hood', hatRamp: 'night', coat: 'cape', cloth: 'night', trim: 'darksteel', legs: 'night', carried: 'daggers' },
  1008: { tall: 60, broad: 13.4, hair: 'rim', hairRamp: 'white', skin: 'skinRuddy', coat: 'jerkin', cloth: 'linen', trim: 'leather', carried: 'hammer' },
  1009: { tall: 76, broad: 10.4, hair: 'long', hairRamp: 'white', coat: 'robe', cloth: 'stone', trim: 'teal', carried: 'staff' },
  1010: { tall: 84, broad: 16, hair: 'wild', hairRamp: 'brown', skin: 'skinTan', coat: 'fur', cloth: 'leather', trim: 'darkwood', carried: 'crude' },
  1011: { tall: 64, broad: 9, hair: 'wild', hairRamp: 'blond', skin: 'skinTan', hat: 'scarf', hatRamp: 'red', coat: 'jerkin', cloth: 'crimson', trim: 'leather', carried: 'daggers' },
  1012: { tall: 84, broad: 15.4, hair: 'short', hairRamp: 'silver', coat: 'plate', cloth: 'steel', trim: 'blue', legs: 'steel', carried: 'shield' },
  1013: { tall: 78, broad: 10.4, hair: 'long', hairRamp: 'wood', hat: 'beret', hatRamp: 'crimson', coat: 'cape', cloth: 'teal', trim: 'brass', carried: 'harp' },
  1014: { tall: 78, broad: 9.6, hair: 'bun', hairRamp: 'black', hat: 'veil', hatRamp: 'black', coat: 'gown', cloth: 'black', trim: 'silver' },
  1015: { tall: 68, broad: 8.6, hair: 'long', hairRamp: 'silver', coat: 'robe', cloth: 'blue', trim: 'brass', carried: 'charts' },
  1016: { tall: 83, broad: 15, hair: 'wild', hairRamp: 'crimson', skin: 'skinRuddy', coat: 'jerkin', cloth: 'skinRuddy', trim: 'darkwood', carried: 'crude' },
  1017: { tall: 77, broad: 11.4, hair: 'short', hairRamp: 'black', skin: 'skinDark', hat: 'turban', hatRamp: 'linen', coat: 'cape', cloth: 'brass', trim: 'crimson', legs: 'linen' },
  1018: { tall: 68, broad: 9.4, hair: 'short', hairRamp: 'ginger', coat: 'plate', cloth: 'steel', trim: 'blue', legs: 'blue', carried: 'shield' },
  1019: { tall: 76, broad: 9.4, hair: 'long', hairRamp: 'teal', coat: 'gown', cloth: 'crimson', trim: 'parchment', carried: 'spear' },
  1020: { tall: 78, broad: 10.6, hair: 'rim', hairRamp: 'white', hat: 'biretta', hatRamp: 'red', coat: 'robe', cloth: 'red', trim: 'darksteel' },
  1021: { tall: 69, broad: 8.8, hair: 'tail', hairRamp: 'ginger', coat: 'jerkin', cloth: 'green', trim: 'leather', carried: 'sword' },
  1022: { tall: 66, broad: 8.2, hair: 'bob', hairRamp: 'violet', hat: 'witch', hatRamp: 'blue', coat: 'robe', cloth: 'blue', trim: 'brass', carried: 'book' },
  1023: { tall: 60, broad: 8, hair: 'braids', hairRamp: 'brown', hat: 'cap', hatRamp: 'crimson', coat: 'jerkin', cloth: 'crimson', trim: 'linen', carried: 'pack' },
  1024: { tall: 72, broad: 9.8, hair: 'short', hairRamp: 'brown', coat: 'cape', cloth: 'wood', trim: 'linen', carried: 'bundle' },
};

/** Everybody else: of each class several. */
// biome-ignore format: one person a line
export const CLASSES: Record<string, Visitor> = {
  knight: { tall: 80, broad: 12.4, hair: 'short', hairRamp: 'blond', coat: 'plate', cloth: 'steel', trim: 'brass', legs: 'steel', carried: 'sword' },
  mercenary: { tall: 80, broad: 13, hair: 'short', hairRamp: 'brown', skin: 'skinTan', coat: 'fur', cloth: 'leather', trim: 'darksteel', carried: 'greatsword' },
  witch: { tall: 74, broad: 9.2, hair: 'long', hairRamp: 'violet', hat: 'witch', hatRamp: 'night', coat: 'robe', cloth: 'plum', trim: 'violet', carried: 'staff' },
  adventurer: { tall: 76, broad: 11, hair: 'short', hairRamp: 'wood', coat: 'cape', cloth: 'green', trim: 'leather', carried: 'sword' },
  paladin: { tall: 76, broad: 10.4, hair: 'tail', hairRamp: 'blond', coat: 'plate', cloth: 'brass', trim: 'blue', legs: 'steel', carried: 'crook' },
  merchant: { tall: 74, broad: 13, hair: 'short', hairRamp: 'brown', hat: 'beret', hatRamp: 'wood', coat: 'coat', cloth: 'green', trim: 'wood' },
  knight_2: { tall: 76, broad: 10.6, hair: 'tail', hairRamp: 'black', skin: 'skinTan', coat: 'plate', cloth: 'steel', trim: 'crimson', legs: 'steel', carried: 'sword' },
  knight_3: { tall: 83, broad: 14.6, hair: 'rim', hairRamp: 'silver', skin: 'skinRuddy', coat: 'plate', cloth: 'darksteel', trim: 'brass', legs: 'darksteel', carried: 'greatsword' },
  mercenary_2: { tall: 78, broad: 11, hair: 'wild', hairRamp: 'ginger', skin: 'skinRuddy', coat: 'fur', cloth: 'darkwood', trim: 'leather', carried: 'sword' },
  mercenary_3: { tall: 82, broad: 14, hair: 'short', hairRamp: 'black', skin: 'skinDark', coat: 'plate', cloth: 'darksteel', trim: 'leather', legs: 'leather', carried: 'spear' },
  witch_2: { tall: 75, broad: 10.2, hair: 'rim', hairRamp: 'white', coat: 'robe', cloth: 'blue', trim: 'silver', carried: 'staff' },
  witch_3: { tall: 75, broad: 9, hair: 'long', hairRamp: 'black', skin: 'skinDark', coat: 'robe', cloth: 'teal', trim: 'brass', carried: 'book' },
  witch_4: { tall: 77, broad: 9.8, hair: 'short', hairRamp: 'plum', coat: 'cape', cloth: 'night', trim: 'violet', carried: 'book' },
  adventurer_2: { tall: 71, broad: 9, hair: 'braids', hairRamp: 'ginger', coat: 'jerkin', cloth: 'green', trim: 'linen', carried: 'sword' },
  adventurer_3: { tall: 74, broad: 11, hair: 'short', hairRamp: 'steel', hat: 'cap', hatRamp: 'green', skin: 'skinTan', coat: 'cape', cloth: 'leather', trim: 'green', carried: 'spear' },
  adventurer_4: { tall: 72, broad: 9.2, hair: 'bob', hairRamp: 'black', hat: 'scarf', hatRamp: 'linen', skin: 'skinTan', coat: 'jerkin', cloth: 'crimson', trim: 'leather', carried: 'daggers' },
  adventurer_5: { tall: 78, broad: 11.4, hair: 'wild', hairRamp: 'black', skin: 'skinDark', coat: 'cape', cloth: 'copper', trim: 'linen', carried: 'sword' },
  paladin_2: { tall: 78, broad: 10.8, hair: 'short', hairRamp: 'wood', coat: 'robe', cloth: 'white', trim: 'brass', carried: 'crook' },
  paladin_3: { tall: 73, broad: 9, hair: 'long', hairRamp: 'brown', hat: 'veil', hatRamp: 'white', skin: 'skinTan', coat: 'gown', cloth: 'blue', trim: 'white' },
  paladin_4: { tall: 71, broad: 11, hair: 'rim', hairRamp: 'white', skin: 'skinRuddy', coat: 'robe', cloth: 'linen', trim: 'wood', carried: 'crook' },
  merchant_2: { tall: 70, broad: 11, hair: 'long', hairRamp: 'brown', hat: 'beret', hatRamp: 'crimson', coat: 'gown', cloth: 'plum', trim: 'brass' },
  merchant_3: { tall: 67, broad: 9.6, hair: 'bun', hairRamp: 'silver', coat: 'gown', cloth: 'violet', trim: 'linen' },
  merchant_4: { tall: 77, broad: 12.4, hair: 'none', hairRamp: 'black', hat: 'turban', hatRamp: 'violet', skin: 'skinDark', coat: 'coat', cloth: 'brass', trim: 'violet' },
  merchant_5: { tall: 76, broad: 10.2, hair: 'short', hairRamp: 'blond', coat: 'coat', cloth: 'blue', trim: 'brass', carried: 'pack' },
};

/** Stands at gates and beside thrones. */
export const GUARD: Visitor = {
  tall: 80,
  broad: 12.6,
  hair: 'none',
  hairRamp: 'brown',
  hat: 'helm',
  hatRamp: 'steel',
  coat: 'plate',
  cloth: 'steel',
  trim: 'red',
  legs: 'steel',
};
