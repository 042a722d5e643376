import type { CustomerId } from '../../core/rules/ids.ts';
import type { ConversationScene } from '../conversation/scene.ts';

type Two = readonly [string, string];
type Four = readonly [string, string, string, string];

/** What one of the unique customers says at the counter. */
export interface PersonWords extends CounterWords {
  /** Scenes of the customer's own: the first visit, then whatever may come later. */
  talks: readonly [ConversationScene, ...ConversationScene[]];
  /** Whoever takes up the customer's work names the duty. Of either sex and any kinship. */
  heirIntroduction: string;
  exhibition: ExhibitionWords;
  /** Null for customers who do no deeds. */
  deeds: DeedLines | null;
}

export interface CustomerWords extends PersonWords {
  id: CustomerId;
}

/** What is said in talks that every unique customer can have. */
export interface CounterWords {
  sheet: UniqueCustomerLines;
  /** Open the return visits after the first talk, the second, and so on. */
  revisits: readonly [string, string, string, string, string, string];
  /** Another way to remember the matter of {subject}. An heir in the customer's role does not use it. */
  secondRecall: string;
  /** Offers {buybackSword}; then the answers to a fair price, to its maker's name, and to no sale. */
  buyback: Four;
  /** Brings {trophy} of {foe}; then the answers to a promise to forge, to a purchase and to a refusal. */
  trophy: Four;
  reprisal: ReprisalLines;
  naming: BladeNamingLines;
  confrontation: DeceitConfrontationLines;
  thanks: TruthThanksLines;
}

/** What a customer says in fixed situations. Of a pair, the first line opens and the second answers. */
export interface UniqueCustomerLines {
  /** Comes back to look at blades. */
  visit: Two;
  /** Comes for the sword that was set aside; the opening names {reservedSword}. */
  reserved: Two;
  /** Still looks for {commissionMaterial}. */
  commission: Two;
  /** Brings {qty} of {material}. */
  material: Two;
  /** Wants to give a sword back: the request, then the answers to a refund, an explanation and a refusal. */
  refund: Four;
  /** Remembers the matter of {subject}. */
  recall: string;
  /** Has come to know the smith's way of dealing. */
  attitude: string;
  /** Wants to settle what becomes of the sword. */
  retire: Two;
}

/** Speaks for a companion, {about}, whom the shop wronged in the matter of {deedSubject}. */
export interface ReprisalLines {
  /** The shop bought a material and kept quiet about its worth. */
  deceived: string;
  /** The shop never forged the promised sword. */
  broke: string;
  redress: string;
  apology: string;
  refusal: string;
}

export interface BladeNamingLines {
  /** Asks for a name for the sword. */
  ask: string;
  named: string;
  /** Is to find the name alone. */
  defer: string;
  /** The name is on people's lips. */
  spread: string;
  proud: string;
  /** Is warned of those who would take a famous blade. */
  danger: string;
}

/** Has learned what a find was worth that the smith once got too cheaply. */
export interface DeceitConfrontationLines {
  challenge: string;
  apology: string;
  deny: string;
  own: string;
}

/** Has sold a find for what the smith said it was worth. */
export interface TruthThanksLines {
  thanks: string;
  /** Nothing good comes of what is given away unknowingly. */
  craft: string;
  /** The smith counts on the next find. */
  invest: string;
}

/** About a displayed {sword}. The counter-offer names its {price}. */
export interface ExhibitionWords {
  ask: string;
  counteroffer: string;
}

/** What the bearer of a sold sword says of deeds and trophies. */
export interface DeedLines {
  /** Sent along with the news of a deed. May name {foe}. */
  quotes: Readonly<Record<'steady' | 'valiant' | 'reckless', string>>;
  /** Brings {trophy} of {foe}; then the answers to a promise to forge, to a purchase and to a refusal. */
  trophy: Four;
  /** Asks for a sword of the kind {type}, made from {trophy} of {foe}. */
  wish: string;
  /** Receives that sword. */
  delivered: string;
}
