import { type ReactElement, useState } from 'react';
import {
  getBgmVolume,
  getSeVolume,
  isAudioMuted,
  setAudioMuted,
  setBgmVolume,
  setSeVolume,
} from '../../../app/preferences/audio-preferences.ts';
import { audio } from '../../../audio/bus.ts';
import { Panel } from '../../kit/Panel.tsx';
import { SliderRow, SwitchRow } from '../../kit/SettingRow.tsx';

const STEP = 5;

export function SoundSection(): ReactElement {
  const [isMuted, setMuted] = useState(isAudioMuted);
  const [music, setMusic] = useState(getBgmVolume);
  const [effects, setEffects] = useState(getSeVolume);
  return (
    <Panel title="音量">
      <SwitchRow
        label="全ての音を消す（ミュート）"
        isOn={isMuted}
        onToggle={(on) => {
          setAudioMuted(on);
          setMuted(on);
        }}
      />
      <SliderRow
        label="BGM音量"
        value={music}
        shown={`${music}%`}
        max={100}
        step={STEP}
        onChange={(volume) => {
          setBgmVolume(volume);
          setMusic(volume);
        }}
      />
      <SliderRow
        label="効果音（SE）音量"
        spokenLabel="効果音の音量"
        value={effects}
        shown={`${effects}%`}
        max={100}
        step={STEP}
        onChange={(volume) => {
          setSeVolume(volume);
          setEffects(volume);
        }}
        onRelease={() => audio.se('se_ui_click')}
      />
    </Panel>
  );
}
