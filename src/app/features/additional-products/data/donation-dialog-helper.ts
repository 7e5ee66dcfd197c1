/*
 * Shows an invitation dialog, runs the caller's action when its primary button is chosen, and
 * opens the foundation's website. With `oncePerSession`, a boolean in session storage keeps the
 * dialog from opening again. The storage and the action are handled inside the returned stream, so
 * nothing is remembered or run unless the caller subscribes.
 */
import { inject, Injectable } from '@angular/core';
import { map, type Observable, of } from 'rxjs';
import { WebLogFeatureCode } from '@core/analytics/log-feature-codes';
import { AppEnvironment } from '@core/config/app-environment';
import { GoToWebsiteService } from '@core/device/go-to-website-service';
import { EnvironmentHelper } from '@core/helpers/environment-helper';
import { StorageHelper } from '@core/storage/storage-helper';
import { StorageKey } from '@core/storage/storage-key';
import { DialogHelper } from '@design-system/dialogs/dialog-helper';

/** The invitation to give to the company's foundation. */
@Injectable({ providedIn: 'root' })
export class DonationDialogHelper {
  static readonly CACHE_ID = StorageKey.DONLUMO_DIALOG;

  private readonly dialogs = inject(DialogHelper);
  private readonly website = inject(GoToWebsiteService);

  /** Opens at once. The stream emits when the dialog has closed; only then is it remembered and `onPrimary` run. */
  showDonlumoDialog(withLogs: boolean, oncePerSession: boolean, onPrimary: () => void): Observable<void> {
    const { CACHE_ID } = DonationDialogHelper;
    // A dialog already seen still gives one emission and completes, so a caller that chains on the
    // stream goes on as if it had just closed.
    if (oncePerSession && StorageHelper.getBooleanSessionStorage(CACHE_ID)) return of(undefined);
    return this.dialogs
      .showInformativeDialog({
        title: 'component.donation-popin.title',
        content: 'component.donation-popin.description-mobile',
        primaryActionLabel: 'component.donation-popin.button',
        visualUrl: EnvironmentHelper.getImagesUrl('logo-pmx-lumo.svg'),
        ...(withLogs && {
          navigationLog: WebLogFeatureCode.HOME_POPIN_DONLUMO,
          primaryActionNavigationLog: WebLogFeatureCode.HOME_CLICK_DONLUMO,
        }),
      })
      .pipe(
        map((result) => {
          // Set whatever the result, so dismissing counts as seen too. Without `oncePerSession`
          // the flag is neither read nor written.
          if (oncePerSession) StorageHelper.setBooleanSessionStorage(CACHE_ID, true);
          // Only a strict `true` runs the action; any other way of closing just lets the stream
          // emit.
          if (result === true) onPrimary();
        }),
      );
  }

  openFoundationSite(): void {
    this.website.openWebpage(AppEnvironment.config.links.quenlow);
  }
}
