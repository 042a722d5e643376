/*
 * Sends adventurers out for rare materials and settles the runs when they come back. The preview
 * works out price, length and chances and names the first obstacle; posting accepts what that
 * preview allows, takes the outfit money and enters the run in the book. Each tick takes the due
 * runs out of the book and settles them one by one with dice. No dice are thrown at departure:
 * chances are worked out again at the return, from the strength, sword and ground of that day,
 * while quantity, reward and preparation rank stay as booked.
 */
import type { ReincarnationNote } from '../../../lives/lineage/reincarnation.ts';
import { EXPEDITION_UNIT_SCALE, MAX_EXPEDITION_QUANTITY } from '../../../rules/balance/errands.ts';
import { RARITY_TIER } from '../../../rules/balance/forging.ts';
import type { AdventurerId, MaterialId } from '../../../rules/ids.ts';
import { clamp, formatInt, nonNegativeInt } from '../../../rules/numbers.ts';
import type { GameSession } from '../../../session/game-session.ts';
import type { MaterialExpedition } from '../expedition-book.ts';
import { huntingGroundState } from '../ground-rules.ts';
import type { HuntingGround } from '../hunting-grounds.ts';
import { preparationCost, type RunChances, successOnGround, withPreparation } from './run-risks.ts';

export interface ExpeditionMaterial {
  materialId: MaterialId;
  name: string;
  rarity: string;
  outfitCost: number;
  reward: number;
  days: number;
}

export interface ExpeditionPreview {
  ok: boolean;
  /** With the preparation. */
  outfitCost: number;
  reward: number;
  fairReward: number;
  days: number;
  quantity: number;
  combatPower: number;
  deathChance: number;
  successChance: number;
  returnChance: number;
  preparationRank: number;
  preparationCost: number;
  /** Why nobody can set out; empty when ok. */
  message: string;
}

export interface ExpeditionOutcome {
  adventurerId: AdventurerId;
  adventurerName: string;
  materialId: MaterialId;
  materialName: string;
  rarity: string;
  quantity: number;
  died: boolean;
  succeeded: boolean;
  rewardPaid: number;
  quality: number;
  message: string;
}

export interface ExpeditionTurn {
  outcomes: ExpeditionOutcome[];
  reincarnations: ReincarnationNote[];
}

/**
 * Goes to the shop's reputation, not to the adventurer's own Fame, which grows by a separate
 * balance value.
 */
const FAME_PER_RETURN = 2;

