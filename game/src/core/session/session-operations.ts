import { combineOperations } from '../combine-operations.ts';
import { accessorOperations } from './accessors.ts';
import { balanceOperations } from './balances.ts';
import { identityOperations } from './identities.ts';

/** Every operation that a running game offers, one line a topic. */
export const sessionOperations = combineOperations(accessorOperations, balanceOperations, identityOperations);
