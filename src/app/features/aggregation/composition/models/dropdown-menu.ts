/*
 * Describes the menu of a company's holdings and the positions a menu can take, each as a constant
 * with a type of the same name.
 */
import type { Trace } from '@core/analytics/trace';
import type { AccountManagerRecord } from '@core/models/distribution';
import type { ValueOf } from '@core/models/value-set';
import type { NavigationLink } from '@design-system/links/navigation-link';

/** The menu of a company's holdings. */
export interface DropdownMenuOptions {
  accountManager?: AccountManagerRecord;
  links: NavigationLink[];
  trace: Trace;
}

/**
 * Without as const the values would widen to string, and the type below with them.
 */
export const MenuPositionX = { BEFORE: 'before', AFTER: 'after' } as const;
export type MenuPositionX = ValueOf<typeof MenuPositionX>;

export const MenuPositionY = { ABOVE: 'above', BELOW: 'below' } as const;
export type MenuPositionY = ValueOf<typeof MenuPositionY>;
