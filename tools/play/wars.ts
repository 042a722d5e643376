/*
 * A chronicle of 50 years of wars while the shop sells swords to all sides.
 * Run: npx tsx tools/play/wars.ts [seed]
 */

import { WAR_FACTIONS } from '../../game/src/core/rules/balance/factions.ts';
import { TURNS_PER_YEAR } from '../../game/src/core/rules/calendar.ts';
import { formatTurnDateJa } from '../../game/src/core/rules/date-text.ts';
import { SeededRng } from '../../game/src/core/rules/random.ts';
import { WarSystem } from '../../game/src/core/world/factions/war-system.ts';

const YEARS = 50;
const POWER_PER_MARK = 25;

const seed = Number(process.argv[2] ?? 1);
const war = new WarSystem(new SeededRng(seed));
const trade = new SeededRng(seed + 1);
war.initialize();

let turnsAtWar = 0;
for (let day = 1; day <= YEARS * TURNS_PER_YEAR; day++) {
  const buyer = WAR_FACTIONS[trade.nextInt(WAR_FACTIONS.length)]!;
  const quality = trade.nextIntBetween(30, 122);
  war.amplifyPower(buyer, quality * 400, quality, '', day);
  const coveted = quality >= 120 ? war.registerCovetedArtifact(buyer, 260, `第${day}の剣`, day) : null;
  for (const event of [coveted, ...war.tickDay(day)]) {
    if (event) console.log(`${formatTurnDateJa(day)}  ${event.message}`);
  }
  if (war.isAtWar()) turnsAtWar++;
  if (day % (10 * TURNS_PER_YEAR) === 0) showPowers(day / TURNS_PER_YEAR);
}
const share = Math.round((turnsAtWar / (YEARS * TURNS_PER_YEAR)) * 100);
console.log(`${turnsAtWar} turns at war (${share} %).`);

function showPowers(year: number): void {
  console.log(`\nPowers after year ${year}:`);
  for (const { faction, power } of war.getAllPowers()) {
    console.log(
      `  ${'█'.repeat(Math.round(power / POWER_PER_MARK)).padEnd(1000 / POWER_PER_MARK)} ${power} ${faction}`,
    );
  }
  console.log();
}
