/*
 * Plays one talk at the counter in the terminal: `npx tsx tools/play/talk.ts [scene id]`.
 * Without an id it plays a small scene of its own, so the engine can be tried without any content.
 */
import { createInterface } from 'node:readline/promises';
import type { ConversationScene } from '../../game/src/content/conversation/scene.ts';
import { ConversationSystem } from '../../game/src/core/counter/conversation/conversation-system.ts';
import { ALL_CONVERSATION_SCENES } from '../../game/src/core/counter/conversation/scene-list.ts';

const VISITOR = { id: 1, name: 'ガレス' };

const SAMPLE: ConversationScene = {
  id: 'sample',
  titleKey: '試し斬りの客',
  when: {},
  weight: 1,
  turns: [
    {
      id: 'open',
      pages: [
        { textKey: '{name}が壁の剣を見上げている。' },
        { speakerKey: '{name}', textKey: '「あれは、人を選ぶ剣か」', expression: 'serious' },
      ],
      choices: [
        {
          id: 'truth',
          labelKey: '「選ぶ。合わなければ手を食う」',
          attitude: 'honest',
          effects: { impression: 3 },
        },
        {
          id: 'price',
          labelKey: '値札を裏返して見せる',
          attitude: 'business',
          next: 'end',
          replyKey: '「……出直す」',
        },
      ],
    },
    {
      id: 'hand',
      pages: [{ speakerKey: '{name}', textKey: '「なら、握らせてくれ」', expression: 'smile' }],
      choices: [
        {
          id: 'give',
          labelKey: '剣を渡す',
          attitude: 'insight',
          replyKey: '客は長いこと黙って、刃を見ていた。',
          effects: { impression: 2, end: true },
        },
      ],
    },
  ],
};

const named = (text: string): string => text.replaceAll('{name}', VISITOR.name);

const wanted = process.argv[2];
const scene = wanted ? ALL_CONVERSATION_SCENES.find(({ id }) => id === wanted) : SAMPLE;
if (!scene) throw new Error(`There is no scene "${wanted}".`);

const talk = new ConversationSystem();
talk.setScenes([scene]);
talk.begin(VISITOR.id, scene, 1);
console.log(`\n— ${named(scene.titleKey)} —`);

const terminal = createInterface({ input: process.stdin, output: process.stdout });
terminal.setPrompt('> ');
let turn = talk.getCurrentTurn();
const showTurn = (): void => {
  for (const { speakerKey, textKey } of turn?.pages ?? []) {
    console.log(`\n${speakerKey ? `${named(speakerKey)}: ` : ''}${named(textKey)}`);
  }
  turn?.choices.forEach(({ labelKey }, i) => {
    console.log(`  ${i + 1}. ${named(labelKey)}`);
  });
  if (turn) terminal.prompt();
};

showTurn();
if (turn) {
  for await (const line of terminal) {
    const answer = talk.choose(turn?.choices[Number(line) - 1]?.id ?? '');
    if (answer?.choice.replyKey) console.log(`\n${named(answer.choice.replyKey)}`);
    turn = talk.getCurrentTurn();
    showTurn();
    if (!turn) break;
  }
}
terminal.close();
console.log(`\nImpression: ${talk.end()?.impression}. Remembered:`, talk.memory(VISITOR.id));
