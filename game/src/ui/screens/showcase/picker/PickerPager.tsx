import { type KeyboardEvent, type ReactElement, useState } from 'react';
import { PixelButton } from '../../../kit/PixelButton.tsx';

export interface PickerPagerProps {
  /** From 0. */
  page: number;
  pageCount: number;
  onPage: (page: number) => void;
}

export function PickerPager({ page, pageCount, onPage }: PickerPagerProps): ReactElement {
  // What was typed on another page is outdated.
  const shown = `${page + 1}`;
  const place = `${page}/${pageCount}`;
  const [draft, setDraft] = useState<{ place: string; text: string } | null>(null);
  const text = draft?.place === place ? draft.text : shown;
  const forget = () => setDraft(null);

  const jump = () => {
    const wanted = Number(text);
    forget();
    const isPage = text.trim() !== '' && Number.isInteger(wanted) && wanted >= 1 && wanted <= pageCount;
    if (isPage && wanted !== page + 1) onPage(wanted - 1);
  };
  const restore = (event: KeyboardEvent) => {
    if (event.key !== 'Escape') return;
    event.stopPropagation();
    forget();
  };
  return (
    <nav aria-label="剣の候補のページ" className="exhibition-pager">
      <PixelButton variant="wood" size="sm" disabled={page === 0} onClick={() => onPage(page - 1)}>
        前へ
      </PixelButton>
      <form
        noValidate
        onSubmit={(event) => {
          event.preventDefault();
          jump();
        }}
      >
        <input
          type="number"
          inputMode="numeric"
          aria-label="表示ページ"
          min={1}
          max={pageCount}
          value={text}
          className="px-input num"
          onChange={(event) => setDraft({ place, text: event.target.value })}
          onBlur={jump}
          onKeyDown={restore}
        />
        <span className="num">/ {pageCount}</span>
        <PixelButton variant="ghost" size="sm" onClick={jump}>
          ページへ移動
        </PixelButton>
      </form>
      <PixelButton
        variant="wood"
        size="sm"
        disabled={page === pageCount - 1}
        onClick={() => onPage(page + 1)}
      >
        次へ
      </PixelButton>
    </nav>
  );
}
