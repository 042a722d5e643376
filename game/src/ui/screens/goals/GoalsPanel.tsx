/*
 * Puts together the goals window and chooses which advice comes first. A current first-work step
 * takes the top place; without one the learning tasks stand there, and the next objective gets its
 * own card only if no learning task is current either. People and long-term goals follow in every
 * case. Ways to other places are built from the route function of the caller or from the
 * navigation context, and the link to the guide and the step's own button depend on that context
 * being present.
 */
import type { ReactElement } from 'react';
import { useGame, useGameFact, useGameView } from '../../../app/use-game.ts';
import type { Objective } from '../../../core/lives/story/objectives.ts';
import type { CurrentFirstWorkStep } from '../../../guide/first-work/current-step.ts';
import { currentLearningTask } from '../../../guide/learning-tasks.ts';
import { SCREEN_CATALOGUE } from '../../../guide/screen-catalogue.ts';
import { SmithThought } from '../../guide/SmithThought.tsx';
import { formatGold } from '../../kit/numbers.ts';
import { Panel } from '../../kit/Panel.tsx';
import { PixelButton } from '../../kit/PixelButton.tsx';
import { useNavigation } from '../../window/navigation-context.ts';
import { OverlayWindow } from '../../window/OverlayWindow.tsx';
import { readCurrentObjective, readFirstWorkStep } from './current-goal.ts';
import { GoButton } from './GoButton.tsx';
import type { GoalRoute } from './goal-route.ts';
import { LearningTasksPanel } from './LearningTasksPanel.tsx';
import { LongTermGoals } from './LongTermGoals.tsx';
import { PeopleToFollow } from './PeopleToFollow.tsx';
import './GoalsPanel.css';

export interface GoalsPanelProps {
  onClose: () => void;
  /**
   * Turns a place such as the customers' counter into a labelled route that can be followed.
   */
  route: GoalRoute;
}

/** Answers "what now?": the guide's step first, then goals of one's own, people, and what takes decades. */
export function GoalsPanel({ onClose, route }: GoalsPanelProps): ReactElement {
  const navigate = useNavigation();
  const lesson = useGameFact(readFirstWorkStep);
  // Read here just to hold back the next move while a task is current; the tasks panel reads its
  // own list.
  const task = useGameView((game) => currentLearningTask(game));
  // Also handed to the long-term goals, which mark it in their list even while its card is hidden.
  const next = useGameFact(readCurrentObjective);
  return (
    <OverlayWindow title="やること / 目標" subtitle="迷ったらここを確認" help="goals" onClose={onClose}>
      <div className="goals">
        {lesson ? (
          <FirstWorkCard lesson={lesson} onClose={onClose} />
        ) : (
          <LearningTasksPanel onClose={onClose} counterRoute={route('customers')} />
        )}
        {!lesson && !task && next && <NextMove goal={next} route={route} onClose={onClose} />}
        <PeopleToFollow />
        <LongTermGoals next={next} route={route} onClose={onClose} />
        {navigate && (
          <p className="goals__guide">
            <span className="soft">何がどこで見られるか迷ったら —</span>
            <PixelButton act="help" size="sm" onClick={() => navigate('guide')}>
              {SCREEN_CATALOGUE.guide.open}
              {' ▸'}
            </PixelButton>
          </p>
        )}
      </div>
    </OverlayWindow>
  );
}

interface FirstWorkCardProps {
  lesson: CurrentFirstWorkStep;
  onClose: () => void;
}

/**
 * Shows the step with its texts worked out from the current facts. With no destination or no
 * navigation, the button merely closes the window.
 */
function FirstWorkCard({ lesson: { step, facts }, onClose }: FirstWorkCardProps): ReactElement {
  const navigate = useNavigation();
  // A step need not lead anywhere: without a go function the destination is undefined.
  const destination = step.go?.(facts);
  // The forge is the one destination opened at a chosen tab. The step with the id forge goes to
  // the recipe tab, another step that leads to the forge goes to the stock tab, and other
  // destinations get no focus.
  const focus = destination === 'forge' ? { tab: step.id === 'forge' ? 'recipe' : 'stock' } : undefined;
  return (
    <Panel variant="parch" title={step.title} className="goal-card">
      <SmithThought id={step.id} facts={facts} />
      <p>{step.how(facts)}</p>
      <div className="goal-card__actions">
        {navigate && destination ? (
          <GoButton
            route={{
              label: SCREEN_CATALOGUE[destination].open,
              // Runs after the window has been closed, because GoButton calls onClose first.
              go: () => navigate(destination, focus),
            }}
            onClose={onClose}
          />
        ) : (
          <PixelButton first onClick={onClose}>
            店に戻る
          </PixelButton>
        )}
      </div>
    </Panel>
  );
}

interface NextMoveProps extends GoalsPanelProps {
  goal: Objective;
}

/**
 * The objective's card, with the upkeep and the gold in hand beside it, so that the cost of the
 * next half month can be weighed. An objective without a place gets no button.
 */
function NextMove({ goal, route, onClose }: NextMoveProps): ReactElement {
  const { game } = useGame();
  const upkeep = formatGold(game.getDailyUpkeep());
  return (
    <Panel variant="parch" title="次の一手" className="goal-card">
      <b>{goal.label}</b>
      <p>{goal.hint}</p>
      <p className="soft">読む・選ぶだけでは日付は進まない。閉店で維持費を払い、次の開店で半月が進む。</p>
      <div className="goal-card__actions">
        <span className="soft">{`半月の維持費：${upkeep}。手元：${formatGold(game.getGold())}。`}</span>
        {goal.where && <GoButton route={route(goal.where)} onClose={onClose} />}
      </div>
    </Panel>
  );
}
