import { createElement, Fragment, type ReactElement } from 'react';
import { writeNumbers } from './formats/numbers.ts';
import { getLocale } from './locale.ts';

/** Shows a text as it is, but for the marks in its numbers: the player's own words, or what is translated already. */
export function RawText({ text }: { text: string }): ReactElement {
  return createElement(Fragment, null, writeNumbers(text, getLocale()));
}
