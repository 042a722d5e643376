/*
 * Lets the player try a sword and a mount for one place and compare the result before confirming.
 * The draft lives in the arrangement: the picker and the mount chips change it, the owner passes
 * the figures for now and for the draft back in, and only the footer's button applies it. Removing
 * the current sword and opening its price are separate and don't wait for that button. The sheet,
 * its controls and its footer share the one arrangement and keep no copy of the draft.
 */
import { type ReactElement, useRef } from 'react';
import { useGame, useGameView } from '../../../../app/use-game.ts';
import type { ExhibitionEvaluation } from '../../../../core/counter/exhibition/appeal.ts';
import { displayPlaceForSlot } from '../../../../core/rules/exhibition.ts';
import { RawText } from '../../../../i18n/raw-text.ts';
import { ChipFilter } from '../../../kit/ChipFilter.tsx';
import { PixelButton } from '../../../kit/PixelButton.tsx';
import { withPlusSign } from '../../parts/texts.ts';
import { Fold } from '../Fold.tsx';
import { ExhibitionSwordPicker } from '../picker/ExhibitionSwordPicker.tsx';
import type { PickerFilter } from '../picker/picker-filter.ts';
import type { Arrangement } from '../use-arrangement.ts';
import { CurrentSword } from './CurrentSword.tsx';
import { EffectRows } from './EffectRows.tsx';
import { ExhibitionSheet, type ExhibitionSheetProps } from './ExhibitionSheet.tsx';

/**
 * The ids are what the draft stores as its mount. These chips are offered for wall places only,
 * where mountKind turns 'stand' into a leaning sword.
 */
const MOUNTS = [
  { id: 'wall', label: '壁掛け（横）', title: '壁の金具に横向きで掛ける' },
  { id: 'stand', label: '立てかけ（縦）', title: '柄を上・切っ先を下にして壁へ立てかける' },
] as const;

/**
 * effect is the display as it stands, trial the same display with the draft in place. Both must be
 * judged for the same customer, or the arrows between them mean nothing.
 */
interface Effects {
  effect: ExhibitionEvaluation;
  trial: ExhibitionEvaluation;
  /** Who stands before the smith; empty when the display is judged in general. */
  customerName: string;
}

export interface PlacementSheetProps
  extends Effects,
    Pick<ExhibitionSheetProps, 'onBack' | 'viewRef' | 'isLeft'> {
  arrangement: Arrangement;
  /**
   * Held by the owner and passed through to the picker, so search text and page don't depend on
   * this sheet staying open.
   */
  filter: PickerFilter;
  onFilter: (filter: PickerFilter) => void;
  onPricing: () => void;
}

/** Chooses the sword for one place. Until it is confirmed, only the picture and the figures follow. */
export function PlacementSheet(props: PlacementSheetProps): ReactElement {
  const { arrangement, filter, onFilter, onPricing, onBack, viewRef, isLeft } = props;
  // slot and currentSword can be missing, and are checked before use below. The draft's swordId is
  // 0 as long as no sword is chosen.
  const { draft, place, slot, currentSword, change, remove } = arrangement;
  const sheet = useRef<HTMLDivElement>(null);
  return (
    <ExhibitionSheet
      ref={sheet}
      label="展示を並べ替える"
      title={displayPlaceForSlot(place.id).name}
      backLabel="展示に戻る"
      onBack={onBack}
      isLeft={isLeft}
      viewRef={viewRef}
      aside={
        <>
          {currentSword && slot && (
            <CurrentSword
              sword={currentSword}
              views={slot.ViewCount}
              onPricing={onPricing}
              onRemove={() => {
                // The pressed button disappears together with the sword, and the focus would be
                // lost with it. The sheet takes it instead, which works because ExhibitionSheet
                // hands out its root element and gives it a tabIndex.
                remove();
                sheet.current?.focus();
              }}
            />
          )}
          <PlacementControls {...props} />
        </>
      }
      footer={<PlacementFooter arrangement={arrangement} />}
    >
      <ExhibitionSwordPicker
        selected={draft.swordId}
        onSelect={(swordId) => change({ swordId })}
        state={filter}
        onChange={onFilter}
        replacing={currentSword !== null}
        currentId={currentSword?.SwordID ?? 0}
      />
    </ExhibitionSheet>
  );
}

