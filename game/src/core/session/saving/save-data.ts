import type { ConversationState } from '../../counter/conversation/conversation-system.ts';
import type { ConversationHeard, ConversationOpening } from '../../counter/conversation/talk-records.ts';
import type { CustomerSystemState } from '../../counter/customers/customer-system.ts';
import type {
  CounterVisit,
  CustomerNature,
  CustomerWish,
  ScheduledCustomer,
  ScriptedArrival,
} from '../../counter/visit/visit-records.ts';
import type { CaseBookState } from '../../lives/cases/book/continuing-cases.ts';
import type { SavedLedger } from '../../lives/contracts/shop-ledger.ts';
import type { LegacyReturn, ShopRenown, SwordDeed, TrophyVisit } from '../../lives/deeds/deed-records.ts';
import type { AftermathState } from '../../lives/hearsay/aftermath-queue.ts';
import type { ReputationState } from '../../lives/hearsay/reputation-system.ts';
import type { LineageState } from '../../lives/lineage/lineage-system.ts';
import type { StoryState } from '../../lives/story/story-system.ts';
import type { CustomerId, SwordId, Turn } from '../../rules/ids.ts';
import type { PackedHistory, PackedRows } from '../../rules/packed-rows.ts';
import type { SeriesState } from '../../rules/series-recorder.ts';
import type { SkillTreeState } from '../../workshop/mastery/skill-tree.ts';
import type { CraftingFacadeState } from '../../workshop/saving/state.ts';
import type { TrainingState } from '../../world/adventurers/training-system.ts';
import type { CommissionBookState } from '../../world/errands/commission-book.ts';
import type { AncientCommission } from '../../world/errands/errand-records.ts';
import type { ExpeditionBookState } from '../../world/errands/expedition-book.ts';
import type { RequestBookState } from '../../world/errands/request-system.ts';
import type { WarState } from '../../world/factions/war-system.ts';
import type { StatisticsState } from '../statistics/statistics-system.ts';
import type { TimeSkipOptions } from '../time-skip/skip-stops.ts';
import type { TimeState } from '../time-system.ts';

/** A renown on its last turn has 0 turns left, but still counts today. */
export interface SavedRenown extends ShopRenown {
  today?: { name: string; wtpPercent: number };
}

export interface SavedCustomers extends CustomerSystemState {
  /** They stand before those of `customerNatures`. */
  earlierNatures?: PackedHistory;
}

/** A nature as a row, which a list of pairs cannot be. */
export type NatureRow = CustomerNature & { customerId: CustomerId };

/** A whole play-through as plain data. The keys are those of every save there is; new data goes inside them. */
export interface SaveData {
  version: number;
  craft: CraftingFacadeState;
  customer: SavedCustomers;
  statistics: StatisticsState;
  time: TimeState;
  baseCustomerCount: number;
  timeSkipOptions: Partial<TimeSkipOptions>;
  pedlarRetryDay: Turn;
  alloutForged: number;
  longestSkip: number;
  todayCustomerCount: number;
  todayCustomersServed: number;
  todaySalesCount: number;
  todayRevenue: number;
  todayLevy: number;
  customerPenaltyDays: number;
  initialized: boolean;
  dayOpen: boolean;
  everOpened: boolean;
  debt: number;
  loanOutstanding: number;
  loanDueDay: Turn;
  gameOver: boolean;
  gameOverReason: string;
  playTimeSeconds: number;
  war: WarState;
  warSeed: number;
  worldSeed: number;
  /** Of the customer, nature, request, conversation and faction-order streams; null for one that has no state. */
  worldRngStates: (number | null)[];
  factionOrderLastDay: [string, Turn][];
  donationLastDay: [string, Turn][];
  heraldedTiers: string[];
  customerNatures: [CustomerId, CustomerNature][];
  skillTree: SkillTreeState;
  requests: RequestBookState;
  training: TrainingState;
  materialCommissions: CommissionBookState;
  materialExpeditions: ExpeditionBookState;
  registeredCovetedSwords: SwordId[];
  todayCustomerQueue: CustomerId[];
  lastCustomerVisitDays: [CustomerId, Turn][];
  counterVisit?: CounterVisit;
  counterOpening?: ConversationOpening;
  counterHeard?: ConversationHeard;
  scheduledCustomers: ScheduledCustomer[];
  campaignFlags: string[];
  chapterReached: number;
  story: StoryState;
  conversation: ConversationState;
  groundWork: [groundId: string, worked: number, lastDay: Turn][];
  lineage: LineageState;
  aftermath: AftermathState;
  reputation: ReputationState;
  trophyVisit: TrophyVisit | null;
  lastTrophyDay: Turn;
  swordDeeds: PackedRows | SwordDeed[];
  continuingCases: CaseBookState;
  shopStory: SavedLedger;
  deceasedCustomers: CustomerId[];
  personProgress: SeriesState;
  deedSchedule: [recordId: number, next: Turn, lastLevel: number, count: number][];
  nextDeedId: number;
  lastErrandGround: [personKey: string, groundId: string, day: Turn][];
  trophyNamesLearned: number;
  shopRenown: SavedRenown | null;
  lastDeedRenownDay: Turn;
  lastDeedTrophyDay: Turn;
  scriptedArrivals: ScriptedArrival[];
  legacyReturns: LegacyReturn[];
  ancientCommissions: AncientCommission[];
  nextAncientCommissionId: number;
  lastAncientCommissionDay: Turn;
  customerWishes: CustomerWish[];
  nextWishId: number;
}

/** Saves of older versions may lack everything else. */
export type StoredGame = Pick<SaveData, 'craft' | 'customer' | 'statistics' | 'time'> & Partial<SaveData>;
