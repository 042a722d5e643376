import { ADVENTURER_COMMISSION_LINES } from '../../../../content/conversation/commission-lines.ts';
import type { ConversationScene, SpeechRegister } from '../../../../content/conversation/scene.ts';
import type { AdventurerId } from '../../../rules/ids.ts';

/*
 * Generic scenes need not name the registers that their lines suit: the lines tell. A marker with a punctuation
 * mark matches only at the end of a clause or an utterance.
 */
export const NOBLE_SPEECH_MARKERS: readonly string[] = [
  'わたくし', 'わらわ', '余は', 'そなた', 'そちら', 'こやつ', 'あやつ', 'ぬか」', 'ぬな」', 'ぬぞ」',
  'ぬわ」', 'ぬ」', 'ぬ。', 'ぬが、', 'ぬのだ', 'であろう', 'であるか', 'であるな', 'でおる', 'ておる',
  'ており', 'じゃろう', 'ゆえ', 'せよ」', 'たまえ', 'なさい」', 'のう」', 'かのう', 'であった',
]; // biome-ignore format: a word list

export const POLITE_SPEECH_MARKERS: readonly string[] = [
  'です', 'ます', 'ません', 'ましょう', 'でした', 'ください', 'くださる', 'ございま', 'でしょう',
  'いたし', 'おります', 'させて',
]; // biome-ignore format: a word list

export const ROUGH_SPEECH_MARKERS: readonly string[] = [
  '俺', 'オレ', 'わし', 'あんた', 'てめえ', 'てめぇ', 'おめえ', 'お前', 'おまえ', 'ぜ」', 'ぜ。', 'ぞ」',
  'かい」', 'かい？', 'だろ」', 'だろ？', 'だろが', 'じゃねえ', 'ねえよ', 'ねえな', 'ねえか', 'ねぇ',
  'やがる', 'ちまう', 'ちまった', 'なあ、', 'おい、', 'おう、', 'よせ', 'くたば',
]; // biome-ignore format: a word list

const ALL_REGISTERS: readonly SpeechRegister[] = ['rough', 'polite', 'noble'];

export function containsAnyMarker(text: string, markers: readonly string[]): boolean {
  return markers.some((marker) => text.includes(marker));
}

/** The pages with a speaker, and the replies that open with a quotation mark. The rest is narration. */
export function spokenLinesOf(scene: ConversationScene): string[] {
  return scene.turns.flatMap(({ pages, choices }) => [
    ...pages.filter(({ speakerKey }) => speakerKey).map(({ textKey }) => textKey),
    ...choices.map(({ replyKey }) => replyKey ?? '').filter((reply) => reply.trimStart().startsWith('「')),
  ]);
}

/** The registers that a line suits; undefined when it says nothing about them. */
function registersOfLine(line: string): readonly SpeechRegister[] | undefined {
  const noble = containsAnyMarker(line, NOBLE_SPEECH_MARKERS);
  const polite = containsAnyMarker(line, POLITE_SPEECH_MARKERS);
  const rough = containsAnyMarker(line, ROUGH_SPEECH_MARKERS);
  if (rough) return noble || polite ? [] : ['rough'];
  if (noble) return ['noble'];
  return polite ? ['polite', 'noble'] : undefined;
}

/** The registers that all lines suit, which may be none; undefined when no line carries a marker. */
export function inferSceneVoices(scene: ConversationScene): SpeechRegister[] | undefined {
  const marked = spokenLinesOf(scene)
    .map(registersOfLine)
    .filter((registers) => registers !== undefined);
  if (marked.length === 0) return undefined;
  return ALL_REGISTERS.filter((register) => marked.every((registers) => registers.includes(register)));
}

export function annotateSceneVoices(scenes: readonly ConversationScene[]): ConversationScene[] {
  return scenes.map((scene) => {
    if (scene.when.voice?.length || scene.when.customerId !== undefined) return scene;
    const voice = inferSceneVoices(scene);
    return voice ? { ...scene, when: { ...scene.when, voice } } : scene;
  });
}

export type Manner = 'plain' | 'polite' | 'noble';

/** How strangers talk in a scene; undefined when they say nothing, or when two people speak. */
export function mannerOf(scene: ConversationScene): Manner | undefined {
  const { voice } = scene.when;
  if (voice?.includes('polite')) return 'polite';
  if (voice?.includes('noble')) return 'noble';
  return voice?.length !== 0 && spokenLinesOf(scene).length > 0 ? 'plain' : undefined;
}

/** The polite and the noble have many scenes in common. */
export function suitsManner(scene: ConversationScene, manner: Manner): boolean {
  const spoken = mannerOf(scene);
  if (spoken === undefined || spoken === manner) return true;
  return manner !== 'plain' && scene.when.voice?.includes(manner) === true;
}

/** Only men say 俺. */
export function isMansLine(line: string): boolean {
  return line.includes('俺');
}

export function isMansScene(scene: ConversationScene): boolean {
  return spokenLinesOf(scene).some(isMansLine);
}

/** Whoever has lines for errands speaks at the counter as in these. */
export function mannerOfAdventurer(adventurerId: AdventurerId): Manner | undefined {
  const lines = ADVENTURER_COMMISSION_LINES.get(adventurerId);
  return lines && (containsAnyMarker(lines.accept, POLITE_SPEECH_MARKERS) ? 'polite' : 'plain');
}
