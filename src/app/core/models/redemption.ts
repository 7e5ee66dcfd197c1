import type { ItemsList } from './common';
import type { RedemptionInputMode } from './redemption-values';

/** What the employee may take out; the fields of its items are the redemption's. */
export interface RedeemableSavings extends ItemsList<{ id: string }> {
  additionalInformation?: {
    inputModesAvailable?: RedemptionInputMode[];
    socialSecurityNumberRequired?: boolean;
    retirementLegalAge?: number;
    date?: string;
  };
}

/** Reasons to release locked savings, by kind. */
export interface EarlyReleaseFamily {
  label: string;
  featureCode?: string;
}

export interface RedemptionDemand {
  id: string;
}

export interface RedemptionTimeline extends ItemsList<object> {
  additionalInformation?: { numberOfPayments?: number; paymentMethod?: string };
}

export interface RedemptionTimelineSimulation {
  events: object[];
  numberOfPayments?: number;
  paymentMethod?: string;
}
