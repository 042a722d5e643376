/*
 * Sells spare materials in two steps. previewMaterialSale builds a quote without changing
 * anything, and sellMaterials builds a fresh one and compares it with the quote handed back. If
 * both agree, the stock is taken, the gold paid, and the sale entered in the ledger and the story,
 * in that order.
 */
import type { MaterialSaleRecord } from '../../lives/contracts/ledger-records.ts';
import { materialSalePrice } from '../../rules/balance/market.ts';
import type { MaterialId, Turn } from '../../rules/ids.ts';
import type { GameSession } from '../../session/game-session.ts';

/** Shown to the player, then handed back to confirm: the sale happens at this price and stock or not at all. */
export interface MaterialSaleQuote {
  ok: boolean;
  /** Empty when the sale may go ahead. */
  reason: string;
  /**
   * The id that the next sale would get. Once a sale is recorded under it, older quotes no longer
   * match.
   */
  saleId: number;
  day: Turn;
  materialId: MaterialId;
  quality: number;
  quantity: number;
  /** Units in store at exactly this quality. */
  available: number;
  price: number;
}

export interface MaterialSaleResult {
  ok: boolean;
  price: number;
  message: string;
}

export const materialSaleOperations = {
  previewMaterialSale(
    this: GameSession,
    materialId: MaterialId,
    quality: number,
    quantity: number,
  ): MaterialSaleQuote {
    const { materialManager } = this.craft;
    const material = materialManager.getMaterialData(materialId);
    // Stacks of other qualities do not count, even better ones, since the sale takes from exactly
    // this stack.
    const stack = materialManager.getMaterialStacks(materialId).find((one) => one.Quality === quality);
    const available = stack?.Quantity ?? 0;
    const isValid = isWellFormed(quality, quantity);
    // The price is calculated only for a known material and valid numbers; otherwise it stays 0.
    const price = material && isValid ? materialSalePrice(material.BasePrice, quality, quantity) : 0;

    // The first failed check gives the reason. Invalid input and unknown materials must come
    // before the price check, or their price of 0 would be reported as too small a sale.
    let reason = '';
    if (!isValid) reason = '品質は1〜100、個数は1以上の整数で指定する。';
    else if (!material) reason = 'その素材は扱えない。素材棚で選び直そう。';
    else if (!Number.isSafeInteger(price) || price < 1) {
      reason = 'この個数では売却額が1Gに届かない。個数を増やそう。';
    } else if (available < quantity) reason = '指定した品質の在庫が足りない。素材棚で選び直そう。';
    return {
      ok: reason === '',
      reason,
      saleId: this.shopStory.nextMaterialSaleId(),
      day: this.getDay(),
      materialId,
      quality,
      quantity,
      available,
      price,
    };
  },

  sellMaterials(this: GameSession, quote: MaterialSaleQuote): MaterialSaleResult {
    const { materialId, quality, quantity } = quote;
    // Price and stock are worked out again from the current state, so the figures in the quote
    // serve for comparison and are not what gets paid.
    const fresh = this.previewMaterialSale(materialId, quality, quantity);
    if (!fresh.ok) return refused(fresh.reason);
    const { saleId, day, available, price } = fresh;
    const isUnchanged =
      quote.ok &&
      quote.saleId === saleId &&
      quote.day === day &&
      quote.available === available &&
      quote.price === price;
    if (!isUnchanged) return refused('見積後に在庫か価格が変わった。選び直して見積を確かめよう。');
    const { materialManager } = this.craft;
    // The stock goes first, because this step can still fail. Paying before it would leave the
    // gold with the shop when no material was handed over.
    if (!materialManager.consumeExactStack(materialId, quality, quantity)) {
      return refused(materialManager.getLastError());
    }
    this.craft.adjustPlayerGold(price);
    const materialName = materialManager.getMaterialName(materialId);
    this.shopStory.recordMaterialSale({
      id: saleId,
      day,
      materialId,
      materialName,
      quality,
      quantity,
      price,
    });
    // The sale id makes up the entry's id, so the story entry and the ledger record can be
    // matched.
    this.shopStory.record({
      id: `material-sale:${saleId}`,
      day,
      title: '余剰素材の売却',
      text: '{material}（品質{quality}）を{quantity}個売却し、{price}Gを受け取った。',
      vars: { material: materialName, quality, quantity, price },
      tone: 'good',
    });
    return { ok: true, price, message: '素材を引き渡し、代金を受け取った。帳面に記録した。' };
  },

  getMaterialSales(this: GameSession): MaterialSaleRecord[] {
    return this.shopStory.materialSales();
  },
};

/**
 * Number.isSafeInteger also turns away fractions, NaN and infinity, so 0.5 units fail here before
 * a price is calculated.
 */
function isWellFormed(quality: number, quantity: number): boolean {
  return (
    Number.isSafeInteger(quantity) &&
    quantity > 0 &&
    Number.isInteger(quality) &&
    quality >= 1 &&
    quality <= 100
  );
}

function refused(message: string): MaterialSaleResult {
  return { ok: false, price: 0, message };
}
