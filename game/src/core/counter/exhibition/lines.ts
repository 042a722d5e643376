import {
  EXHIBITION_ASK_LINES,
  EXHIBITION_COUNTEROFFER_LINES,
  PLAIN_EXHIBITION_LINES,
  POLITE_EXHIBITION_LINES,
} from '../../../content/conversation/exhibition-lines.ts';
import type { CustomerId } from '../../rules/ids.ts';

interface Speaker {
  customerId: CustomerId;
  /** An heir may have the predecessor's number, but not the voice. */
  isHeir?: boolean;
  isPlainSpoken?: boolean;
}

const anybodysLines = ({ isPlainSpoken }: Speaker) =>
  isPlainSpoken ? PLAIN_EXHIBITION_LINES : POLITE_EXHIBITION_LINES;

export function exhibitionAskLine(speaker: Speaker): string {
  const own = speaker.isHeir ? undefined : EXHIBITION_ASK_LINES.get(speaker.customerId);
  return own || anybodysLines(speaker).ask;
}

export function exhibitionCounterofferLine(speaker: Speaker): string {
  const own = speaker.isHeir ? undefined : EXHIBITION_COUNTEROFFER_LINES.get(speaker.customerId);
  return own || anybodysLines(speaker).counteroffer;
}
