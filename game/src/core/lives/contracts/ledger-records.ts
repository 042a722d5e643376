import type { ChoiceEffects, TradeAction } from '../../../content/conversation/scene.ts';
import type { CustomerId, MaterialId, SwordId, Turn } from '../../rules/ids.ts';
import type { OutcomeEffect } from '../../workshop/records.ts';
import type { SwordDeed } from '../deeds/deed-records.ts';

/** A trade agreed in talk that waits at the counter. */
export interface TradeProposal {
  customerId: CustomerId;
  day: Turn;
  /** "relic" for a relic that is handed over. */
  sceneId: string;
  title: string;
  choice: string;
  action: TradeAction;
  /** Applied only when the trade is made. */
  effects: ChoiceEffects;
  reply: string;
  /** The promised relic. */
  swordId?: SwordId;
}

/** "awaiting": a sword is lent or not yet paid in full. "returned": the lent sword came back. */
export type ContractStatus = 'complete' | 'awaiting' | 'paid' | 'returned' | 'unrecoverable';

export interface ShopContract {
  id: number;
  customerId: CustomerId;
  /** Names as they were at the sale. */
  customerName: string;
  swordId: SwordId;
  swordName: string;
  /** The owner record that the sale opened. */
  recordId: number;
  title: string;
  choice: string;
  action: TradeAction;
  day: Turn;
  dueDay: Turn;
  price: number;
  paid: number;
  /** On the whole price. */
  levy: number;
  paidLevy: number;
  status: ContractStatus;
  /** Turn of the last settlement. */
  reportDay?: Turn;
}

export type ContractChanges = Partial<Omit<ShopContract, 'id' | 'customerId'>>;

export interface ShopNewsRecord {
  /** Its prefix names the source: "contract:12". */
  id: string;
  day: Turn;
  customerId?: CustomerId;
  swordId?: SwordId;
  title: string;
  /** Keeps its placeholders; `vars` fills them when it is shown. */
  text: string;
  vars: Record<string, string | number>;
  tone: 'good' | 'bad' | 'info' | 'magic';
  deed?: SwordDeed;
  outcome?: OutcomeEffect;
}

export type RelicDecision = 'heir' | 'family' | 'collector' | 'keep' | 'museum' | 'reforge' | 'other';

/** What is to become of a sword that came back from a dead or fallen owner. */
export interface RelicConsultation {
  swordId: SwordId;
  heirId: CustomerId;
  predecessorName: string;
  predecessorRecordId?: number;
  returnCause?: string;
  /** The sword's reforge count when the consultation opened. */
  initialReforgeCount?: number;
  decision?: RelicDecision;
  terms?: 'sale' | 'gift';
  /** The collector keeps the predecessor's name with the sword. */
  preserveName?: boolean;
  familyId?: CustomerId;
  resolved: boolean;
  resolvedDay?: Turn;
  recipientId?: CustomerId;
  recordId?: number;
  /** Turn of the letter that tells how it went on. */
  aftermathDay?: Turn;
}

export interface RelicReservation {
  swordId: SwordId;
  customerId: CustomerId;
}

export interface MaterialSaleRecord {
  id: number;
  day: Turn;
  materialId: MaterialId;
  materialName: string;
  quality: number;
  quantity: number;
  price: number;
}
