import type { ConversationScene, SpeechRegister } from '../../../../content/conversation/scene.ts';
import { HAS_COLLECTED } from '../../../../content/conversation/scenes/people/quiet-visits.ts';
import { choice, say, tell, turn } from '../../../../content/conversation/scenes/rows.ts';
import { ERRAND_NARRATION } from './personal-scenes.ts';

interface VoiceVisitLines {
  reserved: string;
  commission: string;
  /** Answers the sight of the reserved sword. */
  ready: string;
  /** Answers thanks for the errand. */
  wait: string;
}

const VOICE_VISIT_LINES: Readonly<Record<SpeechRegister, VoiceVisitLines>> = {
  rough: {
    reserved: '「連絡をもらった剣を見に来た。取り置きの「{reservedSword}」、まだあるな？」',
    commission: '「頼まれた{commissionMaterial}の件だ。いま探してる。見つけたら持ってくる」',
    ready: '「ああ。まずはその剣を見せてくれ」',
    wait: '「分かった。手に入ったら、ここへ持ってくる」',
  },
  polite: {
    reserved: '「ご連絡をいただいた剣を見に来ました。取り置きの「{reservedSword}」を拝見できますか？」',
    commission: '「ご依頼の{commissionMaterial}を探しています。見つかり次第、こちらへお持ちします」',
    ready: '「はい。その剣を見せてください」',
    wait: '「承知しました。手に入りましたら、お持ちします」',
  },
  noble: {
    reserved: '「約束の剣を見に参った。取り置かれた「{reservedSword}」を見せていただこう」',
    commission: '「請け負った{commissionMaterial}の件である。見つけ次第、ここへ届けよう」',
    ready: '「うむ。その剣を見せていただこう」',
    wait: '「承知した。手に入り次第、届けよう」',
  },
};

function errandVisits(register: SpeechRegister, lines: VoiceVisitLines): ConversationScene[] {
  return [
    {
      id: `reserved_visit_${register}`,
      titleKey: '取り置きの剣',
      when: { hasReservation: true, voice: [register] },
      priority: 5,
      weight: 1,
      turns: [
        turn(
          'open',
          [tell(ERRAND_NARRATION.reserved), say(lines.reserved)],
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
      id: `commission_pending_${register}`,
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
).flatMap((register) => errandVisits(register, VOICE_VISIT_LINES[register]));
