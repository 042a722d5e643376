/*
 * Works out beforehand what an answer would change, and then hides as much of it as the smith's
 * eye cannot read. The preview reads the session without carrying anything out, limits each change
 * to what can really take effect, and drops those that come to zero. The concealing method takes
 * such a list and strips it down by eye level, leaving gold as it is. The price of an answer is
 * computed in a function of its own, which is exported for use elsewhere.
 */
import type { Attitude, ChoiceEffects } from '../../../../content/conversation/scene.ts';
import type { CustomerId } from '../../../rules/ids.ts';
import { clamp } from '../../../rules/numbers.ts';
import type { GameSession } from '../../../session/game-session.ts';
import { MAX_DISCLOSURE } from '../customer-memory.ts';

export type EffectKind =
  'impression' | 'trust' | 'disclosure' | 'fame' | 'infamy' | 'faction' | 'gold' | 'affinity' | 'bargaining';

/** What an answer would change. The eye of the smith decides how much of it can be told beforehand. */
export interface EffectPreview {
  /**
   * After concealment only the kind is certain to be there; the optional fields appear as the eye
   * level allows.
   */
  kind: EffectKind;
  delta?: number;
  direction?: 'up' | 'down';
  magnitude?: 'small' | 'medium' | 'large';
  /** The faction. */
  target?: string;
}

/** Percent that a "business" answer adds to what the visitor pays in this visit. */
export const BARGAINING_STEP = 8;

/** The eye level from which each part of an effect can be read. */
const EYE_FOR = { kind: 2, direction: 3, magnitude: 4, delta: 5 };

export const effectPreviewOperations = {
  previewConversationChoiceEffects(
    this: GameSession,
    customerId: CustomerId,
    effects: ChoiceEffects | undefined,
    attitude: Attitude,
  ): EffectPreview[] {
    // An answer that leads to a trade gets no preview at all, not even of its other effects.
    if (effects?.tradeAction) return [];
    const {
      impression = 0,
      trust = 0,
      disclosure = 0,
      fame = 0,
      infamy = 0,
      factionStanding = 0,
    } = effects ?? {};
    const nature = this.getCustomerNature(customerId);
    const known = this.conversation.getDisclosure(customerId);
    // Limited to the range of the levels, so that the difference below shows only the levels
    // really gained.
    const willBeKnown = clamp(known + disclosure, 0, MAX_DISCLOSURE);
    // Each delta is what would remain after the limits. A trust of 95 with +10 shows 5, and a fame
    // of 3 with -5 shows -3. Being acquainted lifts the disclosure to at least 1, just as the
    // acquaint step does. Faction standing shows 0 for a visitor without affiliation, since it
    // would have no effect.
    const changes: (EffectPreview & { delta: number })[] = [
      { kind: 'impression', delta: impression },
      { kind: 'trust', delta: clamp(nature.trust + trust, 0, 100) - nature.trust },
      { kind: 'disclosure', delta: (effects?.acquaint ? Math.max(1, willBeKnown) : willBeKnown) - known },
      { kind: 'fame', delta: Math.max(fame, -this.getReputation()) },
      { kind: 'infamy', delta: Math.max(infamy, -this.craft.getInfamy()) },
      { kind: 'faction', delta: nature.affiliation ? factionStanding : 0, target: nature.affiliation },
      { kind: 'gold', delta: -priceOfAnswer(this, customerId, effects) },
      { kind: 'affinity', delta: effects?.acquaint && isNewAdventurer(this, customerId) ? 1 : 0 },
      { kind: 'bargaining', delta: attitude === 'business' ? BARGAINING_STEP : 0 },
    ];
    // This also drops the gold entry of a free answer, whose negated price is -0, because -0
    // equals 0 in this comparison.
    return changes.filter(({ delta }) => delta !== 0);
  },

  /** Gold is plain to see; everything else takes an eye for people. */
  concealConversationChoiceEffects(
    this: GameSession,
    effects: readonly EffectPreview[],
    eyeLevel: number,
  ): EffectPreview[] {
    return effects
      .filter(({ kind }) => kind === 'gold' || eyeLevel >= EYE_FOR.kind)
      .map((effect) => {
        // From level 5 on the effect passes unchanged. A trust of +5 reads as the bare kind at
        // level 2, as "up" at 3, and as "up" and "medium" at 4.
        if (effect.kind === 'gold' || eyeLevel >= EYE_FOR.delta) return effect;
        // The exact delta is taken out here and must not be copied into the result. The faction is
        // named as soon as the kind can be read.
        const { kind, target, delta = 0 } = effect;
        return {
          kind,
          ...(target && { target }),
          ...(eyeLevel >= EYE_FOR.direction && { direction: delta > 0 ? 'up' : 'down' }),
          ...(eyeLevel >= EYE_FOR.magnitude && { magnitude: magnitudeOf(delta) }),
        };
      });
  },
};

/** What the answer asks the smith to pay, whether or not the gold is there. */
export function priceOfAnswer(
  session: GameSession,
  customerId: CustomerId,
  { costGold = 0, refundSword, trophy, retirement }: ChoiceEffects = {},
): number {
  // Each part is looked up only if the answer has it. Whatever is missing, be it false or
  // undefined, counts as 0 in the sum, so 100G of cost and a refund of 300G give 400.
  const refund = refundSword && session.getRefundOffer(customerId)?.price;
  const goods = trophy && session.getTrophyPrice(trophy);
  const oldSword = retirement === 'buyback' && session.getRetirementOffer(customerId)?.buybackPrice;
  return costGold + (refund || 0) + (goods || 0) + (oldSword || 0);
}

/**
 * Must agree with the test in the acquaint step, or the preview would promise an affinity that the
 * answer does not give.
 */
function isNewAdventurer(session: GameSession, customerId: CustomerId): boolean {
  const adventurerId = session.resolveAdventurerId(customerId);
  return adventurerId > 0 && !session.requests.hasAffinityRecord(adventurerId);
}

/**
 * Sizes ignore the sign: up to 2 is small, 3 to 5 is medium, and from 6 on it is large, so a
 * bargaining step of 8 reads as large.
 */
function magnitudeOf(delta: number): 'small' | 'medium' | 'large' {
  const size = Math.abs(delta);
  if (size <= 2) return 'small';
  return size <= 5 ? 'medium' : 'large';
}
