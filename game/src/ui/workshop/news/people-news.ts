/*
 * Tells the news about people: gifts, requests, adventurers, the owners of swords and their
 * errands. Each exported teller reads its part of the day's report and appends to the shared
 * sheet, looking up names or conditions in the game where the report holds only an id. Messages
 * that the report brings ready-made are passed on as they are, except where they are combined with
 * translated text. `tellOwners` does the most, since it also writes a log entry and the notes for
 * the guide.
 */
import type { ToastTone } from '../../../app/toasts.ts';
import type { DeedTone } from '../../../core/lives/deeds/deed-records.ts';
import type { ObservationEventType } from '../../../core/lives/owners/owner-record.ts';
import { formatSpan, formatTurnDate } from '../../../core/rules/date-text.ts';
import type { DayStartReport } from '../../../core/session/day/day-start-report.ts';
import type { GameSession } from '../../../core/session/game-session.ts';
import { translate } from '../../../i18n/translate.ts';
import { formatNumber } from '../../kit/numbers.ts';
import { rarityKanji } from '../../kit/rarity.ts';
import { describeDeed, journalLineText } from '../../screens/parts/journal-text.ts';
import { describeOutcomeEffects } from '../../screens/parts/outcome-effects.ts';
import type { NewsSheet } from './news-sheet.ts';

export function tellGifts(sheet: NewsSheet, report: DayStartReport): void {
  for (const { AdventurerName, MaterialName, Quantity } of report.commissionDeliveries) {
    sheet.add(
      `${AdventurerName} が依頼の「${MaterialName}」×${Quantity} を持ってきた（受け取り・交渉を）`,
      'magic',
      'people',
    );
  }
  // A legendary gift gets the special tone either way, but the stinger sounds only if the gift was
  // also stored.
  for (const { message, rarity, stored } of report.spontaneousGifts) {
    const isLegendary = rarity === 'Legendary';
    sheet.add(message, isLegendary ? 'magic' : 'good', 'people');
    if (isLegendary && stored) sheet.stinger('stinger_recipe_discovered', 500);
  }
  const commission = report.ancientCommission;
  // Leaves the function, so news that does not depend on the commission has to stand above this
  // line.
  if (!commission) return;
  sheet.add(`【古の依頼】${commission.note}`, 'magic', 'discovery');
  const date = formatTurnDate(commission.deadlineDay);
  // The explanation and its stinger share the time 700, so they arrive together.
  sheet.toast(
    `『${commission.swordName}』のレシピが図鑑に記され、素材が託された。「客の要望」から納品できる（期限 ${date}）。`,
    'info',
    700,
  );
  sheet.stinger('stinger_recipe_discovered', 700);
}

export function tellWishes(sheet: NewsSheet, game: GameSession, report: DayStartReport): void {
  for (const { customerName, desiredCategory } of report.expiredWishes) {
    sheet.add(`${customerName} は「${desiredCategory}」を待ちきれず諦めた…`, 'bad', 'people');
  }
  for (const recipeId of report.recipeUnlocks) {
    // An id without a recipe is passed over silently.
    const recipe = game.craft.recipeManager.getRecipe(recipeId);
    if (recipe) sheet.add(`新しいレシピを会得した —「${recipe.SwordName}」`, 'magic', 'discovery');
  }
  for (const { AdventurerName, DesiredRarity, DesiredCategory } of report.newRequests) {
    // A request without a wished rarity drops the whole prefix, particle included, so the category
    // stands alone within the brackets.
    const rarity = DesiredRarity ? `${rarityKanji(DesiredRarity)}の` : '';
    sheet.add(`${AdventurerName} が「${rarity}${DesiredCategory}」を求めている（要望）`, 'info', 'people');
  }
  for (const { AdventurerName } of report.expiredRequests) {
    sheet.add(`${AdventurerName} は剣を待ちきれず諦めた…`, 'bad', 'people');
  }
}

export function tellAdventurers(sheet: NewsSheet, game: GameSession, report: DayStartReport): void {
  for (const { adventurerName, questName, result, injured } of report.questOutcomes) {
    const returned = `${adventurerName} が「${questName}」から帰還`;
    // A failed quest ends here: its line may mention an injury but lists no gold, materials or
    // level.
    if (!result.Success) {
      sheet.add(`${returned} — 失敗…${injured ? '（負傷した）' : ''}`, 'bad', 'people');
      continue;
    }
    // Two finds read like `鉄鉱石×2・銅×1`. With none, the joined string is empty and the fallback
    // below prints `なし`.
    const materials = result.ObtainedMaterials.map((found) => `${found.MaterialName}×${found.Quantity}`);
    const level = result.LeveledUp ? `（Lv.${result.NewLevel}！）` : '';
    const gains = `+${formatNumber(result.GoldGained)}G・素材: ${materials.join('・') || 'なし'}${level}`;
    sheet.add(`${returned} — 成功！ ${gains}`, 'good', 'people');
  }
  tellRested(sheet, game, report);
  for (const { nickname, successorName, generation, predecessorName } of report.reincarnations) {
    // A stranger in the place of the dead carries nobody's name on.
    if (generation === 1) continue;
    const name = nickname ? `《${nickname}》` : '';
    sheet.add(
      `${name}の名跡を継ぐ者が現れた — ${successorName}（${generation}代目・先代 ${predecessorName}）`,
      'magic',
      'people',
    );
  }
  for (const { message } of report.legacyReturns) sheet.add(message, 'magic', 'people');
  // Nickname and category may be missing; `filter(Boolean)` removes them together with their
  // brackets. All visitors share one item, so a long forecast adds just one to the number of
  // items.
  const visitors = report.customerForecast.map(({ name, nickname, desiredCategory }) =>
    [name, nickname && `《${nickname}》`, desiredCategory && `（${desiredCategory}）`]
      .filter(Boolean)
      .join(''),
  );
  if (visitors.length > 0) sheet.add(`来店予告：${visitors.join('・')}`, 'info', 'people');
}

