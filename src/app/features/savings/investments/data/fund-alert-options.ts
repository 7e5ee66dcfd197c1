import { computed, inject, Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FundAlertOptionVm, FundAlertsViewModel, FundFacade } from '@features/funds/public';

export type FundAlertMap = ReadonlyMap<number, FundAlertOptionVm>;

/** The funds on which an alert can be set. It follows the store, so that options that load late still show. */
export const injectFundAlertOptions = (): Signal<readonly FundAlertOptionVm[]> =>
  toSignal(inject(FundFacade).fundAlertOptions$, { requireSync: true });

/** The same options by fund id. */
export function injectFundAlertMap(): Signal<FundAlertMap> {
  const viewModel = inject(FundAlertsViewModel);
  const options = injectFundAlertOptions();
  return computed(() => viewModel.convertFundAlertOptionListToMap(options()));
}
