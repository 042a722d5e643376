/*
 * Builds the list of pictures while the module loads, as a map from a key such as icons/coin.sheet
 * to the size of one frame and the number of frames. Most entries go in through add, partly from
 * names written here and partly from the game's own tables, so a new material or recipe sword
 * brings its pictures along. Later code reads the map through CATALOGUE and gets file names from
 * fileOf. Tests, painters and contact sheets depend on these keys, so renaming one reaches beyond
 * this module.
 */
import { MATERIALS } from '../../game/src/core/rules/database/materials.ts';
import { STRANGER_FACES } from '../../game/src/core/rules/people/appearances.ts';
import { ELEMENT_KEYS } from '../../game/src/ui/swords/element-keys.ts';
import { RECIPE_SWORD_NAMES } from '../../game/src/ui/swords/recipe-sword-names.ts';
import { MUSEUM_CASES } from './halls/cases.ts';
import { LOOK_PICTURES } from './icons/looks.ts';
import { SMALL_ICONS } from './icons/small-icons.ts';
import { recipeIdleFrames } from './swords/recipe-design.ts';
import { CATEGORIES, RARITIES } from './swords/shape.ts';

/**
 * Width and height measure a single frame. The coin sheet, with 8 by 8 and 4 frames, is therefore
 * a file 32 dots wide.
 */
export interface PictureSize {
  width: number;
  height: number;
  /** above 1: a sheet with the frames side by side in one row */
  frames: number;
  /** an animated picture of its own, with one second a loop */
  gif?: true;
}

/**
 * Setting a key again replaces its size without a warning, so two pictures must not share a key.
 */
const list = new Map<string, PictureSize>();
/**
 * Names are parted at single spaces; a double space would enter a key with an empty name. More
 * than one frame puts .sheet on the key, so a still and its animation can share a name: door_open
 * with 4 frames becomes objects/door_open.sheet. Without a height the picture is square.
 */
const add = (folder: string, names: string, width: number, height = width, frames = 1): void => {
  for (const name of names.split(' ')) {
    const key = frames > 1 ? `${folder}/${name}.sheet` : `${folder}/${name}`;
    list.set(key, { width, height, frames });
  }
};

const PEOPLE =
  'smith master heir lumiel sera nina mia filo galeon jin owen vald serena kaiser adelaide dwalkin feris bargas rico noct morgana gufa hadis tim lindwurm cardinal'.split(
    ' ',
  );
const SMITH_POSES = 'idle forge bow walk_front walk_back walk_side'.split(' ');
/**
 * Sorted as numbers, because the default order compares text and would put 10 before 2. The sort
 * works on the new array from map and leaves MATERIALS as it is.
 */
const MATERIAL_IDS = MATERIALS.map(({ MaterialID }) => MaterialID).sort((a, b) => a - b);
/**
 * Both ends are included: from 0 to 3 gives tier_0 tier_1 tier_2 tier_3, in the spaced form that
 * add expects.
 */
const numbered = (name: string, from: number, to: number) =>
  Array.from({ length: to - from + 1 }, (_, i) => `${name}_${from + i}`).join(' ');

add('icons', 'magicstone coin coinstack fame infamy eye calendar mark_unappraised mark_empty', 16);
add('icons', 'materials quests records collection observe forge appraise codex workshop museum', 16);
add('icons', 'mode_recipe mode_free', 16);
// The keys already carry their folder, which is cut off here because add puts it in front again.
add(
  'icons',
  Object.keys(LOOK_PICTURES)
    .map((key) => key.slice('icons/'.length))
    .join(' '),
  16,
);
/**
 * Keys without a menu_ part give null, which becomes an empty list and vanishes in flatMap. The
 * others are reduced to the part from menu_ onwards.
 */
