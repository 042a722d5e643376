import { copyBalance, mergeBalance } from '../../rules/balance/balance-table.ts';
import { type CommissionBalance, DEFAULT_COMMISSION_BALANCE } from '../../rules/balance/errands.ts';
import type { AdventurerId, CustomerId, MaterialId, Turn } from '../../rules/ids.ts';
import { clamp, nonNegativeInt } from '../../rules/numbers.ts';

export type CommissionChannel = 'board' | 'counter';

/** An errand that somebody runs for the shop, or that waits on the guild's board for a taker. */
export interface MaterialCommission {
  CommissionID: number;
  /** 0: a customer runs it, or nobody has claimed it yet. */
  AdventurerID: AdventurerId;
  /** The customer id that stands for the runner at the counter; 0 when there is none. */
  CustomerID: CustomerId;
  AdventurerName: string;
  /** 0 for a discovery: nobody knows yet what will be found. */
  MaterialID: MaterialId;
  MaterialName: string;
  Discovery: boolean;
  Quantity: number;
  RewardGold: number;
  /** As shown when it was posted; every turn works it out anew. */
  AcceptanceChance: number;
  Channel: CommissionChannel;
  PostedDay: Turn;
  Guild: boolean;
  ClaimedDay: Turn;
  Brokerage: number;
  DeliveredCount: number;
  /** Posting, claim, release or delivery: the lead time counts from here. */
  LastActivityDay: Turn;
}

export type MagicStoneSource = 'discovery' | 'adventure';

/** A find or a gift that waits at the shop until the player settles it. */
export interface CommissionDelivery {
  DeliveryID: number;
  /** 0 for a gift. */
  CommissionID: number;
  AdventurerID: AdventurerId;
  CustomerID: CustomerId;
  AdventurerName: string;
  MaterialID: MaterialId;
  MaterialName: string;
  Quantity: number;
  Quality: number;
  AgreedReward: number;
  Day: Turn;
  /** What the runner or giver says. */
  Note?: string;
  Discovery?: boolean;
  WasUnknown?: boolean;
  TrueValue?: number;
  SellerKnowsValue?: boolean;
  Gift?: boolean;
  MagicStone?: boolean;
  MagicStoneSource?: MagicStoneSource;
  MagicStoneSwordName?: string;
  MagicStoneGiverName?: string;
}

export interface NewCommission {
  adventurerId: AdventurerId;
  customerId?: CustomerId;
  adventurerName: string;
  materialId: MaterialId;
  materialName: string;
  discovery?: boolean;
  quantity: number;
  rewardGold: number;
  acceptanceChance: number;
  channel?: CommissionChannel;
  postedDay: Turn;
  guild?: boolean;
  brokerage?: number;
}

/** What a runner found who was sent out to find something, and what they ask for it. */
export interface DiscoveredMaterial {
  materialId: MaterialId;
  materialName: string;
  askingPrice: number;
  trueValue: number;
  sellerKnowsValue: boolean;
  wasUnknown: boolean;
  note: string;
}

export interface NewDelivery {
  commissionId: number;
  quality: number;
  day: Turn;
  discovery?: DiscoveredMaterial;
}

export interface NewGift {
  adventurerId: AdventurerId;
  customerId?: CustomerId;
  adventurerName: string;
  materialId: MaterialId;
  materialName: string;
  quantity: number;
  quality: number;
  day: Turn;
  note: string;
  magicStone?: boolean;
  magicStoneSource?: MagicStoneSource;
  magicStoneSwordName?: string;
}

export interface CommissionBookState {
  commissions: MaterialCommission[];
  pending: CommissionDelivery[];
  nextCommissionId: number;
  nextDeliveryId: number;
}

/** Older saves lack the fields that came with the counter and the guild's board. */
type SavedCommission = Omit<MaterialCommission, LaterField> & Partial<Pick<MaterialCommission, LaterField>>;
type LaterField =
  | 'LastActivityDay'
  | 'Channel'
  | 'CustomerID'
  | 'Guild'
  | 'ClaimedDay'
  | 'Brokerage'
  | 'Discovery'
  | 'DeliveredCount';
