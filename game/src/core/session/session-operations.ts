import { combineOperations } from '../combine-operations.ts';
import { customerNatureOperations } from '../counter/customer-nature.ts';
import { customerPurseOperations } from '../counter/customer-purses.ts';
import { purchasePreviewOperations } from '../counter/purchase-preview.ts';
import { purchaseReadoutOperations } from '../counter/purchase-readout.ts';
import { swordExchangeOperations } from '../counter/sword-exchange.ts';
import { swordProvenanceOperations } from '../counter/sword-provenance.ts';
import { trustOperations } from '../counter/trust.ts';
import { accessorOperations } from './accessors.ts';
import { balanceOperations } from './balances.ts';
import { identityOperations } from './identities.ts';

/** Every operation that a running game offers, one line a topic. */
export const sessionOperations = combineOperations(
  accessorOperations,
  balanceOperations,
  identityOperations,
  customerNatureOperations,
  customerPurseOperations,
  swordProvenanceOperations,
  purchasePreviewOperations,
  purchaseReadoutOperations,
  trustOperations,
  swordExchangeOperations,
);
