import type { LifeBalance, LineageBalance } from '../../rules/balance/lives.ts';
import { CUSTOMER_POOLS } from '../../rules/database/customers.ts';
import type { AdventurerRecord, CustomerDatabase } from '../../rules/database/records.ts';
import { sineHash01 } from '../../rules/hashes.ts';
import type { AdventurerId, CustomerId, Turn } from '../../rules/ids.ts';
import { clamp } from '../../rules/numbers.ts';
import { appearanceClassForAffiliation } from '../../rules/people/appearances.ts';
import { HEIR_KIN, type HeirKin, type HeirRelation } from '../../rules/people/heir-kin.ts';
import { firstFree } from '../../rules/people/names.ts';

/*
 * Lives are drawn from fixed numbers of the person, never from dice: the same person always has the same fate,
 * whatever the player does between saving and loading.
 */
export const lifeHash = sineHash01;

/** A fraction of it is a place in the pool of names. */
export const NAME_COUNT = CUSTOMER_POOLS.Names.length;

/** A free name for a number from 0 to 1; empty when there are none at all. */
type NameDraw = (draw: number) => string;

/** Turns from the first to the last; both ends of the range can come up. */
export function adventurerLifespan(id: AdventurerId, generation: number, balance: LifeBalance): Turn {
  const { adventurerLifespanMin: min, adventurerLifespanMax: max } = balance;
  return min + Math.floor(lifeHash(id * 131 + generation * 97) * (max - min + 1));
}

/** The successor to a unique name begins anew, under the old epithet. */
export function reborn(
  adventurer: Readonly<AdventurerRecord>,
  nameFor: NameDraw,
  balance: LifeBalance,
): Partial<AdventurerRecord> {
  const id = adventurer.AdventurerID;
  const generation = (adventurer.Generation ?? 1) + 1;
  const { rebornStatMin: min, rebornStatMax: max } = balance;
  const stat = (number: number) =>
    min + Math.floor(lifeHash(id * 17 + generation * 7 + number) * (max - min + 1));
  return {
    Name: nameFor(lifeHash(id * 53 + generation * 29)) || `${adventurer.Nickname || adventurer.Name}の後継`,
    Generation: generation,
    Level: 1,
    Experience: 0,
    Strength: stat(1),
    Luck: stat(2),
    Endurance: stat(3),
    Fame: balance.rebornFame,
    Bio: `先代「${adventurer.Name}」の名跡を継ぐ ${generation}代目。`,
    ...NEW_LIFE,
  };
}

/** Somebody else altogether takes the place of a common adventurer. */
export function newcomer(
  adventurer: Readonly<AdventurerRecord>,
  pools: Pick<CustomerDatabase, 'Affiliation' | 'Nicknames'>,
  nameFor: NameDraw,
  takenNicknames: ReadonlySet<string | undefined>,
): Partial<AdventurerRecord> {
  const id = adventurer.AdventurerID;
  const respawns = (adventurer.RespawnCount ?? 0) + 1;
  const draw = (number: number) => lifeHash(id * 131 + respawns * 911 + number);
  const jitter = (number: number) => Math.floor((draw(number) - 0.5) * 12);
  const affiliation =
    pools.Affiliation[Math.floor(draw(1) * pools.Affiliation.length)] ||
    adventurer.Affiliation ||
    '冒険者ギルド';
  const level = 1 + Math.floor(draw(2) ** 1.6 * 9);
  const strength = 8 + 3 * level;
  return {
    Name: nameFor(draw(3)) || `流れの冒険者${id}`,
    Nickname:
      firstFree(pools.Nicknames, draw(4) * pools.Nicknames.length, takenNicknames) ?? `第${respawns}次の新顔`,
    Affiliation: affiliation,
    AppearanceKey: appearanceClassForAffiliation(affiliation),
    IsUnique: false,
    Generation: 1,
    RespawnCount: respawns,
    Level: level,
    Experience: level * level * 60,
    Strength: clamp(strength + jitter(5), 5, 120),
    Luck: clamp(Math.floor(strength * 0.7) + jitter(6), 4, 120),
    Endurance: clamp(strength + jitter(7), 5, 120),
    Fame: clamp(Math.floor(3 * level + draw(8) * 10), 1, 100),
    Bio: '新たにギルドへ流れ着いた冒険者。',
    ...NEW_LIFE,
  };
}

const NEW_LIFE = {
  EquippedSwordID: 0,
  TotalQuestsCompleted: 0,
  TotalQuestsFailed: 0,
  Rank: 'Novice',
  Status: 'Available',
} as const satisfies Partial<AdventurerRecord>;

/** Fixed for each person; a sword to hand down always finds hands. */
export function hasHeir(
  id: CustomerId | AdventurerId,
  hasBequest: boolean,
  balance: LineageBalance,
): boolean {
  if (hasBequest && balance.bequestGuaranteesHeir) return true;
  return lifeHash(id * 761 + 13) * 100 < balance.heirChancePercent;
}

const RELATION_WEIGHTS: Readonly<Record<'bequest' | 'none', Readonly<Record<HeirRelation, number>>>> = {
  bequest: { child: 60, grandchild: 10, sibling: 10, apprentice: 15, successor: 5 },
  none: { child: 45, grandchild: 8, sibling: 12, apprentice: 20, successor: 15 },
};

/** The youngest of the cast have no grown child: a sibling or a pupil takes the place. */
const INSTEAD_OF_CHILDREN: Partial<Record<HeirRelation, HeirRelation>> = {
  child: 'sibling',
  grandchild: 'apprentice',
};

export function heirRelation(
  predecessorId: CustomerId,
  hasBequest: boolean,
  { isWoman, isYoung }: { isWoman: boolean; isYoung?: boolean },
): { relation: HeirRelation; kin: HeirKin } {
  const weights = RELATION_WEIGHTS[hasBequest ? 'bequest' : 'none'];
  const relations = Object.keys(weights) as HeirRelation[];
  let rest = lifeHash(predecessorId * 617 + 41) * 100;
  const drawn =
    relations.find((one) => {
      rest -= weights[one];
      return rest <= 0;
    }) ?? 'child';
  const relation = (isYoung && INSTEAD_OF_CHILDREN[drawn]) || drawn;
  const [male, female] = HEIR_KIN[relation];
  return { relation, kin: (isWoman && female) || male };
}

/** What is left of the predecessor's trust for the heir. */
export function inheritedTrust(predecessorTrust: number, balance: LineageBalance): number {
  const { inheritedTrustRatio, inheritedTrustMin, inheritedTrustMax } = balance;
  return clamp(Math.round(predecessorTrust * inheritedTrustRatio), inheritedTrustMin, inheritedTrustMax);
}
