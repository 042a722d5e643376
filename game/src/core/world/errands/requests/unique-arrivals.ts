import type { Faction } from '../../../rules/database/records.ts';
import type { CustomerId } from '../../../rules/ids.ts';

/** What the shop must have achieved before a named character may walk in by chance for the first time. */
export interface ArrivalRequirements {
  minReputation?: number;
  minSales?: number;
  minInfamy?: number;
  /** Heroes and fallen bearers alike. */
  minWorldFigures?: number;
  minMasteredMaterials?: number;
  faction?: { name: Faction; minStanding: number };
  /** Comes only when the story calls. */
  scriptedOnly?: true;
}

export const UNIQUE_ARRIVAL_REQUIREMENTS: ReadonlyMap<CustomerId, ArrivalRequirements> = new Map<
  CustomerId,
  ArrivalRequirements
>([
  [1003, { minReputation: 25, minSales: 4, faction: { name: '商人ギルド', minStanding: 2 } }],
  [1004, { scriptedOnly: true }],
  [1005, { minReputation: 100, minSales: 18 }],
  [1006, { minReputation: 125, minSales: 22, faction: { name: '王国軍', minStanding: 5 } }],
  [1008, { scriptedOnly: true }],
  [1009, { minReputation: 60, minSales: 10, minMasteredMaterials: 1 }],
  [1010, { minReputation: 75, minSales: 14, faction: { name: '傭兵団', minStanding: 5 } }],
  [1011, { minSales: 10, minInfamy: 5 }],
  [1013, { minReputation: 100, minSales: 18, minWorldFigures: 1 }],
  [1014, { minReputation: 140, minInfamy: 8, minWorldFigures: 2 }],
  [1016, { minSales: 25, minInfamy: 15, faction: { name: '傭兵団', minStanding: 8 } }],
  [1017, { minReputation: 50, minSales: 8, faction: { name: '商人ギルド', minStanding: 6 } }],
  [1018, { minReputation: 15, minSales: 2 }],
  [1019, { scriptedOnly: true }],
  [1020, { scriptedOnly: true }],
]);
