import type { AdventurerId, CustomerId, SwordId, Turn } from '../../rules/ids.ts';
import type { PersonProgressPoint, ProgressReason, RecordedPoint } from '../../rules/series-recorder.ts';
import type { GameSession } from '../../session/game-session.ts';
import type { ShopNewsRecord } from '../contracts/ledger-records.ts';
import { isInField } from '../owners/owner-rules.ts';

export interface ProgressPerson {
  customerId?: CustomerId;
  adventurerId?: AdventurerId;
}

export const GAZETTE_PRICE = 30;

const keys = new Map<CustomerId, string>();

export const progressOperations = {
  /** How a person stands now. Undefined for somebody whom the shop does not know. */
  personProgressPoint(
    this: GameSession,
    { customerId = 0, adventurerId: knownAdventurer }: ProgressPerson,
    reason: ProgressReason,
  ): PersonProgressPoint | undefined {
    const adventurerId = knownAdventurer ?? (customerId > 0 ? this.resolveAdventurerId(customerId) : 0);
    const adventurer = this.craft.questSystem.getAdventurer(adventurerId);
    const nature = customerId > 0 ? this.customerNatures.get(customerId) : undefined;
    let person: Pick<PersonProgressPoint, 'name' | 'level' | 'power'>;
    if (adventurer) {
      const { Name: name, Level: level } = adventurer;
      person = { name, level, power: this.getAdventurerCombatPower(adventurerId) };
    } else if (nature) person = this.sizeUpCustomer(customerId, nature);
    else return undefined;

    const swordId =
      adventurer?.EquippedSwordID || carriedSword(this, adventurer ? { adventurerId } : { customerId });
    // Everybody gets a point each turn. One shape for all of them keeps that quick.
    return {
      day: this.getDay(),
      identity: adventurer
        ? `a:${adventurerId}:${adventurer.Generation ?? 1}:${adventurer.RespawnCount ?? 0}`
        : keyOf(customerId),
      name: person.name,
      reason,
      level: person.level,
      power: person.power,
      estimated: !adventurer,
      customerId: customerId > 0 ? customerId : undefined,
      purse: nature && this.getReadablePurse(customerId, nature).purse,
      trust: nature?.trust,
      fame: adventurer?.Fame,
      swordId: swordId > 0 ? swordId : undefined,
      swordName: (swordId > 0 && this.craft.craftingSystem.getSword(swordId)?.SwordName) || undefined,
    };
  },

  /** Several customer numbers may stand for one adventurer: the one met first keeps the adventurer's series. */
  progressCustomerForAdventurer(this: GameSession, adventurerId: AdventurerId): CustomerId | undefined {
    for (const customerId of this.customerNatures.keys()) {
      if (this.resolveAdventurerId(customerId) === adventurerId) return customerId;
    }
    return undefined;
  },

  recordCustomerProgress(this: GameSession, customerId: CustomerId, reason: ProgressReason): void {
    const point = this.personProgressPoint({ customerId }, reason);
    if (!point) return;
    this.personProgress.record(keyOf(customerId), point);
    const adventurerId = this.resolveAdventurerId(customerId);
    if (adventurerId > 0 && this.progressCustomerForAdventurer(adventurerId) === customerId) {
      this.personProgress.record(`a:${adventurerId}`, point);
    }
  },

  recordAllPersonProgress(this: GameSession, reason: ProgressReason): void {
    const customerOf = new Map<AdventurerId, CustomerId>();
    const living: Required<ProgressPerson>[] = [];
    for (const customerId of this.customerNatures.keys()) {
      const adventurerId = this.resolveAdventurerId(customerId);
      if (adventurerId > 0 && !customerOf.has(adventurerId)) customerOf.set(adventurerId, customerId);
      // Points after the end would in time push those of the life out of the series.
      if (!this.isCustomerDeceased(customerId, adventurerId)) living.push({ customerId, adventurerId });
    }
    for (const { AdventurerID: adventurerId } of this.craft.questSystem.getAllAdventurers()) {
      const point = this.personProgressPoint(
        { adventurerId, customerId: customerOf.get(adventurerId) },
        reason,
      );
      if (point) this.personProgress.record(`a:${adventurerId}`, point);
    }
    for (const person of living) {
      const point = this.personProgressPoint(person, reason);
      if (point) this.personProgress.record(keyOf(person.customerId), point);
    }
  },

  getPersonProgress(this: GameSession, person: ProgressPerson): RecordedPoint[] {
    const { customerId, adventurerId } = person;
    return this.personProgress.get(customerId !== undefined ? keyOf(customerId) : `a:${adventurerId}`);
  },

  /** The news of one customer, or all, by turn. */
  getShopNews(this: GameSession, customerId?: CustomerId): ShopNewsRecord[] {
    return this.shopStory.news(customerId);
  },

  ownsGazette(this: GameSession, turn: Turn): boolean {
    return this.shopStory.ownsIssue(turn);
  },

  /** False for a turn without an issue, or without the money for it. */
  buyGazette(this: GameSession, turn: Turn): boolean {
    if (this.ownsGazette(turn)) return true;
    if (turn > this.getDay() || this.shopStory.newsOfDay(turn).length === 0) return false;
    if (this.getGold() < GAZETTE_PRICE) return false;
    this.craft.adjustPlayerGold(-GAZETTE_PRICE);
    this.shopStory.buyIssue(turn);
    return true;
  },
};

/** Made once for each person, as everybody gets a point each turn. */
function keyOf(customerId: CustomerId): string {
  let key = keys.get(customerId);
  if (key === undefined) {
    key = `c:${customerId}`;
    keys.set(customerId, key);
  }
  return key;
}

function carriedSword(session: GameSession, { customerId = 0, adventurerId = 0 }: ProgressPerson): SwordId {
  const { observationSystem } = session.craft;
  const records =
    adventurerId > 0
      ? observationSystem.getOwnersOfAdventurer(adventurerId)
      : observationSystem.getOwnersOfCustomer(customerId);
  return records.find((record) => isInField(record) && !record.Stored)?.SwordID ?? 0;
}
