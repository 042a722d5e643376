import { mkdirSync, openSync, writeSync } from 'node:fs';
import { dirname } from 'node:path';
import { formatTurnDateJa } from '../../../game/src/core/rules/date-text.ts';
import type { CustomerId } from '../../../game/src/core/rules/ids.ts';
import type { DayStartReport } from '../../../game/src/core/session/day/day-start-report.ts';
import type { GameSession } from '../../../game/src/core/session/game-session.ts';
import { type Habits, KEEPERS } from '../keeper/habits.ts';
import { keepShop, startFixedGame } from '../keeper/keep-shop.ts';
import { admitWitnesses, type Witness } from './witness.ts';

export interface LifeStoryOptions {
  people: readonly CustomerId[];
  turns: number;
  seed: number;
  habits?: Habits;
  file: string;
}

/** Plays a shop and writes down all that a player hears from some people and their heirs, and of them. */
export function writeLifeStories({
  people,
  turns,
  seed,
  habits = KEEPERS.careful,
  file,
}: LifeStoryOptions): void {
  const shop = startFixedGame(seed);
  mkdirSync(dirname(file), { recursive: true });
  const out = openSync(file, 'w');
  admitWitnesses(shop, [takeNotes(shop, new Set(people), (line) => writeSync(out, `${line}\n`))]);
  keepShop(shop, turns, seed, { habits });
  console.log(`Written to ${file}`);
}

function fill(text: string, values: Readonly<Record<string, unknown>>): string {
  return text.replace(/\{(\w+)\}/g, (slot, name) => String(values[name] ?? slot));
}

function takeNotes(shop: GameSession, people: Set<CustomerId>, write: (line: string) => void): Witness {
  let guest: CustomerId = 0;
  /** As they were when the answers were read. */
  let known: Readonly<Record<string, string>> = {};
  const head = (what: string) => write(`\n【${formatTurnDateJa(shop.getDay())}】${what}`);
  const tellPages = () => {
    const view = shop.getConversationView();
    known = view?.vars ?? known;
    for (const { speaker, text } of view?.pages ?? [])
      write(`  ${fill(speaker ?? '', known)}${fill(text, known)}`);
  };
  return {
    morning(report) {
      for (const { predecessorCustomerId, heirCustomerId } of report.successions) {
        if (people.has(predecessorCustomerId)) people.add(heirCustomerId);
      }
      const told = newsOf(shop, people, report);
      if (told.length > 0) head('知らせ');
      for (const text of told) write(`  ${text}`);
    },
    story({ titleKey, trigger, pages }) {
      if (!('customerId' in trigger) || !people.has(trigger.customerId)) return;
      head(titleKey);
      for (const { textKey } of pages) write(`  ${textKey}`);
    },
    talk({ customerId, customerName, arrivalLabel, sceneId, title, news, recall, attitudeRemark, vars }) {
      guest = people.has(customerId) ? customerId : 0;
      if (!guest) return;
      head(`${customerName}（${customerId}）来店「${arrivalLabel}」— ${fill(title, vars)} [${sceneId}]`);
      for (const text of [news, attitudeRemark, recall]) if (text) write(`  ${fill(text, vars)}`);
      tellPages();
    },
    answer(label, { reply, notes, view }) {
      if (!guest) return;
      write(`    → ${fill(label, known)}`);
      known = view?.vars ?? known;
      if (reply) write(`  ${fill(reply, known)}`);
      for (const note of notes) write(`    （${note}）`);
      tellPages();
    },
    evening() {
      guest = 0;
      const today = shop.shopStory.newsOfDay(shop.getDay());
      const own = today.filter(({ customerId }) => customerId !== undefined && people.has(customerId));
      if (own.length > 0) head('帳面');
      for (const { title, text, vars, deed } of own) {
        const told = deed
          ? fill(deed.textKey, {
              ...deed,
              name: deed.ownerName,
              sword: deed.swordName,
              ground: deed.groundName,
              foe: deed.foeName,
            })
          : fill(text, vars);
        write(`  ${title}：${told}`);
      }
      for (const owner of shop.craft.observationSystem.getActiveOwners()) {
        if (owner.SoldDay !== shop.getDay() || !people.has(owner.CustomerID)) continue;
        const { SwordName } = shop.craft.craftingSystem.getSword(owner.SwordID) ?? {};
        write(`  ${owner.OwnerName}が「${SwordName}」を${owner.SalePrice}Gで買った`);
      }
    },
  };
}

/** Many bear the same name, so the news are told apart by the people whom they are about. */
function newsOf(shop: GameSession, people: ReadonlySet<CustomerId>, report: DayStartReport): string[] {
  const adventurers = new Set([...people].map((id) => shop.resolveAdventurerId(id)).filter((id) => id > 0));
  const isOurs = (customerId: CustomerId, adventurerId = 0) =>
    people.has(customerId) || adventurers.has(adventurerId);
  const events = report.observationEvents.filter(({ RecordID }) => {
    const owner = shop.craft.observationSystem.getOwnerRecord(RecordID);
    return owner !== null && isOurs(owner.CustomerID, owner.AdventurerID);
  });
  const living = [...people].filter((id) => !shop.isCustomerDeceased(id));
  const names = new Set(living.map((id) => shop.customer.getCustomerName(id)));
  const swords = new Set(events.map(({ SwordID }) => SwordID));
  const messages = [
    ...report.successions.filter((one) => isOurs(one.predecessorCustomerId)),
    ...report.aftermaths.filter((one) => isOurs(one.customerId) || isOurs(one.referredCustomerId ?? 0)),
    ...report.hearsay.filter((one) => names.has(one.aboutCustomerName)),
    ...report.deceitReveals.filter((one) => isOurs(one.customerId)),
    ...report.legacyReturns.filter(({ swordId }) => swords.has(swordId)),
    ...report.spontaneousGifts.filter((one) => isOurs(0, one.adventurerId)),
  ];
  return [
    ...new Set(events.map(({ Message }) => Message)),
    ...new Set(messages.map(({ message }) => message)),
    ...report.reincarnations
      .filter((one) => isOurs(0, one.adventurerId))
      .map((one) => `${one.predecessorName}の後に${one.successorName}（${one.generation}代目）`),
    ...report.retirementOffers
      .filter((one) => isOurs(one.customerId, one.adventurerId))
      .map(({ ownerName, swordName }) => `${ownerName}が「${swordName}」の行く末を決めたがっている`),
  ];
}
