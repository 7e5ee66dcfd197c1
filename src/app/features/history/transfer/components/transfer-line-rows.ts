/*
 * Lists the figures of a transfer line, running from the rate and gross amount through the
 * deductions to the net, then availability and shares. The same rows serve funds, totals and
 * nested contributions on both sides, so many fields are absent from any given line and are handed
 * to their row as undefined. What differs by side is chosen either by the isIssuingFund flag or by
 * which fields the factory has set.
 */
import { Component, input } from '@angular/core';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { ProductCompartmentComponent } from '@design-system/links/product-compartment-component';
import { TranslatePipe } from '@ngx-translate/core';
import { DetailRow } from '../../detail/detail-row';
import type { TransferLineVm } from '../models/transfer-detail-vm';

/**
 * The amount and net rows are marked always, unlike the others. The arbitration fee row depends on
 * its label, which the factory sets on issuing fund lines alone, so receiving lines and totals go
 * without it. The two rows for the number of shares have the same label, but a line built by the
 * factory fills at most one: divested when issuing, invested when receiving. The share value falls
 * back from divested to invested with ??, so a divested value of 0 is kept.
 */
@Component({
  selector: 'app-transaction-history-transfer-detail-investment-option-content-component',
  imports: [DetailRow, LocalDateFormatPipe, ProductCompartmentComponent, TranslatePipe],
  host: { class: 'block' },
  template: `
    @let line = option();
    <dl class="rows m-0">
      <div
        appDetailRow
        label="component.history.transfer.detail.rate"
        format="plain"
        [value]="line.rate"
      ></div>
      <div
        appDetailRow
        [label]="
          isIssuingFund()
            ? 'component.history.transfer.detail.issuing-amount'
            : 'component.history.transfer.detail.receiving-amount'
        "
        format="amount"
        [value]="line.amount"
        [always]="true"
      ></div>
      <div
        appDetailRow
        label="component.history.transfer.detail.entrance-fee"
        format="amount"
        [value]="line.entranceFee"
      ></div>
      <div
        appDetailRow
        label="component.history.transfer.detail.redemption-fee"
        format="amount"
        [value]="line.redemptionFee"
      ></div>
      @if (line.arbitrationFeeLabel; as label) {
        <div appDetailRow [label]="label" format="amount" [value]="line.arbitrationFee"></div>
      }
      <div
        appDetailRow
        label="component.history.transfer.detail.csg-crds"
        format="amount"
        [value]="line.csgGrds"
      ></div>
      <div
        appDetailRow
        label="component.history.transfer.detail.total-net"
        format="amount"
        [value]="line.totalNetAmount"
        [strong]="true"
        [always]="true"
      ></div>
      @if (isIssuingFund()) {
        <div
          appDetailRow
          label="component.history.transfer.detail.availability-date"
          [value]="
            line.isAvailable
              ? ('component.common.available' | translate)
              : (line.availabilityDate | localDateFormat)
          "
        ></div>
        @if (line.compartmentType; as type) {
          <div>
            <dt>{{ 'component.history.transfer.detail.compartment' | translate }}</dt>
            <dd class="[&_p]:text-right [&_p]:font-semibold">
              <app-product-compartment-component [type]="type" />
            </dd>
          </div>
        }
      }
      <div
        appDetailRow
        label="component.history.transfer.detail.shares-divested-number"
        format="units"
        [value]="line.sharesDivestedNumber"
        [strong]="true"
      ></div>
      <div
        appDetailRow
        label="component.history.transfer.detail.shares-divested-number"
        format="units"
        [value]="line.sharesInvestedNumber"
      ></div>
      <div
        appDetailRow
        label="component.history.transfer.detail.shares-divested-value"
        format="unitValue"
        [value]="line.sharesDivestedValue ?? line.sharesInvestedValue"
        [tooltipTitle]="line.sharesValueTooltipTitle"
        [tooltip]="line.sharesValueTooltipContent"
      ></div>
      <div
        appDetailRow
        label="component.history.transfer.detail.floor-value"
        format="amount"
        [value]="line.floorValue"
      ></div>
    </dl>
  `,
})
export class TransferLineRows {
  readonly option = input.required<TransferLineVm>();
  /**
   * Changes the label of the amount and lets in the availability and compartment rows. A fund that
   * is available now shows that word in place of its date.
   */
  readonly isIssuingFund = input(false);
}
