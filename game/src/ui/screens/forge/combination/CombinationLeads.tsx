/*
 * Lists combinations the player has not forged yet and lets one that is ready be tried. The leads
 * arrive finished from the caller; each row shows what a combination needs and what is at hand,
 * and a press on its button hands the whole lead back through onTry.
 */
import type { ReactElement } from 'react';
import type { CombinationLead } from '../../../../core/workshop/forging/combination-leads.ts';
import { RawText } from '../../../../i18n/raw-text.ts';
import { translate } from '../../../../i18n/translate.ts';
import { PixelButton } from '../../../kit/PixelButton.tsx';
import { RarityBadge } from '../../../kit/RarityBadge.tsx';
import { normalizeRarity } from '../../../swords/rarity.ts';
import { unitsOf } from '../../parts/texts.ts';

export interface CombinationLeadsProps {
  leads: readonly CombinationLead[];
  onTry: (lead: CombinationLead) => void;
}

/** Combinations that come to mind to a smith who knows his materials. */
export function CombinationLeads({ leads, onTry }: CombinationLeadsProps): ReactElement {
  // An empty list gets an explanation of how leads come about instead of an empty scroll box.
  if (leads.length === 0) {
    return <p>心当たりがない。素材を打って素性が見えてくると、その相方の組が浮かんでくる。</p>;
  }
  return (
    <div className="combo-leads scroll">
      <p className="muted">熟知した素材から浮かんだ、まだ打ったことのない配合。</p>
      {leads.map((lead) => (
        <LeadRow key={lead.recipeId} lead={lead} onTry={() => onTry(lead)} />
      ))}
    </div>
  );
}

/**
 * The name of the result stays hidden behind question marks; only its rarity and category are
 * given away. A lead that is not ready has a plain text in place of the button, so onTry cannot be
 * reached from it.
 */
function LeadRow({ lead, onTry }: { lead: CombinationLead; onTry: () => void }): ReactElement {
  const { materials, ready, rarity, category } = lead;
  // Serves the tooltip alone. Needing 3 with 1 at hand puts a material on the list, while 3 of 3
  // does not. Whether the button appears depends on `ready`, which comes with the lead and is not
  // derived from this list, so the two must agree.
  const missing = materials.filter(({ need, have }) => have < need).map(({ name }) => translate(name));
  return (
    <div
      className="row"
      title={ready ? undefined : translate('足りない: {names}', { names: missing.join('・') })}
    >
      <div className="row__main">
        <span className="sword-row__line">
          <RarityBadge size="sm" rarity={normalizeRarity(rarity)} />
          <b>{`？？？（${translate(category)}）`}</b>
        </span>
        <span className="sword-row__line">
          {materials.map(({ materialId, name, need, have }) => (
            <span key={materialId}>
              <RawText text={unitsOf(name, need)} />
              <span className={have >= need ? 'good' : 'bad'}>（{have}）</span>
            </span>
          ))}
        </span>
      </div>
      <div className="row__right">
        {ready ? (
          <PixelButton variant="gold" size="sm" onClick={onTry}>
            試す
          </PixelButton>
        ) : (
          <span className="bad">素材不足</span>
        )}
      </div>
    </div>
  );
}
