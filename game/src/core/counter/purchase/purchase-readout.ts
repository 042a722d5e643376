/*
 * Turns exact figures about a sale into what the smith's eye can make out. getPurchaseReadout
 * takes the result of previewPurchase and blurs it into a price band, an outlook and a rounded
 * chance, and gives exact values once the eye is good enough. previewSaleOutcome projects the
 * buyer's erosion to the turn of their fate and hides what the eye cannot read. The skill insights
 * translate the numbers of each skill into short tags.
 */
import { wtpHalfWidthForEye } from '../../rules/balance/counter.ts';
import { QUEST_SUCCESS_BALANCE } from '../../rules/balance/errands.ts';
import type { CustomerId, SwordId } from '../../rules/ids.ts';
import { clamp, truncInt } from '../../rules/numbers.ts';
import { OUTLOOK_FEEL } from '../../rules/people/arrivals.ts';
import { type FateLeaning, fateLeaning } from '../../rules/people/fate-leaning.ts';
import { adventurerGeneration } from '../../rules/people/generations.ts';
import type { GameSession } from '../../session/game-session.ts';
import type { SkillEffect } from '../../workshop/appraisal/skill-effect-rows.ts';
import { bandAnchor, type Outlook, outlookFor, outlookForBand } from './purchase-outlook.ts';
import type { PurchaseReason } from './purchase-rules.ts';

/** What the smith can tell of a purchase: a band rather than the number, and a feeling rather than the odds. */
export interface PurchaseReadout {
  wtpLow: number;
  wtpHigh: number;
  wtpExact: number | null;
  preciseWtp: boolean;
  /**
   * The true chance if preciseChance is set, else a rounded feeling taken from the outlook. A
   * blocked sale has 0.
   */
  chance: number;
  blockedReason?: string;
  chanceExact: number | null;
  preciseChance: boolean;
  outlook: Outlook;
  /** The price lies above the whole band. */
  overEstimate: boolean;
  /** The price does not even reach the band. */
  withinEstimate: boolean;
  reasons: PurchaseReason[];
  preciseReasons: boolean;
}

export interface SkillInsight {
  name: string;
  description: string;
  tags: string[];
}

export interface SaleOutcomePreview {
  /** The eye reads the buyer's compatibility. */
  known: boolean;
  erosionPerTurn: number | null;
  /**
   * Null when the compatibility is not known; 0 when no turn of fate is ahead.
   */
  turnsToFate: number | null;
  /** Quality beyond what the buyer can bear. */
  excess: number | null;
  leaning: FateLeaning | 'unknown';
  /** Both only for adventurers. */
  questSuccessDelta: number | null;
  survivalDelta: number | null;
}

/** Tags that warn or promise; the others only inform. */
export const SKILL_TAG_TONES: Readonly<Record<string, 'good' | 'bad'>> = {
  暴走を招きやすい: 'bad',
  浸食を早める: 'bad',
  英雄化を促す: 'good',
  浸食を鎮める: 'good',
};

/**
 * Each skill is tested against every row, so it may carry several tags or none, in the order of
 * this table. An erosion change of 0.2, for one, lies between the two thresholds and earns no tag.
 * The keys of SKILL_TAG_TONES must match these texts exactly.
 */
const SKILL_TAGS: readonly (readonly [tag: string, applies: (effect: Readonly<SkillEffect>) => boolean])[] = [
  ['暴走を招きやすい', (effect) => effect.berserkBias >= 8],
  ['英雄化を促す', (effect) => effect.heroBias >= 8],
  ['浸食を早める', (effect) => effect.erosionPerDayDelta > 0.3],
  ['浸食を鎮める', (effect) => effect.erosionPerDayDelta < -0.3],
  ['高値で売れる', (effect) => effect.valueMultiplier >= 1.1],
  ['冒険に強い', (effect) => effect.questSuccessDelta >= 12],
  ['野心家が欲しがる', (effect) => effect.appealToAmbition >= 10],
  ['持ち主を生かす', (effect) => effect.deathChanceDelta <= -6],
  ['無茶をさせる', (effect) => effect.deathChanceDelta >= 4],
  ['高潔な者が好む', (effect) => effect.appealToEthics >= 10],
];

