import type { ReactElement } from 'react';
import type { SaveSlot } from '../../../app/saves/keys.ts';
import type { SaveSlotInfo } from '../../../app/saves/slots.ts';
import { formatTurnDate } from '../../../core/rules/date-text.ts';
import { getLocale, type Locale } from '../../../i18n/locale.ts';
import { RawText } from '../../../i18n/raw-text.ts';
import { translate } from '../../../i18n/translate.ts';
import { formatNumber } from '../../kit/numbers.ts';
import { PixelButton } from '../../kit/PixelButton.tsx';
import './SaveSlotList.css';

const TIME_LOCALES: Partial<Record<Locale, string>> = { 'zh-Hans': 'zh-CN', 'zh-Hant': 'zh-TW' };

/** The local time as the player's language writes it; empty for what is no time. */
export function savedTime(savedAt = ''): string {
  const time = new Date(savedAt);
  if (Number.isNaN(time.getTime())) return '';
  const locale = TIME_LOCALES[getLocale()] ?? getLocale();
  return new Intl.DateTimeFormat(locale, { dateStyle: 'medium', timeStyle: 'short' }).format(time);
}

export interface SaveSlotListProps {
  slots: readonly SaveSlotInfo[];
  selected?: SaveSlot | null;
  showEmpty?: boolean;
  onChoose: (slot: SaveSlot) => void;
}

export function SaveSlotList({
  slots,
  selected,
  showEmpty = false,
  onChoose,
}: SaveSlotListProps): ReactElement {
  return (
    <div className="save-slots">
      {slots
        .filter(({ exists }) => exists || showEmpty)
        .map((info, index) => (
          <PixelButton
            key={info.slot}
            block
            first={index === 0}
            aria-pressed={selected === undefined ? undefined : info.slot === selected}
            variant={info.slot === selected ? 'gold' : 'wood'}
            className={info.slot === selected ? 'save-slot is-selected' : 'save-slot'}
            onClick={() => onChoose(info.slot)}
          >
            <SlotLines info={info} />
          </PixelButton>
        ))}
    </div>
  );
}

function SlotLines({ info }: { info: SaveSlotInfo }): ReactElement {
  const { slot, exists, day, gold, playTime, savedAt } = info;
  const date = day ? formatTurnDate(day) : '記録あり';
  const meta = [
    gold !== undefined && translate('資金 {gold}G', { gold: formatNumber(gold) }),
    playTime !== undefined && translate('プレイ {minutes}分', { minutes: Math.floor(playTime / 60) }),
    savedTime(savedAt),
  ].filter(Boolean);
  return (
    <>
      <span className="save-slot__head">
        <b>{translate('スロット{n}', { n: slot })}</b> <span>{exists ? date : '空き'}</span>
      </span>
      {exists && meta.length > 0 && (
        <span>
          <RawText text={meta.join(' · ')} />
        </span>
      )}
    </>
  );
}
