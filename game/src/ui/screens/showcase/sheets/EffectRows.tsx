/*
 * Lists the effects of the display in percent, and beside each one what a trial would make of it,
 * when there is one.
 */
import type { ReactElement } from 'react';
import type { ExhibitionEvaluation } from '../../../../core/counter/exhibition/appeal.ts';
import { withPlusSign } from '../../parts/texts.ts';

/**
 * The rows appear in this order. satisfies checks the field names against ExhibitionEvaluation,
 * and as const keeps them literal, so that effect[field] stays typed.
 */
const EFFECT_ROWS = [
  ['authorityPercent', '工房の技量への期待'],
  ['affinityPercent', '好みの展示'],
  ['uneasePercent', '魔力への警戒'],
  ['totalPercent', '支払い意欲への展示効果'],
] as const satisfies readonly (readonly [keyof ExhibitionEvaluation, string])[];

export interface EffectRowsProps {
  effect: ExhibitionEvaluation;
  /** What a change would make of it. */
  trial?: ExhibitionEvaluation;
}

/**
 * Both evaluations are read by the same field, so old and new can't get out of step.
 */
export function EffectRows({ effect, trial }: EffectRowsProps): ReactElement {
  return (
    <dl className="facts exhibition-effects">
      {EFFECT_ROWS.map(([field, label]) => (
        <div key={field}>
          <dt>{label}</dt>
          <dd className="num">
            {withPlusSign(effect[field])}%
            {trial && (
              <>
                {' → '}
                <b>{withPlusSign(trial[field])}%</b>
              </>
            )}
          </dd>
        </div>
      ))}
    </dl>
  );
}
