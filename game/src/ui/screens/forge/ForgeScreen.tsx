/*
 * Holds the forge window together: it keeps the open tab and the choices that must outlast a
 * change of tab, and draws the bench that belongs to the tab. Benches report back through
 * callbacks, which lets one tab send the player to another, for instance from a recipe to the free
 * combination with its materials filled in. Finishing a job with a magic stone is also handled
 * here, since its result can lead out of the running tab. The footer and the tab labels read their
 * figures from the game themselves.
 */
import { type ReactElement, type ReactNode, useContext, useState } from 'react';
import { logMoment } from '../../../app/moment.ts';
import { useGame } from '../../../app/use-game.ts';
import { audio } from '../../../audio/bus.ts';
import type { SwordId } from '../../../core/rules/ids.ts';
import type { MaterialNeed } from '../../../core/workshop/forging/combination-leads.ts';
import { isFeatureOpen } from '../../../guide/features.ts';
import { FORGE_MODE_ICONS } from '../../assets/index.ts';
import { PixelImage } from '../../kit/PixelImage.tsx';
import { Tabs } from '../../kit/Tabs.tsx';
import { OverlayWindow } from '../../window/OverlayWindow.tsx';
import { WindowGuideContext } from '../../window/window-guide.ts';
import { CombinationWorkbench } from './combination/CombinationWorkbench.tsx';
import { ForgeFooter } from './ForgeFooter.tsx';
import {
  FORGE_TAB_NOTES,
  FORGE_TABS,
  type ForgeTab,
  firstForgeTab,
  isFirstSword,
  isTabOffered,
  isTabWorthShowing,
} from './forge-tabs.ts';
import { JobsBench } from './jobs/JobsBench.tsx';
import { MagicStonePouch } from './jobs/MagicStonePouch.tsx';
import { toastMaterialInsights } from './material-insights.ts';
import { firstRecipeChoice, RecipeBench } from './recipes/RecipeBench.tsx';
import { ReforgeBench } from './reforge/ReforgeBench.tsx';
import { StockBench } from './stock/StockBench.tsx';
import './ForgeScreen.css';

export interface ForgeScreenProps {
  onClose: () => void;
  onAppraise?: (swordId: SwordId) => void;
  /** Shows a sword that was finished at once. Without it the sword appears among those at hand. */
  onBirth?: (swordId: SwordId) => void;
  /** The tab to open on. */
  initialMode?: string;
}

