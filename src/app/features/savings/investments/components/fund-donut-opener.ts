/*
 * Opens the fund donut in a closable dialog, with a title and width that the caller can replace.
 */
import { inject, Injectable } from '@angular/core';
import { FundSheetOrigin } from '@core/analytics/catalogue/fund-traces';
import type { DialogData } from '@design-system/dialogs/dialog-data';
import { DialogHelper } from '@design-system/dialogs/dialog-helper';
import type { FundDonutData } from '@features/funds/public';
import { FundDonut } from '@features/funds/public-ui/fund-donut';

/** Shows the split of some savings in a dialog. */
@Injectable({ providedIn: 'root' })
export class FundDonutOpener {
  private readonly dialogs = inject(DialogHelper);

  open(lists: Omit<FundDonutData, 'traceOrigin' | 'isDialog'>, dialog: Partial<DialogData> = {}): void {
    // The origin and the dialog flag come after the lists, so they win over fields of the same
    // name.
    const datas: FundDonutData = { ...lists, traceOrigin: FundSheetOrigin.SAVING, isDialog: true };
    // `dialog` is spread last: passing only a `width` replaces the 300px and keeps the title,
    // while passing `datas` would replace the lists as a whole.
    this.dialogs.showClosableDialog({
      component: FundDonut,
      title: 'component.common.saving-division',
      width: '300px',
      datas,
      ...dialog,
    });
  }
}