const menuIcons = Object.keys(SMALL_ICONS).flatMap((key) => key.match(/menu_\w+/) ?? []);
add('icons', menuIcons.join(' '), 16);
add('icons', 'undiscovered appraisal_undiscovered insight_stamp unknown_veil', 48);
add('icons', 'meter_frame meter_fill', 48, 8);
add('icons', `${numbered('tier', 0, 3)} value_estimate value_confirmed`, 16);
add(
  'icons',
  'silhouette_metal silhouette_gem silhouette_stone silhouette_wood silhouette_dragon silhouette_monster',
  16,
);
const FACILITIES = 'crystal forge storage showcase appraise board'.split(' ');
add('icons', FACILITIES.map((f) => `facility_${f} facility_${f}_broken`).join(' '), 32);
add('icons', 'crystal_broken crystal_lit', 48);
add('icons', 'upgraded_stamp market master_forge', 32);
add('icons', 'war_strip', 64, 16);
add('icons', 'war_clash war_badge order_mark', 16);
add('icons', 'power_frame power_frame_gold power_fill power_fill_war', 48, 8);
add('icons', 'gallery_rack', 48);
// Numbers are padded to two digits, so 7 becomes material_07 while 12 stays material_12.
add('materials', MATERIAL_IDS.map((id) => `material_${String(id).padStart(2, '0')}`).join(' '), 16);

const FACTIONS =
  'knights army dragoons mercenaries assassins mages adventurers frontier thieves church merchants shadows';
// Each crest is listed twice under names that tell the size, such as knights_24 and knights_16.
for (const size of [24, 16]) {
  add(
    'crests',
    FACTIONS.replace(/\w+/g, (name) => `${name}_${size}`),
    size,
  );
}
add('crests', 'branch_eye_20 branch_forge_20 branch_trade_20 branch_nego_20 branch_mgmt_20', 20);
add(
  'skilltree',
  'eye1 eye2 eye3 forge1 forge2 forge3 forge4 trade1 trade2 trade3 nego1 nego2 nego3 mgmt1 mgmt3',
  16,
);
add('skilltree', 'mastery_point state_done state_can state_locked', 16);

// The smith gets four faces, without blink; everyone else gets five.
for (const name of PEOPLE) {
  const faces = ['normal', 'smile', 'serious', 'pained', 'blink'].filter(
    (f) => f !== 'blink' || name !== 'smith',
  );
  add('characters', faces.map((f) => `${name}_${f}`).join(' '), 64);
}
add('characters', STRANGER_FACES.map((c) => `class_${c}`).join(' '), 64);
add('characters', numbered('adventurer', 1, 24), 64);
// These are set directly because add can't mark a gif and would put .sheet on the key. The
// replacement turns customer_1001 into customer_1001_back.
for (const name of [
  ...STRANGER_FACES.map((c) => `class_${c}_back`),
  ...numbered('customer', 1001, 1024).replace(/\d+/g, '$&_back').split(' '),
]) {
  list.set(`characters/${name}`, { width: 48, height: 88, frames: 8, gif: true });
}
add('characters', SMITH_POSES.map((pose) => `smith_${pose}`).join(' '), 48, 88, 8);

const STORY =
  'masters_end empty_workshop decades iron_cry first_visitor reopen letter_turn letter_light letter_loss letter_fall';
const PLACES = 'vault nightmarket dragonvale court scriptorium warcamp road marchgate square smithrow';
const BACKGROUNDS = [
  'workshop',
  'gallery',
  'title',
  'void',
  ...STORY.split(' ').map((s) => `story_${s}`),
  ...numbered('chapter', 1, 4).split(' '),
  ...'guardian tyrant chronicler eternal'.split(' ').map((s) => `ending_${s}`),
  ...PLACES.split(' ').map((s) => `place_${s}`),
];
add('backgrounds', BACKGROUNDS.join(' '), 320, 180);
// These names are in the list of stills as well. The frame count gives them separate .sheet keys,
// so the stills remain.
add('backgrounds', 'workshop title void', 320, 180, 8);
add('backgrounds', 'gallery', 320, 180, 6);
add('backgrounds', 'museum', 320, 180, 8);
add('backgrounds', 'museum_detail', 320, 180);
add('backgrounds', 'exhibition_wall exhibition_shop', 320, 180);
// The replacement lists each name twice, plain and with _front, so exhibition_1_wall also brings
// exhibition_1_wall_front.
add(
  'backgrounds',
  'exhibition_1_wall exhibition_1_lean exhibition_4_wall exhibition_4_lean exhibition_5_wall exhibition_5_lean exhibition_2_stand exhibition_3_stand exhibition_6_stand'.replace(
    /\w+/g,
    '$& $&_front',
  ),
  320,
  180,
);
add('backgrounds', 'exhibition_3_cover exhibition_4_cover exhibition_5_cover exhibition_6_cover', 320, 180);

