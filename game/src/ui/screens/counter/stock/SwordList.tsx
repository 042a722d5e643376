/*
 * Lists the swords that can be sold to the current customer, with one held for that customer set
 * on top. The caller owns both the filter and the selection: StockFilters sends up a changed
 * filter, a row sends up its id, and the new props bring the new list. filterStock does the
 * narrowing and sorting, and this code then splits its result into the reserved sword and the
 * rest.
 */
import type { ReactElement } from 'react';
import type { SwordId } from '../../../../core/rules/ids.ts';
import { RawText } from '../../../../i18n/raw-text.ts';
import { translate } from '../../../../i18n/translate.ts';
import { ChipFilter } from '../../../kit/ChipFilter.tsx';
import { ChoiceList } from '../../../kit/ChoiceList.tsx';
import { EmptyHint } from '../../../kit/EmptyHint.tsx';
import { Panel } from '../../../kit/Panel.tsx';
import { SwordRow } from '../../../swords/SwordRow.tsx';
import {
  filterStock,
  isInTab,
  type PriceOrder,
  type StockFilter,
  type StockSword,
  type StockTab,
} from './sword-order.ts';

/**
 * The order of the keys is the order of the tabs, since keysOf reads them from here. The same
 * holds for ORDER_LABELS.
 */
const TAB_LABELS: Readonly<Record<StockTab, string>> = { all: 'すべて', display: '展示品', stock: '在庫' };
const ORDER_LABELS: Readonly<Record<PriceOrder, string>> = {
  stock: '在庫順',
  asc: '安い順',
  desc: '高い順',
};

/**
 * Object.keys is typed as plain strings; the cast restores the key type and holds as long as the
 * record has no extra keys.
 */
const keysOf = <Key extends string>(record: Readonly<Record<Key, string>>): Key[] =>
  Object.keys(record) as Key[];

export interface SwordListProps {
  stock: readonly StockSword[];
  filter: StockFilter;
  onFilter: (filter: StockFilter) => void;
  selected: SwordId | null;
  onSelect: (swordId: SwordId) => void;
  /** Held for this customer; 0 for none. */
  reservedSwordId: SwordId;
}

/** What the smith could sell to the customer. */
export function SwordList(props: SwordListProps): ReactElement {
  const { stock, filter, onFilter, selected, onSelect, reservedSwordId } = props;
  // An empty stock gets its own hint and no filters. A stock that the filter has emptied keeps
  // them, so the player can widen it again.
  if (stock.length === 0) {
    return (
      <Panel title="売る魔剣を選ぶ" className="counter-stock">
        <EmptyHint first>売れる魔剣がない。炉で打ち上げれば、素性の定まった剣が手に入る。</EmptyHint>
      </Panel>
    );
  }
  // Ids that filterStock is to keep whatever the filter says, so a change of category does not
  // hide the chosen or the reserved sword.
  const kept = selected === null ? [reservedSwordId] : [selected, reservedSwordId];
  const shown = filterStock(stock, filter, kept);
  // Searched for among the shown swords; with 0 for none it finds nothing, and the list goes
  // without headings.
  const reserved = shown.find(({ sword }) => sword.SwordID === reservedSwordId);
  // Compares by identity, which works because reserved comes from the same array. If it is
  // undefined, all swords stay.
  const others = shown.filter((one) => one !== reserved);
  // Builds the row for both groups. The reserved sword goes without the display tag, even when it
  // is on display.
  const row = (one: StockSword) => {
    const { SwordID } = one.sword;
    return (
      <SwordRow
        key={SwordID}
        sword={one.sword}
        saleFacts
        price={one.price}
        selected={SwordID === selected}
        onClick={() => onSelect(SwordID)}
        right={one !== reserved && one.isDisplayed && <span className="tag">展示品</span>}
      />
    );
  };
  return (
    <Panel title="売る魔剣を選ぶ" className="counter-stock">
      <StockFilters stock={stock} filter={filter} onFilter={onFilter} />
      <div data-detailed className="rows scroll">
        {shown.length === 0 && <EmptyHint>絞り込みに合う剣はない。</EmptyHint>}
        {reserved && (
          <>
            <h4 className="soft">この客の取り置き</h4>
            {row(reserved)}
            {others.length > 0 && <h4 className="soft">ほかの手元の魔剣</h4>}
          </>
        )}
        {others.map(row)}
      </div>
    </Panel>
  );
}

/**
 * Holds no state: each control passes on a copy of the whole filter with one field replaced, so
 * the other two choices survive.
 */
function StockFilters({
  stock,
  filter,
  onFilter,
}: Pick<SwordListProps, 'stock' | 'filter' | 'onFilter'>): ReactElement {
  const { tab, category, order } = filter;
  // Counts over the whole stock, so the numbers on the tabs do not change with the chosen
  // category. The tabs appear only when at least one sword is on display.
  const count = (id: StockTab) => stock.filter((one) => isInTab(one, id)).length;
  // The Set drops repeats and keeps the order of first appearance, so the categories follow the
  // stock and only those present are offered.
  const categories = ['', ...new Set(stock.map(({ sword }) => sword.Category))];
  return (
    <div
      className="counter-stock__filters"
      title="現在の提示価格で並べる。選択中と取り置きの剣は分類を変えても残る。"
    >
      {count('display') > 0 && (
        <ChipFilter
          label="売る魔剣を選ぶ"
          value={tab}
          onChange={(id) => onFilter({ ...filter, tab: id })}
          options={keysOf(TAB_LABELS).map((id) => ({
            id,
            label: (
              <>
                {TAB_LABELS[id]} <span className="num">{count(id)}</span>
              </>
            ),
          }))}
        />
      )}
      <ChoiceList
        label="武器分類"
        value={category}
        onChange={(id) => onFilter({ ...filter, category: id })}
        options={categories.map((id) => ({
          id,
          label: <RawText text={translate('武器分類：{category}', { category: id || '全て' })} />,
        }))}
      />
      <ChoiceList
        label="価格順"
        value={order}
        onChange={(id) => onFilter({ ...filter, order: id })}
        options={keysOf(ORDER_LABELS).map((id) => ({
          id,
          label: <RawText text={translate('価格順：{order}', { order: ORDER_LABELS[id] })} />,
        }))}
      />
    </div>
  );
}