export function ForgeScreen({ onClose, onAppraise, onBirth, initialMode }: ForgeScreenProps): ReactElement {
  const { game, refresh, pushToast } = useGame();
  const { craft } = game;
  // The initial tab is worked out on the first render only; a later change of initialMode does not
  // move an open window.
  const [tab, setTab] = useState<ForgeTab>(() => firstForgeTab(game, initialMode));
  // Kept here and not in the bench, because only the bench of the active tab is mounted and its
  // own state is lost when the tab changes.
  const [recipeChoice, setRecipeChoice] = useState(() => firstRecipeChoice(game));
  const [preset, setPreset] = useState<readonly MaterialNeed[]>([]);
  const [stockChoice, setStockChoice] = useState<SwordId>();
  const [offeredJob, setOfferedJob] = useState<number | null>(null);

  // A change of tab drops the offered job and the preset materials, so neither turns up again on a
  // later visit. The recipe and stock choices stay.
  const show = (next: ForgeTab) => {
    setTab(next);
    setOfferedJob(null);
    setPreset([]);
  };
  const showRunning = () => show('running');
  // The order matters: show empties the preset, so the materials must be set after it. The other
  // way round the workbench would open empty.
  const combine = (materials: readonly MaterialNeed[]) => {
    show('free');
    setPreset(materials);
  };

  // Finishes a job at once and then leads to the new sword. On failure the last error of the craft
  // is shown, and the refresh lets the screen follow the game even then; the offer stays open.
  const finishWithMagicStone = (jobId: number) => {
    const finished = game.finishForgeWithMagicStone(jobId);
    if (!finished) {
      pushToast(craft.getLastError(), 'bad');
      refresh();
      return;
    }
    setOfferedJob(null);
    audio.se('se_magic_stone_use');
    logMoment(game, 'forge:magic-stone');
    pushToast('魔石の力で、一振りを打ち上げた。', 'magic');
    toastMaterialInsights(craft, pushToast);
    refresh();
    // With onBirth the caller takes over the showing of the sword. Otherwise the sword is chosen
    // first and the stock tab opened; show leaves that choice alone.
    if (onBirth) onBirth(finished.swordId);
    else {
      setStockChoice(finished.swordId);
      show('stock');
    }
  };

  const guide = useContext(WindowGuideContext);
  // The link to the running jobs is left out when there are none or when their tab is already
  // open.
  const hasJobs = craft.getActiveForgeCount() > 0;
  // While the feature is closed this is false, which React draws as nothing and a check such as
  // `actions || pouch` treats as absent.
  const pouch = isFeatureOpen(game, 'magicStone') && (
    <MagicStonePouch onShowRunning={hasJobs && tab !== 'running' ? showRunning : undefined} />
  );
  // Functions rather than elements, so that just the bench of the open tab is built. The record
  // type demands a bench for each tab.
  const benches: Readonly<Record<ForgeTab, () => ReactElement>> = {
    recipe: () => (
      <RecipeBench
        choice={recipeChoice}
        onChange={setRecipeChoice}
        onCombine={combine}
        onShowRunning={showRunning}
        onClose={onClose}
        pouch={pouch}
      />
    ),
    free: () => (
      <CombinationWorkbench
        preset={preset}
        onForged={() => {
          // Asked after the forging has begun: if no further job can start, the player is taken to
          // the running ones, otherwise the workbench stays open for another.
          if (!craft.canStartForging()) showRunning();
        }}
        onShowRunning={showRunning}
        pouch={pouch}
      />
    ),
    reforge: () => <ReforgeBench pouch={pouch} />,
    stock: () => (
      <StockBench chosen={stockChoice} onChoose={setStockChoice} onAppraise={onAppraise} pouch={pouch} />
    ),
    running: () => (
      <JobsBench
        offered={offeredJob}
        onOffer={setOfferedJob}
        onFinish={finishWithMagicStone}
        onAppraise={onAppraise}
        pouch={pouch}
      />
    ),
  };

  return (
    <OverlayWindow
      wide
      title="炉"
      subtitle={
        isFirstSword(game) ? undefined : '魔剣を打つ — 鍛冶は幾月もかけて進む。打ち上がった剣もここにある'
      }
      help="forge"
      className="forge-window"
      onClose={onClose}
      footer={<ForgeFooter />}
      tabs={
        <Tabs
          active={tab}
          onChange={show}
          tabs={FORGE_TABS.filter((id) => isTabOffered(game, id)).map((id) => ({
            id,
            label: <ForgeTabLabel tab={id} />,
            title: FORGE_TAB_NOTES[id],
          }))}
        />
      }
    >
      {benches[tab]()}
      {guide && isTabWorthShowing(game, tab) && <guide.Tour id={`forge.${tab}`} />}
    </OverlayWindow>
  );
}

function ForgeTabLabel({ tab }: { tab: ForgeTab }): ReactNode {
  const { craft } = useGame().game;
  const stock = craft.craftingSystem.getSwordsInStock();
  switch (tab) {
    case 'recipe':
      return (
        <>
          <PixelImage src={FORGE_MODE_ICONS.recipe} size={16} />
          <span>レシピから打つ</span>
        </>
      );
    case 'free':
      return (
        <>
          <PixelImage src={FORGE_MODE_ICONS.free} size={16} />
          <span>配合して掘り当てる</span>
        </>
      );
    case 'reforge': {
      // Unlike the stock count, this one disappears at zero.
      const targets = craft.getReforgeTargets().length;
      return (
        <>
          <span>打ち直す</span>
          {targets > 0 && <span className="tab__count">{targets}</span>}
        </>
      );
    }
    case 'stock':
      return (
        <>
          <span>手元の魔剣</span>
          <span className="tab__count">{stock.length}</span>
        </>
      );
    // Finished swords that still await appraisal are counted with the active jobs: 2 jobs and 1
    // such sword show 3. The same sword is also part of the count on the stock tab.
    case 'running':
      return (
        <>
          <span>炉の中</span>
          <span className="tab__count">
            {craft.getActiveForgeCount() + stock.filter((sword) => !sword.Appraised).length}
          </span>
        </>
      );
  }
}
