/*
 * Settles what customers still owe from earlier trades when they come back to the shop. Contracts
 * that are due and still awaiting are matched with the owner's record from the sale, and then
 * either the lent sword returns to stock or the purse pays what it can. A contract that cannot be
 * settled in full stays awaiting and is tried again at a later arrival. Each success updates the
 * contract and leaves a news entry.
 */
import type { ShopContract, ShopNewsRecord } from '../../lives/contracts/ledger-records.ts';
import type { OwnerRecord } from '../../lives/owners/owner-record.ts';
import type { CustomerId } from '../../rules/ids.ts';
import { adventurerGeneration } from '../../rules/people/generations.ts';
import type { GameSession } from '../../session/game-session.ts';

export const shopContractOperations = {
  getShopContracts(this: GameSession, customerId?: CustomerId): ShopContract[] {
    return this.shopStory.contracts(customerId);
  },

  /** On arrival the customer brings back what was lent, and pays what the purse allows of what is still owed. */
  settleShopContracts(this: GameSession, customerId: CustomerId): void {
    for (const contract of this.getShopContracts(customerId)) {
      // A contract due today is settled today; only later ones are passed over.
      if (contract.status !== 'awaiting' || contract.dueDay > this.getDay()) continue;
      const owner = debtorOf(this, contract);
      if (!owner) continue;
      if (contract.action === 'loan') takeBackLoan(this, contract, owner);
      else collectPayment(this, contract, owner);
    }
  },
};

/** The very person who made the contract: a successor under the same number does not inherit it. */
function debtorOf(session: GameSession, contract: ShopContract): OwnerRecord | null {
  const { customerId, customerName } = contract;
  const owner = session.craft.observationSystem.getOwnerRecord(contract.recordId);
  // A record that is neither 'Active' nor 'Hero' has nobody left to ask.
  if (!owner || (owner.Status !== 'Active' && owner.Status !== 'Hero')) return null;
  const isSameContract =
    owner.CustomerID === customerId &&
    owner.SwordID === contract.swordId &&
    owner.OwnerName === customerName &&
    session.customer.getCustomerName(customerId) === customerName;
  if (!isSameContract) return null;

  const adventurerId = session.resolveAdventurerId(customerId);
  const adventurer = adventurerId > 0 ? session.craft.questSystem.getAdventurer(adventurerId) : null;
  if (!adventurer) return owner;
  const isSamePerson =
    owner.AdventurerID === adventurerId &&
    owner.OwnerName === adventurer.Name &&
    (owner.Generation ?? adventurerGeneration(adventurer)) === adventurerGeneration(adventurer);
  return isSamePerson ? owner : null;
}

function takeBackLoan(session: GameSession, contract: ShopContract, owner: OwnerRecord): void {
  const { craft, shopStory } = session;
  const { swordId } = contract;
  // Compares the record itself and not its number: once the sword has a newer owner, this borrower
  // cannot return it.
  const isWithBorrower =
    craft.observationSystem.getActiveOwnerBySword(swordId) === owner &&
    !owner.Custody &&
    craft.craftingSystem.getSword(swordId)?.Status === 'Sold';
  // The contract is marked as returned only after the sword has really come back.
  if (!isWithBorrower || !craft.reclaimSwordFromOwner(swordId, 'loan')) return;
  shopStory.update(contract.id, { status: 'returned', reportDay: session.getDay() });
  report(session, contract, {
    id: `return:${contract.id}`,
    title: '貸し出した剣の帰還',
    text: '{name}が「{sword}」を返した。工房の在庫に戻った。',
    vars: { name: contract.customerName, sword: contract.swordName },
  });
}

function collectPayment(session: GameSession, contract: ShopContract, owner: OwnerRecord): void {
  const { customerId, price } = contract;
  // Whole gold only, and no more than is owed: a purse of 400.7 pays 400 of 1000.
  const payment = Math.min(price - contract.paid, Math.floor(session.getCustomerPurse(customerId)));
  if (payment <= 0) return;
  const paid = contract.paid + payment;
  const isSettled = paid >= price;
  // The levy is worked out on the running total and the earlier share subtracted. For 1000G with a
  // levy of 120, a payment of 400 takes 48 and the last 600 take 72, so rounding loses nothing.
  const paidLevy = isSettled ? contract.levy : Math.floor((contract.levy * paid) / price);
  const levy = paidLevy - contract.paidLevy;

  session.debitCustomerPurse(customerId, payment);
  session.craft.adjustPlayerGold(payment - levy);
  session.todayRevenue += payment;
  session.todayLevy += levy;
  // Brings the owner's record up to what has actually been paid.
  owner.SalePrice += payment;
  if (isSettled) session.conversation.setFlag(customerId, 'shop_credit_paid');
  session.shopStory.update(contract.id, {
    paid,
    paidLevy,
    status: isSettled ? 'paid' : 'awaiting',
    reportDay: session.getDay(),
  });
  // The running total in the id keeps instalments apart: 400 and then 600 on contract 1 give
  // payment:1:400 and payment:1:1000.
  report(session, contract, {
    id: `payment:${contract.id}:${paid}`,
    title: '約束の代金',
    text: '{name}から入金 {paid}G。上納 {levy}G・残り {unpaid}G。',
    vars: { name: contract.customerName, paid: payment, levy, unpaid: price - paid },
  });
}

function report(
  session: GameSession,
  { customerId, swordId }: ShopContract,
  news: Pick<ShopNewsRecord, 'id' | 'title' | 'text' | 'vars'>,
): void {
  session.shopStory.record({ ...news, day: session.getDay(), customerId, swordId, tone: 'good' });
}
