import type { ConversationView } from '../../../../game/src/core/counter/conversation/talk-view.ts';
import { activeOwnerRecords } from '../../../../game/src/core/counter/customers/active-owners.ts';
import type { CustomerId, SwordId } from '../../../../game/src/core/rules/ids.ts';
import type { GameSession } from '../../../../game/src/core/session/game-session.ts';
import type { Witness } from '../../watch/witness.ts';
import type { FaultTally } from './tally.ts';

/** Said only of swords that can be seen, or handed over. Whoever asks to see one does not know yet. */
const SWORDS_AT_HAND =
  /棚の剣(?!を見ても)|値札を|剣を見せる|売ろう|売る(?:$|」)|一振りを選ぶ|剣を出す|と一本出す|原価で譲る/;
const GIVEN_BACK = /を返した|で買い戻した/;

/** What is said of a trade, and whether it comes about. */
export function watchTrades(shop: GameSession, tally: FaultTally): Witness {
  let visitor: { id: CustomerId; held: SwordId[] } | null = null;
  const carried = (id: CustomerId) => activeOwnerRecords(shop, id).map(({ SwordID }) => SwordID);
  const note = (id: CustomerId) => `turn ${shop.getDay()}: ${shop.customer.getCustomerName(id)} (${id})`;

  return {
    talk(view) {
      visitor = { id: view.customerId, held: carried(view.customerId) };
      const words = swordsSpokenOf(shop, view);
      if (words) tally.note('bareShelf', `${note(view.customerId)} in ${view.sceneId}: ${words}`);
    },
    answer(_label, { notes }) {
      if (!visitor) return;
      const { id, held } = visitor;
      const isGivenBack = notes.some((text) => GIVEN_BACK.test(text));
      // Another one may have been waiting at home.
      const now = carried(id);
      if (isGivenBack && held.every((swordId) => now.includes(swordId))) tally.note('stillCarried', note(id));
    },
  };
}

/** In front of an empty shelf; undefined when there is nothing wrong with it. */
function swordsSpokenOf(shop: GameSession, { customerId, pages, choices }: ConversationView) {
  if (shop.getSaleableItemsFor(customerId).length > 0) return undefined;
  const open = choices.filter(({ enabled }) => enabled).map(({ label }) => label);
  return [...pages.map(({ text }) => text), ...open].find((text) => SWORDS_AT_HAND.test(text));
}
