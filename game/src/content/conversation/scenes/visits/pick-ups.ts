import type { ConversationScene } from '../../scene.ts';
import { HAS_COLLECTED } from '../people/quiet-visits.ts';
import { choice } from '../rows.ts';
import { type BusinessWords, shortBusiness } from './short-business.ts';

/** The named customers open with these as well. */
export const AT_THE_RESERVED_SWORD = [
  '{name}は取り置きの剣を受け取りに来た。棚に約束の一振りがある。',
  '{name}は棚へまっすぐ向かい、取り置きの札の前で足を止めた。',
  '{name}は取り置きの剣の前に立ち、一度だけ息を整えた。',
] as const;

/** Several times a year somebody comes for a sword, and wants to get to it. */
// biome-ignore format: what is said stands line by line
const PICK_UPS: BusinessWords = {
  rough: [
    [
      AT_THE_RESERVED_SWORD[0],
      '「連絡をもらった剣を見に来た。取り置きの「{reservedSword}」、まだあるな？」',
      '「ああ。まずはその剣を見せてくれ」',
    ],
    [
      AT_THE_RESERVED_SWORD[1],
      '「「{reservedSword}」を取りに来た。まさか、売っちまってないだろうな？」',
      '「それだ。近くで見せてくれ」',
    ],
    [
      AT_THE_RESERVED_SWORD[2],
      '「取り置きの件で来た。「{reservedSword}」、見せてもらえるか？」',
      '「待った甲斐がありそうだ」',
    ],
    [
      '{name}は息を切らして入ってきた。通りの端から、走ってきたらしい。',
      '「「{reservedSword}」を……見せてくれ。いや、走るつもりはなかったんだ」',
      '「少し待ってくれ。こんな手じゃ持てない」',
    ],
    [
      '{name}は両手を開いて、表と裏を見せた。爪のあいだまで洗ってある。',
      '「この手なら、文句ないだろう。「{reservedSword}」を持たせてくれ」',
      '「……それでも、指の跡はつくな。布を貸してくれ」',
    ],
    [
      '{name}は取り置きの札を、指でなぞりながら読んだ。',
      '「「{reservedSword}」の札に、ちゃんと名前がある。字も間違ってない。珍しいことだ」',
      '「札も、もらっていいか？」',
    ],
    [
      '{name}は棚の前で腕を組んだ。簡単には喜ばない、という顔だ。',
      '「先に言っとく。気に入らなかったら、そう言うからな。「{reservedSword}」を見せてくれ」',
      '{name}は何も言わない。腕組みは、もうほどけていた。',
    ],
    [
      '{name}は棚の端から端まで、ゆっくり目を動かした。',
      '「「{reservedSword}」を見に来た。……待て、出すな。どれだか当ててみる」',
      '「やっぱり、それか。最初に目がいったんだ」',
    ],
    [
      '戸が開く前から、{name}が何かつぶやいているのが聞こえた。',
      '「「{reservedSword}」。……よし、言えた。来る途中で、二度も間違えたんだ」',
      '「ああ。見ちまえば、もう忘れない」',
    ],
    [
      '{name}は、かじりかけのパンを手に持っていた。戸口でそれを、懐にしまった。',
      '「食ってから来るつもりだったんだがな。「{reservedSword}」が気になって、味がしない」',
      '「よし。これで、飯がうまくなる」',
    ],
    [
      '{name}は戸口に荷を下ろし、空いた両手をこすり合わせた。',
      '「ほかの用は、全部あとだ。「{reservedSword}」を頼む」',
      '「包みは、自分で解かせてくれ」',
    ],
  ],
  polite: [
    [
      AT_THE_RESERVED_SWORD[0],
      '「ご連絡をいただいた剣を見に来ました。取り置きの「{reservedSword}」を拝見できますか？」',
      '「はい。その剣を見せてください」',
    ],
    [
      AT_THE_RESERVED_SWORD[1],
      '「「{reservedSword}」を受け取りに来ました。まだ、こちらにありますか？」',
      '「それです。近くで見てもいいですか」',
    ],
    [
      AT_THE_RESERVED_SWORD[2],
      '「お取り置きの件で来ました。「{reservedSword}」を、見せていただけますか？」',
      '「待った甲斐がありそうです」',
    ],
    [
      '{name}は敷居の前で靴の泥を落とし、少し考えて、もう一度落とした。',
      '「お知らせをいただきました。「{reservedSword}」は、どちらでしょう？」',
      '「近いと、息で曇りますね。……少し下がります」',
    ],
    [
      '戸の前を行ったり来たりしていた足音が、ようやく止まった。入ってきたのは{name}だ。',
      '「早く着きすぎて、そこを一回りしてきました。「{reservedSword}」を見せていただけますか？」',
      '「一回りなんて、しなければよかったです」',
    ],
    [
      '{name}は財布を、上着のいちばん奥へしまい直した。',
      '「「{reservedSword}」を見に来ました。買うかどうかは、一晩考えます。そう決めてきました」',
      '「……一晩は、長いですね」',
    ],
    [
      '{name}は両手を背中で組んだまま、棚に近づいた。',
      '「こうしていないと、つい触ってしまうんです。「{reservedSword}」は、それですか？」',
      '「あの……もう、手を出してもいいですか？」',
    ],
    [
      '{name}は口を開きかけて、止まった。道々考えてきた挨拶を、忘れたらしい。',
      '「すみません、ご挨拶はあとで。「{reservedSword}」を見せてください」',
      '「思い出しました。お知らせを、ありがとうございました」',
    ],
    [
      '{name}は外に誰もいないのを確かめてから、戸を閉めた。',
      '「人に話すと、ついて来たがるので。「{reservedSword}」を、お願いします」',
      '「最初に見るのは、一人がいいですね」',
    ],
    [
      '{name}の目は棚を通りこし、炉の前のあなたで止まった。',
      '「先に伺ってもいいですか。「{reservedSword}」は、どこがいちばん難しかったのでしょう？」',
      '「ああ。……ここ、ですね」',
    ],
    [
      '椅子を勧めると、{name}は首を振り、立ったまま待った。',
      '「座ると、長居をしてしまうので。「{reservedSword}」を見せていただけますか？」',
      '「……やっぱり、椅子をお借りします」',
    ],
  ],
  noble: [
    [
      AT_THE_RESERVED_SWORD[0],
      '「約束の剣を見に参った。取り置かれた「{reservedSword}」を見せていただこう」',
      '「うむ。その剣を見せていただこう」',
    ],
    [
      AT_THE_RESERVED_SWORD[1],
      '「「{reservedSword}」を受け取りに参った。よもや、人手に渡ってはおるまいな」',
      '「それだ。もそっと近くで見せていただこう」',
    ],
    [
      '{name}は手袋を外し、きちんと重ねて台に置いた。',
      '「「{reservedSword}」を見に参った。剣は、素手で受け取るものであろう」',
      '「うむ。手袋は、しばらく要らぬ」',
    ],
    [
      '{name}の裾が、道の埃で白くなっている。',
      '「届けさせてもよかったのだがな。「{reservedSword}」は、己の足で迎えに参った」',
      '「足の痛みを、いま忘れた」',
    ],
    [
      '{name}は咳ばらいをひとつして、姿勢を正した。',
      '「褒め言葉は用意してきた。使うかどうかは、「{reservedSword}」を見て決めよう」',
      '「……いかんな。どれも、短すぎた」',
    ],
    [
      '{name}は剣より先に、あなたの手を見た。',
      '「その火傷の分も、礼を言わねばなるまい。「{reservedSword}」を見せていただこう」',
      '「うむ。……かたじけない」',
    ],
    [
      '{name}は、ほかの剣に背を向けて立った。',
      '「ほかのものは、出さずともよい。迷うのでな。「{reservedSword}」だけを頼む」',
      '「うむ。背を向けておいて、よかった」',
    ],
    [
      '{name}は窓の前を一度通りすぎ、引き返してきた。',
      '「考えごとをしていて、通りすぎた。「{reservedSword}」のせいだな」',
      '「うむ。道理で、頭を離れぬわけだ」',
    ],
    [
      '{name}は目で断りを入れ、椅子を窓のそばへ動かした。',
      '「暗いところで決めて、悔やんだことがあってな。「{reservedSword}」を見せていただこう」',
      '「明るいところで見ても、変わらぬな。よし」',
    ],
  ],
};

export const PICK_UP_SCENES: readonly ConversationScene[] = shortBusiness(
  { id: 'reserved_visit', titleKey: '取り置きの剣', when: { hasReservation: true } },
  PICK_UPS,
  (firstSight) =>
    choice('show', 'honest', '約束の剣を見せる', firstSight, {
      impression: 5,
      setFlag: HAS_COLLECTED,
      end: true,
    }),
);
