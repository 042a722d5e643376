import { type ReactElement, useState } from 'react';
import { useGameView } from '../../../../app/use-game.ts';
import { GrowingList } from '../../../kit/GrowingList.tsx';
import { formatGold } from '../../../kit/numbers.ts';
import { Panel } from '../../../kit/Panel.tsx';
import { ContractCard } from './ContractCard.tsx';
import { readContracts } from './journal-news.ts';

/** What people still owe the shop, and all dealings that are done. */
export function Promises(): ReactElement {
  const { promises, past, unpaid } = useGameView(readContracts);
  const [isPastOpen, setPastOpen] = useState(false);
  return (
    <Panel
      variant="parch"
      className="promises"
      title={
        <>
          <span>続いている約束</span>
          <span className="num">{promises.length}</span>
        </>
      }
    >
      {promises.length === 0 ? (
        <p className="soft">未完了の約束はない。</p>
      ) : (
        <p className="promises__unpaid">
          <span className="soft">未収金</span>
          <b className="num">{formatGold(unpaid)}</b>
        </p>
      )}
      {promises.map((contract) => (
        <ContractCard key={contract.id} contract={contract} />
      ))}
      {past.length > 0 && (
        <details onToggle={(event) => setPastOpen(event.currentTarget.open)}>
          <summary>
            <span>これまでの取引</span>
            <span className="num">{past.length}</span>
          </summary>
          {isPastOpen && (
            <GrowingList items={past}>
              {(contract) => <ContractCard key={contract.id} contract={contract} />}
            </GrowingList>
          )}
        </details>
      )}
    </Panel>
  );
}
