/*
 * Draws the frame shared by the windows: a heading with its buttons, optional tabs, the content
 * and a footer, all inside a `Layer` that receives the close handlers. One ref to the content
 * serves two ends: it tells whether more lies below, and it lets a change of tab scroll back to
 * the top. Whether the help is open is kept by `useScreenHelp`, while the parts that draw it come
 * from the guide's context.
 */
import { type MouseEvent, type ReactElement, type ReactNode, useContext, useId, useRef } from 'react';
import { audio } from '../../audio/bus.ts';
import type { HelpId } from '../../guide/screen-catalogue.ts';
import { classNames } from '../kit/class-names.ts';
import { Layer } from '../kit/Layer.tsx';
import type { PanelVariant } from '../kit/Panel.tsx';
import { PixelButton } from '../kit/PixelButton.tsx';
import { TAB_SELECTOR } from '../markers.ts';
import { useHasMoreBelow } from './use-has-more-below.ts';
import { useScreenHelp } from './use-screen-help.ts';
import { WindowGuideContext } from './window-guide.ts';
import './OverlayWindow.css';

export interface OverlayWindowProps {
  title: ReactNode;
  subtitle?: ReactNode;
  /**
   * The close button calls this even with `noScrimClose`; that flag only withholds it from the
   * layer.
   */
  onClose: () => void;
  closeLabel?: string;
  variant?: PanelVariant;
  wide?: boolean;
  narrow?: boolean;
  /** Keeps the full height, as windows with tabs do. */
  fill?: boolean;
  /** Only the close button closes the window, and Escape reaches nothing beneath. */
  noScrimClose?: boolean;
  /**
   * Giving tabs also sets the `has-tabs` class, just as `fill` does.
   */
  tabs?: ReactNode;
  footer?: ReactNode;
  /** The screen that the guide can explain here. */
  help?: HelpId;
  className?: string;
  children?: ReactNode;
}

export function OverlayWindow({
  title,
  subtitle,
  onClose,
  closeLabel = '✕ 閉じる',
  variant = 'wood',
  wide,
  narrow,
  fill,
  noScrimClose,
  tabs,
  footer,
  help,
  className,
  children,
}: OverlayWindowProps): ReactElement {
  const content = useRef<HTMLDivElement>(null);
  const hasMore = useHasMoreBelow(content);
  const screenHelp = useScreenHelp(help);
  // Null where no guide has been provided; then neither the tour nor the help is drawn.
  const guide = useContext(WindowGuideContext);
  // Joins the layer to its heading for screen readers. The id differs for each window, so windows
  // open together do not take each other's title.
  const titleId = useId();
  /** Caught on the way down, so that the sound comes before whatever the new tab plays. */
  const turnPage = (event: MouseEvent) => {
    // The click may land on something inside a tab, so the tab is looked for upwards from there. A
    // click between the tabs finds none.
    const tab = (event.target as Element).closest(TAB_SELECTOR);
    if (!tab || tab.matches(':disabled')) return;
    audio.se('se_ui_tab');
    // The same content element stays while its children change, so it would keep the scroll
    // position of the tab before. It is rendered whenever the tabs are, which is why the ref can
    // be used without a check.
    content.current!.scrollTop = 0;
  };

  // The heading, tabs and footer stand outside the content element, so they stay in place when it
  // scrolls. The ref has to remain on that inner element.
  return (
    <Layer
      marker="overlay-scrim"
      aria-labelledby={titleId}
      onClose={noScrimClose ? undefined : onClose}
      onPressBeside={noScrimClose ? undefined : onClose}
    >
      <div className={classNames('overlay', wide && 'is-wide', narrow && 'is-narrow', className)}>
        <section
          className={classNames(
            'px-panel',
            `px-panel--${variant}`,
            'overlay__panel',
            Boolean(tabs || fill) && 'has-tabs',
          )}
        >
          <div className="px-panel__body">
            <header className="overlay__head on-wood">
              <h2 id={titleId} className="overlay__title">
                {title}
              </h2>
              {subtitle && <p className="overlay__subtitle">{subtitle}</p>}
              <div className="overlay__actions">
                {help && (
                  <PixelButton
                    act="help"
                    size="sm"
                    title="この画面の見方"
                    aria-expanded={screenHelp.open}
                    className={screenHelp.open ? 'is-open' : undefined}
                    onClick={screenHelp.toggle}
                  >
                    ？ 見方
                  </PixelButton>
                )}
                <PixelButton act="leave" size="sm" onClick={onClose}>
                  {closeLabel}
                </PixelButton>
              </div>
            </header>
            {help && guide && <guide.Tour id={`screen.${help}`} />}
            {help && guide && screenHelp.open && <guide.Help id={help} onClose={screenHelp.toggle} />}
            {tabs && (
              <div className="overlay__tabs" onClickCapture={turnPage}>
                {tabs}
              </div>
            )}
            <div ref={content} className="overlay__content">
              {children}
            </div>
            {hasMore && <div className="overlay__more" aria-hidden="true" />}
            {footer && <footer className="overlay__footer on-wood">{footer}</footer>}
          </div>
        </section>
      </div>
    </Layer>
  );
}
