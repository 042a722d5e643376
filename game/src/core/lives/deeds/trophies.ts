/*
 * Decides when someone brings the shop a rare material, and what it is. A veteran comes by a
 * random roll, while the bearer of a sold sword comes because of a deed in the log. Both paths end
 * in the same step, which fills the session's single trophyVisit and books the guest for the next
 * turn. While that place is taken neither path offers anything, but each has its own cooldown. The
 * first draws from requestRng and the second from hashes of the deed's id, so the order of the
 * draws matters only in the first.
 */
import type { MaterialRecord } from '../../rules/database/records.ts';
import type { AdventurerId, CustomerId } from '../../rules/ids.ts';
import { clamp } from '../../rules/numbers.ts';
import { INVITED_CUSTOMER_BASE } from '../../rules/people/person-ids.ts';
import { FOE_BY_CATEGORY } from '../../rules/story-tables.ts';
import type { GameSession } from '../../session/game-session.ts';
import { isHolding } from '../owners/owner-rules.ts';
import { foeById } from './deed-lookups.ts';
import type { SwordDeed, TrophyVisit } from './deed-records.ts';
import { deedHash, deedPick } from './deed-rules.ts';

/** A customer, or an adventurer who has perhaps never been one. */
type Hunter = { customerId: CustomerId } | { adventurerId: AdventurerId };

const UNNAMED_SLAYER = '名も知らぬ討伐者';
/**
 * Stands in for the foe when the material's category has no entry in FOE_BY_CATEGORY.
 */
const NAMELESS_BEAST = '名も無き大物';
/**
 * The last resort when neither the customer nor, after a deed, the sword gives a category.
 */
const USUAL_SWORD = '片手剣';

export const trophyOperations = {
  /** Once in a while a veteran brings what a great foe has left behind. */
  maybeOfferTrophyVisit(this: GameSession): TrophyVisit | null {
    if (!this.initialized) return null;
    // The deed path merely looks at whether the place is taken, so it depends on this check to
    // free it from someone who has died.
    const awaited = this.trophyVisit;
    // The dead never come, and would keep all others away.
    if (awaited && this.hasPassedAway(awaited.customerId, awaited.customerName)) this.trophyVisit = null;
    if (this.trophyVisit) return null;
    const { cooldownDays, minDay, minReputation, chancePercent, minLevel } = this.trophyBalance;
    const today = this.getDay();
    if (today - this.lastTrophyDay < cooldownDays) return null;
    // One of the two is enough: a young shop with a good name passes, and so does an old one
    // without.
    if (today < minDay && this.getReputation() < minReputation) return null;
    // Drawn only after the checks above, so days that are ruled out do not use up random numbers.
    // A chance of 5 lets the rolls 0 to 4 through.
    const roll = this.requestRng.nextInt(100);
    if (roll >= chancePercent) return null;

    const hunters = findHunters(this);
    if (hunters.length === 0) return null;
    const hunter = hunters[this.requestRng.nextInt(hunters.length)]!;
    // For an adventurer this may create the customer, so it has to come before the nature is read
    // for the desired category.
    const customerId = 'customerId' in hunter ? hunter.customerId : visitorIdOf(this, hunter.adventurerId);
    const adventurerId = 'adventurerId' in hunter ? hunter.adventurerId : 0;

    const legendary = findQuestMaterials(this, 'Legendary');
    // Epic materials are considered only when there is no legendary one at all, and the two are
    // not mixed.
    const materials = legendary.length > 0 ? legendary : findQuestMaterials(this, 'Epic');
    const material = materials[this.requestRng.nextInt(materials.length)];
    if (!material) return null;
    const level = this.commissionProfile(hunter)?.level ?? minLevel;
    // Level 12 gives 82 plus 0 to 14, so 82 to 96. High levels are held at 100.
    const quality = clamp(70 + level + this.requestRng.nextInt(15), 60, 100);

    // Set only once a visit is certain. A failed roll, or a lack of hunters or materials, starts
    // no cooldown, and the next day can try again.
    this.lastTrophyDay = today;
    return receiveTrophyNews(this, material, quality, {
      customerId,
      adventurerId,
      foeName: FOE_BY_CATEGORY[material.Category] ?? NAMELESS_BEAST,
      desiredCategory: this.getCustomerNature(customerId).desiredCategory || USUAL_SWORD,
    });
  },

  /** The bearer of a sold sword may bring what was taken from the foe of a recent deed. */
  maybeOfferDeedTrophy(this: GameSession): TrophyVisit | null {
    const { windowTurns, cooldownTurns } = this.deedTrophyBalance;
    const today = this.getDay();
    if (!this.initialized || this.trophyVisit || today - this.lastDeedTrophyDay < cooldownTurns) return null;
    // The newest deed comes first. The list is a copy in reverse, so the log keeps its order, but
    // the deeds in it are the same objects and the mark below stays on them.
    for (const deed of this.swordDeeds.toReversed()) {
      if (deed.trophyClaimed || deed.customerId <= 0 || today - deed.day > windowTurns) continue;
      // Marked before the outcome is known, so a deed that yields nothing is not tried again on a
      // later day. The loop then goes on to older deeds, and one call may use up several.
      deed.trophyClaimed = true;
      const trophy = trophyOf(this, deed);
      if (!trophy) continue;
      this.lastDeedTrophyDay = today;
      const { customerId, adventurerId, foeName, deedId, swordName, groundName } = deed;
      const { desiredCategory } = this.getCustomerNature(customerId);
      const sword = this.craft.craftingSystem.getSword(deed.swordId);
      return receiveTrophyNews(this, trophy.material, trophy.quality, {
        customerId,
        adventurerId,
        foeName,
        desiredCategory: desiredCategory || sword?.Category || USUAL_SWORD,
        deedId,
        deedSword: swordName,
        deedGround: groundName,
      });
    }
    return null;
  },
};

