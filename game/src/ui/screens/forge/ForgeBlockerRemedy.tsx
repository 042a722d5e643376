/*
 * Explains what keeps a forging from starting and offers buttons that lead to a solution. The kind
 * of blocker picks one of two views, full forges or a missing material, and both fill the same
 * frame with a line on the problem and their own links. The links depend on what the caller
 * provides, on whether navigation is available and on which menus are locked. The material view
 * also records the shortage in the game.
 */
import { type ReactElement, type ReactNode, useEffect } from 'react';
import { useGame, useGameView, useMenuLocks } from '../../../app/use-game.ts';
import { formatSpan } from '../../../core/rules/date-text.ts';
import type { MaterialId } from '../../../core/rules/ids.ts';
import type { GameSession } from '../../../core/session/game-session.ts';
import { markMaterialShortage } from '../../../guide/learning-marks.ts';
import { translate } from '../../../i18n/translate.ts';
import { useNavigation } from '../../window/navigation-context.ts';
import type { ForgeBlocker } from './forge-blocker.ts';

export interface ForgeBlockerRemedyProps {
  blocker: ForgeBlocker;
  /** Shows the jobs that are in the forge. */
  onShowRunning?: () => void;
}

/** Says why the forge stays cold, and leads to the way out. */
export function ForgeBlockerRemedy({ blocker, onShowRunning }: ForgeBlockerRemedyProps): ReactElement {
  return blocker.kind === 'forgesFull' ? (
    <FullForges onShowRunning={onShowRunning} />
  ) : (
    <MissingMaterial {...blocker} />
  );
}

/**
 * The first line is the problem and is drawn as bad news; the second is optional. Further lines
 * would be ignored.
 */
function Remedy({ lines, children }: { lines: readonly string[]; children: ReactNode }): ReactElement {
  return (
    <div role="note" className="forge-remedy">
      <p className="bad">{lines[0]}</p>
      {lines[1] && <p>{lines[1]}</p>}
      <div className="forge-remedy__ways">{children}</div>
    </div>
  );
}

function Way({ onClick, children }: { onClick: () => void; children: string }): ReactElement {
  return (
    <button type="button" className="link" onClick={onClick}>
      {children}
    </button>
  );
}

/**
 * Null means that there is nothing to wait for. Without that check Math.min would return Infinity
 * for an empty list. Negative days count as 0, so jobs with 3 and -1 days left give 0.
 */
const soonestOf = (jobs: readonly { RemainingDays: number }[]): number | null =>
  jobs.length === 0 ? null : Math.min(...jobs.map(({ RemainingDays }) => Math.max(0, RemainingDays)));

function FullForges({ onShowRunning }: Pick<ForgeBlockerRemedyProps, 'onShowRunning'>): ReactElement {
  const soonest = useGameView(({ craft }) => soonestOf(craft.getActiveForges()));
  const locks = useMenuLocks();
  const navigate = useNavigation();
  const line =
    soonest === null
      ? '炉はすべて稼働中'
      : translate('炉はすべて稼働中。いちばん早い完成まで、あと{span}', { span: formatSpan(soonest) });
  // Both links can be absent, and then only the message remains. A menu without an entry in the
  // locks counts as open.
  return (
    <Remedy lines={[line]}>
      {onShowRunning && <Way onClick={onShowRunning}>製作中の剣を見る ▸</Way>}
      {navigate && !locks.workshop?.locked && (
        <Way onClick={() => navigate('workshop')}>炉を増やす（普請）▸</Way>
      )}
    </Remedy>
  );
}

function MissingMaterial({
  materialId,
  need,
  have,
  text,
}: Extract<ForgeBlocker, { kind: 'material' }>): ReactElement {
  const { game, refresh } = useGame();
  const locks = useMenuLocks();
  const navigate = useNavigation();
  const isShort = need > have;
  // Recording changes the game, so it waits until after the render. The refresh runs only when
  // markMaterialShortage reports true; refreshing without that condition could set the effect off
  // again and again if `game` or `refresh` changed with it.
  useEffect(() => {
    if (isShort && markMaterialShortage(game, materialId)) refresh();
  }, [game, refresh, materialId, isShort]);

  const supply = useGameView((session) => readSupply(session, materialId), [materialId]);
  const { material, arrival, isCommissioned, isBuyable } = supply;
  // Compare with null and not by truth: an arrival of 0 days is still an order on its way.
  const isOrdered = arrival !== null;
  const canRequest = !locks.quests?.locked;

  // With a need of 5 and 2 at hand this asks for 3 more. When the amount suffices and the material
  // blocks all the same, no number is given. A text that comes with the blocker replaces either
  // sentence.
  const shortage = isShort
    ? translate('{material}があと{n}個必要', { material, n: need - have })
    : translate('{material}が足りない', { material });
  // The first case that holds wins: ordered, commissioned, buyable, then open to request. The
  // initial text remains when none does.
  let hope = 'まだ手に入れる当てがない — 人と縁を結ぶと道が開ける';
  if (isOrdered) {
    hope = translate('{material}は発注済み — 入荷まであと{span}', { material, span: formatSpan(arrival) });
  } else if (isCommissioned) hope = translate('{material}は冒険者に頼んである', { material });
  else if (isBuyable) hope = '市場で発注できる（代金は発注した時に払う）';
  else if (canRequest) hope = '市場には並ばない — 会った冒険者に頼める';

  // The links for a running order and a running commission can stand together, although the hope
  // line then speaks of the order alone. The links to the market and to a new request appear only
  // when neither is under way, and never both at once.
  return (
    <Remedy lines={[text ?? shortage, hope]}>
      {navigate && isOrdered && (
        <Way onClick={() => navigate('inventory', { tab: 'orders', materialId })}>入荷待ちを見る ▸</Way>
      )}
      {navigate && isCommissioned && <Way onClick={() => navigate('quests')}>頼んだものを見る ▸</Way>}
      {navigate && !isOrdered && !isCommissioned && isBuyable && (
        <Way onClick={() => navigate('inventory', { tab: 'market', materialId })}>入手先を見る（市場）▸</Way>
      )}
      {navigate && !isOrdered && !isCommissioned && !isBuyable && canRequest && (
        <Way onClick={() => navigate('quests')}>入手先を見る（素材依頼）▸</Way>
      )}
    </Remedy>
  );
}

/** What is already on its way, and where more could come from. */
function readSupply(game: GameSession, materialId: MaterialId) {
  const { craft } = game;
  // Only the orders for this material count, and the soonest of them decides the arrival.
  return {
    material: craft.materialManager.getMaterialName(materialId),
    arrival: soonestOf(craft.getMaterialOrders().filter((order) => order.MaterialID === materialId)),
    isCommissioned: game.getMaterialCommissions().some((errand) => errand.MaterialID === materialId),
    isBuyable: craft.isMaterialMarketPurchasable(materialId),
  };
}
