import type { ConversationScene, SpeechRegister } from '../../scene.ts';
import { choice, say, tell, turn } from '../rows.ts';

/** The named customers open with this as well. */
export const STILL_SEARCHING = '{name}は、すでに頼んである素材の進み具合を話しに来た。';

// biome-ignore format: what is said stands line by line
const SEARCHES: Readonly<
  Record<SpeechRegister, readonly (readonly [news: string, afterThanks: string])[]>
> = {
  rough: [
    [
      '「頼まれた{commissionMaterial}の件だ。いま探してる。見つけたら持ってくる」',
      '「分かった。手に入ったら、ここへ持ってくる」',
    ],
    [
      '「{commissionMaterial}は、まだだ。探す場所を変えてみる」',
      '「無理はしない。……した覚えもないがな」',
    ],
    [
      '「{commissionMaterial}のある場所は、だいたい絞れた。そこまで行くのが、また厄介でな」',
      '「ああ。こっちこそ、気長に待たせる」',
    ],
  ],
  polite: [
    [
      '「ご依頼の{commissionMaterial}を探しています。見つかり次第、こちらへお持ちします」',
      '「承知しました。手に入りましたら、お持ちします」',
    ],
    [
      '「{commissionMaterial}は、まだ見つかっていません。場所を変えて、探してみます」',
      '「ありがとうございます。足もとには、気をつけます」',
    ],
    [
      '「{commissionMaterial}のある場所が、だいたい分かってきました。そこまで行く道を、いま聞いて回っています」',
      '「はい。靴底を、張り替えておきました」',
    ],
  ],
  noble: [
    [
      '「請け負った{commissionMaterial}の件である。見つけ次第、ここへ届けよう」',
      '「承知した。手に入り次第、届けよう」',
    ],
    [
      '「{commissionMaterial}は、いまだ見つからぬ。人をやって、探す場所を広げている」',
      '「案ずるには及ばぬ。急ぎはせぬ」',
    ],
  ],
};

/** For whoever has no words of their own. */
export const SEARCH_SCENES: readonly ConversationScene[] = (['rough', 'polite', 'noble'] as const).flatMap(
  (register) =>
    SEARCHES[register].map(([news, afterThanks], index) => ({
      id: `commission_pending_${register}${index === 0 ? '' : `_${index + 1}`}`,
      titleKey: '引き受けた素材の件',
      when: { hasActiveCommission: true, voice: [register] },
      priority: 5,
      weight: 1,
      turns: [
        turn(
          'open',
          [tell(STILL_SEARCHING), say(news)],
          [
            choice('wait', 'honest', '「ありがとう。無理はしないでくれ」', afterThanks, {
              impression: 4,
              end: true,
            }),
          ],
        ),
      ],
    })),
);