/**
 * The order of the result matters, because the random index is applied to it: adventurers first,
 * then customers.
 */
function findHunters(session: GameSession): Hunter[] {
  const { minLevel, minAffinity } = session.trophyBalance;
  const adventurers = session.craft.questSystem
    .getAllAdventurers()
    .filter(
      ({ AdventurerID, Status, Level, EquippedSwordID }) =>
        Status === 'Available' &&
        Level >= minLevel &&
        (session.requests.getAffinity(AdventurerID) >= minAffinity || EquippedSwordID > 0),
    );
  const customers = session.customer.getAllCustomerIds().filter((customerId) => {
    // Most people fail at this, so it comes first.
    if ((session.customerNatures.get(customerId)?.trust ?? minAffinity) < minAffinity) return false;
    // Adventurers are already in the first list, so their customer numbers are left out here.
    // Otherwise the same person could be drawn twice.
    if (customerId >= INVITED_CUSTOMER_BASE || session.resolveAdventurerId(customerId) > 0) return false;
    const nature = session.getCustomerNature(customerId);
    // The trust is checked again because someone without a stored nature passes the quick test
    // above on the default alone. Here the real value counts, against the same minAffinity that
    // serves for adventurers.
    if (nature.trust < minAffinity || session.isCustomerDeceased(customerId)) return false;
    return session.sizeUpCustomer(customerId, nature).level >= minLevel;
  });
  return [
    ...adventurers.map(({ AdventurerID }) => ({ adventurerId: AdventurerID })),
    ...customers.map((customerId) => ({ customerId })),
  ];
}

/** Under which number the adventurer comes to the counter. */
function visitorIdOf(session: GameSession, adventurerId: AdventurerId): CustomerId {
  // A link that exists is kept, so a known person does not get a second customer number.
  const linked = session.craft.getCustomerIDByAdventurerID(adventurerId);
  if (linked > 0) return linked;
  const customerId = INVITED_CUSTOMER_BASE + (adventurerId as number);
  const adventurer = session.craft.questSystem.getAdventurer(adventurerId);
  if (adventurer) {
    session.registerAdventurerCustomer(customerId, adventurer, 'Invited');
    session.setCustomerNature(customerId, session.buildAdventurerNature(adventurer));
  }
  return customerId;
}

/**
 * Materials sold at the market are left out, since a trophy should be something that cannot simply
 * be bought there.
 */
function findQuestMaterials({ craft }: GameSession, rarity: string): MaterialRecord[] {
  return craft.materialManager
    .getAllMaterials()
    .filter((material) => material.Rarity === rarity && material.Source !== 'Market');
}

/**
 * The three deed fields are present only when the trophy comes from a deed, which tells the two
 * kinds of visit apart.
 */
