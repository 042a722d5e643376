import {
  ADVENTURER_COMMISSION_LINES,
  type CommissionLines,
  PLAIN_COMMISSION_LINES,
} from '../../../../content/conversation/commission-lines.ts';
import { UNIQUE_CUSTOMER_LINES } from '../../../../content/conversation/line-sheets.ts';
import type { AdventurerId, CustomerId } from '../../../rules/ids.ts';

/** A runner, under the number by which the shop knows their voice. */
interface Speaker {
  adventurerId: AdventurerId;
  customerId: CustomerId;
}

function linesOf({ adventurerId, customerId }: Speaker): Readonly<CommissionLines> {
  const sheet = UNIQUE_CUSTOMER_LINES.get(customerId);
  if (sheet) {
    const [find] = sheet.material;
    return { accept: sheet.commission[1], delivery: find, nothingNew: find };
  }
  return ADVENTURER_COMMISSION_LINES.get(adventurerId) ?? PLAIN_COMMISSION_LINES;
}

export function fillCommissionLine(line: string, materialName: string, quantity: number): string {
  return line.replaceAll('{material}', materialName).replaceAll('{qty}', String(quantity));
}

export function commissionAcceptLine(speaker: Speaker): string {
  return linesOf(speaker).accept;
}

/** The find is new to the shop. */
export function discoveryDeliveryLine(speaker: Speaker, materialName: string, quantity: number): string {
  return fillCommissionLine(linesOf(speaker).delivery, materialName, quantity);
}

/** The runner comes back with something that the shop knows already. */
export function plainDeliveryLine(speaker: Speaker, materialName: string, quantity: number): string {
  return fillCommissionLine(linesOf(speaker).nothingNew, materialName, quantity);
}
