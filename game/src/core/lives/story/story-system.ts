import type { CharacterFate, EndingId } from '../../../content/story/scene.ts';
import type { CustomerId, SwordId, Turn } from '../../rules/ids.ts';

export interface FateRecord {
  fate: CharacterFate;
  swordId: SwordId;
  /** Died before the time, on the way for the shop. */
  isEarly?: true;
  /** How far Yuri had come by then. Older saves don't know. */
  step?: number;
}

export interface ChronicleState {
  completedMilestones: string[];
  swordBindings: [string, SwordId][];
  sceneReadTurns: [string, Turn][];
  materialDeliveries: [Turn, number][];
  fates: [CustomerId, FateRecord][];
}

export interface StoryState {
  seenScenes: string[];
  choices: [string, string][];
  seenEndings: EndingId[];
  flags: string[];
  introSeen: boolean;
  characterChronicles: ChronicleState;
}

/** Saves of older versions lack some lists, or the chronicles as a whole. */
export type SavedStoryState = Partial<Omit<StoryState, 'characterChronicles'>> & {
  characterChronicles?: Partial<ChronicleState>;
};

const MAX_MATERIAL_DELIVERIES = 500;
const OLD_ENDING_PREFIX = 'ending:';

const isBlank = (text: string): boolean => text.trim() === '';

/** What the player has read and decided, and how far the character chronicles got. */
export class StorySystem {
  private seenScenes = new Set<string>();
  /** Older saves know that a scene was read, but not when. */
  private sceneReadTurns = new Map<string, Turn>();
  private choices = new Map<string, string>();
  private seenEndings = new Set<EndingId>();
  /** Set by choices; the guide's marks are kept here too. */
  private flags = new Set<string>();
  private introSeen = false;
  /** Keyed by customer id, colon and milestone id. */
  private completedMilestones = new Set<string>();
  /** Keyed by customer id, colon and binding key. */
  private swordBindings = new Map<string, SwordId>();
  private fates = new Map<CustomerId, FateRecord>();
  private materialDeliveries: [Turn, number][] = [];

  isSceneSeen(id: string): boolean {
    return this.seenScenes.has(id);
  }

  markSceneSeen(id: string): void {
    if (!isBlank(id)) this.seenScenes.add(id);
  }

  /** Reading a scene again does not move the turn of its first reading. */
  markSceneSeenAt(id: string, turn: Turn): void {
    if (isBlank(id)) return;
    this.seenScenes.add(id);
    if (!this.sceneReadTurns.has(id)) this.sceneReadTurns.set(id, Math.max(0, Math.floor(turn)));
  }

  getSceneReadTurn(id: string): Turn | undefined {
    return this.sceneReadTurns.get(id);
  }

  getSeenScenes(): string[] {
    return [...this.seenScenes];
  }

  recordChoice(sceneId: string, choiceId: string): void {
    if (!isBlank(sceneId) && !isBlank(choiceId)) this.choices.set(sceneId, choiceId);
  }

  getChoice(sceneId: string): string | undefined {
    return this.choices.get(sceneId);
  }

  isEndingSeen(ending: EndingId): boolean {
    return this.seenEndings.has(ending);
  }

  markEndingSeen(ending: EndingId): void {
    if (!isBlank(ending)) this.seenEndings.add(ending);
  }

  getSeenEndings(): EndingId[] {
    return [...this.seenEndings];
  }

  hasFlag(flag: string): boolean {
    return this.flags.has(flag);
  }

  setFlag(flag: string): void {
    if (!isBlank(flag)) this.flags.add(flag);
  }

  clearFlag(flag: string): void {
    this.flags.delete(flag);
  }

  getFlags(): string[] {
    return [...this.flags];
  }

  isIntroSeen(): boolean {
    return this.introSeen;
  }

  markIntroSeen(): void {
    this.introSeen = true;
  }

  isCharacterMilestoneComplete(key: string): boolean {
    return this.completedMilestones.has(key);
  }

  completeCharacterMilestone(key: string): void {
    if (!isBlank(key)) this.completedMilestones.add(key);
  }

  getCharacterSwordBinding(key: string): SwordId | undefined {
    return this.swordBindings.get(key);
  }

  bindCharacterSword(key: string, swordId: SwordId): void {
    if (!isBlank(key) && swordId > 0) this.swordBindings.set(key, Math.floor(swordId));
  }

  getCharacterFate(customerId: CustomerId): FateRecord | undefined {
    const record = this.fates.get(customerId);
    return record && { ...record };
  }

  /** The first fate stays for good. `swordId`: 0 for somebody who never had a sword of the shop. */
  recordCharacterFate(
    customerId: CustomerId,
    fate: CharacterFate,
    swordId: SwordId,
    { isEarly = false, step }: { isEarly?: boolean; step?: number } = {},
  ): void {
    if (customerId <= 0 || this.fates.has(customerId)) return;
    this.fates.set(customerId, {
      fate,
      swordId,
      ...(isEarly && { isEarly }),
      ...(step !== undefined && { step }),
    });
  }

  /** `contributor` is an adventurer's id, or 1000000 plus a customer's. */
  recordMaterialDelivery(turn: Turn, contributor: number): void {
    if (contributor <= 0) return;
    this.materialDeliveries.push([Math.max(0, Math.floor(turn)), Math.floor(contributor)]);
    if (this.materialDeliveries.length > MAX_MATERIAL_DELIVERIES) this.materialDeliveries.shift();
  }

  getMaterialDeliveries(): [Turn, number][] {
    return this.materialDeliveries.map(([turn, contributor]) => [turn, contributor]);
  }

  toState(): StoryState {
    return {
      seenScenes: this.getSeenScenes(),
      choices: [...this.choices],
      seenEndings: this.getSeenEndings(),
      flags: this.getFlags(),
      introSeen: this.introSeen,
      characterChronicles: {
        completedMilestones: [...this.completedMilestones],
        swordBindings: [...this.swordBindings],
        sceneReadTurns: [...this.sceneReadTurns],
        materialDeliveries: this.getMaterialDeliveries(),
        fates: Array.from(this.fates, ([customerId, record]) => [customerId, { ...record }]),
      },
    };
  }

  loadState(state: SavedStoryState): void {
    const chronicles = state.characterChronicles ?? {};
    this.seenScenes = new Set(state.seenScenes);
    this.choices = new Map(state.choices);
    this.seenEndings = new Set(state.seenEndings);
    this.flags = new Set(state.flags);
    this.introSeen = state.introSeen ?? false;
    this.completedMilestones = new Set(chronicles.completedMilestones);
    this.swordBindings = new Map(chronicles.swordBindings);
    this.sceneReadTurns = new Map(chronicles.sceneReadTurns);
    this.materialDeliveries = (chronicles.materialDeliveries ?? []).map(([turn, who]) => [turn, who]);
    this.fates = new Map((chronicles.fates ?? []).map(([id, record]) => [id, { ...record }]));
  }

  /** Before there was a story record, the campaign kept its flags and the endings in one list. */
  migrateLegacyFlags(flags: readonly string[]): void {
    for (const flag of flags) {
      if (flag.startsWith(OLD_ENDING_PREFIX)) {
        this.markEndingSeen(flag.slice(OLD_ENDING_PREFIX.length) as EndingId);
      } else this.setFlag(flag);
    }
  }
}
