/*
 * Runs forge jobs from start to sword. A start checks recipe or picks, then the free place, and
 * only then lets the charge take its goods; `addJob` stores what the finish will need, including
 * the smith's skill at that moment. Each turn adds to or takes from the job's tend bonus, and when
 * no turns are left `finalizeForge` hands everything to `completeCraft`, wears the forge and frees
 * the place. The jobs live in `forgeJobs`, and refused starts leave their reason in `lastError`.
 */
import type { MaterialId, RecipeId, SwordId } from '../../rules/ids.ts';
import { clamp } from '../../rules/numbers.ts';
import type { CraftingFacade } from '../crafting-facade.ts';
import type { MaterialDemand } from '../materials/material-manager.ts';
import type { ForgeEffort, ForgeJob, ForgeResult, ForgeView } from '../records.ts';
import type { NewCharge } from './charges.ts';

/** Forge level from which the smith can go all out. */
const TENDING_FORGE_LEVEL = 3;
/** Percent: no mastery takes the last slip away. */
const LOWEST_MISHAP_CHANCE = 4;
/**
 * Even the fastest smith needs this many turns.
 */
const SHORTEST_JOB_TURNS = 2;
/** A practised smith needs this share of the turns. The first step that the skill reaches counts. */
const PACE_BY_SKILL = [
  { skill: 60, factor: 0.6 },
  { skill: 40, factor: 0.75 },
] as const;

