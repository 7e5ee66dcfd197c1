/*
 * Lists what the company product selected in the facade contains: funds first, then available and
 * blocked shares. The selection arrives as a signal, from which the unit switch and the share
 * sections are computed. The switch and the fund cards share one unit signal, so a change there
 * redraws every fund. Share cards are not given the unit and stay with their own default, euros.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { ContextUnit } from '@core/models/context-unit';
import { ContextUnitSwitchComponent } from '@features/funds/public-ui/context-unit-switch-component';
import { AggregatorPageFacade } from '../data/aggregator-page-facade';
import { AggregatedShareholdingAssetsComposition } from './aggregated-shareholding-assets-composition';
import { InvestmentCardComponent } from './investment-card-component';

/**
 * Common start of the two section titles, which are translated in the template.
 */
const TEXTS = 'component.aggregator.assets-composition.shareholding-element';

/** The funds or shares of the chosen company. */
@Component({
  selector: 'app-company-product-investments-component',
  imports: [
    AggregatedShareholdingAssetsComposition,
    ContextUnitSwitchComponent,
    InvestmentCardComponent,
    TranslatePipe,
  ],
  host: { class: 'block' },
  template: `
    @if (product(); as product) {
      <div class="mb-3 flex flex-wrap items-center justify-between gap-3 px-1">
        <div>
          <h2 class="tq5-component-heading m-0 text-(length:--app-h3) leading-(--app-h3-line)">
            {{ product.company?.label }}
          </h2>
          @if (product.planLabel) {
            <p class="text-sm">{{ product.planLabel }}</p>
          }
        </div>
        @if (hasUnits()) {
          <app-context-unit-switch-component [(unit)]="unit" />
        }
      </div>
      <div class="card-columns">
        @for (fund of product.funds; track $index) {
          <app-investment-card-component
            [title]="fund.title"
            [total]="fund.amount"
            [gainsOrLosses]="fund.gainOrLoss"
            [shares]="fund.shares"
            [unit]="unit()"
          />
        }
      </div>
      <div class="grid grid-cols-1 gap-7">
        @for (block of shareholdings(); track block.title) {
          <section>
            <h3 class="tq5-component-heading mx-1 mt-0 mb-3">{{ block.title | translate }}</h3>
            <div class="card-columns">
              @for (investment of block.lines; track $index) {
                <app-aggregated-shareholding-assets-composition [investment]="investment" />
              }
            </div>
          </section>
        }
      </div>
    }
  `,
})
export class CompanyProductInvestmentsComponent {
  /**
   * Undefined until a company product is selected, and the template then draws nothing. The facade
   * is injected in the field itself, which works because field initialisers run in the injection
   * context.
   */
  protected readonly product = toSignal(inject(AggregatorPageFacade).selectedCompanyProduct$);
  /**
   * Bound both ways to the switch. It starts in euros, which is also what is used when the switch
   * is not shown.
   */
  protected readonly unit = signal<ContextUnit>(ContextUnit.EUR);
  /**
   * The switch needs at least one fund with both a share count and an amount other than 0. Funds
   * with 5 shares and no amount, or an amount and no shares, do not bring it up.
   */
  protected readonly hasUnits = computed(() =>
    this.product()?.funds.some((fund) => fund.shares && fund.amount),
  );
  /**
   * Available shares come before blocked ones, and a section without lines is dropped so that no
   * heading stands alone. With 2 available lines and none blocked, one section remains. The titles
   * differ, which lets the template track the sections by them.
   */
  protected readonly shareholdings = computed(() => {
    // The empty defaults cover the time before a product is selected, when both lists would
    // otherwise be undefined and have no length to test.
    const { availableShareHoldingFunds = [], blockedShareHoldingFunds = [] } = this.product() ?? {};
    return [
      { title: `${TEXTS}.available`, lines: availableShareHoldingFunds },
      { title: `${TEXTS}.blocked`, lines: blockedShareHoldingFunds },
    ].filter(({ lines }) => lines.length);
  });
}
