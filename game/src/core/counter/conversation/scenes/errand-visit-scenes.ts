/*
 * Builds the visits about a reserved sword or a material still being sought, worded by speech
 * register instead of by customer. Each set of lines in the table becomes two scenes, one for each
 * errand, and the exported list runs through the registers and their sets in order. The
 * placeholders in braces stay in the text as they are here, because the strings are plain and not
 * templates.
 */
import type { ConversationScene, SpeechRegister } from '../../../../content/conversation/scene.ts';
import { HAS_COLLECTED } from '../../../../content/conversation/scenes/people/quiet-visits.ts';
import { choice, say, tell, turn } from '../../../../content/conversation/scenes/rows.ts';
import { ERRAND_NARRATION } from './personal-scenes.ts';

/**
 * One set serves both scenes: reserved and ready belong to the sword, commission and wait to the
 * material. The two openings carry the placeholders {reservedSword} and {commissionMaterial}.
 */
interface VoiceVisitLines {
  reserved: string;
  commission: string;
  /** Answers the sight of the reserved sword. */
  ready: string;
  /** Answers thanks for the errand. */
  wait: string;
}

/** Several of each, since the errands of a whole shop are much alike. */
const VOICE_VISIT_LINES: Readonly<Record<SpeechRegister, readonly VoiceVisitLines[]>> = {
  rough: [
    {
      reserved: '「連絡をもらった剣を見に来た。取り置きの「{reservedSword}」、まだあるな？」',
      commission: '「頼まれた{commissionMaterial}の件だ。いま探してる。見つけたら持ってくる」',
      ready: '「ああ。まずはその剣を見せてくれ」',
      wait: '「分かった。手に入ったら、ここへ持ってくる」',
    },
    {
      reserved: '「「{reservedSword}」を取りに来た。まさか、売っちまってないだろうな？」',
      commission: '「{commissionMaterial}は、まだだ。探す場所を変えてみる」',
      ready: '「それだ。近くで見せてくれ」',
      wait: '「無理はしない。……した覚えもないがな」',
    },
    {
      reserved: '「取り置きの件で来た。「{reservedSword}」、見せてもらえるか？」',
      commission: '「{commissionMaterial}のある場所は、だいたい絞れた。次は持って帰れると思う」',
      ready: '「待った甲斐がありそうだ」',
      wait: '「ああ。手ぶらで来るのは、これで最後にする」',
    },
  ],
  polite: [
    {
      reserved: '「ご連絡をいただいた剣を見に来ました。取り置きの「{reservedSword}」を拝見できますか？」',
      commission: '「ご依頼の{commissionMaterial}を探しています。見つかり次第、こちらへお持ちします」',
      ready: '「はい。その剣を見せてください」',
      wait: '「承知しました。手に入りましたら、お持ちします」',
    },
    {
      reserved: '「「{reservedSword}」を受け取りに来ました。まだ、こちらにありますか？」',
      commission: '「{commissionMaterial}は、まだ見つかっていません。場所を変えて、探してみます」',
      ready: '「それです。近くで見てもいいですか」',
      wait: '「ありがとうございます。足もとには、気をつけます」',
    },
    {
      reserved: '「お取り置きの件で来ました。「{reservedSword}」を、見せていただけますか？」',
      commission:
        '「{commissionMaterial}のある場所が、だいたい分かってきました。次は、お持ちできると思います」',
      ready: '「待った甲斐がありそうです」',
      wait: '「はい。次は、手ぶらでは来ません」',
    },
  ],
  noble: [
    {
      reserved: '「約束の剣を見に参った。取り置かれた「{reservedSword}」を見せていただこう」',
      commission: '「請け負った{commissionMaterial}の件である。見つけ次第、ここへ届けよう」',
      ready: '「うむ。その剣を見せていただこう」',
      wait: '「承知した。手に入り次第、届けよう」',
    },
    {
      reserved: '「「{reservedSword}」を受け取りに参った。よもや、人手に渡ってはおるまいな」',
      commission: '「{commissionMaterial}は、いまだ見つからぬ。人をやって、探す場所を広げている」',
      ready: '「それだ。もそっと近くで見せていただこう」',
      wait: '「案ずるには及ばぬ。急ぎはせぬ」',
    },
  ],
};

/**
 * The index also selects the narration for the reserved sword, so there has to be one for each
 * position in the longest register, which now has three sets. The narration for the commission is
 * shared by all sets.
 */
function errandVisits(register: SpeechRegister, lines: VoiceVisitLines, index: number): ConversationScene[] {
  // The first set keeps the bare register and later ones count from 2: rough, rough_2, rough_3.
  // Since the id follows the position, a set inserted in the middle would shift the ids of those
  // after it, while one added at the end leaves them alone.
  const name = index === 0 ? register : `${register}_${index + 1}`;
  // Both scenes are tied to the register through voice and have one choice, which ends the talk.
  // Only showing the sword sets a flag; the commission scene depends on the active commission
  // alone.
  return [
    {
      id: `reserved_visit_${name}`,
      titleKey: '取り置きの剣',
      when: { hasReservation: true, voice: [register] },
      priority: 5,
      weight: 1,
      turns: [
        turn(
          'open',
          [tell(ERRAND_NARRATION.reserved[index]!), say(lines.reserved)],
          [
            choice('show', 'honest', '約束の剣を見せる', lines.ready, {
              impression: 5,
              setFlag: HAS_COLLECTED,
              end: true,
            }),
          ],
        ),
      ],
    },
    {
      id: `commission_pending_${name}`,
      titleKey: '引き受けた素材の件',
      when: { hasActiveCommission: true, voice: [register] },
      priority: 5,
      weight: 1,
      turns: [
        turn(
          'open',
          [tell(ERRAND_NARRATION.commission), say(lines.commission)],
          [
            choice('wait', 'honest', '「ありがとう。無理はしないでくれ」', lines.wait, {
              impression: 4,
              end: true,
            }),
          ],
        ),
      ],
    },
  ];
}

/** For whoever has no words of their own. */
export const RESERVATION_VISIT_SCENES: readonly ConversationScene[] = (
  ['rough', 'polite', 'noble'] as const
).flatMap((register) =>
  VOICE_VISIT_LINES[register].flatMap((lines, index) => errandVisits(register, lines, index)),
);
