/*
 * Changes the postal address in two requests: a first one carries the form's lines, and a final
 * one runs with the proof that the strong authentication component emits. The form starts from an
 * unfinished change held in the profile facade, or else from the recorded address. Success is
 * recorded inside the final request's stream, and navigation follows from its result: a change
 * confirmed by post leads to a closing page, while one that applies at once returns to the opener.
 * The form is inert while either request or the authentication is pending.
 */
import { Component, inject, signal, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Requests } from '@core/api/requests';
import { EventBus } from '@core/events/event-bus';
import type { AddressLines } from '@core/models/employee';
import { FeatureCode } from '@core/models/feature-code';
import { BreadcrumbStore } from '@core/navigation/breadcrumb-store';
import { PageStack } from '@core/navigation/page-stack';
import { ProfileRoute } from '@core/navigation/routes/profile-route';
import { createWrite } from '@core/page/create-write';
import { injectHostPage } from '@core/page/host-page';
import { loadOnVisit } from '@core/page/load-on-visit';
import { AlertFactory } from '@design-system/alerts/alert';
import { CmsMessages } from '@design-system/alerts/cms-messages';
import { ValidateButtonComponent } from '@design-system/buttons/validate-button-component';
import { LoadState } from '@design-system/feedback/load-state';
import { PageLayout } from '@design-system/page/page-layout';
import { AddressFactory, type AddressVM, EmployeeFacade } from '@features/employee/public';
import { map, type Observable, of, take, tap } from 'rxjs';
import { BreadcrumbBuilder } from '../../builders/breadcrumb-builder';
import { ProfileFacade } from '../../data/profile-facade';
import { ProfileMessageFacade } from '../../data/profile-message-facade';
import { DETAILS_SAVED } from '../../data/profile-notice';
import { StrongAuthenticationManagerComponent } from '../../strong-authentication/components/strong-authentication-manager-component';
import { StrongAuthFacade } from '../../strong-authentication/data/strong-auth-facade';
import { isConfirmedByPost } from '../builders/change-request';
import { UpdatePostalDetailsComponent } from '../components/update-postal-details-component';

@Component({
  selector: 'app-update-postal-details-page',
  imports: [
    CmsMessages,
    LoadState,
    PageLayout,
    StrongAuthenticationManagerComponent,
    UpdatePostalDetailsComponent,
    ValidateButtonComponent,
  ],
  template: `
    <app-page-layout [stickyFooterContent]="footer">
      <app-cms-messages class="mb-4 empty:hidden" [contributionAlerts]="messages()" [spacing]="true" />
      <app-load-state [load]="start">
        @if (start.value(); as start) {
          <app-update-postal-details-component
            [inert]="dryRequest.pending() || proof.pending() || finalRequest.pending()"
            [address]="start.address"
            [originalFormValue]="start.original"
            (formValidityUpdateEvent)="formIsValid.set($event)"
          />
        }
      </app-load-state>
      <app-strong-authentication-manager-component
        #proof
        (strongAuthenticationSuccess)="finalRequest.run($event)"
      />
    </app-page-layout>
    <ng-template #footer>
      <app-validate-button-component
        label="page.profile.update.validate"
        [disabled]="!formIsValid()"
        (validate)="validatePostalDetails()"
      />
    </ng-template>
  `,
})
export class UpdatePostalDetailsPage {
  private readonly facade = inject(ProfileFacade);
  private readonly employee = inject(EmployeeFacade);
  private readonly strongAuth = inject(StrongAuthFacade);
  private readonly requests = inject(Requests);
  private readonly addressFactory = inject(AddressFactory);
  private readonly headers = inject(BreadcrumbBuilder);
  private readonly breadcrumbs = inject(BreadcrumbStore);
  private readonly pages = inject(PageStack);
  private readonly bus = inject(EventBus);
  /**
   * Tells whether this page is still the one in front when the final request succeeds.
   */
  private readonly host = injectHostPage();
  private readonly form = viewChild.required(UpdatePostalDetailsComponent);
  /**
   * Has no success callback, so this request alone neither records nor navigates. The final
   * request is started by the authentication component's output in the template.
   */
  protected readonly dryRequest = createWrite((body: AddressLines) =>
    this.facade.putAddressDataData(body).pipe(this.requests.reportFailure('notice')),
  );

