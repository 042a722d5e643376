/*
 * Sends adventurers to rest, reports what they are doing, and settles each turn the rests and
 * dispatches that have run out. The training system holds day counts and condition, while the
 * quest system holds the records and their status; the methods here keep the two in step. A turn
 * goes from tickTraining through resolveDispatch, which runs the quest, pays for it, applies
 * fatigue, rolls for death and may call restAdventurer.
 */
import type { AdventurerId, QuestId } from '../../rules/ids.ts';
import type { GameSession } from '../../session/game-session.ts';
import { conditionBonus, dispatchDeathChance, questFatigue } from './dispatch-rules.ts';
import type { QuestResult } from './quest-system.ts';
import type { QuestDispatch } from './training-system.ts';

export interface AdventurerActivity {
  kind: 'OnQuest' | 'Resting' | 'Idle';
  /**
   * Both day counts are 0 for "Idle", and questName comes with "OnQuest" alone.
   */
  remainingDays: number;
  totalDays: number;
  questName?: string;
}

export interface DispatchOutcome {
  adventurerId: AdventurerId;
  adventurerName: string;
  questName: string;
  result: QuestResult;
  injured: boolean;
  died: boolean;
  /**
   * Read at the very end, after fatigue and after a death or the start of a rest.
   */
  conditionAfter: number;
}

