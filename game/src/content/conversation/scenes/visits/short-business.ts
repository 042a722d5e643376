import type { ConversationScene, SceneChoice, SpeechRegister } from '../../scene.ts';
import { say, tell, turn } from '../rows.ts';

export type BusinessWords = Readonly<
  Record<SpeechRegister, readonly (readonly [narration: string, opening: string, reply: string])[]>
>;

/** What the shop owes, or is owed: whoever has no words of their own says it in one of these ways. */
export function shortBusiness(
  { id, when, ...scene }: Pick<ConversationScene, 'id' | 'titleKey' | 'when'>,
  words: BusinessWords,
  answer: (reply: string) => SceneChoice,
): ConversationScene[] {
  return (['rough', 'polite', 'noble'] as const).flatMap((register) =>
    words[register].map(([narration, opening, reply], index) => ({
      ...scene,
      id: `${id}_${register}${index === 0 ? '' : `_${index + 1}`}`,
      when: { ...when, voice: [register] },
      priority: 5,
      weight: 1,
      turns: [turn('open', [tell(narration), say(opening)], [answer(reply)])],
    })),
  );
}
