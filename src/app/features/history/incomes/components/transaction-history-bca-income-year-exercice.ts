import { Component, input } from '@angular/core';
import { DetailRow } from '../../detail/detail-row';
import type { BcaIncomeYearExerciceVm } from '../models/bca-incomes-detail-vm';

/** The interest of one tax year, or of all of them together. */
@Component({
  selector: 'app-transaction-history-bca-income-year-exercice',
  imports: [DetailRow],
  host: { class: 'tq5-theme-layer-xs block p-4' },
  template: `
    @let year = option();
    @if (year.title) {
      <h4 class="m-0 mb-1 text-base font-bold text-primary-600">{{ year.title }}</h4>
    }
    <dl class="rows m-0">
      <div
        appDetailRow
        label="component.history.bca-incomes.fields.initial-amount"
        format="amount"
        [value]="year.initialAmount"
      ></div>
      <div
        appDetailRow
        label="component.history.bca-incomes.fields.already-capitalized-interests"
        format="amount"
        [value]="year.alreadyCapitalizedInterests"
      ></div>
      <div
        appDetailRow
        label="component.history.bca-incomes.fields.new-calculated-gross-interests"
        format="amount"
        [value]="year.newCalculatedGrossInterests"
      ></div>
      <div
        appDetailRow
        label="component.history.bca-incomes.fields.social-contributions"
        format="amount"
        [value]="year.socialContributions"
      ></div>
      <div
        appDetailRow
        label="component.history.bca-incomes.fields.withholding-tax"
        format="amount"
        [value]="year.withholdingTax"
      ></div>
      <div
        appDetailRow
        label="component.history.bca-incomes.fields.new-net-interests"
        format="amount"
        [value]="year.newNetInterests"
      ></div>
      <div
        appDetailRow
        label="component.history.bca-incomes.fields.total-amount-after-interest-calculation"
        format="amount"
        [value]="year.totalAmountAfterInterestCalculation"
        [strong]="true"
      ></div>
    </dl>
  `,
})
export class TransactionHistoryBcaIncomeYearExercice {
  readonly option = input.required<BcaIncomeYearExerciceVm>();
}
