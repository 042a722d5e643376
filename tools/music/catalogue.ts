/*
 * Lists what each cue has to be and joins the lists into one map when the module loads. Four
 * tables, for background music, people, effects and stingers, are written as briefly as their rows
 * allow, and plans fills in prefixes, tempo and the usual norm. The order of the tables and of
 * their rows matters, because the map keeps it and it has to match the manifest.
 */
import type { Norm } from './kit/master.ts';

/** What a cue must be, whatever it sounds like. The game's timings and layers rely on it. */
export interface Plan {
  /** Effects have a nominal tempo. */
  bpm: number;
  /**
   * Plain text that has to equal the manifest's entry letter for letter. Cues without a tuning
   * have a dash.
   */
  key: string;
  /** A loop of whole bars of four beats ... */
  bars?: number;
  /** ... or a sound that ends. */
  seconds?: number;
  /**
   * Always present in a finished plan, though most rows leave it to plans.
   */
  norm: Norm;
  /** Loudness to reach, where it is not the usual one. */
  lufs?: number;
}
/**
 * A row names a norm only where it departs from the usual one of its table.
 */
type Rows = Record<string, Omit<Plan, 'norm'> & { norm?: Norm }>;

/**
 * For layers such as the stems: bringing each to the same loudness on its own would undo the
 * balance between them.
 */
const RAW = 'raw master';
/**
 * An average loudness of -16 LUFS with true peaks no higher than -1.5 dBTP. A plan's lufs takes
 * the place of the first number, as with -24 for stinger_recipe_discovered.
 */
const MUSIC = 'loudnorm -16LUFS/-1.5TP';
/**
 * Effects go by their peak. The 0.134 seconds of ui_click are shorter than the 0.4 second blocks
 * in which LUFS is measured, while a peak can be found at any length.
 */
const PEAK = 'peak -6dBTP';

/**
 * A loop lasts bars * 4 * 60 / bpm seconds: 24 bars at 82 make about 70.2. The workshop's base,
 * its stems and the season stems share both numbers and so stay in step; a change to one of them
 * alone would make it drift against the others. The motifs, with 8 bars at 82, fit in exactly
 * three times.
 */
const BACKGROUND: Rows = {
  bgm_appraisal_bed: { bpm: 56, key: 'D(sus)', bars: 4 },
  bgm_appraisal_swell: { bpm: 60, key: 'D(add9)→D', seconds: 3.984, norm: RAW },
  bgm_appraisal_swell_legend: { bpm: 60, key: 'D(add9)→D', seconds: 5.54, norm: RAW },
  bgm_appraisal_swell_rare: { bpm: 60, key: 'D(add9)→D', seconds: 3.984, norm: RAW },
  bgm_chapter_card_1: { bpm: 96, key: 'D dor', bars: 16 },
  bgm_chapter_card_2: { bpm: 96, key: 'D dor', bars: 16 },
  bgm_chapter_card_3: { bpm: 96, key: 'D dor', bars: 16 },
  bgm_chapter_card_4: { bpm: 96, key: 'D dor', bars: 16 },
  bgm_chapter_reflect: { bpm: 66, key: 'Dm', bars: 16 },
  bgm_chronicle_fall: { bpm: 62, key: 'Dm/Phr', bars: 16 },
  bgm_chronicle_light: { bpm: 62, key: 'Dm→D', bars: 16 },
  bgm_chronicle_loss: { bpm: 62, key: 'Dm', bars: 16 },
  bgm_chronicle_turn: { bpm: 62, key: 'D dor', bars: 16 },
  bgm_counter_calm: { bpm: 82, key: 'D dor', bars: 24 },
  bgm_counter_risk: { bpm: 82, key: 'Dm', bars: 24 },
  bgm_ending_chronicler: { bpm: 64, key: 'Dm', bars: 16 },
  bgm_ending_eternal: { bpm: 66, key: 'Dm', bars: 16 },
  bgm_ending_guardian: { bpm: 72, key: 'D', bars: 16 },
  bgm_ending_tyrant: { bpm: 60, key: 'Dm/Phr', bars: 16 },
  bgm_epilogue: { bpm: 69, key: 'Dm→D', bars: 68 },
  bgm_gallery: { bpm: 60, key: 'Dm', bars: 16 },
  bgm_observation: { bpm: 60, key: 'Dm', bars: 20 },
  bgm_quest: { bpm: 100, key: 'D dor', bars: 32 },
  bgm_records: { bpm: 75, key: 'D dor', bars: 24 },
  bgm_season_stem_autumn: { bpm: 82, key: 'D dor', bars: 24, norm: RAW },
  bgm_season_stem_spring: { bpm: 82, key: 'D dor', bars: 24, norm: RAW },
  bgm_season_stem_summer: { bpm: 82, key: 'D dor', bars: 24, norm: RAW },
  bgm_season_stem_winter: { bpm: 82, key: 'D dor', bars: 24, norm: RAW },
  bgm_skilltree: { bpm: 80, key: 'Dm', bars: 24 },
  bgm_story_iron_cry: { bpm: 54, key: 'D(sus)', bars: 8 },
  bgm_story_prologue: { bpm: 63, key: 'Dm', bars: 24 },
  bgm_title: { bpm: 76, key: 'Dm→F', bars: 32 },
  bgm_war: { bpm: 82, key: 'Dm', bars: 56 },
  bgm_workshop_base: { bpm: 82, key: 'D dor', bars: 24, norm: RAW },
  bgm_workshop_day: { bpm: 82, key: 'D dor', bars: 24 },
  bgm_workshop_eve: { bpm: 82, key: 'D dor', bars: 24 },
  bgm_workshop_stem_counter: { bpm: 82, key: 'D dor', bars: 24, norm: RAW },
  bgm_workshop_stem_day: { bpm: 82, key: 'D dor', bars: 24, norm: RAW },
  bgm_workshop_stem_eve: { bpm: 82, key: 'D dor', bars: 24, norm: RAW },
  bgm_world_map: { bpm: 96, key: 'D dor', bars: 32 },
};

