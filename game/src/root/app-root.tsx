/*
 * Shows the workshop while a game runs and the title while none does. useRunningGame holds that
 * state, and both screens change it only through the operations handed to them. The guide parts
 * and the tooltip layer surround both.
 */
import { type ReactElement, useEffect } from 'react';
import { GameProvider } from '../app/GameProvider.tsx';
import { backgroundMusic } from '../audio/background-music.ts';
import { audio } from '../audio/bus.ts';
import { useLocale } from '../i18n/use-locale.ts';
import { WINDOW_GUIDE_PARTS } from '../ui/guide/window-guide-parts.ts';
import { TooltipLayer } from '../ui/kit/TooltipLayer.tsx';
import { OvertakenDialog } from '../ui/screens/saves/OvertakenDialog.tsx';
import { QuickSaveHotkeys } from '../ui/screens/saves/QuickSaveHotkeys.tsx';
import { WindowGuideContext } from '../ui/window/window-guide.ts';
import { TitleScreen } from '../ui/workshop/title/TitleScreen.tsx';
import { WorkshopScreen } from '../ui/workshop/WorkshopScreen.tsx';
import { useRunningGame } from './use-running-game.ts';

export function AppRoot(): ReactElement {
  // The mount number serves as the provider's key: when the same game is put in place again, it
  // rises, say from 3 to 4, and React rebuilds everything below with fresh local state.
  const [running, operations] = useRunningGame();
  // Another language draws the whole page anew.
  useLocale();
  // Whatever a game plays wins over it.
  useEffect(() => backgroundMusic.choose('title', 'bgm_title'), []);
  // Like the effect above, this belongs to the mounting of the root and is not repeated when title
  // and game change places.
  useEffect(() => audio.prepareEffects(), []);
  return (
    <WindowGuideContext value={WINDOW_GUIDE_PARTS}>
      <TooltipLayer />
      {running ? (
        <GameProvider
          key={running.mount}
          game={running.game}
          notice={running.notice}
          onRestore={operations.start}
        >
          <QuickSaveHotkeys />
          <OvertakenDialog />
          <WorkshopScreen onReload={operations.reload} onTitle={operations.toTitle} />
        </GameProvider>
      ) : (
        <TitleScreen operations={operations} />
      )}
    </WindowGuideContext>
  );
}
