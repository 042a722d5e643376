import type { ReactElement } from 'react';
import { RawText } from '../../../i18n/raw-text.ts';
import type { SlotValues } from '../../../i18n/translate.ts';
import { caseText } from './case-text.ts';

export interface CaseTextProps {
  text: string;
  values?: SlotValues;
}

/** A text of the letters and the journal, in the smith's own words. */
export function CaseText({ text, values }: CaseTextProps): ReactElement {
  return <RawText text={caseText(text, values)} />;
}
