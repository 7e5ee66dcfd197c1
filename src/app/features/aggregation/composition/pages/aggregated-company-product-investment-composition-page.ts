/*
 * Shows the investments of the holding that was chosen on the page of companies. The choice comes
 * from the facade's state and not from the address, so a visit without one leads back to that
 * page.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { AggregatorRoute } from '@core/navigation/routes/aggregator-route';
import { PageLayout } from '@design-system/page/page-layout';
import { CompanyProductInvestmentsComponent } from '../components/company-product-investments-component';
import { AggregatorPageFacade } from '../data/aggregator-page-facade';
import { setSelectionHeader } from '../data/selection-header';

@Component({
  selector: 'app-aggregated-company-product-investment-composition-page',
  imports: [CompanyProductInvestmentsComponent, PageLayout],
  template: `<app-page-layout><app-company-product-investments-component /></app-page-layout>`,
})
export class AggregatedCompanyProductInvestmentCompositionPage {
  constructor() {
    const aggregator = inject(AggregatorPageFacade);
    const product = toSignal(aggregator.selectedAggregatedProduct$);
    const company = toSignal(aggregator.selectedCompanyProduct$);

    // The company is tested first, because without it the title must be empty for the way back to
    // be taken. An absent part drops out with its dash: Plan and Bank give "Plan - Bank", Plan
    // alone gives "Plan".
    setSelectionHeader(
      () => company() && [product()?.label, company()?.accountManager?.label].filter(Boolean).join(' - '),
      AggregatorRoute.PRODUCT_COMPANIES_FULL,
    );
  }
}
