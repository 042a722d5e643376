import { type ReactElement, useState } from 'react';
import { useGame } from '../../../app/use-game.ts';
import { Panel } from '../../kit/Panel.tsx';
import { SwitchRow } from '../../kit/SettingRow.tsx';
import {
  SKIP_ALWAYS_STOPS,
  SKIP_STOP_OPTIONS,
  SKIP_STOP_REASONS,
  type SkipOption,
} from './time-skip-tables.ts';

const SKIP_AUTO_ACTIONS: readonly (SkipOption & { remark?: string })[] = [
  { key: 'autoRest', label: '疲れた冒険者を休ませる' },
  { key: 'autoRecordWishes', label: '来た客の要望を預かる', remark: '（客で止まらないときだけ）' },
];

export function TimeSkipSection(): ReactElement {
  const { game, refresh } = useGame();
  const [options, setOptions] = useState(() => game.getTimeSkipOptions());
  const set = (key: SkipOption['key'], on: boolean) => {
    game.setTimeSkipOptions({ [key]: on });
    setOptions({ ...options, [key]: on });
    refresh();
  };
  return (
    <Panel title="時を送る">
      <h4 className="settings-subtitle">送っている手を止める報せ</h4>
      {SKIP_STOP_OPTIONS.map(({ key, label }) => (
        <SwitchRow key={key} label={label} isOn={options[key]} onToggle={(on) => set(key, on)} />
      ))}
      {SKIP_ALWAYS_STOPS.map((kind) => (
        <SwitchRow
          key={kind}
          label={
            <>
              <span>{SKIP_STOP_REASONS[kind]}</span>
              <span className="muted">（常に止まる）</span>
            </>
          }
          isOn
          disabled
        />
      ))}
      <h4 className="settings-subtitle">送っている間にすること</h4>
      {SKIP_AUTO_ACTIONS.map(({ key, label, remark }) => (
        <SwitchRow
          key={key}
          label={
            <>
              <span>{label}</span>
              {remark && <span className="muted">{remark}</span>}
            </>
          }
          isOn={options[key]}
          onToggle={(on) => set(key, on)}
        />
      ))}
    </Panel>
  );
}
