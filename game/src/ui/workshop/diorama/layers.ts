import { SHOP_OBJECT_ART, SPRITES, type SpriteAnimation, UPGRADE_STAGE_ART } from '../../assets/index.ts';
import { STAGE } from '../../stage/stage.ts';

export interface SceneLayer {
  key: string;
  /** How near it stands, from 0 at the back to 100 at the front edge. */
  baseY: number;
  art: string | SpriteAnimation;
  /** Absent: it covers the whole stage. */
  at?: { x: number; y: number; width: number };
}

/** What changes in the room. */
export interface SceneState {
  isDoorOpen: boolean;
  isCrystalBroken: boolean;
  /** No sword is on display. */
  isCaseEmpty: boolean;
}

const { bg, object } = SPRITES;

/** The things of the workshop. The front edge of the floor lies at 90, its back at 62: in between the smith may pass behind them. */
// biome-ignore format: one thing a line
export const sceneLayers = ({ isDoorOpen, isCrystalBroken, isCaseEmpty }: SceneState): SceneLayer[] => [
  { key: 'bg', baseY: 0, art: bg.workshop },
  { key: 'forge', baseY: 8, art: object.forge, at: { x: 4, y: 8, width: 102 } },
  { key: 'lantern', baseY: 9, art: object.lantern, at: { x: 163, y: 21, width: 18 } },
  isDoorOpen
    ? { key: 'door-open', baseY: 10, art: object.doorOpen, at: { x: 108, y: 28, width: 52 } }
    : { key: 'door', baseY: 10, art: SHOP_OBJECT_ART.door, at: { x: 108, y: 28, width: 52 } },
  { key: 'board', baseY: 10, art: object.board, at: { x: 172, y: 14, width: 30 } },
  { key: 'map', baseY: 12, art: object.map, at: { x: 210, y: 14, width: 58 } },
  { key: 'broom', baseY: 11, art: SHOP_OBJECT_ART.broom, at: { x: 154, y: 99, width: 15 } },
  { key: 'rug', baseY: 13, art: SHOP_OBJECT_ART.rug, at: { x: 14, y: 112, width: 85 } },
  { key: 'shelf', baseY: 14, art: object.shelf },
  { key: 'cat', baseY: 69, art: SHOP_OBJECT_ART.cat, at: { x: 25, y: 112, width: 23 } },
  { key: 'plant', baseY: 71, art: SHOP_OBJECT_ART.plant, at: { x: 107, y: 110, width: 13 } },
  { key: 'materials', baseY: 72, art: object.materials, at: { x: 190, y: 96, width: 40 } },
  { key: 'appraise', baseY: 75, art: object.appraisal, at: { x: 148, y: 88, width: 46 } },
  { key: 'quench', baseY: 73, art: object.quench, at: { x: 59, y: 102, width: 19 } },
  { key: 'anvil', baseY: 74, art: object.anvil, at: { x: 26, y: 93, width: 44 } },
  { key: 'counter', baseY: 96, art: object.counter },
  { key: 'displaycase', baseY: 98, art: isCaseEmpty ? SHOP_OBJECT_ART.displaycaseEmpty : object.displaycase },
  isCrystalBroken
    ? { key: 'crystal-broken', baseY: 99, art: UPGRADE_STAGE_ART.crystalBroken, at: { x: 258, y: 8, width: 30 } }
    : { key: 'crystal', baseY: 99, art: object.crystal, at: { x: 258, y: 8, width: 30 } },
];

/** Depths on the stage. The smith stands at odd tenths, so that he fits between any two things. */
export const layerDepth = (baseY: number): number => Math.round(baseY * 10) * 2;
export const smithDepth = (y: number): number => Math.round((y / STAGE.height) * 1000) * 2 - 1;
