/*
 * Writes Jin's life as data: short arc texts for its possible turns, and one full scene for the
 * first meeting, built by `chapter` from plain strings and ready-made pages.
 */
import { say } from '../../story/pages.ts';
import type { Life } from '../customer-life.ts';
import { characterChapters } from '../life-scenes.ts';
import { JIN } from './jin.ts';

/**
 * Ties the scene to Jin's id, and repeats his visitor name as the subtitle.
 */
const chapter = characterChapters(JIN, { subtitleKey: '暗殺者ギルド長ジン', chapter: 2 });

/**
 * The two `say` pages are there for their expressions, as a plain 「 string in a meeting gets
 * `normal`. With no milestones and a null chronicle, the meeting is his one full scene.
 */
export const JIN_LIFE: Life = {
  arc: {
    stage1: {
      title: '影からの注文',
      text: '気づいたときには、金床の向こうに男がいた。「霧隠れのジン。鳴らない短剣。一本」',
    },
    stage2: {
      title: '仕事の礼',
      text: '{name}がまた立っていた。前の短剣の礼だと言って、小さな鈴を置いていく。自分では一度も鳴らさない男だ。',
    },
    stage3Ambition: {
      title: '闇の秤',
      text: '{name}は、仕事を選ばなくなった。鳴らない短剣では足りず、抜いた者の息まで消せと言う。',
    },
    stage3Ethics: {
      title: '守る影',
      text: '{name}が珍しく、二つ目の問いを口にした。「子どもの寝てる家で、使えるか」。起こさずに守る仕事らしい。',
    },
    hero: {
      title: '闇を裁く影',
      text: '{name}の名は、どの記録にもない。ただある朝、あなたの短剣に黙らされた者たちの裏帳簿が、広場に貼り出されていた。',
    },
    berserk: {
      title: '底のない霧',
      text: '{name}は依頼人を斬り、証人を斬り、自分の足音まで斬ろうとした。霧が晴れても、そこには誰もいない。',
    },
    dead: {
      title: '霧に消えて',
      text: '{name}が来なくなって、二度目の霧が出た。棚の隙間に、短剣が一本、音もなく戻っている。',
    },
  },
  meeting: chapter.meeting({
    id: 'char_jin',
    titleKey: '人物章　霧隠れの長',
    background: 'story/letter_turn',
    bgm: 'tension',
    pages: [
      '鈴は鳴らなかった。顔を上げると、金床の向こうに男が立っている。',
      '「短剣。鳴らないやつ」',
      'あなたは棚ではなく、男の足元を見た。床にこぼれた灰の上に、来た跡がない。',
      say(JIN, '「……足を見たな。いい店だ」', 'smile'),
      '男は先に代金を置いた。剣の値にしては重い。問いの分まで、入っていた。',
      say(JIN, '「誰に使うかは聞くな。それだけだ」', 'serious'),
    ],
  }),
  milestones: [],
  chapters: [],
  chronicle: null,
};
