import type { CueName } from '../../../audio/manifest.ts';
import type { OwnerStatus } from '../../../core/lives/owners/owner-record.ts';
import { clamp } from '../../../core/rules/numbers.ts';

/** How grand the moment is in which a sword shows what it is. */
export type RevealTier = 'common' | 'rare' | 'epic' | 'legend';

const TIERS: Readonly<Record<string, RevealTier>> = { Legendary: 'legend', Epic: 'epic', Rare: 'rare' };
export const revealTier = (rarity: string): RevealTier => TIERS[rarity] ?? 'common';

/** An epic sword from this quality upwards came close to a legend. */
export const NEAR_MISS_LEGEND_QUALITY = 82;

const SWELLS: Readonly<Record<RevealTier, CueName>> = {
  common: 'bgm_appraisal_swell',
  rare: 'bgm_appraisal_swell_rare',
  epic: 'bgm_appraisal_swell_rare',
  legend: 'bgm_appraisal_swell_legend',
};
export const appraisalSwellCue = (tier: RevealTier): CueName => SWELLS[tier];

/** What the rest of the screen needs beside the blade. */
const APPRAISAL_SCALE_BASE_HEIGHT = 500;
const BLADE_HEIGHT = 64;
export const appraisalBladeScale = (windowHeight: number): number =>
  clamp(Math.floor((windowHeight - APPRAISAL_SCALE_BASE_HEIGHT) / BLADE_HEIGHT), 1, 8);

/** What became of an earlier owner. */
export const PROVENANCE_OUTCOME_LABELS: Readonly<Record<OwnerStatus, string>> = {
  Active: 'いまも佩いている',
  Hero: '魔剣を御し、英雄となった',
  Berserk: '魔剣に呑まれ、暴走した',
  Dead: '天寿を全うした',
  Lost: 'この剣を失った',
  Retired: '剣を置いた',
};
