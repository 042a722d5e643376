/** The one place where screens turn the game's names and ids into pictures. */
export * from './crests.ts';
export * from './exhibition.ts';
export * from './icons.ts';
export * from './museum.ts';
export * from './people.ts';
export * from './pictures.ts';
export * from './places.ts';
export * from './portraits.ts';
export type { LoopKey, SpriteKey } from './sprite-key.ts';
