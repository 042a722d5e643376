import type { CueName } from './manifest.ts';
import volumes from './volumes.json' with { type: 'json' };

/** By what each effect means; made together with the sounds. */
const VOLUMES: Partial<Record<CueName, number>> = volumes;

/** Wood, paper, coins and iron, heard a thousand times. What has a tone must stay in tune. */
const WORN: ReadonlySet<CueName> = new Set<CueName>([
  'se_coin_gain',
  'se_coin_upkeep',
  'se_forge_cancel',
  'se_forge_hammer',
  'se_ledger_open',
  'se_material_buy',
  'se_price_tune',
  'se_story_page',
  'se_ui_back',
  'se_ui_click',
  'se_ui_click_primary',
  'se_ui_disabled',
  'se_ui_hover',
  'se_ui_overlay_close',
  'se_ui_overlay_open',
  'se_ui_tab',
]);
const MOST_DETUNED = 0.03;
const MOST_SOFTENED_DB = 2;

/** How an effect is played this time: no hand knocks twice in quite the same way. */
export function performEffect(cue: CueName): { volume: number; rate: number } {
  const volume = VOLUMES[cue] ?? 1;
  if (!WORN.has(cue)) return { volume, rate: 1 };
  return {
    volume: volume * 10 ** ((-MOST_SOFTENED_DB * Math.random()) / 20),
    rate: 1 + MOST_DETUNED * (2 * Math.random() - 1),
  };
}
