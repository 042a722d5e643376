import { DEFAULT_SKILL_EFFECTS, type SkillEffect } from './skill-effect-rows.ts';

export type SkillEffectTotals = Omit<SkillEffect, 'description'>;

export const NEUTRAL_SKILL_EFFECT: Readonly<SkillEffect> = Object.freeze({
  erosionPerDayDelta: 0,
  berserkBias: 0,
  heroBias: 0,
  valueMultiplier: 1,
  questSuccessDelta: 0,
  appealToAmbition: 0,
  appealToEthics: 0,
  deathChanceDelta: 0,
  description: '',
});

/** The one place that knows what each unique skill does. */
export class SkillEffectTable {
  private effects = new Map<string, Readonly<SkillEffect>>();

  constructor() {
    for (const [name, effect] of Object.entries(DEFAULT_SKILL_EFFECTS)) this.setEffect(name, effect);
  }

  /** A skill that the table does not know has no effect. */
  get(name: string | undefined): Readonly<SkillEffect> {
    return this.effects.get(name ?? '') ?? NEUTRAL_SKILL_EFFECT;
  }

  /** The joint effect of a sword's skills; not rounded. A name that occurs twice counts twice. */
  aggregate(names: readonly string[] | undefined): SkillEffectTotals {
    const { description, ...totals } = NEUTRAL_SKILL_EFFECT;
    for (const name of names ?? []) {
      const effect = this.get(name);
      totals.erosionPerDayDelta += effect.erosionPerDayDelta;
      totals.berserkBias += effect.berserkBias;
      totals.heroBias += effect.heroBias;
      totals.valueMultiplier *= effect.valueMultiplier;
      totals.questSuccessDelta += effect.questSuccessDelta;
      totals.appealToAmbition += effect.appealToAmbition;
      totals.appealToEthics += effect.appealToEthics;
      totals.deathChanceDelta += effect.deathChanceDelta;
    }
    return totals;
  }

  setEffect(name: string, changes: Readonly<Partial<SkillEffect>>): void {
    this.effects.set(name, { ...this.get(name), ...changes });
  }

  setAll(effects: ReadonlyMap<string, Readonly<SkillEffect>>): void {
    this.effects = new Map(Array.from(effects, ([name, effect]) => [name, { ...effect }]));
  }

  knownSkills(): string[] {
    return [...this.effects.keys()];
  }
}
