/*
 * Runs the commissions in which an elder asks for a lost legendary sword, hands over rare
 * materials and later receives a sword for gold and fame. An offer unlocks the recipe, stocks the
 * materials and stores a record with status Open; fulfilling, declining or expiring moves that
 * record to a final status. Lookups for these changes go through the open records, so a closed
 * commission cannot be closed twice. Callers are given copies, while the session keeps the
 * originals. Finished records stay in the list, because later offers use them to avoid asking for
 * the same recipe again.
 */
import type { Recipe } from '../../../rules/database/records.ts';
import { formatTurnDateJa } from '../../../rules/date-text.ts';
import type { SwordId } from '../../../rules/ids.ts';
import { formatInt } from '../../../rules/numbers.ts';
import type { GameSession } from '../../../session/game-session.ts';
import type { Sword } from '../../../workshop/swords/sword.ts';
import type { AncientCommission } from '../errand-records.ts';

const NOT_OPEN = 'その依頼は進行中ではない';

export const ancientCommissionOperations = {
  getAncientCommissions(this: GameSession): AncientCommission[] {
    return this.ancientCommissions.map(copyOf);
  },

  getActiveAncientCommissions(this: GameSession): AncientCommission[] {
    return this.ancientCommissions.filter(({ status }) => status === 'Open').map(copyOf);
  },

  /** An elder may come and ask for a lost sword. The dice fall only when everything else allows it. */
  maybeOfferAncientCommission(this: GameSession): AncientCommission | null {
    const balance = this.ancientCommissionBalance;
    const today = this.getDay();
    if (!this.initialized || this.ancientCommissions.some(({ status }) => status === 'Open')) return null;
    // The cooldown runs from the day of the last offer, not from the day that commission was
    // closed.
    if (today - this.lastAncientCommissionDay < balance.cooldownDays) return null;
    const isRenowned =
      this.craft.getReputation() >= balance.minReputation &&
      today >= balance.minDay &&
      this.craft.getCraftingSkill() >= balance.minCraftingSkill;
    if (!isRenowned) return null;
    // The roll must fall below the percentage: at 25, a 24 brings the elder and a 25 does not.
    if (this.requestRng.nextInt(100) >= balance.offerChancePercent) return null;

    // Records of every status count, so a recipe that was declined or expired is not asked for
    // again.
    const asked = new Set(this.ancientCommissions.map(({ recipeId }) => recipeId));
    const candidates = this.craft.recipeManager
      .getAllRecipes()
      .filter(({ RecipeID, Rarity }) => Rarity === 'Legendary' && !asked.has(RecipeID));
    // With no candidates left the lookup gives undefined whatever the index, and the method ends
    // before anything is unlocked, stocked or dated.
    const recipe = candidates[this.requestRng.nextInt(candidates.length)];
    if (!recipe) return null;

    // The player must be able to forge the sword asked for. Nothing in these operations locks the
    // recipe again when the commission is declined or expires.
    this.craft.recipeManager.unlockRecipe(recipe.RecipeID);
    const deadlineDay = today + balance.deadlineDays;
    // This already puts materials into the store, so it must come after the last early return. It
    // also comes before the record is built, because the note names what was granted.
    const materials = handOverMaterials(this, recipe);
    const commission: AncientCommission = {
      id: this.nextAncientCommissionId++,
      recipeId: recipe.RecipeID,
      swordName: recipe.SwordName,
      category: recipe.Category,
      requiredRarity: 'Legendary',
      minQuality: balance.minQuality,
      rewardGold: Math.round(balance.rewardBaseGold + recipe.BasePrice * balance.rewardValueRatio),
      rewardReputation: balance.rewardReputation,
      createdDay: today,
      deadlineDay,
      status: 'Open',
      ...materials,
      fulfilledSwordId: 0,
      note: composeNote(recipe.SwordName, materials.grantedMaterials, deadlineDay),
    };
    this.ancientCommissions.push(commission);
    this.lastAncientCommissionDay = today;
    return copyOf(commission);
  },

  expireAncientCommissions(this: GameSession): void {
    for (const commission of this.ancientCommissions) {
      // The deadline day is still in time: with a deadline of 39 the commission survives day 39
      // and expires on day 40. Skipping closed records keeps the reputation penalty to one per
      // commission.
      if (commission.status !== 'Open' || this.getDay() <= commission.deadlineDay) continue;
      commission.status = 'Expired';
      this.craft.addReputation(-this.ancientCommissionBalance.expireReputationPenalty);
    }
  },

  /** The very sword, or another legend of its kind. */
  swordMeetsAncient(this: GameSession, commission: AncientCommission, sword: Sword): boolean {
    // Appraisal and minimum quality bind both ways of qualifying, even for a sword of the very
    // recipe.
    if (!sword.Appraised || sword.Quality < commission.minQuality) return false;
    if (sword.RecipeID === commission.recipeId) return true;
    // The appraised rarity outranks the one recorded at forging; the latter serves only when the
    // appraisal gives none.
    const rarity = sword.AppraisalResult?.Rarity || sword.Rarity;
    return sword.Category === commission.category && rarity === 'Legendary';
  },

  // Lists the swords in stock that could be handed over now. An unknown or closed commission gives
  // an empty list. Reserved swords are left out because fulfilling would refuse them.
  getFulfillableAncientCommission(this: GameSession, id: number): SwordId[] {
    const commission = findOpen(this, id);
    if (!commission) return [];
    const reserved = this.getReservedSwordIds();
    return this.craft.craftingSystem
      .getSwordsInStock()
      .filter((sword) => !reserved.has(sword.SwordID) && this.swordMeetsAncient(commission, sword))
      .map((sword) => sword.SwordID);
  },

  // Hands over one sword and pays the reward. The refusals all come before gold, fame or status
  // change, so a refused call pays nothing and leaves the commission open.
  fulfillAncientCommission(
    this: GameSession,
    id: number,
    swordId: SwordId,
  ): { ok: boolean; reward: number; message: string } {
    const refuse = (message: string) => ({ ok: false, reward: 0, message });
    const commission = findOpen(this, id);
    if (!commission) return refuse(NOT_OPEN);
    const sword = this.craft.craftingSystem.getSword(swordId);
    if (!sword) return refuse('魔剣が見つからない');
    if (this.getReservedSwordIds().has(swordId)) {
      return refuse('取り置き中の魔剣は使えません（先に取り置きを解除してください）');
    }
    // The general check below would refuse this sword too, but its message speaks of rarity and
    // quality and would hide the real reason.
    if (!sword.Appraised) return refuse('未鑑定の魔剣は納められない');
    const { swordName, minQuality, rewardGold, rewardReputation } = commission;
    if (!this.swordMeetsAncient(commission, sword)) {
      return refuse(`『${swordName}』（伝説級・品質${minQuality}以上）が必要だ`);
    }
    // The last step that can refuse. The reward must wait for it, or a sword that could not be
    // removed from stock would still be paid for.
    if (!this.craft.craftingSystem.markAsSold(swordId)) {
      return refuse(this.craft.craftingSystem.getLastError() || '納品に失敗した');
    }
    this.craft.dropSalesData(swordId);
    // A sword accepted by its recipe may be of lower rarity; from here on it counts as legendary
    // as well.
    this.craft.bestowLegend(swordId, `伝説の魔剣『${swordName}』`);
    this.craft.adjustPlayerGold(rewardGold);
    this.craft.addReputation(rewardReputation);
    // Closing the record is what keeps a second call with the same id from paying again.
    commission.status = 'Fulfilled';
    commission.fulfilledSwordId = swordId;
    const message = `『${swordName}』を古老に納めた。${formatInt(rewardGold)}G と名声を得て、剣は伝説となった。`;
    return { ok: true, reward: rewardGold, message };
  },

  /** What was entrusted goes back, all of it or nothing. */
  declineAncientCommission(this: GameSession, id: number): { ok: boolean; message: string } {
    // Unlike expiry, declining costs no reputation, even when the materials cannot be given back.
    const commission = findOpen(this, id);
    if (!commission) return { ok: false, message: NOT_OPEN };
    const { materialManager } = this.craft;
    const { grantedMaterials, swordName } = commission;
    // All amounts are checked before any is taken. If 3 and 2 units were granted and only 2 of the
    // first remain, nothing is taken and the player keeps what is left.
    const canReturn = grantedMaterials.every(
      ({ materialId, quantity }) => materialManager.getMaterialQuantity(materialId) >= quantity,
    );
    if (canReturn) {
      for (const { materialId, quantity } of grantedMaterials)
        materialManager.consumeMaterial(materialId, quantity);
    }
    commission.status = 'Declined';
    return {
      ok: true,
      message: canReturn
        ? `古老へ託し物を返し、『${swordName}』の依頼を辞退した。`
        : `『${swordName}』の依頼を辞退した。使ってしまった託し物は返せなかった。`,
    };
  },
};

