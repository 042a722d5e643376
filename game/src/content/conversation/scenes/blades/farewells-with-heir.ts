import type { ConversationScene } from '../../scene.ts';
import { choice, inOtherWords, say, tell, turn } from '../rows.ts';

/** Owners who have grown too old for the sword. Somebody is to follow them. */
// biome-ignore format: what is said stands line by line
const PLAIN: readonly ConversationScene[] = [
  {
    id: 'retire_with_heir',
    titleKey: '剣の行く末',
    when: { arrival: ['Retirement'], retiring: true, retirementHasHeir: true },
    buysNothing: true,
    priority: 4,
    weight: 100,
    turns: [
      turn('open', [
        tell('{name}は剣を鞘ごと外し、両手で抱えて入ってきた。腰にないその姿は、初めて見る。'),
        say('「……もう振れない。目も、腕も、ついてこねえんだ」', 'pained'),
        say('「こいつの行く先を決めに来た。あんたに、決めてもらいたい」'),
      ], [
        choice('listen', 'honest',
          '「まず、あなたの話を聞こう」',
          '「長くなるぜ。いいのかい？」',
          { impression: 6, trust: 3, disclosure: 2 }),
        choice('blade', 'insight',
          '剣を受け取り、刃を検める',
          '「荒っぽく使った。それでも、一度も折れなかったよ」',
          { impression: 5, disclosure: 1 }),
      ]),
      turn('decide', [
        say('「継ぐ奴がいるんだ。まだ半人前だが、目だけは俺よりいい」'),
        tell('選ばねばならない。買い戻すか、継ぐ者へ渡すか、それとも最後まで持たせるか。'),
      ], [
        choice('bequeath', 'honest',
          '「跡を継ぐ者に渡せ。剣も、そのつもりだろう」',
          '「いいのか。……あんたが打った剣だぞ」',
          { impression: 10, trust: 6, retirement: 'bequeath', aftermath: 'referral', end: true }),
        choice('buyback', 'business',
          '「引き取ろう。相応の額を払う」',
          '「正直、助かる。あいつに借金を残さずに済む」',
          { impression: 5, trust: 2, retirement: 'buyback', end: true }),
        choice('keep', 'honest',
          '「持っていろ。それはもう、あなたの剣だ」',
          '「そう言ってくれる鍛冶屋で、よかったよ」',
          { impression: 9, trust: 6, retirement: 'keep', aftermath: 'rumor', end: true }),
      ]),
    ],
  },
  {
    id: 'retire_in_secret',
    titleKey: '剣の行く末',
    when: { arrival: ['Retirement'], retiring: true, retirementHasHeir: true },
    buysNothing: true,
    priority: 4,
    weight: 100,
    turns: [
      turn('open', [
        tell('{name}は剣を布に包んできた。鞘の先だけ、布から出ている。'),
        say('「継ぐ奴には、黙って持ち出してきた。言えば、もう自分の剣だって顔をするんでな」'),
      ], [
        choice('listen', 'honest',
          '「まだ、渡すと決めていないのか」',
          '「決めてない。決めたら、明日からすることがなくなるだろ？」',
          { impression: 6, trust: 3, disclosure: 2 }),
        choice('blade', 'insight',
          '「握りの跡が、二人分ある」',
          '「……夜中に、こっそり振ってたんだな。どうりで、朝が遅い」',
          { impression: 5, disclosure: 1 }),
      ]),
      turn('decide', [
        tell('継ぐ者はいる。その手に渡すか、工房へ戻すか、まだ{name}に持たせておくか。'),
      ], [
        choice('bequeath', 'honest',
          '「跡を継ぐ者に渡せ。剣も、そのつもりだろう」',
          '「なら、黙って枕元に置いてやる。朝の顔が見ものだ」',
          { impression: 10, trust: 6, retirement: 'bequeath', aftermath: 'referral', end: true }),
        choice('buyback', 'business',
          '「引き取ろう。相応の額を払う」',
          '「……それもいいか。あいつには、あいつの剣があるだろう」',
          { impression: 5, trust: 2, retirement: 'buyback', end: true }),
        choice('keep', 'honest',
          '「持っていろ。それはもう、あなたの剣だ」',
          '「じゃあ、夜中の物音は、聞こえないふりを続けるか」',
          { impression: 9, trust: 6, retirement: 'keep', aftermath: 'rumor', end: true }),
      ]),
    ],
  },
  {
    id: 'retire_low_guard',
    titleKey: '剣の行く末',
    when: { arrival: ['Retirement'], retiring: true, retirementHasHeir: true },
    buysNothing: true,
    priority: 4,
    weight: 100,
    turns: [
      turn('open', [
        tell('{name}は剣を両手で持ち上げ、台に載せた。腕が、肩より上へ行かない。'),
        say('「継ぐ奴に、構えを教えてる。腕が上がらないだけなのに、低い構えだと思って真似するんだ」', 'smile'),
      ], [
        choice('listen', 'honest',
          '「まだ、言っていないのか」',
          '「言ったら、稽古をやめようって言いだす。そういう奴なんだ」',
          { impression: 6, trust: 3, disclosure: 2 }),
        choice('blade', 'insight',
          '剣を受け取り、重さの釣り合いを確かめる',
          '「狂ってないだろ？　狂ったのは、こっちの肩だ」',
          { impression: 5, disclosure: 1 }),
      ]),
      turn('decide', [
        tell('剣を継がせるか、引き取るか、まだ{name}の稽古に使わせるか。'),
      ], [
        choice('bequeath', 'honest',
          '「跡を継ぐ者に渡せ。剣も、そのつもりだろう」',
          '「なら、今夜言うよ。剣のことも、肩のことも」',
          { impression: 10, trust: 6, retirement: 'bequeath', aftermath: 'referral', end: true }),
        choice('buyback', 'business',
          '「引き取ろう。相応の額を払う」',
          '「そうしてくれ。木剣なら、まだ持ち上がる」',
          { impression: 5, trust: 2, retirement: 'buyback', end: true }),
        choice('keep', 'honest',
          '「持っていろ。それはもう、あなたの剣だ」',
          '「じゃあ、もう少し教えるか。低いほうの構えをな」',
          { impression: 9, trust: 6, retirement: 'keep', aftermath: 'rumor', end: true }),
      ]),
    ],
  },
  {
    id: 'retire_whetstone',
    titleKey: '剣の行く末',
    when: { arrival: ['Retirement'], retiring: true, retirementHasHeir: true },
    buysNothing: true,
    priority: 4,
    weight: 100,
    turns: [
      turn('open', [
        tell('{name}は剣の横に、まだ角の立った砥石を並べて置いた。'),
        say('「継ぐ奴が、自分で買ってきた。振り方より先に、研ぎ方を訊くんだ」', 'smile'),
      ], [
        choice('listen', 'honest',
          '「いい跡継ぎだ」',
          '「だろ？　本人には、まだ言ってない」',
          { impression: 6, trust: 3, disclosure: 2 }),
        choice('blade', 'insight',
          '「切っ先の研ぎは、あなたの手ではないな」',
          '「分かるのか。……三日かかってた。手を出さないのが、大変だったよ」',
          { impression: 5, disclosure: 1 }),
      ]),
      turn('decide', [
        tell('決めるのは、剣の行き先だ。継ぐ者か、工房か、{name}の手もとか。'),
      ], [
        choice('bequeath', 'honest',
          '「跡を継ぐ者に渡せ。剣も、そのつもりだろう」',
          '「そうする。砥石が減る前に、渡してやらないとな」',
          { impression: 10, trust: 6, retirement: 'bequeath', aftermath: 'referral', end: true }),
        choice('buyback', 'business',
          '「引き取ろう。相応の額を払う」',
          '「……分かった。砥石だけは、家に残してやりたい」',
          { impression: 5, trust: 2, retirement: 'buyback', end: true }),
        choice('keep', 'honest',
          '「持っていろ。それはもう、あなたの剣だ」',
          '「なら、研ぐのはあいつに任せる。それで、しばらくやってみる」',
          { impression: 9, trust: 6, retirement: 'keep', aftermath: 'rumor', end: true }),
      ]),
    ],
  },
  {
    id: 'retire_afraid_to_give',
    titleKey: '剣の行く末',
    when: { arrival: ['Retirement'], retiring: true, retirementHasHeir: true },
    buysNothing: true,
    priority: 4,
    weight: 100,
    turns: [
      turn('open', [
        tell('{name}は剣を台に置いても、鍔もとを親指で押さえたままでいる。'),
        say('「継ぐ奴はいる。……渡すのが怖いんだ。よく斬れるからな、これは」', 'serious'),
      ], [
        choice('listen', 'honest',
          '「何があった」',
          '「何も。……何もなかったのは、運がよかっただけだ」',
          { impression: 6, trust: 3, disclosure: 2 }),
        choice('blade', 'insight',
          '「その人は、剣を欲しがっているのか」',
          '「いや。一度も、くれと言わない。だから、あいつにしようと思った」',
          { impression: 5, disclosure: 1 }),
      ]),
      turn('decide', [
        tell('鍔もとの親指は、まだ動かない。継がせるか、引き取るか、持たせておくか。'),
      ], [
        choice('bequeath', 'honest',
          '「跡を継ぐ者に渡せ。剣も、そのつもりだろう」',
          '「……あんたにそう言ってもらいたくて、来たのかもしれないな」',
          { impression: 10, trust: 6, retirement: 'bequeath', aftermath: 'referral', end: true }),
        choice('buyback', 'business',
          '「引き取ろう。相応の額を払う」',
          '「助かる。……今夜は、よく眠れそうだ」',
          { impression: 5, trust: 2, retirement: 'buyback', end: true }),
        choice('keep', 'honest',
          '「持っていろ。それはもう、あなたの剣だ」',
          '「なら、渡す日は自分で決める。……先延ばしは、得意なんだ」',
          { impression: 9, trust: 6, retirement: 'keep', aftermath: 'rumor', end: true }),
      ]),
    ],
  },
];

