import { clamp } from '../../rules/numbers.ts';
import type { GameSession } from '../../session/game-session.ts';
import type { OwnerOutcome, SwordDeed } from './deed-records.ts';

export const renownOperations = {
  /** A deed of valour brings people to the shop, unless they come for a hero already. */
  applyDeedRenown(this: GameSession, deeds: readonly SwordDeed[]): void {
    const { deedTurns, deedTrafficPercent, deedWtpPercent, deedFame, deedCooldownTurns } = this.renownBalance;
    const today = this.getDay();
    if (deedTurns <= 0 || today - this.lastDeedRenownDay < deedCooldownTurns) return;
    if (this.shopRenown?.source === 'hero') return;
    const deed = deeds.find(({ tone }) => tone === 'valiant' || tone === 'hero');
    if (!deed) return;

    this.craft.addReputation(deedFame);
    this.lastDeedRenownDay = today;
    this.shopRenown = {
      name: deed.ownerName,
      turns: deedTurns,
      trafficPercent: deedTrafficPercent,
      wtpPercent: deedWtpPercent,
      source: 'deed',
    };
    const stored = this.swordDeeds.find(({ deedId }) => deedId === deed.deedId);
    for (const told of [deed, stored]) {
      if (told) Object.assign(told, { fameGain: deedFame, renownTurns: deedTurns });
    }
  },

  applyHeroTrust(this: GameSession, outcome: OwnerOutcome): void {
    const customerId = this.craft.observationSystem.getOwnerRecord(outcome.recordId)?.CustomerID ?? 0;
    if (customerId <= 0) return;
    const nature = this.getCustomerNature(customerId);
    const before = nature.trust;
    nature.trust = clamp(before + this.trustBalance.heroOutcomeGain, 0, 100);
    if (nature.trust === before) return;
    outcome.trustOf = outcome.ownerName;
    outcome.trustDelta = nature.trust - before;
  },

  /** The owner's own circle holds the sword against the shop. */
  applyBerserkDistrust(this: GameSession, outcome: OwnerOutcome): void {
    const { berserkOutcomePenalty: penalty } = this.trustBalance;
    const { faction, recordId } = outcome;
    if (!faction || penalty <= 0) return;
    const ownerId = this.craft.observationSystem.getOwnerRecord(recordId)?.CustomerID;
    for (const customerId of this.customer.getAllCustomerIds()) {
      if (customerId === ownerId || !this.customer.getUniqueCustomerDefinition(customerId)) continue;
      if (this.customer.getCustomerVisitCount(customerId) < 1 || this.isCustomerDeceased(customerId))
        continue;
      const nature = this.getCustomerNature(customerId);
      if (nature.affiliation !== faction || nature.trust <= 0) continue;
      nature.trust = clamp(nature.trust - penalty, 0, 100);
      outcome.circle = faction;
      outcome.circleTrustDelta = -penalty;
    }
  },
};
