import type { ReactElement, ReactNode } from 'react';
import type { Expression } from '../../../../content/conversation/scene.ts';
import { RawText } from '../../../../i18n/raw-text.ts';
import { translate } from '../../../../i18n/translate.ts';
import { BACKDROPS } from '../../../assets/places.ts';
import { characterPortrait, customerBack } from '../../../assets/portraits.ts';
import { useFittingText } from '../../../kit/fitting-text.ts';
import { PixelImage } from '../../../kit/PixelImage.tsx';
import { TalkPortrait } from './TalkPortrait.tsx';

/** Speaks for the smith's own eyes. */
export const OBSERVER = '観察';
export const VISITOR = '{name}';

export interface TalkLine {
  speaker?: string;
  text: string;
}

export interface TalkStageProps {
  appearanceKey: string;
  name: string;
  expression?: Expression;
  line: TalkLine | undefined;
  vars: Readonly<Record<string, string>>;
  /** What was on the visitor's mind when the talk began. */
  opening?: readonly TalkLine[];
  /** What follows is decided, not read: the line keeps the focus until the player steers on. */
  isLast?: boolean;
  /** A click on the bubble turns the page, as in the scenes of the story. */
  onTurn?: () => void;
  /** Beside the line. */
  children?: ReactNode;
}

export function TalkStage(props: TalkStageProps): ReactElement {
  const { appearanceKey, name, expression = 'normal', line, vars, opening = [], children } = props;
  const { isLast, onTurn } = props;
  const bubble = useFittingText();
  const text = line && translate(line.text, vars);
  return (
    <div className="talk__stage">
      <PixelImage src={BACKDROPS.workshop} className="talk__backdrop" />
      {!characterPortrait(appearanceKey) && (
        <PixelImage src={customerBack(appearanceKey, undefined)} className="talk__visitor" />
      )}
      <TalkPortrait appearanceKey={appearanceKey} name={name} expression={expression} />
      {/* biome-ignore lint/a11y/noStaticElementInteractions: a shortcut for the pointer; the button below does the same */}
      {/* biome-ignore lint/a11y/useKeyWithClickEvents: as above */}
      <div
        ref={bubble}
        data-first={isLast || undefined}
        className="talk__bubble scroll on-parch"
        aria-live="polite"
        onClick={onTurn}
      >
        {opening.map((remark) => (
          <p key={remark.text} className="talk__remark">
            <b className="soft">
              <RawText text={translate(remark.speaker ?? OBSERVER, vars)} />
            </b>{' '}
            <RawText text={translate(remark.text, vars)} />
          </p>
        ))}
        {line && text && (
          <>
            <b className="talk__speaker">
              <RawText text={translate(line.speaker ?? OBSERVER, vars)} />
            </b>
            <p className="talk__line">
              <RawText text={text} />
            </p>
          </>
        )}
        {children}
      </div>
    </div>
  );
}
