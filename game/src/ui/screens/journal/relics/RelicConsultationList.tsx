import type { ReactElement } from 'react';
import { useGameView } from '../../../../app/use-game.ts';
import { GrowingList } from '../../../kit/GrowingList.tsx';
import { RelicDecisionCard } from './RelicDecisionCard.tsx';
import './relics.css';

/** The swords that came back and were asked for, the newest first. */
export function RelicConsultationList(): ReactElement | null {
  const relics = useGameView((game) => game.getRelicConsultations().reverse());
  if (relics.length === 0) return null;
  return (
    <GrowingList items={relics} className="relics">
      {({ swordId }) => <RelicDecisionCard key={swordId} swordId={swordId} />}
    </GrowingList>
  );
}
