import { type ReactElement, useEffect, useState } from 'react';
import { logEvent, logScreen } from '../../app/play-log.ts';
import {
  getGuideLevel,
  isHotspotLabelsOn,
  setHotspotLabels,
  subscribeUiPrefs,
} from '../../app/preferences/interface-preferences.ts';
import { useGame } from '../../app/use-game.ts';
import { audio } from '../../audio/bus.ts';
import { SCREEN_CATALOGUE, type ScreenId } from '../../guide/screen-catalogue.ts';
import { getLocale, LOCALE_CHANGE_EVENT } from '../../i18n/locale.ts';
import { PixelButton } from '../kit/PixelButton.tsx';
import type { GameplayInput } from '../markers.ts';
import { type Navigate, NavigationContext } from '../window/navigation-context.ts';
import { ResourceHud } from '../window/ResourceHud.tsx';
import { readCurrentObjective } from './day/current-goal.ts';
import { DayBar } from './day/DayBar.tsx';
import { DayDialogs } from './day/DayDialogs.tsx';
import { useDayFlow } from './day/use-day-flow.ts';
import { Diorama } from './diorama/Diorama.tsx';
import { isPlace, type PlaceId, WALK_TARGETS } from './diorama/places.ts';
import { SmithWalk } from './diorama/smith-walk.ts';
import { GameOverScreen } from './GameOverScreen.tsx';
import { DescriptionBox } from './menu/DescriptionBox.tsx';
import { TourCard } from './menu/TourCard.tsx';
import { useDescriptions } from './menu/use-description.ts';
import { useTour } from './menu/use-tour.ts';
import { WarStrip } from './menu/WarStrip.tsx';
import { WorkshopMenu } from './menu/WorkshopMenu.tsx';
import { logMoment, momentOf } from './moment.ts';
import { ToastStack } from './notices/ToastStack.tsx';
import { goalRoute } from './routing/goal-route.ts';
import { type OverlayId, screenOf } from './routing/overlay-ids.ts';
import { requestHandlers } from './routing/request-handlers.ts';
import { useScreenLocks } from './routing/screen-locks.ts';
import { hasOverlay, OVERLAYS, SCENES } from './routing/screens.tsx';
import { useOverlay } from './routing/use-overlay.ts';
import { useWorkshopMusic } from './routing/workshop-music.ts';
import { useTimeline } from './timeline.ts';
import './WorkshopScreen.css';

export interface WorkshopScreenProps {
  onReload: () => void;
  onTitle: () => void;
}

/** The settings that the scene follows. */
const readScenePrefs = () => ({ hasLabels: isHotspotLabelsOn(), guideLevel: getGuideLevel() });

