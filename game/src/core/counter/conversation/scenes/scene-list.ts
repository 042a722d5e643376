import type { ConversationScene } from '../../../../content/conversation/scene.ts';
import { FAREWELL_SCENES } from '../../../../content/conversation/scenes/blades/farewells.ts';
import { HEIR_SCENES } from '../../../../content/conversation/scenes/blades/futures.ts';
import { RELIC_SCENES } from '../../../../content/conversation/scenes/blades/relics.ts';
import { TRADE_INCIDENT_SCENES } from '../../../../content/conversation/scenes/blades/trade-incidents.ts';
import { TRADE_LEAD_SCENES } from '../../../../content/conversation/scenes/blades/trade-leads.ts';
import { TROPHY_SCENES } from '../../../../content/conversation/scenes/blades/trophies.ts';
import { otherWordingsOf } from '../../../../content/conversation/scenes/often-heard.ts';
import { CALLBACK_SCENES } from '../../../../content/conversation/scenes/people/callbacks.ts';
import {
  CHARACTER_ENCOUNTER_SCENES,
  OPENING_CAST_SCENES,
} from '../../../../content/conversation/scenes/people/encounters.ts';
import { HEARSAY_SCENES } from '../../../../content/conversation/scenes/people/hearsay.ts';
import { LONG_YEARS_SCENES } from '../../../../content/conversation/scenes/people/long-years.ts';
import { AFFILIATION_SCENES } from '../../../../content/conversation/scenes/visits/affiliations.ts';
import { ARRIVAL_SCENES } from '../../../../content/conversation/scenes/visits/arrivals.ts';
import { COMMON_VISIT_SCENES } from '../../../../content/conversation/scenes/visits/common-visits.ts';
import { MOTIVE_SCENES } from '../../../../content/conversation/scenes/visits/motives.ts';
import { SHORT_BUSINESS } from '../../../../content/conversation/scenes/visits/short-business.ts';
import { SMALL_TALK_SCENES } from '../../../../content/conversation/scenes/visits/small-talk.ts';
import { CONSCIENCE_SCENES } from '../../../../content/conversation/scenes/world/conscience.ts';
import { FOLK_SCENES } from '../../../../content/conversation/scenes/world/folk.ts';
import { OMEN_SCENES } from '../../../../content/conversation/scenes/world/omens.ts';
import { WARTIME_SCENES } from '../../../../content/conversation/scenes/world/wartime.ts';
import { DEED_TROPHY_SCENES } from './deed-trophy-scenes.ts';
import { PERSONAL_SCENES } from './personal-scenes.ts';
import { annotateSceneVoices } from './scene-voices.ts';
import { SUCCESSOR_SCENES } from './successor-scenes.ts';

/** The draw walks the scenes in this order, and the first scene of an id is the one found by it. */
const SCENE_LISTS: readonly (readonly ConversationScene[])[] = [
  SHORT_BUSINESS,
  TRADE_LEAD_SCENES,
  PERSONAL_SCENES,
  SUCCESSOR_SCENES,
  OPENING_CAST_SCENES,
  FAREWELL_SCENES,
  HEIR_SCENES,
  HEARSAY_SCENES,
  TROPHY_SCENES,
  DEED_TROPHY_SCENES,
  CHARACTER_ENCOUNTER_SCENES,
  CALLBACK_SCENES,
  OMEN_SCENES,
  LONG_YEARS_SCENES,
  CONSCIENCE_SCENES,
  WARTIME_SCENES,
  RELIC_SCENES,
  TRADE_INCIDENT_SCENES,
  FOLK_SCENES,
  ARRIVAL_SCENES,
  AFFILIATION_SCENES,
  MOTIVE_SCENES,
  SMALL_TALK_SCENES,
  COMMON_VISIT_SCENES,
];

let allScenes: readonly ConversationScene[] | undefined;

/** Their voices are worked out for the first game: the title needs none. */
export function allConversationScenes(): readonly ConversationScene[] {
  if (!allScenes) {
    const scenes = SCENE_LISTS.flat();
    allScenes = annotateSceneVoices([...scenes, ...otherWordingsOf(scenes)]);
  }
  return allScenes;
}
