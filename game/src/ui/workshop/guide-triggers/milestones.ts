import type { ShopStatusSummary } from '../../../core/session/day/shop-status.ts';
import type { GameSession } from '../../../core/session/game-session.ts';
import type { MilestoneId, MilestoneTrigger } from '../../../guide/milestone-notes.ts';

/** What the guide compares from one action to the next. */
export interface ShopMoment {
  hasTalked: boolean;
  forging: number;
  sales: number;
  swords: number;
  /** A place in the forge is free, and nothing can be forged with what there is. */
  isShort: boolean;
}

export function readMoment(
  game: GameSession,
  { forging, forgeFree, canForgeNow }: ShopStatusSummary,
): ShopMoment {
  return {
    hasTalked: game.conversation.getAcquaintedCount() > 0,
    forging,
    sales: game.statistics.getTotalTransactions(),
    swords: game.craft.craftingSystem.getAllSwords().length,
    isShort: forgeFree > 0 && !canForgeNow,
  };
}

/** What has happened for the first time since. */
export function milestonesBetween(before: ShopMoment, now: ShopMoment): MilestoneId[] {
  const reached: MilestoneId[] = [];
  if (!before.hasTalked && now.hasTalked) reached.push('firstTalk');
  const isUntried = now.swords === 0 && now.sales === 0;
  if (before.forging === 0 && now.forging > 0 && isUntried) reached.push('firstForge');
  if (before.sales === 0 && now.sales > 0) reached.push('firstSale');
  if (!isUntried && now.isShort) reached.push('shortage');
  return reached;
}

/** Adds whom the note is about. */
export function describeMilestone(game: GameSession, id: MilestoneId): MilestoneTrigger {
  if (id === 'firstTalk') {
    const customerId = game.getCounterCustomerId();
    return customerId === null ? { id } : { id, customerId };
  }
  if (id !== 'firstSale') return { id };
  const buyer = game.craft.observationSystem.getAllOwners().at(-1);
  if (!buyer) return { id };
  const { CustomerID, OwnerName } = buyer;
  return { id, name: OwnerName, ...(CustomerID > 0 && { customerId: CustomerID }) };
}