export function WorkshopScreen({ onReload, onTitle }: WorkshopScreenProps): ReactElement {
  const context = useGame();
  const { game, facts, pushToast } = context;
  const locks = useScreenLocks();
  const play = useTimeline(pushToast);
  const overlay = useOverlay();
  const day = useDayFlow(overlay, play);
  const tour = useTour();
  const [walk] = useState(() => new SmithWalk());
  const [isInMuseum, setInMuseum] = useState(false);
  const [appraised, setAppraised] = useState<number | null>(null);
  const [prefs, setPrefs] = useState(readScenePrefs);
  const customerId = game.getCounterCustomerId();
  const descriptions = useDescriptions(`${game.isDayOpen()}.${overlay.id}.${customerId}`);

  useEffect(() => subscribeUiPrefs(() => setPrefs(readScenePrefs())), []);
  useEffect(() => () => walk.stop(), [walk]);
  useEffect(() => {
    const log = (kind: string) => logEvent(kind, { ...momentOf(game), outcome: getLocale() });
    log('session:resume');
    const follow = () => log('locale:changed');
    window.addEventListener(LOCALE_CHANGE_EVENT, follow);
    return () => window.removeEventListener(LOCALE_CHANGE_EVENT, follow);
  }, [game]);

  // One thing at a time: a dialog of the day, then a new sword, then the story.
  const hasDialog = Boolean(day.morning || day.summary || day.isPlanningSkip || day.skipResult);
  const isFree = !overlay.id && !hasDialog && !day.isSweeping && customerId === null;
  const birth = isFree && appraised === null ? day.nextReveal : null;
  const story = isFree && appraised === null && birth === null && !game.isDayOpen() ? day.nextStory : null;
  const revealed = appraised ?? birth;
  const isCovered = Boolean(overlay.id || hasDialog || revealed !== null || story);
  const isWorld = !isCovered && !day.isSweeping && day.nextReveal === null;
  const input: GameplayInput = isWorld ? 'world' : 'menu';
  useWorkshopMusic(overlay.id, customerId !== null || story !== null);

  // Whoever leaves takes the counter's screen along.
  const isCounterEmpty = overlay.id === 'counter' && customerId === null;
  // biome-ignore lint/correctness/useExhaustiveDependencies: closes once for each departure
  useEffect(() => {
    if (isCounterEmpty) overlay.close();
  }, [isCounterEmpty]);

  const refuse = (reason: string) => {
    audio.se('se_ui_disabled');
    pushToast(reason);
  };
  /** Tells why a screen is still closed. */
  const isClosed = (id: ScreenId): boolean => {
    const lock = locks[id];
    if (lock?.locked) refuse(lock.reason);
    return lock?.locked ?? false;
  };
  const walkToPlace = (id: PlaceId, then: () => void) => {
    logScreen(id);
    walk.walkTo(WALK_TARGETS[id], then);
  };
  const serve = () => {
    const waiting = game.getCounterCustomerId();
    if (waiting === null) return day.serveNextCustomer();
    logMoment(game, 'counter:resume');
    game.beginConversation(waiting);
    overlay.open('counter');
  };
  const goToCounter = () => walkToPlace('counter', serve);

  const openPlace = (id: ScreenId) => {
    if (isClosed(id)) return;
    if (id === 'counter') {
      if (!game.isDayOpen()) pushToast('まず「店を開ける」で次の半月を始めよう。');
      else if (customerId === null && game.getRemainingCustomers() <= 0)
        pushToast('この半月の来店は終わった。');
      else goToCounter();
    } else if (id === 'gallery') {
      walkToPlace('gallery', () => {
        audio.se('se_ui_overlay_open');
        setInMuseum(true);
      });
    } else if (isPlace(id)) {
      walkToPlace(id, () => overlay.open(id));
    } else {
      logScreen(id);
      overlay.open(id);
    }
  };

  const navigate: Navigate = (destination, focus) => {
    tour.end();
    if (isClosed(destination)) return;
    const isAtCounter = overlay.id === 'counter';
    if (isAtCounter && destination === 'counter') return;
    if (isAtCounter) logMoment(game, 'counter:suspend');
    if (destination === 'counter' || destination === 'gallery') {
      overlay.close();
      openPlace(destination);
    } else {
      logScreen(destination);
      overlay.open(destination, focus);
    }
  };
  const openMenu = (id: OverlayId) => {
    if (isClosed(screenOf(id))) return;
    tour.end();
    logScreen(id);
    overlay.open(id);
  };

  if (game.isGameOver()) {
    return (
      <GameOverScreen
        reason={game.getGameOverReason()}
        loanDueDay={game.getLoanInfo().dueDay}
        onReload={onReload}
        onTitle={onTitle}
      />
    );
  }
  if (isInMuseum && SCENES.Museum) return <SCENES.Museum onLeave={() => setInMuseum(false)} />;

  const actions = { openShop: day.openShop, closeShop: day.closeShop, goToCounter, openPlace };
  const goal = facts.read(readCurrentObjective);
  return (
    <NavigationContext value={navigate}>
      <main className="shop" data-gameplay-input={input}>
        <ResourceHud
          game={game}
          aside={
            hasOverlay('guide') && (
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
            )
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
              onOpenGuide={hasOverlay('guide') ? () => navigate('guide') : undefined}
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
        <DayBar
          descriptions={descriptions}
          onOpenShop={day.openShop}
          onCloseShop={day.closeShop}
          onSkip={day.planSkip}
          onServe={goToCounter}
          onLookAtForge={() => walkToPlace('forge', () => overlay.open('forge'))}
          onOpenGoals={() => openMenu('goals')}
          onOpenDeliveries={() => openMenu('delivery')}
        />
      </main>
      {overlay.id &&
        OVERLAYS[overlay.id]?.({
          close: overlay.close,
          focus: overlay.focus,
          appraise: setAppraised,
          showBirth(swordId) {
            overlay.close();
            day.addReveal(swordId);
          },
          customerId,
          suspendCounter: day.suspendCounter,
          dismissCustomer: day.dismissCustomer,
          closeCounter: day.closeCounter,
          play,
          serveDeliverer: day.serveDeliverer,
          goalRoute: (destination) => goalRoute(game, goal, actions, destination),
          requests: requestHandlers(context, customerId, play),
          startTour() {
            overlay.close();
            tour.start();
          },
          toTitle: onTitle,
        })}
      <DayDialogs day={day} />
      {revealed !== null && SCENES.SwordReveal && (
        <SCENES.SwordReveal
          key={revealed}
          swordId={revealed}
          autoReveal={appraised === null}
          onClose={() => {
            if (appraised === null) day.finishReveal();
            else {
              setAppraised(null);
              context.refresh();
            }
          }}
        />
      )}
      {story !== null && SCENES.StoryPlayer && (
        <SCENES.StoryPlayer key={story} sceneId={story} onComplete={day.finishStory} />
      )}
      <ToastStack />
    </NavigationContext>
  );
}
