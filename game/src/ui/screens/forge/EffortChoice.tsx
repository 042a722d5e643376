/*
 * Offers the two ways of forging as a pair of toggle buttons and, as a separate component, tells
 * the chance of a mishap. The choice itself belongs to the parent: the buttons draw the given
 * effort and report a click through onChange.
 */
import type { ReactElement } from 'react';
import { useGameView } from '../../../app/use-game.ts';
import { audio } from '../../../audio/bus.ts';
import type { ForgeEffort } from '../../../core/workshop/records.ts';
import { translate } from '../../../i18n/translate.ts';
import { classNames } from '../../kit/class-names.ts';

export interface EffortChoiceProps {
  effort: ForgeEffort;
  onChange: (effort: ForgeEffort) => void;
  /** A greater forge lets the smith go all out. */
  canGoAllOut: boolean;
  /** Leaves the explanations to the tooltips. */
  isShort?: boolean;
}

/**
 * `locked` is no effort. It is the text that takes the place of the all-out note while that option
 * cannot be chosen.
 */
const NOTES = {
  steady: '確かな手つき。狙ったとおりの一本になる。',
  allout: '出来は上がるが、手が滑れば疵が残り、炉も余計に傷む。',
  locked: '炉を増築すれば、己を注いで打てるようになる。',
} as const;
const LABELS: Readonly<Record<ForgeEffort, string>> = {
  steady: '常の手で打つ',
  allout: '渾身で打つ',
};

export function EffortChoice({ effort, onChange, canGoAllOut, isShort }: EffortChoiceProps): ReactElement {
  const option = (id: ForgeEffort) => {
    // Only the all-out option can be locked; the steady one stays open whatever canGoAllOut says.
    // The lock disables the button but does not change `effort`, so the parent must not leave a
    // locked effort chosen.
    const isLocked = id === 'allout' && !canGoAllOut;
    const note = NOTES[isLocked ? 'locked' : id];
    return (
      <button
        type="button"
        disabled={isLocked}
        title={note}
        aria-pressed={effort === id}
        className={classNames('option', effort === id && 'is-selected')}
        onClick={() => {
          audio.se('se_ui_click');
          onChange(id);
        }}
      >
        <b>{LABELS[id]}</b>
        {!isShort && <span>{note}</span>}
      </button>
    );
  };
  return (
    <div className={classNames('forge-effort-pick', isShort && 'is-short')}>
      {option('steady')}
      {option('allout')}
    </div>
  );
}

export function MishapChance(): ReactElement {
  // The number is put in front of the percent sign unchanged, so it has to be a percentage
  // already: 12 reads as 12%, and 0.12 would read as 0.12%.
  const chance = useGameView(({ craft }) => craft.getForgeMishapChance());
  return (
    <p className="muted">{translate('渾身の手滑り率：半月ごとに {p}%（研鑽の軽減を含む）', { p: chance })}</p>
  );
}
