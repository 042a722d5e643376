/*
 * Takes orders for materials, counts down their turns and delivers them into the store. Market
 * orders and commissions are checked separately, then both go through queueOrder, which takes the
 * gold and files the order in materialOrders. tickMaterialOrders moves finished orders to the
 * delivery list, or notes them as deferred when the store refuses. Cancelling uses the same terms
 * as its preview, so the player gets what was shown.
 */
import type { MaterialId } from '../../rules/ids.ts';
import { clamp } from '../../rules/numbers.ts';
import type { CraftingFacade } from '../crafting-facade.ts';
import type { MaterialOrder, MaterialOrderView } from '../records.ts';

export interface MaterialOrderCancelPreview {
  refund: number;
  forfeit: number;
}

export const materialOrderOperations = {
  /** Turns until the goods arrive; -1 for a material that does not exist. */
  getMaterialOrderDays(this: CraftingFacade, materialId: MaterialId, quantity = 1): number {
    const material = this.materialManager.getMaterialData(materialId);
    if (!material) return -1;
    const { baseDays, rarityDays, unitsPerExtraDay, maxDays } = this.materialOrderBalance;
    // With a step of 10, an order of 25 units adds floor(2.5) = 2 turns. A step of 0 or less
    // switches the surcharge off and avoids a division by zero.
    const extraDays = unitsPerExtraDay > 0 ? Math.floor(Math.max(0, quantity) / unitsPerExtraDay) : 0;
    // A rarity without an entry counts as 1 turn. The result stays between 1 and maxDays, however
    // large the order is.
    return clamp(baseDays + (rarityDays[material.Rarity] ?? 1) + extraDays, 1, maxDays);
  },

  /** Paid at once. Returns the order's id, or -1. */
  placeMaterialOrder(this: CraftingFacade, materialId: MaterialId, quantity: number, quality = 50): number {
    // lastError doubles as the flag for a failed check below, so it must be cleared first; an old
    // message would refuse a good order.
    this.lastError = '';
    // A negative quantity yields a cost of 0 and not -1, so it is left for the isCount test to
    // catch.
    const cost = this.getMaterialOrderCost(materialId, quantity, quality);
    if (cost < 0) this.lastError = `MaterialID ${materialId} が見つかりません`;
    else if (!this.isMaterialMarketPurchasable(materialId)) {
      this.lastError = 'この素材は市場で発注できません';
    } else if (!isCount(quantity)) this.lastError = '数量が不正です';
    else if (this.playerGold < cost) this.lastError = '資金不足';
    if (this.lastError) return -1;
    return queueOrder(this, { materialId, quantity, quality, cost, source: 'Market', rewardGold: 0 });
  },

  /** Sends for materials that no market sells. The reward is paid in advance. */
  requestCommissionMaterials(
    this: CraftingFacade,
    materialId: MaterialId,
    quantity: number,
    quality: number,
    rewardGold = 0,
  ): number {
    this.lastError = '';
    // Fractions are dropped and a negative reward becomes 0, so a commission can never add gold.
    const reward = Math.max(0, Math.floor(rewardGold));
    if (!this.materialManager.getMaterialData(materialId)) {
      this.lastError = `MaterialID ${materialId} が見つかりません`;
    } else if (!isCount(quantity)) this.lastError = '数量が不正です';
    else if (this.playerGold < reward) this.lastError = '資金不足（報酬は依頼時に前払い）';
    if (this.lastError) return -1;
    const source = 'Commission';
    // The reward is stored as the cost too, which makes a cancelled commission refund a share of
    // it by the same rule as a market order.
    return queueOrder(this, { materialId, quantity, quality, cost: reward, source, rewardGold: reward });
  },

  /** Goods that find the store full wait at the door and are offered again on the next turn. */
  tickMaterialOrders(this: CraftingFacade, turns = 1): void {
    // Turns are played one by one rather than subtracted at once, so an order blocked by a full
    // store is retried and reported on every turn.
    for (let turn = 0; turn < turns; turn += 1) {
      // Deleting the current entry while walking a Map is well defined and skips none of the
      // others.
      for (const order of this.materialOrders.values()) {
        order.remainingDays -= 1;
        if (order.remainingDays > 0) continue;
        const { orderId, materialId, materialName, quantity, quality } = order;
        if (!this.materialManager.addMaterial(materialId, quantity, quality)) {
          // Set back to 1, so that the next turn's countdown reaches 0 and tries the store again.
          order.remainingDays = 1;
          this.pendingDeferredDeliveries.push({ orderId, materialName, quantity });
          continue;
        }
        const { source, rewardGold, rewardReputation } = order;
        this.pendingMaterialDeliveries.push({
          orderId,
          materialId,
          materialName,
          quantity,
          quality,
          source,
          rewardGold,
          rewardReputation,
        });
        // Removed only after the store has taken the goods and the delivery has been noted.
        this.materialOrders.delete(orderId);
      }
    }
  },

  getMaterialOrders(this: CraftingFacade): MaterialOrderView[] {
    return Array.from(this.materialOrders.values(), viewOf);
  },

  getMaterialOrderCount(this: CraftingFacade): number {
    return this.materialOrders.size;
  },

  previewMaterialOrderCancel(this: CraftingFacade, orderId: number): MaterialOrderCancelPreview | null {
    const order = this.materialOrders.get(orderId);
    if (!order) return null;
    // A cost of 999 at a ratio of 0.2 forfeits round(199.8) = 200 and refunds 799. The two add up
    // to the cost as long as the ratio is no more than 1.
    const forfeit = Math.round(order.cost * this.materialOrderCancelForfeitRatio);
    return { refund: Math.max(0, order.cost - forfeit), forfeit };
  },

  // Both look-ups give nothing for an id that is gone, so cancelling twice cannot refund twice.
  cancelMaterialOrder(this: CraftingFacade, orderId: number, refund = true): boolean {
    const order = this.materialOrders.get(orderId);
    const terms = this.previewMaterialOrderCancel(orderId);
    if (!order || !terms) return false;
    if (refund) this.playerGold += terms.refund;
    // Without a refund the whole cost is lost, not just the usual share.
    this.lastCancelForfeit = refund ? terms.forfeit : order.cost;
    this.materialOrders.delete(orderId);
    return true;
  },
};

