/*
 * Keeps the overall goals behind a fold: the list of objectives, the legendary swords and the
 * state of the story. The three panels are mounted while the fold is open, so their reads wait
 * until then. The next objective comes from the caller, and the list uses it to mark one row and
 * to give that row a way to its place.
 */
import { type ReactElement, useState } from 'react';
import { useGame, useGameFact, useGameView } from '../../../app/use-game.ts';
import type { Objective } from '../../../core/lives/story/objectives.ts';
import { RawText } from '../../../i18n/raw-text.ts';
import { translate } from '../../../i18n/translate.ts';
import { Panel } from '../../kit/Panel.tsx';
import { readObjectives } from './current-goal.ts';
import { GoButton } from './GoButton.tsx';
import type { GoalRoute } from './goal-route.ts';

/**
 * Limits the names in the list, not the count above it: with seven legends the panel says 7 and
 * names the first five.
 */
const LEGENDS_SHOWN = 5;

export interface LongTermGoalsProps {
  /**
   * May be undefined; then no row is marked and none gets a button.
   */
  next: Objective | undefined;
  route: GoalRoute;
  onClose: () => void;
}

export function LongTermGoals(props: LongTermGoalsProps): ReactElement {
  // Follows the details element, which opens and closes by itself; onToggle copies its state here.
  // It starts as false to match an element without the open attribute.
  const [isOpen, setOpen] = useState(false);
  return (
    <details className="goals__all" onToggle={(event) => setOpen(event.currentTarget.open)}>
      <summary>目標の一覧と長期目標</summary>
      {isOpen && (
        <div className="goals">
          <ObjectiveList {...props} />
          <LegendGoal />
          <StoryGoal />
        </div>
      )}
    </details>
  );
}

/**
 * Shows finished and open objectives alike, with the number done in the title. A hint is given for
 * open ones only, and the closing sentence appears once the number done equals the length of the
 * list.
 */
function ObjectiveList({ next, route, onClose }: LongTermGoalsProps): ReactElement {
  const goals = useGameFact(readObjectives);
  const done = goals.filter((goal) => goal.done).length;
  return (
    <Panel title={`いま追うもの（${done}/${goals.length}）`}>
      <ul className="rows">
        {goals.map(({ id, label, hint, where, done: isDone }) => {
          // Compared by id, because the next objective and this list come from separate reads and
          // need not share objects.
          const isNext = id === next?.id;
          return (
            <li key={id} className={isNext ? 'row is-selected' : 'row'}>
              <span className={isDone ? 'good' : 'soft'}>{isDone ? '✓' : '○'}</span>
              <div className="row__main">
                <span>
                  <b>{label}</b> {isNext && <span className="tag tag--unlock">次の一手</span>}
                </span>
                {!isDone && <span className="soft">{hint}</span>}
              </div>
              {isNext && where && <GoButton variant="wood" route={route(where)} onClose={onClose} />}
            </li>
          );
        })}
      </ul>
      {done === goals.length && <p>師への約束は果たした。ここから先は、あなたの工房だ。</p>}
    </Panel>
  );
}

/**
 * Sums up progress towards legendary swords: their number, the unlocked recipes out of all, and
 * the title of the reputation. A legend is named by its title, or by its sword name if it has
 * none.
 */
function LegendGoal(): ReactElement {
  const { craft } = useGame().game;
  const legends = craft.getLegendarySwords();
  const { recipeManager } = craft;
  return (
    <Panel variant="arcane" title="長期目標：伝説の魔剣" className="goal-card">
      <p>
        継承を重ねた高品質の剣、または英雄の手で武勲を立てた剣は「伝説の魔剣」へと至る。
        世代をまたいで一振りを育て上げよう。
      </p>
      <dl className="facts">
        <dt>伝説に至った剣</dt>
        <dd>{`${legends.length} 振り`}</dd>
        <dt>習得レシピ</dt>
        <dd>{`${recipeManager.getUnlockedCount()} / ${recipeManager.getRecipeCount()}`}</dd>
        <dt>名声</dt>
        <dd>{craft.getReputationTitle()}</dd>
      </dl>
      <ul>
        {legends.slice(0, LEGENDS_SHOWN).map(({ SwordID, Title, SwordName }) => (
          <li key={SwordID}>
            {'★ '}
            {Title || SwordName}
          </li>
        ))}
      </ul>
    </Panel>
  );
}

function StoryGoal(): ReactElement {
  // One description of the campaign supplies all three texts. The ending is optional, and its
  // paragraph appears only when there is a title to put into the sentence.
  const { chapterTitle, nextMilestone, endingTitle } = useGameView((game) => game.describeCampaign());
  return (
    <Panel
      variant="parch"
      className="goal-card"
      title={
        <>
          {'物語：'}
          {chapterTitle}
        </>
      }
    >
      <p>
        {'次の節目：'}
        {nextMilestone}
      </p>
      {endingTitle && (
        <p>
          <RawText
            text={translate('結末「{ending}」が解放された。「物語」から見届けられる。', {
              ending: endingTitle,
            })}
          />
        </p>
      )}
    </Panel>
  );
}
