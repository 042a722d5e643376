import type { Turn } from '../../rules/ids.ts';
import { clamp } from '../../rules/numbers.ts';
import { SeededRng } from '../../rules/random.ts';

const MAGIC_STONE_BALANCE = {
  initialCount: 2,
  /** Percent. */
  discoveryChance: 20,
  /** The fifth discovery after four without a stone always brings one. */
  discoveryGuarantee: 5,
  /** Percent a turn. */
  adventureChance: 3,
  /** Turns between two gifts from sword bearers. */
  adventureCooldown: 8,
} as const;

/** MSTN. */
const STREAM_TAG = 0x4d53544e;

export interface MagicStoneState {
  count: number;
  /** Discoveries since the last one that brought a stone. */
  discoveryMisses: number;
  lastGiftDay: Turn;
  /** Story rewards already paid, in order of claiming. */
  storyRewards: string[];
}

function initialState(): MagicStoneState {
  return {
    count: MAGIC_STONE_BALANCE.initialCount,
    discoveryMisses: 0,
    lastGiftDay: -MAGIC_STONE_BALANCE.adventureCooldown,
    storyRewards: [],
  };
}

/**
 * Stones that finish a forge job at once. Who brings one is no roll of a stream: the world seed and a key decide,
 * so loading an older save cannot change the answer.
 */
export class MagicStoneSystem {
  private seed = 0;
  private state = initialState();

  setSeed(worldSeed: number): void {
    this.seed = worldSeed >>> 0;
  }

  getCount(): number {
    return this.state.count;
  }

  receive(): void {
    this.state.count += 1;
  }

  consume(): boolean {
    if (this.state.count <= 0) return false;
    this.state.count -= 1;
    return true;
  }

  /** An integer from 0 to n - 1, always the same for a key in this world. */
  draw(key: string, n = 100): number {
    let hash = this.seed ^ STREAM_TAG;
    for (let i = 0; i < key.length; i += 1) hash = Math.imul(hash ^ key.charCodeAt(i), 16777619);
    return new SeededRng(hash).nextInt(n);
  }

  /** Whether the delivery of a discovery brings a stone with it. */
  discoveryGift(deliveryId: number): boolean {
    const { discoveryChance, discoveryGuarantee } = MAGIC_STONE_BALANCE;
    const comes =
      this.state.discoveryMisses + 1 >= discoveryGuarantee ||
      this.draw(`discovery:${deliveryId}`) < discoveryChance;
    this.state.discoveryMisses = comes ? 0 : this.state.discoveryMisses + 1;
    return comes;
  }

  /** Whether some sword bearer brings a stone this turn. Few turns are such, and to find the bearers takes time. */
  isGiftTurn(currentDay: Turn): boolean {
    const { adventureChance, adventureCooldown } = MAGIC_STONE_BALANCE;
    const hasRested = currentDay - this.state.lastGiftDay >= adventureCooldown;
    return hasRested && this.draw(`adventure:${currentDay}`) < adventureChance;
  }

  /** Which of the sword bearers brings a stone this turn, counted from 0; null when none does. */
  adventureGift(currentDay: Turn, bearers: number): number | null {
    if (bearers <= 0 || !this.isGiftTurn(currentDay)) return null;
    this.state.lastGiftDay = currentDay;
    return this.draw(`bearer:${currentDay}`, bearers);
  }

  /** True the first time only. */
  claimStory(rewardId: string): boolean {
    if (this.state.storyRewards.includes(rewardId)) return false;
    this.state.storyRewards.push(rewardId);
    return true;
  }

  toState(): MagicStoneState {
    return { ...this.state, storyRewards: [...this.state.storyRewards] };
  }

  /** A save from before magic stones starts with the first two. */
  load(state?: Partial<MagicStoneState> | null): void {
    const initial = initialState();
    if (!state) {
      this.state = initial;
      return;
    }
    const { count = 0, discoveryMisses, lastGiftDay = initial.lastGiftDay, storyRewards } = state;
    this.state = {
      count: Number.isSafeInteger(count) ? Math.max(0, count) : 0,
      discoveryMisses: clamp(Math.floor(discoveryMisses || 0), 0, MAGIC_STONE_BALANCE.discoveryGuarantee - 1),
      lastGiftDay: Number.isSafeInteger(lastGiftDay) ? lastGiftDay : initial.lastGiftDay,
      storyRewards: [...new Set(storyRewards)],
    };
  }
}
