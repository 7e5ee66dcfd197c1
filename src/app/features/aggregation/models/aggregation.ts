import type { ValueOf } from '@core/models/value-set';

/** The numbers are the order of the groups. */
export const AccountManagerType = {
  EMPLOYEE_SAVING: 0,
  COLLECTIVE_INSURANCE: 1,
  CUSTODIAN: 2,
  OTHER: 3,
} as const;
export type AccountManagerType = ValueOf<typeof AccountManagerType>;

export interface AccountManagerGroup {
  /** Absent for a type that the app does not know. */
  type?: AccountManagerType;
  typeLabel: string;
  /** The names of the companies. */
  accountManagers: string[];
}

export interface AggregationPartner {
  needsEnrollment: boolean;
  /** Absent when the provider is not among the employee's sources. */
  url?: string;
}

/** Savings that the employee holds elsewhere and shows here. */
export interface ExternalAccount {
  id: string;
  totalValue: number;
  products: string[];
  accountManagerCompanyLabel?: string;
  companyLabel?: string;
  lastUpdate?: string;
}

export const AggregatedAccountAlertType = {
  SERVICE_UNAVAILABLE: 0,
  WRONG_PASSWORD: 1,
  SCA_REQUIRED: 2,
  ACTION_REQUIRED: 3,
  ONGOING_SYNCHRONISATION: 4,
  UNEXPECTED_ERROR: 5,
} as const;
export type AggregatedAccountAlertType = ValueOf<typeof AggregatedAccountAlertType>;

export interface AccountAlert {
  /** Of the account; empty when it is about all of them. */
  id: string;
  type?: AggregatedAccountAlertType;
  lastUpdate?: string;
  level: 'warning' | 'success';
  label: string;
  action?: { label: string; url: string };
}
