import type { FactReader } from '../../../app/game-facts.ts';
import { readMenuLocks } from '../../../app/game-facts.ts';
import type { Objective } from '../../../core/lives/story/objectives.ts';
import { type CurrentFirstWorkStep, currentFirstWorkStep } from '../../../guide/first-work/current-step.ts';
import { collectFirstWorkFacts } from '../../../guide/first-work/facts.ts';
import { currentLearningTask } from '../../../guide/learning-tasks.ts';
import { isLearningGuided } from '../../../guide/marks.ts';

export const readObjectives: FactReader<Objective[]> = (game) => game.getCurrentObjectives();

/** The next objective that the player can already go after. */
export const readCurrentObjective: FactReader<Objective | undefined> = (game, facts) => {
  const locks = facts.read(readMenuLocks);
  return facts
    .read(readObjectives)
    .find(
      ({ done, where }) =>
        !done && (!isLearningGuided(game) || !where || where === 'customers' || !locks[where]?.locked),
    );
};

export interface NextStep {
  title: string;
  instruction: string;
  values?: Readonly<Record<string, string>>;
}

/** The step to which the tutorial of the first work has come. */
export const readFirstWorkStep: FactReader<CurrentFirstWorkStep | null> = (game, facts) =>
  currentFirstWorkStep(game, collectFirstWorkFacts(game, facts.shopStatus));

/** What the day bar names: a lesson of the guide before a goal of one's own. */
export const readNextStep: FactReader<NextStep | null> = (game, facts) => {
  const lesson = facts.read(readFirstWorkStep);
  if (lesson) return { title: lesson.step.title, instruction: lesson.step.how(lesson.facts) };
  const task = currentLearningTask(game);
  if (task) return { title: task.title, instruction: task.instruction.text, values: task.instruction.values };
  const objective = facts.read(readCurrentObjective);
  return objective ? { title: objective.label, instruction: objective.hint } : null;
};
