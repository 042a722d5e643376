import type { ReactElement } from 'react';
import { useGameView } from '../../../app/use-game.ts';
import { formatSpan } from '../../../core/rules/date-text.ts';
import { WAR_STRIP_ART } from '../../assets/index.ts';
import { PixelImage } from '../../kit/PixelImage.tsx';
import './WarStrip.css';

export function WarStrip(): ReactElement | null {
  const war = useGameView((game) => game.getWarInfo());
  if (!war) return null;
  return (
    <div className="war-strip" role="status">
      <PixelImage src={WAR_STRIP_ART.clash} size={16} />
      <span>
        <b>{`戦争 — ${war.factionA} vs ${war.factionB}`}</b>
        <span>{`・終戦まで ${formatSpan(war.daysLeft)}`}</span>{' '}
        <span className="soft">（戦時需要で相場↑・国からの大量受注）</span>
      </span>
    </div>
  );
}
