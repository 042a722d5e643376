/*
 * Lists the expeditions under way and the commissions still posted, or a hint when there are
 * neither. Both lists are read from the game on the way to rendering; taking down a commission
 * changes the game first and then refreshes. Only commissions can be withdrawn here, as an
 * expedition card offers no action.
 */
import type { ReactElement } from 'react';
import { useGame, useGameView } from '../../../app/use-game.ts';
import { formatSpan } from '../../../core/rules/date-text.ts';
import type { MaterialCommission } from '../../../core/world/errands/commission-book.ts';
import type { MaterialExpedition } from '../../../core/world/errands/expedition-book.ts';
import { Card } from '../../kit/Card.tsx';
import { EmptyHint } from '../../kit/EmptyHint.tsx';
import { formatGold } from '../../kit/numbers.ts';
import { PixelButton } from '../../kit/PixelButton.tsx';
import { chanceClass } from '../parts/tones.ts';

/** Who is out for the smith, and what hangs on the boards. */
export function RunningErrands(): ReactElement {
  const { game, pushToast, refresh } = useGame();
  // Both views are read before the early return below, because React needs the hooks to run in the
  // same order on each render.
  const expeditions = useGameView(() => game.getActiveExpeditions());
  const commissions = useGameView(() => game.getMaterialCommissions());
  if (expeditions.length + commissions.length === 0) {
    return (
      <EmptyHint>いま誰にも頼んでいない。「素材を頼む」から名指しで頼むか、遠征に出てもらおう。</EmptyHint>
    );
  }
  const takeDown = (commissionId: number) => {
    // When the game refuses the removal, there is neither a toast nor a refresh.
    if (!game.removeMaterialCommission(commissionId)) return;
    pushToast('依頼を剥がした', 'info');
    refresh();
  };
  return (
    <div className="errand-cards">
      {expeditions.length > 0 && <h3>{`遠征中（${expeditions.length}）`}</h3>}
      {expeditions.map((expedition) => (
        <ExpeditionCard key={expedition.ExpeditionID} expedition={expedition} today={game.getDay()} />
      ))}
      {commissions.length > 0 && <h3>{`貼り出し中の依頼（${commissions.length}）`}</h3>}
      {commissions.map((commission) => (
        <CommissionCard
          key={commission.CommissionID}
          commission={commission}
          onTakeDown={() => takeDown(commission.CommissionID)}
        />
      ))}
    </div>
  );
}

interface ExpeditionCardProps {
  expedition: MaterialExpedition;
  today: number;
}

function ExpeditionCard({ expedition, today }: ExpeditionCardProps): ReactElement {
  // Days left are ReturnDay minus today, held at zero: a return on day 18 leaves 3 days on day 15,
  // and on day 20 it shows 0 instead of -2.
  const { AdventurerName, MaterialName, ReturnDay, Reward, OutfitCost } = expedition;
  return (
    <Card className="errand-card">
      <header>
        <b>{AdventurerName}</b>
        <span>{`あと ${formatSpan(Math.max(0, ReturnDay - today))}`}</span>
      </header>
      <p>{`「${MaterialName}」を求めて`}</p>
      <footer>
        <b className="num">{formatGold(Reward)}</b>
        <span className="soft">{`支度金 ${formatGold(OutfitCost)} 前払い済み`}</span>
      </footer>
    </Card>
  );
}

interface CommissionCardProps {
  commission: MaterialCommission;
  /**
   * Takes no id, because the list has already bound the commission's own id into it.
   */
  onTakeDown: () => void;
}

function CommissionCard({ commission, onTakeDown }: CommissionCardProps): ReactElement {
  // A discovery has no fixed material, quantity or price, so the card replaces all three with
  // general wording. DeliveredCount may be above zero while the commission is still listed, and is
  // shown only then.
  const { AdventurerName, MaterialName, Quantity, RewardGold, AcceptanceChance, Discovery, DeliveredCount } =
    commission;
  return (
    <Card className="errand-card">
      <header>
        {/* Nobody has taken it from the guild's board yet. */}
        {AdventurerName ? <b>{AdventurerName}</b> : <span className="soft">冒険者ギルドの板</span>}
        <b className={`num ${chanceClass(AcceptanceChance)}`}>{AcceptanceChance}%</b>
      </header>
      <p>{Discovery ? '面白い未知素材を探す' : `「${MaterialName}」×${Quantity} を調達`}</p>
      <footer>
        <span>{Discovery ? '持ち込み時に値付け' : formatGold(RewardGold)}</span>
        {DeliveredCount > 0 && <span className="soft">{`これまで ${DeliveredCount} 回持込`}</span>}
        <PixelButton act="destroy" variant="ghost" size="sm" onClick={onTakeDown}>
          剥がす
        </PixelButton>
      </footer>
    </Card>
  );
}
