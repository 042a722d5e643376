import { say } from '../../story/pages.ts';
import type { Life } from '../customer-life.ts';
import { characterChapters } from '../life-scenes.ts';
import { FILO } from './filo.ts';

const chapter = characterChapters(FILO, { subtitleKey: '行商の少女フィロ', chapter: 1 });

export const FILO_LIFE: Life = {
  arc: {
    stage1: {
      title: '商いの匂い',
      text: '行商の少女フィロは、荷を下ろすより先に棚を値踏みした。「親方、ここは儲かる匂いがしますよ！　うちが仕入れを受け持てば、ですけど」',
    },
    stage2: {
      title: '常連の顔',
      text: '{name}がまた来た。「前の剣を見せると、宿代が一割下がるんです。……これ、親方の取り分ですよ」',
    },
    stage3Ambition: {
      title: '欲張りな猫',
      text: '{name}の荷は、本人の倍になった。次の剣を見せて回れば三倍になる、と指を折って数えている。',
    },
    stage3Ethics: {
      title: '守りたい店',
      text: '{name}は、街道の隅に小さな店を借りた。看板の裏に釘を一本打ち、そこに掛けるものを探しに来た。',
    },
    hero: {
      title: '砂猫の女商人',
      text: '{name}は、賊に囲まれた隊商の真ん中で値段の交渉を始めた。あなたの剣が切ったのは、荷札の紐一本だけだ。',
    },
    berserk: {
      title: '欲に呑まれて',
      text: '{name}は、売り物でないものにも札をつけた。最後の一枚を剣に結ぼうとした手は、もう剣のものだった。',
    },
    dead: {
      title: '看板を遺して',
      text: '{name}の店には、砂猫の看板が残った。裏に掛けた剣の下で、隣の子が釣り銭を正しく数えている。',
    },
  },
  meeting: chapter.meeting({
    id: 'char_filo',
    titleKey: '人物章　砂猫の行商',
    background: 'story/reopen',
    bgm: 'forge',
    pages: [
      say(FILO, '「砂猫の荷なら、針から鉄まで揃いますよ、親方。背中に載る分だけですけど」', 'smile'),
      say(
        FILO,
        '「この先の街道で、同業が二人消えました。荷は残ってたそうです。だから、強い剣が要るんです」',
        'serious',
      ),
      '背中の荷は、本人の頭より高い。値を書いた札が、向きを揃えて挿してあった。',
      '「値切りませんよ。うちも、まけません。それが一番、長く続きますから」',
    ],
  }),
  milestones: [],
  chapters: [],
  chronicle: null,
};
