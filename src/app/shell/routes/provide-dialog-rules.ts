import { DestroyRef, EnvironmentProviders, inject, provideEnvironmentInitializer } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { MatBottomSheet } from '@angular/material/bottom-sheet';
import { MatDialog } from '@angular/material/dialog';
import { PhonePlatform } from '@core/bridge/ports';
import { EventBus } from '@core/events/event-bus';
import { CloseDialogsCanDeactivate } from './close-dialogs-can-deactivate';
import { GlobalRouteGuardService } from './global-route-guard-service';
import { setOverlayDefaults } from './overlay-defaults';

/** Above the handler of `PlatformService`, which leaves the page. */
const BEFORE_NAVIGATION = 10;
/** Of an open calendar or list of options, which a click beside it closes. */
const POPUP_BACKDROP =
  '.cdk-overlay-backdrop-showing:is([class*=transparent-backdrop], [class*=mat-datepicker])';

/** How dialogs and sheets react to a navigation. Lazy: no page before the sign-in opens one, and they weigh a lot. */
export const provideDialogRules = (): EnvironmentProviders =>
  provideEnvironmentInitializer(() => {
    setOverlayDefaults();
    inject(GlobalRouteGuardService).enableCanDeactivateGlobalGuards([CloseDialogsCanDeactivate]);
    const dialogs = inject(MatDialog);
    const sheets = inject(MatBottomSheet);
    inject(EventBus)
      .of('ROUTE_RESOLVE_END')
      .pipe(takeUntilDestroyed())
      .subscribe(() => sheets.dismiss());

    const endWatch = inject(PhonePlatform).onBackButton(BEFORE_NAVIGATION, (next) => {
      const popup = document.querySelector<HTMLElement>(POPUP_BACKDROP);
      if (popup) popup.click();
      else if (sheets._openedBottomSheetRef) sheets.dismiss();
      else if (dialogs.openDialogs.length) dialogs.closeAll();
      else next();
    });
    inject(DestroyRef).onDestroy(endWatch);
  });
