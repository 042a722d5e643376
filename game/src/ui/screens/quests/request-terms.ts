import { LATE_SKILL_BALANCE } from '../../../core/rules/balance/workshop.ts';
import type { AdventurerRecord, MaterialRecord } from '../../../core/rules/database/records.ts';
import type { AdventurerId, MaterialId } from '../../../core/rules/ids.ts';
import type { GameSession } from '../../../core/session/game-session.ts';
import type { GuildCommissionPreview } from '../../../core/world/errands/commissions/guild-board.ts';
import type { ExpeditionPreview } from '../../../core/world/errands/expeditions/expeditions.ts';
import type { AskPermission } from '../../../core/world/errands/requests/adventurer-requests.ts';
import { ASK_LIMIT, EXPEDITION_ASK_LIMIT } from './limits.ts';

/** What the player has put together so far. */
export interface RequestDraft {
  /** The request goes on the guild's board, where any free member may take it. */
  onBoard: boolean;
  adventurerId: AdventurerId | null;
  materialId: MaterialId;
  /** Something interesting is asked for, and no material by name. */
  isDiscovery: boolean;
  quantity: number;
  /** Set by hand; null stands for the fair one. */
  reward: number | null;
  wantsPreparation: boolean;
}

export const acquaintedAdventurers = (game: GameSession): AdventurerRecord[] =>
  game.craft.questSystem
    .getAllAdventurers()
    .filter(({ AdventurerID }) => game.isAdventurerAcquainted(AdventurerID));

/** What the smith knows by name, the cheapest first. */
export const requestableMaterials = (game: GameSession): MaterialRecord[] =>
  game.getCommissionableMaterials().sort((a, b) => a.BasePrice - b.BasePrice);

const FIRST_MATERIAL = 1;

export function firstDraft(game: GameSession, initialMaterialId: MaterialId | undefined): RequestDraft {
  const materials = requestableMaterials(game);
  const material = materials.find(({ MaterialID }) => MaterialID === initialMaterialId) ?? materials[0];
  const adventurer = acquaintedAdventurers(game)[0] ?? game.craft.questSystem.getAllAdventurers()[0];
  return {
    onBoard: false,
    adventurerId: adventurer?.AdventurerID ?? null,
    materialId: material?.MaterialID ?? FIRST_MATERIAL,
    isDiscovery: false,
    quantity: 2,
    reward: null,
    wantsPreparation: false,
  };
}

export interface Preparation {
  rank: number;
  isChosen: boolean;
  success: number;
  deathRelief: number;
  cost: number;
}

export interface RequestTerms {
  adventurer: AdventurerRecord | null;
  material: MaterialRecord | null;
  isAnyoneKnown: boolean;
  permission: AskPermission;
  quantity: number;
  mostUnits: number;
  fairReward: number;
  reward: number;
  rewardStep: number;
  /** What the carried sword adds to the danger of death, in percentage points. */
  bladeEffect: number;
  risk: { deathChance: number; combatPower: number } | null;
  /** How likely the adventurer agrees, in percent. */
  chance: number;
  /** For materials that nobody fetches without risking their life. */
  expedition: { preview: ExpeditionPreview | null; preparation: Preparation } | null;
  /** For a request that goes on the guild's board. */
  guild: GuildCommissionPreview | null;
}

export function readTerms(game: GameSession, draft: RequestDraft): RequestTerms {
  const { craft } = game;
  const { materialId } = draft;
  const isExpedition = game.isExpeditionMaterial(materialId);
  const isOpenToAll = draft.onBoard && !isExpedition;
  const adventurerId = isOpenToAll ? null : draft.adventurerId;
  const runner = adventurerId ?? 0;
  const mostUnits = isExpedition ? EXPEDITION_ASK_LIMIT : ASK_LIMIT;
  const quantity = Math.min(draft.quantity, mostUnits);
  const fairReward = isExpedition
    ? (game.previewExpedition(runner, materialId, quantity)?.fairReward ?? 0)
    : game.getCommissionFairReward(materialId, quantity);
  const reward = draft.reward ?? fairReward;
  const expedition = isExpedition ? readExpedition(game, draft, quantity, reward) : null;
  return {
    adventurer: craft.questSystem.getAdventurer(runner),
    material: craft.materialManager.getMaterialData(materialId),
    isAnyoneKnown: acquaintedAdventurers(game).length > 0,
    permission: adventurerId === null ? { ok: false, reason: '' } : game.canAskAdventurer(adventurerId),
    quantity,
    mostUnits,
    fairReward,
    reward,
    rewardStep: Math.max(100, Math.round(fairReward / 10)),
    bladeEffect: game.getSwordSurvivalDelta(runner),
    risk: expedition ? expedition.preview : game.getMaterialRunRisk(runner, materialId, quantity),
    chance: game.previewCommissionChance(runner, materialId, quantity, reward),
    expedition,
    guild: isOpenToAll ? game.previewGuildCommission(materialId, quantity, reward) : null,
  };
}

function readExpedition(
  game: GameSession,
  { adventurerId, materialId, wantsPreparation }: RequestDraft,
  quantity: number,
  reward: number,
): NonNullable<RequestTerms['expedition']> {
  const preview = (prepared: boolean) =>
    game.previewExpedition(adventurerId ?? 0, materialId, quantity, reward, prepared);
  const rank = game.craft.getMasteryBundle().expeditionPreparationLevel;
  const isChosen = wantsPreparation && rank > 0;
  return {
    preview: preview(isChosen),
    preparation: {
      rank,
      isChosen,
      success: rank * LATE_SKILL_BALANCE.expeditionSuccessPerRank,
      deathRelief: rank * LATE_SKILL_BALANCE.expeditionDeathReliefPerRank,
      cost: preview(true)?.preparationCost ?? 0,
    },
  };
}

/** Why the request cannot be made, as its button says it; empty when it can. */
export function requestRefusal({
  guild,
  isAnyoneKnown,
  adventurer,
  permission,
  chance,
}: Pick<RequestTerms, 'guild' | 'isAnyoneKnown' | 'adventurer' | 'permission' | 'chance'>): string {
  if (guild) return guild.ok ? '' : guild.reason || '貼れない';
  if (!isAnyoneKnown) return 'まだ誰とも面識がない';
  if (!adventurer) return '相手を選ぶ';
  if (!permission.ok) return '受けてもらえない';
  return chance > 0 ? '' : 'この報酬では誰も受けない';
}

const DISCOVERY_AFFINITY = 15;
export const TOO_LITTLE_TRUST = '信頼度が足りないようだ';

/** Why the adventurer would not look for unknown materials; empty when they would. */
export function discoveryRefusal(game: GameSession, adventurerId: AdventurerId | null): string {
  if (adventurerId === null) return '相手を選ぼう';
  const isClose =
    game.isAdventurerAcquainted(adventurerId) &&
    game.getAdventurerAffinity(adventurerId) >= DISCOVERY_AFFINITY;
  if (!isClose) return TOO_LITTLE_TRUST;
  return game.previewAdventurerDiscovery(adventurerId).reason;
}
