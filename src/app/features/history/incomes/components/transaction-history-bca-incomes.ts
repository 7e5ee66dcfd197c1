/*
 * Assembles the income detail: a header, a section with the yearly cards, and the payment card if
 * there is one. Nothing is rendered until a detail is given. Block titles appear only for mixed
 * statuses, since a shared block has none. A card counts as the total when it is first among
 * several, which relies on the factory's order.
 */
import { Component, input } from '@angular/core';
import { DetailHeader } from '../../detail/detail-header';
import { DetailSection } from '../../detail/detail-section';
import type { BcaIncomesDetailVm } from '../models/bca-incomes-detail-vm';
import { BlocRegulation } from './bloc-regulation';
import { TransactionHistoryBcaIncomeYearExercice } from './transaction-history-bca-income-year-exercice';

@Component({
  selector: 'app-transaction-history-bca-incomes',
  imports: [BlocRegulation, DetailHeader, DetailSection, TransactionHistoryBcaIncomeYearExercice],
  host: { class: 'block' },
  template: `
    @if (detail(); as detail) {
      <app-detail-header
        [title]="detail.title"
        [date]="detail.requestDate"
        [status]="detail.statusLabel"
        [companyName]="detail.companyName"
      />
      <app-detail-section
        heading="component.history.bca-incomes.fields.my-assets"
        [count]="detail.issuingCount"
      >
        @for (block of detail.dataDetails; track block) {
          @if (detail.isMultiStatus) {
            <h3 class="m-0 mt-1 text-base font-semibold">{{ block.title }}</h3>
          }
          @for (exercice of block.exercicesByYear; track exercice) {
            <app-transaction-history-bca-income-year-exercice
              [option]="exercice"
              [isTotal]="$first && $count > 1"
            />
          }
        }
      </app-detail-section>
      @if (detail.regulationBlock; as payment) {
        <app-bloc-regulation class="mt-6" [data]="payment" />
      }
    }
  `,
})
export class TransactionHistoryBcaIncomes {
  /**
   * Optional, so the page can bind it before loading ends. Blocks are tracked by object identity,
   * hence a rebuilt detail also rebuilds its cards.
   */
  readonly detail = input<BcaIncomesDetailVm>();
}
