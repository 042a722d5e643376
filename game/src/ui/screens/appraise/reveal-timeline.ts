/*
 * Describes the sights and sounds around a new or appraised blade as lists of timed events,
 * without playing them. Each list counts its milliseconds from its own start, so lists are chained
 * by shifting one with later, for instance by the length of the one before it. They share the
 * level of the background track: the opening lists lower it, and the last step of the full reveal
 * brings it back. The endings add what the smith learned, and may be empty.
 */
import type { ToastTone } from '../../../app/toasts.ts';
import type { StingerOptions } from '../../../audio/bus.ts';
import type { CueName } from '../../../audio/manifest.ts';
import type { RevealFlags } from './reveal-flags.ts';
import { appraisalSwellCue, type RevealTier } from './reveal-tiers.ts';

/** How much of the blade can be seen. */
export type RevealStage = 'hidden' | 'dark' | 'silhouette' | 'rarity' | 'crest' | 'full';

/** What happens so many milliseconds after the start of its list. */
export type RevealEvent = { at: number } & (
  | { stage: RevealStage }
  | { sound: CueName; volume?: number }
  /** Plays beside the background track. */
  | { swell: CueName; volume: number }
  | { stinger: CueName; options?: StingerOptions }
  | { duckTo: number }
  | { restoreOverMs: number }
  | { toast: string; tone: ToastTone }
  | { call: () => void }
);

/**
 * An epic sword shares the stinger of a rare one. In the full reveal, the extra sounds at 520 and
 * 1320 ms set it apart.
 */
const STINGERS: Readonly<Record<RevealTier, CueName>> = {
  common: 'stinger_appraisal_reveal_common',
  rare: 'stinger_appraisal_reveal_rare',
  epic: 'stinger_appraisal_reveal_rare',
  legend: 'stinger_appraisal_reveal_legend',
};

/**
 * Shared by the opening lists and the held stingers, so the track is asked for the same level from
 * one to the next.
 */
const SILENCE = 0.06;
/** The background track stays down until the last step brings it back. */
const heldDown = (volume: number): StingerOptions => ({ duckTo: SILENCE, restoreAfterMs: null, volume });

/**
 * Returns copies, so constants such as CHARGE keep their own times. Shifted by 560, a step at 220
 * comes at 780.
 */
export const later = (events: readonly RevealEvent[], byMs: number): RevealEvent[] =>
  events.map((event) => ({ ...event, at: event.at + byMs }));

/** The steps from darkness to the whole blade. */
export function revealSteps(flags: RevealFlags, isReducedMotion: boolean): RevealEvent[] {
  const { tier, hasSkill, nearMissLegend } = flags;
  // This list has no step that restores the track, so the stinger must do it through its own
  // options.
  if (isReducedMotion) {
    return [
      { at: 0, sound: 'se_appraise_reveal' },
      { at: 0, stinger: STINGERS[tier], options: { duckTo: 0.08, restoreAfterMs: 650, volume: 0.8 } },
      { at: 0, stage: 'full' },
    ];
  }
  const isGrand = tier === 'legend' || tier === 'epic';
  // A step whose condition fails leaves false in its place. The full stage and the restore carry
  // no condition, so a plain sword also ends whole and with its music back.
  const steps: (RevealEvent | false)[] = [
    { at: 0, stage: 'dark' },
    { at: 0, swell: appraisalSwellCue(tier), volume: 0.92 },
    { at: 160, stage: 'silhouette' },
    { at: 160, sound: 'se_appraise_reveal' },
    { at: 520, stage: 'rarity' },
    { at: 520, stinger: STINGERS[tier], options: heldDown(0.78) },
    isGrand && { at: 520, sound: 'se_appraise_rarity_up', volume: 0.72 },
    nearMissLegend && { at: 520, sound: 'se_rune_hum' },
    { at: 940, stage: 'crest' },
    hasSkill && { at: 940, stinger: 'stinger_skill_awaken', options: heldDown(0.65) },
    { at: 1320, stage: 'full' },
    isGrand && { at: 1320, sound: 'se_appraise_rarity_up', volume: 0.72 },
    { at: 1320, restoreOverMs: 620 },
  ];
  // The comparison with false also narrows the type to RevealEvent.
  return steps.filter((step) => step !== false);
}

/** The smith bends over a blade until it answers. */
export const CHARGE_MS = 560;
/**
 * Lowers the track and does not raise it again; a list with a restore, such as the full reveal,
 * has to follow.
 */
export const CHARGE: readonly RevealEvent[] = [
  { at: 0, duckTo: SILENCE },
  { at: 0, sound: 'se_appraise_charge' },
];

/** A new blade leaves the forge. */
export const BIRTH_MS = 420;
/**
 * The last sound starts at 300, which leaves 120 ms of the 420 before the birth is over.
 */
export const BIRTH: readonly RevealEvent[] = [
  { at: 0, duckTo: SILENCE },
  { at: 0, sound: 'se_forge_complete' },
  { at: 220, sound: 'se_forge_quench' },
  { at: 300, sound: 'se_appraise_charge' },
];

const skillToast = (text: string): RevealEvent => ({ at: 0, toast: text, tone: 'magic' });

/** What an appraisal taught the smith, told when the blade is whole. */
export function appraisalEnding(skill: string, newEyeLevel: number | null): RevealEvent[] {
  // Steps are not sorted by time: a new level with a skill gives 220, 0, 0. That is why endOf
  // looks for the largest time and does not take the last entry.
  const ending: RevealEvent[] = [];
  if (newEyeLevel !== null) {
    ending.push({ at: 220, sound: 'se_eye_levelup' });
    ending.push({ at: 0, toast: `鑑定眼が成長した — Lv.${newEyeLevel}`, tone: 'magic' });
  }
  if (skill) ending.push(skillToast(`ユニークスキル《${skill}》が宿っている`));
  return ending;
}

/**
 * An empty skill brings no toast, and without a new recipe either the list is empty, for which
 * endOf gives 0. The certain skill changes only the wording of the toast.
 */
export function birthEnding(
  swordName: string,
  skill: string,
  { newRecipe, certainSkill }: Pick<RevealFlags, 'newRecipe' | 'certainSkill'>,
): RevealEvent[] {
  const ending: RevealEvent[] = [];
  if (newRecipe) {
    ending.push({ at: 120, stinger: 'stinger_recipe_discovered' });
    ending.push({ at: 0, toast: `新しい製法を会得した —「${swordName}」`, tone: 'magic' });
  }
  if (skill) {
    ending.push(
      skillToast(certainSkill ? `製法の魂《${skill}》が宿った` : `ユニークスキル《${skill}》が宿っている`),
    );
  }
  return ending;
}

/** When the last of these steps comes. */
export const endOf = (events: readonly RevealEvent[]): number => Math.max(0, ...events.map(({ at }) => at));
