import type { OwnerOutcome } from '../../../core/lives/deeds/deed-records.ts';
import { getLocale, type Locale } from '../../../i18n/locale.ts';
import { translate } from '../../../i18n/translate.ts';
import { formatNumber } from '../../kit/numbers.ts';

/** With the minus sign, not a hyphen. */
const signedNumber = (value: number): string => (value >= 0 ? `+${value}` : `−${Math.abs(value)}`);

const SEPARATORS: Partial<Record<Locale, string>> = {
  en: ' · ',
  de: ' · ',
  ru: ' · ',
  'zh-Hans': '、',
  'zh-Hant': '、',
};
export const listSeparator = (): string => SEPARATORS[getLocale()] ?? '・';

/** What an owner's fate means for the workshop, in the player's language; empty when it means nothing. */
export function describeOutcomeEffects(outcome: OwnerOutcome): string {
  const { fame, infamy, faction, factionDelta, gold, victims, trustDelta, trustOf } = outcome;
  const { circleTrustDelta, circle, trafficTurns = 0, trafficChange } = outcome;
  const blank = ['en', 'de', 'ko', 'ru'].includes(getLocale()) ? ' ' : '';
  const effects = [
    fame !== 0 && `${translate('名声')}${blank}${signedNumber(fame)}`,
    infamy !== 0 && `${translate('悪名')}${blank}${signedNumber(infamy)}`,
    faction &&
      factionDelta !== 0 &&
      translate('{faction}の評価{delta}', { faction, delta: signedNumber(factionDelta) }),
    gold < 0 && translate('賠償 {gold}G', { gold: formatNumber(-gold) }),
    victims > 0 && translate('死傷 {n}人', { n: victims }),
    trustDelta &&
      trustOf &&
      translate('{who}の信頼{delta}', { who: trustOf, delta: signedNumber(trustDelta) }),
    circleTrustDelta &&
      circle &&
      translate('{faction}の常連の信頼{delta}', { faction: circle, delta: signedNumber(circleTrustDelta) }),
    trafficTurns > 0 &&
      translate(
        trafficChange === 'half'
          ? 'この先{n}ターン、客足が半分になる'
          : 'この先{n}ターン、客足が増え、客の払える額が上がる',
        { n: trafficTurns },
      ),
  ].filter(Boolean);
  return effects.length > 0
    ? translate('工房には：{effects}', { effects: effects.join(listSeparator()) })
    : '';
}
