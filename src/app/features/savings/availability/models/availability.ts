import type { Dayjs } from 'dayjs';
import type { ValueOf } from '@core/models/value-set';

export const AvailabilityType = { FUND: 0, PRODUCT: 1 } as const;
export type AvailabilityType = ValueOf<typeof AvailabilityType>;

export const AvailabilityUnit = { EUROS: 0, PARTS: 1 } as const;
export type AvailabilityUnit = ValueOf<typeof AvailabilityUnit>;

/** In euros. */
export interface AvailabilityAmounts {
  availableSavingAmount?: number;
  lockedInSavingAmount?: number;
  lockedCompanyAmount?: number;
  lockedRetiredAmount?: number;
  validityDate?: string;
}

/** The next date at which savings become available. */
export interface NextAvailability {
  amount?: number;
  date?: Dayjs;
  showNext: boolean;
}

export const createNextAvailability = (amount?: number, date?: Dayjs): NextAvailability => ({
  amount,
  date,
  showNext: (amount ?? 0) > 0,
});

/** Stands for the date of the savings that are locked until retirement, in events and addresses. */
export const RETIREMENT = 'retirement';

/** The available or the locked savings, by date. The detail of a single date has its groups only. */
export interface AvailabilityDetail {
  /** This and the next are translation keys. */
  title?: string;
  subtitle?: string;
  validityDate?: string;
  available?: boolean;
  availabilityCount?: number;
  availabilitiesByDate: AvailabilityDateGroup[];
}

export interface AvailabilityDateGroup {
  /** "YYYY-MM-DD"; absent for the savings that are available at retirement. */
  date?: string;
  savingAmount: number;
  availabilitiesByFunds: AvailabilityLine[];
  availabilitiesByProduct: AvailabilityLine[];
  selectedAvailabilities: AvailabilityLine[];
}

/** One fund or one product of a date group. */
export interface AvailabilityLine {
  fundLabels: string[];
  productLabels: string[];
  savingAmount?: number;
  savingUnits?: number;
  /** The product code. */
  product?: string;
}

/** The line owns its label lists: the fund form and the product form of one source gather different labels. */
export const createAvailabilityLine = (source: Partial<AvailabilityLine> = {}): AvailabilityLine => ({
  fundLabels: [...(source.fundLabels ?? [])],
  productLabels: [...(source.productLabels ?? [])],
  savingAmount: source.savingAmount,
  savingUnits: source.savingUnits,
  product: source.product,
});

export interface AvailabilityState {
  availability?: AvailabilityAmounts;
  availabilityNext?: NextAvailability;
  availableAssetsDetail?: AvailabilityDetail;
  blockedAssetsDetail?: AvailabilityDetail;
}
