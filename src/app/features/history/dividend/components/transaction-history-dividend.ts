import { Component, input } from '@angular/core';
import { Heading } from '@design-system/text/heading';
import { TranslatePipe } from '@ngx-translate/core';
import { DetailHeader } from '../../detail/detail-header';
import type { DividendDetailVm } from '../models/dividend-detail-vm';
import { DividendCard } from './dividend-card';
import { RegulationCard } from './regulation-card';

@Component({
  selector: 'app-transaction-history-dividend',
  imports: [DetailHeader, DividendCard, Heading, RegulationCard, TranslatePipe],
  host: { class: 'tq5-component-transaction-history-dividend-detail flex flex-col gap-3' },
  template: `
    @if (dividendDetail(); as detail) {
      <app-detail-header
        [title]="detail.title"
        [date]="detail.requestDate"
        [status]="detail.statusLabel"
        [companyName]="detail.companyName"
      />
      @if (detail.paid) {
        <app-heading class="[&>*]:mt-4 [&>*]:mb-0" variant="h3">{{
          'component.history.dividend.calculate-dividend' | translate
        }}</app-heading>
      }
      <app-dividend-card [dividendCard]="detail.dividendCard" />
      @if (detail.regulationCard; as regulationCard) {
        <app-regulation-card [regulationCard]="regulationCard" />
      }
    }
  `,
})
export class TransactionHistoryDividend {
  readonly dividendDetail = input<DividendDetailVm>();
}
