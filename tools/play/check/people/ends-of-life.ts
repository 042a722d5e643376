import type { CustomerId } from '../../../../game/src/core/rules/ids.ts';
import type { GameSession } from '../../../../game/src/core/session/game-session.ts';
import type { Witness } from '../../watch/witness.ts';
import type { FaultTally } from './tally.ts';

/** Of whom the news have told that they died, under the name that they had. */
export class Obituaries {
  private readonly people = new Set<string>();
  private readonly shop: GameSession;

  constructor(shop: GameSession) {
    this.shop = shop;
  }

  enter(customerId: CustomerId, name: string): void {
    const adventurerId = this.shop.resolveAdventurerId(customerId);
    for (const id of [customerId, ...this.shop.personMemoryIds(adventurerId)])
      this.people.add(`${id}:${name}`);
  }

  /** A successor under the same number is somebody else. */
  has(customerId: CustomerId, name = this.shop.customer.getCustomerName(customerId)): boolean {
    return this.people.has(`${customerId}:${name}`);
  }
}

/** Reads the news of deaths. Enter it before those who ask the obituaries. */
export function readObituaries(shop: GameSession, obituaries: Obituaries): Witness {
  return {
    morning({ reincarnations }) {
      for (const { customerId, outcome } of shop.shopStory.newsOfDay(shop.getDay())) {
        const isEnd = outcome?.type === 'Dead' || outcome?.type === 'Berserk';
        if (isEnd && customerId) obituaries.enter(customerId, outcome.ownerName);
      }
      for (const { adventurerId, predecessorName } of reincarnations) {
        for (const id of shop.personMemoryIds(adventurerId)) obituaries.enter(id, predecessorName);
      }
    },
  };
}

/** Says, in several wordings, only that somebody was served well, which stays true. */
const PRAISE = 'faction_talk_good';

export function watchEndsOfLife(shop: GameSession, tally: FaultTally, obituaries: Obituaries): Witness {
  const when = (id: CustomerId) => `turn ${shop.getDay()}: ${shop.customer.getCustomerName(id)} (${id})`;
  return {
    arrival(customerId) {
      if (obituaries.has(customerId)) tally.note('deadCame', when(customerId));
    },
    talk({ customerId, sceneId }) {
      const scene = shop.conversation.getScene(sceneId);
      const { deed } = shop.conversationOpening ?? {};
      const asksForThem =
        JSON.stringify(scene?.turns ?? []).includes('{about}') && !sceneId.startsWith(PRAISE);
      if (deed && asksForThem && obituaries.has(deed.aboutCustomerId, deed.aboutCustomerName)) {
        tally.note('spokeForDead', `${when(customerId)} for ${deed.aboutCustomerName} in ${sceneId}`);
      }
    },
  };
}
