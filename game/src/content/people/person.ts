import type { CueName } from '../../audio/manifest.ts';
import type { Faction, SwordCategory } from '../../core/rules/database/records.ts';
import type { CustomerId, Turn } from '../../core/rules/ids.ts';
import type { LoopKey } from '../../ui/assets/sprite-key.ts';
import type { SpeechRegister } from '../conversation/scene.ts';
import type { Face } from '../story/scene.ts';
import type { Life } from './customer-life.ts';
import type { PersonWords } from './customer-words.ts';

/** One of the named customers. Every part is asked for; null says that somebody has none. */
export interface Person extends PersonFacts {
  words: PersonWords;
  life: Life;
}

/** What stands apart from a person's words and life, so that the scenes of others can name the person. */
export interface PersonFacts {
  /** Kept in saves. */
  id: CustomerId;
  /** Stands beside what the person says in a scene. */
  speakerKey: string;
  portrait: Face;
  /** The person's own figure at the counter. Without one, the build's is shown. */
  back: PersonalBack | null;
  /** Others who have this face are seen from behind as one of this class. */
  build: 'knight' | 'mercenary' | 'witch' | 'adventurer' | 'paladin' | 'merchant';
  /** Played when the person comes. */
  motif: Extract<CueName, `motif_${string}`> | null;
  voice: SpeechRegister;
  /** Heirs speak of a mother, or of a father. */
  isWoman: boolean;
  /** Too young to leave a grown child. */
  isYoung?: true;
  /** The person's word for "I": a test keeps other people's out of the lines. */
  self: RegExp;
  /** What draws the person to the swords on display. */
  passion: ExhibitionMotive;
  visitor: VisitorFacts;
  arrival: Arrival;
}

type PersonalBack = Extract<LoopKey, `characters/customer_${string}`>;

export type ExhibitionMotive = 'power' | 'collection' | 'craft';

export interface VisitorFacts {
  name: string;
  nickname: string;
  affiliation: Faction;
  desiredCategory: SwordCategory;
  /** 0: comes only when sent for. */
  spawnWeight: number;
  ambition: number;
  ethics: number;
  trust: number;
  compatibility: number;
  /** In turns. */
  lifespan: number;
}

/** How the person comes for the first time: by chance, or sent for by the story. */
export type Arrival =
  { byChance: ArrivalRequirements; sentFor: Call | null } | { byChance: 'never'; sentFor: Call };

/** What the shop must have achieved before a named character may walk in by chance for the first time. */
export interface ArrivalRequirements {
  minReputation?: number;
  minSales?: number;
  minInfamy?: number;
  /** Heroes and fallen bearers alike. */
  minWorldFigures?: number;
  minMasteredMaterials?: number;
  faction?: { name: Faction; minStanding: number };
}

/** On this turn of every new game, or once the shop's name calls for it. */
export type Call = { day: Turn } | Renown;

/** All the given bounds must be reached. */
export interface Renown {
  minInfamy?: number;
  minCasualties?: number;
  minWorldFigures?: number;
  minFame?: number;
}
