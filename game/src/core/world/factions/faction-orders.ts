/*
 * Turns good standing with factions into visits, sword orders and news of materials. Each tick
 * looks at the current standings, acts where a threshold is met and returns the lines of news to
 * show, or an empty list. Envoys are remembered by faction and tier, and orders by the day of the
 * last one, both on the session. Orders and lore draw from the same random source, so the order in
 * which these ticks run affects their rolls.
 */
import {
  FACTION_ORDER_PROFILES,
  type FactionOrderProfile,
  MILITARY_FACTIONS,
} from '../../rules/balance/factions.ts';
import { sineHash01 } from '../../rules/hashes.ts';
import { clamp, formatInt } from '../../rules/numbers.ts';
import type { GameSession } from '../../session/game-session.ts';

/** For a faction that has no orders of its own kind. */
const PLAIN_PROFILE: FactionOrderProfile = {
  units: [],
  qualityBias: 0,
  rewardFactor: 1,
  reputationFactor: 1,
  deadlineDays: 14,
  category: '',
  allyRarity: '',
};

export const factionOrderOperations = {
  /** An envoy calls when the shop first becomes a faction's friend, and when it first becomes an ally. */
  tickFactionHeralds(this: GameSession): string[] {
    // With no customer names loaded no envoy can be made. Leaving before the loop keeps the tiers
    // unmarked, so the visits are not lost.
    if (!this.craft.gameDataLoader.getCustomerDatabase()?.Names.length) return [];
    const { friendly, ally } = this.craft.getFactionFavorBalance();
    const news: string[] = [];
    for (const [faction, standing] of this.craft.getAllFactionStandings()) {
      if (standing < friendly) continue;
      // Only the tier reached now is marked. A standing that jumps straight to ally sends one
      // envoy, and the friendly tier stays open.
      const tier = standing >= ally ? '盟友' : '友好';
      const key = `${faction}::${tier}`;
      if (this.heraldedTiers.has(key)) continue;
      // Marked before the envoy is created, so a failed attempt gives no news and is not repeated.
      this.heraldedTiers.add(key);
      if (sendHerald(this, faction, standing)) {
        news.push(`${faction}との縁が「${tier}」に届いた — 使いが工房を訪ねてくる`);
      }
    }
    return news;
  },

  /** Armies that think well of the shop order swords in peacetime too. */
  tickFactionOrders(this: GameSession): string[] {
    const balance = this.factionOrderBalance;
    const today = this.getDay();
    // One snapshot is enough for the whole loop: each faction is visited once and counts only its
    // own orders.
    const open = this.craft.getOpenOrders();
    const news: string[] = [];
    for (const faction of MILITARY_FACTIONS) {
      const standing = this.craft.getFactionStanding(faction);
      if (standing < balance.minStanding || !this.craft.canFactionOrder(faction)) continue;
      // A faction that has never ordered passes the cooldown at once.
      if (today - (this.factionOrderLastDay.get(faction) ?? -9999) < balance.cooldownDays) continue;
      if (open.filter((order) => order.Faction === faction).length >= balance.maxOpenPerFaction) continue;
      const isAlly = standing >= balance.allyStanding;
      const chance = balance.chancePercent + (isAlly ? balance.allyChanceBonus : 0);
      const roll = this.factionOrderRng.nextIntBetween(0, 100);
      if (roll >= chance) continue;
      // The board is shared, so when it is full the loop ends for the remaining factions too. The
      // cooldown is not started, and this faction can roll again on the next tick.
      if (!this.hasOrderBoardRoom()) break;
      news.push(this.createFactionOrder(faction, isAlly));
      this.factionOrderLastDay.set(faction, today);
    }
    return news;
  },

  // Draws the terms of one order from fame, standing and the faction's profile, places it and
  // returns the line of news. It checks neither cooldown nor room on the board; the caller has to.
  createFactionOrder(this: GameSession, faction: string, isAlly: boolean): string {
    const balance = this.factionOrderBalance;
    const profile = profileOf(faction);
    const fame = this.craft.getReputation();
    const rng = this.factionOrderRng;
    // A profile without units uses a plain word and draws no random number.
    const unit = profile.units.length > 0 ? profile.units[rng.nextInt(profile.units.length)]! : '取次';
    const worth = (balance.baseReward + fame * balance.rewardPerReputation) * profile.rewardFactor;
    const mark = isAlly ? balance.allyRewardMultiplier : 1;
    // The last factor adds a random premium in whole per cent: a roll of 12 turns 1000 gold into
    // 1120.
    const rewardGold = Math.round(worth * mark * (1 + rng.nextIntBetween(0, 31) / 100));
    // With 2 points of quality per ten fame, a fame of 45 adds 9 to the base. The profile's bias
    // comes on top, and the sum is then rounded and kept between 20 and the set maximum.
    const wanted =
      balance.baseMinQuality + (fame / 10) * balance.qualityPerTenReputation + profile.qualityBias;
    const minQuality = clamp(Math.round(wanted), 20, balance.maxMinQuality);
    // Rounded when the order is made, and raised to 1 if it comes out lower, so an order is worth
    // at least some fame.
    const rewardFame = balance.baseRewardReputation * profile.reputationFactor * (isAlly ? 1.5 : 1);
    this.craft.createOrder({
      customerName: `${faction} ${unit}`,
      minQuality,
      category: profile.category,
      rarity: isAlly ? profile.allyRarity : '',
      rewardGold,
      rewardReputation: Math.max(1, Math.round(rewardFame)),
      faction,
      deadlineDay: this.getDay() + profile.deadlineDays,
    });
    const terms = `品質${minQuality}以上・${formatInt(rewardGold)}G`;
    return isAlly
      ? `${faction}の${unit}が名指しで注文を寄越した — ${terms}`
      : `${faction}の${unit}から注文が届いた — ${terms}`;
  },

  /** The allied academy knows of materials that the shop has never heard of. */
  tickArcaneLore(this: GameSession): string[] {
    const { ally, arcaneLoreChancePercent } = this.craft.getFactionFavorBalance();
    // Without the alliance no number is drawn, which leaves the rolls for faction orders
    // undisturbed.
    if (this.craft.getFactionStanding('魔導院') < ally) return [];
    const roll = this.factionOrderRng.nextIntBetween(0, 100);
    if (roll >= arcaneLoreChancePercent) return [];
    const material = this.hearOfNewMaterial();
    // A successful roll gives no news when there is no new material to hear of.
    return material ? [`魔導院の学士が「${material}」のことを教えてくれた — 名前だけを知った`] : [];
  },
};

function sendHerald(session: GameSession, faction: string, standing: number): boolean {
  // The name is picked by a hash instead of the random source, so the same standing and length of
  // faction name give the same seed.
  const seed = Math.floor(sineHash01(standing * 31 + faction.length) * 997);
  const customerId = session.customer.addNewCustomer(session.customer.pickUnusedName(seed));
  if (customerId <= 0) return false;
  // The envoy is an ordinary new customer until this line ties them to the faction. It comes
  // before the visit is scheduled, so the guest arrives as one of its members.
  session.getCustomerNature(customerId).affiliation = faction;
  session.scheduleGuest(customerId, 1);
  return true;
}

function profileOf(faction: string): FactionOrderProfile {
  // The search narrows a plain string to a military faction that the profile table is sure to
  // hold; any other name gets the plain profile.
  const military = MILITARY_FACTIONS.find((one) => one === faction);
  return military ? FACTION_ORDER_PROFILES[military] : PLAIN_PROFILE;
}
