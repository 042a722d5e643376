/** How a value reads: the class of its colour. */
export type Tone = 'ok' | 'warn' | 'bad';

const toneFrom = (value: number, ok: number, warn: number): Tone =>
  value >= ok ? 'ok' : value >= warn ? 'warn' : 'bad';

/** The wear of a sword or of a person. */
export const conditionClass = (value: number): Tone => toneFrom(value, 70, 35);
export const chanceClass = (percent: number): Tone => toneFrom(percent, 70, 40);