export const expeditionOperations = {
  getExpeditionMaterials(this: GameSession): ExpeditionMaterial[] {
    // The listed price, reward and days are the plain values for the rarity, for one unit and one
    // companion, without distance or preparation. The preview can therefore ask for more.
    const { outfitCostByRarity, rewardByRarity } = this.materialExpeditionBalance;
    return this.craft.materialManager
      .getAllMaterials()
      .filter(({ MaterialID }) => this.isExpeditionMaterial(MaterialID))
      .map(({ MaterialID, MaterialName, Rarity }) => ({
        materialId: MaterialID,
        name: MaterialName,
        rarity: Rarity,
        outfitCost: outfitCostByRarity[Rarity] ?? 0,
        reward: rewardByRarity[Rarity] ?? 0,
        days: daysForRarity(this, Rarity),
      }))
      .sort(
        (a, b) => (RARITY_TIER[a.rarity] ?? 0) - (RARITY_TIER[b.rarity] ?? 0) || a.outfitCost - b.outfitCost,
      );
  },

  preparedExpeditionChances(
    this: GameSession,
    deathChance: number,
    successChance: number,
    rank: number,
  ): RunChances {
    return withPreparation(
      { deathChance, successChance },
      rank,
      this.materialExpeditionBalance.minDeathChance,
    );
  },

  previewExpedition(
    this: GameSession,
    adventurerId: AdventurerId,
    materialId: MaterialId,
    quantity = 1,
    reward?: number,
    prepared = false,
  ): ExpeditionPreview | null {
    const adventurer = this.craft.questSystem.getAdventurer(adventurerId);
    const material = this.craft.materialManager.getMaterialData(materialId);
    const ground = this.getMaterialGround(materialId);
    // Null means that the adventurer, the material or its ground is unknown. Any other obstacle
    // still gives a full preview, with ok false and the reason in the message.
    if (!adventurer || !material || !ground) return null;

    const rarity = material.Rarity;
    const balance = this.materialExpeditionBalance;
    const units = clamp(nonNegativeInt(quantity), 1, MAX_EXPEDITION_QUANTITY);
    const place = huntingGroundState(ground, this.groundContext());
    // Extra units cost a share of the first one, but companions multiply the whole: with a unit
    // scale of 0.6, 3 units and 2 companions give (1 + 2 × 0.6) × 2 = 4.4 times the base.
    const scale = (1 + (units - 1) * EXPEDITION_UNIT_SCALE) * place.companions;
    const baseOutfit = Math.round((balance.outfitCostByRarity[rarity] ?? 0) * scale);
    const fairReward = Math.round((balance.rewardByRarity[rarity] ?? 0) * scale);
    const rank = prepared ? this.craft.getMasteryBundle().expeditionPreparationLevel : 0;
    // Priced on the fair reward, not on the promised one, so offering less does not make the
    // preparation cheaper.
    const preparation = preparationCost(baseOutfit + fairReward, rank);
    const outfitCost = baseOutfit + preparation;
    // Leaving the reward out means the fair one, while an explicit 0 stays 0 and is refused below.
    const promised = reward === undefined ? fairReward : nonNegativeInt(reward);
    // Grounds up to 5 turns away add nothing; one 9 turns away adds (9 - 5) / 2 = 2 days.
    const distance = Math.max(0, Math.round((ground.travelDays - 5) / 2));
    const chances = chancesNow(this, { adventurerId, materialId, rarity, quantity: units, rank }, ground);

    // The order decides which reason the player sees when several apply. The purse is checked
    // against the outfit alone, since the reward falls due at the return.
    const firstObstacle = (): string => {
      if (prepared && rank === 0) return '追加支度には研鑽の「遠征の備え」が必要。';
      if (!this.isExpeditionMaterial(materialId)) return 'この素材は遠征の対象ではない（通常の依頼で足りる）';
      if (!place.open) return `${ground.name}へは今は入れない — ${place.reason}`;
      const permission = this.canAskAdventurer(adventurerId);
      if (!permission.ok) return `${adventurer.Name} は受けない — ${permission.reason}`;
      if (adventurer.Status !== 'Available') return `${adventurer.Name} は今は出せない`;
      if (this.materialExpeditions.hasActiveFor(adventurerId)) return `${adventurer.Name} は既に遠征中`;
      if (this.getGold() < outfitCost) return `支度金が足りない（${formatInt(outfitCost)}G 必要）`;
      return promised === 0 ? '命を賭す用を無報酬では受けない' : '';
    };
    const message = firstObstacle();
    // Every second extra unit adds a day: 2 units add none, 3 add one, 5 add two. The return
    // chance joins both throws, surviving and finding: with 12 % death and 82 % success it is 88 ×
    // 82 / 100, rounded down to 72.
    return {
      ok: message === '',
      outfitCost,
      reward: promised,
      fairReward,
      days: daysForRarity(this, rarity) + Math.floor((units - 1) / 2) + distance,
      quantity: units,
      combatPower: this.getAdventurerCombatPower(adventurerId),
      ...chances,
      returnChance: Math.floor(((100 - chances.deathChance) * chances.successChance) / 100),
      preparationRank: rank,
      preparationCost: preparation,
      message,
    };
  },

  /** Returns the expedition's number, or -1. */
  postMaterialExpedition(
    this: GameSession,
    adventurerId: AdventurerId,
    materialId: MaterialId,
    quantity = 1,
    reward?: number,
    prepared = false,
  ): number {
    // Judging by the preview keeps the booked terms equal to the shown ones. A refusal comes
    // before any change, so -1 leaves gold, status and book as they were.
    const preview = this.previewExpedition(adventurerId, materialId, quantity, reward, prepared);
    const adventurer = this.craft.questSystem.getAdventurer(adventurerId);
    const material = this.craft.materialManager.getMaterialData(materialId);
    if (!preview?.ok || !adventurer || !material) return -1;
    const today = this.getDay();
    this.craft.adjustPlayerGold(-preview.outfitCost);
    // The status and the entry in the book belong together; settling the run later undoes the
    // status for a survivor.
    this.craft.questSystem.setAdventurerStatus(adventurerId, 'OnQuest');
    return this.materialExpeditions.start({
      adventurerId,
      adventurerName: adventurer.Name,
      materialId,
      materialName: material.MaterialName,
      rarity: material.Rarity,
      quantity: preview.quantity,
      reward: preview.reward,
      outfitCost: preview.outfitCost,
      startDay: today,
      returnDay: today + preview.days,
      preparationRank: preview.preparationRank,
    }).ExpeditionID;
  },

  getActiveExpeditions(this: GameSession): MaterialExpedition[] {
    return this.materialExpeditions.getActive();
  },

  tickExpeditions(this: GameSession): ExpeditionTurn {
    const turn: ExpeditionTurn = { outcomes: [], reincarnations: [] };
    // Runs are settled in turn, not all at once, so one that depletes a ground can lower the
    // chances of the next one due on the same ground.
    for (const expedition of this.materialExpeditions.collectDue(this.getDay())) {
      turn.outcomes.push(settleExpedition(this, expedition, turn.reincarnations));
    }
    return turn;
  },
};

function daysForRarity(session: GameSession, rarity: string): number {
  return session.materialExpeditionBalance.daysByRarity[rarity] ?? 5;
}

