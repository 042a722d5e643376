import { useEffect, useRef } from 'react';

export interface EscapeEntry {
  fire(): void;
}

/** The open layers that react to Escape, the one enabled last at the end. */
export const ESCAPE_STACK: EscapeEntry[] = [];

/** One listener for all layers: with one each, a layer that closes at once would hand the same key press down. */
function closeTopLayer(event: KeyboardEvent): void {
  const top = ESCAPE_STACK.at(-1);
  if (event.key !== 'Escape' || !top) return;
  event.preventDefault();
  top.fire();
}

function openLayer(entry: EscapeEntry): () => void {
  if (ESCAPE_STACK.length === 0) window.addEventListener('keydown', closeTopLayer);
  ESCAPE_STACK.push(entry);
  return () => {
    ESCAPE_STACK.splice(ESCAPE_STACK.indexOf(entry), 1);
    if (ESCAPE_STACK.length === 0) window.removeEventListener('keydown', closeTopLayer);
  };
}

/** Without a handler the layer swallows Escape: neither it nor anything beneath it closes. */
export function useEscapeClose(onClose: (() => void) | null | undefined, enabled = true): void {
  const latest = useRef(onClose);
  useEffect(() => {
    latest.current = onClose;
  });
  useEffect(() => (enabled ? openLayer({ fire: () => latest.current?.() }) : undefined), [enabled]);
}
