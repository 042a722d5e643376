/*
 * Lists the combinations the smith has discovered, one card for each, or a hint on how to find the
 * first. DiscoveredTab reads them from the game, and Discovery turns one into a line of materials
 * and a line of records.
 */
import type { ReactElement } from 'react';
import { useGameView } from '../../../app/use-game.ts';
import { formatTurnDate } from '../../../core/rules/date-text.ts';
import type { DiscoveredCombination } from '../../../core/workshop/forging/combination-leads.ts';
import { RawText } from '../../../i18n/raw-text.ts';
import { translate } from '../../../i18n/translate.ts';
import { CODEX_ART } from '../../assets/index.ts';
import { Card } from '../../kit/Card.tsx';
import { EmptyHint } from '../../kit/EmptyHint.tsx';
import { PixelImage } from '../../kit/PixelImage.tsx';
import { unitsOf } from '../parts/texts.ts';

export function DiscoveredTab(): ReactElement {
  // Fetched here and not by the panel, which reads only the number of discovered recipes for its
  // label.
  const discoveries = useGameView(({ craft }) => craft.getDiscoveredCombinations());
  if (discoveries.length === 0) {
    return (
      <EmptyHint>
        <PixelImage src={CODEX_ART.undiscovered} size={48} className="codex__unfound" />
        まだ配合を発見していない。炉の「配合して掘り当てる」で素材を組み合わせると、確定レシピや変異剣を発見できる。
      </EmptyHint>
    );
  }
  // The signature serves as the key, so it must differ between any two discoveries.
  return (
    <div className="discovery-cards">
      {discoveries.map((discovery) => (
        <Discovery key={discovery.signature} discovery={discovery} />
      ))}
    </div>
  );
}

function Discovery({ discovery }: { discovery: DiscoveredCombination }): ReactElement {
  const { name, isVariation, materials, times, bestQuality, firstCraftedDay } = discovery;
  // Joining no materials gives an empty string, which the dash then replaces. Two materials give
  // both amounts with the translated plus sign between them.
  const mixture =
    materials.map((material) => unitsOf(material.name, material.need)).join(translate('＋')) || '—';
  // Built as one string because it is used twice, as the visible line and as its title, which can
  // hold plain text only.
  const record = translate('{count}回・最高品質 {quality}・初回 {date}', {
    count: times,
    quality: bestQuality,
    date: formatTurnDate(firstCraftedDay),
  });
  // One flag decides both the card's look and its tag, so a variation is arcane in both places.
  return (
    <Card variant={isVariation ? 'arcane' : 'parch'}>
      <header className="discovery__head" title={name}>
        <b>{name}</b>
        {isVariation ? (
          <span className="tag tag--magic">変異</span>
        ) : (
          <span className="tag tag--good">確定</span>
        )}
      </header>
      <p title={mixture}>
        <RawText text={mixture} />
      </p>
      <p className="soft" title={record}>
        <RawText text={record} />
      </p>
    </Card>
  );
}
