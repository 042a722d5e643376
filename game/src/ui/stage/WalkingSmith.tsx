/*
 * Turns the smith's walking state into a placed SmithSprite. The state gives the position and,
 * while he walks, the pose and mirroring; at rest the caller's pose is used unmirrored. The
 * vertical position also sets the size of the drawn figure, while the box around it stays the
 * same.
 */
import type { ReactElement } from 'react';
import { SMITH_SPRITES, type SmithPose } from '../assets/people.ts';
import { SmithSprite } from '../sprites/SmithSprite.tsx';
import type { SmithState } from './smith-walk.ts';
import { smithSpriteSize, units } from './stage.ts';

/**
 * Has to match the canvas surface in SmithSprite, or the picture would be stretched.
 */
const FIGURE = { width: 48, height: 88 };

const walkingPose = ({ facing }: SmithState): SmithPose =>
  facing === 'side' ? 'walkSide' : facing === 'back' ? 'walkBack' : 'walkFront';

export interface WalkingSmithProps {
  state: SmithState;
  poseAtRest?: SmithPose;
  depth: number;
}

/** The smith where he stands on a stage. */
export function WalkingSmith(props: WalkingSmithProps): ReactElement {
  const { state, poseAtRest = 'idle', depth } = props;
  const { x, y, isWalking, mirror } = state;
  const pose = isWalking ? walkingPose(state) : poseAtRest;
  const size = smithSpriteSize(y);
  // x and y name the point at his feet, the middle of the box's lower edge: at 100, 120 the box
  // starts at 76, 32.
  return (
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
        zIndex: depth,
      }}
    />
  );
}
