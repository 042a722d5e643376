import { prepareGame } from '../tools/setup/prepare.mjs';

/** Browser tests play the built game, as a player gets it. */
export const setup: () => Promise<void> = prepareGame;
