/*
 * Draws one side of a units adjustment as a card with the fund label and a row for each figure.
 * Both sides use the same rows, so a figure that belongs to one of them, such as the ratio,
 * reaches its row as undefined on the other. A unit value of 0 stands for an unknown one and is
 * turned into null before it reaches its row, whereas a total amount of 0 is passed on as it is.
 */
import { Component, input } from '@angular/core';
import { DetailCard } from '../../detail/detail-card';
import { DetailRow } from '../../detail/detail-row';
import type { UnitsAdjustmentSide } from '../models/units-adjustment-detail';

/** The holding before or after an adjustment. */
@Component({
  selector: 'app-transaction-history-units-adjustment-detail-item',
  imports: [DetailCard, DetailRow],
  host: { class: 'block' },
  template: `
    @let header = option().header;
    @let datas = option().datas;
    <app-detail-card [title]="header.titleHeader" [inCapitals]="false" [level]="3">
      @if (header.labelHeader; as label) {
        <p class="caps soft m-0 mb-1 text-sm font-bold">{{ label }}</p>
      }
      <dl class="rows m-0">
        <div
          appDetailRow
          label="component.history.units-adjustment.fields.ratio"
          format="plain"
          [value]="datas.ratio"
        ></div>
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
          format="plain"
          [strong]="true"
          [value]="datas.unitNumber"
        ></div>
        <div
          appDetailRow
          label="component.history.units-adjustment.fields.unit-dividend-number"
          format="plain"
          [strong]="true"
          [value]="datas.unitDividendNumber"
        ></div>
        <div
          appDetailRow
          label="component.history.units-adjustment.fields.unit-pledged-number"
          format="plain"
          [strong]="true"
          [value]="datas.unitPlegedNumber"
        ></div>
        <div
          appDetailRow
          label="component.history.units-adjustment.fields.amount"
          format="amount"
          [value]="datas.amount"
        ></div></dl
    ></app-detail-card>
  `,
})
export class UnitsAdjustmentDetailItem {
  /**
   * The title is taken from the side's header, so the component need not know which side it draws.
   * For a side with 5 units and no unit value, the units row gets 5 and the unit value row null.
   */
  readonly option = input.required<UnitsAdjustmentSide>();
}
