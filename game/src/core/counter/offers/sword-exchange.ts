/*
 * Swaps the sword an owner carries for one from the stock, at a chance that depends on the smith's
 * eye, the owner's trust and the gap in quality. The preview checks the conditions in a fixed
 * order and works out the chance without changing anything. The negotiation runs the same preview
 * first, draws against its chance, and only after a successful swap charges trust and infamy.
 */
import type { SwordId } from '../../rules/ids.ts';
import { clamp } from '../../rules/numbers.ts';
import type { GameSession } from '../../session/game-session.ts';

/**
 * Serves both steps: ok means the exchange may be tried in a preview, and that it took place after
 * a negotiation.
 */
export interface ExchangePreview {
  ok: boolean;
  /** Percent. */
  chance: number;
  message: string;
  /**
   * Absent when a condition stands in the way, but present when the owner merely says no.
   */
  oldSwordId?: SwordId;
  replacementSwordId?: SwordId;
}

/**
 * The refusal texts below spell out this number and the next one, so they must change together.
 */
const EYE_NEEDED = 4;
const TRUST_NEEDED = 65;
/** A gap in quality beyond this will not be forgiven easily. */
const WIDE_GAP = 20;

export const swordExchangeOperations = {
  /** Talking an owner into swapping the sword for one from the shop. */
  previewExchange(this: GameSession, recordId: number, swordId: SwordId): ExchangePreview {
    const owner = this.craft.observationSystem.getOwnerRecord(recordId);
    if (!owner || (owner.Status !== 'Active' && owner.Status !== 'Hero')) {
      return refused('現在剣を持つ相手ではない');
    }
    const blockedReason = this.getCustomerPurchaseBlockReason(0, owner.CustomerID);
    if (blockedReason) return refused(blockedReason);
    if (this.getReservedSwordIds().has(swordId)) {
      return refused('取り置き中の魔剣は使えません（先に取り置きを解除してください）');
    }
    const sword = this.craft.craftingSystem.getSword(swordId);
    // An unknown sword id ends here too, since its status is undefined.
    if (sword?.Status !== 'InStock' || !sword.Appraised)
      return refused('在庫中の鑑定済み魔剣を選ぶ必要がある');
    const eyeLevel = this.craft.getAppraisalEyeLevel();
    if (eyeLevel < EYE_NEEDED) return refused('交換交渉には鑑定眼Lv.4が必要');
    // Records without a customer behind them, with an id of 0 or less, carry their own trust.
    const trust = owner.CustomerID > 0 ? this.getCustomerNature(owner.CustomerID).trust : owner.Trust;
    if (trust < TRUST_NEEDED) return refused('信頼度65以上が必要');

    const gap = qualityGap(this, recordId, swordId);
    return {
      ok: true,
      chance: exchangeChance(eyeLevel, trust, gap),
      message:
        gap > WIDE_GAP ? '大きな格差を見抜かれれば、信頼を深く損なう' : '信頼を頼りに交換を持ちかけられる',
      oldSwordId: owner.SwordID,
      replacementSwordId: swordId,
    };
  },

  negotiateExchange(
    this: GameSession,
    recordId: number,
    swordId: SwordId,
    { force = false }: { force?: boolean } = {},
  ): ExchangePreview {
    const preview = this.previewExchange(recordId, swordId);
    if (!preview.ok) return preview;
    // Force skips the draw but not the conditions checked above.
    if (!force && this.rng.nextInt(100) >= preview.chance) {
      return { ...preview, ok: false, message: '相手は交換の不自然さを察し、申し出を断った。' };
    }

    // Measured before the swap, while the record still describes the old sword.
    const gap = qualityGap(this, recordId, swordId);
    const oldSwordId = this.craft.exchangeSwordWithOwner(recordId, swordId);
    // A negative id means that the swap failed, and it returns before trust or infamy is charged.
    if (oldSwordId < 0) {
      return { ...preview, ok: false, message: this.craft.getLastError() || '交換に失敗した' };
    }
    const owner = this.craft.observationSystem.getOwnerRecord(recordId)!;
    this.followExchangedSword(owner.CustomerID, oldSwordId, swordId);
    // A gap of 40 costs 22 trust and adds 4 infamy. With no gap it is still 12 trust and 1 infamy.
    if (owner.CustomerID > 0) this.changeTrust(owner.CustomerID, -12 - Math.floor(gap / 4));
    this.craft.addInfamy(Math.max(1, Math.ceil(gap / 10)));
    this.awardMasteryPoints(2);
    return {
      ok: true,
      chance: preview.chance,
      oldSwordId,
      replacementSwordId: swordId,
      message: `${owner.OwnerName}との交換が成立した。旧剣を回収したが、信頼と評判に影が差した。`,
    };
  },
};

export function exchangeChance(eyeLevel: number, trust: number, gap: number): number {
  // Eye 5, trust 80 and a gap of 20 give 10 + 40 + 40 - 30 = 60. The limits keep an exchange from
  // being hopeless or certain.
  return clamp(Math.round(10 + 8 * eyeLevel + 0.5 * trust - 1.5 * gap), 5, 95);
}

function refused(message: string): ExchangePreview {
  return { ok: false, chance: 0, message };
}

/** How much better the owner's sword is than the one offered for it. */
function qualityGap(session: GameSession, recordId: number, swordId: SwordId): number {
  const owned = session.craft.observationSystem.getOwnerRecord(recordId)?.SwordQuality ?? 0;
  // A better replacement counts as a gap of 0, so it earns no bonus. A missing quality is read as
  // 0.
  return Math.max(0, owned - (session.craft.craftingSystem.getSword(swordId)?.Quality ?? 0));
}
