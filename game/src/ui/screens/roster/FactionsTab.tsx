import type { ReactElement } from 'react';
import { useGameView } from '../../../app/use-game.ts';
import type { GameSession } from '../../../core/session/game-session.ts';
import { RawText } from '../../../i18n/raw-text.ts';
import { factionEmblem } from '../../assets/index.ts';
import { PixelButton } from '../../kit/PixelButton.tsx';
import { PixelImage } from '../../kit/PixelImage.tsx';
import { bracketed, withPlusSign } from '../parts/texts.ts';
import { factionTone } from './roster-labels.ts';

const readFactions = (game: GameSession) =>
  game.craft
    .getWorldFactions()
    .sort((a, b) => b.standing - a.standing)
    .map((entry) => ({ ...entry, promise: game.getFactionPromise(entry.faction, entry.standing) }));

/** How the shop stands with each faction, and what that brings. */
export function FactionsTab({ onChoose }: { onChoose: (faction: string) => void }): ReactElement {
  const factions = useGameView(readFactions);
  return (
    <ul className="rows faction-rows">
      {factions.map(({ faction, standing, tier, contacted, promise }) => {
        const emblem = factionEmblem(faction);
        return (
          <li key={faction} className="row">
            <span className="faction-row__emblem">{emblem && <PixelImage src={emblem} size={24} />}</span>
            <div className="faction-row__name">
              <PixelButton variant="ghost" size="sm" onClick={() => onChoose(faction)}>
                {faction}
                {' →'}
              </PixelButton>
              {!contacted && <span className="soft">（噂）</span>}
            </div>
            <div className="faction-row__standing">
              <span className={factionTone(tier.name)}>
                <b>{tier.name}</b>
                <RawText text={bracketed(withPlusSign(standing))} />
              </span>
              <span className="soft">
                {' 価格×'}
                {tier.priceFactor.toFixed(1)}
                {!tier.ordersAvailable && '・受注不可'}
              </span>
            </div>
            <div className="row__main">
              {promise.now && <b>{promise.now}</b>}
              {promise.next && <span className="soft">{promise.next}</span>}
            </div>
          </li>
        );
      })}
    </ul>
  );
}
