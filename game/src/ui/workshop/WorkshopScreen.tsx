/*
 * Holds the workshop together: the bars, the scene, the menu, the open window and whatever is laid
 * over them. Hooks supply the state of the day, the window, the tour and the routes. `onStage`
 * then names the one thing that has the stage, and from this follow the input mode, the story and
 * reveal scenes and part of the guide's timing. The end of the game and the museum replace the
 * whole screen.
 */
import { type ReactElement, useEffect, useState } from 'react';
import { momentOf } from '../../app/moment.ts';
import { logEvent } from '../../app/play-log.ts';
import {
  getGuideLevel,
  isHotspotLabelsOn,
  setHotspotLabels,
  subscribeUiPrefs,
} from '../../app/preferences/interface-preferences.ts';
import { isInActiveSlot } from '../../app/saves/slots.ts';
import { useGame } from '../../app/use-game.ts';
import type { SwordId } from '../../core/rules/ids.ts';
import type { GameSession } from '../../core/session/game-session.ts';
import { SCREEN_CATALOGUE } from '../../guide/screen-catalogue.ts';
import { getLocale, LOCALE_CHANGE_EVENT } from '../../i18n/locale.ts';
import { PixelButton } from '../kit/PixelButton.tsx';
import type { GameplayInput } from '../markers.ts';
import { SwordRevealScene } from '../screens/appraise/SwordRevealScene.tsx';
import { SwordMuseum } from '../screens/gallery/SwordMuseum.tsx';
import { readCurrentObjective } from '../screens/goals/current-goal.ts';
import { goalRoute } from '../screens/goals/goal-route.ts';
import { OVERLAYS } from '../screens/overlays.tsx';
import { useTimeline } from '../screens/parts/timeline.ts';
import { requestHandlers } from '../screens/requests/request-handlers.ts';
import { StoryPlayer } from '../screens/story/StoryPlayer.tsx';
import { SmithWalk } from '../stage/smith-walk.ts';
import { NavigationContext } from '../window/navigation-context.ts';
import { ResourceHud } from '../window/ResourceHud.tsx';
import { DayBar } from './day/DayBar.tsx';
import { DayDialogs } from './day/DayDialogs.tsx';
import { useDayFlow } from './day/use-day-flow.ts';
import { Diorama } from './diorama/Diorama.tsx';
import { WORKSHOP_FLOOR } from './diorama/walk-area.ts';
import { GameOverScreen } from './GameOverScreen.tsx';
import { useFirstWork } from './guide-triggers/use-first-work.ts';
import { useMenuUnlocks } from './guide-triggers/use-menu-unlocks.ts';
import { useMilestoneNotes } from './guide-triggers/use-milestone-notes.ts';
import { WorkshopGuide } from './guide-triggers/WorkshopGuide.tsx';
import { DescriptionBox } from './menu/DescriptionBox.tsx';
import { TourCard } from './menu/TourCard.tsx';
import { useDescriptions } from './menu/use-description.ts';
import { useTour } from './menu/use-tour.ts';
import { WarStrip } from './menu/WarStrip.tsx';
import { WorkshopMenu } from './menu/WorkshopMenu.tsx';
import { ToastStack } from './notices/ToastStack.tsx';
import { onStage } from './on-stage.ts';
import { useOverlay } from './routing/use-overlay.ts';
import { useRoutes } from './routing/use-routes.ts';
import { useWorkshopMusic } from './routing/workshop-music.ts';
import './WorkshopScreen.css';

export interface WorkshopScreenProps {
  /**
   * Used only once the game is over, while `onTitle` is also handed to the open window.
   */
  onReload: () => void;
  onTitle: () => void;
}

/** The settings that the scene follows. */
const readScenePrefs = () => ({ hasLabels: isHotspotLabelsOn(), guideLevel: getGuideLevel() });

/**
 * Copies the settings into state and reads both again on any change, so that the scene is redrawn
 * with them. The subscription's own result ends it on unmounting.
 */
function useScenePrefs(): ReturnType<typeof readScenePrefs> {
  const [prefs, setPrefs] = useState(readScenePrefs);
  useEffect(() => subscribeUiPrefs(() => setPrefs(readScenePrefs())), []);
  return prefs;
}

/** Tells the play log in which language the game goes on. */
function useLanguageLog(game: GameSession): void {
  // Logs on mounting and again when another game object arrives. The locale is read at the moment
  // of logging, so a change is recorded with the new language.
  useEffect(() => {
    const log = (kind: string) => logEvent(kind, { ...momentOf(game), outcome: getLocale() });
    log('session:resume');
    const follow = () => log('locale:changed');
    window.addEventListener(LOCALE_CHANGE_EVENT, follow);
    return () => window.removeEventListener(LOCALE_CHANGE_EVENT, follow);
  }, [game]);
}

