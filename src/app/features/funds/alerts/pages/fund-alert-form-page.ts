import { Component, inject, viewChild } from '@angular/core';
import type { FundAlertFormData } from '@core/api/builders/fund-alert-query-builder';
import { EventBus } from '@core/events/event-bus';
import { PageStack } from '@core/navigation/page-stack';
import { createWrite } from '@core/page/create-write';
import { onEachVisit } from '@core/page/on-each-visit';
import { ButtonConfig } from '@design-system/buttons/button-config';
import { PageLayout } from '@design-system/page/page-layout';
import { finalize, NEVER } from 'rxjs';
import { FundAlertHelper } from '../builders/fund-alert-helper';
import { FundAlertForm } from '../components/fund-alert-form';
import { FundAlertFacade } from '../data/fund-alert-facade';

const BUTTON = 'component.fund-alert-management.form.button';

/** Creates, changes, reactivates or deletes the alert of the fund that the opening screen has stored. */
@Component({
  selector: 'app-fund-alert-form-page',
  imports: [FundAlertForm, PageLayout],
  template: `
    <app-page-layout
      [primaryAction]="form()?.isFormValid() ? submitAction : undefined"
      [secondaryAction]="existingAlert?.status === 'ACTIVE' ? deleteAction : undefined"
    >
      @if (detail) {
        <app-fund-alert-form [fundDetail]="detail" [existingAlert]="existingAlert" />
      }
    </app-page-layout>
  `,
})
export class FundAlertFormPage {
  private readonly facade = inject(FundAlertFacade);
  private readonly bus = inject(EventBus);
  private readonly pages = inject(PageStack);

  protected readonly form = viewChild(FundAlertForm);
  protected readonly detail = this.facade.getFundAlertStateSnapshot().fundDetailByFcp;
  private readonly alert = this.detail?.fundAlertOption?.alert;
  protected readonly existingAlert = this.alert ? this.facade.getFundAlertById(this.alert.id) : undefined;

  private readonly save = createWrite(
    (data: FundAlertFormData) => this.facade.saveFundAlert(this.existingAlert, data),
    () => this.pages.back(),
  );
  protected readonly submitAction = new ButtonConfig({
    // A cancelled alert has no label of its own, but the sheet still leads here.
    label: FundAlertHelper.getSubmitButtonLabel(this.existingAlert) || `${BUTTON}.update`,
    onClick: () => this.submit(),
  });
  protected readonly deleteAction = new ButtonConfig({
    label: `${BUTTON}.delete`,
    variant: 'outline',
    onClick: () => this.askToDelete(),
  });

  constructor() {
    this.bus.publish(FundAlertHelper.ALERT_FAB_BUTTON);
    onEachVisit(() => NEVER.pipe(finalize(() => this.restoreSheetFund()))).subscribe();
  }

  private submit(): void {
    const data = this.form()?.getFormData();
    if (data) this.save.run(data);
  }

  /** The overlay reads the stored fund, which is another one once this page has been covered. */
  private askToDelete(): void {
    this.facade.setFundDetailByFcp(this.detail);
    this.bus.publish(FundAlertHelper.ALERT_DELETE);
  }

  private restoreSheetFund(): void {
    const { lazyFund } = this.facade.getFundAlertStateSnapshot();
    if (lazyFund) this.bus.publish(FundAlertHelper.ALERT_FAB_BUTTON, lazyFund);
  }
}
