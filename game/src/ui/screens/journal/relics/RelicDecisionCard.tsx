import { type ReactElement, useState } from 'react';
import { useGameView } from '../../../../app/use-game.ts';
import type { RelicConsultation } from '../../../../core/lives/contracts/ledger-records.ts';
import { formatTurnDate } from '../../../../core/rules/date-text.ts';
import type { SwordId } from '../../../../core/rules/ids.ts';
import { RawText } from '../../../../i18n/raw-text.ts';
import { CaseText } from '../../parts/CaseText.tsx';
import { PersonProgressView } from '../../people/PersonProgressView.tsx';
import { RelicChoice } from './RelicChoice.tsx';
import { RELIC_DESTINATIONS, returnLabel } from './relic-texts.ts';
import { countNews, readRelic } from './relic-view.ts';

/** One sword that came back, who asks for it, and what became of the question. */
export function RelicDecisionCard({ swordId }: { swordId: SwordId }): ReactElement | null {
  const view = useGameView((game) => readRelic(game, swordId), [swordId]);
  const [isOpen, setOpen] = useState(false);
  const [isHeirOpen, setHeirOpen] = useState(false);
  if (!view) return null;
  const { relic, swordName } = view;
  return (
    <>
      <details
        className="relic px-panel px-panel--parch"
        onToggle={(event) => setOpen(event.currentTarget.open)}
      >
        <summary className="relic__summary">
          <b>傷の値段</b>
          <span>{relic.resolved ? '選択の続き' : '還った一本を巡る三つの願い'}</span>
          <span className="relic__name">
            <CaseText text={swordName} />
          </span>
        </summary>
        {isOpen && (
          <div className="relic__body">
            <RelicHeader relic={relic} swordName={swordName} />
            {relic.resolved ? <RelicOutcome relic={relic} /> : <RelicChoice view={view} />}
            <button type="button" className="link" onClick={() => setHeirOpen(true)}>
              跡継ぎの人物記録を見る
              {' →'}
            </button>
          </div>
        )}
      </details>
      {isHeirOpen && <PersonProgressView customerId={relic.heirId} onClose={() => setHeirOpen(false)} />}
    </>
  );
}

interface RelicHeaderProps {
  relic: RelicConsultation;
  swordName: string;
}

function RelicHeader({ relic, swordName }: RelicHeaderProps): ReactElement {
  const { swordId, predecessorName: name } = relic;
  const n = useGameView((game) => countNews(game, swordId), [swordId]);
  return (
    <header>
      <p className="soft">{returnLabel(relic)}</p>
      <h3 className="relic__sword">
        <CaseText text={swordName} />
      </h3>
      <p>
        <CaseText text="先代：{name} · この剣の手柄・行く末の報せ {n}件" values={{ name, n }} />
      </p>
    </header>
  );
}

function RelicOutcome({ relic }: { relic: RelicConsultation }): ReactElement {
  const { decision = 'other', aftermathDay, resolvedDay } = relic;
  return (
    <div className="note">
      <b>{RELIC_DESTINATIONS[decision]}</b>
      <p>
        <CaseText
          text={
            aftermathDay === undefined
              ? '引き渡しや処遇は確定した。一か月後に続きを待つ。'
              : '後日談が届いた。下の帳面で読み返せる。'
          }
        />
      </p>
      {resolvedDay !== undefined && (
        <span className="soft">
          <RawText text={formatTurnDate(resolvedDay)} />
        </span>
      )}
    </div>
  );
}
