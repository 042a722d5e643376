import { rarityRank } from '../rules/balance/forging.ts';
import type { GameData } from '../rules/database/records.ts';
import type { Turn } from '../rules/ids.ts';
import type { WorkshopData } from '../workshop/smith.ts';
import { EARLY_SCRIPT, STARTING_MATERIAL_NAMES } from './constants.ts';
import type { GameSession } from './game-session.ts';

export interface NewGameOptions extends WorkshopData {
  startDay?: Turn;
  startHour?: number;
  gameData?: Readonly<GameData>;
}

export interface MerchantContact {
  /** Materials that are now on their way. */
  queued: number;
  /** What the merchant's next tier asks for; empty for nothing. */
  hint: string;
}

const TOWN_ORE_DEALER = '町の鉱石屋';

export const newGameOperations = {
  /** Turns a fresh session into the first turn of a new game. False, and nothing else done, when the data is unfit. */
  initialize(this: GameSession, options: NewGameOptions): boolean {
    const { craft } = this;
    if (!craft.initializeAllSystems(options)) return false;
    this.conversationBargaining.clear();
    if (options.gameData) {
      craft.gameDataLoader.loadAllFromJson(options.gameData);
      craft.configureGenericSwordNaming();
      craft.configureUniqueSkillPool();
    }
    this.customer.initializeCRM({
      names: craft.gameDataLoader.getCustomerDatabase()?.Names,
      appearanceDatabase: craft.gameDataLoader.getCustomerAppearanceDatabase(),
    });
    this.statistics.initializeStatistics();
    this.time.initializeCalendar(options.startDay ?? 1, options.startHour ?? 9);
    // The workshop counts the turns for itself.
    craft.currentDay = this.time.getCurrentDay();
    clearPeople(this);
    clearBooks(this);
    this.applyMasteryBundle();
    craft.initializeFacilities();
    this.seedMaterialKnowledge();
    for (const { customerId, day } of EARLY_SCRIPT) this.sendByStory(customerId, day);
    this.war.initialize();
    this.seedInitialAdventurerLives();
    this.initialized = true;
    this.recordAllPersonProgress('start');
    return true;
  },

  /** From now on only known materials are offered. The shop knows its ore and wood, and a dealer in town. */
  seedMaterialKnowledge(this: GameSession): void {
    const { craft } = this;
    craft.enableMaterialGating();
    const materials = craft.materialManager.getAllMaterials();
    for (const name of STARTING_MATERIAL_NAMES) {
      const material = materials.find((one) => one.MaterialName === name);
      if (material) craft.discoverMaterial(material.MaterialID, 'start', true);
    }
    craft.promiseMerchantTier(0);
    craft.openMerchantTier(0, TOWN_ORE_DEALER);
    // The smith has always known these: the first morning does not report them.
    craft.drainMaterialDiscoveries();
  },

  /** A visitor becomes the shop's merchant, for goods up to this rarity. */
  establishMerchant(this: GameSession, rarity: string, merchantName = '行商人'): MerchantContact {
    const { craft } = this;
    const fame = this.getReputation();
    const sales = this.statistics.getTotalTransactions();
    craft.promiseMerchantTier(Math.max(0, rarityRank(rarity)));
    const opened = craft.tickMerchantTier(fame, sales, merchantName);
    craft.drainMaterialDiscoveries();
    return { queued: opened?.queued ?? 0, hint: craft.getMerchantTierHint(fame, sales) };
  },
};

function clearPeople(session: GameSession): void {
  session.customerNatures.clear();
  session.deceasedCustomers.clear();
  session.lastCustomerVisitDays.clear();
  session.clearCounterVisit();
  session.todayCustomerCount = 0;
  session.todayCustomersServed = 0;
  session.customerPenaltyDays = 0;
  session.trophyVisit = null;
  session.lastTrophyDay = -999;
  session.trophyNamesLearned = 0;
  session.swordDeeds = [];
  session.deedSchedule.clear();
  session.nextDeedId = 1;
  session.lastErrandGround.clear();
  session.shopRenown = null;
  session.todayRenown = null;
  session.lastDeedRenownDay = -999;
  session.lastDeedTrophyDay = -999;
}

function clearBooks(session: GameSession): void {
  session.conversation.clear();
  session.lineage.clear();
  session.aftermath.clear();
  session.reputation.clear();
  session.reputation.setSpreadInterval(session.conversationBalance.deedSpreadIntervalDays);
  session.shopStory.clear();
  session.continuingCases.load(undefined);
  session.personProgress.load(undefined);
  session.requests.clearAll();
  session.materialCommissions.clearAll();
  session.training.clearAll();
}
