import { type Band, lifespanBand, roughBand } from '../../rules/balance/insight.ts';
import type { AdventurerId, CustomerId } from '../../rules/ids.ts';
import { clamp } from '../../rules/numbers.ts';
import { adventurerLook, strangersLook } from '../../rules/people/appearances.ts';
import { DELIVERY_CUSTOMER_BASE } from '../../rules/people/person-ids.ts';
import type { Rng } from '../../rules/random.ts';
import type { GameSession } from '../../session/game-session.ts';
import type { CustomerReadTiers } from '../../workshop/appraisal/appraisal-eye.ts';
import type { CustomerNature } from '../visit/visit-records.ts';
import type { CustomerAppearance } from './customer-system.ts';
import { firstPurse, type ReadablePurse, readablePurse } from './purse-rules.ts';

export interface CustomerPresentation extends CustomerAppearance {
  adventurerId?: AdventurerId;
  isUniqueAdventurer?: boolean;
}

/** What the shop can see of a person. A trait is there as a number, as a band, or not at all. */
export interface VisibleCustomerNature {
  nickname?: string;
  affiliation?: string;
  desiredCategory?: string;
  trust: number;
  readTiers: CustomerReadTiers;
  ambition?: number;
  ambitionBand?: Band;
  ethics?: number;
  ethicsBand?: Band;
  swordCompatibility?: number;
  swordCompatibilityBand?: Band;
  lifespanDays?: number;
  lifespanBand?: Band;
  purse?: number;
  purseCapacity?: number;
  purseBand?: Band;
}

const PREFERENCE_PERCENT = 55;

export const customerNatureOperations = {
  /** Everybody receives the live record, and many topics change it in place. */
  getCustomerNature(this: GameSession, customerId: CustomerId): CustomerNature {
    let nature = this.customerNatures.get(customerId);
    if (!nature) {
      nature = rollNature(this, customerId);
      this.customerNatures.set(customerId, nature);
    }
    return nature;
  },

  setCustomerNature(this: GameSession, customerId: CustomerId, nature: CustomerNature): void {
    this.customerNatures.set(customerId, nature);
  },

  /** Factions that think well of the shop send more of their people. */
  pickAffiliation(this: GameSession, factions: readonly string[], rng?: Rng): string | undefined {
    rng ??= this.rng;
    if (factions.length === 0) return undefined;
    const weights = factions.map((faction) => Math.max(0.01, this.craft.getFactionTier(faction).visitWeight));
    let rest = (rng.nextInt(10000) / 10000) * weights.reduce((sum, weight) => sum + weight, 0);
    const index = weights.findIndex((weight) => {
      rest -= weight;
      return rest <= 0;
    });
    return factions.at(index);
  },

  /** Nearly half of all people want no kind of sword in particular. */
  rollDesiredCategory(this: GameSession, rng?: Rng): string | undefined {
    rng ??= this.rng;
    const categories = [...new Set(this.craft.recipeManager.getAllRecipes().map(({ Category }) => Category))];
    if (categories.length === 0) return undefined;
    return rng.nextInt(100) < PREFERENCE_PERCENT ? pickFrom(categories, rng) : undefined;
  },

  /** How a visitor looks. Asking for the first time gives an ordinary person a nature and a face. */
  getCustomerPresentation(this: GameSession, customerId: CustomerId): CustomerPresentation {
    if (customerId >= DELIVERY_CUSTOMER_BASE) {
      const adventurer = this.craft.questSystem.getAdventurer(this.resolveAdventurerId(customerId));
      if (adventurer) {
        const isUniqueAdventurer = adventurer.IsUnique === true;
        return {
          appearanceKey: adventurerLook(adventurer),
          kind: isUniqueAdventurer ? 'Unique' : 'Mob',
          adventurerId: adventurer.AdventurerID,
          isUniqueAdventurer,
        };
      }
    }
    const nature = this.getCustomerNature(customerId);
    const { appearanceKey, kind } = this.customer.ensureMobAppearance(customerId, nature);
    const name = this.customer.getCustomerName(customerId);
    const { nickname } = nature;
    return { appearanceKey: strangersLook(appearanceKey, { name, nickname, number: customerId }), kind };
  },

  /** What the customer has let the shop know of the purse. */
  getReadablePurse(this: GameSession, customerId: CustomerId, nature?: CustomerNature): ReadablePurse {
    nature ??= this.getCustomerNature(customerId);
    return readablePurse(
      nature.purse ?? this.getCustomerPurse(customerId),
      () => this.customerPurseTarget(customerId, nature),
      this.conversation.getDisclosure(customerId),
      this.purseBalance,
    );
  },

  getVisibleCustomerNature(this: GameSession, customerId: CustomerId): VisibleCustomerNature {
    const nature = this.getCustomerNature(customerId);
    const readTiers = this.craft.getCustomerInfoReadTiers();
    const table = this.craft.natureDisclosure;
    const { nickname, affiliation, desiredCategory, trust, ambition, ethics, swordCompatibility } = nature;
    const lifespanDays = this.getLifeLeft(customerId);
    const visible: VisibleCustomerNature = {
      trust,
      readTiers,
      ...(nickname && { nickname }),
      ...(affiliation && { affiliation }),
      ...(desiredCategory && { desiredCategory }),
      ...this.getReadablePurse(customerId),
    };
    if (readTiers.ambition === 'exact') visible.ambition = ambition;
    if (readTiers.ambition === 'rough') visible.ambitionBand = roughBand(ambition, table);
    if (readTiers.ethics === 'exact') visible.ethics = ethics;
    if (readTiers.ethics === 'rough') visible.ethicsBand = roughBand(ethics, table);
    if (readTiers.swordCompatibility === 'exact') visible.swordCompatibility = swordCompatibility;
    if (readTiers.swordCompatibility === 'rough') {
      visible.swordCompatibilityBand = roughBand(swordCompatibility, table);
    }
    if (readTiers.lifespan === 'exact') visible.lifespanDays = lifespanDays;
    if (readTiers.lifespan === 'rough') visible.lifespanBand = lifespanBand(lifespanDays, table);
    return visible;
  },
};

