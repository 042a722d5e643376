/*
 * Assembles the trade panel for one sword from a single deal view. What informs the decision sits
 * in a scrolling area, while the price and buttons come after it, outside the scroll, so they stay
 * in reach however long the reading grows.
 */
import type { ReactElement } from 'react';
import { titleOrName } from '../../../../core/rules/sword-title.ts';
import { GlossaryTerm } from '../../../kit/GlossaryTerm.tsx';
import { Panel } from '../../../kit/Panel.tsx';
import { DealDecision, type DealDecisionProps } from './DealDecision.tsx';
import { DealSections } from './DealSections.tsx';
import { PriceReadout, PriceReasons } from './PriceReadout.tsx';
import { SwordMatch } from './SwordMatch.tsx';
import './deal.css';

/** One sword, one price, and what the smith expects of it. */
export function DealPanel(props: DealDecisionProps): ReactElement {
  const { deal } = props;
  // Without a readout both the price estimate and its reasons are left out. The folded sections
  // are keyed by sword id, so React builds them anew for another sword but keeps them through a
  // mere price change.
  const { sword, isDisplayed, proposal, readout, isForKeeping } = deal;
  return (
    <Panel variant="parch" title="値付け・交渉" className="deal">
      <div className="deal__read scroll">
        <p data-first className="trade-sword-summary" tabIndex={-1}>
          <b>{titleOrName(sword)}</b>{' '}
          <span className="soft">
            <span className="num">
              <GlossaryTerm k="品質" /> {sword.Quality}
            </span>
            {' · '}
            <span className="num">
              <GlossaryTerm k="浸食" /> {sword.AppraisalResult?.ErosionLevel ?? 0}
            </span>
          </span>{' '}
          {isDisplayed && !proposal && <span className="tag">展示品</span>}
        </p>
        {readout && <PriceReadout readout={readout} />}
        {!isForKeeping && <SwordMatch deal={deal} />}
        <DealSections key={sword.SwordID} deal={deal} />
        {readout && <PriceReasons readout={readout} />}
      </div>
      <DealDecision {...props} />
    </Panel>
  );
}
