import { copyBalance, mergeBalance } from '../../rules/balance/balance-table.ts';
import { DEFAULT_WAR_BALANCE, WAR_FACTIONS, type WarBalance } from '../../rules/balance/factions.ts';
import type { Turn } from '../../rules/ids.ts';
import { type Rng, rngStateOf, SeededRng, SystemRng } from '../../rules/random.ts';
import { clampPower, type FactionPower, pickWarPair, powerGainOfSale, warChance } from './war-rules.ts';

export interface ActiveWar {
  factionA: string;
  factionB: string;
  startDay: Turn;
  endDay: Turn;
  /** Powers at the declaration. */
  powerA0: number;
  powerB0: number;
  /** The sword over which the war is fought. */
  covetedSword?: string;
}

export interface WarRecord {
  factionA: string;
  factionB: string;
  winner: string;
  loser: string;
  startDay: Turn;
  endDay: Turn;
}

export interface CovetedArtifact {
  faction: string;
  swordName: string;
}

export interface PowerGain {
  day: Turn;
  faction: string;
  swordName: string;
  delta: number;
}

export interface WarEvent {
  kind: 'Coveted' | 'Declared' | 'Resolved';
  day: Turn;
  factionA: string;
  /** Empty for "Coveted". */
  factionB: string;
  winner?: string;
  loser?: string;
  covetedSword?: string;
  message: string;
}

export interface WarState {
  powers: [string, number][];
  activeWar: ActiveWar | null;
  history?: WarRecord[];
  lastWarEndDay?: Turn;
  initialized?: boolean;
  covetedArtifact?: CovetedArtifact | null;
  gains?: PowerGain[];
  /** Absent in older saves: their dice start anew from the war seed. */
  rngState?: number;
}

const MAX_HISTORY = 100;
const MAX_GAINS = 12;

/** The powers of the war factions, and the one war that they may be fighting. */
export class WarSystem {
  /** The session rolls its war orders on the same stream, so the object stays and only its state is ever set. */
  private readonly rng: Rng;
  private readonly power = new Map<string, number>();
  private activeWar: ActiveWar | null = null;
  private history: WarRecord[] = [];
  private lastWarEndDay: Turn = 0;
  private initialized = false;
  private covetedArtifact: CovetedArtifact | null = null;
  private gains: PowerGain[] = [];
  private balance: WarBalance = copyBalance(DEFAULT_WAR_BALANCE);

  constructor(rng: Rng = new SystemRng()) {
    this.rng = rng;
  }

  reseed(seed: number): void {
    if (this.rng instanceof SeededRng) this.rng.reseed(seed);
  }

  setBalance(changes: Partial<WarBalance>): void {
    this.balance = mergeBalance(this.balance, changes);
  }

  getBalance(): WarBalance {
    return copyBalance(this.balance);
  }

  /** The world of a new game. */
  initialize(): void {
    this.clear();
    for (const faction of WAR_FACTIONS) this.power.set(faction, this.balance.basePower);
    this.initialized = true;
  }

  isInitialized(): boolean {
    return this.initialized;
  }

  getPower(faction: string): number {
    return this.power.get(faction) ?? this.balance.basePower;
  }

  getBasePower(): number {
    return this.balance.basePower;
  }

  setPower(faction: string, value: number): void {
    this.power.set(faction, clampPower(value, this.balance));
  }

  /** Strongest first. */
  getAllPowers(): FactionPower[] {
    const powers = [...this.power].map(([faction, power]) => ({ faction, power }));
    return powers.sort((a, b) => b.power - a.power);
  }

  /** What `amplifyPower` would give. Factions without a power, such as the merchants, gain nothing. */
  previewAmplifyPower(faction: string, appraisedValue: number, quality: number): number {
    const power = this.power.get(faction);
    if (!this.initialized || power === undefined) return 0;
    return powerGainOfSale(power, appraisedValue, quality, this.balance);
  }

  amplifyPower(
    faction: string,
    appraisedValue: number,
    quality: number,
    swordName = '',
    day: Turn = 0,
  ): number {
    const gain = this.previewAmplifyPower(faction, appraisedValue, quality);
    if (gain <= 0) return 0;
    this.setPower(faction, this.getPower(faction) + gain);
    this.gains = [...this.gains, { day, faction, swordName, delta: gain }].slice(-MAX_GAINS);
    return gain;
  }

  /** Newest first; of all factions when none is named. */
  getPowerGains(faction?: string, n = 4): PowerGain[] {
    const gains = faction ? this.gains.filter((gain) => gain.faction === faction) : this.gains;
    return gains.toReversed().slice(0, n);
  }

  isAtWar(): boolean {
    return this.activeWar !== null;
  }

  getWar(): ActiveWar | null {
    return this.activeWar && { ...this.activeWar };
  }

  getWarringFactions(): string[] {
    return this.activeWar ? [this.activeWar.factionA, this.activeWar.factionB] : [];
  }

  isFactionAtWar(faction: string): boolean {
    return this.getWarringFactions().includes(faction);
  }

  getDemandMultiplier(): number {
    return this.activeWar ? this.balance.wartimeDemandMultiplier : 1;
  }

  /** The last wars, oldest first. */
  getHistory(n = 20): WarRecord[] {
    return this.history.slice(Math.max(0, this.history.length - n));
  }

  getCovetedArtifact(): CovetedArtifact | null {
    return this.covetedArtifact && { ...this.covetedArtifact };
  }

