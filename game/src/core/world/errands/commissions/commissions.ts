import type { MaterialRecord } from '../../../rules/database/records.ts';
import type { AdventurerId, CustomerId, MaterialId, RecipeId } from '../../../rules/ids.ts';
import { nonNegativeInt } from '../../../rules/numbers.ts';
import type { GameSession } from '../../../session/game-session.ts';
import type {
  CommissionChannel,
  CommissionDelivery,
  MaterialCommission,
  MaterialCommissionSystem,
} from '../commission-book.ts';
import { type CommissionProfile, estimateCustomerStrength } from '../runner-profile.ts';
import { acceptanceChance, difficultyOffset, fairReward } from './commission-chances.ts';

export interface CommissionCandidate {
  adventurerId: AdventurerId;
  name: string;
  nickname: string;
  affiliation: string;
  rank: string;
  level: number;
  strength: number;
  affinity: number;
  affinityLabel: string;
  hasActiveCommission: boolean;
  available: boolean;
  appearanceKey: string;
  isUnique: boolean;
  acquainted: boolean;
  hasYourSword: boolean;
}

export interface ShortfallPosting {
  materialName: string;
  adventurerName: string;
  chance: number;
}

export interface ShortfallResult {
  ok: boolean;
  posted: ShortfallPosting[];
  /** Names of materials that nobody can be asked for. */
  unreachable: string[];
  message: string;
}

function getMaterialCommissionSystem(this: GameSession): MaterialCommissionSystem {
  return this.materialCommissions;
}

function getMaterialCommissions(this: GameSession): MaterialCommission[] {
  return this.materialCommissions.getAllCommissions();
}

function getPendingCommissionDeliveries(this: GameSession): CommissionDelivery[] {
  return this.materialCommissions.getPendingDeliveries();
}

function getCommissionableMaterials(this: GameSession): MaterialRecord[] {
  return this.craft.getKnownMaterials();
}

function canCommissionMaterial(this: GameSession, materialId: MaterialId): boolean {
  return this.craft.isMaterialKnown(materialId);
}

function commissionProfile(
  this: GameSession,
  runner: { adventurerId: AdventurerId } | { customerId: CustomerId },
): CommissionProfile | null {
  return 'adventurerId' in runner
    ? adventurerProfile(this, runner.adventurerId)
    : customerProfile(this, runner.customerId);
}

function adventurerProfile(session: GameSession, adventurerId: AdventurerId): CommissionProfile | null {
  const adventurer = session.craft.questSystem.getAdventurer(adventurerId);
  if (!adventurer) return null;
  return {
    name: adventurer.Name,
    level: adventurer.Level,
    power: session.getAdventurerCombatPower(adventurerId),
    affinity: session.requests.getAffinity(adventurerId),
    available: adventurer.Status === 'Available',
    adventurerId,
    customerId: Math.max(0, session.craft.getCustomerIDByAdventurerID(adventurerId)),
  };
}

function customerProfile(session: GameSession, customerId: CustomerId): CommissionProfile | null {
  if (customerId <= 0) return null;
  const nature = session.getCustomerNature(customerId);
  return {
    name: session.customer.getCustomerName(customerId) || '名も知らぬ客',
    ...estimateCustomerStrength(nature, session.customer.getCustomerLevel(customerId)),
    affinity: nature.trust,
    available: !session.isCustomerDeceased(customerId),
    adventurerId: 0,
    customerId,
  };
}

/** The runner behind a customer's number: the adventurer when there is one. */
function commissionProfileFor(this: GameSession, customerId: CustomerId): CommissionProfile | null {
  const adventurerId = this.resolveAdventurerId(customerId);
  return adventurerId > 0 ? this.commissionProfile({ adventurerId }) : this.commissionProfile({ customerId });
}

function getCustomerStrength(
  this: GameSession,
  customerId: CustomerId,
): { level: number; power: number; estimated: boolean } | null {
  const profile = this.commissionProfileFor(customerId);
  return profile && { level: profile.level, power: profile.power, estimated: profile.adventurerId <= 0 };
}