function tellRested(sheet: NewsSheet, game: GameSession, { restedAdventurers }: DayStartReport): void {
  // Ids that no longer lead to an adventurer are dropped first, so the count and the choice
  // between the two wordings rest on those found. Three ids with one found give the single form,
  // with the condition.
  const rested = restedAdventurers
    .map((id) => game.craft.questSystem.getAdventurer(id))
    .filter((adventurer) => adventurer !== null);
  const [first] = rested;
  if (!first) return;
  if (rested.length === 1) {
    const condition = game.getAdventurerCondition(first.AdventurerID);
    sheet.add(`${first.Name} の休養が明けた（調子 ${condition}）`, 'info', 'people');
  } else {
    const names = rested.map(({ Name }) => Name).join('・');
    sheet.add(`${rested.length}人の休養が明けた — ${names}`, 'info', 'people');
  }
}

export function tellChapter(sheet: NewsSheet, game: GameSession): void {
  sheet.add(`物語が進んだ — ${game.getCampaignStatus().chapterTitle}`, 'magic');
}

/**
 * Types left out, such as `Dead` and `Lost`, fall back to `info` in `tellOwners`.
 */
const EVENT_TONES: Partial<Record<ObservationEventType, ToastTone>> = {
  Hero: 'good',
  Berserk: 'bad',
  SwordReturned: 'magic',
};
/**
 * `SwordReturned` is absent because it raises a guide note of its own.
 */
const CHANGES_OF_OWNER: readonly ObservationEventType[] = ['Hero', 'Berserk', 'Dead', 'Lost'];

const DEED_TONES: Partial<Record<DeedTone, ToastTone>> = { hero: 'magic', reckless: 'info', dire: 'info' };
/**
 * Tones not in the table become `good`, so a new deed tone needs an entry only if it should look
 * different.
 */
export const deedToastTone = ({ tone }: { tone: DeedTone }): ToastTone => DEED_TONES[tone] ?? 'good';

export function tellOwners(sheet: NewsSheet, game: GameSession, report: DayStartReport): void {
  for (const event of report.observationEvents) {
    const { Type, RecordID, Message } = event;
    // Both the record and the type must match, so that an owner with several outcomes in one
    // report gets the effects of this very event.
    const outcome = report.ownerOutcomes.find(({ recordId, type }) => recordId === RecordID && type === Type);
    const tone = EVENT_TONES[Type] ?? 'info';
    const group = Type === 'Berserk' ? 'urgent' : 'world';
    const effects = outcome ? describeOutcomeEffects(outcome) : '';
    // The effects are already in the player's language, so the message is translated here before
    // the two are joined, and the item is marked finished. Without an outcome the message goes on
    // untranslated. Empty effects are filtered out and leave no trailing space.
    if (outcome) sheet.addFinished([translate(Message), effects].filter(Boolean).join(' '), tone, group);
    else sheet.add(Message, tone, group);
  }
  for (const item of report.shopNews) sheet.addFinished(journalLineText(item), item.tone, 'people');
  for (const deed of report.swordDeeds) sheet.addFinished(describeDeed(deed), deedToastTone(deed), 'people');

  // The first deed stands for the rest in the guide note, while the log entry covers them all: two
  // deeds may give the value 2 and the outcome `hero,dire`.
  const [deed] = report.swordDeeds;
  if (deed) {
    const tones = report.swordDeeds.map(({ tone }) => tone).join(',');
    sheet.log('owner:deed', { value: report.swordDeeds.length, outcome: tones });
    // An empty customer id becomes undefined, so the note either names a customer or has none.
    sheet.guideNotes.push({
      id: 'firstDeed',
      customerId: deed.customerId || undefined,
      name: deed.ownerName,
    });
  }
  // Takes the first fitting event in the order of the report; the order within `CHANGES_OF_OWNER`
  // does not matter. Further changes on the same morning raise no second note.
  const change = report.observationEvents.find(({ Type }) => CHANGES_OF_OWNER.includes(Type));
  if (change) {
    // The record is needed only for the customer id. The name comes from the event, so the note
    // can still be given when no record is found.
    const owner = game.craft.observationSystem.getOwnerRecord(change.RecordID);
    const customerId = owner?.CustomerID || undefined;
    sheet.guideNotes.push({ id: 'ownerChange', customerId, name: change.OwnerName });
  }
  // One note is enough, however many swords came back.
  if (report.observationEvents.some(({ Type }) => Type === 'SwordReturned')) {
    sheet.guideNotes.push({ id: 'swordReturned' });
  }
}

export function tellErrands(sheet: NewsSheet, report: DayStartReport): void {
  // Uses the defaults of `alert`, so each reveal is `bad` and `urgent`.
  for (const { message } of report.deceitReveals) sheet.alert(message);
  for (const { ownerName, swordName, remainingDays } of report.retirementOffers) {
    sheet.add(
      `${ownerName}が「${swordName}」の行く末を相談しに来る（あと ${formatSpan(remainingDays)}）`,
      'magic',
      'people',
    );
  }
  for (const { message } of report.successions) sheet.add(message, 'magic', 'people');
  // Aftermaths and hearsay bring their own tone and land in the default group `world`.
  for (const { message, tone } of report.aftermaths) sheet.add(message, tone);
  for (const { message, tone } of report.hearsay) sheet.add(message, tone);
}
