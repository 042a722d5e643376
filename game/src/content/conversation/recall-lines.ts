/*
 * Holds what visitors say about past dealings, about the smith's manner and about how they
 * themselves have changed. A recall line is found by the kind of the remembered event and then
 * narrowed by trust, by the event's age and by the sword still being carried. The order of the
 * table is part of the logic, because the first line that fits wins, and one already said makes
 * room for the next. The remarks must have a list for every attitude, which the compiler checks,
 * and the notes are keyed by the change that was noticed.
 */
import type { MemoryEventKind } from '../../core/counter/conversation/customer-memory.ts';
import type { Attitude } from './scene.ts';

/** What a visitor says about something that the shop once did. */
export interface RecallLine {
  /** Unique, and kept in saves: nobody says a line twice. */
  id: string;
  /**
   * The event that the line answers. This decides, not the id: kept_3 has the kind sold. As it
   * stands ahead of the other sold lines, a sword sold 30 turns ago and still carried brings up
   * kept_3 first, and sold_2, which fits as well, has to wait.
   */
  kind: MemoryEventKind;
  /** May name {subject} and {amount}. */
  textKey: string;
  /**
   * Lower bound for the visitor's trust. A line that fails it is passed over, not used up, so it
   * can still be said once trust has grown. sold_3 asks for 65, for instance.
   */
  minTrust?: number;
  /**
   * Upper bound for the visitor's trust. sold_4, the complaint about the price, stops at 45, so a
   * buyer with trust 50 gets neither that nor the praise in sold_3.
   */
  maxTrust?: number;
  /** Turns since the event. */
  withinDays?: number;
  /**
   * The opposite bound, also in turns: the event must lie some way back. Pairs such as promised_1
   * and promised_2 meet at the same number, 6, so the talk moves from patience to pressing. Where
   * the numbers differ a gap remains: a deceit 10 turns old is too old for deceived_1 with 8 and
   * too fresh for deceived_3 with 12, which leaves deceived_2, the one without a time. Keep both
   * ends in mind when changing one.
   */
  afterDays?: number;
  /** Only while the visitor still carries the sword that the event was about. */
  requiresHeldSword?: true;
}

