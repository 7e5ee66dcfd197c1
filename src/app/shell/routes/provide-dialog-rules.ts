import { EnvironmentProviders, inject, provideEnvironmentInitializer } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { MatBottomSheet } from '@angular/material/bottom-sheet';
import { EventBus } from '@core/events/event-bus';
import { CloseDialogsCanDeactivate } from './close-dialogs-can-deactivate';
import { GlobalRouteGuardService } from './global-route-guard-service';

/**
 * What becomes of dialogs and sheets when the employee goes to another page. No page before the sign-in opens any,
 * and they are a good part of the app's weight.
 */
export const provideDialogRules = (): EnvironmentProviders =>
  provideEnvironmentInitializer(() => {
    inject(GlobalRouteGuardService).enableCanDeactivateGlobalGuards([CloseDialogsCanDeactivate]);
    const sheets = inject(MatBottomSheet);
    inject(EventBus)
      .of('ROUTE_RESOLVE_END')
      .pipe(takeUntilDestroyed())
      .subscribe(() => sheets.dismiss());
  });
