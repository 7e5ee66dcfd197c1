/*
 * Shows a card for each company of the chosen product, and leads on to the investments of the one
 * whose footer is clicked. The product comes in through the facade's state, and the chosen company
 * goes out the same way for the next page to read.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { PageStack } from '@core/navigation/page-stack';
import { AggregatorRoute } from '@core/navigation/routes/aggregator-route';
import { PageLayout } from '@design-system/page/page-layout';
import { CompanyProductInformationCardComponent } from '../components/company-product-information-card-component';
import { AggregatorPageFacade } from '../data/aggregator-page-facade';
import { setSelectionHeader } from '../data/selection-header';
import type { AggregatedCompanyAssetsComposition } from '../models/composition';

/** The companies through which the employee holds the chosen product. */
@Component({
  selector: 'app-aggregated-product-company-composition-page',
  imports: [CompanyProductInformationCardComponent, PageLayout],
  template: `
    <app-page-layout
      ><div class="card-columns">
        @for (company of product()?.compositionByCompany; track $index) {
          <app-company-product-information-card-component
            [companyProduct]="company"
            (footerHasBeenClicked)="open(company)"
          />
        }</div
    ></app-page-layout>
  `,
})
export class AggregatedProductCompanyCompositionPage {
  private readonly aggregator = inject(AggregatorPageFacade);
  private readonly pages = inject(PageStack);

  /**
   * Undefined until a product has been chosen; the template then shows no cards.
   */
  protected readonly product = toSignal(this.aggregator.selectedAggregatedProduct$);

  constructor() {
    // Must run during construction, since setSelectionHeader calls inject. The title is passed as
    // a function so that a later visit reads the product of that moment.
    setSelectionHeader(() => this.product()?.label, AggregatorRoute.SAVING_DETAIL_FULL);
  }

  protected open(company: AggregatedCompanyAssetsComposition): void {
    // Comes before the move: the next page goes back when it finds no company in the state.
    this.aggregator.updateSelectedCompanyProduct(company);
    void this.pages.forward(AggregatorRoute.COMPANY_PRODUCT_COMPOSITION_FULL);
  }
}
