/*
 * Parses a game database from JSON and keeps it as sections, name maps, counts by label and a
 * recipe index. A load passes through customers, swords and materials in that order, each step
 * writing straight into the fields that the getters read. There is no rollback: an error part-way
 * leaves the earlier steps applied and the later ones untouched, with isLoaded false and the
 * reason in getLastError. Recipe look-ups and the index they search share materialKey, so both
 * sides must go on using it.
 */
import type {
  CustomerAppearanceDatabase,
  CustomerDatabase,
  GameData,
  GenericSwordRow,
  SwordDatabase,
} from '../rules/database/records.ts';
import { lengthOrZero } from '../rules/numbers.ts';

export interface SwordRecipeRow {
  Material1?: string;
  Material2?: string;
  Material3?: string;
}

/**
 * Sections may be absent, and a recipe slot may be null. Null slots stay in the list, so that a
 * recipe's index remains its position in the document.
 */
export type GameDataDocument = Partial<GameData> & { SwordRecipes?: (SwordRecipeRow | null)[] };

/** The customer pools in the order of their labels. */
const CUSTOMER_ARRAYS = [
  ['顧客DB配列_二つ名', 'Nicknames'],
  ['顧客DB配列_名前', 'Names'],
  ['顧客DB配列_魔剣適合率', 'SwordCompatibility'],
  ['顧客DB配列_野心', 'Ambition'],
  ['顧客DB配列_倫理観', 'Ethics'],
  ['顧客DB配列_カリスマ', 'Charisma'],
  ['顧客DB配列_成長度', 'Growth'],
  ['顧客DB配列_所属', 'Affiliation'],
  ['顧客DB配列_初期強さ', 'InitialStrength'],
] as const;

/** Each of these counts the sword recipes. */
const RECIPE_LABELS = [
  '魔剣DB配列_名称',
  '魔剣DB配列_浸食度',
  '魔剣DB配列_ユニークスキル',
  '魔剣DB配列_価値',
  '魔剣DB配列_必要素材1',
  '魔剣DB配列_必要素材2',
  '魔剣DB配列_必要素材3',
] as const;

/** Holds the part of the game database that is not saved, and answers look-ups by name. */
export class GameDataLoader {
  private lastError = '';
  private loaded = false;
  private loadedRecipeCount = 0;
  private readonly arrayCounts = new Map<string, number>();
  private customerDatabase: CustomerDatabase | undefined;
  private customerAppearanceDatabase: CustomerAppearanceDatabase | undefined;
  private swordDatabase: SwordDatabase | undefined;
  private swordRecipes: (SwordRecipeRow | null)[] = [];
  /**
   * Maps a materialKey to the position of the first recipe with that key in swordRecipes, so the
   * two must be replaced together.
   */
  private readonly recipeIndex = new Map<string, number>();
  private readonly materialTypes = new Map<string, string>();
  private readonly materialBaseValues = new Map<string, number>();
  private genericSwordTable: GenericSwordRow[] = [];

  /** Objects go through their JSON text too, so the loader never shares the caller's data. */
  loadAllFromJson(source: string | GameDataDocument): boolean {
    // Reset before parsing, so a failed load reports itself as not loaded even when data of an
    // earlier load is still there to be read.
    this.lastError = '';
    this.loaded = false;
    this.loadedRecipeCount = 0;
    try {
      const data: GameDataDocument | null = JSON.parse(
        typeof source === 'string' ? source : JSON.stringify(source),
      );
      // Valid JSON can still be null, which throws nothing; without this test the steps below
      // would fail on reading its properties.
      if (!data) {
        this.lastError = 'JSONのパースに失敗しました（nullが返りました）';
        return false;
      }
      this.takeCustomers(data);
      this.takeSwords(data);
      this.takeMaterials(data);
    } catch (error) {
      this.lastError = `JSON読み込みエラー: ${(error as Error).message}`;
      return false;
    }
    this.loaded = true;
    return true;
  }

  getCustomerDatabase(): CustomerDatabase | undefined {
    return this.customerDatabase;
  }

  getCustomerAppearanceDatabase(): CustomerAppearanceDatabase | undefined {
    return this.customerAppearanceDatabase;
  }

  getSwordDatabase(): SwordDatabase | undefined {
    return this.swordDatabase;
  }

  getSwordRecipes(): readonly (SwordRecipeRow | null)[] {
    return this.swordRecipes;
  }

  getGenericSwordTable(): readonly GenericSwordRow[] {
    return this.genericSwordTable;
  }

  /** The element of a material; empty when it has none. */
  getMaterialType(name: string): string {
    return this.materialTypes.get(name.trim()) ?? '';
  }

