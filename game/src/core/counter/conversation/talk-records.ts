import type { ReputationDeed } from '../../lives/hearsay/reputation-system.ts';
import type { CustomerId } from '../../rules/ids.ts';

/** What was worked out when the talk began, so that it stays the same until the talk ends. */
export interface ConversationOpening {
  customerId: CustomerId;
  /** Key of the note on how the visitor has changed; empty for none. So with the next two. */
  news: string;
  attitudeRemark: string;
  recall: string;
  /** Placeholders of the recall line. */
  vars: Record<string, string>;
  /** What the visitor has heard of the shop's doings. */
  deed: ReputationDeed | null;
  /** Stands in for the material that the visitor has not named yet. */
  fallbackHeard?: string;
}

/** The material that the visitor named in this talk. */
export interface ConversationHeard {
  customerId: CustomerId;
  materialName: string;
}