  protected readonly messages = toSignal(inject(ProfileMessageFacade).getMessages(FeatureCode.EP_OP_ADR));
  protected readonly formIsValid = signal(false);
  /**
   * Stale return routes must be dropped first, because the breadcrumb is built from the back route
   * that is read right after.
   */
  protected readonly start = loadOnVisit(() => {
    this.facade.dropStaleReturnRoutes();
    this.breadcrumbs.setBreadcrumb(this.headers.buildAddressProfileBreadcrumb(this.backRoute));
    return this.getStartingAddress();
  });
  /**
   * The second callback receives the boolean given by the first. True replaces this page with the
   * one about the letter, so going back does not lead to the finished form; false goes back to the
   * opener.
   */
  protected readonly finalRequest = createWrite(
    (proof: string) => this.sendWithProof(proof),
    (isDeferred) =>
      isDeferred
        ? this.pages.replace(ProfileRoute.UPDATE_POSTAL_DETAILS_SECURE_POST_MAIL_ENDING_LINK)
        : this.returnToOpener(),
  );

  protected validatePostalDetails(): void {
    this.dryRequest.run(this.form().getFormData());
  }

  /**
   * Read anew at each use, since the facade's route can change while the page lives. Without one,
   * the personal details page is the target.
   */
  private get backRoute(): string {
    return this.facade.getBackRoute() ?? ProfileRoute.PERSONAL_DETAILS_LINK;
  }

  /** The entries of a change that was left unfinished, else the recorded address. */
  private getStartingAddress(): Observable<{ address: AddressVM; original: AddressLines | null }> {
    // An unfinished change is resumed only when both the updated address and its backup exist. The
    // original then comes from the facade and is not rebuilt from the backup, so the form is still
    // given the lines from before the employee's edits.
    const backup = this.facade.getUpdatedAddress() && this.facade.getBackupAddress();
    if (backup) return of({ address: backup, original: this.facade.getOriginalAddress() });
    // Taking one value keeps a later change of the recorded address from replacing the form's
    // start or the saved original. Saving the original here is what lets a resumed change find it
    // again.
    return this.facade.postalAddress$.pipe(
      take(1),
      map((address) => ({ address, original: this.addressFactory.buildUpdateAddressFromAddressVm(address) })),
      tap(({ original }) => this.facade.saveOriginalAddress(original)),
    );
  }

  /** Gives whether the change waits for a letter. */
  private sendWithProof(proof: string): Observable<boolean> {
    // Whether the change is deferred is read from the proof, not from the response. Failure
    // reporting comes last, so it also covers an error thrown while success is being recorded.
    return this.strongAuth.doFinalRequest(proof).pipe(
      map(() => isConfirmedByPost(proof)),
      tap((isDeferred) => this.recordSuccess(isDeferred)),
      this.requests.reportFailure('notice'),
    );
  }

  /**
   * The unfinished entries are cleared in both cases. A deferred change stops there: the address
   * warnings stay and no saved notice is left, since the new address still awaits its letter.
   */
  private recordSuccess(isDeferred: boolean): void {
    this.facade.resetWipAddress();
    if (isDeferred) return;
    this.employee.dropProfileWarnings('INVALID_ADDRESS', 'INVALID_ADDRESS_ASSUMED');
    this.facade.setOtpSuccessNotification(AlertFactory.success([DETAILS_SAVED]));
    // The employee has gone back already, to a page that still shows the old address.
    if (!this.host.isInFront()) this.bus.publish('POST_UPDATE_POSTAL_DETAILS_EVENT');
  }

  /**
   * The event is published only after the navigation has settled, so the opener is back when it
   * hears of the change. The route given for after success wins over the back route.
   */
  private async returnToOpener(): Promise<void> {
    await this.pages.backTo(this.facade.getAfterSuccessRoute() ?? this.backRoute);
    this.bus.publish('POST_UPDATE_POSTAL_DETAILS_EVENT');
  }
}
