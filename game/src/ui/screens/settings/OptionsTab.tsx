import type { ReactElement } from 'react';
import { getPlatformStatus } from '../../../app/saves/desktop-bridge.ts';
import { LanguageSelector } from '../../../i18n/LanguageSelector.tsx';
import { Panel } from '../../kit/Panel.tsx';
import { GuidanceSection } from './GuidanceSection.tsx';
import { PlayLogSection } from './PlayLogSection.tsx';
import { ScreenSection, StorySection } from './ScreenSections.tsx';
import { SoundSection } from './SoundSection.tsx';
import { TimeSkipSection } from './TimeSkipSection.tsx';
import '../../kit/language-selector.css';

export function OptionsTab(): ReactElement {
  return (
    <div className="settings-options">
      <div className="settings-column">
        <Panel variant="parch">
          <LanguageSelector />
        </Panel>
        <SoundSection />
        <TimeSkipSection />
      </div>
      <div className="settings-column">
        <StorySection />
        <ScreenSection />
        <GuidanceSection />
        <PlayLogSection />
        <Panel title="操作">
          <p>マウス: 設備をクリックで歩いて行って開く ・ 床をクリックで歩く</p>
          <p>移動: 矢印 / WASD / 左スティック</p>
          <p>決定: Enter / Space / Z / A　戻る: Esc / B</p>
          <p>タブ切替: Q・E / LB・RB　スクロール: 右スティック</p>
        </Panel>
        <StoreSection />
        <p className="muted settings-note">設定は保存され、次回起動時にも引き継がれます。</p>
      </div>
    </div>
  );
}

function StoreSection(): ReactElement | null {
  const { steamSupported, steamAvailable, steamUserName, steamCloudEnabled } = getPlatformStatus();
  if (!steamSupported) return null;
  return (
    <Panel title="Steam">
      <p>
        {'実績: '}
        {steamAvailable ? '接続済み' : 'Steam外で起動中'}
        {steamAvailable && steamUserName && `（${steamUserName}）`}
      </p>
      <p>
        {'Cloud: '}
        {steamCloudEnabled ? '有効' : 'Steamworks側の有効化待ち / Steam外'}
      </p>
    </Panel>
  );
}
