/*
 * Keeps a register of people and finds them by their own number, by customer id or by adventurer
 * id. The three maps hold the same objects, so a change through one shows in the others, and
 * whoever changes an id must also update its index. Lookups answer null, 0 or false when nothing
 * is found; the linking methods answer false and leave a message. Saving writes the people and the
 * next number, and loading rebuilds the indexes from them.
 */
import type { AdventurerId, CustomerId } from '../../rules/ids.ts';
import { HistoryPacker } from '../../rules/packed-history.ts';
import { type PackedHistory, unpackRows } from '../../rules/packed-rows.ts';

export interface PersonLink {
  PersonID: number;
  /** As it was at registration. */
  Name: string;
  /** 0: not a customer. */
  CustomerID: CustomerId;
  /** 0: not an adventurer. */
  AdventurerID: AdventurerId;
  /**
   * Set at registration from an id above 0, and kept beside the ids by the linking methods; the
   * lists filter by these flags.
   */
  IsCustomer: boolean;
  IsAdventurer: boolean;
}

export interface PersonLinkState {
  /**
   * Loading accepts packed as well as plain rows.
   */
  persons: PackedHistory | PersonLink[];
  nextPersonID: number;
}

/** Which customer and which adventurer are one person. Links last: a successor keeps the ids of the predecessor. */
export class PersonLinkManager {
  private readonly persons = new Map<number, PersonLink>();
  private readonly packedPersons = new HistoryPacker<PersonLink>();
  /**
   * Holds ids above 0 at registration, since 0 means no customer and would otherwise join
   * unrelated people.
   */
  private readonly byCustomer = new Map<CustomerId, PersonLink>();
  private readonly byAdventurer = new Map<AdventurerId, PersonLink>();
  private nextPersonID = 1;
  private lastError = '';

  /**
   * Does not look for an existing person: the same customer id registered twice makes two people,
   * and lookups by that id find the second.
   */
  registerPerson(name: string, customerId: CustomerId = 0, adventurerId: AdventurerId = 0): number {
    const id = this.nextPersonID++;
    this.enter({
      PersonID: id,
      Name: name,
      CustomerID: customerId,
      AdventurerID: adventurerId,
      IsCustomer: customerId > 0,
      IsAdventurer: adventurerId > 0,
    });
    return id;
  }

  /**
   * Shared by registration and loading, so both fill the indexes by the same rule: a later entry
   * replaces an earlier one with the same id.
   */
  private enter(link: PersonLink): void {
    this.persons.set(link.PersonID, link);
    if (link.CustomerID > 0) this.byCustomer.set(link.CustomerID, link);
    if (link.AdventurerID > 0) this.byAdventurer.set(link.AdventurerID, link);
  }

  linkCustomer(personId: number, customerId: CustomerId): boolean {
    const person = this.findPerson(personId);
    if (!person) return false;
    person.CustomerID = customerId;
    person.IsCustomer = true;
    this.byCustomer.set(customerId, person);
    return true;
  }

  linkAdventurer(personId: number, adventurerId: AdventurerId): boolean {
    const person = this.findPerson(personId);
    if (!person) return false;
    person.AdventurerID = adventurerId;
    person.IsAdventurer = true;
    this.byAdventurer.set(adventurerId, person);
    return true;
  }

  /** The customer's name stays in the books; the adventurer's place is free for somebody else. */
  unlinkAdventurer(customerId: CustomerId): void {
    const person = this.byCustomer.get(customerId);
    if (!person?.IsAdventurer) return;
    // The index entry goes first, because its key is read from the field that the next line sets
    // to 0.
    this.byAdventurer.delete(person.AdventurerID);
    person.AdventurerID = 0;
    person.IsAdventurer = false;
  }

  /**
   * For the linking methods, which report a failure; the plain getters return null and leave the
   * last error alone.
   */
  private findPerson(personId: number): PersonLink | undefined {
    const person = this.persons.get(personId);
    if (!person) this.lastError = `PersonID ${personId} が見つかりません`;
    return person;
  }

  getPerson(personId: number): PersonLink | null {
    return this.persons.get(personId) ?? null;
  }

  getPersonByCustomerID(customerId: CustomerId): PersonLink | null {
    return this.byCustomer.get(customerId) ?? null;
  }

  getPersonByAdventurerID(adventurerId: AdventurerId): PersonLink | null {
    return this.byAdventurer.get(adventurerId) ?? null;
  }

  /** 0 when none. */
  getAdventurerIDFromCustomer(customerId: CustomerId): AdventurerId {
    // 0 covers both cases: no such customer, and a customer who is no adventurer.
    return this.getPersonByCustomerID(customerId)?.AdventurerID ?? 0;
  }

  /** 0 when none. */
  getCustomerIDFromAdventurer(adventurerId: AdventurerId): CustomerId {
    return this.getPersonByAdventurerID(adventurerId)?.CustomerID ?? 0;
  }

  isCustomerAlsoAdventurer(customerId: CustomerId): boolean {
    return this.getPersonByCustomerID(customerId)?.IsAdventurer ?? false;
  }

  isAdventurerAlsoCustomer(adventurerId: AdventurerId): boolean {
    return this.getPersonByAdventurerID(adventurerId)?.IsCustomer ?? false;
  }

  getAllPersons(): PersonLink[] {
    // The array is new, but its elements are the live records, in order of registration.
    return [...this.persons.values()];
  }

  getCustomers(): PersonLink[] {
    return this.getAllPersons().filter((person) => person.IsCustomer);
  }

  getAdventurers(): PersonLink[] {
    return this.getAllPersons().filter((person) => person.IsAdventurer);
  }

  getDualRolePersons(): PersonLink[] {
    return this.getAllPersons().filter((person) => person.IsCustomer && person.IsAdventurer);
  }

  toState(): PersonLinkState {
    return {
      persons: this.packedPersons.pack(this.getAllPersons()),
      nextPersonID: this.nextPersonID,
    };
  }

  loadState(state: PersonLinkState): void {
    this.clearAll();
    // Copies each row, so later links do not write into the state that was passed in.
    for (const person of unpackRows<PersonLink>(state.persons)) this.enter({ ...person });
    // Must come after clearAll, which sets the number back to 1; new people would otherwise take
    // the numbers of loaded ones.
    this.nextPersonID = state.nextPersonID;
  }

  /**
   * Leaves the last error in place.
   */
  clearAll(): void {
    this.persons.clear();
    this.byCustomer.clear();
    this.byAdventurer.clear();
    this.nextPersonID = 1;
  }

  getLastError(): string {
    return this.lastError;
  }

  /**
   * A successful call does not clear the message, so an old one stays until this is called.
   */
  clearLastError(): void {
    this.lastError = '';
  }
}
