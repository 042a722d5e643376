import type { ReactElement } from 'react';
import { useGame, useGameView } from '../../../../app/use-game.ts';
import type { ShopNewsRecord } from '../../../../core/lives/contracts/ledger-records.ts';
import { GAZETTE_PRICE } from '../../../../core/lives/people/progress.ts';
import { formatTurnDate } from '../../../../core/rules/date-text.ts';
import type { Turn } from '../../../../core/rules/ids.ts';
import { RawText } from '../../../../i18n/raw-text.ts';
import { ChoiceList } from '../../../kit/ChoiceList.tsx';
import { Panel } from '../../../kit/Panel.tsx';
import { PixelButton } from '../../../kit/PixelButton.tsx';
import { CaseText } from '../../parts/CaseText.tsx';
import { issueDays } from './journal-news.ts';
import { NewsList } from './NewsList.tsx';

const HEADLINES = 3;

export interface GazetteProps {
  news: readonly ShopNewsRecord[];
  /** Null for the latest issue. */
  chosenDay: Turn | null;
  onChoose: (day: Turn) => void;
}

/** The paper of each half-month. Until an issue is bought, only its headlines can be read. */
export function Gazette({ news, chosenDay, onChoose }: GazetteProps): ReactElement {
  const days = issueDays(news);
  const today = useGameView((game) => game.getDay());
  const day = chosenDay ?? days[0] ?? today;
  const isOwned = useGameView((game) => game.ownsGazette(day), [day]);
  const issue = news.filter((entry) => entry.day === day);
  const dates = (days.length > 0 ? days : [today]).map((id) => ({
    id,
    label: <RawText text={formatTurnDate(id)} />,
  }));
  return (
    <Panel variant="parch" className="gazette">
      <header className="gazette__head">
        <div>
          <p className="soft">工房に届いた報せ</p>
          <h3 className="gazette__title">半月の瓦版</h3>
        </div>
        <ChoiceList
          label="瓦版の発行日"
          options={dates}
          value={day}
          onChange={onChoose}
          disabled={days.length === 0}
          className="gazette__issue"
        />
      </header>
      {isOwned ? <NewsList key={day} news={issue} /> : <Headlines day={day} issue={issue} />}
      {issue.length === 0 && (
        <p>
          <CaseText text="まだ報せはない。実際に起きたことが、ここに残る。" />
        </p>
      )}
    </Panel>
  );
}

interface HeadlinesProps {
  day: Turn;
  issue: readonly ShopNewsRecord[];
}

function Headlines({ day, issue }: HeadlinesProps): ReactElement {
  const { game, refresh } = useGame();
  const buy = () => {
    game.buyGazette(day);
    refresh();
  };
  return (
    <>
      <p className="soft">今号の見出し</p>
      <ul className="gazette__headlines">
        {issue.slice(0, HEADLINES).map(({ id, title }) => (
          <li key={id}>
            <CaseText text={title} />
          </li>
        ))}
      </ul>
      {issue.length > 0 && (
        <PixelButton variant="gold" size="sm" disabled={game.getGold() < GAZETTE_PRICE} onClick={buy}>
          この号を買う — 30G
        </PixelButton>
      )}
      <p className="soft">
        <CaseText text="同じ報せは無料の帳面でも読める。" />
      </p>
    </>
  );
}
