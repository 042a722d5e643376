import { type ReactElement, useLayoutEffect, useRef, useState } from 'react';
import { useGameView } from '../../../../app/use-game.ts';
import type { SwordId } from '../../../../core/rules/ids.ts';
import { RawText } from '../../../../i18n/raw-text.ts';
import { translate } from '../../../../i18n/translate.ts';
import { EmptyHint } from '../../../kit/EmptyHint.tsx';
import { PixelButton } from '../../../kit/PixelButton.tsx';
import { CandidateCard } from './CandidateCard.tsx';
import { PickerPager } from './PickerPager.tsx';
import { PickerTools } from './PickerTools.tsx';
import {
  findCandidates,
  isFiltering,
  PICKER_DEFAULT_FILTER,
  type PickerFilter,
  pageWith,
  readCandidates,
} from './picker-filter.ts';
import { DEFAULT_GRID, pickerGrid } from './picker-grid.ts';
import './picker.css';

/** A shorter list is seen at a glance. */
const LONGEST_WITHOUT_TOOLS = 8;

export interface ExhibitionSwordPickerProps {
  /** 0: none. */
  selected: SwordId;
  onSelect: (id: SwordId) => void;
  state: PickerFilter;
  onChange: (filter: PickerFilter) => void;
  /** The place holds a sword already. */
  replacing: boolean;
  /** The sword in the place; 0: none. */
  currentId: SwordId;
}

/** Finds one of the swords that may stand in the shop, page by page. */
export function ExhibitionSwordPicker(props: ExhibitionSwordPickerProps): ReactElement {
  const { selected, onSelect, state, onChange, replacing, currentId } = props;
  const candidates = useGameView(readCandidates);
  const found = findCandidates(candidates, state);
  const { box, grid } = useGrid();
  const pageSize = grid.columns * grid.rows;
  const pageCount = Math.max(1, Math.ceil(found.length / pageSize));
  const page = Math.min(state.page, pageCount - 1);
  const shown = found.slice(page * pageSize, (page + 1) * pageSize);
  const first = shown.find(({ sword }) => sword.SwordID === selected) ?? shown[0];
  const isAway =
    selected !== currentId &&
    candidates.some(({ sword }) => sword.SwordID === selected) &&
    !shown.some(({ sword }) => sword.SwordID === selected);

  const { query, category, rarity, location, order } = state;
  // biome-ignore lint/correctness/useExhaustiveDependencies: other swords are read from the top
  useLayoutEffect(() => {
    box.current?.scrollTo({ top: 0 });
  }, [query, category, rarity, location, order, page]);

  return (
    <section aria-label="展示する剣を探す" className="exhibition-picker">
      <header className="exhibition-picker__head">
        <h3>{replacing ? '入れ替える剣を選ぶ' : '飾る剣を選ぶ'}</h3>
        {isFiltering(state) && (
          <PixelButton
            variant="ghost"
            size="sm"
            onClick={() => onChange({ ...PICKER_DEFAULT_FILTER, order: state.order })}
          >
            絞り込みを解除
          </PixelButton>
        )}
        {isAway && (
          <PixelButton
            variant="ghost"
            size="sm"
            onClick={() => onChange(pageWith(candidates, selected, pageSize))}
          >
            #{selected} {'選択中の剣を表示'}
          </PixelButton>
        )}
      </header>
      {(candidates.length > LONGEST_WITHOUT_TOOLS || isFiltering(state)) && (
        <PickerTools
          candidates={candidates}
          filter={state}
          onChange={(change) => onChange({ ...state, ...change, page: 0 })}
        />
      )}
      <div ref={box} className="exhibition-candidates" style={{ ['--columns' as string]: grid.columns }}>
        {shown.map((candidate) => (
          <CandidateCard
            key={candidate.sword.SwordID}
            candidate={candidate}
            selected={candidate.sword.SwordID === selected}
            isFirst={candidate === first}
            onSelect={onSelect}
          />
        ))}
        {found.length === 0 && (
          <EmptyHint first>
            {candidates.length === 0
              ? '展示できる剣がない。炉で一振り打とう。'
              : '条件に合う剣がない。検索や絞り込みを変えよう。'}
          </EmptyHint>
        )}
      </div>
      <div className="exhibition-picker__foot">
        <span role="status" className="soft">
          <RawText
            text={translate('候補 {count} / {total} 振り', { count: found.length, total: candidates.length })}
          />
        </span>
        {pageCount > 1 && (
          <PickerPager
            page={page}
            pageCount={pageCount}
            onPage={(next) => onChange({ ...state, page: next })}
          />
        )}
      </div>
    </section>
  );
}

/** As many cells as the box has room for. */
function useGrid() {
  const box = useRef<HTMLDivElement>(null);
  const [grid, setGrid] = useState(DEFAULT_GRID);
  useLayoutEffect(() => {
    const measured = box.current!;
    const measure = () => {
      const next = pickerGrid(measured.clientWidth, measured.clientHeight);
      setGrid((old) => (old.columns === next.columns && old.rows === next.rows ? old : next));
    };
    measure();
    const sizes = new ResizeObserver(measure);
    sizes.observe(measured);
    return () => sizes.disconnect();
  }, []);
  return { box, grid };
}
