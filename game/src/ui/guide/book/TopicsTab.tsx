/*
 * Shows the player's questions in one panel and the answer to the chosen one in the other.
 * buildGuideTopics makes the topics from the game and the shop summary, while the tab itself keeps
 * only the id of the chosen question. A click changes that id, and Answer then draws the matching
 * topic with its state lines and buttons.
 */
import { type ReactElement, useState } from 'react';
import { logAction } from '../../../app/play-log.ts';
import { useGameView, useShopStatus } from '../../../app/use-game.ts';
import { audio } from '../../../audio/bus.ts';
import { RawText } from '../../../i18n/raw-text.ts';
import { translate } from '../../../i18n/translate.ts';
import { classNames } from '../../kit/class-names.ts';
import { Panel } from '../../kit/Panel.tsx';
import { PixelButton } from '../../kit/PixelButton.tsx';
import { useNavigation } from '../../window/navigation-context.ts';
import { buildGuideTopics, type GuideTopic } from './guide-topics.ts';

export function TopicsTab({ initialTopic }: { initialTopic?: string }): ReactElement {
  const summary = useShopStatus();
  const topics = useGameView((game) => buildGuideTopics(game, summary));
  // initialTopic counts on the first render only; a later change of the prop does not move the
  // choice while the tab stays mounted.
  const [chosen, choose] = useState(initialTopic);
  // The topic is looked up afresh by id, so the open answer follows the shop. No id or an unknown
  // one gives the first topic, which needs a list that is never empty.
  const topic = topics.find(({ id }) => id === chosen) ?? topics[0]!;
  return (
    <div className="guide-topics">
      <Panel className="guide-topics__questions">
        <ul data-detailed aria-label="知りたいこと">
          {topics.map(({ id, q }) => (
            <li key={id}>
              <button
                type="button"
                aria-pressed={id === topic.id}
                className={classNames('row is-clickable', id === topic.id && 'is-selected')}
                onClick={() => {
                  audio.se('se_ui_click');
                  logAction(`guide:topic:${id}`);
                  choose(id);
                }}
              >
                {q}
              </button>
            </li>
          ))}
        </ul>
      </Panel>
      <Answer topic={topic} />
    </div>
  );
}

function Answer({ topic: { q, a, state, actions } }: { topic: GuideTopic }): ReactElement {
  // Without a navigate function the row of buttons is left out, and an action that has no dest
  // does nothing when pressed.
  const navigate = useNavigation();
  return (
    <Panel variant="parch" title={q} className="guide-topics__answer">
      <p>{a}</p>
      {state.length > 0 && (
        <ul aria-label="いまの状態" className="guide-topics__state">
          {state.map(({ text, values }) => (
            <li key={text}>
              <RawText text={translate(text, values)} />
            </li>
          ))}
        </ul>
      )}
      {navigate && (
        <div className="guide-topics__actions">
          {actions.map((action, index) => (
            <PixelButton
              key={action.label}
              variant={index === 0 ? 'gold' : 'wood'}
              onClick={() => 'dest' in action && navigate(action.dest, action.focus)}
            >
              {action.label}
              {' ▸'}
            </PixelButton>
          ))}
        </div>
      )}
    </Panel>
  );
}
