import { Component, input } from '@angular/core';
import { Heading } from '@design-system/text/heading';
import { TranslatePipe } from '@ngx-translate/core';
import { DetailHeader } from '../../detail/detail-header';
import type { BcaIncomesDetailVm } from '../models/bca-incomes-detail-vm';
import { BlocRegulation } from './bloc-regulation';
import { TransactionHistoryBcaIncomeYearExercice } from './transaction-history-bca-income-year-exercice';

@Component({
  selector: 'app-transaction-history-bca-incomes',
  imports: [BlocRegulation, DetailHeader, Heading, TransactionHistoryBcaIncomeYearExercice, TranslatePipe],
  host: { class: 'flex flex-col gap-3' },
  template: `
    @if (detail(); as detail) {
      <app-detail-header
        [title]="detail.title"
        [date]="detail.requestDate"
        [status]="detail.statusLabel"
        [companyName]="detail.companyName"
      />
      <div class="mt-4 flex flex-wrap items-baseline justify-between gap-x-4">
        <app-heading class="[&>*]:my-0" variant="h3">{{
          'component.history.bca-incomes.fields.my-assets' | translate
        }}</app-heading>
        <span class="soft text-sm">{{ detail.issuingCount }}</span>
      </div>
      @for (block of detail.dataDetails; track block) {
        @if (detail.isMultiStatus) {
          <app-heading class="[&>*]:mt-1 [&>*]:mb-0" variant="h3">{{ block.title }}</app-heading>
        }
        @for (exercice of block.exercicesByYear; track exercice) {
          <app-transaction-history-bca-income-year-exercice [option]="exercice" />
        }
      }
      @if (detail.regulationBlock; as payment) {
        <app-bloc-regulation class="mt-4" [data]="payment" />
      }
    }
  `,
})
export class TransactionHistoryBcaIncomes {
  readonly detail = input<BcaIncomesDetailVm>();
}
