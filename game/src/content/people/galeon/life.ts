import { say } from '../../story/pages.ts';
import type { Life } from '../customer-life.ts';
import { characterChapters } from '../life-scenes.ts';
import { GALEON } from './galeon.ts';

const chapter = characterChapters(GALEON, { subtitleKey: '黒鎧のガレオン', chapter: 2 });

export const GALEON_LIFE: Life = {
  arc: {
    stage1: {
      title: '復讐の依頼',
      text: '黒い鎧の男は、値札を見なかった。「復讐の騎士ガレオン。そう呼ばれている。……仇を斬れる剣を出せ」',
    },
    stage2: {
      title: '渇きは癒えず',
      text: '{name}がまた来た。「一人、斬った。……何も、軽くならん」。前の剣には、刃こぼれひとつない。',
    },
    stage3Ambition: {
      title: '底なしの憎悪',
      text: '{name}は仇の一族すべてを断つと言い出した。器を超える刃を、それでも欲している。渡せば――止まらない。',
    },
    stage3Ethics: {
      title: 'まだ人であるうちに',
      text: '{name}は、村の名を彫れる剣を探している。仇より先に、守れなかった者たちを思い出した日があったという。',
    },
    hero: {
      title: '報復を越えて',
      text: '{name}は仇を斬らずに縛り、裁きの場まで引いていった。あなたの剣は、その道のあいだずっと抜き身だったという。',
    },
    berserk: {
      title: '憎悪の化身',
      text: '{name}は仇の家を焼き、その隣の家も焼いた。人でいられるかと問うた男は、もう鎧の中にいない。',
    },
    dead: {
      title: '討ち果てて',
      text: '{name}は仇と刺し違えた。二人のあいだに落ちていた剣が、どちらのものでもない顔をして帰ってきた。',
    },
  },
  meeting: chapter.meeting({
    id: 'char_galeon',
    titleKey: '人物章　復讐の騎士',
    background: 'story/letter_turn',
    bgm: 'tension',
    pages: [
      '「斬れる剣が要る。一人だけ、確実に斬れる剣だ」',
      '黒い鎧の凹みは、どれも丁寧に打ち直してあった。煤の跡だけが、わざと残してある。',
      say(GALEON, '「家族は、家ごと焼かれた。……村の名は、もう地図に無い」', 'pained'),
      '男は値札に目もくれず、一番重い剣の前に立っていた。柄に掛けた手が、なかなか離れない。',
      say(GALEON, '「一つ聞く。それを振っても、俺は人のままでいられるか」', 'serious'),
      'あなたは、すぐには答えなかった。問うのは、まだ人でいたい者だけだ。',
    ],
  }),
  milestones: [],
  chapters: [],
  chronicle: null,
};
