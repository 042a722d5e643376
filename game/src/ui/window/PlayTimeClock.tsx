/*
 * Shows the time played as an entry of the status bar. The clock keeps no time of its own: its
 * timer only causes a redraw, and each draw asks the game again, so a late tick adds no error.
 */
import { type ReactElement, useEffect, useState } from 'react';
import type { GameSession } from '../../core/session/game-session.ts';
import { RawText } from '../../i18n/raw-text.ts';
import { HUD_ICONS } from '../assets/icons.ts';
import { HudStat } from './HudStat.tsx';

/** H:MM:SS */
export function playTimeText(seconds: number): string {
  // Rounded down before it is split, so 3599.9 gives 0:59:59 and not a full hour.
  const whole = Math.floor(seconds);
  const twoDigits = (value: number) => `${value}`.padStart(2, '0');
  // Hours are neither padded nor wrapped into days: 360061 seconds become 100:01:01.
  return `${Math.floor(whole / 3600)}:${twoDigits(Math.floor(whole / 60) % 60)}:${twoDigits(whole % 60)}`;
}

/** Redraws itself alone, once a second. A new text each time would also fill the translations' memory. */
export function PlayTimeClock({ game }: { game: GameSession }): ReactElement {
  const [, redraw] = useState(0);
  useEffect(() => {
    const timer = setInterval(() => redraw((count) => count + 1), 1000);
    return () => clearInterval(timer);
  }, []);
  return <RawText text={playTimeText(game.getPlayTimeSeconds())} />;
}

export function PlayTimeHudStat({ game }: { game: GameSession }): ReactElement {
  return <HudStat kind="time" icon={HUD_ICONS.calendar} label="時間" value={<PlayTimeClock game={game} />} />;
}
