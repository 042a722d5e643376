import type { ReactElement } from 'react';
import { useGameView } from '../../../../app/use-game.ts';
import { RelicDecisionCard } from './RelicDecisionCard.tsx';
import './relics.css';

/** Every sword that came back and was asked for, the newest first. */
export function RelicConsultationList(): ReactElement | null {
  const swordIds = useGameView((game) =>
    game
      .getRelicConsultations()
      .map(({ swordId }) => swordId)
      .reverse(),
  );
  if (swordIds.length === 0) return null;
  return (
    <div className="relics">
      {swordIds.map((swordId) => (
        <RelicDecisionCard key={swordId} swordId={swordId} />
      ))}
    </div>
  );
}
