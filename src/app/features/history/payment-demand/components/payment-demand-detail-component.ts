/*
 * Renders a payment demand from one optional input: a header with status, method and company, a
 * section with a card for each payment, and a note on the PFU if it applies. The model arrives
 * ready for display: flags and texts are read from it and nothing is computed here. A total goes
 * through the same card component as the payments and is told apart by a flag.
 */
import { Component, input } from '@angular/core';
import { Paragraph } from '@design-system/text/paragraph';
import { TranslatePipe } from '@ngx-translate/core';
import { DetailHeader } from '../../detail/detail-header';
import { DetailRow } from '../../detail/detail-row';
import { DetailSection } from '../../detail/detail-section';
import type { PaymentDemandDetail } from '../models/payment-demand-detail';
import { PaymentDemandInvestmentOptionComponent } from './payment-demand-investment-option';

@Component({
  selector: 'app-transaction-history-payment-demand-detail',
  imports: [
    DetailHeader,
    DetailRow,
    DetailSection,
    Paragraph,
    PaymentDemandInvestmentOptionComponent,
    TranslatePipe,
  ],
  host: { class: 'block' },
  template: `
    @if (detail(); as detail) {
      <app-detail-header
        [title]="detail.dataTitle"
        [date]="detail.demandeDate"
        [status]="detail.detailStatus"
      >
        <div
          appDetailRow
          label="component.history.payment-demand.fields.datas.payment-method"
          [value]="detail.paymentMethod"
        ></div>
        <div appDetailRow label="component.history.company" [value]="detail.companyName"></div>
      </app-detail-header>
      <app-detail-section
        [heading]="detail.hasNoProductAndNoFund ? undefined : 'component.history.from-placement'"
        [count]="detail.paymentProductInvestmentOptionNumber"
      >
        @for (item of detail.paymentsItems; track $index) {
          <app-transaction-history-payment-demand-investment-option
            [option]="item"
            [displayPaymentMethod]="detail.hasAlreadyDisplayedPaymentMethod"
          />
        }
        @if (detail.totalBlock; as total) {
          <app-transaction-history-payment-demand-investment-option [option]="total" [isTotal]="true" />
        }
      </app-detail-section>
      @if (detail.pfuInfo) {
        <div class="mt-6">
          <app-paragraph variant="p2" weight="bold">{{
            'component.history.payment-demand.pfu.title' | translate
          }}</app-paragraph>
          <app-paragraph variant="p2">{{ detail.pfuLabel }}</app-paragraph>
        </div>
      }
    }
  `,
})
export class PaymentDemandDetailComponent {
  readonly detail = input<PaymentDemandDetail>();
}
