/*
 * Turns any choice of materials into a recipe-like design without a recipe list. One pass over the
 * picks gathers value, units, quality, the highest rarity weight and the leading material; the
 * design is then worked out from these sums and the balance. Names come from the element and total
 * value, for which setGenericNaming has to be called first; until then every blade takes the name
 * of its category. No result is stored, so a later balance change affects only later calls.
 */
import { copyBalance, mergeBalance } from '../../rules/balance/balance-table.ts';
import {
  APPEARANCE_KEY_BY_ELEMENT,
  categoryForUnitCount,
  combinationValueFactor,
  DEFAULT_APPEARANCE_BY_CATEGORY,
  DEFAULT_VARIATION_BALANCE,
  FALLBACK_APPEARANCE,
  type VariationBalance,
} from '../../rules/balance/forging.ts';
import type { MaterialRecord } from '../../rules/database/records.ts';
import type { MaterialId } from '../../rules/ids.ts';
import { clamp, roundHalfEven, truncInt } from '../../rules/numbers.ts';
import type { CraftRecipe } from '../records.ts';

export interface CombinationPick {
  MaterialID: MaterialId;
  Quantity: number;
  Quality: number;
}

/** A name for blades of one element whose materials are worth this much. */
export interface GenericSwordName {
  Type: string;
  /**
   * Both ends belong to the band. Where two bands share an edge, the row listed first wins.
   */
  MinValue: number;
  /** Negative: no upper end. */
  MaxValue: number;
  Name: string;
}

type MaterialLookup = (id: MaterialId) => MaterialRecord | null | undefined;
type AppearanceTable = typeof DEFAULT_APPEARANCE_BY_CATEGORY;

/** Designs a blade from any choice of materials. The same choice always gives the same design. */
export class CombinationSynthesizer {
  private variationBalance: VariationBalance;
  private readonly appearanceByCategory: AppearanceTable;
  /**
   * Answers with no element until setGenericNaming replaces it, so synthesize works without any
   * naming data.
   */
  private elementOf: (materialName: string) => string = () => '';
  private genericNames: readonly GenericSwordName[] = [];

  constructor(
    variationBalance: Readonly<VariationBalance> = DEFAULT_VARIATION_BALANCE,
    appearanceByCategory: AppearanceTable = DEFAULT_APPEARANCE_BY_CATEGORY,
  ) {
    this.variationBalance = copyBalance(variationBalance);
    this.appearanceByCategory = copyBalance(appearanceByCategory);
  }

  /** The text that tells one choice of materials from another, such as 3x1+7x2. */
  static signature(picks: readonly { MaterialID: MaterialId; Quantity: number }[]): string {
    // Sorting by id makes the order of picking irrelevant, and the filter returns a new array, so
    // the caller's picks are not reordered. Quality is left out: the same materials at different
    // qualities share one signature.
    return picks
      .filter((pick) => pick.Quantity > 0)
      .sort((a, b) => a.MaterialID - b.MaterialID)
      .map((pick) => `${pick.MaterialID}x${pick.Quantity}`)
      .join('+');
  }

  setVariationBalance(changes: Partial<VariationBalance>): void {
    this.variationBalance = mergeBalance(this.variationBalance, changes);
  }

  getVariationBalance(): VariationBalance {
    return copyBalance(this.variationBalance);
  }

  setGenericNaming(
    elementOf: (materialName: string) => string,
    names: readonly GenericSwordName[] = [],
  ): void {
    this.elementOf = elementOf;
    this.genericNames = names;
  }

  resolveGenericName(element: string, value: number): string | null {
    if (element === '') return null;
    const row = this.genericNames.find(
      ({ Type, MinValue, MaxValue }) =>
        Type === element && MinValue <= value && (MaxValue < 0 || value <= MaxValue),
    );
    return row?.Name ?? null;
  }

  /** Null when no picked material exists. Name, element and look come from the main material, else the dearest line. */
  synthesize(
    picks: readonly CombinationPick[],
    lookup: MaterialLookup,
    mainMaterialId?: MaterialId,
  ): CraftRecipe | null {
    let totalValue = 0;
    let totalUnits = 0;
    let qualitySum = 0;
    let rarityWeight = 0;
    // Below any real line value, so that even a material with price 0 can lead when nothing dearer
    // is there.
    let dearestLine = -1;
    let leading: MaterialRecord | null = null;
    let main: MaterialRecord | null = null;
    for (const pick of picks) {
      const material = lookup(pick.MaterialID);
      // An unknown material is passed over and adds neither value nor units; the others still make
      // a design.
      if (!material) continue;
      // A quantity of 0 or less counts as one unit here, whereas signature leaves such a pick out.
      const units = Math.max(1, pick.Quantity);
      const lineValue = material.BasePrice * units;
      totalValue += lineValue;
      totalUnits += units;
      // Weighted by units: two of quality 20 and one of 50 average 90 / 3 = 30.
      qualitySum += clamp(pick.Quality, 1, 100) * units;
      // The rarest material alone sets the weight; more of them do not raise it.
      rarityWeight = Math.max(rarityWeight, this.variationBalance.rarityScoreWeight[material.Rarity] ?? 0);
      // Compares whole lines, not unit prices: 7 units at 500 beat one at 3000. With equal lines
      // the earlier one stays.
      if (lineValue > dearestLine) {
        dearestLine = lineValue;
        leading = material;
      }
      // The main material counts only if it is among the picks and exists; otherwise the dearest
      // line leads.
      if (pick.MaterialID === mainMaterialId) main = material;
    }
    const namesake = main ?? leading;
    // Also guards the division below: a namesake means at least one unit was counted.
    if (!namesake) return null;

    const quality = clamp(roundHalfEven(qualitySum / totalUnits), 1, 100);
    // Quality is added to the rarity weight, so better pieces of the same material can reach a
    // higher rarity.
    const rarity = this.rarityFromScore(rarityWeight + quality);
    const skillRequirement = this.variationBalance.skillReqByRarity[rarity] ?? 1;
    const look = this.appearanceByCategory[namesake.Category] ?? FALLBACK_APPEARANCE;
    const element = this.elementOf(namesake.MaterialName);
    // Element decides name and look first, and the category fills in where it has no entry. The
    // price is cut to a whole number and is at least 1: 4000 x 0.864 gives 3456. Difficulty grows
    // by one for about every 6 points of skill: 10 / 6 rounds to 2, plus 1 is 3.
    return {
      RecipeID: 0,
      SwordName: this.resolveGenericName(element, totalValue) ?? look.name,
      BaseQuality: quality,
      BasePrice: Math.max(1, truncInt(totalValue * combinationValueFactor(quality, this.variationBalance))),
      Category: categoryForUnitCount(totalUnits),
      Rarity: rarity,
      SkillRequirement: skillRequirement,
      CraftingDifficulty: clamp(Math.round(skillRequirement / 6) + 1, 1, 10),
      AppearanceKey: APPEARANCE_KEY_BY_ELEMENT[element] ?? look.appearanceKey,
    };
  }

  rarityFromScore(score: number): string {
    // Takes the first threshold reached, so the list must run from the highest min down; otherwise
    // a low entry would hide those after it.
    const threshold = this.variationBalance.rarityScoreThresholds.find(({ min }) => score >= min);
    return threshold?.rarity ?? 'Common';
  }
}
