import { createContext, useContext } from 'react';
import type { CustomerId, MaterialId } from '../../core/rules/ids.ts';
import type { ScreenId } from '../../guide/screen-catalogue.ts';

/** What the opened screen is to show first. */
export interface NavigationFocus {
  tab?: string;
  customerId?: CustomerId;
  materialId?: MaterialId;
  faction?: string;
  caseId?: string;
  topic?: string;
  recordId?: number;
}

export type Navigate = (destination: ScreenId, focus?: NavigationFocus) => void;

/** Filled by the workshop for everything inside it. */
export const NavigationContext = createContext<Navigate | null>(null);

/** Nothing outside the workshop: links to other screens are then not shown. */
export const useNavigation = (): Navigate | null => useContext(NavigationContext);
