import { picture } from './pictures.ts';

/** The display room as two pictures of 320 x 180; every layer below has the same size and lies over them. */
export const EXHIBITION_SCENERY = {
  wall: picture('backgrounds/exhibition_wall'),
  shop: picture('backgrounds/exhibition_shop'),
} as const;

export interface Fixture {
  /** behind the sword */
  back: string;
  /** over the sword */
  front: string;
}
export type MountKind = 'wall' | 'lean' | 'stand';
/** By display place, then by the way in which its sword is mounted. */
export const EXHIBITION_FIXTURES: Readonly<Record<number, Partial<Record<MountKind, Fixture>>>> = {
  1: {
    wall: {
      back: picture('backgrounds/exhibition_1_wall'),
      front: picture('backgrounds/exhibition_1_wall_front'),
    },
    lean: {
      back: picture('backgrounds/exhibition_1_lean'),
      front: picture('backgrounds/exhibition_1_lean_front'),
    },
  },
  2: {
    stand: {
      back: picture('backgrounds/exhibition_2_stand'),
      front: picture('backgrounds/exhibition_2_stand_front'),
    },
  },
  3: {
    stand: {
      back: picture('backgrounds/exhibition_3_stand'),
      front: picture('backgrounds/exhibition_3_stand_front'),
    },
  },
  4: {
    wall: {
      back: picture('backgrounds/exhibition_4_wall'),
      front: picture('backgrounds/exhibition_4_wall_front'),
    },
    lean: {
      back: picture('backgrounds/exhibition_4_lean'),
      front: picture('backgrounds/exhibition_4_lean_front'),
    },
  },
  5: {
    wall: {
      back: picture('backgrounds/exhibition_5_wall'),
      front: picture('backgrounds/exhibition_5_wall_front'),
    },
    lean: {
      back: picture('backgrounds/exhibition_5_lean'),
      front: picture('backgrounds/exhibition_5_lean_front'),
    },
  },
  6: {
    stand: {
      back: picture('backgrounds/exhibition_6_stand'),
      front: picture('backgrounds/exhibition_6_stand_front'),
    },
  },
};
/** Hides a place that is still locked; the first two never are. */
export const EXHIBITION_COVERS: Readonly<Record<number, string>> = {
  3: picture('backgrounds/exhibition_3_cover'),
  4: picture('backgrounds/exhibition_4_cover'),
  5: picture('backgrounds/exhibition_5_cover'),
  6: picture('backgrounds/exhibition_6_cover'),
};
