/*
 * Watches for swords good enough to tip the war between factions. Each tick gathers who carries
 * which sword, from the ownership records and from the equipment of adventurers, and reports a
 * sword to the war system when its carrier belongs to a war faction. A set of registered ids on
 * the session keeps a sword from being reported twice; donations add to the same set.
 */
import { WAR_FACTIONS } from '../../rules/balance/factions.ts';
import type { SwordId } from '../../rules/ids.ts';
import type { GameSession } from '../../session/game-session.ts';
import type { CovetedArtifact, WarEvent } from './war-system.ts';

interface Carrier {
  swordId: SwordId;
  faction: string | undefined;
}

export const covetedSwordOperations = {
  /** Good enough for factions to fight over. */
  isCovetedSword(this: GameSession, swordId: SwordId): boolean {
    const sword = this.craft.craftingSystem.getSword(swordId);
    return sword !== null && sword.Quality >= this.getCovetedQualityThreshold();
  },

  getCovetedQualityThreshold(this: GameSession): number {
    return this.war.getBalance().covetedQualityThreshold;
  },

  getCovetedRegisteredCount(this: GameSession): number {
    return this.registeredCovetedSwords.size;
  },

  getCovetedArtifact(this: GameSession): CovetedArtifact | null {
    return this.war.getCovetedArtifact();
  },

  /** A coveted sword shakes the world once, when a member of a war faction first carries it. */
  tickCovetedArtifacts(this: GameSession): WarEvent[] {
    const events: WarEvent[] = [];
    for (const { swordId, faction } of swordCarriers(this)) {
      // Adventurers are listed even without a valid sword id, and one sword can come up both
      // through its owner and through the adventurer wearing it. The second entry stops here
      // because the first has already registered it.
      if (swordId <= 0 || this.registeredCovetedSwords.has(swordId)) continue;
      // Passing over a carrier outside the war factions leaves the sword unregistered, so it can
      // still count when it reaches one of them.
      if (!faction || !WAR_FACTIONS.some((one) => one === faction)) continue;
      const sword = this.craft.craftingSystem.getSword(swordId);
      if (!sword || !this.isCovetedSword(swordId)) continue;
      if (sword.Status !== 'Sold' && sword.Status !== 'Equipped') continue;
      const surge = this.war.getBalance().covetedPowerSurge;
      const name = sword.SwordName || '無銘の覇剣';
      const event = this.war.registerCovetedArtifact(faction, surge, name, this.craft.getCurrentDay());
      // Registered even if the war system returns no event, so the sword is not tried again on the
      // next tick.
      this.registeredCovetedSwords.add(swordId);
      if (event) events.push(event);
    }
    return events;
  },
};

function swordCarriers(session: GameSession): Carrier[] {
  const { observationSystem, questSystem } = session.craft;
  const carriers: Carrier[] = observationSystem
    .getActiveOwners()
    .map((owner) => ({ swordId: owner.SwordID, faction: owner.Affiliation }));
  for (const adventurer of questSystem.getAllAdventurers()) {
    const swordId = adventurer.EquippedSwordID;
    // The last ownership record decides: if it says the sword is in custody or stored, the
    // adventurer does not count as carrying it. With no record at all the adventurer does.
    const owner = observationSystem.getOwnersOfSword(swordId).at(-1);
    if (!owner?.Custody && !owner?.Stored) carriers.push({ swordId, faction: adventurer.Affiliation });
  }
  return carriers;
}
