/*
 * Answers what the display does to visitors and how a displayed sword compares with the one a
 * customer carries. The slots are first reduced to the swords that can be seen, optionally
 * rearranged for a trial, and then handed to the evaluation. The comparison feeds the decision
 * whether a visitor asks for a sword at all, while the appreciation measures how much they want
 * it. The operations run with the game session as their receiver and only read from it.
 */
import type { ExhibitionMotive } from '../../../content/people/person.ts';
import { DISPLAY_ATTRACTION_BALANCE } from '../../rules/balance/lives.ts';
import { exhibitionMotiveFor } from '../../rules/exhibition.ts';
import { seededPercentHash } from '../../rules/hashes.ts';
import type { CustomerId, SwordId } from '../../rules/ids.ts';
import { adventurerGeneration } from '../../rules/people/generations.ts';
import type { GameSession } from '../../session/game-session.ts';
import type { DisplayMount } from '../../workshop/records.ts';
import type { Sword } from '../../workshop/swords/sword.ts';
import {
  type ExhibitionEvaluation,
  type ExhibitionItem,
  type ExhibitionVisitor,
  evaluateExhibition,
} from './appeal.ts';
import { exhibitionDesire } from './desire.ts';

/** A sword that the smith thinks of placing. */
export interface TrialPlacement {
  slotId: number;
  swordId: SwordId;
  mount: DisplayMount;
}

export interface SwordComparison {
  current: Sword;
  offered: Sword;
  currentPower: number;
  offeredPower: number;
  powerDelta: number;
}

export interface ExhibitionAppreciation {
  motive: ExhibitionMotive;
  /** 0 to 1. */
  desire: number;
}

export const exhibitionPreviewOperations = {
  /** The swords that visitors see, each once. */
  exhibitionItems(this: GameSession): ExhibitionItem[] {
    const usable = this.craft.getUsableDisplaySlots();
    const seen = new Set<SwordId>();
    const items: ExhibitionItem[] = [];
    // A slot beyond the usable number is skipped even if a sword is recorded there. If a sword is
    // listed twice, the first usable slot wins, and its mount with it.
    for (const { SlotID: slotId, SwordID: swordId, Mount: mount } of this.craft.getAllDisplaySlots()) {
      const sword = slotId <= usable && !seen.has(swordId) ? showableSword(this, swordId) : null;
      if (!sword) continue;
      seen.add(swordId);
      items.push({ slotId, sword, mount });
    }
    return items;
  },

  getShopExhibition(
    this: GameSession,
    customerId?: CustomerId,
    excludedSwordId?: SwordId,
    trial?: TrialPlacement,
  ): ExhibitionEvaluation {
    const displayed = this.exhibitionItems();
    const items = trial ? rearrange(this, displayed, trial) : displayed;
    // The visitor is looked up only when there is something to judge. A customer without a known
    // nature is treated like people in general.
    const visitor = customerId !== undefined && items.length > 0 ? visitorOf(this, customerId) : undefined;
    return evaluateExhibition(items, visitor, excludedSwordId);
  },

  /** The sword at the person's side, if the shop made it. */
  getCarriedSword(this: GameSession, customerId: CustomerId): Sword | null {
    const { craftingSystem, observationSystem, questSystem } = this.craft;
    const adventurerId = this.resolveAdventurerId(customerId);
    const adventurer = adventurerId > 0 ? questSystem.getAdventurer(adventurerId) : null;
    // The equipped sword settles the matter if it can be found; otherwise the owner records have
    // to tell.
    const equipped = adventurer && craftingSystem.getSword(adventurer.EquippedSwordID);
    if (equipped) return equipped;

    const name = adventurer?.Name ?? this.customer.getCustomerName(customerId);
    const generation = adventurer ? adventurerGeneration(adventurer) : undefined;
    const records = adventurer
      ? observationSystem.getOwnersOfAdventurer(adventurerId)
      : observationSystem.getOwnersOfCustomer(customerId);
    // The last matching record wins, and swords that are stored or in custody are not at anyone's
    // side. Name and generation must match because a number can pass on to an heir, who does not
    // carry the predecessor's sword. A record without a generation is accepted for any.
    const owner = records.findLast(
      (one) =>
        (one.Status === 'Active' || one.Status === 'Hero') &&
        !one.Stored &&
        !one.Custody &&
        one.OwnerName === name &&
        (generation === undefined || (one.Generation ?? generation) === generation),
    );
    return owner ? craftingSystem.getSword(owner.SwordID) : null;
  },

  getCustomerSwordComparison(
    this: GameSession,
    customerId: CustomerId,
    swordId: SwordId,
  ): SwordComparison | null {
    const offered = this.craft.craftingSystem.getSword(swordId);
    const current = this.getCarriedSword(customerId);
    // Null also when the offered sword is the carried one, so callers cannot tell that case from a
    // missing sword.
    if (!offered || !current || current === offered) return null;
    const factor = this.resolveAdventurerId(customerId) > 0 ? this.gradeBalance.swordPowerFactor : 1;
    // Each power is rounded before the subtraction, so the difference always fits the two numbers
    // returned. The factor applies to both swords and thus cannot turn the comparison round.
    const powerOf = (sword: Sword) => Math.round(this.craft.getSwordEffectivePower(sword.SwordID) * factor);
    const currentPower = powerOf(current);
    const offeredPower = powerOf(offered);
    return { current, offered, currentPower, offeredPower, powerDelta: offeredPower - currentPower };
  },

  /** Few who look for power ask for a sword that is no stronger than the one at their side. */
  exhibitionAsksAbove(this: GameSession, swordId: SwordId, customerId: CustomerId): boolean {
    const comparison = this.getCustomerSwordComparison(customerId, swordId);
    if (!comparison || comparison.powerDelta > 0 || motiveOf(this, customerId) !== 'power') return true;
    // A hash of the visit and the world seed stands in for a roll: the answer stays the same
    // throughout a visit, however often it is asked, and no random number is used up. Whoever is
    // not at the counter gets false.
    return (
      this.getCounterCustomerId() === customerId &&
      seededPercentHash(`${this.counterVisit?.visit}:weaker`, this.worldSeed) <
        DISPLAY_ATTRACTION_BALANCE.weakerRequestChance
    );
  },

  exhibitionAppreciation(
    this: GameSession,
    swordId: SwordId,
    customerId: CustomerId,
  ): ExhibitionAppreciation {
    const motive = motiveOf(this, customerId);
    const sword = this.craft.craftingSystem.getSword(swordId);
    if (!sword) return { motive, desire: 0 };
    const carried = this.getCarriedSword(customerId);
    const preferred = visitorOf(this, customerId)?.preferredCategory;
    // The powers go in without the adventurer factor that getCustomerSwordComparison applies. The
    // favourite kind is left out when none is known, because only an explicit false lowers the
    // desire to 0.8.
    const desire = exhibitionDesire(motive, {
      power: this.craft.getSwordEffectivePower(swordId),
      carriedPower: carried ? this.craft.getSwordEffectivePower(carried.SwordID) : 0,
      quality: sword.Quality,
      rarity: sword.AppraisalResult?.Rarity || sword.Rarity,
      inheritances: sword.InheritanceCount,
      ...(preferred && { isPreferredKind: preferred === sword.Category }),
    });
    return { motive, desire };
  },
};

