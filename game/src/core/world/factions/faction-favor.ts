import { copyBalance } from '../../rules/balance/balance-table.ts';
import type { FactionFavorBalance } from '../../rules/balance/factions.ts';
import type { Faction } from '../../rules/database/records.ts';
import type { CraftingFacade } from '../../workshop/crafting-facade.ts';

export const factionFavorOperations = {
  /** Levels that the magic academy's friends gain in reading people. */
  getArcaneEyeBonus(this: CraftingFacade): number {
    const { arcaneEyeBonusFriendly, arcaneEyeBonusAlly } = this.factionFavor;
    return favorOf(this, '魔導院', arcaneEyeBonusFriendly, arcaneEyeBonusAlly);
  },

  /** Share of the sales levy that the merchants' guild takes off. */
  getMerchantLevyRelief(this: CraftingFacade): number {
    const { merchantLevyReliefFriendly, merchantLevyReliefAlly } = this.factionFavor;
    return favorOf(this, '商人ギルド', merchantLevyReliefFriendly, merchantLevyReliefAlly);
  },

  /** Erosion that the church takes off a reforged sword. */
  getChurchPurification(this: CraftingFacade): number {
    const { churchPurifyFriendly, churchPurifyAlly } = this.factionFavor;
    return favorOf(this, '教会', churchPurifyFriendly, churchPurifyAlly);
  },

  getFactionFavorBalance(this: CraftingFacade): FactionFavorBalance {
    return copyBalance(this.factionFavor);
  },
};

function favorOf(workshop: CraftingFacade, faction: Faction, friendly: number, ally: number): number {
  const standing = workshop.factionStanding.get(faction) ?? 0;
  if (standing >= workshop.factionFavor.ally) return ally;
  return standing >= workshop.factionFavor.friendly ? friendly : 0;
}
