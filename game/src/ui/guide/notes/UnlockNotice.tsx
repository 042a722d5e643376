import { type ReactElement, useEffect, useRef } from 'react';
import { SCREEN_CATALOGUE, type ScreenId } from '../../../guide/screen-catalogue.ts';
import { noteFocusArrival } from '../../input/press-guard.ts';
import { useEscapeClose } from '../../kit/escape-stack.ts';
import { PixelButton } from '../../kit/PixelButton.tsx';
import '../guide-card.css';

export interface UnlockNoticeProps {
  id: ScreenId;
  /** How many more wait. */
  rest: number;
  onOpen: () => void;
  onClose: () => void;
}

/** It takes the focus once for each screen, and not again when it comes back from behind a window. */
let introduced: ScreenId | null = null;

/** Introduces a screen that has just opened. */
export function UnlockNotice({ id, rest, onOpen, onClose }: UnlockNoticeProps): ReactElement {
  const { name, role, detail, open } = SCREEN_CATALOGUE[id];
  const actions = useRef<HTMLDivElement>(null);
  useEscapeClose(onClose);
  useEffect(() => {
    if (introduced === id) return;
    introduced = id;
    const button = actions.current!.querySelector('button')!;
    button.focus({ preventScroll: true });
    noteFocusArrival(button);
  }, [id]);
  return (
    <div
      role="dialog"
      aria-label="新しく使えるようになった"
      data-unlock={id}
      className="guide-card guide-card--high on-parch"
    >
      <header className="guide-card__head">
        <span>
          {'★ '}
          新しく使えるようになった
        </span>
        {rest > 0 && <span className="soft">{`ほか ${rest} 件`}</span>}
      </header>
      <h3>{name}</h3>
      <p>{role}</p>
      <p className="soft">{detail}</p>
      <div ref={actions} className="guide-card__actions">
        <PixelButton variant="gold" size="sm" onClick={onOpen}>
          {open}
        </PixelButton>
        <PixelButton variant="wood" size="sm" onClick={onClose}>
          {rest > 0 ? '次へ' : '閉じる'}
        </PixelButton>
      </div>
    </div>
  );
}
