import type { SpeechRegister } from '../../../content/conversation/scene.ts';
import { DEED_QUOTES_BY_CUSTOMER, DEED_QUOTES_BY_VOICE } from '../../../content/deeds/deed-lines.ts';
import { GROUND_FOES, type GroundFoe } from '../../../content/deeds/foes.ts';
import type { DeedLines } from '../../../content/people/customer-words.ts';
import type { CustomerId } from '../../rules/ids.ts';

const FOES_BY_ID: ReadonlyMap<string, GroundFoe> = new Map(
  [...GROUND_FOES.values()].flat().map((foe) => [foe.id, foe]),
);

/** People speak of their deeds in three tones only. */
export function normalizeDeedTone(tone: string): keyof DeedLines['quotes'] {
  if (tone === 'valiant' || tone === 'hero') return 'valiant';
  return tone === 'reckless' || tone === 'dire' ? 'reckless' : 'steady';
}

/** The customer's own lines, else those of the speech register, which are fewer. */
export function deedQuotesFor(
  customerId: CustomerId,
  voice?: SpeechRegister,
): Partial<DeedLines> | undefined {
  return DEED_QUOTES_BY_CUSTOMER.get(customerId) ?? (voice && DEED_QUOTES_BY_VOICE[voice]);
}

export function foeById(foeId: string): GroundFoe | undefined {
  return FOES_BY_ID.get(foeId);
}

export function foesOfGround(groundId: string): readonly GroundFoe[] {
  return GROUND_FOES.get(groundId) ?? [];
}
