import { type ReactElement, useContext, useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { isExhibitionTagsOn, subscribeUiPrefs } from '../../../app/preferences/interface-preferences.ts';
import { useGame, useGameView } from '../../../app/use-game.ts';
import type { CustomerId } from '../../../core/rules/ids.ts';
import { Layer } from '../../kit/Layer.tsx';
import { STAGE } from '../../stage/stage.ts';
import { WindowGuideContext } from '../../window/window-guide.ts';
import { PICKER_DEFAULT_FILTER } from './picker/picker-filter.ts';
import { RoomFooter, RoomHeader } from './RoomBars.tsx';
import { readExhibits } from './room/exhibits.ts';
import { EXHIBITION_PLACES, type ExhibitionView } from './room/places.ts';
import { RoomStage } from './room/RoomStage.tsx';
import { EffectSheet } from './sheets/EffectSheet.tsx';
import { ExhibitionSheet } from './sheets/ExhibitionSheet.tsx';
import { PlacementSheet } from './sheets/PlacementSheet.tsx';
import { PriceTagPanel } from './sheets/PriceTagPanel.tsx';
import { useArrangement } from './use-arrangement.ts';
import './ShopExhibition.css';

type SheetMode = 'placement' | 'pricing' | 'effect';

/** Whose reaction is shown: that of the visitor at the counter, until the smith asks for another. */
function useReactionCustomer(): [CustomerId, (id: CustomerId) => void] {
  const { game } = useGame();
  const visitor = game.getCounterCustomerId() ?? 0;
  const [choice, setChoice] = useState({ visitor, customerId: visitor });
  const customerId = choice.visitor === visitor ? choice.customerId : visitor;
  return [customerId, (id) => setChoice({ visitor, customerId: id })];
}

/** The display room: which swords stand in the shop, how they hang, and at what price. */
export function ShopExhibition({ onClose }: { onClose: () => void }): ReactElement {
  const { game } = useGame();
  const [exhibitionView, setView] = useState<ExhibitionView>('wall');
  const [sheetMode, setSheetMode] = useState<SheetMode | null>(null);
  const [pickerFilter, setPickerFilter] = useState(PICKER_DEFAULT_FILTER);
  const [customerId, setCustomerId] = useReactionCustomer();
  const tagsShown = useSyncExternalStore(subscribeUiPrefs, isExhibitionTagsOn, isExhibitionTagsOn);
  const arrangement = useArrangement();
  const { draft, place, currentSword } = arrangement;
  const trial = sheetMode === 'placement' ? draft : null;

  const exhibits = useGameView((session) => readExhibits(session, trial), [trial]);
  const usable = useGameView(({ craft }) => craft.getUsableDisplaySlots());
  const currentEffect = useGameView(
    (session) => session.getShopExhibition(customerId || undefined),
    [customerId],
  );
  const trialEffect = useGameView(
    (session) =>
      trial?.swordId ? session.getShopExhibition(customerId || undefined, undefined, trial) : currentEffect,
    [customerId, trial, currentEffect],
  );
  const nameOf = (id: CustomerId) => (id ? game.customer.getCustomerName(id) : '');

  /** What the open sheet leaves free. */
  const [frame, setFrame] = useState<HTMLElement | null>(null);
  const isCovered = sheetMode !== null;
  const sheetOpener = useRef<Element | null>(null);
  const openSheet = (mode: SheetMode) => {
    if (!sheetMode) sheetOpener.current = document.activeElement;
    setSheetMode(mode);
  };
  const openPlacement = (placeId: number) => {
    const chosen = EXHIBITION_PLACES.find(({ id }) => id === placeId);
    if (!chosen || placeId > usable) return;
    setView(chosen.view);
    arrangement.begin(chosen);
    openSheet('placement');
  };
  const stepBack = () => setSheetMode(sheetMode === 'pricing' ? 'placement' : null);

  useEffect(() => {
    if (!sheetMode && sheetOpener.current instanceof HTMLElement)
      sheetOpener.current.focus({ preventScroll: true });
  }, [sheetMode]);

  const guide = useContext(WindowGuideContext);
  const tour = sheetMode ?? 'room';
  const sheetFrame = { onBack: stepBack, viewRef: setFrame, isLeft: place.x > STAGE.width / 2 };

  return (
    <Layer marker="exhibition-world" aria-label="店内の展示" onClose={sheetMode ? stepBack : onClose}>
      <RoomStage
        view={exhibitionView}
        exhibits={exhibits}
        selectedId={sheetMode === 'placement' || sheetMode === 'pricing' ? place.id : null}
        hasTags={tagsShown}
        isCovered={isCovered}
        frame={frame}
        onOpen={openPlacement}
      />
      <RoomHeader
        score={currentEffect.score}
        isCovered={isCovered}
        isEffectOpen={sheetMode === 'effect'}
        onEffect={() => openSheet('effect')}
        onClose={onClose}
      />
      <RoomFooter
        view={exhibitionView}
        onView={(next) => {
          setView(next);
          arrangement.clearStatus();
        }}
        usable={usable}
        onPlace={openPlacement}
        hasTags={tagsShown}
        isCovered={isCovered}
      />
      {sheetMode && (
        <button
          type="button"
          tabIndex={-1}
          aria-label={sheetMode === 'pricing' ? '配置に戻る' : '展示に戻る'}
          className="exhibition-backdrop"
          onClick={stepBack}
        />
      )}
      {sheetMode === 'placement' && (
        <PlacementSheet
          {...sheetFrame}
          arrangement={arrangement}
          effect={currentEffect}
          trial={trialEffect}
          customerName={nameOf(customerId)}
          filter={pickerFilter}
          onFilter={setPickerFilter}
          onPricing={() => openSheet('pricing')}
        />
      )}
      {sheetMode === 'pricing' && (
        <ExhibitionSheet {...sheetFrame} title="展示品の値札" backLabel="配置に戻る" className="is-pricing">
          <PriceTagPanel swordId={currentSword?.SwordID ?? 0} />
        </ExhibitionSheet>
      )}
      {sheetMode === 'effect' && (
        <EffectSheet
          onBack={stepBack}
          viewRef={setFrame}
          effect={currentEffect}
          visitor={game.getCounterCustomerId()}
          customerId={customerId}
          onCustomer={setCustomerId}
        />
      )}
      {guide && tour !== 'effect' && <guide.Tour key={tour} id={`showcase.${tour}`} />}
    </Layer>
  );
}
