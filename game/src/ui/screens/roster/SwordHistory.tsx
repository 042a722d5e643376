import { type ReactElement, useEffect } from 'react';
import { useGame, useGameView } from '../../../app/use-game.ts';
import type { OwnerRecord } from '../../../core/lives/owners/owner-record.ts';
import { formatTurnDate } from '../../../core/rules/date-text.ts';
import type { CustomerId } from '../../../core/rules/ids.ts';
import type { GameSession } from '../../../core/session/game-session.ts';
import { markOwnerFollowed } from '../../../guide/learning-marks.ts';
import { RawText } from '../../../i18n/raw-text.ts';
import { translate } from '../../../i18n/translate.ts';
import { Panel } from '../../kit/Panel.tsx';
import { OverlayWindow } from '../../window/OverlayWindow.tsx';
import { describeDeed } from '../parts/journal-text.ts';
import { ownerStateLabel } from './roster-labels.ts';

/** Whose swords are looked up: all of one person's, or one of them. */
export interface HistoryTarget {
  customerId: CustomerId;
  recordId?: number;
}

export interface SwordHistoryProps {
  target: HistoryTarget;
  name: string;
  onClose: () => void;
}

/** The newest sale first. */
function readHistory(game: GameSession, { customerId, recordId }: HistoryTarget) {
  const one = recordId === undefined ? null : game.craft.observationSystem.getOwnerRecord(recordId);
  return (one ? [one] : game.getOwnRecords(customerId)).toReversed().map((owner) => ({
    owner,
    sword: game.craft.craftingSystem.getSword(owner.SwordID)?.SwordName ?? '',
    deeds: game.getSwordDeeds({ recordId: owner.RecordID }).reverse(),
  }));
}

/** What became of the swords that a person received, and what the shop heard of them. */
export function SwordHistory({ target, name, onClose }: SwordHistoryProps): ReactElement {
  const { game, refresh } = useGame();
  const { customerId, recordId } = target;
  const entries = useGameView(
    (current) => readHistory(current, { customerId, recordId }),
    [customerId, recordId],
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: marked once for each person or record
  useEffect(() => {
    if (entries.length > 0 && markOwnerFollowed(game, customerId, recordId)) refresh();
  }, [customerId, recordId]);
  return (
    <OverlayWindow
      narrow
      variant="parch"
      title={<RawText text={translate('{name}に託した剣', { name })} />}
      subtitle="託した剣のその後と、工房に届いた手柄"
      onClose={onClose}
    >
      <div className="sword-history">
        {entries.map(({ owner, sword, deeds }) => (
          <Panel key={owner.RecordID} variant="parch" inset corners={false} title={sword}>
            <SaleLine owner={owner} />
            {deeds.length === 0 ? (
              <p className="soft">まだ手柄の知らせは届いていない。</p>
            ) : (
              <p>{`届いた手柄 ${deeds.length} 件`}</p>
            )}
            <ul>
              {deeds.map((deed) => (
                <li key={deed.deedId}>
                  <span className="soft">
                    <RawText text={formatTurnDate(deed.day)} />
                  </span>
                  <br />
                  <RawText text={describeDeed(deed)} />
                </li>
              ))}
            </ul>
          </Panel>
        ))}
      </div>
    </OverlayWindow>
  );
}

function SaleLine({ owner }: { owner: OwnerRecord }): ReactElement {
  const date = formatTurnDate(owner.SoldDay);
  return (
    <p>
      <RawText text={translate('{date}に託した・{state}', { date, state: ownerStateLabel(owner) })} />
    </p>
  );
}
