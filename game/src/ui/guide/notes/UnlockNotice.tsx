import type { ReactElement } from 'react';
import { SCREEN_CATALOGUE, type ScreenId } from '../../../guide/screen-catalogue.ts';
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

/** Introduces a screen that has just opened. It leaves the focus alone: the player goes on walking and working. */
export function UnlockNotice({ id, rest, onOpen, onClose }: UnlockNoticeProps): ReactElement {
  const { name, role, detail, open } = SCREEN_CATALOGUE[id];
  useEscapeClose(onClose);
  return (
    <div
      role="dialog"
      aria-label="新しく使えるようになった"
      data-unlock={id}
      className="guide-card guide-card--news on-parch"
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
      <div className="guide-card__actions">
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
