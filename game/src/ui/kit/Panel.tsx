import { type CSSProperties, type ReactElement, type ReactNode, useEffect, useRef } from 'react';
import { classNames } from './class-names.ts';
import { findScroller, hasMoreBelow, watchContent } from './more-below.ts';
import './Panel.css';

/** Wood for things to choose and handle, parchment for people and words, arcane for what only the smith sees. */
export type PanelVariant = 'wood' | 'parch' | 'arcane';
export type PanelGlow = 'none' | 'arcane' | 'ember';

export interface PanelProps {
  variant?: PanelVariant;
  inset?: boolean;
  glow?: PanelGlow;
  title?: ReactNode;
  corners?: boolean;
  className?: string;
  style?: CSSProperties;
  children?: ReactNode;
}

export function Panel({
  variant = 'wood',
  inset,
  glow = 'none',
  title,
  corners = true,
  className,
  style,
  children,
}: PanelProps): ReactElement {
  const panel = useRef<HTMLElement>(null);
  const body = useRef<HTMLDivElement>(null);
  useEffect(() => {
    const content = body.current!;
    return watchContent(content, () => {
      const scroller = findScroller(content);
      if (scroller && hasMoreBelow(scroller)) panel.current?.setAttribute('data-more', '1');
      else panel.current?.removeAttribute('data-more');
    });
  }, []);

  return (
    <section
      ref={panel}
      style={style}
      className={classNames(
        'px-panel',
        `px-panel--${variant}`,
        inset && 'is-inset',
        glow !== 'none' && `glow-${glow}`,
        className,
      )}
    >
      {corners && (
        <>
          <i className="rivet rivet--tl" />
          <i className="rivet rivet--tr" />
          <i className="rivet rivet--bl" />
          <i className="rivet rivet--br" />
        </>
      )}
      {title && <h3 className="px-panel__title">{title}</h3>}
      <div ref={body} className="px-panel__body">
        {children}
      </div>
    </section>
  );
}
