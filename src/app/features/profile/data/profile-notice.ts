import { inject, type Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { filter, startWith, tap } from 'rxjs';
import { onEachVisit } from '@core/page/on-each-visit';
import type { Alert } from '@design-system/alerts/alert';
import { ProfileFacade } from './profile-facade';

/** The notice that a change of bank account or address leaves. It shows during one visit of one page. */
export function injectProfileNotice(): Signal<Alert | undefined> {
  const profile = inject(ProfileFacade);
  return toSignal(
    onEachVisit(() =>
      profile.otpSuccessNotification$.pipe(
        filter(Boolean),
        tap(() => profile.setOtpSuccessNotification(null)),
        startWith(undefined),
      ),
    ),
  );
}
