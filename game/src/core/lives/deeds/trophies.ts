import type { TrophyChoice } from '../../../content/conversation/scene.ts';
import { COMMISSION_HANDOVER_LINE, SPEAKER_LINE_TEMPLATE } from '../../../content/deeds/deed-texts.ts';
import type { MaterialRecord } from '../../rules/database/records.ts';
import type { AdventurerId, CustomerId, MaterialId } from '../../rules/ids.ts';
import { clamp, formatInt } from '../../rules/numbers.ts';
import { INVITED_CUSTOMER_BASE } from '../../rules/person-ids.ts';
import { customerVoice } from '../../rules/speech-registers.ts';
import { FOE_BY_CATEGORY } from '../../rules/story-tables.ts';
import type { GameSession } from '../../session/game-session.ts';
import type { SwordDeed, TrophyVisit } from '../../session/records/deeds.ts';
import type { CustomerWish } from '../../session/records/visits.ts';
import { isHolding } from '../owners/owner-rules.ts';
import { deedQuotesFor, foeById } from './deed-lookups.ts';
import { deedHash, deedPick, fillDeed } from './deed-rules.ts';

export interface TrophyAnswer {
  ok: boolean;
  message: string;
  materialId: MaterialId;
  paid: number;
}

/** A customer, or an adventurer who has perhaps never been one. */
type Hunter = { customerId: CustomerId } | { adventurerId: AdventurerId };

const UNNAMED_SLAYER = '名も知らぬ討伐者';
const NAMELESS_BEAST = '名も無き大物';
const USUAL_SWORD = '片手剣';

/** Once in a while a veteran brings what a great foe has left behind. */
function maybeOfferTrophyVisit(this: GameSession): TrophyVisit | null {
  if (!this.initialized) return null;
  dropMissedVisit(this);
  if (this.trophyVisit) return null;
  const { cooldownDays, minDay, minReputation, chancePercent, minLevel } = this.trophyBalance;
  const today = this.getDay();
  if (today - this.lastTrophyDay < cooldownDays) return null;
  if (today < minDay && this.getReputation() < minReputation) return null;
  const roll = this.requestRng.nextInt(100);
  if (roll >= chancePercent) return null;

  const hunters = findHunters(this);
  if (hunters.length === 0) return null;
  const hunter = hunters[this.requestRng.nextInt(hunters.length)]!;
  const customerId = 'customerId' in hunter ? hunter.customerId : visitorIdOf(this, hunter.adventurerId);
  const adventurerId = 'adventurerId' in hunter ? hunter.adventurerId : 0;

  const legendary = findQuestMaterials(this, 'Legendary');
  const materials = legendary.length > 0 ? legendary : findQuestMaterials(this, 'Epic');
  const material = materials[this.requestRng.nextInt(materials.length)];
  if (!material) return null;
  const level = this.commissionProfile(hunter)?.level ?? minLevel;
  const quality = clamp(70 + level + this.requestRng.nextInt(15), 60, 100);

  this.lastTrophyDay = today;
  return receiveTrophyNews(this, material, quality, {
    customerId,
    adventurerId,
    foeName: FOE_BY_CATEGORY[material.Category] ?? NAMELESS_BEAST,
    desiredCategory: this.getCustomerNature(customerId).desiredCategory || USUAL_SWORD,
  });
}

/** Whoever died, made way for somebody else or left without an answer keeps the trophy, and others may come. */
function dropMissedVisit(session: GameSession): void {
  const visit = session.trophyVisit;
  if (!visit) return;
  const { customerId, customerName } = visit;
  const isExpected =
    session.scheduledCustomers.some((booking) => booking.customerId === customerId) ||
    session.todayCustomerQueue.includes(customerId);
  const isSamePerson = hunterName(session, customerId) === customerName;
  if (!isExpected || !isSamePerson || session.isCustomerDeceased(customerId)) session.trophyVisit = null;
}

function hunterName({ customer }: GameSession, customerId: CustomerId): string {
  return customer.getCustomer(customerId)?.CustomerName || UNNAMED_SLAYER;
}

