/*
 * Gives a customer arc texts and a single meeting scene, with no milestones, chapters or chronicle
 * to follow.
 */
import { say } from '../../story/pages.ts';
import type { Life } from '../customer-life.ts';
import { characterChapters } from '../life-scenes.ts';
import { NINA } from './nina.ts';

/**
 * Only the meeting uses this helper, and it takes its subtitle and chapter number from here.
 */
const chapter = characterChapters(NINA, { subtitleKey: '新人冒険者ニナ', chapter: 1 });

/**
 * The stage1 text names her outright, while the later stages use the {name} placeholder, which
 * must survive any rewording. With chronicle null there are no ending scenes, so hero, berserk and
 * dead in arc are the only ending texts here. The coins in stage1 and the meeting are recalled in
 * dead.
 */
export const NINA_LIFE: Life = {
  arc: {
    stage1: {
      title: '初めての依頼',
      text: '駆け出しの冒険者ニナが、握った硬貨を三度数えた。「一人前の剣って、これで足りますか？」',
    },
    stage2: {
      title: '成長する背中',
      text: '{name}がまた来た。「今度は、後ろの子のほうが先に泣きやんだんです！」。前の剣の鞘に、傷が三つついている。',
    },
    stage3Ambition: {
      title: '焦る新人',
      text: '{name}は、自分にはまだ早い谷の依頼書を持ってきた。強い剣なら行けますよね、と聞く声が、いつもより速い。',
    },
    stage3Ethics: {
      title: '仲間のために',
      text: '{name}は、仲間が怪我をした日の話をした。足が出なかったのは剣のせいではない。それでも、一緒に前へ出てくれる一振りが欲しい。',
    },
    hero: {
      title: '黎明の英雄',
      text: '{name}は誰よりも先に「怖い」と言い、誰よりも先に前へ出た。あなたの剣の柄には、最初の値札がまだ結んである。',
    },
    berserk: {
      title: '未熟の代償',
      text: '{name}は、強い剣なら怖くなくなると思った。怖さが消えた日、仲間の「逃げて」も聞こえなくなった。',
    },
    dead: {
      title: '受け継がれる背中',
      text: '{name}は新人を逃がし、戻らなかった。その新人が今日、同じ枚数の硬貨を握って、扉の前に立っている。',
    },
  },
  meeting: chapter.meeting({
    id: 'char_nina',
    titleKey: '人物章　黎明の駆け出し',
    background: 'story/reopen',
    bgm: 'forge',
    pages: [
      '「まだいいですか？　わたし、冒険者になって三日目なんです！　剣って、どこから見ればいいんですか？」',
      say(
        NINA,
        '「昨日、村の子がわたしの後ろに隠れたんです。わたしも怖かったのに、逃げられなくて」',
        'serious',
      ),
      '開いた拳の中で、硬貨が手のひらに跡をつけていた。一人前の剣には、まだ足りない。',
      say(NINA, '「だから、一人前の剣が欲しいんです。次は、ちゃんと前に立てるように！」', 'smile'),
    ],
  }),
  milestones: [],
  chapters: [],
  chronicle: null,
};
