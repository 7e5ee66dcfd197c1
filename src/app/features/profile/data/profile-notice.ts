import { inject, type Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { filter, startWith, tap } from 'rxjs';
import { onEachVisit } from '@core/page/on-each-visit';
import type { Alert } from '@design-system/alerts/alert';
import { ProfileFacade } from './profile-facade';

export const BANK_SAVED = 'page.profile.bank-detail.success-alert';
export const DETAILS_SAVED = 'page.profile.personal-detail.success-alert';

/** An answer may come once its page was left, and then its notice waits for the page that it is about. */
export const hasText =
  (text: string) =>
  (notice: Alert | null): notice is Alert =>
    !!notice?.alertMessages.some((message) => message.text === text);

/**
 * The notice that a change of bank account or address leaves. It shows during one visit of one page.
 *
 * @param text Of the only notice to show; by default any.
 */
export function injectProfileNotice(text?: string): Signal<Alert | undefined> {
  const profile = inject(ProfileFacade);
  return toSignal(
    onEachVisit(() =>
      profile.otpSuccessNotification$.pipe(
        filter(text ? hasText(text) : (notice) => notice !== null),
        tap(() => profile.setOtpSuccessNotification(null)),
        startWith(undefined),
      ),
    ),
  );
}
