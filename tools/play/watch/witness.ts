import type { StoryScene } from '../../../game/src/content/story/scene.ts';
import type { ChoiceResult } from '../../../game/src/core/counter/conversation/talk.ts';
import type { ConversationView } from '../../../game/src/core/counter/conversation/talk-view.ts';
import type { CustomerId } from '../../../game/src/core/rules/ids.ts';
import type { DayStartReport } from '../../../game/src/core/session/day/day-start-report.ts';
import type { GameSession } from '../../../game/src/core/session/game-session.ts';

/** Somebody who stands in the shop and sees what a player sees, whoever keeps it. */
export interface Witness {
  /** The shop is about to open. */
  dawn?(): void;
  morning?(report: DayStartReport): void;
  arrival?(customerId: CustomerId): void;
  talk?(view: ConversationView): void;
  answer?(label: string, result: ChoiceResult): void;
  /** What came of an offer, of a sale or of the whole talk. */
  outcome?(said: unknown): void;
  evening?(): void;
  /** A chapter is read, after closing. */
  story?(scene: StoryScene): void;
}

const WITH_OUTCOME = ['resolveMaterialOffer', 'endConversation', 'sellSwordToCustomerEx'] as const;

/** From now on the witnesses are told of all that happens in the shop, also while time is skipped. */
export function admitWitnesses(shop: GameSession, witnesses: readonly Witness[]): void {
  const { beginDay, endDay, registerCustomerArrival, beginConversation, chooseConversation } = shop;
  const { markStorySceneSeen } = shop;
  const tell = (event: (witness: Witness) => void) => witnesses.forEach(event);
  const witnessed: Pick<
    GameSession,
    | 'beginDay'
    | 'endDay'
    | 'registerCustomerArrival'
    | 'beginConversation'
    | 'chooseConversation'
    | 'markStorySceneSeen'
  > = {
    beginDay() {
      if (shop.isDayOpen()) shop.endDay();
      tell((witness) => witness.dawn?.());
      const report = beginDay.call(shop);
      tell((witness) => witness.morning?.(report));
      return report;
    },
    endDay() {
      const wasOpen = shop.isDayOpen();
      const summary = endDay.call(shop);
      if (wasOpen) tell((witness) => witness.evening?.());
      return summary;
    },
    registerCustomerArrival(customerId, options) {
      const visitor = registerCustomerArrival.call(shop, customerId, options);
      if (visitor > 0) tell((witness) => witness.arrival?.(visitor));
      return visitor;
    },
    beginConversation(customerId) {
      const isNew = shop.conversation.getSession()?.customerId !== customerId;
      const view = beginConversation.call(shop, customerId);
      if (view && isNew) tell((witness) => witness.talk?.(view));
      return view;
    },
    chooseConversation(choiceId) {
      const label = shop.getConversationView()?.choices.find(({ id }) => id === choiceId)?.label ?? choiceId;
      const result = chooseConversation.call(shop, choiceId);
      tell((witness) => witness.answer?.(label, result));
      return result;
    },
    markStorySceneSeen(id) {
      const scene = shop.getStoryScene(id);
      if (scene && !shop.isStorySceneSeen(id)) tell((witness) => witness.story?.(scene));
      markStorySceneSeen.call(shop, id);
    },
  };
  Object.assign(shop, witnessed);
  for (const name of WITH_OUTCOME) {
    const operation = shop[name] as (...args: unknown[]) => unknown;
    const heard = (...args: unknown[]) => {
      const said = operation.apply(shop, args);
      tell((witness) => witness.outcome?.(said));
      return said;
    };
    Object.assign(shop, { [name]: heard });
  }
}
