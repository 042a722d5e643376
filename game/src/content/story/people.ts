import type { StoryPerson } from './pages.ts';

export const MASTER_NAME = 'トマス';
export const HEIR_NAME = 'ユーリ';
export const IRON_VOICE_NAME = '鉄の声';
export const GALEON_NAME = 'ガレオン';
export const JIN_NAME = 'ジン';
export const OWEN_NAME = 'オーウェン';

/** The smith's teacher, dead for decades. */
export const MASTER: StoryPerson = { speakerKey: MASTER_NAME, portrait: 'master' };
/** The grandson of the master's old customer. */
export const HEIR: StoryPerson = { speakerKey: HEIR_NAME, portrait: 'heir' };

export const GALEON: StoryPerson = { speakerKey: GALEON_NAME, portrait: 'galeon' };
export const LUMIEL: StoryPerson = { speakerKey: 'ルミエル', portrait: 'lumiel' };
export const VALDO: StoryPerson = { speakerKey: 'ヴァルド', portrait: 'vald' };
export const SELENA: StoryPerson = { speakerKey: 'セレナ', portrait: 'serena' };
export const KAISER: StoryPerson = { speakerKey: 'カイゼル', portrait: 'kaiser' };
export const ADELAIDE: StoryPerson = { speakerKey: 'アデライド', portrait: 'adelaide' };
export const JIN: StoryPerson = { speakerKey: JIN_NAME, portrait: 'jin' };
export const DWARKIN: StoryPerson = { speakerKey: 'ドワルキン', portrait: 'dwalkin' };
export const FELIS: StoryPerson = { speakerKey: 'フェリス', portrait: 'feris' };
export const VARGAS: StoryPerson = { speakerKey: 'バルガス', portrait: 'bargas' };
export const RICO: StoryPerson = { speakerKey: 'リコ', portrait: 'rico' };
export const OWEN: StoryPerson = { speakerKey: OWEN_NAME, portrait: 'owen' };
export const NOCT: StoryPerson = { speakerKey: 'ノクト', portrait: 'noct' };
export const MORGANA: StoryPerson = { speakerKey: 'モルガナ', portrait: 'morgana' };
export const SERA: StoryPerson = { speakerKey: 'セラ', portrait: 'sera' };
export const GUFA: StoryPerson = { speakerKey: 'グファ', portrait: 'gufa' };
export const HADIS: StoryPerson = { speakerKey: 'ハディス', portrait: 'hadis' };
export const TIM: StoryPerson = { speakerKey: 'ティム', portrait: 'tim' };
export const LINDWURM: StoryPerson = { speakerKey: 'リンドヴルム', portrait: 'lindwurm' };
export const CARDINAL: StoryPerson = { speakerKey: '影の枢機卿', portrait: 'cardinal' };
export const NINA: StoryPerson = { speakerKey: 'ニナ', portrait: 'nina' };
export const MIA: StoryPerson = { speakerKey: 'ミア', portrait: 'mia' };
export const FILO: StoryPerson = { speakerKey: 'フィロ', portrait: 'filo' };