function getCommissionFairReward(this: GameSession, materialId: MaterialId, quantity: number): number {
  const material = this.craft.materialManager.getMaterialData(materialId);
  const { fairRewardMarkup } = this.materialCommissions.getBalance();
  return material ? fairReward(material.BasePrice, quantity, fairRewardMarkup) : 0;
}

function materialDifficultyOffset(this: GameSession, materialId: MaterialId): number {
  const material = this.craft.materialManager.getMaterialData(materialId);
  return material ? difficultyOffset(material) : 0;
}

function commissionChanceFor(
  this: GameSession,
  profile: CommissionProfile | null,
  materialId: MaterialId,
  quantity: number,
  reward: number,
  channel: CommissionChannel,
): number {
  const material = this.craft.materialManager.getMaterialData(materialId);
  if (!profile || !material) return 0;
  const terms = {
    material,
    fairReward: this.getCommissionFairReward(materialId, quantity),
    reward: nonNegativeInt(reward),
    channel,
    familiarity: this.groundFamiliarityOf(profile, materialId)?.familiarity,
  };
  return acceptanceChance(profile, terms, this.materialCommissions.getBalance());
}

function previewCommissionChance(
  this: GameSession,
  adventurerId: AdventurerId,
  materialId: MaterialId,
  quantity: number,
  reward: number,
  channel: CommissionChannel = 'board',
): number {
  const profile = this.commissionProfile({ adventurerId });
  return this.commissionChanceFor(profile, materialId, quantity, reward, channel);
}

function previewCounterChance(
  this: GameSession,
  customerId: CustomerId,
  materialId: MaterialId,
  quantity: number,
  reward: number,
): number {
  const profile = this.commissionProfileFor(customerId);
  return this.commissionChanceFor(profile, materialId, quantity, reward, 'counter');
}

/** Everybody the shop knows, the closest friends first. */
function getCommissionCandidates(this: GameSession): CommissionCandidate[] {
  return this.craft.questSystem
    .getAllAdventurers()
    .filter(({ AdventurerID }) => this.isAdventurerAcquainted(AdventurerID))
    .map((adventurer) => ({
      adventurerId: adventurer.AdventurerID,
      name: adventurer.Name,
      nickname: adventurer.Nickname ?? '',
      affiliation: adventurer.Affiliation ?? '',
      rank: adventurer.Rank,
      level: adventurer.Level,
      strength: adventurer.Strength ?? 0,
      affinity: this.requests.getAffinity(adventurer.AdventurerID),
      affinityLabel: this.requests.getAffinityLabel(adventurer.AdventurerID),
      hasActiveCommission: this.materialCommissions.hasActiveFor(adventurer.AdventurerID),
      available: adventurer.Status === 'Available',
      appearanceKey: adventurer.AppearanceKey ?? '',
      isUnique: adventurer.IsUnique ?? false,
      acquainted: true,
      hasYourSword: adventurer.EquippedSwordID > 0,
    }))
    .sort((a, b) => b.affinity - a.affinity || b.strength - a.strength);
}

/** Returns the commission's number, or -1. Whether the runner delivers is decided turn by turn. */
function postMaterialCommission(
  this: GameSession,
  adventurerId: AdventurerId,
  materialId: MaterialId,
  quantity: number,
  reward: number,
  channel: CommissionChannel = 'board',
): number {
  const adventurer = this.craft.questSystem.getAdventurer(adventurerId);
  const material = this.craft.materialManager.getMaterialData(materialId);
  if (adventurer?.Status !== 'Available' || !material) return -1;
  if (!this.canAskAdventurer(adventurerId).ok || this.materialCommissions.hasActiveFor(adventurerId))
    return -1;
  const units = Math.max(1, nonNegativeInt(quantity));
  const chance = this.previewCommissionChance(adventurerId, materialId, units, reward, channel);
  if (chance === 0) return -1;
  return this.materialCommissions.post({
    adventurerId,
    adventurerName: adventurer.Name,
    materialId,
    materialName: material.MaterialName,
    quantity: units,
    rewardGold: reward,
    acceptanceChance: chance,
    channel,
    postedDay: this.getDay(),
  }).CommissionID;
}

