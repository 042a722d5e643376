import type { ConversationScene } from '../../scene.ts';
import { choice } from '../rows.ts';
import { type BusinessWords, shortBusiness } from './short-business.ts';

/** The named customers open with this as well. */
export const STILL_SEARCHING = '{name}は、すでに頼んである素材の進み具合を話しに来た。';

// biome-ignore format: what is said stands line by line
const SEARCHES: BusinessWords = {
  rough: [
    [
      STILL_SEARCHING,
      '「頼まれた{commissionMaterial}の件だ。いま探してる。見つけたら持ってくる」',
      '「分かった。手に入ったら、ここへ持ってくる」',
    ],
    [
      STILL_SEARCHING,
      '「{commissionMaterial}は、まだだ。探す場所を変えてみる」',
      '「無理はしない。……した覚えもないがな」',
    ],
    [
      STILL_SEARCHING,
      '「{commissionMaterial}のある場所は、だいたい絞れた。そこまで行くのが、また厄介でな」',
      '「ああ。こっちこそ、気長に待たせる」',
    ],
    [
      '{name}は火のそばに立ち、濡れた靴を片方ずつ乾かした。',
      '「{commissionMaterial}な。ある、と言う奴のところまで行ったんだ。……昔はあった、だとさ」',
      '「礼は、見つけてからでいい」',
    ],
    [
      '{name}は折り畳んだ地図を広げた。印の半分に、線が引いてある。',
      '「線を引いたところに、{commissionMaterial}は無い。残りは半分だ。……悪いほうの半分だがな」',
      '「無理はしないよ。道のほうが、無理を言うんだ」',
    ],
    [
      '{name}は手ぶらで入ってきて、先に首を振った。',
      '「{commissionMaterial}は、まだ見つからない。代わりに、探すのがうまくなってきた」',
      '「そっちも、待ちくたびれるなよ」',
    ],
  ],
  polite: [
    [
      STILL_SEARCHING,
      '「ご依頼の{commissionMaterial}を探しています。見つかり次第、こちらへお持ちします」',
      '「承知しました。手に入りましたら、お持ちします」',
    ],
    [
      STILL_SEARCHING,
      '「{commissionMaterial}は、まだ見つかっていません。場所を変えて、探してみます」',
      '「ありがとうございます。足もとには、気をつけます」',
    ],
    [
      STILL_SEARCHING,
      '「{commissionMaterial}のある場所が、だいたい分かってきました。そこまで行く道を、いま聞いて回っています」',
      '「はい。靴底を、張り替えておきました」',
    ],
    [
      '{name}は小さな帳面を開き、最後の頁を探した。',
      '「{commissionMaterial}ですが、五か所を回りました。無い場所なら、詳しくなりました」',
      '「はい。次は、ある場所に詳しくなってきます」',
    ],
    [
      '{name}の上着に、小枝が一本引っかかっている。道のないところを歩いてきたらしい。',
      '「{commissionMaterial}を見たという方に会えました。次に晴れた日、案内していただきます」',
      '「ご心配なく。一人では、行きませんので」',
    ],
  ],
  noble: [
    [
      STILL_SEARCHING,
      '「請け負った{commissionMaterial}の件である。見つけ次第、ここへ届けよう」',
      '「承知した。手に入り次第、届けよう」',
    ],
    [
      STILL_SEARCHING,
      '「{commissionMaterial}は、いまだ見つからぬ。人をやって、探す場所を広げている」',
      '「案ずるには及ばぬ。急ぎはせぬ」',
    ],
    [
      '{name}は手袋を外さず、立ったまま話しはじめた。',
      '「{commissionMaterial}のことだ。三つの村へ使いを出した。二つからは、無いと言うてきておる」',
      '「うむ。残るひとつの返事を、待つとしよう」',
    ],
    [
      '{name}は地図を広げ、印のひとつに指を置いた。',
      '「{commissionMaterial}は、この辺りと見ておる。あいにく道が悪く、まだ人が入れぬ」',
      '「無理はさせぬ。道が乾けば、進むであろう」',
    ],
  ],
};

export const SEARCH_SCENES: readonly ConversationScene[] = shortBusiness(
  { id: 'commission_pending', titleKey: '引き受けた素材の件', when: { hasActiveCommission: true } },
  SEARCHES,
  (afterThanks) =>
    choice('wait', 'honest', '「ありがとう。無理はしないでくれ」', afterThanks, { impression: 4, end: true }),
);
