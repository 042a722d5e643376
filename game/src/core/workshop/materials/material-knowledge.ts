import {
  DEFAULT_KNOWLEDGE_BALANCE,
  type KnowledgeBalance,
  type KnowledgeTier,
  knowledgeTier,
} from '../../rules/balance/insight.ts';
import type { MaterialId } from '../../rules/ids.ts';
import { clamp } from '../../rules/numbers.ts';

/** The shop has learned that a material exists, or where to buy it. */
export interface MaterialDiscovery {
  materialId: MaterialId;
  /** How it came to light: "handled", "trade", "gift" and the like. */
  source: string;
  /** This discovery opened a way to buy it. */
  sourced: boolean;
}

/** Knowledge of a material has reached a new tier. */
export interface MaterialInsight {
  materialId: MaterialId;
  tier: KnowledgeTier;
  knowledge: number;
}

export interface MaterialKnowledgeState {
  knowledge?: [MaterialId, number][];
  known?: MaterialId[];
  sourced?: MaterialId[];
  gated?: boolean;
  /** Not yet told of. */
  discoveries?: MaterialDiscovery[];
}

/**
 * What the smith knows of each material, and which materials the shop knows of at all. Without gating (saves from
 * before it) every material counts as known and can be bought.
 */
export class MaterialKnowledgeSystem {
  private knowledge = new Map<MaterialId, number>();
  private known = new Set<MaterialId>();
  private sourced = new Set<MaterialId>();
  private gated = false;
  private pendingDiscoveries: MaterialDiscovery[] = [];
  private pendingInsights: MaterialInsight[] = [];
  private balance = copyKnowledgeBalance(DEFAULT_KNOWLEDGE_BALANCE);

  setBalance(changes: Partial<KnowledgeBalance>): void {
    const tierThresholds = { ...this.balance.tierThresholds, ...changes.tierThresholds };
    this.balance = { ...this.balance, ...changes, tierThresholds };
  }

  getBalance(): KnowledgeBalance {
    return copyKnowledgeBalance(this.balance);
  }

  /** Points from 0 to 100. */
  get(id: MaterialId): number {
    return this.knowledge.get(id) ?? 0;
  }

  tier(id: MaterialId): KnowledgeTier {
    return knowledgeTier(this.get(id), this.balance);
  }

  isDiscovered(id: MaterialId): boolean {
    return this.get(id) > 0;
  }

  enableGating(): void {
    this.gated = true;
  }

  isGated(): boolean {
    return this.gated;
  }

  isKnown(id: MaterialId): boolean {
    return !this.gated || this.known.has(id);
  }

  hasSource(id: MaterialId): boolean {
    return !this.gated || this.sourced.has(id);
  }

  /** Null when it brings nothing new. */
  discover(id: MaterialId, source = 'handled', sourced = false): MaterialDiscovery | null {
    const opensSource = sourced && !this.hasSource(id);
    if (this.isKnown(id) && !opensSource) return null;
    this.known.add(id);
    if (sourced) this.sourced.add(id);
    const discovery = { materialId: id, source, sourced: opensSource };
    this.pendingDiscoveries.push(discovery);
    return discovery;
  }

  openSource(id: MaterialId, source = 'trade'): MaterialDiscovery | null {
    return this.discover(id, source, true);
  }

  knownIds(): MaterialId[] {
    return this.gated ? [...this.known] : [...new Set([...this.known, ...this.discoveredIds()])];
  }

  sourcedIds(): MaterialId[] {
    return [...this.sourced];
  }

  /** In order of first learning. */
  discoveredIds(): MaterialId[] {
    return [...this.knowledge.keys()].filter((id) => this.isDiscovered(id));
  }

  drainInsights(): MaterialInsight[] {
    return this.pendingInsights.splice(0);
  }

  drainDiscoveries(): MaterialDiscovery[] {
    return this.pendingDiscoveries.splice(0);
  }

  /** Takes out only what comes to light inside `action`: the morning's news leaves it to whoever asks. */
  takeDiscoveriesOf(action: () => void): MaterialDiscovery[] {
    const earlier = this.drainDiscoveries();
    action();
    const taken = this.drainDiscoveries();
    this.pendingDiscoveries = earlier;
    return taken;
  }

  /**
   * Returns the points gained. A scale below 1 is what work on a related material teaches in passing: it stays
   * short of the first tier and does not make the material known.
   */
  learnFromUse(id: MaterialId, units = 1, scale = 1): number {
    const { gainPerUse, minGainPerUse, maxKnowledge, diminishingFalloff, tierThresholds } = this.balance;
    const before = this.get(id);
    let points = before;
    for (let unit = Math.max(1, Math.floor(units)); unit > 0; unit -= 1) {
      const fresh = 1 - (points / maxKnowledge) * diminishingFalloff;
      const gain = Math.max(minGainPerUse * scale, gainPerUse * scale * fresh);
      points = clamp(points + gain, 0, maxKnowledge);
    }
    const inPassing = scale < 1;
    if (inPassing) points = Math.min(points, Math.max(before, tierThresholds.novice - 1));
    this.store(id, Math.round(points), !inPassing);
    return this.get(id) - before;
  }

  learnFromPurchase(id: MaterialId): number {
    const before = this.get(id);
    this.store(id, clamp(before + this.balance.gainPerPurchase, 0, this.balance.maxKnowledge), true);
    return this.get(id) - before;
  }

  clear(): void {
    this.loadState({});
  }

  toState(): Required<MaterialKnowledgeState> {
    return {
      knowledge: [...this.knowledge],
      known: [...this.known],
      sourced: [...this.sourced],
      gated: this.gated,
      discoveries: this.pendingDiscoveries.map((discovery) => ({ ...discovery })),
    };
  }

  loadState(state: MaterialKnowledgeState = {}): void {
    this.gated = state.gated ?? false;
    this.known = new Set(state.known);
    this.sourced = new Set(state.sourced);
    this.knowledge = new Map(state.knowledge);
    this.pendingDiscoveries = (state.discoveries ?? []).map((discovery) => ({ ...discovery }));
    this.pendingInsights = [];
    // An unknown material must not show a tier, whatever an older save says.
    const ceiling = Math.max(0, this.balance.tierThresholds.novice - 1);
    for (const [id, points] of this.knowledge) {
      if (!this.isKnown(id)) this.knowledge.set(id, Math.min(points, ceiling));
    }
  }

  private store(id: MaterialId, points: number, firstHand: boolean): void {
    const tierBefore = this.tier(id);
    this.knowledge.set(id, points);
    if (!firstHand) return;
    this.known.add(id);
    const tier = this.tier(id);
    if (tier > tierBefore) this.pendingInsights.push({ materialId: id, tier, knowledge: points });
  }
}

function copyKnowledgeBalance(table: Readonly<KnowledgeBalance>): KnowledgeBalance {
  return { ...table, tierThresholds: { ...table.tierThresholds } };
}
