/*
 * Loads the current alert of the stored fund and shows the form once that load is ready. The fund
 * comes from the facade's snapshot, and the alert is read from the API rather than taken from the
 * fund's option. That alert then decides the button labels, whether deletion is offered, and
 * whether saving creates or changes. Saving runs here, while deletion is handed to an overlay
 * through the event bus.
 */
import { Component, inject, viewChild } from '@angular/core';
import type { FundAlertFormData } from '@core/api/builders/fund-alert-query-builder';
import { Requests } from '@core/api/requests';
import { EventBus } from '@core/events/event-bus';
import { PageStack } from '@core/navigation/page-stack';
import { createWrite } from '@core/page/create-write';
import { loadOnVisit } from '@core/page/load-on-visit';
import { onEachVisit } from '@core/page/on-each-visit';
import { held } from '@core/store/held';
import { ButtonConfig } from '@design-system/buttons/button-config';
import { LoadState } from '@design-system/feedback/load-state';
import { PageLayout } from '@design-system/page/page-layout';
import { finalize, NEVER } from 'rxjs';
import { FundAlertHelper } from '../builders/fund-alert-helper';
import { FundAlertForm } from '../components/fund-alert-form';
import { FundAlertFacade } from '../data/fund-alert-facade';

const BUTTON = 'component.fund-alert-management.form.button';

/** Creates, changes, reactivates or deletes the alert of the fund that the opening screen has stored. */
@Component({
  selector: 'app-fund-alert-form-page',
  imports: [FundAlertForm, LoadState, PageLayout],
  template: `
    <app-page-layout
      [primaryAction]="form()?.isFormValid() ? submitAction : undefined"
      [secondaryAction]="existing.value()?.status === 'ACTIVE' ? deleteAction : undefined"
    >
      <app-load-state [load]="existing">
        @if (detail && existing.status() === 'ready') {
          <app-fund-alert-form [fundDetail]="detail" [existingAlert]="existing.value()" />
        }
      </app-load-state>
    </app-page-layout>
  `,
})
export class FundAlertFormPage {
  private readonly facade = inject(FundAlertFacade);
  private readonly bus = inject(EventBus);
  private readonly pages = inject(PageStack);
  private readonly requests = inject(Requests);

  protected readonly form = viewChild(FundAlertForm);
  /**
   * Taken once from the snapshot, so a later change of the stored fund does not reach this page.
   * Without a fund the template shows no form.
   */
  protected readonly detail = this.facade.getFundAlertStateSnapshot().fundDetailByFcp;
  /** Read once: the form keeps what it began with when another page has covered it. */
  private readonly loadAlert = held(() => this.facade.loadAlertOf(this.detail), NEVER);
  protected readonly existing = loadOnVisit(() =>
    this.loadAlert().pipe(this.requests.reportFailure('unavailable')),
  );

  /**
   * The loaded alert is looked up when the save runs: with none, or an ended one, the facade posts
   * a new alert, otherwise it puts to the existing id.
   */
  private readonly save = createWrite(
    (data: FundAlertFormData) => this.facade.saveFundAlert(this.existing.value(), data),
    () => this.pages.back(),
  );
  protected readonly submitAction = new ButtonConfig({
    // A cancelled alert has no label of its own, but the sheet still leads here.
    label: () => FundAlertHelper.getSubmitButtonLabel(this.existing.value()) || `${BUTTON}.update`,
    onClick: () => this.submit(),
  });
  protected readonly deleteAction = new ButtonConfig({
    label: `${BUTTON}.delete`,
    variant: 'outline',
    onClick: () => this.askToDelete(),
  });

  constructor() {
    this.bus.publish(FundAlertHelper.ALERT_FAB_BUTTON);
    // `NEVER` does not complete by itself, so the finalizer runs only when the visit's
    // subscription is torn down.
    onEachVisit(() => NEVER.pipe(finalize(() => this.restoreSheetFund()))).subscribe();
  }

  private submit(): void {
    const data = this.form()?.getFormData();
    // No form, or a form that yields no data, sends nothing.
    if (data) this.save.run(data);
  }

  /** The overlay reads the stored fund: another one once this page has been covered, or one that lacks the alert. */
  private askToDelete(): void {
    const { detail } = this;
    const alert = this.existing.value();
    // Builds a copy, so the fund held by this page stays as it was, and puts the freshly loaded
    // alert in the option. This must precede the event, because the overlay reads the store.
    this.facade.setFundDetailByFcp(detail && { ...detail, fundAlertOption: { fundId: detail.id, alert } });
    this.bus.publish(FundAlertHelper.ALERT_DELETE);
  }

  private restoreSheetFund(): void {
    // The event published on construction carries no fund; this one carries the sheet's last fund,
    // if there was one.
    const { lazyFund } = this.facade.getFundAlertStateSnapshot();
    if (lazyFund) this.bus.publish(FundAlertHelper.ALERT_FAB_BUTTON, lazyFund);
  }
}