type TrophyStory = Pick<TrophyVisit, 'customerId' | 'adventurerId' | 'foeName' | 'desiredCategory'> &
  Partial<Pick<TrophyVisit, 'deedId' | 'deedSword' | 'deedGround'>>;

/**
 * Overwrites whatever visit is pending, so both callers check first that the place is free.
 */
function receiveTrophyNews(
  session: GameSession,
  material: MaterialRecord,
  quality: number,
  story: TrophyStory,
): TrophyVisit {
  // At a quality of 50 the value is the base price. A base price of 1000 at quality 90 gives 1800.
  session.trophyVisit = {
    ...story,
    customerName: session.customer.getCustomer(story.customerId)?.CustomerName || UNNAMED_SLAYER,
    materialId: material.MaterialID,
    materialName: material.MaterialName,
    rarity: material.Rarity,
    quantity: 1,
    quality,
    trueValue: Math.round((material.BasePrice * quality) / 50),
    day: session.getDay(),
  };
  session.scheduleGuest(story.customerId, 1);
  // A copy, so that the caller cannot change the pending visit through it.
  return { ...session.trophyVisit };
}

/** Null when the bearer keeps it, or has nothing to show. */
function trophyOf(
  session: GameSession,
  deed: SwordDeed,
): { material: MaterialRecord; quality: number } | null {
  const { deedId, recordId, swordId, customerId } = deed;
  const owner = session.craft.observationSystem.getOwnerRecord(recordId);
  // The record, the sword and the customer must still belong together. A sword that was lost or
  // has passed to somebody else since the deed brings nothing.
  if (!owner || !isHolding(owner) || owner.SwordID !== swordId || owner.CustomerID !== customerId)
    return null;
  if (!session.customer.getCustomer(customerId)?.CustomerName) return null;
  const balance = session.deedTrophyBalance;
  const { trust } = session.getCustomerNature(customerId);
  if (trust < balance.minTrust) return null;
  const swordQuality = session.craft.craftingSystem.getSword(swordId)?.Quality ?? 50;
  // Only full tens count. Say the base is 5 and each ten adds 1: a sword of quality 67 and a trust
  // of 84 give 5 + 6 + 8 = 19 percent, unless the maximum is lower.
  const chance = Math.min(
    balance.maxChancePercent,
    balance.baseChancePercent +
      Math.floor(swordQuality / 10) * balance.perTenQualityPercent +
      Math.floor(trust / 10) * balance.perTenTrustPercent,
  );
  // The hash depends on the deed's id alone, so asking again about the same deed cannot change the
  // luck, only the chance it is held against.
  if (deedHash(deedId * 7919 + 17) * 100 >= chance) return null;

  const grounds = session.getHuntingGroundStates();
  const tier = grounds.find(({ ground }) => ground.id === deed.groundId)?.ground.tier ?? 1;
  // An unknown foe has no drops. No material can then match, and the result is null.
  const drops: readonly string[] = foeById(deed.foeId)?.drops ?? [];
  // The rarities are tried in order and the first with a fitting material wins, so a later one
  // serves only when the earlier ones have nothing from this foe.
  const spoils = raritiesOfTier(tier)
    .map((rarity) => findQuestMaterials(session, rarity).filter(({ Category }) => drops.includes(Category)))
    .find((materials) => materials.length > 0);
  if (!spoils) return null;
  const luck = Math.floor(deedHash(deedId * 97 + 3) * 10);
  // Tier 4, a sword of quality 67 and a luck of 3 give 55 + 20 + 13 + 3 = 91. The best case, tier
  // 5 with quality 100 and a luck of 9, would be 109 and is held at 98.
  return {
    material: deedPick(spoils, deedId * 31 + 5),
    quality: clamp(55 + tier * 5 + Math.floor(swordQuality / 5) + luck, 50, 98),
  };
}

/** The first that a foe of the ground can yield. */
function raritiesOfTier(tier: number): readonly string[] {
  // The order is one of preference, not of rank: at tiers 3 and 4 a legendary material comes last,
  // when the foe yields neither an epic nor a rare one.
  if (tier >= 5) return ['Legendary', 'Epic'];
  return tier >= 3 ? ['Epic', 'Rare', 'Legendary'] : ['Rare', 'Epic'];
}
