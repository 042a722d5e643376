/*
 * Keeps a list of owner events in the order they are written, dropping the oldest once the list
 * exceeds its limit. Writing returns the stored event, so a caller can pass on the same object it
 * logged. Saving packs the list, and loading replaces it, rewording messages that still name
 * swords by number.
 */
import type { SwordId, Turn } from '../../rules/ids.ts';
import { type PackedRows, packRows, unpackRows } from '../../rules/packed-rows.ts';
import type { ObservationEvent, ObservationEventType, OwnerRecord } from './owner-record.ts';

const MAX_EVENTS = 1000;
/** How events of older versions call a sword. */
const BY_NUMBER = /魔剣\(ID:(\d+)\)/g;
const EXCHANGED_BY_NUMBER = /^(.+) は工房で魔剣を交換した（旧剣ID:(\d+) → 新剣ID:(\d+)）。$/;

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
    // Each write adds one event, so removing one is enough to get back to the limit.
    if (this.events.length > MAX_EVENTS) this.events.shift();
    return event;
  }

  latest(count: number): ObservationEvent[] {
    // Without the floor of 0, asking for 5 of 3 events would slice from -2 and return two instead
    // of three.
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

  loadState(
    saved: PackedRows | readonly ObservationEvent[],
    nameOf: (swordId: SwordId) => string = String,
  ): void {
    const name = (id: string) => nameOf(Number(id));
    // Messages matching neither pattern pass unchanged.
    this.events = unpackRows<ObservationEvent>(saved).map((event) => ({
      ...event,
      Message: event.Message.replace(BY_NUMBER, (_, id: string) => `「${name(id)}」`).replace(
        EXCHANGED_BY_NUMBER,
        (_, owner: string, old: string, given: string) =>
          `${owner} は工房で「${name(old)}」を「${name(given)}」と交換した。`,
      ),
    }));
  }
}
