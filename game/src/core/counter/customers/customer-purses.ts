/*
 * Keeps customers' gold in step with their standing: means give a target, and income, receipts and
 * payments move the purse. The operations are functions typed to run with a GameSession as `this`,
 * and they share the nature records the session holds, where `means` and `purse` are stored. A
 * purse not set yet is filled in when it is read or when a turn brings income. A separate turn
 * operation trains adventurers who own the shop's swords and leaves purses alone.
 */
import { purseForWealth, veteranPurseFor } from '../../rules/balance/counter.ts';
import { ARMED_GROWTH_BALANCE } from '../../rules/balance/errands.ts';
import type { AdventurerRecord } from '../../rules/database/records.ts';
import type { AdventurerId, CustomerId } from '../../rules/ids.ts';
import type { GameSession } from '../../session/game-session.ts';
import type { CustomerNature } from '../visit/visit-records.ts';
import { fillPurse, meansOfAdventurer, meansOfCivilian, purseCap } from './purse-rules.ts';

export interface ArmedGrowth {
  trained: number;
  experience: number;
  levelUps: number;
}

export const customerPurseOperations = {
  /** Wealth from 0 to 100. */
  meansOf(
    this: GameSession,
    customerId: CustomerId,
    nature: CustomerNature,
    adventurer = adventurerBehind(this, customerId),
  ): number {
    return adventurer
      ? meansOfAdventurer(adventurer, nature.affiliation, this.purseBalance)
      : meansOfCivilian(this.customer.getCustomerLevel(customerId), nature.affiliation, this.purseBalance);
  },

  getCustomerPurse(this: GameSession, customerId: CustomerId): number {
    const nature = this.getCustomerNature(customerId);
    // Undefined means not worked out yet, while 0 is a real, empty purse and stays. The means are
    // stored too, since the target is later derived from them.
    if (nature.purse === undefined) {
      nature.means = this.meansOf(customerId, nature);
      nature.purse = purseForWealth(nature.means, this.purseBalance);
    }
    return nature.purse;
  },

  /** The purse that the person's life drifts towards. */
  customerPurseTarget(
    this: GameSession,
    customerId: CustomerId,
    nature: CustomerNature,
    adventurer = adventurerBehind(this, customerId),
  ): number {
    // Reads the stored means, so whoever needs a current target refreshes `nature.means` first, as
    // the turn does.
    const means = nature.means ?? 0;
    return adventurer
      ? veteranPurseFor(means, adventurer.Level, this.purseBalance)
      : purseForWealth(means, this.purseBalance);
  },

  creditCustomerPurse(this: GameSession, customerId: CustomerId, amount: number): void {
    if (customerId <= 0 || amount <= 0) return;
    const nature = this.getCustomerNature(customerId);
    const cap = purseCap(this.customerPurseTarget(customerId, nature), this.purseBalance);
    // The two records enclose the change: the first has to come before the purse is touched, the
    // second after.
    this.recordCustomerProgress(customerId, 'start');
    nature.purse = fillPurse(nature.purse ?? 0, Math.round(amount), cap);
    this.recordCustomerProgress(customerId, 'receipt');
  },

  /** For whoever was paid: a customer, or an adventurer who may be one. */
  creditPurseOfPerson(
    this: GameSession,
    customerId: CustomerId,
    adventurerId: AdventurerId,
    amount: number,
  ): void {
    // A positive customer id wins over the link. If neither is positive, the credit does nothing.
    const linked = this.craft.personLinkManager.getCustomerIDFromAdventurer(adventurerId);
    this.creditCustomerPurse(customerId > 0 ? customerId : linked, amount);
  },

  debitCustomerPurse(this: GameSession, customerId: CustomerId, amount: number): void {
    if (customerId <= 0 || amount <= 0) return;
    const nature = this.getCustomerNature(customerId);
    this.recordCustomerProgress(customerId, 'start');
    // Stops at zero: paying 80 from a purse of 50 leaves 0, and the other 30 are not remembered.
    nature.purse = Math.max(0, (nature.purse ?? 0) - Math.round(amount));
    this.recordCustomerProgress(customerId, 'payment');
  },

  /** A turn's income for everybody the shop has met. */
  tickCustomerPurses(this: GameSession): void {
    const { incomeRatePerTurn, incomeRatePerSwordPower } = this.purseBalance;
    /** By their means: most people share theirs with many others. */
    const civilianTargets = new Map<number, number>();
    for (const [customerId, nature] of this.customerNatures) {
      const adventurer = adventurerBehind(this, customerId);
      const means = this.meansOf(customerId, nature, adventurer);
      nature.means = means;
      // Adventurers stay out of the shared map, because their target depends on level as well as
      // means.
      const known = adventurer ? undefined : civilianTargets.get(means);
      const target = known ?? this.customerPurseTarget(customerId, nature, adventurer);
      if (!adventurer && known === undefined) civilianTargets.set(means, target);
      const power = adventurer ? this.getAdventurerSwordPower(adventurer.AdventurerID) : 0;
      // A target of 400 at a turn rate of 0.05 without sword power would bring 20. What rounds to
      // 0 leaves the purse as it was, even unset.
      const income = Math.round(target * (incomeRatePerTurn + power * incomeRatePerSwordPower));
      if (income <= 0) continue;
      nature.purse = fillPurse(nature.purse ?? target, income, purseCap(target, this.purseBalance));
    }
  },

  /** Adventurers who carry one of the shop's swords grow with it, even at home. */
  tickArmedAdventurerGrowth(this: GameSession): ArmedGrowth {
    const { baseExperience, powerPerBonus, maxPowerBonus } = ARMED_GROWTH_BALANCE;
    const { questSystem, observationSystem, personLinkManager, craftingSystem } = this.craft;
    const growth: ArmedGrowth = { trained: 0, experience: 0, levelUps: 0 };
    // A set, so that the owner of several swords trains once a turn. Owners known only as
    // customers are translated to their adventurer first.
    const adventurerIds = new Set(
      observationSystem
        .getActiveOwners()
        .map(({ AdventurerID, CustomerID }) =>
          AdventurerID > 0 ? AdventurerID : personLinkManager.getAdventurerIDFromCustomer(CustomerID),
        ),
    );
    for (const adventurerId of adventurerIds) {
      const adventurer = questSystem.getAdventurer(adventurerId);
      if (adventurer?.Status !== 'Available' || !craftingSystem.getSword(adventurer.EquippedSwordID))
        continue;
      const power = Math.max(0, this.craft.getSwordEffectivePower(adventurer.EquippedSwordID));
      // Whole bonus steps only: with 10 power per bonus, a power of 39 would add 3, up to the
      // maximum.
      const experience = baseExperience + Math.min(maxPowerBonus, Math.floor(power / powerPerBonus));
      const risen = questSystem.grantExperience(adventurerId, experience);
      growth.trained++;
      growth.experience += experience;
      // One grant may raise several levels, so the difference is counted: from 2 to 4 is two.
      if (risen) growth.levelUps += risen.to - risen.from;
    }
    return growth;
  },
};

/** Null for everybody else. */
function adventurerBehind(session: GameSession, customerId: CustomerId): AdventurerRecord | null {
  return session.craft.questSystem.getAdventurer(session.resolveAdventurerId(customerId));
}
