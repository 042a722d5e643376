import type { CustomerAppearanceDatabase, MobArchetype } from '../../rules/database/records.ts';
import { fnv1a32 } from '../../rules/hashes.ts';
import type { CustomerId } from '../../rules/ids.ts';

/** What a generic customer's look is chosen by. */
export interface AppearanceHint {
  affiliation?: string;
  desiredCategory?: string;
}

export const DEFAULT_MOB_ARCHETYPES: readonly MobArchetype[] = [
  {
    Id: 'knight',
    AppearanceKey: 'knight',
    Weight: 2,
    Affiliations: ['騎士団'],
    DesiredCategories: ['片手剣', '両手剣'],
  },
  {
    Id: 'mercenary',
    AppearanceKey: 'mercenary',
    Weight: 2,
    Affiliations: ['傭兵団'],
    DesiredCategories: ['片手剣', '両手剣'],
  },
  { Id: 'witch', AppearanceKey: 'witch', Weight: 1, Affiliations: ['魔導院'] },
  { Id: 'adventurer', AppearanceKey: 'adventurer', Weight: 3 },
  { Id: 'paladin', AppearanceKey: 'paladin', Weight: 1, Affiliations: ['騎士団'] },
  { Id: 'merchant', AppearanceKey: 'merchant', Weight: 1, Affiliations: ['商人ギルド'] },
];

const isBlank = (text: string): boolean => text.trim() === '';
const withoutBlanks = (list: readonly string[]): string[] => list.filter((text) => !isBlank(text));

function normalizeArchetype(archetype: MobArchetype): MobArchetype {
  const { Affiliations, DesiredCategories } = archetype;
  return {
    ...archetype,
    Weight: Math.max(1, Math.floor(archetype.Weight)),
    ...(Affiliations && { Affiliations: withoutBlanks(Affiliations) }),
    ...(DesiredCategories && { DesiredCategories: withoutBlanks(DesiredCategories) }),
  };
}

/** Drops rows that nobody could look like or be called, so that the draws need not test for them. */
export function normalizeAppearanceDatabase(
  database: Partial<CustomerAppearanceDatabase>,
): CustomerAppearanceDatabase {
  const archetypes = (database.MobArchetypes ?? DEFAULT_MOB_ARCHETYPES).filter(
    ({ Id, AppearanceKey, Weight }) =>
      !isBlank(Id) && !isBlank(AppearanceKey) && Number.isFinite(Weight) && Weight > 0,
  );
  return {
    MobSpawnWeight: Math.max(0, Math.floor(database.MobSpawnWeight ?? 100)),
    MobArchetypes: (archetypes.length > 0 ? archetypes : DEFAULT_MOB_ARCHETYPES).map(normalizeArchetype),
    UniqueCustomers: (database.UniqueCustomers ?? [])
      .filter(
        ({ CustomerID, Name, AppearanceKey }) =>
          Number.isInteger(CustomerID) && CustomerID > 0 && !isBlank(Name) && !isBlank(AppearanceKey),
      )
      .map((definition) => ({ ...definition, SpawnWeight: Math.max(0, Math.floor(definition.SpawnWeight)) })),
  };
}

export const DEFAULT_CUSTOMER_APPEARANCE_DATABASE = normalizeAppearanceDatabase({});

export function archetypePickWeight(archetype: MobArchetype, hint: AppearanceHint): number {
  const { affiliation = '', desiredCategory = '' } = hint;
  let weight = Math.max(1, Math.floor(archetype.Weight));
  if (archetype.Affiliations?.includes(affiliation)) weight *= 4;
  if (archetype.DesiredCategories?.includes(desiredCategory)) weight *= 2;
  return weight;
}

/** The same person always gets the same look: it hangs on the id and the nature, not on dice. */
export function pickMobAppearance(
  id: CustomerId,
  hint: AppearanceHint,
  archetypes: readonly MobArchetype[],
): string {
  const total = archetypes.reduce((sum, archetype) => sum + archetypePickWeight(archetype, hint), 0);
  let rest = fnv1a32(`${id}|${hint.affiliation ?? ''}|${hint.desiredCategory ?? ''}`) % Math.max(1, total);
  const picked = archetypes.find((archetype) => {
    rest -= archetypePickWeight(archetype, hint);
    return rest < 0;
  });
  return (picked ?? archetypes.at(-1))?.AppearanceKey ?? 'adventurer';
}