/** Asks around for everything that a recipe still lacks, each friend for one material at most. */
function requestShortfallForLead(this: GameSession, recipeId: RecipeId): ShortfallResult {
  const recipe = this.craft.recipeManager.getRecipe(recipeId);
  if (!recipe) return { ok: false, posted: [], unreachable: [], message: 'その配合が見つからない' };
  const posted: ShortfallPosting[] = [];
  const unreachable: string[] = [];
  for (const { MaterialID, Quantity } of recipe.Materials) {
    const missing = Quantity - this.craft.materialManager.getMaterialQuantity(MaterialID);
    if (missing <= 0) continue;
    const materialName = this.craft.materialManager.getMaterialData(MaterialID)?.MaterialName || '？';
    const taker = this.craft.isMaterialKnown(MaterialID) ? askSomebody(this, MaterialID, missing) : null;
    if (taker) posted.push({ materialName, ...taker });
    else unreachable.push(materialName);
  }
  return { ok: posted.length > 0, posted, unreachable, message: shortfallMessage(posted, unreachable) };
}

/** The friend most likely to accept, else the guild's board. */
function askSomebody(
  session: GameSession,
  materialId: MaterialId,
  quantity: number,
): Omit<ShortfallPosting, 'materialName'> | null {
  const reward = session.getCommissionFairReward(materialId, quantity);
  let best: Omit<ShortfallPosting, 'materialName'> & { adventurerId: AdventurerId } = {
    adventurerId: 0,
    adventurerName: '',
    chance: 0,
  };
  for (const { adventurerId, name, available, hasActiveCommission } of session.getCommissionCandidates()) {
    if (!available || hasActiveCommission) continue;
    const chance = session.previewCommissionChance(adventurerId, materialId, quantity, reward);
    if (chance > best.chance) best = { adventurerId, adventurerName: name, chance };
  }
  const { adventurerId, adventurerName, chance } = best;
  if (chance > 0 && session.postMaterialCommission(adventurerId, materialId, quantity, reward) > 0) {
    return { adventurerName, chance };
  }
  const guild = session.previewGuildCommission(materialId, quantity, reward);
  if (guild.ok && session.postGuildCommission(materialId, quantity, reward) > 0) {
    return { adventurerName: '冒険者ギルド', chance: guild.claimChance };
  }
  return null;
}

function shortfallMessage(posted: readonly ShortfallPosting[], unreachable: readonly string[]): string {
  const missing = unreachable.join('・');
  if (posted.length > 0) {
    const requests = posted.map(
      ({ adventurerName, materialName }) => `${adventurerName}へ「${materialName}」`,
    );
    const rest = missing ? `（${missing}は頼める相手がいない）` : '';
    return `${requests.join('・')}を頼んだ${rest}`;
  }
  return missing
    ? `頼める相手がいない（${missing}）— 顔なじみを増やすか、冒険者ギルドと縁を結ぼう`
    : '足りない素材はない。そのまま炉へ入れられる';
}

/** The runner's promise is forgotten with the errand. A guild posting's fee is gone. */
function removeMaterialCommission(this: GameSession, commissionId: number): boolean {
  const commission = this.materialCommissions.getCommission(commissionId);
  if (!commission) return false;
  this.materialCommissions.remove(commissionId);
  if (commission.CustomerID > 0) {
    this.conversation.settlePromise(commission.CustomerID, {
      subject: commission.MaterialName,
      becomes: null,
    });
  }
  return true;
}

export const commissionOperations = {
  getMaterialCommissionSystem,
  getMaterialCommissions,
  getPendingCommissionDeliveries,
  getCommissionableMaterials,
  canCommissionMaterial,
  commissionProfile,
  commissionProfileFor,
  getCustomerStrength,
  getCommissionFairReward,
  materialDifficultyOffset,
  commissionChanceFor,
  previewCommissionChance,
  previewCounterChance,
  getCommissionCandidates,
  postMaterialCommission,
  requestShortfallForLead,
  removeMaterialCommission,
};
