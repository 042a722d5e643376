/*
 * Shows a portrait that closes its eyes briefly at random intervals. Two timeouts, open and close,
 * keep setting each other off, and the state they flip picks the picture. Without a blink picture,
 * or with reduced motion, the eyes stay open.
 */
import { type ReactElement, useEffect, useState } from 'react';
import { prefersReducedMotion } from '../../app/preferences/story-preferences.ts';
import { PixelImage, type PixelImageProps } from '../kit/PixelImage.tsx';

/**
 * Eyes stay open from 2600 up to just under 6000 ms, drawn anew each time.
 */
const OPEN_MS = { least: 2600, spread: 3400 };
const CLOSED_MS = 120;

export interface BlinkingPortraitProps extends PixelImageProps {
  /** The same face with closed eyes. */
  blink?: string;
}

export function BlinkingPortrait({ src, blink, ...image }: BlinkingPortraitProps): ReactElement {
  const [isClosed, setClosed] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another face opens its eyes first
  useEffect(() => {
    setClosed(false);
    if (!blink || prefersReducedMotion()) return;
    let timer: ReturnType<typeof setTimeout>;
    const open = () => {
      setClosed(false);
      timer = setTimeout(close, OPEN_MS.least + Math.random() * OPEN_MS.spread);
    };
    const close = () => {
      setClosed(true);
      timer = setTimeout(open, CLOSED_MS);
    };
    open();
    // One variable holds whichever timeout is pending, so a single clear stops the chain.
    return () => clearTimeout(timer);
  }, [src, blink]);
  // Checking blink again covers a render in which it is already gone but the effect has not yet
  // reset the state.
  return <PixelImage {...image} src={isClosed && blink ? blink : src} />;
}
