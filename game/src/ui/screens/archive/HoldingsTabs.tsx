/*
 * Shows three shelves of swords: those in stock, the collection and the legends. Each tab gets its
 * swords, answers an empty list with a hint, and otherwise passes a function to SwordShelf that
 * draws one sword. The shelf knows nothing of what stands beside a sword, so buttons, tags and
 * extra lines belong to the tabs.
 */
import type { ReactElement, ReactNode } from 'react';
import { useGame } from '../../../app/use-game.ts';
import type { SwordId } from '../../../core/rules/ids.ts';
import type { Sword } from '../../../core/workshop/swords/sword.ts';
import { RawText } from '../../../i18n/raw-text.ts';
import { translate } from '../../../i18n/translate.ts';
import { EmptyHint } from '../../kit/EmptyHint.tsx';
import { GrowingList } from '../../kit/GrowingList.tsx';
import { Panel } from '../../kit/Panel.tsx';
import { PixelButton } from '../../kit/PixelButton.tsx';
import { SwordRow } from '../../swords/SwordRow.tsx';

interface SwordShelfProps {
  swords: readonly Sword[];
  /**
   * Called for one sword at a time; the tabs put the SwordID as key on the element they return.
   */
  children: (sword: Sword) => ReactNode;
}

function SwordShelf({ swords, children }: SwordShelfProps): ReactElement {
  return (
    <Panel corners={false}>
      <GrowingList items={swords} className="sword-shelf">
        {children}
      </GrowingList>
    </Panel>
  );
}

export function OwnedTab({ onAppraise }: { onAppraise: (swordId: SwordId) => void }): ReactElement {
  const swords = useGame().game.craft.getCraftingSystem().getSwordsInStock();
  if (swords.length === 0) return <EmptyHint>所有している魔剣はない。</EmptyHint>;
  // An appraised sword passes false as its right side, which React renders as nothing, so the
  // button goes once the appraisal is done.
  return (
    <SwordShelf swords={swords}>
      {(sword) => (
        <SwordRow
          key={sword.SwordID}
          sword={sword}
          right={
            !sword.Appraised && (
              <PixelButton variant="magic" size="sm" onClick={() => onAppraise(sword.SwordID)}>
                鑑定
              </PixelButton>
            )
          }
        />
      )}
    </SwordShelf>
  );
}

export function CollectionTab(): ReactElement {
  const { craft } = useGame().game;
  // The collection holds ids only. An id for which no sword is found gives null and is dropped, so
  // the hint below also appears when none of the ids leads to a sword.
  const swords = craft
    .getCollectibleItems()
    .map((id) => craft.getCraftingSystem().getSword(id))
    .filter((sword) => sword !== null);
  if (swords.length === 0) {
    return <EmptyHint>非売品コレクションはまだない。私室に飾ると自動でコレクション化される。</EmptyHint>;
  }
  return <SwordShelf swords={swords}>{(sword) => <SwordRow key={sword.SwordID} sword={sword} />}</SwordShelf>;
}

/**
 * Takes its swords from the panel, which counts the same list for the tab's label, so the two
 * cannot disagree.
 */
export function LegendsTab({ swords }: { swords: readonly Sword[] }): ReactElement {
  if (swords.length === 0) {
    return (
      <EmptyHint>
        まだ伝説の魔剣はない。幾多の持ち主を経て生き残るか、英雄を二度生んだ剣が伝説となる。
      </EmptyHint>
    );
  }
  // A sword without a chronicle counts as having 0 entries. The key sits on the wrapper, since
  // that is the outermost element for each sword.
  return (
    <SwordShelf swords={swords}>
      {(sword) => (
        <div key={sword.SwordID} className="legend">
          <SwordRow sword={sword} right={<span className="tag tag--unlock">★伝説</span>} />
          <p className="soft">
            <RawText
              text={translate('継承 {generations} 代・{entries} の来歴', {
                generations: sword.InheritanceCount,
                entries: sword.Chronicle?.length ?? 0,
              })}
            />
          </p>
        </div>
      )}
    </SwordShelf>
  );
}
