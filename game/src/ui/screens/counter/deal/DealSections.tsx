/*
 * Builds the collapsible details under a deal: how factions would take the sale or gift, the
 * sword's own facts, how it fits the customer, and what its skills do. One entry component picks
 * the sections that apply and hands each the deal or an impact, and the sections only format what
 * was worked out elsewhere. Each takes its element props from a shared helper by section name, so
 * that name has to suit the section.
 */
import type { ReactElement } from 'react';
import { SKILL_TAG_TONES } from '../../../../core/counter/purchase/purchase-readout.ts';
import type { Sword } from '../../../../core/workshop/swords/sword.ts';
import type { FactionTradeImpact } from '../../../../core/world/factions/faction-trade.ts';
import { RawText } from '../../../../i18n/raw-text.ts';
import { translate } from '../../../../i18n/translate.ts';
import { classNames } from '../../../kit/class-names.ts';
import { GlossaryTerm } from '../../../kit/GlossaryTerm.tsx';
import { ItemSlot } from '../../../kit/ItemSlot.tsx';
import { formatGold, formatNumber } from '../../../kit/numbers.ts';
import { RarityBadge } from '../../../kit/RarityBadge.tsx';
import { displayedRarity } from '../../../swords/rarity.ts';
import { SwordPicture } from '../../../swords/SwordPicture.tsx';
import { swordArt } from '../../../swords/sword-art.ts';
import { caseText } from '../../parts/case-text.ts';
import { FactionImpactNote } from '../../parts/FactionImpactNote.tsx';
import { joinTranslated } from '../../parts/texts.ts';
import { counterSectionProps } from './counter-sections.ts';
import type { DealView } from './deal-view.ts';
import { huntSurvivalText } from './pricing.ts';

/** The folded parts of the deal. */
export function DealSections({ deal }: { deal: DealView }): ReactElement {
  // Sale and donation impacts are independent, so both, one or neither may appear. A deal for
  // keeping drops the match and skill sections but still shows the sword itself.
  return (
    <>
      {deal.saleImpact && (
        <FactionSection section="faction" title="販売の勢力評価" impact={deal.saleImpact} />
      )}
      {deal.donationImpact && (
        <FactionSection section="donation" title="献上の勢力評価" impact={deal.donationImpact} />
      )}
      <SwordSection deal={deal} />
      {!deal.isForKeeping && <MatchSection deal={deal} />}
      {!deal.isForKeeping && deal.skills.length > 0 && <SkillSection deal={deal} />}
    </>
  );
}

interface FactionSectionProps {
  /**
   * Names the section for the shared props helper, which keeps the two faction blocks apart
   * although they are drawn alike.
   */
  section: 'faction' | 'donation';
  title: string;
  impact: FactionTradeImpact;
}

function FactionSection({ section, title, impact }: FactionSectionProps): ReactElement {
  // The summary carries the one-line change, so the effect can be read without unfolding; the full
  // note inside is drawn in its preview form.
  return (
    <details className="trade-inspect--faction" {...counterSectionProps(section)}>
      <summary>
        <span>
          {title} <FactionImpactPeek impact={impact} />
        </span>
      </summary>
      <FactionImpactNote impact={impact} preview />
    </details>
  );
}

/** The change of standing in one line. */
export function FactionImpactPeek({ impact }: { impact: FactionTradeImpact }): ReactElement {
  const { faction, before, after, fromTier, toTier } = impact;
  // Going from 12 to 9 gives -3 in the bad tone, where the minus comes with the number itself.
  // Only zero and above need the plus added, so no change reads "+0" in the good tone. The tiers
  // are named only when the change crosses from one to another.
  const change = after - before;
  return (
    <span className="soft">
      <b>
        <RawText text={caseText(faction)} />
      </b>{' '}
      {`${before} → ${after}`}{' '}
      <span className={change >= 0 ? 'ok' : 'bad'}>
        ({change >= 0 ? '+' : ''}
        {change})
      </span>
      {fromTier !== toTier && <RawText text={` · ${caseText(fromTier)} → ${caseText(toTier)}`} />}
    </span>
  );
}

/**
 * Works for a sword without an appraisal result too: name, category, rarity and skills remain, and
 * the whole table of facts is left out.
 */
