import type { AriaAttributes, ReactElement, ReactNode } from 'react';
import { audio } from '../../audio/bus.ts';
import type { CueName } from '../../audio/manifest.ts';
import { isAtRest } from '../input/resting-pointer.ts';
import type { ButtonAct, CoachTarget } from '../markers.ts';
import { classNames } from './class-names.ts';
import './PixelButton.css';

export type ButtonVariant = 'primary' | 'gold' | 'wood' | 'ghost' | 'danger' | 'magic' | 'success';
export type ButtonSize = 'sm' | 'md' | 'lg';

const CLICK_SOUNDS: Readonly<Record<ButtonVariant, CueName>> = {
  primary: 'se_ui_click_primary',
  gold: 'se_ui_click_primary',
  danger: 'se_ui_click_primary',
  success: 'se_ui_click_primary',
  wood: 'se_ui_click',
  magic: 'se_ui_click',
  ghost: 'se_ui_back',
};
const ACTS: Readonly<Partial<Record<ButtonVariant, ButtonAct>>> = {
  primary: 'main',
  gold: 'main',
  magic: 'main',
  success: 'main',
  danger: 'destroy',
};
const COLOURS: Readonly<Record<ButtonAct, ButtonVariant>> = {
  main: 'primary',
  destroy: 'danger',
  leave: 'ghost',
  help: 'ghost',
};
const HOVER_VOLUME = 0.35;

interface PixelButtonProps
  extends Pick<AriaAttributes, 'aria-label' | 'aria-expanded' | 'aria-controls' | 'aria-pressed'> {
  /** What it is for: by this the focus knows it. The colour follows from it, or it from the colour. */
  act?: ButtonAct;
  variant?: ButtonVariant;
  size?: ButtonSize;
  icon?: ReactNode;
  /** As wide as its container. */
  block?: boolean;
  disabled?: boolean;
  onClick?: () => void;
  /** For a press that is heard by what it does. */
  quiet?: boolean;
  /** Explains the button, or says why it is disabled. */
  title?: string;
  className?: string;
  /** Takes the focus when its part of the screen appears. Not for what ends, sells or spends something. */
  first?: boolean;
  /** Spends, sells, skips or ends something at each press, so that two quick ones must count once, by a key too. */
  once?: boolean;
  /** The name by which the tutorial's coach points at the button. */
  coach?: CoachTarget;
  children?: ReactNode;
}

export function PixelButton({
  act,
  variant = COLOURS[act ?? 'main'],
  size = 'md',
  icon,
  block,
  disabled,
  onClick,
  quiet,
  title,
  className,
  first,
  once,
  coach,
  children,
  ...aria
}: PixelButtonProps): ReactElement {
  const press =
    onClick &&
    (() => {
      if (!quiet) audio.se(CLICK_SOUNDS[variant]);
      onClick();
    });
  return (
    <button
      type="button"
      {...aria}
      title={title}
      disabled={disabled}
      data-act={act ?? ACTS[variant]}
      data-first={first || undefined}
      data-once={once || undefined}
      data-coach={coach}
      className={classNames(
        'px-btn',
        `px-btn--${variant}`,
        `px-btn--${size}`,
        block && 'is-block',
        className,
      )}
      onClick={press}
      onPointerEnter={(event) => {
        if (!disabled && !isAtRest(event)) audio.se('se_ui_hover', { volume: HOVER_VOLUME });
      }}
    >
      {icon && <span className="px-btn__icon">{icon}</span>}
      {children !== undefined && children !== null && <span className="px-btn__label">{children}</span>}
    </button>
  );
}
