import type { ConversationScene } from '../../../../content/conversation/scene.ts';
import { quietAnswers, VISIT_TITLE } from '../../../../content/conversation/scenes/people/quiet-visits.ts';
import { choice, say, tell, turn } from '../../../../content/conversation/scenes/rows.ts';
import { CUSTOMER_WORDS } from '../../../../content/people/cast.ts';
import type { CustomerWords } from '../../../../content/people/customer-words.ts';
import { customerVoice } from '../../../rules/people/speech-registers.ts';
import { PERSONAL_SCENES } from './personal-scenes.ts';

const TURNS = [0, 1, 2] as const;

const named = (id: string, turn: number) => (turn === 0 ? id : `${id}_${turn + 1}`);

function introductions({ id, heirs }: CustomerWords): ConversationScene[] {
  return TURNS.map((heirTurn) => ({
    id: named(`successor_${id}_introduction`, heirTurn),
    titleKey: '受け継ぐ仕事、遺された頁',
    when: { roleCustomerId: id, isHeir: true, heirTurn },
    priority: 6,
    weight: 1,
    turns: [
      turn(
        'open',
        [
          tell('{name}は、{predecessor}の仕事を継ぐ者として名乗った。工房の話は聞いているという。'),
          say(heirs[heirTurn].introduction),
        ],
        [
          choice('welcome', 'honest', '「あなた自身の話を聞かせてほしい」', heirs[heirTurn].story, {
            acquaint: true,
            hearTale: true,
            end: true,
          }),
        ],
      ),
    ],
  }));
}

/** The better somebody knows the way. */
const OWN_WAYS = [
  {
    minTalks: 1,
    narration:
      '{name}は棚の前で、{predecessor}がいつも立ち止まったところに足を止めた。本人は、それを知らない。',
  },
  {
    minTalks: 3,
    narration: '{name}は慣れた足取りで入ってきた。この工房へ来る道は、もう誰かの跡ではないらしい。',
  },
  {
    minTalks: 2,
    narration:
      '{name}は炉の音をしばらく聞いてから、自分の用を切り出した。誰かの代わりに来た者の声では、もうない。',
  },
];

function visits({ id, heirs }: CustomerWords): ConversationScene[] {
  const when = { roleCustomerId: id, isHeir: false };
  const visit = { titleKey: VISIT_TITLE, isToldOnce: true as const, weight: 12 };
  return [
    ...TURNS.map((heirTurn) => ({
      ...visit,
      id: named(`successor_${id}_news`, heirTurn),
      when: { ...when, heirTurn },
      turns: [turn('open', [say(heirs[heirTurn].news)], quietAnswers(heirTurn))],
    })),
    ...OWN_WAYS.map(({ minTalks, narration }, index) => ({
      ...visit,
      id: `successor_${id}_visit_${index + 2}`,
      when: { ...when, minTalks },
      turns: [turn('open', [tell(narration)], quietAnswers(index))],
    })),
  ];
}

/** Only the rough find words for all of this among those of just anybody. */
function houseMatters({ id }: CustomerWords): ConversationScene[] {
  if (customerVoice(id) === 'rough') return [];
  return PERSONAL_SCENES.flatMap((scene) => {
    const { customerId, ...when } = scene.when;
    const event =
      /^personal_(\d+_(?:refund|trophy|reprisal_deceived|reprisal_broke|retire_heir|retire_alone))$/.exec(
        scene.id,
      )?.[1];
    if (customerId !== id || event === undefined) return [];
    return [{ ...scene, id: `successor_${event}`, when: { roleCustomerId: id, ...when } }];
  });
}

/** What the heirs of unique customers talk about, and the heirs' heirs. */
export const SUCCESSOR_SCENES: readonly ConversationScene[] = CUSTOMER_WORDS.flatMap((words) => [
  ...introductions(words),
  ...visits(words),
  ...houseMatters(words),
]);
