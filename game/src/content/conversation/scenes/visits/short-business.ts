import type { ConversationScene, SpeechRegister } from '../../scene.ts';
import { choice, say, tell, turn } from '../rows.ts';

/** The named customers open with these as well. */
export const AT_THE_RESERVED_SWORD = '{name}は取り置きの剣を受け取りに来た。棚に約束の一振りがある。';
export const STILL_SEARCHING = '{name}は、すでに頼んである素材の進み具合を話しに来た。';

interface BusinessLines {
  /** Asks for {reservedSword}, then for a closer look. */
  reserved: readonly [string, string];
  /** Still looks for {commissionMaterial}, and takes the smith's thanks. */
  commission: readonly [string, string];
}

// biome-ignore format: what is said stands line by line
const LINES: Readonly<Record<SpeechRegister, BusinessLines>> = {
  rough: {
    reserved: [
      '「連絡をもらった剣を見に来た。取り置きの「{reservedSword}」、まだあるな？」',
      '「ああ。まずはその剣を見せてくれ」',
    ],
    commission: [
      '「頼まれた{commissionMaterial}の件だ。いま探してる。見つけたら持ってくる」',
      '「分かった。手に入ったら、ここへ持ってくる」',
    ],
  },
  polite: {
    reserved: [
      '「ご連絡をいただいた剣を見に来ました。取り置きの「{reservedSword}」を拝見できますか？」',
      '「はい。その剣を見せてください」',
    ],
    commission: [
      '「ご依頼の{commissionMaterial}を探しています。見つかり次第、こちらへお持ちします」',
      '「承知しました。手に入りましたら、お持ちします」',
    ],
  },
  noble: {
    reserved: [
      '「約束の剣を見に参った。取り置かれた「{reservedSword}」を見せていただこう」',
      '「うむ。その剣を見せていただこう」',
    ],
    commission: [
      '「請け負った{commissionMaterial}の件である。見つけ次第、ここへ届けよう」',
      '「承知した。手に入り次第、届けよう」',
    ],
  },
};

/** What the shop owes, or is owed: whoever has no words of their own says it in one of these ways. */
export const SHORT_BUSINESS: readonly ConversationScene[] = (['rough', 'polite', 'noble'] as const).flatMap(
  (register) => {
    const { reserved, commission } = LINES[register];
    const scene = { priority: 5, weight: 1 };
    const voice = [register];
    return [
      {
        ...scene,
        id: `reserved_visit_${register}`,
        titleKey: '取り置きの剣',
        when: { hasReservation: true, voice },
        turns: [
          turn(
            'open',
            [tell(AT_THE_RESERVED_SWORD), say(reserved[0])],
            [choice('show', 'honest', '約束の剣を見せる', reserved[1], { impression: 5, end: true })],
          ),
        ],
      },
      {
        ...scene,
        id: `commission_pending_${register}`,
        titleKey: '引き受けた素材の件',
        when: { hasActiveCommission: true, voice },
        turns: [
          turn(
            'open',
            [tell(STILL_SEARCHING), say(commission[0])],
            [
              choice('wait', 'honest', '「ありがとう。無理はしないでくれ」', commission[1], {
                impression: 4,
                end: true,
              }),
            ],
          ),
        ],
      },
    ];
  },
);
