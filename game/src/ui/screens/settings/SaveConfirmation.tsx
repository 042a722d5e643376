import type { ReactElement } from 'react';
import type { SaveSlotInfo } from '../../../app/saves/slots.ts';
import { formatTurnDate } from '../../../core/rules/date-text.ts';
import { Confirmation } from '../../kit/Confirmation.tsx';
import { formatGold } from '../../kit/numbers.ts';
import { playTimeText } from '../../window/PlayTimeClock.tsx';

export type SaveAct = 'save' | 'load' | 'delete' | 'backup';

interface Question {
  title: string;
  body: string;
  confirm: string;
}

const QUESTIONS: Readonly<Record<SaveAct, (slot: number) => Question>> = {
  delete: (slot) => ({
    title: `スロット${slot}を削除する？`,
    body: `スロット${slot}のセーブデータが消える。この操作は元に戻せない。`,
    confirm: '本当に削除する',
  }),
  load: (slot) => ({
    title: `スロット${slot}をロードする？`,
    body: '現在の進行状況は破棄され、セーブ時点まで巻き戻る。',
    confirm: 'ロードする',
  }),
  save: () => ({
    title: '選択スロットを上書きする？',
    body: '今の進行を選択スロットへ保存する。上書き前のデータは1世代だけ残る。',
    confirm: '上書きして保存',
  }),
  backup: () => ({
    title: '上書き前のバックアップを復元する？',
    body: '選択スロットを上書き前のデータへ戻す。現在のプレイへ反映するには、その後ロードする。',
    confirm: '復元する',
  }),
};

export interface SaveConfirmationProps {
  act: SaveAct;
  slot: SaveSlotInfo;
  onConfirm: () => void;
  onCancel: () => void;
}

export function SaveConfirmation({ act, slot, onConfirm, onCancel }: SaveConfirmationProps): ReactElement {
  const { title, body, confirm } = QUESTIONS[act](slot.slot);
  const { exists, day, gold, playTime } = slot;
  return (
    <Confirmation title={title} confirm={confirm} onConfirm={onConfirm} onCancel={onCancel}>
      <p>{body}</p>
      <p className="muted settings-asked">
        <b>{`スロット${slot.slot}`}</b>
        {'：'}
        {exists ? (
          <>
            <span>
              {`${day ? formatTurnDate(day) : '?'}${gold === undefined ? '' : `・所持 ${formatGold(gold)}`}`}
            </span>
            {playTime !== undefined && <span>{`・プレイ ${playTimeText(playTime)}`}</span>}
          </>
        ) : (
          '空き'
        )}
      </p>
    </Confirmation>
  );
}