function PlacementControls({ arrangement, effect, trial, customerName }: PlacementSheetProps): ReactElement {
  const { draft, place, currentSword, change } = arrangement;
  const { swordId, mount } = draft;
  const { game } = useGame();
  // 0 stands for no choice and is ruled out before the game is asked.
  const isOnDisplay = swordId !== 0 && game.craft.isSwordDisplayed(swordId) !== 0;
  // The mount can be chosen on a wall only, since mountKind makes every sword on the shop side
  // stand. An empty customerName hides the effect on the visitor and the rows in the fold, but the
  // score stays. The warning needs a sword that is on display in another place: if sword 7 stands
  // here and sword 5 in place 2, choosing 5 brings it here and sends 7 to place 2.
  return (
    <div className="exhibition-placement-controls">
      <p className="exhibition-comparison">
        <span className="soft">店の見栄え</span>
        <b className="num">{effect.score}</b>
        {' → '}
        <b className="num big">{trial.score}</b>
      </p>
      {place.view === 'wall' ? (
        <div className="exhibition-mount">
          <span className="soft">飾り方</span>
          <ChipFilter
            label="飾り方"
            value={mount}
            options={MOUNTS}
            onChange={(chosen) => change({ mount: chosen })}
          />
        </div>
      ) : (
        <p className="soft">縦向きの剣立て</p>
      )}
      {customerName && (
        <p>
          <span className="soft">目の前の客への影響</span>{' '}
          <span className="num">
            {withPlusSign(effect.totalPercent)}% → <b>{withPlusSign(trial.totalPercent)}%</b>
          </span>
        </p>
      )}
      {isOnDisplay && swordId !== currentSword?.SwordID && (
        <p className="warn">展示中：移動先に剣があれば交換</p>
      )}
      <Fold heading="配置の効果を読む">
        {customerName && (
          <>
            <p>
              反応を確かめる客{'：'}
              <b>{customerName}</b>
            </p>
            <EffectRows effect={effect} trial={trial} />
          </>
        )}
        <p>
          壁掛けは大きな剣の技量を伝え、剣立ては小さな剣を身近に見せる。正面は看板、カウンター脇は好み、入口は逆指名に向く。
        </p>
        <p>同じ種類ばかり並べると効果が薄まる。並べ替えても半月やお金は消費しない。</p>
      </Fold>
    </div>
  );
}

function PlacementFooter({ arrangement }: { arrangement: Arrangement }): ReactElement {
  const { draft, slot, status, apply } = arrangement;
  // Looked up by the draft's id, with null when no sword is found, so that the name shown and the
  // button below rest on the same answer.
  const chosen = useGameView(
    ({ craft }) => craft.craftingSystem.getSword(draft.swordId) ?? null,
    [draft.swordId],
  );
  // Slots count from 1, so this number is also the last usable SlotID: with 2 usable slots, slot 3
  // keeps the button disabled.
  const usable = useGameView(({ craft }) => craft.getUsableDisplaySlots());
  // The button needs a chosen sword, so a change of mount alone can be applied only while a sword
  // is selected. The status paragraph stays in place even when empty, because screen readers
  // announce text reliably only in a live region that was there before.
  return (
    <>
      <div className="exhibition-chosen">
        {chosen ? (
          <>
            <span className="soft">選択中</span>
            <b title={chosen.SwordName}>{chosen.SwordName}</b>
            <span className="soft num">#{chosen.SwordID}</span>
          </>
        ) : (
          <span className="soft">飾る剣を選ぶ</span>
        )}
      </div>
      <div className="exhibition-actions">
        <PixelButton size="sm" quiet disabled={!chosen || !slot || slot.SlotID > usable} onClick={apply}>
          この配置にする
        </PixelButton>
      </div>
      <p role="status" className="exhibition-status good">
        {status && <RawText text={status} />}
      </p>
    </>
  );
}
