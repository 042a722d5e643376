/*
 * Holds what adventurers say around a search for new material, as three texts per speaker that
 * follow the course of the errand. The first is for the start; on the return one of the other two
 * fits, depending on whether the shop already knew the find. The map gives ids 1 to 24 a voice of
 * their own, and a lookup with another id yields undefined. The plain set has the same shape, so
 * it can stand in there. The texts are templates: nothing here fills the braces, and the code that
 * shows a line must do so first.
 */
import type { AdventurerId } from '../../core/rules/ids.ts';

/** What an adventurer says about looking for something new. Finds name their {material} and {qty}. */
export interface CommissionLines {
  /**
   * Said when the errand is taken on. There is no find yet, so no text under this key, plain or
   * personal, has a placeholder. The two texts for the return each name both the material and the
   * quantity, so a new speaker needs them in both.
   */
  accept: string;
  /** The find is new to the shop. */
  delivery: string;
  /** The shop knows the find already. */
  nothingNew: string;
}

/**
 * Names no person and no habit, so it suits any speaker. In this set and in the map the quantity
 * is directly followed by the counter つ, so it has to be filled in as a bare number: with 鉄 and 3
 * the last text becomes 「珍しいものはなかった。鉄を3つ持ってきた」, while a value that brought its own counter would
 * double it. The Japanese quotation marks are part of each text as well, so the display must not
 * add a pair. Readonly keeps callers from writing a filled text back into the shared template.
 */
export const PLAIN_COMMISSION_LINES: Readonly<CommissionLines> = {
  accept: '「分かった。見慣れない素材があれば持ってくる」',
  delivery: '「見慣れない素材を見つけた。{material}を{qty}つ持ってきた」',
  nothingNew: '「珍しいものはなかった。{material}を{qty}つ持ってきた」',
};

