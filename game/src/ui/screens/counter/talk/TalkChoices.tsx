/*
 * Renders the answers a player can give in a talk, each as a button with its attitude, terms and
 * foreseeable effects, and a legend below them. Whether an answer is enabled comes from the view;
 * a click only hands the choice's id to onChoose, and no state is kept here. The chips that show
 * effects are shared with the talk panel, which uses them again for the outcome of an answer.
 */
import type { ReactElement } from 'react';
import { useGame } from '../../../../app/use-game.ts';
import type { Attitude } from '../../../../content/conversation/scene.ts';
import type { EffectPreview } from '../../../../core/counter/conversation/answers/effect-preview.ts';
import type {
  ConversationChoice,
  ConversationView,
} from '../../../../core/counter/conversation/talk-view.ts';
import { getLocale } from '../../../../i18n/locale.ts';
import { RawText } from '../../../../i18n/raw-text.ts';
import { translate } from '../../../../i18n/translate.ts';
import { SALE_TERM_LABELS } from '../../parts/trade-labels.ts';
import { EYE_LEVEL_REVEAL_LINES, IMPRESSION_TRUST_NOTE } from './effect-words.ts';
import { formatTalkEffect, isHarmfulEffect } from './talk-effects.ts';

/**
 * The mark is printed on the button, the marker is its CSS class, and the hint is the tooltip
 * while the answer is enabled.
 */
const TALK_ATTITUDES: Readonly<Record<Attitude, { mark: string; marker: string; hint: string }>> = {
  honest: { mark: '誠実', marker: 'is-honest', hint: '誠実に応える' },
  business: { mark: '商売', marker: 'is-business', hint: '商人として応える' },
  flatter: { mark: '追従', marker: 'is-flatter', hint: '相手に合わせる' },
  insight: { mark: '見抜く', marker: 'is-insight', hint: '相手を読む — 鑑定眼が要る' },
};
const TALK_CHOICE_NOTE = '誠実・商売・追従は、相手によって返り方が変わる。見抜くには鑑定眼が要る。';

/** The eye level that shows everything. */
const FULL_INSIGHT = 5;

interface TalkChoicesProps {
  view: ConversationView;
  onChoose: (choiceId: string) => void;
}

export function TalkChoices({ view, onChoose }: TalkChoicesProps): ReactElement {
  const { choices, vars, effectInsightLevel: eye } = view;
  const showsImpression = choices.some(({ effects }) => effects.some(({ kind }) => kind === 'impression'));
  // The lines start at level 1, so the index is one below the eye: level 3 reads index 2, which
  // speaks of Lv.4. Math.max lets level 0 share the first line, and from level 5 on there is
  // nothing left to announce.
  const nextReveal = eye < FULL_INSIGHT ? EYE_LEVEL_REVEAL_LINES[Math.max(0, eye - 1)] : undefined;
  // A pending reveal wins over the note on impression, so that note appears only once the eye is
  // at its full level and some choice touches impression.
  const note = nextReveal ?? (showsImpression ? IMPRESSION_TRUST_NOTE : undefined);
  return (
    <>
      <div data-answers className="talk__choices">
        {choices.map((choice) => (
          <TalkChoice key={choice.id} choice={choice} vars={vars} onChoose={onChoose} />
        ))}
      </div>
      <p className="talk__legend soft">
        {TALK_CHOICE_NOTE} {note && <RawText text={note[getLocale()]} />}
      </p>
    </>
  );
}

interface TalkChoiceProps {
  choice: ConversationChoice;
  vars: ConversationView['vars'];
  onChoose: (choiceId: string) => void;
}

/**
 * A disabled answer gives its lock reason twice, as the tooltip in place of the hint and as text
 * behind the effects.
 */
function TalkChoice({ choice, vars, onChoose }: TalkChoiceProps): ReactElement {
  const { id, label, attitude, enabled, lockReason, cost, tradeAction, effects } = choice;
  // Read anew on each render, so the gold effect disappears as soon as the cost exceeds the purse.
  // A cost equal to the gold still shows it.
  const gold = useGame().game.getGold();
  // What cannot be paid is named by the reason.
  const shown = cost > gold ? effects.filter(({ kind }) => kind !== 'gold') : effects;
  // An attitude that is missing from the table at run time is drawn as honest instead of breaking
  // the destructuring.
  const { mark, marker, hint } = TALK_ATTITUDES[attitude] ?? TALK_ATTITUDES.honest;
  return (
    <button
      type="button"
      disabled={!enabled}
      title={enabled ? hint : lockReason}
      className={`talk-choice ${marker}`}
      data-once={cost > 0 || undefined}
      onClick={() => onChoose(id)}
    >
      <span className="talk-choice__mark">{mark}</span>
      <span>
        <RawText text={translate(label, vars)} />
        {tradeAction && (
          <span className="talk-choice__terms soft">
            {SALE_TERM_LABELS[tradeAction]}
            {' · '}
            次に条件を確認
          </span>
        )}
      </span>
      <span className="talk-choice__effects">
        <EffectChips effects={shown} />
        {!enabled && <span className="soft">{lockReason}</span>}
      </span>
    </button>
  );
}

/**
 * Whatever isHarmfulEffect does not flag is styled as good, including an effect whose direction is
 * not known yet. Kind and target form the key, so one list should hold each pair once.
 */
export function EffectChips({ effects }: { effects: readonly EffectPreview[] }): ReactElement[] {
  return effects.map((effect) => (
    <span
      key={`${effect.kind}.${effect.target}`}
      className={isHarmfulEffect(effect) ? 'talk-effect bad' : 'talk-effect good'}
    >
      <RawText text={formatTalkEffect(effect, getLocale())} />
    </span>
  ));
}
