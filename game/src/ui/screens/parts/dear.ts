/** Of all that the shop owns. */
const DEAR_SHARE = 0.5;

/** Nobody spends so much by pressing once too often: it is asked about. */
export const isDear = (cost: number, gold: number): boolean => cost > gold * DEAR_SHARE;
