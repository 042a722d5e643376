/*
 * Holds the whole state of one play-through and wires its systems together. The constructor makes
 * the random streams first, then the systems that draw from them, and hangs checks on the workshop
 * and the customers that look back into the session. The class body has no methods of its own: the
 * operations are typed through the interface of the same name and copied onto the prototype at the
 * end. Those operations share the fields here as their common state.
 */
import type { ConversationScene } from '../../content/conversation/scene.ts';
import { ConversationSystem } from '../counter/conversation/conversation-system.ts';
import { allConversationScenes } from '../counter/conversation/scenes/scene-list.ts';
import type { ConversationHeard, ConversationOpening } from '../counter/conversation/talk-records.ts';
import { CustomerSystem } from '../counter/customers/customer-system.ts';
import { PurchaseSystem } from '../counter/purchase/purchase-system.ts';
import type {
  CounterVisit,
  CustomerNature,
  CustomerWish,
  ScheduledCustomer,
  ScriptedArrival,
} from '../counter/visit/visit-records.ts';
import { ContinuingCaseSystem } from '../lives/cases/book/continuing-cases.ts';
import { ShopStorySystem } from '../lives/contracts/shop-ledger.ts';
import type {
  DeedScheduleEntry,
  LegacyReturn,
  ShopRenown,
  SwordDeed,
  TrophyVisit,
} from '../lives/deeds/deed-records.ts';
import { AftermathQueue } from '../lives/hearsay/aftermath-queue.ts';
import { ReputationSystem } from '../lives/hearsay/reputation-system.ts';
import { LineageSystem } from '../lives/lineage/lineage-system.ts';
import { StorySystem } from '../lives/story/story-system.ts';
import { copyBalance } from '../rules/balance/balance-table.ts';
import {
  DEFAULT_CONVERSATION_BALANCE,
  DEFAULT_HAGGLE_BALANCE,
  DEFAULT_OFFER_TIER_BALANCE,
  DEFAULT_PURSE_BALANCE,
  DEFAULT_TRAFFIC,
  DEFAULT_TRUST_BALANCE,
  DEFAULT_WTP_DISCLOSURE,
} from '../rules/balance/counter.ts';
import {
  DEFAULT_ANCIENT_COMMISSION_BALANCE,
  DEFAULT_GRADE_BALANCE,
  DEFAULT_GUILD_BOARD_BALANCE,
  DEFAULT_MATERIAL_EXPEDITION_BALANCE,
  DEFAULT_SPONTANEOUS_GIFT_BALANCE,
} from '../rules/balance/errands.ts';
import {
  DEFAULT_DONATION_BALANCE,
  DEFAULT_FACTION_ORDER_BALANCE,
  DEFAULT_SALE_STANDING_BALANCE,
} from '../rules/balance/factions.ts';
import {
  DEFAULT_CUSTOMER_WISH_BALANCE,
  DEFAULT_DEED_BALANCE,
  DEFAULT_DEED_TROPHY_BALANCE,
  DEFAULT_LIFE_BALANCE,
  DEFAULT_LINEAGE_BALANCE,
  DEFAULT_RENOWN_BALANCE,
  DEFAULT_TROPHY_BALANCE,
} from '../rules/balance/lives.ts';
import {
  DEFAULT_LOAN_BALANCE,
  DEFAULT_SALES_LEVY_BALANCE,
  DEFAULT_UPKEEP_BALANCE,
} from '../rules/balance/workshop.ts';
import { LATER_NAMES } from '../rules/database/customers.ts';
import type { CustomerId, SwordId, Turn } from '../rules/ids.ts';
import { HistoryPacker } from '../rules/packed-history.ts';
import { type Rng, SeededRng, SystemRng } from '../rules/random.ts';
import { SeriesRecorder } from '../rules/series-recorder.ts';
import { CraftingFacade } from '../workshop/crafting-facade.ts';
import { SkillTree } from '../workshop/mastery/skill-tree.ts';
import { TrainingSystem } from '../world/adventurers/training-system.ts';
import { MaterialCommissionSystem } from '../world/errands/commission-book.ts';
import type {
  AbandonedCommission,
  AncientCommission,
  CommissionCasualty,
  ErrandGround,
  GroundWork,
  GuildBoardClaim,
} from '../world/errands/errand-records.ts';
import { MaterialExpeditionSystem } from '../world/errands/expedition-book.ts';
import { RequestSystem } from '../world/errands/request-system.ts';
import { WarSystem } from '../world/factions/war-system.ts';
import { FACTION_ORDER_SEED_MASK, STREAM_TAGS } from './constants.ts';
import type { NatureRow } from './saving/save-data.ts';
import { sessionOperations } from './session-operations.ts';
import { StatisticsSystem } from './statistics/statistics-system.ts';
import type { TimeSkipOptions } from './time-skip/skip-stops.ts';
import { TimeSystem } from './time-system.ts';

