import type { DeedTie } from '../../core/lives/hearsay/reputation-system.ts';
import type { Faction, MaterialCategory, Rarity, SwordCategory } from '../../core/rules/database/records.ts';
import type { CustomerId } from '../../core/rules/ids.ts';
import type { ReputationDeedKind } from '../../core/rules/people/deed-kinds.ts';
import type { HeirKin, HeirRelation } from '../../core/rules/people/heir-kin.ts';

/** A talk at the counter: what a visitor says, and what the smith may answer. */
export interface ConversationScene {
  /** Unique among all scenes, and kept in saves. */
  id: string;
  titleKey: string;
  when: SceneCondition;
  /** Only the highest priority among the scenes that fit is drawn from. Absent: 0. */
  priority?: number;
  /** Share in the draw; below 1 counts as 1. */
  weight: number;
  /** A first meeting: once played, it comes again only when there is nothing else. */
  isToldOnce?: true;
  /** What the visitor turns out to be. Nobody is an actor today and a gambler tomorrow. */
  walkOfLife?: string;
  /** The scene of which this is another wording: they are one in the draw, and the words least lately heard are said. */
  rewords?: string;
  /** The first turn opens the talk. */
  turns: readonly SceneTurn[];
}

export interface SceneTurn {
  /** Unique within the scene. */
  id: string;
  pages: readonly ScenePage[];
  choices: readonly SceneChoice[];
}

export type Expression = 'normal' | 'smile' | 'serious' | 'pained';

export interface ScenePage {
  /** May name placeholders in braces. */
  textKey: string;
  /** "{name}" for the visitor; absent for narration. */
  speakerKey?: string;
  expression?: Expression;
  se?: string;
}

export type Attitude = 'honest' | 'business' | 'flatter' | 'insight';

export interface SceneChoice {
  /** Unique within the turn. */
  id: string;
  labelKey: string;
  attitude: Attitude;
  /** The visitor's answer. */
  replyKey?: string;
  effects?: ChoiceEffects;
  /** Unless met, the answer is shown locked. */
  require?: ChoiceRequirement;
  /** A turn's id, or "end". Absent: the turn that follows in the list. */
  next?: string;
}

export interface ChoiceRequirement {
  appraisalEye?: number;
  gold?: number;
  trust?: number;
  /** A sword to show. */
  wares?: true;
}

/** Deferred trades ("credit" to "loan") are agreed only on the counter's own terms, never by an answer. */
export type TradeAction = 'sale' | 'cost' | 'donate' | 'material' | 'credit' | 'deferred' | 'gift' | 'loan';
export type AftermathKind = 'gift' | 'referral' | 'rumor' | 'slander' | 'repay' | 'errand' | 'reprisal';
export type RetirementChoice = 'bequeath' | 'buyback' | 'keep';
export type TrophyChoice = 'commission' | 'buy' | 'decline';

export interface ChoiceEffects {
  /** Summed over the talk; a third of the sum becomes trust when it ends. */
  impression?: number;
  trust?: number;
  disclosure?: number;
  fame?: number;
  infamy?: number;
  factionStanding?: number;
  setFlag?: string;
  acquaint?: true;
  becomeMerchant?: Rarity;
  openSupplyLine?: MaterialCategory;
  hearOfMaterial?: true;
  offerMaterial?: true;
  retirement?: RetirementChoice;
  hearTale?: true;
  costGold?: number;
  refundSword?: true;
  settleDeed?: true;
  hastenDeed?: true;
  trophy?: TrophyChoice;
  aftermath?: AftermathKind;
  /** Turns until the aftermath comes; absent: drawn. */
  aftermathDays?: number;
  createWish?: true;
  /** Turns the answer into a trade proposal. The other effects then wait until the trade is made. */
  tradeAction?: TradeAction;
  end?: true;
}

export type SpeechRegister = 'rough' | 'polite' | 'noble';

export type ArrivalKind =
  | 'FirstWalkIn'
  | 'HeardRumor'
  | 'Referred'
  | 'Returning'
  | 'Regular'
  | 'Destiny'
  | 'Aftermath'
  | 'Infamy'
  | 'Faction'
  | 'Invited'
  | 'Delivery'
  | 'Retirement'
  | 'Successor'
  | 'Reprisal'
  | 'Trophy';

/** Who may get a scene. An absent key tests nothing; a list holds the allowed values. */
export interface SceneCondition {
  /** Visitors with a sword set aside get only scenes that say so. */
  hasReservation?: true;
  /** Without a reservation, the same holds for a running material errand. */
  hasActiveCommission?: true;
  hasRefundableSword?: true;
  customerId?: CustomerId;
  /** The unique customer whose role the visitor took over as an heir. */
  roleCustomerId?: CustomerId;
  /** One of the unique customers, or an heir in such a role. */
  isCast?: true;
  voice?: readonly SpeechRegister[];
  visit?: 'first' | 'return';
  arrival?: readonly ArrivalKind[];
  minTrust?: number;
  maxTrust?: number;
  flags?: readonly string[];
  notFlags?: readonly string[];
  affiliation?: readonly Faction[];
  minAmbition?: number;
  maxAmbition?: number;
  minEthics?: number;
  maxEthics?: number;
  minCompatibility?: number;
  maxCompatibility?: number;
  maxLifespanDays?: number;
  desiredCategory?: readonly SwordCategory[];
  hasYourSword?: boolean;
  /** Whether the shelf holds a sword that could be sold to the visitor. */
  hasWares?: boolean;
  minFame?: number;
  maxFame?: number;
  minInfamy?: number;
  atWar?: boolean;
  /** 0 spring to 3 winter. */
  season?: readonly number[];
  hasReferrer?: boolean;
  hasTrophy?: boolean;
  trophyFromDeed?: boolean;
  knownDeed?: readonly ReputationDeedKind[];
  deedTie?: readonly DeedTie[];
  isHeir?: boolean;
  heirRelation?: readonly HeirRelation[];
  heirKin?: readonly HeirKin[];
  retiring?: boolean;
  retirementHasHeir?: boolean;
  minTalks?: number;
  maxTalks?: number;
  minDay?: number;
  needsMaterialOffer?: true;
}
