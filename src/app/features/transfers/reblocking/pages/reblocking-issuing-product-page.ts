/*
 * Lets the employee pick one option of a plan, then moves on to the receiving step. The plan is
 * looked up by the id in the route among the issuing products of the facade. A choice is kept
 * twice, in a local signal for this page and in the store through the facade. The unit selected
 * here decides which of the two available figures of an option `availableIn` returns.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { FundSheetOrigin } from '@core/analytics/catalogue/fund-traces';
import { ContextUnit } from '@core/models/context-unit';
import { PageStack } from '@core/navigation/page-stack';
import { ReblockingRoute } from '@core/navigation/routes/reblocking-route';
import { ValidateButtonComponent } from '@design-system/buttons/validate-button-component';
import { Card } from '@design-system/cards/card';
import { EmptyState } from '@design-system/feedback/empty-state';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { RadioButton } from '@design-system/inputs/radio-button';
import { Link } from '@design-system/links/link';
import { PageLayout } from '@design-system/page/page-layout';
import { FundSheetOpener } from '@features/funds/public-ui/fund-sheet-opener';
import { ProductLabelHelper } from '@widgets/savings/product-label-helper';
import { ReblockingIssuingUnitSelectComponent } from '../components/issuing/reblocking-issuing-unit-select-component';
import { ReblockingFacade } from '../data/reblocking-facade';
import type { ReblockingIssuingOptionVM } from '../models/reblocking';

/** The choice of the one fund that the savings leave. */
@Component({
  selector: 'app-reblocking-issuing-product-page',
  imports: [
    Card,
    ContextUnitPipe,
    EmptyState,
    Link,
    PageLayout,
    RadioButton,
    ReblockingIssuingUnitSelectComponent,
    TranslatePipe,
    ValidateButtonComponent,
  ],
  templateUrl: './reblocking-issuing-product-page.html',
})
export class ReblockingIssuingProductPage {
  private readonly facade = inject(ReblockingFacade);
  private readonly pages = inject(PageStack);
  private readonly sheets = inject(FundSheetOpener);
  /**
   * Read once, when the page is created, so a later change of the parameter on the same instance
   * is not followed. Null if the parameter is absent, and then no plan matches.
   */
  private readonly productId = inject(ActivatedRoute).snapshot.paramMap.get('product');
  private readonly products = toSignal(this.facade.issuingProducts$);

  /**
   * Undefined both while the plans are not loaded and when none has the id. Being computed, it
   * takes the new plan object after a reload.
   */
  protected readonly issuingProduct = computed(() =>
    this.products()?.find(({ id }) => id === this.productId),
  );
  protected readonly selectedUnit = signal<ContextUnit>(ContextUnit.EUR);
  /**
   * Holds a `fullId`, the same key that goes to the store. It starts undefined with each new
   * instance, even if the store still has an earlier choice.
   */
  protected readonly selectedOptionId = signal<string | undefined>(undefined);

  /**
   * An option with 120 euros for 8.5 units gives 120 when the unit is EUR, and 8.5 otherwise.
   */
  protected availableIn(option: ReblockingIssuingOptionVM): number {
    return this.selectedUnit() === ContextUnit.EUR
      ? option.transferableSavingAmount
      : option.transferableUnits;
  }

  /** Without a unit nothing could be typed on the next step. */
  protected canBeChosen(option: ReblockingIssuingOptionVM): boolean {
    return option.authorizedAllocationUnits.length > 0;
  }

  protected onOptionSelect(option: ReblockingIssuingOptionVM): void {
    // Returns before either write, so an option that cannot be chosen leaves the earlier choice in
    // place, here and in the store alike.
    if (!this.canBeChosen(option)) return;
    this.selectedOptionId.set(option.fullId);
    this.facade.updateSelectedIssuingItemById(option.fullId);
  }

  /**
   * The default covers only a missing `fundId`: the sheet is then opened with 0, both as the fund
   * and in the list.
   */
  protected openFundDetail(click: Event, { label, fundId = 0 }: ReblockingIssuingOptionVM): void {
    // Keeps the click from bubbling to the enclosing elements, where it could count as a click on
    // the option itself.
    click.stopPropagation();
    this.sheets.open(label, {
      fundId,
      fundIds: [fundId],
      fundOrigin: FundSheetOrigin.RELOCKING,
      productLabel: ProductLabelHelper.getFundDetailProductLabel(this.issuingProduct()),
    });
  }

  /**
   * The route carries no option: `onOptionSelect` has already passed the choice to the facade at
   * the moment it was made.
   */
  protected onValidate(): void {
    void this.pages.forward(ReblockingRoute.RECEIVING_FULL);
  }
}
