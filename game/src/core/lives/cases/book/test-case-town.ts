/*
 * Imitates in memory the context that case logic expects, so that cases can be played through
 * without a game session. Tests set and read the public fields directly, and the functions of a
 * context work on those same fields. Day, season and gold are copied when a context is made, so a
 * test that changes them needs a new context to see the new values.
 */
import type { CustomerId, SwordId } from '../../../rules/ids.ts';
import type {
  CaseBladeView,
  CaseContext,
  CaseMaterialOffer,
  CasePersonView,
  CaseWishView,
} from './case-records.ts';

/** A small town for tests: its people, their swords and wishes, and a shop with gold. */
export class CaseTown {
  day = 10;
  gold = 10000;
  people = new Map<CustomerId, CasePersonView>();
  blades = new Map<SwordId, CaseBladeView>();
  wishes: CaseWishView[] = [];
  offers: CaseMaterialOffer[] = [{ id: 5, name: '月光石', ground: '晶洞の洞', price: 300, quality: 60 }];
  invited: CustomerId[] = [];
  storeIsFull = false;

  addPerson(id: CustomerId, changes: Partial<CasePersonView> = {}): CasePersonView {
    const view: CasePersonView = {
      id,
      name: `客${id}`,
      identity: `c:${id}`,
      power: 50,
      estimated: true,
      alive: true,
      available: true,
      busy: false,
      trust: 50,
      ...changes,
    };
    this.people.set(id, view);
    return view;
  }

  /**
   * The person must have been added before. The owner record's number follows from the sword:
   * sword 7 gets record 70.
   */
  arm(id: CustomerId, swordId: SwordId, power = 60): void {
    const view = this.people.get(id)!;
    view.swordId = swordId;
    view.ownerRecordId = swordId * 10;
    this.blades.set(swordId, { id: swordId, power, category: '片手剣', quality: 50, stock: false });
  }

  context(): CaseContext {
    return {
      day: this.day,
      season: Math.floor((this.day - 1) / 6),
      gold: this.gold,
      wishes: this.wishes,
      stock: [],
      person: (id) => this.people.get(id),
      identityAt: () => undefined,
      busyWithCase: () => false,
      blade: (id) => this.blades.get(id),
      // Record number 0 asks for the sword alone; any other number must match the owner record
      // too.
      owns: (id, swordId, recordId) => {
        const view = this.people.get(id);
        return view?.swordId === swordId && (recordId === 0 || view.ownerRecordId === recordId);
      },
      // Everybody in town offers the same materials, and an unknown person offers none.
      materials: (id) => (this.people.has(id) ? this.offers : []),
      familiarity: () => 0,
      pay: (_id, amount) => {
        if (this.gold < amount) return false;
        this.gold -= amount;
        return true;
      },
      purchase: (_id, _material, _quantity, _quality, price) => {
        if (this.storeIsFull) return false;
        this.gold -= price;
        return true;
      },
      invite: (id) => {
        this.invited.push(id);
      },
      // Numbers follow the length of the list, so the first wish is 1.
      request: (id, deadline) => {
        const wish = { id: this.wishes.length + 1, person: id, category: '片手剣', quality: 20 };
        this.wishes.push({ ...wish, deadline, fulfilled: false, active: true });
        return wish.id;
      },
      trust: (id, change) => {
        const view = this.people.get(id)!;
        const before = view.trust ?? 0;
        view.trust = Math.max(0, Math.min(100, before + change));
        // The result is the change that took effect: raising 95 by 10 stops at 100 and returns 5.
        return view.trust - before;
      },
    };
  }
}
