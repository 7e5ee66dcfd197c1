/*
 * Lists the products among which the chosen days are split, and leads to one product's options, to
 * the directed scheme or to the recap. Creating the page confirms the days; each visit then asks
 * for the options again and puts the total into the header. The way to the recap appears only once
 * the facade reports that all is placed.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { take } from 'rxjs';
import { BreadcrumbStore } from '@core/navigation/breadcrumb-store';
import { header } from '@core/navigation/page-route';
import { PageStack } from '@core/navigation/page-stack';
import { CetRoute } from '@core/navigation/routes/cet-route';
import { onEachVisit } from '@core/page/on-each-visit';
import { Button } from '@design-system/buttons/button';
import { PageLayout } from '@design-system/page/page-layout';
import { CetTexts } from '../builders/cet-texts';
import { CetProductsComponent } from '../components/products/cet-products-component';
import { CetFacade } from '../data/cet-facade';
import { CetTracer } from '../data/cet-tracer';
import type { CetInterrogationProduct } from '../models/cet';

@Component({
  selector: 'app-cet-products-page',
  imports: [Button, CetProductsComponent, PageLayout],
  template: `
    <app-page-layout [fullWidth]="true" [stickyFooterContent]="canContinue() ? footer : undefined">
      <app-cet-products-component
        (selectProduct)="onProductSelected($event)"
        (navigateToDirectedScheme)="onNavigateToDirectedScheme()"
      />
    </app-page-layout>
    <ng-template #footer>
      <app-button label="component.common.i-continue" (click)="onNavigateToRecap()" />
    </ng-template>
  `,
})
export class CetProductsPage {
  private readonly facade = inject(CetFacade);
  private readonly pages = inject(PageStack);
  private readonly tracer = inject(CetTracer);

  /**
   * Undefined until the facade first emits, which hides the footer just as false does.
   */
  protected readonly canContinue = toSignal(this.facade.isAllPlaced$);

  constructor() {
    const breadcrumbs = inject(BreadcrumbStore);
    const texts = inject(CetTexts);
    // Not on leaving the first step, where the days can still change while this page loads.
    this.facade.confirmDaysToTransfer();
    onEachVisit(() => {
      this.facade.initInterrogationOptions();
      // One total per visit is enough for the title; without take(1) the subscription would go on
      // rewriting the header after later changes of the total.
      return this.facade.totalToTransfer$.pipe(take(1));
    }).subscribe(({ amount = 0, unit }) => {
      // A total without an amount is shown as 0 in its unit.
      const title = texts.get('product.title-mobile', { amount: texts.amount(amount, unit) });
      breadcrumbs.setBreadcrumb(header({ title, back: CetRoute.ROOT }));
    });
  }

  protected onProductSelected(product: CetInterrogationProduct): void {
    // Must come before the navigation, since the options page takes its product from the facade
    // and has no other source for it.
    this.facade.updatePlaceProduct(product);
    void this.pages.forward(CetRoute.CET_OPTIONS_LINK);
  }

  protected onNavigateToDirectedScheme(): void {
    void this.pages.forward(CetRoute.CET_DIRECTED_SCHEME_LINK);
  }

  protected onNavigateToRecap(): void {
    this.tracer.action('CET_PRODUCTS_VALIDATE_ACTION');
    void this.pages.forward(CetRoute.CET_RECAP_LINK);
  }
}
