import type { ConversationScene, SceneChoice, ScenePage } from '../scene.ts';
import { BLADES } from './often-heard/blades.ts';
import { FAREWELLS } from './often-heard/farewells.ts';
import { FINDS } from './often-heard/finds.ts';
import { HEIRS } from './often-heard/heirs.ts';
import { NEWCOMERS } from './often-heard/newcomers.ts';
import { REGULARS } from './often-heard/regulars.ts';
import { SEASONS } from './often-heard/seasons.ts';
import { SHORT_BUSINESS_WORDINGS } from './often-heard/short-business.ts';
import { TOWN } from './often-heard/town.ts';
import type { Wordings, Words } from './often-heard/wordings.ts';

/** What an old shop would hear word for word a hundred times. */
const WORDINGS: Wordings = {
  ...SHORT_BUSINESS_WORDINGS,
  ...FAREWELLS,
  ...HEIRS,
  ...NEWCOMERS,
  ...REGULARS,
  ...SEASONS,
  ...FINDS,
  ...BLADES,
  ...TOWN,
};

function reworded(scene: ConversationScene, words: readonly Words[], index: number): ConversationScene {
  const rest = words.values();
  const next = (): Words => {
    const { value = '' } = rest.next();
    return value;
  };
  const page = (one: ScenePage) => {
    const text = next();
    return text === null ? [] : [{ ...one, textKey: `${text}` }];
  };
  const answer = (one: SceneChoice) => {
    const reply = next();
    return Array.isArray(reply)
      ? { ...one, labelKey: reply[0], replyKey: reply[1] }
      : { ...one, replyKey: `${reply}` };
  };
  return {
    ...scene,
    id: `${scene.id}_${index + 2}`,
    rewords: scene.id,
    turns: scene.turns.map((turn) => ({
      ...turn,
      pages: turn.pages.flatMap(page),
      choices: turn.choices.map((one) => (one.replyKey ? answer(one) : one)),
    })),
  };
}

export function otherWordingsOf(scenes: readonly ConversationScene[]): ConversationScene[] {
  return scenes.flatMap((scene) =>
    (WORDINGS[scene.id] ?? []).map((words, index) => reworded(scene, words, index)),
  );
}
