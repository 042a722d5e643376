/*
 * Shows the archive window with its six tabs and mounts the body of the active one. The panel
 * reads the recipe rate, materials, legends and number of discoveries from the game once for the
 * tab labels, and hands the first three on to the tabs that list them. The other tabs fetch their
 * own data. Appraising and closing are left to the caller.
 */
import { type ReactElement, useState } from 'react';
import { useGameView } from '../../../app/use-game.ts';
import type { SwordId } from '../../../core/rules/ids.ts';
import { getLocale } from '../../../i18n/locale.ts';
import { RawText } from '../../../i18n/raw-text.ts';
import { translate } from '../../../i18n/translate.ts';
import { Tabs } from '../../kit/Tabs.tsx';
import { OverlayWindow } from '../../window/OverlayWindow.tsx';
import { CodexTab } from './CodexTab.tsx';
import { DiscoveredTab } from './DiscoveredTab.tsx';
import { CollectionTab, LegendsTab, OwnedTab } from './HoldingsTabs.tsx';
import { MaterialsTab } from './MaterialsTab.tsx';
import './ArchivePanel.css';

/**
 * The tab type is derived from this list, and the initial tab is looked up in it. A new tab needs
 * an id here, an entry in the labels and a branch in the body.
 */
const TAB_IDS = ['codex', 'materials', 'discovered', 'owned', 'collection', 'legends'] as const;
type ArchiveTab = (typeof TAB_IDS)[number];

/**
 * A count of zero leaves the brackets out: 3 gives 発見(3), 0 gives just 発見.
 */
const withCount = (label: string, count: number): string => (count > 0 ? `${label}(${count})` : label);

/** Other languages have a word of their own for several legendary swords. */
const LegendsLabel = ({ count }: { count: number }) =>
  getLocale() === 'ja' ? (
    <>{withCount('伝説', count)}</>
  ) : (
    <RawText text={`${translate('collection.legends')}${count > 0 ? ` (${count})` : ''}`} />
  );

export interface ArchivePanelProps {
  onClose: () => void;
  onAppraise: (swordId: SwordId) => void;
  /** An unknown one opens the codex. */
  initialTab?: string;
}

/** The shelf of the storehouse: what the smith knows, and the swords that are here. */
export function ArchivePanel({ onClose, onAppraise, initialTab }: ArchivePanelProps): ReactElement {
  // The initial tab is read on the first render only; a later change of the prop does not move an
  // open panel to another tab.
  const [tab, setTab] = useState<ArchiveTab>(() => TAB_IDS.find((id) => id === initialTab) ?? 'codex');
  // Kept here and not in the codex tab, which is unmounted when another tab opens and would forget
  // the choice.
  const [onlyCrafted, setOnlyCrafted] = useState(false);
  const { recipes, materials, legends, discoveries } = useGameView(({ craft }) => ({
    recipes: craft.getRecipeCompletionRate(),
    materials: craft.getMaterialCodex(),
    legends: craft.getLegendarySwords(),
    discoveries: craft.getDiscoveredRecipes().length,
  }));
  // Unknown materials stay in the total, so 3 known out of 10 reads 3/10.
  const known = materials.filter((material) => material.known).length;
  // The literal ids kept by the const assertion let the compiler check each of them against
  // ArchiveTab.
  const tabs = [
    { id: 'codex', label: `魔剣図鑑（${recipes.crafted}/${recipes.total}）` },
    { id: 'materials', label: `素材図鑑（${known}/${materials.length}）` },
    { id: 'discovered', label: withCount('発見', discoveries) },
    { id: 'owned', label: '所有魔剣' },
    { id: 'collection', label: 'コレクション' },
    { id: 'legends', label: <LegendsLabel count={legends.length} /> },
  ] as const;
  return (
    <OverlayWindow
      wide
      title="図鑑・所蔵品"
      subtitle="蔵の書棚 — 素材の知識、覚えた製法、所有する剣"
      help="archive"
      tabs={<Tabs<ArchiveTab> tabs={tabs} active={tab} onChange={setTab} />}
      onClose={onClose}
    >
      {tab === 'codex' && (
        <CodexTab completion={recipes} onlyCrafted={onlyCrafted} onOnlyCrafted={setOnlyCrafted} />
      )}
      {tab === 'materials' && <MaterialsTab entries={materials} />}
      {tab === 'discovered' && <DiscoveredTab />}
      {tab === 'owned' && <OwnedTab onAppraise={onAppraise} />}
      {tab === 'collection' && <CollectionTab />}
      {tab === 'legends' && <LegendsTab swords={legends} />}
    </OverlayWindow>
  );
}
