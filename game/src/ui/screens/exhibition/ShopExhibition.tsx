/*
 * Runs the display room as a modal dialog: a stage with the places of one view, and over it at
 * most one sheet for placing, pricing or studying the effect. Choosing a place starts a draft in
 * the arrangement; while the placement sheet is open, that draft feeds both the picture and the
 * trial effect. The open sheet also governs the camera, what Escape does, which parts are inert
 * and which guide tour is shown. Closing the last sheet returns the focus to where it was.
 */
import { type ReactElement, useContext, useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { isExhibitionTagsOn, subscribeUiPrefs } from '../../../app/preferences/interface-preferences.ts';
import { useGame, useGameView } from '../../../app/use-game.ts';
import type { CustomerId } from '../../../core/rules/ids.ts';
import { useEscapeClose } from '../../kit/escape-stack.ts';
import { useLayerFocus } from '../../kit/layer-focus.ts';
import { useCamera } from '../../stage/camera.ts';
import { STAGE } from '../../stage/stage.ts';
import { WindowGuideContext } from '../../window/window-guide.ts';
import { PICKER_DEFAULT_FILTER } from './picker/picker-filter.ts';
import { RoomFooter, RoomHeader } from './RoomBars.tsx';
import { ExhibitionPicture } from './room/ExhibitionPicture.tsx';
import { readExhibits } from './room/exhibits.ts';
import { PlaceButton } from './room/PlaceButton.tsx';
import { PriceTag } from './room/PriceTag.tsx';
import { EXHIBITION_PLACES, type ExhibitionView, mountKind, placeHeight } from './room/places.ts';
import { EffectSheet } from './sheets/EffectSheet.tsx';
import { ExhibitionSheet } from './sheets/ExhibitionSheet.tsx';
import { PlacementSheet } from './sheets/PlacementSheet.tsx';
import { PriceTagPanel } from './sheets/PriceTagPanel.tsx';
import { trapTabFocus } from './trap-focus.ts';
import { useArrangement } from './use-arrangement.ts';
import './ShopExhibition.css';

/**
 * Pricing is reached from placement and steps back to it; the other two step back to the room.
 */
type SheetMode = 'placement' | 'pricing' | 'effect';

/** All places with their swords lie in it, in units of the stage; the bars hide what is above and below. */
const CORE = { width: 272, height: 146 };
/**
 * The camera rests here whenever no single place is being worked on.
 */
const MIDDLE = { x: STAGE.width / 2, y: STAGE.height / 2 };

/** Whose reaction is shown: that of the visitor at the counter, until the smith asks for another. */
function useReactionCustomer(): [CustomerId, (id: CustomerId) => void] {
  const { game } = useGame();
  // 0 stands for nobody at the counter.
  const visitor = game.getCounterCustomerId() ?? 0;
  const [choice, setChoice] = useState({ visitor, customerId: visitor });
  // A choice holds only for the visitor it was made under. If 7 is picked while visitor 3 is
  // there, 7 is shown; once visitor 5 comes, the stored 3 no longer matches and 5 is shown, with
  // no effect needed to reset it.
  const customerId = choice.visitor === visitor ? choice.customerId : visitor;
  return [customerId, (id) => setChoice({ visitor, customerId: id })];
}

/** The display room: which swords stand in the shop, how they hang, and at what price. */
export function ShopExhibition({ onClose }: { onClose: () => void }): ReactElement {
  const { game } = useGame();
  const [view, setView] = useState<ExhibitionView>('wall');
  const [sheet, setSheet] = useState<SheetMode | null>(null);
  const [filter, setFilter] = useState(PICKER_DEFAULT_FILTER);
  const [customerId, setCustomerId] = useReactionCustomer();
  const hasTags = useSyncExternalStore(subscribeUiPrefs, isExhibitionTagsOn);
  const arrangement = useArrangement();
  const { draft, place, currentSword } = arrangement;
  const isArranging = sheet === 'placement';
  // Null outside placement, so a draft left in the arrangement does not show in the room or in the
  // pricing sheet.
  const trial = isArranging ? draft : null;

  const exhibits = useGameView((session) => readExhibits(session, trial), [trial]);
  const usable = useGameView(({ craft }) => craft.getUsableDisplaySlots());
  // An id of 0 becomes undefined, which asks for the exhibition without a particular customer.
  const effect = useGameView((session) => session.getShopExhibition(customerId || undefined), [customerId]);
  // Without a sword in the draft there is nothing to try out, and the current effect stands in, so
  // both figures on the sheet agree.
  const trialEffect = useGameView(
    (session) =>
      trial?.swordId ? session.getShopExhibition(customerId || undefined, undefined, trial) : effect,
    [customerId, trial, effect],
  );
  // The exhibits are read for all views at once; only those of the current view are drawn.
  const visible = exhibits.filter((exhibit) => exhibit.place.view === view);
  const nameOf = (id: CustomerId) => (id ? game.customer.getCustomerName(id) : '');

  const room = useLayerFocus();
  const stage = useRef<HTMLDivElement>(null);
  // Kept as state and not as a ref, so that mounting a sheet renders again and the camera gets the
  // sheet's element.
  const [frame, setFrame] = useState<HTMLElement | null>(null);
  // Uses the mount in the draft, so the camera height follows a change of mount before it is
  // confirmed.
  const kind = mountKind(place, draft.mount);
  const isAtPlace = sheet === 'placement' || sheet === 'pricing';
  useCamera(stage, CORE, isAtPlace ? { x: place.x, y: placeHeight(place, kind) } : MIDDLE, frame);

  const opener = useRef<Element | null>(null);
  // Notes the focused element only when coming from the room. Going from placement to pricing
  // keeps the first one, as a button inside a sheet is gone by the time the room returns.
  const openSheet = (mode: SheetMode) => {
    if (!sheet) opener.current = document.activeElement;
    setSheet(mode);
  };
  const openPlacement = (placeId: number) => {
    const chosen = EXHIBITION_PLACES.find(({ id }) => id === placeId);
    // Place ids are compared with the number of usable places: with 3 usable, place 3 opens and
    // place 4 does nothing.
    if (!chosen || placeId > usable) return;
    // The footer can name a place of another view, so the view is switched before its sheet opens.
    setView(chosen.view);
    arrangement.begin(chosen);
    openSheet('placement');
  };
  const stepBack = () => setSheet(sheet === 'pricing' ? 'placement' : null);
  // Escape goes one level up at a time: from pricing to placement, then to the room, then out of
  // the window.
  useEscapeClose(sheet ? stepBack : onClose);

  // On opening, the focus goes to the button of the current view, so the keyboard starts inside
  // the dialog.
  useEffect(() => {
    room.current?.querySelector<HTMLElement>('.exhibition-view-switch [aria-pressed="true"]')?.focus();
  }, [room]);
  // Has to wait for the effect: while a sheet is open the stage is inert and cannot take focus. On
  // the first run there is no opener yet, and nothing happens.
  useEffect(() => {
    if (!sheet && opener.current instanceof HTMLElement) opener.current.focus({ preventScroll: true });
  }, [sheet]);

  // The tour's id and key follow the open sheet, so each sheet starts a tour of its own; the
  // effect sheet gets none from here.
  const guide = useContext(WindowGuideContext);
  const tour = sheet === null ? 'room' : sheet;
  // A place right of the middle puts the sheet on the left, so that it does not cover the place
  // being arranged.
  const sheetFrame = { onBack: stepBack, viewRef: setFrame, isLeft: place.x > MIDDLE.x };

  return (
    <div
      ref={room}
      role="dialog"
      aria-modal="true"
      aria-label="店内の展示"
      tabIndex={-1}
      className="exhibition-world"
      onKeyDown={trapTabFocus}
    >
      <div ref={stage} className="exhibition-stage" inert={sheet !== null}>
        <div className="display-room">
          <ExhibitionPicture view={view} exhibits={visible} />
        </div>
        {visible.map((exhibit) => (
          <PlaceButton
            key={exhibit.place.id}
            exhibit={exhibit}
            selected={isAtPlace && exhibit.place === place}
            disabled={sheet !== null}
            onOpen={() => openPlacement(exhibit.place.id)}
          />
        ))}
        {hasTags &&
          visible.map(
            (exhibit) =>
              exhibit.sword &&
              !exhibit.locked && (
                <PriceTag
                  key={exhibit.place.id}
                  exhibit={exhibit}
                  sword={exhibit.sword}
                  price={
                    game.craft.isForSale(exhibit.sword.SwordID)
                      ? game.craft.getCurrentPrice(exhibit.sword.SwordID)
                      : null
                  }
                />
              ),
          )}
      </div>
      <RoomHeader
        score={effect.score}
        isCovered={sheet !== null}
        isEffectOpen={sheet === 'effect'}
        onEffect={() => openSheet('effect')}
        onClose={onClose}
      />
      <RoomFooter
        view={view}
        onView={(next) => {
          // The status left by the arrangement is cleared, since it concerned a place in the view
          // just left.
          setView(next);
          arrangement.clearStatus();
        }}
        usable={usable}
        onPlace={openPlacement}
        hasTags={hasTags}
        isCovered={sheet !== null}
      />
      {sheet && (
        <button
          type="button"
          tabIndex={-1}
          aria-label={sheet === 'pricing' ? '配置に戻る' : '展示に戻る'}
          className="exhibition-backdrop"
          onClick={stepBack}
        />
      )}
      {sheet === 'placement' && (
        <PlacementSheet
          {...sheetFrame}
          arrangement={arrangement}
          effect={effect}
          trial={trialEffect}
          customerName={nameOf(customerId)}
          filter={filter}
          onFilter={setFilter}
          onPricing={() => openSheet('pricing')}
        />
      )}
      {sheet === 'pricing' && (
        <ExhibitionSheet {...sheetFrame} title="展示品の値札" backLabel="配置に戻る" className="is-pricing">
          <PriceTagPanel swordId={currentSword?.SwordID ?? 0} />
        </ExhibitionSheet>
      )}
      {sheet === 'effect' && (
        <EffectSheet
          onBack={stepBack}
          viewRef={setFrame}
          effect={effect}
          visitor={game.getCounterCustomerId()}
          customerId={customerId}
          onCustomer={setCustomerId}
        />
      )}
      {guide && tour !== 'effect' && <guide.Tour key={tour} id={`showcase.${tour}`} />}
    </div>
  );
}
