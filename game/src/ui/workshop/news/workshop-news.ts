/*
 * Tells the news about the workshop and the wider world: swords, goods, money, wars, expeditions,
 * legends and supplies. Each teller reads its part of the day's report and appends items, sounds
 * and toasts to the shared sheet, in the order of its own statements. What the player should hear
 * at once goes through the alert methods, the rest through the plain ones. `legendReachedText`
 * stands apart, as it returns a translated sentence and touches no sheet.
 */
import { formatSpan } from '../../../core/rules/date-text.ts';
import type { DayStartReport } from '../../../core/session/day/day-start-report.ts';
import type { GameSession } from '../../../core/session/game-session.ts';
import type { MaterialInsight } from '../../../core/workshop/materials/material-knowledge.ts';
import type { LegendBirth } from '../../../core/workshop/records.ts';
import { translate } from '../../../i18n/translate.ts';
import { formatNumber } from '../../kit/numbers.ts';
import { rarityKanji } from '../../kit/rarity.ts';
import { describeInsights } from '../../screens/parts/material-insights.ts';
import type { NewsSheet } from './news-sheet.ts';

/** From here on the loan's due date presses. */
const LOAN_PRESSES_TURNS = 5;
/**
 * Handed to the legend stinger as its `duckTo`, the only stinger in these tellers that sets one.
 */
const LEGEND_DUCK = 0.25;

export function tellForge(
  sheet: NewsSheet,
  game: GameSession,
  { forgeCompletions: swords }: DayStartReport,
  hasNewRecipe: boolean,
  insights: readonly MaterialInsight[],
): void {
  // Without a finished sword nothing else is told either, so a new recipe or insights passed in on
  // such a morning stay unmentioned.
  const [first] = swords;
  if (!first) return;
  sheet.add(
    swords.length === 1
      ? `「${first.swordName}」が炉から上がった — 鉄が産声をあげる`
      : `${swords.length}振りが炉から上がった — ${swords.map(({ swordName }) => `「${swordName}」`).join('・')}`,
    'magic',
    'workshop',
  );
  if (hasNewRecipe) {
    sheet.stinger('stinger_recipe_discovered', 900);
    sheet.add('新しい配合を発見した（図鑑・所蔵品の「発見」に記録）', 'magic', 'discovery');
  }
  // Insights carry only material ids, so the lookup is handed over and `describeInsights` needs no
  // access to the game.
  const nameOf = (id: number) => game.craft.materialManager.getMaterialName(id);
  for (const { text, tone } of describeInsights(insights, nameOf)) sheet.add(text, tone, 'discovery');
}

export function tellGoods(sheet: NewsSheet, report: DayStartReport): void {
  // Splits one list by source: commissioned goods on one side, everything else on the other. The
  // result is a single string such as `「鉄鉱石」×4・「鋼」×1`, or an empty one if nothing fits, which the
  // checks below use to skip the line.
  const listGoods = (isCommission: boolean) =>
    report.materialDeliveries
      .filter(({ source }) => (source === 'Commission') === isCommission)
      .map(({ materialName, quantity }) => `「${materialName}」×${quantity}`)
      .join('・');
  const bought = listGoods(false);
  const gathered = listGoods(true);
  if (bought) sheet.add(`市場からの荷が入った — ${bought}`, 'good', 'workshop');
  if (gathered) sheet.add(`冒険者が集めてきた — ${gathered}`, 'good', 'workshop');
  for (const { materialName, quantity } of report.deferredDeliveries) {
    sheet.alert(`「${materialName}」×${quantity} が届いたが倉庫が満杯 — 空きを作れば次の半月に受け取れる`);
  }
  for (const { adventurerName, materialName } of report.commissionCasualties) {
    sheet.alert(`${adventurerName} は「${materialName}」を探して発ち、還らなかった……`);
  }
  for (const { adventurerName, materialName, reason } of report.abandonedCommissions) {
    // Two reasons are nobody's fault and are told neutrally. Any other reason falls to the last
    // branch, which speaks of lost trust, so a new harmless reason needs a branch of its own.
    if (reason === 'no-unknown') {
      sheet.add(`${adventurerName} が探せる未知素材はなくなった。探索の依頼は終了した`, 'info', 'people');
    } else if (reason === 'empty-handed') {
      sheet.add(`${adventurerName} は今回は素材を見つけられず、手ぶらで戻った`, 'info', 'people');
    } else {
      sheet.add(`${adventurerName} は「${materialName}」の依頼を降りた（信頼を損ねている）`, 'bad', 'people');
    }
  }
}

export function tellDebts(sheet: NewsSheet, report: DayStartReport): void {
  const { debtPaid, debt, loanInterest, loanOutstanding, loanDueDay, day } = report;
  if (debtPaid > 0) sheet.add(`未払いの維持費 ${formatNumber(debtPaid)}G を清算した`, 'info', 'workshop');
  if (debt > 0) sheet.alert(`負債 ${formatNumber(debt)}G — 返すまで名声が目減りし、客足も鈍る`);
  // The balance and the due date are told only on turns that charge interest; anything about the
  // loan placed below this line is bound to that.
  if (loanInterest <= 0) return;
  // Turns left, never below zero. Due on day 6 and now day 1 gives 5, which still presses; a date
  // already past gives 0 and presses as well.
  const left = Math.max(0, loanDueDay - day);
  const balance = `残高 ${formatNumber(loanOutstanding)}G・返済期限まで ${formatSpan(left)}`;
  const presses = left <= LOAN_PRESSES_TURNS;
  sheet.add(
    `融資に利子 ${formatNumber(loanInterest)}G（${balance}）`,
    presses ? 'bad' : 'info',
    presses ? 'urgent' : 'workshop',
  );
}

