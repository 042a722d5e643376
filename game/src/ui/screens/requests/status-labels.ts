import type { CustomerWish } from '../../../core/counter/visit/visit-records.ts';
import type { RequestStatus } from '../../../core/world/errands/request-system.ts';

export const REQUEST_STATUS_LABELS: Readonly<Record<RequestStatus | CustomerWish['status'], string>> = {
  Open: '募集中',
  Invited: '来店中',
  Fulfilled: '成就',
  Disappointed: '失望',
  Expired: '期限切れ',
  CalledBack: '連絡済み',
  Declined: '辞退',
};
