/*
 * Leads the employee through a fixed series of steps on the home page: consent to single sign-on,
 * control pages, unread help requests, donation offer. `startNotificationChain` reads the profile
 * warnings and `walk` strings the steps together, so that each starts only when the one before has
 * emitted. A step that completes without a value ends the run, as does a control page that opens.
 * Dialogs go out over the event bus and come back through their callbacks, which are wrapped in
 * observables for this purpose.
 */
import { inject, Injectable } from '@angular/core';
import { catchError, concatMap, EMPTY, filter, Observable, of, switchMap, take } from 'rxjs';
import { reportBugs } from '@core/api/report-bugs';
import { Requests } from '@core/api/requests';
import { PageNotificationHelper } from '@core/device/page-notification-helper';
import { EventBus } from '@core/events/event-bus';
import type { ProfileWarning } from '@core/models/employee';
import { ProfileWarningReason } from '@core/models/profile-values';
import { type ValueOf, valueSet } from '@core/models/value-set';
import { PageStack } from '@core/navigation/page-stack';
import { ControlsRoute } from '@core/navigation/routes/controls-route';
import { HelpRoute } from '@core/navigation/routes/help-route';
import { SavingRoute } from '@core/navigation/routes/saving-route';
import { StorageHelper } from '@core/storage/storage-helper';
import { StorageKey } from '@core/storage/storage-key';
import { DistributionFacade, DonationDialogHelper } from '@features/additional-products/public';
import { ControlsFacade } from '@features/controls/public';
import { EmployeeFacade } from '@features/employee/public';
import { HelpFacade } from '@features/help/public';

const SsoConsentInsurer = valueSet('BRQ', 'BREVALT');
type SsoConsentInsurer = ValueOf<typeof SsoConsentInsurer>;

const { WEALTH, KYC, KYC_MANDATORY, NO_SSO_BRQ_CONSENT, NO_SSO_BREVALT_CONSENT } = ProfileWarningReason;

/** What the employee is asked on arriving home, one thing at a time. Each step emits once if the chain may go on. */
@Injectable({ providedIn: 'root' })
export class NotifChainHelper {
  private readonly bus = inject(EventBus);
  private readonly controls = inject(ControlsFacade);
  private readonly distribution = inject(DistributionFacade);
  private readonly donation = inject(DonationDialogHelper);
  private readonly employee = inject(EmployeeFacade);
  private readonly help = inject(HelpFacade);
  private readonly notices = inject(PageNotificationHelper);
  private readonly pages = inject(PageStack);
  private readonly requests = inject(Requests);

  /** One run. Unsubscribe when the home page is left, so that nothing opens over another page. */
  startNotificationChain(): Observable<void> {
    return this.controls.getProfileWarningForControls().pipe(
      // The interceptor has logged the failure, and the next visit asks again.
      reportBugs,
      catchError(() => EMPTY),
      concatMap((warnings) => this.walk(warnings)),
    );
  }

  /**
   * `afterMove` stands before each point where something may open, so that a step does not act
   * while the page stack is moving.
   */
  private walk(warnings: readonly ProfileWarning[]): Observable<void> {
    // Takes the first match in the order of `warnings`; the order of the reasons passed in plays
    // no part.
    const find = (...reasons: ProfileWarningReason[]) =>
      warnings.find(({ reason }) => reasons.includes(reason));
    const wealth = find(WEALTH);
    const identity = find(KYC_MANDATORY, KYC);

    return of(undefined).pipe(
      this.pages.afterMove(),
      concatMap(() => {
        // False as well when there is no identity warning at all, since `undefined` is not `KYC`.
        const canBeSkipped = identity?.reason === KYC;
        // Has to come before the redirection below, because the control pages rely on what is set
        // here. It also runs when both warnings are undefined, so that the values of an earlier
        // visit are replaced.
        this.controls.setControlsFromProfileWarnings(wealth, identity, SavingRoute.ROOT, canBeSkipped);
        return this.manageNoSsoConsentDialog(find(NO_SSO_BRQ_CONSENT, NO_SSO_BREVALT_CONSENT));
      }),
      this.pages.afterMove(),
      filter(() => !this.manageLCBFTKYCRedirection(wealth, identity)),
      concatMap(() => this.manageHelpRequestNotReadWarning()),
      concatMap(() => this.manageDonlumoInformativeDialog()),
    );
  }

  /** An offer that has not answered yet waits for the next visit. */
  private manageDonlumoInformativeDialog(): Observable<void> {
    // `take(1)` makes the step finish with the first answer; a later change of the offer opens
    // nothing in this run.
    return this.distribution.hasDonlumo$.pipe(
      take(1),
      concatMap((hasDonlumo) =>
        hasDonlumo
          ? this.donation.showDonlumoDialog(true, true, () => this.donation.openFoundationSite())
          : of(undefined),
      ),
    );
  }

