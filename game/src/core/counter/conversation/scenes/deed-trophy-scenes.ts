/*
 * Builds the scenes in which a visitor brings a trophy won with a sword from the shop. One builder
 * combines shared narration and choice labels with the visitor's own four lines, and the exported
 * list holds a scene for each customer with deed quotes, followed by one for each speech register.
 * Each scene is a single turn, and every choice ends it.
 */
import type {
  ConversationScene,
  SceneCondition,
  SpeechRegister,
} from '../../../../content/conversation/scene.ts';
import { choice, say, tell, turn } from '../../../../content/conversation/scenes/rows.ts';
import { DEED_QUOTES_BY_CUSTOMER, DEED_QUOTES_BY_VOICE } from '../../../../content/deeds/deed-lines.ts';
import { TROPHY_CHOICE_LINES, TROPHY_VISIT_NARRATION } from '../../../../content/deeds/deed-texts.ts';
import type { DeedLines } from '../../../../content/people/customer-words.ts';

const REGISTERS: readonly SpeechRegister[] = ['rough', 'polite', 'noble'];

/** The bearer of one of the shop's swords brings what was taken with it. */
function buildDeedTrophyScene(
  bearer: string,
  { trophy: [bring, forge, buy, decline] }: Pick<DeedLines, 'trophy'>,
  condition: SceneCondition,
): ConversationScene {
  // Narration and labels are the same for all bearers; only the four spoken lines differ.
  const { arrive, unwrap, decide } = TROPHY_VISIT_NARRATION;
  const labels = TROPHY_CHOICE_LINES;
  // The condition is spread last and narrows the scene to one customer or one voice. The effects
  // equal those of the trophy scene in personal-scenes.ts.
  return {
    id: `deed_trophy_${bearer}`,
    titleKey: 'あなたの剣で獲ったもの',
    when: { arrival: ['Trophy'], hasTrophy: true, trophyFromDeed: true, ...condition },
    priority: 6,
    weight: 100,
    turns: [
      turn(
        'open',
        [tell(arrive), say(bring, 'serious'), tell(unwrap), tell(decide)],
        [
          choice('forge', 'honest', labels.forge, forge, {
            impression: 14,
            trust: 6,
            trophy: 'commission',
            acquaint: true,
            end: true,
          }),
          choice('buy', 'business', labels.buy, buy, {
            impression: 6,
            trust: 2,
            trophy: 'buy',
            acquaint: true,
            end: true,
          }),
          choice('decline', 'honest', labels.decline, decline, {
            impression: -6,
            trophy: 'decline',
            end: true,
          }),
        ],
      ),
    ],
  };
}

export const DEED_TROPHY_SCENES: readonly ConversationScene[] = [
  ...[...DEED_QUOTES_BY_CUSTOMER].map(([customerId, lines]) =>
    buildDeedTrophyScene(`${customerId}`, lines, { customerId }),
  ),
  ...REGISTERS.map((register) =>
    buildDeedTrophyScene(register, DEED_QUOTES_BY_VOICE[register], { voice: [register] }),
  ),
];
