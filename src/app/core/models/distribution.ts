import type { AdditionalProductId, AdviceStatus, AggregatorId } from './aggregation-values';
import type { Amount } from './common';

/** A service beside the savings plans, and how far the employee has come with it. */
export interface AdditionalProduct {
  id: AdditionalProductId;
  status: AdviceStatus;
}

/** A source of savings held elsewhere. */
export interface AggregatorEntry {
  id: AggregatorId;
  enrolled: boolean;
  enrollmentUrl?: string;
  modificationUrl?: string;
}

export interface AggregatedAccount {
  id: string;
  amount?: Amount;
  products?: { label: string }[];
  accountManagerCompany?: { label: string };
  company?: { label: string };
  lastUpdate?: string;
}

export interface AccountAlertItem {
  /** Of the account. */
  id: string;
  type: string;
  level: 'VALID' | 'INFO' | 'WARNING' | 'ERROR';
  lastUpdate?: string;
  url?: string;
  accountManagerCompany?: { label: string };
}

export interface AccountManagerRecord {
  type: 'EMPLOYEE_SAVING' | 'COLLECTIVE_INSURANCE' | 'CUSTODIAN' | 'OTHER';
  company?: { id: string; label: string };
  url?: string;
}

/** An offer to talk to an adviser of a partner. */
export interface AppointmentSchedulingRecord {
  partnerUrl: string;
  price?: Amount;
  /** Absent without a discount. */
  discountPrice?: Amount;
}
