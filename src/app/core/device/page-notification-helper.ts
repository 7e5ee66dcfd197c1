import { inject, Injectable } from '@angular/core';
import { filter, of } from 'rxjs';
import { MobileLogFeatureCode } from '../analytics/log-feature-codes';
import { EventBus } from '../events/event-bus';
import { PageStack } from '../navigation/page-stack';

/** Raises the two notices that every screen shares. */
@Injectable({ providedIn: 'root' })
export class PageNotificationHelper {
  private readonly bus = inject(EventBus);
  private readonly pages = inject(PageStack);

  tryLater(message = 'error.try-later'): void {
    this.notifyMessage(message);
  }

  notifyMessage(content: string): void {
    this.notifyMessageWithCallbackAction(content);
  }

  /** The callback runs once the employee has closed the notice. */
  notifyMessageWithCallbackAction(content: string, callbackAction?: () => void): void {
    this.bus.publish('NOTIFICATION', { content, action: 'DEFAULT', callbackAction });
  }

  /** Going back also ends the page that has failed; on one that is being left, the failure is passed over. */
  pageUnavailable(message?: string, title?: string, goBack = true, log = true): void {
    if (!goBack) {
      this.showPageUnavailable(message, title, log);
      return;
    }
    const failed = this.pages.pages.at(-1);
    of(failed)
      .pipe(
        this.pages.afterMove(),
        filter((page) => page === this.pages.pages.at(-1)),
      )
      .subscribe(() => {
        this.showPageUnavailable(message, title, log);
        void this.pages.back({ animated: false });
      });
  }

  private showPageUnavailable(message?: string, title?: string, log?: boolean): void {
    this.bus.publish('PAGE_UNAVAILABLE', { message, title });
    if (log) {
      this.bus.publish('VIEW', { logData: { navigationLog: { featureCode: MobileLogFeatureCode.ERROR } } });
    }
  }
}
