/*
 * Checks how voices are inferred from spoken lines and written into a scene. In the table,
 * undefined means that no line carries a marker, and an empty list that the lines contradict each
 * other.
 */
import { expect, it } from 'vitest';
import type { ConversationScene } from '../../../../content/conversation/scene.ts';
import { annotateSceneVoices } from './scene-voices.ts';

function scene(lines: string[], when: ConversationScene['when'] = {}): ConversationScene {
  const pages = lines.map((textKey) => ({ textKey, speakerKey: '{name}' }));
  // Has 俺 and です but no speaker. If narration were read as speech, each row would come out as [].
  const narration = { textKey: '俺です、と客は言いたげだ。' };
  return {
    id: 'it',
    titleKey: '',
    when,
    weight: 1,
    turns: [{ id: 'open', pages: [narration, ...pages], choices: [] }],
  };
}

it.each([
  [['「よい剣だ」'], undefined],
  [['「よい剣です」'], ['polite', 'noble']],
  [['「よい剣です」', '「そなたの剣か」'], ['noble']],
  [['「いい剣だぜ」'], ['rough']],
  [['「俺の剣です」'], []],
  [['「俺の剣だ」', '「よい剣です」'], []],
])('%j is spoken by %j', (lines, voice) => {
  expect(annotateSceneVoices([scene(lines)])[0]?.when.voice).toEqual(voice);
});

it('leaves scenes alone that name their speaker', () => {
  const named = [
    scene(['「よい剣です」'], { customerId: 1001 }),
    scene(['「よい剣です」'], { voice: ['rough'] }),
  ];
  expect(annotateSceneVoices(named)).toEqual(named);
});
