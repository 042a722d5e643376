/*
 * Shows what a reforge would do to a sword before the player pays for it: the quality now, on
 * success and on a mishap, with cost, skills and two foldable explanations. The figures come
 * mostly from the preview handed in, so they change with the chosen catalyst. Thresholds, current
 * skills and the church's relief are read from the game by the part that needs them. Nothing here
 * changes the game.
 */
import type { ReactElement } from 'react';
import { useGameView } from '../../../../app/use-game.ts';
import type { ReforgePreview } from '../../../../core/workshop/forging/reforging.ts';
import type { Sword } from '../../../../core/workshop/swords/sword.ts';
import { RawText } from '../../../../i18n/raw-text.ts';
import { translate } from '../../../../i18n/translate.ts';
import { MarkedText } from '../../../kit/MarkedText.tsx';
import { formatGold } from '../../../kit/numbers.ts';
import { Panel } from '../../../kit/Panel.tsx';
import { RarityBadge } from '../../../kit/RarityBadge.tsx';
import { StatMeter } from '../../../kit/StatMeter.tsx';
import { normalizeRarity } from '../../../swords/rarity.ts';
import { joinTranslated } from '../../parts/texts.ts';
import { Fact, Facts } from '../Facts.tsx';

/** Beyond this a blade leaves what a forge alone can reach. */
export const TRANSCENDENT_QUALITY = 100;

export interface ReforgeSummaryProps {
  sword: Sword;
  preview: ReforgePreview;
}

export function ReforgeSummary({ sword, preview }: ReforgeSummaryProps): ReactElement {
  // These are the skills the sword has now; the skill of a chosen catalyst is not added to the
  // count.
  const skills = useGameView(({ craft }) => craft.getSwordSkills(sword), [sword]);
  // The chance of success is not part of the preview but worked out as the rest to 100: a mishap
  // of 15 percent is shown as 85 against 15.
  const { quality, mishapPercent, reforgeCount } = preview;
  return (
    <Panel variant="parch" className="reforge-summary forge-card">
      <div className="forge-card__kind">
        <h3 className="forge-card__name">{sword.SwordName}</h3>
        <RarityBadge rarity={normalizeRarity(sword.Rarity)} />
      </div>
      <div className="reforge-scale">
        <Step label="いまの品質" quality={quality} />
        <span className="reforge-scale__arrow">→</span>
        <Step
          label={translate('成功（{p}%）', { p: 100 - mishapPercent })}
          quality={preview.qualityOnSuccess}
          tone="good"
        />
        <Step
          label={translate('失敗（{p}%）', { p: mishapPercent })}
          quality={preview.qualityOnMishap}
          tone="bad"
        />
      </div>
      <Facts>
        <Fact label="費用">{formatGold(preview.cost)}</Fact>
        <Fact label="打ち直し">{`${reforgeCount} 度`}</Fact>
        <Fact label={translate('技能 {count} / 上限なし', { count: skills.length })}>
          {skills.length > 0 ? <RawText text={joinTranslated(skills)} /> : 'なし'}
        </Fact>
      </Facts>
      <Transcendence preview={preview} />
      <ChurchPurification preview={preview} />
    </Panel>
  );
}

/**
 * The tone is used directly as the class name. Left out, as for the current quality, the step has
 * no class.
 */
function Step({ label, quality, tone }: { label: string; quality: number; tone?: string }): ReactElement {
  return (
    <div className={tone}>
      <p className="muted">{label}</p>
      <b className="big num">{quality}</b>
    </div>
  );
}

/**
 * Three limits meet here. Quality 100 still has the ordinary meter, since the change of kind needs
 * more than 100. The coveted threshold chooses the sentence, and the highest quality is the end of
 * the meter, where the value is capped.
 */
function Transcendence({ preview: { quality, maxQuality } }: { preview: ReforgePreview }): ReactElement {
  // Because equality already counts as reached, the remaining points in the other sentence are
  // above zero. With a threshold of 120 and a quality of 92, it says 28.
  const coveted = useGameView((game) => game.getCovetedQualityThreshold());
  return (
    <details>
      <summary>打ち直しと極域</summary>
      <p>
        <MarkedText text="鍛え直すたびに品質が伸び、来歴が一頁増える。品質は100を超えて**極域**まで届く。" />
      </p>
      <p>
        {quality >= coveted
          ? translate(
              '※すでに覇剣の域（品質{k}以上）。勢力の者へ渡せば、その国の力が跳ね上がり、他国が動く。',
              { k: coveted },
            )
          : translate(
              '※品質{k}を超えた一振りを勢力の者へ渡すと「覇剣」となり、世界がそれを奪い合う。あと {n} 点。',
              { k: coveted, n: coveted - quality },
            )}
      </p>
      <StatMeter
        kind={quality > TRANSCENDENT_QUALITY ? 'fame' : 'mana'}
        label={translate('極域まで（上限 {max}）', { max: maxQuality })}
        value={Math.min(quality, maxQuality)}
        max={maxQuality}
      />
    </details>
  );
}

/** What the friends of the church get with every reforge. */
function ChurchPurification({ preview }: { preview: ReforgePreview }): ReactElement {
  // The change is shown in the summary line itself, so it can be read while the details are
  // closed.
  const { bonusErosionBefore: before, bonusErosionAfter: after } = preview;
  // A relief of 0 explains how to earn it. With some relief but no extra erosion, the text says
  // that there is nothing to clean. If both are above zero neither sentence appears, as the
  // figures speak for themselves.
  const relief = useGameView(({ craft }) => craft.getChurchPurification());
  return (
    <details>
      <summary>
        <span>教会の浄化</span>
        <span>·</span>
        <span>呪いの追加浸食</span>
        <b className="num">{`${before} → ${after}`}</b>
      </summary>
      {relief === 0 && <p>教会との縁が深まると、呪いの追加浸食を清められる。</p>}
      {relief > 0 && before === 0 && <p>教会が清める追加浸食はない。</p>}
      <p className="muted">品質・レア度による浸食と、所持者に蓄積した浸食は対象外。</p>
    </details>
  );
}
