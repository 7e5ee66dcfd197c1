/*
 * Shows the withdrawal before it is sent, and sends it. The recap component owns the validity and
 * the course flags, which this page reads through a view query for the button, the footer hint and
 * the logs. A press runs the write, which posts through the facade and then opens the ending as
 * the new root. A failure goes to recover, which either sets a page error and stays or leads to
 * the entry page. Cancelling is a separate path: a cancel request opens a confirmation popup, and
 * leaving waits for its answer.
 */
import type { HttpErrorResponse } from '@angular/common/http';
import { Component, inject, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { catchError, EMPTY, filter, type Observable, switchMap } from 'rxjs';
import { RedemptionTraces } from '@core/analytics/catalogue/redemption-traces';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { TraceService } from '@core/analytics/trace-service';
import { ApiProvider } from '@core/api/api-provider';
import { EventBus } from '@core/events/event-bus';
import { ApiErrorHelper } from '@core/helpers/api-error-helper';
import { NavigationService } from '@core/navigation/navigation-service';
import { PageStack } from '@core/navigation/page-stack';
import { RedemptionRoute } from '@core/navigation/routes/redemption-route';
import { createWrite } from '@core/page/create-write';
import { Alerts } from '@design-system/alerts/alerts';
import { ButtonConfig } from '@design-system/buttons/button-config';
import { Texts } from '@design-system/formatters/texts';
import { PageLayout } from '@design-system/page/page-layout';
import { injectProfileNotice } from '@features/profile/public';
import { RedemptionFacade } from '../../data/redemption-facade';
import { onCancelDemand, showCourseHeader } from '../../routes/course-header';
import { isRedemptionPage, RedemptionSteps } from '../../routes/redemption-steps';
import { REDEMPTION_CANCEL_DEMAND } from '../../rules/constants';
import { RedemptionRecapComponent } from '../components/redemption-recap-component';
import { injectNavigationLog } from '../data/navigation-log';

/**
 * Prefix of the translation keys. The template interpolates it too, and Angular's compiler must be
 * able to evaluate a template statically, so this has to stay a plain string constant.
 */
const TEXTS = 'component.redemption.recap';

@Component({
  selector: 'app-redemption-recap-page',
  imports: [Alerts, PageLayout, RedemptionRecapComponent, TranslatePipe],
  template: `
    <app-page-layout
      messagesFeatureCode="EC_EP_OP_DMD_RMB_RECAP"
      [stickyFooterContent]="recap().isValid() ? undefined : toComplete"
      [primaryAction]="submit"
    >
      <app-alerts class="mb-4 empty:hidden" [alerts]="alert()" />
      <app-redemption-recap-component (goToRedemptionPj)="goToRedemptionPj()" />
    </app-page-layout>
    <ng-template #toComplete>
      <p class="soft tq5-theme-p2 text-center">{{ '${TEXTS}.to-complete' | translate }}</p>
    </ng-template>
  `,
})
export class RedemptionRecapPage {
  private readonly facade = inject(RedemptionFacade);
  private readonly steps = inject(RedemptionSteps);
  private readonly texts = inject(Texts);
  private readonly pages = inject(PageStack);
  private readonly bus = inject(EventBus);
  private readonly traces = inject(TraceService);
  private readonly log = injectNavigationLog();

  private readonly amount = toSignal(this.facade.currentModeAmount$);
  private readonly paymentMethods = toSignal(this.facade.paymentMethods$);
  private readonly isPending = toSignal(inject(ApiProvider).isPending());
  /**
   * Given as a function, so that a run builds its request from the state at that moment.
   */
  private readonly demand = createWrite(() => this.postDemand());

  /**
   * A required query throws when read before the view exists. Code here therefore reads it from
   * the template or inside functions that run later, not in the constructor or a field
   * initialiser.
   */
  protected readonly recap = viewChild.required(RedemptionRecapComponent);
  protected readonly alert = injectProfileNotice();
  protected readonly submit = new ButtonConfig({
    label: `${TEXTS}.submit`,
    // The payment methods are undefined until the facade emits, which keeps the button disabled
    // while they load. A pending state that is still undefined counts as not pending. The footer
    // hint depends on validity alone, so a button disabled for another reason shows no hint.
    disabled: () => !this.recap().isValid() || !this.paymentMethods() || !!this.isPending(),
    onClick: () => this.demand.run(),
  });

  constructor() {
    const navigation = inject(NavigationService);
    showCourseHeader(() => ({ back: navigation.getPreviousRouteUrl(), exitEvent: REDEMPTION_CANCEL_DEMAND }));

    onCancelDemand().subscribe(() => this.askToCancel());
  }

  protected goToRedemptionPj(): void {
    void this.pages.forward(RedemptionRoute.REDEMPTION_BLOCKED_PJ);
  }

  /**
   * The order matters: the blur comes first, so that a number still being typed is stored before
   * the flags are read and the demand is posted.
   */
  private postDemand(): Observable<boolean> {
    // A phone's keyboard may leave the focus in the social security field, which stores its number on blur.
    if (document.activeElement instanceof HTMLInputElement) document.activeElement.blur();
    // The two logs are independent of each other and precede the post, so a demand that then fails
    // has been logged as well.
    if (this.recap().isLockedCourse) this.log(MobileLogFeatureCode.EP_OP_RMB_VERSUNIQ_CND);
    if (this.recap().isTaxConfirmationRequired) this.log(MobileLogFeatureCode.REDEM_BL_TAXE);
    // Taken before the post, so that a change in the steps while the answer is awaited has no
    // effect on it.
    const ending = this.steps.addressOf('ENDING');
    return this.facade.postRedemptionDemand().pipe(
      switchMap(() => this.pages.root(ending)),
      catchError((failure: HttpErrorResponse) => this.recover(failure)),
    );
  }

  /**
   * The demand can be sent again from here, unless the keeper has recorded it: then the entry page shows it. Whoever
   * has left the withdrawal meanwhile stays where they are.
   */
  private recover(failure: HttpErrorResponse): Observable<boolean> {
    // This failure has its own way out: the page error carries a message and the address of the
    // page to go to, here REDEMPTION_BLOCKED_PJ. Other failures, including those without a first
    // error, go on to the report below.
    if (ApiErrorHelper.getFirstError(failure)?.code === 'INVALID_NEW_NAME') {
      this.facade.setPageInError({
        errorMessage: this.texts.get('component.redemption.taxation.recap.error.invalid-new-name'),
        redirectUrl: RedemptionRoute.REDEMPTION_BLOCKED_PJ,
      });
      // Completes without a value, so the write ends with no navigation and without passing the
      // failure on.
      return EMPTY;
    }
    // The filter runs when the report emits, not when the failure arrives, so a move made in
    // between counts. If the current page is then outside the withdrawal, nothing is replaced.
    // Otherwise the entry page takes this page's place instead of opening above it.
    return this.facade.reportFailedSending(failure).pipe(
      filter(() => isRedemptionPage(this.pages.current)),
      switchMap(() => this.pages.replace(RedemptionRoute.REDEMPTION_IN_PROGRESS_DEMAND)),
    );
  }

  /**
   * Publishing the popup changes nothing by itself; the page moves only if onConfirm runs.
   */
  private askToCancel(): void {
    this.bus.publish('MOBILE_CONFIRMATION_POPUP', {
      titleKey: `${TEXTS}.cancel-dialog.title`,
      message: this.texts.get(`${TEXTS}.cancel-dialog.message`, { amount: this.texts.euros(this.amount()) }),
      confirmButtonKey: `${TEXTS}.cancel-dialog.confirm`,
      cancelButtonKey: `${TEXTS}.cancel-dialog.cancel`,
      onConfirm: () => {
        // The move isn't awaited, so the trace is sent whatever becomes of the navigation.
        void this.pages.backTo(RedemptionRoute.REDEMPTION_HOME);
        this.traces.trace({
          analyticsData: RedemptionTraces.REDEMPTION_ABORD_DEMAND_POPUP_CONFIRM_CLICK,
          type: 'ACTION',
        });
      },
      // Declining is traced and nothing else: the user stays on the recap with the demand as it
      // was.
      onCancel: () =>
        this.traces.trace({
          analyticsData: RedemptionTraces.REDEMPTION_ABORD_DEMAND_POPUP_CANCEL_CLICK,
          type: 'ACTION',
        }),
    });
  }
}
