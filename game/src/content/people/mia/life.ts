/*
 * Tells Mia's life through short arc texts and one meeting scene, whose pages `chapter` fills in
 * with her portrait and, for spoken lines, her name.
 */
import { say } from '../../story/pages.ts';
import type { Life } from '../customer-life.ts';
import { characterChapters } from '../life-scenes.ts';
import { MIA } from './mia.ts';

/**
 * The subtitle matches her visitor name, so renaming her touches both.
 */
const chapter = characterChapters(MIA, { subtitleKey: '見習い魔導士ミア', chapter: 1 });

/**
 * Page two opens with 「 and becomes her speech, while page three opens with plain text and becomes
 * narration, though neither names a speaker. The empty lists and null chronicle leave the arc
 * texts to carry the rest of her life.
 */
export const MIA_LIFE: Life = {
  arc: {
    stage1: {
      title: 'おずおずと',
      text: '見習い魔導士ミアが、扉の陰から顔だけ出している。「あ、あの……入っても、いいでしょうか」',
    },
    stage2: {
      title: '少しの勇気',
      text: '{name}がまた来た。前の剣を帯びた日、教室で手を挙げたという。答えは間違っていた。次の日も、挙げたそうだ。',
    },
    stage3Ambition: {
      title: '認められたくて',
      text: '{name}は、首席の名を三度口にした。次の剣なら、あの人より大きな灯がともせるか、と聞く。',
    },
    stage3Ethics: {
      title: '灯火の願い',
      text: '{name}は、夜道を怖がる友だちのために灯りの術を習っている。剣の先にともせば遠くまで届くと、図まで描いてきた。',
    },
    hero: {
      title: '灯火の賢者',
      text: '{name}は、誰も戻れなかった坑道に、小さな灯を並べていった。一番奥の灯は、あなたの剣の切っ先にともっていた。',
    },
    berserk: {
      title: '消えた灯',
      text: '{name}の小さな灯は、強すぎる魔剣に吹き消された。もっと弱い剣で、よかったのかもしれない。',
    },
    dead: {
      title: '遺された頁',
      text: '{name}の手帳は、余白まで灯りの術で埋まっていた。最後の頁だけ、大きな字で「できた」とある。',
    },
  },
  meeting: chapter.meeting({
    id: 'char_mia',
    titleKey: '人物章　灯火の見習い',
    background: 'story/reopen',
    bgm: 'prologue',
    pages: [
      say(
        MIA,
        '「あ、あの……魔力の通る金属を調べてこいって、言われて。……わたし、魔法は下手なんです」',
        'pained',
      ),
      '「でも、この刃は通り道がまっすぐです。根元で一度沈んで、切っ先で戻ってくる。……す、すみません」',
      '手帳の余白は、小さな字で埋まっていた。ミアは扉に近い壁際から、まだ一歩も動いていない。',
      say(MIA, '「剣があったら……教室で手を挙げる勇気くらい、出るでしょうか」', 'smile'),
    ],
  }),
  milestones: [],
  chapters: [],
  chronicle: null,
};
