/*
 * Reforges a sword for gold, at the risk of a slip that lowers its quality, and can use up a
 * second sword to graft one of its skills. Preview and reforge both start from planReforge, which
 * returns either a plan or the text of a refusal, and both use the same helpers for chance and
 * quality. The reforge makes its last checks before it takes gold, then changes the sword in place
 * and has it appraised again. The list methods offer swords that pass the same material check.
 */
import type { SwordId } from '../../rules/ids.ts';
import { clamp, formatInt } from '../../rules/numbers.ts';
import type { CraftingFacade } from '../crafting-facade.ts';
import type { Sword } from '../swords/sword.ts';

/** Percent: even the best smith slips now and then. */
const LOWEST_MISHAP_PERCENT = 3;

/**
 * The reason is empty when ok is true. If the plan is refused, the figures are 0 apart from
 * maxQuality; if just the gold is short, they are all filled in.
 */
export interface ReforgePreview {
  ok: boolean;
  reason: string;
  cost: number;
  quality: number;
  qualityOnSuccess: number;
  qualityOnMishap: number;
  mishapPercent: number;
  maxQuality: number;
  reforgeCount: number;
  catalystSkills: string[];
  bonusErosionBefore: number;
  bonusErosionAfter: number;
}

export interface ReforgeOptions {
  /** A second sword that gives its soul and is gone. */
  catalystSwordId?: SwordId;
  /** The catalyst's first skill when none is named. */
  graftSkill?: string;
}

/**
 * A mishap still has ok true, because the reforge took place and was paid for. A refusal has ok
 * false, with the reason in message.
 */
export interface ReforgeResult {
  ok: boolean;
  swordId: SwordId;
  quality: number;
  reforgeCount: number;
  cost: number;
  graftedSkill: string;
  mishap: boolean;
  appraisedValue: number;
  becameLegend: boolean;
  message: string;
}

export interface ReforgeCatalyst {
  swordId: SwordId;
  name: string;
  skills: string[];
}

interface ReforgePlan {
  sword: Sword;
  catalyst: Sword | null;
  catalystSkills: string[];
  cost: number;
}

