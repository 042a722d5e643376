import type { CustomerId, MaterialId, SwordId, Turn } from '../../../rules/ids.ts';

export type CaseKind = 'convoy' | 'investigation' | 'competition' | 'cooperation' | 'city';
export type CaseStage =
  | 'offered'
  | 'preparing'
  | 'travelling'
  | 'decision'
  | 'result'
  | 'closed'
  | 'interrupted'
  | 'declined'
  | 'cancelled';
export type InquiryPurpose = 'testimony' | 'trace' | 'sample';

/** One line of a case's log. The text keeps its braces; it is filled and translated when shown. */
export interface CaseEntry {
  day: Turn;
  text: string;
  vars?: Record<string, string | number>;
}

/** A sword that one of the case's people received. */
export interface CaseDelivery {
  customerId: CustomerId;
  swordId: SwordId;
  /** The owner record of the sale; 0 when there is none. */
  recordId: number;
  paid: number;
  day: Turn;
}

/** A trip to find something out: the road survey of a convoy, or one step of an investigation. */
export interface CaseInquiry {
  person: CustomerId;
  /** A ground's name, or "road". */
  place: string;
  purpose: InquiryPurpose;
  thorough: boolean;
  /** The attempt key, or "road". */
  stamp: string;
  /** Only a sample has one. */
  chance?: number;
}

/**
 * A consultation that runs over many turns. Who the people are depends on the kind, and their order matters:
 * the guard and the trader of a convoy, two armed owners, the source of a rumour, the owners of two wishes.
 */
export interface ContinuingCase {
  id: number;
  version: 1;
  kind: CaseKind;
  people: CustomerId[];
  created: Turn;
  stage: CaseStage;
  title: string;
  entries: CaseEntry[];
  tracked: boolean;
  unread: boolean;
  deliveries: CaseDelivery[];
  fees: number;
  /** 0 to 99, fixed at the offer. It decides the case's chances, so asking again changes nothing. */
  roll: number;
  evidence: string[];
  attempts: string[];
  /** Who each person was: a successor under the same id is somebody else. */
  personIdentities?: Record<number, string>;
  personNames?: Record<number, string>;
  materialId?: MaterialId;
  /** Hidden: the ground where the rumoured material really is. */
  truth?: string;
  locations?: string[];
  wishIds?: number[];
  sourceSword?: SwordId;
  sourceNews?: string;
  sourcePerson?: CustomerId;
  accepted?: Turn;
  /** The last turn of preparation. */
  deadline?: Turn;
  route?: string;
  cargo?: string;
  surveyed?: boolean;
  /** The turn on which the trip reports. */
  due?: Turn;
  inquiry?: CaseInquiry;
  /** Who brings the material home and is paid for it. */
  sellerId?: CustomerId;
  quantity?: number;
  price?: number;
  quality?: number;
  cargoChance?: number;
  departureDeliveries?: CaseDelivery[];
  chosenPerson?: CustomerId;
  fulfilled?: CustomerId[];
  outcome?: string;
  closedDay?: Turn;
  purchase?: number;
  rejectedPurchasePrices?: number[];
  purchaseReply?: CaseEntry;
  inherited?: boolean;
  /** Only saves of an older edition carry it: the case rests until it is resumed on load. */
  phase1SuspendedDay?: Turn;
  phase2ResumedDay?: Turn;
}

/** What an offer may set beside the kind and the people. */
export type CaseDetails = Partial<
  Pick<
    ContinuingCase,
    | 'personIdentities'
    | 'personNames'
    | 'materialId'
    | 'truth'
    | 'locations'
    | 'wishIds'
    | 'sourceSword'
    | 'sourceNews'
    | 'sourcePerson'
  >
>;

export interface CasePersonView {
  id: CustomerId;
  name: string;
  identity?: string;
  power: number;
  /** The power of a plain customer is a guess. */
  estimated: boolean;
  alive: boolean;
  available: boolean;
  busy: boolean;
  swordId?: SwordId;
  ownerRecordId?: number;
  trust?: number;
}

export interface CaseBladeView {
  id: SwordId;
  power: number;
  category: string;
  quality: number;
  stock: boolean;
}

export interface CaseWishView {
  id: number;
  person: CustomerId;
  category: string;
  quality: number;
  deadline: Turn;
  fulfilled: boolean;
  active: boolean;
}

export interface CaseMaterialOffer {
  id: MaterialId;
  name: string;
  ground: string;
  price: number;
  quality: number;
}

/** All that the book of cases sees of the game, and all that it may do there. Built afresh for every operation. */
export interface CaseContext {
  readonly day: Turn;
  /** A block of six turns since the start of the game, not a season of the year. */
  readonly season: number;
  readonly gold: number;
  readonly wishes: readonly CaseWishView[];
  readonly stock: readonly CaseBladeView[];
  person(id: CustomerId): CasePersonView | undefined;
  identityAt(id: CustomerId, turn: Turn): string | undefined;
  busyWithCase(id: CustomerId): boolean;
  blade(id: SwordId): CaseBladeView | undefined;
  owns(id: CustomerId, swordId: SwordId, ownerRecordId: number): boolean;
  materials(id: CustomerId): readonly CaseMaterialOffer[];
  familiarity(id: CustomerId, materialId: MaterialId): number;
  pay(id: CustomerId, amount: number): boolean;
  purchase(id: CustomerId, materialId: MaterialId, quantity: number, quality: number, price: number): boolean;
  invite(id: CustomerId): void;
  /** The person's wish for a sword, a new one if need be. */
  request(id: CustomerId, deadline: Turn): number | undefined;
  /** Returns the change really made. */
  trust(id: CustomerId, change: number): number;
}

export const CLOSED_CASE_STAGES: readonly CaseStage[] = ['closed', 'interrupted', 'declined', 'cancelled'];

export const CASE_KIND_TITLES: Readonly<Record<CaseKind, string>> = {
  convoy: 'ニナとフィロの大荷',
  investigation: '噂の行き先',
  competition: '同じ一本を待つ二人',
  cooperation: '二振りで守る荷',
  city: 'あの剣が変えた商い',
};

/** Also tells the entries that ordered a trip from all others. */
export const INVESTIGATION_FEE_NOTE =
  '{name}へ調査を頼んだ。費用 {fee}G。成果にかかわらず返金なし、現物は別途買い取り。';

export function isFinished(record: Pick<ContinuingCase, 'stage'>): boolean {
  return CLOSED_CASE_STAGES.includes(record.stage);
}

export function isTransport(record: Pick<ContinuingCase, 'kind'>): boolean {
  return record.kind === 'convoy' || record.kind === 'cooperation';
}

export function isWishCase(record: Pick<ContinuingCase, 'kind'>): boolean {
  return record.kind === 'competition' || record.kind === 'city';
}