  private manageNoSsoConsentDialog(warning?: ProfileWarning): Observable<void> {
    if (!warning) return of(undefined);
    // The caller only looks for the two consent reasons, so whatever is not BRQ is BREVALT here.
    const insurer = warning.reason === NO_SSO_BRQ_CONSENT ? SsoConsentInsurer.BRQ : SsoConsentInsurer.BREVALT;
    // The question is published on subscription, thus only once the chain gets here. The step then
    // stays open until a button is pressed and the post has ended.
    return new Observable((step) => {
      // Not tied to the run: an answer counts even when the home page is left.
      const answer = (enable: boolean) => () =>
        this.postConsent(insurer, enable).subscribe(() => {
          // If the run has been unsubscribed meanwhile, these two calls do nothing: the answer is
          // posted, but no further step follows.
          step.next();
          step.complete();
        });
      this.bus.publish('MOBILE_CONFIRMATION_POPUP', {
        titleKey: 'page.dashboard.no-sso-consent.title',
        messageKey: `page.dashboard.no-sso-consent.content.${insurer}`,
        cancelButtonKey: 'component.common.i-refuse',
        confirmButtonKey: 'component.common.i-accept',
        onCancel: answer(false),
        onConfirm: answer(true),
      });
    });
  }

  /**
   * A refused post is told to the employee and then turned into an ordinary value. Without that
   * the error would keep the step from emitting, and a failed consent would block the control
   * pages behind it.
   */
  private postConsent(insurer: SsoConsentInsurer, enable: boolean): Observable<unknown> {
    return this.employee.postSsoConsentEmployeePreference(insurer, enable).pipe(
      catchError(() => {
        this.notices.tryLater();
        return of(undefined);
      }),
      this.requests.write(),
    );
  }

  /** A list that is already held is judged at once; the load is then for the next visit. */
  private manageHelpRequestNotReadWarning(): Observable<void> {
    this.help.loadRequests();
    // Waits for the first true, then for one list of unread requests. `take(1)` stands after
    // `switchMap`, so it counts lists and not the signals that the page is ready, and later
    // changes of the list ask nothing more.
    return this.help.initPageDone$.pipe(
      filter(Boolean),
      switchMap(() => this.help.unreadRequests$),
      take(1),
      this.pages.afterMove(),
      concatMap(({ length }) => (length ? this.offerAnswers(length > 1 ? '-multiple' : '') : of(undefined))),
    );
  }

  /**
   * The suffix picks the wording: it is empty for one unread request and `-multiple` for two or
   * more, in the title, the text and the button alike.
   */
  private offerAnswers(suffix: string): Observable<void> {
    return new Observable((step) => {
      this.bus.publish('MOBILE_CONFIRMATION_POPUP', {
        titleKey: `page.dashboard.help-unread-requests.title${suffix}`,
        messageKey: `page.dashboard.help-unread-requests.content${suffix}`,
        cancelButtonKey: 'component.common.cancel',
        confirmButtonKey: `page.dashboard.help-unread-requests.action${suffix}`,
        // Declining lets the chain go on to the donation offer.
        onCancel: () => {
          step.next();
          step.complete();
        },
        // Completes without a value, so the donation step never starts and no dialog opens over
        // the messages page.
        onConfirm: () => {
          step.complete();
          void this.pages.forward(HelpRoute.HELP_MESSAGES_LINK);
        },
      });
    });
  }

  /** True when it has opened a control page. The wealth page leads on to the identity check by itself. */
  private manageLCBFTKYCRedirection(wealthWarning?: ProfileWarning, kycWarning?: ProfileWarning): boolean {
    // The order counts: wealth is looked at first, and the identity check gets its turn only
    // without a wealth warning or once the `LCBFT` flag is set. With both warnings and that flag
    // alone, the identity page opens.
    if (wealthWarning && !StorageHelper.getBooleanSessionStorage(StorageKey.LCBFT)) {
      void this.pages.forward(ControlsRoute.WEALTH_INFORMATION_SAVING);
      return true;
    }
    if (kycWarning && !StorageHelper.getBooleanSessionStorage(StorageKey.KYC)) {
      void this.pages.forward(ControlsRoute.IDENTITY_VERIFICATION_SAVING);
      return true;
    }
    // Either there is nothing to check or the flags of this session rule it out. The caller's
    // `filter` then lets the chain continue.
    return false;
  }
}
