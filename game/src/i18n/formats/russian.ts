type PluralForms = readonly [one: string, few: string, many: string];

export function russianPlural(count: number, [one, few, many]: PluralForms): string {
  const whole = Math.abs(Math.trunc(count));
  const lastDigit = whole % 10;
  if (whole % 100 >= 11 && whole % 100 <= 14) return many;
  if (lastDigit === 1) return one;
  return lastDigit >= 2 && lastDigit <= 4 ? few : many;
}
