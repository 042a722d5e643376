import type { CustomerId } from '../../rules/ids.ts';
import type { GameSession } from '../../session/game-session.ts';
import type { DeceitRecord } from '../conversation/conversation-system.ts';

/** The day's news of a customer who found out. */
export interface DeceitReveal {
  customerId: CustomerId;
  customerName: string;
  materialName: string;
  trueValue: number;
  paid: number;
  message: string;
}

export const deceitRevealOperations = {
  /** Some turns after the deal, any turn may be the one on which it comes out. The dead will never know. */
  tickDeceitReveals(this: GameSession): DeceitReveal[] {
    for (const deceit of this.conversation.getDeceits()) {
      if (this.hasPassedAway(deceit.customerId, deceit.customerName)) this.conversation.removeDeceit(deceit);
    }
    const { revealMinDays, revealChancePercent } = this.conversationBalance;
    const ripe = this.conversation.getDeceits().filter(({ day }) => this.getDay() - day >= revealMinDays);
    const revealed = ripe.filter(() => this.rng.nextInt(100) < revealChancePercent);
    return revealed.map((deceit) => reveal(this, deceit));
  },
};

function reveal(session: GameSession, deceit: DeceitRecord): DeceitReveal {
  const { customerId, customerName, materialName, trueValue, paid, free } = deceit;
  const { trustLossOnReveal, trustLossOnRevealFree, infamyOnReveal, affinityLossOnReveal } =
    session.conversationBalance;
  session.conversation.removeDeceit(deceit);
  const loss = free ? trustLossOnRevealFree : trustLossOnReveal;
  const nature = session.customerNatures.get(customerId);
  if (nature) nature.trust = Math.max(0, nature.trust - loss);
  session.craft.addInfamy(infamyOnReveal);
  session.conversation.setFlag(customerId, 'deceit_revealed');
  session.conversation.remember(customerId, {
    kind: 'exposed',
    day: session.getDay(),
    subject: materialName,
    amount: trueValue,
  });
  session.recordDeed('deceived', customerId, materialName);
  const adventurerId = session.craft.getAdventurerIDByCustomerID(customerId);
  if (adventurerId > 0) session.requests.adjustAffinity(adventurerId, -affinityLossOnReveal);
  const message = `${customerName}の耳に入った — 「${materialName}」の本当の値打ちを知られた（信頼 -${loss}・悪名 +${infamyOnReveal}）`;
  return { customerId, customerName, materialName, trueValue, paid, message };
}
