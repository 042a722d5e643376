import { combineOperations } from '../../combine-operations.ts';
import { coreOperations } from './core.ts';
import { partsOperations } from './parts.ts';

/** Every operation that the workshop offers, one line a topic. */
export const facadeOperations = combineOperations(coreOperations, partsOperations);
