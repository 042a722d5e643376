/*
 * Runs the museum hall: the smith walks by keys or clicks, and the case nearest to him can be
 * opened. Gallery data gives the cases, the layout gives a spot for each by the same index, and
 * the walk store gives the smith's position. Two pieces of state, the open case and the sword in
 * detail, decide whether the hall or a dialog has the input. While either is set, no case counts
 * as near, the hall's animations are switched off and clicks on the floor are ignored. A
 * successful enshrining comes back from the menu as a slot id and lights that case for a short
 * time.
 */
import { type MouseEvent, type ReactElement, useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { useGame, useGameView } from '../../../app/use-game.ts';
import type { SwordId } from '../../../core/rules/ids.ts';
import { MUSEUM_ART } from '../../assets/museum.ts';
import { KeyName } from '../../kit/KeyName.tsx';
import { PixelButton } from '../../kit/PixelButton.tsx';
import { PixelImage } from '../../kit/PixelImage.tsx';
import { AnimationActiveContext } from '../../sprites/animation-active.ts';
import { PixelLoop } from '../../sprites/PixelLoop.tsx';
import { useCamera } from '../../stage/camera.ts';
import { MUSEUM_FLOOR } from '../../stage/museum-floor.ts';
import { SmithWalk } from '../../stage/smith-walk.ts';
import { clickedPoint, STAGE } from '../../stage/stage.ts';
import { usePlaceKeys } from '../../stage/use-place-keys.ts';
import { WalkingSmith } from '../../stage/WalkingSmith.tsx';
import { ResourceHud } from '../../window/ResourceHud.tsx';
import { layoutMuseumCases, museumHallGrade, nearestCaseIndex } from './case-layout.ts';
import { readGallery } from './gallery-view.ts';
import { MuseumCase } from './MuseumCase.tsx';
import { MuseumCaseMenu } from './MuseumCaseMenu.tsx';
import { MuseumSwordDetail } from './MuseumSwordDetail.tsx';
import './museum.css';

/**
 * In milliseconds, the time after which the enshrined slot is forgotten again.
 */
const ENSHRINE_MS = 560;
/**
 * Key names in lower case, handed to the place keys as the ways out of the hall.
 */
const LEAVE_KEYS = ['escape', 'x', 'backspace'];
/** Every case and the smith's whole way lie in it, in units of the stage. */
const CORE = { width: 288, height: 150 };
/**
 * The point handed to the camera together with CORE; its x is half the stage's width.
 */
const MIDDLE = { x: STAGE.width / 2, y: 89 };

/**
 * Built once outside the component, since it depends on no state, and shared by both backdrop
 * elements.
 */
const beyond = { backgroundImage: `url(${MUSEUM_ART.background.sheet})` };

/** The slot in which a sword has just been enshrined, for as long as its light lasts. */
function useEnshrined(): [number | null, (slotId: number) => void] {
  // The id is wrapped in an object so that each call sets a new reference. Enshrining twice in the
  // same slot therefore runs the effect again and gives the second light its full time; a bare
  // number would count as unchanged.
  const [enshrined, setEnshrined] = useState<{ slotId: number } | null>(null);
  useEffect(() => {
    if (!enshrined) return;
    const timer = setTimeout(() => setEnshrined(null), ENSHRINE_MS);
    // Drops the old timer when another sword is enshrined or the hall is left. Otherwise the first
    // timer would put out the second light too early.
    return () => clearTimeout(timer);
  }, [enshrined]);
  return [enshrined?.slotId ?? null, (slotId) => setEnshrined({ slotId })];
}

/** The hall of the swords that the smith keeps. He walks from case to case. */
export function SwordMuseum({ onExit }: { onExit: () => void }): ReactElement {
  const { game } = useGame();
  // The initializer function makes one walk for the life of the hall. A plain argument would build
  // a new SmithWalk on every render and throw it away.
  const [walk] = useState(() => new SmithWalk(MUSEUM_FLOOR));
  const [openCaseSlotId, setOpenCaseSlotId] = useState<number | null>(null);
  const [detailSwordId, setDetailSwordId] = useState<SwordId | null>(null);
  const [enshrinedSlotId, enshrine] = useEnshrined();
  const cases = useGameView(readGallery);
  // Spots and cases share their index. For no cases the layout still yields one spot, but nothing
  // is drawn there, because the rendering goes through the cases.
  const spots = layoutMuseumCases(cases.length);
  const occupied = cases.filter(({ sword }) => sword).length;
  // Five swords give ceil(5 / 2) = 3, which picks the rank picture at index 2.
  const grade = museumHallGrade(occupied);

  // True while neither dialog is open.
  const isWorld = openCaseSlotId === null && detailSwordId === null;
  // The snapshot is an index or null, not the walk's state. React compares it and renders the hall
  // again when another case becomes the nearest, not for every step in between.
  const near = useSyncExternalStore(walk.subscribe, () =>
    isWorld ? nearestCaseIndex(spots, walk.getState()) : null,
  );
  // Turns an index of the list into a slot id. An index without a case gives null, which leaves
  // the menu closed.
  const openCase = (index: number) => setOpenCaseSlotId(cases[index]?.slot.SlotID ?? null);
  // Ends a walk that is still going on when the hall is unmounted.
  useEffect(() => () => walk.stop(), [walk]);
  usePlaceKeys(walk, {
    isActive: isWorld,
    // The result tells the key handling whether the key was used; away from the cases it is false.
    onUse() {
      if (near !== null) openCase(near);
      return near !== null;
    },
    onLeave: onExit,
    leaveKeys: LEAVE_KEYS,
  });

  const stage = useRef<HTMLDivElement>(null);
  useCamera(stage, CORE, MIDDLE);
  const walkToClick = (event: MouseEvent) => {
    // Clicks on buttons inside the stage bubble up to here. Without the check, a click on one
    // would also send the smith to the clicked point.
    if (isWorld && !(event.target as Element).closest('button')) walk.walkTo(clickedPoint(event));
  };

  return (
    <main className="museum" data-gameplay-input={isWorld ? 'world' : 'menu'}>
      <ResourceHud game={game} />
      <div className="museum__hall">
        {/* biome-ignore lint/a11y/noStaticElementInteractions: the keys walk too */}
        {/* biome-ignore lint/a11y/useKeyWithClickEvents: as above */}
        <div ref={stage} className="museum__stage" onClick={walkToClick}>
          <i className="museum__beyond" style={beyond} />
          <i className="museum__beyond" style={beyond} />
          <AnimationActiveContext value={isWorld}>
            <PixelLoop animation={MUSEUM_ART.background} className="museum__background" />
            {cases.map(({ slot, sword }, index) => {
              // Exists for every case, since the layout is made from the same count.
              const spot = spots[index]!;
              return (
                <MuseumCase
                  key={slot.SlotID}
                  spot={spot}
                  position={slot.Position}
                  sword={sword}
                  isNear={near === index}
                  isEnshrined={enshrinedSlotId === slot.SlotID}
                  onUse={() => walk.walkTo({ x: spot.standX, y: spot.standY }, () => openCase(index))}
                />
              );
            })}
            <Smith walk={walk} />
          </AnimationActiveContext>
        </div>
      </div>
      <footer className="museum__bar on-wood">
        <PixelImage src={MUSEUM_ART.rank[grade - 1]!} size={48} alt={`殿堂の格 ${grade}`} />
        <p className="museum__name">
          <PixelImage src={MUSEUM_ART.nav} size={16} />
          <span>
            魔剣博物館 — 収蔵 {occupied} / {cases.length} 席
          </span>
        </p>
        <p className="museum__hint">
          移動: 矢印 / WASD / 左スティック ・ 決定: Enter / Z / A ・ 店へ戻る: Esc / X / B
        </p>
        <PixelButton size="lg" onClick={onExit}>
          店に戻る<KeyName pad="B">Esc / X</KeyName>
        </PixelButton>
      </footer>
      {openCaseSlotId !== null && (
        <MuseumCaseMenu
          slotId={openCaseSlotId}
          onClose={() => setOpenCaseSlotId(null)}
          onDetail={(swordId) => {
            // The menu is closed as the detail opens, so the two dialogs are not shown together.
            setOpenCaseSlotId(null);
            setDetailSwordId(swordId);
          }}
          onEnshrined={enshrine}
        />
      )}
      {detailSwordId !== null && (
        <MuseumSwordDetail swordId={detailSwordId} onClose={() => setDetailSwordId(null)} />
      )}
    </main>
  );
}

/** Renders alone on each frame of a walk. Beside a case he stands before it. */
function Smith({ walk }: { walk: SmithWalk }): ReactElement {
  // Subscribes to the whole walk state, which keeps the frequent updates inside this small
  // component.
  const state = useSyncExternalStore(walk.subscribe, walk.getState);
  // The depth is an odd whole number: at y = 158.7 it is 158 * 2 + 1 = 317. A smith further down
  // the stage gets a greater one.
  return <WalkingSmith state={state} depth={Math.floor(state.y) * 2 + 1} />;
}
