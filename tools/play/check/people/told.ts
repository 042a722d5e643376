/*
 * Compares what the game tells the player with the state behind it. Each morning it goes through
 * the sword events, the letters on offer and the pending story scenes, and each evening through
 * the unfinished goals. Whatever does not fit goes into the shared tally, and the obituaries,
 * which another witness fills, decide who counts as dead.
 */
import type { GameSession } from '../../../../game/src/core/session/game-session.ts';
import type { Witness } from '../../watch/witness.ts';
import type { Obituaries } from './ends-of-life.ts';
import type { FaultTally } from './tally.ts';

const YURI = 1024;
const PATIENCE = 3;

/** News, goals, letters and the story. */
export function watchWhatIsTold(shop: GameSession, tally: FaultTally, obituaries: Obituaries): Witness {
  // Mornings on which a letter was found without an active wish, by the number of its case. The
  // count is not reset in between, so they need not follow each other.
  const hopeless = new Map<number, number>();
  return {
    morning({ observationEvents }) {
      const today = `turn ${shop.getDay()}`;
      for (const { Type, SwordID, Message } of observationEvents) {
        const sword = shop.craft.craftingSystem.getSword(SwordID);
        // The last owner record decides; a sword without any gives undefined and can still count
        // as here.
        const owner = shop.craft.observationSystem.getOwnersOfSword(SwordID).at(-1)?.Status;
        const isHere = sword?.Status === 'InStock' && owner !== 'Active' && owner !== 'Hero';
        if (Type === 'SwordReturned' && !isHere) tally.note('falseReturn', `${today}: ${Message}`);
        if (/ID[:：]/.test(Message)) tally.note('byNumber', `${today}: ${Message}`);
      }
      for (const { id, stage, kind, wishIds = [] } of shop.getContinuingCases()) {
        // A case without wishes counts as not open, since some is false for an empty list.
        const isOpen = wishIds.some((wishId) =>
          shop.getActiveCustomerWishes().some((wish) => wish.wishId === wishId),
        );
        if (stage !== 'offered' || kind !== 'competition' || isOpen) continue;
        const turns = (hopeless.get(id) ?? 0) + 1;
        hopeless.set(id, turns);
        // Equal, not at least: a letter is noted on its third such morning and not again on the
        // fourth.
        if (turns === PATIENCE) tally.note('deadLetter', `${today}: letter ${id}`);
      }
      lookAtStory(shop, tally, obituaries);
    },
    evening() {
      for (const { id, label, hint, done } of shop.getCurrentObjectives()) {
        // 'person_12' gives 12; any other form gives 0, which the next condition drops.
        const customerId = id === 'yuri' ? YURI : Number(/^person_(\d+)$/.exec(id)?.[1] ?? 0);
        if (!done && customerId > 0 && obituaries.has(customerId)) {
          tally.note('goalForDead', `turn ${shop.getDay()}: ${label}, ${hint}`);
        }
      }
    },
  };
}

function lookAtStory(shop: GameSession, tally: FaultTally, obituaries: Obituaries): void {
  // Obituaries are kept by number and name together, so both names have to be tried.
  if (!obituaries.has(YURI, 'ユーリ') && !obituaries.has(YURI, '依頼人ユーリ')) return;
  for (const { id, trigger } of shop.getPendingStoryScenes()) {
    // Scenes whose first page requires 'yuriIsGone' are meant for the time after the death and may
    // stay pending.
    const isMemory = shop.getStoryScene(id)?.pages[0]?.onlyIf === 'yuriIsGone';
    if (trigger.kind === 'arc' && trigger.customerId === YURI && !isMemory) {
      tally.note('storyAfterDeath', `turn ${shop.getDay()}: ${id}`);
    }
  }
}
