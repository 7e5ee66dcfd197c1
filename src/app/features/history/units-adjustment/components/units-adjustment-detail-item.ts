import { Component, input } from '@angular/core';
import { Heading } from '@design-system/text/heading';
import { DetailRow } from '../../detail/detail-row';
import type { UnitsAdjustmentSide } from '../models/units-adjustment-detail';

/** The holding before or after an adjustment. Ratio and units show as received, without rounding. */
@Component({
  selector: 'app-transaction-history-units-adjustment-detail-item',
  imports: [DetailRow, Heading],
  host: { class: 'tq5-theme-layer-xs block p-4' },
  template: `
    @let header = option().header;
    @let datas = option().datas;
    <app-heading class="[&>*]:m-0" variant="h3">{{ header.titleHeader }}</app-heading>
    @if (header.labelHeader; as label) {
      <p class="caps my-1 text-sm font-bold text-primary-600">{{ label }}</p>
    }
    <dl class="rows m-0">
      <div appDetailRow label="component.history.units-adjustment.fields.ratio" [value]="datas.ratio"></div>
      <div
        appDetailRow
        label="component.history.units-adjustment.fields.unit-value"
        format="amount"
        [value]="datas.unitValue || null"
      ></div>
      <div
        appDetailRow
        label="component.history.units-adjustment.fields.date"
        format="date"
        [value]="datas.date"
      ></div>
      <div
        appDetailRow
        label="component.history.units-adjustment.fields.unit-number"
        [strong]="true"
        [value]="datas.unitNumber"
      ></div>
      <div
        appDetailRow
        label="component.history.units-adjustment.fields.unit-dividend-number"
        [strong]="true"
        [value]="datas.unitDividendNumber"
      ></div>
      <div
        appDetailRow
        label="component.history.units-adjustment.fields.unit-pledged-number"
        [strong]="true"
        [value]="datas.unitPlegedNumber"
      ></div>
      <div
        appDetailRow
        label="component.history.units-adjustment.fields.amount"
        format="amount"
        [value]="datas.amount"
      ></div>
    </dl>
  `,
})
export class UnitsAdjustmentDetailItem {
  readonly option = input.required<UnitsAdjustmentSide>();
}
