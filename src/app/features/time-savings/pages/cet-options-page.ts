/*
 * Lets the user spread an amount over the options of one product, the one that the products page
 * put in the facade before it came here. The banner and the footer read the state of the options
 * component directly. A press on the button runs submit, which asks that component to submit; its
 * submitValues event then brings the controls to onValuesSubmitted, which stores the shares and
 * goes back.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { of } from 'rxjs';
import { BreadcrumbStore } from '@core/navigation/breadcrumb-store';
import { header } from '@core/navigation/page-route';
import { PageStack } from '@core/navigation/page-stack';
import { CetRoute } from '@core/navigation/routes/cet-route';
import { onEachVisit } from '@core/page/on-each-visit';
import { Button } from '@design-system/buttons/button';
import { PageLayout } from '@design-system/page/page-layout';
import { type ShareControl, shareOf } from '../builders/cet-options-form';
import { CetProductsRemainingAmount } from '../components/cet-products-remaining-amount';
import { CetOptionsComponent } from '../components/options/cet-options-component';
import { CetFacade } from '../data/cet-facade';
import { CetTracer } from '../data/cet-tracer';

/** Nothing that is typed here joins the split before it is confirmed. */
@Component({
  selector: 'app-cet-options-page',
  imports: [Button, CetOptionsComponent, CetProductsRemainingAmount, PageLayout],
  template: `
    <app-page-layout
      [stickyHeaderContent]="product() && banner"
      [stickyFooterContent]="options.isSubmitAllowed() ? footer : undefined"
    >
      <app-cet-options-component #options [product]="product()" (submitValues)="onValuesSubmitted($event)" />
    </app-page-layout>
    <ng-template #banner>
      <app-cet-products-remaining-amount
        [contextUnit]="options.contextUnit()"
        [transferAmount]="options.totalToTransfer()"
        [totalEntered]="options.getTotalEntered()"
        [warning]="options.blockingMessage()"
        [fullWidth]="true"
      />
    </ng-template>
    <ng-template #footer>
      <app-button [label]="options.getSubmitLabel()" (click)="submit(options)" />
    </ng-template>
  `,
})
export class CetOptionsPage {
  private readonly facade = inject(CetFacade);
  private readonly pages = inject(PageStack);
  private readonly tracer = inject(CetTracer);

  protected readonly product = toSignal(this.facade.placeProduct$);

  constructor() {
    const breadcrumbs = inject(BreadcrumbStore);
    // The label is read once per visit, so the header and the trace describe the product as it is
    // at that moment. Without a product the title falls back to the general one and no view is
    // traced.
    onEachVisit(() => of(this.product()?.label)).subscribe((label) => {
      const title = label ?? 'component.cet.breadcrumb.home';
      breadcrumbs.setBreadcrumb(header({ title, back: CetRoute.CET_PRODUCTS_LINK }));
      if (label) this.tracer.view('CET_OPTIONS_LOAD', { product: label });
    });
  }

  /**
   * Stores nothing itself. The shares reach the facade only through onValuesSubmitted.
   */
  protected submit(options: CetOptionsComponent): void {
    this.tracer.action('CET_OPTIONS_VALIDATE_ACTION', { product: this.product()?.label });
    options.onSubmit();
  }

  protected onValuesSubmitted(controls: readonly ShareControl[]): void {
    const product = this.product();
    // Without a product there is nothing to attach the shares to, so nothing is stored and the
    // page stays open.
    if (!product) return;
    this.facade.updateShares(product, controls.map(shareOf));
    // Ends the choice of product once its shares are handed over. The simulation comes after both,
    // so that it starts with the new shares already in the facade.
    this.facade.updatePlaceProduct(undefined);
    this.facade.initInterrogationComputedEmployerContributionSimulation();
    void this.pages.backTo(CetRoute.CET_PRODUCTS_LINK);
  }
}
