import { type ReactElement, type ReactNode, useState } from 'react';
import { useGame } from '../../../app/use-game.ts';
import { Confirmation } from '../../kit/Confirmation.tsx';
import { formatGold } from '../../kit/numbers.ts';
import { PixelButton, type PixelButtonProps } from '../../kit/PixelButton.tsx';

/** Of the gold at hand. Nobody spends more by pressing once too often. */
const DEAR_SHARE = 0.2;

export interface PaidButtonProps extends PixelButtonProps {
  cost: number;
  /** What is paid for. */
  subject: ReactNode;
  /** What else to know before paying. */
  terms?: ReactNode;
  onClick: () => void;
}

/** Pays at once, or asks first when that takes much of the gold at hand. */
export function PaidButton({ cost, subject, terms, onClick, ...button }: PaidButtonProps): ReactElement {
  const { game } = useGame();
  const [isAsking, setAsking] = useState(false);
  const gold = game.getGold();
  const isDear = cost > gold * DEAR_SHARE;
  return (
    <>
      <PixelButton {...button} once onClick={isDear ? () => setAsking(true) : onClick} />
      {isAsking && (
        <Confirmation
          title={subject}
          confirm={button.children}
          variant={button.variant}
          onConfirm={() => {
            setAsking(false);
            onClick();
          }}
          onCancel={() => setAsking(false)}
        >
          <p className="num price">{formatGold(cost)}</p>
          <p>{terms ?? `投資後の手元 ${formatGold(gold - cost)}`}</p>
        </Confirmation>
      )}
    </>
  );
}