/**
 * Parts that a caller may supply, for instance fixed dice or a prepared system. The constructor
 * fills in whatever is absent.
 */
export interface GameSessionOptions {
  rng?: Rng;
  /**
   * Absent means 0, so sessions made without it start with the same customer, nature, request and
   * conversation streams.
   */
  worldSeed?: number;
  customerRng?: Rng;
  natureRng?: Rng;
  requestRng?: Rng;
  conversationRng?: Rng;
  /**
   * Unlike `worldSeed`, this is drawn afresh when absent.
   */
  warSeed?: number;
  warRng?: Rng;
  /**
   * Brings its own dice: `warRng` is still made, but not handed to it.
   */
  war?: WarSystem;
  /**
   * The constructor sets the seed of its magic stones and hangs this session's checks on it, so it
   * should belong to one session only.
   */
  craft?: CraftingFacade;
  customer?: CustomerSystem;
  statistics?: StatisticsSystem;
  time?: TimeSystem;
  purchase?: PurchaseSystem;
  skillTree?: SkillTree;
  requests?: RequestSystem;
  materialCommissions?: MaterialCommissionSystem;
  training?: TrainingSystem;
  baseCustomerCount?: number;
  /** The talks that visitors may have. Absent: all that are written. */
  scenes?: readonly ConversationScene[];
}

/**
 * Merges with the class below, so that the operations count as its methods for the type checker.
 * This gives types only; the functions themselves arrive with the last statement.
 */
export interface GameSession extends Readonly<typeof sessionOperations> {}

/**
 * One play-through: everything that belongs to it, and every book that is kept about it. The rules live in the books
 * and in the topic files of the operations.
 */
export class GameSession {
  timeSkipOptions: Partial<TimeSkipOptions> = {};
  groundWork = new Map<string, GroundWork>();
  registeredCovetedSwords = new Set<SwordId>();
  scriptedArrivals: ScriptedArrival[] = [];
  pedlarRetryDay: Turn = 0;
  alloutForged = 0;
  longestSkip = 0;
  todayCustomerCount = 0;
  todayCustomersServed = 0;
  initialized = false;
  /**
   * Raised by a berserk owner to at least `berserkCustomerPenaltyDays`, never added up.
   */
  customerPenaltyDays = 0;
  /**
   * Set by `beginDay`. If it is still true at the next opening, `endDay` runs first.
   */
  dayOpen = false;
  /** The first opening does not advance time. */
  everOpened = false;
  /**
   * Unpaid upkeep, kept apart from the loan. `payDebt` lowers it by no more than the gold in hand,
   * so it does not fall below zero there.
   */
  debt = 0;
  loanOutstanding = 0;
  loanDueDay: Turn = 0;
  gameOver = false;
  gameOverReason = '';
  ancientCommissions: AncientCommission[] = [];
  nextAncientCommissionId = 1;
  /**
   * Lies far in the past, so that the time since the last offer is long from the start: on turn 1
   * it comes to 10000 turns. The starting values of -999 below work in the same way.
   */
  lastAncientCommissionDay: Turn = -9999;
  customerWishes: CustomerWish[] = [];
  nextWishId = 1;
  playTimeSeconds = 0;
  abandonedCommissions: AbandonedCommission[] = [];
  /**
   * Serves twice: as the least length of the penalty and as the number of turns told in the
   * owner's outcome.
   */
  readonly berserkCustomerPenaltyDays = 2;
  customerNatures = new Map<CustomerId, CustomerNature>();
  todaySalesCount = 0;
  todayRevenue = 0;
  todayLevy = 0;
  todayCustomerQueue: CustomerId[] = [];
  lastCustomerVisitDays = new Map<CustomerId, Turn>();

  /** Scratch of the present visit: none of these three is saved. */
  haggleRefusals = new Map<CustomerId, number>();
  conversationBargaining = new Map<CustomerId, number>();
  counterCommissionAttempts = new Set<CustomerId>();

