import type { AdventurerRecord } from '../../rules/database/records.ts';
import type { AdventurerId, CustomerId, Turn } from '../../rules/ids.ts';
import { clamp } from '../../rules/numbers.ts';
import { adventurerGeneration } from '../../rules/people/generations.ts';
import type { GameSession } from '../../session/game-session.ts';
import type { OwnerRecord } from '../owners/owner-record.ts';
import { isEndOfLife, isHolding } from '../owners/owner-rules.ts';
import { adventurerLifespan } from './life-rules.ts';
import type { LineageEnd } from './lineage-system.ts';
import type { ReincarnationNote } from './reincarnation.ts';

const LIFE_STAGES = [
  { upTo: 90, label: '余命わずか' },
  { upTo: 270, label: '老境' },
  { upTo: 540, label: '熟年' },
  { upTo: 1080, label: '壮年' },
] as const;

/** Nobody starts a game on the deathbed. */
const MAX_INITIAL_AGE_RATIO = 0.97;

export const lifespanOperations = {
  assignLifespan(this: GameSession, adventurerId: AdventurerId, generation: number): void {
    this.training.setLifespan(adventurerId, adventurerLifespan(adventurerId, generation, this.lifeBalance));
  },

  /** At the start of a game every adventurer has lived part of a life already. */
  seedInitialAdventurerLives(this: GameSession): void {
    for (const adventurer of this.craft.questSystem.getAllAdventurers()) {
      const id = adventurer.AdventurerID;
      this.assignLifespan(id, adventurer.Generation ?? 1);
      const lifespan = this.training.getLifespan(id);
      const ratio = clamp(adventurer.InitialAgeRatio ?? 0, 0, MAX_INITIAL_AGE_RATIO);
      this.training.incAge(id, Math.max(0, Math.min(lifespan - 1, Math.floor(lifespan * ratio))));
    }
  },

  /** Age waits for those who are away. Whoever a sword has killed there is replaced on the day of the return. */
  ageAdventurers(this: GameSession): ReincarnationNote[] {
    const notes: ReincarnationNote[] = [];
    for (const adventurer of this.craft.questSystem.getAllAdventurers()) {
      const id = adventurer.AdventurerID;
      if (!this.training.hasLifespan(id)) this.assignLifespan(id, adventurer.Generation ?? 1);
      this.training.incAge(id);
      const isOver = this.training.getAge(id) >= this.training.getLifespan(id);
      const end = this.getAdventurerEnd(id) ?? (isOver ? 'died' : null);
      if (end && adventurer.Status === 'Available') notes.push(this.reincarnate(adventurer, end));
      else this.shareLifeWithSwords(adventurer);
    }
    return notes;
  },

  /** How the adventurer ended as the owner of a sword, when nobody has taken the place yet. */
  getAdventurerEnd(this: GameSession, adventurerId: AdventurerId): LineageEnd | null {
    const adventurer = this.craft.questSystem.getAdventurer(adventurerId);
    if (!adventurer) return null;
    // The sword that ended a life need not be the one bought last.
    const end = this.getFateOfYuri(adventurerId) ?? swordsOf(this, adventurer).findLast(isEndOfLife)?.Status;
    if (end === 'Berserk') return 'fallen';
    return end === 'Dead' ? 'died' : null;
  },

  /** An adventurer has one life, whatever was sold to him. */
  shareLifeWithSwords(this: GameSession, adventurer: AdventurerRecord): void {
    const left = this.getAdventurerRemainingLifespan(adventurer.AdventurerID);
    if (left === null) return;
    for (const owner of swordsOf(this, adventurer)) {
      if (isHolding(owner)) this.craft.observationSystem.setLifeLeft(owner.RecordID, Math.max(1, left));
    }
  },

  /** The turns that somebody has left to live: an adventurer's own, else what the sword counts, else the whole life. */
  getLifeLeft(this: GameSession, customerId: CustomerId): Turn {
    const ofAdventurer = this.getAdventurerRemainingLifespan(this.resolveAdventurerId(customerId));
    if (ofAdventurer !== null) return Math.max(1, ofAdventurer);
    const person = {
      RecordID: 0,
      OwnerName: this.customer.getCustomerName(customerId),
      CustomerID: customerId,
      AdventurerID: 0,
    };
    const { lifespanDays } = this.getCustomerNature(customerId);
    return this.craft.observationSystem.getLifeLeft(person, this.getDay(), lifespanDays);
  },

  getAdventurerRemainingLifespan(this: GameSession, adventurerId: AdventurerId): Turn | null {
    if (!this.training.hasLifespan(adventurerId)) return null;
    return Math.max(0, this.training.getLifespan(adventurerId) - this.training.getAge(adventurerId));
  },

  getAdventurerLifeStageLabel(this: GameSession, adventurerId: AdventurerId): string {
    const remaining = this.getAdventurerRemainingLifespan(adventurerId);
    if (remaining === null) return '不明';
    return LIFE_STAGES.find(({ upTo }) => remaining <= upTo)?.label ?? '若手';
  },
};

/** Without those of predecessors under the same number. */
function swordsOf({ craft }: GameSession, adventurer: AdventurerRecord): OwnerRecord[] {
  const generation = adventurerGeneration(adventurer);
  return craft.observationSystem
    .getOwnersOfAdventurer(adventurer.AdventurerID)
    .filter(
      ({ OwnerName, Generation, Custody }) =>
        OwnerName === adventurer.Name && (Generation ?? generation) === generation && !Custody,
    );
}
