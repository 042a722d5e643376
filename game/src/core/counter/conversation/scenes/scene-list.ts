import type { ConversationScene } from '../../../../content/conversation/scene.ts';
import { COMMON_VISIT_SCENES } from '../../../../content/conversation/scenes/visits/common-visits.ts';
import { annotateSceneVoices } from './scene-voices.ts';

/** The draw walks the scenes in this order, and the first scene of an id is the one found by it. */
const SCENE_LISTS: readonly (readonly ConversationScene[])[] = [COMMON_VISIT_SCENES];

export const ALL_CONVERSATION_SCENES: readonly ConversationScene[] = annotateSceneVoices(SCENE_LISTS.flat());
