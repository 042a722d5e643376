/** What a player would notice about the people of a shop, and must never happen. */
export const PEOPLE_FAULTS = {
  deadCame: 'the dead came to the counter',
  spokeForDead: 'somebody spoke for the dead as if they lived',
  introducedAgain: 'a friend introduced themselves again',
  strangerAgain: 'an heir who had been here was a stranger again',
  oldNews: 'somebody was met for the first time again',
  somebodyElse: 'somebody turned out to be somebody else',
  silentCompanion: 'a companion who was announced came and said nothing of it',
  purposeForgotten: 'somebody came for one thing and talked about another',
  firstVisitLost: 'somebody who waited for a first visit never came again',
  promiseBroken: 'a wish lapsed though its owner had been called and never had a turn',
  offerUnheard: 'an owner wanted to settle what becomes of the sword, and nobody expected the visit',
  keptWaiting: 'somebody with urgent business was kept waiting for months',
  bareShelf: 'somebody spoke of swords on the shelf, or was promised one, and there was none',
  stillCarried: 'somebody gave a sword back and went on carrying it',
  absentSword: 'somebody spoke of a sword of this shop that they did not have',
  goalForDead: 'a goal asked something for the dead',
  oddName: 'somebody was named after a chain of parents',
  wrongKin: 'the heir of a named customer spoke of the wrong parent',
  falseReturn: 'the news told of a sword that came back and did not',
  byNumber: 'the news told of a sword by its number',
  deadLetter: 'a letter lay on the desk that could not be accepted any more',
  storyAfterDeath: 'a living person’s story went on after the death',
} as const;

/**
 * Taken from the keys of the table above, so a kind without a wording there does not compile.
 */
export type PeopleFault = keyof typeof PEOPLE_FAULTS;

export interface CountedFault {
  kind: PeopleFault;
  count: number;
  /** The first one, to look it up. */
  example: string;
}

/** Counts the faults of one shop by kind. */
export class FaultTally {
  /**
   * A Map keeps the order of insertion, so the kinds come out in the order in which each was first
   * noted.
   */
  private readonly found = new Map<PeopleFault, CountedFault>();

  /**
   * Only the first example of a kind is kept; later calls merely raise the count. Three notes of
   * 'oldNews' leave one entry with the count 3 and the example of the first call.
   */
  note(kind: PeopleFault, example: string): void {
    const known = this.found.get(kind);
    // Changes the stored object itself, so it need not be set again.
    if (known) known.count += 1;
    else this.found.set(kind, { kind, count: 1, example });
  }

  /**
   * The array is new but its entries are the live ones: a later note also raises the counts in a
   * list handed out before. Without faults it is empty.
   */
  list(): CountedFault[] {
    return [...this.found.values()];
  }
}
