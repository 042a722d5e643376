import { type ReactElement, useState } from 'react';
import { Tabs } from '../../kit/Tabs.tsx';
import { OverlayWindow } from '../../window/OverlayWindow.tsx';
import { OptionsTab } from './OptionsTab.tsx';
import { SaveTab } from './SaveTab.tsx';
import './SettingsPanel.css';

const TABS = [
  { id: 'save', label: 'セーブ・ロード' },
  { id: 'options', label: 'ゲーム設定' },
] as const;
type TabId = (typeof TABS)[number]['id'];

export interface SettingsPanelProps {
  onClose: () => void;
  onTitle: () => void;
}

export function SettingsPanel({ onClose, onTitle }: SettingsPanelProps): ReactElement {
  const [tab, setTab] = useState<TabId>('save');
  return (
    <OverlayWindow
      title="セーブ・ロード / 設定"
      onClose={onClose}
      className="settings"
      tabs={<Tabs tabs={TABS} active={tab} onChange={setTab} />}
    >
      {tab === 'save' ? <SaveTab onTitle={onTitle} /> : <OptionsTab />}
    </OverlayWindow>
  );
}
