import type { ReactElement } from 'react';
import { useGame } from '../../../app/use-game.ts';
import { audio } from '../../../audio/bus.ts';
import { WORKSHOP_ICONS } from '../../assets/index.ts';
import { formatNumber } from '../../kit/numbers.ts';
import { Panel } from '../../kit/Panel.tsx';
import { PixelButton } from '../../kit/PixelButton.tsx';
import { PixelImage } from '../../kit/PixelImage.tsx';
import { OverlayWindow } from '../../window/OverlayWindow.tsx';

export function BrokenCrystal({ onClose }: { onClose: () => void }): ReactElement {
  const { game, pushToast, refresh } = useGame();
  const { craft } = game;
  const repair = craft.getFacilities().find(({ facilityId }) => facilityId === 'crystal')?.next;
  const isShort = repair ? craft.getPlayerGold() < repair.costGold : false;

  const repairCrystal = () => {
    const { ok, message } = craft.upgradeFacility('crystal');
    pushToast(message, ok ? 'magic' : 'bad');
    if (!ok) return;
    audio.se('se_forge_upgrade');
    refresh();
  };
  return (
    <OverlayWindow title="観察の水晶 — 破損" subtitle="水晶は罅割れ、光を宿していない。" onClose={onClose}>
      <Panel corners={false} className="broken-crystal">
        <PixelImage src={WORKSHOP_ICONS.crystalBroken48} alt="罅割れた水晶" size={144} />
        <div className="broken-crystal__text">
          <p>
            水晶は罅割れ、光を宿していない。修復すれば、売った剣がその後どんな運命を辿るか——英雄となるか、暴走するか、天寿を全うするか——を観察できるようになる。
          </p>
          {repair && (
            <div className="broken-crystal__repair">
              <span className="soft">{repair.effect}</span>
              <PixelButton variant="gold" size="sm" quiet disabled={isShort} onClick={repairCrystal}>
                {repair.actionLabel}
                {'（'}
                {formatNumber(repair.costGold)}
                {'G）'}
              </PixelButton>
            </div>
          )}
          {isShort && <p className="bad">資金が足りない。剣を売って資金を貯めよう。</p>}
        </div>
      </Panel>
    </OverlayWindow>
  );
}
