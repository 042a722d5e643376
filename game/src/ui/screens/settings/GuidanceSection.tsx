import { type ReactElement, useState } from 'react';
import {
  getGuideLevel,
  resetSeenNotes,
  setGuideLevel,
} from '../../../app/preferences/interface-preferences.ts';
import { useGame } from '../../../app/use-game.ts';
import { GUIDE_LEVELS } from '../../../guide/guide-levels.ts';
import { isTutorialOn, setTutorialEnabled } from '../../../guide/tutorial-marks.ts';
import { Panel } from '../../kit/Panel.tsx';
import { PixelButton } from '../../kit/PixelButton.tsx';
import { ActionRow, SwitchRow } from '../../kit/SettingRow.tsx';

export function GuidanceSection(): ReactElement {
  const { game, pushToast, refresh } = useGame();
  const [level, setLevel] = useState(getGuideLevel);
  const switchGuide = (on: boolean) => {
    setTutorialEnabled(game, on);
    refresh();
    pushToast(
      on ? 'ガイドを表示する。済んでいない手引きの続きと、新しい機能の説明が出る。' : 'ガイドを表示しない。',
    );
  };
  return (
    <Panel title="案内の量">
      <SwitchRow
        label="ガイド（初仕事の手引き・新しい機能の説明）"
        note="このセーブだけの設定です。引継ぎや二周目で要らなければオフに。"
        isOn={isTutorialOn(game)}
        onToggle={switchGuide}
      />
      <ActionRow label="仕事の節目の覚え書き・画面の見方">
        <div className="settings-levels">
          {GUIDE_LEVELS.map(({ id, label }) => (
            <PixelButton
              key={id}
              size="sm"
              variant={id === level ? 'gold' : 'wood'}
              onClick={() => {
                setGuideLevel(id);
                setLevel(id);
              }}
            >
              {label}
            </PixelButton>
          ))}
        </div>
      </ActionRow>
      <p className="muted">
        控えめでも、ボタンの名前・支払う額・時間が進むこと・取り消せない操作の説明は消えません。
      </p>
      <ActionRow label="導入の覚え書きをもう一度見る">
        <PixelButton
          size="sm"
          variant="wood"
          onClick={() => {
            resetSeenNotes();
            pushToast('覚え書きを戻した。次の節目で、また出る');
          }}
        >
          戻す
        </PixelButton>
      </ActionRow>
    </Panel>
  );
}
