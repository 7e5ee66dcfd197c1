/*
 * Passes each request for a fund's details from the bus to the sheet opener, which receives the
 * fund and its siblings as one list.
 */
import { inject, Injectable } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { EventBus } from '@core/events/event-bus';
import { FundSheetOpener } from '@features/funds/public-ui/fund-sheet-opener';

/** Opens the sheet of a fund for whichever page asks by event. */
@Injectable({ providedIn: 'root' })
export class FundDetailService {
  constructor() {
    const sheet = inject(FundSheetOpener);
    // The requested id always leads the list, and missing siblings count as none.
    inject(EventBus)
      .of('OPEN_FUND_DETAIL')
      .pipe(takeUntilDestroyed())
      .subscribe(({ id, siblingIds = [], origin, label, productLabel }) =>
        sheet.open(label, { fundId: id, fundIds: [id, ...siblingIds], fundOrigin: origin, productLabel }),
      );
  }
}
