import { DEFAULT_WAR_BALANCE } from '../../rules/balance/factions.ts';
import type { Turn } from '../../rules/ids.ts';
import type { GameSession } from '../../session/game-session.ts';
import type { PowerGain, WarEvent } from './war-system.ts';

/** The running war, as the shop hears of it. */
export interface WarInfo {
  factionA: string;
  factionB: string;
  startDay: Turn;
  endDay: Turn;
  daysLeft: number;
  powerA: number;
  powerB: number;
}

export interface StandingChange {
  faction: string;
  before: number;
  after: number;
}

const WAR_ORDER_UNITS = ['補給部', '武具方', '前線本部', '兵站部', '近衛隊'] as const;
const WINNER_STANDING = 3;
const LOSER_STANDING = -2;

export const warOperations = {
  getFactionPower(this: GameSession, faction: string): number {
    return this.war.getPower(faction);
  },

  getFactionBasePower(this: GameSession): number {
    return this.war.getBasePower();
  },

  getFactionPowerGains(this: GameSession, faction?: string, n = 2): PowerGain[] {
    return this.war.getPowerGains(faction, n);
  },

  isAtWar(this: GameSession): boolean {
    return this.war.isAtWar();
  },

  isFactionAtWar(this: GameSession, faction: string): boolean {
    return this.war.isFactionAtWar(faction);
  },

  getWarInfo(this: GameSession): WarInfo | null {
    const war = this.war.getWar();
    if (!war) return null;
    const { factionA, factionB, startDay, endDay } = war;
    return {
      factionA,
      factionB,
      startDay,
      endDay,
      daysLeft: Math.max(0, endDay - this.getDay()),
      powerA: this.war.getPower(factionA),
      powerB: this.war.getPower(factionB),
    };
  },

  /** The turn of the wars, with what it means for the shop. */
  tickWar(this: GameSession): WarEvent[] {
    const events = this.war.tickDay(this.craft.getCurrentDay());
    for (const event of events) {
      if (event.kind === 'Declared') this.createWarOrders(event.factionA, event.factionB);
      if (event.kind !== 'Resolved') continue;
      this.craft.addFactionStanding(event.winner!, WINNER_STANDING);
      this.craft.addFactionStanding(event.loser!, LOSER_STANDING);
      this.craft.addCasualties(this.warRng.nextIntBetween(2, 8));
    }
    return events;
  },

  /** Both sides want swords, if they deal with the shop at all. */
  createWarOrders(this: GameSession, factionA: string, factionB: string): void {
    const [first, second] = [factionA, factionB].filter((faction) => this.craft.canFactionOrder(faction));
    if (!first) return;
    const rng = this.warRng;
    const balance = DEFAULT_WAR_BALANCE;
    const count = rng.nextIntBetween(balance.warOrderCountMin, balance.warOrderCountMax);
    for (let i = 0; i < count && this.hasOrderBoardRoom(); i++) {
      let giver = first;
      if (second) {
        const roll = rng.nextIntBetween(0, 100);
        if (roll >= 55) giver = second;
      }
      const unit = WAR_ORDER_UNITS[rng.nextInt(WAR_ORDER_UNITS.length)]!;
      const rewardGold = Math.round((8000 + rng.nextIntBetween(0, 8000)) * balance.warOrderRewardMultiplier);
      this.craft.createOrder({
        customerName: `${giver} ${unit}`,
        minQuality: balance.warOrderMinQuality,
        rewardGold,
        rewardReputation: 3,
        faction: giver,
        deadlineDay: this.craft.getCurrentDay() + rng.nextIntBetween(6, 14),
      });
    }
  },
};
