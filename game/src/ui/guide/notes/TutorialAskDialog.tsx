import type { ReactElement } from 'react';
import { SMITH_FACES } from '../../assets/index.ts';
import { Dialog } from '../../kit/Dialog.tsx';
import { PixelButton } from '../../kit/PixelButton.tsx';
import { PixelImage } from '../../kit/PixelImage.tsx';
import '../guide-card.css';

/** Whether to show the guide at all. It has no way out but an answer. */
export function TutorialAskDialog({ onAnswer }: { onAnswer: (yes: boolean) => void }): ReactElement {
  return (
    <Dialog
      title="ガイドを表示しますか？"
      actions={
        <>
          <PixelButton first variant="gold" onClick={() => onAnswer(true)}>
            はい、ガイドを表示する
          </PixelButton>
          <PixelButton variant="wood" onClick={() => onAnswer(false)}>
            いいえ、自分で進める
          </PixelButton>
        </>
      }
    >
      <div className="guide-question">
        <PixelImage src={SMITH_FACES.normal} size={64} />
        <div>
          <p>
            ガイドでは、最初の一振りを託すまでの手順と、新しい機能が使えるようになるたびの説明を表示します。
          </p>
          <p className="soft">あとから「設定」の「ガイド」でいつでも切り替えられます。</p>
        </div>
      </div>
    </Dialog>
  );
}
