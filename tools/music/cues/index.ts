import type { Plan } from '../catalogue.ts';
import type { Stereo } from '../kit/dsp.ts';
import type { Score } from '../kit/piece.ts';
import { appraisalSounds, combinationSounds, forgeSounds } from './effects/forge.ts';
import { interfaceSounds } from './effects/interface.ts';
import { shopSounds } from './effects/shop.ts';
import { storySounds } from './effects/story.ts';
import { motifs } from './people/motifs.ts';
import { appraisal } from './places/appraisal.ts';
import { quietRooms } from './places/quiet-rooms.ts';
import { roadMusic } from './places/roads.ts';
import { titleMusic } from './places/title.ts';
import { factionStingers } from './stingers/factions.ts';
import { fateStingers } from './stingers/fates.ts';
import { forgeStingers } from './stingers/forge.ts';
import { chapters } from './story/chapters.ts';
import { endings } from './story/endings.ts';
import { letters } from './story/letters.ts';
import { seasons } from './workshop/seasons.ts';
import { workshopTracks } from './workshop/tracks.ts';

/** Writes a cue: music as a score, an effect as sound. */
export type Composer = (plan: Plan, name: string) => Score | Stereo;

/** Cues by the module that holds them: when it or one of its imports changes, they are made anew. */
export const GROUPS: Record<string, Record<string, Composer>> = {
  'effects/forge.ts': { ...forgeSounds, ...combinationSounds, ...appraisalSounds },
  'effects/interface.ts': interfaceSounds,
  'effects/shop.ts': shopSounds,
  'effects/story.ts': storySounds,
  'people/motifs.ts': motifs,
  'places/appraisal.ts': appraisal,
  'places/quiet-rooms.ts': quietRooms,
  'places/roads.ts': roadMusic,
  'places/title.ts': titleMusic,
  'stingers/factions.ts': factionStingers,
  'stingers/fates.ts': fateStingers,
  'stingers/forge.ts': forgeStingers,
  'story/chapters.ts': chapters,
  'story/endings.ts': endings,
  'story/letters.ts': letters,
  'workshop/seasons.ts': seasons,
  'workshop/tracks.ts': workshopTracks,
};
