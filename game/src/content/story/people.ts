import type { StoryPerson } from './pages.ts';

export const IRON_VOICE_NAME = '鉄の声';

/** The smith's teacher, dead for decades. */
export const MASTER: StoryPerson = { speakerKey: 'トマス', portrait: 'master' };
