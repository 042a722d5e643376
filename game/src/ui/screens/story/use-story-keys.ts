import { useEffect, useRef } from 'react';

export interface StoryKeys {
  goOn: () => void;
  /** Absent while the directions choose among answers. */
  goBack?: () => void;
  goForward?: () => void;
  toggleLog: () => void;
  toggleAuto: () => void;
}

function actionOf(key: string, keys: StoryKeys): (() => void) | undefined {
  switch (key.length === 1 ? key.toLowerCase() : key) {
    case ' ':
    case 'Enter':
    case 'z':
      return keys.goOn;
    case 'ArrowLeft':
    case 'Backspace':
      return keys.goBack;
    case 'ArrowRight':
      return keys.goForward;
    case 'l':
      return keys.toggleLog;
    case 'a':
      return keys.toggleAuto;
  }
}

/** The keys by which a scene is read. Escape comes from the stack of open layers. */
export function useStoryKeys(keys: StoryKeys): void {
  const latest = useRef(keys);
  useEffect(() => {
    latest.current = keys;
  });
  useEffect(() => {
    const press = (event: KeyboardEvent) => {
      // Keys that move the focus among the answers are taken already.
      if (event.defaultPrevented || event.altKey || event.ctrlKey || event.metaKey) return;
      // A focused button takes the key for itself.
      const isButton = event.target instanceof Element && event.target.closest('button');
      if (isButton && (event.key === 'Enter' || event.key === ' ')) return;
      const act = actionOf(event.key, latest.current);
      if (!act) return;
      event.preventDefault();
      // A key that is held down must not turn pages that nobody has read.
      if (!event.repeat) act();
    };
    window.addEventListener('keydown', press);
    return () => window.removeEventListener('keydown', press);
  }, []);
}
