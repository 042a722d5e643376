import type { SwordId } from '../../rules/ids.ts';
import type { Rng } from '../../rules/random.ts';
import type { CraftingFacade } from '../crafting-facade.ts';
import type { CustomerBehavior } from '../records.ts';

export interface DisplayView {
  slotId: number;
  swordId: SwordId;
  viewed: boolean;
  interested: boolean;
  quality: number;
}

const NORMAL_BEHAVIOR: Readonly<CustomerBehavior> = {
  BehaviorType: 'Normal',
  ViewProbability: 50,
  MoveSpeed: 1,
  MinSlots: 2,
  MaxSlots: 4,
  InterestThreshold: 60,
};

const BEHAVIOR_PRESETS: readonly Readonly<CustomerBehavior>[] = [
  {
    BehaviorType: 'Curious',
    ViewProbability: 80,
    MoveSpeed: 0.7,
    MinSlots: 3,
    MaxSlots: 5,
    InterestThreshold: 50,
  },
  {
    BehaviorType: 'Quick',
    ViewProbability: 30,
    MoveSpeed: 1.5,
    MinSlots: 1,
    MaxSlots: 2,
    InterestThreshold: 70,
  },
  {
    BehaviorType: 'Targeted',
    ViewProbability: 60,
    MoveSpeed: 1.2,
    MinSlots: 2,
    MaxSlots: 3,
    InterestThreshold: 75,
  },
  {
    BehaviorType: 'VIP',
    ViewProbability: 100,
    MoveSpeed: 0.8,
    MinSlots: 4,
    MaxSlots: 5,
    InterestThreshold: 40,
  },
];

export const offeredBrowsing = {
  applyBehaviorPreset(this: CraftingFacade, type: string): CustomerBehavior {
    const preset = BEHAVIOR_PRESETS.find((behavior) => behavior.BehaviorType === type) ?? NORMAL_BEHAVIOR;
    this.currentBehavior = { ...preset };
    return this.currentBehavior;
  },

  getCustomerBehavior(this: CraftingFacade): CustomerBehavior {
    return this.currentBehavior ?? this.applyBehaviorPreset('Normal');
  },

  /** The slots that a visitor walks past, in order. */
  generateDisplayRoute(
    this: CraftingFacade,
    visitAll = false,
    preferredSlots: readonly number[] = [],
  ): number[] {
    const shown = this.getDisplayedSwords().map((slot) => slot.SlotID);
    const preferred = [...new Set(preferredSlots)].filter((slotId) => shown.includes(slotId));
    const others = shown.filter((slotId) => !preferred.includes(slotId));
    if (visitAll || shown.length === 0) return [...preferred, ...others];
    const { MinSlots, MaxSlots } = this.getCustomerBehavior();
    const count = Math.min(this.rng.nextIntBetween(MinSlots, MaxSlots + 1), shown.length);
    const passed = shuffled(this.rng, others).slice(0, Math.max(0, count - preferred.length));
    return preferred.length > 0 ? [...preferred, ...passed] : shuffled(this.rng, passed);
  },

  autoViewDisplay(this: CraftingFacade, slotId: number): DisplayView {
    const swordId = this.getDisplayedSwordID(slotId);
    const quality = this.craftingSystem.getSword(swordId)?.Quality ?? 0;
    if (swordId === 0) return { slotId, swordId, viewed: false, interested: false, quality };
    this.recordSwordView(slotId);
    const { ViewProbability, InterestThreshold } = this.getCustomerBehavior();
    const looksCloser = this.rollProbability(ViewProbability);
    return {
      slotId,
      swordId,
      viewed: true,
      interested: looksCloser && quality >= InterestThreshold,
      quality,
    };
  },

  executeDisplayRoute(this: CraftingFacade, route: readonly number[]): DisplayView[] {
    return route.map((slotId) => this.autoViewDisplay(slotId));
  },

  getInterestedSlots(this: CraftingFacade, views: readonly DisplayView[]): number[] {
    return views.filter((view) => view.interested).map((view) => view.slotId);
  },

  getBestQualitySlot(
    this: CraftingFacade,
    views: readonly DisplayView[],
  ): { slotId: number; quality: number } {
    let best = { slotId: -1, quality: 0 };
    for (const { slotId, quality, viewed } of views) {
      if (viewed && quality > best.quality) best = { slotId, quality };
    }
    return best;
  },

  /** The most looked-at first. */
  getPopularDisplays(
    this: CraftingFacade,
    count = 3,
  ): { slotId: number; swordId: SwordId; viewCount: number }[] {
    return this.getDisplayedSwords()
      .sort((a, b) => b.ViewCount - a.ViewCount)
      .slice(0, Math.max(0, count))
      .map((slot) => ({ slotId: slot.SlotID, swordId: slot.SwordID, viewCount: slot.ViewCount }));
  },

  setDisplaySlotPosition(this: CraftingFacade, slotId: number, x: number, y: number): boolean {
    if (!this.displaySlots.has(slotId)) return false;
    this.slotPositions.set(slotId, { x, y });
    return true;
  },

  getDisplaySlotPosition(this: CraftingFacade, slotId: number): { x: number; y: number } {
    return { ...(this.slotPositions.get(slotId) ?? { x: -1, y: -1 }) };
  },

  clearRouteData(this: CraftingFacade): void {
    this.slotPositions.clear();
    this.currentBehavior = null;
  },
};

function shuffled<T>(rng: Rng, list: readonly T[]): T[] {
  const rest = [...list];
  return list.map(() => rest.splice(rng.nextInt(rest.length), 1)[0]!);
}
