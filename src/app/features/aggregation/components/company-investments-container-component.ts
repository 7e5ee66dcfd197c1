/*
 * Shows what is held with one company in one product, looked up through the savings facade by
 * product id and company label. Funds are listed as cards when there are some; otherwise the
 * shareholdings take their place. A unit chosen in the switch is kept here and handed down to the
 * fund cards.
 */
import { Component, inject, input, signal } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { combineLatest, switchMap } from 'rxjs';
import { ContextUnit } from '@core/models/context-unit';
import { ContextUnitSwitchComponent } from '@features/funds/public-ui/context-unit-switch-component';
import { AggregatedSavingFacade } from '../data/aggregated-saving-facade';
import { InvestmentSummaryCardComponent } from './investment-summary-card-component';
import { ShareholdingsContainerComponent } from './shareholdings-container-component';

/**
 * Nothing is rendered until a company has arrived. The switch appears only if the funds contain
 * shares, so without it the unit stays at its initial value. Funds are tracked by index, which
 * tolerates two funds with equal contents.
 */
@Component({
  selector: 'app-company-investments-container-component',
  imports: [ContextUnitSwitchComponent, InvestmentSummaryCardComponent, ShareholdingsContainerComponent],
  host: { class: 'block' },
  template: `
    @if (company(); as company) {
      <div class="mb-3 flex flex-wrap items-center justify-between gap-3 px-1">
        <h2 class="tq5-component-heading m-0 text-(length:--app-h3) leading-(--app-h3-line)">
          {{ company.companyLabel }}
        </h2>
        @if (company.fundsContainsShares) {
          <app-context-unit-switch-component [(unit)]="unit" />
        }
      </div>
      @if (company.funds.length) {
        <div class="card-columns">
          @for (fund of company.funds; track $index) {
            <app-investment-summary-card-component [investment]="fund" [unit]="unit()" />
          }
        </div>
      } @else {
        <app-shareholdings-container-component [shareholdings]="company.shareholdings" />
      }
    }
  `,
})
export class CompanyInvestmentsContainerComponent {
  readonly productId = input.required<string>();
  readonly companyLabel = input.required<string>();

  private readonly savings = inject(AggregatedSavingFacade);

  /**
   * Two-way bound to the switch, so a choice made there reaches the fund cards at once.
   */
  protected readonly unit = signal<ContextUnit>(ContextUnit.EUR);
  /**
   * Either input changing starts a new lookup, and switchMap drops the previous one so that a late
   * answer can't replace the newer company. That also discards the mixed pair that can occur when
   * both inputs change together. The signal is undefined before the first answer.
   */
  protected readonly company = toSignal(
    combineLatest([toObservable(this.productId), toObservable(this.companyLabel)]).pipe(
      switchMap(([id, label]) => this.savings.aggregatedCompanyProductInvestments$(id, label)),
    ),
  );
}
