import type { AftermathKind } from '../../../content/conversation/scene.ts';
import type { CustomerId, Turn } from '../../rules/ids.ts';

/** What a customer takes away from the counter comes back to the shop some turns later. */
export interface AftermathEntry {
  id: number;
  kind: AftermathKind;
  /** Whom it comes from; for a reprisal, whom it is about. */
  customerId: CustomerId;
  /** The name at the time of planting. */
  customerName: string;
  dueDay: Turn;
  /** A material, a sword or a deed that it refers to. */
  subject?: string;
  /** Gold. */
  amount?: number;
}

export interface AftermathState {
  pending: AftermathEntry[];
  nextId: number;
  /** The referred customer and who sent them. */
  referrals: [CustomerId, CustomerId][];
}

/** Keeps delayed events until their turn, and who sent whom to the shop. Their meaning is the session's. */
export class AftermathQueue {
  private pending: AftermathEntry[] = [];
  private nextId = 1;
  private referrals = new Map<CustomerId, CustomerId>();

  plant(entry: Omit<AftermathEntry, 'id'>): AftermathEntry {
    const planted = { ...entry, id: this.nextId++ };
    this.pending.push(planted);
    return planted;
  }

  has(customerId: CustomerId, kind: AftermathKind): boolean {
    return this.pending.some((entry) => entry.customerId === customerId && entry.kind === kind);
  }

  /** Takes out what is due, in the order of planting. */
  due(turn: Turn): AftermathEntry[] {
    const due = this.pending.filter((entry) => entry.dueDay <= turn);
    if (due.length > 0) this.pending = this.pending.filter((entry) => entry.dueDay > turn);
    return due;
  }

  getPending(): AftermathEntry[] {
    return this.pending.map((entry) => ({ ...entry }));
  }

  cancelFor(customerId: CustomerId): void {
    this.pending = this.pending.filter((entry) => entry.customerId !== customerId);
  }

  noteReferral(referred: CustomerId, referrer: CustomerId): void {
    if (referred > 0 && referrer > 0) this.referrals.set(referred, referrer);
  }

  /** 0 when nobody sent the customer. */
  getReferrer(customerId: CustomerId): CustomerId {
    return this.referrals.get(customerId) ?? 0;
  }

  clear(): void {
    this.loadState(undefined);
  }

  toState(): AftermathState {
    return { pending: this.getPending(), nextId: this.nextId, referrals: [...this.referrals] };
  }

  loadState(state: Partial<AftermathState> | undefined): void {
    this.pending = (state?.pending ?? []).map((entry) => ({ ...entry }));
    this.nextId = state?.nextId ?? Math.max(0, ...this.pending.map((entry) => entry.id)) + 1;
    this.referrals = new Map(state?.referrals);
  }
}
