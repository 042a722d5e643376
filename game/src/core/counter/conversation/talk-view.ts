/*
 * Turns the open talk into plain data for the counter to draw. The scene and turn come from
 * `session.conversation`, and the remarks fixed at the start from `conversationOpening`. Each
 * choice then passes through `viewChoice`, which asks `lockOf` whether it is open and adds its
 * price and as much of its effects as the shop's appraisal eye reveals.
 */
import type {
  ArrivalKind,
  Attitude,
  Expression,
  SceneChoice,
  TradeAction,
} from '../../../content/conversation/scene.ts';
import type { CustomerId } from '../../rules/ids.ts';
import { formatInt } from '../../rules/numbers.ts';
import { isDeferredTradeAction } from '../../rules/trade-actions.ts';
import type { GameSession } from '../../session/game-session.ts';
import { EMPTY_SHELF, waresFor } from '../visit/wares.ts';
import { type EffectPreview, priceOfAnswer } from './answers/effect-preview.ts';
import type { MaterialOffer } from './conversation-system.ts';
import type { CustomerMemory } from './customer-memory.ts';
import { visitorName } from './scenes/scene-context.ts';

export interface ConversationPage {
  speaker?: string;
  text: string;
  expression?: Expression;
  se?: string;
}

export interface ConversationChoice {
  id: string;
  tradeAction?: TradeAction;
  label: string;
  attitude: Attitude;
  enabled: boolean;
  /** Empty when enabled. */
  lockReason: string;
  /** In gold, paid with the answer. */
  cost: number;
  /**
   * Already cut down to what the appraisal eye can tell, so it is no full account of the answer.
   */
  effects: EffectPreview[];
}

/** What the counter shows of the open talk. Texts keep their placeholders; `vars` fills them. */
export interface ConversationView {
  customerId: CustomerId;
  customerName: string;
  arrival: ArrivalKind;
  arrivalLabel: string;
  sceneId: string;
  title: string;
  vars: Record<string, string>;
  /**
   * Also true when the talk has no current turn left.
   */
  done: boolean;
  impression: number;
  effectInsightLevel: number;
  pages: ConversationPage[];
  /**
   * Locked answers stay in, with their reason. Those with a deferred trade action are left out.
   */
  choices: ConversationChoice[];
  /** Once it lies on the table. */
  offer?: MaterialOffer;
  memory: CustomerMemory;
  recall: string;
  news: string;
  attitudeRemark: string;
}

const MAX_INSIGHT = 5;
const SWORD_IS_GONE = 'その剣は、もう相手の手元にない';

export const talkViewOperations = {
  /** Only reads: it may be asked as often as a screen is drawn. */
  getConversationView(this: GameSession): ConversationView | null {
    return this.buildConversationView();
  },

  // Null when no talk is open or its scene cannot be found.
  buildConversationView(this: GameSession): ConversationView | null {
    const talk = this.conversation.getSession();
    const scene = talk && this.conversation.getScene(talk.sceneId);
    if (!talk || !scene) return null;
    const { customerId } = talk;
    const turn = this.conversation.getCurrentTurn();
    // An opening that belongs to another visitor is ignored, and its three remarks become empty
    // strings.
    const opening = this.conversationOpening?.customerId === customerId ? this.conversationOpening : null;
    const arrival = this.getArrivalReason(customerId);
    // In `vars` the opening is spread last, so a placeholder fixed at the start beats its present
    // value.
    return {
      customerId,
      customerName: visitorName(this, customerId),
      arrival,
      arrivalLabel: this.getArrivalLabel(arrival),
      sceneId: scene.id,
      title: scene.titleKey,
      vars: { ...this.conversationVars(customerId), ...opening?.vars },
      done: talk.done || turn === undefined,
      impression: talk.impression,
      effectInsightLevel: Math.min(MAX_INSIGHT, this.craft.getEffectiveAppraisalEye()),
      pages: (turn?.pages ?? []).map(({ speakerKey, textKey, expression, se }) => ({
        speaker: speakerKey,
        text: textKey,
        expression,
        se,
      })),
      choices: (turn?.choices ?? [])
        .filter(({ effects }) => !isDeferredTradeAction(effects?.tradeAction))
        .map((choice) => viewChoice(this, customerId, scene.id, choice)),
      offer: this.conversation.getOpenOffer(),
      memory: this.conversation.memory(customerId),
      recall: opening?.recall ?? '',
      news: opening?.news ?? '',
      attitudeRemark: opening?.attitudeRemark ?? '',
    };
  },
};

function viewChoice(
  session: GameSession,
  customerId: CustomerId,
  sceneId: string,
  choice: SceneChoice,
): ConversationChoice {
  const { id, attitude, effects } = choice;
  // Both the id and the scene must fit; a `buy_back` answer elsewhere is treated like any other. A
  // buyback previews no effects and needs a standing buyback offer.
  const isBuyback = id === 'buy_back' && session.isSwordBuybackScene(sceneId);
  const lockReason = lockOf(session, customerId, choice, isBuyback);
  const preview = isBuyback ? [] : session.previewConversationChoiceEffects(customerId, effects, attitude);
  return {
    id,
    tradeAction: effects?.tradeAction,
    label: choice.labelKey,
    attitude,
    enabled: lockReason === '',
    lockReason,
    cost: priceOfAnswer(session, customerId, effects),
    effects: session.concealConversationChoiceEffects(preview, session.craft.getEffectiveAppraisalEye()),
  };
}

/** The first requirement that is not met; empty when the answer is open. */
function lockOf(
  session: GameSession,
  customerId: CustomerId,
  { require = {}, effects }: SceneChoice,
  isBuyback: boolean,
): string {
  // A missing requirement counts as 0. The order of the checks decides which reason is shown: an
  // answer that lacks both eye and trust names the eye.
  const { appraisalEye = 0, trust = 0 } = require;
  if (session.craft.getEffectiveAppraisalEye() < appraisalEye) return `鑑定眼 Lv.${appraisalEye} が要る`;
  if (session.getCustomerNature(customerId).trust < trust) return `信頼 ${trust} が要る`;
  // Trading in material needs no sword on the shelf; the other trade actions do.
  const isAboutWares = require.wares || (effects?.tradeAction && effects.tradeAction !== 'material');
  if (isAboutWares && waresFor(session, customerId).length === 0) return EMPTY_SHELF;
  const isRefundGone = effects?.refundSword && !session.getRefundOffer(customerId);
  if (isRefundGone || (isBuyback && !session.getBuybackOffer(customerId))) return SWORD_IS_GONE;
  // The larger of the two sums counts, not their total: a requirement of 200 and a price of 300
  // ask for 300, and exactly 300 in hand is enough.
  const gold = Math.max(require.gold ?? 0, priceOfAnswer(session, customerId, effects));
  return session.getGold() < gold ? `${formatInt(gold)}G が要る` : '';
}