/** Each named customer has a loop of a third of the workshop's bars. */
const PEOPLE =
  'adelaide cardinal dwarkin felis filo galeon gufa hadis jin kaiser lindwurm lumiel mia morgana nina noct owen rico selena sera tim valdo vargas yuri';

/** At the same loudness bells jump out of the music, and patter is lost in it. */
const PEOPLE_LUFS: Record<string, number> = { filo: -14.6, lumiel: -16.5, morgana: -16.5, nina: -14.6 };

/** Effects in seconds; some are tuned. */
const EFFECTS: Record<string, number | [seconds: number, key: string]> = {
  appraise_charge: [0.62, 'D'],
  appraise_rarity_up: [1.1, 'D'],
  appraise_reveal: [1.7, 'D'],
  chapter_decide: [1.6, 'Dm'],
  coin_gain: 0.85,
  coin_single: 0.45,
  coin_upkeep: 0.7,
  combo_add: [0.5, 'D'],
  combo_match: [0.9, 'D'],
  combo_remove: [0.42, 'D'],
  combo_variation: [0.95, 'D'],
  customer_enter: 1.9,
  day_close: 1.5,
  day_open: 1.6,
  day_sweep: 1.05,
  deal_decline: 0.6,
  deal_seal: 1.05,
  ending_seal: [5.92, 'Dm'],
  eye_levelup: [2.3, 'D'],
  faction_power_up: [0.976, 'Dm'],
  forge_cancel: 0.8,
  forge_complete: [2.2, 'D'],
  forge_hammer: 0.95,
  forge_quench: 2.4,
  forge_stoke: 1.7,
  forge_upgrade: [2, 'D'],
  gallery_place: [1.1, 'D'],
  ledger_open: 0.75,
  magic_stone_use: [0.9475, 'D'],
  material_buy: 0.75,
  price_tune: 0.22,
  quest_equip: 0.8,
  quest_fail: [1.3, 'Dm'],
  quest_send: [1.2, 'D'],
  quest_win: [1.4, 'D'],
  rune_hum: 16,
  skill_unlock: [1.5, 'D'],
  story_choice_decide: [0.9, 'Dm'],
  story_ember_out: 2.4,
  story_iron_pulse: [2.6, 'D'],
  story_page: 0.52,
  toast_bad: [0.7, 'Dm'],
  toast_good: [0.75, 'D'],
  toast_info: 0.3,
  toast_magic: 0.9,
  ui_back: 0.14,
  ui_click: 0.134,
  ui_click_primary: 0.19,
  ui_disabled: 0.15,
  ui_hover: 0.11,
  ui_overlay_close: 0.3,
  ui_overlay_open: 0.34,
  ui_tab: 0.102,
  war_order_arrive: [1.5, 'Dm'],
};

/**
 * No row here has bars, so each one ends and also needs an entry in WANTED_LOUDNESS.
 */
