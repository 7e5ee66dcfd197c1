/*
 * Loads the selected units adjustment, has the factory build its detail and shows it inside the
 * history frame.
 */
import { Component, inject } from '@angular/core';
import { HistoryFrame } from '../../detail/history-frame';
import { loadSelectedDetail } from '../../detail/load-selected-detail';
import { UnitsAdjustmentDetailFactory } from '../builders/units-adjustment-detail-factory';
import { UnitsAdjustmentDetailComponent } from '../components/units-adjustment-detail-component';

/**
 * The value is passed on without a check, since the detail component accepts undefined and then
 * draws nothing.
 */
@Component({
  selector: 'app-transaction-history-units-adjustment',
  imports: [HistoryFrame, UnitsAdjustmentDetailComponent],
  template: `
    <app-history-frame [load]="detail">
      <app-transaction-history-units-adjustment-detail [detail]="detail.value()" />
    </app-history-frame>
  `,
})
export class TransactionHistoryUnitsAdjustment {
  private readonly factory = inject(UnitsAdjustmentDetailFactory);

  /**
   * The record may be missing here; the factory answers that with undefined.
   */
  protected readonly detail = loadSelectedDetail('UNIT_ADJUSTMENTS', (record) =>
    this.factory.buildDetail(record),
  );
}
