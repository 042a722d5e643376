import type { ConversationScene } from '../../../../content/conversation/scene.ts';
import { annotateSceneVoices } from './scene-voices.ts';

/** The draw walks the scenes in this order, and the first scene of an id is the one found by it. */
const SCENE_LISTS: readonly (readonly ConversationScene[])[] = [];

export const ALL_CONVERSATION_SCENES: readonly ConversationScene[] = annotateSceneVoices(SCENE_LISTS.flat());