function findHunters(session: GameSession): Hunter[] {
  const { minLevel, minAffinity } = session.trophyBalance;
  const adventurers = session.craft.questSystem
    .getAllAdventurers()
    .filter(
      ({ AdventurerID, Status, Level, EquippedSwordID }) =>
        Status === 'Available' &&
        Level >= minLevel &&
        (session.requests.getAffinity(AdventurerID) >= minAffinity || EquippedSwordID > 0),
    );
  const customers = session.customer.getAllCustomerIds().filter((customerId) => {
    if (customerId >= INVITED_CUSTOMER_BASE || session.resolveAdventurerId(customerId) > 0) return false;
    const profile = session.commissionProfile({ customerId });
    return profile?.available && profile.level >= minLevel && profile.affinity >= minAffinity;
  });
  return [
    ...adventurers.map(({ AdventurerID }) => ({ adventurerId: AdventurerID })),
    ...customers.map((customerId) => ({ customerId })),
  ];
}

/** Under which number the adventurer comes to the counter. */
function visitorIdOf(session: GameSession, adventurerId: AdventurerId): CustomerId {
  const linked = session.craft.getCustomerIDByAdventurerID(adventurerId);
  if (linked > 0) return linked;
  const customerId = INVITED_CUSTOMER_BASE + (adventurerId as number);
  const adventurer = session.craft.questSystem.getAdventurer(adventurerId);
  if (adventurer) {
    session.registerAdventurerCustomer(customerId, adventurer, 'Invited');
    session.setCustomerNature(customerId, session.buildAdventurerNature(adventurer));
  }
  return customerId;
}

function findQuestMaterials({ craft }: GameSession, rarity: string): MaterialRecord[] {
  return craft.materialManager
    .getAllMaterials()
    .filter((material) => material.Rarity === rarity && material.Source !== 'Market');
}

type TrophyStory = Pick<TrophyVisit, 'customerId' | 'adventurerId' | 'foeName' | 'desiredCategory'> &
  Partial<Pick<TrophyVisit, 'deedId' | 'deedSword' | 'deedGround'>>;

function receiveTrophyNews(
  session: GameSession,
  material: MaterialRecord,
  quality: number,
  story: TrophyStory,
): TrophyVisit {
  session.trophyVisit = {
    ...story,
    customerName: hunterName(session, story.customerId),
    materialId: material.MaterialID,
    materialName: material.MaterialName,
    rarity: material.Rarity,
    quantity: 1,
    quality,
    trueValue: Math.round((material.BasePrice * quality) / 50),
    day: session.getDay(),
  };
  session.scheduleGuest(story.customerId, 1);
  return { ...session.trophyVisit };
}

/** The bearer of a sold sword may bring what was taken from the foe of a recent deed. */
function maybeOfferDeedTrophy(this: GameSession): TrophyVisit | null {
  const { windowTurns, cooldownTurns } = this.deedTrophyBalance;
  const today = this.getDay();
  if (!this.initialized || this.trophyVisit || today - this.lastDeedTrophyDay < cooldownTurns) return null;
  for (const deed of this.swordDeeds.toReversed()) {
    if (deed.trophyClaimed || deed.customerId <= 0 || today - deed.day > windowTurns) continue;
    deed.trophyClaimed = true;
    const trophy = trophyOf(this, deed);
    if (!trophy) continue;
    this.lastDeedTrophyDay = today;
    const { customerId, adventurerId, foeName, deedId, swordName, groundName } = deed;
    const { desiredCategory } = this.getCustomerNature(customerId);
    const sword = this.craft.craftingSystem.getSword(deed.swordId);
    return receiveTrophyNews(this, trophy.material, trophy.quality, {
      customerId,
      adventurerId,
      foeName,
      desiredCategory: desiredCategory || sword?.Category || USUAL_SWORD,
      deedId,
      deedSword: swordName,
      deedGround: groundName,
    });
  }
  return null;
}

