import { formatSpan } from '../../../core/rules/date-text.ts';
import { type SlotValues, translate } from '../../../i18n/translate.ts';
import { CASE_TEXT_REWRITES } from './case-text-rewrites.ts';
import { signedNumber } from './outcome-effects.ts';

/** The log counts a journey in half-months; the smith says how long that is. */
const DEPARTURE =
  '出発。支度費 {fee}G、往復 {turns}半月、荷を全量守る見込み {chance}%。素材代は帰還後に別途相談する。';
const DEPARTURE_WITH_TIME =
  '出発。支度費 {fee}G、往復 {time}、荷を全量守る見込み {chance}%。素材代は帰還後に別途相談する。';

/** Tells a text of the consultations in the smith's own words. The result is finished and not to be translated again. */
export function caseText(text: string, values: SlotValues = {}): string {
  const { turns } = values;
  if (text === DEPARTURE && typeof turns === 'number') {
    return translate(DEPARTURE_WITH_TIME, { ...values, time: formatSpan(turns) });
  }
  return translate(CASE_TEXT_REWRITES[text] ?? text, withSigns(values));
}

/** Trust that was won or lost is not taken for the trust that there is. */
function withSigns(values: SlotValues): SlotValues {
  const changes = ['delta', 'change'].flatMap((slot) => {
    const value = values[slot];
    return typeof value === 'number' ? [[slot, value === 0 ? '±0' : signedNumber(value)]] : [];
  });
  return changes.length > 0 ? { ...values, ...Object.fromEntries(changes) } : values;
}