export const forgeJobOperations = {
  /** The new job's id, or -1 with the reason in `lastError`. */
  startForging(
    this: CraftingFacade,
    recipeId: RecipeId,
    swordIds: readonly SwordId[] = [],
    effort: ForgeEffort = 'steady',
  ): number {
    this.lastError = '';
    const recipe = this.recipeManager.getRecipe(recipeId);
    if (!recipe) return refuse(this, `RecipeID ${recipeId} が見つかりません`);
    // Checked before the charge, because charging takes the materials and a refusal must cost
    // nothing.
    if (!this.canStartForging()) return refuse(this, forgesFull(this));
    const charge = this.chargeWithRecipe(recipe, swordIds);
    // When there is no charge, the reason has already been left in `lastError`.
    return charge ? addJob(this, charge, effort) : -1;
  },

  /** The new job's id, or -1 with the reason in `lastError`. */
  startForgingFromMaterials(
    this: CraftingFacade,
    picks: readonly MaterialDemand[],
    swordIds: readonly SwordId[] = [],
    mainMaterialId?: MaterialId,
    effort: ForgeEffort = 'steady',
  ): number {
    this.lastError = '';
    const chosen = this.chosenPicks(picks);
    // An empty choice is reported ahead of a full forge.
    if (chosen.length === 0) return refuse(this, '素材が選ばれていません');
    if (!this.canStartForging()) return refuse(this, forgesFull(this));
    const charge = this.chargeWithMaterials(chosen, swordIds, mainMaterialId);
    return charge ? addJob(this, charge, effort) : -1;
  },

  // Works turn by turn and, within a turn, job by job in the order they were started. A job that
  // finishes wears the forge at once, so one finishing later in the same turn already meets the
  // lower condition.
  tickForging(this: CraftingFacade, turns = 1): ForgeResult[] {
    const finished: ForgeResult[] = [];
    for (let turn = 0; turn < turns; turn += 1) {
      // Walks over a copy, since `finalizeForge` deletes from the map. The next turn takes a fresh
      // copy and so leaves finished jobs out.
      for (const job of [...this.forgeJobs.values()]) {
        workForgeDay(this, job);
        if (job.remainingDays <= 0) finished.push(finalizeForge(this, job));
      }
    }
    return finished;
  },

  /** Works all turns that are left at once, each with its own risk of a slip. */
  finishForgeWithMagicStone(this: CraftingFacade, jobId: number): ForgeResult | null {
    this.lastError = '';
    const job = this.forgeJobs.get(jobId);
    // The order of the two checks matters: `consume` is reached only when the job exists, so a
    // wrong id spends no stone.
    if (!job || !this.magicStones.consume()) {
      this.lastError = job ? '魔石を持っていない' : '製作中の剣が見つからない';
      return null;
    }
    while (job.remainingDays > 0) workForgeDay(this, job);
    return finalizeForge(this, job);
  },

  /** With `refund` the materials return to the store, however full it is. Melted swords are gone. */
  cancelForging(this: CraftingFacade, jobId: number, refund = false): boolean {
    const job = this.forgeJobs.get(jobId);
    if (!job) return false;
    this.forgeJobs.delete(jobId);
    if (refund) {
      // Prefers the stacks as they were taken, so that units return at their own quality; a job
      // that carries none falls back on its material list.
      for (const { MaterialID, Quantity, Quality } of job.takenStacks ?? job.materialQualities) {
        this.materialManager.returnMaterial(MaterialID, Quantity, Quality);
      }
    }
    return true;
  },

  getActiveForges(this: CraftingFacade): ForgeView[] {
    return [...this.forgeJobs.values()].map((job) => viewOf(this, job));
  },

  getForgeJob(this: CraftingFacade, jobId: number): ForgeView | null {
    const job = this.forgeJobs.get(jobId);
    return job ? viewOf(this, job) : null;
  },

  getActiveForgeCount(this: CraftingFacade): number {
    return this.forgeJobs.size;
  },

  canStartForging(this: CraftingFacade): boolean {
    return this.forgeJobs.size < this.getMaxConcurrentForges();
  },

  getMaxConcurrentForges(this: CraftingFacade): number {
    return this.maxConcurrentForges + this.mastery.forgeSlotBonus;
  },

  /** Forges that cost upkeep: one for each level, though a level gives more than one job. */
  getForgeUpkeepCount(this: CraftingFacade): number {
    // Before the facilities are set up there is no level to count, so the base number of places is
    // used. Places from mastery cost upkeep in both cases.
    const forges = this.facilities.isInitialized()
      ? Math.max(1, this.facilities.getLevel('forge'))
      : this.maxConcurrentForges;
    return forges + this.mastery.forgeSlotBonus;
  },

  /** Turns that a job of this recipe would take now; -1 for a recipe that is not in the book. */
  getPlannedForgeDays(this: CraftingFacade, recipeId: RecipeId): number {
    const recipe = this.recipeManager.getRecipe(recipeId);
    return recipe ? this.calculateForgeDays(recipe.CraftingDifficulty) : -1;
  },

  calculateForgeDays(this: CraftingFacade, difficulty: number): number {
    const turns = Math.max(1, this.forgeDaysForDifficulty(difficulty));
    // The steps must stay sorted from the highest skill down, as `find` stops at the first match.
    // Skill 60 also reaches 40 and would get 0.75 instead of 0.6 if that came first. Below 40 the
    // pace is 1.
    const pace = PACE_BY_SKILL.find(({ skill }) => this.playerCraftingSkill >= skill)?.factor ?? 1;
    return Math.max(SHORTEST_JOB_TURNS, Math.ceil(turns * pace));
  },

  isForgeTendingUnlocked(this: CraftingFacade): boolean {
    return this.facilities.getLevel('forge') >= TENDING_FORGE_LEVEL;
  },

  /** The effort that a job really gets. */
  resolveEffort(this: CraftingFacade, wanted: ForgeEffort): ForgeEffort {
    return this.isForgeTendingUnlocked() ? wanted : 'steady';
  },

  /** Percent for each turn of all-out work. */
  getForgeMishapChance(this: CraftingFacade, skill?: number): number {
    // Without an argument it answers for the smith as he is now; a running job passes the skill it
    // was started with.
    skill ??= this.playerCraftingSkill;
    const { hardMishapBasePercent, hardMishapSkillRelief } = this.forgeTendBalance;
    const chance = hardMishapBasePercent - skill * hardMishapSkillRelief - this.mastery.hardMishapRelief;
    // Rounded up to whole percent, because it is compared with a whole roll: 31.2 becomes 32, so
    // the rolls 0 to 31 slip.
    return Math.min(100, Math.ceil(Math.max(LOWEST_MISHAP_CHANCE, chance)));
  },
};

function refuse(workshop: CraftingFacade, reason: string): -1 {
  workshop.lastError = reason;
  return -1;
}

/**
 * Names the limit with the places from mastery included, the same number that `canStartForging`
 * compares with.
 */
function forgesFull(workshop: CraftingFacade): string {
  return `これ以上同時に鍛冶できません（上限${workshop.getMaxConcurrentForges()}）`;
}

