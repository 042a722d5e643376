/*
 * Rates an adventurer by own stats plus the carried sword and turns that figure into a letter
 * grade and a rank. Each step calls the one before it, from the rank down to the two power
 * figures, so a change to stats, sword or balance shows at the next call; nothing is stored.
 */
import type { AdventurerGrade } from '../../rules/balance/errands.ts';
import type { AdventurerId } from '../../rules/ids.ts';
import type { GameSession } from '../../session/game-session.ts';

/**
 * Best first: the grade search stops at its first match, and the rank is counted from the index,
 * so "B" gives 5 - 1 = 4.
 */
const GRADES = ['A', 'B', 'C', 'D', 'E'] as const;

export const adventurerPowerOperations = {
  /** Without the sword. */
  getAdventurerTotalPower(this: GameSession, adventurerId: AdventurerId): number {
    const adventurer = this.craft.questSystem.getAdventurer(adventurerId);
    return adventurer ? adventurer.Strength + adventurer.Luck + adventurer.Endurance : 0;
  },

  getAdventurerSwordPower(this: GameSession, adventurerId: AdventurerId): number {
    const swordId = this.craft.questSystem.getAdventurer(adventurerId)?.EquippedSwordID ?? 0;
    // An unknown adventurer and empty hands both end here as 0.
    if (swordId <= 0) return 0;
    return Math.round(this.craft.getSwordEffectivePower(swordId) * this.gradeBalance.swordPowerFactor);
  },

  /** What errands weigh against their risks. */
  getAdventurerCombatPower(this: GameSession, adventurerId: AdventurerId): number {
    return this.getAdventurerTotalPower(adventurerId) + this.getAdventurerSwordPower(adventurerId);
  },

  getAdventurerGrade(this: GameSession, adventurerId: AdventurerId): AdventurerGrade {
    const power = this.getAdventurerCombatPower(adventurerId);
    // Power below the threshold of "E" falls through to "F", which has no threshold of its own.
    return GRADES.find((grade) => power >= this.gradeBalance.thresholds[grade]) ?? 'F';
  },

  /** 5 for "A" down to 0 for "F". */
  getAdventurerGradeRank(this: GameSession, adventurerId: AdventurerId): number {
    const grade = this.getAdventurerGrade(adventurerId);
    return grade === 'F' ? 0 : GRADES.length - GRADES.indexOf(grade);
  },
};
