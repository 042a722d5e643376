import type { CSSProperties, ReactElement } from 'react';
import { classNames } from './class-names.ts';

export interface PixelImageProps {
  src: string;
  alt?: string;
  size?: number;
  w?: number;
  h?: number;
  className?: string;
  style?: CSSProperties;
  title?: string;
}

export function PixelImage({
  src,
  alt = '',
  size,
  w = size,
  h = size,
  className,
  style,
  title,
}: PixelImageProps): ReactElement {
  return (
    <img
      src={src}
      alt={alt}
      title={title}
      draggable={false}
      className={classNames('pix', className)}
      style={{ width: w, height: h, ...style }}
    />
  );
}
