import type { CharacterChronicle, ChronicleMilestone } from '../../../../content/people/chronicle-rows.ts';
import { CHARACTER_CHRONICLES } from '../../../../content/story/chronicle.ts';
import type { CharacterFate } from '../../../../content/story/scene.ts';
import type { CustomerId, SwordId } from '../../../rules/ids.ts';
import { YURI_CUSTOMER_ID } from '../../../rules/people/person-ids.ts';
import type { GameSession } from '../../../session/game-session.ts';
import type { OwnerRecord, OwnerStatus } from '../../owners/owner-record.ts';
import { renewalStep } from '../../people/next-step.ts';
import type { FateRecord } from '../story-system.ts';
import { arcEndingForMilestone, arcMilestoneScene, arcStepCount } from './chronicle-lookups.ts';

/** The sword that the chapters are about. */
const MAIN_SWORD = 'main';

export const chronicleOperations = {
  characterMilestoneKey(this: GameSession, customerId: CustomerId, milestoneId: string): string {
    return `${customerId}:${milestoneId}`;
  },

  characterBindingKey(this: GameSession, customerId: CustomerId, key: string): string {
    return `${customerId}:${key}`;
  },

  getCharacterSwordBinding(this: GameSession, customerId: CustomerId, key = MAIN_SWORD): SwordId | undefined {
    return this.story.getCharacterSwordBinding(this.characterBindingKey(customerId, key));
  },

  /** A chapter never follows on the turn on which the one before it was read. */
  canFollowCharacterScene(this: GameSession, sceneId: string): boolean {
    if (!this.isStorySceneSeen(sceneId)) return false;
    const readTurn = this.story.getSceneReadTurn(sceneId);
    return readTurn === undefined || readTurn < this.getDay();
  },

  /** Completes the milestone when its goal is met, and binds the sword that the chronicle follows from there. */
  isCharacterMilestoneSatisfied(this: GameSession, customerId: CustomerId, milestoneId: string): boolean {
    const ending = arcEndingForMilestone(customerId, milestoneId);
    if (!ending && this.getInheritedRole(customerId) !== undefined) return false;
    const key = this.characterMilestoneKey(customerId, milestoneId);
    if (this.story.isCharacterMilestoneComplete(key)) return true;
    const chronicle = CHARACTER_CHRONICLES.get(customerId);
    if (!chronicle) return false;
    const isMet = ending
      ? isFateReached(this, chronicle, ending.fate)
      : isGoalReached(this, chronicle, milestoneId);
    if (isMet) this.story.completeCharacterMilestone(key);
    return isMet;
  },

  /** A sword that a chronicle follows belongs to its story until all chapters are told. */
  isChronicleOpen(this: GameSession, chronicle: CharacterChronicle): boolean {
    return nextChapter(this, chronicle) !== undefined;
  },

  /** The first fate that is found stays for good. */
  getChronicleFate(this: GameSession, customerId: CustomerId): FateRecord | undefined {
    const known = this.story.getCharacterFate(customerId);
    if (known) return known;
    const main = this.getCharacterSwordBinding(customerId);
    const [last] = this.craft.observationSystem
      .getOwnersOfCustomer(customerId)
      .filter(hasFate)
      .filter(({ SwordID }) => main === undefined || SwordID === main)
      .sort((a, b) => b.OutcomeDay - a.OutcomeDay || b.RecordID - a.RecordID);
    if (!last) return undefined;
    this.story.recordCharacterFate(customerId, last.Status, last.SwordID);
    return { fate: last.Status, swordId: last.SwordID };
  },

  boundSwordOwnerStatus(
    this: GameSession,
    customerId: CustomerId,
    swordId: SwordId,
  ): OwnerStatus | undefined {
    return this.craft.observationSystem
      .getOwnersOfCustomer(customerId)
      .findLast((record) => record.SwordID === swordId)?.Status;
  },

  boundSwordWasLost(this: GameSession, customerId: CustomerId, swordId: SwordId): boolean {
    return this.boundSwordOwnerStatus(customerId, swordId) === 'Lost';
  },

  boundSwordWasReturned(this: GameSession, customerId: CustomerId, swordId: SwordId): boolean {
    return this.boundSwordOwnerStatus(customerId, swordId) === 'Retired';
  },

  /** A new sword takes the place of one that was lost or given back, whatever it is. */
  refreshCharacterSwordOnSale(this: GameSession, customerId: CustomerId, swordId: SwordId): void {
    const chronicle = CHARACTER_CHRONICLES.get(customerId);
    if (!chronicle || this.getInheritedRole(customerId) !== undefined) return;
    const key = this.characterBindingKey(customerId, MAIN_SWORD);
    const main = this.getCharacterSwordBinding(customerId);
    if (main !== undefined) {
      const isGone = this.boundSwordWasLost(customerId, main) || this.boundSwordWasReturned(customerId, main);
      if (isGone) this.story.bindCharacterSword(key, swordId);
      return;
    }
    const binding = chronicle.required.find(
      ({ bindSword, sceneId }) => bindSword?.key === MAIN_SWORD && this.isStorySceneSeen(sceneId),
    )?.bindSword;
    if (binding && this.characterSwordMatches(swordId, binding.criteria, customerId)) {
      this.story.bindCharacterSword(key, swordId);
    }
  },

  /** The story goes on with the sword that the person carries now. */
  followExchangedSword(this: GameSession, customerId: CustomerId, old: SwordId, given: SwordId): void {
    if (this.getCharacterSwordBinding(customerId) !== old) return;
    this.story.bindCharacterSword(this.characterBindingKey(customerId, MAIN_SWORD), given);
  },

  /** How far the person's story has come: 1 for the meeting, one more for each chapter, the last for the fate. */
  getPersonArcStep(this: GameSession, customerId: CustomerId): number {
    if (customerId === YURI_CUSTOMER_ID) return this.getYuriStep();
    const chronicle = CHARACTER_CHRONICLES.get(customerId);
    if (!chronicle || !this.hasMet(customerId)) return 0;
    if (!this.isStorySceneSeen(chronicle.introSceneId)) return 1;
    const next = nextChapter(this, chronicle);
    if (!next) return arcStepCount(chronicle) - (this.getChronicleFate(customerId) ? 0 : 1);
    const isReady = this.isCharacterMilestoneSatisfied(customerId, next.milestoneId);
    return 1 + chronicle.required.indexOf(next) + (isReady ? 1 : 0);
  },

  characterChronicleTitle(this: GameSession, chronicle: CharacterChronicle): string {
    const { customerId, introSceneId } = chronicle;
    if (!this.isStorySceneSeen(introSceneId)) return '出会い';
    const next = nextChapter(this, chronicle);
    if (next) {
      return this.isCharacterMilestoneSatisfied(customerId, next.milestoneId)
        ? next.completedTitle
        : next.objectiveTitle;
    }
    return this.personFateTitle(this.getChronicleFate(customerId)?.fate) || '運命を見届ける';
  },

  /** What the smith can do for the story to go on. Empty once it has been told to the end. */
  characterChronicleNext(this: GameSession, chronicle: CharacterChronicle): string {
    const { customerId, introSceneId, endings } = chronicle;
    if (!this.isStorySceneSeen(introSceneId)) return 'その日の店じまいに人物章を読み、望みを確かめる';
    const next = nextChapter(this, chronicle);
    if (next && this.isCharacterMilestoneSatisfied(customerId, next.milestoneId)) {
      return '条件を果たした。次の店じまいに続章が語られる';
    }
    const fate = next ? undefined : this.getChronicleFate(customerId)?.fate;
    if (fate) {
      return this.isStorySceneSeen(endings[fate]) ? '' : '運命は定まった。次の店じまいに結末が語られる';
    }
    // Nothing is asked for the dead, though their chapters may still come.
    if (this.isCustomerDeceased(customerId)) return '';
    if (!next) {
      return (
        renewalStep(this.getPersonFate(customerId)) ||
        '託した剣の行く末を見届ける — 「観察の水晶」で運命が分かる'
      );
    }
    const main = this.getCharacterSwordBinding(customerId);
    if (main !== undefined && this.boundSwordWasLost(customerId, main)) {
      return '託した剣は失われた。もう一振り託して縁を結び直す（期限なし）';
    }
    if (main !== undefined && this.boundSwordWasReturned(customerId, main)) {
      return '剣を置いた。もう一振り託せば、縁を結び直せる（期限なし）';
    }
    return next.objectiveHint;
  },
};

