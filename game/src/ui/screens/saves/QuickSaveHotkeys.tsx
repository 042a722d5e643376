import { useEffect, useRef } from 'react';
import { useQuickSave } from './use-quick-save.ts';

/** F5 saves and F9 loads, whatever is open. */
export function QuickSaveHotkeys(): null {
  const quickSave = useQuickSave();
  const latest = useRef(quickSave);
  useEffect(() => {
    latest.current = quickSave;
  });
  useEffect(() => {
    const press = (event: KeyboardEvent) => {
      const { key, altKey, ctrlKey, metaKey, shiftKey, isComposing, repeat } = event;
      if ((key !== 'F5' && key !== 'F9') || altKey || ctrlKey || metaKey || shiftKey || isComposing) return;
      event.preventDefault();
      event.stopImmediatePropagation();
      if (repeat) return;
      if (key === 'F5') latest.current.save();
      else latest.current.load();
    };
    window.addEventListener('keydown', press, true);
    return () => window.removeEventListener('keydown', press, true);
  }, []);
  return null;
}
