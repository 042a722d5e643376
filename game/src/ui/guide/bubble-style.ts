/*
 * Turns a measured place into inline styles, freeing bottom so that top decides.
 */
import type { CSSProperties } from 'react';
import type { BubblePlace } from './placement.ts';
import './guide-card.css';

export const bubbleStyle = ({ left, top, tip }: BubblePlace): CSSProperties => ({
  left,
  top,
  bottom: 'auto',
  ['--tip' as string]: `${tip}px`,
});
