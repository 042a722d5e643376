import type {
  AftermathKind,
  ArrivalKind,
  ConversationScene,
  SceneCondition,
  SpeechRegister,
} from '../../../../content/conversation/scene.ts';
import type { DeedTie } from '../../../lives/hearsay/reputation-system.ts';
import type { CustomerId, Turn } from '../../../rules/ids.ts';
import type { ReputationDeedKind } from '../../../rules/people/deed-kinds.ts';
import type { HeirKin, HeirRelation } from '../../../rules/people/heir-kin.ts';
import { type CustomerMemory, turnsKnown } from '../customer-memory.ts';
import type { Manner } from './scene-voices.ts';

/** What is known of the visitor and the shop when a scene is picked. */
export interface SceneContext {
  customerId: CustomerId;
  /** The unique customer whose role this heir carries on. */
  roleCustomerId?: CustomerId;
  /** A unique customer whose own words are written. */
  hasOwnLines: boolean;
  hasReservation: boolean;
  /** Also on visits that are about something else. */
  hasHeldSword?: boolean;
  hasActiveCommission: boolean;
  hasRefundableSword: boolean;
  erosion?: number;
  /** How long that sword has been the visitor's. */
  heldTurns?: Turn;
  /** Since the smith named it; absent for a sword without such a name. */
  namedTurns?: Turn;
  hasGivenUpSword?: boolean;
  voice?: SpeechRegister;
  /** Of an ordinary visitor, by the name. */
  isWoman?: boolean;
  looksYoung?: boolean;
  /** Of somebody without a register, but with lines for errands. */
  manner?: Manner;
  /** With this one, so at least 1. */
  visits: number;
  isExpectedAgain?: boolean;
  arrival: ArrivalKind;
  trust: number;
  day: Turn;
  canOfferMaterial: boolean;
  affiliation?: string;
  ambition: number;
  ethics: number;
  compatibility: number;
  lifespanDays: number;
  desiredCategory?: string;
  hasYourSword: boolean;
  hasBought?: boolean;
  hasWares?: boolean;
  /** Absent while no sword would do. */
  canAfford?: boolean;
  pending?: readonly AftermathKind[];
  fame: number;
  infamy: number;
  /** In the shop's till. */
  gold: number;
  atWar: boolean;
  season: number;
  hasReferrer: boolean;
  hasTrophy: boolean;
  trophyFromDeed: boolean;
  knownDeed?: ReputationDeedKind;
  deedTie?: DeedTie;
  /** An heir who has not yet told of the predecessor. */
  isHeir: boolean;
  heirRelation?: HeirRelation;
  heirKin?: HeirKin;
  predecessorFell?: boolean;
  /** From the predecessor's first talk to the end. */
  predecessorTurns?: Turn;
  heirTurn?: number;
  retiring: boolean;
  /** Absent unless the visitor is retiring. */
  retirementHasHeir?: boolean;
}

function within(value: number, min = Number.NEGATIVE_INFINITY, max = Number.POSITIVE_INFINITY): boolean {
  return value >= min && value <= max;
}

function allows<T>(list: readonly T[] | undefined, value: T | undefined): boolean {
  return list === undefined || (value !== undefined && list.includes(value));
}

function equals(wanted: boolean | undefined, actual: boolean | undefined): boolean {
  return wanted === undefined || wanted === actual;
}

/** What the shop owes a visitor comes before all small talk. */
function businessFits(when: SceneCondition, visitor: SceneContext): boolean {
  if (visitor.hasReservation) {
    if (!when.hasReservation) return false;
  } else if (visitor.hasActiveCommission && !when.hasActiveCommission) return false;
  return (
    (!when.hasReservation || visitor.hasReservation) &&
    !(when.hasHeldSword === false && visitor.hasHeldSword) &&
    (!when.hasActiveCommission || visitor.hasActiveCommission) &&
    (!when.hasRefundableSword || visitor.hasRefundableSword) &&
    within(visitor.heldTurns ?? 0, when.minHeldTurns) &&
    within(visitor.erosion ?? 0, when.minErosion) &&
    within(visitor.namedTurns ?? -1, when.minNamedTurns) &&
    equals(when.hasGivenUpSword, visitor.hasGivenUpSword) &&
    (!when.needsMaterialOffer || visitor.canOfferMaterial)
  );
}

