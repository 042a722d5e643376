import { type ReactElement, useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { useGame, useShopStatus } from '../../../app/use-game.ts';
import { SMITH_SPRITES, type SmithPose, SPRITES } from '../../assets/index.ts';
import { PixelLoop } from '../../sprites/PixelLoop.tsx';
import { SmithSprite } from '../../sprites/SmithSprite.tsx';
import { smithSpriteSize } from '../../stage/stage.ts';
import { smithDepth } from './layers.ts';
import { WALK_TARGETS } from './places.ts';
import { units } from './SceneLayers.tsx';
import type { SmithState, SmithWalk } from './smith-walk.ts';

const BOW_MS = 1300;
const AT_FORGE = 34;
const FIGURE = { width: 48, height: 88 };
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

function poseOf({ isWalking, facing }: SmithState, isBowing: boolean, isForging: boolean): SmithPose {
  if (isWalking) return facing === 'side' ? 'walkSide' : facing === 'back' ? 'walkBack' : 'walkFront';
  if (isBowing) return 'bow';
  return isForging ? 'forge' : 'idle';
}

/** Renders alone on each frame of a walk. */
export function SmithFigure({ walk }: { walk: SmithWalk }): ReactElement {
  const state = useSyncExternalStore(walk.subscribe, walk.getState);
  const { game } = useGame();
  const { forging } = useShopStatus();
  const isBowing = useBow(game.statistics.getTotalTransactions());
  const { x, y, isWalking, mirror } = state;
  const { forge } = WALK_TARGETS;
  const isForging = forging > 0 && Math.hypot(forge.x - x, forge.y - y) <= AT_FORGE;
  const pose = poseOf(state, isBowing, isForging);
  const size = smithSpriteSize(y);
  return (
    <>
      <SmithSprite
        src={SMITH_SPRITES[pose]}
        animation={pose}
        title="エルフの鍛冶師"
        gridWidth={size.width}
        gridHeight={size.height}
        style={{
          translate: `${units(Math.round(x - FIGURE.width / 2))} ${units(Math.round(y) - FIGURE.height)}`,
          width: units(FIGURE.width),
          height: units(FIGURE.height),
          scale: isWalking ? `${mirror} 1` : undefined,
          zIndex: smithDepth(y),
        }}
      />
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
