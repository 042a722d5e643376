import type { ConversationScene } from '../../../../content/conversation/scene.ts';
import { TRADE_LEAD_SCENES } from '../../../../content/conversation/scenes/blades/trade-leads.ts';
import { ARRIVAL_SCENES } from '../../../../content/conversation/scenes/visits/arrivals.ts';
import { COMMON_VISIT_SCENES } from '../../../../content/conversation/scenes/visits/common-visits.ts';
import { SMALL_TALK_SCENES } from '../../../../content/conversation/scenes/visits/small-talk.ts';
import { annotateSceneVoices } from './scene-voices.ts';

/** The draw walks the scenes in this order, and the first scene of an id is the one found by it. */
const SCENE_LISTS: readonly (readonly ConversationScene[])[] = [
  TRADE_LEAD_SCENES,
  ARRIVAL_SCENES,
  SMALL_TALK_SCENES,
  COMMON_VISIT_SCENES,
];

export const ALL_CONVERSATION_SCENES: readonly ConversationScene[] = annotateSceneVoices(SCENE_LISTS.flat());
