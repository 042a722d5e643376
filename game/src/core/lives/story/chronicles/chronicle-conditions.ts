/*
 * Decides whether the goal of a chronicle milestone is met, by reading the present state of the
 * session without changing it. Conditions can nest and are judged recursively. Those about swords
 * first gather candidates from a source, then test each against the sword itself and against its
 * time with an owner. Conditions that count from a scene onward use the turn in which it was read.
 * Nothing is remembered between calls, so a goal met today can be unmet tomorrow.
 */
import type {
  MilestoneCondition,
  SwordCriteria,
  SwordSource,
} from '../../../../content/people/chronicle-rows.ts';
import type { CustomerId, SwordId, Turn } from '../../../rules/ids.ts';
import type { GameSession } from '../../../session/game-session.ts';
import type { Sword } from '../../../workshop/swords/sword.ts';
import type { OwnerRecord } from '../../owners/owner-record.ts';
import { isHolding } from '../../owners/owner-rules.ts';

const MASTERED_TIER = 3;
/**
 * Passed to the log before anything is filtered, so exchanges beyond this many events of all kinds
 * do not count.
 */
const RECENT_EVENTS = 1000;
/**
 * Also a ceiling on what a milestone may ask for: a `min` above 500 figures or memorials could not
 * be met.
 */
const RECENT_ENTRIES = 500;

export const chronicleConditionOperations = {
  /** Whether the goal of a milestone in this customer's chronicle is met now. */
  evaluateCharacterCondition(
    this: GameSession,
    customerId: CustomerId,
    condition: MilestoneCondition,
  ): boolean {
    const { craft } = this;
    switch (condition.kind) {
      case 'all':
        // An empty list is met here, while under `any` it is not.
        return condition.conditions.every((one) => this.evaluateCharacterCondition(customerId, one));
      case 'any':
        return condition.conditions.some((one) => this.evaluateCharacterCondition(customerId, one));
      case 'sceneSeen':
        return this.isStorySceneSeen(condition.sceneId);
      case 'reputation':
        return this.getReputation() >= condition.min;
      case 'infamy':
        return craft.getInfamy() >= condition.min;
      case 'totalSales':
        return this.statistics.getTotalTransactions() >= condition.min;
      case 'factionSalesSince':
        return (
          countFactionSales(this, condition.faction, readTurn(this, condition.afterSceneId)) >= condition.min
        );
      case 'factionStanding':
        return craft.getFactionStanding(condition.faction) >= condition.min;
      // Without a category, materials of every category count.
      case 'masteredMaterials': {
        const { category, min } = condition;
        const mastered = craft.materialManager
          .getAllMaterials()
          .filter(
            ({ MaterialID, Category }) =>
              (!category || Category === category) &&
              craft.getMaterialKnowledgeTier(MaterialID) >= MASTERED_TIER,
          );
        return mastered.length >= min;
      }
      case 'sourcedMaterials':
        return (
          craft.materialManager
            .getAllMaterials()
            .filter(({ MaterialID }) => craft.isMaterialSourced(MaterialID)).length >= condition.min
        );
      // Variations are left out unless the condition asks for them.
      case 'discoveredRecipes': {
        const { includeVariations, min } = condition;
        return (
          craft.getDiscoveredRecipes().filter((recipe) => includeVariations || !recipe.IsVariation).length >=
          min
        );
      }
      case 'sword':
        return (
          this.findMatchingCharacterSword(customerId, condition.source, condition.criteria) !== undefined
        );
      case 'exchangeSince': {
        const since = readTurn(this, condition.afterSceneId);
        // Strictly later than the reading: with a scene read on turn 12, an exchange on day 12
        // does not count but one on day 13 does. An unread scene gives 0, so every later day
        // counts.
        const exchanges = craft.observationSystem
          .getEventLog(RECENT_EVENTS)
          .filter((event) => event.Type === 'Exchanged' && event.Day > since);
        return exchanges.length >= condition.min;
      }
      // A figure whose owner record cannot be found passes the exclusion, because undefined
      // differs from any customer id.
      case 'worldFigures': {
        const { affiliation, excludeCustomerId, min } = condition;
        const figures = craft
          .getWorldFigures(RECENT_ENTRIES)
          .filter(
            (figure) =>
              (!affiliation || figure.Affiliation === affiliation) &&
              (excludeCustomerId === undefined ||
                craft.observationSystem.getOwnerRecord(figure.RecordID)?.CustomerID !== excludeCustomerId),
          );
        return figures.length >= min;
      }
      case 'memorial':
        return craft.getMemorial(RECENT_ENTRIES).length >= condition.min;
      case 'materialContributorsSince':
        return countContributors(this, condition.afterSceneId) >= condition.min;
      case 'fate':
        return this.getChronicleFate(condition.customerId)?.fate === condition.fate;
    }
  },

  findMatchingCharacterSword(
    this: GameSession,
    customerId: CustomerId,
    source: SwordSource,
    criteria: SwordCriteria,
  ): SwordId | undefined {
    // `candidatesOf` also says whose time with the sword counts, and that holder must reach the
    // match. Otherwise a later owner's record would be judged instead.
    const { swordIds, holder } = candidatesOf(this, customerId, source, criteria);
    // A set keeps the order of first appearance, so repeated swords are tested once and the order
    // of the candidates decides which match is returned.
    for (const swordId of new Set(swordIds)) {
      if (this.characterSwordMatches(swordId, criteria, holder)) return swordId;
    }
    return undefined;
  },

  /** `holder`: only the sword's latest time with this customer counts. */
  characterSwordMatches(
    this: GameSession,
    swordId: SwordId,
    criteria: SwordCriteria,
    holder?: CustomerId,
  ): boolean {
    const sword = this.craft.craftingSystem.getSword(swordId);
    if (!sword) return false;
    const owners = this.craft.observationSystem.getOwnersOfSword(swordId);
    // Takes the last matching record, which relies on the owners being listed from oldest to
    // newest. Without a holder it is simply the last owner.
    const owner = owners.findLast((record) => holder === undefined || record.CustomerID === holder);
    const { heldByCustomerId } = criteria;
    // The present holder is sought among all owners, apart from the record chosen above, so one
    // criterion can concern a former owner while another asks who has the sword now.
    return (
      matchesMake(this, sword, criteria) &&
      matchesOwnership(owner, sword, criteria, this.getDay()) &&
      (heldByCustomerId === undefined ||
        owners.some((record) => record.CustomerID === heldByCustomerId && isHolding(record)))
    );
  },
};