type SavedDelivery = Omit<CommissionDelivery, 'CustomerID'> & Partial<Pick<CommissionDelivery, 'CustomerID'>>;

export interface SavedCommissionBook {
  commissions?: SavedCommission[];
  pending?: SavedDelivery[];
  nextCommissionId?: number;
  nextDeliveryId?: number;
}

function deliveredQuality(quality: number): number {
  return clamp(Math.round(quality), 1, 100);
}

/** The book of material errands, and of the finds and gifts that wait to be settled. */
export class MaterialCommissionSystem {
  private commissions = new Map<number, MaterialCommission>();
  private pending = new Map<number, CommissionDelivery>();
  private nextCommissionId = 1;
  private nextDeliveryId = 1;
  private balance: CommissionBalance = copyBalance(DEFAULT_COMMISSION_BALANCE);

  getBalance(): CommissionBalance {
    return this.balance;
  }

  setBalance(changes: Partial<CommissionBalance>): void {
    this.balance = mergeBalance(this.balance, changes);
  }

  post(wanted: NewCommission): MaterialCommission {
    const customerId = wanted.customerId ?? 0;
    const hasRunner = wanted.adventurerId > 0 || customerId > 0;
    const commission: MaterialCommission = {
      CommissionID: this.nextCommissionId++,
      AdventurerID: wanted.adventurerId,
      CustomerID: customerId,
      AdventurerName: wanted.adventurerName,
      MaterialID: wanted.materialId,
      MaterialName: wanted.materialName,
      Discovery: wanted.discovery ?? false,
      Quantity: Math.max(1, nonNegativeInt(wanted.quantity)),
      RewardGold: nonNegativeInt(wanted.rewardGold),
      AcceptanceChance: clamp(Math.round(wanted.acceptanceChance), 0, 100),
      Channel: wanted.channel ?? 'board',
      PostedDay: wanted.postedDay,
      Guild: wanted.guild ?? false,
      ClaimedDay: hasRunner ? wanted.postedDay : 0,
      Brokerage: nonNegativeInt(wanted.brokerage),
      DeliveredCount: 0,
      LastActivityDay: wanted.postedDay,
    };
    this.commissions.set(commission.CommissionID, commission);
    return commission;
  }

  getCommission(id: number): MaterialCommission | null {
    return this.commissions.get(id) ?? null;
  }

  getAllCommissions(): MaterialCommission[] {
    return [...this.commissions.values()];
  }

  getUnclaimed(): MaterialCommission[] {
    return this.getAllCommissions().filter((posting) => posting.Guild && posting.AdventurerID <= 0);
  }

  countBoardPostings(): number {
    return this.getAllCommissions().filter((posting) => posting.Guild).length;
  }

  hasActiveFor(adventurerId: AdventurerId): boolean {
    return this.hasActiveRunner(adventurerId, 0);
  }

  /** Whether either identity of a runner is out on an errand; 0 stands for nobody. */
  hasActiveRunner(adventurerId: AdventurerId, customerId: CustomerId): boolean {
    for (const { AdventurerID, CustomerID } of this.commissions.values()) {
      if (adventurerId > 0 && AdventurerID === adventurerId) return true;
      if (customerId > 0 && CustomerID === customerId) return true;
    }
    return false;
  }

  /** A guild adventurer takes a posting off the board. */
  claim(id: number, adventurerId: AdventurerId, name: string, day: Turn): boolean {
    const commission = this.commissions.get(id);
    if (!commission || commission.AdventurerID > 0) return false;
    commission.AdventurerID = adventurerId;
    commission.AdventurerName = name;
    commission.ClaimedDay = day;
    commission.LastActivityDay = day;
    return true;
  }

  /** Puts a delivered guild posting back on the board for the next taker. */
  release(id: number, day: Turn): boolean {
    const commission = this.commissions.get(id);
    if (!commission?.Guild) return false;
    commission.AdventurerID = 0;
    commission.AdventurerName = '';
    commission.ClaimedDay = 0;
    commission.LastActivityDay = day;
    return true;
  }

  remove(id: number): boolean {
    return this.commissions.delete(id);
  }

