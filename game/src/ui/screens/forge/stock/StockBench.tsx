/*
 * Shows the swords in stock as a list with one of them in detail. The choice belongs to the
 * parent, which receives the id of a clicked row and passes it back in. How much the detail
 * reveals depends on whether the sword is appraised: an unappraised one shows its name, rarity and
 * category with an offer to appraise it, an appraised one also its price, stats, power and skills.
 * The parts of the detail take the sword's id and read their own figures from the game.
 */
import type { ReactElement, ReactNode } from 'react';
import { useGameView } from '../../../../app/use-game.ts';
import { audio } from '../../../../audio/bus.ts';
import type { SwordId } from '../../../../core/rules/ids.ts';
import type { Sword } from '../../../../core/workshop/swords/sword.ts';
import { RawText } from '../../../../i18n/raw-text.ts';
import { translate } from '../../../../i18n/translate.ts';
import { EmptyHint } from '../../../kit/EmptyHint.tsx';
import { formatGold } from '../../../kit/numbers.ts';
import { Panel } from '../../../kit/Panel.tsx';
import { RarityBadge } from '../../../kit/RarityBadge.tsx';
import { AppraisedStats } from '../../../swords/AppraisedStats.tsx';
import { displayedRarity } from '../../../swords/rarity.ts';
import { SwordRow } from '../../../swords/SwordRow.tsx';
import { AppraiseButton } from '../../appraise/AppraisalDesk.tsx';
import { joinTranslated } from '../../parts/texts.ts';
import { BladeShowcase } from '../BladeShowcase.tsx';
import { Fact, Facts } from '../Facts.tsx';
import { ForgeBench } from '../ForgeBench.tsx';

export interface StockBenchProps {
  /**
   * May be undefined or name a sword that has left the stock; both are allowed for.
   */
  chosen: SwordId | undefined;
  onChoose: (id: SwordId) => void;
  /**
   * Without it, an unappraised sword still explains that it needs an appraisal but has no button
   * for it.
   */
  onAppraise?: (id: SwordId) => void;
  pouch: ReactNode;
}

/** The swords at hand, each to be looked over before it is sold. */
export function StockBench({ chosen, onChoose, onAppraise, pouch }: StockBenchProps): ReactElement {
  const stock = useGameView(({ craft }) => craft.craftingSystem.getSwordsInStock());
  // Falls back to the first sword, so a detail is open as long as there is any stock. If sword 5
  // was chosen and then leaves a stock of 3 and 8, sword 3 is shown. The parent is not told, so
  // its id remains 5 until a row is clicked. With an empty stock the result is undefined, and both
  // panels show a hint.
  const sword = stock.find(({ SwordID }) => SwordID === chosen) ?? stock[0];
  return (
    <ForgeBench
      pouch={pouch}
      list={
        <Panel
          title={translate('手元の魔剣（{n}）', { n: stock.length })}
          className="forge-stock-list forge-list"
        >
          <div data-detailed className="rows">
            {stock.map((entry) => (
              <SwordRow
                key={entry.SwordID}
                sword={entry}
                saleFacts
                selected={entry === sword}
                onClick={() => {
                  audio.se('se_ui_click');
                  onChoose(entry.SwordID);
                }}
              />
            ))}
            {!sword && <EmptyHint>手元に魔剣がない。炉で一振り打ち上げよう。</EmptyHint>}
          </div>
        </Panel>
      }
      detail={
        <Panel variant="parch" title="魔剣の詳細" className="forge-stock-detail forge-card">
          {sword ? (
            <SwordDetail sword={sword} onAppraise={onAppraise} />
          ) : (
            <EmptyHint>左から魔剣を選んでください。</EmptyHint>
          )}
        </Panel>
      }
    />
  );
}

/**
 * The appraisal is asked about twice, once beside the picture and once for the columns below it.
 * Both conditions have to agree, or details would show up under a sword that is said to be
 * unknown.
 */
function SwordDetail({ sword, onAppraise }: { sword: Sword } & Pick<StockBenchProps, 'onAppraise'>) {
  // A missing reforge count becomes 0, so that the fact shows a number instead of staying blank.
  const { SwordID, Title, SwordName, Category, Appraised, InheritanceCount, ReforgeCount = 0 } = sword;
  // The price is read for an unappraised sword too, since a hook may not be skipped on some
  // renders. It is put on the screen just in the appraised branch.
  const price = useGameView(({ craft }) => craft.getCurrentPrice(SwordID), [SwordID]);
  return (
    <>
      <div className="forge-card__head">
        <BladeShowcase sword={sword} />
        <div className="forge-card__about">
          <h3 className="forge-card__name">
            {Title && <span className="forge-card__title">《{Title}》</span>}
            {SwordName}
          </h3>
          <p className="forge-card__kind">
            <RarityBadge rarity={displayedRarity(sword)} />
            <span className="muted">{Category}</span>
          </p>
          {Appraised ? (
            <Facts>
              <Fact label="継承">{InheritanceCount}</Fact>
              <Fact label="打ち直し">{ReforgeCount}</Fact>
              <Fact label="現在価格">{formatGold(price)}</Fact>
            </Facts>
          ) : (
            <>
              <p>世界から戻った剣。詳細を知るには鑑定が必要。</p>
              {onAppraise && <AppraiseButton onClick={() => onAppraise(SwordID)} />}
            </>
          )}
        </div>
      </div>
      {Appraised && (
        <div className="forge-card__columns">
          <AppraisedStats sword={sword} />
          <div className="forge-card__column">
            <SwordPower swordId={SwordID} />
            <SwordSkills swordId={SwordID} />
          </div>
        </div>
      )}
    </>
  );
}

/**
 * Breaks the sword's effective power down into quality, blade, material and skills. The total is
 * taken from the breakdown and not added up here, so any rule for combining the parts stays in the
 * workshop.
 */
function SwordPower({ swordId }: { swordId: SwordId }): ReactElement | null {
  const power = useGameView(({ craft }) => craft.getSwordPowerBreakdown(swordId), [swordId]);
  // Without a breakdown this block disappears, while the skills next to it are still shown.
  if (!power) return null;
  return (
    <dl className="facts">
      <dt>魔剣実効力</dt>
      <dd className="num">
        <b>{power.total}</b>
      </dd>
      <dt>素材格</dt>
      <dd className="num">{power.materialGrade}</dd>
      <dt>力の内訳</dt>
      <dd className="forge-facts__line">
        {translate('内訳：品質{q}＋剣格{b}＋素材{m}＋技能{s}', {
          q: power.qualityPower,
          b: power.bladePower,
          m: power.materialPower,
          s: power.skillPower,
        })}
      </dd>
    </dl>
  );
}

/**
 * Lists the skills with their tags and descriptions. The name serves as the React key, so it has
 * to be unique within one sword.
 */
function SwordSkills({ swordId }: { swordId: SwordId }): ReactElement {
  const skills = useGameView((game) => game.getSwordSkillInsights(swordId), [swordId]);
  // An empty list gets a sentence of its own, so that the heading does not stand over nothing.
  return (
    <section>
      <h4>
        <b>スキル詳細</b>
      </h4>
      {skills.length === 0 && <p className="muted">この剣に固有のスキルはない。</p>}
      {skills.map(({ name, tags, description }) => (
        <div key={name}>
          <p>
            <b>《{name}》</b>{' '}
            <span className="muted">
              <RawText text={joinTranslated(tags)} />
            </span>
          </p>
          <p>{description}</p>
        </div>
      ))}
    </section>
  );
}
