/*
 * Shows a built dividend: the header, then a section with the calculation and, where there is one,
 * the settlement of the payment.
 */
import { Component, input } from '@angular/core';
import { DetailHeader } from '../../detail/detail-header';
import { DetailSection } from '../../detail/detail-section';
import type { DividendDetailVm } from '../models/dividend-detail-vm';
import { DividendCard } from './dividend-card';
import { RegulationCard } from './regulation-card';

@Component({
  selector: 'app-transaction-history-dividend',
  imports: [DetailHeader, DetailSection, DividendCard, RegulationCard],
  host: { class: 'tq5-component-transaction-history-dividend-detail block' },
  template: `
    @if (dividendDetail(); as detail) {
      <app-detail-header
        [title]="detail.title"
        [date]="detail.requestDate"
        [status]="detail.statusLabel"
        [companyName]="detail.companyName"
      />
      <app-detail-section
        [heading]="detail.paid ? 'component.history.dividend.calculate-dividend' : undefined"
      >
        <app-dividend-card [dividendCard]="detail.dividendCard" />
        @if (detail.regulationCard; as regulationCard) {
          <app-regulation-card [regulationCard]="regulationCard" />
        }
      </app-detail-section>
    }
  `,
})
export class TransactionHistoryDividend {
  /**
   * Optional because the page passes undefined until the record is loaded, and nothing is rendered
   * meanwhile. The section's heading follows the PAID status and the second card follows the
   * presence of a payment, so either can appear without the other.
   */
  readonly dividendDetail = input<DividendDetailVm>();
}
