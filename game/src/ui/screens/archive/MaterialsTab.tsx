/*
 * Draws the codex of materials, with a card for each entry in a list that grows. An entry's known
 * flag picks between a nameless card and a full one. The full card shows how well the material is
 * understood, its quality, element and value as worded by the entry, and its compatibility hints.
 * Nothing here works out knowledge or estimates; the components only show what the entries carry.
 */
import type { ReactElement } from 'react';
import type { MaterialCodexEntry } from '../../../core/workshop/materials/knowledge.ts';
import { translate } from '../../../i18n/translate.ts';
import { APPRAISAL_ART } from '../../assets/index.ts';
import { Card } from '../../kit/Card.tsx';
import { GrowingList } from '../../kit/GrowingList.tsx';
import { ItemSlot } from '../../kit/ItemSlot.tsx';
import { materialIcon } from '../../kit/material-icon.tsx';
import { formatGold } from '../../kit/numbers.ts';
import { PixelImage } from '../../kit/PixelImage.tsx';
import { RarityBadge } from '../../kit/RarityBadge.tsx';
import { normalizeRarity } from '../../swords/rarity.ts';

/**
 * Takes the whole list, unknown materials included; the panel uses the same entries for the
 * figures in its label.
 */
export function MaterialsTab({ entries }: { entries: readonly MaterialCodexEntry[] }): ReactElement {
  return (
    <div className="codex">
      <p className="soft">
        素材は「使ってこそ分かる」。鍛冶で使うほど解像度が上がり、真の品質・属性・相性・正当な価値が明らかになる。精通するまで市場価格すら推定でしか読めない。
      </p>
      <GrowingList items={entries} step={12} className="material-cards">
        {(entry) =>
          entry.known ? (
            <KnownMaterial key={entry.materialId} entry={entry} />
          ) : (
            <UnknownMaterial key={entry.materialId} entry={entry} />
          )
        }
      </GrowingList>
    </div>
  );
}

/**
 * Unpacks only the rarity and the category, so the name cannot slip into the card by accident.
 */
function UnknownMaterial({ entry: { rarity, category } }: { entry: MaterialCodexEntry }): ReactElement {
  return (
    <Card variant="wood" className="material-card is-locked">
      <ItemSlot size="sm" glyph="？" />
      <div className="material-card__text">
        <b>？？？</b>
        <div className="material-card__tags">
          <RarityBadge size="sm" pips={false} rarity={normalizeRarity(rarity)} />
          <span className="tag">{category}</span>
        </div>
        <p className="soft">まだ名を知らない。誰かが語るか、手に取るまでは。</p>
      </div>
    </Card>
  );
}

function KnownMaterial({ entry }: { entry: MaterialCodexEntry }): ReactElement {
  // Knowing the name and understanding the material are separate things: a known entry may still
  // be at tier 0. It then shows its name, but with the locked look and an icon marked as
  // unappraised.
  const { materialId, name, category, sourced, tier, tierName, knowledge } = entry;
  const rarity = normalizeRarity(entry.rarity);
  // The tier also serves as the index into the tier pictures, and the exclamation mark merely
  // tells the compiler that there is one. A further tier needs its own picture. Knowledge is taken
  // as a percentage from 0 to 100 and used as it is for the bar's width, the spoken value and the
  // text: 40 fills 40% of the frame.
  return (
    <Card
      variant={tier === 0 ? 'wood' : 'parch'}
      className={tier === 0 ? 'material-card is-locked' : 'material-card'}
    >
      <ItemSlot size="sm" rarity={rarity} unappraised={tier === 0} glyph={materialIcon(materialId, name)} />
      <div className="material-card__text">
        <div className="material-card__tags">
          <b>{name}</b>
          {!sourced && (
            <span className="tag tag--warn" title="名は知っているが、卸してくれる相手がいない">
              伝手なし
            </span>
          )}
        </div>
        <div className="material-card__tags">
          <RarityBadge size="sm" pips={false} rarity={rarity} />
          <span className="tag">{category}</span>
          <span className="material-card__tier">
            <PixelImage src={APPRAISAL_ART.tier[tier]!} size={16} />
            {tierName}
          </span>
        </div>
        <div className="material-card__tags">
          <div
            role="progressbar"
            aria-label={`解像度 ${knowledge}%`}
            aria-valuemin={0}
            aria-valuemax={100}
            aria-valuenow={knowledge}
            className="knowledge-bar"
            style={{ backgroundImage: `url(${APPRAISAL_ART.meterFrame})` }}
          >
            <i style={{ width: `${knowledge}%`, backgroundImage: `url(${APPRAISAL_ART.meterFill})` }} />
          </div>
          <span className="soft">{`解像度 ${knowledge}%`}</span>
        </div>
      </div>
      <dl className="facts">
        <dt>品質</dt>
        <dd>{entry.qualityText}</dd>
        <dt>属性</dt>
        <dd>{entry.elementText}</dd>
        <dt>正当な価値</dt>
        <dd>
          <FairValue entry={entry} />
        </dd>
      </dl>
      <Compatibility hints={entry.compatibility} />
    </Card>
  );
}

/**
 * Shows one price or a range, depending on how well the value is known.
 */
function FairValue({
  entry: { valueExact, valueLow, valueHigh },
}: {
  entry: MaterialCodexEntry;
}): ReactElement {
  // An exact value is read from valueLow alone, and valueHigh is then ignored. So an exact entry
  // must carry its true price in valueLow. An estimate from 80 to 120 shows both ends, with the
  // mark for an estimate after them.
  return (
    <span className="fair-value">
      <PixelImage
        src={valueExact ? APPRAISAL_ART.valueConfirmed : APPRAISAL_ART.valueEstimate}
        alt={valueExact ? '確定' : '推定'}
        size={16}
      />
      {valueExact ? (
        formatGold(valueLow)
      ) : (
        <>
          {formatGold(valueLow)}
          {'〜'}
          {formatGold(valueHigh)}
          {'（推定）'}
        </>
      )}
    </span>
  );
}

function Compatibility({ hints }: { hints: readonly string[] }): ReactElement | null {
  // Without hints no list is drawn at all, so the card has no empty box at its foot.
  if (hints.length === 0) return null;
  // The hints go through translate for the title, one on each line. Each hint's text is also its
  // key, so one material should not carry the same hint twice.
  return (
    <ul className="material-card__hints" title={hints.map((hint) => translate(hint)).join('\n')}>
      {hints.map((hint) => (
        <li key={hint}>
          {'・'}
          {hint}
        </li>
      ))}
    </ul>
  );
}
