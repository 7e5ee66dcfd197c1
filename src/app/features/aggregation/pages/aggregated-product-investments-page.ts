/*
 * Lists the companies of one outside product as cards, and opens the investments of the card that
 * is chosen. The product id comes from the route, selects the product and then becomes the first
 * part of the next page's address.
 */
import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { PageStack } from '@core/navigation/page-stack';
import { SavingRoute } from '@core/navigation/routes/saving-route';
import { PageLayout } from '@design-system/page/page-layout';
import type { CompanyInvestments } from '@features/savings/public';
import { toSegment } from '../builders/addresses';
import { CompanyInvestmentsSummaryCardComponent } from '../components/company-investments-summary-card-component';
import { injectOutsideProduct } from '../data/outside-product';

/** The companies through which the employee holds one outside product. */
@Component({
  selector: 'app-aggregated-product-investments-page',
  imports: [CompanyInvestmentsSummaryCardComponent, PageLayout],
  template: `
    <app-page-layout
      ><div class="card-columns">
        @for (company of product()?.companiesInvestments; track company.companyLabel) {
          <app-company-investments-summary-card-component
            [companyInvestments]="company"
            (showInvestments)="showInvestments(company)"
          />
        }</div
    ></app-page-layout>
  `,
})
export class AggregatedProductInvestmentsPage {
  private readonly pages = inject(PageStack);
  /**
   * Declared before product, because fields are initialized in order and the lookup below needs
   * the id.
   */
  private readonly productId = inject(ActivatedRoute).snapshot.paramMap.get('productId') ?? '';

  /**
   * Undefined until the product arrives; the template then loops over nothing and shows no card.
   */
  protected readonly product = injectOutsideProduct(this.productId, SavingRoute.ROOT);

  protected showInvestments({ companyLabel = '' }: CompanyInvestments): void {
    // Each part goes through toSegment before the join, so the slash between them is added here
    // and the order is product first, company second. A company without a label gives an empty
    // string.
    const path = [this.productId, companyLabel].map(toSegment).join('/');
    void this.pages.forward(`${SavingRoute.AGGREGATED_COMPANY_PRODUCT_INVESTMENTS_LINK}/${path}`);
  }
}
