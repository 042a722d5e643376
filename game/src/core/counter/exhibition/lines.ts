/*
 * Picks the words with which a visitor asks for a displayed sword or raises the offer, falling
 * back to a default line.
 */
import {
  DEFAULT_EXHIBITION_ASK_LINE,
  DEFAULT_EXHIBITION_COUNTEROFFER_LINE,
  EXHIBITION_ASK_LINES,
  EXHIBITION_COUNTEROFFER_LINES,
  type ExhibitionLines,
} from '../../../content/conversation/exhibition-lines.ts';
import type { CustomerId } from '../../rules/ids.ts';

/** An heir may have the predecessor's number, but not the voice. */
function ownLine(lines: ExhibitionLines, customerId: CustomerId, isHeir: boolean): string | undefined {
  return isHeir ? undefined : lines.get(customerId);
}

export function exhibitionAskLine(customerId: CustomerId, isHeir = false): string {
  // An empty line falls back to the default as well. Callers must pass isHeir themselves, since it
  // counts as false when left out.
  return ownLine(EXHIBITION_ASK_LINES, customerId, isHeir) || DEFAULT_EXHIBITION_ASK_LINE;
}

export function exhibitionCounterofferLine(customerId: CustomerId, isHeir = false): string {
  return ownLine(EXHIBITION_COUNTEROFFER_LINES, customerId, isHeir) || DEFAULT_EXHIBITION_COUNTEROFFER_LINE;
}
