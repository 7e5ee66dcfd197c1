/*
 * Loads the terms for the mobile channel through the contribution facade and hands the load to the
 * legal text component for display. A failed request also raises a notification.
 */
import { Component, inject } from '@angular/core';
import { PageNotificationHelper } from '@core/device/page-notification-helper';
import { TosChannel } from '@core/models/cms-values';
import { loadOnVisit } from '@core/page/load-on-visit';
import { PageLayout } from '@design-system/page/page-layout';
import { tap } from 'rxjs';
import { LegalText } from '../components/legal-text';
import { ContributionFacade } from '../data/contribution-facade';

/** The public terms of service, whoever is signed in. */
@Component({
  selector: 'app-tos-page',
  imports: [LegalText, PageLayout],
  template: '<app-page-layout><app-legal-text [load]="terms" [displayDivider]="true" /></app-page-layout>',
})
export class TosPage {
  private readonly facade = inject(ContributionFacade);
  private readonly notifications = inject(PageNotificationHelper);

  /**
   * `tap` only observes the error. The notification goes out and the same error still travels on
   * to `loadOnVisit`, which a `catchError` here would prevent.
   */
  protected readonly terms = loadOnVisit(() =>
    this.facade.loadTOS(TosChannel.MOBILE).pipe(tap({ error: () => this.notifications.tryLater() })),
  );
}