/** Null when the bearer keeps it, or has nothing to show. */
function trophyOf(
  session: GameSession,
  deed: SwordDeed,
): { material: MaterialRecord; quality: number } | null {
  const { deedId, recordId, swordId, customerId } = deed;
  const owner = session.craft.observationSystem.getOwnerRecord(recordId);
  if (!owner || !isHolding(owner) || owner.SwordID !== swordId || owner.CustomerID !== customerId)
    return null;
  if (!session.customer.getCustomer(customerId)?.CustomerName) return null;
  const balance = session.deedTrophyBalance;
  const { trust } = session.getCustomerNature(customerId);
  if (trust < balance.minTrust) return null;
  const swordQuality = session.craft.craftingSystem.getSword(swordId)?.Quality ?? 50;
  const chance = Math.min(
    balance.maxChancePercent,
    balance.baseChancePercent +
      Math.floor(swordQuality / 10) * balance.perTenQualityPercent +
      Math.floor(trust / 10) * balance.perTenTrustPercent,
  );
  if (deedHash(deedId * 7919 + 17) * 100 >= chance) return null;

  const grounds = session.getHuntingGroundStates();
  const tier = grounds.find(({ ground }) => ground.id === deed.groundId)?.ground.tier ?? 1;
  const drops: readonly string[] = foeById(deed.foeId)?.drops ?? [];
  const spoils = raritiesOfTier(tier)
    .map((rarity) => findQuestMaterials(session, rarity).filter(({ Category }) => drops.includes(Category)))
    .find((materials) => materials.length > 0);
  if (!spoils) return null;
  const luck = Math.floor(deedHash(deedId * 97 + 3) * 10);
  return {
    material: deedPick(spoils, deedId * 31 + 5),
    quality: clamp(55 + tier * 5 + Math.floor(swordQuality / 5) + luck, 50, 98),
  };
}

/** The first that a foe of the ground can yield. */
function raritiesOfTier(tier: number): readonly string[] {
  if (tier >= 5) return ['Legendary', 'Epic'];
  return tier >= 3 ? ['Epic', 'Rare', 'Legendary'] : ['Rare', 'Epic'];
}

function getTrophyVisit(this: GameSession): TrophyVisit | null {
  return this.trophyVisit && { ...this.trophyVisit };
}

function resolveTrophy(this: GameSession, choice: TrophyChoice): TrophyAnswer {
  const visit = this.trophyVisit;
  if (!visit) return { ok: false, message: '携えてきた者はいない', materialId: 0, paid: 0 };
  if (choice === 'decline') return declineTrophy(this, visit);
  return choice === 'buy' ? buyTrophy(this, visit) : promiseSwordFor(this, visit);
}

function declineTrophy(session: GameSession, visit: TrophyVisit): TrophyAnswer {
  const { customerId, customerName, materialId, materialName } = visit;
  session.trophyVisit = null;
  warmTo(session, visit, { trust: -6, affinity: -4 });
  session.conversation.remember(customerId, {
    kind: 'declined',
    day: session.getDay(),
    subject: materialName,
  });
  const message = `${customerName}は「${materialName}」を袋へ戻した。持って帰るという`;
  return { ok: true, message, materialId, paid: 0 };
}

function buyTrophy(session: GameSession, visit: TrophyVisit): TrophyAnswer {
  const { customerId, materialId, materialName, trueValue } = visit;
  const price = Math.round(trueValue * session.trophyBalance.buyRatio);
  if (session.getGold() < price) return refuse(visit, `資金が足りない（${formatInt(price)}G 必要）`);
  if (!storeTrophy(session, visit)) return refuse(visit, STORE_FULL);
  session.craft.adjustPlayerGold(-price);
  session.creditCustomerPurse(customerId, price);
  warmTo(session, visit, { trust: 4, affinity: 3 });
  session.conversation.remember(customerId, {
    kind: 'traded',
    day: session.getDay(),
    subject: materialName,
    amount: price,
  });
  const message = `「${materialName}」を ${formatInt(price)}G で買い取った`;
  return { ok: true, message, materialId, paid: price };
}

