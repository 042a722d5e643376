import type { ReactElement } from 'react';
import { useGame, useGameView } from '../../../app/use-game.ts';
import { formatSpan } from '../../../core/rules/date-text.ts';
import type { AdventurerId } from '../../../core/rules/ids.ts';
import { RawText } from '../../../i18n/raw-text.ts';
import { Panel } from '../../kit/Panel.tsx';
import { PixelButton } from '../../kit/PixelButton.tsx';
import { chanceClass } from '../parts/tones.ts';
import { discoveryRefusal } from './request-terms.ts';

/** Neither the find nor its price is settled beforehand. */
export function DiscoveryTerms({ adventurerId }: { adventurerId: AdventurerId | null }): ReactElement {
  const { game, pushToast, refresh } = useGame();
  const { name, refusal, preview } = useGameView(
    (game) => ({
      name: game.craft.questSystem.getAdventurer(adventurerId ?? 0)?.Name ?? '相手',
      refusal: discoveryRefusal(game, adventurerId),
      preview: game.previewAdventurerDiscovery(adventurerId ?? 0),
    }),
    [adventurerId],
  );
  const ask = () => {
    if (game.postDiscoveryCommission(adventurerId ?? 0) <= 0) {
      pushToast(refusal || 'いまは頼めない', 'bad');
      return;
    }
    pushToast(`${name} に面白い未知素材を探してもらうよう頼んだ`, 'good');
    refresh();
  };
  const { requestChance, minUnknownFindChance, minFindChance, earliestDays, maxDeathChance } = preview;
  return (
    <div className="matreq-deal">
      <Panel variant="parch" title="未知素材を探す条件" className="matreq-read scrolls">
        <p>{`${name}が行ける土地で素材を探す。未知素材が見つからなければ、知っている素材を持ち帰ることもある。`}</p>
        <p>品名も値段も今は決めない。持ち帰ったときに相手の言い値を聞き、こちらから額を提案できる。</p>
        {refusal ? (
          <p className="warn">{refusal}</p>
        ) : (
          <dl className="facts">
            <dt>受諾見込み</dt>
            <dd className={`num ${chanceClass(requestChance)}`}>{requestChance}%</dd>
            <dt>未知素材を持って戻る見込み</dt>
            <dd className={chanceClass(minUnknownFindChance)}>
              <span className="num">{minUnknownFindChance}</span>%以上
            </dd>
            <dt>早くて</dt>
            <dd>
              <RawText text={formatSpan(earliestDays)} />
            </dd>
            <dt>命を落とす確率</dt>
            <dd>
              <span className="num">{maxDeathChance}</span>%以下
            </dd>
            <dt>素材を持って戻る見込み</dt>
            <dd className={chanceClass(minFindChance)}>
              <span className="num">{minFindChance}</span>%以上
            </dd>
          </dl>
        )}
      </Panel>
      <PixelButton variant="gold" block disabled={refusal !== ''} onClick={ask}>
        名指しで頼む
      </PixelButton>
    </div>
  );
}
