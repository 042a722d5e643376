/*
 * Flattens the stock into candidates for the sword picker, then narrows and sorts them.
 * readCandidates reads names, prices and display state from the session in one go, so
 * findCandidates and pageWith work on that snapshot and need no session. A page number only
 * travels along in the filter: findCandidates returns every match, uncut. pageWith runs the same
 * search with the default filter to learn where a sword falls.
 */
import type { SwordId } from '../../../../core/rules/ids.ts';
import type { GameSession } from '../../../../core/session/game-session.ts';
import type { Sword } from '../../../../core/workshop/swords/sword.ts';
import { translate } from '../../../../i18n/translate.ts';
import { byShownName, normalizeSearchText, searchTextOf } from '../../parts/names.ts';

export type SwordOrder = 'newest' | 'quality' | 'price' | 'name';

/** An empty text lets everything pass. */
export interface PickerFilter {
  query: string;
  category: string;
  rarity: string;
  location: '' | 'stored' | 'displayed';
  order: SwordOrder;
  /** From 0. */
  page: number;
}
export const PICKER_DEFAULT_FILTER: PickerFilter = {
  query: '',
  category: '',
  rarity: '',
  location: '',
  order: 'newest',
  page: 0,
};

export const PICKER_RARITY_NAMES: Readonly<Record<string, string>> = {
  Common: 'コモン',
  Uncommon: 'アンコモン',
  Rare: 'レア',
  Epic: 'エピック',
  Legendary: '伝説',
  Cursed: '呪',
};
export const PICKER_RARITY_ORDER = Object.keys(PICKER_RARITY_NAMES);

export interface PickerCandidate {
  sword: Sword;
  /** In the player's language, as is the title. */
  name: string;
  title: string;
  rarity: string;
  displayed: boolean;
  forSale: boolean;
  price: number;
  searchText: string;
}

/** The swords that may stand in the shop, in the order of the stock. */
export function readCandidates({ craft }: GameSession): PickerCandidate[] {
  return craft.craftingSystem
    .getSwordsInStock()
    .filter((sword) => sword.Appraised && !craft.isSwordInGallery(sword.SwordID))
    .map((sword) => {
      const { SwordID, SwordName, Title } = sword;
      const name = translate(SwordName);
      // A sword without a title keeps its empty value here instead of being sent through
      // translate.
      const title = Title && translate(Title);
      // The rarity found at appraisal goes before the sword's own, and the rarity filter compares
      // against this result. Price and display state are values of this moment, so the list has to
      // be read again after a change in the shop.
      return {
        sword,
        name,
        title,
        rarity: sword.AppraisalResult?.Rarity || sword.Rarity,
        displayed: craft.isSwordDisplayed(SwordID) !== 0,
        forSale: craft.isForSale(SwordID),
        price: craft.getCurrentPrice(SwordID),
        searchText: searchTextOf([SwordName, Title, `${SwordID}`]),
      };
    });
}

/**
 * Order and page do not count, since neither of them hides a sword.
 */
export const isFiltering = ({ query, category, rarity, location }: PickerFilter): boolean =>
  Boolean(query || category || rarity || location);

/** "#12" is the sword with this number, and no other one that has the digits somewhere. */
function matchesTerm({ sword, searchText }: PickerCandidate, term: string): boolean {
  // Only a term that is "#" and digits from end to end counts as a number: "#1a" is searched as
  // text. The group is a string, so "#0" is still truthy and is compared as 0.
  const number = /^#(\d+)$/.exec(term)?.[1];
  return number ? sword.SwordID === Number(number) : searchText.includes(term);
}

/**
 * Each entry builds its comparator, so that byShownName is called once for a search and not once
 * for each pair.
 */
const ORDERS: Readonly<Record<SwordOrder, () => (a: PickerCandidate, b: PickerCandidate) => number>> = {
  newest: () => (a, b) => b.sword.CraftedDay - a.sword.CraftedDay,
  quality: () => (a, b) => b.sword.Quality - a.sword.Quality,
  price: () => (a, b) => b.price - a.price,
  name: () => {
    const compare = byShownName();
    return (a, b) => compare(a.sword.SwordName, b.sword.SwordName);
  },
};

export function findCandidates(
  candidates: readonly PickerCandidate[],
  { query, category, rarity, location, order }: PickerFilter,
): PickerCandidate[] {
  // A blank query leaves no terms, and every() on an empty list is true, so all candidates pass.
  // With several terms a sword must match each of them.
  const terms = normalizeSearchText(query).split(/\s+/).filter(Boolean);
  const compare = ORDERS[order]();
  // filter makes a new array, so sorting in place leaves the caller's list alone. Equal swords
  // fall back to the higher SwordID first, which keeps their order fixed between searches.
  return candidates
    .filter(
      (candidate) =>
        (!category || candidate.sword.Category === category) &&
        (!rarity || candidate.rarity === rarity) &&
        (!location || candidate.displayed === (location === 'displayed')) &&
        terms.every((term) => matchesTerm(candidate, term)),
    )
    .sort((a, b) => compare(a, b) || b.sword.SwordID - a.sword.SwordID);
}

/** Everything again, newest first, on the page that holds the sword. */
export function pageWith(
  candidates: readonly PickerCandidate[],
  swordId: SwordId,
  pageSize: number,
): PickerFilter {
  // With 8 to a page, position 9 gives page 1, the second one. A sword that is not found has
  // position -1, which max turns into page 0.
  const position = findCandidates(candidates, PICKER_DEFAULT_FILTER).findIndex(
    ({ sword }) => sword.SwordID === swordId,
  );
  return { ...PICKER_DEFAULT_FILTER, page: Math.max(0, Math.floor(position / pageSize)) };
}
