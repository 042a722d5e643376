import type { ProgressReason } from '../../../core/rules/series-recorder.ts';

export const PROGRESS_EVENT_LABELS: Readonly<Record<ProgressReason, string>> = {
  start: '記録開始・状態確認',
  turn: '半月の暮らし',
  visit: '来店',
  receipt: '工房からの受取',
  payment: '工房への支払い',
  handover: '剣の引き渡し',
};

export const PROGRESS_METRIC_LABELS = {
  level: 'レベル',
  power: '総合力',
  fame: '名声',
  trust: '信頼度',
} as const;
