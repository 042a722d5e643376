/*
 * What becomes of 200 sold swords in 20 years, to read and judge the balance of owners' lives.
 * Run: npx tsx tools/play/owners.ts [seed]
 */

import { ObservationSystem } from '../../game/src/core/lives/owners/observation-system.ts';
import type { ObservationEventType } from '../../game/src/core/lives/owners/owner-record.ts';
import { TURNS_PER_YEAR } from '../../game/src/core/rules/calendar.ts';
import { formatTurnDateJa } from '../../game/src/core/rules/date-text.ts';
import { SeededRng } from '../../game/src/core/rules/random.ts';
import { SkillEffectTable } from '../../game/src/core/workshop/appraisal/skill-effects.ts';

const OWNERS = 200;
const YEARS = 20;
const COLUMNS: ObservationEventType[] = ['Sold', 'Hero', 'Berserk', 'Lost', 'Dead', 'SwordReturned'];

const dice = new SeededRng(Number(process.argv[2] ?? 1));
const skills = new SkillEffectTable();
const book = new ObservationSystem(dice, {}, skills);
const skillNames = skills.knownSkills();
const salesEachYear = OWNERS / 10;

console.log(['year', ...COLUMNS, 'carrying'].map((title) => title.padStart(13)).join(''));
let slowest = 0;
for (let year = 1; year <= YEARS; year++) {
  const counts = new Map<ObservationEventType, number>();
  for (let turn = 1; turn <= TURNS_PER_YEAR; turn++) {
    const day = (year - 1) * TURNS_PER_YEAR + turn;
    if (year <= 10 && turn <= salesEachYear) sell(day, counts);
    const start = performance.now();
    const events = book.tick(day);
    slowest = Math.max(slowest, performance.now() - start);
    for (const event of events) counts.set(event.Type, (counts.get(event.Type) ?? 0) + 1);
  }
  const row = [year, ...COLUMNS.map((type) => counts.get(type) ?? 0), book.getActiveOwners().length];
  console.log(row.map((value) => String(value).padStart(13)).join(''));
}

console.log('\nFive lives:');
for (const id of [3, 40, 77, 120, 198]) {
  const owner = book.getOwnerRecord(id)!;
  console.log(
    `\n${owner.OwnerName}: ambition ${owner.Ambition}, ethics ${owner.Ethics}, trust ${owner.Trust}; ` +
      `quality ${owner.SwordQuality} in hands that bear ${owner.SwordCompatibility}; ${owner.Skills.join('、')}`,
  );
  for (const event of book.getEventLog(1000)) {
    if (event.RecordID === id) console.log(`  ${formatTurnDateJa(event.Day)}  ${event.Message}`);
  }
}
console.log(`\nSlowest turn: ${slowest.toFixed(2)} ms`);

function sell(day: number, counts: Map<ObservationEventType, number>): void {
  const id = (counts.get('Sold') ?? 0) + 1;
  counts.set('Sold', id);
  const number = book.getAllOwners().length + 1;
  book.registerSale({
    ownerName: `客${number}`,
    customerId: number,
    swordId: number,
    salePrice: 5000,
    swordQuality: dice.nextIntBetween(30, 130),
    swordErosion: dice.nextInt(70),
    skills: [skillNames[dice.nextInt(skillNames.length)]!],
    ambition: dice.nextIntBetween(10, 96),
    ethics: dice.nextIntBetween(10, 96),
    trust: dice.nextIntBetween(20, 80),
    swordCompatibility: dice.nextIntBetween(20, 91),
    lifespanDays: dice.nextIntBetween(120, 361),
    soldDay: day,
  });
}
