import type { Attitude, ChoiceEffects, ConversationScene, Expression } from '../../scene.ts';
import { choice, say, tell, turn } from '../rows.ts';

/** What is seen, or what the owner says in each of the two manners of speaking. */
type Page = string | readonly [plain: string, polite: string, expression?: Expression];
type Answer = readonly [label: string, plain: string, polite: string];
/** What an answer does, whatever its words. */
type Meaning = readonly [id: string, attitude: Attitude, effects: ChoiceEffects];

export interface Farewell {
  id: string;
  arrival: readonly Page[];
  /** In the order of their meanings, as are the decisions. */
  questions: readonly Answer[];
  outlook: readonly Page[];
  decisions: readonly Answer[];
}

interface Occasion {
  titleKey: string;
  retirementHasHeir: boolean;
  questions: readonly Meaning[];
  decisions: readonly Meaning[];
}

/** Owners who have grown too old for the sword come to settle what becomes of it. */
export function farewells(occasion: Occasion, rows: readonly Farewell[]): ConversationScene[] {
  return (['plain', 'polite'] as const).flatMap((manner) => {
    const isPolite = manner === 'polite';
    const pages = (texts: readonly Page[]) =>
      texts.map((page) => (typeof page === 'string' ? tell(page) : say(page[isPolite ? 1 : 0], page[2])));
    const choices = (answers: readonly Answer[], meanings: readonly Meaning[]) =>
      answers.map(([label, ...replies], index) => {
        const [id, attitude, effects] = meanings[index]!;
        return choice(id, attitude, label, replies[isPolite ? 1 : 0], effects);
      });
    return rows.map(({ id, arrival, questions, outlook, decisions }) => ({
      id: isPolite ? `${id}_polite` : id,
      titleKey: occasion.titleKey,
      when: { arrival: ['Retirement'], retiring: true, retirementHasHeir: occasion.retirementHasHeir },
      priority: 4,
      weight: 100,
      turns: [
        turn('open', pages(arrival), choices(questions, occasion.questions)),
        turn('decide', pages(outlook), choices(decisions, occasion.decisions)),
      ],
    }));
  });
}
