import type { SpeechRegister } from '../../../content/conversation/scene.ts';
import type { CustomerId } from '../ids.ts';

const SPEAKERS: Readonly<Record<SpeechRegister, readonly CustomerId[]>> = {
  rough: [1001, 1005, 1007, 1008, 1010, 1011, 1016, 1017],
  polite: [1002, 1004, 1013, 1015, 1018, 1021, 1022, 1023, 1024],
  noble: [1003, 1006, 1009, 1012, 1014, 1019, 1020],
};

export const CUSTOMER_VOICES: ReadonlyMap<CustomerId, SpeechRegister> = new Map(
  (Object.keys(SPEAKERS) as SpeechRegister[]).flatMap((voice) => SPEAKERS[voice].map((id) => [id, voice])),
);

/** How a unique customer speaks; everybody else has no register of their own. */
export function customerVoice(customerId: CustomerId): SpeechRegister | undefined {
  return CUSTOMER_VOICES.get(customerId);
}
