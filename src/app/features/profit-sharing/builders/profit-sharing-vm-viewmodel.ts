/*
 * Copies allocations for display and spreads the list-wide seizure flag over each one; without
 * additional information, an item keeps whatever isSeizure it had.
 */
import type { ProfitSharings } from '@core/models/profit-sharing';
import type { ProfitSharingVM } from '../models/profit-sharing-vm';

export class ProfitSharingVmViewmodel {
  static buildProfitSharingVmList(response: Partial<ProfitSharings> | null | undefined): ProfitSharingVM[] {
    const information = response?.additionalInformation;
    return (response?.items ?? []).map((item) => ({
      ...item,
      ...(information && { isSeizure: !!information.isSeizure }),
    }));
  }
}
