import { type ReactElement, useState } from 'react';
import { logAction } from '../../../../app/play-log.ts';
import { useGame } from '../../../../app/use-game.ts';
import type { RelicClaim } from '../../../../core/lives/relics/relics.ts';
import { ChipFilter } from '../../../kit/ChipFilter.tsx';
import { classNames } from '../../../kit/class-names.ts';
import { formatGold } from '../../../kit/numbers.ts';
import { PixelButton } from '../../../kit/PixelButton.tsx';
import { useNavigation } from '../../../window/navigation-context.ts';
import { CaseText } from '../../parts/CaseText.tsx';
import { CaseTermsBox } from '../CaseTermsBox.tsx';
import { claimantsOf, RELIC_DESTINATIONS, trustTerms } from './relic-texts.ts';
import type { RelicView } from './relic-view.ts';

type Terms = 'sale' | 'gift';
const TERM_LABELS: Readonly<Record<Terms, string>> = { sale: '値を相談して売る', gift: '無償で贈る' };
const TERMS = [
  { id: 'sale', label: TERM_LABELS.sale },
  { id: 'gift', label: TERM_LABELS.gift },
] as const;
const RESERVED = '取り置きして来店を頼んだ。本人との接客で、価格と引き渡しを確定する。';
const REFUSED = '今はこの剣を取り置けない。現在の所持と展示を確かめる。';
const UNAPPRAISED = '未鑑定の魔剣は販売できません（先に鑑定を）';

/** Whom to call for the sword and on what terms. The hand-over itself waits for the counter. */
export function RelicChoice({ view }: { view: RelicView }): ReactElement {
  const { relic, names, price, isAtHand, isAppraised } = view;
  const { game, refresh } = useGame();
  const [claim, setClaim] = useState<RelicClaim>('heir');
  const [terms, setTerms] = useState<Terms>('sale');
  const [keepsName, setKeepsName] = useState(true);
  const [result, setResult] = useState('');
  const claimants = claimantsOf(relic);
  const obstacle = isAtHand ? (isAppraised ? '' : UNAPPRAISED) : REFUSED;

  const log = (action: string, outcome: string) =>
    logAction(action, 1, { t: game.getDay(), sec: game.getPlayTimeSeconds(), outcome });
  const reserve = () => {
    const isReserved = game.chooseRelicRecipient(claim, terms, keepsName, relic.swordId);
    const choice = `${claim}:${terms}:${keepsName ? 'named' : 'unnamed'}`;
    log('relic:reserve', `${choice}:${isReserved ? 'ok' : 'failed'}`);
    setResult(isReserved ? RESERVED : REFUSED);
    refresh();
  };
  const keep = () => {
    const isKept = game.chooseRelicRecipient('keep', 'sale', true, relic.swordId);
    log('relic:keep', isKept ? 'ok' : 'failed');
    if (!isKept) setResult(REFUSED);
    refresh();
  };

  return (
    <>
      {/* biome-ignore lint/a11y/useSemanticElements: a field set would bring a frame and a legend of its own */}
      <div role="group" aria-label="誰の願いを聞くか" className="relic__claims">
        {claimants.map(({ id, title, text }) => (
          <button
            key={id}
            type="button"
            aria-pressed={id === claim}
            className={classNames('relic__claim', id === claim && 'is-selected')}
            onClick={() => {
              setClaim(id);
              setResult('');
            }}
          >
            <b>{title}</b>
            <span>{text}</span>
          </button>
        ))}
      </div>
      <section aria-label="引き渡しの条件" className="relic__terms">
        <div>
          <b>{names[claim]}</b>
          <p>{claimants.find(({ id }) => id === claim)?.effect}</p>
          <CaseTermsBox>{trustTerms(claim, keepsName)}</CaseTermsBox>
        </div>
        <div className="relic__deal">
          <ChipFilter label="引き渡しの条件" options={TERMS} value={terms} onChange={setTerms} />
          {claim === 'collector' && (
            <label className="check">
              <input
                type="checkbox"
                checked={keepsName}
                onChange={(event) => setKeepsName(event.target.checked)}
              />
              <span>先代の名を目録に残す</span>
            </label>
          )}
          <p className="relic__price">
            <span className="soft">現在の提示額</span>
            <b className="num">{formatGold(terms === 'gift' ? 0 : price)}</b>
          </p>
          <PixelButton variant="gold" disabled={obstacle !== ''} onClick={reserve}>
            この条件で来店を頼む
          </PixelButton>
        </div>
      </section>
      <p className="soft">
        <CaseText text="売値はカウンターで変更できる。相手の懐・信頼・剣の状態で交渉は変わる。呼ぶだけでは剣も代金も動かない。" />
      </p>
      {(obstacle || result) && (
        <p role="status" className="note">
          <CaseText text={obstacle || result} />
        </p>
      )}
      {relic.decision && (
        <p>
          <CaseText
            text="取り置き中：{route} · {terms}"
            values={{
              route: RELIC_DESTINATIONS[relic.decision],
              terms: TERM_LABELS[relic.terms ?? 'sale'],
            }}
          />
        </p>
      )}
      <WorkshopChoice isAtHand={isAtHand} onKeep={keep} />
    </>
  );
}

interface WorkshopChoiceProps {
  isAtHand: boolean;
  onKeep: () => void;
}

/** The sword may also stay. The museum and the fire settle the question once it has really gone there. */
function WorkshopChoice({ isAtHand, onKeep }: WorkshopChoiceProps): ReactElement {
  const navigate = useNavigation();
  return (
    <details>
      <summary>誰にも渡さず、工房で決める</summary>
      <p className="soft">
        <CaseText text="保管は売上なし。収蔵・打ち直しは、実際に行った時点でこの件の処遇になる。" />
      </p>
      <div className="relic__stay">
        <PixelButton variant="wood" size="sm" disabled={!isAtHand} onClick={onKeep}>
          工房に残すと決める
        </PixelButton>
        {navigate && (
          <>
            <PixelButton variant="wood" size="sm" onClick={() => navigate('gallery')}>
              博物館で収蔵する
            </PixelButton>
            <PixelButton variant="wood" size="sm" onClick={() => navigate('forge', { tab: 'reforge' })}>
              炉で打ち直す
            </PixelButton>
          </>
        )}
      </div>
    </details>
  );
}
