import { formatSpan } from '../../../core/rules/date-text.ts';
import { type SlotValues, translate } from '../../../i18n/translate.ts';
import { CASE_TEXT_REWRITES } from './case-text-rewrites.ts';

/** The log counts a journey in half-months; the smith says how long that is. */
const CASE_DEPARTURE_TEXT =
  '出発。支度費 {fee}G、往復 {turns}半月、荷を全量守る見込み {chance}%。素材代は帰還後に別途相談する。';
const DEPARTURE_WITH_TIME =
  '出発。支度費 {fee}G、往復 {time}、荷を全量守る見込み {chance}%。素材代は帰還後に別途相談する。';
const CASE_TRUST_TEXT = '{name}の信頼 {delta}。この関係は次の値付けにも残る。';

/** Tells a text of the consultations in the smith's own words. The result is finished and not to be translated again. */
export function caseText(text: string, values: SlotValues = {}): string {
  const { turns, delta } = values;
  if (text === CASE_DEPARTURE_TEXT && typeof turns === 'number') {
    return translate(DEPARTURE_WITH_TIME, { ...values, time: formatSpan(turns) });
  }
  const isGain = text === CASE_TRUST_TEXT && typeof delta === 'number' && delta > 0;
  return translate(CASE_TEXT_REWRITES[text] ?? text, isGain ? { ...values, delta: `+${delta}` } : values);
}