const STINGERS: Rows = {
  stinger_appraisal_reveal_common: { bpm: 60, key: 'D', seconds: 3.262 },
  stinger_appraisal_reveal_legend: { bpm: 60, key: 'D', seconds: 3.748 },
  stinger_appraisal_reveal_rare: { bpm: 60, key: 'D', seconds: 3.478 },
  stinger_bankrupt_warn: { bpm: 60, key: 'Dm', seconds: 5.55 },
  stinger_berserk: { bpm: 60, key: 'Dm', seconds: 12.15 },
  stinger_day_close_loss: { bpm: 78, key: 'Dm', seconds: 6.019 },
  stinger_day_close_profit: { bpm: 78, key: 'D', seconds: 6.019 },
  stinger_day_new: { bpm: 78, key: 'D', seconds: 4.188 },
  stinger_faction_assassins: { bpm: 100, key: 'Dm', seconds: 2.124 },
  stinger_faction_church: { bpm: 100, key: 'D', seconds: 2.479 },
  stinger_faction_down: { bpm: 100, key: 'D', seconds: 3.47 },
  stinger_faction_dragoon: { bpm: 100, key: 'Dm', seconds: 2.12 },
  stinger_faction_frontier: { bpm: 100, key: 'Dm', seconds: 2.452 },
  stinger_faction_guild: { bpm: 100, key: 'Dm', seconds: 2.112 },
  stinger_faction_kingdom: { bpm: 100, key: 'Dm', seconds: 2.45 },
  stinger_faction_knights: { bpm: 100, key: 'Dm', seconds: 2.41 },
  stinger_faction_mages: { bpm: 100, key: 'Dm', seconds: 2.203 },
  stinger_faction_merchants: { bpm: 100, key: 'Dm', seconds: 2.036 },
  stinger_faction_mercs: { bpm: 100, key: 'Dm', seconds: 1.867 },
  stinger_faction_thieves: { bpm: 100, key: 'Dm', seconds: 1.741 },
  stinger_faction_up: { bpm: 100, key: 'D', seconds: 3.47 },
  stinger_forge_done: { bpm: 90, key: 'D', seconds: 4.95 },
  stinger_forge_fine: { bpm: 90, key: 'Dm', seconds: 7.33 },
  stinger_forge_masterwork: { bpm: 90, key: 'Dm→D', seconds: 10.507 },
  stinger_hero: { bpm: 88, key: 'D', seconds: 8.682 },
  stinger_legend_born: { bpm: 88, key: 'D', seconds: 9.909 },
  stinger_memorial: { bpm: 60, key: 'Dm', seconds: 10.9 },
  stinger_recipe_discovered: { bpm: 120, key: 'D', seconds: 1.615, lufs: -24 },
  stinger_skill_awaken: { bpm: 80, key: 'D', seconds: 5.925 },
  stinger_sword_returned: { bpm: 60, key: 'Dm', seconds: 9.75 },
  stinger_war_declared: { bpm: 60, key: 'Dm', seconds: 6.2 },
  stinger_war_resolved: { bpm: 60, key: 'Dm', seconds: 6.84 },
};

/**
 * Tables are added in the order of the manifest. The two corrections to effects must follow the
 * loop over EFFECTS, since they replace what it has set.
 */
function plans(): Map<string, Plan> {
  const all = new Map<string, Plan>();
  // The usual norm stands first and the row is spread over it, so a norm in the row wins:
  // bgm_title gets the loudness norm, bgm_workshop_base stays raw.
  for (const [name, row] of Object.entries(BACKGROUND)) all.set(name, { norm: MUSIC, ...row });
  // Names are parted by exactly one space; a second one would make a cue with no name after the
  // prefix. For most people the table has no loudness and lufs is undefined, which leaves the
  // usual one.
  for (const person of PEOPLE.split(' '))
    all.set(`motif_${person}`, { bpm: 82, key: 'Dm', bars: 8, norm: MUSIC, lufs: PEOPLE_LUFS[person] });
  for (const [name, row] of Object.entries(EFFECTS)) {
    // A bare number is a length without a tuning: coin_gain becomes 0.85 seconds with a dash for
    // its key, while forge_upgrade brings both 2 and D.
    const [seconds, key] = typeof row === 'number' ? [row, '—'] : row;
    all.set(`se_${name}`, { bpm: 120, key, seconds, norm: PEAK });
  }
  // The hum is a loop, not an effect that ends: 4 bars at 60 are 16 beats and so the 16 seconds
  // from the table. The new plan replaces the old one whole, so seconds is gone. Setting a name
  // that is already in the map keeps its place, and the order holds.
  all.set('se_rune_hum', { bpm: 60, key: '—', bars: 4, norm: RAW });
  // Only the norm changes, to a peak half a decibel lower. Length and key are copied from the
  // entry made in the loop, which therefore has to exist by now.
  all.set('se_magic_stone_use', { ...all.get('se_magic_stone_use')!, norm: 'peak -6.5dBTP' });
  for (const [name, row] of Object.entries(STINGERS)) all.set(name, { norm: MUSIC, ...row });
  return all;
}
/** All 150 cues by name, in the order of the manifest. */
export const CATALOGUE = plans();
