import { rarityRank } from '../../rules/balance/forging.ts';
import type { GameSession } from '../../session/game-session.ts';

/** People talk of what the shop could soon buy anyway. */
const MOST_LIKELY = 5;

export const materialHearsayOperations = {
  /** The shop hears the name of a material that it does not know, once a turn unless forced. */
  hearOfNewMaterial(this: GameSession, force = false): string | null {
    if (this.heardMaterialsDay !== this.getDay()) {
      this.heardMaterialsDay = this.getDay();
      this.heardMaterialsToday = 0;
    }
    const { maxHeardPerDay, hearRarityReach } = this.conversationBalance;
    if (!force && this.heardMaterialsToday >= maxHeardPerDay) return null;

    const reach = Math.max(0, this.craft.getMerchantRarityRank()) + hearRarityReach;
    const likely = this.craft.materialManager
      .getAllMaterials()
      .filter(({ MaterialID, Rarity }) => {
        const rank = rarityRank(Rarity);
        return rank >= 0 && rank <= reach && !this.craft.isMaterialKnown(MaterialID);
      })
      .sort((a, b) => rarityRank(a.Rarity) - rarityRank(b.Rarity) || a.BasePrice - b.BasePrice)
      .slice(0, MOST_LIKELY);
    const material = likely[this.conversationRng.nextInt(likely.length)];
    if (!material) return null;
    this.craft.materialKnowledge.takeDiscoveriesOf(() => {
      this.craft.discoverMaterial(material.MaterialID, 'talk');
    });
    this.heardMaterialsToday += 1;
    return material.MaterialName;
  },
};
