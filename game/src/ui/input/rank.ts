import { ACT_ATTRIBUTE, CHOSEN_SELECTOR, ONCE_ATTRIBUTE, QUICK_ATTRIBUTE } from '../markers.ts';

/** What a control is for the player who has to go on, from what he means first to what he means last. */
const RANKS = {
  chosen: CHOSEN_SELECTOR,
  main: `[${ACT_ATTRIBUTE}="main"]`,
  /** Ends, sells, spends and changes nothing. */
  harmless: `:not([${ACT_ATTRIBUTE}], [${ONCE_ATTRIBUTE}], [${QUICK_ATTRIBUTE}] *)`,
  deal: `:not([${ACT_ATTRIBUTE}])`,
  leave: `[${ACT_ATTRIBUTE}="leave"]`,
  help: `[${ACT_ATTRIBUTE}="help"]`,
  destroy: '*',
} as const;
export type Rank = keyof typeof RANKS;
const ORDER = Object.keys(RANKS) as Rank[];

export const rankOf = (control: Element): Rank => ORDER.find((rank) => control.matches(RANKS[rank]))!;

/** Nobody goes there while there is anything else. */
export const isAside = (control: Element): boolean => /leave|help|destroy/.test(rankOf(control));

/** Those that the player means first. */
export function foremost<Control extends Element>(controls: readonly Control[]): Control[] {
  const ranks = controls.map(rankOf);
  const first = ORDER.find((rank) => ranks.includes(rank));
  return controls.filter((_, index) => ranks[index] === first);
}
