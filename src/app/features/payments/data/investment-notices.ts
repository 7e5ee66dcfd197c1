/*
 * Tells the application through the event bus that payment data is unavailable.
 * `notifySectionUnavailable` first looks up a phone number for its message, then goes through
 * `notifyPageUnavailable`, which can also be called directly when the message is known or absent.
 */
import { inject, Injectable } from '@angular/core';
import { catchError, map, of } from 'rxjs';
import { ContributionService } from '@core/api/services/contribution-service';
import { UserProvider } from '@core/context/user-provider';
import type { DataUnavailableData } from '@core/events/api-events';
import { EventBus } from '@core/events/event-bus';
import { escapeHtml } from '@core/helpers/escape-html';
import { PageStack } from '@core/navigation/page-stack';
import { Texts } from '@design-system/formatters/texts';

type NoticeOptions = Pick<DataUnavailableData, 'navigateBack'>;

@Injectable({ providedIn: 'root' })
export class InvestmentNotices {
  private readonly cms = inject(ContributionService);
  private readonly user = inject(UserProvider);
  private readonly bus = inject(EventBus);
  private readonly texts = inject(Texts);
  private readonly pages = inject(PageStack);

  /**
   * Says that paying is closed to this employee, with the number to call when one is known. It is silent when another
   * page has opened before the number came.
   */
  readonly notifySectionUnavailable = (options?: NoticeOptions): void => {
    // Kept before the request leaves, and compared by identity when the answer comes.
    const asking = this.pages.pages.at(-1);
    // A failed lookup counts as an answer without a number, so the notice is still published, only
    // without a message of its own.
    this.cms
      .getContacts(this.user.requireEmployeeId())
      .pipe(
        map(({ items }) => items[0]?.phoneNumber),
        catchError(() => of(undefined)),
      )
      .subscribe((phoneNumber) => {
        if (this.pages.pages.at(-1) !== asking) return;
        const message =
          phoneNumber &&
          this.texts.get(
            'component.investment.notifications.section-unavailable',
            escapeHtml({ phoneNumber }),
          );
        this.notifyPageUnavailable(message, options);
      });
  };

  /**
   * An empty message is treated as a missing one: the event then carries the options alone,
   * without an `errorMessage` key.
   */
  notifyPageUnavailable(errorMessage?: string, options?: NoticeOptions): void {
    this.bus.publish('ERROR_DATA_UNAVAILABLE_EVENT', errorMessage ? { errorMessage, ...options } : options);
  }
}
