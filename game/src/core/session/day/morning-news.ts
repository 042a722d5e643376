import type { ShopContract, ShopNewsRecord } from '../../lives/contracts/ledger-records.ts';
import type { LegacyReturn, OwnerOutcome, SwordDeed } from '../../lives/deeds/deed-records.ts';
import type { ObservationEvent, OwnerStatus } from '../../lives/owners/owner-record.ts';
import type { CustomerId, SwordId } from '../../rules/ids.ts';
import type { CommissionDelivery } from '../../world/errands/commission-book.ts';
import type { WarEvent } from '../../world/factions/war-system.ts';
import type { GameSession } from '../game-session.ts';

/** An owner's fate with the person and the sword as they were when it came to pass. */
export interface NotedFate {
  outcome: OwnerOutcome;
  customerId?: CustomerId;
  swordId: SwordId;
}

export interface TurnNews {
  swordDeeds: readonly SwordDeed[];
  fates: readonly NotedFate[];
  commissionDeliveries: readonly CommissionDelivery[];
  warEvents: readonly WarEvent[];
  legacyReturns: readonly LegacyReturn[];
}

const MAX_LEGACY_RETURNS = 100;
/** Whoever bears a sword no more will not pay for it either. */
const GONE: readonly OwnerStatus[] = ['Dead', 'Berserk', 'Lost', 'Retired'];
/** What the morning's report repeats from the ledger. */
const REPORTED_NEWS = /^(unrecoverable|relic|case):/;

export const morningNewsOperations = {
  /** Taken before the heirs arrive, who go on with the same records. */
  noteFates(this: GameSession, outcomes: readonly OwnerOutcome[]): NotedFate[] {
    return outcomes.map((outcome) => {
      const owner = this.craft.observationSystem.getOwnerRecord(outcome.recordId);
      const customerId = owner?.CustomerID ?? 0;
      return { outcome, ...(customerId > 0 && { customerId }), swordId: owner?.SwordID ?? 0 };
    });
  },

  /** The families of dead owners bring the swords back. */
  receiveLegacies(this: GameSession, events: readonly ObservationEvent[]): LegacyReturn[] {
    const returns = events
      .filter((event) => event.Type === 'SwordReturned' && event.ReturnCause === 'Dead')
      .map((event) => ({
        day: this.getDay(),
        ownerName: event.OwnerName,
        swordId: event.SwordID,
        message: `${event.OwnerName}の遺族が、形見の魔剣を工房へ持ち込んだ。剣は次の持ち主を待っている。`,
      }));
    this.legacyReturns = [...this.legacyReturns, ...returns].slice(-MAX_LEGACY_RETURNS);
    return returns;
  },

  recordTurnNews(this: GameSession, news: TurnNews): void {
    const day = this.getDay();
    const record = (entry: Omit<ShopNewsRecord, 'day' | 'vars'> & Partial<Pick<ShopNewsRecord, 'vars'>>) =>
      this.shopStory.record({ vars: {}, ...entry, day });

    for (const deed of news.swordDeeds) {
      record({
        id: `deed:${deed.deedId}`,
        ...(deed.customerId > 0 && { customerId: deed.customerId }),
        swordId: deed.swordId,
        title: '託した剣の手柄',
        text: deed.textKey,
        tone: 'good',
        deed,
      });
    }
    for (const { outcome, ...who } of news.fates) {
      const id = `fate:${outcome.recordId}:${outcome.type}`;
      record({
        // An heir goes on with the same record, and may meet the same fate.
        id: this.shopStory.hasNews(id) ? `${id}:${day}` : id,
        ...who,
        title: '託した剣の行く末',
        text: '{name} — {fate}',
        vars: { name: outcome.ownerName, fate: outcome.type },
        tone: outcome.type === 'Hero' ? 'magic' : 'bad',
        outcome,
      });
    }
    for (const contract of this.shopStory.awaitingContracts()) {
      if (!isUnrecoverable(this, contract)) continue;
      this.shopStory.update(contract.id, { status: 'unrecoverable', reportDay: day });
      record({
        id: `unrecoverable:${contract.id}`,
        customerId: contract.customerId,
        swordId: contract.swordId,
        title: '果たされなかった約束',
        text: '{name}との約束は回収不能になった。未収 {unpaid}G。剣の行く末を帳面に残す。',
        vars: { name: contract.customerName, unpaid: contract.price - contract.paid },
        tone: 'bad',
      });
    }
    for (const delivery of news.commissionDeliveries) {
      record({
        id: `material:${delivery.DeliveryID}`,
        ...(delivery.CustomerID > 0 && { customerId: delivery.CustomerID }),
        title: '素材を携えた帰還',
        text: '{name}が{material} ×{quantity}を届けに来る。受け取りと支払いは本人との接客で決める。',
        vars: {
          name: delivery.AdventurerName,
          material: delivery.MaterialName,
          quantity: delivery.Quantity,
        },
        tone: 'good',
      });
    }
    for (const [index, event] of news.warEvents.entries()) {
      record({ id: `world:${day}:${index}`, title: '世の動き', text: event.message, tone: 'info' });
    }
    for (const { swordId, message } of news.legacyReturns) {
      record({ id: `legacy:${day}:${swordId}`, swordId, title: '形見の帰還', text: message, tone: 'info' });
    }
  },

  getMorningNews(this: GameSession): ShopNewsRecord[] {
    return this.shopStory.newsOfDay(this.getDay()).filter(({ id }) => REPORTED_NEWS.test(id));
  },
};

function isUnrecoverable(session: GameSession, contract: ShopContract): boolean {
  if (session.isCustomerDeceased(contract.customerId)) return true;
  const owner = session.craft.observationSystem.getOwnerRecord(contract.recordId);
  return owner !== null && (owner.CustomerID !== contract.customerId || GONE.includes(owner.Status));
}
