import { inject, Injectable } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { PageNotificationHelper } from '../device/page-notification-helper';
import type { ErrorPopupData } from '../events/api-events';
import { EventBus } from '../events/event-bus';
import { PageStack } from '../navigation/page-stack';
import { LostAnswer } from './accept-unreadable-answer';

/** Shows the notices that stores ask for, one error at a time. Instantiated at start-up; it has no callers. */
@Injectable({ providedIn: 'root' })
export class ErrorHandlerService {
  private readonly notices = inject(PageNotificationHelper);
  private readonly pages = inject(PageStack);
  private isShowing = false;

  constructor() {
    const bus = inject(EventBus);
    // A new notice replaces the one on screen, whose callback then never runs.
    bus
      .of('NOTIFICATION')
      .pipe(takeUntilDestroyed())
      .subscribe(() => (this.isShowing = false));
    bus
      .of('ERROR_POPUP_EVENT')
      .pipe(takeUntilDestroyed())
      .subscribe((data) => this.showError(data));
    bus
      .of('ERROR_DATA_UNAVAILABLE_EVENT')
      .pipe(takeUntilDestroyed())
      .subscribe(({ errorMessage, errorTitle, navigateBack, logError } = {}) => {
        this.notices.pageUnavailable(errorMessage, errorTitle, navigateBack, logError);
      });
  }

  private showError({ errorMessage, redirectUrl, redirectOptions }: ErrorPopupData = {}): void {
    // "Try again" would be wrong advice for a demand that may have arrived.
    if (this.isShowing && errorMessage !== LostAnswer.TEXT) return;
    this.notices.notifyMessageWithCallbackAction(errorMessage || 'error.try-later', () => {
      this.isShowing = false;
      if (redirectUrl) void this.pages.forward(redirectUrl, redirectOptions);
    });
    this.isShowing = true;
  }
}
