/*
 * Turns swords into legends and keeps the set of those that already are. Both checkLegend and
 * bestowLegend refuse a missing sword or an existing legend, then hand over to recordLegend, which
 * does all the writing. That helper marks the ID, sets the title, adds a chronicle entry and
 * queues a birth for whoever drains the list.
 */
import type { SwordId } from '../../rules/ids.ts';
import type { CraftingFacade } from '../crafting-facade.ts';
import type { LegendBirth } from '../records.ts';
import type { Sword } from './sword.ts';

export const legendOperations = {
  /** A sword becomes a legend once, by heroes' deeds or by the hands it has passed through. */
  checkLegend(this: CraftingFacade, swordId: SwordId): boolean {
    const sword = this.craftingSystem.getSword(swordId);
    if (!sword || this.legendarySwordIds.has(swordId)) return false;
    const { minInheritance, minQuality, minHeroDeeds, legendTitle } = this.legendBalance;
    const byDeeds = countHeroDeeds(sword) >= minHeroDeeds;
    const byInheritance = sword.InheritanceCount >= minInheritance && sword.Quality >= minQuality;
    if (!byDeeds && !byInheritance) return false;
    // When both conditions hold, deeds are named as the reason.
    const reason = byDeeds ? 'deeds' : 'inheritance';
    recordLegend(this, sword, reason, legendTitle, `幾多の宿命を経て、${legendTitle}となった`);
    return true;
  },

  /** For swords that answer an ancient commission. */
  bestowLegend(this: CraftingFacade, swordId: SwordId, title?: string): boolean {
    // Filled in before the story is built, so the title and the chronicle text carry the same
    // words.
    title ??= this.legendBalance.legendTitle;
    const sword = this.craftingSystem.getSword(swordId);
    if (!sword || this.legendarySwordIds.has(swordId)) return false;
    recordLegend(this, sword, 'bestowed', title, `古の依頼に応え、失われた名剣が現代に甦った——${title}`);
    return true;
  },

  isLegendarySword(this: CraftingFacade, swordId: SwordId): boolean {
    return this.legendarySwordIds.has(swordId);
  },

  getLegendarySwords(this: CraftingFacade): Sword[] {
    // A Set keeps insertion order, so the oldest legend comes first. IDs the registry no longer
    // knows are left out.
    return [...this.legendarySwordIds]
      .map((swordId) => this.craftingSystem.getSword(swordId))
      .filter((sword) => sword !== null);
  },
};

/**
 * Callers must have checked that the sword is not yet a legend: nothing here stops a second title,
 * entry or birth.
 */
function recordLegend(
  workshop: CraftingFacade,
  sword: Sword,
  reason: LegendBirth['reason'],
  title: string,
  story: string,
): void {
  const swordId = sword.SwordID;
  workshop.legendarySwordIds.add(swordId);
  workshop.craftingSystem.setTitle(swordId, title);
  workshop.craftingSystem.addChronicle(swordId, { Day: workshop.currentDay, Type: 'Legend', Text: story });
  // The numbers are copied at this moment, so a deed or inheritance that comes later does not
  // alter a birth still waiting in the queue.
  workshop.pendingLegendBirths.push({
    swordId,
    swordName: sword.SwordName,
    title,
    reason,
    heroDeeds: countHeroDeeds(sword),
    inheritanceCount: sword.InheritanceCount,
    bearers: workshop.observationSystem.getOwnersOfSword(swordId).length,
    quality: sword.Quality,
  });
}

function countHeroDeeds(sword: Sword): number {
  return sword.Chronicle.filter((entry) => entry.Type === 'Hero').length;
}
