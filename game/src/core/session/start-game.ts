/*
 * Builds a playable session in one call. It constructs a GameSession, initializes it with the game
 * database, then sets up display places, gallery walls and a first stock of materials. The stock
 * goes in before the discovery list is emptied, so the order of the last steps matters.
 */
import {
  ADVENTURER_DATA,
  GAME_DATA,
  MATERIAL_DATA,
  QUEST_DATA,
  RECIPE_DATA,
} from '../rules/database/index.ts';
import { GameSession, type GameSessionOptions } from './game-session.ts';

/**
 * The gold and skill go to initialize; whatever remains of the options goes to the GameSession
 * constructor.
 */
export interface StartGameOptions extends GameSessionOptions {
  initialGold?: number;
  initialSkill?: number;
}

const DISPLAY_PLACES = ['中央', '左', '右', '奥左', '奥右', '窓辺'];
const GALLERY_WALLS = ['壁1', '壁2', '壁3', '壁4', '壁5', '壁6'];
const STARTING_STOCK = [
  { materialId: 1, quantity: 10, quality: 35 },
  { materialId: 10, quantity: 10, quality: 40 },
];

/** A new game on its first turn, with the shop still closed. */
export function startGame({
  initialGold = 28000,
  initialSkill = 5,
  ...options
}: StartGameOptions = {}): GameSession {
  const session = new GameSession(options);
  const isReady = session.initialize({
    recipes: RECIPE_DATA,
    materials: MATERIAL_DATA,
    adventurers: ADVENTURER_DATA,
    quests: QUEST_DATA,
    gameData: GAME_DATA,
    initialGold,
    initialSkill,
  });
  // A failed set-up becomes an exception here, so no caller receives a half-initialized session.
  if (!isReady) throw new Error(session.getLastError());

  const { craft } = session;
  craft.initializeDisplaySlots(DISPLAY_PLACES);
  craft.initializePrivateGallery(GALLERY_WALLS);
  craft.withMaterialSource('start', () => {
    for (const { materialId, quantity, quality } of STARTING_STOCK) {
      craft.materialManager.addMaterial(materialId, quantity, quality);
    }
  });
  // The smith has always had these: the first morning does not report them.
  craft.drainMaterialDiscoveries();
  return session;
}
