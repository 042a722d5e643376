import type { ShopNewsRecord } from '../../../core/lives/contracts/ledger-records.ts';
import type { OwnerOutcome, SwordDeed } from '../../../core/lives/deeds/deed-records.ts';
import { translate } from '../../../i18n/translate.ts';
import { caseText } from './case-text.ts';
import { describeOutcomeEffects } from './outcome-effects.ts';

// All texts here are finished: they are in the player's language and are not translated again.

const FATES: Readonly<Record<string, string>> = {
  Hero: '英雄になった',
  Berserk: '暴走した',
  Dead: '命を落とした',
  Lost: '剣を失った',
};
/** Empty for what is no fate. */
export const fateWord = (outcomeType: string): string => translate(FATES[outcomeType] ?? '');

/** What a deed did for the workshop's name. */
export function deedRenownSentence({
  recordId,
  ownerName,
  fameGain = 0,
  renownTurns = 0,
}: SwordDeed): string {
  if (!fameGain && !renownTurns) return '';
  const outcome: OwnerOutcome = {
    recordId,
    ownerName,
    type: 'Hero',
    fame: fameGain,
    infamy: 0,
    gold: 0,
    victims: 0,
    factionDelta: 0,
    trafficTurns: renownTurns,
    trafficChange: 'boost',
  };
  return describeOutcomeEffects(outcome);
}

export function describeDeed(deed: SwordDeed): string {
  const { ownerName, swordName, groundName, foeName, textKey, quoteKey, levelFrom, levelTo } = deed;
  const values = {
    name: ownerName,
    sword: swordName,
    ground: groundName,
    foe: foeName,
  };
  return [
    translate(textKey, values),
    levelFrom !== undefined &&
      levelTo !== undefined &&
      translate('Lv.{from} → {to}', { from: levelFrom, to: levelTo }),
    quoteKey &&
      translate('{name}からの言伝：{quote}', { name: ownerName, quote: translate(quoteKey, values) }),
    deedRenownSentence(deed),
  ]
    .filter(Boolean)
    .join(' ');
}

export function journalLineText({ deed, outcome, text, vars }: ShopNewsRecord): string {
  if (deed) return describeDeed(deed);
  if (!outcome) return caseText(text, vars);
  const told = caseText(text, { ...vars, fate: fateWord(outcome.type) });
  return [told, describeOutcomeEffects(outcome)].filter(Boolean).join(' — ');
}
