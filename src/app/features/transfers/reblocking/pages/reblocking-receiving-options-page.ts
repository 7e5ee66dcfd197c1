/*
 * Lets the user enter amounts for the options of one receiving product and passes the submitted
 * figures to the facade. The product, unit and limit arrive from ReblockingFacade as signals,
 * while the figures in progress live in the options component, which both templates read through
 * #options. The gauge shows that component's running total and falls back to the facade's total
 * while there is none. Submitting stores the amounts, releases the product and returns to
 * RECEIVING_FULL.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { take } from 'rxjs';
import { BreadcrumbStore } from '@core/navigation/breadcrumb-store';
import { header } from '@core/navigation/page-route';
import { PageStack } from '@core/navigation/page-stack';
import { ReblockingRoute } from '@core/navigation/routes/reblocking-route';
import { onEachVisit } from '@core/page/on-each-visit';
import { ValidateButtonComponent } from '@design-system/buttons/validate-button-component';
import { PageLayout } from '@design-system/page/page-layout';
import { ProductsGlobalAmount } from '@widgets/placement/products-global-amount';
import { type AmountControl, amountOf } from '../../builders/amount-control';
import { ReblockingReceivingOptionsComponent } from '../components/receiving/reblocking-receiving-options-component';
import { ReblockingFacade } from '../data/reblocking-facade';

/** Nothing that is typed here joins the demand before it is confirmed. */
@Component({
  selector: 'app-reblocking-receiving-options-page',
  imports: [PageLayout, ProductsGlobalAmount, ReblockingReceivingOptionsComponent, ValidateButtonComponent],
  template: `
    <app-page-layout
      [stickyHeaderContent]="gauge"
      [stickyFooterContent]="options.isSubmitAllowed() ? footer : undefined"
    >
      <app-reblocking-receiving-options-component
        #options
        [product]="product()"
        (submitValues)="onValuesSubmitted($event)"
      />
    </app-page-layout>
    <ng-template #gauge>
      @if (selectedUnit(); as selected) {
        <app-products-global-amount
          label="component.investment.reblocking.receiving.available-saving"
          [current]="options.getTotalEntered() ?? totalEntered()"
          [maximum]="maximum()"
          [selectedUnit]="selected.unit"
          [customWarning]="options.blockingMessage()"
          [fullWidth]="true"
        />
      }
    </ng-template>
    <ng-template #footer>
      <app-validate-button-component
        [label]="options.getSubmitLabel()"
        [disabled]="false"
        (validate)="options.onSubmit()"
      />
    </ng-template>
  `,
})
export class ReblockingReceivingOptionsPage {
  private readonly facade = inject(ReblockingFacade);
  private readonly pages = inject(PageStack);

  /**
   * Frozen at the first product emitted: onValuesSubmitted sets the facade's product to null
   * before the page is left, and a live signal would empty the form at that moment.
   */
  protected readonly product = toSignal(this.facade.placeProduct$.pipe(take(1)));
  protected readonly selectedUnit = toSignal(this.facade.placeContextUnit$);
  protected readonly maximum = toSignal(this.facade.placeMaxValue$, { initialValue: 0 });
  protected readonly totalEntered = toSignal(this.facade.totalEntered$, { initialValue: 0 });

  constructor() {
    const breadcrumbs = inject(BreadcrumbStore);
    // One product is taken per visit, so the null written on submit does not reach the
    // destructuring below. An empty label falls back to the title.
    onEachVisit(() => this.facade.placeProduct$.pipe(take(1))).subscribe(({ label, title }) =>
      breadcrumbs.setBreadcrumb(header({ title: label || title, back: ReblockingRoute.RECEIVING_FULL })),
    );
  }

  protected onValuesSubmitted(controls: readonly AmountControl[]): void {
    const product = this.product();
    if (!product) return;
    // The amounts are stored before the place product is cleared. Both steps precede the
    // navigation, so RECEIVING_FULL opens on the updated figures.
    this.facade.updateProductAmounts(product, controls.map(amountOf));
    this.facade.updatePlaceProduct(null);
    void this.pages.backTo(ReblockingRoute.RECEIVING_FULL);
  }
}
