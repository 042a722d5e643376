import { type ReactElement, useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { useGame, useShopStatus } from '../../../app/use-game.ts';
import { type SmithPose, SPRITES } from '../../assets/index.ts';
import { PixelLoop } from '../../sprites/PixelLoop.tsx';
import type { SmithWalk } from '../../stage/smith-walk.ts';
import { units } from '../../stage/stage.ts';
import { WalkingSmith } from '../../stage/WalkingSmith.tsx';
import { smithDepth } from './layers.ts';
import { WALK_TARGETS } from './places.ts';

const BOW_MS = 1300;
const AT_FORGE = 34;
const SPARK = { x: 40, y: 84, width: 26 };

/** The smith bows when something was sold. */
function useBow(sales: number): boolean {
  const [isBowing, setBowing] = useState(false);
  const before = useRef(sales);
  useEffect(() => {
    const isSale = sales > before.current;
    before.current = sales;
    setBowing(isSale);
    if (!isSale) return;
    const timer = setTimeout(() => setBowing(false), BOW_MS);
    return () => clearTimeout(timer);
  }, [sales]);
  return isBowing;
}

/** Renders alone on each frame of a walk. */
export function SmithFigure({ walk }: { walk: SmithWalk }): ReactElement {
  const state = useSyncExternalStore(walk.subscribe, walk.getState);
  const { game } = useGame();
  const { forging } = useShopStatus();
  const isBowing = useBow(game.statistics.getTotalTransactions());
  const { x, y, isWalking } = state;
  const { forge } = WALK_TARGETS;
  const isForging = forging > 0 && Math.hypot(forge.x - x, forge.y - y) <= AT_FORGE;
  const pose: SmithPose = isBowing ? 'bow' : isForging ? 'forge' : 'idle';
  return (
    <>
      <WalkingSmith state={state} poseAtRest={pose} depth={smithDepth(y)} />
      {isForging && !isWalking && (
        <PixelLoop
          animation={SPRITES.fx.spark}
          className="scene-layer scene__spark"
          style={{ left: units(SPARK.x), top: units(SPARK.y), width: units(SPARK.width) }}
        />
      )}
    </>
  );
}
