import type { KeyboardEvent, ReactElement } from 'react';
import { ChoiceList } from '../../../kit/ChoiceList.tsx';
import { Fold } from '../Fold.tsx';
import {
  PICKER_RARITY_NAMES,
  PICKER_RARITY_ORDER,
  type PickerCandidate,
  type PickerFilter,
} from './picker-filter.ts';

const ALL = { id: '', label: 'すべて' } as const;
const ORDERS = [
  { id: 'newest', label: '新しい順' },
  { id: 'quality', label: '品質が高い順' },
  { id: 'price', label: '値札が高い順' },
  { id: 'name', label: '名前順' },
] as const;
const LOCATIONS = [
  ALL,
  { id: 'stored', label: 'まだ飾っていない剣' },
  { id: 'displayed', label: '展示中' },
] as const;

const rarityChoices = (candidates: readonly PickerCandidate[]) =>
  [...new Set(candidates.map(({ rarity }) => rarity))]
    .sort((a, b) => PICKER_RARITY_ORDER.indexOf(a) - PICKER_RARITY_ORDER.indexOf(b))
    .map((id) => ({ id, label: PICKER_RARITY_NAMES[id] ?? id }));

const categoryChoices = (candidates: readonly PickerCandidate[]) =>
  [...new Set(candidates.map(({ sword }) => sword.Category))].map((id) => ({ id, label: id }));

export interface PickerToolsProps {
  candidates: readonly PickerCandidate[];
  filter: PickerFilter;
  onChange: (change: Partial<PickerFilter>) => void;
}

export function PickerTools({ candidates, filter, onChange }: PickerToolsProps): ReactElement {
  const { query, category, rarity, location, order } = filter;
  // Escape first ends what is being typed; only then does it close the sheet.
  const clear = (event: KeyboardEvent) => {
    const { isComposing } = event.nativeEvent;
    if (event.key !== 'Escape' || (!query && !isComposing)) return;
    event.stopPropagation();
    if (!isComposing) onChange({ query: '' });
  };
  return (
    <div className="exhibition-picker__tools">
      <input
        type="search"
        aria-label="名前・銘・番号で探す"
        placeholder="名前・銘・番号で探す"
        value={query}
        className="px-input"
        onChange={(event) => onChange({ query: event.target.value })}
        onKeyDown={clear}
      />
      <ChoiceList label="並び順" value={order} options={ORDERS} onChange={(id) => onChange({ order: id })} />
      <Fold heading={`種類・格・展示状態で絞る${category || rarity || location ? ' ●' : ''}`}>
        <div className="exhibition-picker__filters">
          <span className="soft">種別</span>
          <span className="soft">レア度</span>
          <span className="soft">展示状態</span>
          <ChoiceList
            label="種別"
            value={category}
            options={[ALL, ...categoryChoices(candidates)]}
            onChange={(id) => onChange({ category: id })}
          />
          <ChoiceList
            label="レア度"
            value={rarity}
            options={[ALL, ...rarityChoices(candidates)]}
            onChange={(id) => onChange({ rarity: id })}
          />
          <ChoiceList
            label="展示状態"
            value={location}
            options={LOCATIONS}
            onChange={(id) => onChange({ location: id })}
          />
        </div>
      </Fold>
    </div>
  );
}
