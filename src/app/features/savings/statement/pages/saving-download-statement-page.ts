/*
 * Shows the statement download component inside the page layout and decides what follows from its
 * two outputs. A finished download takes the user back to the savings root, while a day without
 * savings only raises a notice, so another date can be tried on the same page.
 */
import { Component, inject } from '@angular/core';
import { PageNotificationHelper } from '@core/device/page-notification-helper';
import { PageStack } from '@core/navigation/page-stack';
import { SavingRoute } from '@core/navigation/routes/saving-route';
import { PageLayout } from '@design-system/page/page-layout';
import { SavingFacade } from '../../data/saving-facade';
import { SavingDownloadStatementComponent } from '../components/saving-download-statement-component';

/** The statement of the savings on a day of the past. */
@Component({
  selector: 'app-saving-download-statement-page',
  imports: [PageLayout, SavingDownloadStatementComponent],
  template: `
    <app-page-layout>
      <app-saving-download-statement-component
        class="mx-auto max-w-lg"
        (downloadDone)="goHome()"
        (noSavingsAtDateEvent)="tellNoSavings()"
      />
    </app-page-layout>
  `,
})
export class SavingDownloadStatementPage {
  private readonly notices = inject(PageNotificationHelper);
  private readonly pages = inject(PageStack);

  constructor() {
    // Angular runs this constructor before it creates the child from the template, so the error
    // options are in place before the child executes any code.
    inject(SavingFacade).setDisplayPopupErrorOptions({
      redirectUrl: SavingRoute.ROOT,
      redirectOptions: { animated: false },
    });
  }

  protected goHome(): void {
    void this.pages.backTo(SavingRoute.ROOT);
  }

  protected tellNoSavings(): void {
    this.notices.notifyMessage('component.saving-download-statement.no-cash-error');
  }
}