export const dispatchOperations = {
  getAdventurerCondition(this: GameSession, adventurerId: AdventurerId): number {
    return this.training.getCondition(adventurerId);
  },

  getAdventurerConditionLabel(this: GameSession, adventurerId: AdventurerId): string {
    return this.training.getConditionLabel(adventurerId);
  },

  /** Expeditions do not show here. */
  getAdventurerActivity(this: GameSession, adventurerId: AdventurerId): AdventurerActivity {
    // Asked before the rest, so a dispatch wins if both exist.
    const dispatch = this.training.getDispatch(adventurerId);
    if (dispatch) {
      const { remainingDays, totalDays, questName } = dispatch;
      return { kind: 'OnQuest', remainingDays, totalDays, questName };
    }
    const rest = this.training.getRest(adventurerId);
    if (rest) return { kind: 'Resting', remainingDays: rest.remainingDays, totalDays: rest.totalDays };
    return { kind: 'Idle', remainingDays: 0, totalDays: 0 };
  },

  conditionSuccessModifier(this: GameSession, adventurerId: AdventurerId): number {
    return conditionBonus(this.training.getCondition(adventurerId), this.training.getBalance());
  },

  restAdventurer(this: GameSession, adventurerId: AdventurerId, days?: number): boolean {
    days ??= this.training.getBalance().defaultRestDays;
    const { questSystem } = this.craft;
    // Refuses unknown adventurers and those on an expedition, which the training system is not
    // asked about here.
    if (!questSystem.getAdventurer(adventurerId) || this.materialExpeditions.hasActiveFor(adventurerId)) {
      return false;
    }
    // The status changes after the rest is accepted, so a refusal leaves it as it was.
    if (!this.training.startRest(adventurerId, days, this.craft.getCurrentDay())) return false;
    return questSystem.setAdventurerStatus(adventurerId, 'Resting');
  },

  getDispatchDeathChance(this: GameSession, adventurerId: AdventurerId, questId: QuestId): number {
    const quest = this.craft.questSystem.getQuest(questId);
    // With chance 0 resolveDispatch draws no death roll.
    if (!quest) return 0;
    return dispatchDeathChance(
      quest.Difficulty,
      this.getAdventurerCombatPower(adventurerId),
      this.getSwordSurvivalDelta(adventurerId),
      this.training.getBalance(),
    );
  },

  /** The turn of rests and dispatches. Who comes back and stays idle recovers at once; who rested was cared for. */
  tickTraining(this: GameSession): {
    questOutcomes: DispatchOutcome[];
    restedAdventurers: AdventurerId[];
  } {
    const { questSystem } = this.craft;
    // Days are counted before the dispatches are settled, so a rest that begins below loses no day
    // this turn.
    const { completedDispatches, completedRests } = this.training.tickDay();
    const questOutcomes = completedDispatches.map((dispatch) => this.resolveDispatch(dispatch));
    const recovery = this.training.getBalance().idleRecoverPerDay;
    for (const { AdventurerID: id } of questSystem.getAvailableAdventurers()) {
      // The status alone does not decide: whoever still has a rest or dispatch running gets no
      // idle recovery.
      if (!this.training.isBusy(id)) this.training.adjustCondition(id, recovery);
    }
    const restedAdventurers = completedRests.map((rest) => rest.adventurerId);
    // Must follow the recovery loop, or those who have just rested would get the idle recovery on
    // top.
    for (const id of restedAdventurers) questSystem.setAdventurerStatus(id, 'Available');
    return { questOutcomes, restedAdventurers };
  },

  /** Only games of older versions still hold dispatches. */
  resolveDispatch(this: GameSession, dispatch: QuestDispatch): DispatchOutcome {
    const { adventurerId, questId, questName } = dispatch;
    const { questSystem } = this.craft;
    const balance = this.training.getBalance();
    const adventurer = questSystem.getAdventurer(adventurerId);
    // Taken before the death check, so the outcome names the one who went on the quest.
    const adventurerName = adventurer?.Name ?? '冒険者';
    const { swordQuality, effectivePower } = this.craft.getQuestSwordBonus(adventurerId);
    // Uses the condition before this quest's fatigue is taken off.
    const modifier = this.conditionSuccessModifier(adventurerId);
    const result = questSystem.executeQuest(adventurerId, questId, swordQuality, effectivePower, modifier);
    if (result.Success) {
      this.craft.adjustPlayerGold(Math.round(result.GoldGained * balance.questGoldMultiplier));
      // The additions run inside the callback so that they count under the source "expedition".
      this.craft.withMaterialSource('expedition', () => {
        for (const drop of result.ObtainedMaterials) {
          this.craft.materialManager.addMaterial(drop.MaterialID, drop.Quantity, drop.Quality);
        }
      });
      this.craft.addReputation(2);
      if (adventurer) adventurer.Fame = (adventurer.Fame ?? 0) + this.lifeBalance.fameGainPerQuestSuccess;
    }

    // If the quest is gone it counts as difficulty 1, and a missing adventurer as endurance 0, so
    // fatigue can still be worked out.
    const { fatigue, injured } = questFatigue(
      { difficulty: questSystem.getQuest(questId)?.Difficulty ?? 1, success: result.Success },
      { endurance: adventurer?.Endurance ?? 0, condition: this.training.getCondition(adventurerId) },
      balance,
    );
    this.training.adjustCondition(adventurerId, -fatigue);
    // Ends the quest status first; a rest started further down replaces it with "Resting".
    questSystem.setAdventurerStatus(adventurerId, 'Available');

    // Worked out after the quest, so a level gained on it already lowers the risk.
    const risk = this.getDispatchDeathChance(adventurerId, questId);
    // Success cuts a risk of 16 to 5, which rolls 0 to 4 fulfil.
    const deathChance = result.Success ? Math.round(risk / 3) : risk;
    let died = false;
    if (adventurer && deathChance > 0) {
      const roll = this.rng.nextInt(100);
      died = roll < deathChance;
    }
    if (adventurer && died) {
      this.craft.addCasualties(1);
      // The dead are not sent to rest; the other branch rests a survivor whose condition is low,
      // without an order from the player.
      this.reincarnate(adventurer);
    } else if (this.training.getCondition(adventurerId) < balance.selfRestConditionThreshold) {
      this.restAdventurer(adventurerId);
    }
    const conditionAfter = this.training.getCondition(adventurerId);
    return { adventurerId, adventurerName, questName, result, injured, died, conditionAfter };
  },
};
