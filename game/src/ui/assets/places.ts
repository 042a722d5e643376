/*
 * Gives rooms, story pages and shop objects their pictures and moving sprites, so that a screen
 * names a key and not a path. The tables are built once, as the module loads: each path goes
 * through picture, and a sheet goes on from there into spriteAnimation. Still and moving art are
 * linked by nothing but equal keys: a room or object in SPRITES has its still under the same key
 * in BACKDROPS or SHOP_OBJECT_ART.
 */
import { picture, spriteAnimation } from './pictures.ts';

/**
 * Must stand above SCENE_BACKDROPS, which spreads these entries in while the module loads. The
 * spread comes last there, so a plain key such as "workshop" works for a story page too, and would
 * win over an equal key written above it. Here a misspelt key fails to compile; in
 * SCENE_BACKDROPS, typed by plain strings, it compiles and gives undefined at run time.
 */
export const BACKDROPS = {
  workshop: picture('backgrounds/workshop'),
  gallery: picture('backgrounds/gallery'),
  title: picture('backgrounds/title'),
  void: picture('backgrounds/void'),
} as const;

/** By the background key of a story page. */
export const SCENE_BACKDROPS: Readonly<Record<string, string>> = {
  'story/masters_end': picture('backgrounds/story_masters_end'),
  'story/empty_workshop': picture('backgrounds/story_empty_workshop'),
  'story/decades': picture('backgrounds/story_decades'),
  'story/iron_cry': picture('backgrounds/story_iron_cry'),
  'story/first_visitor': picture('backgrounds/story_first_visitor'),
  'story/reopen': picture('backgrounds/story_reopen'),
  'chapter/1': picture('backgrounds/chapter_1'),
  'chapter/2': picture('backgrounds/chapter_2'),
  'chapter/3': picture('backgrounds/chapter_3'),
  'chapter/4': picture('backgrounds/chapter_4'),
  'ending/guardian': picture('backgrounds/ending_guardian'),
  'ending/tyrant': picture('backgrounds/ending_tyrant'),
  'ending/chronicler': picture('backgrounds/ending_chronicler'),
  'ending/eternal': picture('backgrounds/ending_eternal'),
  'story/letter_turn': picture('backgrounds/story_letter_turn'),
  'story/letter_light': picture('backgrounds/story_letter_light'),
  'story/letter_loss': picture('backgrounds/story_letter_loss'),
  'story/letter_fall': picture('backgrounds/story_letter_fall'),
  'place/vault': picture('backgrounds/place_vault'),
  'place/nightmarket': picture('backgrounds/place_nightmarket'),
  'place/dragonvale': picture('backgrounds/place_dragonvale'),
  'place/court': picture('backgrounds/place_court'),
  'place/scriptorium': picture('backgrounds/place_scriptorium'),
  'place/warcamp': picture('backgrounds/place_warcamp'),
  'place/road': picture('backgrounds/place_road'),
  'place/marchgate': picture('backgrounds/place_marchgate'),
  'place/square': picture('backgrounds/place_square'),
  'place/smithrow': picture('backgrounds/place_smithrow'),
  ...BACKDROPS,
};

/**
 * Stills of the shop's furniture, with a second key where an object has another state, as with
 * doorOpen and displaycaseEmpty. The forge and materials pictures are named again in
 * UPGRADE_STAGE_ART, where they fill stages 0 and 1, so a renamed picture has to be changed in
 * both tables. The door, broom, plant, rug, cat and empty display case have no sheet in SPRITES.
 */
export const SHOP_OBJECT_ART = {
  shelf: picture('objects/shelf'),
  forge: picture('objects/forge'),
  door: picture('objects/door'),
  doorOpen: picture('objects/door_open'),
  anvil: picture('objects/anvil'),
  appraisal: picture('objects/appraisal'),
  materials: picture('objects/materials'),
  crystal: picture('objects/crystal'),
  quench: picture('objects/quench'),
  broom: picture('objects/broom'),
  plant: picture('objects/plant'),
  rug: picture('objects/rug'),
  cat: picture('objects/cat'),
  lantern: picture('objects/lantern'),
  counter: picture('objects/counter'),
  displaycase: picture('objects/displaycase'),
  displaycaseEmpty: picture('objects/displaycase_empty'),
  board: picture('objects/board'),
  map: picture('objects/map'),
} as const;

