import type { RedeemableSavingData } from '../models/redeemable-savings';
import type { RedemptionState } from '../models/redemption-state';
import { filterRedeemableSavingDataWithoutVoluntaryPayments } from '../rules/savings-tree';

/** The tree that the demand draws on. Entries on excluded payments stay in the state, but count for nothing. */
export const askedSavingDataOf = ({
  redeemableSavingData: data,
  excludeDeductibleVoluntaryPayments: isExcluded,
}: Pick<RedemptionState, 'redeemableSavingData' | 'excludeDeductibleVoluntaryPayments'>):
  RedeemableSavingData | undefined =>
  data && isExcluded ? filterRedeemableSavingDataWithoutVoluntaryPayments(data) : data;
