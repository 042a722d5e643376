/*
 * Holds the list PROMISED against what the rest of the source leaves unused, in both directions.
 * The text of the game's own files is joined into one string, a game is started to find its
 * classes, and the names of their methods and of the audio cues are looked up in that string. What
 * is not found there must equal PROMISED exactly. The lookup goes by name alone: a method counts
 * as called as soon as a method of the same name is called on some other object.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, it } from 'vitest';
import manifest from './audio/manifest.json' with { type: 'json' };
import { startGame } from './core/session/start-game.ts';

/**
 * What the game itself never calls or plays, and what stays all the same: it is promised to those who build on the
 * game. What the game begins to use leaves this list; what nobody uses and nobody was promised is deleted.
 */
const PROMISED = {
  GameSession: `
    getExhibitionChoice getMaterialGroundOptions serveRequestedAdventurer getExpeditionMaterials
    getAncientCommissions isStorySceneUnlocked getSuspendedContinuingCaseCount getStoryChoice hasStoryFlag
    getCampaignFlags markCampaignFlag getAftermathSystem getReputationSystem getRetirementOffers
    getLineageSystem getTrophyVisit getTrophyNamesLearned getShopRenown getTodayRenown
    getAdventurerHomeGround getGroundFamiliarity getMaterialCommissionSystem requestShortfallForLead
    removeGuildCommission drainGuildBoardClaims getCommissionLeadDays getRequestSystem getTrainingSystem
    endRestEarly getAdventurerGeneration getWarSystem getFactionPowers getWarHistory getCustomerSystem
    getTimeSystem canUnlockSkillNode getSkillNodes getDebt getLoanOutstanding generateReport
    serveUniqueCustomer getCustomerMeans sellExhibitedSword getPurchaseSystem getRecommendedPriceFor
    getConversationSystem getCustomerMemory sellSwordToCustomer previewSalesLevy setWtpDisclosure
    setCustomerTraffic getMaterialExpeditionBalance setMaterialExpeditionBalance getLoanBalance
    setLoanBalance getSpontaneousGiftBalance setSpontaneousGiftBalance getConversationBalance
    getLineageBalance setLineageBalance getAncientCommissionBalance setAncientCommissionBalance
    getCustomerWishBalance setCustomerWishBalance setTrustBalance setUpkeepBalance getSalesLevyBalance
    setSalesLevyBalance getLifeBalance setLifeBalance setHaggleBalance getSwordDeedBalance
    setSwordDeedBalance getShopRenownBalance setShopRenownBalance getDeedTrophyBalance setDeedTrophyBalance
    getTrophyBalance setTrophyBalance setOfferTierBalance setCustomerPurseBalance setConversationBalance
    getGradeBalance setGradeBalance setPurchaseBalance`,
  ConversationSystem: 'getScenes lastEventOf getPendingDeceitCount',
  WarSystem: 'getHistory',
  CraftingFacade: `
    getForgeJob orderShortfallForLead purchaseMaterial buyMaterialFromAdventurer requestCommissionMaterials
    setDisplayMount clearDisplayData getMaterialCostBreakdown sellSword sellSwordWithCustomPrice
    getQuestSuccessPreview getQuestSwordBonusFor hireAdventurer createAdventurer equipSwordToAdventurer getOrder
    getFactionTierName setCraftingSkill setPlayerCraftingSkill increaseCraftingSkill clearLastError
    isRecipeUnlocked getMaterialManager getQualitySystem getPersonLinkManager getAppraisalSystem
    getSkillEffects getObservationSystem getGameDataLoader getMaterialKnowledgeSystem getFacilitySystem
    getMagicStoneSystem resetAllData getMaterialKnowledge isMaterialGatingEnabled isSwordAppraised
    getEmptyRoomSlots getRoomSwordID getMaxGallerySlots clearPrivateGallery getMaxDisplaySlots
    getEmptyDisplaySlots getDisplayedSwordID displaySword getRecommendedPrice resetPrice setAsCollectible
    clearSalesData craftSword setMutationChance setMaxConcurrentForges craftFromMaterials clearRecipeHistory
    getRecipeUnlockHint getFacilityAppraiseBonus getObservationConfig getSupplyLines getPendingSupplyCount
    getPendingSupplyByVia sellMaterialToAdventurer getMarketInvestmentLevel getLastCancelForfeit
    setMaterialOrderCancelForfeitRatio setFactionFavorBalance setFactionTiers getRivalryBalance
    setRivalryBalance setForgeMaintenanceBalance setRecipeUnlockBalance setLegendBalance setReforgeBalance
    getReforgeBalance setCraftXpBalance setForgeTendBalance setForgeEffortBalance setRarityVarianceBalance
    getRarityVarianceBalance setMasterForgeBalance setMerchantTierRequirements getSupplyQueueBalance
    setSupplyQueueBalance setMarketInvestmentBalance setMaterialOrderBalance applyBehaviorPreset
    getCustomerBehavior generateDisplayRoute autoViewDisplay executeDisplayRoute getInterestedSlots
    getBestQualitySlot getPopularDisplays setDisplaySlotPosition getDisplaySlotPosition clearRouteData
    getRandomMaterialID getRandomAdventurerID getRandomQuality getRandomQuantity rollProbability
    canTriggerCommissionEvent grantCommissionMaterials grantCommissionReward calculateCommissionReward
    generateBringMaterialEvent`,
  CustomerSystem: `
    setReturningCustomerRate removeCustomer getCustomerCount likesCategory getRandomVIPCustomer
    getTopCustomer getCustomerDetails generateCRMReport`,
  StatisticsSystem: `
    setMaxSalesHistoryCount unregisterItem getTotalRecordCount getItemSoldCount getItemAveragePrice
    getItemPeakTimeOfDay getBestSellingItem getMostProfitableItem getTopProfitItem getTopCategory
    getRevenueByTimeOfDay getRevenueBetween getProfitBetween getTransactionsBetween generateOverallReport
    generateItemReport generateDailyReport`,
  TimeSystem: `
    setCalendarSettings advanceHour isSeason getTimeOfDayAsInt getTimeOfDayName addHoliday removeHoliday
    clearHolidays getFullDateTimeString generateTimeReport`,
  MaterialCommissionSystem: 'getPendingCount',
  MaterialExpeditionSystem: 'getExpedition',
  TrainingSystem: 'startDispatch cancelRest',
  StorySystem: 'getChoice isEndingSeen',
  LineageSystem: 'getByAdventurer getGenerationCount',
  ReputationSystem: 'countInFaction getDeeds',
  CombinationSynthesizer: 'getVariationBalance',
  MaterialKnowledgeSystem: 'isGated sourcedIds learnFromPurchase',
  FacilitySystem: 'setDefs',
  RecipeManager: `
    addRecipe searchRecipesByName getRecipesByCategory getRecipesByRarity getRecipesByDifficulty
    getRecipesBySkillRequirement getAllCategories getLockedRecipes getRecipeInfo clearAllRecipes
    clearLastError`,
  MaterialManager: `
    getMaterialsBySource getAllCategories getBestQuality hasEnoughMaterial getInventoryItems
    getInventoryInfo clearLastError`,
  QualitySystem: `
    calculateQuestSuccessBonus calculateRareMaterialBonus getRecommendedQuality calculateAverageQuality
    compareQualities setQualityInfluence setRandomVariance`,
  CraftingSystem: `
    getSwordsByCategory getSwordsByRarity getSwordsByQualityRange getCraftedCountByRecipe
    getTopQualitySwords setMaxHistoryCount clearLastError getStatisticsInfo`,
  QuestSystem: `
    getHiredAdventurers getQuestsByDifficulty setAdventurerHireCost calculateSuccessRate clearLastError`,
  PersonLinkManager: `
    linkCustomer getPerson isCustomerAlsoAdventurer isAdventurerAlsoCustomer getCustomers getAdventurers
    getDualRolePersons clearLastError`,
  AppraisalSystem: `
    formatAppraisal setRarityValueMultiplier setSkillValueTable getUniqueSkillBalance setUniqueSkillBalance
    getRarityPricePremiumBalance setRarityPricePremiumBalance getBonusUniqueChance`,
  SkillEffectTable: 'setAll knownSkills',
  ObservationSystem: 'setConfig personKey getEventsSince',
  GameDataLoader: `
    getSwordRecipes getMaterialBaseValue findRecipeByMaterials findGenericSwordIndex getDBArrayCount
    isLoaded getLoadedRecipeCount`,
  cues: `
    bgm_gallery bgm_workshop_base bgm_workshop_stem_counter bgm_workshop_stem_day bgm_workshop_stem_eve
    se_coin_single se_quest_equip stinger_faction_down`,
};