/** By facility stage, from unbuilt to the highest. */
export const UPGRADE_STAGE_ART = {
  crystalBroken: picture('objects/crystal_broken'),
  forge: [
    picture('objects/forge'),
    picture('objects/forge'),
    picture('objects/forge_stage2'),
    picture('objects/forge_stage3'),
  ],
  storage: [
    picture('objects/materials'),
    picture('objects/materials'),
    picture('objects/storage_stage2'),
    picture('objects/storage_stage3'),
    picture('objects/storage_stage4'),
  ],
} as const;

/**
 * Each entry pairs a name with a sheet. The name may differ from the key: bg.void is called
 * "appraisal-void" and object.appraisal "appraisal-table". No two entries share a name across the
 * groups, so keep a new one distinct. In bg and object the sheet's path is the still's path with
 * ".sheet" added. The numbers describe the sheet as drawn, so a redrawn sheet needs them checked;
 * shelf, counter and displaycase carry the same 320 and 180 as the four rooms.
 */
export const SPRITES = {
  icon: { coin: spriteAnimation('coin', picture('icons/coin.sheet'), 8, 8, 4, 8) },
  fx: {
    forgeFire: spriteAnimation('forge-fire', picture('fx/forge_fire.sheet'), 24, 24, 3, 8),
    spark: spriteAnimation('spark', picture('fx/spark.sheet'), 128, 128, 4, 12),
    revealBurst: spriteAnimation('reveal-burst', picture('fx/reveal_burst.sheet'), 64, 64, 8, 16),
    motes: spriteAnimation('motes', picture('fx/motes.sheet'), 32, 32, 20, 10),
    runes: spriteAnimation('runes', picture('fx/runes.sheet'), 64, 64, 48, 12),
  },
  bg: {
    workshop: spriteAnimation('workshop', picture('backgrounds/workshop.sheet'), 320, 180, 8, 8),
    gallery: spriteAnimation('gallery', picture('backgrounds/gallery.sheet'), 320, 180, 6, 6),
    title: spriteAnimation('title', picture('backgrounds/title.sheet'), 320, 180, 8, 8),
    void: spriteAnimation('appraisal-void', picture('backgrounds/void.sheet'), 320, 180, 8, 8),
  },
  object: {
    shelf: spriteAnimation('shelf', picture('objects/shelf.sheet'), 320, 180, 8, 8),
    forge: spriteAnimation('forge', picture('objects/forge.sheet'), 102, 105, 8, 8),
    doorOpen: spriteAnimation('door-open', picture('objects/door_open.sheet'), 52, 86, 4, 6),
    anvil: spriteAnimation('anvil', picture('objects/anvil.sheet'), 44, 47, 8, 8),
    appraisal: spriteAnimation('appraisal-table', picture('objects/appraisal.sheet'), 46, 50, 8, 8),
    materials: spriteAnimation('materials', picture('objects/materials.sheet'), 40, 36, 8, 8),
    crystal: spriteAnimation('crystal', picture('objects/crystal.sheet'), 30, 78, 8, 8),
    quench: spriteAnimation('quench', picture('objects/quench.sheet'), 19, 30, 8, 8),
    lantern: spriteAnimation('lantern', picture('objects/lantern.sheet'), 18, 20, 8, 8),
    counter: spriteAnimation('counter', picture('objects/counter.sheet'), 320, 180, 8, 8),
    displaycase: spriteAnimation('displaycase', picture('objects/displaycase.sheet'), 320, 180, 8, 8),
    board: spriteAnimation('board', picture('objects/board.sheet'), 30, 50, 8, 8),
    map: spriteAnimation('map', picture('objects/map.sheet'), 58, 96, 8, 8),
  },
} as const;
