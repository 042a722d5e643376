/*
 * Draws its children until one of them throws while rendering, then puts a message and a button
 * that reloads the page in their place. It is a class because React offers no hook for this.
 */
import { Component, type ReactNode } from 'react';
import { focusPrimary } from '../ui/input/focus.ts';
import { PixelButton } from '../ui/kit/PixelButton.tsx';
import './DrawingFailure.css';

/** Without it, an error while drawing would leave an empty window. */
export class DrawingFailure extends Component<{ children: ReactNode }, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  /**
   * React calls this for errors thrown while descendants render, not for those in event handlers
   * or timers.
   */
  static getDerivedStateFromError(): { hasFailed: boolean } {
    return { hasFailed: true };
  }

  override render(): ReactNode {
    // Nothing sets the flag back; only the reload brings the children again.
    if (!this.state.hasFailed) return this.props.children;
    return (
      <main ref={(main) => void (main && focusPrimary(main))} className="drawing-failure">
        <p role="alert">この画面を表示できなかった。ここまでの進行は「続きから」で再開できる。</p>
        <PixelButton variant="gold" onClick={() => location.reload()}>
          タイトルへ戻る
        </PixelButton>
      </main>
    );
  }
}