/**
 * Paths are relative to the folder of this test, and both kinds of slash are allowed for, since
 * Windows gives backslashes. Tests have to stay out: the cue names listed in PROMISED would
 * otherwise be found here by isPlayed and count as played. Files and folders whose names begin
 * with `test-` or `offered` are left out as well, but only below the top folder, because the
 * pattern needs a slash before the name.
 */
const SOURCE = readdirSync(import.meta.dirname, { recursive: true, encoding: 'utf8' })
  .filter((file) => /\.tsx?$/.test(file) && !/\.test\.|[\\/](test-|offered)/.test(file))
  .map((file) => readFileSync(join(import.meta.dirname, file), 'utf8'))
  .join('\n');

/** Methods by their class: those of the session, of the workshop, and of the books in both. */
function findUncalled(): [string, string[]][] {
  // Takes each name of two or more characters that starts with a small letter and follows a dot,
  // so `craft.getOrder()` and `craft?.getOrder` both add getOrder. The text is not parsed: a
  // mention in a comment counts too, while a method reached by destructuring or by a string in
  // brackets does not. Every class prototype owns `constructor`, which would be reported for each
  // class if it were not added by hand.
  const called = new Set(SOURCE.match(/(?<=\.)[a-z]\w+/g)).add('constructor');
  // The classes are found through living objects, so a class that a new game does not hold in one
  // of the places below is not examined.
  const session = startGame();
  // One level deep only: the session, the values of its own properties, and those of its workshop.
  // A system kept further down has to be added here to be covered.
  const things: unknown[] = [session, ...Object.values(session), ...Object.values(session.craft)];
  // Object() turns null and undefined into an empty object, so that reading the constructor does
  // not throw on them, and the Set keeps each class once. Plain values, arrays and maps lead to
  // built-in classes, which the filter drops because globalThis knows their names; a game class
  // named like a global would vanish with them. Only a prototype's own names are read, so
  // inherited methods are not reported under the subclass.
  return [...new Set(things.map((thing) => Object(thing).constructor))]
    .filter(({ name }) => !(name in globalThis))
    .map(({ name, prototype }) => [
      name,
      Object.getOwnPropertyNames(prototype).filter((method) => !called.has(method)),
    ]);
}

