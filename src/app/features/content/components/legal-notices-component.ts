/*
 * Loads the legal notices for the current language and again at each change of it, and passes the
 * load to the shared text card. Clicks are caught on the host, because the links are part of CMS
 * text and not of this template.
 */
import { Component, inject } from '@angular/core';
import { AnalyticsConsent } from '@core/analytics/analytics-consent';
import { ContextProvider } from '@core/context/context-provider';
import { PageNotificationHelper } from '@core/device/page-notification-helper';
import { CONSENT_LINK_ID } from '@core/helpers/consent-link';
import { loadOnVisit } from '@core/page/load-on-visit';
import { PageLayout } from '@design-system/page/page-layout';
import { filter, switchMap, tap } from 'rxjs';
import { ContributionFacade } from '../data/contribution-facade';
import { LegalText } from './legal-text';

/** The legal notices in the current language. One of their links opens the consent preferences. */
@Component({
  selector: 'app-legal-notices-component',
  imports: [LegalText],
  host: { class: 'block', '(click)': 'checkClick($event)' },
  template: '<app-legal-text [load]="notices" />',
})
export class LegalNoticesComponent {
  private readonly facade = inject(ContributionFacade);
  private readonly context = inject(ContextProvider);
  private readonly notifications = inject(PageNotificationHelper);
  /**
   * Optional, so the component can also stand outside a page layout; scrolling is then skipped.
   */
  private readonly frame = inject(PageLayout, { optional: true });

  /**
   * Each language first dispatches a load and then follows the selection afresh. An empty
   * selection is filtered out, so it never replaces a text already shown.
   */
  protected readonly notices = loadOnVisit(() =>
    this.context.currentLanguage$.pipe(
      tap(() => this.facade.loadLegalNotices()),
      switchMap(() => this.facade.selectLegalNotices$),
      filter(Boolean),
    ),
  );

  protected checkClick(click: Event): void {
    // closest also finds the link when the click lands on an element inside it. Other links, and
    // one with this id but no # in its address, keep their normal behaviour.
    if (!(click.target as Element).closest(`a#${CONSENT_LINK_ID}[href*="#"]`)) return;
    click.preventDefault();
    // The scroll happens only if the preferences could be shown; otherwise the user is told to try
    // later.
    if (AnalyticsConsent.showConsentPreferences()) this.frame?.scrollToTop();
    else this.notifications.tryLater();
  }
}
