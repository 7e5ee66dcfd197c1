import { inject, Injectable } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { MediaProvider } from '@core/context/media-provider';
import type { FundDetailData } from '@core/events/api-events';
import { EventBus } from '@core/events/event-bus';
import type { DialogData } from '@design-system/dialogs/dialog-data';
import { DialogHelper } from '@design-system/dialogs/dialog-helper';
import { ComingPage } from '@widgets/coming/coming-page';

/** Opens the sheet of a fund for whichever page asks; its content is still to come. */
@Injectable({ providedIn: 'root' })
export class FundDetailService {
  constructor() {
    const dialogs = inject(DialogHelper);
    const media = inject(MediaProvider);
    inject(EventBus)
      .of('OPEN_FUND_DETAIL')
      .pipe(takeUntilDestroyed())
      .subscribe((fund) => {
        if (media.isDesktop()) dialogs.showSideNavDialog(sheetOf(fund), { titleMargin: '0 0 0 15px' });
        else dialogs.showFundDialog(sheetOf(fund));
      });
  }
}

const sheetOf = ({ id, siblingIds = [], origin, label, productLabel }: FundDetailData): DialogData => ({
  component: ComingPage,
  title: label,
  datas: { fundId: id, fundIds: [id, ...siblingIds], fundOrigin: origin, productLabel },
});
