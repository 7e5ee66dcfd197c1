/*
 * Reads the product and company from the route and hands them to the container, which shows the
 * investments. The page itself only guards its own address: it leads home when the product has no
 * investments under that company label.
 */
import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { PageLayout } from '@design-system/page/page-layout';
import { outsideProductAddress } from '../builders/addresses';
import { CompanyInvestmentsContainerComponent } from '../components/company-investments-container-component';
import { injectOutsideProduct } from '../data/outside-product';

/** The funds or shares that the employee holds in one outside product through one company. */
@Component({
  selector: 'app-aggregated-company-product-investments-page',
  imports: [CompanyInvestmentsContainerComponent, PageLayout],
  template: `
    <app-page-layout
      ><app-company-investments-container-component [productId]="productId" [companyLabel]="companyLabel"
    /></app-page-layout>
  `,
})
export class AggregatedCompanyProductInvestmentsPage {
  private readonly params = inject(ActivatedRoute).snapshot.paramMap;

  /**
   * A missing parameter becomes an empty string, so the inputs of the container receive a string.
   */
  protected readonly productId = this.params.get('productId') ?? '';
  protected readonly companyLabel = this.params.get('companyLabel') ?? '';

  constructor() {
    // Called for its breadcrumb and its check; the returned signal is not used. The labels must be
    // equal character for character: with companies A and B, a route for C finds no match and
    // leads home.
    injectOutsideProduct(this.productId, outsideProductAddress(this.productId), ({ companiesInvestments }) =>
      companiesInvestments.some(({ companyLabel }) => companyLabel === this.companyLabel),
    );
  }
}
