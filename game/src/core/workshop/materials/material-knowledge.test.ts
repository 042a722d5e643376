/*
 * Checks how points grow with use, when tiers and discoveries are reported, and how gating hides
 * what the shop does not know. Each test starts from a new, ungated system, sets its state through
 * `loadState` and reads news by draining, which empties the queue.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { MaterialKnowledgeSystem } from './material-knowledge.ts';

let knowledge: MaterialKnowledgeSystem;
beforeEach(() => {
  knowledge = new MaterialKnowledgeSystem();
});

const at = (points: number) => knowledge.loadState({ knowledge: [[1, points]] });

describe('learning from use', () => {
  // Units are floored but count as at least one, so 2.7 gives two gains and 0 gives one. At scale
  // 0.35 the result is held to 19: 18 gains a single point, while 25 is already above that and
  // stays.
  it.each([
    { from: 0, units: 1, scale: 1, to: 14 },
    { from: 0, units: 2.7, scale: 1, to: 26 },
    { from: 0, units: 0, scale: 1, to: 14 },
    { from: 96, units: 1, scale: 1, to: 98 },
    { from: 99, units: 5, scale: 1, to: 100 },
    { from: 0, units: 1, scale: 0.35, to: 5 },
    { from: 18, units: 1, scale: 0.35, to: 19 },
    { from: 25, units: 1, scale: 0.35, to: 25 },
  ])('$units units at scale $scale lift $from points to $to', ({ from, units, scale, to }) => {
    at(from);
    expect(knowledge.learnFromUse(1, units, scale)).toBe(to - from);
    expect(knowledge.get(1)).toBe(to);
  });

  it('reports a new tier, and makes only handled materials known', () => {
    knowledge.enableGating();
    knowledge.learnFromUse(1);
    expect(knowledge.drainInsights()).toEqual([]);
    knowledge.learnFromUse(1);
    // Learning in passing stores points for material 2 without making it known or queueing an
    // insight.
    knowledge.learnFromUse(2, 1, 0.35);
    expect(knowledge.drainInsights()).toEqual([{ materialId: 1, tier: 1, knowledge: 26 }]);
    expect(knowledge.drainInsights()).toEqual([]);
    expect(knowledge.knownIds()).toEqual([1]);
  });
});

describe('discoveries', () => {
  it('come only with gating, and once for each news', () => {
    expect(knowledge.openSource(1)).toBeNull();
    knowledge.enableGating();
    expect(knowledge.discover(1)).toEqual({ materialId: 1, source: 'handled', sourced: false });
    expect(knowledge.discover(1)).toBeNull();
    expect(knowledge.openSource(1)).toEqual({ materialId: 1, source: 'trade', sourced: true });
    expect(knowledge.openSource(1)).toBeNull();
    // The news of material 2 is taken out and the two earlier entries go back in the queue, so two
    // survive the round trip.
    knowledge.takeDiscoveriesOf(() => knowledge.discover(2));
    knowledge.loadState(structuredClone(knowledge.toState()));
    expect(knowledge.drainDiscoveries()).toHaveLength(2);
    expect(knowledge.drainDiscoveries()).toEqual([]);
  });

  it('count every learned material as known without gating', () => {
    knowledge.loadState({ knowledge: [[3, 20], [1, 20]], known: [1, 2] }); // biome-ignore format: pairs
    expect(knowledge.knownIds()).toEqual([1, 2, 3]);
    expect(knowledge.isKnown(9)).toBe(true);
  });
});

it('hides the tier of a material that the shop does not know', () => {
  const saved = { knowledge: [[1, 60]] as [number, number][], known: [], sourced: [] };
  knowledge.loadState({ ...saved, gated: true });
  expect([knowledge.get(1), knowledge.tier(1)]).toEqual([19, 0]);
  // The cap to 19 changed only the system's own map, so `saved` still holds 60 for this second
  // load.
  knowledge.loadState({ ...saved, gated: false });
  expect(knowledge.get(1)).toBe(60);
  expect(knowledge.toState()).toEqual({ ...saved, gated: false, discoveries: [] });
});
