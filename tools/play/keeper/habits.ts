import type { OfferAnswer } from '../../../game/src/core/counter/offers/material-offers.ts';

/** How somebody keeps shop. Shares are parts of the gold at hand, chances percents. */
export interface Habits {
  /** What one order of materials may cost. */
  orderShare: number;
  /** Below this much gold the plainer materials must do. */
  richFrom: number;
  materialQuality: number;
  materialQualityWhenPoor: number;
  /** Charges of the best blade of each kind that lie ready. */
  chargesInStore: number;
  /** Forges what the shop has least of. Otherwise always the dearest blade. */
  mindsDemand: boolean;
  /** With so many swords on the shelves the forges stay cold. */
  unsoldSwords: number;
  bearableMishap: number;
  reforgeShare: number;
  repairsForge: boolean;
  /** Factor on the price that the buyer is likely to pay. */
  boldness: number;
  /** What is left of a refused price. */
  secondPrice: number;
  /** Turns of upkeep that stay in the purse whatever is for sale. */
  reserveTurns: number;
  /** The part of the spare gold that one investment may take. */
  investShare: number;
  /** Borrowed when the upkeep cannot be paid. */
  loan: number;
  /** Pays a loan back early. Otherwise only on its last turn. */
  paysEarly: boolean;
  /** Then the shop closes, whoever still waits. */
  visitorsServed: number;
  /** Turns that pass without the keeper after each turn of work. */
  turnsSkipped: number;
  /** Asks adventurers for materials, near and far. */
  sendsPeopleOut: boolean;
  /** To whoever does not know what the brought materials are worth. */
  offerAnswer: OfferAnswer;
}

const PRESENT_AND_ALONE = {
  visitorsServed: Number.POSITIVE_INFINITY,
  turnsSkipped: 0,
  sendsPeopleOut: false,
  offerAnswer: 'accept' as const,
};

const CAREFUL: Habits = {
  orderShare: 0.3,
  richFrom: 20000,
  materialQuality: 90,
  materialQualityWhenPoor: 50,
  chargesInStore: 2,
  mindsDemand: true,
  unsoldSwords: 14,
  bearableMishap: 25,
  reforgeShare: 0.1,
  repairsForge: true,
  boldness: 1,
  secondPrice: 0.85,
  reserveTurns: 10,
  investShare: 0.6,
  loan: 5000,
  paysEarly: true,
  ...PRESENT_AND_ALONE,
};

export const KEEPERS = {
  careful: CAREFUL,
  /** Spends what comes in, wants too much for the swords, and borrows when it is gone. */
  careless: {
    orderShare: 1,
    richFrom: 0,
    materialQuality: 100,
    materialQualityWhenPoor: 100,
    chargesInStore: 4,
    mindsDemand: false,
    unsoldSwords: 100,
    bearableMishap: 100,
    reforgeShare: 1,
    repairsForge: false,
    boldness: 1.5,
    secondPrice: 1,
    reserveTurns: 0,
    investShare: 1,
    loan: 20000,
    paysEarly: false,
    ...PRESENT_AND_ALONE,
  },
  /** Closes with people still waiting. */
  early: { ...CAREFUL, visitorsServed: 2, sendsPeopleOut: true },
  /** Talks with all who come, and has errands for them. */
  everybody: { ...CAREFUL, sendsPeopleOut: true },
  /** Takes brought materials for nothing. */
  cheating: { ...CAREFUL, sendsPeopleOut: true, offerAnswer: 'swindle' },
  /** Tells people what they have brought, and pays it. */
  honest: { ...CAREFUL, sendsPeopleOut: true, offerAnswer: 'teach' },
  /** Lets time pass whenever the work is done. */
  skipping: { ...CAREFUL, turnsSkipped: 3, sendsPeopleOut: true },
} satisfies Record<string, Habits>;

export type KeeperName = keyof typeof KEEPERS;
