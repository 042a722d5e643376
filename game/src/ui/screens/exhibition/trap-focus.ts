import type { KeyboardEvent } from 'react';
import { focusablesOfTopLayer } from '../../input/layers.ts';

/** Tab goes round in the layer on top instead of leaving it. */
export function trapTabFocus(event: KeyboardEvent): void {
  if (event.key !== 'Tab') return;
  const controls = focusablesOfTopLayer().filter(({ tabIndex }) => tabIndex >= 0);
  const at = controls.indexOf(document.activeElement as HTMLElement);
  const leaves = event.shiftKey ? at <= 0 : at === -1 || at === controls.length - 1;
  if (!leaves) return;
  event.preventDefault();
  controls.at(event.shiftKey ? -1 : 0)?.focus();
}
