import { createElement, Fragment, type ReactElement } from 'react';
import { writeMarks } from './formats/marks.ts';
import { getLocale } from './locale.ts';

/** Shows a text as it is, but for the marks of the language: the player's own words, or what is translated already. */
export function RawText({ text }: { text: string }): ReactElement {
  return createElement(Fragment, null, writeMarks(text, getLocale()));
}
