import type { ReactElement, ReactNode } from 'react';
import { useGame } from '../../../app/use-game.ts';
import { RawText } from '../../../i18n/raw-text.ts';
import { translate } from '../../../i18n/translate.ts';
import { factionEmblem } from '../../assets/index.ts';
import { classNames } from '../../kit/class-names.ts';
import { formatNumber } from '../../kit/numbers.ts';
import { Panel } from '../../kit/Panel.tsx';
import { PixelImage } from '../../kit/PixelImage.tsx';
import { bracketed } from '../parts/texts.ts';

export function FameTab(): ReactElement {
  const { craft } = useGame().game;
  const factions = craft.getAllFactionTiers();
  return (
    <div className="renown">
      <Score
        title="名声（表）"
        score={craft.getReputation()}
        name={<Rank title={craft.getReputationTitle()} level={craft.getReputationLevel()} />}
        note="英雄を生むほど名声が高まり、表の上客が訪れる。"
      />
      <Score
        title="悪名（裏）"
        score={craft.getInfamy()}
        name={<Rank title={craft.getInfamyTitle()} level={craft.getInfamyLevel()} />}
        note="暴走を招くほど悪名が高まり、裏の上客が高浸食の剣を求める。"
      />
      <Panel corners={false} title="勢力評価" className="renown__factions">
        {factions.length === 0 && <p className="soft">まだ勢力との縁はない。</p>}
        <ul>
          {factions.map(({ faction, standing, tier }) => {
            const emblem = factionEmblem(faction);
            return (
              <li key={faction} className="renown__faction">
                {emblem && <PixelImage src={emblem} size={24} />}
                <span>{faction}</span>
                <span className="num">
                  <RawText text={translate(tier.name) + bracketed(standing)} />
                </span>
              </li>
            );
          })}
        </ul>
      </Panel>
      <Score
        title="倫理コスト"
        score={craft.getCasualtyCount()}
        tone="bad"
        note="暴走によって失われた命。観察の「慰霊録」に名が残る。"
      />
    </div>
  );
}

const Rank = ({ title, level }: { title: string; level: number }) => (
  <>
    {title}
    {'（Lv.'}
    {level}
    {'）'}
  </>
);

interface ScoreProps {
  title: string;
  score: number;
  tone?: 'bad';
  name?: ReactNode;
  note: string;
}

function Score({ title, score, tone, name, note }: ScoreProps): ReactElement {
  return (
    <Panel variant="parch" corners={false} title={title}>
      <p className="renown__score">
        <span className={classNames('big', tone)}>{formatNumber(score)}</span>
        <span>{name}</span>
      </p>
      <p className="soft">{note}</p>
    </Panel>
  );
}