export function tellWorld(sheet: NewsSheet, report: DayStartReport): void {
  for (const { kind, message } of report.warEvents) {
    // Any kind but `Declared` is told as the end of a war.
    if (kind !== 'Declared') {
      sheet.alert(message, 'magic');
      sheet.stinger('stinger_war_resolved');
      continue;
    }
    sheet.alert(message);
    sheet.stinger('stinger_war_declared');
    // The toast and the sound of the arriving orders share the time 600, after the stinger at 0.
    sheet.toast('依頼掲示板に国からの大量受注が並んだ。戦時需要で相場も上がっている。', 'info', 600);
    sheet.sound('se_war_order_arrive', 600);
  }
  for (const { message, died, succeeded } of report.expeditionOutcomes) {
    // Death is checked first, so an expedition that succeeded at the cost of a life is told as a
    // loss.
    if (died) {
      sheet.alert(message);
      sheet.stinger('stinger_memorial', 500);
    } else if (succeeded) {
      sheet.alert(message, 'magic', 'people');
      sheet.stinger('stinger_recipe_discovered', 500);
      sheet.sound('se_quest_win', 500);
    } else {
      sheet.alert(message, 'info', 'people');
      sheet.sound('se_quest_fail');
    }
  }
  for (const birth of report.legendBirths) {
    // The sentence comes back translated, so it must be marked finished.
    sheet.alertFinished(legendReachedText(birth), 'magic', 'urgent');
    sheet.stinger('stinger_legend_born', 1200, LEGEND_DUCK);
  }
}

/** In the player's language. */
export function legendReachedText({
  swordName: sword,
  title,
  reason,
  heroDeeds,
  inheritanceCount,
  bearers = inheritanceCount,
}: LegendBirth): string {
  // The text keeps its placeholders until `translate` fills them. Putting the values in beforehand
  // would give a different key for each sword.
  if (reason === 'deeds') {
    const text = '「{sword}」が伝説に至った — {count}人の英雄を生んだ一振りが《{title}》となった';
    return translate(text, { sword, title, count: heroDeeds });
  }
  // `bearers` falls back to `inheritanceCount` when it is undefined. With 3 inheritances but 1
  // bearer, the sword was reforged without changing hands, so the sentence speaks of reforging and
  // gives no count.
  if (reason === 'inheritance' && bearers < 2) {
    const text = '「{sword}」が伝説に至った — 幾度も打ち直された一振りが《{title}》となった';
    return translate(text, { sword, title });
  }
  // Two or more bearers remain here, so 3 bearers read as `3代の手`.
  if (reason === 'inheritance') {
    const text = '「{sword}」が伝説に至った — {count}代の手を渡った一振りが《{title}》となった';
    return translate(text, { sword, title, count: bearers });
  }
  // Whatever reason is left gets the wording about the ancient request.
  return translate('「{sword}」が伝説に至った — 古の依頼に応えた一振りが《{title}》となった', {
    sword,
    title,
  });
}

export function tellSupplies(sheet: NewsSheet, report: DayStartReport): void {
  const { trophyVisit: trophy, merchantTierOpened: tier } = report;
  if (trophy) {
    const { customerName, foeName, materialName } = trophy;
    sheet.alert(
      `${customerName}が${foeName}を討ち取った — 「${materialName}」を携えて訪ねてくる`,
      'magic',
      'people',
    );
  }
  // A newly opened tier with nothing queued is not told, since the sentence promises goods on
  // their way.
  if (tier && tier.queued > 0) {
    sheet.alert(
      `行商の縁が深まった — ${rarityKanji(tier.rarity)} の荷まで回してもらえる（${tier.queued}種が順に届く）`,
      'magic',
      'discovery',
    );
  }
  for (const { via, materialName, wasUnknown, remaining } of report.supplyArrivals) {
    const isNew = wasUnknown ? '。初めて見る素材だ' : '';
    // `remaining` counts what is still to come after this delivery, so 0 marks the last one.
    const rest = remaining > 0 ? `（${via}の荷、あと${remaining}種）` : `（${via}の荷は、これで最後）`;
    sheet.alert(
      `以前に${via}と取り決めた荷が届いた —「${materialName}」が棚に並んだ${isNew}${rest}`,
      'magic',
      'discovery',
    );
  }
  // A name may have been heard before its source opened: only the latest is still true.
  const heard = new Map(report.materialDiscoveries.map((news) => [news.name, news]));
  // The map is keyed by name: a repeated name keeps its first place but takes the last entry. A
  // material first heard of in talk and then put on sale is told once, as available.
  for (const { name, sourced } of heard.values()) {
    const where = sourced ? '（市場に並ぶようになった）' : '（手に入れる当てはまだない）';
    sheet.add(`素材の名を知った —「${name}」${where}`, 'magic', 'discovery');
  }
}
