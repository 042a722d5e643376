import type { TrainingBalance } from '../../rules/balance/errands.ts';
import { clamp } from '../../rules/numbers.ts';

/** Percentage points that the condition adds to a chance of success; none at 70. */
export function conditionBonus(condition: number, balance: TrainingBalance): number {
  return Math.round((condition - 70) / balance.conditionSuccessDivisor) + 0;
}

/** `survivalDelta` comes from the skills of the carried sword. */
export function dispatchDeathChance(
  difficulty: number,
  combatPower: number,
  survivalDelta: number,
  balance: TrainingBalance,
): number {
  const risk = Math.max(1, difficulty) * balance.dispatchBaseDeathPerDifficulty;
  const chance = Math.round(risk + survivalDelta - combatPower * balance.dispatchDeathReliefPerPower);
  return clamp(chance, balance.dispatchMinDeathChance, balance.dispatchMaxDeathChance);
}

/** What a quest takes out of an adventurer. A failure that leaves too little condition is an injury. */
export function questFatigue(
  quest: { difficulty: number; success: boolean },
  adventurer: { endurance: number; condition: number },
  balance: TrainingBalance,
): { fatigue: number; injured: boolean } {
  const relief = Math.floor(adventurer.endurance / 10) * balance.fatigueEnduranceRelief;
  const effort = balance.questFatigueBase + quest.difficulty * balance.questFatiguePerDifficulty;
  const fatigue = Math.max(4, effort - relief);
  const injured = !quest.success && adventurer.condition - fatigue <= balance.injuryConditionThreshold;
  return { fatigue: fatigue + (injured ? balance.injuryFatigue : 0), injured };
}
