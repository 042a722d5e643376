/*
 * Writes Lumiel's life as data: arc texts that branch after the second stage by ambition or
 * ethics, and a first meeting that `chapter` turns into a full scene.
 */
import { say } from '../../story/pages.ts';
import type { Life } from '../customer-life.ts';
import { characterChapters } from '../life-scenes.ts';
import { LUMIEL } from './lumiel.ts';

/**
 * Binds her id to the scene's trigger and puts it in chapter 1.
 */
const chapter = characterChapters(LUMIEL, { subtitleKey: '聖女ルミエル', chapter: 1 });

/**
 * `{name}` appears from stage two on, while stage one writes her name out as it introduces her.
 * The opening page is a plain 「 string and so is spoken with the `normal` expression; her other
 * two lines need `say` for `pained` and `smile`.
 */
export const LUMIEL_LIFE: Life = {
  arc: {
    stage1: {
      title: '祈りの依頼',
      text: '聖女ルミエルが、伏し目がちに剣を求めてきた。「人を斬るためではなく、守るための剣を」。',
    },
    stage2: {
      title: '再びの祈り',
      text: '{name}がまた訪れた。前の剣で救えた命の話を、静かに、嬉しそうに語る。',
    },
    stage3Ambition: {
      title: '揺れる聖女',
      text: '{name}は、祈る時間が短くなったと打ち明けた。間に合うのなら、強すぎる刃でもかまわないのだという。',
    },
    stage3Ethics: {
      title: '白百合の誓い',
      text: '{name}はもう一度、守るための一振りを求めている。信じてよいのか——委ねるのはあなただ。',
    },
    hero: {
      title: '守護の聖女',
      text: '{name}は、門を閉ざした町から最後の一人まで逃がした。守護の聖女が帯びていたのは、あなたの剣だ。',
    },
    berserk: {
      title: '堕ちた聖女',
      text: '{name}は救えなかった者を数え、数え終えると、救うはずの者を斬った。白い袖は、もう誰も洗わない。',
    },
    dead: {
      title: '安らかな聖女',
      text: '{name}は看病の途中、椅子で眠ったまま目を覚まさなかった。枕元の剣に、白百合が一輪結んである。',
    },
  },
  meeting: chapter.meeting({
    id: 'char_lumiel',
    titleKey: '人物章　白百合の聖女',
    background: 'story/reopen',
    bgm: 'prologue',
    pages: [
      '「教会から参りました。先に、お礼を言わせてください。扉を開けてくださって」',
      say(
        LUMIEL,
        '「祈りだけでは、間に合わなかった日があります。ですから、人を斬るためではない剣を」',
        'pained',
      ),
      '教会は魔剣を禁じている。白い袖口に、洗っても落ちない染みがあった。誰かの傷を縛った者の袖だ。',
      say(LUMIEL, '「次に伺うとき、守れた方のお名前をお伝えしますね」', 'smile'),
    ],
  }),
  milestones: [],
  chapters: [],
  chronicle: null,
};
