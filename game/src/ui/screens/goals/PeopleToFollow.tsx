/*
 * Shows a panel of people whose story can be taken further, or nothing when there are none.
 * readPeople picks the rows from the session, and PeopleToFollow draws for each the next step,
 * what is known so far and, where there is one, the wish for a sword. Its buttons lead to that
 * customer in the roster or to the stock tab of the forge.
 */
import type { ReactElement } from 'react';
import { useGameView } from '../../../app/use-game.ts';
import type { GameSession } from '../../../core/session/game-session.ts';
import { Panel } from '../../kit/Panel.tsx';
import { PixelButton } from '../../kit/PixelButton.tsx';
import { useNavigation } from '../../window/navigation-context.ts';

/**
 * The cap falls after the filter, so threads without a next step take no place. The session's own
 * order decides who is left out.
 */
const MOST_PEOPLE = 3;

/** Those whom the smith knows well enough, or who wait for a sword. */
const readPeople = (game: GameSession) =>
  game
    .getPeopleThreads()
    .filter(({ next, stage, wish }) => next !== '' && (stage >= 2 || wish))
    .slice(0, MOST_PEOPLE);

export function PeopleToFollow(): ReactElement | null {
  // Without a navigation function the rows are still drawn, only without their buttons.
  const navigate = useNavigation();
  const people = useGameView(readPeople);
  if (people.length === 0) return null;
  return (
    <Panel variant="parch" title="人との続き">
      <ul className="rows">
        {people.map(({ customerId, name, arcTitle, arcText, next, wish }) => (
          <li key={customerId} className="row">
            <div className="row__main">
              <span>
                <b>{name}</b> <span className="soft">{arcTitle}</span>
              </span>
              <p>
                {'▸ '}
                {next}
              </p>
              <p className="soft">{`いま分かっていること：${arcText}`}</p>
              {wish && (
                <p className={wish.ready ? 'good' : undefined}>
                  {`要望書：${wish.desiredCategory}・品質${wish.minQuality}以上`}
                </p>
              )}
            </div>
            {navigate && (
              <div className="row__right">
                <PixelButton variant="wood" size="sm" onClick={() => navigate('roster', { customerId })}>
                  本人の話を見る ▸
                </PixelButton>
                <PixelButton variant="wood" size="sm" onClick={() => navigate('forge', { tab: 'stock' })}>
                  手元の剣を比べる ▸
                </PixelButton>
              </div>
            )}
          </li>
        ))}
      </ul>
    </Panel>
  );
}
