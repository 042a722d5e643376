/*
 * Builds the talks of heirs out of the words and personal scenes of the unique customers whose
 * roles they take. Each entry of `CUSTOMER_WORDS` yields an introduction, a visit, and copies of
 * those personal scenes whose ids end in a house matter. All of them are bound by
 * `roleCustomerId`.
 */
import type { ConversationScene } from '../../../../content/conversation/scene.ts';
import { choice, say, tell, turn } from '../../../../content/conversation/scenes/rows.ts';
import { CUSTOMER_WORDS } from '../../../../content/people/cast.ts';
import type { CustomerWords } from '../../../../content/people/customer-words.ts';
import { PERSONAL_SCENES, visitScene } from './personal-scenes.ts';

/** An heir settles these as the predecessor did, down to the words. */
const HOUSE_MATTERS =
  /_(material|reserved|commission|refund|trophy|reprisal_deceived|reprisal_broke|retire_heir|retire_alone)$/;

function successorScenes(words: CustomerWords): ConversationScene[] {
  const { id, sheet, heirIntroduction } = words;
  // `pages` and `answers` go into the one turn below; what is left in `visit` is spread first, so
  // the id, conditions, weight and turns written after it win.
  const { pages, answers, ...visit } = visitScene(words, sheet.visit[0]);
  return [
    {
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
    },
    {
      ...visit,
      id: `successor_${id}_visit`,
      when: { roleCustomerId: id, isHeir: false },
      weight: 12,
      turns: [turn('open', pages, answers)],
    },
    ...PERSONAL_SCENES.flatMap((scene) => {
      // Taken out so that the copy is not bound to the predecessor's own id as well.
      const { customerId, ...when } = scene.when;
      // For customer 1001, an id ending in `_retire_heir` becomes `successor_1001_retire_heir`.
      const matter = HOUSE_MATTERS.exec(scene.id)?.[1];
      if (customerId !== id || !matter) return [];
      return [{ ...scene, id: `successor_${id}_${matter}`, when: { roleCustomerId: id, ...when } }];
    }),
  ];
}

/** What the heirs of unique customers talk about, and the heirs' heirs. */
export const SUCCESSOR_SCENES: readonly ConversationScene[] = CUSTOMER_WORDS.flatMap(successorScenes);
