/*
 * Keeps the orders that customers and factions place for swords. An order starts as open and ends
 * either fulfilled, through `fulfillOrder`, or expired, through `expireOrders`; it stays in the
 * map in both cases. Delivery first checks the order and then the sword, and only after both pass
 * does it move the sword, the gold and the standing, so a refusal changes nothing but `lastError`.
 */
import type { SwordId, Turn } from '../../rules/ids.ts';
import type { CraftingFacade } from '../../workshop/crafting-facade.ts';
import type { SwordOrder } from '../../workshop/records.ts';

/** What is left out is not asked for, or not given. */
export interface SwordOrderSpec {
  customerName: string;
  category?: string;
  rarity?: string;
  minQuality?: number;
  rewardGold: number;
  rewardReputation?: number;
  faction?: string;
  deadlineDay?: Turn;
}

export const swordOrderOperations = {
  createOrder(this: CraftingFacade, spec: SwordOrderSpec): number {
    // Read before the counter moves on, so each order gets a number of its own.
    const id = this.nextOrderId;
    this.nextOrderId += 1;
    this.orders.set(id, {
      OrderID: id,
      CustomerName: spec.customerName,
      RequiredCategory: spec.category ?? '',
      RequiredRarity: spec.rarity ?? '',
      MinQuality: spec.minQuality ?? 0,
      RewardGold: spec.rewardGold,
      RewardReputation: spec.rewardReputation ?? 0,
      Faction: spec.faction ?? '',
      CreatedDay: this.currentDay,
      DeadlineDay: spec.deadlineDay ?? 0,
      Status: 'Open',
      FulfilledSwordID: 0,
    });
    return id;
  },

  getAllOrders(this: CraftingFacade): SwordOrder[] {
    return [...this.orders.values()];
  },

  getOpenOrders(this: CraftingFacade): SwordOrder[] {
    return this.getAllOrders().filter((order) => order.Status === 'Open');
  },

  /** What the smith keeps in the private gallery answers no order. */
  swordMeetsOrder(this: CraftingFacade, orderId: number, swordId: SwordId): boolean {
    // Looks only at the conditions and not at the order's status, so a closed order can still
    // match; `fulfillOrder` checks the status itself.
    const order = this.orders.get(orderId);
    const sword = this.craftingSystem.getSword(swordId);
    if (!order || sword?.Status !== 'InStock') return false;
    // A sword set aside for someone else can't be delivered either.
    if (this.isSwordReserved(swordId) || this.isSwordInGallery(swordId)) return false;
    // An empty category or rarity accepts any sword, and a minimum of 0 is what an order without a
    // quality demand carries.
    return (
      sword.Quality >= order.MinQuality &&
      (!order.RequiredCategory || sword.Category === order.RequiredCategory) &&
      (!order.RequiredRarity || sword.Rarity === order.RequiredRarity)
    );
  },

  fulfillOrder(this: CraftingFacade, orderId: number, swordId: SwordId): boolean {
    // Clears the message of an earlier failure, so that it isn't read as belonging to this call.
    this.lastError = '';
    const order = this.orders.get(orderId);
    // An unknown number ends here too, with the same message as a closed order.
    if (order?.Status !== 'Open') {
      this.lastError = '有効な注文がありません';
      return false;
    }
    if (!this.swordMeetsOrder(orderId, swordId)) {
      this.lastError = '魔剣が注文の条件を満たしていません';
      return false;
    }
    this.craftingSystem.markAsSold(swordId);
    this.playerGold += order.RewardGold;
    this.addReputation(order.RewardReputation);
    // The faction gains as much standing as the shop gains reputation; orders from private
    // customers have no faction and skip this.
    if (order.Faction) this.addFactionStanding(order.Faction, order.RewardReputation);
    // Closing the order prevents a second delivery from being paid.
    order.Status = 'Fulfilled';
    order.FulfilledSwordID = swordId;
    this.craftingSystem.addChronicle(swordId, {
      Day: this.currentDay,
      Type: 'Sold',
      Text: `${order.CustomerName}の注文に応えて納品された`,
    });
    return true;
  },

  /** An order can still be met on the turn of its deadline. */
  expireOrders(this: CraftingFacade): void {
    for (const order of this.getOpenOrders()) {
      // A deadline of 0 means there is none. With a deadline of 3 the order stays open on day 3
      // and expires on day 4.
      if (order.DeadlineDay > 0 && order.DeadlineDay < this.currentDay) order.Status = 'Expired';
    }
  },
};
