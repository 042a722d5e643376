import type { ConversationScene } from '../../scene.ts';
import { choice, inOtherWords, say, tell, turn } from '../rows.ts';

/** Owners who have grown too old for the sword. Nobody will follow them. */
// biome-ignore format: what is said stands line by line
const PLAIN: readonly ConversationScene[] = [
  {
    id: 'retire_alone',
    titleKey: '置いていくもの',
    when: { arrival: ['Retirement'], retiring: true, retirementHasHeir: false },
    buysNothing: true,
    priority: 4,
    weight: 100,
    turns: [
      turn('open', [
        tell('{name}は剣を台の上に置いた。それきり、しばらく手をどけなかった。'),
        say('「もう潮時だ。これ以上握っていたら、剣に気の毒だ」', 'pained'),
      ], [
        choice('ask', 'insight',
          '「継ぐ者は、いないのか」',
          '「いない。そういう生き方を選んだ。……悔いはないよ」',
          { impression: 6, disclosure: 3 }),
        choice('quiet', 'honest',
          '黙って、その手が離れるのを待つ',
          '「……すまない。もう少しだけ」',
          { impression: 8, trust: 4, disclosure: 2 }),
      ]),
      turn('decide', [
        tell('継ぐ者はいない。ならば行き先は二つ——工房へ戻すか、最後までその手に。'),
      ], [
        choice('buyback', 'business',
          '「引き取ろう。次の持ち主を、私が選ぶ」',
          '「頼む。まだ働ける剣だ。錆びつかせないでくれ」',
          { impression: 6, trust: 3, retirement: 'buyback', end: true }),
        choice('keep', 'honest',
          '「持っていろ。最後まで、その手に」',
          '「剣も、そうしたがっている気がする」',
          { impression: 10, trust: 7, retirement: 'keep', aftermath: 'rumor', end: true }),
      ]),
    ],
  },
  {
    id: 'retire_unsharpened',
    titleKey: '置いていくもの',
    when: { arrival: ['Retirement'], retiring: true, retirementHasHeir: false },
    buysNothing: true,
    priority: 4,
    weight: 100,
    turns: [
      turn('open', [
        tell('{name}は、手入れを頼むときと同じように、剣を台の上に置いた。'),
        say('「研いでくれ。……いや、違うな。研いでも、もう持って歩けないんだ」', 'pained'),
      ], [
        choice('ask', 'insight',
          '「誰か、渡したい人はいるか」',
          '「考えたよ。考えて、あんたしか出てこなかった」',
          { impression: 6, disclosure: 3 }),
        choice('quiet', 'honest',
          '何も言わず、刃を研ぎはじめる',
          '「……この音は、好きだったな」',
          { impression: 8, trust: 4, disclosure: 2 }),
      ]),
      turn('decide', [
        tell('剣は台の上にある。工房へ戻すか、{name}に持って帰らせるか。'),
      ], [
        choice('buyback', 'business',
          '「引き取ろう。次の持ち主を、私が選ぶ」',
          '「雨の日は、鞘が渋くなる。次の奴に、教えてやってくれ」',
          { impression: 6, trust: 3, retirement: 'buyback', end: true }),
        choice('keep', 'honest',
          '「持っていろ。最後まで、その手に」',
          '「なら、やっぱり研いでくれ。家に置くなら、きれいなほうがいい」',
          { impression: 10, trust: 7, retirement: 'keep', aftermath: 'rumor', end: true }),
      ]),
    ],
  },
  {
    id: 'retire_stairs',
    titleKey: '置いていくもの',
    when: { arrival: ['Retirement'], retiring: true, retirementHasHeir: false },
    buysNothing: true,
    priority: 4,
    weight: 100,
    turns: [
      turn('open', [
        tell('歩くたびに、{name}の体が剣を提げた側へ傾く。'),
        say('「重くなったんだ、こいつが。……剣のほうは、変わってないんだろうがな」', 'pained'),
      ], [
        choice('ask', 'insight',
          '「いつ気がついた」',
          '「階段でだ。下りるのに、鞘を杖にしてた」',
          { impression: 6, disclosure: 3 }),
        choice('quiet', 'honest',
          '椅子を寄せ、剣を受け取る',
          '「助かる。……ああ、まっすぐ立てる」',
          { impression: 8, trust: 4, disclosure: 2 }),
      ]),
      turn('decide', [
        tell('継ぐ者はいないという。引き取るか、このまま持たせておくか。'),
      ], [
        choice('buyback', 'business',
          '「引き取ろう。次の持ち主を、私が選ぶ」',
          '「あんたが選ぶなら、階段の速い奴にしてくれ」',
          { impression: 6, trust: 3, retirement: 'buyback', end: true }),
        choice('keep', 'honest',
          '「持っていろ。最後まで、その手に」',
          '「じゃあ、壁に掛けておくよ。杖は、別に買う」',
          { impression: 10, trust: 7, retirement: 'keep', aftermath: 'rumor', end: true }),
      ]),
    ],
  },
  {
    id: 'retire_second_hand',
    titleKey: '置いていくもの',
    when: { arrival: ['Retirement'], retiring: true, retirementHasHeir: false },
    buysNothing: true,
    priority: 4,
    weight: 100,
    turns: [
      turn('open', [
        tell('{name}は、布でくるんだ剣を脇に抱えてきた。結び目が、きつすぎる。'),
        say('「古道具屋に、値を訊いてきた。……訊いたら、腹が立ってきてな。それでここへ来た」', 'serious'),
      ], [
        choice('ask', 'insight',
          '「いくらと言われた」',
          '「言いたくない。鞘代にもならない」',
          { impression: 6, disclosure: 3 }),
        choice('quiet', 'honest',
          '結び目をほどき、刃を光にかざす',
          '「……そうだよ。剣は、そうやって見るもんだ」',
          { impression: 8, trust: 4, disclosure: 2 }),
      ]),
      turn('decide', [
        tell('継ぐ者はいない。ここで引き取ることも、{name}の手に残すこともできる。'),
      ], [
        choice('buyback', 'business',
          '「引き取ろう。相応の額を払う」',
          '「金はもらう。……だが、金で来たんじゃないぞ」',
          { impression: 6, trust: 3, retirement: 'buyback', end: true }),
        choice('keep', 'honest',
          '「持っていろ。それはもう、あなたの剣だ」',
          '「……そうだな。売りたかったわけじゃ、ないんだ」',
          { impression: 10, trust: 7, retirement: 'keep', aftermath: 'rumor', end: true }),
      ]),
    ],
  },
  {
    id: 'retire_left_at_home',
    titleKey: '置いていくもの',
    when: { arrival: ['Retirement'], retiring: true, retirementHasHeir: false },
    buysNothing: true,
    priority: 4,
    weight: 100,
    turns: [
      turn('open', [
        tell('{name}は台の前まで来て、剣を提げているのを確かめるように、腰に触れた。'),
        say('「今朝、こいつを忘れて家を出た。角を曲がるまで、気がつかなかった。……もう、いいんだろうな」'),
      ], [
        choice('ask', 'insight',
          '「取りに戻ったのか」',
          '「戻ったよ。戻って、しばらく一緒に座ってた」',
          { impression: 6, disclosure: 3 }),
        choice('quiet', 'honest',
          '「座っていくといい。火はまだ強い」',
          '「あんたも座れよ。急ぐ用は、もうないんだ」',
          { impression: 8, trust: 4, disclosure: 2 }),
      ]),
      turn('decide', [
        tell('剣を継ぐ者はいない。ここに置いていくか、また一緒に帰るか。'),
      ], [
        choice('buyback', 'business',
          '「引き取ろう。次の持ち主を、私が選ぶ」',
          '「頼む。帰り道で、また腰を触ると思うけどな」',
          { impression: 6, trust: 3, retirement: 'buyback', end: true }),
        choice('keep', 'honest',
          '「持っていろ。最後まで、その手に」',
          '「じゃあ、戸口に掛けておくか。あそこなら、忘れない」',
          { impression: 10, trust: 7, retirement: 'keep', aftermath: 'rumor', end: true }),
      ]),
    ],
  },
  {
    id: 'retire_two_askers',
    titleKey: '置いていくもの',
    when: { arrival: ['Retirement'], retiring: true, retirementHasHeir: false },
    buysNothing: true,
    priority: 4,
    weight: 100,
    turns: [
      turn('open', [
        tell('{name}は鞘を台に載せた。柄のほうは、まだ握っている。'),
        say('「欲しいって奴は、二人いた。どっちも断ってきた」', 'serious'),
      ], [
        choice('ask', 'insight',
          '「なぜ断った」',
          '「一人は売る気だった。もう一人は、使う気だった」',
          { impression: 6, disclosure: 3 }),
        choice('quiet', 'honest',
          '柄から手が離れるまで、待つ',
          '「……指が、言うことを聞かなくてな。こういうときだけだ」',
          { impression: 8, trust: 4, disclosure: 2 }),
      ]),
      turn('decide', [
        tell('継がせる者はいない。引き取って相手を選ぶか、{name}に任せるか。'),
      ], [
        choice('buyback', 'business',
          '「引き取ろう。次の持ち主を、私が選ぶ」',
          '「そうしてくれ。三人目を断る元気は、もうない」',
          { impression: 6, trust: 3, retirement: 'buyback', end: true }),
        choice('keep', 'honest',
          '「持っていろ。それはもう、あなたの剣だ」',
          '「よし。三人目が来たら、あんたがそう言ったと言うよ」',
          { impression: 10, trust: 7, retirement: 'keep', aftermath: 'rumor', end: true }),
      ]),
    ],
  },
];

