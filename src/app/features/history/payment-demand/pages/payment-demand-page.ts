/*
 * Loads the selected payment demand and shows it in the history frame. The frame is given the load
 * itself, the container only its value.
 */
import { Component, inject } from '@angular/core';
import { HistoryFrame } from '../../detail/history-frame';
import { loadSelectedDetail } from '../../detail/load-selected-detail';
import { PaymentDemandDetailFactory } from '../builders/payment-demand-detail-factory';
import { PaymentDemandContainer } from '../components/payment-demand-container';

@Component({
  selector: 'app-transaction-history-payment-demand-page',
  imports: [HistoryFrame, PaymentDemandContainer],
  template: `
    <app-history-frame [load]="detail">
      <app-transaction-history-payment-demand-container [detail]="detail.value()" />
    </app-history-frame>
  `,
})
export class PaymentDemandPage {
  private readonly factory = inject(PaymentDemandDetailFactory);

  /**
   * Stands below factory because fields are initialised in order, so the callback finds it even if
   * it runs at once.
   */
  protected readonly detail = loadSelectedDetail('PAYMENT_DEMANDS', (record) =>
    this.factory.buildDetail(record),
  );
}