/** 0 for a scene of which nobody knows when it was read. */
function readTurn(session: GameSession, sceneId: string): Turn {
  return session.story.getSceneReadTurn(sceneId) ?? 0;
}

function countFactionSales(
  { statistics, customerNatures }: GameSession,
  faction: string,
  since: Turn,
): number {
  // Goes by the customer's affiliation as it is now, not as it was at the sale. A customer who
  // changes sides takes earlier sales along.
  return statistics
    .getSalesHistory()
    .filter((sale) => sale.Day > since && customerNatures.get(sale.CustomerId)?.affiliation === faction)
    .length;
}

/** Adventurers of older saves may have brought materials before anybody kept a list. */
function countContributors(session: GameSession, afterSceneId: string): number {
  const since = session.story.getSceneReadTurn(afterSceneId);
  // A set, since the goal counts people and not deliveries: three deliveries by one adventurer
  // make one contributor.
  const contributors = new Set(
    session.story
      .getMaterialDeliveries()
      .filter(([turn]) => since === undefined || turn > since)
      .map(([, contributor]) => contributor),
  );
  // Applies only when no reading turn is known. Then every listed delivery counts, and adventurers
  // with a completed quest are added; the set keeps those already listed from counting twice.
  if (since === undefined) {
    for (const { AdventurerID, TotalQuestsCompleted } of session.craft.questSystem.getAllAdventurers()) {
      if ((TotalQuestsCompleted ?? 0) > 0) contributors.add(AdventurerID as number);
    }
  }
  return contributors.size;
}

interface SwordCandidates {
  swordIds: Iterable<SwordId>;
  /** Whose time with the sword counts. */
  holder?: CustomerId;
}

