/*
 * Shows one sword large on a stage, with its facts, its skills and its chronicle in a text column
 * beneath. The sword and its skill insights are read from the game by id, so the caller passes no
 * sword object. Quality and worth come through the gallery helpers, which prefer the appraisal to
 * the sword's own values; facts that exist only in an appraisal are left out without one. The text
 * column is watched through a ref, and a mark appears while more of it lies below.
 */
import { type ReactElement, useRef } from 'react';
import { useGameView } from '../../../app/use-game.ts';
import { formatTurnDate } from '../../../core/rules/date-text.ts';
import type { SwordId } from '../../../core/rules/ids.ts';
import { translate } from '../../../i18n/translate.ts';
import { MUSEUM_ART } from '../../assets/museum.ts';
import { classNames } from '../../kit/class-names.ts';
import { Dialog } from '../../kit/Dialog.tsx';
import { formatGold, formatNumber } from '../../kit/numbers.ts';
import { PixelButton } from '../../kit/PixelButton.tsx';
import { RarityBadge } from '../../kit/RarityBadge.tsx';
import { rarityKanji } from '../../kit/rarity.ts';
import { displayedRarity } from '../../swords/rarity.ts';
import { useHasMoreBelow } from '../../window/use-has-more-below.ts';
import { isKiwami, qualityOf, worthOf } from './gallery-view.ts';
import { KiwamiBadge } from './KiwamiBadge.tsx';
import { TurningBlade } from './TurningBlade.tsx';

export interface MuseumSwordDetailProps {
  /**
   * An id rather than a sword, so the sword is looked up in the game through the view hook.
   */
  swordId: SwordId;
  onClose: () => void;
}

/** A sword of the hall from close by, with all that has become of it. */
export function MuseumSwordDetail({ swordId, onClose }: MuseumSwordDetailProps): ReactElement | null {
  // The id is a dependency of the read, because the selector closes over it: another id must lead
  // to another lookup. A missing sword becomes null.
  const sword = useGameView(({ craft }) => craft.craftingSystem.getSword(swordId) ?? null, [swordId]);
  // Read apart from the sword and before the null check below, so this call is made even for an id
  // without a sword.
  const skills = useGameView((game) => game.getSwordSkillInsights(swordId), [swordId]);
  // Attached to the text column, not to the dialog, so the hint about further text is measured
  // there.
  const text = useRef<HTMLDivElement>(null);
  // Drives the mark at the end of the dialog.
  const hasMore = useHasMoreBelow(text);
  // Must stay below the hooks. On a render without a sword React still expects the same hooks in
  // the same order.
  if (!sword) return null;
  // ReforgeCount may be absent and then counts as 0, which hides its row just as a real 0 does.
  // InheritanceCount has no such default. AppraisalResult may be missing as well, so the rarity
  // row falls back to the sword's own Rarity, and the rows for erosion and durability are dropped.
  const { SwordName, Title, Rarity, AppraisalResult: result, InheritanceCount, ReforgeCount = 0 } = sword;
  // Decides three things together: the class of the stage, the badge on it and the mark behind the
  // quality. The limit is strict, so a quality of 100 gets none of them and 101 gets all three. An
  // appraised quality counts before the sword's own.
  const kiwami = isKiwami(sword);
  return (
    <Dialog
      label={`${translate(SwordName)} の詳細`}
      variant="arcane"
      className="museum-detail"
      onClose={onClose}
    >
      <div
        className={classNames('museum-detail__stage', kiwami && 'is-kiwami')}
        style={{ backgroundImage: `url(${MUSEUM_ART.detailBg})` }}
      >
        <TurningBlade sword={sword} className="museum-detail__blade" />
        {kiwami && <KiwamiBadge className="museum-detail__kiwami" title="品質100超の極" />}
      </div>
      <div ref={text} className="museum-detail__text">
        <header>
          <h2 className="museum-detail__name">
            {Title && <span>《{Title}》</span>}
            {SwordName}
          </h2>
          <PixelButton act="leave" size="sm" aria-label="閉じる" onClick={onClose}>
            ×
          </PixelButton>
        </header>
        <RarityBadge rarity={displayedRarity(sword)} size="sm" />
        <dl className="facts">
          <dt>レア度</dt>
          <dd>{rarityKanji(result?.Rarity || Rarity)}</dd>
          <dt>品質</dt>
          <dd className="num">
            {qualityOf(sword)}
            {kiwami && '（極）'}
          </dd>
          <dt>真価</dt>
          <dd className="num">{formatGold(worthOf(sword))}</dd>
          {result?.UniqueSkill && (
            <>
              <dt>ユニークスキル</dt>
              <dd>《{result.UniqueSkill}》</dd>
            </>
          )}
          {result && (
            <>
              <dt>浸食度</dt>
              <dd className="num">{result.ErosionLevel}</dd>
              <dt>耐久</dt>
              <dd className="num">{formatNumber(result.Durability)}</dd>
            </>
          )}
          {InheritanceCount > 0 && (
            <>
              <dt>継承</dt>
              <dd>{`${InheritanceCount} 代`}</dd>
            </>
          )}
          {ReforgeCount > 0 && (
            <>
              <dt>打ち直し</dt>
              <dd>{`${ReforgeCount} 回`}</dd>
            </>
          )}
        </dl>
        {skills.map(({ name, description, tags }) => (
          <section key={name}>
            <b className="magic">《{name}》</b>
            <p>{description}</p>
            <p className="segments">
              {tags.map((tag) => (
                <span key={tag} className="chip">
                  {tag}
                </span>
              ))}
            </p>
          </section>
        ))}
        {sword.Chronicle.length > 0 && (
          <section>
            <h3 className="museum-detail__heading">来歴</h3>
            <ol className="museum-detail__chronicle">
              {sword.Chronicle.map(({ Day, Text }, index) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: entries are only ever added
                <li key={index}>
                  <span className="soft num">{formatTurnDate(Day)}</span>
                  <span>{Text}</span>
                </li>
              ))}
            </ol>
          </section>
        )}
      </div>
      {hasMore && <i className="overlay__more museum-detail__more" />}
    </Dialog>
  );
}
