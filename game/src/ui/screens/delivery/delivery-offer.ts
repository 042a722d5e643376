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
    return `先代の${MagicStoneGiverName}から預かっていた魔石だ。あんたに渡してくれと言っていた。`;
  }
  return MagicStoneSource === 'discovery'
    ? '探索の帰りに見つけた。あんたの鍛冶なら、この魔力を活かせるだろう。'
    : `あんたの「${MagicStoneSwordName}」のおかげで、奥まで行けた。これはその礼だ。`;
}
