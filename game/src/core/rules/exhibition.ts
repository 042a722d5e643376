import { CAST } from '../../content/people/cast.ts';
import type { ExhibitionMotive } from '../../content/people/person.ts';
import { DISPLAY_PLACES, type DisplayPlace, EXHIBITION_DESIRE_BALANCE } from './balance/lives.ts';
import type { CustomerId } from './ids.ts';
import { clamp } from './numbers.ts';

/** Slots beyond the room's places begin again at the first. */
export function displayPlaceForSlot(slot: number): Readonly<DisplayPlace> {
  return DISPLAY_PLACES[(slot - 1) % DISPLAY_PLACES.length] ?? DISPLAY_PLACES[0]!;
}

export function displayMountFor(slot: number, chosen: string | undefined): DisplayPlace['mount'] {
  return chosen === 'wall' || chosen === 'stand' ? chosen : displayPlaceForSlot(slot).mount;
}

const MOTIVES: ReadonlyMap<CustomerId, ExhibitionMotive> = new Map(
  CAST.map(({ id, passion }) => [id, passion]),
);

/** An heir takes over the customer's id, but not the passion. */
export function exhibitionMotiveFor(customerId: CustomerId, isHeir: boolean): ExhibitionMotive {
  return (isHeir ? undefined : MOTIVES.get(customerId)) ?? 'power';
}

/** 0 to 1, from a desire of 0 to 1. */
function passionOf(desire: number): number {
  const start = EXHIBITION_DESIRE_BALANCE.passionStart;
  return clamp((desire - start) / (1 - start), 0, 1);
}

/** The willingness to pay for a displayed sword that the buyer desires. */
export function desireBoostedWtp(wtp: number, purse: number, desire: number): number {
  const balance = EXHIBITION_DESIRE_BALANCE;
  if (desire < balance.desireThreshold) return wtp;
  const passion = passionOf(desire);
  const premium = wtp * (1 + balance.passionMaxPremium * passion);
  const surplus = Math.min(
    wtp * (1 + balance.surplusMaxPremium * passion),
    purse * balance.surplusBudgetFraction * passion,
  );
  return Math.max(wtp, Math.floor(Math.max(premium, surplus)));
}

/** What a visitor bids after the smith has declined the posted price; nothing when no higher bid is possible. */
export function exhibitionCounterofferPrice(
  postedPrice: number,
  wtp: number,
  purse: number,
  desire: number,
): number | undefined {
  const balance = EXHIBITION_DESIRE_BALANCE;
  if (!Number.isSafeInteger(postedPrice) || postedPrice < 1 || desire < balance.desireThreshold)
    return undefined;
  const bid = Math.min(
    Math.ceil(postedPrice * (1 + balance.counterofferMaxMarkup * passionOf(desire))),
    Math.floor(wtp * balance.counterofferWtpRatio),
    Math.floor(purse),
  );
  return Number.isSafeInteger(bid) && bid > postedPrice ? bid : undefined;
}
