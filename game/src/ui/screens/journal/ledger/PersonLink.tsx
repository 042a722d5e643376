import type { ReactElement } from 'react';
import type { CustomerId } from '../../../../core/rules/ids.ts';
import { useNavigation } from '../../../window/navigation-context.ts';

/** Leads to the person and their swords in the roster. */
export function PersonLink({ customerId }: { customerId: CustomerId }): ReactElement | null {
  const navigate = useNavigation();
  return (
    navigate && (
      <button type="button" className="link" onClick={() => navigate('roster', { customerId })}>
        この人と剣を見る
        {' →'}
      </button>
    )
  );
}