/** The chances as they stand now: the preview shows them, and the return is judged by them. */
function chancesNow(
  session: GameSession,
  run: { adventurerId: AdventurerId; materialId: MaterialId; rarity: string; quantity: number; rank: number },
  ground: HuntingGround | null,
): RunChances {
  const { adventurerId, materialId, rarity, quantity, rank } = run;
  const power = session.getAdventurerCombatPower(adventurerId);
  const survival = session.getSwordSurvivalDelta(adventurerId);
  const death = session.expeditionDeathChance(rarity, power, quantity, survival);
  const success = session.expeditionSuccessChance(rarity, power, quantity, adventurerId, materialId);
  // A material without a known ground counts as full yield and no haul bonus, so the chance
  // depends on the run alone.
  const groundYield = ground ? session.getGroundYield(ground.id) : 1;
  const haul = ground?.access?.haulDelta ?? 0;
  // Preparation comes last, on top of the chance that the ground has already changed.
  return session.preparedExpeditionChances(death, successOnGround(success, haul, groundYield), rank);
}

function settleExpedition(
  session: GameSession,
  expedition: MaterialExpedition,
  reincarnations: ReincarnationNote[],
): ExpeditionOutcome {
  const { AdventurerID: adventurerId, MaterialID: materialId, AdventurerName: name } = expedition;
  const { MaterialName: materialName, Rarity: rarity, Quantity: quantity } = expedition;
  const adventurer = session.craft.questSystem.getAdventurer(adventurerId);
  const ground = session.getMaterialGround(materialId);
  const rank = expedition.PreparationRank ?? 0;
  // Taken before the ground is noted as worked, so a run is not judged by the wear it causes
  // itself.
  const chances = chancesNow(session, { adventurerId, materialId, rarity, quantity, rank }, ground);
  const outcome = {
    adventurerId,
    adventurerName: name,
    materialId,
    materialName,
    rarity,
    quantity,
    died: false,
    succeeded: false,
    rewardPaid: 0,
    quality: 0,
  };

  // With a death chance of 12, the throws 0 to 11 kill. The throw is made even if the adventurer's
  // life has already ended on the way, so the dice advance the same in both cases.
  const isKilled = session.rng.nextInt(100) < chances.deathChance;
  const endedOnTheWay = session.getAdventurerEnd(adventurerId);
  if (isKilled || endedOnTheWay) {
    // An end that came from elsewhere is treated as a death too, but does not add to the
    // casualties here.
    if (isKilled) session.craft.addCasualties(1);
    if (adventurer) reincarnations.push(session.reincarnate(adventurer, endedOnTheWay ?? undefined));
    // A death stops here: no search, no wear on blade or ground, no reward. The outfit money was
    // spent at departure.
    return { ...outcome, died: true, message: `${name} は ${materialName} を求めて発ち、還らなかった……。` };
  }
  const succeeded = session.rng.nextInt(100) < chances.successChance;

  // Set before the result is looked at, so a survivor who comes back empty-handed is free again as
  // well.
  session.craft.questSystem.setAdventurerStatus(adventurerId, 'Available');
  // Blade and ground bear the trip whether or not the material was found; the ground is counted as
  // worked only if it can be depleted.
  if (ground) {
    session.wearEquippedBlade(adventurerId, ground.access?.bladeWear ?? 0);
    if (ground.access?.depletion) session.noteGroundWorked(ground.id);
    session.noteErrandGround(adventurerId, 0, ground.id);
  }
  const profile = session.commissionProfile({ adventurerId });
  if (!succeeded || !adventurer || !profile) {
    return { ...outcome, message: `${name} は命からがら生還したが、${materialName} は得られなかった。` };
  }

  const quality = session.commissionDeliveryQualityOf(profile, materialId);
  const stored = session.craft.withMaterialSource('expedition', () =>
    session.craft.materialManager.addMaterial(materialId, quantity, quality),
  );
  // A find that cannot be stored counts as no success: the reward is not paid, and fame and
  // reputation stay as they are.
  if (!stored) {
    return { ...outcome, message: `${name} は素材を持ち帰ったが、倉庫が満杯で受け取れなかった……。` };
  }
  session.story.recordMaterialDelivery(session.getDay(), adventurerId as number);
  // From here on the material is in the store. The booked reward leaves the player's gold, and the
  // same sum is credited to the adventurer's purse.
  session.craft.adjustPlayerGold(-expedition.Reward);
  session.creditPurseOfPerson(0, adventurerId, expedition.Reward);
  adventurer.Fame = (adventurer.Fame ?? 0) + session.lifeBalance.fameGainPerQuestSuccess;
  session.craft.addReputation(FAME_PER_RETURN);
  const growth = session.awardErrandExperience(adventurerId, 'expedition', rarity);
  const message = `${name} が生還し、${materialName}×${quantity}（品質${quality}）を持ち帰った！`;
  return {
    ...outcome,
    succeeded: true,
    rewardPaid: expedition.Reward,
    quality,
    message: growth ? `${message} ${growth}` : message,
  };
}
