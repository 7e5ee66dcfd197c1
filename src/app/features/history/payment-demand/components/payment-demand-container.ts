/*
 * Passes the detail it is given, which may be undefined, unchanged to the detail component, and
 * adds nothing of its own but a block-level host.
 */
import { Component, input } from '@angular/core';
import type { PaymentDemandDetail } from '../models/payment-demand-detail';
import { PaymentDemandDetailComponent } from './payment-demand-detail-component';

@Component({
  selector: 'app-transaction-history-payment-demand-container',
  imports: [PaymentDemandDetailComponent],
  host: { class: 'block' },
  template: `<app-transaction-history-payment-demand-detail [detail]="detail()" />`,
})
export class PaymentDemandContainer {
  readonly detail = input<PaymentDemandDetail>();
}
