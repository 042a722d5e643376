/*
 * Draws the bar with the player's money, date, fame, infamy, appraisal eye and play time. Most
 * values are read from the game while rendering, so they change when the parent draws again. The
 * autosave state is subscribed to here, and the clock redraws itself. When an autosave has failed,
 * a warning takes the place of the clock.
 */
import { type ReactElement, type ReactNode, useSyncExternalStore } from 'react';
import { getAutosaveState, watchAutosaveState } from '../../app/saves/autosave.ts';
import { formatTurnDate } from '../../core/rules/date-text.ts';
import type { GameSession } from '../../core/session/game-session.ts';
import { HUD_ICONS } from '../assets/icons.ts';
import { SPRITES } from '../assets/places.ts';
import { formatGold } from '../kit/numbers.ts';
import { PixelLoop } from '../sprites/PixelLoop.tsx';
import { HudStat } from './HudStat.tsx';
import { PlayTimeHudStat } from './PlayTimeClock.tsx';
import './ResourceHud.css';

export interface ResourceHudProps {
  game: GameSession;
  /** Stands at the end of the bar. */
  aside?: ReactNode;
}

/**
 * The bonus is written beside the level and not added to it: level 1 with a bonus of 2 reads
 * Lv.1(+2), and without a bonus Lv.1.
 */
function eyeText(game: GameSession): string {
  const bonus = game.getSkillTree().getBundle().appraisalEyeBonus;
  const level = game.getCraftingFacade().getAppraisalEyeLevel();
  return `Lv.${level}${bonus > 0 ? `(+${bonus})` : ''}`;
}

export function ResourceHud({ game, aside }: ResourceHudProps): ReactElement {
  const craft = game.getCraftingFacade();
  // The third argument is what React reads when it renders to static markup, as the tests do;
  // without it that rendering throws.
  const autosave = useSyncExternalStore(watchAutosaveState, getAutosaveState, getAutosaveState);
  // Joined into one string, so that `HudStat` can repeat it in the tooltip.
  const date = `${formatTurnDate(game.getDay())}・${game.time.getSeasonName()}`;
  return (
    <header className="resource-hud">
      <HudStat
        kind="gold"
        icon={<PixelLoop animation={SPRITES.icon.coin} className="hud-coin" />}
        label="資金"
        value={formatGold(game.getGold())}
      />
      <HudStat kind="date" icon={HUD_ICONS.calendar} label="暦" value={date} />
      <HudStat
        kind="fame"
        icon={HUD_ICONS.fame}
        label="名声"
        value={`${game.getReputation()} ${craft.getReputationTitle()}`}
      />
      <HudStat
        kind="infamy"
        icon={HUD_ICONS.infamy}
        label="悪名"
        value={`${craft.getInfamy()} ${craft.getInfamyTitle()}`}
      />
      <HudStat kind="eye" icon={HUD_ICONS.eye} label="鑑定眼" value={eyeText(game)} />
      {autosave === 'failed' ? (
        <p role="alert" className="hud-stat warn">
          セーブに失敗した
        </p>
      ) : (
        <PlayTimeHudStat game={game} />
      )}
      {aside && <div className="resource-hud__aside">{aside}</div>}
    </header>
  );
}
