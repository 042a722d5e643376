import { purseForWealth, veteranPurseFor } from '../../rules/balance/counter.ts';
import { ARMED_GROWTH_BALANCE } from '../../rules/balance/errands.ts';
import type { AdventurerId, CustomerId } from '../../rules/ids.ts';
import type { GameSession } from '../../session/game-session.ts';
import type { CustomerNature } from '../visit/visit-records.ts';
import { fillPurse, meansOfAdventurer, meansOfCivilian, purseCap } from './purse-rules.ts';

export interface ArmedGrowth {
  trained: number;
  experience: number;
  levelUps: number;
}

/** Wealth from 0 to 100. */
function meansOf(this: GameSession, customerId: CustomerId, nature: CustomerNature): number {
  const adventurer = this.craft.questSystem.getAdventurer(this.resolveAdventurerId(customerId));
  return adventurer
    ? meansOfAdventurer(adventurer, nature.affiliation, this.purseBalance)
    : meansOfCivilian(this.customer.getCustomerLevel(customerId), nature.affiliation, this.purseBalance);
}

function getCustomerPurse(this: GameSession, customerId: CustomerId): number {
  const nature = this.getCustomerNature(customerId);
  if (nature.purse === undefined) {
    nature.means = this.meansOf(customerId, nature);
    nature.purse = purseForWealth(nature.means, this.purseBalance);
  }
  return nature.purse;
}

/** The purse that the person's life drifts towards. */
function customerPurseTarget(this: GameSession, customerId: CustomerId, nature: CustomerNature): number {
  const means = nature.means ?? 0;
  const adventurer = this.craft.questSystem.getAdventurer(this.resolveAdventurerId(customerId));
  return adventurer
    ? veteranPurseFor(means, adventurer.Level, this.purseBalance)
    : purseForWealth(means, this.purseBalance);
}

function creditCustomerPurse(this: GameSession, customerId: CustomerId, amount: number): void {
  if (customerId <= 0 || amount <= 0) return;
  const nature = this.getCustomerNature(customerId);
  const cap = purseCap(this.customerPurseTarget(customerId, nature), this.purseBalance);
  this.recordCustomerProgress(customerId, 'start');
  nature.purse = fillPurse(nature.purse ?? 0, Math.round(amount), cap);
  this.recordCustomerProgress(customerId, 'receipt');
}

/** For whoever was paid: a customer, or an adventurer who may be one. */
function creditPurseOfPerson(
  this: GameSession,
  customerId: CustomerId,
  adventurerId: AdventurerId,
  amount: number,
): void {
  const linked = this.craft.personLinkManager.getCustomerIDFromAdventurer(adventurerId);
  this.creditCustomerPurse(customerId > 0 ? customerId : linked, amount);
}

function debitCustomerPurse(this: GameSession, customerId: CustomerId, amount: number): void {
  if (customerId <= 0 || amount <= 0) return;
  const nature = this.getCustomerNature(customerId);
  this.recordCustomerProgress(customerId, 'start');
  nature.purse = Math.max(0, (nature.purse ?? 0) - Math.round(amount));
  this.recordCustomerProgress(customerId, 'payment');
}

/** A turn's income for everybody the shop has met. */
function tickCustomerPurses(this: GameSession): void {
  const { incomeRatePerTurn, incomeRatePerSwordPower } = this.purseBalance;
  for (const [customerId, nature] of this.customerNatures) {
    nature.means = this.meansOf(customerId, nature);
    const target = this.customerPurseTarget(customerId, nature);
    const adventurerId = this.resolveAdventurerId(customerId);
    const power = adventurerId > 0 ? this.getAdventurerSwordPower(adventurerId) : 0;
    const income = Math.round(target * (incomeRatePerTurn + power * incomeRatePerSwordPower));
    if (income <= 0) continue;
    nature.purse = fillPurse(nature.purse ?? target, income, purseCap(target, this.purseBalance));
  }
}

/** Adventurers who carry one of the shop's swords grow with it, even at home. */
function tickArmedAdventurerGrowth(this: GameSession): ArmedGrowth {
  const { baseExperience, powerPerBonus, maxPowerBonus } = ARMED_GROWTH_BALANCE;
  const { questSystem, observationSystem, personLinkManager, craftingSystem } = this.craft;
  const growth: ArmedGrowth = { trained: 0, experience: 0, levelUps: 0 };
  const adventurerIds = new Set(
    observationSystem
      .getActiveOwners()
      .map(({ AdventurerID, CustomerID }) =>
        AdventurerID > 0 ? AdventurerID : personLinkManager.getAdventurerIDFromCustomer(CustomerID),
      ),
  );
  for (const adventurerId of adventurerIds) {
    const adventurer = questSystem.getAdventurer(adventurerId);
    if (adventurer?.Status !== 'Available' || !craftingSystem.getSword(adventurer.EquippedSwordID)) continue;
    const power = Math.max(0, this.craft.getSwordEffectivePower(adventurer.EquippedSwordID));
    const experience = baseExperience + Math.min(maxPowerBonus, Math.floor(power / powerPerBonus));
    const risen = questSystem.grantExperience(adventurerId, experience);
    growth.trained++;
    growth.experience += experience;
    if (risen) growth.levelUps += risen.to - risen.from;
  }
  return growth;
}

export const customerPurseOperations = {
  meansOf,
  getCustomerPurse,
  customerPurseTarget,
  creditCustomerPurse,
  creditPurseOfPerson,
  debitCustomerPurse,
  tickCustomerPurses,
  tickArmedAdventurerGrowth,
};
