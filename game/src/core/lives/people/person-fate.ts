import type { PersonFate } from '../../../content/story/scene.ts';
import type { CustomerId } from '../../rules/ids.ts';
import { adventurerGeneration } from '../../rules/people/generations.ts';
import type { GameSession } from '../../session/game-session.ts';
import type { OwnerRecord } from '../owners/owner-record.ts';
import { isEndOfLife, isHolding } from '../owners/owner-rules.ts';
import { fateTitle } from './next-step.ts';

export const personFateOperations = {
  /** The swords that this very person has had, oldest first, without those of whoever bore the number before. */
  getOwnRecords(this: GameSession, customerId: CustomerId): OwnerRecord[] {
    const { observationSystem, questSystem } = this.craft;
    const adventurerId = this.resolveAdventurerId(customerId);
    const adventurer = adventurerId > 0 ? questSystem.getAdventurer(adventurerId) : null;
    const name = adventurer?.Name ?? this.customer.getCustomerName(customerId);
    const generation = adventurer && adventurerGeneration(adventurer);
    const records = new Set(observationSystem.getOwnersOfCustomer(customerId));
    if (adventurer)
      for (const record of observationSystem.getOwnersOfAdventurer(adventurerId)) records.add(record);
    return [...records]
      .filter(
        (record) =>
          record.OwnerName === name &&
          (generation === null || record.Generation === undefined || record.Generation === generation),
      )
      .sort((a, b) => a.RecordID - b.RecordID);
  },

  /** Those of them that the smith handed to this very person: an heir may carry one that was meant for another. */
  getEntrustedRecords(this: GameSession, customerId: CustomerId): OwnerRecord[] {
    const heirSince = this.lineage.get(customerId)?.endDay ?? 0;
    return this.getOwnRecords(customerId).filter(({ SoldDay }) => SoldDay > heirSince);
  },

  /** What became of the person. Undefined while a sword of the shop is still carried, or none ever was. */
  getPersonFate(this: GameSession, customerId: CustomerId): PersonFate | undefined {
    const records = this.getOwnRecords(customerId);
    const latest =
      // The sword that ended a life need not be the one bought last.
      records.findLast(isEndOfLife) ??
      records.findLast((record) => isHolding(record) && !record.Stored) ??
      records.at(-1);
    return latest && latest.Status !== 'Active' ? latest.Status : undefined;
  },

  personFateTitle(this: GameSession, fate: PersonFate | undefined): string {
    return fateTitle(fate);
  },
};