  getMaterialBaseValue(name: string): number {
    return this.materialBaseValues.get(name.trim()) ?? 0;
  }

  /** The row made of these materials, named in any order and joined by commas; -1 when there is none. */
  findRecipeByMaterials(names: string): number {
    return this.recipeIndex.get(materialKey(names.split(','))) ?? -1;
  }

  /** The first name row of the element whose band holds the value, both ends included; -1 when there is none. */
  findGenericSwordIndex(type: string, value: number): number {
    // With bands 0 to 6000 and 6000 upwards, a value of 6000 fits both and gives the earlier row.
    // Row order in the table therefore decides ties.
    return this.genericSwordTable.findIndex((row) => {
      // A blank or unreadable minimum parses to NaN and becomes 0.
      const lowest = Number.parseInt(row.MinValue, 10) || 0;
      const highest = Number.parseInt(row.MaxValue, 10);
      // Comparing NaN with 0 is false, so a blank maximum leaves the band open at the top, just as
      // a negative one does. A maximum of 0 is a real limit.
      const hasUpperEnd = highest >= 0;
      return row.Type === type && lowest <= value && (!hasUpperEnd || value <= highest);
    });
  }

  getDBArrayCount(label: string): number {
    return this.arrayCounts.get(label) ?? 0;
  }

  isLoaded(): boolean {
    return this.loaded;
  }

  getLoadedRecipeCount(): number {
    return this.loadedRecipeCount;
  }

  getLastError(): string {
    return this.lastError;
  }

  private takeCustomers(data: GameDataDocument): void {
    const customers = data.CustomerDatabase;
    // Without this section the previous customers and their counts stay, whereas the appearance
    // data below is replaced even by undefined.
    if (customers) {
      this.customerDatabase = customers;
      for (const [label, field] of CUSTOMER_ARRAYS) {
        this.arrayCounts.set(label, lengthOrZero(customers[field]));
      }
    }
    this.customerAppearanceDatabase = data.CustomerAppearanceDatabase;
  }

  private takeSwords(data: GameDataDocument): void {
    if (data.SwordDatabase) {
      this.swordDatabase = data.SwordDatabase;
      this.arrayCounts.set('魔剣DB配列_スキル', lengthOrZero(data.SwordDatabase.Skills));
      this.arrayCounts.set('魔剣DB配列_品質', lengthOrZero(data.SwordDatabase.Qualities));
    }
    // A document without recipes keeps the earlier rows, their index and their counts by label.
    if (!data.SwordRecipes) return;
    this.swordRecipes = data.SwordRecipes;
    this.loadedRecipeCount = data.SwordRecipes.length;
    for (const label of RECIPE_LABELS) this.arrayCounts.set(label, this.loadedRecipeCount);
    this.recipeIndex.clear();
    for (const [index, row] of data.SwordRecipes.entries()) {
      // Null rows and rows of blanks give an empty key and are left out, so a search for nothing
      // finds nothing. The first row with a given key keeps it.
      const key = row ? materialKey([row.Material1, row.Material2, row.Material3]) : '';
      if (key !== '' && !this.recipeIndex.has(key)) this.recipeIndex.set(key, index);
    }
  }

  private takeMaterials(data: GameDataDocument): void {
    // Both maps are rebuilt on each load that gets this far, so a document without these sections
    // empties them.
    this.materialTypes.clear();
    this.materialBaseValues.clear();
    for (const [name, type] of Object.entries(data.MaterialTypeMap ?? {})) this.materialTypes.set(name, type);
    for (const [name, text] of Object.entries(data.MaterialBaseValues ?? {})) {
      // Reads the leading digits: '300G' becomes 300. Text such as '?' gives NaN and is not
      // stored, so the getter answers 0.
      const value = Number.parseInt(text, 10);
      if (!Number.isNaN(value)) this.materialBaseValues.set(name, value);
    }
    // An empty table counts as absent and leaves the previous one in place.
    if (data.GenericSwordTable?.length) {
      this.genericSwordTable = data.GenericSwordTable;
      this.arrayCounts.set('汎用魔剣DB配列_名称', data.GenericSwordTable.length);
    }
  }
}

/**
 * Trims, drops blanks and sorts, so '鉄, 樫' and a row of 樫, blank, 鉄 both become '樫,鉄'. Repeated
 * names are kept: two units of one material make a different key from one.
 */
function materialKey(names: readonly (string | undefined)[]): string {
  const trimmed = names.map((name) => name?.trim() ?? '');
  return trimmed
    .filter((name) => name !== '')
    .sort()
    .join(',');
}