export const purchaseReadoutOperations = {
  getPurchaseReadout(
    this: GameSession,
    swordId: SwordId,
    customerId: CustomerId,
    offeredPrice?: number,
  ): PurchaseReadout | null {
    const preview = this.previewPurchase(swordId, customerId, offeredPrice);
    if (!preview) return null;
    const { willingToPay, blockedReason, reasons } = preview;
    const disclosure = this.wtpDisclosure;
    const eye = this.craft.getEffectiveAppraisalEye();
    const price = offeredPrice ?? this.craft.getCurrentPrice(swordId);

    const halfWidth = wtpHalfWidthForEye(eye, disclosure);
    const preciseWtp = halfWidth <= 0;
    // The full width of the band scales with the willingness, and the anchor says which share of
    // it lies below. With a half width of 0.1, a willingness of 1000 and an anchor of 0.25, the
    // width is 200 and the band runs from 950 to 1150.
    const width = 2 * halfWidth * willingToPay;
    // The anchor is asked for by customer and sword alone, not by price, so trying other prices
    // does not feed into where the band is placed.
    const anchor = preciseWtp ? 0 : bandAnchor(customerId, swordId);
    const wtpLow = Math.max(1, Math.round(willingToPay - width * anchor));
    const wtpHigh = Math.max(wtpLow, Math.round(wtpLow + width));

    // Without a precise eye the outlook comes from where the price lies in the visible band. Using
    // the true chance here would give away what the band hides.
    let outlook = preciseWtp ? outlookFor(preview.chance) : outlookForBand(price, wtpLow, wtpHigh);
    if (blockedReason) outlook = 'Hopeless';
    // The exact chance needs both: a band narrowed to a point and an eye that reaches its own
    // threshold.
    const preciseChance = preciseWtp && eye >= disclosure.exactChanceEye;
    const step = Math.max(1, disclosure.chanceQuantize);
    // A feeling of 62 with a step of 5 becomes 60. The step is held at 1 or more, since 0 would
    // divide by zero.
    const feltChance = preciseChance ? preview.chance : Math.round(OUTLOOK_FEEL[outlook] / step) * step;
    return {
      wtpLow,
      wtpHigh,
      wtpExact: preciseWtp ? willingToPay : null,
      preciseWtp,
      chance: blockedReason ? 0 : feltChance,
      ...(blockedReason && { blockedReason }),
      chanceExact: preciseChance ? preview.chance : null,
      preciseChance,
      outlook,
      overEstimate: !blockedReason && price > wtpHigh,
      withinEstimate: !blockedReason && price <= wtpLow,
      reasons,
      preciseReasons: eye >= disclosure.exactReasonEye,
    };
  },

  getSwordSkillInsights(this: GameSession, swordId: SwordId): SkillInsight[] {
    const sword = this.craft.craftingSystem.getSword(swordId);
    if (!sword) return [];
    return this.craft.getSwordSkills(sword).map((name) => {
      const effect = this.craft.skillEffects.get(name);
      const tags = SKILL_TAGS.filter(([, applies]) => applies(effect)).map(([tag]) => tag);
      return { name, description: effect.description, tags };
    });
  },

  /** What would become of this customer with this sword. */
  previewSaleOutcome(this: GameSession, swordId: SwordId, customerId: CustomerId): SaleOutcomePreview | null {
    const sword = this.craft.craftingSystem.getSword(swordId);
    if (!sword) return null;
    const { observationSystem, questSystem } = this.craft;
    const nature = this.getCustomerNature(customerId);
    const skills = this.craft.getSwordSkills(sword);
    const adventurer = questSystem.getAdventurer(this.resolveAdventurerId(customerId));
    // Looks up the person as an owner, so that erosion from an earlier sword counts. Whoever is no
    // adventurer is looked up with the id 0 and the customer's own name.
    const owner = observationSystem.getPersonOwner(
      customerId,
      adventurer?.AdventurerID ?? 0,
      adventurer?.Name ?? this.customer.getCustomerName(customerId),
      adventurer ? adventurerGeneration(adventurer) : undefined,
    );

    const known = this.craft.getCustomerInfoVisibility().swordCompatibility;
    const isHero = owner?.Status === 'Hero';
    const erosionPerTurn = observationSystem.getErosionRate({
      SwordQuality: sword.Quality,
      SwordErosion: sword.AppraisalResult?.ErosionLevel ?? 0,
      SwordCompatibility: nature.swordCompatibility,
      Skills: skills,
    });
    const eroded = owner?.CurrentErosion ?? 0;
    const toErode = observationSystem.getConfig().corruptionThreshold - eroded;
    // Part of a turn counts as a whole one: with 60 left to erode at 7 a turn, 60 / 7 = 8.57 gives
    // 9. Somebody already past the threshold still has one turn. 0 means that no fate is ahead,
    // for a hero or when erosion does not grow.
    const turnsToFate = isHero || erosionPerTurn <= 0 ? 0 : Math.max(1, Math.ceil(toErode / erosionPerTurn));
    // The margin is judged with the erosion expected on the fateful turn, not today's: 40 + 9 * 7
    // = 103, held at 100.
    const margin = observationSystem.getCorruptionMargin({
      Ambition: nature.ambition,
      Ethics: nature.ethics,
      Trust: nature.trust,
      CurrentErosion: clamp(eroded + turnsToFate * erosionPerTurn, 0, 100),
      Skills: skills,
    });

    // The later lines override the earlier ones. The check for what is known must come last, or it
    // would reveal a hero.
    let leaning: SaleOutcomePreview['leaning'] = turnsToFate === 0 ? 'even' : fateLeaning(margin);
    if (isHero) leaning = 'hero';
    if (!known) leaning = 'unknown';
    const powerPerPercent = QUEST_SUCCESS_BALANCE.effectivePowerPerPercent;
    // The two figures for adventurers do not depend on what the eye can read. Survival is the
    // death chance with its sign turned, so -6 becomes 6; subtracting from 0 avoids a negative
    // zero.
    return {
      known,
      erosionPerTurn: known ? erosionPerTurn : null,
      turnsToFate: known ? turnsToFate : null,
      excess: known ? sword.Quality - nature.swordCompatibility : null,
      leaning,
      questSuccessDelta: adventurer
        ? truncInt(this.craft.getSwordEffectivePower(swordId) / powerPerPercent)
        : null,
      survivalDelta: adventurer ? 0 - this.craft.skillEffects.aggregate(skills).deathChanceDelta : null,
    };
  },
};
