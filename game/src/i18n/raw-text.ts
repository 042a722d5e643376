import { createElement, Fragment, type ReactElement } from 'react';

/** Shows a text exactly as it is: the player's own words, or what is translated already. */
export function RawText({ text }: { text: string }): ReactElement {
  return createElement(Fragment, null, text);
}
