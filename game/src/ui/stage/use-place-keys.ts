import { useEffect, useRef } from 'react';
import { keyToDirection } from '../input/direction.ts';
import { isControlFocused, isTypingTarget } from '../input/layers.ts';
import { ESCAPE_STACK } from '../kit/escape-stack.ts';
import type { SmithWalk } from './smith-walk.ts';

export interface PlaceKeys {
  /** Nothing lies over the scene. */
  isActive: boolean;
  /** Uses the place by the smith. Returns whether there is one. */
  onUse: () => boolean;
  onLeave: () => void;
  /** In lower case. */
  leaveKeys?: readonly string[];
}

const ESCAPE = ['escape'];

/** The keys that steer the smith. The gamepad sends the same ones. */
export function usePlaceKeys(walk: SmithWalk, keys: PlaceKeys): void {
  const latest = useRef(keys);
  useEffect(() => {
    latest.current = keys;
  });
  const { isActive } = keys;

  useEffect(() => {
    if (!isActive) return;
    const press = (event: KeyboardEvent) => {
      const { key, target, repeat, altKey, ctrlKey, metaKey } = event;
      // A card beside the scene may have taken the key.
      if (event.defaultPrevented || altKey || ctrlKey || metaKey) return;
      if (isTypingTarget(document.activeElement)) return;
      const { onUse, onLeave, leaveKeys = ESCAPE } = latest.current;
      if (leaveKeys.includes(key.toLowerCase())) {
        // It puts away the card beside the scene, and nothing else.
        if (ESCAPE_STACK.length > 0) return;
        event.preventDefault();
        // A key still held down from closing what lay over the scene leads no further.
        if (repeat) return;
        // First from the controls around the scene back to the smith.
        if (isControlFocused()) (document.activeElement as HTMLElement).blur();
        else onLeave();
        return;
      }
      if (key === 'Enter' || key === 'z' || key === 'Z') {
        // A focused button takes the key for itself.
        if (target instanceof Element && target.closest('button')) return;
        if (onUse()) event.preventDefault();
        return;
      }
      const direction = keyToDirection(key);
      if (!direction) return;
      event.preventDefault();
      // Else the next Enter would press a button instead of opening the place where he stops.
      (document.activeElement as HTMLElement).blur();
      walk.hold(direction);
    };
    const release = ({ key }: KeyboardEvent) => {
      const direction = keyToDirection(key);
      if (direction) walk.release(direction);
    };
    const releaseAll = () => walk.releaseAll();
    window.addEventListener('keydown', press);
    window.addEventListener('keyup', release);
    window.addEventListener('blur', releaseAll);
    return () => {
      window.removeEventListener('keydown', press);
      window.removeEventListener('keyup', release);
      window.removeEventListener('blur', releaseAll);
      releaseAll();
    };
  }, [isActive, walk]);
}