function promiseSwordFor(session: GameSession, visit: TrophyVisit): TrophyAnswer {
  const { customerId, materialId, materialName, trueValue, desiredCategory } = visit;
  if (!storeTrophy(session, visit)) return refuse(visit, STORE_FULL);
  warmTo(session, visit, { trust: 12, affinity: 8 });
  session.craft.addReputation(session.trophyBalance.promiseFame);
  session.recordDeed('honored', customerId, materialName);
  session.customerWishes.push(wishFor(session, visit));
  session.conversation.remember(customerId, {
    kind: 'promised',
    day: session.getDay(),
    subject: desiredCategory,
    amount: Math.round(trueValue * session.trophyBalance.swordRewardRatio),
  });
  const message = `「${materialName}」を託された — ${desiredCategory}を打つ約束が残った`;
  return { ok: true, message, materialId, paid: 0 };
}

const STORE_FULL = '素材倉庫が一杯で受け取れない';

function refuse({ materialId }: TrophyVisit, message: string): TrophyAnswer {
  return { ok: false, message, materialId, paid: 0 };
}

function warmTo(
  session: GameSession,
  { customerId, adventurerId }: TrophyVisit,
  change: { trust: number; affinity: number },
): void {
  const nature = session.getCustomerNature(customerId);
  nature.trust = clamp(nature.trust + change.trust, 0, 100);
  if (adventurerId > 0) session.requests.adjustAffinity(adventurerId, change.affinity);
}

/** Ends the visit when there is room for the material. */
function storeTrophy(session: GameSession, { materialId, quantity, quality }: TrophyVisit): boolean {
  const { craft } = session;
  let isStored = false;
  const learned = craft.materialKnowledge.takeDiscoveriesOf(() => {
    isStored = craft.withMaterialSource('gift', () =>
      craft.materialManager.addMaterial(materialId, quantity, quality),
    );
  });
  if (!isStored) return false;
  session.trophyNamesLearned += learned.length;
  session.trophyVisit = null;
  return true;
}

/** A sword from such a material takes its time: the wish lasts twice as long as others. */
function wishFor(session: GameSession, visit: TrophyVisit): CustomerWish {
  const { customerId, customerName, desiredCategory, quality, deedId } = visit;
  const { nickname, affiliation } = session.getCustomerNature(customerId);
  const today = session.getDay();
  return {
    wishId: session.nextWishId++,
    customerId,
    customerName,
    desiredCategory,
    minQuality: clamp(quality - 10, 50, 95),
    createdDay: today,
    expireDay: today + 2 * session.customerWishBalance.expireDays,
    status: 'Open',
    reservedSwordId: 0,
    ...(nickname && { nickname }),
    ...(affiliation && { affiliation }),
    note: session.trophyWishNote(visit),
    ...(deedId !== undefined && { deedId }),
  };
}

function trophyWishNote(this: GameSession, visit: TrophyVisit): string {
  const { customerId, customerName, foeName, materialName, desiredCategory, deedId } = visit;
  const wish = deedId === undefined ? undefined : deedQuotesFor(customerId, customerVoice(customerId))?.wish;
  if (!wish)
    return `${customerName}「${foeName}から獲った『${materialName}』で、${desiredCategory}を打ってくれ」`;
  const line = fillDeed(wish, { foe: foeName, trophy: materialName, type: desiredCategory });
  return fillDeed(SPEAKER_LINE_TEMPLATE, { name: customerName, line });
}

/** How the bearer of a deed's trophy takes the sword that was forged from it. */
function deedDeliveredLine(this: GameSession, wish: CustomerWish): string | undefined {
  const { customerId, customerName: name, deedId } = wish;
  if (deedId === undefined) return undefined;
  const line = deedQuotesFor(customerId, customerVoice(customerId))?.delivered;
  return line
    ? fillDeed(SPEAKER_LINE_TEMPLATE, { name, line })
    : fillDeed(COMMISSION_HANDOVER_LINE, { name });
}

function getTrophyNamesLearned(this: GameSession): number {
  return this.trophyNamesLearned;
}

export const trophyOperations = {
  maybeOfferTrophyVisit,
  maybeOfferDeedTrophy,
  getTrophyVisit,
  resolveTrophy,
  trophyWishNote,
  deedDeliveredLine,
  getTrophyNamesLearned,
};
