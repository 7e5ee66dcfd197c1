import { Component, computed, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { FeatureCode } from '@core/models/feature-code';
import { DateButton } from '@design-system/buttons/date-button';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { Icon } from '@design-system/text/icon';
import { InvestmentUtils } from '../../builders/investment-utils';
import { amountPlacedOn, type DemandProduct } from '../../models/investment-demand';
import type { InvestmentProductVm } from '../../models/investment-product';

/** One plan, with what the payment places on it. */
@Component({
  selector: 'app-product-card',
  imports: [ContextUnitPipe, DateButton, Icon, TranslatePipe],
  host: { class: 'grid gap-2 p-4', role: 'group', '[attr.aria-label]': 'investmentProduct().title' },
  template: `
    @let product = investmentProduct();
    <button
      type="button"
      class="-m-2 flex min-h-12 items-center gap-2 rounded-md p-2"
      [class]="isProductClickable() ? 'brand hover:bg-primary-A100' : 'disabled soft cursor-default'"
      [disabled]="!isProductClickable()"
      (click)="openFundPlacementForProduct.emit()"
    >
      <span class="flex min-w-0 flex-1 flex-wrap items-center gap-x-4">
        <span class="tq5-component-heading min-w-0 flex-[1_1_50%] text-inherit">{{ product.title }}</span>
        <span class="amount ml-auto text-lg" [class]="totalAmount() ? 'text-grey-900' : 'soft'">{{
          totalAmount() | contextUnit
        }}</span>
      </span>
      <app-icon name="keyboard_arrow_right" />
    </button>
    @if (product.blockingPeriodLabel; as label) {
      <p class="soft tq5-theme-p2 flex gap-1.5">
        <app-icon name="lock" size="sm" /><span class="min-w-0">{{ label }}</span>
      </p>
    }
    @if (product.cardOnly || product.mandateOnly) {
      <p class="soft tq5-theme-p2 flex gap-1.5">
        <app-icon size="sm" [name]="product.cardOnly ? 'credit_card' : 'account_balance'" />
        <span class="min-w-0">{{
          (product.cardOnly
            ? 'component.investment.product-choice.alerts.method-card'
            : 'component.investment.product-choice.alerts.method-mandate'
          ) | translate
        }}</span>
      </p>
    }
    @if (placedLines().length) {
      <dl class="rows tq5-theme-p2 border-t border-(--app-line) pt-1">
        @for (line of placedLines(); track line.id) {
          <div>
            <dt>{{ line.title }}</dt>
            <dd class="amount">{{ line.amount | contextUnit }}</dd>
          </div>
        }
      </dl>
    }
    @if (product.directedSchemeId || product.isInsurance) {
      <app-date-button
        class="border-t border-(--app-line) pt-2"
        [directedSchemeId]="product.directedSchemeId ?? ''"
        [date]="product.retirementDate"
        [label]="product.retirementDateLabel ?? ''"
        [insurerSpecialDisplay]="product.isInsurance && product.specialDisplaySubtype"
        [featureCodes]="schemeRights"
        (navigateToDirectedScheme)="navigateToDirectedScheme.emit($event)"
      />
    }
  `,
})
export class ProductCard {
  readonly investmentProduct = input.required<InvestmentProductVm>();
  /** The plan's entry in the demand, if anything is placed on it. */
  readonly createInvestmentProduct = input<DemandProduct>();
  readonly openFundPlacementForProduct = output();
  readonly navigateToDirectedScheme = output<string>();

  protected readonly schemeRights = [FeatureCode.EP_OP_GDS];
  protected readonly totalAmount = computed(() =>
    InvestmentUtils.getInvestmentProductTotal(this.createInvestmentProduct()),
  );
  protected readonly isProductClickable = computed(() => {
    const { investmentOptions: lines, productDisabled } = this.investmentProduct();
    const hasClosedScheme = lines.some(
      ({ isDirectedScheme, subscribed }) => isDirectedScheme && subscribed === false,
    );
    return !productDisabled && (!hasClosedScheme || lines.some(({ isDirectedScheme }) => !isDirectedScheme));
  });
  protected readonly placedLines = computed(() =>
    this.investmentProduct().investmentOptions.flatMap(
      ({ investmentOptionId: id, fundDetailByFcp: { title } }) => {
        const amount = amountPlacedOn(this.createInvestmentProduct(), id);
        return amount ? [{ id, title, amount }] : [];
      },
    ),
  );
}
