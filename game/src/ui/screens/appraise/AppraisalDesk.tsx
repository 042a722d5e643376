import type { ReactElement } from 'react';
import { useGame } from '../../../app/use-game.ts';
import type { SwordId } from '../../../core/rules/ids.ts';
import { TAB_ICONS } from '../../assets/index.ts';
import { EmptyHint } from '../../kit/EmptyHint.tsx';
import { PixelButton } from '../../kit/PixelButton.tsx';
import { PixelImage } from '../../kit/PixelImage.tsx';
import { SwordRow } from '../../swords/SwordRow.tsx';
import { OverlayWindow } from '../../window/OverlayWindow.tsx';

export interface AppraisalDeskProps {
  onClose: () => void;
  onAppraise: (swordId: SwordId) => void;
}

/** Where swords wait that came back from the world changed. */
export function AppraisalDesk({ onClose, onAppraise }: AppraisalDeskProps): ReactElement {
  const { game } = useGame();
  const waiting = game.craft.craftingSystem.getSwordsInStock().filter((sword) => !sword.Appraised);
  return (
    <OverlayWindow
      wide
      title="鑑定台"
      subtitle="世界から戻り、変質した魔剣の素性を読み解く — 寒色の鑑定界へ"
      help="appraise"
      onClose={onClose}
    >
      {waiting.length === 0 ? (
        <EmptyHint>
          鑑定を待つ剣はない。自作の剣は打ち上がりと同時に素性が定まる。ここに並ぶのは世界を巡って戻ってきた剣だ。
        </EmptyHint>
      ) : (
        <div className="rows appraise-list">
          {waiting.map((sword) => (
            <SwordRow
              key={sword.SwordID}
              sword={sword}
              right={<AppraiseButton onClick={() => onAppraise(sword.SwordID)} />}
            />
          ))}
        </div>
      )}
    </OverlayWindow>
  );
}

export function AppraiseButton({ onClick }: { onClick: () => void }): ReactElement {
  return (
    <PixelButton
      first
      variant="magic"
      size="sm"
      icon={<PixelImage src={TAB_ICONS.appraise} size={16} />}
      onClick={onClick}
    >
      鑑定する
    </PixelButton>
  );
}
