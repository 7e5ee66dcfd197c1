import { inject, type WritableSignal } from '@angular/core';
import { type Observable, tap } from 'rxjs';
import { PageStack } from '@core/navigation/page-stack';
import { InvestmentsRoute } from '@core/navigation/routes/investments-route';
import { createWrite, type Write } from '@core/page/create-write';
import type { RecurringInvestmentVm } from '../../models/recurring-investment';

/** What an overlay confirms: it stays open until the answer has come, and a success leads back to the list. */
export function createDemandWrite(
  shown: WritableSignal<RecurringInvestmentVm | null>,
  send: (demand: RecurringInvestmentVm) => Observable<void>,
): Write<[RecurringInvestmentVm]> {
  const pages = inject(PageStack);
  const close = (): void => shown.set(null);
  return createWrite(
    (demand) => send(demand).pipe(tap({ next: close, error: close })),
    () => pages.backTo(InvestmentsRoute.RECURRING_FULL),
  );
}
