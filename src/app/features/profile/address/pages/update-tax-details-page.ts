/*
 * Changes the tax address with a single request, without the proof that a postal change needs.
 * Loading combines the tax address with the postal one into a view that the shared address form
 * can edit. Saving converts the form's data, leaves a success notice in the profile facade,
 * records an analytics event, and then goes back to the opener. The back route is shared through
 * the facade and is cleared when the page is destroyed.
 */
import { Component, DestroyRef, inject, signal, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ProfileTraceCode, ProfileTraces } from '@core/analytics/catalogue/profile-traces';
import { TraceBuilder } from '@core/analytics/trace-builder';
import { Requests } from '@core/api/requests';
import { EventBus } from '@core/events/event-bus';
import type { AddressLines } from '@core/models/employee';
import { FeatureCode } from '@core/models/feature-code';
import { BreadcrumbStore } from '@core/navigation/breadcrumb-store';
import { PageStack } from '@core/navigation/page-stack';
import { ProfileRoute } from '@core/navigation/routes/profile-route';
import { createWrite } from '@core/page/create-write';
import { loadOnVisit } from '@core/page/load-on-visit';
import { AlertFactory } from '@design-system/alerts/alert';
import { CmsMessages } from '@design-system/alerts/cms-messages';
import { ValidateButtonComponent } from '@design-system/buttons/validate-button-component';
import { LoadState } from '@design-system/feedback/load-state';
import { PageLayout } from '@design-system/page/page-layout';
import { AddressFactory, type AddressVM } from '@features/employee/public';
import { forkJoin, map, take, tap } from 'rxjs';
import { BreadcrumbBuilder } from '../../builders/breadcrumb-builder';
import { ProfileFacade } from '../../data/profile-facade';
import { ProfileMessageFacade } from '../../data/profile-message-facade';
import { DETAILS_SAVED } from '../../data/profile-notice';
import { UpdatePostalDetailsComponent } from '../components/update-postal-details-component';

@Component({
  selector: 'app-update-tax-details-page',
  imports: [CmsMessages, LoadState, PageLayout, UpdatePostalDetailsComponent, ValidateButtonComponent],
  template: `
    <app-page-layout [stickyFooterContent]="footer">
      <app-cms-messages class="mb-4 empty:hidden" [contributionAlerts]="messages()" [spacing]="true" />
      <app-load-state [load]="taxAddress">
        @if (taxAddress.value(); as address) {
          <app-update-postal-details-component
            [inert]="save.pending()"
            [address]="address"
            (formValidityUpdateEvent)="formIsValid.set($event)"
          />
        }
      </app-load-state>
    </app-page-layout>
    <ng-template #footer>
      <app-validate-button-component
        label="page.profile.update.validate"
        [disabled]="!formIsValid()"
        (validate)="validateTaxDetails()"
      />
    </ng-template>
  `,
})
export class UpdateTaxDetailsPage {
  private readonly facade = inject(ProfileFacade);
  private readonly requests = inject(Requests);
  private readonly addressFactory = inject(AddressFactory);
  private readonly headers = inject(BreadcrumbBuilder);
  private readonly breadcrumbs = inject(BreadcrumbStore);
  private readonly pages = inject(PageStack);
  private readonly bus = inject(EventBus);
  private readonly form = viewChild.required(UpdatePostalDetailsComponent);
  /**
   * The success step sits inside the request's stream, so the notice is already in the facade when
   * the page navigates back. The back route is read at that moment, before the destruction of the
   * page clears it.
   */
  protected readonly save = createWrite(
    (body: AddressLines) =>
      this.facade.putTaxAddress(body).pipe(
        tap(() => this.recordSuccess()),
        this.requests.reportFailure('notice'),
      ),
    () => this.pages.backTo(this.backRoute),
  );

  protected readonly messages = toSignal(inject(ProfileMessageFacade).getMessages(FeatureCode.EP_OP_IFU));
  protected readonly formIsValid = signal(false);
  /**
   * Stale routes are dropped before the breadcrumb reads the back route. The join emits only once
   * both sources have completed, so the postal stream is cut after its first value; if it stayed
   * open, the page would never finish loading.
   */
  protected readonly taxAddress = loadOnVisit(() => {
    this.facade.dropStaleReturnRoutes();
    this.breadcrumbs.setBreadcrumb(this.headers.buildTaxAddressProfileBreadcrumb(this.backRoute));
    return forkJoin([this.facade.loadTaxAddress(), this.facade.postalAddress$.pipe(take(1))]).pipe(
      map(([tax, postal]) => this.buildTaxView(tax, postal)),
    );
  });

  /**
   * The facade outlives the page, so a route left in it could send a later page back to the wrong
   * opener.
   */
  constructor() {
    inject(DestroyRef).onDestroy(() => this.facade.setBackRoute(null));
  }

  /**
   * The form is shared with the postal address and gives plain address lines, so they are
   * converted to what the tax request expects before being sent.
   */
  protected validateTaxDetails(): void {
    this.save.run(this.addressFactory.transformTaxAddressForBackend(this.form().getFormData()));
  }

  private get backRoute(): string {
    return this.facade.getBackRoute() ?? ProfileRoute.PERSONAL_DETAILS_LINK;
  }

  /**
   * When the tax address is the same as the postal one, the postal lines are used with the tax
   * values added; otherwise the tax address keeps its own lines. The flag is written after the
   * spread, so it always comes from the tax address, even when the lines are postal. The postal
   * address travels along in both cases.
   */
  private buildTaxView(tax: AddressVM, postal: AddressVM): AddressVM {
    const { taxAddressSameAsAddress } = tax;
    const address = taxAddressSameAsAddress ? this.addressFactory.addTaxValuesToAddressVM(postal) : tax;
    return { ...address, taxAddressSameAsAddress, addressVM: postal };
  }

  /**
   * The notice must carry this exact text, because the personal details page filters on it before
   * showing and clearing the alert.
   */
  private recordSuccess(): void {
    this.facade.setOtpSuccessNotification(AlertFactory.create('VALID', 'done', [DETAILS_SAVED]));
    this.traceValidate();
  }

  private traceValidate(): void {
    const analyticsData = ProfileTraces[ProfileTraceCode.UPDATE_TAX_DETAILS_VALIDATE];
    this.bus.publish('ACTION', TraceBuilder.createTrace({ analyticsData }));
  }
}
