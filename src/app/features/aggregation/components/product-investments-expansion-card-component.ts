/*
 * Shows one outside product as a card that opens on its companies. The product comes in as an
 * input, and its total figures stay in the header while each company gets a section below. A
 * company with funds lists them, and one without any falls back to its shareholdings. The chosen
 * unit and performance period are held here rather than in the sections, so a change made in one
 * company or fund reaches the others.
 */
import { Component, input, signal } from '@angular/core';
import { ContextUnit } from '@core/models/context-unit';
import { ExpansionCard } from '@design-system/navigation-cards/expansion-card';
import type { PerformancePeriod } from '@features/funds/public';
import { ContextUnitSwitchComponent } from '@features/funds/public-ui/context-unit-switch-component';
import { FundAssets } from '@features/funds/public-ui/fund-assets';
import type { AggregatedProductInvestments } from '@features/savings/public';
import { CompanyInvestmentsSummaryCardComponent } from './company-investments-summary-card-component';
import { OutsideProductFigures } from './outside-product-figures';
import { ShareholdingsContainerComponent } from './shareholdings-container-component';

/** An outside product that opens on its companies, with the funds or shares of each. */
@Component({
  selector: 'app-product-investments-expansion-card-component',
  imports: [
    CompanyInvestmentsSummaryCardComponent,
    ContextUnitSwitchComponent,
    ExpansionCard,
    FundAssets,
    OutsideProductFigures,
    ShareholdingsContainerComponent,
  ],
  host: { class: 'block' },
  template: `
    @let product = productInvestments();
    <app-expansion-card>
      <div app-expansion-card-header class="py-2">
        <p class="brand font-bold">{{ product.label }}</p>
        <app-outside-product-figures [amounts]="product.amounts" />
      </div>
      <div class="grid grid-cols-1 gap-7 pt-2">
        @for (company of product.companiesInvestments; track company.companyLabel) {
          <section class="grid grid-cols-1 gap-3">
            <app-company-investments-summary-card-component
              [companyInvestments]="company"
              [hasButton]="false"
            />
            @if (company.fundsContainsShares) {
              <app-context-unit-switch-component class="justify-self-end" [(unit)]="unit" />
            }
            @for (fund of company.funds; track $index) {
              <app-fund-assets
                [detail]="fund"
                [amountUnit]="unit()"
                [showGainOrLoss]="unit() === euros"
                [defaultPerfUnit]="period()"
                (perfDateUnitChange)="period.set($event)"
              />
            } @empty {
              <app-shareholdings-container-component [shareholdings]="company.shareholdings" />
            }
          </section>
        }
      </div>
    </app-expansion-card>
  `,
})
export class ProductInvestmentsExpansionCardComponent {
  /**
   * The sections are tracked by company label, so labels need to be distinct within one product.
   */
  readonly productInvestments = input.required<AggregatedProductInvestments>();

  /**
   * A template reaches only members of its class, not imports, so the enum value is exposed here
   * for the comparison that decides whether gains or losses are shown.
   */
  protected readonly euros = ContextUnit.EUR;
  /**
   * Bound both ways to the switch of each company that has one. Starting in euros means gains or
   * losses are visible at first.
   */
  protected readonly unit = signal<ContextUnit>(ContextUnit.EUR);
  /**
   * Default period of the fund lines. A fund that reports another period overwrites it for the
   * whole card.
   */
  protected readonly period = signal<PerformancePeriod>('one');
}