/**
 * All hooks are called before the early returns for the end of the game and the museum. A new hook
 * has to stand above them too, or React would meet a different number of hooks from one render to
 * the next.
 */
export function WorkshopScreen({ onReload, onTitle }: WorkshopScreenProps): ReactElement {
  const context = useGame();
  const { game, facts, pushToast, refresh, toastQueue } = context;
  // The hooks from here on build on each other: the day takes the window, the timeline and the
  // notes, and the routes take the walk, the window, the day and the tour. Their order cannot be
  // changed freely.
  const play = useTimeline(pushToast);
  const overlay = useOverlay();
  const notes = useMilestoneNotes();
  const day = useDayFlow(overlay, play, notes.queueGuideNote);
  const tour = useTour();
  // Created through a function, so that one walker lasts as long as the screen. The scene and the
  // routes share it.
  const [walk] = useState(() => new SmithWalk(WORKSHOP_FLOOR));
  const [isInMuseum, setInMuseum] = useState(false);
  // A sword whose reveal was asked for by an open window. It is kept apart from the reveals of the
  // day, which `day` holds, and `closeReveal` tells the two apart by it.
  const [appraised, setAppraised] = useState<SwordId | null>(null);
  const routes = useRoutes({ walk, overlay, day, tour, enterMuseum: () => setInMuseum(true) });
  const prefs = useScenePrefs();
  const customerId = game.getCounterCustomerId();
  // Joins the state of the shop, the window, the customer and the museum into one string, which
  // differs as soon as one of them does.
  const descriptions = useDescriptions(`${game.isDayOpen()}.${overlay.id}.${customerId}.${isInMuseum}`);
  const firstWork = useFirstWork();
  const unlocks = useMenuUnlocks();
  useLanguageLog(game);
  // A walk under way must not go on after the screen is gone.
  useEffect(() => () => walk.stop(), [walk]);

  // Everything that may ask for the player's attention is handed over together and one answer
  // comes back. The scenes below are drawn by that answer, so two of them do not appear at once.
  const stage = onStage({
    appraised,
    hasDialog: Boolean(day.morning || day.summary || day.isPlanningSkip || day.skipResult),
    isSweeping: day.isSweeping,
    overlay: overlay.id,
    isServing: customerId !== null,
    isShopOpen: game.isDayOpen(),
    nextReveal: day.nextReveal,
    nextStory: day.nextStory,
    isAsked: firstWork.isAsking,
    isTouring: tour.isOn,
  });
  /** The smith can be walked. */
  const isWorld =
    stage.kind === 'workshop' || stage.kind === 'tour' || (stage.kind === 'sweep' && !overlay.id);
  // Written to the page as `data-gameplay-input`. During a sweep it is 'world' while no window is
  // open and 'menu' as soon as one is.
  const input: GameplayInput = isWorld ? 'world' : 'menu';
  const isTold = stage.kind === 'story';
  // The second argument is true while a customer is at the counter and also while a story is told.
  useWorkshopMusic(overlay.id, customerId !== null || isTold);
  // Nobody reads two things at once.
  useEffect(() => (isTold ? toastQueue.hold() : undefined), [isTold, toastQueue]);
  // Whoever opens something on the way to a place is not to be taken there after all.
  useEffect(() => {
    // Runs when the mode changes, so opening a window or starting a scene ends the walk, and
    // returning to the scene does not start it again.
    if (!isWorld) walk.stop();
  }, [isWorld, walk]);

  // Whoever leaves takes the counter's screen along.
  const isCounterDeserted = overlay.id === 'counter' && customerId === null;
  // biome-ignore lint/correctness/useExhaustiveDependencies: closes once for each departure
  useEffect(() => {
    // The flag is the sole dependency, so this runs when it turns true and not on each render
    // while it stays so. `overlay` is left out of the list on purpose, as the note for the linter
    // says.
    if (isCounterDeserted) overlay.close();
  }, [isCounterDeserted]);

  // Comes before the museum and all else, so a finished game cannot be covered by anything that
  // was still open.
  if (game.isGameOver()) {
    return (
      <GameOverScreen
        reason={game.getGameOverReason()}
        loanDueDay={game.getLoanInfo().dueDay}
        canReload={isInActiveSlot(game)}
        onReload={onReload}
        onTitle={onTitle}
      />
    );
  }
  // The scene, the windows and the dialogs are not drawn here, but this component stays mounted,
  // so their state in the hooks above is kept until the player leaves the museum. Notices need a
  // stack of their own, since the other one is not drawn.
  if (isInMuseum) {
    return (
      <>
        <SwordMuseum onExit={() => setInMuseum(false)} />
        <ToastStack />
      </>
    );
  }

  const { navigate, openMenu, openPlace, goToCounter } = routes;
  // What a goal can have the player do. It is passed to `goalRoute` together with the current goal
  // when a window asks for a route.
  const goalActions = { openShop: day.openShop, closeShop: day.closeShop, goToCounter, openPlace };
  const goal = facts.read(readCurrentObjective);
  // Ends either kind of reveal. Without a sword from a window, the day is told that its reveal is
  // finished; otherwise the sword is forgotten and the screen is refreshed, and the day's reveals
  // are left alone.
  const closeReveal = () => {
    if (appraised === null) return day.finishReveal();
    setAppraised(null);
    refresh();
  };

  // The provider also encloses the windows, dialogs and scenes outside `main`, so links inside
  // them can open other screens.
  return (
    <NavigationContext value={navigate}>
      <main className="shop" data-gameplay-input={input}>
        {/* It stands at the bottom, but Tab reaches it first: nothing is pressed more often. */}
        <DayBar
          descriptions={descriptions}
          onOpenShop={day.openShop}
          onCloseShop={day.closeShop}
          onSkip={day.planSkip}
          onServe={goToCounter}
          onLookAtForge={() => openPlace('forge')}
          onOpenGoals={() => openMenu('goals')}
          onOpenDeliveries={() => openMenu('delivery')}
        />
        <ResourceHud
          game={game}
          aside={
            <span {...descriptions.bind({ place: 'guide' })}>
              <PixelButton
                variant="wood"
                size="sm"
                aria-label={SCREEN_CATALOGUE.guide.name}
                onClick={() => navigate('guide')}
              >
                ？ 手引き
              </PixelButton>
            </span>
          }
        />
        <WarStrip />
        <div className="shop__stage">
          <Diorama
            walk={walk}
            tour={tour}
            isWorld={isWorld}
            isSweeping={day.isSweeping}
            hasLabels={prefs.hasLabels}
            isDetailed={prefs.guideLevel === 'detailed'}
            onOpenPlace={openPlace}
          />
          {tour.isOn && (
            <TourCard
              selected={tour.selected}
              hasLabels={prefs.hasLabels}
              onToggleLabels={() => setHotspotLabels(!prefs.hasLabels)}
              onOpen={(id) => navigate(id)}
              onBack={() => tour.select(null)}
              onClose={tour.end}
              onOpenGuide={() => navigate('guide')}
            />
          )}
        </div>
        <nav className="shop__menu" aria-label="工房の入口">
          <WorkshopMenu descriptions={descriptions} onOpen={openMenu} />
          {descriptions.target && !overlay.id && !tour.isOn && (
            <DescriptionBox target={descriptions.target} />
          )}
        </nav>
        <p className="control-hint">
          設備をクリック: 歩いて行って開く ・ 床をクリック: 歩く ・ 矢印 / WASD / 左スティックでも移動 ・
          決定: Enter / Z / A
        </p>
      </main>
      {overlay.id &&
        OVERLAYS[overlay.id]({
          close: overlay.close,
          focus: overlay.focus,
          appraise: setAppraised,
          // Adds the new sword to the day's reveals and leaves `appraised` alone, so closing its
          // scene goes through `finishReveal`. The window is closed first, as the reveal takes its
          // place.
          showBirth(swordId) {
            overlay.close();
            day.addReveal(swordId);
          },
          customerId,
          suspendCounter: day.suspendCounter,
          closeCounter: day.closeCounter,
          play,
          serveDeliverer: day.serveDeliverer,
          // The request for materials leads to the quests, by the same way as the menu.
          requestMaterials: () => openMenu('quests'),
          // The inner name is the imported function, not this property. It is bound here to the
          // game, the current goal and its actions, so a window gives just the destination.
          goalRoute: (destination) => goalRoute(game, goal, goalActions, destination),
          requests: requestHandlers(context, customerId, play),
          // The tour takes place in the scene, so the window over it is closed before the start.
          startTour() {
            overlay.close();
            tour.start();
          },
          toTitle: onTitle,
        })}
      <DayDialogs day={day} />
      {stage.kind === 'reveal' && (
        <SwordRevealScene
          key={stage.swordId}
          swordId={stage.swordId}
          autoReveal={appraised === null}
          onClose={closeReveal}
        />
      )}
      {stage.kind === 'story' && (
        <StoryPlayer key={stage.sceneId} sceneId={stage.sceneId} onComplete={day.finishStory} />
      )}
      <WorkshopGuide
        firstWork={firstWork}
        notes={notes}
        unlocks={unlocks}
        tour={tour}
        overlayId={overlay.id}
        closeOverlay={overlay.close}
        navigate={navigate}
        isBusy={day.nextReveal !== null || !['workshop', 'screen', 'question'].includes(stage.kind)}
        isServing={customerId !== null}
        isStoryToCome={day.nextStory !== null}
      />
      <ToastStack />
    </NavigationContext>
  );
}
