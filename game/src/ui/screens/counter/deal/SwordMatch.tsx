/*
 * Lists how a sword suits the customer: change of strength, wanted category, burden, telling skill
 * tags and the time until the magic takes its bearer. All of it comes from one `DealView`; nothing
 * is stored or changed here. `Burden` and `Fate` each tell apart what is known from what is not,
 * so a missing insight is shown as unknown or left out.
 */
import type { ReactElement } from 'react';
import { formatSpan } from '../../../../core/rules/date-text.ts';
import { RawText } from '../../../../i18n/raw-text.ts';
import { translate } from '../../../../i18n/translate.ts';
import { FATE_LEANINGS } from '../../parts/fate-leanings.ts';
import { joinTranslated } from '../../parts/texts.ts';
import type { DealView } from './deal-view.ts';
import { SALE_RISK_LABELS } from './readout-words.ts';

/**
 * No change at all counts as a warning: the customer would gain nothing in strength.
 */
const toneOfChange = (change: number): string => (change > 0 ? 'ok' : change < 0 ? 'bad' : 'warn');

/** What a skill may make of its bearer. */
const FATEFUL_TAGS = /暴走|英雄|浸食|持ち主|無茶|^冒険に強い$/;

const FATE_IS_NEAR = 8;
/**
 * Both limits are inclusive and count turns: 8 is still near, 9 to 16 is coming, and from 17 on
 * the tone is calm.
 */
const FATE_IS_COMING = 16;

/** How the sword suits the customer: in strength, kind and burden. */
export function SwordMatch({ deal }: { deal: DealView }): ReactElement {
  const { sword, comparison, power, desiredCategory, skills } = deal;
  const { Category } = sword;
  // Several skills can share a tag, so the set drops repeats before the filter. The words in the
  // pattern match anywhere in a tag, except the last, which must be the whole tag.
  const tags = [...new Set(skills.flatMap((skill) => skill.tags))].filter((tag) => FATEFUL_TAGS.test(tag));
  return (
    <dl className="facts counter-match">
      <dt>強さの変化</dt>
      {comparison ? (
        <dd className={`num ${toneOfChange(comparison.powerDelta)}`}>
          {`${comparison.currentPower} → ${comparison.offeredPower} (${comparison.powerDelta > 0 ? '+' : ''}${comparison.powerDelta})`}
        </dd>
      ) : (
        <dd>
          <span>魔剣実効力</span> <span className="num">{power ?? '—'}</span>
          <span className="soft">
            {'（'}
            いま帯びる剣なし
            {'）'}
          </span>
        </dd>
      )}
      <dt>求める型</dt>
      {desiredCategory ? (
        <dd className={desiredCategory === Category ? 'ok' : 'warn'}>
          {desiredCategory === Category
            ? `${Category} — 希望と一致`
            : `${Category} — 希望は${desiredCategory}`}
        </dd>
      ) : (
        <dd>{`${Category} — 指定なし`}</dd>
      )}
      <Burden deal={deal} />
      {tags.length > 0 && (
        <>
          <dt>託した後</dt>
          <dd>
            <RawText text={joinTranslated(tags)} />
          </dd>
        </>
      )}
      <Fate deal={deal} />
    </dl>
  );
}

function Burden({ deal: { sword, risk } }: { deal: DealView }): ReactElement {
  // Stays undefined unless a risk exists and is known; that is why `risk!` below is sound wherever
  // `excess` is defined.
  const excess = risk?.known ? risk.excess : undefined;
  const quality = sword.AppraisalResult?.Quality ?? sword.Quality;
  let text = `不明 — 品質${quality}を託す賭け`;
  if (excess !== undefined) {
    // An excess of 12 reads as 12 above the vessel; −12 reads as fitting with 12 to spare, and 0
    // as fitting with none to spare.
    text = excess > 0 ? `品質が器を ${excess} 上回る` : `器に収まる（余裕 ${Math.abs(excess)}）`;
  }
  return (
    <>
      <dt>器との釣合</dt>
      <dd className={excess === undefined ? undefined : SALE_RISK_LABELS[risk!.tendency].tone}>{text}</dd>
    </>
  );
}

/**
 * Nothing is shown for an unknown outcome. When known, `turnsToFate` has three meanings: 0 for no
 * sign of being taken, null for a time that cannot be named, and a number for the turns left.
 */
function Fate({ deal: { outcome } }: { deal: DealView }): ReactElement | null {
  if (!outcome?.known) return null;
  const { turnsToFate, leaning } = outcome;
  if (turnsToFate === 0) {
    return (
      <div className="facts__pair">
        <dt>魔力に呑まれるまで</dt>
        <dd className="ok">呑まれる兆しはない</dd>
      </div>
    );
  }
  // The `?? 0` only satisfies the comparison; for null the tone is dropped below, so a dash is
  // never coloured as bad.
  const tone =
    (turnsToFate ?? 0) <= FATE_IS_NEAR ? 'bad' : (turnsToFate ?? 0) <= FATE_IS_COMING ? 'warn' : 'ok';
  return (
    <div className="facts__pair">
      <dt>魔力に呑まれるまで</dt>
      <dd className={turnsToFate === null ? undefined : tone}>
        {turnsToFate === null ? (
          '——'
        ) : (
          <RawText text={translate('およそ {span}', { span: formatSpan(turnsToFate) })} />
        )}
      </dd>
      <dt>その日、どちらへ</dt>
      <dd className={FATE_LEANINGS[leaning].tone}>{FATE_LEANINGS[leaning].text}</dd>
    </div>
  );
}
