import type { ReactElement } from 'react';
import type { FactionTradeImpact } from '../../../core/world/factions/faction-trade.ts';
import type { StandingChange } from '../../../core/world/factions/wars.ts';
import { RawText } from '../../../i18n/raw-text.ts';
import { translate } from '../../../i18n/translate.ts';
import { useNavigation } from '../../window/navigation-context.ts';
import './FactionImpactNote.css';

export interface FactionImpactNoteProps {
  impact: FactionTradeImpact;
  /** Told before the trade, with what the standing would bring. */
  preview?: boolean;
}

const signed = (change: number): string => (change >= 0 ? `+${change}` : `${change}`);

/** What a trade does to the shop's standing with the buyer's faction, and to the factions themselves. */
export function FactionImpactNote({ impact, preview = false }: FactionImpactNoteProps): ReactElement {
  const navigate = useNavigation();
  const { faction, rivals } = impact;
  return (
    <section
      className="faction-impact"
      aria-label={preview ? '成立した場合の勢力への影響' : '取引による勢力の変化'}
    >
      {preview ? <Prospect impact={impact} /> : <Outcome impact={impact} />}
      {rivals.map((rival) => (
        <RivalLine key={rival.faction} rival={rival} />
      ))}
      {navigate && (
        <button type="button" className="link" onClick={() => navigate('world', { faction })}>
          勢力の恩恵と所属人物を見る{' →'}
        </button>
      )}
    </section>
  );
}

function Outcome({ impact }: { impact: FactionTradeImpact }): ReactElement {
  const { faction, before, after, fromTier, toTier, powerBefore, powerAfter } = impact;
  return (
    <>
      <p>
        <b>{faction}</b> <span className="soft">勢力との縁</span>{' '}
        <span className="num">
          {before} → <strong>{after}</strong>{' '}
          <span className={after >= before ? 'good' : 'bad'}>({signed(after - before)})</span>
        </span>
      </p>
      {fromTier !== toTier && (
        <p>
          <b>
            {fromTier}
            {' → '}
            {toTier}
          </b>
        </p>
      )}
      {powerAfter !== powerBefore && <PowerLine before={powerBefore} after={powerAfter} />}
    </>
  );
}

function Prospect({ impact }: { impact: FactionTradeImpact }): ReactElement {
  const { after, fromTier, toTier, priceFactor, now, next, nextAt, nextTier, powerBefore, powerAfter } =
    impact;
  return (
    <>
      <p>
        成立した場合の勢力への影響
        {' · '}
        <b>
          {fromTier}
          {' → '}
          {toTier}
        </b>
      </p>
      <p>
        <RawText text={translate('以後の価格補正 ×{factor}', { factor: priceFactor.toFixed(1) })} />
      </p>
      {now && <p>{now}</p>}
      {next && <p>{next}</p>}
      {nextAt !== null && nextTier && (
        <p>
          <RawText text={translate('{tier}まであと{n}', { tier: nextTier, n: nextAt - after })} />
        </p>
      )}
      <PowerLine before={powerBefore} after={powerAfter} />
    </>
  );
}

function PowerLine({ before, after }: { before: number; after: number }): ReactElement {
  return (
    <p>
      <span className="soft">軍事力</span>{' '}
      <span className="num">
        {before} → {after}
      </span>
      {after === before ? ' · ' : ` (${signed(after - before)})`}
      {after === before && '今回は変化なし'}
    </p>
  );
}

function RivalLine({ rival }: { rival: StandingChange }): ReactElement {
  const { faction, before, after } = rival;
  return (
    <p>
      <RawText text={translate('{faction}との縁 {before} → {after}', { faction, before, after })} />
    </p>
  );
}
