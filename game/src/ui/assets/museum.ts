/*
 * Collects the pictures and looping animations of the museum in one table. The display cases
 * differ only in size and files, so museumCase builds them all and gives their lit sheets the same
 * number of frames and the same speed.
 */
import { picture, type SpriteAnimation, spriteAnimation } from './pictures.ts';

export interface MuseumCase {
  width: number;
  height: number;
  empty: string;
  glass: string;
  /**
   * Its frames have the width and height of the case itself.
   */
  lit: SpriteAnimation;
}
/**
 * Eight frames at 4 per second make one round last two seconds. The sheet must be eight times the
 * case's width: 352 x 90 pixels for the near case of 44 x 90.
 */
const museumCase = (
  name: string,
  width: number,
  height: number,
  empty: string,
  glass: string,
  litSheet: string,
): MuseumCase => ({
  width,
  height,
  empty,
  glass,
  lit: spriteAnimation(`museum-case-${name}`, litSheet, width, height, 8, 4),
});

/**
 * The sizes and frame counts must agree with the sheets, or the frames are cut in the wrong
 * places. `rank` counts from zero, so `museum_rank_1` is `rank[0]` and the grandest is `rank[4]`.
 */
export const MUSEUM_ART = {
  nav: picture('icons/museum'),
  background: spriteAnimation('museum-background', picture('backgrounds/museum.sheet'), 320, 180, 8, 4),
  detailBg: picture('backgrounds/museum_detail'),
  plaque: picture('icons/museum_plaque'),
  case: {
    near: museumCase(
      'near',
      44,
      90,
      picture('objects/museum_case_near'),
      picture('objects/museum_case_near_glass'),
      picture('objects/museum_case_near_lit.sheet'),
    ),
    mid: museumCase(
      'mid',
      36,
      74,
      picture('objects/museum_case_mid'),
      picture('objects/museum_case_mid_glass'),
      picture('objects/museum_case_mid_lit.sheet'),
    ),
    far: museumCase(
      'far',
      28,
      58,
      picture('objects/museum_case_far'),
      picture('objects/museum_case_far_glass'),
      picture('objects/museum_case_far_lit.sheet'),
    ),
    center: museumCase(
      'center',
      72,
      108,
      picture('objects/museum_case_center'),
      picture('objects/museum_case_center_glass'),
      picture('objects/museum_case_center_lit.sheet'),
    ),
  },
  door: {
    locked: picture('objects/museum_door_locked'),
    open: spriteAnimation('museum-door-open', picture('objects/museum_door_open.sheet'), 52, 86, 6, 6),
    unlock: spriteAnimation('museum-unlock', picture('fx/museum_unlock.sheet'), 64, 96, 6, 8),
  },
  /** from the smallest hall to the grandest */
  rank: [
    picture('icons/museum_rank_1'),
    picture('icons/museum_rank_2'),
    picture('icons/museum_rank_3'),
    picture('icons/museum_rank_4'),
    picture('icons/museum_rank_5'),
  ],
  enshrineStamp: picture('icons/museum_stamp'),
  enshrineFx: spriteAnimation('museum-enshrine', picture('fx/museum_enshrine.sheet'), 48, 48, 4, 8),
  kiwami: picture('icons/museum_kiwami'),
  slot: { empty: picture('icons/museum_slot_empty'), occupied: picture('icons/museum_slot_occupied') },
} as const;
