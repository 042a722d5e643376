import { type ReactElement, useState } from 'react';
import { useGameView } from '../../../../app/use-game.ts';
import { GrowingList } from '../../../kit/GrowingList.tsx';
import { RelicDecisionCard } from './RelicDecisionCard.tsx';
import './relics.css';

/** The swords that came back and are asked for, the newest first; below them those that are settled. */
export function RelicConsultationList(): ReactElement | null {
  const relics = useGameView((game) => game.getRelicConsultations().reverse());
  const settled = relics.filter(({ resolved }) => resolved);
  const [isSettledOpen, setSettledOpen] = useState(false);
  if (relics.length === 0) return null;
  return (
    <div className="relics">
      {relics.map(
        ({ swordId, resolved }) => !resolved && <RelicDecisionCard key={swordId} swordId={swordId} />,
      )}
      {settled.length > 0 && (
        <details onToggle={(event) => setSettledOpen(event.currentTarget.open)}>
          <summary>
            <b>傷の値段</b>
            <span>選択の続き</span>
            <span className="num">{settled.length}</span>
          </summary>
          {isSettledOpen && (
            <GrowingList items={settled} className="relics relics--settled">
              {({ swordId }) => <RelicDecisionCard key={swordId} swordId={swordId} />}
            </GrowingList>
          )}
        </details>
      )}
    </div>
  );
}
