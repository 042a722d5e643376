/*
 * Draws one sword as a row: its slot, its name with title and inheritance count, a block of facts,
 * and an optional right column. The caller picks between two layouts of facts. Both read the
 * appraisal through one gate, so an unappraised sword shows a notice in place of its quality,
 * erosion and skill.
 */
import type { ReactElement, ReactNode } from 'react';
import type { Sword } from '../../core/workshop/swords/sword.ts';
import { classNames } from '../kit/class-names.ts';
import { ItemSlot } from '../kit/ItemSlot.tsx';
import { formatGold } from '../kit/numbers.ts';
import { pressProps } from '../kit/press.ts';
import { RarityBadge } from '../kit/RarityBadge.tsx';
import { displayedRarity } from './rarity.ts';
import { SwordPicture } from './SwordPicture.tsx';
import { swordArt } from './sword-art.ts';

export interface SwordRowProps {
  sword: Sword;
  /**
   * Marks the row by class and is also passed on to pressProps.
   */
  selected?: boolean;
  /**
   * Without it the row lacks the clickable class.
   */
  onClick?: () => void;
  /**
   * Tested against undefined, so a price of 0 is still shown.
   */
  price?: number;
  /**
   * Stands after the price; either one alone is enough to open the right column.
   */
  right?: ReactNode;
  /** Two lines of facts, as the counter needs them. */
  saleFacts?: boolean;
}

export function SwordRow(props: SwordRowProps): ReactElement {
  const { sword, selected, onClick, price, right, saleFacts } = props;
  return (
    <div
      className={classNames('sword-row', selected && 'is-selected', onClick && 'is-clickable')}
      {...pressProps(onClick, selected)}
    >
      <ItemSlot
        size="lg"
        rarity={displayedRarity(sword)}
        glyph={<SwordPicture art={swordArt(sword)} />}
        unappraised={!sword.Appraised}
      />
      <div className="sword-row__main">
        <div className="sword-row__name" title={sword.SwordName}>
          {sword.Title && <span>《{sword.Title}》</span>}
          <span>{sword.SwordName}</span>
          {sword.InheritanceCount > 0 && (
            <span className="tag">
              継承<b className="tag__count">{sword.InheritanceCount}</b>
            </span>
          )}
        </div>
        {saleFacts ? <SaleFacts sword={sword} /> : <StockFacts sword={sword} />}
      </div>
      {(price !== undefined || right) && (
        <div className="sword-row__right">
          {price !== undefined && <b className="num price">{formatGold(price)}</b>}
          {right}
        </div>
      )}
    </div>
  );
}

/**
 * Both conditions count: a result already stored on a sword not yet appraised stays hidden, and an
 * appraised sword without a result gives undefined as well.
 */
const appraisedFacts = (sword: Sword) => (sword.Appraised ? sword.AppraisalResult : undefined);
const Unappraised = () => <span className="muted">未鑑定 — 素性は鑑定で</span>;

/**
 * The badge stays outside the choice, because displayedRarity falls back to the sword's own rarity
 * when there is no appraisal.
 */
function StockFacts({ sword }: { sword: Sword }): ReactElement {
  const facts = appraisedFacts(sword);
  return (
    <div className="sword-row__line sword-row__line--wraps">
      <RarityBadge size="sm" rarity={displayedRarity(sword)} />
      {facts ? (
        <span className="muted">
          品質 {facts.Quality}・浸食 {facts.ErosionLevel}
          {facts.UniqueSkill && <>・《{facts.UniqueSkill}》</>}
        </span>
      ) : (
        <Unappraised />
      )}
    </div>
  );
}

/**
 * Splits the facts over two lines: category, rarity and quality above, erosion and skill below.
 * Before appraisal the first line merely lacks the quality, and the notice takes the second, so
 * the row keeps both lines.
 */
function SaleFacts({ sword }: { sword: Sword }): ReactElement {
  const facts = appraisedFacts(sword);
  return (
    <>
      <div className="sword-row__line">
        <span>{sword.Category}</span>
        <RarityBadge size="sm" rarity={displayedRarity(sword)} />
        {facts && (
          <span className="muted">
            品質 <b className="num">{facts.Quality}</b>
          </span>
        )}
      </div>
      <div className="sword-row__line sword-row__line--wraps muted">
        {facts ? (
          <>
            <span>
              浸食 <b className="num">{facts.ErosionLevel}</b>
            </span>
            {facts.UniqueSkill && <span title={facts.UniqueSkill}>《{facts.UniqueSkill}》</span>}
          </>
        ) : (
          <Unappraised />
        )}
      </div>
    </>
  );
}
