import type { CueName } from '../../../../audio/manifest.ts';
import type { MaterialId } from '../../../../core/rules/ids.ts';
import type { MaterialNeed } from '../../../../core/workshop/forging/combination-leads.ts';
import {
  MAX_COMBINATION_UNITS,
  MAX_SUB_MATERIAL_KINDS,
} from '../../../../core/workshop/forging/combinations.ts';
import type { MaterialDemand } from '../../../../core/workshop/materials/material-manager.ts';

export type MaterialRole = 'main' | 'sub';

export interface TableMaterial {
  materialId: MaterialId;
  role: MaterialRole;
  units: number;
  /** Units below this quality stay in the store. */
  floor: number;
}

/** What lies ready for a free combination. At most one material is the main one. */
export type CombinationTable = readonly TableMaterial[];

export const EMPTY_COMBINATION_PRESET: CombinationTable = [];

export interface TableMove {
  table: CombinationTable;
  sound?: CueName;
  /** Why nothing changed. */
  refusal?: string;
}

const TABLE_FULL = `素材は合計${MAX_COMBINATION_UNITS}個まで`;
const TOO_MANY_KINDS = `サブ素材は最大${MAX_SUB_MATERIAL_KINDS}種類まで`;

export const findOnTable = (table: CombinationTable, id: MaterialId): TableMaterial | undefined =>
  table.find(({ materialId }) => materialId === id);
export const mainOf = (table: CombinationTable): TableMaterial | undefined =>
  table.find(({ role }) => role === 'main');
export const subsOf = (table: CombinationTable): CombinationTable =>
  table.filter(({ role }) => role === 'sub');
export const unitsOn = (table: CombinationTable): number => table.reduce((sum, { units }) => sum + units, 0);

const without = (table: CombinationTable, id: MaterialId): CombinationTable =>
  table.filter(({ materialId }) => materialId !== id);
const withChange = (table: CombinationTable, id: MaterialId, change: Partial<TableMaterial>) =>
  table.map((entry) => (entry.materialId === id ? { ...entry, ...change } : entry));

/** Gives a material a role, or takes it off the table when it has that role already. */
export function toggleMaterialRole(table: CombinationTable, id: MaterialId, role: MaterialRole): TableMove {
  const current = findOnTable(table, id);
  if (current?.role === role) return { table: without(table, id), sound: 'se_combo_remove' };

  // There is one main material: another one leaves the table.
  const main = mainOf(table);
  const rest = role === 'main' && main ? without(table, main.materialId) : table;
  if (role === 'sub' && subsOf(table).length >= MAX_SUB_MATERIAL_KINDS) {
    return { table, refusal: TOO_MANY_KINDS };
  }
  if (!current && unitsOn(rest) + 1 > MAX_COMBINATION_UNITS) return { table, refusal: TABLE_FULL };
  return {
    table: current ? withChange(rest, id, { role }) : [...rest, { materialId: id, role, units: 1, floor: 0 }],
    sound: 'se_combo_add',
  };
}

/** `available` counts the units that are good enough. */
export function stepMaterialQuantity(
  table: CombinationTable,
  id: MaterialId,
  delta: number,
  available: number,
): TableMove {
  const current = findOnTable(table, id);
  if (!current) return { table };
  const most = Math.min(available, current.units + MAX_COMBINATION_UNITS - unitsOn(table));
  const units = Math.max(0, Math.min(most, current.units + delta));
  if (units === current.units) return { table, refusal: delta > 0 ? TABLE_FULL : undefined };
  return {
    table: units === 0 ? without(table, id) : withChange(table, id, { units }),
    sound: delta > 0 ? 'se_combo_add' : 'se_combo_remove',
  };
}

export function setMaterialFloor(
  table: CombinationTable,
  id: MaterialId,
  floor: number,
  available: number,
): TableMove {
  const current = findOnTable(table, id);
  if (!current || current.floor === floor) return { table };
  const units = Math.min(current.units, available);
  return {
    table: units === 0 ? without(table, id) : withChange(table, id, { floor, units }),
    sound: 'se_ui_click',
  };
}

/** Lays out as much of a list as is at hand. Its first material is the main one. */
export function loadMaterialPreset(materials: readonly MaterialNeed[]): CombinationTable {
  const table: TableMaterial[] = [];
  materials.forEach(({ materialId, need, have }, index) => {
    const units = Math.min(need, have, MAX_COMBINATION_UNITS - unitsOn(table));
    if (units > 0) table.push({ materialId, role: index === 0 ? 'main' : 'sub', units, floor: 0 });
  });
  return table;
}

/** In the order in which the forge takes them: the main material first. */
export function combinationInputs(table: CombinationTable): Required<MaterialDemand>[] {
  const main = mainOf(table);
  const subs = subsOf(table).toSorted((a, b) => a.materialId - b.materialId);
  return (main ? [main, ...subs] : subs).map(({ materialId, units, floor }) => ({
    MaterialID: materialId,
    Quantity: units,
    MinQuality: floor,
  }));
}
