/*
 * Sets up one tally and one set of obituaries for a shop and shares them among the witnesses that
 * it admits. The reader of deaths stands first in the list, before the two that ask the
 * obituaries. The tally is still empty when it is returned and fills during play, so read it
 * afterwards.
 */
import type { GameSession } from '../../../../game/src/core/session/game-session.ts';
import { admitWitnesses } from '../../watch/witness.ts';
import { watchArrivals } from './arrivals.ts';
import { Obituaries, readObituaries, watchEndsOfLife } from './ends-of-life.ts';
import { watchTalks } from './talks.ts';
import { FaultTally } from './tally.ts';
import { watchWhatIsTold } from './told.ts';
import { watchTrades } from './trades.ts';

/** Looks for people who do not stay who they are, from now on. */
export function watchPeople(shop: GameSession): FaultTally {
  const tally = new FaultTally();
  const obituaries = new Obituaries(shop);
  admitWitnesses(shop, [
    readObituaries(shop, obituaries),
    watchEndsOfLife(shop, tally, obituaries),
    watchArrivals(shop, tally),
    watchTalks(shop, tally),
    watchTrades(shop, tally),
    watchWhatIsTold(shop, tally, obituaries),
  ]);
  return tally;
}
