import { ValueOf, valueSet } from '../models/value-set';

/** The entries of the tab bar and of the side menu, as routes name them. */
export const MenuId = valueSet(
  'SAVING',
  'FUNDS',
  'OPERATIONS',
  'INFO',
  'DOCUMENTS',
  'PROFILE',
  'RETIREMENT',
  'SETTINGS',
  'HELP',
);
export type MenuId = ValueOf<typeof MenuId>;
