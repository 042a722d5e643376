import { PERSONAL_TIDINGS } from '../../../content/conversation/line-sheets.ts';
import { COMMON_TIDINGS, DEED_TIDINGS, type Tidings } from '../../../content/conversation/tidings.ts';
import type { SwordDeed } from '../../lives/deeds/deed-records.ts';
import { fnv1a32 } from '../../rules/hashes.ts';
import type { CustomerId } from '../../rules/ids.ts';
import type { GameSession } from '../../session/game-session.ts';
import { conditionFits } from './scenes/scene-matching.ts';

/** A season, after which a fight is old news. */
const TURNS_TO_TELL_A_FIGHT = 6;

/** What has happened to the visitor of late, when the smith asks. It counts as told from now on. */
function tellTidings(this: GameSession, customerId: CustomerId): string {
  const memory = this.conversation.memory(customerId);
  const told = memory.toldTidings ?? [];
  const isUnheard = ({ id }: Tidings) => !told.includes(id);
  const isRested = ({ id }: Tidings) => !this.conversation.wasToldLately(`tidings:${id}`, this.getDay());
  const draw = (stories: readonly Tidings[]) => {
    const ages = stories.map(({ id }) => this.conversation.turnsSinceTold(`tidings:${id}`, this.getDay()));
    const rested = stories.filter((_, index) => ages[index] === Math.max(...ages));
    return rested[fnv1a32(`${customerId}|${this.getDay()}`) % rested.length];
  };

  const fight = untoldFight(this, customerId, told);
  const ofTheFight = fight && draw(DEED_TIDINGS.filter((story) => isUnheard(story) && isRested(story)));
  const all = storiesOf(this, customerId);
  const stories = all.some(isRested) ? all.filter(isRested) : all;
  const longestAgo = stories.toSorted((a, b) => told.indexOf(a.id) - told.indexOf(b.id))[0];
  // Every other time it is something that only this person can tell.
  const isDue = ({ id }: Tidings) => id.startsWith(`${customerId}:`) === (told.length % 2 === 0);
  const unheard = stories.filter(isUnheard);
  const story = ofTheFight ?? draw(unheard.filter(isDue)) ?? draw(unheard) ?? longestAgo;
  if (!story) return '';

  memory.toldTidings = [...told.filter((id) => id !== story.id), story.id];
  if (ofTheFight) {
    memory.toldTidings.push(markOf(fight));
    const { foeName: foe, groundName: deedGround } = fight;
    if (this.conversationOpening) Object.assign(this.conversationOpening.vars, { foe, deedGround });
  }
  this.conversation.noteTold(`tidings:${story.id}`, this.getDay());
  return story.textKey;
}

const markOf = ({ deedId }: SwordDeed): string => `deed:${deedId}`;

function untoldFight(
  session: GameSession,
  customerId: CustomerId,
  told: readonly string[],
): SwordDeed | undefined {
  const deed = session.swordDeeds.findLast((one) => one.customerId === customerId);
  if (!deed || told.includes(markOf(deed))) return undefined;
  return session.getDay() - deed.day <= TURNS_TO_TELL_A_FIGHT ? deed : undefined;
}

/** An heir has the predecessor's number, but not the predecessor's days. */
function storiesOf(session: GameSession, customerId: CustomerId): Tidings[] {
  const own = session.getInheritedRole(customerId) === undefined ? PERSONAL_TIDINGS.get(customerId) : [];
  const visitor = session.buildSceneContext(customerId);
  const memory = session.conversation.memory(customerId);
  return [...(own ?? []), ...COMMON_TIDINGS.filter(({ when }) => conditionFits(when, visitor, memory))];
}

export const tidingsOperations = { tellTidings };
