/*
 * A smith's first years in the terminal, from the first iron to a legend, and the same fortune after loading.
 * Run: npx tsx tools/play/forge-session.ts [seed]
 */

import { TURNS_PER_YEAR } from '../../game/src/core/rules/calendar.ts';
import {
  ADVENTURER_DATA,
  GAME_DATA,
  MATERIAL_DATA,
  QUEST_DATA,
  RECIPE_DATA,
} from '../../game/src/core/rules/database/index.ts';
import { formatTurnDateJa } from '../../game/src/core/rules/date-text.ts';
import { formatInt } from '../../game/src/core/rules/numbers.ts';
import { SeededRng } from '../../game/src/core/rules/random.ts';
import { CraftingFacade } from '../../game/src/core/workshop/crafting-facade.ts';
import type { MaterialDemand } from '../../game/src/core/workshop/materials/material-manager.ts';
import type { ForgeEffort, ForgeResult } from '../../game/src/core/workshop/records.ts';
import type { Sword } from '../../game/src/core/workshop/swords/sword.ts';

const IRON = 1;
const STEEL = 7;
const DAMASCUS = 8;
const OAK = 10;
const DRAWS = 10;

export interface ForgeSession {
  workshop: CraftingFacade;
  foundRecipes: number;
  /** The next draws of the rarity stream in the game that went on, and in the one that was loaded. */
  draws: number[];
  loadedDraws: number[];
}