// biome-ignore format: the same words in two manners
const POLITE_WORDS: Readonly<Record<string, string>> = {
  '「……もう振れない。目も、腕も、ついてこねえんだ」':
    '「……もう振れません。目も、腕も、ついてこないんです」',
  '「こいつの行く先を決めに来た。あんたに、決めてもらいたい」':
    '「この剣の行く先を決めに来ました。あなたに、決めていただきたくて」',
  '「長くなるぜ。いいのかい？」':
    '「長くなりますよ。よろしいんですか？」',
  '「荒っぽく使った。それでも、一度も折れなかったよ」':
    '「ずいぶん無理をさせました。それでも、一度も折れませんでした」',
  '「継ぐ奴がいるんだ。まだ半人前だが、目だけは俺よりいい」':
    '「継ぐ者がいるんです。まだ半人前ですが、目だけは私よりいいんです」',
  '「いいのか。……あんたが打った剣だぞ」':
    '「いいんですか。……あなたが打った剣ですよ」',
  '「正直、助かる。あいつに借金を残さずに済む」':
    '「正直、助かります。借金を残さずに済みます」',
  '「そう言ってくれる鍛冶屋で、よかったよ」':
    '「そう言ってくださる鍛冶屋さんで、よかったです」',
  '「継ぐ奴には、黙って持ち出してきた。言えば、もう自分の剣だって顔をするんでな」':
    '「継ぐ者には、黙って持ち出してきました。言えば、もう自分の剣だという顔をしますので」',
  '「決めてない。決めたら、明日からすることがなくなるだろ？」':
    '「決めていません。決めてしまうと、明日からすることがないんです」',
  '「……夜中に、こっそり振ってたんだな。どうりで、朝が遅い」':
    '「……夜中に、こっそり振っていたんですね。どうりで、朝が遅いわけです」',
  '「なら、黙って枕元に置いてやる。朝の顔が見ものだ」':
    '「では、黙って枕元に置いておきます。朝の顔が楽しみです」',
  '「……それもいいか。あいつには、あいつの剣があるだろう」':
    '「……それもいいですね。あちらには、あちらの剣があるでしょう」',
  '「じゃあ、夜中の物音は、聞こえないふりを続けるか」':
    '「でしたら、夜中の物音は、聞こえないふりを続けます」',
  '「継ぐ奴に、構えを教えてる。腕が上がらないだけなのに、低い構えだと思って真似するんだ」':
    '「継ぐ者に、構えを教えています。腕が上がらないだけなのに、低い構えだと思って真似するんです」',
  '「言ったら、稽古をやめようって言いだす。そういう奴なんだ」':
    '「言えば、稽古をやめようと言いだします。そういう人なんです」',
  '「狂ってないだろ？　狂ったのは、こっちの肩だ」':
    '「狂っていませんよね。狂ったのは、私の肩です」',
  '「なら、今夜言うよ。剣のことも、肩のことも」':
    '「では、今夜話します。剣のことも、肩のことも」',
  '「そうしてくれ。木剣なら、まだ持ち上がる」':
    '「お願いします。木剣なら、まだ持ち上がりますから」',
  '「じゃあ、もう少し教えるか。低いほうの構えをな」':
    '「では、もう少し教えます。低いほうの構えを」',
  '「継ぐ奴が、自分で買ってきた。振り方より先に、研ぎ方を訊くんだ」':
    '「継ぐ者が、自分で買ってきたんです。振り方より先に、研ぎ方を訊かれました」',
  '「だろ？　本人には、まだ言ってない」':
    '「そう思います。本人には、まだ言っていませんが」',
  '「分かるのか。……三日かかってた。手を出さないのが、大変だったよ」':
    '「お分かりになりますか。……三日かかっていました。手を出さずにいるのが、大変でした」',
  '「そうする。砥石が減る前に、渡してやらないとな」':
    '「そうします。砥石が減る前に、渡してやらないといけませんね」',
  '「……分かった。砥石だけは、家に残してやりたい」':
    '「……分かりました。砥石だけは、家に残してやりたいのですが」',
  '「なら、研ぐのはあいつに任せる。それで、しばらくやってみる」':
    '「では、研ぐのは任せることにします。しばらく、それでやってみます」',
  '「継ぐ奴はいる。……渡すのが怖いんだ。よく斬れるからな、これは」':
    '「継ぐ者はいます。……渡すのが怖いんです。よく斬れますから、これは」',
  '「何も。……何もなかったのは、運がよかっただけだ」':
    '「何も。……何もなかったのは、運がよかっただけです」',
  '「いや。一度も、くれと言わない。だから、あいつにしようと思った」':
    '「いいえ。一度も、欲しいと言いません。だから、決めたんです」',
  '「……あんたにそう言ってもらいたくて、来たのかもしれないな」':
    '「……そう言っていただきたくて、来たのかもしれません」',
  '「助かる。……今夜は、よく眠れそうだ」':
    '「助かります。……今夜は、よく眠れそうです」',
  '「なら、渡す日は自分で決める。……先延ばしは、得意なんだ」':
    '「でしたら、渡す日は自分で決めます。……先延ばしは、得意なんです」',
};

export const FAREWELLS_WITH_HEIR: readonly ConversationScene[] = [
  ...PLAIN,
  ...PLAIN.map((scene) => inOtherWords(scene, `${scene.id}_polite`, POLITE_WORDS)),
];
