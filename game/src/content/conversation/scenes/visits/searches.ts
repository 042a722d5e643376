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
  ],
};

export const SEARCH_SCENES: readonly ConversationScene[] = shortBusiness(
  { id: 'commission_pending', titleKey: '引き受けた素材の件', when: { hasActiveCommission: true } },
  SEARCHES,
  (afterThanks) =>
    choice('wait', 'honest', '「ありがとう。無理はしないでくれ」', afterThanks, { impression: 4, end: true }),
);
