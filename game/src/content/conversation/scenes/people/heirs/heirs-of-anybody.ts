import type { ConversationScene } from '../../../scene.ts';
import { choice, say, tell, turn } from '../../rows.ts';
import { FAMILY, heirs } from './heirs.ts';

/** However the predecessor ended. */
// biome-ignore format: what is said stands line by line
export const HEIRS_OF_ANYBODY: readonly ConversationScene[] = [
  {
    id: 'heir_price_of_a_roof',
    titleKey: '屋根と剣',
    when: heirs({ heirRelation: FAMILY }),
    priority: 4,
    weight: 100,
    turns: [
      turn('open', [
        tell('{name}は剣より先に、天井を見上げた。雨の染みを探す目だ。'),
        say('「{predecessor}の身内だ。ひとつ教えてくれ。あの剣、いくらした？」'),
      ], [
        choice('ledger', 'business',
          '帳面を開き、値を読み上げる',
          '「……屋根が何枚、葺けたかな。うちのは、まだ漏ってる」',
          { impression: 8, trust: 4, disclosure: 2, hearTale: true }),
        choice('why', 'insight',
          '「聞いて、どうする」',
          '「怒る。値がわからないと、どれだけ怒ればいいか決まらない」',
          { impression: 8, trust: 4, disclosure: 3, hearTale: true }),
      ]),
      turn('rain', [
        say('「雨の晩は、桶の音と、剣を磨く音がした。いまは、桶だけだ」'),
      ], [
        choice('roof', 'honest',
          '「剣より先に、屋根を直せ」',
          '「客にそれを言うのか。商売が下手だな、あんた」',
          { impression: 9, trust: 5, acquaint: true, end: true }),
        choice('fire', 'honest',
          '黙って、炉に薪を足す',
          '「……ここは、よく乾いてる。もう少し、いていいか」',
          { impression: 9, trust: 6, acquaint: true, end: true }),
      ]),
    ],
  },
  {
    id: 'heir_lot',
    titleKey: 'くじの跡継ぎ',
    when: heirs({ heirRelation: ['successor'] }),
    priority: 4,
    weight: 100,
    turns: [
      turn('open', [
        tell('{name}は名乗ってから、続きを忘れたような顔をした。'),
        say('「{predecessor}の後釜だ。くじで負けた」'),
      ], [
        choice('winners', 'honest',
          '「勝った者は、どうしている」',
          '「祝杯だ。誘われてない」',
          { impression: 8, trust: 4, disclosure: 2, hearTale: true }),
        choice('inherited', 'insight',
          '「何を継いだ」',
          '「鍵が二本と、苦情の束だ。鍵のほうは、どこの扉か誰も知らない」',
          { impression: 8, trust: 4, disclosure: 3, hearTale: true }),
      ]),
      turn('pride', [
        say('「自慢できるものは、ひとつもない。前のときも、そう言って始めたらしいが」'),
      ], [
        choice('nothing', 'honest',
          '「ないなら、減らない」',
          '「継いでから、初めていい話を聞いた」',
          { impression: 9, trust: 5, acquaint: true, end: true }),
        choice('great', 'flatter',
          '「立派な先代だった」',
          '「比べるのは、来月からにしてくれ」',
          { impression: 3, trust: 0, acquaint: true, end: true }),
      ]),
    ],
  },
  {
    id: 'heir_wants_a_no',
    titleKey: '断られたい客',
    when: heirs({ heirRelation: ['apprentice', 'successor'], hasHeldSword: false }),
    priority: 4,
    weight: 100,
    turns: [
      turn('open', [
        tell('{name}は財布を出さずに、両手を膝に置いた。'),
        say('「{predecessor}の跡継ぎなら剣が要ると、みんなが言います。売らないと、言ってもらえませんか？」'),
      ], [
        choice('yourself', 'insight',
          '「自分では、断れないのか」',
          '「断りました。聞こえなかったようで、剣を掛ける釘まで打ってくれました」',
          { impression: 8, trust: 4, disclosure: 3, hearTale: true }),
        choice('reason', 'honest',
          '「理由を訊かれるぞ」',
          '「気難しい店だと言います。もう、そう言ってあります」',
          { impression: 7, trust: 4, disclosure: 2, hearTale: true }),
      ]),
      turn('word', [
        say('「お願いします。ひと言でいいので」'),
      ], [
        choice('refuse', 'honest',
          '「あなたには売らない」',
          '「ありがとうございます。釘には、帽子を掛けます」',
          { impression: 10, trust: 6, acquaint: true, end: true }),
        choice('later', 'business',
          '「今日は売らない。欲しくなったら来い」',
          '「はい。そのときは、自分から言いに来ます」',
          { impression: 6, trust: 3, acquaint: true, end: true }),
      ]),
    ],
  },
  {
    id: 'heir_three_coins',
    titleKey: '借りた銀貨',
    when: heirs({ heirRelation: FAMILY }),
    priority: 4,
    weight: 100,
    turns: [
      turn('open', [
        tell('{name}は銀貨を三枚、台に並べた。剣の値には、まるで足りない。'),
        say('「{predecessor}に借りていた金です。返す相手がいなくなったので、持ってきました」'),
      ], [
        choice('mine', 'honest',
          '「私に返されても困る」',
          '「家の者もそう言うんです。誰も受け取ってくれません」',
          { impression: 7, trust: 4, disclosure: 2, hearTale: true }),
        choice('spent', 'insight',
          '「何に使った」',
          '「祭りの飴です。三日で、全部」',
          { impression: 8, trust: 4, disclosure: 3, hearTale: true }),
      ]),
      turn('month', [
        say('「返せと言われるたびに、来月と答えていました」'),
      ], [
        choice('keep', 'honest',
          '「なら、来月まで持っていろ」',
          '「来月ですね。はい。言い慣れています」',
          { impression: 9, trust: 5, acquaint: true, end: true }),
        choice('receipt', 'business',
          '「預かろう。受け取りを書く」',
          '「助かります。家で、返したと言っても信じてもらえないので」',
          { impression: 8, trust: 5, acquaint: true, end: true }),
      ]),
    ],
  },
  {
    id: 'heir_dog',
    titleKey: '犬の道',
    when: heirs({ minPredecessorTurns: 36 }),
    priority: 4,
    weight: 100,
    turns: [
      turn('open', [
        tell('犬が先に入ってきて、椅子の下に伏せた。綱の端を握った{name}が、引かれてくる。'),
        say('「{predecessor}の犬です。散歩に出ると、いつもこの店の前で止まるので」'),
      ], [
        choice('water', 'honest',
          '「水を出そう」',
          '「ここでは飲むんですね。家では、器の前に座っているだけなのに」',
          { impression: 9, trust: 5, disclosure: 2, hearTale: true }),
        choice('obeys', 'insight',
          '「あなたの言うことは、聞くのか」',
          '「『待て』だけは。それだけは、上手なんです」',
          { impression: 8, trust: 4, disclosure: 3, hearTale: true }),
      ]),
      turn('home', [
        say('「帰ろうとしても、動きません」'),
      ], [
        choice('stay', 'honest',
          '「火を落とすまで、いればいい」',
          '「じゃあ、私も座ります。ここ、暖かいですね」',
          { impression: 10, trust: 6, acquaint: true, end: true }),
        choice('again', 'honest',
          '「また連れてくるといい」',
          '「連れてこられているのは、私のほうです」',
          { impression: 8, trust: 5, acquaint: true, end: true }),
      ]),
    ],
  },
  {
    id: 'heir_borrowed_coat',
    titleKey: '肩の余る外套',
    when: heirs({ heirRelation: ['apprentice', 'successor'] }),
    priority: 4,
    weight: 100,
    turns: [
      turn('open', [
        tell('{name}の外套は、肩が少し余っている。'),
        say('「これを着ていると、みんな{predecessor}と呼ぶんです。直すのも、疲れました」'),
      ], [
        choice('name', 'honest',
          '「あなたの名は」',
          '「{name}です。訊かれたのは、久しぶりです」',
          { impression: 9, trust: 5, disclosure: 2, hearTale: true }),
        choice('change', 'business',
          '「外套を替えればいい」',
          '「暖かいんです、これ」',
          { impression: 6, trust: 3, disclosure: 2, hearTale: true }),
      ]),
      turn('onions', [
        say('「市場では、知らない人が借りを返してくれます。玉ねぎで」'),
      ], [
        choice('ledger', 'honest',
          '帳面に、{name}と書く',
          '「綴り、合っています」',
          { impression: 11, trust: 7, acquaint: true, end: true }),
        choice('take', 'business',
          '「もらっておけ。先代の貸しだ」',
          '「明日も、ひと袋来るそうです」',
          { impression: 6, trust: 3, acquaint: true, end: true }),
      ]),
    ],
  },
];
