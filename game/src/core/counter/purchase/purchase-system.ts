/*
 * Binds the pure purchase rules to one balance that can change while the game runs. Every
 * evaluation and chance reads the balance held at that moment, so a preview made before setBalance
 * keeps its old numbers.
 */
import { copyBalance, mergeBalance } from '../../rules/balance/balance-table.ts';
import { DEFAULT_PURCHASE_BALANCE, type PurchaseBalance } from '../../rules/balance/counter.ts';
import type { Rng } from '../../rules/random.ts';
import {
  evaluatePurchase,
  type PurchaseEvaluation,
  type PurchasePreview,
  purchaseChance,
} from './purchase-rules.ts';

/** Decides what a buyer would pay and whether a price is accepted, by the shop's present balance. */
export class PurchaseSystem {
  private balance: PurchaseBalance;

  constructor(balance: Partial<PurchaseBalance> = {}) {
    this.balance = mergeBalance(DEFAULT_PURCHASE_BALANCE, balance);
  }

  getBalance(): PurchaseBalance {
    // Callers get the result of copyBalance; changes are meant to go through setBalance.
    return copyBalance(this.balance);
  }

  setBalance(changes: Partial<PurchaseBalance>): void {
    // Merges onto the present balance, not the defaults, so earlier changes remain.
    this.balance = mergeBalance(this.balance, changes);
  }

  evaluate(evaluation: PurchaseEvaluation): PurchasePreview {
    return evaluatePurchase(evaluation, this.balance);
  }

  chanceForPrice(price: number, willingToPay: number): number {
    return purchaseChance(price, willingToPay, this.balance);
  }

  chanceFor(price: number, willingToPay: number): number {
    return this.chanceForPrice(price, willingToPay);
  }

  roll(preview: PurchasePreview, rng: Rng): boolean {
    // The comparison is strict: even the lowest draw, 0, is not below a chance of 0, so such a
    // price is refused.
    return rng.nextIntBetween(0, 100) < preview.chance;
  }
}