/** The end of a cue's name may be filled in: `se_toast_${tone}`. */
function isPlayed(cue: string): boolean {
  // Only the part after the last underscore may be filled in: `se_coin_single` is also looked for
  // as `se_coin_${`. A cue whose name is the beginning of a longer one counts as played when the
  // longer one appears.
  return SOURCE.includes(cue) || SOURCE.includes(cue.replace(/[^_]+$/, '${'));
}

// Once some file calls `.getDebt()`, for example, findUncalled no longer returns getDebt, and the
// test fails until the name leaves the GameSession entry.
it('uses all but what is promised to others', () => {
  const unplayed = Object.keys(manifest.cues).filter((cue) => !isPlayed(cue));
  // The cues take the shape of one more class, so that a single comparison covers both. Owners
  // with nothing unused are dropped, because PROMISED has no entries for them and an empty list
  // would count as a difference.
  const unused = [...findUncalled(), ['cues', unplayed] as const].filter(([, names]) => names.length > 0);
  // The longer lists begin with a line break; without trim the split would yield an empty first
  // name.
  const promised = Object.entries(PROMISED).map(
    ([owner, names]) => [owner, names.trim().split(/\s+/)] as const,
  );
  // toEqual ignores the order of keys but not that of array items, hence the sorting. A name
  // written twice in PROMISED stays twice and fails the comparison.
  const sorted = (lists: readonly (readonly [string, string[]])[]) =>
    Object.fromEntries(lists.map(([owner, names]) => [owner, names.toSorted()]));
  // A name only on the received side is neither used nor promised; one only on the expected side
  // is used by now or no longer exists.
  expect(sorted(unused)).toEqual(sorted(promised));
});