function identityFits(when: SceneCondition, visitor: SceneContext): boolean {
  // An heir in a role is somebody else: scenes written for one person never fit, not even by the heir's own id.
  if (when.customerId !== undefined && visitor.roleCustomerId !== undefined) return false;
  return (
    (when.customerId === undefined || when.customerId === visitor.customerId) &&
    (when.roleCustomerId === undefined || when.roleCustomerId === visitor.roleCustomerId) &&
    (when.heirTurn === undefined || when.heirTurn === visitor.heirTurn)
  );
}

function natureFits(when: SceneCondition, visitor: SceneContext): boolean {
  return (
    within(visitor.trust, when.minTrust, when.maxTrust) &&
    (!when.looksYoung || visitor.looksYoung === true) &&
    within(visitor.ambition, when.minAmbition, when.maxAmbition) &&
    within(visitor.ethics, when.minEthics, when.maxEthics) &&
    within(visitor.compatibility, when.minCompatibility, when.maxCompatibility) &&
    within(visitor.lifespanDays, undefined, when.maxLifespanDays) &&
    allows<string>(when.affiliation, visitor.affiliation) &&
    allows<string>(when.desiredCategory, visitor.desiredCategory)
  );
}

function occasionFits(when: SceneCondition, visitor: SceneContext): boolean {
  return (
    (when.visit === undefined || (when.visit === 'first') === visitor.visits <= 1) &&
    within(visitor.visits, undefined, when.maxVisits) &&
    equals(when.isExpectedAgain, visitor.isExpectedAgain) &&
    allows(when.arrival, visitor.arrival) &&
    equals(when.hasYourSword, visitor.hasYourSword) &&
    equals(when.hasBought, visitor.hasBought) &&
    equals(when.hasWares, visitor.hasWares) &&
    (!when.findsSword || visitor.canAfford !== undefined) &&
    equals(when.canAfford, visitor.canAfford) &&
    !when.notPending?.some((kind) => visitor.pending?.includes(kind)) &&
    equals(when.hasReferrer, visitor.hasReferrer) &&
    equals(when.hasTrophy, visitor.hasTrophy) &&
    equals(when.trophyFromDeed, visitor.trophyFromDeed) &&
    allows(when.knownDeed, visitor.knownDeed) &&
    allows(when.deedTie, visitor.deedTie) &&
    equals(when.isHeir, visitor.isHeir) &&
    allows(when.heirRelation, visitor.heirRelation) &&
    allows(when.heirKin, visitor.heirKin) &&
    equals(when.predecessorFell, visitor.predecessorFell) &&
    within(visitor.predecessorTurns ?? 0, when.minPredecessorTurns, when.maxPredecessorTurns) &&
    equals(when.retiring, visitor.retiring) &&
    equals(when.retirementHasHeir, visitor.retirementHasHeir)
  );
}

function timesFit(when: SceneCondition, visitor: SceneContext): boolean {
  return (
    within(visitor.day, when.minDay) &&
    within(visitor.fame, when.minFame, when.maxFame) &&
    within(visitor.infamy, when.minInfamy) &&
    within(visitor.gold, undefined, when.maxGold) &&
    equals(when.atWar, visitor.atWar) &&
    allows(when.season, visitor.season)
  );
}

function memoryFits(when: SceneCondition, memory: CustomerMemory, today: Turn): boolean {
  return (
    within(memory.talks, when.minTalks, when.maxTalks) &&
    within(turnsKnown(memory, today), when.minKnownTurns) &&
    (when.flags ?? []).every((flag) => memory.flags.includes(flag)) &&
    !(when.notFlags ?? []).some((flag) => memory.flags.includes(flag))
  );
}

/** Everything but the way of speaking; `memory` is that from before this talk. */
export function conditionFits(when: SceneCondition, visitor: SceneContext, memory: CustomerMemory): boolean {
  return (
    businessFits(when, visitor) &&
    identityFits(when, visitor) &&
    natureFits(when, visitor) &&
    occasionFits(when, visitor) &&
    timesFit(when, visitor) &&
    memoryFits(when, memory, visitor.day)
  );
}

/** Whoever has lines of their own, or of a role, never speaks those of just anybody. */
export function voiceFits({ when }: ConversationScene, visitor: SceneContext): boolean {
  const { customerId, roleCustomerId, isCast, voice } = when;
  if (isCast) return visitor.hasOwnLines || visitor.roleCustomerId !== undefined;
  if (visitor.roleCustomerId !== undefined) return roleCustomerId === visitor.roleCustomerId;
  if (visitor.hasOwnLines) return customerId === visitor.customerId;
  return voice === undefined || visitor.voice === undefined || voice.includes(visitor.voice);
}
