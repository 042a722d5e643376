import type { ArrivalKind, ConversationScene } from '../../../../content/conversation/scene.ts';
import type { Turn } from '../../../rules/ids.ts';
import { type CustomerMemory, LONGEST_REST } from '../customer-memory.ts';
import type { SceneContext } from './scene-matching.ts';
import { isMansScene, type Manner, suitsManner } from './scene-voices.ts';

/** These visitors have come to ask something, and talk of it until it is answered. */
const QUESTIONS: ReadonlySet<ArrivalKind> = new Set(['Trophy', 'Retirement', 'Reprisal']);
/** From this priority on a new scene goes before others, however lately somebody else played it. */
const URGENT = 3;

/** How long ago a scene was last heard from anybody. */
type TurnsSince = (sceneId: string) => Turn;
/** Four years, a year, half a year and less: two people should not have the same story, and never in a row. */
const RESTS: readonly Turn[] = [LONGEST_REST, 24, 12, 4, 1];

function restedLongest(
  scenes: readonly ConversationScene[],
  turnsSinceTold: TurnsSince,
): readonly ConversationScene[] {
  for (const rest of RESTS) {
    const rested = scenes.filter(({ id }) => turnsSinceTold(id) >= rest);
    if (rested.length > 0) return rested;
  }
  return scenes;
}

/** Of the scenes that fit, those among which the dice decide. */
export function narrowScenes(
  fitting: readonly ConversationScene[],
  visitor: SceneContext,
  memory: CustomerMemory,
  turnsSinceTold: TurnsSince = () => Number.POSITIVE_INFINITY,
): readonly ConversationScene[] {
  const purpose = fitting.filter(({ when }) => isPurpose(when, visitor));
  if (purpose.length > 0) {
    // The second trophy is shown in other words than the first, as long as there are any.
    return longestUnheard(mostUrgent(unseenOrAll(purpose, memory)), turnsSinceTold);
  }

  const unseen = fitting.filter((scene) => !isSeen(scene, memory));
  if (unseen.length > 0) {
    const urgent = mostUrgent(unseen);
    if (priorityOf(urgent[0]!) >= URGENT) return longestUnheard(urgent, turnsSinceTold);
    return mostUrgent(restedLongest(unseen, turnsSinceTold));
  }
  // Friends do not introduce themselves again, nor bring old news.
  const lasting = fitting.filter((scene) => !scene.isToldOnce);
  const again = lasting.length > 0 ? lasting : fitting;
  // Only what the shop owes is pressing a second time.
  const owed = again.filter(isAboutOrder);
  return owed.length > 0
    ? longestUnheard(mostUrgent(owed), turnsSinceTold)
    : restedLongest(again, turnsSinceTold);
}

/** A sword that is held, or an errand for the shop. */
function isAboutOrder({ when }: ConversationScene): boolean {
  return when.hasReservation === true || when.hasActiveCommission === true;
}

/** Strangers speak as they did before. What has to be talked about is talked about all the same. */
export function narrowToManner(
  fitting: readonly ConversationScene[],
  manner: Manner | undefined,
  visitor: SceneContext,
  narrow: (scenes: readonly ConversationScene[]) => readonly ConversationScene[],
): readonly ConversationScene[] {
  const inManner = fitting.filter((scene) => !manner || suitsManner(scene, manner));
  const inOwnWords = inManner.filter((scene) => !visitor.isWoman || !isMansScene(scene));
  const isOwed = (scene: ConversationScene) =>
    isPurpose(scene.when, visitor) || isAboutOrder(scene) || priorityOf(scene) >= URGENT;
  const isSaid = ({ titleKey }: ConversationScene) => inOwnWords.some((one) => one.titleKey === titleKey);

  const [first = [], ...others] = [inOwnWords, inManner, fitting]
    .filter((scenes) => scenes.length > 0)
    .map(narrow);
  if (first.some(isOwed)) return first;
  const unsaid = others.map((scenes) => scenes.filter((scene) => isOwed(scene) && !isSaid(scene)));
  return unsaid.find((scenes) => scenes.length > 0) ?? first;
}

function isPurpose(when: ConversationScene['when'], visitor: SceneContext): boolean {
  if (visitor.isHeir) return when.isHeir === true;
  const { arrival = [] } = when;
  // What others also come to say does not put the question.
  return arrival.includes(visitor.arrival) && arrival.every((kind) => QUESTIONS.has(kind));
}

function unseenOrAll(
  scenes: readonly ConversationScene[],
  memory: CustomerMemory,
): readonly ConversationScene[] {
  const unseen = scenes.filter((scene) => !isSeen(scene, memory));
  return unseen.length > 0 ? unseen : scenes;
}

/** Hundreds come to an old shop to say who has died, to give up a sword or to fetch one. */
function longestUnheard(
  scenes: readonly ConversationScene[],
  turnsSinceTold: TurnsSince,
): readonly ConversationScene[] {
  const longest = Math.max(...scenes.map(({ id }) => turnsSinceTold(id)));
  return scenes.filter(({ id }) => turnsSinceTold(id) === longest);
}

function mostUrgent(scenes: readonly ConversationScene[]): ConversationScene[] {
  const highest = Math.max(...scenes.map(priorityOf));
  return scenes.filter((scene) => priorityOf(scene) === highest);
}

function priorityOf({ priority = 0 }: ConversationScene): number {
  return priority;
}

function isSeen({ id }: ConversationScene, memory: CustomerMemory): boolean {
  return memory.seenScenes.includes(id);
}