function showableSword(session: GameSession, swordId: SwordId): Sword | null {
  const sword = session.craft.craftingSystem.getSword(swordId);
  const isShowable =
    sword?.Appraised && sword.Status === 'InStock' && !session.craft.isSwordInGallery(swordId);
  return isShowable ? sword : null;
}

/** The display as it would be: a sword that stood elsewhere changes places with the one in the slot. */
function rearrange(
  session: GameSession,
  items: ExhibitionItem[],
  { slotId, swordId, mount }: TrialPlacement,
): ExhibitionItem[] {
  // A locked slot or a sword that cannot be shown leaves the display as it is.
  const sword = slotId <= session.craft.getUsableDisplaySlots() ? showableSword(session, swordId) : null;
  if (!sword) return items;
  const from = items.find((item) => item.sword.SwordID === swordId);
  // A sword tried in its own slot, say with another mount, does not displace itself.
  const displaced = items.find((item) => item.slotId === slotId && item !== from);
  // With A in slot 1 and B in slot 2, trying B in slot 1 moves A to slot 2 on the mount B had
  // there. If B was not on display, A simply drops out. A new list is built, so the real slots
  // stay untouched.
  return [
    ...items.filter((item) => item !== from && item !== displaced),
    ...(from && displaced ? [{ ...from, sword: displaced.sword }] : []),
    { slotId, sword, mount },
  ];
}

/** Only what is known of the visitor already counts: asking about the display gets nobody a nature. */
function visitorOf(session: GameSession, customerId: CustomerId): ExhibitionVisitor | undefined {
  const nature = session.customerNatures.get(customerId);
  if (!nature) return undefined;
  const preferredCategory = session.getPreferredCategory(customerId);
  return {
    ambition: nature.ambition,
    ethics: nature.ethics,
    ...(preferredCategory && { preferredCategory }),
  };
}

function motiveOf(session: GameSession, customerId: CustomerId): ExhibitionMotive {
  return exhibitionMotiveFor(customerId, session.lineage.get(customerId) !== null);
}
