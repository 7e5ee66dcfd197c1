/*
 * Takes a change of bank account from the form to the return to another page. The button hands the
 * entries to the store and starts the dry request; once the authentication component reports a
 * proof, the final request is sent with it, the success is recorded and the page is left. The form
 * is inert while one of these steps is pending. The event that announces the change follows the
 * arrival, or comes at once if the employee has already gone back.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { Component, computed, inject, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Requests } from '@core/api/requests';
import { EventBus } from '@core/events/event-bus';
import { ApiErrorHelper } from '@core/helpers/api-error-helper';
import { FeatureCode } from '@core/models/feature-code';
import { BreadcrumbStore } from '@core/navigation/breadcrumb-store';
import { NavigationService } from '@core/navigation/navigation-service';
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
import { EmployeeFacade } from '@features/employee/public';
import { catchError, EMPTY, Observable, of, tap, throwError } from 'rxjs';
import { BreadcrumbBuilder } from '../../builders/breadcrumb-builder';
import { ProfileFacade } from '../../data/profile-facade';
import { ProfileMessageFacade } from '../../data/profile-message-facade';
import { BANK_SAVED } from '../../data/profile-notice';
import { StrongAuthenticationManagerComponent } from '../../strong-authentication/components/strong-authentication-manager-component';
import { StrongAuthFacade } from '../../strong-authentication/data/strong-auth-facade';
import { UpdateBankDetailsComponent } from '../components/update-bank-details-component';

/**
 * All three conditions must hold: a 403 with another code, or a failure that is no HTTP response,
 * is reported like any other.
 */
const needsSecureProcess = (failure: unknown): boolean =>
  failure instanceof HttpErrorResponse &&
  failure.status === 403 &&
  ApiErrorHelper.getFirstErrorCode(failure) === 'SECURE_PROCESS_REQUIRED';

@Component({
  selector: 'app-update-bank-details-page',
  imports: [
    CmsMessages,
    LoadState,
    PageLayout,
    StrongAuthenticationManagerComponent,
    UpdateBankDetailsComponent,
    ValidateButtonComponent,
  ],
  template: `
    <app-page-layout [stickyFooterContent]="footer">
      <app-cms-messages class="mb-4 empty:hidden" [contributionAlerts]="messages()" [spacing]="true" />
      <app-load-state [load]="record">
        <app-update-bank-details-component
          [inert]="dryRequest.pending() || proof.pending() || finalRequest.pending()"
        />
      </app-load-state>
      <app-strong-authentication-manager-component
        #proof
        (strongAuthenticationSuccess)="finalRequest.run($event)"
      />
    </app-page-layout>
    <ng-template #footer>
      <app-validate-button-component
        label="component.profile.bank-details.update.security-number"
        [disabled]="isFormButtonDisabled()"
        (validate)="validateBankDetails()"
      />
    </ng-template>
  `,
})
export class UpdateBankDetailsPage {
  private readonly facade = inject(ProfileFacade);
  private readonly requests = inject(Requests);
  private readonly strongAuth = inject(StrongAuthFacade);
  private readonly employee = inject(EmployeeFacade);
  private readonly breadcrumbs = inject(BreadcrumbStore);
  private readonly breadcrumbBuilder = inject(BreadcrumbBuilder);
  private readonly navigation = inject(NavigationService);
  private readonly pages = inject(PageStack);
  private readonly bus = inject(EventBus);
  private readonly host = injectHostPage();
  private readonly form = viewChild.required(UpdateBankDetailsComponent);

  protected readonly messages = toSignal(inject(ProfileMessageFacade).getMessages(FeatureCode.EP_OP_RIB));
  protected readonly record = loadOnVisit(() => this.enter());
  /**
   * Valid entries are not enough: a form equal to the record can't be sent.
   */
  protected readonly isFormButtonDisabled = computed(
    () => !this.form().isValid() || !this.form().isFormDataModified() || this.finalRequest.pending(),
  );

  /**
   * The catch stands before reportFailure(), so a demand for the secure process becomes a popup
   * and an empty stream, not a notice as well. Another failure is thrown on and reported.
   */
  protected readonly dryRequest = createWrite(() =>
    this.facade.putBankDetails().pipe(
      catchError((failure: unknown) =>
        needsSecureProcess(failure) ? this.explainSecureProcess() : throwError(() => failure),
      ),
      this.requests.reportFailure('notice'),
    ),
  );
  /**
   * The success is recorded inside the stream, before leave() runs, so the confirmation is already
   * in place when the next page opens.
   */
  protected readonly finalRequest = createWrite(
    (proof: string) =>
      this.strongAuth.doFinalRequest(proof).pipe(
        tap(() => this.recordSuccess()),
        this.requests.reportFailure('notice'),
      ),
    () => this.leave(),
  );

  protected validateBankDetails(): void {
    // The store comes first: putBankDetails() takes no entries as an argument, so a request
    // started earlier would miss the ones on screen.
    this.form().updateBankDetails();
    this.dryRequest.run();
  }

  private enter(): Observable<unknown> {
    // Must come before the route is read, because that route decides the breadcrumb and the
    // reload, and may later be the target of leave().
    this.facade.dropStaleReturnRoutes();
    const backRoute = this.facade.getBackRoute();
    this.breadcrumbs.setBreadcrumb(
      this.breadcrumbBuilder.buildBankProfileBreadCrumb(backRoute ?? this.navigation.getPreviousRouteUrl()),
    );
    // The bank details page has just loaded them; another feature has not.
    return backRoute || !this.facade.getBankDetails() ? this.facade.loadBankDetails() : of(null);
  }

  /**
   * EMPTY completes without a value or an error, so the dry request ends here and the popup is the
   * only message.
   */
  private explainSecureProcess(): Observable<never> {
    this.bus.publish('ERROR_POPUP_EVENT', {
      errorMessage: 'page.profile.update.secure-process-required',
      redirectUrl: this.navigation.getPreviousRouteUrl(),
    });
    return EMPTY;
  }

  private recordSuccess(): void {
    this.employee.dropProfileWarnings('NO_BANK_DETAIL');
    this.facade.setOtpSuccessNotification(AlertFactory.success([BANK_SAVED]));
    // The employee has gone back already, to a page that still shows the old account.
    if (!this.host.isInFront()) this.bus.publish('POST_UPDATE_BANK_DETAILS_EVENT');
  }

  private async leave(): Promise<void> {
    // The route for success wins over the back route, and with neither the employee lands on the
    // bank details. The await holds the event back until the navigation has settled, so its
    // listeners don't react while this page is still being left.
    await this.pages.backTo(
      this.facade.getAfterSuccessRoute() ?? this.facade.getBackRoute() ?? ProfileRoute.BANK_DETAILS_LINK,
    );
    this.bus.publish('POST_UPDATE_BANK_DETAILS_EVENT');
  }
}
