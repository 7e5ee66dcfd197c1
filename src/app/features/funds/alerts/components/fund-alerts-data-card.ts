/*
 * Draws one alert as a card with its unit values, thresholds, status and expiry, and two links.
 * The texts arrive already formatted in the card data, so the template mostly decides which rows
 * to show. One link opens the fund sheet directly through a service; the other hands the whole
 * card to the parent, which decides how the alert is managed.
 */
import { Component, inject, input, output } from '@angular/core';
import { FundSheetOrigin } from '@core/analytics/catalogue/fund-traces';
import { Link } from '@design-system/links/link';
import { Badge } from '@design-system/text/badge';
import { TranslatePipe } from '@ngx-translate/core';
import { FundSheetOpener } from '../../public-ui/fund-sheet-opener';
import type { FundAlertData } from '../models/fund-alert';

/**
 * Threshold rows depend on the raw numbers `topVal` and `lowVal`, so a missing threshold and one
 * of 0 both leave their row out. The expiry row depends on its formatted text. The badge takes its
 * text from the translated `status`, but its colour from the code in `alertStatus`, which does not
 * change with the language.
 */
@Component({
  selector: 'app-fund-alerts-data-card',
  imports: [Badge, Link, TranslatePipe],
  host: { class: 'block' },
  template: `
    @let alert = data();
    @let title = alert.fundLabel | translate;
    <article class="tq5-theme-layer-xs p-4" [attr.aria-label]="title">
      <p class="caps mb-1 text-sm font-bold">{{ title }}</p>
      <div class="grid gap-x-10 md:grid-cols-2">
        <dl class="rows">
          <div>
            <dt>{{ alert.valuePartField }}</dt>
            <dd class="amount">{{ alert.valuePartValue }}</dd>
          </div>
          <div>
            <dt>{{ alert.referenceValuePartField }}</dt>
            <dd class="amount">{{ alert.referenceValuePartValue }}</dd>
          </div>
        </dl>
        <dl class="rows max-md:mt-1.25">
          @if (alert.topVal) {
            <div>
              <dt>{{ 'component.fund-alert-management.detail.top-value-field' | translate }}</dt>
              <dd class="amount">{{ alert.topValue }}</dd>
            </div>
          }
          @if (alert.lowVal) {
            <div>
              <dt>{{ 'component.fund-alert-management.detail.low-value-field' | translate }}</dt>
              <dd class="amount">{{ alert.lowValue }}</dd>
            </div>
          }
          <div>
            <dt>{{ 'component.fund-alert-management.detail.status-field' | translate }}</dt>
            <dd>
              <app-badge
                [text]="alert.status"
                [color]="alert.alertStatus === 'ACTIVE' ? 'success' : 'neutral'"
              />
            </dd>
          </div>
          @if (alert.expirationDate) {
            <div>
              <dt>{{ 'component.fund-alert-management.detail.date-field' | translate }}</dt>
              <dd>{{ alert.expirationDate }}</dd>
            </div>
          }
        </dl>
      </div>
      <hr class="divider my-3" />
      <div class="flex flex-wrap justify-between gap-x-4 gap-y-3">
        <app-link (click)="openSheet()">{{ 'component.fund.details-link' | translate }}</app-link>
        <app-link (click)="manageAlert.emit(alert)">{{
          'component.fund-alert-management.detail.button.manage-alert' | translate
        }}</app-link>
      </div>
    </article>
  `,
})
export class FundAlertsDataCard {
  readonly data = input.required<FundAlertData>();
  /**
   * Emits the card as received, raw values included, because the fund line of the form is rebuilt
   * from them.
   */
  readonly manageAlert = output<FundAlertData>();

  private readonly sheet = inject(FundSheetOpener);

  /**
   * Reads the card at the click, so the sheet matches what is shown even if the input has changed.
   * The label is passed on as stored, not as the translated title, and `fundIds` stays empty
   * because a card knows no fund but its own.
   */
  protected openSheet(): void {
    const { fundId, fundLabel } = this.data();
    this.sheet.open(fundLabel, { fundId, fundIds: [], fundOrigin: FundSheetOrigin.FUND, productLabel: '' });
  }
}
