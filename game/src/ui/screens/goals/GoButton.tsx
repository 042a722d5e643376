/*
 * Closes the goals and then follows a route; without a variant the button is medium-sized and
 * marked as first, with one it is small.
 */
import type { ReactElement } from 'react';
import { type ButtonVariant, PixelButton } from '../../kit/PixelButton.tsx';
import type { Route } from './goal-route.ts';

export interface GoButtonProps {
  route: Route;
  variant?: ButtonVariant;
  onClose: () => void;
}

/** Leaves the goals for the place where one is reached. */
export function GoButton({ route, variant, onClose }: GoButtonProps): ReactElement {
  return (
    <PixelButton
      first={!variant}
      variant={variant}
      size={variant ? 'sm' : 'md'}
      onClick={() => {
        // The panel is closed before the route runs.
        onClose();
        route.go();
      }}
    >
      {route.label}
      {' ▸'}
    </PixelButton>
  );
}
