import { type ReactElement, useEffect, useState } from 'react';
import type { CustomerId } from '../../../core/rules/ids.ts';
import { customerBack, SPRITES } from '../../assets/index.ts';
import { LoopingGif } from '../../sprites/LoopingGif.tsx';
import { PixelLoop } from '../../sprites/PixelLoop.tsx';

const CYCLE_MS = 1000;

export interface CounterFigure {
  /** 0: nobody in particular yet. */
  customerId: CustomerId;
  appearanceKey: string;
}

const keyOf = (figure: CounterFigure | null): string =>
  figure ? `${figure.customerId}.${figure.appearanceKey}` : '';

/** Who stands at the counter, seen from behind. The one before fades away meanwhile. */
export function CounterCustomerSprite({ figure }: { figure: CounterFigure | null }): ReactElement {
  const [figures, setFigures] = useState<readonly CounterFigure[]>(figure ? [figure] : []);
  const key = keyOf(figure);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the key stands for the figure
  useEffect(() => {
    if (figure) setFigures((shown) => [...shown.filter((other) => keyOf(other) !== key), figure]);
  }, [key]);
  const remove = (gone: CounterFigure) =>
    setFigures((shown) => shown.filter((other) => keyOf(other) !== keyOf(gone)));
  return (
    <>
      {figures.map((shown) => {
        const isLeaving = keyOf(shown) !== key;
        return (
          <div
            key={keyOf(shown)}
            className={isLeaving ? 'scene-customer is-leaving' : 'scene-customer'}
            onAnimationEnd={isLeaving ? () => remove(shown) : undefined}
          >
            <LoopingGif src={customerBack(shown.appearanceKey, shown.customerId)} durationMs={CYCLE_MS} />
            <PixelLoop animation={SPRITES.fx.motes} className="scene-customer__motes" />
          </div>
        );
      })}
    </>
  );
}
