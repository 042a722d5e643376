import type { ReactElement } from 'react';
import { RawText } from '../../i18n/raw-text.ts';
import { type SlotValues, translate } from '../../i18n/translate.ts';

export interface MarkedTextProps {
  /** With **marks** around what is to stand in bold. Each language sets them around its own words. */
  text: string;
  values?: SlotValues;
  /** For the bold words. */
  className?: string;
}

/** A whole sentence with a part in bold. */
export function MarkedText({ text, values, className }: MarkedTextProps): ReactElement {
  const [before, marked = '', after = ''] = translate(text, values).split('**');
  return (
    <>
      <RawText text={before!} />
      <b className={className}>
        <RawText text={marked} />
      </b>
      <RawText text={after} />
    </>
  );
}
