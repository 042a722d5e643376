/*
 * Prepares what the shelf's tabs show, reading from the session without changing it. readStock,
 * readMarket and readIncoming choose and order the rows, and readOffer prices one market row for a
 * given quantity. The small helpers beside them turn loose input, such as a tab name or a typed
 * number, into values that the tabs can use.
 */
import type { MaterialRecord } from '../../../core/rules/database/records.ts';
import { formatFutureSpan } from '../../../core/rules/date-text.ts';
import type { MaterialId } from '../../../core/rules/ids.ts';
import type { GameSession } from '../../../core/session/game-session.ts';
import type { MaterialOrderCancelPreview } from '../../../core/workshop/market/material-orders.ts';
import type { MaterialOrderView } from '../../../core/workshop/records.ts';

/** The groups of the shelf, in their order. */
const SHELF_RARITIES = ['Common', 'Rare', 'Epic', 'Legendary'] as const;

export type ShelfTab = 'stock' | 'market' | 'orders';

/**
 * Unknown names and undefined fall back to the stock.
 */
export const shelfTabOf = (name: string | undefined): ShelfTab =>
  name === 'market' || name === 'orders' ? name : 'stock';

/** Units of one quality. */
export interface Lot {
  materialId: MaterialId;
  quality: number;
}

/** What is in store. The material that is being sold stays, so that the player can read what came of it. */
export function readStock({ craft }: GameSession, selling: MaterialId | undefined) {
  // The map below makes a new array, so sorting it leaves the manager's own list as it is.
  const { materialManager } = craft;
  return materialManager
    .getAllMaterials()
    .map((material) => ({ material, stacks: materialManager.getMaterialStacks(material.MaterialID) }))
    .filter(({ material, stacks }) => stacks.length > 0 || material.MaterialID === selling)
    .sort((a, b) => a.material.MaterialID - b.material.MaterialID);
}
/**
 * Derived from readStock, so the rows' type follows what the function returns.
 */
export type StockEntry = ReturnType<typeof readStock>[number];

export const readMarket = ({ craft }: GameSession): MaterialRecord[] =>
  craft.materialManager
    .getAllMaterials()
    .filter(({ MaterialID }) => craft.isMaterialMarketPurchasable(MaterialID));

/**
 * The set drops repeats and keeps the order of first appearance. Empty categories are left out, as
 * they would make a chip without a name.
 */
export const marketCategories = (market: readonly MaterialRecord[]): string[] =>
  [...new Set(market.map(({ Category }) => Category))].filter(Boolean);

/**
 * Filters the fixed list and not the market, so the chips keep their order. A rarity outside that
 * list gets no chip, though its materials still show under no filter.
 */
export const marketRarities = (market: readonly MaterialRecord[]): string[] =>
  SHELF_RARITIES.filter((rarity) => market.some(({ Rarity }) => Rarity === rarity));

export const MOST_ORDERED = 99;
/**
 * Cuts off fractions, then limits to 1 to 99: 7.9 gives 7, -4 gives 1 and 150 gives 99. NaN needs
 * the test in front, because Math.min and Math.max would pass it on. Infinity fails that test as
 * well and gives 1, not 99.
 */
export const orderQuantity = (typed: number): number =>
  Number.isFinite(typed) ? Math.min(MOST_ORDERED, Math.max(1, Math.trunc(typed))) : 1;

/**
 * All three are asked for the same quantity, and cost and estimate at the material's base quality,
 * which is also the quality that the market row orders.
 */
export function readOffer({ craft }: GameSession, material: MaterialRecord, quantity: number) {
  const { MaterialID: id, BaseQuality } = material;
  return {
    cost: craft.getMaterialOrderCost(id, quantity, BaseQuality),
    estimate: craft.getMaterialPriceEstimate(id, quantity, BaseQuality),
    arrival: formatFutureSpan(craft.getMaterialOrderDays(id, quantity)),
  };
}

/**
 * One flat record, so a row can read the order and the cost of cancelling it side by side.
 */
export type IncomingOrder = MaterialOrderView & MaterialOrderCancelPreview;

/** The next to arrive comes first. */
export const readIncoming = ({ craft }: GameSession): IncomingOrder[] =>
  craft
    .getMaterialOrders()
    .map((order) => ({ ...order, ...craft.previewMaterialOrderCancel(order.OrderID)! }))
    .sort((a, b) => a.RemainingDays - b.RemainingDays);
