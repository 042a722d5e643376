/*
 * Lets people bring presents to the shop, either materials from befriended adventurers or a magic
 * stone from the owner of a sold sword. Both ticks choose a giver, file the present with
 * materialCommissions.recordGift and return a notice with `stored: false`, because the goods wait
 * there until the delivery is resolved. The operations take the session as `this` and keep no
 * state of their own. A stone still waiting in the pending deliveries is what keeps its giver from
 * bringing another.
 */
import type { OwnerRecord } from '../../../lives/owners/owner-record.ts';
import type { AdventurerRecord, MaterialRecord } from '../../../rules/database/records.ts';
import type { AdventurerId, CustomerId } from '../../../rules/ids.ts';
import { clamp } from '../../../rules/numbers.ts';
import { adventurerGeneration } from '../../../rules/people/generations.ts';
import { pickWeighted } from '../../../rules/random.ts';
import type { GameSession } from '../../../session/game-session.ts';
import type { CommissionDelivery, MagicStoneSource } from '../commission-book.ts';
import type { SpontaneousGift } from '../errand-records.ts';

type GiftRarity = 'Rare' | 'Epic' | 'Legendary';

/**
 * Stones go under this name and material number 0, both in the delivery and in the notice.
 */
const MAGIC_STONE = '魔石';
const GIFT_HEADINGS: Readonly<Record<GiftRarity, string>> = {
  Rare: '',
  Epic: '【希少】',
  Legendary: '【伝説級】',
};

export const giftOperations = {
  /** Friends of the shop drop in with something that they found. */
  tickSpontaneousGifts(this: GameSession): SpontaneousGift[] {
    const balance = this.spontaneousGiftBalance;
    const rng = this.requestRng;
    const affinityOf = ({ AdventurerID }: AdventurerRecord) => this.requests.getAffinity(AdventurerID);
    // Having an affinity record is a condition of its own, so a stranger is left out whatever
    // affinity is reported for them.
    const friends = this.craft.questSystem
      .getAllAdventurers()
      .filter(
        (adventurer) =>
          adventurer.Status === 'Available' &&
          this.requests.hasAffinityRecord(adventurer.AdventurerID) &&
          affinityOf(adventurer) >= balance.minAffinity,
      );
    // Leaves before the first draw, so a turn without friends does not move the random sequence.
    if (friends.length === 0) return [];
    // More friends make a visit likelier up to the cap: at 2 percent each, three friends give 6.
    const chance = Math.min(balance.maxChancePercent, balance.chancePercent * friends.length);
    if (rng.nextInt(100) >= chance) return [];

    // A friend just at the minimum weighs 5 and one 20 points above it weighs 25, so closer
    // friends come more often without shutting out the others.
    const weights = friends.map((friend) => Math.max(1, affinityOf(friend) - balance.minAffinity + 5));
    const giver = pickWeighted(friends, weights, rng);
    // One roll falls into three bands laid end to end. With weights 70, 25 and 5, for example, 0
    // to 69 is Rare, 70 to 94 Epic and 95 to 99 Legendary.
    const roll = rng.nextInt(balance.rareWeight + balance.epicWeight + balance.legendaryWeight);
    const rarity: GiftRarity =
      roll < balance.rareWeight
        ? 'Rare'
        : roll < balance.rareWeight + balance.epicWeight
          ? 'Epic'
          : 'Legendary';
    const pool = giftPool(this, rarity);
    if (pool.length === 0) return [];
    const { MaterialID: materialId, MaterialName: materialName } = pool[rng.nextInt(pool.length)]!;
    // Both ends are included: a minimum of 1 and a maximum of 3 draw 0 to 2 and give 1 to 3. A
    // maximum below the minimum still draws from one value and gives the minimum.
    const quantity =
      balance.minQuantity + rng.nextInt(Math.max(1, balance.maxQuantity - balance.minQuantity + 1));
    // A giver of level 20 starts at 90, and any draw above 10 is cut to 100; one of level 1 brings
    // 52 to 71.
    const quality = clamp(50 + giver.Level * 2 + rng.nextInt(20), 40, 100);

    const { AdventurerID: adventurerId, Name: adventurerName, Nickname: nickname = '' } = giver;
    this.materialCommissions.recordGift({
      adventurerId,
      adventurerName,
      materialId,
      materialName,
      quantity,
      quality,
      day: this.getDay(),
      note: giftWordsFor(rarity, materialName),
    });
    // Without a nickname the brackets are dropped too.
    const epithet = nickname && `《${nickname}》`;
    const message = `${GIFT_HEADINGS[rarity]}${epithet}${adventurerName} が手土産を持って店に寄った —「素材の持ち込み」で受け取れる。`;
    return [
      {
        adventurerId,
        adventurerName,
        nickname,
        materialId,
        materialName,
        rarity,
        quantity,
        quality,
        stored: false,
        message,
      },
    ];
  },

  /** The owner of a blade that has done deeds may bring a magic stone. */
  tickMagicStoneGift(this: GameSession): SpontaneousGift | null {
    const { magicStones, observationSystem } = this.craft;
    // Asked first, so that the owners are not searched on other turns.
    if (!magicStones.isGiftTurn(this.getDay())) return null;
    const givers = observationSystem.getActiveOwners().filter((owner) => mayBringStone(this, owner));
    // The answer is an index into `givers` or null, so the list must stay as it is until the owner
    // is read from it.
    const picked = magicStones.adventureGift(this.getDay(), givers.length);
    const owner = picked === null ? undefined : givers[picked];
    if (!owner) return null;
    const { AdventurerID, CustomerID, OwnerName, Nickname = '' } = owner;
    const swordName = this.craft.craftingSystem.getSword(owner.SwordID)?.SwordName ?? '';
    this.recordMagicStoneGift(AdventurerID, CustomerID, OwnerName, 'adventure', swordName);
    return {
      adventurerId: AdventurerID,
      adventurerName: OwnerName,
      nickname: Nickname,
      materialId: 0,
      materialName: MAGIC_STONE,
      rarity: 'Rare',
      quantity: 1,
      quality: 1,
      stored: false,
      message: '魔石の手土産が届いた。「素材の持ち込み」で受け取れる。',
    };
  },

  // Files a stone for an adventurer or a customer. The delivery carries the stone flag that
  // mayBringStone looks for, so a stone recorded here from another source also holds back its
  // giver's next one.
  recordMagicStoneGift(
    this: GameSession,
    adventurerId: AdventurerId,
    customerId: CustomerId,
    giverName: string,
    source: MagicStoneSource,
    swordName: string,
  ): CommissionDelivery {
    return this.materialCommissions.recordGift({
      adventurerId,
      customerId,
      adventurerName: giverName,
      materialId: 0,
      materialName: MAGIC_STONE,
      quantity: 1,
      quality: 1,
      day: this.getDay(),
      note: '',
      magicStone: true,
      magicStoneSource: source,
      magicStoneSwordName: swordName,
    });
  },
};