function isCount(quantity: number): boolean {
  return Number.isSafeInteger(quantity) && quantity > 0;
}

/**
 * What the two kinds of order settle for themselves; id, dates and name are filled in by
 * queueOrder.
 */
type OrderTerms = Pick<
  MaterialOrder,
  'materialId' | 'quantity' | 'quality' | 'cost' | 'source' | 'rewardGold'
>;

/**
 * Checks nothing itself: the caller must already have made sure that the material exists, the
 * quantity is a positive whole number and the gold suffices.
 */
function queueOrder(workshop: CraftingFacade, terms: OrderTerms): number {
  const orderId = workshop.nextMaterialOrderId;
  const totalDays = workshop.getMaterialOrderDays(terms.materialId, terms.quantity);
  workshop.nextMaterialOrderId += 1;
  workshop.playerGold -= terms.cost;
  // Quality is clamped to 1 to 100 just as in the market price, so the goods match what was paid
  // for. The name is stored with the order, and deliveries read it from there.
  workshop.materialOrders.set(orderId, {
    orderId,
    materialId: terms.materialId,
    materialName: workshop.materialManager.getMaterialName(terms.materialId),
    quantity: terms.quantity,
    quality: clamp(terms.quality, 1, 100),
    totalDays,
    remainingDays: totalDays,
    orderedDay: workshop.currentDay,
    cost: terms.cost,
    source: terms.source,
    rewardGold: terms.rewardGold,
    rewardReputation: 0,
  });
  return orderId;
}

/**
 * Progress is the share of turns gone by: 5 in total with 2 left gives 0.6. An order without turns
 * counts as complete, which avoids dividing by zero.
 */
function viewOf(order: MaterialOrder): MaterialOrderView {
  const { totalDays, remainingDays } = order;
  return {
    OrderID: order.orderId,
    MaterialID: order.materialId,
    MaterialName: order.materialName,
    Quantity: order.quantity,
    Quality: order.quality,
    TotalDays: totalDays,
    RemainingDays: remainingDays,
    OrderedDay: order.orderedDay,
    Cost: order.cost,
    Source: order.source,
    Progress: totalDays <= 0 ? 1 : clamp((totalDays - remainingDays) / totalDays, 0, 1),
  };
}