export const reforgingOperations = {
  getReforgeCost(this: CraftingFacade, swordId: SwordId, catalystSwordId = 0): number {
    const sword = this.craftingSystem.getSword(swordId);
    if (!sword) return 0;
    const { minCost, costRatio, catalystCostRatio } = this.reforgeBalance;
    const catalyst = this.craftingSystem.getSword(catalystSwordId);
    const catalystCost = catalyst ? Math.round(worthOf(catalyst) * catalystCostRatio) : 0;
    // The minimum holds for the sword's share alone, and the catalyst's share comes on top: 9000
    // for a sword worth 10000 and 3000 for a catalyst worth 20000 make 12000.
    return Math.max(minCost, Math.round(worthOf(sword) * costRatio)) + catalystCost;
  },

  reforgeMishapPercent(this: CraftingFacade): number {
    const { mishapBasePercent, mishapSkillRelief } = this.reforgeBalance;
    const chance = mishapBasePercent - (this.playerCraftingSkill / 10) * mishapSkillRelief;
    // Skill lowers the chance, but the clamp keeps it between the lowest percent and the base.
    return clamp(Math.round(chance), LOWEST_MISHAP_PERCENT, mishapBasePercent);
  },

  reforgeQualityGain(this: CraftingFacade): number {
    const { qualityGainBase, qualityGainSkillDivisor } = this.reforgeBalance;
    return Math.round(qualityGainBase + this.playerCraftingSkill / qualityGainSkillDivisor);
  },

  previewReforge(this: CraftingFacade, swordId: SwordId, catalystSwordId = 0): ReforgePreview {
    const { maxQuality } = this.reforgeBalance;
    const plan = planReforge(this, swordId, catalystSwordId);
    if (typeof plan === 'string') {
      return {
        ok: false,
        reason: plan,
        cost: 0,
        quality: 0,
        qualityOnSuccess: 0,
        qualityOnMishap: 0,
        mishapPercent: 0,
        maxQuality,
        reforgeCount: 0,
        catalystSkills: [],
        bonusErosionBefore: 0,
        bonusErosionAfter: 0,
      };
    }
    const { sword, catalystSkills, cost } = plan;
    const ok = this.playerGold >= cost;
    return {
      ok,
      reason: ok ? '' : `資金が足りません（${formatInt(cost)}G 必要）`,
      cost,
      quality: sword.Quality,
      qualityOnSuccess: qualityOnSuccess(this, sword.Quality),
      qualityOnMishap: qualityOnMishap(this, sword.Quality),
      mishapPercent: this.reforgeMishapPercent(),
      maxQuality,
      reforgeCount: sword.ReforgeCount ?? 0,
      catalystSkills,
      bonusErosionBefore: sword.BonusErosion,
      bonusErosionAfter: purifiedBonusErosion(this, sword.BonusErosion),
    };
  },

  /** Paid before the dice are thrown. A slip is an outcome, and counts as a reforge too. */
  reforgeSword(
    this: CraftingFacade,
    swordId: SwordId,
    { catalystSwordId = 0, graftSkill = '' }: ReforgeOptions = {},
  ): ReforgeResult {
    // Clears what an earlier refusal left, so that a success does not end with an old error.
    this.lastError = '';
    const plan = planReforge(this, swordId, catalystSwordId);
    if (typeof plan === 'string') return refuse(this, swordId, plan);
    const { sword, catalyst, catalystSkills, cost } = plan;
    // Without a catalyst a named skill is ignored. The preview takes no skill name, so this check
    // is made here alone.
    if (catalyst && graftSkill && !catalystSkills.includes(graftSkill)) {
      return refuse(this, swordId, `触媒はスキル「${graftSkill}」を宿していません`);
    }
    if (this.playerGold < cost) return refuse(this, swordId, `資金が足りません（${cost}G 必要）`);

    this.adjustPlayerGold(-cost);
    // planReforge refuses a catalyst without skills, so a first skill exists here.
    const graftedSkill = catalyst ? graftSkill || catalystSkills[0]! : '';
    // Must be read before the appraisal is deleted below, or the sword's own unique skill would be
    // lost.
    const ownSkill = sword.AppraisalResult?.UniqueSkill ?? '';
    // The set drops duplicates and keeps the order of insertion: graft, inherited skills, own
    // skill. Empty names are filtered out next.
    const skills = new Set([graftedSkill, ...sword.InheritedSkills, ownSkill]);
    sword.InheritedSkills = [...skills].filter((skill) => skill !== '');
    if (catalyst) {
      this.craftingSystem.markAsSold(catalystSwordId);
      note(this, sword, `「${catalyst.SwordName}」を捧げ、「${graftedSkill}」の魂を宿した`);
    }
    const roll = this.rng.nextIntBetween(0, 100);
    // At 18 percent a roll of 17 slips and a roll of 18 succeeds.
    const mishap = roll < this.reforgeMishapPercent();
    sword.Quality = mishap ? qualityOnMishap(this, sword.Quality) : qualityOnSuccess(this, sword.Quality);
    if (mishap) note(this, sword, '打ち直しに失敗し、刃に疵が残った……');
    const reforgeCount = (sword.ReforgeCount ?? 0) + 1;
    sword.ReforgeCount = reforgeCount;
    // Rises after a slip as well, just like the reforge count.
    sword.InheritanceCount += 1;
    note(this, sword, `打ち直された（${reforgeCount}度目・品質${sword.Quality}）`);
    purifyByChurch(this, sword);

    // The old appraisal describes the blade as it was, so it is dropped before a new one is made
    // from the changed quality and skills.
    sword.Appraised = false;
    delete sword.AppraisalResult;
    const appraisal = this.appraiseSword(swordId, { birth: true });
    const graft = graftedSkill ? `「${graftedSkill}」を宿し、` : '';
    const quality = sword.Quality;
    return {
      ok: true,
      swordId,
      quality,
      reforgeCount,
      cost,
      graftedSkill,
      mishap,
      appraisedValue: appraisal?.AppraisedValue ?? 0,
      becameLegend: this.isLegendarySword(swordId),
      message: mishap
        ? `打ち直しに失敗——${graft}品質は${quality}へ落ちた（${formatInt(cost)}G）`
        : `${graft}品質${quality}へ鍛え直した（${formatInt(cost)}G）`,
    };
  },

  /** Swords that nothing keeps from the fire. */
  getReforgeableSwords(this: CraftingFacade): SwordId[] {
    // Leaves out swords that the material check refuses, such as those on display or set aside.
    // Swords not yet appraised can still be in the list.
    return this.craftingSystem
      .getSwordsInStock()
      .map((sword) => sword.SwordID)
      .filter((swordId) => this.getSwordMaterialRefusal([swordId]) === '');
  },

  // Adds the test for an appraisal, since planReforge refuses a target without one.
  getReforgeTargets(this: CraftingFacade): Sword[] {
    return this.getReforgeableSwords()
      .map((swordId) => this.craftingSystem.getSword(swordId)!)
      .filter((sword) => sword.Appraised);
  },

  // Offers the other free swords that have at least one skill, in line with the catalyst checks in
  // planReforge.
  getReforgeCatalysts(this: CraftingFacade, swordId: SwordId): ReforgeCatalyst[] {
    return this.getReforgeableSwords()
      .filter((id) => id !== swordId)
      .map((id) => {
        const sword = this.craftingSystem.getSword(id)!;
        return { swordId: id, name: sword.SwordName, skills: this.getSwordSkills(sword) };
      })
      .filter(({ skills }) => skills.length > 0);
  },
};

