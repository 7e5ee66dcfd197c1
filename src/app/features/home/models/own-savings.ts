import type { BcaDetailRecord } from '@core/models/saving';
import type { SavingDetailModel, SavingOriginDetail, SavingsVm } from '@features/savings/public';

/** What the blocks of the home page show of the savings held by the keeper. */
export interface OwnSavings {
  saving: SavingsVm;
  bcaDetails: BcaDetailRecord;
  savingDetailCompany: SavingDetailModel | null;
  savingDetailRetired: SavingDetailModel | null;
  savingOriginDetail: SavingOriginDetail | null;
  hasInsuranceProducts: boolean;
}
