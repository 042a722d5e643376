import { SCREEN_CATALOGUE, type ScreenId } from '../../../guide/screen-catalogue.ts';
import type { Point } from '../../stage/stage.ts';

/** Where the smith stands to use a place. Of two that are equally near, the later one counts. */
export const WALK_TARGETS = {
  forge: { x: 48, y: 132 },
  counter: { x: 120, y: 150 },
  showcase: { x: 250, y: 150 },
  appraise: { x: 158, y: 132 },
  inventory: { x: 204, y: 132 },
  board: { x: 182, y: 116 },
  world: { x: 234, y: 116 },
  records: { x: 274, y: 122 },
  ledger: { x: 260, y: 114 },
  gallery: { x: 132, y: 118 },
} as const satisfies Partial<Record<ScreenId, Point>>;

export type PlaceId = keyof typeof WALK_TARGETS;
export const PLACE_IDS = Object.keys(WALK_TARGETS) as readonly PlaceId[];
export const isPlace = (id: ScreenId): id is PlaceId => id in WALK_TARGETS;

export const NEAR_HOTSPOT_DISTANCE = 22;

/** The place that the smith could use where he stands. */
export function nearestHotspot(point: Point, isOffered: (id: PlaceId) => boolean): PlaceId | null {
  let nearest: PlaceId | null = null;
  let least = NEAR_HOTSPOT_DISTANCE;
  for (const id of PLACE_IDS) {
    if (!isOffered(id)) continue;
    const { x, y } = WALK_TARGETS[id];
    const distance = Math.hypot(x - point.x, y - point.y);
    if (distance > least) continue;
    nearest = id;
    least = distance;
  }
  return nearest;
}

export interface Hotspot {
  id: PlaceId;
  label: string;
  x: number;
  y: number;
  width: number;
  height: number;
  /** A colour of the palette. */
  accent: string;
  /** The outline of the thing, in percent of its own box. */
  shape: readonly (readonly [number, number])[];
  labelBelow: boolean;
}

const hotspot = (
  id: PlaceId,
  [x, y, width, height]: readonly [number, number, number, number],
  accent: string,
  labelBelow: boolean,
  shape: Hotspot['shape'],
): Hotspot => ({ id, label: SCREEN_CATALOGUE[id].name, x, y, width, height, accent, shape, labelBelow });

// biome-ignore format: one place a line
export const HOTSPOTS: readonly Hotspot[] = [
  hotspot('forge', [4, 8, 102, 105], 'ember-500', true, [[4, 2], [96, 2], [96, 100], [4, 100]]),
  hotspot('counter', [0, 116, 214, 64], 'brass-500', false, [[0, 56], [100, 56], [100, 100], [0, 100]]),
  hotspot('showcase', [210, 132, 110, 48], 'arcane-400', false, [[3, 36], [98, 36], [98, 96], [3, 96]]),
  hotspot('gallery', [108, 28, 52, 86], 'forge-300', true, [[8, 1], [92, 1], [92, 100], [8, 100]]),
  hotspot('board', [172, 14, 30, 50], 'forge-300', true, [[5, 2], [95, 2], [95, 98], [5, 98]]),
  hotspot('inventory', [190, 96, 40, 36], 'brass-500', false, [[8, 38], [28, 14], [50, 26], [68, 4], [94, 38], [88, 92], [5, 92]]),
  hotspot('world', [210, 14, 58, 96], 'forge-300', true, [[4, 2], [98, 15], [98, 98], [3, 84]]),
  hotspot('records', [270, 7, 48, 120], 'forge-300', true, [[8, 0], [100, 0], [100, 100], [0, 96]]),
  hotspot('appraise', [148, 88, 46, 50], 'arcane-400', false, [[25, 2], [76, 2], [96, 42], [90, 98], [4, 98], [4, 44]]),
  hotspot('ledger', [258, 8, 30, 78], 'arcane-400', true, [[42, 0], [58, 0], [58, 24], [96, 40], [78, 98], [22, 98], [4, 40], [42, 24]]),
];
