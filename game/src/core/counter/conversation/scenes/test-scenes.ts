/*
 * Supplies a small, fixed set of scenes that a test can hand to a session as its whole stock of
 * talks. `answer` writes a choice without its label and attitude, and `talk` fills these in and
 * wraps the choices into numbered turns. Tests look scenes up by id, so the ids matter as much as
 * the conditions.
 */
import type {
  ChoiceEffects,
  ConversationScene,
  SceneChoice,
} from '../../../../content/conversation/scene.ts';

/*
 * For tests: one short talk for each kind of visit, so that every door that a talk can open is gone through.
 */

type Answer = Omit<SceneChoice, 'labelKey' | 'attitude'> & Partial<SceneChoice>;

/**
 * `rest` is spread last and carries what is not an effect, such as a `replyKey` or another
 * attitude.
 */
function answer(id: string, effects: ChoiceEffects = {}, rest: Partial<SceneChoice> = {}): Answer {
  return { id, effects, ...rest };
}

/**
 * Each further argument is the answers of one turn. Only the first turn gets a page, with `line`
 * on it; later turns have choices and no text. For 'material' this gives `turn1` with the line and
 * the answers `look` and `no`, then a silent `turn2` with `thanks`. The answer is spread over the
 * defaults, so an attitude of its own replaces 'honest'.
 */
function talk(
  id: string,
  { when, priority = 0 }: Pick<ConversationScene, 'when' | 'priority'>,
  line: string,
  ...turns: Answer[][]
): ConversationScene {
  return {
    id,
    titleKey: `試しの話：${id}`,
    when,
    priority,
    weight: 10,
    turns: turns.map((answers, index) => ({
      id: `turn${index + 1}`,
      pages: index === 0 ? [{ speakerKey: '{name}', textKey: line, expression: 'normal' }] : [],
      choices: answers.map((one) => ({ labelKey: `答え：${one.id}`, attitude: 'honest', ...one })),
    })),
  };
}

/**
 * No answer in this list sets the flag. The relic tests still expect these scenes to open, by the
 * id that fits the relic's decision and cause, so renaming one breaks them.
 */
const CLAIM = { when: { flags: ['never'] } };

/**
 * Nearly all answers carry `end: true`. The exception is `look` in 'material', which must leave
 * the talk open to reach the second turn. 'omen_voice' and 'refund' both need a refundable sword
 * and differ in `minTalks` and priority, while 'lead' sets no condition at all and has the lowest
 * priority, -1.
 */
export const TEST_SCENES: readonly ConversationScene[] = [
  talk('reserved', { when: { hasReservation: true }, priority: 5 }, '「{reservedSword}」を見に来た', [
    answer('show', { impression: 5, end: true }),
  ]),
  talk('errand', { when: { hasActiveCommission: true }, priority: 5 }, '{commissionMaterial}はまだだ', [
    answer('wait', { impression: 4, end: true }),
  ]),
  talk('relic_claim_heir', CLAIM, '{predecessor}の剣を', [answer('hand_over', { impression: 3, end: true })]),
  talk('relic_claim_family', CLAIM, '家へ持ち帰りたい', [answer('hand_over', { impression: 3, end: true })]),
  talk('relic_claim_family_living', CLAIM, '本人に代わって', [answer('hand_over', { end: true })]),
  talk('relic_claim_collector', CLAIM, '棚に加えたい', [answer('hand_over', { end: true })]),
  talk('retire', { when: { retiring: true }, priority: 6 }, 'この剣の行く末を', [
    answer('bequeath', { retirement: 'bequeath', impression: 6, end: true }),
    answer('buyback', { retirement: 'buyback', impression: 3, end: true }),
    answer('keep', { retirement: 'keep', impression: 6, end: true }),
  ]),
  talk('heir', { when: { isHeir: true }, priority: 6 }, '{predecessor}の跡を継いだ', [
    answer('listen', { hearTale: true, acquaint: true, impression: 6, end: true }),
  ]),
  talk('trophy', { when: { hasTrophy: true }, priority: 6 }, '{foe}の{trophy}だ', [
    answer('forge', { trophy: 'commission', impression: 14, end: true }),
    answer('buy', { trophy: 'buy', impression: 6, end: true }, { attitude: 'business' }),
    answer('decline', { trophy: 'decline', impression: -6, end: true }),
  ]),
  talk(
    'hearsay',
    { when: { knownDeed: ['deceived', 'broke'] }, priority: 4 },
    '{about}の{deedSubject}のことだ',
    [
      answer('atone', { settleDeed: true, costGold: 300, impression: 6, end: true }),
      answer('deny', { hastenDeed: true, impression: -9, end: true }),
    ],
  ),
  talk('omen_voice', { when: { hasRefundableSword: true, minTalks: 2 }, priority: 2 }, '剣が呼ぶ', [
    answer('buy_back', { impression: 6, end: true }, { replyKey: '「頼む」' }),
    answer('pass', { impression: -3, end: true }, { replyKey: '「……そうか」' }),
  ]),
  talk('refund', { when: { hasRefundableSword: true, minTalks: 1 }, priority: 1 }, '手が痺れる', [
    answer('refund', { refundSword: true, impression: 6, end: true }),
    answer('reject', { impression: -6, end: true }),
  ]),
  talk('pedlar', { when: { customerId: 1023 }, priority: 3 }, '荷を置いていきますよ', [
    answer('deal', { becomeMerchant: 'Common', acquaint: true, end: true }, { attitude: 'business' }),
    answer('ores', { openSupplyLine: '金属', acquaint: true, end: true }),
  ]),
  talk(
    'material',
    { when: { needsMaterialOffer: true } },
    '{material}を{qty}つ',
    [answer('look', { offerMaterial: true }), answer('no', { impression: -1, end: true })],
    [answer('thanks', { impression: 3, hearOfMaterial: true, end: true })],
  ),
  talk('wish', { when: { maxTrust: 100 } }, '{category}が欲しい', [
    answer('promise', { createWish: true, acquaint: true, impression: 6, end: true }),
    answer('help', { aftermath: 'repay', costGold: 100, impression: 3, end: true }),
  ]),
  talk('lead', { when: {}, priority: -1 }, '仕事はないか', [
    answer('sale', { tradeAction: 'sale', impression: 6, end: true }, { attitude: 'business' }),
    answer('errand', { tradeAction: 'material', trust: 3, end: true }),
    answer('chat', { disclosure: 1, impression: 3, end: true }, { attitude: 'flatter' }),
  ]),
];
