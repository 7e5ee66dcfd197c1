/*
 * Turns one company's investments into a filled company card. Amounts decide which rows are
 * projected into it, and an alert looked up through the aggregator facade decides which date it
 * shows and whether that date is marked as outdated. A press of the card's button is passed on as
 * an output, leaving navigation to the parent.
 */
import { Component, inject, input, output } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { switchMap } from 'rxjs';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import type { CompanyInvestments } from '@features/savings/public';
import { AggregatorFacade } from '../data/aggregator-facade';
import { CompanyCard } from './company-card';
import { OutsideGain } from './outside-gain';

/** What the employee holds in one outside product through one company. */
@Component({
  selector: 'app-company-investments-summary-card-component',
  imports: [CompanyCard, ContextUnitPipe, OutsideGain, TranslatePipe],
  host: { class: 'block' },
  template: `
    @let company = companyInvestments();
    @let amounts = company.globalAmounts;
    @let alert = accountAlert();
    <app-company-card
      class="h-full"
      [company]="company.companyLabel"
      [accountManager]="company.accountManagerCompany?.label"
      [lastUpdate]="alert ? alert.lastUpdate : company.lastUpdateDate"
      [isOutdated]="!!alert"
      [isAvailableAtRetirement]="company.isAvailableAtRetirement"
      [buttonLabel]="hasButton() ? 'component.aggregator.assets-composition.show-my-investments' : undefined"
      (opened)="showInvestments.emit()"
    >
      <div>
        <dt>{{ 'component.aggregator.assets-composition.card.savings-label' | translate }}</dt>
        <dd class="amount text-secondary-600">{{ amounts.total | contextUnit }}</dd>
      </div>
      @if (amounts.gainsOrLosses; as gain) {
        <div>
          <dt>{{ (gain < 0 ? 'component.common.losses' : 'component.common.gains') | translate }}</dt>
          <dd><app-outside-gain [gain]="gain" /></dd>
        </div>
      }
      @if (amounts.available > 0 && !company.isAvailableAtRetirement && !company.shareholdings) {
        <div>
          <dt>{{ 'component.aggregator.assets-composition.card.available-label' | translate }}</dt>
          <dd class="amount">{{ amounts.available | contextUnit }}</dd>
        </div>
      }
    </app-company-card>
  `,
})
export class CompanyInvestmentsSummaryCardComponent {
  /**
   * Total savings are shown in any case. A gain of 0, null or undefined has no row, and a negative
   * one is labelled as a loss. The available amount needs to be above 0, and is left out for
   * retirement plans and shareholdings: 400 available shows up for a plain account but not for one
   * with shareholdings.
   */
  readonly companyInvestments = input.required<CompanyInvestments>();
  /** Not where the funds stand below the card. */
  readonly hasButton = input(true);
  /**
   * Emits without a value; the parent knows which company it bound.
   */
  readonly showInvestments = output();

  private readonly aggregator = inject(AggregatorFacade);

  /**
   * Follows the input: another company means another account id, and switchMap then leaves the
   * former account's alert stream. While there is no alert the value is falsy, so the card falls
   * back to the company's own update date without a warning.
   */
  protected readonly accountAlert = toSignal(
    toObservable(this.companyInvestments).pipe(
      switchMap(({ associatedAccountId }) => this.aggregator.accountAlert$(associatedAccountId)),
    ),
  );
}