function addJob(workshop: CraftingFacade, charge: NewCharge, effort: ForgeEffort): number {
  const { design, combination } = charge;
  const turns = workshop.calculateForgeDays(design.CraftingDifficulty);
  // Design, skill and effort are fixed here, so training or a better forge during the work does
  // not change a running job. Only the turns left, the bonus and the slips move on.
  const job: ForgeJob = {
    jobId: workshop.nextForgeJobId,
    recipeId: design.RecipeID,
    swordName: design.SwordName,
    category: design.Category,
    rarity: design.Rarity,
    baseQuality: design.BaseQuality,
    basePrice: design.BasePrice,
    totalDays: turns,
    remainingDays: turns,
    startedDay: workshop.currentDay,
    materialQualities: charge.materialQualities,
    takenStacks: charge.takenStacks,
    skillAtStart: workshop.playerCraftingSkill,
    swordMaterials: charge.swordMaterials,
    craftingDifficulty: design.CraftingDifficulty,
    skillRequirement: design.SkillRequirement,
    effort: workshop.resolveEffort(effort),
    tendBonus: 0,
    mishaps: 0,
  };
  // Lays the combination's fields directly on the job; `finalizeForge` gathers them again from
  // there.
  if (combination) Object.assign(job, combination, { fromCombination: true });
  if (design.AppearanceKey) job.appearanceKey = design.AppearanceKey;
  workshop.forgeJobs.set(job.jobId, job);
  // Moves on only after a job was stored, so refused starts leave no gaps in the ids.
  workshop.nextForgeJobId += 1;
  return job.jobId;
}

/** One turn at the anvil. Steady work throws no dice. */
function workForgeDay(workshop: CraftingFacade, job: ForgeJob): void {
  const balance = workshop.forgeTendBalance;
  const skill = job.skillAtStart;
  // The steady gain is the starting point, and all-out work replaces it below with either a loss
  // or the larger formula's result; the two are not added up.
  let gain = balance.steadyBase + Math.round(skill / balance.steadySkillDivisor);
  if (job.effort === 'allout') {
    const roll = workshop.rng.nextInt(100);
    // With a chance of 32, a roll of 31 slips and a roll of 32 does not.
    if (roll < workshop.getForgeMishapChance(skill)) {
      gain = -balance.hardMishapPenalty;
      job.mishaps += 1;
    } else {
      gain = balance.hardBase + Math.round(skill / balance.hardSkillDivisor);
    }
  }
  // Cut after each turn, not at the end: at an upper bound of 22 a further good turn is lost, and
  // a slip of 3 then leads to 19.
  job.tendBonus = clamp(job.tendBonus + gain, balance.minTendBonus, balance.maxTendBonus);
  job.remainingDays -= 1;
}

/** The blade suffers from the forge as it was; the wear of this job counts from the next one on. */
function finalizeForge(workshop: CraftingFacade, job: ForgeJob): ForgeResult {
  const { jobId, recipeId, swordName, effort, mishaps } = job;
  const { signature, isVariation = false, mainMaterialId } = job;
  // Must run before `wearForge`, which would otherwise lower the condition that the penalty is
  // read from. Bonus and penalty go in as one sum: 2 from tending and -20 from a dead forge make
  // -18. Without a signature there is no combination, so a plain recipe job enters no discovery.
  const swordId = workshop.completeCraft(
    {
      design: {
        RecipeID: recipeId,
        SwordName: swordName,
        BaseQuality: job.baseQuality,
        BasePrice: job.basePrice,
        Category: job.category,
        Rarity: job.rarity,
        SkillRequirement: job.skillRequirement,
        CraftingDifficulty: job.craftingDifficulty,
        AppearanceKey: job.appearanceKey,
      },
      materialQualities: job.materialQualities,
      swordMaterials: job.swordMaterials,
      combination: signature ? { signature, isVariation, mainMaterialId } : undefined,
    },
    job.skillAtStart,
    job.tendBonus + workshop.getForgeConditionQualityPenalty(),
  );
  workshop.wearForge(job.craftingDifficulty, effort);
  workshop.forgeJobs.delete(jobId);
  // Read back from the sword, because mutation, bonuses and limits have been applied since the job
  // was stored.
  const quality = workshop.craftingSystem.getSword(swordId)?.Quality ?? 0;
  return { jobId, swordId, recipeId, swordName, quality, effort, mishaps };
}

function viewOf(workshop: CraftingFacade, job: ForgeJob): ForgeView {
  // A job without the variation mark counts as no variation. It is shown as revealed only if its
  // recipe is unlocked, and a variation never is. A job of 0 turns shows full progress instead of
  // dividing by zero.
  const { totalDays, remainingDays, isVariation = false } = job;
  return {
    JobID: job.jobId,
    RecipeID: job.recipeId,
    SwordName: job.swordName,
    TotalDays: totalDays,
    RemainingDays: Math.max(0, remainingDays),
    StartedDay: job.startedDay,
    Progress: totalDays > 0 ? clamp((totalDays - remainingDays) / totalDays, 0, 1) : 1,
    TendBonus: job.tendBonus,
    Effort: job.effort,
    Mishaps: job.mishaps,
    Revealed: !isVariation && workshop.recipeManager.isUnlocked(job.recipeId),
    IsVariation: isVariation,
    Category: job.category,
  };
}
