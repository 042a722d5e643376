import type { ReactElement } from 'react';
import { useGame } from '../../../app/use-game.ts';
import { SPRITES } from '../../assets/index.ts';
import { PixelButton } from '../../kit/PixelButton.tsx';
import { PixelLoop } from '../../sprites/PixelLoop.tsx';

/** Each work has a button of its own, so that a double click lights one forge. */
export function LightForgeButton({
  disabled,
  onClick,
}: {
  disabled: boolean;
  onClick: () => void;
}): ReactElement {
  const { craft } = useGame().game;
  return (
    <PixelButton
      key={craft.getActiveForgeCount()}
      size="lg"
      coach="forge-light"
      disabled={disabled}
      icon={disabled ? undefined : <PixelLoop animation={SPRITES.fx.forgeFire} />}
      onClick={onClick}
    >
      炉に火を入れる
    </PixelButton>
  );
}
