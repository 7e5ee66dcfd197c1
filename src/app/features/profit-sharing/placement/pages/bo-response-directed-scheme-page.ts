/*
 * Hosts the scheme update screen and follows its outcome. When `followSchemeUpdate` runs the
 * callback, the placement reply is reset, the option is loaded again and the page goes back,
 * whether or not the load succeeded.
 */
import { Component, inject } from '@angular/core';
import { catchError, map, type Observable, of } from 'rxjs';
import { reportBugs } from '@core/api/report-bugs';
import { PageNotificationHelper } from '@core/device/page-notification-helper';
import { PageStack } from '@core/navigation/page-stack';
import { createWrite } from '@core/page/create-write';
import { DirectedSchemeUpdateRoutingContainerComponent } from '@features/funds/public-ui/directed-scheme-update-routing-container-component';
import { followSchemeUpdate } from '@features/funds/public-ui/follow-scheme-update';
import { BoFacade } from '../../data/bo-facade';

/** Changes a plan's directed scheme during the placement. The plan then offers other lines, so the placement starts over. */
@Component({
  selector: 'app-bo-response-directed-scheme-page',
  imports: [DirectedSchemeUpdateRoutingContainerComponent],
  template: '<app-directed-scheme-update-routing-container-component />',
})
export class BoResponseDirectedSchemePage {
  private readonly facade = inject(BoFacade);
  private readonly notices = inject(PageNotificationHelper);
  private readonly pages = inject(PageStack);

  /** Keeps the screen's button locked until the page is left. */
  private readonly leave = createWrite(
    () => this.reloadOption(),
    async (isLoaded) => {
      // The return is awaited first, so the failure notice comes once the user is back on the
      // earlier page.
      await this.pages.back();
      if (!isLoaded) this.notices.tryLater();
    },
  );

  constructor() {
    followSchemeUpdate(() => {
      // Reset first, so the old amounts are gone even if the reload fails.
      this.facade.resetBoPlaceReply();
      this.leave.run();
    });
  }

  /**
   * `reportBugs` stands before `catchError`, which replaces the error with false and would hide it
   * from anything after it.
   */
  private reloadOption(): Observable<boolean> {
    return this.facade.loadBoOption().pipe(
      map(() => true),
      reportBugs,
      catchError(() => of(false)),
    );
  }
}
