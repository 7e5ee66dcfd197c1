import type { RetirementDemand as RetirementDemandRecord } from '@core/models/retirement';
import { RetirementDemandStatus } from '@core/models/retirement-values';

/** A declaration of retirement that the employee has sent. */
export interface RetirementDemand extends Omit<RetirementDemandRecord, 'status'> {
  /** Absent for a status that the app doesn't know. */
  status?: RetirementDemandStatus;
}

export const toRetirementDemand = (record: RetirementDemandRecord): RetirementDemand => ({
  ...record,
  status: Object.values(RetirementDemandStatus).find((status) => status === record.status),
});

export const findDemandUnderReview = (
  demands: readonly RetirementDemand[] | null | undefined,
): RetirementDemand | undefined =>
  demands?.find(({ status }) => status === RetirementDemandStatus.UNDER_REVIEW);
