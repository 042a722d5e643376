/*
 * Lists the guide's learning tasks in three groups: the current one in full, the open ones for
 * later, and the learned ones with their results. One read builds the list and picks the current
 * task from it, and the groups are filtered out of that same list. Postponing a task or taking it
 * up again changes the game and refreshes the view, so the groups are formed anew. The button that
 * leads to the job uses either the counter's route from the caller or the navigation context.
 */
import type { ReactElement } from 'react';
import { useGame, useGameView } from '../../../app/use-game.ts';
import type { GameSession } from '../../../core/session/game-session.ts';
import {
  buildLearningTasks,
  currentLearningTask,
  type GuideText,
  type LearningTask,
  postponeLearningTask,
} from '../../../guide/learning-tasks.ts';
import { SCREEN_CATALOGUE } from '../../../guide/screen-catalogue.ts';
import { RawText } from '../../../i18n/raw-text.ts';
import { translate } from '../../../i18n/translate.ts';
import { Panel } from '../../kit/Panel.tsx';
import { PixelButton } from '../../kit/PixelButton.tsx';
import { type Navigate, useNavigation } from '../../window/navigation-context.ts';
import { GoButton } from './GoButton.tsx';
import type { Route } from './goal-route.ts';

export interface LearningTasksPanelProps {
  onClose: () => void;
  /**
   * Supplied from outside because the counter is not reached through navigate here.
   */
  counterRoute: Route;
}

function readTasks(game: GameSession) {
  const tasks = buildLearningTasks(game);
  // The list is passed on so that the current task is chosen from the tasks shown. The panel later
  // compares tasks with current by reference, which would fail for copies from a second build.
  return { tasks, current: currentLearningTask(game, tasks) };
}

/**
 * Gives the way to a task's place, or null if there is none, in which case the panel leaves the
 * button out.
 */
function routeOf(
  { destination, focus }: LearningTask,
  counterRoute: Route,
  navigate: Navigate | null,
): Route | null {
  // Checked first, so the counter stays reachable even without navigation and has no need of a
  // catalogue entry.
  if (destination === 'counter') return counterRoute;
  // A null navigate is passed through as the result. Otherwise the label comes from the catalogue
  // and the task's focus goes along with the destination.
  return navigate && { label: SCREEN_CATALOGUE[destination].open, go: () => navigate(destination, focus) };
}

/** The jobs that the guide teaches; nothing without the guide. */
export function LearningTasksPanel({ onClose, counterRoute }: LearningTasksPanelProps): ReactElement | null {
  const { game, refresh } = useGame();
  const navigate = useNavigation();
  const { tasks, current } = useGameView(readTasks);
  // With an empty list not even the frame of the panel is drawn.
  if (tasks.length === 0) return null;

  // Holds every unfinished task but the current one, so an open task appears in one group only.
  const postponed = tasks.filter((task) => !task.done && task !== current);
  const learned = tasks.filter(({ done }) => done);
  // Serves both directions: the current task's button leaves later out, the button of a task in
  // the list passes false to bring it back.
  const postpone = (task: LearningTask, later?: boolean) => {
    postponeLearningTask(game, task.id, later);
    // The change is made in the game, not in React state, so the view has to be told to read
    // again.
    refresh();
  };
  // Stays empty without a current task.
  const route = current && routeOf(current, counterRoute, navigate);
  return (
    <Panel variant="parch" title="工房の仕事を覚える" className="goal-card">
      {current && (
        <>
          <b>{current.title}</b>
          <Sentence of={current.why} />
          <Sentence of={current.instruction} />
          <div className="goal-card__actions">
            <PixelButton act="leave" size="sm" onClick={() => postpone(current)}>
              この仕事はあとで
            </PixelButton>
            {route && <GoButton route={route} onClose={onClose} />}
          </div>
        </>
      )}
      {postponed.length > 0 && (
        <details>
          <summary>あとで取り組む仕事</summary>
          <ul className="rows">
            {postponed.map((task) => (
              <li key={task.id} className="row">
                <div className="row__main">
                  <b>{task.title}</b>
                  <Sentence of={task.instruction} />
                </div>
                <PixelButton variant="wood" size="sm" onClick={() => postpone(task, false)}>
                  この仕事を進める
                </PixelButton>
              </li>
            ))}
          </ul>
        </details>
      )}
      {learned.length > 0 && (
        <details>
          <summary>{`覚えた仕事（${learned.length}）`}</summary>
          <ul className="rows">
            {learned.map(({ id, title, result }) => (
              <li key={id} className="row">
                <span className="good">✓</span>
                <div className="row__main">
                  <b>{title}</b>
                  <span className="soft">{result}</span>
                </div>
              </li>
            ))}
          </ul>
        </details>
      )}
    </Panel>
  );
}

/**
 * Fills the values into the translated text and hands the finished sentence to RawText.
 */
function Sentence({ of: { text, values } }: { of: GuideText }): ReactElement {
  return (
    <p>
      <RawText text={translate(text, values)} />
    </p>
  );
}
