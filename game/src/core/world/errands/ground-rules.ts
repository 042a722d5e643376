import { SEASON_NAMES } from '../../rules/calendar.ts';
import { sineHash01 } from '../../rules/hashes.ts';
import type { MaterialId, Turn } from '../../rules/ids.ts';
import { clamp } from '../../rules/numbers.ts';
import { HUNTING_GROUNDS, type HuntingGround } from './hunting-grounds.ts';

/** What opens and shuts the grounds. What is absent shuts nothing. */
export interface GroundContext {
  /** 0 spring to 3 winter. */
  season?: number;
  atWar?: boolean;
  fame?: number;
  factionStanding?: Readonly<Record<string, number>>;
}

export interface GroundState {
  open: boolean;
  /** Empty when open. */
  reason: string;
  /** How many people a run needs, also told of shut grounds. */
  companions: number;
}

export interface GroundCandidate {
  ground: HuntingGround;
  state: GroundState;
}

export type GroundFamiliarity = 'home' | 'easy' | 'sideways' | 'stretch' | 'beyond';

export const GROUND_TIER_BY_RARITY: Readonly<Record<string, number>> = {
  Common: 1,
  Uncommon: 2,
  Rare: 2,
  Epic: 3,
  Legendary: 5,
};

/** What a runner's familiarity with a ground does to the errand. */
export const GROUND_FAMILIARITY: Readonly<
  Record<GroundFamiliarity, { accept: number; risk: number; leadFactor: number }>
> = {
  home: { accept: 22, risk: 0.6, leadFactor: 0.8 },
  easy: { accept: 6, risk: 0.7, leadFactor: 1 },
  sideways: { accept: -12, risk: 1.3, leadFactor: 1.3 },
  stretch: { accept: -35, risk: 2.4, leadFactor: 1.6 },
  beyond: { accept: -70, risk: 4, leadFactor: 2.2 },
};

export const GROUND_FAMILIARITY_LABELS: Readonly<Record<GroundFamiliarity, string>> = {
  home: '行き慣れた場所',
  easy: '通り道',
  sideways: '勝手の違う山',
  stretch: '格上の場所',
  beyond: '手に負えない',
};

export function huntingGroundState(ground: HuntingGround, context: GroundContext): GroundState {
  const { access } = ground;
  const companions = access?.companions ?? 1;
  const obstacle = obstacleOf(ground, context);
  if (!obstacle) return { open: true, reason: '', companions };
  return { open: false, reason: access?.shutNote ?? obstacle, companions };
}

/** The first rule that shuts the ground; empty when none does. */
function obstacleOf({ access }: HuntingGround, context: GroundContext): string {
  if (!access) return '';
  const { seasons, minFame, minFactionStanding } = access;
  if (seasons && context.season !== undefined && !seasons.includes(context.season)) {
    return `${seasons.map((season) => SEASON_NAMES[season] ?? '?').join('か')}にしか入れない`;
  }
  if (access.requiresWar && !context.atWar) return '戦が始まらないかぎり入れない';
  if (access.forbidsWar && context.atWar) return '戦の間は道が塞がっている';
  if (minFame !== undefined && (context.fame ?? 0) < minFame) return `名声 ${minFame} が要る`;
  if (minFactionStanding) {
    const { faction, standing } = minFactionStanding;
    const reached = context.factionStanding?.[faction] ?? 0;
    if (reached < standing) return `${faction}との縁が要る（評価 ${standing}）`;
  }
  return '';
}

function groundTierOf(materialId: MaterialId, rarity: string): number {
  if (rarity === 'Epic' && sineHash01(materialId * 71 + 3) < 0.35) return 4;
  return GROUND_TIER_BY_RARITY[rarity] ?? 1;
}

/** The grounds that can yield a material: open ones first, then the nearer ones. */
export function groundOptionsFor(
  materialId: MaterialId,
  rarity: string,
  category: string,
  context: GroundContext,
): GroundCandidate[] {
  const tier = groundTierOf(materialId, rarity);
  const ofTier = HUNTING_GROUNDS.filter((ground) => ground.tier === tier);
  const fitting = ofTier.filter((ground) => (ground.categories as readonly string[]).includes(category));
  const grounds = fitting.length > 0 ? fitting : ofTier;
  return grounds
    .map((ground) => ({ ground, state: huntingGroundState(ground, context) }))
    .sort(
      (a, b) =>
        Number(b.state.open) - Number(a.state.open) ||
        a.ground.travelDays - b.ground.travelDays ||
        (a.ground.id < b.ground.id ? -1 : 1),
    );
}

/** Where a material comes from now. It moves when a season turns or a way opens, and moves back. */
export function materialGroundFor(
  materialId: MaterialId,
  rarity: string,
  category: string,
  context: GroundContext,
): HuntingGround {
  const candidates = groundOptionsFor(materialId, rarity, category, context);
  const open = candidates.filter((candidate) => candidate.state.open);
  return pickByHash(open.length > 0 ? open : candidates, materialId * 137 + 11).ground;
}

function pickByHash<T>(list: readonly T[], key: number): T {
  return list[Math.floor(sineHash01(key) * list.length) % list.length]!;
}

export function groundTierForLevel(level: number): number {
  if (level >= 28) return 5;
  if (level >= 18) return 4;
  if (level >= 10) return 3;
  return level >= 5 ? 2 : 1;
}

/** The ground a person knows best, from who they are and their level. It may be shut. */
export function homeGroundFor(personKey: number, level: number): HuntingGround {
  const reached = groundTierForLevel(level);
  const staysBelow = reached > 1 && sineHash01(personKey * 313 + 17) < 0.4;
  const tier = staysBelow ? reached - 1 : reached;
  return pickByHash(
    HUNTING_GROUNDS.filter((ground) => ground.tier === tier),
    personKey * 401 + 29,
  );
}

export function groundFamiliarity(
  home: HuntingGround,
  ground: HuntingGround,
  level: number,
): GroundFamiliarity {
  if (home.id === ground.id) return 'home';
  const above = ground.tier - groundTierForLevel(level);
  if (above >= 2) return 'beyond';
  if (above === 1) return 'stretch';
  return above < 0 ? 'easy' : 'sideways';
}

const DEFAULT_RECOVERY_TURNS = 8;

/** The runs that a ground still suffers from: one is forgotten every `recoveryTurns`. */
export function recoveredWork(
  ground: HuntingGround | undefined,
  work: { worked: number; lastDay: Turn } | undefined,
  today: Turn,
): number {
  if (!work) return 0;
  const recovery = Math.max(1, ground?.access?.recoveryTurns ?? DEFAULT_RECOVERY_TURNS);
  return Math.max(0, work.worked - Math.floor(Math.max(0, today - work.lastDay) / recovery));
}

export function groundYield(ground: HuntingGround | undefined, work: number): number {
  return clamp(1 - work * (ground?.access?.depletion ?? 0) * 0.25, 0.25, 1);
}
