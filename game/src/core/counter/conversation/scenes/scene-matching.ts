import type {
  ArrivalKind,
  ConversationScene,
  SceneCondition,
  SpeechRegister,
} from '../../../../content/conversation/scene.ts';
import type { DeedTie } from '../../../lives/hearsay/reputation-system.ts';
import type { CustomerId, Turn } from '../../../rules/ids.ts';
import type { ReputationDeedKind } from '../../../rules/people/deed-kinds.ts';
import type { HeirKin, HeirRelation } from '../../../rules/people/heir-kin.ts';
import type { CustomerMemory } from '../customer-memory.ts';
import type { Manner } from './scene-voices.ts';

/** What is known of the visitor and the shop when a scene is picked. */
export interface SceneContext {
  customerId: CustomerId;
  /** The unique customer whose role this heir carries on. */
  roleCustomerId?: CustomerId;
  /** A unique customer whose own words are written. */
  hasOwnLines: boolean;
  hasReservation: boolean;
  hasActiveCommission: boolean;
  hasRefundableSword: boolean;
  voice?: SpeechRegister;
  /** Of an ordinary visitor, by the name. */
  isWoman?: boolean;
  /** Of somebody without a register, but with lines for errands. */
  manner?: Manner;
  /** With this one, so at least 1. */
  visits: number;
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
  hasWares?: boolean;
  /** Nobody ordered it. */
  bringsGift?: boolean;
  fame: number;
  infamy: number;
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
    (!when.hasActiveCommission || visitor.hasActiveCommission) &&
    (!when.hasRefundableSword || visitor.hasRefundableSword) &&
    (!when.needsMaterialOffer || visitor.canOfferMaterial)
  );
}

function identityFits(when: SceneCondition, visitor: SceneContext): boolean {
  // An heir in a role is somebody else: scenes written for one person never fit, not even by the heir's own id.
  if (when.customerId !== undefined && visitor.roleCustomerId !== undefined) return false;
  return (
    (when.customerId === undefined || when.customerId === visitor.customerId) &&
    (when.roleCustomerId === undefined || when.roleCustomerId === visitor.roleCustomerId)
  );
}

function natureFits(when: SceneCondition, visitor: SceneContext): boolean {
  return (
    within(visitor.trust, when.minTrust, when.maxTrust) &&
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
    allows(when.arrival, visitor.arrival) &&
    equals(when.hasYourSword, visitor.hasYourSword) &&
    equals(when.hasWares, visitor.hasWares) &&
    equals(when.hasReferrer, visitor.hasReferrer) &&
    equals(when.hasTrophy, visitor.hasTrophy) &&
    equals(when.trophyFromDeed, visitor.trophyFromDeed) &&
    allows(when.knownDeed, visitor.knownDeed) &&
    allows(when.deedTie, visitor.deedTie) &&
    equals(when.isHeir, visitor.isHeir) &&
    allows(when.heirRelation, visitor.heirRelation) &&
    allows(when.heirKin, visitor.heirKin) &&
    equals(when.retiring, visitor.retiring) &&
    equals(when.retirementHasHeir, visitor.retirementHasHeir)
  );
}

function timesFit(when: SceneCondition, visitor: SceneContext): boolean {
  return (
    within(visitor.day, when.minDay) &&
    within(visitor.fame, when.minFame, when.maxFame) &&
    within(visitor.infamy, when.minInfamy) &&
    equals(when.atWar, visitor.atWar) &&
    allows(when.season, visitor.season)
  );
}

function memoryFits(when: SceneCondition, memory: CustomerMemory): boolean {
  return (
    within(memory.talks, when.minTalks, when.maxTalks) &&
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
    memoryFits(when, memory)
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
