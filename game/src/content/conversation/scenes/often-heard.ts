import type { ConversationScene } from '../scene.ts';
import { BLADES } from './often-heard/blades.ts';
import { FINDS } from './often-heard/finds.ts';
import { NEWCOMERS } from './often-heard/newcomers.ts';
import { REGULARS } from './often-heard/regulars.ts';
import { SEASONS } from './often-heard/seasons.ts';
import { TOWN } from './often-heard/town.ts';
import type { Wordings } from './often-heard/wordings.ts';

/** What an old shop would hear word for word a hundred times. */
const WORDINGS: Wordings = { ...NEWCOMERS, ...REGULARS, ...SEASONS, ...FINDS, ...BLADES, ...TOWN };

function reworded(scene: ConversationScene, texts: readonly string[], index: number): ConversationScene {
  const rest = texts.values();
  const next = () => rest.next().value ?? '';
  return {
    ...scene,
    id: `${scene.id}_${index + 2}`,
    rewords: scene.id,
    turns: scene.turns.map((turn) => ({
      ...turn,
      pages: turn.pages.map((page) => ({ ...page, textKey: next() })),
      choices: turn.choices.map((one) => (one.replyKey ? { ...one, replyKey: next() } : one)),
    })),
  };
}

export function otherWordingsOf(scenes: readonly ConversationScene[]): ConversationScene[] {
  return scenes.flatMap((scene) =>
    (WORDINGS[scene.id] ?? []).map((texts, index) => reworded(scene, texts, index)),
  );
}