function SwordSection({ deal: { sword, power, skills } }: { deal: DealView }): ReactElement {
  // The power may be null apart from the facts, and then only its own row goes. A missing reforge
  // count is shown as 0.
  const { Title, SwordName, Category, AppraisalResult: facts } = sword;
  return (
    <details {...counterSectionProps('sword')}>
      <summary>剣の性能と来歴</summary>
      <div className="pedigree">
        <ItemSlot size="lg" rarity={displayedRarity(sword)} glyph={<SwordPicture art={swordArt(sword)} />} />
        <div>
          <b>
            {Title && <>《{Title}》</>}
            {SwordName}
          </b>
          <p>
            {Category} <RarityBadge size="sm" rarity={displayedRarity(sword)} />
          </p>
          <p>
            <span className="soft">宿すスキル</span>{' '}
            {skills.length === 0
              ? 'なし'
              : skills.map(({ name }, index) => (
                  <span key={name}>
                    {index > 0 && '・'}《{name}》
                  </span>
                ))}
          </p>
        </div>
      </div>
      {facts && (
        <dl className="facts facts--two">
          <dt>
            <GlossaryTerm k="品質" />
          </dt>
          <dd className="num">{facts.Quality}</dd>
          <dt>
            <GlossaryTerm k="浸食" />
          </dt>
          <dd className="num">{facts.ErosionLevel}</dd>
          <dt>
            <GlossaryTerm k="真価" />
          </dt>
          <dd className="num">{formatGold(facts.AppraisedValue)}</dd>
          {power !== null && (
            <>
              <dt>魔剣実効力</dt>
              <dd className="num">{power}</dd>
            </>
          )}
          <dt>耐久</dt>
          <dd className="num">{formatNumber(facts.Durability)}</dd>
          <dt>継承</dt>
          <dd className="num">{sword.InheritanceCount}</dd>
          <dt>打ち直し</dt>
          <dd className="num">{sword.ReforgeCount ?? 0}</dd>
        </dl>
      )}
    </details>
  );
}

/**
 * These strings are compared exactly with the tags on the skills, so they must change together
 * with them; a mismatch would silently drop the tag from the match section.
 */
const TEMPERAMENT_TAGS: readonly string[] = ['野心家が欲しがる', '高潔な者が好む'];

function MatchSection({ deal }: { deal: DealView }): ReactElement {
  const { comparison, outcome, skills } = deal;
  // Filtering this fixed list, and not the skills' tags, keeps the order steady and names a
  // temperament once even if several skills carry it.
  const tags = TEMPERAMENT_TAGS.filter((tag) => skills.some((skill) => skill.tags.includes(tag)));
  // The rows depend on separate conditions: the two swords need a comparison, erosion needs a
  // known outcome, and strength outside the town also needs a quest delta that is not null, so 0
  // is still shown. Erosion is rounded to two places and turned back into a number to shed
  // trailing zeros: 0.30000000000000004 becomes "0.30" and then 0.3.
  return (
    <details {...counterSectionProps('match')}>
      <summary>読み合わせの詳細</summary>
      <dl className="facts">
        {comparison && (
          <>
            <dt>いま帯びる剣</dt>
            <dd>
              <ComparedSword sword={comparison.current} power={comparison.currentPower} />
            </dd>
            <dt>持ち替え後</dt>
            <dd>
              <ComparedSword sword={comparison.offered} power={comparison.offeredPower} />
            </dd>
          </>
        )}
        <dt>気質への響き</dt>
        <dd>{tags.length > 0 ? <RawText text={joinTranslated(tags)} /> : '強い偏りは見えない'}</dd>
        {outcome?.known && (
          <>
            <dt>
              <GlossaryTerm k="浸食" />
            </dt>
            <dd>
              {/* Skills add hundredths. */}
              <RawText
                text={translate('半月ごとに +{value}', {
                  value: Number((outcome.erosionPerTurn ?? 0).toFixed(2)),
                })}
              />
            </dd>
          </>
        )}
        {outcome?.known && outcome.questSuccessDelta !== null && (
          <>
            <dt>街の外での強さ</dt>
            <dd className="ok">
              <RawText
                text={caseText(huntSurvivalText(outcome.questSuccessDelta, outcome.survivalDelta ?? 0))}
              />
            </dd>
          </>
        )}
      </dl>
    </details>
  );
}

/**
 * The power is passed in because it belongs to the comparison and is not read from the sword.
 */
function ComparedSword({ sword, power }: { sword: Sword; power: number }): ReactElement {
  // The appraised quality goes first and the sword's own quality is the fallback, used only for
  // null or undefined, so an appraised quality of 0 stands.
  return (
    <>
      {sword.SwordName}
      {'（品質'}
      {sword.AppraisalResult?.Quality ?? sword.Quality}
      {'・実効力 '}
      {power}
      {'）'}
    </>
  );
}

function SkillSection({ deal: { skills } }: { deal: DealView }): ReactElement {
  // Names serve as React keys, as do the tags within a skill, so neither may repeat in its list. A
  // tag without an entry in the tone table gets no tone class, and a skill without a description
  // shows just its name and tags.
  return (
    <details {...counterSectionProps('skills')}>
      <summary>スキルの効果</summary>
      {skills.map(({ name, tags, description }) => (
        <div key={name} className="deal__skill">
          <b>{name}</b>
          {tags.map((tag) => (
            <span
              key={tag}
              className={classNames('tag', SKILL_TAG_TONES[tag] && `tag--${SKILL_TAG_TONES[tag]}`)}
            >
              {tag}
            </span>
          ))}
          {description && <p className="soft">{description}</p>}
        </div>
      ))}
    </details>
  );
}
