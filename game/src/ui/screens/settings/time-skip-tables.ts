import type { SkipStopKind, TimeSkipOptions } from '../../../core/session/time-skip/skip-stops.ts';

/** The most half-months that one look into the forge may take. */
export const MAX_SKIP_TURNS = 30;
export const SKIP_SPANS: readonly number[] = [2, 4, 8, 12, 24, 30];

export interface SkipOption {
  key: keyof TimeSkipOptions;
  label: string;
}

/** What the player may choose to stop for. */
export const SKIP_STOP_OPTIONS: readonly SkipOption[] = [
  { key: 'stopOnCustomer', label: '客が扉を押した' },
  { key: 'stopOnExhibitionRequest', label: '展示剣の購入希望がある' },
  { key: 'stopOnForgeComplete', label: '炉から剣が上がった' },
  { key: 'stopOnMaterialArrived', label: '頼んでいた荷が届いた' },
  { key: 'stopOnRunSettled', label: '依頼・遠征・出走が片づいた' },
  { key: 'stopOnOwnerEvent', label: '剣を託した相手に動きがあった' },
  { key: 'stopOnNewOpportunity', label: '新しい話が舞い込んだ' },
  { key: 'stopOnWishDeadline', label: '要望の約束が切れかけている' },
  { key: 'stopOnWorldEvent', label: '世が動いた（戦・国からの受注）' },
];

/** What stops every look into the forge. */
export const SKIP_ALWAYS_STOPS = ['MoneyTrouble'] as const satisfies readonly SkipStopKind[];

export const SKIP_STOP_REASONS: Readonly<Record<SkipStopKind, string>> = {
  Customer: '客が扉を押した',
  ExhibitionRequest: '展示剣の購入希望がある',
  ForgeComplete: '炉から剣が上がった',
  MaterialArrived: '頼んでいた荷が届いた',
  RunSettled: '発った者が戻った',
  OwnerEvent: '剣を託した相手に動きがあった',
  NewOpportunity: '新しい話が舞い込んだ',
  WishDeadline: '要望の約束が切れかけている',
  WorldEvent: '世が動いた',
  MoneyTrouble: '手元が尽きた',
  MaxDays: '手を止めて、顔を上げた',
};