export function playForgeSession(seed: number, say: (line: string) => void): ForgeSession {
  const workshop = openWorkshop(seed);
  const { materialManager: store, recipeManager: book, craftingSystem: registry } = workshop;
  const chapter = (title: string) => {
    const gold = formatInt(workshop.getPlayerGold());
    say(
      `\n— ${formatTurnDateJa(workshop.getCurrentDay())}, ${gold} G, skill ${workshop.getCraftingSkill()}: ${title} —`,
    );
  };

  /** Orders what the store lacks and waits for it. */
  const buy = (lines: readonly MaterialDemand[]): void => {
    for (const { MaterialID, Quantity, MinQuality } of lines) {
      const missing = Quantity - store.getMaterialQuantity(MaterialID);
      if (missing > 0) workshop.placeMaterialOrder(MaterialID, missing, Math.max(50, MinQuality ?? 0));
    }
    while (workshop.getMaterialOrderCount() > 0) workshop.advanceDay();
  };
  const describe = ({ swordId, effort, mishaps }: ForgeResult): Sword => {
    const sword = registry.getSword(swordId)!;
    const skill = sword.AppraisalResult?.UniqueSkill;
    const traits = [sword.Rarity, `quality ${sword.Quality}`, skill, `${formatInt(sword.FinalPrice)} G`];
    const slips = mishaps > 0 ? `, ${mishaps} slips` : '';
    say(`${effort}${slips}: 《${sword.SwordName}》 ${traits.filter(Boolean).join(', ')}`);
    return sword;
  };
  const work = (jobId: number): Sword => {
    if (jobId < 0) throw new Error(workshop.getLastError());
    for (;;) {
      const [result] = workshop.advanceDay();
      if (result) return describe(result);
    }
  };
  const combine = (picks: readonly MaterialDemand[], effort: ForgeEffort = 'steady'): Sword => {
    buy(picks);
    const main = picks[0]!.MaterialID;
    const preview = workshop.previewCombination(picks, main)!;
    const names = picks.map((pick) => `${store.getMaterialName(pick.MaterialID)} x${pick.Quantity}`);
    const outlook = preview.isNewRecipe ? 'an unknown recipe!' : preview.resultName;
    say(`${names.join(' + ')}: ${outlook}`);
    return work(workshop.startForgingFromMaterials(picks, [], main, effort));
  };

  chapter("the master's recipe");
  buy(book.getRecipe(1)!.Materials);
  work(workshop.startForging(1));

  chapter('getting to know steel');
  while (workshop.getCombinationLeads().length === 0) {
    combine([
      { MaterialID: DAMASCUS, Quantity: 1 },
      { MaterialID: STEEL, Quantity: 1 },
    ]);
  }
  say(workshop.getMaterialCodexEntry(DAMASCUS)!.compatibility.join('\n'));

  chapter('a blade that no recipe knows');
  combine([STEEL, IRON, OAK].map((MaterialID) => ({ MaterialID, Quantity: 1 })));

  chapter('leads');
  const knownBefore = book.getUnlockedCount();
  for (const { materials } of workshop.getCombinationLeads()) {
    combine(materials.map(({ materialId, need }) => ({ MaterialID: materialId, Quantity: need })));
  }
  const foundRecipes = book.getUnlockedCount() - knownBefore;
  say(
    `${foundRecipes} recipes found: ${book
      .getUnlockedRecipes()
      .map((recipe) => recipe.SwordName)
      .join('、')}`,
  );

  chapter('a third forge, and all out');
  say(workshop.upgradeFacility('forge').message);
  const { RecipeID, Materials } = book.getUnlockedRecipes().at(-1)!;
  while (workshop.getForgeConditionQualityPenalty() === 0) {
    buy(Materials);
    work(workshop.startForging(RecipeID, [], 'allout'));
  }
  const penalty = workshop.getForgeConditionQualityPenalty();
  say(`The forge is down to ${workshop.getForgeCondition()} and costs ${-penalty} points of quality.`);
  say(workshop.repairForge().message);

  // Twenty years of practice are not played, only their result.
  workshop.advanceDay(20 * TURNS_PER_YEAR);
  workshop.setCraftingSkill(80);
  chapter('with a practised hand');
  for (let blade = 0; blade < 5; blade += 1) {
    buy(Materials.map((line) => ({ ...line, MinQuality: 100 })));
    work(workshop.startForging(RecipeID, [], 'allout'));
  }

  chapter('reforging, with the soul of another sword');
  const best = registry.getTopQualitySwords(1)[0]!;
  const catalyst = workshop.getReforgeCatalysts(best.SwordID)[0]!;
  say(workshop.reforgeSword(best.SwordID, { catalystSwordId: catalyst.swordId }).message);
  while (!workshop.isLegendarySword(best.SwordID)) say(workshop.reforgeSword(best.SwordID).message);
  for (const legend of workshop.drainLegendBirths()) say(`《${legend.swordName}》 is now ${legend.title}.`);

  chapter('the church washes the curse off');
  workshop.factionStanding.set('教会', 60);
  workshop.setMasteryBonuses({ ...workshop.getMasteryBundle(), purificationLevel: 2 });
  say(workshop.purifySword(best.SwordID).message);
  say('\nIts chronicle:');
  for (const { Day, Text } of best.Chronicle) say(`  ${formatTurnDateJa(Day)}  ${Text}`);

  const save = JSON.stringify(workshop.toState());
  const loaded = new CraftingFacade();
  loaded.loadState(JSON.parse(save));
  const drawFrom = ({ varianceRng }: CraftingFacade) =>
    Array.from({ length: DRAWS }, () => varianceRng.nextInt(100));
  const [draws, loadedDraws] = [drawFrom(workshop), drawFrom(loaded)];
  say(`\nSaved (${formatInt(save.length)} characters) and loaded. The next draws for rarity:`);
  say(`  played on  ${draws.join(' ')}\n  loaded     ${loadedDraws.join(' ')}`);
  return { workshop, foundRecipes, draws, loadedDraws };
}

function openWorkshop(seed: number): CraftingFacade {
  const workshop = new CraftingFacade({ rng: new SeededRng(seed) });
  workshop.initializeAllSystems({
    recipes: RECIPE_DATA,
    materials: MATERIAL_DATA,
    adventurers: ADVENTURER_DATA,
    quests: QUEST_DATA,
    initialGold: 1000000,
  });
  workshop.gameDataLoader.loadAllFromJson(GAME_DATA);
  workshop.configureGenericSwordNaming();
  workshop.configureUniqueSkillPool();
  workshop.initializeFacilities();
  return workshop;
}

if (process.argv[1]?.endsWith('forge-session.ts')) {
  playForgeSession(Number(process.argv[2] ?? 1), (line) => console.log(line));
}
