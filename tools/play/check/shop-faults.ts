/*
 * Looks at a game as it stands and returns a sentence for each contradiction in its goods, swords
 * and names. It keeps nothing between calls, so it can be asked after any turn. The checks on
 * swords turn owners, adventurers and display places into one common shape and then compare them
 * with the stock and among themselves.
 */
import { isHolding } from '../../../game/src/core/lives/owners/owner-rules.ts';
import type { SwordId } from '../../../game/src/core/rules/ids.ts';
import type { GameSession } from '../../../game/src/core/session/game-session.ts';

/** What can never be so in a sound game, in plain words. Empty for a sound one. */
export function findFaults(session: GameSession): string[] {
  return [...faultsOfGoods(session), ...faultsOfSwords(session), ...faultsOfNames(session)];
}

/** The books call whoever has a sword by the name that is heard at the counter. */
function faultsOfNames({ craft, customer }: GameSession): string[] {
  // Records that no longer hold a sword are left out, so an old name in them is no fault.
  return craft.observationSystem
    .getAllOwners()
    .filter((owner) => isHolding(owner) && owner.OwnerName !== customer.getCustomerName(owner.CustomerID))
    .map(
      ({ RecordID, OwnerName, CustomerID }) => `owner ${RecordID}, "${OwnerName}", is customer ${CustomerID}`,
    );
}

function faultsOfGoods(session: GameSession): string[] {
  const amounts = [
    ...session.craft.materialManager
      .getInventoryStacks()
      .map(({ MaterialID, Quantity }) => ({ what: `stock of material ${MaterialID}`, amount: Quantity })),
    { what: 'gold', amount: session.getGold() },
    { what: 'debt', amount: session.getDebt() },
    { what: 'loan', amount: session.getLoanOutstanding() },
  ];
  // The test for a safe integer also catches NaN, infinity and fractions: 12.5 and -1 are
  // reported, 0 passes.
  return amounts
    .filter(({ amount }) => !Number.isSafeInteger(amount) || amount < 0)
    .map(({ what, amount }) => `the ${what} is ${amount}`);
}

interface Bearer {
  swordId: SwordId;
  who: string;
}

/** A sword lies in stock, or is somewhere in the world with one person at most. */
function faultsOfSwords({ craft }: GameSession): string[] {
  const owners = craft.observationSystem
    .getAllOwners()
    .filter(isHolding)
    .map(({ SwordID, RecordID }) => ({ swordId: SwordID, who: `owner ${RecordID}` }));
  // Without this filter, adventurers with 0 in place of a sword would all seem to share sword 0.
  const armed = craft.questSystem
    .getAllAdventurers()
    .filter(({ EquippedSwordID }) => EquippedSwordID > 0)
    .map(({ EquippedSwordID, AdventurerID }) => ({
      swordId: EquippedSwordID,
      who: `adventurer ${AdventurerID}`,
    }));
  const inStock = new Set(craft.craftingSystem.getSwordsInStock().map(({ SwordID }) => SwordID));
  const shown = [...craft.getDisplayedSwords(), ...craft.getGalleryDisplayedSwords()].map(
    ({ SwordID, SlotID }) => ({ swordId: SwordID, who: `place ${SlotID}` }),
  );
  // Sharing is looked for within each list on its own. Sword 7 with owners 3 and 9 is a fault, but
  // an owner record and an adventurer may both name it. Being in stock, on the other hand, rules
  // out both, and is required of whatever is on display.
  return [
    ...[owners, armed, shown].flatMap(findShared),
    ...[...owners, ...armed]
      .filter(({ swordId }) => inStock.has(swordId))
      .map(({ swordId, who }) => `sword ${swordId} lies in stock and is with ${who}`),
    ...shown
      .filter(({ swordId }) => !inStock.has(swordId))
      .map(({ swordId, who }) => `sword ${swordId} hangs at ${who} and is not in stock`),
  ];
}

function findShared(bearers: readonly Bearer[]): string[] {
  const first = new Map<SwordId, string>();
  return bearers.flatMap(({ swordId, who }) => {
    const other = first.get(swordId);
    // The first bearer stays in the map, so with owners 3, 9 and 11 the lines name 3 with 9, then
    // 3 with 11. The empty array below adds nothing to the result.
    if (other) return `sword ${swordId} is with ${other} and with ${who}`;
    first.set(swordId, who);
    return [];
  });
}
