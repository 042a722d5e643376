/*
 * Checks that customer ids and adventurer ids lead to the same person in both directions, before
 * and after a save, and that the newest registration wins a shared id.
 */
import { expect, it } from 'vitest';
import { PersonLinkManager } from './person-links.ts';

it('recognises a customer who goes adventuring, also after a load', () => {
  const links = new PersonLinkManager();
  links.registerPerson('客', 12);
  const person = links.registerPerson('ユーリ', 1024);
  // Shares the number 12 with the first customer, but as an adventurer id.
  links.registerPerson('ガルド', 0, 12);
  links.linkAdventurer(person, 1001);

  const loaded = new PersonLinkManager();
  // The trip through JSON shows that the state is plain data.
  loaded.loadState(JSON.parse(JSON.stringify(links.toState())));
  for (const book of [links, loaded]) {
    expect(book.getAdventurerIDFromCustomer(1024)).toBe(1001);
    expect(book.getCustomerIDFromAdventurer(1001)).toBe(1024);
    expect(book.getDualRolePersons().map((one) => one.Name)).toEqual(['ユーリ']);
    // Customer 12 and adventurer 12 are two people.
    expect(book.getAdventurerIDFromCustomer(12)).toBe(0);
    expect(book.isAdventurerAlsoCustomer(12)).toBe(false);
    expect(book.getPersonByCustomerID(0)).toBeNull();
  }
  // Three people were saved, so numbering goes on at 4.
  expect(loaded.registerPerson('新顔')).toBe(4);
});

it('gives a customer who is registered again to the newer person', () => {
  const links = new PersonLinkManager();
  const older = links.registerPerson('先代', 5);
  const newer = links.registerPerson('当代', 5);
  expect(links.getPersonByCustomerID(5)?.PersonID).toBe(newer);
  // The older record keeps its id although the lookup no longer leads to it.
  expect(links.getPerson(older)?.CustomerID).toBe(5);
  expect(links.linkCustomer(99, 5)).toBe(false);
  expect(links.getLastError()).toBe('PersonID 99 が見つかりません');
});