function isFateReached(
  session: GameSession,
  { customerId, required, introSceneId }: CharacterChronicle,
  fate: CharacterFate,
): boolean {
  const lastChapter = required.at(-1)?.sceneId ?? introSceneId;
  // The roster names the fate on the turn of the last chapter, so it is settled then; its scene comes a turn later.
  const isFate = session.isStorySceneSeen(lastChapter) && session.getChronicleFate(customerId)?.fate === fate;
  return isFate && session.canFollowCharacterScene(lastChapter);
}

function nextChapter(session: GameSession, { required }: CharacterChronicle): ChronicleMilestone | undefined {
  return required.find(({ sceneId }) => !session.isStorySceneSeen(sceneId));
}

function isGoalReached(session: GameSession, chronicle: CharacterChronicle, milestoneId: string): boolean {
  const { customerId, required, introSceneId } = chronicle;
  const found = arcMilestoneScene(customerId, milestoneId);
  if (!found) return false;
  const { scene: milestone, optional } = found;
  if (!optional) {
    const previous = required[required.indexOf(milestone) - 1]?.sceneId ?? introSceneId;
    if (!session.canFollowCharacterScene(previous)) return false;
  }
  if (!session.evaluateCharacterCondition(customerId, milestone.conditions)) return false;
  const { bindSword } = milestone;
  if (!bindSword) return true;
  const swordId = session.findMatchingCharacterSword(customerId, bindSword.source, bindSword.criteria);
  if (swordId === undefined) return false;
  session.story.bindCharacterSword(session.characterBindingKey(customerId, bindSword.key), swordId);
  return true;
}

function hasFate(record: OwnerRecord): record is OwnerRecord & { Status: CharacterFate } {
  return record.Status === 'Hero' || record.Status === 'Berserk' || record.Status === 'Dead';
}
