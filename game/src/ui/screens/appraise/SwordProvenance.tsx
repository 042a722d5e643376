import type { ReactElement } from 'react';
import type { ProvenanceEntry } from '../../../core/counter/customers/sword-provenance.ts';
import { formatTurnDate } from '../../../core/rules/date-text.ts';
import type { SwordId } from '../../../core/rules/ids.ts';
import type { GameSession } from '../../../core/session/game-session.ts';
import { translate } from '../../../i18n/translate.ts';
import { classNames } from '../../kit/class-names.ts';
import { MarkedText } from '../../kit/MarkedText.tsx';
import { PROVENANCE_OUTCOME_LABELS } from './reveal-tiers.ts';

export interface SwordProvenanceProps {
  game: GameSession;
  swordId: SwordId;
}

/** The hands that a sword has passed through, as far as the smith can read them. */
export function SwordProvenance({ game, swordId }: SwordProvenanceProps): ReactElement {
  const { neverLeft, knownOwners, lostOwners, entries, visibility } = game.getSwordProvenance(swordId);
  if (neverLeft) {
    return <p className="provenance muted">まだ誰の手にも渡っていない。この刃の来歴は、これから始まる。</p>;
  }
  return (
    <div className="provenance scroll">
      <p>
        <MarkedText text="経てきた手 — **{n}** 人" values={{ n: knownOwners + lostOwners }} />
        {lostOwners > 0 && <LostHands count={lostOwners} />}
      </p>
      {visibility.count ? (
        <ol>
          {entries.map((entry) => (
            <ProvenanceRow key={entry.order} entry={entry} />
          ))}
        </ol>
      ) : (
        <p className="muted">鑑定眼が足りず、刻まれた跡を数えられない。</p>
      )}
      {!visibility.detail && <p className="muted">鑑定眼が上がるほど、この刃に残る人の跡は深く読める。</p>}
    </div>
  );
}

function LostHands({ count }: { count: number }): ReactElement {
  return (
    <span className="provenance__lost">{translate('（うち {n} 人の記録は失われている）', { n: count })}</span>
  );
}

function outcomeText({ outcome, custody }: ProvenanceEntry): string {
  if (custody) return custody === 'family' ? '遺族が封じて保管' : '私蔵されている';
  if (!outcome) return 'その行く末までは読み取れない';
  return PROVENANCE_OUTCOME_LABELS[outcome] ?? 'その後は知れない';
}

function ProvenanceRow({ entry }: { entry: ProvenanceEntry }): ReactElement {
  const { order, ownerName, nickname, affiliation, outcome, soldDay, outcomeDay, qualityAtSale } = entry;
  return (
    <li
      value={order}
      className={classNames(outcome === 'Berserk' && 'is-dark', outcome === 'Hero' && 'is-bright')}
    >
      <span className="provenance__order num">{order}</span>
      <div>
        <p className="provenance__owner">
          <b>{ownerName ?? '名も知れぬ持ち主'}</b>
          {nickname && <span>《{nickname}》</span>}
          {affiliation && <span className="muted">{affiliation}</span>}
          <span>{outcomeText(entry)}</span>
        </p>
        {(soldDay !== undefined || qualityAtSale !== undefined) && (
          <p className="muted">
            {soldDay !== undefined && `託したのは ${formatTurnDate(soldDay)}`}
            {outcomeDay !== undefined && `・結末は ${formatTurnDate(outcomeDay)}`}
            {qualityAtSale !== undefined && (
              <>
                ・渡したときの品質 {qualityAtSale}／浸食 {entry.erosionAtSale}
              </>
            )}
          </p>
        )}
      </div>
    </li>
  );
}
