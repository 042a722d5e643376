import {
  type HTMLAttributes,
  type MouseEvent,
  type PointerEvent,
  type ReactElement,
  type RefObject,
  useRef,
} from 'react';
import type { LayerMarker } from '../markers.ts';
import { classNames } from './class-names.ts';
import { useEscapeClose } from './escape-stack.ts';
import { useLayerFocus } from './layer-focus.ts';

export interface LayerProps extends Omit<HTMLAttributes<HTMLDivElement>, 'className'> {
  /** By which the keyboard and the gamepad know it for a layer. */
  marker: LayerMarker;
  className?: string;
  /** What Escape does. Without it the layer stays, and so does all that lies beneath it. */
  onClose?: (() => void) | null;
  /** What a press on the layer itself does, beside all that stands on it. */
  onPressBeside?: () => void;
  ref?: RefObject<HTMLDivElement | null>;
}

/**
 * Lies over the page until it is closed. It takes the focus, to what is marked as first in it, and gives it back; Tab
 * goes round inside, and one Escape closes one layer. Every window and dialog stands on one.
 */
export function Layer(props: LayerProps): ReactElement {
  const { marker, className, onClose, onPressBeside, ref, children, ...rest } = props;
  const own = useRef<HTMLDivElement>(null);
  const layer = ref ?? own;
  const isPressed = useRef(false);
  useEscapeClose(onClose);
  useLayerFocus(layer);

  // Whoever marks a text and slips past the edge does not mean to leave.
  const notePress = (event: PointerEvent) => {
    isPressed.current = event.target === event.currentTarget;
  };
  const pressBeside = (event: MouseEvent) => {
    if (isPressed.current && event.target === event.currentTarget) onPressBeside?.();
  };
  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: a shortcut for the pointer; Escape does the same
    <div
      role="dialog"
      aria-modal="true"
      tabIndex={-1}
      onPointerDown={notePress}
      onClick={pressBeside}
      {...rest}
      ref={layer}
      className={classNames(marker, className)}
    >
      {children}
    </div>
  );
}
