import type { ConversationScene } from '../../../../content/conversation/scene.ts';
import { quietAnswers, VISIT_TITLE } from '../../../../content/conversation/scenes/people/quiet-visits.ts';
import { choice, say, tell, turn } from '../../../../content/conversation/scenes/rows.ts';
import { CUSTOMER_WORDS } from '../../../../content/people/cast.ts';
import type { CustomerWords } from '../../../../content/people/customer-words.ts';
import { firstVisitAnswers, PERSONAL_SCENES } from './personal-scenes.ts';

/** In these matters an heir talks as the predecessor did, but not of the predecessor's own life. */
const INHERITED_EVENT =
  /^personal_(\d+_(?:material|reserved(?:_[234])?|commission|refund|trophy|reprisal_deceived|reprisal_broke|retire_heir|retire_alone))$/;

function introduction({ id, sheet, heirIntroduction }: CustomerWords): ConversationScene {
  return {
    id: `successor_${id}_introduction`,
    titleKey: '受け継ぐ仕事、遺された頁',
    when: { roleCustomerId: id, isHeir: true },
    priority: 6,
    weight: 1,
    turns: [
      turn(
        'open',
        [
          tell('{name}は、{predecessor}の仕事を継ぐ者として名乗った。工房の話は聞いているという。'),
          say(heirIntroduction),
        ],
        [
          choice('welcome', 'honest', '「あなた自身の話を聞かせてほしい」', sheet.visit[1], {
            acquaint: true,
            hearTale: true,
            end: true,
          }),
        ],
      ),
    ],
  };
}

const OWN_WAYS = [
  '{name}は棚の前で、{predecessor}がいつも立ち止まったところに足を止めた。本人は、それを知らない。',
  '{name}は慣れた足取りで入ってきた。この工房へ来る道は、もう誰かの跡ではないらしい。',
  '{name}は炉の音をしばらく聞いてから、自分の用を切り出した。先代の話は、今日は出ない。',
];

function visits(words: CustomerWords): ConversationScene[] {
  const visit = {
    titleKey: VISIT_TITLE,
    when: { roleCustomerId: words.id, isHeir: false },
    weight: 12,
  };
  return [
    {
      ...visit,
      id: `successor_${words.id}_visit`,
      turns: [turn('open', [say(words.sheet.visit[0])], firstVisitAnswers(words))],
    },
    ...OWN_WAYS.map((narration, index) => ({
      ...visit,
      id: `successor_${words.id}_visit_${index + 2}`,
      turns: [turn('open', [tell(narration)], quietAnswers(index))],
    })),
  ];
}

function inheritedEvents({ id }: CustomerWords): ConversationScene[] {
  return PERSONAL_SCENES.flatMap((scene) => {
    const { customerId, ...when } = scene.when;
    const event = INHERITED_EVENT.exec(scene.id)?.[1];
    if (customerId !== id || event === undefined) return [];
    return [{ ...scene, id: `successor_${event}`, when: { roleCustomerId: id, ...when } }];
  });
}

/** What the heirs of unique customers talk about, and the heirs' heirs. */
export const SUCCESSOR_SCENES: readonly ConversationScene[] = CUSTOMER_WORDS.flatMap((words) => [
  introduction(words),
  ...visits(words),
  ...inheritedEvents(words),
]);
