import { useState } from 'react';
import { logAction } from '../../../app/play-log.ts';
import { useGame, useGameView } from '../../../app/use-game.ts';
import { audio } from '../../../audio/bus.ts';
import type { TrialPlacement } from '../../../core/counter/exhibition/preview.ts';
import type { DisplaySlot } from '../../../core/workshop/records.ts';
import type { Sword } from '../../../core/workshop/swords/sword.ts';
import { markFirstSwordDisplayed } from '../../../guide/first-work/first-sword.ts';
import { translate } from '../../../i18n/translate.ts';
import { EXHIBITION_PLACES, type ExhibitionPlace } from './room/places.ts';

export interface Arrangement {
  /** What the smith thinks of doing with the place. Sword 0: nothing chosen yet. */
  draft: TrialPlacement;
  place: ExhibitionPlace;
  slot: DisplaySlot | undefined;
  currentSword: Sword | null;
  /** What was done last, in the player's language. */
  status: string;
  change: (draft: Partial<TrialPlacement>) => void;
  begin: (place: ExhibitionPlace) => void;
  clearStatus: () => void;
  apply: () => void;
  remove: () => void;
}

/** One place of the display room at a time, and what is done there. */
export function useArrangement(): Arrangement {
  const { game, pushToast, refresh } = useGame();
  const [draft, setDraft] = useState<TrialPlacement>({ slotId: 1, swordId: 0, mount: 'wall' });
  const [status, setStatus] = useState('');
  const slots = useGameView(({ craft }) => craft.getAllDisplaySlots());
  const slot = slots.find(({ SlotID }) => SlotID === draft.slotId);
  const currentSword = useGameView(
    ({ craft }) => craft.craftingSystem.getSword(slot?.SwordID ?? 0) ?? null,
    [slot],
  );

  const readScore = () => game.getShopExhibition().score;
  const log = (kind: string, before: number, swordId: number): number => {
    const after = readScore();
    const { slotId: slot, mount } = draft;
    logAction(kind, 1, {
      t: game.getDay(),
      sec: game.getPlayTimeSeconds(),
      value: after,
      outcome: JSON.stringify({ slot, sword: swordId, mount, before, after }),
    });
    return after;
  };

  return {
    draft,
    place: EXHIBITION_PLACES.find(({ id }) => id === draft.slotId)!,
    slot,
    currentSword,
    status,
    change: (changes) => setDraft({ ...draft, ...changes }),
    begin(place) {
      const chosen = slots.find(({ SlotID }) => SlotID === place.id);
      const mount = place.view === 'shop' ? 'stand' : (chosen?.Mount ?? 'wall');
      setDraft({ slotId: place.id, swordId: chosen?.SwordID ?? 0, mount });
      setStatus('');
    },
    clearStatus: () => setStatus(''),
    apply() {
      const { slotId, swordId, mount } = draft;
      const before = readScore();
      if (!game.craft.arrangeDisplaySword(slotId, swordId, mount)) {
        pushToast('配置できない。剣と展示枠を選び直そう。', 'bad');
        return;
      }
      markFirstSwordDisplayed(game);
      audio.se('se_gallery_place');
      const after = log('exhibition:arrange', before, swordId);
      setStatus(translate('配置を変更した。見栄え {before} → {after}', { before, after }));
      refresh();
    },
    remove() {
      const before = readScore();
      if (!currentSword || !game.craft.removeFromDisplay(draft.slotId)) return;
      log('exhibition:remove', before, currentSword.SwordID);
      setDraft({ ...draft, swordId: 0 });
      setStatus(translate('展示から外して在庫に戻した。'));
      refresh();
    },
  };
}
