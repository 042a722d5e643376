import type { RampName } from '../kit/palette.ts';
import type { Carried } from './carried.ts';

export type Hair =
  | 'short'
  | 'long'
  | 'tail'
  | 'bun'
  | 'knot'
  | 'wreath'
  | 'braids'
  | 'bald'
  | 'ringlets'
  | 'topknot'
  | 'rim'
  | 'wild'
  | 'cloud'
  | 'bob'
  | 'none';
export type Hat =
  | 'none'
  | 'witch'
  | 'hood'
  | 'biretta'
  | 'beret'
  | 'veil'
  | 'scarf'
  | 'turban'
  | 'horns'
  | 'cap'
  | 'kettle'
  | 'straw'
  | 'fur'
  | 'knitted'
  | 'coif'
  | 'kerchief';
export type Coat = 'cape' | 'robe' | 'plate' | 'coat' | 'jerkin' | 'gown' | 'fur';

/** A customer at the counter, seen from behind. */
export interface Visitor {
  /** pixels from crown to sole, at most 84 */
  tall: number;
  /** half the width of the shoulders */
  broad: number;
  skin?: RampName;
  hair: Hair;
  hairRamp: RampName;
  hat?: Hat;
  hatRamp?: RampName;
  /** on a beret */
  feather?: RampName;
  coat: Coat;
  cloth: RampName;
  trim: RampName;
  legs?: RampName;
  carried?: Carried;
}

export const X = 23.5;
export const PART = { leg: 1, body: 2, over: 3, arm: 4, skin: 5, hair: 6, hat: 7 } as const;

/** Places that all pieces share: y of crown, chin, shoulders, waist and hem. */
export interface Frame {
  top: number;
  chin: number;
  shoulder: number;
  waist: number;
  foot: number;
  sway: number;
}