  /** A sword that every faction wants came into this one's hands. It replaces the one coveted before. */
  registerCovetedArtifact(faction: string, surge: number, swordName: string, day: Turn): WarEvent | null {
    if (!this.initialized || !this.power.has(faction)) return null;
    this.setPower(faction, this.getPower(faction) + Math.max(0, surge));
    this.covetedArtifact = { faction, swordName };
    return {
      kind: 'Coveted',
      day,
      factionA: faction,
      factionB: '',
      covetedSword: swordName,
      message: `【垂涎】各勢力が魔剣「${swordName}」を欲している。${faction} がこれを帯び、力を増した——世界の均衡が揺らぐ。`,
    };
  }

  /** At most one event a turn; no war is declared on the turn on which one ends. */
  tickDay(day: Turn): WarEvent[] {
    if (!this.initialized) return [];
    if (this.activeWar) return day >= this.activeWar.endDay ? this.resolveWar(day) : [];
    if (day - this.lastWarEndDay < this.balance.cooldownDays) return [];
    const pair = this.pickWarPair();
    if (!pair) return [];
    const [factionA, factionB] = pair;
    const chance = warChance(this.getPower(factionA) + this.getPower(factionB), this.balance);
    const roll = this.rng.nextIntBetween(0, 100);
    return roll < chance ? [this.declareWar(factionA, factionB, day)] : [];
  }

  pickWarPair(): readonly [string, string] | null {
    return pickWarPair(this.getAllPowers(), this.covetedArtifact?.faction);
  }

  private declareWar(factionA: string, factionB: string, day: Turn): WarEvent {
    const duration = this.rng.nextIntBetween(this.balance.warDurationMin, this.balance.warDurationMax);
    const coveted = this.covetedArtifact;
    const covetedSword =
      coveted && (coveted.faction === factionA || coveted.faction === factionB)
        ? coveted.swordName
        : undefined;
    this.activeWar = {
      factionA,
      factionB,
      startDay: day,
      endDay: day + duration,
      powerA0: this.getPower(factionA),
      powerB0: this.getPower(factionB),
      ...(covetedSword !== undefined && { covetedSword }),
    };
    const message =
      covetedSword === undefined
        ? `【開戦】${factionA} と ${factionB} が戦端を開いた。魔剣の需要が高まり、国から大量の注文が舞い込む。`
        : `【開戦】魔剣「${covetedSword}」を巡り、${factionA} と ${factionB} が戦端を開いた——その一振りを奪わんとして。`;
    return { kind: 'Declared', day, factionA, factionB, covetedSword, message };
  }

  resolveWar(day: Turn): WarEvent[] {
    const war = this.activeWar;
    if (!war) return [];
    const { factionA, factionB, covetedSword } = war;
    const strengthA = this.rollStrength(factionA);
    const strengthB = this.rollStrength(factionB);
    const [winner, loser] = strengthA >= strengthB ? [factionA, factionB] : [factionB, factionA];
    this.setPower(loser, this.getPower(loser) * (1 - this.balance.loserPowerLossRatio));
    this.setPower(winner, this.getPower(winner) * (1 + this.balance.winnerPowerGainRatio));
    const record = { factionA, factionB, winner, loser, startDay: war.startDay, endDay: day };
    this.history = [...this.history, record].slice(-MAX_HISTORY);
    this.activeWar = null;
    this.lastWarEndDay = day;
    // A newer sword may have become the coveted one during the war.
    if (covetedSword !== undefined && covetedSword === this.covetedArtifact?.swordName) {
      this.covetedArtifact = null;
    }
    const message =
      covetedSword === undefined
        ? `【終戦】${winner} が ${loser} を退けた。${loser} は力を落とし、多くの命が失われた。`
        : `【終戦】${winner} が ${loser} を退け、魔剣「${covetedSword}」を手中に収めた。その名は世界に轟く。`;
    return [{ kind: 'Resolved', day, factionA, factionB, winner, loser, covetedSword, message }];
  }

  private rollStrength(faction: string): number {
    const luck = 1 + (this.rng.nextIntBetween(-100, 100) / 100) * this.balance.outcomeLuck;
    return this.getPower(faction) * luck;
  }

  clear(): void {
    this.power.clear();
    this.activeWar = null;
    this.history = [];
    this.lastWarEndDay = 0;
    this.initialized = false;
    this.covetedArtifact = null;
    this.gains = [];
  }

  toState(): WarState {
    const rngState = rngStateOf(this.rng);
    return {
      powers: [...this.power],
      activeWar: this.getWar(),
      history: this.history.map((war) => ({ ...war })),
      lastWarEndDay: this.lastWarEndDay,
      initialized: this.initialized,
      covetedArtifact: this.getCovetedArtifact(),
      gains: this.gains.map((gain) => ({ ...gain })),
      ...(rngState !== undefined && { rngState }),
    };
  }

  /** A save without dice leaves them where they are: reseed first. */
  loadState(state: WarState | null | undefined): void {
    this.clear();
    if (!state) return;
    for (const [faction, power] of state.powers) this.power.set(faction, power);
    this.activeWar = state.activeWar && { ...state.activeWar };
    this.history = [...(state.history ?? [])];
    this.lastWarEndDay = state.lastWarEndDay ?? 0;
    this.initialized = state.initialized ?? false;
    this.covetedArtifact = state.covetedArtifact ? { ...state.covetedArtifact } : null;
    this.gains = [...(state.gains ?? [])];
    if (state.rngState !== undefined && this.rng instanceof SeededRng) this.rng.setState(state.rngState);
  }
}
