import type { AdventurerId, CustomerId, Turn } from '../../rules/ids.ts';
import { clamp } from '../../rules/numbers.ts';
import type { GameSession } from '../../session/game-session.ts';
import { adventurerLifespan } from './life-rules.ts';
import type { ReincarnationNote } from './reincarnation.ts';

const LIFE_STAGES = [
  { upTo: 90, label: '余命わずか' },
  { upTo: 270, label: '老境' },
  { upTo: 540, label: '熟年' },
  { upTo: 1080, label: '壮年' },
] as const;

/** Nobody starts a game on the deathbed. */
const MAX_INITIAL_AGE_RATIO = 0.97;

function assignLifespan(this: GameSession, adventurerId: AdventurerId, generation: number): void {
  this.training.setLifespan(adventurerId, adventurerLifespan(adventurerId, generation, this.lifeBalance));
}

/** At the start of a game every adventurer has lived part of a life already. */
function seedInitialAdventurerLives(this: GameSession): void {
  for (const adventurer of this.craft.questSystem.getAllAdventurers()) {
    const id = adventurer.AdventurerID;
    this.assignLifespan(id, adventurer.Generation ?? 1);
    const lifespan = this.training.getLifespan(id);
    const ratio = clamp(adventurer.InitialAgeRatio ?? 0, 0, MAX_INITIAL_AGE_RATIO);
    this.training.incAge(id, Math.max(0, Math.min(lifespan - 1, Math.floor(lifespan * ratio))));
  }
}

/** Death waits for those who are away. */
function ageAdventurers(this: GameSession): ReincarnationNote[] {
  const names = this.craft.gameDataLoader.getCustomerDatabase()?.Names ?? [];
  const notes: ReincarnationNote[] = [];
  for (const adventurer of this.craft.questSystem.getAllAdventurers()) {
    const id = adventurer.AdventurerID;
    if (!this.training.hasLifespan(id)) this.assignLifespan(id, adventurer.Generation ?? 1);
    this.training.incAge(id);
    const isOver = this.training.getAge(id) >= this.training.getLifespan(id);
    if (isOver && adventurer.Status === 'Available') notes.push(this.reincarnate(adventurer, names));
  }
  return notes;
}

function getAdventurerRemainingLifespan(this: GameSession, adventurerId: AdventurerId): Turn | null {
  if (!this.training.hasLifespan(adventurerId)) return null;
  return Math.max(0, this.training.getLifespan(adventurerId) - this.training.getAge(adventurerId));
}

function getAdventurerLifeStageLabel(this: GameSession, adventurerId: AdventurerId): string {
  const remaining = this.getAdventurerRemainingLifespan(adventurerId);
  if (remaining === null) return '不明';
  return LIFE_STAGES.find(({ upTo }) => remaining <= upTo)?.label ?? '若手';
}

function isAdventurerBusyWithCase(this: GameSession, adventurerId: AdventurerId): boolean {
  return this.personMemoryIds(adventurerId).some((id) => this.continuingCases.isBusy(id));
}

function isCustomerBusyWithCase(this: GameSession, customerId: CustomerId): boolean {
  const adventurerId = this.resolveAdventurerId(customerId);
  return adventurerId > 0
    ? this.isAdventurerBusyWithCase(adventurerId)
    : this.continuingCases.isBusy(customerId);
}

export const lifespanOperations = {
  assignLifespan,
  seedInitialAdventurerLives,
  ageAdventurers,
  getAdventurerRemainingLifespan,
  getAdventurerLifeStageLabel,
  isAdventurerBusyWithCase,
  isCustomerBusyWithCase,
};
