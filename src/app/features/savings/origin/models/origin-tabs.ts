export const baseOriginKey = 'component.saving-origin-detail.origin';

/** The translation key of an origin as a title, where employee savings have a longer name. */
export const originTitle = (origin: string): string =>
  `${baseOriginKey}.${origin === 'EMPLOYEE_SAVINGS' ? 'EMPLOYEE_SAVINGS_L' : origin}`;

/** In the order of the tabs. Their colours are fixed, and not those of the ring. */
export const ORIGIN_TABS = [
  { origin: 'EMPLOYEE_SAVINGS', color: '#06A3BF' },
  { origin: 'COMPULSORY_CONTRIBUTIONS', color: '#0EBA24' },
  { origin: 'VOLUNTARY_INVESTMENT', color: '#FF6F40' },
] as const;

/** The origin in view and its share of all savings. */
export interface SavingOriginChange {
  /** Not rounded. */
  percent: number;
  color: string;
}
