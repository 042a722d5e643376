/*
 * Holds the addresses of the small pictures on the screens, grouped by the place that shows them.
 * Most keys are written out, so a mistyped one does not compile. The pictures of looks and
 * materials are derived from lists instead. For materials the id is padded to two digits, so 7
 * leads to `material_07` and 123 stays as it is; the cast there silences the compiler, which
 * therefore cannot notice a material without a picture.
 */
import { MATERIALS } from '../../core/rules/database/materials.ts';
import type { MaterialCategory } from '../../core/rules/database/records.ts';
import type { MenuId } from '../../guide/screen-catalogue.ts';
import { picture } from './pictures.ts';
import type { SpriteKey } from './sprite-key.ts';

export const HUD_ICONS = {
  magicStone: picture('icons/magicstone'),
  coin: picture('icons/coin'),
  coinstack: picture('icons/coinstack'),
  fame: picture('icons/fame'),
  infamy: picture('icons/infamy'),
  eye: picture('icons/eye'),
  calendar: picture('icons/calendar'),
  markUnappraised: picture('icons/mark_unappraised'),
  markEmpty: picture('icons/mark_empty'),
} as const;

/**
 * Some pictures are shared: the forge icon also stands for a skill node, and the museum icon is
 * also MUSEUM_ART.nav. The key is not always the file's name, as materialCodex shows.
 */
export const TAB_ICONS = {
  materials: picture('icons/materials'),
  quests: picture('icons/quests'),
  records: picture('icons/records'),
  collection: picture('icons/collection'),
  observe: picture('icons/observe'),
  forge: picture('icons/forge'),
  appraise: picture('icons/appraise'),
  materialCodex: picture('icons/codex'),
  workshop: picture('icons/workshop'),
  museum: picture('icons/museum'),
} as const;

/** An entry of the menu without its picture does not compile. */
export const menuIcon = (id: MenuId): string => picture(`icons/menu_${id}`);

/**
 * `as const` keeps each look a literal, which lets the compiler check `icons/look_steel` and the
 * others against the known pictures. A look added here needs its picture first.
 */
const LOOKS = [
  'steel',
  'flame',
  'ice',
  'thunder',
  'wind',
  'earth',
  'water',
  'holy',
  'dark',
  'poison',
  'time',
  'void',
  'stellar',
  'dragon',
  'chaos',
  'blood',
  'arcane',
  'jewel',
  'wood',
  'demon',
] as const;
/** Stands in where a look has no picture. */
export const LOOK_SIGNS: Readonly<Record<string, string>> = Object.fromEntries(
  LOOKS.map((look) => [look, picture(`icons/look_${look}`)]),
);

export const FORGE_MODE_ICONS = {
  recipe: picture('icons/mode_recipe'),
  free: picture('icons/mode_free'),
} as const;

export const CODEX_ART = {
  undiscovered: picture('icons/undiscovered'),
} as const;

/**
 * The Record over MaterialCategory makes a new category without a silhouette a compile error,
 * which `as const` in APPRAISAL_ART would not do by itself.
 */
const MATERIAL_SILHOUETTES: Record<MaterialCategory, string> = {
  金属: picture('icons/silhouette_metal'),
  宝石: picture('icons/silhouette_gem'),
  魔石: picture('icons/silhouette_stone'),
  木材: picture('icons/silhouette_wood'),
  竜素材: picture('icons/silhouette_dragon'),
  魔物素材: picture('icons/silhouette_monster'),
};
/**
 * `tier` is indexed from 0 to 3, and its order carries the meaning. `undiscovered` is a different
 * file from the one of the same name in CODEX_ART.
 */
export const APPRAISAL_ART = {
  meterFrame: picture('icons/meter_frame'),
  meterFill: picture('icons/meter_fill'),
  /** from unknown to mastered */
  tier: [picture('icons/tier_0'), picture('icons/tier_1'), picture('icons/tier_2'), picture('icons/tier_3')],
  valueEstimate: picture('icons/value_estimate'),
  valueConfirmed: picture('icons/value_confirmed'),
  unknownVeil: picture('icons/unknown_veil'),
  insightStamp: picture('icons/insight_stamp'),
  undiscovered: picture('icons/appraisal_undiscovered'),
  silhouette: MATERIAL_SILHOUETTES,
} as const;

/**
 * Each facility carries both pictures, so code that has picked a facility can switch to `broken`
 * without testing whether it exists.
 */
export const FACILITY_ICONS = {
  crystal: { icon: picture('icons/facility_crystal'), broken: picture('icons/facility_crystal_broken') },
  forge: { icon: picture('icons/facility_forge'), broken: picture('icons/facility_forge_broken') },
  storage: { icon: picture('icons/facility_storage'), broken: picture('icons/facility_storage_broken') },
  showcase: { icon: picture('icons/facility_showcase'), broken: picture('icons/facility_showcase_broken') },
  appraise: { icon: picture('icons/facility_appraise'), broken: picture('icons/facility_appraise_broken') },
  board: { icon: picture('icons/facility_board'), broken: picture('icons/facility_board_broken') },
} as const;

/**
 * The two crystals here are separate files from those of FACILITY_ICONS.crystal; replacing one set
 * leaves the other as it was.
 */
export const WORKSHOP_ICONS = {
  crystalBroken48: picture('icons/crystal_broken'),
  crystalLit48: picture('icons/crystal_lit'),
  upgradedStamp: picture('icons/upgraded_stamp'),
  market: picture('icons/market'),
  masterForge: picture('icons/master_forge'),
} as const;

/**
 * Frame and fill of the power bar are separate pictures, each in two variants, so they can be
 * combined freely.
 */
export const WAR_STRIP_ART = {
  stripBg: picture('icons/war_strip'),
  clash: picture('icons/war_clash'),
  badge: picture('icons/war_badge'),
  powerFrame: picture('icons/power_frame'),
  powerFrameGold: picture('icons/power_frame_gold'),
  powerFill: picture('icons/power_fill'),
  powerFillWar: picture('icons/power_fill_war'),
  orderMark: picture('icons/order_mark'),
} as const;

/** Promised to others; the game shows no rack. */
export const GALLERY_ART = {
  rack: picture('icons/gallery_rack'),
} as const;

/** By MaterialID. */
export const MATERIAL_ICONS: Readonly<Record<number, string>> = Object.fromEntries(
  MATERIALS.map(({ MaterialID: id }) => [
    id,
    picture(`materials/material_${String(id).padStart(2, '0')}` as SpriteKey),
  ]),
);

/** Nothing for an id without a picture. */
export const materialImage = (materialId: number): string | undefined => MATERIAL_ICONS[materialId];