function candidatesOf(
  session: GameSession,
  customerId: CustomerId,
  source: SwordSource,
  criteria: SwordCriteria,
): SwordCandidates {
  const { craft } = session;
  switch (source.kind) {
    // Highest id first, so among several matches the one with the highest id is returned. `map`
    // makes a new array, so the sort leaves the stored order alone.
    case 'any':
      return {
        swordIds: craft.craftingSystem
          .getAllSwords()
          .map((sword) => sword.SwordID)
          .sort((a, b) => b - a),
      };
    case 'gallery':
      return { swordIds: craft.getGalleryDisplayedSwords().map((slot) => slot.SwordID) };
    case 'customer': {
      // Reversed so that the last listed sword is tried first. Retired and lost records drop out
      // before a sword is even considered.
      const records = craft.observationSystem.getOwnersOfCustomer(source.customerId);
      return {
        swordIds: records
          .filter((record) => record.Status !== 'Retired' && record.Status !== 'Lost')
          .map((record) => record.SwordID)
          .reverse(),
        holder: source.customerId,
      };
    }
    case 'bound': {
      // A missing binding gives no candidates, so the condition is unmet rather than an error. The
      // time of the required holder counts if one is named, otherwise that of the chronicle's
      // customer.
      const bound = session.getCharacterSwordBinding(customerId, source.key);
      return {
        swordIds: bound === undefined ? [] : [bound],
        holder: criteria.heldByCustomerId ?? customerId,
      };
    }
  }
}

/** What can be seen on the sword itself. */
function matchesMake({ craft }: GameSession, sword: Sword, criteria: SwordCriteria): boolean {
  // The defaults let an absent criterion pass: zero entries, zero reforgings and an empty list of
  // types.
  const { category, element, minChronicleEntries = 0, chronicleTypes = [], minReforgeCount = 0 } = criteria;
  const { titled, hasUniqueSkill, inGallery } = criteria;
  // Deeds do not add to the number of entries, yet one can still satisfy `chronicleTypes`. For
  // `inGallery`, false demands a sword off display, while undefined accepts either.
  return (
    (!category || sword.Category === category) &&
    (!element || craft.recipeManager.getRecipe(sword.RecipeID)?.Element === element) &&
    sword.Chronicle.filter((entry) => entry.Type !== 'Deed').length >= minChronicleEntries &&
    (chronicleTypes.length === 0 || sword.Chronicle.some((entry) => chronicleTypes.includes(entry.Type))) &&
    (!titled || sword.Title.trim() !== '') &&
    (!hasUniqueSkill || craft.getSwordSkills(sword).length > 0) &&
    (sword.ReforgeCount ?? 0) >= minReforgeCount &&
    (inGallery === undefined || craft.isSwordInGallery(sword.SwordID) === inGallery)
  );
}

/** What the owner has made of it. */
function matchesOwnership(
  owner: OwnerRecord | undefined,
  sword: Sword,
  criteria: SwordCriteria,
  today: Turn,
): boolean {
  const { minQuality = 0, minErosionAtSale, maxErosionAtSale, minCurrentErosion, minOwnedTurns } = criteria;
  // Quality comes from the owner's record if there is one, and from the sword as it is now
  // otherwise.
  if ((owner?.SwordQuality ?? sword.Quality) < minQuality) return false;
  // These limits make sense only with an owner. If none is set, a sword that was never sold can
  // pass; if one is, it fails.
  const needsOwner = [minErosionAtSale, maxErosionAtSale, minCurrentErosion, minOwnedTurns];
  if (needsOwner.every((limit) => limit === undefined)) return true;
  if (!owner) return false;
  const isGone = owner.Status === 'Lost' || owner.Status === 'Retired';
  // Sold on day 10 and still held on day 25 makes 15 turns. If the ownership ended on day 18 it
  // stays at 8, however much time goes by.
  const heldTurns = (isHolding(owner) ? today : owner.OutcomeDay) - owner.SoldDay;
  // Present erosion counts only while the owner holds the sword. `notLost` has an effect only
  // together with `minOwnedTurns`: it then rejects an owner who is lost or retired, however long
  // the sword was held.
  return (
    (minErosionAtSale === undefined || owner.SwordErosion >= minErosionAtSale) &&
    (maxErosionAtSale === undefined || owner.SwordErosion <= maxErosionAtSale) &&
    (minCurrentErosion === undefined || (isHolding(owner) && owner.CurrentErosion >= minCurrentErosion)) &&
    (minOwnedTurns === undefined || (heldTurns >= minOwnedTurns && !(criteria.notLost && isGone)))
  );
}