/** The named adventurers. */
export const ADVENTURER_COMMISSION_LINES: ReadonlyMap<AdventurerId, Readonly<CommissionLines>> = new Map([
  [
    1,
    {
      accept: '「私でも見つけられるものがあるかも。気をつけて探してみます！」',
      delivery: '「これ、初めて見ました。{material}っていうんですって。{qty}つ持ってきました！」',
      nothingNew: '「珍しいものは見つからなくて……でも、{material}を{qty}つ持ってきました。使えますか？」',
    },
  ],
  [
    2,
    {
      accept: '「辺境の道なら任せろ。見慣れないものがあれば拾ってくる」',
      delivery: '「巡回の先で{material}を見つけた。{qty}つだ。使えるか？」',
      nothingNew: '「目新しい品はなかった。巡回先の{material}なら{qty}つある」',
    },
  ],
  [
    3,
    {
      accept: '「珍しい素材ね。冷えた土地なら、私が探したほうが早いわ」',
      delivery: '「霜の下に{material}が眠っていたわ。{qty}つ、確かめて」',
      nothingNew: '「新しいものはなかったわ。代わりに{material}を{qty}つ、氷の下から採ってきたの」',
    },
  ],
  [
    4,
    {
      accept: '「承知した。危うい場所には踏み込まず、確かなものを持ち帰る」',
      delivery: '「採れたのは{material}だ。{qty}つある。まず状態を見てくれ」',
      nothingNew: '「未知の品には届かなかった。確かに使える{material}を{qty}つ持ち帰った」',
    },
  ],
  [
    5,
    {
      accept: '「必要なものなら、私も探します。無事に持ち帰れるよう祈っていてください」',
      delivery: '「{material}を{qty}つ見つけました。あなたの炉で役立つなら幸いです」',
      nothingNew: '「新しい素材には出会えませんでした。{material}を{qty}つ、お役立てください」',
    },
  ],
  [
    6,
    {
      accept: '「面白い品なら目利きのしがいがある。道中、見つけておこう」',
      delivery: '「{material}が{qty}つ。希少な品だよ。値の話は、品を見てからにしよう」',
      nothingNew: '「掘り出し物はなかったね。だが{material}を{qty}つ、手堅い品だよ」',
    },
  ],
  [
    7,
    {
      accept: '「……見つけたら運ぶ。それだけだ」',
      delivery: '「{material}。{qty}つ。来た道は聞くな」',
      nothingNew: '「……珍品はない。{material}を{qty}つ。要るなら置く」',
    },
  ],
  [
    8,
    {
      accept: '「あたしに任せな。火の匂いがする所まで見てくるよ」',
      delivery: '「ほら、{material}を{qty}つ。熱い場所を越えてきたんだ、よく見な」',
      nothingNew: '「変わり種は空振りさ。{material}を{qty}つ、炉には使えるだろ？」',
    },
  ],
  [
    9,
    {
      accept: '「いいね、宝探しみたいだ！　何か見つけたら真っ先に持ってくるよ」',
      delivery: '「見てくれよ、{material}だって！　{qty}つ拾えたんだ！」',
      nothingNew: '「新しいのは見つからなかった！　でも{material}を{qty}つ拾ってきたよ！」',
    },
  ],
  [
    10,
    {
      accept: '「竜の通り道なら俺が知っている。見たことのないものを探そう」',
      delivery: '「竜の跡で{material}を見つけた。{qty}つだ。扱いには気をつけろ」',
      nothingNew: '「未知の品はなかった。竜の道で拾った{material}を{qty}つ持ってきた」',
    },
  ],
  [
    11,
    {
      accept: '「巡礼の道には、まだ知られていないものがあるはずです」',
      delivery: '「旅路で{material}に出会いました。{qty}つ、お納めください」',
      nothingNew: '「珍しい出会いはありませんでした。旅の途中の{material}を{qty}つ、お納めください」',
    },
  ],
  [
    12,
    {
      accept: '「興味深い依頼だ。採集地と性質を記しながら探してみよう」',
      delivery: '「記録してきた。{material}が{qty}つ。性質は、ここで確かめよう」',
      nothingNew: '「新種の記録はなしだ。{material}を{qty}つ採集した。産地も記してある」',
    },
  ],
  [
    13,
    {
      accept: '「任務の帰路に調べる。出所の確かな品だけ運ぼう」',
      delivery: '「帰路で{material}を確保した。{qty}つ。検分してくれ」',
      nothingNew: '「未知の品は確認できなかった。{material}を{qty}つ確保した」',
    },
  ],
  [
    14,
    {
      accept: '「使える素材なら逃さない。私の目で選んでくる」',
      delivery: '「{material}を{qty}つ持ってきた。値より先に、その質を見なさい」',
      nothingNew: '「見たことのないものはなかったわ。{material}を{qty}つ選んできた」',
    },
  ],
  [
    15,
    {
      accept: '「知らない素材か。歌になるような出会いを探してくるよ」',
      delivery: '「{material}っていうんだって。{qty}つあるよ。見つけた時の歌も聞く？」',
      nothingNew: '「新しい歌の種はなかったけど、{material}を{qty}つ持ってきたよ」',
    },
  ],
  [
    16,
    {
      accept: '「砂の向こうを見てくるよ。珍しいものなら風が教えてくれる」',
      delivery: '「風の跡から{material}を{qty}つ。砂を払えば、もっとよく見えるよ」',
      nothingNew: '「砂の向こうにも珍品はなかったよ。{material}を{qty}つ、持っていく？」',
    },
  ],
  [
    17,
    {
      accept: '「知らない素材ほど面白いわ。月が出たら探してみる」',
      delivery: '「月の下で{material}を見つけたの。{qty}つよ。さあ、どう使う？」',
      nothingNew: '「知らない素材は月にも隠れていたわ。{material}を{qty}つ持ってきたの」',
    },
  ],
  [
    18,
    {
      accept: '「危ない地なら盾が要る。俺が前に立って探してこよう」',
      delivery: '「{material}を{qty}つ持ち帰った。道中は骨が折れたが、品は無事だ」',
      nothingNew: '「珍しい品は守り切れなかった。{material}なら{qty}つ、無事に運んだ」',
    },
  ],
  [
    19,
    {
      accept: '「へへ、見つけ物なら得意だぜ。変わったのを持ってくるよ」',
      delivery: '「これ、{material}らしいぜ。{qty}つある。どこで拾ったかは内緒な」',
      nothingNew: '「へへ、珍品は逃げちまった。{material}を{qty}つで勘弁してくれよ」',
    },
  ],
  [
    20,
    {
      accept: '「必要なら行こう。危ういものなら、なおさら見極めねばならない」',
      delivery: '「{material}を{qty}つ携えた。炉に入れる前に、よく確かめてほしい」',
      nothingNew: '「未知のものは見極められなかった。確かな{material}を{qty}つ携えた」',
    },
  ],
  [
    21,
    {
      accept: '「面白いものね。足を運ぶ理由ができたわ」',
      delivery: '「ほら、{material}を{qty}つ。道中の踊り代も、値に入れてくれる？」',
      nothingNew: '「目新しいものはなかったわ。{material}を{qty}つ、踊りの土産にどう？」',
    },
  ],
  [
    22,
    {
      accept: '「竜の棲む地までなら案内できる。見知らぬ品を探してこよう」',
      delivery: '「{material}を{qty}つ得た。竜の息がかかった地のものだ」',
      nothingNew: '「竜の地でも未知の品は得られなかった。{material}を{qty}つ持ち帰った」',
    },
  ],
  [
    23,
    {
      accept: '「私にできる範囲で探します。怪我のない道を選びますね」',
      delivery: '「{material}を{qty}つ見つけました。そっと扱ってくださいね」',
      nothingNew: '「新しい素材は見つかりませんでした。{material}を{qty}つ、使ってくださいね」',
    },
  ],
  [
    24,
    {
      accept: '「がはは、珍品探しか！　俺の足なら遠くまで届くぞ」',
      delivery: '「見ろ、{material}が{qty}つだ！　あの山まで登った甲斐があったな」',
      nothingNew: '「がはは、珍品は逃げた！　だが{material}を{qty}つ、手ぶらでは帰らんぞ！」',
    },
  ],
]);