  recordDelivery({ commissionId, quality, day, discovery }: NewDelivery): CommissionDelivery | null {
    const commission = this.commissions.get(commissionId);
    if (!commission) return null;
    commission.DeliveredCount += 1;
    commission.LastActivityDay = day;
    const delivery: CommissionDelivery = {
      DeliveryID: this.nextDeliveryId++,
      CommissionID: commissionId,
      AdventurerID: commission.AdventurerID,
      CustomerID: commission.CustomerID,
      AdventurerName: commission.AdventurerName,
      MaterialID: discovery?.materialId ?? commission.MaterialID,
      MaterialName: discovery?.materialName ?? commission.MaterialName,
      Quantity: commission.Quantity,
      Quality: deliveredQuality(quality),
      AgreedReward: discovery?.askingPrice ?? commission.RewardGold,
      Day: day,
    };
    if (discovery) {
      delivery.Discovery = true;
      delivery.WasUnknown = discovery.wasUnknown;
      delivery.TrueValue = discovery.trueValue;
      delivery.SellerKnowsValue = discovery.sellerKnowsValue;
      delivery.Note = discovery.note;
    }
    this.pending.set(delivery.DeliveryID, delivery);
    return delivery;
  }

  recordGift(gift: NewGift): CommissionDelivery {
    const delivery: CommissionDelivery = {
      DeliveryID: this.nextDeliveryId++,
      CommissionID: 0,
      AdventurerID: gift.adventurerId,
      CustomerID: gift.customerId ?? 0,
      AdventurerName: gift.adventurerName,
      MaterialID: gift.materialId,
      MaterialName: gift.materialName,
      Quantity: Math.max(1, nonNegativeInt(gift.quantity)),
      Quality: deliveredQuality(gift.quality),
      AgreedReward: 0,
      Day: gift.day,
      Gift: true,
      Note: gift.note,
    };
    if (gift.magicStone) {
      delivery.MagicStone = true;
      delivery.MagicStoneSource = gift.magicStoneSource;
      delivery.MagicStoneSwordName = gift.magicStoneSwordName;
      delivery.MagicStoneGiverName = gift.adventurerName;
    }
    this.pending.set(delivery.DeliveryID, delivery);
    return delivery;
  }

  getPendingDeliveries(): CommissionDelivery[] {
    return [...this.pending.values()];
  }

  getPendingDelivery(id: number): CommissionDelivery | null {
    return this.pending.get(id) ?? null;
  }

  getPendingCount(): number {
    return this.pending.size;
  }

  /** Takes a delivery out of the book, whatever became of it. */
  resolveDelivery(id: number): CommissionDelivery | null {
    const delivery = this.getPendingDelivery(id);
    this.pending.delete(id);
    return delivery;
  }

  toState(): CommissionBookState {
    return {
      commissions: this.getAllCommissions().map((commission) => ({ ...commission })),
      pending: this.getPendingDeliveries().map((delivery) => ({ ...delivery })),
      nextCommissionId: this.nextCommissionId,
      nextDeliveryId: this.nextDeliveryId,
    };
  }

  loadState(state: SavedCommissionBook): void {
    this.clearAll();
    for (const saved of state.commissions ?? []) {
      this.commissions.set(saved.CommissionID, {
        ...saved,
        CustomerID: saved.CustomerID ?? 0,
        Discovery: saved.Discovery ?? false,
        Channel: saved.Channel ?? 'board',
        Guild: saved.Guild ?? false,
        ClaimedDay: saved.ClaimedDay ?? saved.PostedDay,
        Brokerage: saved.Brokerage ?? 0,
        DeliveredCount: saved.DeliveredCount ?? 0,
        LastActivityDay: saved.LastActivityDay ?? saved.PostedDay,
      });
    }
    for (const saved of state.pending ?? []) {
      this.pending.set(saved.DeliveryID, { ...saved, CustomerID: saved.CustomerID ?? 0 });
    }
    this.nextCommissionId = state.nextCommissionId ?? 1;
    this.nextDeliveryId = state.nextDeliveryId ?? 1;
  }

  clearAll(): void {
    this.commissions.clear();
    this.pending.clear();
    this.nextCommissionId = 1;
    this.nextDeliveryId = 1;
  }
}
