import type { CommissionDelivery } from '../../../core/world/errands/commission-book.ts';

/** How far one press moves the offered amount. */
export const offerStep = (agreedReward: number): number => Math.max(1, Math.round(agreedReward / 10));

/** Less than was promised or asked: the other side may say no. */
export function isUnderOffer(
  { AgreedReward, Gift, Discovery }: Pick<CommissionDelivery, 'AgreedReward' | 'Gift' | 'Discovery'>,
  amount: number,
): boolean {
  return amount < AgreedReward || (!Gift && !Discovery && amount === 0);
}

/** What comes with a magic stone that nobody asked for. */
export function magicStoneWords({
  AdventurerName,
  MagicStoneGiverName,
  MagicStoneSource,
  MagicStoneSwordName = '',
}: CommissionDelivery): string {
  if (MagicStoneGiverName && MagicStoneGiverName !== AdventurerName) {
    return `先代の${MagicStoneGiverName}から預かった魔石。この工房へ、と言われている。`;
  }
  return MagicStoneSource === 'discovery'
    ? '探索の帰りに見つけた魔石。この炉なら、魔力も活きるはず。'
    : `「${MagicStoneSwordName}」のおかげで、奥まで行けた。これは、その礼に。`;
}
