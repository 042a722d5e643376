import type { ReactElement, ReactNode } from 'react';
import { useGame, useGameFact, useShopStatus } from '../../../app/use-game.ts';
import type { GameSession } from '../../../core/session/game-session.ts';
import { TIME_ACTIONS, type TimeActionId } from '../../../guide/screen-catalogue.ts';
import { translate } from '../../../i18n/translate.ts';
import { SPRITES } from '../../assets/index.ts';
import { PixelButton } from '../../kit/PixelButton.tsx';
import { readCurrentObjective, readNextStep } from '../../screens/goals/current-goal.ts';
import { PixelLoop } from '../../sprites/PixelLoop.tsx';
import type { Descriptions, DescriptionTarget } from '../menu/use-description.ts';
import './DayBar.css';

export interface DayBarProps {
  descriptions: Descriptions;
  onOpenShop: () => void;
  onCloseShop: () => void;
  onSkip: () => void;
  /** Goes on with the customer at the counter, or calls the next one. */
  onServe: () => void;
  onLookAtForge: () => void;
  onOpenGoals: () => void;
  onOpenDeliveries: () => void;
}

export function DayBar(props: DayBarProps): ReactElement {
  const { game } = useGame();
  return (
    <footer className="day-bar">
      <GoalButton onOpen={props.onOpenGoals} />
      <Deliveries onOpen={props.onOpenDeliveries} />
      {game.isDayOpen() ? <OpenShop {...props} /> : <ClosedShop {...props} />}
    </footer>
  );
}

function GoalButton({ onOpen }: { onOpen: () => void }): ReactElement {
  const step = useGameFact(readNextStep);
  const title = step && translate(step.title);
  const tooltip = step ? `${title} — ${translate(step.instruction, step.values)}` : undefined;
  return (
    <button type="button" className="goal-btn" data-coach="goals" title={tooltip} onClick={onOpen}>
      <span className="tag tag--unlock">やること</span>
      <span className="goal-btn__text">{title}</span>
    </button>
  );
}

function Deliveries({ onOpen }: { onOpen: () => void }): ReactElement | null {
  const { deliveries } = useShopStatus();
  if (deliveries === 0) return null;
  return <PixelButton variant="gold" onClick={onOpen}>{`素材の持ち込み（${deliveries}）`}</PixelButton>;
}

interface SlotProps {
  descriptions: Descriptions;
  target: DescriptionTarget;
  children: ReactNode;
}

function Slot({ descriptions, target, children }: SlotProps): ReactElement {
  return (
    <span className="day-bar__slot" {...descriptions.bind(target)}>
      {children}
    </span>
  );
}

function nextCustomerLabel(game: GameSession): { action: TimeActionId; label: string } {
  const customerId = game.getCounterCustomerId();
  if (customerId === null) return { action: 'nextCustomer', label: TIME_ACTIONS.nextCustomer.name };
  const name = game.customer.getCustomerName(customerId) || '来店客';
  return { action: 'resumeCustomer', label: `接客に戻る（${name}）` };
}

const canServe = (game: GameSession): boolean =>
  game.getCounterCustomerId() !== null || game.getRemainingCustomers() > 0;

function ServeButton({ descriptions, onServe }: DayBarProps): ReactElement {
  const { game } = useGame();
  const { action, label } = nextCustomerLabel(game);
  return (
    <Slot descriptions={descriptions} target={{ time: action }}>
      <PixelButton first variant="gold" coach="nextCustomer" disabled={!canServe(game)} onClick={onServe}>
        {label}
      </PixelButton>
    </Slot>
  );
}

function OpenShop(props: DayBarProps): ReactElement {
  const { descriptions, onLookAtForge, onCloseShop } = props;
  const { game } = useGame();
  const served = game.getTodayCustomersServed();
  const remaining = game.getRemainingCustomers();
  return (
    <>
      <span className="day-bar__status">
        {`この半月 ${served} / ${game.getTodayCustomerCount()} 人接客・残り ${remaining} 人`}
      </span>
      <ServeButton {...props} />
      <Slot descriptions={descriptions} target={{ place: 'forge', isInBar: true }}>
        <PixelButton
          variant="wood"
          icon={<PixelLoop animation={SPRITES.fx.forgeFire} className="day-bar__fire" />}
          onClick={onLookAtForge}
        >
          炉を見る
        </PixelButton>
      </Slot>
      <Slot descriptions={descriptions} target={{ time: 'closeShop' }}>
        <PixelButton first={!canServe(game)} once act="leave" coach="closeShop" onClick={onCloseShop}>
          {TIME_ACTIONS.closeShop.name}
        </PixelButton>
      </Slot>
    </>
  );
}

function ClosedShop(props: DayBarProps): ReactElement {
  const { descriptions, onSkip, onOpenShop } = props;
  const { game } = useGame();
  const isWanted = useGameFact(readCurrentObjective)?.where === 'customers';
  return (
    <>
      {/* Whoever brought a delivery may have been asked to the counter. */}
      {game.getCounterCustomerId() !== null && <ServeButton {...props} />}
      <Slot descriptions={descriptions} target={{ time: 'openShop' }}>
        <PixelButton
          first
          variant="primary"
          size="lg"
          coach="openShop"
          className={isWanted ? 'is-wanted' : undefined}
          onClick={onOpenShop}
        >
          {TIME_ACTIONS.openShop.name}
        </PixelButton>
      </Slot>
      <Slot descriptions={descriptions} target={{ time: 'skip' }}>
        <PixelButton variant="wood" coach="skip" onClick={onSkip}>
          {TIME_ACTIONS.skip.name}
        </PixelButton>
      </Slot>
    </>
  );
}
