import type { ReactElement } from 'react';
import { useGame } from '../../../app/use-game.ts';
import type { OwnerRecord } from '../../../core/lives/owners/owner-record.ts';
import { formatSpan } from '../../../core/rules/date-text.ts';
import type { SwordId } from '../../../core/rules/ids.ts';
import { fateLeaning } from '../../../core/rules/people/fate-leaning.ts';
import { Card } from '../../kit/Card.tsx';
import { ChoiceList } from '../../kit/ChoiceList.tsx';
import { PixelButton } from '../../kit/PixelButton.tsx';
import { StatMeter } from '../../kit/StatMeter.tsx';
import { FATE_LEANINGS } from '../parts/fate-leanings.ts';
import { Badge } from './Badge.tsx';
import { carriesSword, ownerBadge } from './ledger-labels.ts';

const LEVEL_OF_SIGNS = 2;

/** One choice for the whole ledger: every owner tells what they think of the same sword. */
export interface ExchangeOffer {
  candidates: readonly { id: SwordId; name: string; quality: number }[];
  chosen: SwordId | null;
  choose: (id: SwordId | null) => void;
}

export interface OwnerRowProps {
  owner: OwnerRecord;
  /** Absent while the smith has nothing to offer, or no eye for it. */
  offer: ExchangeOffer | undefined;
}

export function OwnerRow({ owner, offer }: OwnerRowProps): ReactElement {
  const { craft } = useGame().game;
  const { OwnerName, SwordID, SwordQuality, CurrentErosion, LifespanDays } = owner;
  const sword = craft.craftingSystem.getSword(SwordID);
  const badge = ownerBadge(owner);
  const isCarried = carriesSword(owner);
  return (
    <Card>
      <header className="ledger-card__head">
        <b>{OwnerName}</b>
        <Badge tone={badge.tone}>{badge.label}</Badge>
      </header>
      <p>
        {'所持: '}
        {sword ? sword.SwordName : <SwordNumber id={SwordID} />}
        {sword?.Title && `《${sword.Title}》`}
        <span className="soft">
          {'（売却時品質 '}
          {SwordQuality}
          {'）'}
        </span>
      </p>
      {isCarried && (
        <div className="ledger-card__life">
          <StatMeter kind="erosion" label="現在浸食度" value={CurrentErosion} />
          <dl className="facts">
            <dt>残り寿命</dt>
            <dd>{formatSpan(Math.max(0, LifespanDays))}</dd>
            <SignsOfFate owner={owner} />
          </dl>
        </div>
      )}
      {isCarried && offer && <ExchangeRow recordId={owner.RecordID} offer={offer} />}
    </Card>
  );
}

/** The polished crystal shows them of those whose fate is open. */
function SignsOfFate({ owner: { RecordID, Status } }: { owner: OwnerRecord }): ReactElement | null {
  const { craft } = useGame().game;
  if (Status !== 'Active' || craft.getObservationDetailLevel() < LEVEL_OF_SIGNS) return null;
  const lean = craft.observationSystem.getOutcomeLean(RecordID);
  if (!lean) return null;
  const { text, tone } = FATE_LEANINGS[fateLeaning(lean.berserkMargin)];
  return (
    <>
      <dt>その日、どちらへ</dt>
      <dd className={tone}>{text}</dd>
    </>
  );
}

export const SwordNumber = ({ id }: { id: SwordId }) => (
  <>
    {'剣#'}
    {id}
  </>
);

function ExchangeRow({ recordId, offer }: { recordId: number; offer: ExchangeOffer }): ReactElement {
  const { game, pushToast, refresh } = useGame();
  const { candidates, chosen, choose } = offer;
  const preview = chosen === null ? null : game.previewExchange(recordId, chosen);
  const offered = candidates.find(({ id }) => id === chosen);
  const negotiate = (swordId: SwordId) => {
    const { ok, message } = game.negotiateExchange(recordId, swordId);
    pushToast(message, ok ? 'magic' : 'bad');
    if (ok) choose(null);
    refresh();
  };
  return (
    <footer className="ledger-card__exchange">
      <span className="soft">交換品</span>
      <ChoiceList<SwordId | 0>
        label="交換品"
        options={[
          { id: 0, label: '魔剣を選ぶ', disabled: true },
          ...candidates.map(({ id, name, quality }) => ({
            id,
            label: (
              <>
                {name}
                {'（品質'}
                {quality}
                {'）'}
              </>
            ),
          })),
        ]}
        value={chosen ?? 0}
        onChange={choose}
      />
      {preview && offered && (
        <PixelButton
          once
          variant="danger"
          size="sm"
          quiet
          disabled={!preview.ok}
          title={preview.message}
          onClick={() => negotiate(offered.id)}
        >
          {'交換を持ちかける '}
          {preview.ok && `(${preview.chance}%)`}
        </PixelButton>
      )}
      {preview && !preview.ok && <p className="soft ledger-card__why">{preview.message}</p>}
    </footer>
  );
}
