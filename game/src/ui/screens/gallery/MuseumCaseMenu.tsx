/*
 * Shows a dialog for one gallery slot and changes what lies in it. The slot is looked up by its id
 * in the gallery view, and the sword found there decides the content: a filled case offers removal
 * and the detail view, an empty one leads through a local picking step to a list of candidates.
 * Both changes go through the game's craft object, which can refuse them. After a success the menu
 * announces the result by toast, closes itself through its parent and refreshes the game view.
 */
import { type ReactElement, useState } from 'react';
import { useGame, useGameView } from '../../../app/use-game.ts';
import { audio } from '../../../audio/bus.ts';
import type { SwordId } from '../../../core/rules/ids.ts';
import type { Sword } from '../../../core/workshop/swords/sword.ts';
import { RawText } from '../../../i18n/raw-text.ts';
import { translate } from '../../../i18n/translate.ts';
import { Dialog } from '../../kit/Dialog.tsx';
import { EmptyHint } from '../../kit/EmptyHint.tsx';
import { formatGold } from '../../kit/numbers.ts';
import { PixelButton } from '../../kit/PixelButton.tsx';
import { RarityBadge } from '../../kit/RarityBadge.tsx';
import { displayedRarity } from '../../swords/rarity.ts';
import { SwordPicture } from '../../swords/SwordPicture.tsx';
import { swordArt } from '../../swords/sword-art.ts';
import { isKiwami, qualityOf, readEnshrinable, readGallery, worthOf } from './gallery-view.ts';

/**
 * The parent owns which menu or detail is open. This component reports what was chosen and keeps
 * just the picking step to itself.
 */
export interface MuseumCaseMenuProps {
  slotId: number;
  onClose: () => void;
  onDetail: (swordId: SwordId) => void;
  /**
   * Called after a sword has gone into the case, and before onClose.
   */
  onEnshrined: (slotId: number) => void;
}

/**
 * Name, quality and worth in one line for the list of candidates. The mark after the quality needs
 * more than 100: a sword of 100 shows the plain number, one of 120 shows 120 followed by the mark.
 */
function caseLabel(sword: Sword): string {
  // The title and the name are translated one by one, because they are put as finished values into
  // the translated sentence below. Without a title its brackets are left out too.
  const name = `${sword.Title ? `《${translate(sword.Title)}》` : ''}${translate(sword.SwordName)}`;
  const quality = `${qualityOf(sword)}${isKiwami(sword) ? translate('・極域') : ''}`;
  return translate('{sword}（品質{quality}・{price}）', {
    sword: name,
    quality,
    price: formatGold(worthOf(sword)),
  });
}

/** What the smith can do with one glass case. */
export function MuseumCaseMenu({
  slotId,
  onClose,
  onDetail,
  onEnshrined,
}: MuseumCaseMenuProps): ReactElement | null {
  const { game, pushToast, refresh } = useGame();
  // Matters while the case is empty; with a sword in the slot both picking branches are skipped.
  const [isPicking, setPicking] = useState(false);
  // Matched by SlotID, not by the position in the list.
  const shown = useGameView(readGallery).find(({ slot }) => slot.SlotID === slotId);
  const candidates = useGameView(readEnshrinable);
  // An unknown slot renders nothing. The return stands after the hooks, since React needs them
  // called in the same order on every render.
  if (!shown) return null;
  const { slot, sword } = shown;

  const takeOut = () => {
    // On a refusal the menu stays open and no success is announced.
    if (!game.craft.removeFromRoom(slotId)) return;
    pushToast('飾りから外した（再び売れるようになった）', 'info');
    onClose();
    refresh();
  };
  const enshrine = (swordId: SwordId) => {
    // The craft object has the last word, even though the list was already filtered. A refusal
    // shows its last error, or a general sentence if that is empty, and leaves the list open for
    // another choice.
    if (!game.craft.displaySwordInRoom(slotId, swordId)) {
      pushToast(game.craft.getLastError() || '飾れなかった', 'bad');
      return;
    }
    audio.se('se_gallery_place');
    pushToast('ガラスケースに奉納した（飾っている間は売れない）', 'magic');
    // The slot id goes up first so that the hall can light this case; then the menu closes and the
    // view is refreshed.
    onEnshrined(slotId);
    onClose();
    refresh();
  };

  return (
    <Dialog
      label="ケース"
      title={slot.Position || 'ガラスケース'}
      variant="arcane"
      className="museum-menu"
      onClose={onClose}
      actions={
        <>
          <PixelButton act="leave" size="sm" onClick={onClose}>
            閉じる
          </PixelButton>
          {sword && (
            <>
              <PixelButton act="destroy" variant="ghost" onClick={takeOut}>
                飾りから外す（再び売れる）
              </PixelButton>
              <PixelButton variant="magic" onClick={() => onDetail(sword.SwordID)}>
                詳細を見る
              </PixelButton>
            </>
          )}
          {!sword && isPicking && (
            <PixelButton act="leave" size="sm" onClick={() => setPicking(false)}>
              戻る
            </PixelButton>
          )}
          {!sword && !isPicking && (
            <PixelButton variant="magic" onClick={() => setPicking(true)}>
              飾る
            </PixelButton>
          )}
        </>
      }
    >
      {sword && (
        <div className="museum-menu__sword">
          <SwordPicture art={swordArt(sword)} />
          <p data-first>
            {sword.Title && <span className="magic">《{sword.Title}》</span>}
            <b>{sword.SwordName}</b>
          </p>
          <RarityBadge rarity={displayedRarity(sword)} size="sm" />
        </div>
      )}
      {!sword && !isPicking && <p data-first>この台座は空いている。</p>}
      {!sword && isPicking && (
        <>
          <p data-first={candidates.length === 0 || undefined} className="soft">
            飾る剣を選ぶ（鑑定済み・在庫中）
          </p>
          {candidates.length === 0 && <EmptyHint>飾れる剣がない</EmptyHint>}
          <div className="museum-menu__swords">
            {candidates.map((candidate, index) => (
              <PixelButton
                key={candidate.SwordID}
                first={index === 0}
                variant="wood"
                size="sm"
                quiet
                icon={<SwordPicture art={swordArt(candidate)} />}
                onClick={() => enshrine(candidate.SwordID)}
              >
                <RawText text={caseLabel(candidate)} />
              </PixelButton>
            ))}
          </div>
        </>
      )}
    </Dialog>
  );
}
