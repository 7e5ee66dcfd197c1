/*
 * Shows one set of yearly figures as a card, from the initial amount through interest and
 * deductions to the final amount. The same template serves a single year and the total, because
 * both share one view model; only the title and the total flag differ. Which rows appear depends
 * on the nulls set by the factory: a paid year keeps just the initial amount and the net interest,
 * while a reinvested one can fill them all.
 */
import { Component, input } from '@angular/core';
import { DetailCard } from '../../detail/detail-card';
import { DetailRow } from '../../detail/detail-row';
import type { BcaIncomeYearExerciceVm } from '../models/bca-incomes-detail-vm';

/** The interest of one tax year, or of all of them together. */
@Component({
  selector: 'app-transaction-history-bca-income-year-exercice',
  imports: [DetailCard, DetailRow],
  host: { class: 'block' },
  template: `
    @let year = option();
    <app-detail-card [title]="year.title" [inCapitals]="false" [isTotal]="isTotal()">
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
        ></div></dl
    ></app-detail-card>
  `,
})
export class TransactionHistoryBcaIncomeYearExercice {
  /**
   * Deductions come in negative, so the template must not negate them again.
   */
  readonly option = input.required<BcaIncomeYearExerciceVm>();
  /**
   * Off by default. The parent sets it for the first of several cards in a block.
   */
  readonly isTotal = input(false);
}
