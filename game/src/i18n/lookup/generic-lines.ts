import { CUSTOMER_WORDS } from '../../content/people/cast.ts';
import type { CounterWords } from '../../content/people/customer-words.ts';

const LOOKS_AT_BLADES = '「剣を見に来ました。今日は何が並んでいますか」';
const TAKES_IT_HOME = '「分かりました。持ち帰ります」';
const REMEMBERS = '「{subject}のことは覚えています」';

/** What each line of a customer says in plain words. */
const GENERIC_WORDS: CounterWords = {
  sheet: {
    visit: [LOOKS_AT_BLADES, '「分かりました。自分で確かめます」'],
    reserved: ['「取り置きの「{reservedSword}」を見に来ました」', '「ありがとうございます。見せてください」'],
    commission: [
      '「頼まれた{commissionMaterial}を探しています。見つけたら持ってきます」',
      '「約束を守ります」',
    ],
    material: ['「{material}を{qty}つ持ってきました。使えますか」', '「役に立つなら、どうぞ」'],
    refund: [
      '「この剣を握ると手が痺れます。引き取れますか」',
      '「ありがとうございます。剣をお返しします」',
      '「浸食なのですね。分かりました」',
      TAKES_IT_HOME,
    ],
    recall: REMEMBERS,
    attitude: '「あなたの言葉は覚えています」',
    retire: ['「この剣をもう振れません。行き先を相談させてください」', '「分かりました。そのようにします」'],
  },
  revisits: [
    LOOKS_AT_BLADES,
    LOOKS_AT_BLADES,
    LOOKS_AT_BLADES,
    LOOKS_AT_BLADES,
    LOOKS_AT_BLADES,
    LOOKS_AT_BLADES,
  ],
  secondRecall: REMEMBERS,
  buyback: [
    '「「{buybackSword}」を持ってきました。買い戻しますか」',
    '「ありがとうございます。剣をお渡しします」',
    '「あなたが打った剣だったのですね」',
    '「分かりました。私が持ち帰ります」',
  ],
  trophy: [
    '「{foe}を討ち、{trophy}を持ち帰りました」',
    '「この素材で剣を打ってください」',
    '「適正な値で買い取ってください」',
    TAKES_IT_HOME,
  ],
  reprisal: {
    deceived: '「{about}の{deedSubject}の件です。価値を隠しましたか」',
    broke: '「{about}は{deedSubject}を待っていました。約束はどうなりましたか」',
    redress: '「分かりました。私が届けます」',
    apology: '「本人へ直接話してください」',
    refusal: '「分かりました。その返答を伝えます」',
  },
  naming: {
    ask: '「この剣に名をつけてください」',
    named: '「その名を大切にします」',
    defer: '「自分で名を考えます」',
    spread: '「剣の名が街で知られるようになりました」',
    proud: '「その名にふさわしく使います」',
    danger: '「狙われないよう気をつけます」',
  },
  confrontation: {
    challenge: '「以前渡した石の本当の価値を知りました。知っていたのですか」',
    apology: '「謝罪は聞きました。次は教えてください」',
    deny: '「そうですか。次は気をつけます」',
    own: '「分かりました。その取引は覚えておきます」',
  },
  thanks: {
    thanks: '「石の価値を教えてくださってありがとうございます」',
    craft: '「次もあなたに持ってきます」',
    invest: '「また取引しましょう」',
  },
};

/**
 * The plain line behind each line of the named customers. A language that has no words for a customer's own
 * line shows that of the plain one.
 */
export const GENERIC_LINE_MAP: ReadonlyMap<string, string> = new Map(
  CUSTOMER_WORDS.flatMap((words) => pairLines(words, GENERIC_WORDS)),
);

type Lines = string | { readonly [key: string]: Lines };

/** Walks both texts along the keys of the plain one. */
function pairLines(own: object, plain: object): [string, string][] {
  const ownLines = own as Record<string, Lines>;
  return Object.entries(plain as Record<string, Lines>).flatMap(([key, plainLine]) => {
    const line = ownLines[key]!;
    return typeof line === 'string' ? [[line, plainLine as string]] : pairLines(line, plainLine as object);
  });
}