/** For visitors without a line sheet of their own. Of those that fit, the first is said. */
export const RECALL_LINES: readonly RecallLine[] = [
  {
    id: 'exposed_1',
    kind: 'exposed',
    textKey: '「{subject}の件は、もう街中が知ってる。……俺の顔に泥を塗ってくれたな」',
  },
  {
    id: 'exposed_2',
    kind: 'exposed',
    textKey: '「{amount}Gだったそうじゃないか、あれ。……よく平気な顔で立ってられるな」',
  },
  {
    id: 'exposed_3',
    kind: 'exposed',
    textKey: '「……{subject}のことは、まだ許してない。だが、他に行くあてもない」',
    minTrust: 30,
  },
  {
    id: 'broke_1',
    kind: 'broke',
    textKey: '「{subject}、待ってたんだがな。……まあ、いい。もう期待してない」',
  },
  { id: 'broke_2', kind: 'broke', textKey: '「約束した{subject}は、結局どうなった。聞くだけ聞いておく」' },
  {
    id: 'broke_3',
    kind: 'broke',
    textKey: '「前に頼んだ{subject}のことは、もう忘れてくれ。……こっちで何とかした」',
    afterDays: 10,
  },
  {
    id: 'deceived_1',
    kind: 'deceived',
    textKey: '「この間の{subject}な。……あんた、あれをどうした？」',
    withinDays: 8,
  },
  {
    id: 'deceived_2',
    kind: 'deceived',
    textKey: '「{amount}Gってのは、相場から見てどうなんだ。……いや、詮索はよそう」',
  },
  {
    id: 'deceived_3',
    kind: 'deceived',
    textKey: '「前に置いてった石、仲間に話したら妙な顔をされてな。……気のせいか」',
    afterDays: 12,
  },
  {
    id: 'kept_1',
    kind: 'kept',
    textKey: '「{subject}、確かに受け取った。……あんたは、待たせても必ず来るな」',
  },
  {
    id: 'kept_2',
    kind: 'kept',
    textKey: '「約束を守る鍛冶屋ってのは、思ってたより少ない。……あんたで二人目だ」',
    minTrust: 60,
  },
  {
    id: 'kept_3',
    kind: 'sold',
    textKey: '「あのとき打ってもらった{subject}、いまも現役だ」',
    afterDays: 24,
    requiresHeldSword: true,
  },
  {
    id: 'taught_1',
    kind: 'taught',
    textKey: '「{subject}のこと、正直に言ってくれて助かった。あれで一つ賢くなった」',
    withinDays: 12,
  },
  {
    id: 'taught_2',
    kind: 'taught',
    textKey: '「あんた、{amount}Gも出してくれたよな。……あれ以来、他所で売る気がしなくなった」',
  },
  {
    id: 'taught_3',
    kind: 'taught',
    textKey: '「昔、{subject}の値打ちを教わった。あの一件で、俺はあんたを信じることにした」',
    afterDays: 20,
    minTrust: 55,
  },
  {
    id: 'sold_1',
    kind: 'sold',
    textKey: '「{subject}、まだ手に馴染まん。……だが、悪くない」',
    withinDays: 10,
    requiresHeldSword: true,
  },
  {
    id: 'sold_2',
    kind: 'sold',
    textKey: '「{subject}は元気だ。……剣に元気もないもんだが、そうとしか言えん」',
    afterDays: 10,
    requiresHeldSword: true,
  },
  {
    id: 'sold_3',
    kind: 'sold',
    textKey: '「{subject}に何度も助けられた。……{amount}Gは、安い買い物だったよ」',
    minTrust: 65,
    requiresHeldSword: true,
  },
  {
    id: 'sold_4',
    kind: 'sold',
    textKey: '「{subject}な。……{amount}Gは、正直ちょっと高かった」',
    maxTrust: 45,
  },
  {
    id: 'bought_back_1',
    kind: 'bought_back',
    textKey: '「{subject}を{amount}Gで戻したな。次の持ち主にも、使ってほしい」',
  },
  {
    id: 'supplied_1',
    kind: 'supplied',
    textKey: '「荷は足りてますか？　足りないものがあったら、先に言ってくださいね」',
    withinDays: 15,
  },
  {
    id: 'supplied_2',
    kind: 'supplied',
    textKey: '「うちの荷、ちゃんと役に立ってますか。……たまに、そればっかり気になって」',
    afterDays: 15,
  },
  {
    id: 'haggled_1',
    kind: 'haggled',
    textKey: '「この間は{amount}Gまで削られたな。……今日は、もう少し色をつけてくれ」',
    withinDays: 10,
  },
  {
    id: 'haggled_2',
    kind: 'haggled',
    textKey: '「{subject}のときは、ずいぶん粘られた。……あんた、意外と商売人だな」',
  },
  { id: 'traded_1', kind: 'traded', textKey: '「この間の{subject}、いい剣になったか？」', withinDays: 10 },
  {
    id: 'traded_2',
    kind: 'traded',
    textKey: '「{amount}Gは、こっちとしても助かった。……また拾ったら持ってくる」',
  },
  {
    id: 'traded_3',
    kind: 'traded',
    textKey: '「あんたに{subject}を売って以来、目利きの真似ごとを覚えてな」',
    afterDays: 12,
    minTrust: 55,
  },
  {
    id: 'advised_1',
    kind: 'advised',
    textKey: '「{subject}の話、あれから調べてみたか？　俺も少し聞き込んだんだが」',
    withinDays: 10,
  },
  {
    id: 'advised_2',
    kind: 'advised',
    textKey: '「前に{subject}の話をしたな。……あの噂、本当だったらしい」',
    afterDays: 10,
  },
  {
    id: 'declined_1',
    kind: 'declined',
    textKey: '「{subject}は要らんと言われたな。……別のを持ってきた」',
    withinDays: 10,
  },
  {
    id: 'declined_2',
    kind: 'declined',
    textKey: '「あんたは、要らんものは要らんと言う。……そういうところは、信用してる」',
  },
  {
    id: 'promised_1',
    kind: 'promised',
    textKey: '「{subject}の件、急かすつもりはない。……ただ、覚えててくれてるかと思ってな」',
    withinDays: 6,
  },
  {
    id: 'promised_2',
    kind: 'promised',
    textKey: '「{subject}、どうなってる。……そろそろ、聞いてもいい頃だろう」',
    afterDays: 6,
  },
];

/** On the manner in which the smith usually deals with the visitor. */
export const ATTITUDE_REMARKS: Readonly<Record<Attitude, readonly string[]>> = {
  honest: ['「あんたは、いつも正直に言うな。……得はしないだろうに」', '「隠さない奴と話すのは、楽でいい」'],
  business: ['「あんた、金の話しかしないな。……嫌いじゃないが」', '「いつも勘定が先だ。まあ、店だからな」'],
  flatter: [
    '「持ち上げるのがうまいな、あんた。……そろそろ効かんぞ」',
    '「調子のいいことばかり言う。……本音はどこにある」',
  ],
  insight: [
    '「あんたは、いつも人の顔を読んでる。……落ち着かんよ」',
    '「見透かされてるようで、どうも苦手だ。……悪い意味じゃない」',
  ],
};

/** What the smith sees at once: how the visitor has changed since the last talk. */
export const APPEARANCE_NOTES = {
  levelUp: '前より、立ち姿がしっかりしている。あれから何度か生き延びたのだろう。',
  armed: 'この工房から出ていった剣が、いま{name}の腰にある。',
  disarmed: '{name}の腰から、あの剣が消えている。何があったかは、聞かないほうがいい。',
  worked: '手の皮が厚くなっている。あれから、ずいぶん働いたようだ。',
  longAbsence: '{name}の顔を見るのは、ずいぶん久しぶりだった。',
} as const;
