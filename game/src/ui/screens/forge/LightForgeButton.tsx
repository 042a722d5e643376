/*
 * Draws the button that lights the forge and leaves the decision to its caller, who supplies both
 * the disabled state and the action. The burning flame appears as its icon only while the button
 * can be pressed.
 */
import type { ReactElement } from 'react';
import { SPRITES } from '../../assets/index.ts';
import { PixelButton } from '../../kit/PixelButton.tsx';
import { PixelLoop } from '../../sprites/PixelLoop.tsx';

export function LightForgeButton({
  disabled,
  onClick,
}: {
  disabled: boolean;
  onClick: () => void;
}): ReactElement {
  return (
    // Whoever has read what it will be goes on from there.
    <span data-answers className="forge-light">
      <PixelButton
        size="lg"
        once
        coach="forge-light"
        disabled={disabled}
        icon={disabled ? undefined : <PixelLoop animation={SPRITES.fx.forgeFire} />}
        onClick={onClick}
      >
        炉に火を入れる
      </PixelButton>
    </span>
  );
}
