import { describe, expect, test } from 'vitest';
import type { SceneCondition } from '../../../../content/conversation/scene.ts';
import { newMemory } from '../customer-memory.ts';
import { conditionFits, type SceneContext } from './scene-matching.ts';

const SOMEBODY: SceneContext = {
  customerId: 50,
  hasOwnLines: false,
  hasReservation: false,
  hasActiveCommission: false,
  hasRefundableSword: false,
  visits: 2,
  arrival: 'Returning',
  trust: 50,
  day: 50,
  canOfferMaterial: false,
  ambition: 50,
  ethics: 50,
  compatibility: 50,
  lifespanDays: 50,
  hasYourSword: false,
  hasWares: false,
  fame: 50,
  infamy: 50,
  atWar: false,
  season: 0,
  hasReferrer: false,
  hasTrophy: false,
  trophyFromDeed: false,
  isHeir: false,
  retiring: false,
};

type Visitor = Partial<SceneContext>;

/** A condition, somebody who just meets it, and somebody who just doesn't. */
const CONDITIONS: readonly [SceneCondition, Visitor, Visitor][] = [
  [{ minTrust: 60 }, { trust: 60 }, { trust: 59 }],
  [{ maxTrust: 40 }, { trust: 40 }, { trust: 41 }],
  [{ minAmbition: 60 }, { ambition: 60 }, { ambition: 59 }],
  [{ maxAmbition: 40 }, { ambition: 40 }, { ambition: 41 }],
  [{ minEthics: 60 }, { ethics: 60 }, { ethics: 59 }],
  [{ maxEthics: 40 }, { ethics: 40 }, { ethics: 41 }],
  [{ minCompatibility: 60 }, { compatibility: 60 }, { compatibility: 59 }],
  [{ maxCompatibility: 40 }, { compatibility: 40 }, { compatibility: 41 }],
  [{ maxLifespanDays: 40 }, { lifespanDays: 40 }, { lifespanDays: 41 }],
  [{ minFame: 60 }, { fame: 60 }, { fame: 59 }],
  [{ maxFame: 40 }, { fame: 40 }, { fame: 41 }],
  [{ minInfamy: 60 }, { infamy: 60 }, { infamy: 59 }],
  [{ minDay: 60 }, { day: 60 }, { day: 59 }],
  [{ visit: 'first' }, { visits: 1 }, { visits: 2 }],
  [{ visit: 'return' }, { visits: 2 }, { visits: 1 }],
  [{ arrival: ['Referred', 'Destiny'] }, { arrival: 'Destiny' }, { arrival: 'Returning' }],
  [{ season: [0, 3] }, { season: 3 }, { season: 1 }],
  [{ atWar: true }, { atWar: true }, {}],
  [{ atWar: false }, {}, { atWar: true }],
  [{ hasYourSword: true }, { hasYourSword: true }, {}],
  [{ hasWares: true }, { hasWares: true }, {}],
  [{ hasReferrer: true }, { hasReferrer: true }, {}],
  [{ hasTrophy: true }, { hasTrophy: true }, {}],
  [{ trophyFromDeed: true }, { trophyFromDeed: true }, {}],
  [{ isHeir: true }, { isHeir: true }, {}],
  [{ heirRelation: ['child'] }, { heirRelation: 'child' }, {}],
  [{ retiring: true }, { retiring: true }, {}],
  [{ retirementHasHeir: true }, { retirementHasHeir: true }, { retirementHasHeir: false }],
  [{ needsMaterialOffer: true }, { canOfferMaterial: true }, {}],
  [{ hasRefundableSword: true }, { hasRefundableSword: true }, {}],
  [{ customerId: 50 }, {}, { customerId: 51 }],
  [{ customerId: 50 }, {}, { roleCustomerId: 1001 }],
  [{ roleCustomerId: 1001 }, { roleCustomerId: 1001 }, { roleCustomerId: 1002 }],
  // What the shop owes a visitor comes before all small talk, and a sword before an errand.
  [{ hasReservation: true }, { hasReservation: true }, {}],
  [{}, {}, { hasReservation: true }],
  [{ hasActiveCommission: true }, { hasActiveCommission: true }, {}],
  [{}, {}, { hasActiveCommission: true }],
  [
    { hasReservation: true },
    { hasReservation: true, hasActiveCommission: true },
    { hasActiveCommission: true },
  ],
];

describe('who gets a scene', () => {
  const stranger = newMemory(50);

  test.each(CONDITIONS)('%j fits %j and not %j', (when, fitting, other) => {
    expect(conditionFits(when, { ...SOMEBODY, ...fitting }, stranger)).toBe(true);
    expect(conditionFits(when, { ...SOMEBODY, ...other }, stranger)).toBe(false);
  });

  test('depends on what was said in earlier talks', () => {
    const friend = { ...stranger, talks: 3, flags: ['told'] };
    for (const when of [{ minTalks: 3 }, { flags: ['told'] }]) {
      expect([friend, stranger].map((memory) => conditionFits(when, SOMEBODY, memory))).toEqual([
        true,
        false,
      ]);
    }
    for (const when of [{ maxTalks: 2 }, { notFlags: ['told'] }]) {
      expect([friend, stranger].map((memory) => conditionFits(when, SOMEBODY, memory))).toEqual([
        false,
        true,
      ]);
    }
  });
});