  /**
   * An entry with a request number marks that invitation as booked when `closeOldRequests` sweeps
   * out the stale ones.
   */
  scheduledCustomers: ScheduledCustomer[] = [];
  /** From older saves; the story keeps them now. */
  campaignFlags = new Set<string>();
  chapterReached = 1;
  trophyVisit: TrophyVisit | null = null;
  lastTrophyDay: Turn = -999;
  swordDeeds: SwordDeed[] = [];
  /**
   * The rule for newcomers looks into this set through the session at each call, so it also sees a
   * set that was put here later.
   */
  deceasedCustomers = new Set<CustomerId>();
  deedSchedule = new Map<number, DeedScheduleEntry>();
  nextDeedId = 1;
  /** Keyed by "a" and an adventurer's number or "c" and a customer's. */
  lastErrandGround = new Map<string, ErrandGround>();
  trophyNamesLearned = 0;
  /**
   * One renown at a time: a new hero replaces the one before, whatever turns were left.
   */
  shopRenown: ShopRenown | null = null;
  todayRenown: { name: string; wtpPercent: number } | null = null;
  lastDeedRenownDay: Turn = -999;
  lastDeedTrophyDay: Turn = -999;
  legacyReturns: LegacyReturn[] = [];
  guildBoardClaims: GuildBoardClaim[] = [];
  commissionCasualties: CommissionCasualty[] = [];
  donationLastDay = new Map<string, Turn>();
  heraldedTiers = new Set<string>();
  factionOrderLastDay = new Map<string, Turn>();
  conversationOpening: ConversationOpening | null = null;
  conversationHeard: ConversationHeard | null = null;
  conversationFinishedFor: CustomerId | null = null;
  heardMaterialsToday = 0;
  heardMaterialsDay: Turn = 0;
  counterVisit: CounterVisit | null = null;
  /**
   * Has no value here because the constructor sets it, and keeps it at 1 or more.
   */
  baseCustomerCount: number;

  wtpDisclosure = DEFAULT_WTP_DISCLOSURE;
  traffic = DEFAULT_TRAFFIC;
  materialExpeditionBalance = copyBalance(DEFAULT_MATERIAL_EXPEDITION_BALANCE);
  factionOrderBalance = copyBalance(DEFAULT_FACTION_ORDER_BALANCE);
  donationBalance = copyBalance(DEFAULT_DONATION_BALANCE);
  loanBalance = copyBalance(DEFAULT_LOAN_BALANCE);
  spontaneousGiftBalance = copyBalance(DEFAULT_SPONTANEOUS_GIFT_BALANCE);
  conversationBalance = copyBalance(DEFAULT_CONVERSATION_BALANCE);
  lineageBalance = copyBalance(DEFAULT_LINEAGE_BALANCE);
  ancientCommissionBalance = copyBalance(DEFAULT_ANCIENT_COMMISSION_BALANCE);
  customerWishBalance = copyBalance(DEFAULT_CUSTOMER_WISH_BALANCE);
  trustBalance = copyBalance(DEFAULT_TRUST_BALANCE);
  upkeepBalance = copyBalance(DEFAULT_UPKEEP_BALANCE);
  salesLevyBalance = copyBalance(DEFAULT_SALES_LEVY_BALANCE);
  lifeBalance = copyBalance(DEFAULT_LIFE_BALANCE);
  /**
   * The thresholds are spread separately because a spread copies one level only; without it they
   * would be the same object as in the defaults.
   */
  gradeBalance = { ...DEFAULT_GRADE_BALANCE, thresholds: { ...DEFAULT_GRADE_BALANCE.thresholds } };
  haggleBalance = copyBalance(DEFAULT_HAGGLE_BALANCE);
  deedBalance = copyBalance(DEFAULT_DEED_BALANCE);
  renownBalance = copyBalance(DEFAULT_RENOWN_BALANCE);
  deedTrophyBalance = copyBalance(DEFAULT_DEED_TROPHY_BALANCE);
  trophyBalance = copyBalance(DEFAULT_TROPHY_BALANCE);
  guildBoardBalance = copyBalance(DEFAULT_GUILD_BOARD_BALANCE);
  saleStandingBalance = copyBalance(DEFAULT_SALE_STANDING_BALANCE);
  offerTierBalance = copyBalance(DEFAULT_OFFER_TIER_BALANCE);
  purseBalance = copyBalance(DEFAULT_PURSE_BALANCE);

  /** Rolls that need not repeat after loading. Everything else draws from a named stream whose state is saved. */
  readonly rng: Rng;
  /**
   * The streams are made from this once, in the constructor. Setting it later does not reseed
   * them.
   */
  worldSeed: number;
  readonly customerRng: Rng;
  readonly natureRng: Rng;
  readonly requestRng: Rng;
  readonly conversationRng: Rng;
  warSeed: number;
  readonly warRng: Rng;
  /**
   * Not open to replacement through the options: it follows from `warSeed` even when `warRng` is
   * supplied.
   */
  readonly factionOrderRng: SeededRng;

