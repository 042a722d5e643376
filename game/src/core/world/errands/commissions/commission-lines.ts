import type { AdventurerId, CustomerId } from '../../../rules/ids.ts';

/* What a runner says on taking an errand and on bringing a find. */

function fillCommissionLine(line: string, materialName: string, quantity: number): string {
  return line.replaceAll('{material}', materialName).replaceAll('{qty}', String(quantity));
}

export function commissionAcceptLine(_customerId: CustomerId, _adventurerId: AdventurerId): string {
  return '「分かった。見慣れない素材があれば持ってくる」';
}

/** The find is new to the shop. */
export function discoveryDeliveryLine(
  _customerId: CustomerId,
  _adventurerId: AdventurerId,
  materialName: string,
  quantity: number,
): string {
  const line = '「見慣れない素材を見つけた。{material}を{qty}つ持ってきた」';
  return fillCommissionLine(line, materialName, quantity);
}

/** The runner comes back with something that the shop knows already. */
export function plainDeliveryLine(
  _customerId: CustomerId,
  _adventurerId: AdventurerId,
  materialName: string,
  quantity: number,
): string {
  const line = '「珍しいものはなかった。{material}を{qty}つ持ってきた」';
  return fillCommissionLine(line, materialName, quantity);
}