/** Things that are found on quests, of the rarity rolled or else of the next lower one that exists. */
function giftPool(session: GameSession, rarity: GiftRarity): MaterialRecord[] {
  // Goods that come from the market are no finds, so they are left out before the rarity is looked
  // at.
  const found = session.craft.materialManager.getAllMaterials().filter(({ Source }) => Source !== 'Market');
  // The first rarity with any material wins: a Legendary roll tries Legendary, then Epic, then
  // Rare.
  for (const tried of [rarity, 'Epic', 'Rare']) {
    const pool = found.filter(({ Rarity }) => Rarity === tried);
    if (pool.length > 0) return pool;
  }
  // An empty pool makes the tick end without a gift.
  return [];
}

function giftWordsFor(rarity: string, materialName: string): string {
  if (rarity === 'Legendary') {
    return `「これは、たぶん自分には過ぎたものだ。……${materialName}というらしい。代金は要らない。打つところを、見てみたい」`;
  }
  if (rarity === 'Epic') {
    return `「${materialName}だ。売れば良い値が付くのだろうが、この炉のほうが似合う。使ってほしい」`;
  }
  return `「道中で${materialName}を見つけた。こちらでは使い道がない。代金は要らない、この間の礼だ」`;
}

/**
 * Decides whether an owner may be drawn: the sword was paid for, is still out of the shop, no
 * stone of theirs waits, and they are at home. The tests on the owner and the sword come before
 * the search through deliveries.
 */
function mayBringStone(session: GameSession, owner: OwnerRecord): boolean {
  const { SwordID, SalePrice, AdventurerID, CustomerID } = owner;
  if (!session.isDeedBearer(owner) || SalePrice <= 0) return false;
  const sword = session.craft.craftingSystem.getSword(SwordID);
  if (!sword || sword.Status === 'InStock') return false;
  // A positive adventurer number decides which of the two numbers is compared, so an adventurer
  // and a customer with the same number do not block each other.
  const stoneWaits = session.materialCommissions
    .getPendingDeliveries()
    .some(
      (delivery) =>
        delivery.MagicStone &&
        delivery.Gift &&
        (AdventurerID > 0 ? delivery.AdventurerID === AdventurerID : delivery.CustomerID === CustomerID),
    );
  if (stoneWaits) return false;
  return AdventurerID > 0 ? isBearerAtHome(session, owner) : isCustomerAtHome(session, CustomerID);
}

/**
 * The name is compared as well as the number, because a successor can go by the same number. The
 * generation is compared only where the sale recorded one. An adventurer who is not found fails at
 * the first test.
 */
function isBearerAtHome(session: GameSession, owner: OwnerRecord): boolean {
  const adventurer = session.craft.questSystem.getAdventurer(owner.AdventurerID);
  return (
    adventurer?.Status === 'Available' &&
    adventurer.Name === owner.OwnerName &&
    (owner.Generation === undefined || owner.Generation === adventurerGeneration(adventurer)) &&
    adventurer.EquippedSwordID === owner.SwordID &&
    !session.isAdventurerBusyWithCase(owner.AdventurerID) &&
    !session.training.isBusy(owner.AdventurerID)
  );
}

/**
 * A number of 0 or less stands for no customer, so an owner with neither number brings nothing.
 */
function isCustomerAtHome(session: GameSession, customerId: CustomerId): boolean {
  return (
    customerId > 0 && !session.isCustomerDeceased(customerId) && !session.isCustomerBusyWithCase(customerId)
  );
}