/**
 * Returns the stored record rather than a copy, because the callers write the new status into it.
 */
function findOpen(session: GameSession, id: number): AncientCommission | undefined {
  return session.ancientCommissions.find(
    (commission) => commission.id === id && commission.status === 'Open',
  );
}

/**
 * The spread alone would share the two material lists with the stored record, so their entries are
 * copied as well.
 */
function copyOf(commission: AncientCommission): AncientCommission {
  return {
    ...commission,
    grantedMaterials: commission.grantedMaterials.map((material) => ({ ...material })),
    requiredMaterials: commission.requiredMaterials.map((material) => ({ ...material })),
  };
}

/** The elder brings what no market sells. */
function handOverMaterials(
  session: GameSession,
  recipe: Recipe,
): Pick<AncientCommission, 'grantedMaterials' | 'requiredMaterials'> {
  const { materialManager } = session.craft;
  const grantedMaterials: AncientCommission['grantedMaterials'] = [];
  const requiredMaterials = recipe.Materials.map(
    ({ MaterialID: materialId, Quantity: quantity, MinQuality }) => {
      const material = materialManager.getMaterialData(materialId);
      const name = material?.MaterialName ?? '?';
      // Only materials whose source is Quest are handed over. The others appear in the required
      // list and are left for the player to find.
      if (material?.Source === 'Quest') {
        // The recipe's own minimum may be higher than the usual grant quality; taking the larger
        // keeps the granted units usable for that recipe.
        const quality = Math.max(session.ancientCommissionBalance.grantMaterialQuality, MinQuality);
        // A full store takes these too: nobody turns an elder away at the door.
        materialManager.returnMaterial(materialId, quantity, quality);
        // This list is what declining later tries to take back, so it must match what was put into
        // the store.
        grantedMaterials.push({ materialId, name, quantity });
      }
      // The required list covers the whole recipe, granted materials included.
      return { materialId, name, quantity, source: material?.Source ?? '?' };
    },
  );
  return { grantedMaterials, requiredMaterials };
}

function composeNote(
  swordName: string,
  granted: AncientCommission['grantedMaterials'],
  deadlineDay: number,
): string {
  const names = granted.map(({ name }) => name).join('・');
  // With nothing granted the names join to an empty string, and the sentence about entrusted
  // materials drops out of the note.
  const entrusted = names && `古老は『${names}』を託した。`;
  const deadline = formatTurnDateJa(deadlineDay);
  return `古老が来訪し、失われた魔剣『${swordName}』の再現を請う。${entrusted}残りの素材を揃え、鍛え上げて納めよ（期限 ${deadline}）。`;
}