/** The workshop's objects: name, width, height, frames of the sheet (0: still only). */
const OBJECTS: readonly (readonly [string, number, number, number])[] = [
  ['shelf', 320, 180, 8],
  ['forge', 102, 105, 8],
  ['door', 52, 86, 0],
  ['door_open', 52, 86, 4],
  ['anvil', 44, 47, 8],
  ['appraisal', 46, 50, 8],
  ['materials', 40, 36, 8],
  ['crystal', 30, 78, 8],
  ['quench', 19, 30, 8],
  ['broom', 15, 34, 0],
  ['plant', 13, 25, 0],
  ['rug', 85, 30, 0],
  ['cat', 23, 16, 0],
  ['lantern', 18, 20, 8],
  ['counter', 320, 180, 8],
  ['displaycase', 320, 180, 8],
  ['displaycase_empty', 320, 180, 0],
  ['board', 30, 50, 8],
  ['map', 58, 96, 8],
];
// Each object has a still, and a sheet only if its frame count isn't 0. The door gets one entry,
// the anvil two.
for (const [name, w, h, frames] of OBJECTS) {
  add('objects', name, w, h);
  if (frames) add('objects', name, w, h, frames);
}
add('objects', 'crystal_broken', 30, 78);
add('objects', 'forge_stage2 forge_stage3', 102, 105);
add('objects', 'storage_stage2 storage_stage3 storage_stage4', 40, 36);

// The sheet's frames measure 8 while the still coin above measures 16; the two keys keep them
// apart.
add('icons', 'coin', 8, 8, 4);
add('fx', 'forge_fire', 24, 24, 3);
add('fx', 'spark', 128, 128, 4);
add('fx', 'reveal_burst', 64, 64, 8);
add('fx', 'motes', 32, 32, 20);
add('fx', 'runes', 64, 64, 48);

// Each case has a plain picture, its glass as a separate one, and a lit sheet of 8 frames, all in
// the case's own size.
for (const [name, [w, h]] of Object.entries(MUSEUM_CASES)) {
  add('objects', `museum_case_${name} museum_case_${name}_glass`, w, h);
  add('objects', `museum_case_${name}_lit`, w, h, 8);
}
add('objects', 'museum_door_locked', 52, 86);
add('objects', 'museum_door_open', 52, 86, 6);
add('fx', 'museum_unlock', 64, 96, 6);
add('fx', 'museum_enshrine', 48, 48, 4);
add('icons', `museum_plaque`, 48, 16);
add('icons', `${numbered('museum_rank', 1, 5)} museum_stamp museum_kiwami`, 48);
add('icons', 'museum_slot_empty museum_slot_occupied', 16);

// Each combination yields three keys: the still, a .turn.sheet and a .sheet. The frame counts
// depend on the element alone: poison turns in 12 frames and idles in 8, earth has 10 for both,
// thunder 12 for both.
for (const element of ELEMENT_KEYS) {
  for (const rarity of RARITIES) {
    for (const category of CATEGORIES) {
      const name = `${element}_${rarity}_${category}`;
      add('swords', name, 64);
      add('swords', `${name}.turn`, 64, 64, element === 'earth' || element === 'time' ? 10 : 12);
      add(
        'swords',
        name,
        64,
        64,
        element === 'poison' ? 8 : element === 'thunder' || element === 'wind' ? 12 : 10,
      );
    }
  }
}
// The index starts at 0 but recipeIdleFrames is given numbers from 1, so the first name asks for
// 1. The order of RECIPE_SWORD_NAMES thus decides which frame count a sword gets.
for (const [i, name] of RECIPE_SWORD_NAMES.entries()) {
  add('swords', `${name}_true_64x64 ${name}_unappraised_64x64`, 64);
  add('swords', `${name}_true_64x64.turn`, 64, 64, 12);
  add('swords', `${name}_true_64x64`, 64, 64, recipeIdleFrames(i + 1));
}

/** Every picture of the game: file name without its ending, and size of one frame. */
export const CATALOGUE: ReadonlyMap<string, PictureSize> = list;
/**
 * A key that isn't in the catalogue gets .png and raises no error, so a misspelt key shows up only
 * when its file is looked for.
 */
export const fileOf = (key: string): string => `${key}${CATALOGUE.get(key)?.gif ? '.gif' : '.png'}`;
