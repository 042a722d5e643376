import type { CharacterFate } from '../../../content/story/scene.ts';
import { YURI_ARC_THRESHOLDS } from '../../rules/balance/lives.ts';
import type { AdventurerRecord } from '../../rules/database/records.ts';
import type { AdventurerId } from '../../rules/ids.ts';
import { adventurerGeneration } from '../../rules/people/generations.ts';
import { YURI_CUSTOMER_ID } from '../../rules/people/person-ids.ts';
import type { GameSession } from '../../session/game-session.ts';
import type { LineageEnd } from '../lineage/lineage-system.ts';
import { isEndOfLife } from '../owners/owner-rules.ts';
import { STORY_SCENES } from '../story/story-scene-list.ts';

/** Set when he makes his promise at the counter. */
const PROMISE_FLAG = 'yuri_promise';

export const yuriCareerOperations = {
  getYuriAdventurer(this: GameSession): AdventurerRecord | null {
    const { personLinkManager, questSystem } = this.craft;
    return questSystem.getAdventurer(personLinkManager.getAdventurerIDFromCustomer(YURI_CUSTOMER_ID));
  },

  /** 0 a stranger, 1 the promise, 2 on his way, 3 past the beginner, 4 a known name, 5 a hero. */
  getYuriStep(this: GameSession): number {
    // Whoever is an adventurer under his number by then is somebody else.
    const end = this.story.getCharacterFate(YURI_CUSTOMER_ID);
    if (end?.step !== undefined) return end.step;
    if (!this.conversation.hasFlag(YURI_CUSTOMER_ID, PROMISE_FLAG)) return 0;
    if (end) return stepTold(this);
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
  },

  /** Written down once, before somebody else takes his place: his last scene and his goal go by it for good. */
  keepYuriFate(this: GameSession, adventurerId: AdventurerId, end: LineageEnd): void {
    if (this.getYuriAdventurer()?.AdventurerID !== adventurerId || !isYuriHimself(this)) return;
    const sword = this.craft.observationSystem.getOwnersOfCustomer(YURI_CUSTOMER_ID).at(-1)?.SwordID ?? 0;
    const fate = end === 'fallen' ? 'Berserk' : 'Dead';
    const isEarly = fate === 'Dead' && this.getAdventurerRemainingLifespan(adventurerId) !== 0;
    this.story.recordCharacterFate(YURI_CUSTOMER_ID, fate, sword, { isEarly, step: this.getYuriStep() });
  },

  /** How his life ended; undefined while he lives. */
  getYuriFate(this: GameSession): CharacterFate | undefined {
    const known = this.story.getCharacterFate(YURI_CUSTOMER_ID)?.fate;
    if (known || !isYuriHimself(this)) return known;
    const fate = this.getPersonFate(YURI_CUSTOMER_ID);
    return fate === 'Dead' || fate === 'Berserk' ? fate : undefined;
  },

  /** Of whoever is Yuri himself; undefined for all others. */
  getFateOfYuri(this: GameSession, adventurerId: AdventurerId): CharacterFate | undefined {
    const isHe = this.getYuriAdventurer()?.AdventurerID === adventurerId && isYuriHimself(this);
    return isHe ? this.getYuriFate() : undefined;
  },

  /** For whoever died without ever setting out, and for older saves, which let him live on after his last scene. */
  settleYuriFate(this: GameSession): void {
    const heir = this.getLineage(YURI_CUSTOMER_ID);
    const name = heir?.predecessorName ?? this.customer.getCustomerName(YURI_CUSTOMER_ID);
    const last = this.craft.observationSystem
      .getOwnersOfCustomer(YURI_CUSTOMER_ID)
      .find((owner) => owner.OwnerName === name && isEndOfLife(owner));
    const fate = heir?.end === 'fallen' || last?.Status === 'Berserk' ? 'Berserk' : 'Dead';
    if (heir || last) this.story.recordCharacterFate(YURI_CUSTOMER_ID, fate, last?.SwordID ?? 0);
  },

  /** Once he has made his promise, he becomes an adventurer. */
  ensureYuriEnlisted(this: GameSession): void {
    if (this.isCustomerDeceased(YURI_CUSTOMER_ID)) return;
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
    const affiliation = this.customerNatures.get(YURI_CUSTOMER_ID)?.affiliation;
    if (affiliation) Object.assign(this.craft.questSystem.getAdventurer(id)!, { Affiliation: affiliation });
    takeOwnSwords(this, id);
  },
};

/** Of a life that ended in an older save, only what was told is still known. */
function stepTold(session: GameSession): number {
  const steps = STORY_SCENES.flatMap(({ id, trigger }) =>
    trigger.kind === 'arc' && session.isStorySceneSeen(id) ? trigger.step : [],
  );
  return Math.max(1, ...steps);
}

/** And not an heir under his number. */
function isYuriHimself(session: GameSession): boolean {
  return session.getLineage(YURI_CUSTOMER_ID) === null;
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