/** What the reforge would be, or why it cannot be. Gold is checked last, by the callers. */
function planReforge(workshop: CraftingFacade, swordId: SwordId, catalystId = 0): ReforgePlan | string {
  const { craftingSystem } = workshop;
  const sword = craftingSystem.getSword(swordId);
  if (!sword) return `SwordID ${swordId} が見つかりません`;
  if (sword.Status !== 'InStock') return '打ち直せるのは在庫中（未装備・未売却）の魔剣のみ';
  const refusal = workshop.getSwordMaterialRefusal([swordId]);
  if (refusal) return refusal;
  if (!sword.Appraised) return '未鑑定の魔剣は打ち直せません（先に鑑定を）';
  const cost = workshop.getReforgeCost(swordId, catalystId);
  // An id of 0 or less means that no catalyst was chosen, which is no error.
  if (catalystId <= 0) return { sword, catalyst: null, catalystSkills: [], cost };

  if (catalystId === swordId) return '同じ剣を触媒にはできません';
  const catalyst = craftingSystem.getSword(catalystId);
  // An unknown catalyst gets the same answer as one that is no longer in stock.
  if (catalyst?.Status !== 'InStock') return '触媒にできるのは在庫中の魔剣のみ';
  const catalystRefusal = workshop.getSwordMaterialRefusal([catalystId]);
  if (catalystRefusal) return catalystRefusal;
  const catalystSkills = workshop.getSwordSkills(catalyst);
  if (catalystSkills.length === 0) return '触媒にはユニークスキルを宿した剣が必要です';
  return { sword, catalyst, catalystSkills, cost };
}

function worthOf(sword: Sword): number {
  // Without an appraisal the final price stands in as the value.
  return sword.AppraisalResult?.AppraisedValue ?? sword.FinalPrice;
}

function qualityOnSuccess(workshop: CraftingFacade, quality: number): number {
  // With a gain of 6 and a limit of 200, quality 198 becomes 200, not 204.
  return Math.min(workshop.reforgeBalance.maxQuality, quality + workshop.reforgeQualityGain());
}

function qualityOnMishap(workshop: CraftingFacade, quality: number): number {
  // Never falls below 1: with a penalty of 5, quality 3 becomes 1.
  return Math.max(1, quality - workshop.reforgeBalance.mishapQualityPenalty);
}

function purifiedBonusErosion(workshop: CraftingFacade, erosion: number): number {
  return Math.max(0, erosion - workshop.getChurchPurification());
}

/** The church's friends have the curse washed off with every reforge. */
function purifyByChurch(workshop: CraftingFacade, sword: Sword): void {
  const before = sword.BonusErosion;
  // Leaves early when there is nothing to wash off or the church gives no help, so the chronicle
  // gets no entry without effect.
  if (before <= 0 || workshop.getChurchPurification() <= 0) return;
  sword.BonusErosion = purifiedBonusErosion(workshop, before);
  note(workshop, sword, `教会の手で清められた（呪いの追加浸食 ${before} → ${sword.BonusErosion}）`);
}

function note(workshop: CraftingFacade, sword: Sword, text: string): void {
  const entry = { Day: workshop.currentDay, Type: 'Reforged', Text: text } as const;
  workshop.craftingSystem.addChronicle(sword.SwordID, entry);
}

/**
 * Records the reason for getLastError and returns it as the message. reforgeSword calls this
 * before it takes payment, so the cost of 0 is true.
 */
function refuse(workshop: CraftingFacade, swordId: SwordId, reason: string): ReforgeResult {
  workshop.lastError = reason;
  return {
    ok: false,
    swordId,
    quality: 0,
    reforgeCount: 0,
    cost: 0,
    graftedSkill: '',
    mishap: false,
    appraisedValue: 0,
    becameLegend: false,
    message: reason,
  };
}
