/*
 * Gives a customer arc texts and one meeting scene, with nothing staged after it.
 */
import { say } from '../../story/pages.ts';
import type { Life } from '../customer-life.ts';
import { characterChapters } from '../life-scenes.ts';
import { OWEN } from './owen.ts';

/**
 * Supplies the subtitle and chapter 2 to the meeting below, the one scene built with it.
 */
const chapter = characterChapters(OWEN, { subtitleKey: '聖騎士団長オーウェン', chapter: 2 });

/**
 * Pages mix plain strings with say(), which takes the speaker and a face such as 'serious'; the
 * opening line is speech in a plain string, placed before the narration describes him. Because
 * chronicle is null, no ending scene is linked, and the arc texts alone tell how he ends. Keep
 * {name} in the later stages.
 */
export const OWEN_LIFE: Life = {
  arc: {
    stage1: {
      title: '不動の依頼',
      text: '銀の鎧の大男が、扉を壊さないよう身を屈めた。「オーウェンと申す。抜かずに済む剣を探している」',
    },
    stage2: {
      title: '山は動かず',
      text: '{name}が再び訪れた。前の剣は、まだ一度も抜いていないという。橋に立っていたら、敵のほうが帰ったそうだ。',
    },
    stage3Ambition: {
      title: '守るための力',
      text: '{name}は大きな戦を前にしている。より強い刃を求めるが、その目的は変わらず「守ること」だ。',
    },
    stage3Ethics: {
      title: '揺るがぬ誓い',
      text: '{name}は、団の負傷者の名を書いた紙を鞘に挟んでいる。次の一振りには、その紙が長くならない重さを求めた。',
    },
    hero: {
      title: '動かざる守護神',
      text: '{name}は幾多の戦火から民を守り抜き、不動の山として敬われている。あなたの剣は、その礎となった。',
    },
    berserk: {
      title: '崩れた山',
      text: 'まさか、と誰もが思った。守りに徹した{name}さえ、強すぎる刃には抗えなかったのだ。',
    },
    dead: {
      title: '山、静かに眠る',
      text: '{name}は、門の前に立ったまま息絶えていた。剣を受け取ろうとするまで、誰も、山が眠ったことに気づかなかった。',
    },
  },
  meeting: chapter.meeting({
    id: 'char_owen',
    titleKey: '人物章　不動の山',
    background: 'story/letter_turn',
    bgm: 'prologue',
    pages: [
      '「邪魔をする。……扉は、無事だろうか」',
      '銀の鎧の大男は、身を屈めて敷居をまたいだ。それでも肩当てが、鈴をもう一度鳴らした。',
      say(OWEN, '「団の者が、今年は七人帰らなかった。私が前に立てば、三人で済んだ戦だ」', 'serious'),
      '男は大剣を鞘のまま持ち上げ、重さを量った。抜いて試す気は、初めからないようだった。',
      say(OWEN, '「誓おう。この刃は、守るためにしか抜かぬ。抜かずに済めば、なおよい」', 'smile'),
      'あなたは誓いの言葉を、帳面の値段の横に書き留めた。十年後に読み返すためだ。',
    ],
  }),
  milestones: [],
  chapters: [],
  chronicle: null,
};
