/*
 * Draws a units adjustment as a header followed by the holding before and the holding after, both
 * with the same item component.
 */
import { Component, input } from '@angular/core';
import { DetailHeader } from '../../detail/detail-header';
import type { UnitsAdjustmentDetail } from '../models/units-adjustment-detail';
import { UnitsAdjustmentDetailItem } from './units-adjustment-detail-item';

/**
 * Inside the block, detail is the value already read and checked, not the input signal of the same
 * name.
 */
@Component({
  selector: 'app-transaction-history-units-adjustment-detail',
  imports: [DetailHeader, UnitsAdjustmentDetailItem],
  host: { class: 'grid grid-cols-1 gap-3' },
  template: `
    @if (detail(); as detail) {
      <app-detail-header
        [title]="detail.dataTitle"
        [date]="detail.demandeDate"
        [status]="detail.detailStatus"
        [companyName]="detail.companyName"
      />
      <app-transaction-history-units-adjustment-detail-item [option]="detail.beforeAdjustment" />
      <app-transaction-history-units-adjustment-detail-item [option]="detail.afterAdjustment" />
    }
  `,
})
export class UnitsAdjustmentDetailComponent {
  /**
   * Optional, because the page passes its value on even when there is none; nothing is then drawn.
   */
  readonly detail = input<UnitsAdjustmentDetail>();
}