function pickFrom<T>(pool: readonly T[], rng: Rng): T | undefined {
  return pool.length > 0 ? pool[rng.nextInt(pool.length)] : undefined;
}

/** The pools hold numbers as text. A pool that gives none is replaced by an even draw. */
function rollTrait(pool: readonly string[], lowest: number, rng: Rng): number {
  const value = Number.parseInt(pickFrom(pool, rng) ?? '', 10);
  return Number.isNaN(value) ? rng.nextIntBetween(lowest, 91) : clamp(value, 0, 100);
}

/** The order of the draws is part of the rule: a loaded game goes on to meet the same people. */
function rollNature(session: GameSession, customerId: CustomerId): CustomerNature {
  const rng = session.natureRng;
  const pools = session.craft.gameDataLoader.getCustomerDatabase();
  const fixed = session.customer.getUniqueCustomerDefinition(customerId);
  const fame = session.craft.getReputationLevel();
  const infamy = session.craft.getInfamyLevel();

  // Unique customers spend the draws as well.
  const ambition = clamp(rollTrait(pools?.Ambition ?? [], 10, rng) + 5 * infamy - 3 * fame, 0, 100);
  const ethics = clamp(rollTrait(pools?.Ethics ?? [], 10, rng) + 5 * fame - 3 * infamy, 0, 100);
  const swordCompatibility = rollTrait(pools?.SwordCompatibility ?? [], 20, rng);
  const trust =
    fixed?.Trust ?? 40 + 15 * session.customer.getCustomerLevel(customerId) + rng.nextIntBetween(0, 11);
  const { customerLifespanMin, customerLifespanMax } = session.lifeBalance;
  const lifespanDays =
    fixed?.LifespanDays ?? rng.nextIntBetween(customerLifespanMin, customerLifespanMax + 1);
  const nickname = fixed?.Nickname || pickFrom(pools?.Nicknames ?? [], rng);
  const affiliation = fixed?.Affiliation || session.pickAffiliation(pools?.Affiliation ?? [], rng);
  const desiredCategory = fixed?.DesiredCategory || session.rollDesiredCategory(rng);

  const nature: CustomerNature = {
    ambition: clamp(fixed?.Ambition ?? ambition, 0, 100),
    ethics: clamp(fixed?.Ethics ?? ethics, 0, 100),
    trust: clamp(trust, 0, 100),
    swordCompatibility: clamp(fixed?.SwordCompatibility ?? swordCompatibility, 0, 100),
    lifespanDays: Math.max(1, Math.floor(lifespanDays)),
    ...(nickname && { nickname }),
    ...(affiliation && { affiliation }),
    ...(desiredCategory && { desiredCategory }),
  };
  nature.means = session.meansOf(customerId, nature);
  nature.purse = firstPurse(nature.means, session.purseBalance, rng);
  return nature;
}
