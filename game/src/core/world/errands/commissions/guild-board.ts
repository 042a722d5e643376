import { type GuildBoardTier, guildBoardTierFor } from '../../../rules/balance/errands.ts';
import { ADVENTURERS_GUILD } from '../../../rules/balance/factions.ts';
import type { AdventurerRecord } from '../../../rules/database/records.ts';
import type { MaterialId } from '../../../rules/ids.ts';
import { clamp, nonNegativeInt } from '../../../rules/numbers.ts';
import type { GameSession } from '../../../session/game-session.ts';

const CLAIMS_KEPT = 100;

export interface GuildBoardStatus {
  unlocked: boolean;
  standing: number;
  tierLabel: string;
  brokerageRate: number;
  posted: number;
  maxPostings: number;
  claimChance: number;
  standingBoard: boolean;
  note: string;
}

export interface GuildCommissionPreview {
  ok: boolean;
  brokerage: number;
  fairReward: number;
  claimChance: number;
  /** How many adventurers could take the posting now. */
  claimants: number;
  reason: string;
}

export const guildBoardOperations = {
  getGuildBoardTier(this: GameSession): Readonly<GuildBoardTier> | null {
    return guildBoardTierFor(this.craft.getFactionStanding(ADVENTURERS_GUILD)) ?? null;
  },

  isCommissionBoardUnlocked(this: GameSession): boolean {
    return this.getGuildBoardTier() !== null;
  },

  getGuildBrokerage(this: GameSession, reward: number): number {
    const tier = this.getGuildBoardTier();
    const share = tier ? Math.round(nonNegativeInt(reward) * tier.brokerageRate) : 0;
    return tier ? Math.max(this.guildBoardBalance.minBrokerage, share) : 0;
  },

  /** Less than half the fair reward is never claimed; generosity helps up to a point. */
  guildClaimChance(
    this: GameSession,
    tier: Readonly<GuildBoardTier>,
    materialId: MaterialId,
    quantity: number,
    reward: number,
  ): number {
    const ratio = nonNegativeInt(reward) / this.getCommissionFairReward(materialId, quantity);
    if (!Number.isFinite(ratio) || ratio < 0.5) return 0;
    const { generosityPerPercent, maxGenerosityBonus } = this.guildBoardBalance;
    const generosity = Math.round(((ratio - 1) * 100) / generosityPerPercent);
    const bonus = clamp(generosity, -tier.claimChancePercent, maxGenerosityBonus);
    return clamp(tier.claimChancePercent + bonus, 0, 90);
  },

  /** Members of the guild who are free and have heard of the shop. */
  guildBoardClaimants(this: GameSession): AdventurerRecord[] {
    const reach = this.getAdventurerReachMaxFame();
    return this.craft.questSystem
      .getAllAdventurers()
      .filter(
        ({ AdventurerID, Affiliation, Status, Fame = 0 }) =>
          Affiliation === ADVENTURERS_GUILD &&
          Status === 'Available' &&
          !this.isAdventurerBusyWithCase(AdventurerID) &&
          !this.materialCommissions.hasActiveFor(AdventurerID) &&
          (Fame <= reach || this.isAdventurerAcquainted(AdventurerID)),
      );
  },

  getGuildBoardStatus(this: GameSession): GuildBoardStatus {
    const tier = this.getGuildBoardTier();
    const standing = this.craft.getFactionStanding(ADVENTURERS_GUILD);
    const posted = this.materialCommissions.countBoardPostings();
    if (!tier) {
      return {
        unlocked: false,
        standing,
        tierLabel: '',
        brokerageRate: 0,
        posted,
        maxPostings: 0,
        claimChance: 0,
        standingBoard: false,
        note: '冒険者ギルドとまだ縁がない — まずはギルドの者と取り引きすること',
      };
    }
    return {
      unlocked: true,
      standing,
      tierLabel: tier.label,
      brokerageRate: tier.brokerageRate,
      posted,
      maxPostings: tier.maxPostings,
      claimChance: tier.claimChancePercent,
      standingBoard: tier.standing,
      note: tier.standing
        ? '常設 — 剥がすまで、何人でも取りに来る'
        : '貼った紙を取るのは、冒険者ギルドの者だけ',
    };
  },

  previewGuildCommission(
    this: GameSession,
    materialId: MaterialId,
    quantity: number,
    reward: number,
  ): GuildCommissionPreview {
    const tier = this.getGuildBoardTier();
    const brokerage = this.getGuildBrokerage(reward);
    const fairReward = this.getCommissionFairReward(materialId, quantity);
    const claimants = this.guildBoardClaimants().length;
    const refuse = (reason: string) => ({
      ok: false,
      brokerage,
      fairReward,
      claimChance: 0,
      claimants,
      reason,
    });
    if (!tier) return refuse('冒険者ギルドとまだ縁がない');
    if (this.materialCommissions.countBoardPostings() >= tier.maxPostings) {
      return refuse('板の枠がもう空いていない');
    }
    if (!this.craft.isMaterialKnown(materialId)) return refuse('名を知らない素材は頼めない');
    if (this.getGold() < brokerage) return refuse('取次料が払えない');
    const claimChance = this.guildClaimChance(tier, materialId, quantity, reward);
    if (claimChance === 0) return refuse('この報酬では誰も取らない');
    const reason = claimants > 0 ? '' : 'いま手の空いているギルドの者がいない';
    return { ok: claimants > 0, brokerage, fairReward, claimChance, claimants, reason };
  },

  /** Returns the commission's number, or -1. The fee is paid at once and never comes back. */
  postGuildCommission(this: GameSession, materialId: MaterialId, quantity: number, reward: number): number {
    const preview = this.previewGuildCommission(materialId, quantity, reward);
    const material = this.craft.materialManager.getMaterialData(materialId);
    if (!preview.ok || !material) return -1;
    this.craft.adjustPlayerGold(-preview.brokerage);
    return this.materialCommissions.post({
      adventurerId: 0,
      adventurerName: '',
      materialId,
      materialName: material.MaterialName,
      quantity,
      rewardGold: reward,
      acceptanceChance: preview.claimChance,
      channel: 'board',
      postedDay: this.getDay(),
      guild: true,
      brokerage: preview.brokerage,
    }).CommissionID;
  },

  /** Guild members look at the board; the most experienced one who is free takes a posting. */
  tickGuildBoard(this: GameSession): void {
    const tier = this.getGuildBoardTier();
    if (!tier) return;
    const today = this.getDay();
    for (const posting of this.materialCommissions.getUnclaimed()) {
      const { CommissionID, MaterialID, MaterialName, Quantity, RewardGold } = posting;
      if (today - posting.LastActivityDay < this.guildBoardBalance.minDaysBeforeClaim) continue;
      const chance = this.guildClaimChance(tier, MaterialID, Quantity, RewardGold);
      if (chance === 0) continue;
      if (this.requestRng.nextInt(100) >= chance) continue;
      const [claimant] = this.guildBoardClaimants().sort((a, b) => b.Level - a.Level);
      if (!claimant) continue;
      this.materialCommissions.claim(CommissionID, claimant.AdventurerID, claimant.Name, today);
      const claim = { adventurerName: claimant.Name, materialName: MaterialName };
      // The game never asks for them, so the oldest have to go by themselves.
      this.guildBoardClaims = [...this.guildBoardClaims, claim].slice(-CLAIMS_KEPT);
    }
  },
};