  readonly conversation: ConversationSystem;
  readonly war: WarSystem;
  readonly craft: CraftingFacade;
  readonly customer: CustomerSystem;
  readonly statistics: StatisticsSystem;
  readonly time: TimeSystem;
  readonly purchase: PurchaseSystem;
  readonly skillTree: SkillTree;
  readonly requests: RequestSystem;
  readonly materialCommissions: MaterialCommissionSystem;
  readonly materialExpeditions = new MaterialExpeditionSystem();
  readonly training: TrainingSystem;
  readonly story = new StorySystem();
  readonly lineage = new LineageSystem();
  readonly aftermath = new AftermathQueue();
  /** The hearsay of deeds. The shop's fame is `getReputation`. */
  readonly reputation = new ReputationSystem();
  readonly continuingCases = new ContinuingCaseSystem();
  readonly shopStory = new ShopStorySystem();
  readonly personProgress = new SeriesRecorder();
  /** Somebody's purse fills each turn, so nothing is gained by looking what changed. */
  readonly earlierNatures = new HistoryPacker<NatureRow>('stay');

  constructor(options: GameSessionOptions = {}) {
    this.rng = options.rng ?? new SystemRng();
    // `>>> 0` brings any number into the range of unsigned 32-bit integers: -1 becomes 4294967295.
    this.worldSeed = (options.worldSeed ?? 0) >>> 0;
    // Mixes the world seed with a tag, so different tags give different seeds: seed 5 with tag 3
    // gives 6, with tag 4 it gives 1. Each stream keeps its own place, and a further roll for a
    // request does not shift the rolls for customers. The last `>>> 0` is needed because `^`
    // yields a signed number.
    const stream = (tag: number) => new SeededRng((this.worldSeed ^ tag) >>> 0);
    this.customerRng = options.customerRng ?? stream(STREAM_TAGS.customer);
    this.natureRng = options.natureRng ?? stream(STREAM_TAGS.nature);
    this.requestRng = options.requestRng ?? stream(STREAM_TAGS.request);
    this.conversationRng = options.conversationRng ?? stream(STREAM_TAGS.conversation);

    this.conversation = new ConversationSystem(this.conversationRng);
    this.conversation.setScenes(options.scenes ?? allConversationScenes());

    // The seed is kept in a field even when it was drawn by chance, since the war's dice and those
    // of the faction orders both start from it.
    this.warSeed = (options.warSeed ?? new SystemRng().nextKey()) >>> 0;
    this.warRng = options.warRng ?? new SeededRng(this.warSeed);
    // The mask gives the orders a seed of their own; with the bare war seed they would repeat the
    // rolls of the war.
    this.factionOrderRng = new SeededRng((this.warSeed ^ FACTION_ORDER_SEED_MASK) >>> 0);
    this.war = options.war ?? new WarSystem(this.warRng);

    this.craft = options.craft ?? new CraftingFacade({ rng: this.rng });
    this.craft.magicStones.setSeed(this.worldSeed);
    // The check asks at the moment of the call, so reservations made after construction count. It
    // can use an operation here because the prototype is filled before the first session is built.
    this.craft.setSwordReservationCheck((swordId) => this.getReservedSwordIds().has(swordId));
    // True lets a sword come back; one that the lineage has buried is held out.
    this.craft.setSwordReturnFilter((swordId) => !this.lineage.isBuried(swordId));

    this.customer = options.customer ?? new CustomerSystem(this.customerRng);
    // Both functions read the session anew each time, so deaths and changed adventurers are seen
    // without setting the rules again.
    this.customer.setNewcomerRules({
      isAlive: (customerId) => !this.deceasedCustomers.has(customerId),
      getOtherNames: () => this.craft.questSystem.getAllAdventurers().map(({ Name }) => Name),
      laterNames: LATER_NAMES,
    });
    this.statistics = options.statistics ?? new StatisticsSystem();
    this.time = options.time ?? new TimeSystem();
    this.purchase = options.purchase ?? new PurchaseSystem();
    this.skillTree = options.skillTree ?? new SkillTree();
    this.requests = options.requests ?? new RequestSystem();
    this.materialCommissions = options.materialCommissions ?? new MaterialCommissionSystem();
    this.training = options.training ?? new TrainingSystem();
    // Three when absent, and at least one: 0 or -2 becomes 1.
    this.baseCustomerCount = Math.max(1, options.baseCustomerCount ?? 3);
  }
}

// Runs once, when the module loads. The functions become shared by all sessions and reach their
// fields through `this`, so pulling one off the session and calling it alone would lose them.
// Without this line the types would still pass and the first call would fail.
Object.assign(GameSession.prototype, sessionOperations);
