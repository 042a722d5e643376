import {
  type AnimationEventHandler,
  type CSSProperties,
  type ReactElement,
  useEffect,
  useState,
} from 'react';
import { classNames } from '../kit/class-names.ts';

export interface LoopingGifProps {
  src: string;
  durationMs: number;
  className?: string;
  alt?: string;
  title?: string;
  style?: CSSProperties;
  onAnimationEnd?: AnimationEventHandler<HTMLImageElement>;
}

/** Starts an animated picture anew at a fixed period: with another address it begins at its first frame. */
export function LoopingGif({
  src,
  durationMs,
  className,
  alt = '',
  title,
  style,
  onAnimationEnd,
}: LoopingGifProps): ReactElement {
  const [cycle, setCycle] = useState(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another picture starts a whole period of its own
  useEffect(() => {
    const timer = setInterval(() => setCycle((count) => count + 1), durationMs);
    return () => clearInterval(timer);
  }, [src, durationMs]);
  return (
    <img
      src={`${src}#loop=${cycle}`}
      alt={alt}
      title={title}
      draggable={false}
      data-cycle={cycle}
      className={classNames('pix', className)}
      style={style}
      onAnimationEnd={onAnimationEnd}
    />
  );
}
