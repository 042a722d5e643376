import { type ReactElement, useState } from 'react';
import { useGame } from '../../../app/use-game.ts';
import { formatSpan } from '../../../core/rules/date-text.ts';
import { translate } from '../../../i18n/translate.ts';
import { goOnToMainAct } from '../../input/focus.ts';
import { formatGold } from '../../kit/numbers.ts';
import { Panel } from '../../kit/Panel.tsx';
import { PixelButton } from '../../kit/PixelButton.tsx';
import {
  SKIP_ALWAYS_STOPS,
  SKIP_SPANS,
  SKIP_STOP_OPTIONS,
  SKIP_STOP_REASONS,
  type SkipOption,
} from '../../screens/settings/time-skip-tables.ts';
import { OverlayWindow } from '../../window/OverlayWindow.tsx';
import './day-dialogs.css';

export interface TimeSkipPlanDialogProps {
  maxTurns: number;
  onSkip: (turns: number) => void;
  onClose: () => void;
}

export function TimeSkipPlanDialog({ maxTurns, onSkip, onClose }: TimeSkipPlanDialogProps): ReactElement {
  const { game, refresh } = useGame();
  const [options, setOptions] = useState(() => game.getTimeSkipOptions());
  const spans = SKIP_SPANS.filter((turns) => turns <= maxTurns);
  const [span, setSpan] = useState(spans[Math.floor((spans.length - 1) / 2)] ?? maxTurns);

  /** Kept at once: the choice holds for the next time too, even when nothing is skipped now. */
  const toggle = ({ key }: SkipOption) => {
    const isOn = !options[key];
    setOptions({ ...options, [key]: isOn });
    game.setTimeSkipOptions({ [key]: isOn });
    refresh();
  };
  const cost = game.getDailyUpkeep() * span;
  const isAnyChosen = SKIP_STOP_OPTIONS.some(({ key }) => options[key]);

  return (
    <OverlayWindow
      title="炉を見つめる"
      subtitle="どこで顔を上げるか、どこまで送るかを決めてから"
      onClose={onClose}
      footer={
        <>
          <p className="skip-plan__cost">
            {translate('維持費の目安：{cost}（選んだ期間をすべて送った場合）。手元：{gold}。', {
              cost: formatGold(cost),
              gold: formatGold(game.getGold()),
            })}
            {cost > game.getGold() && (
              <span className="bad">
                手元の資金では、この期間の維持費を賄えない。短い期間を選ぶか、先に剣を売ろう。
              </span>
            )}
          </p>
          <PixelButton act="leave" onClick={onClose}>
            やめる
          </PixelButton>
          <PixelButton variant="primary" onClick={() => onSkip(span)}>
            {translate('{span}ぶん、炉を見つめる', { span: formatSpan(span) })}
          </PixelButton>
        </>
      }
    >
      <div className="day-panels">
        <Panel title="どこで止めるか">
          <div className="skip-stops">
            {SKIP_STOP_OPTIONS.map((option) => (
              <button
                key={option.key}
                type="button"
                className="chip skip-stop"
                aria-pressed={options[option.key]}
                onClick={() => toggle(option)}
              >
                <span className="skip-stop__check">{options[option.key] ? '✓' : ''}</span>
                <span>{option.label}</span>
              </button>
            ))}
            {SKIP_ALWAYS_STOPS.map((kind) => (
              <button key={kind} type="button" className="chip skip-stop" aria-pressed disabled>
                <span className="skip-stop__check">✓</span>
                <span>
                  <span>{SKIP_STOP_REASONS[kind]}</span>
                  <span className="muted">（常に止まる）</span>
                </span>
              </button>
            ))}
          </div>
          {options.stopOnExhibitionRequest && !options.stopOnCustomer && (
            <p className="muted">
              来店は送っても、購入希望のある客を残して止まる。未読の会話は接客で続ける。
            </p>
          )}
          {!isAnyChosen && (
            <p className="warn">何も選んでいない。この場合は指定した長さぶん、そのまま送る。</p>
          )}
        </Panel>
        <Panel title="どこまで送るか">
          <div className="skip-spans">
            {spans.map((turns) => (
              <PixelButton
                key={turns}
                first={turns === span}
                aria-pressed={turns === span}
                size="sm"
                variant={turns === span ? 'gold' : 'wood'}
                className={turns === span ? 'is-selected' : undefined}
                onClick={() => {
                  setSpan(turns);
                  if (turns === span) goOnToMainAct(document.activeElement as HTMLElement);
                }}
              >
                {formatSpan(turns)}
              </PixelButton>
            ))}
          </div>
          <p className="muted">選んだ長さが上限。止める報せに当たれば、その朝で手を止める。</p>
          <p className="muted">
            途中で止まれば維持費は短くなった期間ぶん。仕入れ・依頼料・借金の返済は別に必要。
          </p>
        </Panel>
      </div>
    </OverlayWindow>
  );
}
