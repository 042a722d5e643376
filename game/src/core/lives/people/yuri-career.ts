import { YURI_ARC_THRESHOLDS } from '../../rules/balance/lives.ts';
import type { AdventurerRecord } from '../../rules/database/records.ts';
import type { AdventurerId } from '../../rules/ids.ts';
import { adventurerGeneration } from '../../rules/people/generations.ts';
import { YURI_CUSTOMER_ID } from '../../rules/people/person-ids.ts';
import type { GameSession } from '../../session/game-session.ts';

/** Set when he makes his promise at the counter. */
const PROMISE_FLAG = 'yuri_promise';

function getYuriAdventurer(this: GameSession): AdventurerRecord | null {
  const { personLinkManager, questSystem } = this.craft;
  return questSystem.getAdventurer(personLinkManager.getAdventurerIDFromCustomer(YURI_CUSTOMER_ID));
}

/** 0 a stranger, 1 the promise, 2 on his way, 3 past the beginner, 4 a known name, 5 a hero. */
function getYuriStep(this: GameSession): number {
  if (!this.conversation.hasFlag(YURI_CUSTOMER_ID, PROMISE_FLAG)) return 0;
  const adventurer = this.getYuriAdventurer();
  const owner = this.craft.observationSystem.getOwnersOfCustomer(YURI_CUSTOMER_ID).at(-1);
  if (!owner && !adventurer?.EquippedSwordID) return 1;
  const { fledgedLevel, namedQuests, heroQuests } = YURI_ARC_THRESHOLDS;
  const quests = adventurer?.TotalQuestsCompleted ?? 0;
  const hasEnded = owner?.Status === 'Berserk' || owner?.Status === 'Dead';
  if (quests >= heroQuests && !hasEnded) return 5;
  if (quests >= namedQuests) return owner?.Status === 'Hero' ? 5 : 4;
  if ((adventurer?.Level ?? 1) >= fledgedLevel) return 3;
  return quests >= 1 ? 2 : 1;
}

/** Once he has made his promise, he becomes an adventurer. */
function ensureYuriEnlisted(this: GameSession): void {
  if (!this.conversation.hasFlag(YURI_CUSTOMER_ID, PROMISE_FLAG)) return;
  const definition = this.customer.getUniqueCustomerDefinition(YURI_CUSTOMER_ID);
  const appearanceKey =
    definition?.AppearanceKey || this.getCustomerPresentation(YURI_CUSTOMER_ID).appearanceKey;
  const known = this.getYuriAdventurer();
  if (known) {
    if (!known.AppearanceKey) Object.assign(known, { AppearanceKey: appearanceKey, IsUnique: true });
    return;
  }
  const { personLinkManager } = this.craft;
  if (!personLinkManager.getPersonByCustomerID(YURI_CUSTOMER_ID)) {
    const name = definition?.Name || this.customer.getCustomerName(YURI_CUSTOMER_ID) || 'ユーリ';
    personLinkManager.registerPerson(name, YURI_CUSTOMER_ID);
  }
  const options = { appearanceKey, isUnique: true };
  const id = this.craft.registerCustomerAsAdventurer(YURI_CUSTOMER_ID, 1, 11, 12, 11, 100, options);
  takeOwnSwords(this, id);
}

/** He may have bought a sword on the very day of his promise. */
function takeOwnSwords({ craft }: GameSession, id: AdventurerId): void {
  const { observationSystem, questSystem } = craft;
  const adventurer = questSystem.getAdventurer(id);
  if (!adventurer) return;
  for (const owner of observationSystem.getOwnersOfCustomer(YURI_CUSTOMER_ID)) {
    observationSystem.identifyAdventurer(owner.RecordID, id, adventurerGeneration(adventurer));
  }
  const carried = observationSystem.getActiveOwners().find((owner) => owner.AdventurerID === id);
  if (carried) questSystem.equipSword(id, carried.SwordID);
}

export const yuriCareerOperations = { getYuriAdventurer, getYuriStep, ensureYuriEnlisted };
