import type { MemoryEventKind } from '../../core/counter/conversation/customer-memory.ts';
import type { Attitude } from './scene.ts';

/** What a visitor says about something that the shop once did. */
export interface RecallLine {
  /** Unique, and kept in saves: nobody says a line twice. */
  id: string;
  kind: MemoryEventKind;
  /** May name {subject} and {amount}. */
  textKey: string;
  minTrust?: number;
  maxTrust?: number;
  /** Turns since the event. */
  withinDays?: number;
  afterDays?: number;
  /** Only while the visitor still carries the sword that the event was about. */
  requiresHeldSword?: true;
}

/** For visitors without a line sheet of their own. Of those that fit, the one least lately heard is said. */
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
  { id: 'broke_2', kind: 'broke', textKey: '「約束した{subject}は、結局どうなった。聞くだけ聞いておく」' },
  {
    id: 'broke_1',
    kind: 'broke',
    textKey: '「{subject}、待ってたんだがな。……まあ、いい。もう期待してない」',
  },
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
    withinDays: 12,
  },
  {
    id: 'kept_2',
    kind: 'kept',
    textKey: '「約束を守る鍛冶屋ってのは、思ってたより少ない。……あんたで二人目だ」',
    minTrust: 60,
  },
  {
    id: 'kept_4',
    kind: 'kept',
    textKey: '「約束ってのは、片方だけ覚えてるもんだと思ってた。……あんたは、覚えてたな」',
  },
  {
    id: 'kept_5',
    kind: 'kept',
    textKey: '「あんたが約束を守った話を、三人にした。……二人は信じたよ」',
    minTrust: 50,
  },
  {
    id: 'kept_6',
    kind: 'kept',
    textKey: '「約束の日まで、数えるのをやめられなくてな。……数えるものがなくなって、寂しいくらいだ」',
    withinDays: 12,
  },
  {
    id: 'kept_7',
    kind: 'kept',
    textKey: '「待つのは嫌いなんだがな。……あんたのを待つのは、悪くなかった」',
    afterDays: 12,
  },
  {
    id: 'kept_8',
    kind: 'kept',
    textKey: '「あんたとの約束は、紙に書かなかったな。……書いてたら、失くしてた」',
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
    withinDays: 4,
    requiresHeldSword: true,
  },
  {
    id: 'sold_5',
    kind: 'sold',
    textKey: '「{subject}な。左の腰だけ重くて、歩き方から直してるところだ」',
    withinDays: 4,
    requiresHeldSword: true,
  },
  {
    id: 'sold_6',
    kind: 'sold',
    textKey: '「{subject}を、夜中に二度抜いて眺めた。……笑うなよ」',
    withinDays: 4,
    requiresHeldSword: true,
  },
  {
    id: 'sold_7',
    kind: 'sold',
    textKey: '「{subject}の癖が、だいたい分かってきた。向こうにも、こっちの癖を読まれてる気がする」',
    withinDays: 16,
    afterDays: 4,
    requiresHeldSword: true,
  },
  {
    id: 'sold_8',
    kind: 'sold',
    textKey: '「{subject}で薪を割って、宿の主人に叱られた。……よく割れたんだがな」',
    withinDays: 16,
    afterDays: 4,
    requiresHeldSword: true,
  },
  {
    id: 'sold_9',
    kind: 'sold',
    textKey: '「{subject}の鞘を新しくした。剣より先に、鞘のほうが音を上げてな」',
    afterDays: 20,
    requiresHeldSword: true,
  },
  {
    id: 'sold_10',
    kind: 'sold',
    textKey: '「{subject}を抜くと、若いのが黙る。……昔は、こっちが黙って見てるほうだったのにな」',
    afterDays: 96,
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
    id: 'sold_11',
    kind: 'sold',
    textKey: '「{subject}を見た子どもに、抜いてくれとせがまれる。……三回に一回は、抜いてやる」',
    withinDays: 16,
    afterDays: 4,
    requiresHeldSword: true,
  },
  {
    id: 'sold_12',
    kind: 'sold',
    textKey: '「{subject}を枕元に置いて寝てる。……寝相が、前よりよくなった」',
    withinDays: 16,
    afterDays: 4,
    requiresHeldSword: true,
  },
  {
    id: 'sold_17',
    kind: 'sold',
    textKey: '「{subject}を落としかけて、足で受けた。……足のほうは、もう治ったよ」',
    withinDays: 16,
    afterDays: 4,
    requiresHeldSword: true,
  },
  {
    id: 'sold_14',
    kind: 'sold',
    textKey: '「{subject}を賭けろと言われたよ。……断ったら、みんな黙って札を伏せた」',
    afterDays: 10,
    requiresHeldSword: true,
  },
  {
    id: 'sold_13',
    kind: 'sold',
    textKey: '「{subject}の手入れを、一度だけ人に任せた。……その晩は、眠れなかったよ」',
    afterDays: 20,
    requiresHeldSword: true,
  },
  {
    id: 'sold_15',
    kind: 'sold',
    textKey: '「{subject}は、研ぐたびに少し軽くなる。……こっちは、年ごとに重くなるのにな」',
    afterDays: 48,
    requiresHeldSword: true,
  },
  {
    id: 'sold_16',
    kind: 'sold',
    textKey: '「{subject}とは、まだ遠慮があってな。……抜く前に、声をかけてるよ」',
    withinDays: 4,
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
    textKey: '「{subject}は要らんと言われたな。……よそで、いい値がついたぞ」',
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

/** What the smith sees at once: how the visitor has changed since the last talk. Of several, the one least lately told. */
export const APPEARANCE_NOTES = {
  levelUp: ['前より、立ち姿がしっかりしている。あれから何度か生き延びたのだろう。'],
  armed: [
    'この工房から出ていった剣が、いま{name}の腰にある。',
    '{name}の腰で、見覚えのある柄が揺れている。この炉で生まれた剣だ。',
    '{name}は、ここで買った剣を提げてきた。手がまだ、ときどき柄を確かめている。',
    '戸口で、{name}の鞘の先が枠に当たった。中の剣は、この炉で打ったものだ。',
    '{name}は剣を鞘ごと外し、膝に載せて座った。抜かなくても、どの一振りかは分かる。',
    '{name}の剣の鍔に、炉の火が映った。打った日と、同じ色だ。',
    '{name}の歩き方が変わった。片側に、剣の重さがある。あなたの打った剣だ。',
    'あなたの目が腰の剣へ行った。{name}はそれに気づき、少し体を開いて見せた。',
    '{name}は剣を壁に立てかけ、倒れないのを確かめてから手を離した。ここで打った一振りだ。',
    '{name}の帯に、剣を吊るす金具が増えている。手製らしい。吊っているのは、ここの剣だ。',
    '{name}は椅子に座る前に、剣の位置を直した。あなたの打った剣が、まだ居場所を探している。',
    '{name}が戸を閉めると、鞘の中で刃が小さく鳴った。聞き違えようのない、この炉の音だ。',
    '{name}の外套の裾が、片側だけ持ち上がっている。下にあるのは、ここで売った剣だ。',
    '{name}は台に両手をついた。片方は、すぐに柄へ戻る。剣を渡した日から、ついた癖だろう。',
    '{name}の剣帯は新しい。提げているのは、この棚にあった一振りだ。',
  ],
  disarmed: ['{name}の腰から、あの剣が消えている。何があったかは、聞かないほうがいい。'],
  lost: [
    '{name}は空の腰に手をやり、あの剣を失くしたと言った。',
    '{name}は、空の鞘だけを台に置いた。中身は失くしたという。',
    '剣は、と訊くより先に、{name}は首を振った。失くしたのだという。',
    '{name}の手が、柄のあったところで止まった。剣は、失くしたという。',
    '{name}はしばらく黙っていて、それから言った。あの剣は、もうないのだと。',
    '{name}は挨拶より先に詫びた。あの剣を失くしたのだという。',
    '{name}は、どこで剣を失くしたかを二度話した。二度目のほうが、細かかった。',
    '{name}は剣帯をしてこなかった。吊るすものを、失くしたからだという。',
    '手入れか、と訊くと、{name}は下を向いた。その剣を、失くしたのだ。',
  ],
  lostOneOfTwo: [
    '{name}が提げているのは、別の一振りだ。あの剣は、失くしたという。',
    '{name}は挨拶より先に詫びた。あの剣を失くしたのだという。',
    '{name}は、どこで剣を失くしたかを二度話した。二度目のほうが、細かかった。',
  ],
  worked: ['手の皮が厚くなっている。あれから、ずいぶん働いたようだ。'],
  longAbsence: [
    '{name}の顔を見るのは、ずいぶん久しぶりだった。',
    '{name}が前に来たのは、いつだったか。帳面をめくらないと、思い出せない。',
    '久しぶりの{name}は、まず炉のそばの椅子を見た。椅子は、まだ同じところにある。',
    'あなたには、ついこの間のことだ。{name}には、そうではなかったらしい。',
    '覚えているかと訊かれる前に、あなたは{name}の名を呼んだ。',
    '{name}は戸口で、ひとつ息を吸った。鉄と煤の匂いは、いつ来ても変わらない。',
    '{name}は棚の前で、少し迷った。並びが、覚えているのと違うらしい。',
    '{name}はあなたの顔を見て、しばらく黙った。前に会った日から、どこも変わっていないからだ。',
    '{name}の上着は、あなたの知らないものだ。袖口は、もうすり切れている。',
    '{name}は挨拶のあと、何から話そうかという顔になった。話すことが、たまりすぎている。',
    '{name}は扉を引いた。押す扉だ。前は、間違えたりしなかった。',
    '{name}は戸口で立ち止まり、鈴を見上げた。音が、覚えているより高いという。',
    '前に{name}が来た日の頁は、帳面のずいぶん前のほうにあった。',
    '{name}は椅子に座り、立ち、もう一度座った。前に来たときの座り方を、思い出しているらしい。',
    '壁の古い鎚は、まだ同じ釘に掛かっている。{name}はそれを見つけて、頷いた。',
  ],
} as const satisfies Readonly<Record<string, readonly string[]>>;