// biome-ignore format: the same words in two manners
const POLITE_WORDS: Readonly<Record<string, string>> = {
  '「もう潮時だ。これ以上握っていたら、剣に気の毒だ」':
    '「もう潮時です。これ以上握っていたら、剣に気の毒です」',
  '「いない。そういう生き方を選んだ。……悔いはないよ」':
    '「いません。そういう生き方を選びました。……悔いはありません」',
  '「……すまない。もう少しだけ」':
    '「……すみません。もう少しだけ」',
  '「頼む。まだ働ける剣だ。錆びつかせないでくれ」':
    '「お願いします。まだ働ける剣です。錆びつかせないでください」',
  '「剣も、そうしたがっている気がする」':
    '「剣も、そうしたがっている気がします」',
  '「研いでくれ。……いや、違うな。研いでも、もう持って歩けないんだ」':
    '「研いでください。……いえ、違いますね。研いでいただいても、もう持って歩けないんです」',
  '「考えたよ。考えて、あんたしか出てこなかった」':
    '「考えました。考えて、こちらしか思いつきませんでした」',
  '「……この音は、好きだったな」':
    '「……この音が、好きでした」',
  '「雨の日は、鞘が渋くなる。次の奴に、教えてやってくれ」':
    '「雨の日は、鞘が渋くなります。次の方に、教えてあげてください」',
  '「なら、やっぱり研いでくれ。家に置くなら、きれいなほうがいい」':
    '「でしたら、やっぱり研いでください。家に置くなら、きれいなほうがいいですから」',
  '「重くなったんだ、こいつが。……剣のほうは、変わってないんだろうがな」':
    '「重くなりました、この剣。……変わったのは、剣のほうではないんでしょうね」',
  '「階段でだ。下りるのに、鞘を杖にしてた」':
    '「階段です。下りるのに、鞘を杖にしていました」',
  '「助かる。……ああ、まっすぐ立てる」':
    '「助かります。……ああ、まっすぐ立てますね」',
  '「あんたが選ぶなら、階段の速い奴にしてくれ」':
    '「お願いします。階段の速い方がいいですね」',
  '「じゃあ、壁に掛けておくよ。杖は、別に買う」':
    '「では、壁に掛けておきます。杖は、別に買いますね」',
  '「古道具屋に、値を訊いてきた。……訊いたら、腹が立ってきてな。それでここへ来た」':
    '「古道具屋さんに、値を訊いてきました。……訊いたら、腹が立ってきまして。それで、こちらへ」',
  '「言いたくない。鞘代にもならない」':
    '「申し上げたくありません。鞘の代金にもなりません」',
  '「……そうだよ。剣は、そうやって見るもんだ」':
    '「……そうです。剣は、そうやって見るものです」',
  '「金はもらう。……だが、金で来たんじゃないぞ」':
    '「お金はいただきます。……でも、お金のために来たのではありません」',
  '「……そうだな。売りたかったわけじゃ、ないんだ」':
    '「……そうですね。売りたかったわけでは、ないんです」',
  '「今朝、こいつを忘れて家を出た。角を曲がるまで、気がつかなかった。……もう、いいんだろうな」':
    '「今朝、この剣を忘れて家を出たんです。角を曲がるまで、気がつきませんでした。……もう、いいんでしょうね」',
  '「戻ったよ。戻って、しばらく一緒に座ってた」':
    '「戻りました。戻って、しばらく一緒に座っていました」',
  '「あんたも座れよ。急ぐ用は、もうないんだ」':
    '「あなたもどうぞ。急ぐ用は、もうありませんから」',
  '「頼む。帰り道で、また腰を触ると思うけどな」':
    '「お願いします。帰り道で、また腰に手をやると思いますが」',
  '「じゃあ、戸口に掛けておくか。あそこなら、忘れない」':
    '「では、戸口に掛けておきます。あそこなら、忘れません」',
  '「欲しいって奴は、二人いた。どっちも断ってきた」':
    '「欲しいという人が、二人いました。どちらも、お断りしてきました」',
  '「一人は売る気だった。もう一人は、使う気だった」':
    '「一人は、売るつもりでした。もう一人は、使うつもりでした」',
  '「……指が、言うことを聞かなくてな。こういうときだけだ」':
    '「……指が、言うことを聞きませんね。こういうときだけです」',
  '「そうしてくれ。三人目を断る元気は、もうない」':
    '「お願いします。三人目を断る元気は、もうありません」',
  '「よし。三人目が来たら、あんたがそう言ったと言うよ」':
    '「はい。三人目が来ても、そう言います」',
};

export const FAREWELLS_ALONE: readonly ConversationScene[] = [
  ...PLAIN,
  ...PLAIN.map((scene) => inOtherWords(scene, `${scene.id}_polite`, POLITE_WORDS)),
];
