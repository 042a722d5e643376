import type { Turn } from '../../rules/ids.ts';
import { type PackedRows, packRows, unpackRows } from '../../rules/packed-rows.ts';
import type { ObservationEvent, ObservationEventType, OwnerRecord } from './owner-record.ts';

const MAX_EVENTS = 1000;

/** What happened to the owners of sold swords lately, oldest first. */
export class LifeLog {
  private events: ObservationEvent[] = [];

  write(
    owner: OwnerRecord,
    type: ObservationEventType,
    day: Turn,
    message: string,
    returnCause?: ObservationEvent['ReturnCause'],
  ): ObservationEvent {
    const event: ObservationEvent = {
      Day: day,
      Type: type,
      RecordID: owner.RecordID,
      OwnerName: owner.OwnerName,
      SwordID: owner.SwordID,
      SwordReturns: type === 'SwordReturned',
      ...(returnCause && { ReturnCause: returnCause }),
      Message: message,
    };
    this.events.push(event);
    if (this.events.length > MAX_EVENTS) this.events.shift();
    return event;
  }

  latest(count: number): ObservationEvent[] {
    return this.events.slice(Math.max(0, this.events.length - count));
  }

  since(day: Turn): ObservationEvent[] {
    return this.events.filter((event) => event.Day >= day);
  }

  clear(): void {
    this.events = [];
  }

  toState(): PackedRows {
    return packRows(this.events);
  }

  loadState(saved: PackedRows | readonly ObservationEvent[]): void {
    this.events = unpackRows<ObservationEvent>(saved);
  }
}
