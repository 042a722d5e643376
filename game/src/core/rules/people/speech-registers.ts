import type { SpeechRegister } from '../../../content/conversation/scene.ts';
import { CAST } from '../../../content/people/cast.ts';
import type { CustomerId } from '../ids.ts';

export const CUSTOMER_VOICES: ReadonlyMap<CustomerId, SpeechRegister> = new Map(
  CAST.map(({ id, voice }) => [id, voice]),
);

/** How a unique customer speaks; everybody else has no register of their own. */
export function customerVoice(customerId: CustomerId): SpeechRegister | undefined {
  return CUSTOMER_VOICES.get(customerId);
}
